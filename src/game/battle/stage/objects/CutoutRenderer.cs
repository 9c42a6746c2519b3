namespace ONYR.Battle.Stage;

/// <summary>A flat piece of scenery. It stands on its object's position, so that it sorts among the figures by its foot.</summary>
public sealed class CutoutRenderer : Renderer
{
    /// <summary>In a lit material this grey leaves the colours as they are.</summary>
    private const float Neutral = 0.5f;

    [Authored] public Atlas Atlas { get; set; } = null!;
    [Authored] public string SpriteName { get; set; } = "";

    /// <summary>The point of the picture that it stands on, in layout units from the upper left corner.</summary>
    [Authored] public Vector2 Foot { get; set; }
    [Authored] public Colour Colour { get; set; } = Colour.White;

    /// <summary>Adds its own light, whatever the stage's.</summary>
    [Authored] public bool IsGlowing { get; set; }

    /// <summary>It fills a circle. Light that does so needs only the picture's size.</summary>
    [Authored] public bool IsRound { get; set; }

    /// <summary>How far the wind bends it, and how far it leaps like a flame, as parts of its height.</summary>
    [Authored] public float Sway { get; set; }
    [Authored] public float Flicker { get; set; }

    protected override void Prepare(Camera camera)
    {
        if (Geometry.VertexCount > 0 && Sway == 0 && Flicker == 0) return;
        if (Atlas.Find(SpriteName) is not { } sprite) return;
        var (texture, size, at) = (Atlas.TextureOf(sprite), sprite.LayoutSize, Transform.Position);
        // Neighbours move out of step.
        var time = Clock.Time + at.X * 1.7 + at.Z * 0.9;
        var leap = 1 + Flicker * (float)(Math.Sin(time * 11) * 0.6 + Math.Sin(time * 17.3) * 0.4);
        var bend = Sway * (float)Math.Sin(time * (Flicker > 0 ? 7 : 1.3));
        var tint = IsGlowing ? Colour : Colour * new Colour(Neutral, Neutral, Neutral);
        Geometry.Clear();
        var isRoundLight = IsRound && IsGlowing;
        var material = isRoundLight ? RoundLight() : texture.With(IsGlowing ? Shader.Additive : Shader.Figure);
        Geometry.Use(material);
        var place = new Rect(-Foot.X, Foot.Y - size.Y, size.X, size.Y);
        if (isRoundLight) Geometry.AddRound(place, Rect.Unit, tint.Packed);
        else Geometry.AddPicture(place, material, sprite.Within(texture), tint.Packed);
        foreach (ref var corner in Geometry.Vertices)
            corner.Position = new(corner.Position.X + corner.Position.Y * bend, corner.Position.Y * leap, 0);
    }

    private Material RoundLight()
    {
        var material = OwnMaterial();
        material.Shader = Shader.Glow;
        return material;
    }
}
