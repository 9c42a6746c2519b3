/*
 * Shows one player in a list with a mark for friends, and passes a click on to the callback from
 * Setup, with the row's room data.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A friend, or a member of a group.</summary>
public sealed class ChatFriendSelectScrollItem : ChatPlayerScrollItem
{
    private Action<UserChatRoomData>? onClick;

    [Authored] private Button ScrollItemButton { get; set; } = null!;
    [Authored] private SceneObject FriendMark { get; set; } = null!;

    public void Setup(UserChatRoomData chatRoomData, Action<UserChatRoomData>? itemClickCallback)
    {
        Show(chatRoomData);
        (onClick, ScrollItemButton.Enabled) = (itemClickCallback, itemClickCallback is not null);
        FriendMark.SetActive(chatRoomData.IsFriend);
    }

    /// <summary>
    /// Writes the flag into the room data as well as the mark, so a later Setup with the same data
    /// shows the same state.
    /// </summary>
    public void UpdateFriendStatus(bool isFriend) => FriendMark.SetActive(RoomData.IsFriend = isFriend);

    [Callable] public void OnClickFriend() => onClick?.Invoke(RoomData);
}
