using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using ONYR.Tests.Raids;
using ONYR.Tests.Rooms;
using ONYR.Tests.Rooms.Faults;
using ONYR.Tests.Wander;

namespace ONYR.Tests;

/// <summary>
/// "./test soak N [FIRST]", and the same with "wander", "fairness" and "parties": many games, each from a seed.
/// "… 1 SEED" plays a failure again.
/// </summary>
public static class LongRuns
{
    private const float WanderSeconds = 90;

    public static int Main(string[] args)
    {
        // The usual tests play with seed 1.
        var first = 2;
        if (args.Length < 2 || !int.TryParse(args[1], out var count) || count < 1 || args.Length > 2 && !int.TryParse(args[2], out first))
        {
            Console.Error.WriteLine("./test soak | wander | fairness | parties N [FIRST]");
            return 2;
        }
        if (args[0] == "fairness") return Fairness.Survey(count, first);
        if (args[0] == "parties") return Parties.Survey(count, first);
        Func<int, string> play = args[0] == "soak" ? Soak.Play : Wander;
        var (failures, watch) = (0, Stopwatch.StartNew());
        SideBySide(Enumerable.Range(first, count), seed =>
        {
            try { Console.WriteLine($"seed {seed}: {play(seed)}"); }
            catch (Exception e) when (e is InvalidOperationException or TimeoutException)
            {
                Interlocked.Increment(ref failures);
                Console.WriteLine($"seed {seed}: FAILED\n{e.Message}{e.InnerException}");
            }
        });
        Console.WriteLine($"{count} games, {failures} failed, in {watch.Elapsed.TotalSeconds:0} s");
        return failures == 0 ? 0 : 1;
    }

    /// <summary>
    /// Plays one game on each processor at a time, in their order. Games wait for their servers: without a limit, the thread pool would
    /// take that for idleness and begin ever more of them.
    /// </summary>
    public static void SideBySide<T>(IEnumerable<T> games, Action<T> play) =>
        Parallel.ForEach(Partitioner.Create(games, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, play);

    private static string Wander(int seed)
    {
        using var player = new Wanderer(seed);
        player.Wander(WanderSeconds);
        return $"{player.Seen.Count} screens and windows";
    }
}
