using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>A band of changing width along a line: a lock of hair, a flame, a feather, a ribbon.</summary>
public sealed class Strand
{
    private const int Steps = 48;

    private readonly (SKPoint At, SKPoint Across)[] points = new (SKPoint, SKPoint)[Steps + 1];

    private Strand(SKPathMeasure line, Func<float, float> width, float flicker)
    {
        for (var i = 0; i <= Steps; i++)
        {
            line.GetPositionAndTangent(line.Length * i / Steps, out var at, out var way);
            var (t, across) = (i / (float)Steps, new SKPoint(way.Y, -way.X));
            points[i] = (at + Curve.Times(across, flicker * t * MathF.Sin(t * line.Length / 26)), Curve.Times(across, width(t) / 2));
        }
    }

    /// <summary>One for each line of the path.</summary>
    /// <param name="width">By the part of the length.</param>
    /// <param name="flicker">How far it wavers to the sides at its tip.</param>
    public static List<Strand> Along(string path, Func<float, float> width, float flicker = 0)
    {
        var strands = new List<Strand>();
        if (path.Length == 0) return strands;
        using var lines = Ink.Parse(path);
        using var measure = new SKPathMeasure(lines, false);
        do strands.Add(new(measure, width, flicker));
        while (measure.NextContour());
        return strands;
    }

    /// <summary>Strands that swell near their roots and end in a point, or cut off at that part of their width.</summary>
    public static List<Strand> Tapered(string path, float width, float end = 0, float flicker = 0) => Along(path, t => width * (t < .35f
        ? .5f + .5f * MathF.Sin(t / .35f * MathF.PI / 2)
        : float.Lerp(end, 1, MathF.Max(0, MathF.Cos((t - .35f) / .65f * MathF.PI / 2)))), flicker);

    /// <summary>One outline around all strands and a further shape. The caller owns it.</summary>
    public static SKPath Joined(IEnumerable<Strand> strands, string shape = "M0 0Z")
    {
        var joined = Ink.Parse(shape);
        foreach (var strand in strands)
        {
            using var next = Ink.Parse(strand.Outline());
            if (joined.Op(next, SKPathOp.Union) is not { } both) continue;
            joined.Dispose();
            joined = both;
        }
        return joined;
    }

    public SKPoint this[float t] => points[Step(t)].At;

    /// <summary>The outline of a piece; sides go from -1 to 1.</summary>
    public string Outline(float from = 0, float to = 1, float left = -1, float right = 1) =>
        $"{Edge(left, from, to)}L{Edge(right, to, from)[1..]}Z";

    public string Edge(float side, float from = 0, float to = 1)
    {
        var (first, last) = (Step(from), Step(to));
        return "M" + string.Join('L', Enumerable.Range(0, Math.Abs(last - first) + 1)
            .Select(i => points[first + (last < first ? -i : i)])
            .Select(point => point.At + Curve.Times(point.Across, side)).Select(point => $"{point.X:0.##} {point.Y:0.##}"));
    }

    private static int Step(float t) => (int)MathF.Round(Math.Clamp(t, 0, 1) * Steps);
}
