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

    protected void Search(int userId, Action<SearchType, FriendData[]?> callback)
    {
        var call = FriendApiClient.SearchUser(new() { search_type = (int)FriendSearchType, search_user_id = userId },
            answer => callback(FriendSearchType, answer.user_list ?? []));
        StartRoutine(new Task(call).OnEnd(() => OnEndOfCall?.Invoke()));
    }
}

public sealed class FriendSearchRecommend : FriendSearchBase
{
    public override void StartSearch(Action<SearchType, FriendData[]?> callback) => Search(0, callback);
}

/// <summary>Asks for a player's id, and looks for that player.</summary>
public sealed class FriendSearchId : FriendSearchBase
{
    private Action<SearchType, FriendData[]?> onFinishSearch = null!;

    public override void StartSearch(Action<SearchType, FriendData[]?> callback)
    {
        onFinishSearch = callback;
        NavigationHelper.GoToWindow<PasswordInputWindow>(new PasswordInputWindowParameter
        {
            decideActionType = PasswordInputWindow.DecideActionType.CLOSE_IMMEDIATELY,
            decideButtonType = PasswordInputWindow.DecideButtonType.SEARCH,
            titleText = FriendConst.SEARCH_ID_TITLE,
            headlineText = string.Format(FriendConst.SEARCH_ID_HEADLINE, UserData.Player.Status!.user_id),
            inputCharNum = FriendConst.SEARCH_ID_INPUT_CHAR_NUM,
            onDecide = OnFinishIdInput,
            disableBackKey = false,
        });
    }

    public void OnFinishIdInput(string inputId)
    {
        if (int.TryParse(inputId, out var id)) StartRoutine(SearchWhenClosed(id));
    }

    /// <summary>A dialog about the result must not open while the input window is still closing.</summary>
    private IEnumerator SearchWhenClosed(int id)
    {
        using (CommonUI.BlockInput()) yield return NavigationHelper.WaitCloseWindow<PasswordInputWindow>();
        if (id == UserData.Player.Status!.user_id) onFinishSearch(FriendSearchType, null);
        else Search(id, onFinishSearch);
    }
}
