namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>What the rows of the chat's lists share: a name, the time of the last message, and how many are unread.</summary>
public abstract class ChatScrollItem : ComponentBase
{
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label? UpdateTime { get; set; }
    [Authored] private NumberBadgeUnit? NewMessageBadge { get; set; }

    public UserChatRoomData RoomData { get; private set; } = new();

    public abstract void Release();

    protected virtual void Show(UserChatRoomData room)
    {
        (RoomData, NameLabel.PlainText) = (room, room.chat_room_name);
        UpdateTime.Write(ChatStaticFunction.ShortTime(room.last_modified_datetime));
        if (NewMessageBadge.Exists()) NewMessageBadge.Number = room.new_chat_message_count;
    }
}
