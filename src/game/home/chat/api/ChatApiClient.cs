/*
 * Posts the chat calls to the game server, one static method for each endpoint. Each method hands
 * the endpoint's name, the request and the callbacks to Post of the base class, and returns the
 * ApiCall, which a coroutine can yield and then ask for Succeeded, Response or Error. An error
 * callback goes through Tell first. Nothing is stored or checked here; that is left to callers
 * such as ChatWebApiClient and the group windows.
 */
namespace ONYR.Data.WebAPI.Chat;

/// <summary>The player's chat rooms, and whom the player doesn't want to hear.</summary>
public sealed class ChatApiClient : BaseAPI<ChatApiClient>
{
    public override string ControllerName => "chat";

    public static ApiCall<GetChatRoomListResponseData> GetChatRoomList(
        GetChatRoomListRequestData request, Action<GetChatRoomListResponseData>? callback = null) =>
        Post("get_chat_room_list", request, callback);

    /// <summary>
    /// A call can succeed and still bring INVALID_ROOM in result_status, so the caller must look at
    /// both.
    /// </summary>
    public static ApiCall<GetChatMessageListResponseData> GetChatMessageList(GetChatMessageListRequestData request,
        Action<GetChatMessageListResponseData>? callback = null, Action<WebApiException>? errorCallBack = null) =>
        Post("get_chat_message_list", request, callback, Tell(errorCallBack));

    /// <summary>
    /// Answers like GetChatMessageList, with the messages after latest_chat_message_id, so a sender
    /// needs no second call to catch up.
    /// </summary>
    public static ApiCall<SendChatMessageResponseData> SendChatMessage(SendChatMessageRequestData request,
        Action<SendChatMessageResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
        Post("send_chat_message", request, callback, Tell(errorCallback));

    public static ApiCall<GetGroupChatMemberListResponseData> GetGroupChatMemberList(
        GetGroupChatMemberListRequestData request, Action<GetGroupChatMemberListResponseData>? callback = null) =>
        Post("get_group_chat_member_list", request, callback);

    /// <summary>
    /// Success of the call alone doesn't mean that a group was made: result_status and
    /// group_chat_room decide that.
    /// </summary>
    public static ApiCall<CreateGroupChatRoomResponseData> CreateGroupChatRoom(
        CreateGroupChatRoomRequestData request, Action<CreateGroupChatRoomResponseData>? callback = null) =>
        Post("create_group_chat_room", request, callback);

    /// <summary>
    /// The null callback gives the compiler nothing to infer the response type from, so Post is
    /// told it explicitly.
    /// </summary>
    public static ApiCall<ExitGroupChatRoomResponseData> ExitGroupChatRoom(ExitGroupChatRoomRequestData request) =>
        Post<ExitGroupChatRoomResponseData>("exit_group_chat_room", request, null);

    public static ApiCall<InviteGroupChatRoomResponseData> InviteGroupChatRoom(
        InviteGroupChatRoomRequestData request, Action<InviteGroupChatRoomResponseData>? callback = null) =>
        Post("invite_group_chat_room", request, callback);

    public static ApiCall<SetGroupChatRoomNameResponseData> SetGroupChatRoomName(
        SetGroupChatRoomNameRequestData request, Action<WebApiException>? errorCallback = null) =>
        Post<SetGroupChatRoomNameResponseData>("set_group_chat_room_name", request, null, Tell(errorCallback));

    public static ApiCall<GetChatNoticeFlagResponseData> GetChatNoticeFlag(Action<GetChatNoticeFlagResponseData>? callback = null) =>
        Post("get_chat_notice_flag", callback);

    public static ApiCall<GetChatBlockUserListResponseData> GetChatBlockUserList(
        Action<GetChatBlockUserListResponseData>? callback = null) =>
        Post("get_chat_block_user_list", callback);

    public static ApiCall<SetChatBlockUserResponseData> SetChatBlockUser(SetChatBlockUserRequestData request) =>
        Post<SetChatBlockUserResponseData>("set_chat_block_user", request, null);
}
