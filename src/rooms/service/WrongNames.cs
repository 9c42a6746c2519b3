namespace ONYR.Rooms;

/// <summary>
/// Counts the names that each account has tried in vain. Whoever knows a room's name may come in, so that names must not be guessed.
/// Knocking at one door again and again is no guess.
/// </summary>
internal sealed class WrongNames
{
    private readonly Dictionary<int, (double Count, double At, string Last)> misses = [];

    public bool MayTry(int account, string name, double now, RoomLimits limits) =>
        !misses.TryGetValue(account, out var before) || before.Last == name || Left(before, now, limits) <= limits.WrongNames - 1;

    public void Miss(int account, string name, double now, RoomLimits limits)
    {
        var before = misses.GetValueOrDefault(account, (0, now, ""));
        if (before.Last != name) misses[account] = (Left(before, now, limits) + 1, now, name);
    }

    private static double Left((double Count, double At, string Last) before, double now, RoomLimits limits) =>
        Math.Max(0, before.Count - (now - before.At) / limits.WrongNameSeconds);
}
