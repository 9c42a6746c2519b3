using System.Runtime.ExceptionServices;
using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// Divides work that its caller needs at once among the threads that are free. <see cref="System.Threading.Tasks.Parallel"/> would also
/// wait for helpers that have not begun: while much is loaded, they come long after the work is done, and the frame stands.
/// </summary>
internal static class SharedWork
{
    /// <summary>Returns when all parts are done.</summary>
    public static void Do(int count, Action<int> part)
    {
        var (taken, left, failure) = (0, new CountdownEvent(count), (Exception?)null);
        for (var i = Math.Min(count, Environment.ProcessorCount); i > 1; i--) ThreadPool.UnsafeQueueUserWorkItem(_ => Help(), null);
        Help();
        left.Wait();
        if (failure is not null) ExceptionDispatchInfo.Throw(failure);

        void Help()
        {
            for (int next; (next = Interlocked.Increment(ref taken) - 1) < count; left.Signal())
                try { part(next); }
                catch (Exception e) { failure = e; }
        }
    }
}
