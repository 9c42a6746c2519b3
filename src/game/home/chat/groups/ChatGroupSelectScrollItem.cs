/*
 * Binds one group room to a row: Setup keeps the two callbacks and draws the room, and a click on
 * the row or its icon hands RoomData to the matching callback, or does nothing if that is null.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A group in the list. The row leads into its chat, the icon to its details.</summary>
public sealed class ChatGroupSelectScrollItem : ChatScrollItem
{
    private Action<UserChatRoomData>? onClickRow, onClickIcon;

    [Authored] private Label MemberCount { get; set; } = null!;
    [Authored] private ChatIcon GroupIcon { get; set; } = null!;

    public void Setup(UserChatRoomData chatRoomData, Action<UserChatRoomData>? onClickItem, Action<UserChatRoomData>? onClickGroupIcon)
    {
        Show(chatRoomData);
        (onClickRow, onClickIcon, MemberCount.Text) = (onClickItem, onClickGroupIcon, $"{chatRoomData.member_count}");
        GroupIcon.Setup(chatRoomData.group_icon_id);
    }

    /// <summary>
    /// The callbacks stay in their fields until the next Setup replaces them.
    /// </summary>
    public override void Release() => GroupIcon.Release();

    [Callable] public void OnClickGroup() => onClickRow?.Invoke(RoomData);

    [Callable] public void OnClickGroupIcon() => onClickIcon?.Invoke(RoomData);
}
