using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// The chat of a scene. It opens the chat window and leads through it: from the choice of a room into the room, to a group's details
/// and back. In a raid's waiting room it opens on that room's own chat.
/// </summary>
public sealed partial class ChatNewWindowController : ChatStrip, IClickGate
{
    private readonly BackKeyInterrupt backKey;
    private ChatWindow? chatWindow;
    private ChatConversation? conversation;
    private (int Id, ChatRoomType Type) lastRoom;
    private bool isOpen, isChoosing, isProfileShown;

    public ChatNewWindowController() => backKey = new(this, OnBackKeyInterrupt, () => Window.CloseButton) { CoversScreens = true };

    [Authored] private bool IsEnablePolling { get; set; } = true;
    [Authored] private bool CanStartRealtimeChat { get; set; }
    [Authored] private ObjectLoader ChatWindowLoader { get; set; } = null!;
    [Authored] private SceneObject ChatWindowRoot { get; set; } = null!;

    /// <summary>Nothing changes behind a dialog that is about to open.</summary>
    bool IClickGate.LetsClicksThrough => !NavigationHelper.IsTransition();

    /// <summary>Runs whenever the window has slid in or out.</summary>
    public Action? OnCloseChatWindow { get; set; }

    /// <summary>The chat of the scene that is shown, if it has one.</summary>
    public static ChatNewWindowController? Current =>
        BigBattleRoomUI.Validation() ? BigBattleRoomUI.Chat : MyroomUI.Validation() ? MyroomUI.Chat : null;

    /// <summary>The lines of the raid's room are being read.</summary>
    public bool IsShowingRoomChat => conversation is { RoomType: ChatRoomType.ROOM };

    /// <summary>Made on first use: most visits to the home never open the chat.</summary>
    private ChatWindow Window => chatWindow.Exists() ? chatWindow : CreateWindow();

    private ChatTopHeaderController Header => Window.Header;

    private bool IsSliding => Window.ChatWindowRootTween.IsActiveAndEnabled;

    /// <summary>A raid's room has to listen from the start.</summary>
    protected override void Created()
    {
        if (CanStartRealtimeChat) CreateWindow();
    }

    private ChatWindow CreateWindow()
    {
        var window = chatWindow =
            ChatWindowLoader.Instantiate<ChatWindow>(ResourceSetting.Template.Outgame.ChatWindowName(), ChatWindowRoot)!;
        window.Header.Setup(CanStartRealtimeChat);
        window.Header.ChatWebApiClient = new();
        if (CanStartRealtimeChat) (window.Header.RealtimeClient, window.Header.CurrentRoomType) = (new(null, null), ChatRoomType.ROOM);
        window.StampWindow.Setup(StampType.CHAT, OnSelectStamp);
        window.InputCtrl.Setup(OnSendButton);
        window.MessageList.Setup(ChatWindowRoot, CanStartRealtimeChat, isRunning => isProfileShown = !isRunning, OnUpdateFriendStatus);
        (window.OnClickClose, window.OnClickGroupDetail, window.OnClickNormalChat) =
            (OnCloseButton, OnClickGroupDetail, OnClickNormalChat);
        return window;
    }

    [Callable]
    public void OnOpenButton()
    {
        if (isOpen || IsSliding) return;
        isOpen = true;
        backKey.Add();
        AllowDateChange(false);
        Window.Show();
        StartRoutine(Slide(isIn: true));
        if (Header.CurrentRoomType != ChatRoomType.ROOM) ShowSelection();
        else
        {
            ShowRoom(null);
            StartRoutine(CheckRestriction());
        }
    }

    public void OnCloseButton()
    {
        if (isOpen && !IsSliding && !Header.IsBusy && !ChatDisplayObjectController.IsChanging) StartRoutine(Slide(isIn: false));
    }

    private IEnumerator Slide(bool isIn)
    {
        using (CommonUI.BlockInput())
        {
            Window.ChatWindowRootTween.Play(isIn);
            while (IsSliding) yield return null;
        }
        if (!isIn)
        {
            ChatDisplayObjectController.InactiveCurrentObject(null);
            Shut();
            // The news of some rooms may have been read, but others may have some.
            if (!CanStartRealtimeChat) StartRoutine(Header.GetNewMessageFlagTask(isGetRealtimeChatMessage: false, isUpdateBadge: true));
        }
        OnCloseChatWindow?.Invoke();
    }

    private void Shut()
    {
        (isOpen, isChoosing) = (false, false);
        backKey.Remove();
        AllowDateChange(true);
        LeaveRoom();
        ChatDisplayObjectController.ClearHistory();
        Header.CurrentRoomType = CanStartRealtimeChat ? ChatRoomType.ROOM : ChatRoomType.GROUP;
        Header.OnCloseWindow();
        Window.Hide();
    }

    /// <summary>Whoever takes the strip away takes an open chat with it.</summary>
    protected override void OnDisabled()
    {
        if (!isOpen || !chatWindow.Exists()) return;
        ChatDisplayObjectController.Release();
        Shut();
        OnCloseChatWindow?.Invoke();
    }

    protected override void Destroyed() => backKey.Remove();

    /// <summary>The news of a new day waits until the player has left the chat.</summary>
    private static void AllowDateChange(bool isAllowed)
    {
        if (NavigationHelper.CompareScene(SceneType.MYROOM_SCENE)) DateChangeManager.Instance.IsOpenDateChange = isAllowed;
    }

    /// <summary>Counts only while a touch would reach the close button, so never behind a dialog, a guide or the stamps.</summary>
    private bool OnBackKeyInterrupt()
    {
        if (BackKeyInterrupt.IsAnyWindowOpen) return true;
        OnCloseButton();
        return false;
    }

    private IEnumerator CheckRestriction()
    {
        yield return Header.GetNewMessageFlagTask(isGetRealtimeChatMessage: false, isUpdateBadge: false);
        Header.IsNewMessage = false;
        if (UserData.RestrictionType != 0) RestrictionWindow.Instance!.Open(RestrictionWindow.DisplayType.CHAT);
    }

    private void ShowSelection()
    {
        LeaveRoom();
        OnCloseWindow(isActiveBackButton: false);
        isChoosing = true;
        Header.Open(ChangeState, OnClosedChatTop);
    }

    /// <summary>A page tells that a room has been chosen.</summary>
    private void ChangeState(ChatWindowState state)
    {
        if (state == ChatWindowState.OPEN && isChoosing && UserData.SelectChatRoomData is { } room) ShowRoom(room);
    }

    private void OnClosedChatTop() => isChoosing = false;

    /// <param name="room">None for the chat of the raid's room.</param>
    private void ShowRoom(UserChatRoomData? room)
    {
        LeaveRoom();
        (isChoosing, Header.IsActive) = (false, false);
        var shown = (Id: room?.chat_room_id ?? 0, Type: Header.CurrentRoomType);
        // An unsent text waits in its own room only.
        if (shown != lastRoom) Window.InputCtrl.Clear();
        lastRoom = shown;
        if (room is null) OnCloseWindow(isActiveBackButton: false);
        else SetBackButtonCallBack(OnClickBackButton);
        Window.ShowRoom(shown.Type, room);
        IChatApiClient client = room is null ? Header.RealtimeClient! : Header.ChatWebApiClient;
        conversation = new(this, Window, client, shown.Id, shown.Type, () => StartRoutine(TellRoomIsGone()));
        ChatWindowControl();
    }

    /// <summary>Fetches the messages of the room that is shown.</summary>
    public void ChatWindowControl()
    {
        if (conversation is null) return;
        HideBadge();
        conversation.Begin();
    }

    private void LeaveRoom()
    {
        conversation?.End();
        conversation = null;
        Window.HideRoom();
    }

    private IEnumerator TellRoomIsGone()
    {
        yield return Header.OpenCommonWindow(ChatConst.CHAT_MESSAGE_ERROR_TEXT, "");
        UserData.SelectChatRoomData = null;
        if (isOpen) ShowSelection();
    }

    /// <summary>Follows a change of the chosen room: its new name, or that there is none any more.</summary>
    public void UpdateChatWindow()
    {
        if (UserData.SelectChatRoomData is { } room) Window.RoomNameLabel.PlainText = room.chat_room_name;
        else LeaveRoom();
    }

    public void RecalculateMessageScroll(UserChatMessageData[]? messages) => Window.MessageList.RecalculateMessageScroll(messages ?? []);

    public void OnSendButton() => conversation?.SendText(Window.InputCtrl.InputValue);

    private void OnSelectStamp(int stampId)
    {
        Window.StampWindow.CloseWindow();
        conversation?.SendStamp(stampId);
    }

    protected override void Frame()
    {
        if (IsEnablePolling && !isProfileShown) conversation?.Tick();
    }

    protected override void Paused(bool paused)
    {
        if (!paused && IsEnablePolling) conversation?.Poll();
    }

    public void SetBackButtonCallBack(Action onClick)
    {
        Window.BackButton.Clicked.Set(onClick);
        OnCloseWindow(isActiveBackButton: true);
    }

    /// <summary>A page has closed: shows the chat's own back button, or hides it.</summary>
    public void OnCloseWindow(bool isActiveBackButton) => Window.BackButton.SceneObject.SetActive(isActiveBackButton);

    public void OnClickBackButton()
    {
        if (conversation is not null && !Header.IsLoadingStamp) ShowSelection();
    }

    /// <summary>From the chat of the raid's room to the player's groups.</summary>
    public void OnClickNormalChat()
    {
        if (conversation is not { IsWaiting: false } || Header.IsLoadingStamp) return;
        Header.CurrentRoomType = ChatRoomType.GROUP;
        ShowSelection();
    }

    private void OnClickGroupDetail()
    {
        if (UserData.SelectChatRoomData is not { } room) return;
        OpenGroupDetailWindow(new(room) { ChangeState = ChangeState, OnClosedChatTop = OnClosedChatTop, isActiveBackButton = true });
    }

    public void OpenGroupDetailWindow(ChatGroupDetailWindowParameter windowParam)
    {
        (windowParam.chatNewWindowController, isChoosing) = (this, true);
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            using var block = CommonUI.BlockInput();
            yield return ChatDisplayObjectController.ChangeDisplayObjectAsync<ChatGroupDetailWindow>(null, windowParam);
            LeaveRoom();
        }
    }

    private void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged, FriendStatus friendStatus, int userId)
    {
        if (isChatBlockChanged && Header.RealtimeClient is { } roomChat) StartRoutine(roomChat.GetChatBlockUserListTask());
        if (!isFriendStatusChanged) return;
        ChatProfiles.ForgetFriends();
        if (Header.CurrentRoomType == ChatRoomType.FRIEND) OnClickBackButton();
    }
}
