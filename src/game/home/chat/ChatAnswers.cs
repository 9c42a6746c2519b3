/*
 * Holds the chat lists that the server answers with; either may be null.
 */
namespace ONYR.Data.WebAPI.Chat.Response;

public sealed class GetChatRoomListResponseData : ApiResponseDataBase { public UserChatRoomData[]? chat_room_list; }

public sealed class GetChatBlockUserListResponseData : ApiResponseDataBase { public UserChatBlockUserData[]? chat_block_user_list; }
