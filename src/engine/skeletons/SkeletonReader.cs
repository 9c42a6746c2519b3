/*
 * Turns a parsed tree of nodes into a SkeletonSource. Bones come first, because slots, reaches,
 * follows and mesh weights store a bone as its index in that list. Motions keep their targets as
 * names and need no bones, so ReadMotions can run alone, and nothing here checks that a target
 * exists. Each motion becomes a flat list of timelines, built by ReadNumbers or ReadNamed over the
 * times from ReadTimes. A reported mistake goes to the problems passed in and reading goes on with
 * a fallback, so a returned result doesn't mean that the file was free of mistakes.
 */
namespace ONYR.Engine;

/// <summary>
/// Reads skeletons and motions as people write them. Everything is named, so that motions fit each skeleton with the same names.
/// <code>
/// scale: 0.01
/// bones: { hip: { at: [0, 120] }, torso: { in: hip, at: [0, 14], turn: 3 } }
/// slots: { torso: { bone: torso, shows: torso } }                     # the rearmost first
/// attachments:
///   torso: { torso: { sprite: torso, at: [0, 30], size: [80, 90] } }
///   cape: { cape: { sprite: cape, mesh: { points: [x, y, …], uvs: [u, v, …], triangles: [0, 1, 2, …],
///     weights: [[bone, x, y, weight, …], …] } } }
/// reaches: { near_leg: { bones: [near_thigh, near_shin], target: near_foot, tip: [0, -50], bends: forward } }
/// follows: { cape: { bone: cape, target: torso, move: 0, turn: 0.5 } }
/// motions:
///   wait_45:
///     length: 1.2
///     hip: { move: { 0: [0, 0], 0.6 inOut: [0, -3], 1.2: [0, 0] }, turn: { 0: 0 }, scale: { 0: 1 } }
///     slot torso: { shows: { 0: torso }, colour: { 0: white } }
///     slot cape: { deform cape: { 0: [x, y, …] } }                    # how far each point of the mesh moves
///     reach near_leg: { mix: { 0: 1, 0.5: 0 } }                       # likewise follow
///     order: { 0: [cape, torso] }
///     events: { 0.4: step }
/// </code>
/// </summary>
public sealed class SkeletonReader(ContentProblems problems)
{
    public SkeletonSource Read(Node file)
    {
        var bones = new List<BoneData>();
        foreach (var (name, bone) in Entries(file, "bones"))
        {
            // Only the bones read so far are searched, so a parent's index is always smaller than
            // its child's. Without a parent the index is -1; a name that isn't found is reported
            // and gives -1 too.
            var parent = bone["in"]?.Text is { } above ? bones.FindIndex(known => known.Name == above) : -1;
            if (parent < 0 && bone["in"] is { } missing)
                problems.Add(missing, $"bones.{name}.in", $"No bone \"{missing}\" stands before this one.");
            bones.Add(new(name, parent, Pair(bone["at"], Vector2.Zero), Number(bone["turn"], 0), Pair(bone["scale"], Vector2.One)));
        }
        var slots = Entries(file, "slots")
            .Select(slot => new SlotData(slot.Key, Find(bones, slot.Value["bone"], slot.Key), slot.Value["shows"]?.Text,
                Colour(slot.Value["colour"]))).ToList();
        // The two bones are taken by position, and further ones are ignored. Only the exact word
        // "backward" bends it that way; a missing or different word counts as forward.
        var reaches = Entries(file, "reaches").Select(reach => new ReachData(reach.Key,
            Find(bones, reach.Value["bones"]?.Items?.ElementAtOrDefault(0), reach.Key),
                Find(bones, reach.Value["bones"]?.Items?.ElementAtOrDefault(1), reach.Key),
            Find(bones, reach.Value["target"], reach.Key), Pair(reach.Value["tip"], Vector2.UnitX), Number(reach.Value["mix"], 1),
            reach.Value["bends"]?.Text != "backward")).ToList();
        var follows = Entries(file, "follows").Select(follow => new FollowData(follow.Key, Find(bones, follow.Value["bone"], follow.Key),
            Find(bones, follow.Value["target"], follow.Key), Number(follow.Value["move"], 1), Number(follow.Value["turn"], 1))).ToList();
        // The spreads run the lazy queries here, so their problems are added before this returns.
        // ReadMotions by itself reads only while it is enumerated, and reports again if it is
        // enumerated twice.
        return new()
        {
            Scale = Number(file["scale"], 1),
            Bones = bones,
            Slots = slots,
            Reaches = reaches,
            Follows = follows,
            Pictures = [.. Entries(file, "attachments")
                .SelectMany(slot => (slot.Value.Entries ?? []).Select(choice => ReadPicture(bones, slot.Key, choice.Key, choice.Value)))],
            Motions = [.. ReadMotions(file)],
        };
    }

    /// <summary>Reads the motions alone, for skeletons that take them by name.</summary>
    public IEnumerable<SkeletonMotion> ReadMotions(Node file) =>
        Entries(file, "motions").Select(motion => ReadMotion(motion.Key, motion.Value));

    private SkeletonPicture ReadPicture(List<BoneData> bones, string slot, string name, Node node)
    {
        var field = $"attachments.{slot}.{name}";
        // Without a sprite the rest is still read, so that mistakes in its mesh are reported in
        // the same pass.
        if (node["sprite"]?.Text is not { Length: > 0 } sprite)
        {
            problems.Add(node, field, "An attachment shows a sprite.");
            sprite = "";
        }
        // No size stays null rather than zero, because binding takes the sprite's own size only
        // for null.
        var size = node["size"] is { } given ? Pair(given, Vector2.Zero) : (Vector2?)null;
        return new(slot, name, sprite, Pair(node["at"], Vector2.Zero), Number(node["turn"], 0), size, node["mesh"] is { } mesh
            ? ReadMesh(bones, mesh, field) : null);
    }

    /// <summary>
    /// Gives null for a mesh that doesn't fit together; the attachment is then bound as a plain
    /// picture.
    /// </summary>
    private SkeletonMesh? ReadMesh(List<BoneData> bones, Node mesh, string field)
    {
        var points = Pairs(mesh["points"]);
        var uvs = Pairs(mesh["uvs"]);
        var triangles = Numbers(mesh["triangles"]).Select(number => (int)number).ToArray();
        // Corners are indexes into the points: with 4 points, 0 to 3 are allowed, and 6 corners
        // make two triangles. Pairs has already dropped an odd last number, so 7 numbers count as
        // 3 points here.
        if (uvs.Length == points.Length && triangles.Length % 3 == 0 && triangles.All(corner => corner >= 0 && corner < points.Length))
            return new(points, uvs, triangles, mesh["weights"]?.Items is { } weights
                ? [.. weights.Select(point => ReadWeights(bones, point, field))] : null);
        problems.Add(mesh, field, "A mesh has as many uvs as points, and triangles of three of them.");
        return null;
    }

    /// <summary>For one point: bone, x, y and weight of each bone that it follows.</summary>
    private BoneWeight[] ReadWeights(List<BoneData> bones, Node point, string field) =>
        [.. (point.Items ?? []).Chunk(4).Where(weight => weight.Length == 4)
            .Select(weight => new BoneWeight(Find(bones, weight[0], field), new(Number(weight[1], 0), Number(weight[2], 0)),
                Number(weight[3], 1)))];

    private SkeletonMotion ReadMotion(string name, Node node)
    {
        var lines = new List<Timeline>();
        foreach (var (target, moves) in node.Entries ?? [])
        {
            var field = $"motions.{name}.{target}";
            // The words length, order and events are taken, so a bone with one of these names
            // can't be moved by a motion.
            if (target == "length") continue;
            if (target == "order") lines.Add(ReadNamed(TimelineKind.DrawOrder, "", moves, field));
            else if (target == "events") lines.Add(ReadNamed(TimelineKind.Event, "", moves, field));
            else foreach (var (what, keys) in moves.Entries ?? [])
                lines.AddRange(ReadLine(target, what, keys, $"{field}.{what}"));
        }
        // Without a readable length the motion ends with its latest last key: lines ending at 0.6
        // and 1.2 give 1.2, and no lines give 0.
        var length = Number(node["length"], lines.Select(line => line.Times.LastOrDefault()).DefaultIfEmpty(0).Max());
        return new(name, length, lines);
    }

    private IEnumerable<Timeline> ReadLine(string target, string what, Node keys, string field)
    {
        // "slot torso" is split into slot and torso at the first space; without a space the whole
        // is a bone. A bone whose name has a space therefore can't be addressed.
        var space = target.IndexOf(' ');
        var (group, name) = space < 0 ? ("bone", target) : (target[..space], target[(space + 1)..]);
        (TimelineKind Kind, int Size)? line = (group, what) switch
        {
            ("bone", "move") => (TimelineKind.Translate, 2),
            ("bone", "turn") => (TimelineKind.Rotate, 1),
            ("bone", "scale") => (TimelineKind.Scale, 2),
            ("slot", "colour") => (TimelineKind.Colour, 4),
            ("reach", "mix") => (TimelineKind.Reach, 1),
            ("follow", "mix") => (TimelineKind.Follow, 1),
            _ => null,
        };
        // Matches only if the switch found a kind. A deform has no fixed size: its first key sets
        // how many numbers the others need, and the text after "deform " names the attachment.
        if (line is var (kind, size)) yield return ReadNumbers(kind, name, size, keys, field);
        else if ((group, what) == ("slot", "shows")) yield return ReadNamed(TimelineKind.Attachment, name, keys, field);
        else if (group == "slot" && what.StartsWith("deform "))
            yield return ReadNumbers(TimelineKind.Deform, name, keys.Entries?.FirstOrDefault().Value?.Items?.Count ?? 0, keys,
                field, what[7..]);
        else problems.Add(keys, field,
            "Bones have move, turn and scale; slots have shows, colour and deform; reaches and follows have mix.");
    }

    /// <summary>
    /// Puts the numbers of all keys in one row, so key i begins at i * size: three keys of a move
    /// make 6 values, and the second begins at index 2.
    /// </summary>
    private Timeline ReadNumbers(TimelineKind kind, string target, int size, Node keys, string field, string? attachment = null)
    {
        var (times, eases) = ReadTimes(keys, field);
        var values = new List<float>();
        foreach (var (_, key) in keys.Entries ?? [])
        {
            float[] numbers = kind == TimelineKind.Colour && Palette.TryRead(key.Text ?? "", out var colour)
                ? [colour.R, colour.G, colour.B, colour.A] : Numbers(key);
            // One number stands for all: a scale of 2 becomes 2, 2.
            if (numbers.Length == 1 && size > 1) numbers = [.. Enumerable.Repeat(numbers[0], size)];
            if (numbers.Length != size) problems.Add(key, field, $"{size} numbers are expected.");
            // Cuts or fills with zeros even after a problem, since one key of another length would
            // shift all keys behind it.
            Array.Resize(ref numbers, size);
            values.AddRange(numbers);
        }
        return new(kind, target, times)
        {
            Size = size,
            Values = [.. values],
            Eases = eases,
            Names = attachment is null
            ? [] : [attachment]
        };
    }

    private Timeline ReadNamed(TimelineKind kind, string target, Node keys, string field)
    {
        // An ease written here is checked but not kept. Names and orders run parallel to the
        // times, with null where a key has no text or no list.
        var (times, _) = ReadTimes(keys, field);
        var nodes = (keys.Entries ?? []).Select(entry => entry.Value).ToArray();
        return new(kind, target, times)
        {
            Names = [.. nodes.Select(node => node.Text)],
            Orders = kind == TimelineKind.DrawOrder ? [.. nodes.Select(node => node.Items?.Select(item => item.Text ?? "").ToArray())] : [],
        };
    }

    private (float[] Times, Curve?[] Eases) ReadTimes(Node keys, string field)
    {
        var times = new List<float>();
        var eases = new List<Curve?>();
        foreach (var (when, node) in keys.Entries ?? [])
        {
            // "0.6 inOut" gives the time 0.6 and the ease inOut; without a second word the ease
            // stays null.
            var words = when.Split(' ', 2);
            Curve? ease = null;
            // Times must rise strictly: after 0 and 0.6, another 0.6 is reported. The first has
            // nothing to be compared with.
            if (!float.TryParse(words[0], out var time) || times.Count > 0 && time <= times[^1]
                || words.Length > 1 && !Curve.TryParse(words[1], null, out ease))
                problems.Add(node, field, $"\"{when}\" is no time after the one before.");
            // A reported key is added too, because the values are read from the same entries and
            // must match the times in number.
            times.Add(time);
            eases.Add(ease);
        }
        return ([.. times], [.. eases]);
    }

    /// <summary>
    /// An unknown or missing name is reported and answered with 0, the first bone, so that callers
    /// never store -1.
    /// </summary>
    private int Find(List<BoneData> bones, Node? name, string field)
    {
        var index = bones.FindIndex(bone => bone.Name == name?.Text);
        if (index < 0) problems.Add(name ?? new Node("", 0), field, $"There is no bone \"{name}\".");
        return Math.Max(index, 0);
    }

    private static IEnumerable<KeyValuePair<string, Node>> Entries(Node file, string name) => file[name]?.Entries ?? [];
    /// <summary>
    /// Missing and unreadable text both give the fallback, without a problem.
    /// </summary>
    private static float Number(Node? node, float absent) => float.TryParse(node?.Text, out var number) ? number : absent;
    /// <summary>
    /// A single value counts as a list of one. An unreadable item becomes 0 instead of being left
    /// out, so the others keep their places.
    /// </summary>
    private static float[] Numbers(Node? node) => [.. (node?.Items ?? (node is null ? [] : [node])).Select(item => Number(item, 0))];
    private static Vector2[] Pairs(Node? node) =>
        [.. Numbers(node).Chunk(2).Where(pair => pair.Length == 2).Select(pair => new Vector2(pair[0], pair[1]))];
    /// <summary>
    /// The type needs its namespace here because this method has the same name.
    /// </summary>
    private static Colour Colour(Node? node) => Palette.TryRead(node?.Text ?? "", out var colour) ? colour : Engine.Colour.White;

    /// <summary>
    /// One number serves for both x and y: 2 gives (2, 2). No numbers, or more than two, give the
    /// fallback.
    /// </summary>
    private static Vector2 Pair(Node? node, Vector2 absent) => Numbers(node) switch
    {
        [var x, var y] => new(x, y),
        [var both] => new(both),
        _ => absent,
    };
}
