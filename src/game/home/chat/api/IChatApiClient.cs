namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// The way to a chat room: the game server, or the room of a raid. An answer brings all that is held of the room.
/// </summary>
public interface IChatApiClient
{
    IEnumerator GetChatRoomList(ChatRoomType roomType, Action<UserChatRoomData[]>? onCompleted);

    Task GetFirstMessageList(int roomId, ChatRoomType roomType, Action<ChatApiResultStatus, UserChatMessageData[]?>? onCompleted);

    Task GetNewMessageList(
        int roomId, ChatRoomType roomType, int latestMessageId, Action<ChatApiResultStatus, UserChatMessageData[]?>? onCompleted);

    IEnumerator SendMessage(int roomId, ChatRoomType roomType, string text, int latestMessageId,
        Action<MessageSendResultType, UserChatMessageData[]?>? onCompleted);

    IEnumerator SendStamp(int roomId, ChatRoomType roomType, int stampId, int latestMessageId,
        Action<MessageSendResultType, UserChatMessageData[]?>? onCompleted);
}
