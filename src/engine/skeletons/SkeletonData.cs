namespace ONYR.Engine;

/// <summary>A bone at rest, relative to its parent. Parents stand before their children.</summary>
public sealed record BoneData(string Name, int Parent, Vector2 At, float Turn, Vector2 Scale);

/// <summary>A place in the drawing order that shows one attachment of its bone, or none.</summary>
public sealed record SlotData(string Name, int Bone, string? Shows, Colour Colour);

/// <summary>Two-bone inverse kinematics: bends a bone and its child so that the child's tip reaches the target bone.</summary>
public sealed record ReachData(string Name, int Upper, int Lower, int Target, Vector2 Tip, float Mix, bool BendsForward);

/// <summary>A constraint that pulls a bone towards the position and rotation of another.</summary>
public sealed record FollowData(string Name, int Bone, int Target, float MoveMix, float TurnMix);

/// <summary>
/// Bones, slots, attachments and motions of a figure. Figures share one, or take a copy whose motions and attachments they may change.
/// </summary>
public sealed class SkeletonData : Asset
{
    private readonly Dictionary<string, int> boneIndices;
    private readonly Dictionary<string, int> slotIndices;
    private readonly Dictionary<(string Slot, string Name), SkeletonAttachment> attachments;
    private readonly Dictionary<SkeletonMotion, MotionBinding> bindings = [];
    private SkeletonAttachment?[]? shownAtRest;

    public SkeletonData(IReadOnlyList<BoneData> bones, IReadOnlyList<SlotData> slots,
        IReadOnlyList<ReachData>? reaches = null, IReadOnlyList<FollowData>? follows = null)
        : this(bones, slots, reaches ?? [], follows ?? [], [])
    {
    }

    private SkeletonData(IReadOnlyList<BoneData> bones, IReadOnlyList<SlotData> slots, IReadOnlyList<ReachData> reaches,
        IReadOnlyList<FollowData> follows, Dictionary<(string, string), SkeletonAttachment> attachments)
    {
        (Bones, Slots, Reaches, Follows) = (bones, slots, reaches, follows);
        this.attachments = attachments;
        boneIndices = bones.Select((bone, i) => (bone.Name, i)).ToDictionary(b => b.Name, b => b.i);
        slotIndices = slots.Select((slot, i) => (slot.Name, i)).ToDictionary(s => s.Name, s => s.i);
    }

    /// <summary>World units of one unit of the drawing.</summary>
    public float Scale { get; init; } = 1;
    public IReadOnlyList<BoneData> Bones { get; }
    public IReadOnlyList<SlotData> Slots { get; }
    public IReadOnlyList<ReachData> Reaches { get; }
    public IReadOnlyList<FollowData> Follows { get; }

    /// <summary>Where the pictures of its attachments come from, those of another figure's parts apart.</summary>
    public IReadOnlyList<Atlas?> Atlases { get; init; } = [];

    /// <summary>In order; the first of a name is the one that is played.</summary>
    public List<SkeletonMotion> Motions { get; } = [];

    public IEnumerable<KeyValuePair<(string Slot, string Name), SkeletonAttachment>> Attachments => attachments;

    /// <summary>The file's data live as long as a skeleton that was made from them.</summary>
    internal object? Source { get; init; }

    /// <summary>Grows when attachments change.</summary>
    internal int Version { get; private set; }

    /// <summary>The index of a bone; -1 when there is none of that name.</summary>
    public int FindBone(string name) => boneIndices.GetValueOrDefault(name, -1);
    public int FindSlot(string name) => slotIndices.GetValueOrDefault(name, -1);

    public SkeletonMotion? FindMotion(string name)
    {
        foreach (var motion in Motions) if (motion.Name == name) return motion;
        return null;
    }

    public SkeletonAttachment? FindAttachment(string slot, string? name) =>
        name is null ? null : attachments.GetValueOrDefault((slot, name));

    /// <summary>Puts an attachment into a slot's choice, in place of one of the same name.</summary>
    public void Attach(string slot, string name, SkeletonAttachment attachment)
    {
        attachments[(slot, name)] = attachment;
        Version++;
        bindings.Clear();
        shownAtRest = null;
    }

    /// <summary>A copy for one figure. Bones, slots, pictures and the keys of its motions stay shared.</summary>
    public SkeletonData Copy()
    {
        var copy = new SkeletonData(Bones, Slots, Reaches, Follows,
            new(attachments))
        { Scale = Scale, Name = Name, Atlases = Atlases, Source = Source };
        copy.Motions.AddRange(Motions.Select(motion => motion.Copy()));
        return copy;
    }

    internal SkeletonAttachment?[] ShownAtRest => shownAtRest ??= [.. Slots.Select(slot => FindAttachment(slot.Name, slot.Shows))];

    internal MotionBinding Bind(SkeletonMotion motion)
    {
        if (!bindings.TryGetValue(motion, out var known) || known.Lines.Length != motion.Timelines.Count)
            bindings[motion] = known = new(this, motion);
        return known;
    }
}
