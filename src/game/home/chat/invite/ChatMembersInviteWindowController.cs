/*
 * Runs the page on which friends are ticked for a group. Setup stores the parameter and wraps
 * Build in a task; Build fetches the friends, fills the list and prepares the shared header. A
 * changed tick comes back through OnSelect, which updates inviteList and redraws the count. The
 * invite button then calls the server for an existing group and returns to its details, or opens
 * the naming window for a new group, as callWindowType decides. FreePlaces is worked out from
 * detailMemberList at each reading, so that list must be current before the count is drawn or
 * checked.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Counts the chosen friends against a group's free places, and invites them or goes on to the new group's name.</summary>
public sealed class ChatMembersInviteWindowController : ComponentBase
{
    private const string LIMIT_NUM_LABEL_TEXT_ZERO = "0";
    private static readonly Colour SELECT_MEMBER_LABEL_WHITE_COLOR = MyroomConst.Label.COLOR_WHITE;

    /// <summary>In the order of choosing.</summary>
    private readonly List<int> inviteList = [];
    /// <summary>
    /// Empty for a new group. Invite puts a new list here and leaves the caller's as it was, but
    /// the rows are shared objects, so an IsFriend set on one shows in the caller's list too.
    /// </summary>
    private List<UserChatRoomData> detailMemberList = [];
    private ChatMemberInviteWindowParameter windowParam = new();

    [Authored] private ChatMembersInviteScrollView ScrollView { get; set; } = null!;
    /// <summary>Shown when nobody can be invited.</summary>
    [Authored] private SceneObject InviteFriendErrorObject { get; set; } = null!;
    /// <summary>Takes the page's touches while the naming window has made way for a dialog.</summary>
    [Authored] private SceneObject InputExclusivePanel { get; set; } = null!;
    [Authored] private Colour OverLimitColor { get; set; }

    private static ChatTopHeaderController Header => ChatTopHeaderController.Instance;

    /// <summary>The limit counts the player too.</summary>
    private int FreePlaces =>
        ChatLimits.Status.room_max_join_value - 1 - detailMemberList.Count(member => !ChatProfiles.IsOwn(member.user_id));

    public Task Setup(ChatMemberInviteWindowParameter parameter)
    {
        (windowParam, detailMemberList) = (parameter, parameter.detailMemberList ?? []);
        return new(Build());
    }

    public void ReleaseInviteList()
    {
        ScrollView.Release();
        inviteList.Clear();
    }

    public void Release()
    {
        ReleaseInviteList();
        detailMemberList = [];
        // The header outlives this page, so the colour for too many must not stay on its label.
        Header.ListNumberLabel.Colour = SELECT_MEMBER_LABEL_WHITE_COLOR;
    }

    private IEnumerator Build()
    {
        yield return Header.FetchRooms(ChatRoomType.FRIEND);
        // The list starts with nothing ticked, so inviteList must be empty as well. Clearing after
        // the fetch also drops a tick made while it ran; a leftover id would be removed by the
        // next tick instead of added.
        ReleaseInviteList();
        // A full group still lists the friends. Whoever is ticked then turns the count's colour.
        var canInvite = FreePlaces >= 0 && UserData.ChatFriendDataList.Count > 0;
        if (canInvite) ScrollView.Setup(UserData.ChatFriendDataList, detailMemberList, OnSelect, OnUpdateFriendStatus);
        InviteFriendErrorObject.SetActive(!canInvite);

        Header.OnCloseWindow();
        Header.IsActive = true;
        Header.SetHeaderButtonActive(false);
        Header.SwitchNumberSprite(isDisplayGroup: false);
        Header.ViewBaseSpriteGO.SetActive(true);
        // With a limit of 10 and three members besides the player, 10 - 1 - 3 shows 6. The
        // player's own row is not counted again, as the 1 stands for it. If FreePlaces is
        // negative, or there are no friends, the label shows 0.
        Header.ListMaxLabel.Text = canInvite ? $"{FreePlaces}" : LIMIT_NUM_LABEL_TEXT_ZERO;
        ShowCount();
        if (windowParam.chatNewWindowController is ChatNewWindowController chat) chat.SetBackButtonCallBack(OnClickBackButton);
    }

    private void OnSelect(int userId)
    {
        // The list reports that a tick changed, not which way, so the id is toggled: 7, 9 and 7
        // again leave only 9. A new id goes to the end, which keeps the order of choosing.
        if (!inviteList.Remove(userId)) inviteList.Add(userId);
        ShowCount();
    }

    /// <summary>
    /// With 6 places free, the sixth choice keeps the normal colour and the seventh changes it. Too
    /// many ticks are allowed here and stopped by the invite button.
    /// </summary>
    private void ShowCount() => (Header.ListNumberLabel.Text, Header.ListNumberLabel.Colour) =
        ($"{inviteList.Count}", inviteList.Count > FreePlaces ? OverLimitColor : SELECT_MEMBER_LABEL_WHITE_COLOR);

    /// <summary>
    /// An empty or too long choice only opens a dialog and keeps the ticks. The naming window gets
    /// a copy of the ids, since inviteList is cleared when this page is released.
    /// </summary>
    [Callable]
    public void OnClickInviteButton()
    {
        if (inviteList is []) Header.RunTask(Header.OpenCommonWindow(ChatConst.INVITE_MEMBER_SELECT_ZERO_TEXT, ""));
        else if (inviteList.Count > FreePlaces) Header.RunTask(Header.OpenCommonWindow(ChatConst.INVITE_MEMBER_LIMIT_OVER_TEXT, ""));
        else if (windowParam.callWindowType == ChatWindowType.GROUP_DETAIL) Header.RunTask(Invite());
        else
            NavigationHelper.GoToWindow<ChatGroupNameEditWindow>(new ChatGroupNameEditWindowParameter
            {
                windowType = ChatWindowType.GROUP_CREATE,
                ChangeState = windowParam.ChangeChatWindowState,
                inviteMemberIds = [.. inviteList],
                chatNewWindowController = windowParam.chatNewWindowController,
                onErrorAction = () => InputExclusivePanel.SetActive(true),
                onSetupAction = () => InputExclusivePanel.SetActive(false),
                disableBackKey = false,
            });
    }

    public void OnClickBackButton()
    {
        // A press during a page change is dropped, so that it cannot start a second one.
        if (ChatDisplayObjectController.IsChanging) return;
        if (windowParam.callWindowType == ChatWindowType.GROUP_DETAIL) GoBackToDetail(null);
        else GoToGroupSelect(windowParam.ChangeChatWindowState, windowParam.chatNewWindowController);
    }

    /// <summary>
    /// Static, so that it needs no instance of this page: the callback and the chat come in as
    /// arguments, and a chat that does not exist is skipped.
    /// </summary>
    internal static void GoToGroupSelect(Action<ChatWindowState>? changeState, ChatNewWindowController? chat)
    {
        ChatDisplayObjectController.ChangeDisplayObject<ChatGroupSelectWindow>(
            null, new ChatGroupSelectWindowParameter { ChangeState = changeState, chatNewWindowController = chat });
        if (chat.Exists()) chat.OnCloseWindow(isActiveBackButton: false);
    }

    private IEnumerator Invite()
    {
        // Needs roomData, which a caller has to supply with GROUP_DETAIL. That is also the default
        // of callWindowType.
        var call = ChatApiClient.InviteGroupChatRoom(
            new() { group_chat_room_id = windowParam.roomData!.chat_room_id, user_id_list = [.. inviteList] });
        // Blocks input for the call alone, so the result dialog can be touched.
        using (CommonUI.BlockInput()) yield return call;
        if (call.Succeeded)
        {
            // UnionBy keeps the first row for an id: members 1 and 2 with a response of 2 and 3
            // give 1, 2, 3, with the known row for 2. A null response list counts as empty.
            detailMemberList = [.. detailMemberList.UnionBy(
                (call.Response.group_chat_member_list ?? []).Select(ChatProfiles.RowOf), row => row.user_id)];
            // A call can succeed and still report that some or none were invited, so the text
            // follows result_status.
            yield return Header.OpenCommonWindow((ChatApiResultStatus)call.Response.result_status switch
            {
                ChatApiResultStatus.SUCCESS => ChatConst.MEMBER_INVITE_RESULT_TEXT,
                ChatApiResultStatus.SOME_INVITE => ChatConst.INVITE_MEMBER_SOME_INVITE_TEXT,
                _ => ChatConst.INVITE_MEMBER_FAILED_ERROR,
            }, "");
        }
        // Reached after a failed call too, and then the known members go back unchanged.
        GoBackToDetail([.. detailMemberList]);
    }

    /// <summary>
    /// Builds the detail page's parameter anew from what this page was given, so that its callbacks
    /// and its own way back survive the detour.
    /// </summary>
    private void GoBackToDetail(List<UserChatRoomData>? members) =>
        ChatDisplayObjectController.GoBack(null, new ChatGroupDetailWindowParameter(windowParam.roomData)
        {
            ChangeState = windowParam.ChangeChatWindowState,
            OnClosedChatTop = windowParam.OnClosedChatTop,
            chatNewWindowController = windowParam.chatNewWindowController,
            detailMemberList = members,
            backWindowType = windowParam.detailWindowBackWindowType,
        });

    private void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged, FriendStatus friendStatus, int userId)
    {
        // A change of the chat block alone leaves the list and the ticks as they are. A changed
        // friendship rebuilds the page, and the ticks are lost.
        if (!isFriendStatusChanged) return;
        // Who is no friend any more is still a member, and still takes a place.
        if (detailMemberList.Find(member => member.user_id == userId) is { } member) member.IsFriend = friendStatus == FriendStatus.FRIEND;
        ChatProfiles.ForgetFriends();
        Header.RunTask(Rebuild());
    }

    private IEnumerator Rebuild()
    {
        // Holds input over the whole of Build, so that nobody ticks a row while the list is being
        // replaced.
        using var block = CommonUI.BlockInput();
        yield return Build();
    }
}
