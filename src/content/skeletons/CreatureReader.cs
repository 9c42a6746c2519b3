using System.Numerics;
using ONYR.Content.Skeletons.Puppets;
using ONYR.Engine;

namespace ONYR.Content.Skeletons;

/// <summary>
/// Reads how creatures move: for each time the parts that are elsewhere then, by their turn in degrees against the clock or as [right, up,
/// turn]. Several names may share a value, but no size, and each creature takes those that it has. Tails and the like lag behind by
/// themselves.
/// <code>
/// motions:
///   wait: { loop: 1.2, 0: { body: [0, 0] }, 0.6: { body: [0, -4], near_arm near_sleeve: 6, body size: [1.03, 0.97] } }
/// </code>
/// </summary>
public sealed class CreatureReader(ContentProblems problems)
{
    /// <summary>Samples for each second.</summary>
    private const float Rate = 30;

    /// <summary>The higher, the sooner loose parts come to rest.</summary>
    private const float Calm = 9;

    private const string SizeEnding = " size";

    private static readonly Dictionary<string, float> loose =
        new() { ["tail"] = 1, ["hair"] = .7f, ["banner"] = .5f, ["lantern"] = 1.2f, ["curtain"] = .3f, ["back"] = .3f, ["abdomen"] = .3f };

    /// <summary>As they look when they come towards the viewer; <see cref="CreatureModel.FromBehind"/> turns them round.</summary>
    public IEnumerable<SkeletonMotion> Read(Node file, IReadOnlyList<BoneData> bones) =>
        (file["motions"]?.Entries ?? []).Select(motion => Read(motion.Key, motion.Value, bones));

    private SkeletonMotion Read(string name, Node node, IReadOnlyList<BoneData> bones)
    {
        var moments = (node.Entries ?? []).Where(entry => char.IsAsciiDigit(entry.Key[0])).ToList();
        var isLooping = node["loop"] is not null;
        var length = PuppetReader.Value(node["loop"])?.X
            ?? (moments.Count > 0 && PuppetReader.TryTime(moments[^1].Key, out var end, out _) ? end : 0);
        var channels = new Dictionary<string, Channel>();
        foreach (var (when, changes) in moments)
        {
            if (!PuppetReader.TryTime(when, out var time, out var ease)) problems.Add(changes, $"{name}.{when}", "is no time.");
            foreach (var (parts, value) in changes.Entries ?? [])
            {
                if (PuppetReader.Value(value) is not { } numbers)
                    problems.Add(value, $"{name}.{parts}", "One to three numbers are expected.");
                else foreach (var part in parts.EndsWith(SizeEnding) ? [parts] : parts.Split(' '))
                {
                    if (!channels.TryGetValue(part, out var channel)) channels[part] = channel = new(isLooping, length);
                    channel.Add(time, value.Items is null ? new(0, 0, numbers.X) : numbers, ease);
                }
            }
        }
        return Draw(name + CreatureModel.Front, length, isLooping, channels, bones);
    }

    private static SkeletonMotion Draw(string name, float length, bool isLooping, Dictionary<string, Channel> channels,
        IReadOnlyList<BoneData> bones)
    {
        var count = Math.Max(1, (int)MathF.Ceiling(length * Rate));
        var times = Enumerable.Range(0, count + 1).Select(i => length * i / count).ToArray();
        var lines = new List<Timeline?>();
        foreach (var bone in bones)
        {
            var places = Array.ConvertAll(times, time =>
                channels.TryGetValue(bone.Name, out var channel) ? channel.At(time) : Vector3.Zero);
            if (loose.TryGetValue(bone.Name, out var slack)) Lag(places, times, channels, slack, isLooping);
            lines.Add(KeyReducer.Line(TimelineKind.Translate, bone.Name, times,
                Array.ConvertAll(places, place => new[] { place.X, place.Y }), 0.5f, 0, 0));
            lines.Add(KeyReducer.Line(TimelineKind.Rotate, bone.Name, times,
                Array.ConvertAll(places, place => new[] { place.Z }), 0.4f, 0));
            if (channels.TryGetValue(bone.Name + SizeEnding, out var size))
                lines.Add(KeyReducer.Line(TimelineKind.Scale, bone.Name, times,
                    Array.ConvertAll(times, time => new[] { size.At(time).X, size.At(time).Y }), 0.01f, 1, 1));
        }
        return new(name, length, [.. lines.OfType<Timeline>()]);
    }

    /// <summary>Turns against the movement of what holds it, and comes back softly.</summary>
    private static void Lag(Vector3[] places, float[] times, Dictionary<string, Channel> channels, float slack, bool isLooping)
    {
        Vector3 Holder(float time) => (channels.TryGetValue("body", out var body) ? body.At(time) : default)
            + (channels.TryGetValue("all", out var all) ? all.At(time) : default);
        var turn = 0f;
        for (var round = isLooping ? 2 : 0; round >= 0; round--)
            for (var i = 1; i < times.Length; i++)
            {
                var step = times[i] - times[i - 1];
                var speed = (Holder(times[i]) - Holder(times[i - 1])) / step;
                var pull = Math.Clamp((speed.X * 0.06f - speed.Y * 0.05f - speed.Z * 0.12f) * slack, -40, 40);
                turn += (pull - turn) * Math.Min(1, Calm * step);
                if (round == 0) places[i].Z += turn;
            }
        // The last frame of a loop is its first one.
        if (isLooping) places[0].Z = places[^1].Z;
    }
}
