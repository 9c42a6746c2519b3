using System.Globalization;

namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>What the orders of other players share: a kind that has no key keeps the key before it, and ties go by user id.</summary>
internal sealed class PlayerOrder<T>
{
    private Func<T, long>? lastKey;

    public static void Sort(List<T>? players, Func<T, long>? key, ArrangementKind arrangement, Func<T, int> idOf)
    {
        var order = World.State<PlayerOrder<T>>();
        if (players is null || (order.lastKey = key ?? order.lastKey) is not { } keyOf) return;
        var sign = arrangement == ArrangementKind.DESCENDING_ORDER ? -1 : 1;
        T[] sorted = [.. players.OrderBy(player => sign * keyOf(player)).ThenBy(idOf)];
        players.Clear();
        players.AddRange(sorted);
    }

    /// <summary>What is no time counts as the earliest.</summary>
    public static long TimeOf(string? text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time.Ticks : 0;
}
