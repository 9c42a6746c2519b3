namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Orders a list of friends, and remembers how among the player's preferences. At present no screen has one.</summary>
public sealed partial class UserLiteDataSortProcess : ComponentBase
{
    public const string USER_SORT_KIND_KEY = "USER_SORT_KIND_KEY", USER_SORT_ARRANGEMENT_KIND_KEY = "USER_SORT_ARRANGEMENT_KIND_KEY";

    private SortKind sortKind = SortKind.USER_RANK;
    private ArrangementKind arrangementKind = ArrangementKind.DESCENDING_ORDER;

    [Authored] public UserListScrollView? UserListScrollView { get; set; }

    /// <summary>The list has no sort window; its owner calls <see cref="OnUpdateSortKind"/>.</summary>
    [Callable] public void OnClickSortButton() { }
}
