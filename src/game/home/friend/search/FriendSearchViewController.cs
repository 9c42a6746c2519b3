/*
 * Runs the searches and sends friend requests for the players they find. StartSearch picks the
 * FriendSearchBase of the wanted type, and its result comes back to OnFinishSearch, which shows
 * either a list or a message. The flag isEndOfSearch links this to WaitSearch, which a caller can
 * yield on after StartSearch. Pressing an item's button goes through SelectItemButton to
 * RequestFriend.
 */
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;
using SearchType = ONYR.UI.Scenes.Myroom.Menu.Friend.FriendSearchBase.SearchType;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>The players who were found, and the requests to them.</summary>
public sealed class FriendSearchViewController : FriendListViewControllerBase
{
    private FriendData selectFriendData = null!;
    private bool isEndOfSearch;

    [Authored] private List<FriendSearchBase> SearchButtonList { get; set; } = [];
    [Authored] private SceneObject RecommentPlayerLabelObject { get; set; } = null!;
    [Authored] private SceneObject SearchResultLabelSprite { get; set; } = null!;

    /// <summary>Gets false while other recommendations are fetched, and true after that.</summary>
    public Action<bool>? OnEnableTap { get; set; }
    public Action<int>? OnRequestSuccess { get; set; }

    public override Task UpdatePanel() => Task.Empty();
    /// <summary>
    /// Keeps the player for OnSelectConfirmRequestComplete, which gets no id of its own;
    /// RequestFriend alone does not set it.
    /// </summary>
    public override void SelectItemButton(UserDataDisplayButtonType buttonType, FriendData friendData) =>
        RequestFriend(selectFriendData = friendData);

    public void RequestFriend(FriendData friendData) =>
        Send(FriendApiClient.RequestFriend(new() { request_user_id = friendData.user_id }), answer =>
        {
            var status = (RequestFriendApiResponseStatus)answer.result_status;
            // Only OK passes on the follow-up that disables the button and reports the id.
            Tell(FriendConst.TextOf(status), status == RequestFriendApiResponseStatus.OK ? OnSelectConfirmRequestComplete : null);
            // The other had asked first, and no longer waits.
            if (status == RequestFriendApiResponseStatus.BECAME_FRIEND)
                StartRoutine(MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: true, null));
        });

    public void OnSelectConfirmRequestComplete(Result result)
    {
        OnEnableActionButton?.Invoke(selectFriendData.user_id, false);
        OnRequestSuccess?.Invoke(selectFriendData.user_id);
    }

    public void StartSearch(SearchType searchType)
    {
        if (SearchButtonList.Find(way => way.FriendSearchType == searchType) is not FriendSearchBase search) return;
        isEndOfSearch = false;
        // Covers a call that brings no answer: OnFinishSearch is not reached then, yet the wait
        // must end and taps must come back.
        search.OnEndOfCall = () =>
        {
            isEndOfSearch = true;
            OnEnableTap?.Invoke(true);
        };
        search.StartSearch(OnFinishSearch);
    }

    public IEnumerator WaitSearch()
    {
        // Yields at least one frame, even if the search has already ended.
        do yield return null;
        while (!isEndOfSearch);
        yield return LoaderBase.WaitLoadingAsync();
    }

    public void OnFinishSearch(SearchType searchType, FriendData[]? users)
    {
        // Needed besides OnEndOfCall, because the player's own id or an unusable one ends the
        // search without asking the server.
        isEndOfSearch = true;
        // Both messages leave the earlier list and labels in place. Input such as "abc" becomes id
        // 0, arrives as an empty array and gives ID_NOT_FOUND, whereas empty recommendations are
        // still shown.
        if (users is null) Tell(FriendConst.OWN_ID);
        else if (users.Length == 0 && searchType == SearchType.USER_ID) Tell(FriendConst.ID_NOT_FOUND);
        else
        {
            Show(users);
            RecommentPlayerLabelObject.SetActive(searchType == SearchType.RECOMMEND);
            SearchResultLabelSprite.SetActive(searchType != SearchType.RECOMMEND);
        }
    }

    [Callable]
    public void OnClickRecommendButton()
    {
        // The handler set in StartSearch gives taps back once the call ends.
        OnEnableTap?.Invoke(false);
        StartSearch(SearchType.RECOMMEND);
    }

    [Callable] public void OnClickUserIdButton() => StartSearch(SearchType.USER_ID);

    [Callable]
    public void OnClickBackButton()
    {
        if (NavigationHelper.CanGoBackScreen()) NavigationHelper.GoBackScreen(ScreenParameterBase.FadeOnlyParam);
        else GetComponentInParent<MyroomScreenBase>()!.GoToHomeTopScreen();
    }
}
