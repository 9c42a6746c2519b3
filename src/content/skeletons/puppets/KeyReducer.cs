using ONYR.Engine;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>Makes timelines of as few keys as come close enough to what was sampled.</summary>
public static class KeyReducer
{
    /// <summary>None when the values are those at rest all the time.</summary>
    /// <param name="tolerance">How far a value may be off.</param>
    public static Timeline? Line(TimelineKind kind, string target, float[] times, float[][] samples, float tolerance, params float[] rest)
    {
        if (samples.All(sample => Distance(sample, rest) < tolerance / 2)) return null;
        var kept = new SortedSet<int> { 0, samples.Length - 1 };
        Split(0, samples.Length - 1);
        if (samples.All(sample => Distance(sample, samples[0]) < tolerance / 2)) kept.Remove(samples.Length - 1);
        return new(kind, target, [.. kept.Select(i => times[i])]) { Size = rest.Length, Values = [.. kept.SelectMany(i => samples[i])] };

        void Split(int from, int to)
        {
            var (worst, at) = (tolerance, -1);
            for (var i = from + 1; i < to; i++)
            {
                var way = (times[i] - times[from]) / (times[to] - times[from]);
                var off = 0f;
                for (var part = 0; part < rest.Length; part++)
                    off = MathF.Max(off, MathF.Abs(
                        samples[from][part] + (samples[to][part] - samples[from][part]) * way - samples[i][part]));
                if (off > worst) (worst, at) = (off, i);
            }
            if (at < 0) return;
            kept.Add(at);
            Split(from, at);
            Split(at, to);
        }
    }

    private static float Distance(float[] a, float[] b) => a.Zip(b, (x, y) => MathF.Abs(x - y)).Max();
}
