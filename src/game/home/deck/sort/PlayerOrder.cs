/*
 * Sorts lists of other players in place by a numeric key. The two utility classes turn a SortKind
 * into a key function and pass it to PlayerOrder, which applies the direction, breaks ties by user
 * id and remembers the key. That memory lives in World.State, one per record type, so sorting one
 * type leaves the other's key alone.
 */
using System.Globalization;

namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>What the orders of other players share: a kind that has no key keeps the key before it, and ties go by user id.</summary>
internal sealed class PlayerOrder<T>
{
    /// <summary>
    /// Null until a sort with a known key has run on a list.
    /// </summary>
    private Func<T, long>? lastKey;

    public static void Sort(List<T>? players, Func<T, long>? key, ArrangementKind arrangement, Func<T, int> idOf)
    {
        var order = World.State<PlayerOrder<T>>();
        // A null list returns before the key is remembered. An unknown kind reuses the last key,
        // and if there is none the list keeps its order.
        if (players is null || (order.lastKey = key ?? order.lastKey) is not { } keyOf) return;
        // Turning the sign of the key reverses it without touching the tie-break: ranks 10 and 30
        // become -10 and -30, so 30 comes first, while equal ranks still go from the lowest id up.
        var sign = arrangement == ArrangementKind.DESCENDING_ORDER ? -1 : 1;
        // OrderBy is lazy, so the result must be copied out before Clear empties its source.
        T[] sorted = [.. players.OrderBy(player => sign * keyOf(player)).ThenBy(idOf)];
        players.Clear();
        // Refilling the same List lets callers that hold it see the new order.
        players.AddRange(sorted);
    }

    /// <summary>What is no time counts as the earliest.</summary>
    public static long TimeOf(string? text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time.Ticks : 0;
}

public static class UserLiteDataSortUtility
{
    public static void Sort(List<UserLiteData>? userList, SortKind sortKind, ArrangementKind arrangementKind) =>
        PlayerOrder<UserLiteData>.Sort(userList, KeyOf(sortKind), arrangementKind, user => user.user_id);

    /// <summary>
    /// Null marks a kind these records can't be sorted by. A login time that can't be parsed counts
    /// as 0 and so lands last in descending order, first in ascending.
    /// </summary>
    private static Func<UserLiteData, long>? KeyOf(SortKind kind) => kind switch
    {
        SortKind.UNIT_LEVEL => user => user.unit_level,
        SortKind.HP => user => user.GetClientUnitData().Status.Hp,
        SortKind.OFFENSE => user => user.GetClientUnitData().Status.Offense,
        SortKind.DEFENSE => user => user.GetClientUnitData().Status.Defense,
        SortKind.SPECIAL => user => user.GetClientUnitData().Status.Special,
        SortKind.USER_RANK => user => user.rank,
        SortKind.LOGIN_TIME => user => PlayerOrder<UserLiteData>.TimeOf(user.last_login_time),
        SortKind.ROLE => user => user.weapon_type_id,
        _ => null,
    };
}

public static class PlayerSortUtility
{
    /// <summary>
    /// Status must be set for every player, as the id is read from it whatever the kind.
    /// </summary>
    public static void Sort(List<Player>? playerList, SortKind sortKind, ArrangementKind arrangement) =>
        PlayerOrder<Player>.Sort(playerList, KeyOf(sortKind), arrangement, player => player.Status!.user_id);

    public static string GetSortButtonName(SortKind kind)
    {
        // KeyOf serves here as the test for a valid kind; an unknown one is logged and gets the
        // bare prefix.
        if (KeyOf(kind) is not null) return "btntxt_off_" + SortKindButton.NameOf(kind);
        Debug.LogError($"識別不明なユニットソートIDです。[ {kind} ]");
        return "btntxt_off_";
    }

    /// <summary>
    /// Total power is that of the player's current deck, not of the strongest one.
    /// </summary>
    private static Func<Player, long>? KeyOf(SortKind kind) => kind switch
    {
        SortKind.USER_RANK => player => player.Status!.rank,
        SortKind.LOGIN_TIME => player => PlayerOrder<Player>.TimeOf(player.Status!.last_login_time),
        SortKind.TOTAL_POWER => player => player.GetClientDeckData(player.Status!.current_deck_number).DeckStatus.Total,
        _ => null,
    };
}
