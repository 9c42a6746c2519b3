using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>What arms and legs have in common: round pieces that meet without a seam.</summary>
public static class Limbs
{
    /// <summary>How far above its joint the outline and the shading of a lower piece begin.</summary>
    private const float Seam = -4;

    /// <summary>The piece that hangs from shoulder or hip.</summary>
    public static void Upper(this Ink ink, string shape, Tone tone, Action? inside = null) =>
        Piece(ink, shape, new(tone.Top, Middle(tone)), -100, inside);

    /// <summary>The piece that hangs from elbow or knee. It has no outline where it lies on the upper one.</summary>
    public static void Lower(this Ink ink, string shape, Tone tone, Action? inside = null) =>
        Piece(ink, shape, new(Middle(tone), tone.Bottom), Seam, inside);

    private static SKColor Middle(Tone tone) => Tone.Mix(tone.Top, tone.Bottom, .5f);

    private static void Piece(Ink ink, string shape, Tone tone, float outlineFrom, Action? inside)
    {
        using var plain = Ink.Parse(shape);
        using var rough = ink.Hand.Apply(plain);
        ink.Flat(plain, tone);
        ink.Canvas.Save();
        ink.Canvas.ClipPath(rough, antialias: true);
        inside?.Invoke();
        ink.Canvas.ClipRect(new(-100, outlineFrom, 100, 300));
        ink.Model(rough, new(ink.Light.X < 0 ? -1 : 1, 0), .8f);
        ink.Canvas.Restore();
        ink.Canvas.Save();
        ink.Canvas.ClipRect(new(-100, outlineFrom, 100, 300));
        ink.Contour(rough, ink.Outline, ink.OutlineColour);
        ink.Canvas.Restore();
    }
}
