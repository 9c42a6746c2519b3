/*
 * Fetches the ids of players who already have a request, then starts the recommended search and
 * waits for it. The ids stay in requestList, which OnUpdateListItem reads to decide whether an
 * item's button is enabled. Later requests and status changes add to that set, while
 * SearchViewController does the searching and reports back through the callbacks set in
 * OnScreenActive.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>Finds other players, by recommendation or by id. Those who have been asked can't be asked again.</summary>
public sealed class FriendSearchScreen : FriendScreenBase, IReturningScreen
{
    private HashSet<int> requestList = [];

    [Authored] private FriendSearchViewController SearchViewController { get; set; } = null!;

    protected override FriendListViewControllerBase CurrentView => SearchViewController;
    protected override IEnumerable<FriendListViewControllerBase> Views => [SearchViewController];

    public void OnClickReturnButton() => SearchViewController.OnClickBackButton();
    public void OnEnableActionButton(int userId, bool isEnable) => ScrollViewController.EnableActionButton(userId, isEnable);
    public void OnUpdateListItem(UserLiteData user, UserDataDisplayItem item) => item.EnableButton(!requestList.Contains(user.user_id));
    /// <summary>
    /// Adding an id twice does no harm, because the list is a set.
    /// </summary>
    public void OnRequestFriend(int userId) => requestList.Add(userId);

    public override void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged,
        OtherPlayerInformationWindow.FriendStatus friendStatus, int userId)
    {
        if (isChatBlockChanged) CurrentView.UpdateUserChatBlockStatus(userId);
        if (!isFriendStatusChanged) return;
        OnEnableActionButton(userId, false);
        // Only a player in the current view is recorded; for others the button call above is all
        // that happens.
        if (CurrentView.FindUser(userId) is not null) OnRequestFriend(userId);
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // It leaves no work to wait for: this screen needs no common data.
        base.OnScreenActive(parameter);
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.MyRoom());
        var view = SearchViewController;
        (view.OnUpdate, view.OnEnableActionButton, view.OnRequestSuccess, view.OnEnableTap) =
            (OnUpdateList, OnEnableActionButton, OnRequestFriend, EnableTap);
        ScrollViewController.Setup(OnSelectItem, OnDetailWindow, OnUpdateListItem);
        ScrollViewController.SetListInfo(UserListType.SEARCH, view.ListButtonType);
        return new(PrepareAsync(Recommend));
    }

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }

    private IEnumerator Recommend()
    {
        var sent = FriendApiClient.GetSendFriendRequestList();
        yield return sent;
        // Without the sent requests no search starts, since buttons could then be enabled for
        // players already asked.
        if (!sent.Succeeded) yield break;
        // Must be filled before the search, whose items are checked against it. A missing list
        // counts as empty.
        requestList = [.. (sent.Response.user_list ?? []).Select(user => user.user_id)];
        SearchViewController.StartSearch(FriendSearchBase.SearchType.RECOMMEND);
        yield return SearchViewController.WaitSearch();
    }
}
