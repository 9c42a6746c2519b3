namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// The top of the chat while a room is chosen: the tabs, their marks and the counter. It also holds what the whole chat shares.
/// </summary>
public sealed class ChatTopHeaderController : SingletonComponentBase<ChatTopHeaderController>
{
    private const float NAVI_ENABLE_ALPHA = 1, NAVI_DISABLE_ALPHA = 0;

    /// <summary>The lines of the raid's room that have been counted as news.</summary>
    private readonly HashSet<int> realtimeMessageIdList = [];
    private Action<ChatWindowState>? changeState;
    private Action? closeSelectWindow;
    private bool canRealtimeChat, isUserRestriction, isUpdateGroupList = true, isUpdateFriendList = true;

    /// <summary>All that is seen of it. The header itself works on while that is hidden.</summary>
    [Authored] private SceneObject Body { get; set; } = null!;
    /// <summary>Its buttons stand in the order of the room types, which begin with 1.</summary>
    [Authored] private RadioButtonController TabButtonCtrl { get; set; } = null!;
    [Authored] private SceneObject GroupNumberSprite { get; set; } = null!;
    [Authored] private SceneObject FriendNumberSprite { get; set; } = null!;
    [Authored] private SceneObject GroupChatBadge { get; set; } = null!;
    [Authored] private SceneObject FriendChatBadge { get; set; } = null!;
    [Authored] private SceneObject UserRestrictionObject { get; set; } = null!;
    [Authored] private SceneObject NumberBase { get; set; } = null!;
    [Authored] private TextureLoader NaviFriendChatTextureLoader { get; set; } = null!;
    [Authored] private TextureLoader NaviGroupChatTextureLoader { get; set; } = null!;
    [Authored] private UIWidget NaviFriendChatWidget { get; set; } = null!;
    [Authored] private UIWidget NaviGroupChatWidget { get; set; } = null!;
    [Authored] private ObjectLoader WindowLoader { get; set; } = null!;
    [Authored] public Label ListNumberLabel { get; set; } = null!;
    [Authored] public Label ListMaxLabel { get; set; } = null!;
    [Authored] public Button GroupCreateButton { get; set; } = null!;
    [Authored] public Button FriendSearchButton { get; set; } = null!;
    /// <summary>The ground of the pages' lists.</summary>
    [Authored] public SceneObject ViewBaseSpriteGO { get; set; } = null!;

    public override bool IsActive
    {
        get => Body.ActiveSelf;
        set => Body.SetActive(value);
    }

    public ChatRoomType CurrentRoomType { get; set; } = ChatRoomType.GROUP;
    public int MaxFriendNumber { get; private set; }
    public ChatWebApiClient ChatWebApiClient { get; set; } = null!;
    /// <summary>Only in a raid's waiting room.</summary>
    public ChatRealtimeClient? RealtimeClient { get; set; }
    public bool IsNewMessage { get; set; }

    // While one of these is set, the chat can't be closed.
    public bool IsConnectApi { get; set; }
    public bool IsLoadingStamp { get; set; }
    public bool IsRunningTask { get; set; }
    public bool IsTutorial { get; set; }
    public bool IsBusy => IsConnectApi || IsLoadingStamp || IsRunningTask || IsTutorial;

    /// <summary>The home's; a raid's waiting room has none, and gets one on first use.</summary>
    [field: MaybeNull]
    public TutorialGuideWindow TutorialGuideWindow => !canRealtimeChat ? MyroomUI.TutorialGuideWindow
        : field.Exists() ? field : field = WindowLoader.Instantiate<TutorialGuideWindow>(nameof(TutorialGuideWindow), SceneObject)!;

    private ChatNewWindowController Controller => canRealtimeChat ? BigBattleRoomUI.Chat : MyroomUI.Chat;

    public void Setup(bool isRealtimeChat)
    {
        canRealtimeChat = isRealtimeChat;
        WantedPicture.Show(NaviFriendChatTextureLoader, ImageResourceSetting.Common.GetNaviBalloonImageName());
        WantedPicture.Show(NaviGroupChatTextureLoader, ImageResourceSetting.Common.GetNaviBalloon2ImageName());
        OnCloseWindow();
    }

    /// <summary>Shows the tabs, and below them a fresh list of the current kind of rooms.</summary>
    public void Open(Action<ChatWindowState>? onChangeState, Action? onCloseSelectWindow)
    {
        (changeState, closeSelectWindow, IsActive) = (onChangeState, onCloseSelectWindow, true);
        MaxFriendNumber = MasterData.GetUserGrowFromRank(UserData.Player.Status!.rank)?.max_friend_number ?? 0;
        SetHeaderButtonActive(true);
        TabButtonCtrl.InitButtonSelectState((int)CurrentRoomType - 1);
        ShowBadges(group: false, friend: false);
        StartRoutine(Connect());
    }

    /// <summary>Puts away what the last page has shown.</summary>
    public void OnCloseWindow()
    {
        IsActive = false;
        EnableEmptyFriendNavi(false);
        EnableEmptyGroupNavi(false);
        GroupCreateButton.SceneObject.SetActive(false);
        FriendSearchButton.SceneObject.SetActive(false);
    }

    public void Release() => (changeState, closeSelectWindow, RealtimeClient) = (null, null, null);

    protected override void Destroyed() => Release();

    private IEnumerator Connect()
    {
        (IsConnectApi, isUpdateGroupList, isUpdateFriendList) = (true, true, true);
        try
        {
            using (CommonUI.BlockInput()) yield return GetNewMessageFlagTask(canRealtimeChat, isUpdateBadge: true);
            if (!isUserRestriction && CurrentRoomType != ChatRoomType.ROOM) yield return ShowPage(CurrentRoomType);
        }
        finally { IsConnectApi = false; }
    }

    [Callable]
    public void OnChangeTab(int selectionIndex)
    {
        if (NavigationHelper.IsExistTransitionObject() || isUserRestriction || ChatDisplayObjectController.IsChanging)
        {
            TabButtonCtrl.SetSelectionButton((int)CurrentRoomType - 1);
            return;
        }
        CurrentRoomType = (ChatRoomType)(selectionIndex + 1);
        if (CurrentRoomType == ChatRoomType.FRIEND) GoToFriendTab();
        else GoToGroupTab();
    }

    public void GoToGroupTab() => RunTask(ShowPage(ChatRoomType.GROUP));

    public void GoToFriendTab() => RunTask(ShowPage(ChatRoomType.FRIEND));

    /// <summary>Runs work that outlives the page that began it. The chat stays open meanwhile.</summary>
    public void RunTask(IEnumerator work)
    {
        if (!IsRunningTask) StartRoutine(Steps());

        IEnumerator Steps()
        {
            IsRunningTask = true;
            try { yield return work; }
            finally { IsRunningTask = false; }
        }
    }

    private IEnumerator ShowPage(ChatRoomType type)
    {
        ChatRoomSelectWindowParameter parameter = type == ChatRoomType.GROUP
            ? new ChatGroupSelectWindowParameter { isUpdateGroupList = isUpdateGroupList }
            : new ChatFriendSelectWindowParameter
            {
                isUpdateFriendList = isUpdateFriendList,
                maxFriendNumber = MaxFriendNumber,
                isShowSearchButton = !canRealtimeChat,
            };
        (parameter.ChangeState, parameter.CloseSelectWindow, parameter.chatNewWindowController) =
            (changeState, closeSelectWindow, Controller);
        if (type == ChatRoomType.GROUP) isUpdateGroupList = false;
        else isUpdateFriendList = false;
        var page = type == ChatRoomType.GROUP ? typeof(ChatGroupSelectWindow) : typeof(ChatFriendSelectWindow);
        return ChatDisplayObjectController.ChangeDisplayObjectAsync(page, null, parameter);
    }

    /// <summary>Fetches the player's rooms of one kind into the cache.</summary>
    public IEnumerator FetchRooms(ChatRoomType type) => ChatWebApiClient.GetChatRoomList(type, rooms =>
    {
        if (type == ChatRoomType.GROUP) UserData.ChatRoomDataList = [.. rooms];
        else UserData.ChatFriendDataList = [.. rooms];
    });

    /// <summary>
    /// Finds out whether there are unread messages: in the raid's room, or else in the player's groups and with friends.
    /// </summary>
    /// <param name="isGetRealtimeChatMessage">Asks for those of the raid's room.</param>
    /// <param name="isUpdateBadge">Marks the button that opens the chat when there are some.</param>
    public Task GetNewMessageFlagTask(bool isGetRealtimeChatMessage, bool isUpdateBadge)
    {
        return new(Steps());

        IEnumerator Steps()
        {
            Controller.HideBadge();
            if (isGetRealtimeChatMessage)
                yield return RealtimeClient?.GetFirstMessageList(0, ChatRoomType.ROOM, (_, lines) => OnRoomLines(lines ?? []));
            yield return ChatApiClient.GetChatNoticeFlag(flags =>
            {
                if (!isGetRealtimeChatMessage)
                {
                    ShowBadges(flags.group_chat_notice_flag, flags.friend_chat_notice_flag);
                    IsNewMessage = flags.group_chat_notice_flag || flags.friend_chat_notice_flag;
                }
                isUserRestriction = flags.RestrictionType != 0;
                UserRestrictionObject.SetActive(isUserRestriction);
                NumberBase.SetActive(!isUserRestriction);
            });
            if (!isUpdateBadge) yield break;
            if (IsNewMessage) Controller.SetAttention();
            if (UserData.MyroomCommonDataResponseData is { } common) common.chat_notice_flag = IsNewMessage;
        }
    }

    private void OnRoomLines(UserChatMessageData[] lines)
    {
        if (!this.Exists() || Array.TrueForAll(lines, line => realtimeMessageIdList.Contains(line.chat_message_id))) return;
        UpdateRealtimeChatMessageFlag(lines);
        IsNewMessage = !Controller.IsShowingRoomChat;
        if (IsNewMessage) Controller.SetAttention();
        else Controller.RecalculateMessageScroll(lines);
    }

    public void UpdateRealtimeChatMessageFlag(IEnumerable<UserChatMessageData> messages) =>
        realtimeMessageIdList.UnionWith(messages.Select(message => message.chat_message_id));

    /// <param name="titleText">Empty for no title, as for all notices of the chat.</param>
    public Task OpenCommonWindow(string displayText, string titleText) => new(Dialogs.TellAsync(displayText, title: titleText));

    public void SwitchNumberSprite(bool isDisplayGroup)
    {
        GroupNumberSprite.SetActive(isDisplayGroup);
        FriendNumberSprite.SetActive(!isDisplayGroup);
    }

    public void SetHeaderButtonActive(bool isActive) => TabButtonCtrl.SceneObject.SetActive(isActive);

    public void EnableEmptyFriendNavi(bool isEnable) => NaviFriendChatWidget.Alpha = isEnable ? NAVI_ENABLE_ALPHA : NAVI_DISABLE_ALPHA;

    public void EnableEmptyGroupNavi(bool isEnable) => NaviGroupChatWidget.Alpha = isEnable ? NAVI_ENABLE_ALPHA : NAVI_DISABLE_ALPHA;

    private void ShowBadges(bool group, bool friend)
    {
        GroupChatBadge.SetActive(group);
        FriendChatBadge.SetActive(friend);
    }
}
