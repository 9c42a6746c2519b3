using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>A piece of a figure: drawn in the coordinates of its joint, so that a rig can move it.</summary>
/// <param name="Size">How the drawing is stretched to fit the body.</param>
/// <param name="Light">Where the light stands, seen from the joint.</param>
public sealed record FigurePart(string Name, Joint Joint, SKPoint Size, SKPoint Light, Action<Ink> Draw)
{
    /// <summary>All figures are lit from the upper left.</summary>
    public static readonly SKPoint Sun = new(-.8f, -.6f);

    public void DrawOn(Ink ink)
    {
        var (outline, light) = (ink.Outline, ink.Light);
        ink.Outline = 3.1f / MathF.Sqrt(MathF.Abs(Size.X * Size.Y));
        ink.Light = Light with { X = Light.X * MathF.Sign(Size.X) };
        ink.At(0, 0, () => Draw(ink), 0, Size.X, Size.Y);
        (ink.Outline, ink.Light) = (outline, light);
    }
}
