using System.Numerics;
using ONYR.Engine;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>
/// Reads the movements of human bodies as people write them: what changes at which time. An ease behind a time tells the way there.
/// <code>
/// poses: { ready: { hip: [0, -8, 0], hand: [50, -50, 30] } }
/// hand: other                           # in which the weapon lies, for bows
/// edge: [40, 200]                       # the part of the weapon that leaves a trail
/// motions:
///   sword_attack:
///     0: { pose: ready, face: shout }
///     0.12 out: { twist: -40, hand: [-30, 20, 60] }
///     0.2 in: { twist: 50, hand: [70, -30, -20], trail: 0.15 }     # the trail begins that long before
///     0.5: { pose: ready }
/// </code>
/// </summary>
public sealed class PuppetReader(ContentProblems problems)
{
    public List<PuppetMotion> Read(Node file)
    {
        var edge = Value(file["edge"]) ?? new(70, 200, 0);
        return [.. (file["motions"]?.Entries ?? [])
            .Select(motion => Read(motion.Key, motion.Value, file["poses"], edge, file["hand"]?.Text == "other"))];
    }

    private PuppetMotion Read(string name, Node node, Node? poses, Vector3 edge, bool isLeftHanded)
    {
        var moments = (node.Entries ?? []).Where(entry => char.IsAsciiDigit(entry.Key[0])).ToList();
        var isLooping = node["loop"] is not null;
        var last = moments.Count > 0 && TryTime(moments[^1].Key, out var end, out _) ? end : 0;
        // A loop's text is its length: its last moment leads back to the first.
        var length = isLooping ? Value(node["loop"])?.X ?? last : Value(node["length"])?.X ?? last;
        var motion = new PuppetMotion
        {
            Name = name,
            Length = length,
            IsLooping = isLooping,
            Edge = (edge.X, edge.Y),
            IsLeftHanded = isLeftHanded,
        };
        foreach (var (when, changes) in moments)
        {
            if (!TryTime(when, out var time, out var ease)) problems.Add(changes, $"{name}.{when}", "is no time.");
            var pose = changes["pose"]?.Text;
            if (pose is not null && poses?[pose] is null) problems.Add(changes, name, $"There is no pose \"{pose}\".");
            var own = changes.Entries ?? [];
            foreach (var (what, value) in (pose is null ? [] : poses?[pose]?.Entries ?? [])
                .Where(entry => changes[entry.Key] is null).Concat(own))
                if (what != "pose") Add(motion, time, ease, what, value);
        }
        // What stands beside the moments is so all the time.
        foreach (var (what, value) in (node["pose"]?.Text is { } all ? poses?[all]?.Entries ?? [] : []).Concat(node.Entries ?? []))
            if (!char.IsAsciiDigit(what[0]) && what is not ("loop" or "length" or "pose") && !motion.Channels.ContainsKey(what))
                Add(motion, 0, null, what, value);
        return motion;
    }

    private void Add(PuppetMotion motion, float time, Curve? ease, string what, Node value)
    {
        if (what == "face") motion.Faces.Add((time, value.Text ?? ""));
        else if (what == "weapon") motion.Weapons.Add((time, value.Text ?? ""));
        else if (Value(value) is not { } numbers) problems.Add(value, $"{motion.Name}.{what}", "One to three numbers are expected.");
        else if (what == "trail") motion.Trails.Add((time - numbers.X, time));
        else if (PuppetMotion.Rest.ContainsKey(what))
        {
            if (!motion.Channels.TryGetValue(what, out var channel)) motion.Channels[what] = channel = new(motion.IsLooping, motion.Length);
            channel.Add(time, numbers, ease);
        }
        else problems.Add(value, $"{motion.Name}.{what}", $"A body has {string.Join(", ", PuppetMotion.Rest.Keys)}.");
    }

    internal static bool TryTime(string text, out float time, out Curve? ease)
    {
        var words = text.Split(' ', 2);
        ease = null;
        return float.TryParse(words[0], out time) && (words.Length == 1 || Curve.TryParse(words[1], null, out ease));
    }

    internal static Vector3? Value(Node? node)
    {
        var parts = node?.Items ?? (node is null ? [] : [node]);
        var value = Vector3.Zero;
        for (var i = 0; i < parts.Count; i++)
        {
            if (i > 2 || !float.TryParse(parts[i].Text, out var number)) return null;
            value[i] = number;
        }
        return parts.Count == 0 ? null : value;
    }
}
