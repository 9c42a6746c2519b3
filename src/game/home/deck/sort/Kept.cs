/*
 * Restores, applies and stores how lists of users are sorted. In both list processes Setup reads
 * the stored kind and direction and calls SortProcess, while OnUpdateSortKind stores a new choice
 * first and then sorts. PlayerSortProcess keeps its choice in a file given by its owner, and
 * UserLiteDataSortProcess in the shared preferences. The unit and weapon parts merely make
 * ActiveNum public.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public partial class PlayerSortProcess
{
    private const string KindKey = "SortKind", ArrangementKey = "ArrangementKind";

    /// <summary>
    /// Has to run before OnUpdateSortKind, which writes to the file without a check.
    /// </summary>
    public void Setup(UserListScrollView userListScrollView, PlayerPrefsFile playerPrefsFile)
    {
        (list, file) = (userListScrollView, playerPrefsFile);
        // With nothing stored, the list goes by rank, highest first.
        SortProcess((SortKind)file.GetInt(KindKey, (int)SortKind.USER_RANK),
            (ArrangementKind)file.GetInt(ArrangementKey, (int)ArrangementKind.DESCENDING_ORDER));
    }

    public void SortProcess(SortKind kind, ArrangementKind arrangement)
    {
        // With no list, or none of its data yet, the call is dropped, and OnSortEnd isn't raised.
        if (!list.Exists() || list.UserDataList is not { } players) return;
        // Done ahead of the sort because the TOTAL_POWER key reads the client deck data of every
        // player.
        foreach (var player in players) player.CacheClientDeckData(false);
        PlayerSortUtility.Sort(players, kind, arrangement);
        // The sort has reordered the list's own data in place; the view gets an array copy of that
        // order.
        list.Sort(players.ToArray());
        if (SortButtonTextSprite.Exists()) SortButtonTextSprite.SetSpriteName(PlayerSortUtility.GetSortButtonName(kind));
        OnSortEnd?.Invoke();
    }

    public void OnUpdateSortKind(SortKind kind, ArrangementKind arrangement)
    {
        // Stored before sorting, so the choice is kept even when SortProcess finds no list and
        // returns.
        file!.SetInt(KindKey, (int)kind);
        file.SetInt(ArrangementKey, (int)arrangement);
        file.Save();
        SortProcess(kind, arrangement);
    }
}

public partial class UnitSortProcess
{
    public int ActiveUnitNum => ActiveNum;
}

public partial class UserLiteDataSortProcess
{
    /// <summary>
    /// The last sort applied, which Setup also uses as the fallback when nothing is stored.
    /// </summary>
    private SortKind sortKind = SortKind.USER_RANK;
    private ArrangementKind arrangementKind = ArrangementKind.DESCENDING_ORDER;

    [Authored] public UserListScrollView? UserListScrollView { get; set; }

    /// <summary>The list has no sort window; its owner calls <see cref="OnUpdateSortKind"/>.</summary>
    [Callable] public void OnClickSortButton() { }

    public void Setup()
    {
        if (UserListScrollView.Exists()) SortProcess(
            (SortKind)CustomPlayerPrefs.GetInt(USER_SORT_KIND_KEY, (int)sortKind),
            (ArrangementKind)CustomPlayerPrefs.GetInt(USER_SORT_ARRANGEMENT_KIND_KEY, (int)arrangementKind));
    }

    public void SortProcess(SortKind kind, ArrangementKind arrangement)
    {
        if (!UserListScrollView.Exists() || UserListScrollView.UserLiteDataList is not { } users) return;
        // Both fields are updated within the call, thus only once there is data to sort.
        UserLiteDataSortUtility.Sort(users, sortKind = kind, arrangementKind = arrangement);
        UserListScrollView.Sort(users.ToArray());
    }

    public void OnUpdateSortKind(SortKind kind, ArrangementKind arrangement)
    {
        CustomPlayerPrefs.SetInt(USER_SORT_KIND_KEY, (int)kind);
        CustomPlayerPrefs.SetInt(USER_SORT_ARRANGEMENT_KIND_KEY, (int)arrangement);
        // Saving comes before the sort, so a choice made without a list still holds at the next
        // Setup.
        CustomPlayerPrefs.Save();
        SortProcess(kind, arrangement);
    }
}

public partial class WeaponSortProcess
{
    public int ActiveWeaponNum => ActiveNum;
}
