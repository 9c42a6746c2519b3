namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Orders a list of friends, and remembers how among the player's preferences. No screen has one; others use its keys.</summary>
public sealed partial class UserLiteDataSortProcess : ComponentBase
{
    public const string USER_SORT_KIND_KEY = "USER_SORT_KIND_KEY", USER_SORT_ARRANGEMENT_KIND_KEY = "USER_SORT_ARRANGEMENT_KIND_KEY";
}
