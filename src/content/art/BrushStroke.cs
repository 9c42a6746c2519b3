using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>The outline of one stroke of a brush that is pressed down and lifted again.</summary>
public static class BrushStroke
{
    /// <param name="start">Part of the full width at the beginning; 0 is a point.</param>
    /// <param name="end">Part of the full width at the end.</param>
    public static SKPath Along(SKPath path, float width, float start, float end)
    {
        using var result = new SKPathBuilder();
        using var measure = new SKPathMeasure(path, false);
        do
        {
            var steps = Math.Clamp((int)(measure.Length / 3), 4, 120);
            var side = new SKPoint[steps * 2 + 2];
            for (var i = 0; i <= steps; i++)
            {
                var t = i / (float)steps;
                if (!measure.GetPositionAndTangent(t * measure.Length, out var at, out var tangent)) return result.Detach();
                var half = width / 2 * Pressure(t, start, end);
                var normal = new SKPoint(-tangent.Y * half, tangent.X * half);
                side[i] = at + normal;
                side[^(i + 1)] = at - normal;
            }

            result.AddPoly(side);
        }
        while (measure.NextContour());
        return result.Detach();
    }

    private static float Pressure(float t, float start, float end)
    {
        var swell = MathF.Pow(MathF.Max(0, MathF.Sin(t * MathF.PI)), .7f);
        return Math.Max(swell, t < .5f ? start : end);
    }
}
