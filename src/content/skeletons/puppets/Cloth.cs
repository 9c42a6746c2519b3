using System.Numerics;
using ONYR.Engine;
using static ONYR.Content.Skeletons.HumanBones;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>Something that hangs from a bone in links and sways behind its movement: hair, a cape, the seam of a robe.</summary>
/// <param name="Stiffness">How strongly each link keeps in line with the one above.</param>
/// <param name="Drag">How fast the air takes its speed.</param>
public sealed record Cloth(string Name, string Holder, Vector2 Anchor, (string Bone, float Length)[] Links, float Stiffness, float Drag)
{
    /// <summary>The part of the holder's movement that it takes along at once.</summary>
    private const float Carried = 0.65f;

    /// <summary>How fast it falls, the seconds between two looks at its movement, and the most degrees between two links.</summary>
    private const float Weight = 2000, Step = 1 / 240f, Widest = 50;

    public static readonly Cloth[] All =
    [
        new("hair", "head", new(0, 80 * Head), [("hair", 80 * Head), ("hair_tip", 90 * Head)], 240, 10),
        new("cape", "torso", new(0, 120 * Trunk), [("cape", 110 * Trunk), ("cape_middle", 100 * Trunk), ("cape_tip", 90 * Trunk)], 60, 7),
        new("skirt", "hip", new(0, -30), [("skirt_tip", 120 * Legs)], 160, 8),
    ];

    /// <summary>The degrees by which each link turns against the one above, for each frame.</summary>
    public (string Name, float[] Turns)[] Follow(PuppetFrame[] frames, float[] times, PuppetMotion motion, View view)
    {
        var turns = Array.ConvertAll(Links, _ => new float[frames.Length]);
        var (points, speeds) = (new Vector2[Links.Length + 1], new Vector2[Links.Length + 1]);
        Hang(frames[0], points);
        // It comes to rest in the first pose, and in a loop into its rhythm.
        for (var wait = 0f; wait < 1.5f; wait += Step) Move(frames[0], Wind(0), points, speeds);
        for (var round = motion.IsLooping ? 3 : 0; round >= 0; round--)
            for (var i = 0; i < frames.Length; i++)
            {
                for (var time = i == 0 ? times[0] : times[i - 1]; time < times[i]; time += Step)
                    Move(frames[i - 1], Wind(time), points, speeds, frames[i], (time - times[i - 1]) / (times[i] - times[i - 1]));
                if (round == 0) Read(frames[i], points, turns, i);
            }
        if (motion.IsLooping) foreach (var link in turns) Close(link);
        return [.. Links.Select((link, i) => (link.Bone, turns[i]))];

        Vector2 Wind(float time)
        {
            var wind = view.Project(motion["wind", time], motion["turn", time].X);
            return new(wind.X, wind.Y);
        }
    }

    private void Hang(PuppetFrame frame, Vector2[] points)
    {
        points[0] = frame.Bones[Holder].FromHere(Anchor);
        for (var i = 0; i < Links.Length; i++) points[i + 1] = points[i] - new Vector2(0, Links[i].Length);
    }

    private void Move(PuppetFrame frame, Vector2 wind, Vector2[] points, Vector2[] speeds, PuppetFrame? next = null, float way = 0)
    {
        var holder = frame.Bones[Holder];
        var (turn, anchor) = (holder.Turn, points[0]);
        points[0] = holder.FromHere(Anchor);
        if (next?.Bones[Holder] is { } to)
        {
            points[0] += (to.FromHere(Anchor) - points[0]) * way;
            turn += (Maths.Turn(to.Turn - turn + 180) - 180) * way;
        }
        var carried = (points[0] - anchor) * Carried;
        for (var i = 1; i < points.Length; i++)
        {
            points[i] += carried;
            var length = Links[i - 1].Length;
            var (sin, cos) = MathF.SinCos(Maths.Radians(turn));
            var inLine = points[i - 1] + new Vector2(sin, -cos) * length;
            var before = points[i];
            speeds[i] += (new Vector2(0, -Weight) + wind + (inLine - before) * Stiffness) * Step;
            speeds[i] *= 1 - Drag * Step;
            var link = before + speeds[i] * Step - points[i - 1];
            points[i] = points[i - 1] + Maths.Normalized(link) * length;
            turn = Limited(turn, points[i - 1], ref points[i], length);
            speeds[i] = (points[i] - before) / Step;
        }
    }

    private static float Limited(float above, Vector2 from, ref Vector2 to, float length)
    {
        var turn = Maths.Degrees(MathF.Atan2(to.X - from.X, from.Y - to.Y));
        var off = Maths.Turn(turn - above + 180) - 180;
        if (MathF.Abs(off) <= Widest) return above + off;
        var (sin, cos) = MathF.SinCos(Maths.Radians(above + MathF.Sign(off) * Widest));
        to = from + new Vector2(sin, -cos) * length;
        return above + MathF.Sign(off) * Widest;
    }

    private void Read(PuppetFrame frame, Vector2[] points, float[][] turns, int at)
    {
        var above = frame.Bones[Holder].Turn;
        for (var i = 0; i < Links.Length; i++)
        {
            var way = points[i + 1] - points[i];
            var turn = Maths.Degrees(MathF.Atan2(way.X, -way.Y));
            turns[i][at] = (Maths.Turn(turn - above + 180) - 180) * frame.Bones[Holder].Scale.X;
            above = turn;
        }
    }

    /// <summary>Spreads what is left between the end and the beginning of a loop over its last third.</summary>
    private static void Close(float[] turns)
    {
        var (gap, from) = (turns[0] - turns[^1], turns.Length * 2 / 3);
        for (var i = from; i < turns.Length; i++) turns[i] += gap * (i - from + 1) / (turns.Length - from);
    }
}
