using System.Numerics;
using ONYR.Content.Art;
using ONYR.Content.Art.Creatures;
using ONYR.Engine;

namespace ONYR.Content.Skeletons;

/// <summary>
/// The body of an enemy that is no human: a bone and a slot for each of its parts. It looks to the right and the viewer, or to the left and
/// away, and games mirror both.
/// </summary>
public static class CreatureModel
{
    private const float Density = 1.1f;

    /// <summary>The ends of the names of motions for the two drawn directions.</summary>
    public const string Front = "_225", Back = "_45";

    /// <summary>What hangs at the back, and so lies before everything else when it is seen from there.</summary>
    private static readonly string[] behind = ["tail", "back", "banner", "far_wing", "near_wing", "abdomen", "curtain", "hair"];

    /// <summary>The file of movements for each build.</summary>
    private static readonly Dictionary<string, string> plans = new()
    {
        ["imp"] = "walkers",
        ["bag imp"] = "walkers",
        ["oni"] = "walkers",
        ["tengu"] = "walkers",
        ["empty armour"] = "walkers",
        ["gatekeeper"] = "walkers",
        ["crab"] = "crawlers",
        ["spider"] = "crawlers",
        ["paper swallow"] = "flyers",
        ["foil mayfly"] = "flyers",
        ["crow"] = "flyers",
        ["lantern fox"] = "beasts",
        ["tiger"] = "beasts",
        ["lion"] = "beasts",
        ["serpent"] = "serpents",
        ["dragon"] = "serpents",
        ["mistress"] = "ladies",
    };

    public static string PlanOf(Creature creature) =>
        plans.TryGetValue(creature.Name, out var plan) ? plan : throw new ArgumentException($"Nobody says how a {creature.Name} moves.");

    /// <summary>World units of one unit of the drawing: small ones reach to a unit's chest, bosses are twice as tall as a unit.</summary>
    public static float ScaleOf(Creature creature) => creature.Height switch
    {
        < 300 => .0085f,
        < 465 when !IsGreat(creature) => .0105f,
        _ => .0115f,
    };

    private static bool IsGreat(Creature creature) => creature.Name is "tiger" or "lion" or "crow" or "spider";

    public static (SkeletonSource Skeleton, IReadOnlyList<Picture> Pictures) Make(Creature creature)
    {
        var parts = new List<CreaturePart>();
        foreach (var part in creature.Parts) AddWithParents(part);
        var bones = new List<BoneData> { new("root", -1, Vector2.Zero, 0, Vector2.One), new("all", 0, Vector2.Zero, 0, Vector2.One) };
        foreach (var part in parts)
        {
            var parent = part.Parent is { } name ? parts.Find(above => above.Name == name)! : null;
            bones.Add(new(part.Name, bones.FindIndex(bone => bone.Name == (part.Parent ?? "all")),
                At(part) - (parent is null ? Vector2.Zero : At(parent)), 0, Vector2.One));
        }
        var cutter = new PartCutter(bones, Density);
        var slots = new List<SlotData>();
        foreach (var part in creature.Parts)
        {
            var bone = bones.FindIndex(known => known.Name == part.Name);
            slots.Add(new(part.Name, bone, "front", Colour.White));
            cutter.Add(part.Name, bone, "front", ink => ink.At(-part.Pivot.X, -part.Pivot.Y, () => part.Draw(ink)));
            if (part.Back is { } back) cutter.Add(part.Name, bone, "back", ink => ink.At(-part.Pivot.X, -part.Pivot.Y, () => back(ink)));
        }
        return (new() { Scale = ScaleOf(creature), Bones = bones, Slots = slots, Pictures = cutter.Shown }, cutter.Pictures);

        void AddWithParents(CreaturePart part)
        {
            if (parts.Contains(part)) return;
            if (part.Parent is { } name) AddWithParents(creature.Parts.First(above => above.Name == name));
            parts.Add(part);
        }
    }

    /// <summary>
    /// The same movement of somebody who turns his back. Those on four legs have their heads beyond their bodies then, and a lady her fan.
    /// </summary>
    public static SkeletonMotion FromBehind(SkeletonMotion motion, Creature creature)
    {
        var names = creature.Parts.Select(part => part.Name).ToList();
        var near = behind.Where(names.Contains).ToList();
        List<string> far = PlanOf(creature) switch
        {
            "beasts" => names.FindAll(name => name is "jaw" or "head" or "lantern"),
            "ladies" => ["near_sleeve"],
            _ => [],
        };
        return new(motion.Name[..^Front.Length] + Back, motion.Length,
        [
            .. motion.Timelines,
            new(TimelineKind.Scale, "root", [0]) { Size = 2, Values = [-1, 1] },
            new(TimelineKind.DrawOrder, "", [0]) { Names = [null], Orders = [[.. far, .. names.Except(far).Except(near), .. near]] },
            .. creature.Parts.Where(part => part.Back is not null)
                .Select(part => new Timeline(TimelineKind.Attachment, part.Name, [0]) { Names = ["back"] }),
        ]);
    }

    private static Vector2 At(CreaturePart part) => new(part.Pivot.X, -part.Pivot.Y);
}
