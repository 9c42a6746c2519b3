namespace ONYR.Data.WebAPI.Chat;

/// <summary>The player's chat rooms, and whom the player doesn't want to hear.</summary>
public sealed class ChatApiClient : BaseAPI<ChatApiClient>
{
    public override string ControllerName => "chat";

    public static ApiCall<GetChatRoomListResponseData> GetChatRoomList(
        GetChatRoomListRequestData request, Action<GetChatRoomListResponseData>? callback) =>
        Post("get_chat_room_list", request, callback);

    public static ApiCall<GetChatBlockUserListResponseData> GetChatBlockUserList(Action<GetChatBlockUserListResponseData>? callback) =>
        Post("get_chat_block_user_list", callback);
}
