namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Orders a list of friends, and remembers how among the player's preferences.</summary>
public sealed class UserLiteDataSortProcess : ComponentBase
{
    public const string USER_SORT_KIND_KEY = "USER_SORT_KIND_KEY", USER_SORT_ARRANGEMENT_KIND_KEY = "USER_SORT_ARRANGEMENT_KIND_KEY";

    private SortKind sortKind = SortKind.USER_RANK;
    private ArrangementKind arrangementKind = ArrangementKind.DESCENDING_ORDER;

    [Authored] public UserListScrollView? UserListScrollView { get; set; }

    public void Setup()
    {
        if (UserListScrollView.Exists()) SortProcess(
            (SortKind)CustomPlayerPrefs.GetInt(USER_SORT_KIND_KEY, (int)sortKind),
            (ArrangementKind)CustomPlayerPrefs.GetInt(USER_SORT_ARRANGEMENT_KIND_KEY, (int)arrangementKind));
    }

    public void SortProcess(SortKind kind, ArrangementKind arrangement)
    {
        if (!UserListScrollView.Exists() || UserListScrollView.UserLiteDataList is not { } users) return;
        UserLiteDataSortUtility.Sort(users, sortKind = kind, arrangementKind = arrangement);
        UserListScrollView.Sort(users.ToArray());
    }

    /// <summary>The list has no sort window; its owner calls <see cref="OnUpdateSortKind"/>.</summary>
    [Callable] public void OnClickSortButton() { }

    public void OnUpdateSortKind(SortKind kind, ArrangementKind arrangement)
    {
        CustomPlayerPrefs.SetInt(USER_SORT_KIND_KEY, (int)kind);
        CustomPlayerPrefs.SetInt(USER_SORT_ARRANGEMENT_KIND_KEY, (int)arrangement);
        CustomPlayerPrefs.Save();
        SortProcess(kind, arrangement);
    }
}
