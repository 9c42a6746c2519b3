using System.Collections.Concurrent;
using System.Threading.Tasks;

namespace ONYR.Content.Build;

internal static class SideBySide
{
    /// <summary>However deep work lies within work, only so many pieces are in memory at once: each may need a gigabyte.</summary>
    private static readonly ParallelOptions processors = new()
    {
        TaskScheduler = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, MostAtOnce).ConcurrentScheduler,
    };

    private static int MostAtOnce => Math.Min(Environment.ProcessorCount, 1 + (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 30));

    /// <summary>
    /// The results in the items' order. Each item goes to the first processor that is free: in shares of equal number one would get most
    /// of the long ones. Whoever calls works too, so that such work within such work never waits for a free thread.
    /// </summary>
    public static TResult[] Work<T, TResult>(IEnumerable<T> items, Func<T, TResult> work)
    {
        T[] all = [.. items];
        var results = new TResult[all.Length];
        Parallel.ForEach(Partitioner.Create(Enumerable.Range(0, all.Length), EnumerablePartitionerOptions.NoBuffering), processors,
            i => results[i] = work(all[i]));
        return results;
    }
}
