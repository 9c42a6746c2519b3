/*
 * Orders a list of players by picking the number to compare for the wanted kind and leaving the
 * sorting itself to PlayerOrder.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public static class UserLiteDataSortUtility
{
    public static void Sort(List<UserLiteData>? userList, SortKind sortKind, ArrangementKind arrangementKind) =>
        PlayerOrder<UserLiteData>.Sort(userList, KeyOf(sortKind), arrangementKind, user => user.user_id);

    /// <summary>
    /// Returns null for a kind that has no number here, such as RARITY, and Sort passes that on.
    /// Every key is widened to long, so one delegate type serves them all.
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
