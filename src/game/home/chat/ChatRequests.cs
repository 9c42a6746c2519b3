/*
 * Names the kind of rooms that a request for the room list asks for.
 */
namespace ONYR.Data.WebAPI.Chat.Request;

public sealed class GetChatRoomListRequestData : ApiRequestDataBase
{
    /// <summary>A <see cref="ChatRoomType"/>.</summary>
    public int chat_room_type;
}
