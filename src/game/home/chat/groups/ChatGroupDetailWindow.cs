/*
 * Shows a group and its members, and leads on to renaming, inviting and leaving. InitializeAsync
 * takes the parameter, shows name and icon at once, and Load then fetches what is missing and
 * fills the list. windowParam is the state that everything shares: a rename is written back to it,
 * and Leave notes in it where to go before the page is closed. OnInactiveAsync gets that same
 * parameter, cleans up and opens the target.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A group's name, icon and members, and the ways to rename it, to invite friends and to leave it.</summary>
public sealed class ChatGroupDetailWindow : ChatDisplayObjectBase
{
    private ChatGroupDetailWindowParameter windowParam = new();
    /// <summary>
    /// May be the very list that the caller passed in detailMemberList. It is sorted in place and
    /// emptied when the page goes, so whoever needs it longer must take a copy.
    /// </summary>
    private List<UserChatRoomData> memberList = [];

    [Authored] private Label ChatDetailGroupNameLabel { get; set; } = null!;
    [Authored] private Label GroupNumLabel { get; set; } = null!;
    [Authored] private Label GroupMaxLabel { get; set; } = null!;
    [Authored] private ChatIcon ChatIcon { get; set; } = null!;
    [Authored] private ChatFriendSelectScrollView MemberScrollView { get; set; } = null!;
    /// <summary>Takes the page's touches while the naming window has made way for a dialog.</summary>
    [Authored] private SceneObject InputExclusivePanel { get; set; } = null!;

    public override Task InitializeAsync(ChatDisplayObjectParameterBase? parameter)
    {
        windowParam = parameter as ChatGroupDetailWindowParameter ?? new();
        memberList = windowParam.detailMemberList ?? [];
        OnCompleteGroupNameEdit(windowParam.groupName, windowParam.chatIconId);
        return new(Load());
    }

    /// <summary>
    /// Friends are fetched before members are turned into rows. Members are fetched only when the
    /// caller brought none.
    /// </summary>
    private IEnumerator Load()
    {
        if (UserData.ChatFriendDataList is []) yield return Header.FetchRooms(ChatRoomType.FRIEND);
        if (memberList is [])
            yield return ChatApiClient.GetGroupChatMemberList(new() { group_chat_room_id = windowParam.roomId },
                answer => memberList.AddRange((answer.group_chat_member_list ?? []).Select(ChatProfiles.RowOf)));
        Setup(memberList);
        Header.OnCloseWindow();
        // The chat's back button follows the way the player came: to the list of groups for
        // GROUP_SELECT, otherwise to the room.
        if (windowParam.chatNewWindowController is ChatNewWindowController chat)
            chat.SetBackButtonCallBack(
                windowParam.backWindowType == ChatBackWindowType.GROUP_SELECT ? GoBackGroupSelect : OnClickBackButton);
    }

    public void Setup(List<UserChatRoomData> members)
    {
        // The arguments are swapped to put the latest login first. Ordinal comparison puts null
        // below every text, so members without a login time come last.
        members.Sort((a, b) => string.CompareOrdinal(b.last_login_time, a.last_login_time));
        (GroupNumLabel.Text, GroupMaxLabel.Text) = ($"{members.Count}", $"{ChatLimits.Status.room_max_join_value}");
        // With null for the selection the rows' buttons are disabled.
        MemberScrollView.Setup(members, null, OnUpdateFriendStatus);
    }

    /// <summary>
    /// Emptying memberList also empties the list in the parameter if it came from there, so opening
    /// the page again with that parameter fetches the members anew. Any other kind of parameter
    /// means that the page is only cleaned up. Of the targets, GROUP_SELECT opens the list of rooms
    /// and CHAT_WINDOW the chat.
    /// </summary>
    public override Task OnInactiveAsync(ChatDisplayObjectParameterBase? parameter)
    {
        MemberScrollView.Release();
        memberList.Clear();
        ChatIcon.Release();
        if (parameter is not ChatGroupDetailWindowParameter left) return Task.Empty();
        if (left.chatNewWindowController is ChatNewWindowController chat) chat.OnCloseWindow(left.isActiveBackButton);
        if (left.backWindowType == ChatBackWindowType.GROUP_SELECT) Header.Open(left.ChangeState, left.OnClosedChatTop);
        else if (left.backWindowType == ChatBackWindowType.CHAT_WINDOW) left.ChangeState?.Invoke(ChatWindowState.OPEN);
        return Task.Empty();
    }

    public void OnClickBackButton() => Leave(ChatBackWindowType.CHAT_WINDOW);

    /// <summary>The list is opened anew: whoever came from the room has none in the history.</summary>
    public void GoBackGroupSelect() => Leave(ChatBackWindowType.GROUP_SELECT);

    /// <summary>
    /// Both ways back end here. The target must be in windowParam before InactiveCurrentObject,
    /// since OnInactiveAsync reads it from there. The chat's back button stays only on the way to
    /// the room.
    /// </summary>
    private void Leave(ChatBackWindowType to)
    {
        // Drops a second tap while a page change is under way or once this page is no longer
        // active.
        if (ChatDisplayObjectController.IsChanging || State != ObjectState.ACTIVE) return;
        (windowParam.backWindowType, windowParam.isActiveBackButton) = (to, to == ChatBackWindowType.CHAT_WINDOW);
        ChatDisplayObjectController.ClearHistory();
        ChatDisplayObjectController.InactiveCurrentObject(windowParam);
    }

    /// <summary>
    /// A refused name closes the window for a dialog. onErrorAction raises the panel over that gap,
    /// and onSetupAction lowers it whenever the window opens, the first time included.
    /// </summary>
    [Callable]
    public void OnClickNameChangeButton() => Open<ChatGroupNameEditWindow>(new ChatGroupNameEditWindowParameter
    {
        windowType = ChatWindowType.GROUP_DETAIL,
        chatRoomId = windowParam.roomId,
        groupName = windowParam.groupName,
        chatIconId = windowParam.chatIconId,
        OnCompleteGroupNameEdit = OnCompleteGroupNameEdit,
        onErrorAction = () => InputExclusivePanel.SetActive(true),
        onSetupAction = () => InputExclusivePanel.SetActive(false),
    });

    /// <summary>
    /// Passes a copy of the members, because this page empties its own list when it goes. The ways
    /// back are handed on too, so that they aren't lost with this page.
    /// </summary>
    [Callable]
    public void OnClickMembersInviteButton() => ChatDisplayObjectController.ChangeDisplayObject<ChatMembersInviteWindow>(
        null, new ChatMemberInviteWindowParameter
        {
            roomData = new()
            {
                chat_room_id = windowParam.roomId,
                chat_room_name = windowParam.groupName,
                group_icon_id = windowParam.chatIconId,
            },
            detailMemberList = [.. memberList],
            ChangeChatWindowState = windowParam.ChangeState,
            OnClosedChatTop = windowParam.OnClosedChatTop,
            chatNewWindowController = windowParam.chatNewWindowController,
            detailWindowBackWindowType = windowParam.backWindowType,
            isPushHistory = false,
        });

    /// <summary>
    /// Confirming leads to the list of groups, since the room is no longer the player's.
    /// </summary>
    [Callable]
    public void OnClickSecessionButton() => Open<ChatSecessionWindow>(new ChatSecessionWindowParameter
    {
        groupName = windowParam.groupName,
        informationText = ChatConst.SECESSION_GROUP_CONFIRMATION_TEXT,
        OnClickOkButton = GoBackGroupSelect,
    });

    private static void Open<T>(WindowParameter parameter) where T : NavigationWindow
    {
        parameter.disableBackKey = false;
        NavigationHelper.GoToWindow<T>(parameter);
    }

    /// <summary>
    /// Serves the first display and each rename. Writing to windowParam makes the next naming or
    /// invitation start from the new name and icon.
    /// </summary>
    private void OnCompleteGroupNameEdit(string groupName, int chatIconId)
    {
        (windowParam.groupName, windowParam.chatIconId, ChatDetailGroupNameLabel.PlainText) = (groupName, chatIconId, groupName);
        ChatIcon.Setup(chatIconId);
    }

    /// <summary>
    /// Updates the row in place rather than loading the members again, since a changed friendship
    /// leaves the membership as it is. ForgetFriends runs as well because the friends' list has
    /// changed.
    /// </summary>
    private void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged, FriendStatus friendStatus, int userId)
    {
        if (!isFriendStatusChanged) return;
        if (memberList.Find(member => member.user_id == userId) is { } member) member.IsFriend = friendStatus == FriendStatus.FRIEND;
        MemberScrollView.UpdateFriendStatus(userId, friendStatus == FriendStatus.FRIEND);
        ChatProfiles.ForgetFriends();
    }
}
