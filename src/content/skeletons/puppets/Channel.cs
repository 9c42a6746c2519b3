using System.Numerics;
using ONYR.Engine;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>One value of a body over time. It runs smoothly through its keys, and stands still for a moment where it turns round.</summary>
public sealed class Channel(bool isLooping, float length)
{
    private readonly record struct Key(float Time, Vector3 Value, Curve? Ease);

    private readonly List<Key> keys = [];

    /// <param name="ease">The way to this key from the one before.</param>
    public void Add(float time, Vector3 value, Curve? ease) => keys.Add(new(time, value, ease));

    public Vector3 At(float time)
    {
        if (keys.Count == 1) return keys[0].Value;
        if (isLooping) time %= length;
        var next = keys.FindIndex(key => key.Time > time);
        if (!isLooping && next <= 0) return keys[next < 0 ? ^1 : 0].Value;
        var (from, to) = (Round(next < 0 ? keys.Count - 1 : next - 1), Round(next < 0 ? keys.Count : next));
        var way = (time - from.Time) / (to.Time - from.Time);
        if (to.Ease is { } ease) return from.Value + (to.Value - from.Value) * ease.At(way);
        var (before, after) = (Round((next < 0 ? keys.Count : next) - 2), Round((next < 0 ? keys.Count : next) + 1));
        return new(Smooth(0), Smooth(1), Smooth(2));

        float Smooth(int part)
        {
            var span = to.Time - from.Time;
            var (start, end) = (Slope(before, from, to, part) * span, Slope(from, to, after, part) * span);
            var (a, b, t) = (from.Value[part], to.Value[part], way);
            return a + t * (start + t * (3 * (b - a) - 2 * start - end + t * (start + end - 2 * (b - a))));
        }
    }

    /// <summary>0 where the value turns round, so that it never swings past its keys.</summary>
    private static float Slope(Key before, Key at, Key after, int part)
    {
        if (before.Time >= at.Time || after.Time <= at.Time) return 0;
        var (a, b) = ((at.Value[part] - before.Value[part]) / (at.Time - before.Time),
            (after.Value[part] - at.Value[part]) / (after.Time - at.Time));
        return a * b <= 0 ? 0 : 2 * a * b / (a + b);
    }

    /// <summary>Keys before the first and after the last one, in loops those of the next round.</summary>
    private Key Round(int index)
    {
        if (!isLooping) return keys[Math.Clamp(index, 0, keys.Count - 1)];
        var round = (int)MathF.Floor((float)index / keys.Count);
        var key = keys[index - round * keys.Count];
        return key with { Time = key.Time + round * length };
    }
}
