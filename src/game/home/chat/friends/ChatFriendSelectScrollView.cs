namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A list of players: the friends, or the members of a group.</summary>
public sealed class ChatFriendSelectScrollView : ChatScrollView<ChatFriendSelectScrollItem>
{
    private Action<UserChatRoomData>? onSelect;
    private FriendStatusChange? onUpdateFriendStatus;

    /// <param name="itemSelectCallback">Without one the rows can only be held.</param>
    public void Setup(
        List<UserChatRoomData> roomDataList, Action<UserChatRoomData>? itemSelectCallback, FriendStatusChange? updateFriendStatusCallback)
    {
        (onSelect, onUpdateFriendStatus) = (itemSelectCallback, updateFriendStatusCallback);
        Show(roomDataList);
    }

    public void UpdateFriendStatus(int userid, bool isFriend)
    {
        if (ItemList.Find(row => row.RoomData.user_id == userid) is ChatFriendSelectScrollItem row) row.UpdateFriendStatus(isFriend);
    }

    protected override void Fill(ChatFriendSelectScrollItem row, UserChatRoomData room)
    {
        row.OnUpdateFriendStatus = onUpdateFriendStatus;
        row.Setup(room, onSelect);
    }
}
