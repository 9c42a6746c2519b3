namespace ONYR.Engine;

/// <summary>The world's random numbers. Tests seed it through <see cref="Seed"/>.</summary>
public static class RandomRange
{
    private sealed class Source { public Random Random = new(); }

    public static void Seed(int seed) => World.State<Source>().Random = new Random(seed);

    /// <summary>A random integer from <paramref name="least"/> inclusive to <paramref name="end"/> exclusive.</summary>
    public static int Int(int least, int end) => end <= least ? least : World.State<Source>().Random.Next(least, end);

    /// <summary>A random number in the range, both ends inclusive.</summary>
    public static float Float(float least, float most)
    {
        var factor = World.State<Source>().Random.Next(0, 1 << 24) / (float)((1 << 24) - 1);
        return least + (most - least) * factor;
    }
}
