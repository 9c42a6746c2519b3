/*
 * Keeps the two callbacks of the list, so that Fill can hand them to a row when it binds the row
 * to a room.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The list of the player's groups.</summary>
public sealed class ChatGroupSelectScrollView : ChatScrollView<ChatGroupSelectScrollItem>
{
    private Action<UserChatRoomData>? onSelect, onClickIcon;

    public void Setup(
        List<UserChatRoomData> roomDataList, Action<UserChatRoomData>? itemSelectCallback, Action<UserChatRoomData>? onClickGroupIcon)
    {
        (onSelect, onClickIcon) = (itemSelectCallback, onClickGroupIcon);
        // Rooms beyond the join limit get no row.
        Show(roomDataList.Take(ChatLimits.Status.user_max_join_value));
    }

    protected override void Fill(ChatGroupSelectScrollItem row, UserChatRoomData room) => row.Setup(room, onSelect, onClickIcon);
}
