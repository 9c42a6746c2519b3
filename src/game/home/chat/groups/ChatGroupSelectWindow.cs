/*
 * Lists the player's groups and leads on to a chat, a group's details or the making of a new
 * group. The overrides give the base class the room type, the limit and the wish to fetch again.
 * Show wires the header's create button, fills the list from Rooms and starts the tutorial if one
 * is due; Hide releases the list and hides the button. BeginGroup checks friends and limit before
 * it opens the invite page.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

public sealed class ChatGroupSelectWindowParameter : ChatRoomSelectWindowParameter
{
    /// <summary>The groups are fetched even when they are cached.</summary>
    public bool isUpdateGroupList { get; set; }
}

/// <summary>The player's groups, and the way to a new one.</summary>
public sealed class ChatGroupSelectWindow : ChatRoomSelectWindow<ChatGroupSelectWindowParameter>
{
    [Authored] private ChatGroupSelectScrollView ScrollView { get; set; } = null!;

    protected override ChatRoomType RoomType => ChatRoomType.GROUP;
    protected override int MostRooms => ChatLimits.Status.user_max_join_value;
    protected override bool IsUpdateList => WindowParam.isUpdateGroupList;

    protected override void Show()
    {
        Header.GroupCreateButton.Clicked.Set(OnClickGroupCreate);
        Header.GroupCreateButton.SceneObject.SetActive(true);
        ScrollView.Setup(Rooms, OnSelectRoom, OpenGroupDetailWindow);
        if (UserData.GetScreenTutorialData(TutorialConst.ScreenTutorialCategory.CHAT) is { } due)
            Header.StartRoutine(Explain(Header, MasterData.Tutorial[due.tutorial_id]));
    }

    protected override void Hide()
    {
        ScrollView.Release();
        // The invite page uses the header too, so the button is hidden when this page goes.
        Header.GroupCreateButton.SceneObject.SetActive(false);
    }

    public void OpenGroupDetailWindow(UserChatRoomData roomData)
    {
        // ChatSecessionWindow takes the room to leave from here, not from a parameter.
        UserData.SelectChatRoomData = roomData;
        WindowParam.chatNewWindowController!.OpenGroupDetailWindow(
            new(roomData) { ChangeState = WindowParam.ChangeState, backWindowType = ChatBackWindowType.GROUP_SELECT });
    }

    /// <summary>No template has a button for it at present: the chat's own one closes all.</summary>
    [Callable]
    public void OnClickCloseButton()
    {
        WindowParam.CloseSelectWindow?.Invoke();
        WindowParam.chatNewWindowController!.UpdateChatWindow();
        ChatDisplayObjectController.GoBack(WindowParam, null);
    }

    public void OnClickGroupCreate() => Header.RunTask(BeginGroup());

    private IEnumerator BeginGroup()
    {
        // The checks below need the friends, so they are fetched first. The input block ends with
        // the fetch, which leaves the dialogs open to touches.
        using (CommonUI.BlockInput()) yield return Header.FetchRooms(ChatRoomType.FRIEND);
        // A lack of friends is reported before a full list. With a limit of 10, a tenth group may
        // still be begun, an eleventh not.
        if (UserData.ChatFriendDataList is []) yield return Header.OpenCommonWindow(ChatConst.FRIEND_ZERO_TEXT, "");
        else if (Rooms.Count >= MostRooms) yield return Header.OpenCommonWindow(ChatConst.GROUP_LIMIT_OVER_TEXT, "");
        else
        {
            // Neither roomData nor detailMemberList is set, so the invite page counts its free
            // places without any members.
            var invitation = new ChatMemberInviteWindowParameter
            {
                callWindowType = ChatWindowType.GROUP_CREATE,
                ChangeChatWindowState = WindowParam.ChangeState,
                chatNewWindowController = WindowParam.chatNewWindowController,
                isPushHistory = false,
            };
            yield return ChatDisplayObjectController.ChangeDisplayObjectAsync<ChatMembersInviteWindow>(null, invitation);
        }
    }

    private static IEnumerator Explain(ChatTopHeaderController header, MasterTutorialData tutorial)
    {
        // The finally below clears the flag also when opening the guide throws or the routine is
        // disposed early.
        header.IsTutorial = true;
        try
        {
            using var block = CommonUI.BlockInput();
            yield return header.TutorialGuideWindow.OpenAsync(
                new TutorialGuideWindowParameter { tutorialMasterData = tutorial, isAutoProgressUpdate = true });
        }
        finally { header.IsTutorial = false; }
    }
}
