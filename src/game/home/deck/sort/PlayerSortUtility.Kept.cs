/*
 * Sorts players by rank, login time or the power of their current deck, and names the sprite that
 * goes with the kind. KeyOf supplies the key for both uses, and PlayerOrder does the sorting.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public static class PlayerSortUtility
{
    public static void Sort(List<Player>? playerList, SortKind sortKind, ArrangementKind arrangement) =>
        PlayerOrder<Player>.Sort(playerList, KeyOf(sortKind), arrangement, player => player.Status!.user_id);

    public static string GetSortButtonName(SortKind kind)
    {
        if (KeyOf(kind) is not null) return "btntxt_off_" + SortKindButton.NameOf(kind);
        Debug.LogError($"識別不明なユニットソートIDです。[ {kind} ]");
        return "btntxt_off_";
    }

    /// <summary>
    /// A kind that gets null here leaves Sort with the previous key and makes GetSortButtonName log
    /// an error.
    /// </summary>
    private static Func<Player, long>? KeyOf(SortKind kind) => kind switch
    {
        SortKind.USER_RANK => player => player.Status!.rank,
        SortKind.LOGIN_TIME => player => PlayerOrder<Player>.TimeOf(player.Status!.last_login_time),
        SortKind.TOTAL_POWER => player => player.GetClientDeckData(player.Status!.current_deck_number).DeckStatus.Total,
        _ => null,
    };
}
