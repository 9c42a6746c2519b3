namespace ONYR.Engine;

/// <summary>The light of a stage. It colours what has a solid material, and skeletons.</summary>
public sealed class Light : Component, IDrawn
{
    private sealed class Surroundings { public Colour Colour = Colour.White; }

    [Authored] public Colour Colour { get; set; } = Colour.White;
    [Authored] public float Intensity { get; set; } = 1;

    /// <summary>The ambient light of the whole world.</summary>
    public static Colour Ambient
    {
        get => World.State<Surroundings>().Colour;
        set => World.State<Surroundings>().Colour = value;
    }

    /// <summary>The effective light: the ambient light times that of the first enabled light.</summary>
    public static Colour Current => World.State<DrawOrder>().Lights is [var light, ..]
        ? Ambient * new Colour(light.Colour.R * light.Intensity, light.Colour.G * light.Intensity, light.Colour.B * light.Intensity)
        : Ambient;
}
