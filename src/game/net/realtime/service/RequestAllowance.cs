namespace ONYR.Network.Realtime;

/// <summary>
/// How often a member may make the host answer. An answer is far longer than its request: unchecked, a member could stay within the
/// service's limits itself and drive the host beyond them.
/// </summary>
internal sealed class RequestAllowance
{
    private const double PerSecond = 10, AtOnce = 60;

    private readonly Dictionary<RealtimePlayer, (double Left, double At)> members = [];

    /// <summary>Counts one request; false when it is one too many.</summary>
    public bool Take(RealtimePlayer member, double now)
    {
        var (left, at) = members.GetValueOrDefault(member, (AtOnce, now));
        left = Math.Min(left + (now - at) * PerSecond, AtOnce) - 1;
        members[member] = (left, now);
        return left >= 0;
    }

    public void Forget(RealtimePlayer member) => members.Remove(member);
}
