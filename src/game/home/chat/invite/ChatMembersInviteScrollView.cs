namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The friends who can be ticked for a group, the one who was here last at the top.</summary>
public sealed class ChatMembersInviteScrollView : ChatScrollView<ChatMembersInviteScrollItem>
{
    private readonly HashSet<int> ticked = [];
    private List<UserChatRoomData> members = [];
    private Action<int>? onSelect;
    private FriendStatusChange? onUpdateFriendStatus;

    /// <param name="itemSelectCallback">Gets the id of a friend whose tick has changed.</param>
    public void Setup(List<UserChatRoomData> friendRoomDataList, List<UserChatRoomData> alreadyMemberList, Action<int>? itemSelectCallback,
        FriendStatusChange? updateFriendStatusCallback)
    {
        (members, onSelect, onUpdateFriendStatus) = (alreadyMemberList, itemSelectCallback, updateFriendStatusCallback);
        ticked.Clear();
        Show(friendRoomDataList.OrderByDescending(room => room.last_login_time, StringComparer.Ordinal));
    }

    protected override void Fill(ChatMembersInviteScrollItem row, UserChatRoomData room)
    {
        row.OnUpdateFriendStatus = onUpdateFriendStatus;
        row.Setup(room, ticked.Contains(room.user_id), members.Exists(member => member.user_id == room.user_id), OnToggle);
    }

    private void OnToggle(UserChatRoomData room, bool isTicked)
    {
        if (isTicked ? ticked.Add(room.user_id) : ticked.Remove(room.user_id)) onSelect?.Invoke(room.user_id);
    }
}
