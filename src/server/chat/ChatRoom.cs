namespace ONYR.Server.Chat;

/// <summary>
/// A group's chat, or that of two friends. It owns its messages; its members are those who have a <see cref="ChatSeat"/>.
/// </summary>
[Stored("ChatRoom")]
internal sealed class ChatRoom
{
    public int Id { get; set; }
    public ChatRoomType Type { get; set; }
    public string Name { get; set; } = "";
    public int IconId { get; set; }
    public int LastMessageId { get; set; }
    /// <summary>The time of the last message; the smallest date while there is none.</summary>
    public DateTime ChangedAt { get; set; }
}
