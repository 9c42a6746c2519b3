/*
 * Runs the naming window for new and existing groups. Setup shows the name and the icons, and
 * either button goes through Decide, which writes the input to windowParam and starts Refuse,
 * Create or Rename as a task of the header. These steps are static and work on the parameter
 * alone, because the window closes on the way. Refuse reopens it with the same parameter, which is
 * how the input survives.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Checks a group's name, and makes or renames the group.</summary>
public sealed class ChatGroupNameEditWindowController : ComponentBase
{
    private readonly List<ChatIconButton> iconList = [];
    private ChatGroupNameEditWindowParameter windowParam = new();
    /// <summary>
    /// Follows the player's choice, and reaches windowParam only in Decide, so cancelling leaves
    /// the parameter untouched.
    /// </summary>
    private int selectIconId;

    [Authored] private ChatGroupNameEditInputController GroupNameInputCtrl { get; set; } = null!;
    /// <summary>The title and the button of each use.</summary>
    [Authored] private SceneObject ForCreation { get; set; } = null!;
    [Authored] private SceneObject ForChange { get; set; } = null!;
    [Authored] private Grid IconGrid { get; set; } = null!;
    [Authored] private ChatIconButton IconButtonBase { get; set; } = null!;
    [Authored] private MyroomIconSelectCursor IconSelectCursor { get; set; } = null!;

    private static ChatTopHeaderController Header => ChatTopHeaderController.Instance;

    public void Setup(ChatGroupNameEditWindowParameter parameter)
    {
        windowParam = parameter;
        parameter.onSetupAction?.Invoke();
        ForCreation.SetActive(parameter.windowType == ChatWindowType.GROUP_CREATE);
        ForChange.SetActive(parameter.windowType == ChatWindowType.GROUP_DETAIL);
        (GroupNameInputCtrl.Value, selectIconId) = (parameter.groupName, parameter.chatIconId);
        GroupNameInputCtrl.SetDefaultTextState();
        CreateIconList();
    }

    /// <summary>
    /// Needs an empty iconList, which Release leaves behind, and at least one icon in the master
    /// data. The grid is laid out before an icon is selected, because the cursor copies the
    /// position of the button.
    /// </summary>
    public void CreateIconList()
    {
        foreach (var row in MasterData.ChatIcon.Values.OrderBy(row => row.sort_order))
        {
            iconList.Add(Util.Instantiate(IconButtonBase, IconGrid.SceneObject));
            iconList[^1].Setup(row.chat_icon_id, SelectIcon);
        }
        IconGrid.LayOut();
        // 0 means that nothing is chosen yet: a new group starts with the first icon by
        // sort_order, while a group with icon 3 starts with 3.
        SelectIcon(selectIconId == 0 ? iconList[0].ChatIconId : selectIconId);
    }

    public void Release()
    {
        GroupNameInputCtrl.Value = "";
        // The buttons are destroyed before the list lets go of them; the next Setup makes new
        // ones.
        DestroyImmediateSceneObject(iconList);
        iconList.Clear();
    }

    [Callable] public void OnClickCreateButton() => Decide(Create);

    [Callable] public void OnClickChangeButton() => Decide(Rename);

    [Callable]
    public void OnClickCancelButton()
    {
        // While a task such as creating or renaming runs, the window must not be closed under it.
        if (!Header.IsRunningTask) NavigationHelper.CloseWindow<ChatGroupNameEditWindow>();
    }

    /// <summary>
    /// For an id without a button FindIndex gives -1, which Max turns into 0, so the cursor stands
    /// on the first icon.
    /// </summary>
    private void SelectIcon(int iconId)
    {
        selectIconId = iconId;
        IconSelectCursor.Transform.Position =
            iconList[Math.Max(0, iconList.FindIndex(icon => icon.ChatIconId == iconId))].Transform.Position;
    }

    /// <summary>
    /// Name and icon are stored before the checks, so a refused try also comes back with what was
    /// entered. Unwanted words are checked first, then whether the name shows anything; only a name
    /// that passes both is sent.
    /// </summary>
    private void Decide(Func<ChatGroupNameEditWindowParameter, IEnumerator> send)
    {
        (windowParam.groupName, windowParam.chatIconId) = (GroupNameInputCtrl.Value, selectIconId);
        Header.RunTask(UserData.IsContainsNGWord(windowParam.groupName) ? Refuse(windowParam, ChatConst.USE_NG_WORD)
            : !PlayerNameFilter.IsVisible(windowParam.groupName) ? Refuse(windowParam, ChatConst.INPUT_NAME_VALUE_ZERO_TEXT)
            : send(windowParam));
    }

    /// <summary>The window makes way for the reason, and comes back as the player left it.</summary>
    private static IEnumerator Refuse(ChatGroupNameEditWindowParameter wish, string reason)
    {
        // Must run before the window closes, so that the page behind can guard itself until the
        // window is back.
        wish.onErrorAction?.Invoke();
        yield return Close();
        yield return Header.OpenCommonWindow(reason, "");
        NavigationHelper.GoToWindow<ChatGroupNameEditWindow>(wish);
    }

    /// <summary>
    /// Closes the window only after the call has succeeded; a failed call leaves it open with the
    /// input. The members in inviteMemberIds are invited with the same request.
    /// </summary>
    private static IEnumerator Create(ChatGroupNameEditWindowParameter wish)
    {
        var call = ChatApiClient.CreateGroupChatRoom(
            new() { group_chat_room_name = wish.groupName, group_icon_id = wish.chatIconId, user_id_list = wish.inviteMemberIds });
        // Input is blocked just for the call; Close brings a block of its own, and the dialogs
        // need the player's touch.
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;
        yield return Close();

        var status = (ChatApiResultStatus)call.Response.result_status;
        // SOME_INVITE counts as made, since the group exists even if not all friends joined. Any
        // other status, or an answer without the group, ends with the error dialog.
        if (status is not (ChatApiResultStatus.SUCCESS or ChatApiResultStatus.SOME_INVITE)
            || call.Response.group_chat_room is not { } group)
        {
            wish.goBackWindowType = ChatBackWindowType.MEMBERS_INVITE;
            yield return Header.OpenCommonWindow(ChatConst.CREATE_GROUP_ERROR, "");
            yield break;
        }
        // Adds the new group to the cached rooms by hand. The answer has no time of change, so the
        // server's present time is put in.
        UserData.ChatRoomDataList.Add(new()
        {
            chat_room_id = group.group_chat_room_id,
            chat_room_name = group.group_chat_room_name,
            member_count = group.member_count,
            group_icon_id = group.group_icon_id,
            last_modified_datetime = DateTimeHelper.ToStringFull(ServerDateTime.NowAtServer),
        });
        // The dialog reads marks in square brackets, which a name must not bring.
        var made = string.Format(ChatConst.CREATE_GROUP_TEXT, group.group_chat_room_name.Replace('[', '［').Replace(']', '］'));
        yield return Header.OpenCommonWindow(
            status == ChatApiResultStatus.SOME_INVITE ? ChatConst.CREATE_GROUP_SOME_INVITE_TEXT + made : made, "");
        ChatMembersInviteWindowController.GoToGroupSelect(wish.ChangeState, wish.chatNewWindowController);
    }

    /// <summary>
    /// Sends name and icon, and brings the device in line only after the server agreed. A dissolved
    /// room is deselected and the window closes; after any other failure it stays open, so the
    /// player can try again.
    /// </summary>
    private static IEnumerator Rename(ChatGroupNameEditWindowParameter wish)
    {
        var call = ChatApiClient.SetGroupChatRoomName(
            new() { group_chat_room_id = wish.chatRoomId, group_chat_room_name = wish.groupName, group_icon_id = wish.chatIconId });
        using (CommonUI.BlockInput()) yield return call;
        // Null unless the renamed group is the selected room, so that another selection is neither
        // renamed nor dropped.
        var chosen = UserData.SelectChatRoomData?.chat_room_id == wish.chatRoomId ? UserData.SelectChatRoomData : null;
        if (call.Succeeded)
        {
            if (chosen is not null) (chosen.chat_room_name, chosen.group_icon_id) = (wish.groupName, wish.chatIconId);
            wish.OnCompleteGroupNameEdit?.Invoke(wish.groupName, wish.chatIconId);
        }
        else if (call.Error is not WebApiException { ErrorCode: (long)ChatApiResultStatus.DISSOLUTION_ROOM }) yield break;
        else if (chosen is not null) UserData.SelectChatRoomData = null;
        yield return Close();
    }

    private static IEnumerator Close()
    {
        // The using keeps input blocked until the window has finished closing.
        using var block = CommonUI.BlockInput();
        yield return NavigationHelper.CloseWindowAsync<ChatGroupNameEditWindow>();
    }
}
