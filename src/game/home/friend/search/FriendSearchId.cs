namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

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

    public void OnFinishIdInput(string inputId) => StartRoutine(SearchWhenClosed(int.TryParse(inputId, out var id) ? id : 0));

    /// <summary>A dialog about the result must not open while the input window is still closing.</summary>
    private IEnumerator SearchWhenClosed(int id)
    {
        using (CommonUI.BlockInput()) yield return NavigationHelper.WaitCloseWindow<PasswordInputWindow>();
        if (id == UserData.Player.Status!.user_id) onFinishSearch(FriendSearchType, null);
        else if (id > 0) Search(id, onFinishSearch);
        // What is no number, or 0, is nobody's id.
        else onFinishSearch(FriendSearchType, []);
    }
}
