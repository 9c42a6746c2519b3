namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>One way to find other players.</summary>
public abstract class FriendSearchBase : ComponentBase
{
    public enum SearchType { RECOMMEND = 1, USER_ID = 2 }

    [Authored("searchType")] public SearchType FriendSearchType { get; private set; } = SearchType.RECOMMEND;

    /// <summary>Called when the server has been asked, with or without an answer.</summary>
    public Action? OnEndOfCall { get; set; }

    /// <param name="callback">Gets who was found; no list at all when players looked for themselves.</param>
    public abstract void StartSearch(Action<SearchType, FriendData[]?> callback);

    /// <param name="userId">0 when nobody in particular is looked for.</param>
    protected void Search(int userId, Action<SearchType, FriendData[]?> callback)
    {
        var call = FriendApiClient.SearchUser(new() { search_type = (int)FriendSearchType, search_user_id = userId },
            answer => callback(FriendSearchType, answer.user_list ?? []));
        StartRoutine(new Task(call).OnEnd(() => OnEndOfCall?.Invoke()));
    }
}
