using System.Numerics;
using SkiaSharp;

namespace ONYR.Content.Art.Props;

/// <summary>Something that stands in a battle field or in a landscape. It is drawn around its foot, and a person is 150 high.</summary>
/// <param name="Name">Props of one name must look alike.</param>
public sealed record Prop(string Name, Action<Ink> Draw)
{
    /// <summary>Drawing units for each unit of the world.</summary>
    public const float Unit = 50;

    /// <summary>A light on a prop, in its drawing's units, with a flame of that size where it burns.</summary>
    public readonly record struct Lamp(float X, float Y, float Reach, SKColor Colour, float Flame = 0);

    /// <summary>Layout units of its picture for each drawing unit: less for what is large and seen from afar.</summary>
    public float Density { get; init; } = .75f;

    /// <summary>Its picture's size, for one that must join its neighbours exactly. Its foot is then the middle of the lower edge.</summary>
    public Vector2? Frame { get; init; }

    /// <summary>Half the width of its shadow.</summary>
    public float Shadow { get; init; }

    /// <summary>How far the wind bends it, and how far it leaps like a flame, as parts of its height.</summary>
    public float Sway { get; init; }
    public float Flicker { get; init; }

    /// <summary>Adds its own light, whatever the stage's.</summary>
    public bool IsGlowing { get; init; }

    /// <summary>It fills a circle, and is drawn without the empty corners.</summary>
    public bool IsRound { get; init; }
    public Lamp[] Lamps { get; init; } = [];

    /// <summary>There is writing on it, so it can't simply be turned over. What only ever stands as it is drawn does without.</summary>
    public bool IsLettered { get; init; }

    /// <summary>Draws it into a landscape, with its lamps burning.</summary>
    /// <param name="air">What lies before it: the more opaque, the farther or darker it stands.</param>
    public void DrawInto(Ink ink, float x, float y, float size, SKColor air)
    {
        using var veil = SKColorFilter.CreateBlendMode(air, SKBlendMode.SrcATop);
        using var paint = new SKPaint { ColorFilter = veil };
        ink.Canvas.SaveLayer(paint);
        ink.At(x, y, () => Draw(ink), 0, size);
        ink.Canvas.Restore();
        foreach (var lamp in Lamps)
            ink.At(x + lamp.X * size, y + lamp.Y * size, () =>
            {
                ink.Radiance(0, 0, lamp.Reach, lamp.Colour.WithAlpha(150), SKBlendMode.Screen);
                if (lamp.Flame > 0) ink.At(0, 0, () => Lights.Flame.Draw(ink), 0, lamp.Flame);
            }, 0, size);
    }

    /// <summary>A picture of its own that faces the other way.</summary>
    public Prop Mirrored() => this with
    {
        Name = Name + "_mirrored",
        Draw = ink => ink.At(0, 0, () => Draw(ink), 0, -1, 1),
        Lamps = [.. Lamps.Select(lamp => lamp with { X = -lamp.X })],
    };
}
