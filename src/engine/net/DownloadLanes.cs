using System.Threading;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// Shared by downloads that take turns. How many travel at once follows the line: on a distant server small files spend their time on the
/// way there and back, so each that comes quickly opens a further lane; on a narrow line more at once would only be slower.
/// </summary>
public sealed class DownloadLanes
{
    private const int Most = 40;
    private static readonly TimeSpan Quick = TimeSpan.FromSeconds(1), Slow = TimeSpan.FromSeconds(3);

    private readonly SemaphoreSlim free;
    private readonly int fewest;
    private int open;

    /// <param name="fewest">Open from the start, and on the slowest line.</param>
    public DownloadLanes(int fewest) => (free, this.fewest, open) = (new(fewest), fewest, fewest);

    internal bool AreTaken => free.CurrentCount == 0;

    internal Job Enter(CancellationToken token) => free.WaitAsync(token);

    /// <param name="took">How long the download had its lane.</param>
    internal void Leave(TimeSpan took)
    {
        lock (free)
        {
            var change = took < Quick && open < Most ? 1 : took > Slow && open > fewest ? -1 : 0;
            open += change;
            if (change >= 0) free.Release(1 + change);
        }
    }
}
