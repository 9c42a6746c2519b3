namespace ONYR.Engine;

/// <summary>A timeline with what it moves on one skeleton, found ahead so that posing looks nothing up.</summary>
internal readonly struct BoundLine
{
    public readonly Timeline Line;

    /// <summary>The bone, slot or constraint; -1 when the skeleton has none of the name.</summary>
    public readonly int Target;

    /// <summary>What the slot shows from each key on.</summary>
    public readonly SkeletonAttachment?[] Shows = [];

    /// <summary>The whole drawing order from each key on.</summary>
    public readonly int[][] Orders = [];

    public BoundLine(SkeletonData data, Timeline line)
    {
        Line = line;
        Target = line.Times.Length == 0 ? -1 : line.Kind switch
        {
            TimelineKind.Scale or TimelineKind.Translate or TimelineKind.Rotate => data.FindBone(line.Target),
            TimelineKind.Attachment or TimelineKind.Colour or TimelineKind.Deform => data.FindSlot(line.Target),
            TimelineKind.DrawOrder => 0,
            TimelineKind.Reach => data.Reaches.ToList().FindIndex(reach => reach.Name == line.Target),
            TimelineKind.Follow => data.Follows.ToList().FindIndex(follow => follow.Name == line.Target),
            _ => -1,
        };
        if (Target < 0) return;
        if (line.Kind is TimelineKind.Attachment or TimelineKind.Deform)
            Shows = Array.ConvertAll(line.Names, name => data.FindAttachment(line.Target, name));
        if (line.Kind is TimelineKind.DrawOrder) Orders = Array.ConvertAll(line.Orders, names => Order(data, names));
    }

    /// <summary>Slots that the names leave out keep their order, in front of the others.</summary>
    private static int[] Order(SkeletonData data, string[]? names)
    {
        var named = (names ?? []).Select(data.FindSlot).Where(slot => slot >= 0).Distinct().ToList();
        return [.. named, .. Enumerable.Range(0, data.Slots.Count).Except(named)];
    }
}

/// <summary>A motion tied to one skeleton. It is made anew after the skeleton's attachments have changed.</summary>
internal sealed class MotionBinding(SkeletonData data, SkeletonMotion motion)
{
    public int Version { get; } = data.Version;
    public BoundLine[] Lines { get; } = [.. motion.Timelines.Select(line => new BoundLine(data, line))];
}
