using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>Moves the points of a path a little, the way a hand does. Shapes that share an edge keep sharing it.</summary>
/// <param name="Amount">How far a point moves at most, along each axis.</param>
/// <param name="Length">From one bend to the next: points that are much nearer to each other move together.</param>
/// <param name="Seed">Another number bends the same path another way.</param>
public readonly record struct Roughness(float Amount, float Length, int Seed)
{
    /// <summary>From one point of a roughened path to the next.</summary>
    private const float Step = 3;

    public SKPath Apply(SKPath path)
    {
        using var result = new SKPathBuilder { FillType = path.FillType };
        var points = new List<SKPoint>(128);
        var closed = false;
        using var iterator = path.CreateRawIterator();
        var p = new SKPoint[4];
        var (start, last) = (SKPoint.Empty, SKPoint.Empty);
        for (var verb = iterator.Next(p); verb != SKPathVerb.Done; verb = iterator.Next(p))
        {
            switch (verb)
            {
                case SKPathVerb.Move:
                    Finish(result, points, closed);
                    closed = false;
                    start = last = p[0];
                    points.Add(Moved(start));
                    break;
                case SKPathVerb.Line:
                    Curve(points, SKPoint.Distance(p[0], p[1]), 1, t => Between(p[0], p[1], t));
                    last = p[1];
                    break;
                case SKPathVerb.Quad:
                    Curve(points, Length3(p), 6, t => Weighted(t, p, 1));
                    last = p[2];
                    break;
                case SKPathVerb.Conic:
                    var weight = iterator.ConicWeight();
                    Curve(points, Length3(p), 6, t => Weighted(t, p, weight));
                    last = p[2];
                    break;
                case SKPathVerb.Cubic:
                    Curve(points, Length3(p) + SKPoint.Distance(p[2], p[3]), 6, t => Cubic(t, p));
                    last = p[3];
                    break;
                case SKPathVerb.Close:
                    Curve(points, SKPoint.Distance(last, start), 1, t => Between(last, start, t));
                    closed = true;
                    break;
            }
        }

        Finish(result, points, closed);
        return result.Detach();
    }

    private void Curve(List<SKPoint> points, float length, int least, Func<float, SKPoint> at)
    {
        if (length <= 0) return;
        var steps = Math.Clamp((int)(length / Step), least, 400);
        for (var i = 1; i <= steps; i++) points.Add(Moved(at(i / (float)steps)));
    }

    private static void Finish(SKPathBuilder result, List<SKPoint> points, bool closed)
    {
        if (points.Count > 1) result.AddPoly(points.ToArray(), closed);
        points.Clear();
    }

    private SKPoint Moved(SKPoint p) => Amount == 0 ? p : new SKPoint(
        p.X + (Noise(p.X / Length, p.Y / Length, Seed) - .5f) * 2 * Amount,
        p.Y + (Noise(p.X / Length, p.Y / Length, Seed + 71) - .5f) * 2 * Amount);

    /// <summary>A soft field of values between 0 and 1.</summary>
    public static float Noise(float x, float y, int seed)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (Ease(x - column), Ease(y - row));
        var top = Value(column, row, seed) * (1 - u) + Value(column + 1, row, seed) * u;
        var bottom = Value(column, row + 1, seed) * (1 - u) + Value(column + 1, row + 1, seed) * u;
        return top * (1 - v) + bottom * v;
    }

    private static float Ease(float t) => t * t * (3 - 2 * t);

    private static float Value(int x, int y, int seed)
    {
        var h = (uint)(x * 374761393 + y * 668265263 + seed * 1442695041);
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }

    private static float Length3(SKPoint[] p) => SKPoint.Distance(p[0], p[1]) + SKPoint.Distance(p[1], p[2]);

    private static SKPoint Between(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);

    private static SKPoint Weighted(float t, SKPoint[] p, float weight)
    {
        var (a, b, c) = ((1 - t) * (1 - t), 2 * t * (1 - t) * weight, t * t);
        var sum = a + b + c;
        return new SKPoint((a * p[0].X + b * p[1].X + c * p[2].X) / sum, (a * p[0].Y + b * p[1].Y + c * p[2].Y) / sum);
    }

    private static SKPoint Cubic(float t, SKPoint[] p)
    {
        var u = 1 - t;
        var (a, b, c, d) = (u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t);
        return new SKPoint(a * p[0].X + b * p[1].X + c * p[2].X + d * p[3].X, a * p[0].Y + b * p[1].Y + c * p[2].Y + d * p[3].Y);
    }
}
