/*
 * Turns a time into a value by cubic interpolation between keys that carry their own slopes.
 * Names, points and parsed text all end up as one array of keys; At finds the pair around a time
 * and hands it to Between. Keys must be in ascending order of time, since the search stops at the
 * first key later than the time asked for.
 */
namespace ONYR.Engine;

/// <summary>A point of a curve with the slopes that lead into it and out of it.</summary>
public readonly record struct CurveKey(float Time, float Value, float In, float Out);

/// <summary>
/// A value over time that passes smoothly through its keys and stands still before the first and after the last.
/// Content writes a name, such as "out", or the keys: "0 0, 0.6 1.2, 1 1".
/// </summary>
public sealed class Curve : IParsable<Curve>
{
    public static readonly Curve Linear = Ease(1, 1);
    /// <summary>
    /// Slopes 0 and 2 reduce the cubic to t * t, so the value at 0.5 is 0.25.
    /// </summary>
    public static readonly Curve In = Ease(0, 2);
    public static readonly Curve Out = Ease(2, 0);
    public static readonly Curve InOut = Ease(0, 0);

    /// <summary>
    /// Must stay below the four fields above: static fields are set in the order of the text, and
    /// these names would otherwise map to null.
    /// </summary>
    private static readonly Dictionary<string, Curve> named = new(StringComparer.OrdinalIgnoreCase)
    {
        ["linear"] = Linear,
        ["in"] = In,
        ["out"] = Out,
        ["inOut"] = InOut,
        ["fastIn"] = Ease(0, 3),
        ["fastOut"] = Ease(3, 0),
        ["backIn"] = Ease(0, 4.7f),
        ["backOut"] = Ease(4.7f, 0),
        ["bounce"] = new(new CurveKey(0, 0, 0, 0), new(0.36f, 1, 5.5f, -2.8f), new(0.73f, 1, 2.8f, -1.2f), new(1, 1, 1.2f, 0)),
        ["step"] = new((0, 0), (1, 0), (1, 1)),
    };

    private readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs a key.");
        this.keys = keys;
    }

    /// <summary>Straight lines between the points.</summary>
    public Curve(params (float Time, float Value)[] points) : this([.. points.Select((point, i) =>
        new CurveKey(point.Time, point.Value, Slope(points, i - 1), Slope(points, i)))])
    {
    }

    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>An easing curve from (0, 0) to (1, 1) with the given slopes at its ends.</summary>
    public static Curve Ease(float slopeAtStart, float slopeAtEnd) =>
        new(new CurveKey(0, 0, 0, slopeAtStart), new CurveKey(1, 1, slopeAtEnd, 0));

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        // A time equal to a key's belongs to the stretch after it, so "step" gives 0 just below 1
        // and 1 at 1, and Between gets no stretch of length 0.
        for (var i = 1; i < keys.Length; i++)
            if (time < keys[i].Time) return Between(keys[i - 1], keys[i], time);
        return keys[^1].Value;
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        // Slopes are per unit of time while t runs from 0 to 1, hence the factor length.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.Out + (3 * t2 - 2 * t3) * b.Value
            + (t3 - t2) * length * b.In;
    }

    private static float Slope((float Time, float Value)[] points, int from)
    {
        // Nothing leads into the first point or out of the last. In "0 0, 0.6 1.2, 1 1" the middle
        // key gets the slopes 2 and -0.5.
        if (from < 0 || from + 1 >= points.Length) return 0;
        var (a, b) = (points[from], points[from + 1]);
        return b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : 0;
    }

    public static Curve Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var curve) ? curve
            : throw new FormatException($"\"{text}\" is no curve: give {string.Join(", ", named.Keys)} or \"time value, time value\".");

    public static bool TryParse(string? text, IFormatProvider? provider, [NotNullWhen(true)] out Curve? curve)
    {
        curve = null;
        if (text is null) return false;
        if (named.TryGetValue(text.Trim(), out curve)) return true;
        var points = new List<(float, float)>();
        // Empty text still yields one part, which fails for want of numbers, so the constructor
        // gets at least one point.
        foreach (var part in text.Split(','))
        {
            var numbers = part.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length != 2
                || !float.TryParse(numbers[0], out var time)
                || !float.TryParse(numbers[1], out var value)) return false;
            points.Add((time, value));
        }
        curve = new Curve([.. points]);
        return true;
    }
}
