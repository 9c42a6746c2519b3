using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>A smooth line through three points.</summary>
public readonly record struct Curve(SKPoint Start, SKPoint Middle, SKPoint End)
{
    public Curve(float x0, float y0, float x1, float y1, float x2, float y2) : this(new(x0, y0), new(x1, y1), new(x2, y2))
    {
    }

    /// <summary>From 0 at the start to 1 at the end.</summary>
    public SKPoint this[float t] => Times(Start, (1 - t) * (1 - 2 * t)) + Times(Middle, 4 * t * (1 - t)) + Times(End, t * (2 * t - 1));

    /// <summary>Its beginning, up to that part of its length.</summary>
    public Curve Until(float t) => new(Start, this[t / 2], this[t]);

    /// <summary>Moved to the right by so much at its three points.</summary>
    public Curve Shifted(float start, float middle, float end) =>
        new(Start + new SKPoint(start, 0), Middle + new SKPoint(middle, 0), End + new SKPoint(end, 0));

    /// <summary>
    /// Moved by so much at its three points, to the right where it runs down: at right angles to itself, but level at its start, as cloth
    /// hangs from a belt.
    /// </summary>
    public Curve Beside(float start, float middle, float end) =>
        new(Start + new SKPoint(start, 0), Middle + Across(End - Start, middle), End + Across(End - Middle, end));

    public static SKPoint Times(SKPoint point, float factor) => new(point.X * factor, point.Y * factor);

    private static SKPoint Across(SKPoint way, float length) => Times(new(way.Y, -way.X), length / way.Length);
}
