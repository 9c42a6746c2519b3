/*
 * Wraps the calls to the server's chat controller, each posting to the action it names. A method
 * returns the ApiCall, and the answer reaches the caller through the callback, which may be null.
 */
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

    public static ApiCall<SetChatBlockUserResponseData> SetChatBlockUser(
        SetChatBlockUserRequestData request, Action<SetChatBlockUserResponseData>? callback) => Post("set_chat_block_user", request, callback);
}

/// <summary>
/// Carries the wanted state for one user, so the same call serves both values of the flag.
/// </summary>
public sealed class SetChatBlockUserRequestData : ApiRequestDataBase
{
    public int user_id;
    public bool chat_block_flag;
}

public sealed class SetChatBlockUserResponseData : ApiResponseDataBase;
