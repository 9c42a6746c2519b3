using System.Threading;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// Shared by downloads that take turns. How many travel at once from a distant server follows the line: small files spend their time on
/// the way there and back, so each that comes quickly opens a further lane. On a narrow line each that comes slowly closes one.
/// </summary>
public sealed class DownloadLanes
{
    private const int First = 64, Most = 256;
    private static readonly TimeSpan Quick = TimeSpan.FromSeconds(1), Slow = TimeSpan.FromSeconds(3);

    private readonly SemaphoreSlim free;
    private readonly int fewest, most;
    private int open;

    /// <param name="fewest">Stay open on the slowest line. This machine's own server needs no more.</param>
    public DownloadLanes(int fewest)
    {
        var isDistant = World.State<PinnedServer>().IsKnown;
        (this.fewest, most, open) = (fewest, isDistant ? Most : fewest, isDistant ? Math.Max(fewest, First) : fewest);
        free = new(open);
    }

    internal bool AreTaken => free.CurrentCount == 0;

    internal Job Enter(CancellationToken token) => free.WaitAsync(token);

    /// <param name="took">How long the download had its lane.</param>
    internal void Leave(TimeSpan took)
    {
        lock (free)
        {
            var change = took < Quick && open < most ? 1 : took > Slow && open > fewest ? -1 : 0;
            open += change;
            if (change >= 0) free.Release(1 + change);
        }
    }
}
