/*
 * Turns one motion, as one view sees it, into timelines for the shared bones and slots. The
 * constructor samples the motion once into frames, which Body and Sway both read without changing
 * them, so either may be called first. Body thins the bones' places out with KeyReducer, adds a
 * key for each change of draw order or attachment, and appends the trails, which make frames of
 * their own for moments between the samples. Sway lets a cloth follow the same frames and yields
 * rotations only. TrailMesh and Trail must agree on the number and order of points.
 */
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>Draws a movement as one of the views sees it: as keys for the bones that all people of a fight share.</summary>
public sealed class PuppetDrawing
{
    private const float Rate = 30, TrailTime = 0.1f, TrailFade = 0.14f;
    private const int TrailParts = 14;

    private static readonly Dictionary<string, Vector2> rest = HumanBones.Make().ToDictionary(bone => bone.Name, bone => bone.At);

    private readonly PuppetMotion motion;
    private readonly View view;
    /// <summary>
    /// Runs beside frames, one time for each. The steps are not all equal: where the hip's flip
    /// changes, the earlier frame is repeated 1 ms before the later one, so that the scale jumps
    /// there.
    /// </summary>
    private readonly float[] times;
    private readonly PuppetFrame[] frames;

    public PuppetDrawing(PuppetMotion motion, View view)
    {
        (this.motion, this.view) = (motion, view);
        // Rounded up, so that no step is longer than 1 / Rate, and at least 1, because the times
        // are divided by it: 0.51 seconds give 16 steps and 17 frames.
        var count = Math.Max(1, (int)MathF.Ceiling(motion.Length * Rate));
        var moments = Enumerable.Range(0, count + 1).Select(i => motion.Length * i / count)
            .Select(time => (Time: time, Frame: new PuppetFrame(motion, view, time))).ToList();
        // Who turns round is seen from the other side at once, not through a thin one.
        for (var i = moments.Count - 1; i > 0; i--)
            if (moments[i].Frame.Bones["hip"].Scale.X != moments[i - 1].Frame.Bones["hip"].Scale.X)
                moments.Insert(i, (moments[i].Time - 0.001f, moments[i - 1].Frame));
        (times, frames) = ([.. moments.Select(moment => moment.Time)], [.. moments.Select(moment => moment.Frame)]);
    }

    private string Name => $"{motion.Name}_{view.Id}";

    /// <summary>The body, the weapon and its trail.</summary>
    public SkeletonMotion Body()
    {
        var lines = new List<Timeline?>();
        foreach (var bone in frames[0].Bones.Keys)
        {
            var places = Array.ConvertAll(frames, frame => frame.Bones[bone]);
            // Keys hold the offset from the place at rest, so each bone of a frame must have one
            // there. A bone that stays at rest gives null, which OfType drops at the end.
            lines.Add(KeyReducer.Line(TimelineKind.Translate, bone, times,
                Array.ConvertAll(places, place => new[] { place.At.X - rest[bone].X, place.At.Y - rest[bone].Y }), 0.5f, 0, 0));
            lines.Add(KeyReducer.Line(TimelineKind.Rotate, bone, times, Unwound(Array.ConvertAll(places, place => place.Turn)), 0.5f, 0));
            lines.Add(KeyReducer.Line(TimelineKind.Scale, bone, times,
                Array.ConvertAll(places, place => new[] { place.Scale.X, place.Scale.Y }), 0.02f, 1, 1));
        }
        // Joined into one string so that Steps can compare whole orders. It splits them again at
        // the spaces, so slot names must not contain any.
        lines.Add(Steps(TimelineKind.DrawOrder, "", frame => string.Join(' ', frame.Order)));
        lines.AddRange(Shown());
        foreach (var (from, to) in motion.Trails) lines.AddRange(Trail(from, to));
        return new(Name, motion.Length, [.. lines.OfType<Timeline>()]);
    }

    /// <summary>How something that hangs from the body follows it.</summary>
    public SkeletonMotion Sway(Cloth cloth) => new(Name, motion.Length, [.. cloth.Follow(frames, times, motion, view)
        .Select(bone => KeyReducer.Line(TimelineKind.Rotate, bone.Name, times, Array.ConvertAll(bone.Turns, turn => new[] { turn }), 0.8f,
            0)).OfType<Timeline>()]);

    private IEnumerable<Timeline?> Shown()
    {
        foreach (var slot in HumanModel.SlotNames)
            if (slot is not ("head" or "weapon" or "trail") && Array.Exists(frames, frame => frame.IsBack))
                yield return Steps(TimelineKind.Attachment, slot, frame => frame.IsBack ? HumanModel.Back : HumanModel.Front);
        // FindLast needs the faces in order of time. Before the first one it gives a default
        // tuple, whose null name leads to the front.
        yield return Steps(TimelineKind.Attachment, "head", (frame, time) =>
            frame.IsBack ? HumanModel.Back : motion.Faces.FindLast(face => face.Time <= time).Name ?? HumanModel.Front);
        if (motion.Weapons.Count > 0)
            yield return Steps(TimelineKind.Attachment, "weapon", (_, time) =>
                motion.Weapons.FindLast(weapon => weapon.Time <= time).Name ?? HumanModel.Weapon);
    }

    private Timeline? Steps(TimelineKind kind, string target, Func<PuppetFrame, string> value) =>
        Steps(kind, target, (frame, _) => value(frame));

    /// <summary>A key for each change.</summary>
    private Timeline? Steps(TimelineKind kind, string target, Func<PuppetFrame, float, string> value)
    {
        var keys = new List<(float Time, string Value)>();
        // Asks 1 ms late, so that rounding does not put off a change that falls on a frame. One
        // between two frames shows at the later frame.
        for (var i = 0; i < frames.Length; i++)
            if (value(frames[i], times[i] + 0.001f) is var now && (keys.Count == 0 || keys[^1].Value != now)) keys.Add((times[i], now));
        if (keys is [(_, HumanModel.Front)]) return null;
        var isOrder = kind == TimelineKind.DrawOrder;
        return new(kind, target, [.. keys.Select(key => key.Time)])
        {
            Names = isOrder ? [] : [.. keys.Select(key => key.Value)],
            Orders = isOrder ? [.. keys.Select(key => key.Value.Split(' '))] : [],
        };
    }

    /// <summary>
    /// A stroke of the brush along the way of the weapon's edge: it grows behind the edge, and pales when that has stopped.
    /// </summary>
    private IEnumerable<Timeline> Trail(float from, float to)
    {
        var keys = times.Where(time => time >= from && time <= to + TrailFade).Append(Math.Min(to + TrailFade, motion.Length))
            .Distinct().ToArray();
        var values = new List<float>();
        foreach (var now in keys)
            for (var part = 0; part <= TrailParts; part++)
            {
                // Part 0 is at the edge now, the last part 0.1 seconds behind. Clamping lets the
                // stroke grow from nothing and catch up after its end: from 0.2 to 0.3, at 0.25,
                // parts 7 to 14 all still lie at 0.2.
                var at = Math.Clamp(now - TrailTime * part / TrailParts, from, to);
                var (near, far) = new PuppetFrame(motion, view, at).Edge;
                // The far end stays on the weapon; only the near one moves, to set the breadth
                // across the way of the last 10 ms.
                near = far - Across(far - near, far - new PuppetFrame(motion, view, at - 0.01f).Edge.To);
                values.AddRange([near.X, near.Y, far.X, far.Y]);
            }
        yield return new(TimelineKind.Attachment, "trail", [from, keys[^1]]) { Names = ["trail", null] };
        yield return new(TimelineKind.Deform, "trail", keys) { Size = (TrailParts + 1) * 4, Values = [.. values], Names = ["trail"] };
        // Stays at 0.9 until the stroke ends, then fades out by the last key, sooner if the motion
        // ends first.
        yield return new(TimelineKind.Colour, "trail",
            [from, to, keys[^1]])
        { Size = 4, Values = [1, 1, 1, 0.9f, 1, 1, 1, 0.9f, 1, 1, 1, 0] };
    }

    /// <summary>The breadth of a stroke: what of the edge lies across its way, and a little where it thrusts.</summary>
    private static Vector2 Across(Vector2 edge, Vector2 way)
    {
        const float least = 22;
        way = Maths.Normalized(way);
        // Takes away what lies along the way: an edge of (30, 40) moving along x leaves (0, 40).
        // An edge of (50, 5) leaves only 5, so it gets 22 at a right angle instead.
        var across = edge - way * Vector2.Dot(edge, way);
        return across.Length() >= least ? across : new Vector2(way.Y, -way.X) * least;
    }

    /// <summary>The mesh that trails deform: its texture runs from the edge of the weapon back.</summary>
    public static SkeletonMesh TrailMesh { get; } = new(new Vector2[(TrailParts + 1) * 2],
        [.. Enumerable.Range(0, TrailParts + 1)
            .SelectMany(part => (Vector2[])[new((float)part / TrailParts, 0), new((float)part / TrailParts, 1)])],
        [.. Enumerable.Range(0, TrailParts)
            .SelectMany(part => (int[])[part * 2, part * 2 + 1, part * 2 + 3, part * 2, part * 2 + 3, part * 2 + 2])], null);

    /// <summary>Degrees that go the short way from each to the next.</summary>
    private static float[][] Unwound(float[] turns)
    {
        // Builds on the turn before, already unwound, so it must run forwards, and turns may pass
        // 180: 170 and -170 become 170 and 190.
        for (var i = 1; i < turns.Length; i++) turns[i] = turns[i - 1] + Maths.Turn(turns[i] - turns[i - 1] + 180) - 180;
        return Array.ConvertAll(turns, turn => new[] { turn });
    }
}
