/*
 * Shows all players at once in a scrolling column of rows. Both Sort methods record which kind of
 * list was given and end in Show, which works on UserLiteData alone; full players are first
 * reduced to that by ProfileOf.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A list of other players that scrolls. Sorting it fills the same rows anew.</summary>
public sealed class UserListScrollView : ComponentBase
{
    private readonly List<UserDataDisplayItem> rows = [];

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Grid ItemGrid { get; set; } = null!;
    [Authored] private int UnitIconDepth { get; set; }

    public Action<UserDataDisplayButtonType, UserDataDisplayItem>? OnClickButton { private get; set; }
    public UserDataDisplayButtonType ButtonType { private get; set; }

    /// <summary>It shows either of these; the other is none.</summary>
    public List<UserLiteData>? UserLiteDataList { get; private set; }
    public List<Player>? UserDataList { get; private set; }

    /// <summary>
    /// Doesn't order anything itself: the players appear in the order of the array, so the caller
    /// sorts first.
    /// </summary>
    public void Sort(UserLiteData[] users)
    {
        (UserLiteDataList, UserDataList) = ([.. users], null);
        Show(users);
    }

    public void Sort(Player[] players)
    {
        (UserLiteDataList, UserDataList) = (null, [.. players]);
        Show([.. players.Select(ProfileOf)]);
    }

    private static UserLiteData ProfileOf(Player player)
    {
        // Needs a status, a current deck and that deck's main unit; a player lacking one of them
        // makes this throw.
        var (status, unit) = (player.Status!, player.GetUnitData(player.GetCurrentDeckData()!.main_user_unit_id)!);
        return new()
        {
            user_id = status.user_id,
            name = status.name,
            rank = status.rank,
            comment = status.comment,
            last_login_time = status.last_login_time,
            unit_id = unit.unit_id,
            unit_limit_break_level = unit.limit_break_level,
        };
    }

    private void Show(UserLiteData[] users)
    {
        while (rows.Count < users.Length) rows.Add(ObjectFactory.Myroom.CreateUserDataDisplayItem(ItemGrid.SceneObject)!);
        // Rows are added but never removed. After 5 players, a list of 3 refills rows 0 to 2 and
        // hides rows 3 and 4, which wait for a longer list.
        foreach (var (index, row) in rows.Index())
        {
            (row.IsActive, row.UnitIconDepth, row.OnClickButton) = (index < users.Length, UnitIconDepth, OnClickButton);
            if (row.IsActive) row.Setup(users[index], ButtonType, true, UserData.Player.IsFriend(users[index].user_id), null);
        }
        ItemGrid.LayOut();
        ScrollView.ResetPosition();
    }
}
