namespace ONYR.Engine;

/// <summary>What a timeline moves. Packages hold these numbers.</summary>
public enum TimelineKind
{
    Scale,
    Translate,
    Rotate,
    Attachment,
    Colour,
    DrawOrder,
    Deform,
    /// <summary>How strongly a pair of bones reaches for its target.</summary>
    Reach,
    /// <summary>How strongly a bone follows another.</summary>
    Follow,
    /// <summary>Calls the figure's listeners; it moves nothing.</summary>
    Event,
}

/// <summary>
/// The keys of one thing that a motion moves, named by kind and by bone, slot or constraint, so that they fit every skeleton with the same
/// names. Moves and turns are added to the pose at rest, scales multiply it, colours replace it.
/// </summary>
public sealed class Timeline(TimelineKind kind, string target, float[] times)
{
    public TimelineKind Kind => kind;
    public string Target => target;
    public float[] Times => times;

    /// <summary>How many numbers each key has.</summary>
    public int Size { get; init; }
    public float[] Values { get; init; } = [];

    /// <summary>The way from a key to the next; none is a straight line.</summary>
    public Curve?[] Eases { get; init; } = [];

    /// <summary>
    /// For attachments: what the slot shows from each key on. For events: their texts. For deforms: one entry, the attachment.
    /// </summary>
    public string?[] Names { get; init; } = [];

    /// <summary>For the draw order: the slots from the rearmost on, none for the order at rest.</summary>
    public string[]?[] Orders { get; init; } = [];

    /// <summary>The last key at or before the time; -1 before the first.</summary>
    internal int KeyAt(float time)
    {
        var (from, to) = (0, times.Length);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (times[middle] <= time) from = middle + 1;
            else to = middle;
        }
        return from - 1;
    }

    /// <summary>The key to start from, and how far it is to the next.</summary>
    internal (int Key, float Way) At(float time)
    {
        var key = KeyAt(time);
        if (key < 0) return (0, 0);
        if (key + 1 >= times.Length) return (key, 0);
        var way = (time - times[key]) / (times[key + 1] - times[key]);
        return (key, key < Eases.Length && Eases[key] is { } ease ? ease.At(way) : way);
    }

    internal float Value((int Key, float Way) at, int part)
    {
        var from = Values[at.Key * Size + part];
        return at.Way == 0 ? from : from + (Values[(at.Key + 1) * Size + part] - from) * at.Way;
    }
}

/// <summary>A named movement of a skeleton.</summary>
public sealed class SkeletonMotion(string name, float length, List<Timeline> timelines)
{
    public string Name => name;
    public float Length => length;
    public List<Timeline> Timelines => timelines;

    /// <summary>May take further timelines without changing the original; the keys stay shared.</summary>
    public SkeletonMotion Copy() => new(name, length, [.. timelines]);

    public bool Has(TimelineKind kind, string target) => timelines.Exists(line => line.Kind == kind && line.Target == target);
}
