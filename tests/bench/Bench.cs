using System;
using System.Diagnostics;
using System.Linq;
using System.Runtime;
using System.Threading;

namespace ONYR.Bench;

/// <summary>
/// Measures a piece of work beside the bare cost of the same work, and remembers whether one was over its limit.
/// Limits of time and memory lie above what was reached when they were set, so that it isn't lost again unnoticed.
/// </summary>
internal sealed class Bench
{
    public bool HasFailed { get; private set; }

    /// <summary>
    /// Both run in turn, so that the machine's moods hit both. The medians of the rounds are compared.
    /// </summary>
    public void Compare(string what, double limit, Action ours, Action bare, int repeats = 1, int rounds = 400)
    {
        Round(ours, repeats);
        Round(bare, repeats);
        var (costs, bareCosts) = (new double[rounds], new double[rounds]);
        for (var i = 0; i < rounds; i++)
        {
            bareCosts[i] = Round(bare, repeats);
            costs[i] = Round(ours, repeats);
        }
        Array.Sort(costs);
        Array.Sort(bareCosts);
        var (cost, bareCost) = (costs[rounds / 2], bareCosts[rounds / 2]);
        Report(what, $"{cost:0.000} ms", $"{bareCost:0.000} ms", cost / bareCost, limit);
    }

    /// <summary>Work that a player waits for once, while nothing has run yet. The limit is in milliseconds.</summary>
    public void First(string what, double limit, Action work)
    {
        var cost = Round(work, 1);
        Report(what, $"{cost:0} ms", "", cost, limit);
    }

    /// <summary>A time that something else has measured, in milliseconds.</summary>
    public void Took(string what, double limit, double cost) => Report(what, $"{cost:0} ms", "", cost, limit);

    /// <summary>Any figure that something else has measured.</summary>
    public void Keeps(string what, double figure, double limit, string unit) => Report(what, $"{figure:0.##} {unit}", "", figure, limit);

    /// <summary>Two times that something else has measured, in milliseconds.</summary>
    public void Ratio(string what, double limit, double cost, double bareCost) =>
        Report(what, $"{cost:0.000} ms", $"{bareCost:0.000} ms", cost / bareCost, limit);

    /// <summary>What must not happen at all.</summary>
    public void Counts(string what, long faults) => Report(what, $"{faults}", "0", faults, 0);

    /// <summary>
    /// Work of each frame beside the time that a frame may give it, in milliseconds. The quickest round counts: a busy machine only adds.
    /// </summary>
    public void Costs(string what, double limit, Action work, int rounds = 400)
    {
        var cost = Enumerable.Range(0, rounds).Min(_ => Round(work, 1));
        Report(what, $"{cost:0.000} ms", "", cost, limit);
    }

    /// <summary>Counts the bytes that the work allocates on this thread once it has run itself in.</summary>
    public void Allocates(string what, Action work, int repeats = 100)
    {
        for (var i = 0; i < 200; i++) work();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < repeats; i++) work();
        var bytes = (double)(GC.GetAllocatedBytesForCurrentThread() - before) / repeats;
        Report(what, $"{bytes:0} bytes", "0 bytes", bytes, 0);
    }

    /// <summary>Waits until the runtime has compiled anew what has run often.</summary>
    public static void LetRuntimeOptimise()
    {
        for (var compiled = -1L; compiled != (compiled = JitInfo.GetCompiledMethodCount());)
            SpinWait.SpinUntil(static () => false, 250);
    }

    /// <param name="limited">What the limit is for: beside a bare cost, the ratio of the two.</param>
    private void Report(string what, string ours, string bare, double limited, double limit)
    {
        var isOver = limited > limit;
        HasFailed |= isOver;
        var comparison = bare.Length == 0 ? "" : $"   bare {bare,12}   ratio {limited,6:0.00}";
        Console.WriteLine($"{what,-52} ours {ours,12}{comparison,-35}   limit {limit,8:0.##}{(isOver ? "   OVER" : "")}");
    }

    private static double Round(Action work, int repeats)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < repeats; i++) work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / repeats;
    }
}
