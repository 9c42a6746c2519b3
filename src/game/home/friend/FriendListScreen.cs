/*
 * Runs the tabs over one shared set of rows, which the view of the chosen tab fills. Opening the
 * screen connects the views, picks a tab and loads it; changing the tab clears the rows, switches
 * and fetches again. Fetched lists come back through each view's OnUpdate to OnUpdateList, which
 * draws the rows and, for received requests, the badge. The screen also adds accepted players to
 * the friends cached in UserData and reloads after changes made in the profile window or the chat.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

public sealed class FriendListScreenParameter : ScreenParameterBase
{
    public UserListType ListType { get; set; }

    /// <summary>How many requests wait for an answer.</summary>
    public int AcceptUserNumber { get; set; }
}

/// <summary>The player's friends, and the requests that were received and sent, on three tabs.</summary>
public sealed class FriendListScreen : FriendScreenBase
{
    public sealed class FriendListPanel
    {
        [Authored] public UserListType ListType { get; set; }
        [Authored] public FriendListViewControllerBase PanelNode { get; set; } = null!;
    }

    /// <summary>
    /// Begins as FRIEND and changes only to a type that has a panel. CurrentView relies on this, so
    /// PanelList needs an entry for FRIEND even if another tab is opened first.
    /// </summary>
    private UserListType currentListType;

    [Authored] private List<FriendListPanel> PanelList { get; set; } = [];
    [Authored] private SceneObject BadgeObject { get; set; } = null!;
    [Authored] private Label BadgeNumberLabel { get; set; } = null!;
    [Authored] private RadioButtonController TabButtonCtrl { get; set; } = null!;
    [Authored] private Vector3 ChatButtonPlace { get; set; }

    protected override FriendListViewControllerBase CurrentView => GetPanel(currentListType)!;
    protected override IEnumerable<FriendListViewControllerBase> Views => PanelList.Select(panel => panel.PanelNode);

    public FriendListViewControllerBase? GetPanel(UserListType listType) => PanelList.Find(panel => panel.ListType == listType)?.PanelNode;

    public void ChangeCurrentPanel(UserListType listType)
    {
        // Hides the notice of the old tab, so it must come before currentListType changes.
        CurrentView.UpdateEmptyPanelStatus(false);
        // A type without a panel leaves the present tab in place.
        if (GetPanel(listType).Exists()) currentListType = listType;
        foreach (var view in Views) view.IsActive = view == CurrentView;
        ScrollViewController.SetListInfo(currentListType, CurrentView.ListButtonType);
    }

    [Callable]
    public void OnChangePanel(int selectionIndex)
    {
        // The old count and rows go before the fetch, or they would stand under the new heading
        // until the answer comes.
        ScrollViewController.HideNumberPanel();
        ScrollViewController.ClearListView();
        // The index is used as the enum's value, 1 for ACCEPT, so the tab buttons must keep the
        // enum's order.
        ChangeCurrentPanel((UserListType)selectionIndex);
        Refresh();
    }

    public override void OnUpdateList(FriendData[]? users)
    {
        base.OnUpdateList(users);
        // Other tabs must not touch the badge: a list of 12 friends would otherwise show as 12
        // waiting requests.
        if (currentListType == UserListType.ACCEPT) UpdateBadgeSatus(users?.Length ?? 0);
    }

    public void UpdateBadgeSatus(int friendNumber)
    {
        BadgeObject.SetActive(friendNumber != 0);
        BadgeNumberLabel.Text = $"{friendNumber}";
        MyroomUI.Instance.SetActiveMenuButtonBadge(friendNumber != 0);
    }

    public void OnApiResult(UserDataDisplayButtonType buttonType, FriendData friendData)
    {
        // Also reached from the tab of sent requests, when a cancel finds that the other player
        // has already accepted.
        if (buttonType != UserDataDisplayButtonType.ACCEPT) return;
        UserData.Player.FriendList!.Add(new(friendData));
        UserData.Player.Status!.friend_number = UserData.Player.FriendList.Count;
        // Added without drawing, since the friends tab fetches its list again when it is chosen.
        if (GetPanel(UserListType.FRIEND) is FriendListViewController friends) friends.AddUserData(friendData);
    }

    public override void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged,
        OtherPlayerInformationWindow.FriendStatus friendStatus, int userId)
    {
        if (isChatBlockChanged) CurrentView.UpdateUserChatBlockStatus(userId);
        if (!isFriendStatusChanged) return;
        // A changed friendship can move a player from one list to another, so every tab drops its
        // data. Only the current one is fetched now, the others when they are chosen.
        foreach (var view in Views) view.RemoveUserDataAll();
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!MyroomUI.Validation() || !MyroomUI.Chat.Exists()) return;
        MyroomUI.Chat.OnCloseChatWindow -= OnChatWindowClose;
        MyroomUI.Chat.PlaceButton(null);
    }

    public void OnChatWindowClose()
    {
        if (UserData.Player.IsFriendStatusUpdateInChat) Refresh();
        UserData.Player.IsFriendStatusUpdateInChat = false;
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        var asked = parameter as FriendListScreenParameter ?? new();
        UserData.Player.IsFriendStatusUpdateInChat = false;
        // Removing first keeps the handler registered just once if the screen becomes active
        // again; removing an absent handler does nothing.
        MyroomUI.Chat.OnCloseChatWindow -= OnChatWindowClose;
        MyroomUI.Chat.OnCloseChatWindow += OnChatWindowClose;
        MyroomUI.Chat.PlaceButton(ChatButtonPlace);
        UserData.Player.FriendList ??= [];
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.FriendListScreen());
        // Needed before any fetch, because a view hands its list to the screen only through
        // OnUpdate.
        foreach (var view in Views) (view.OnUpdate, view.OnApiResult) = (OnUpdateList, OnApiResult);
        ScrollViewController.Setup(OnSelectItem, OnDetailWindow, null);
        ScrollViewController.HideNumberPanel();
        TabButtonCtrl.InitButtonSelectState((int)asked.ListType);
        ChangeCurrentPanel(asked.ListType);
        // Shows the number given by the caller until the count from the server replaces it.
        UpdateBadgeSatus(asked.AcceptUserNumber);
        // Only the menu knows their number beforehand, and only once.
        var count = FriendApiClient.GetReceivedFriendRequestList(answer => UpdateBadgeSatus(answer.user_list?.Length ?? 0));
        // UpdatePanel is passed as a function, so the tab's fetch starts only when PrepareAsync
        // has the views and the dialog ready. The count for the badge doesn't wait for that.
        return WhenAllTask(base.OnScreenActive(parameter)!, new(count), new Task(PrepareAsync(() => CurrentView.UpdatePanel().OrFail())));
    }

    protected override bool OnBackKey()
    {
        MyroomUI.ScreenTitleHeader.OnClickBack();
        return false;
    }

    private void Refresh()
    {
        EnableTap(false);
        StartRoutine(CurrentView.UpdatePanel().OnEnd(OnFinishListSetup));
    }
}
