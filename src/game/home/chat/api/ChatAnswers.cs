namespace ONYR.Data.WebAPI.Chat.Response;

public sealed class GetChatRoomListResponseData : ApiResponseDataBase { public UserChatRoomData[]? chat_room_list; }

/// <summary>The messages of a room that the client doesn't hold yet.</summary>
public abstract class ChatMessagesResponseData : ApiResponseDataBase
{
    public enum ResultStatus { SUCCESS = 0, INVALID_ROOM = 1 }

    public int result_status;
    public UserChatMessageData[]? chat_message_list;
    public UserChatBlockUserData[]? chat_block_user_list;
}

public sealed class GetChatMessageListResponseData : ChatMessagesResponseData;

public sealed class SendChatMessageResponseData : ChatMessagesResponseData;

public sealed class GetGroupChatMemberListResponseData : ApiResponseDataBase { public UserChatMemberData[]? group_chat_member_list; }

public sealed class CreateGroupChatRoomResponseData : ApiResponseDataBase
{
    public sealed class UserCreateGroupChatRoomData
    {
        public int group_chat_room_id;
        public string group_chat_room_name = "";
        public int member_count;
        public int group_icon_id;
    }

    /// <summary>A <see cref="ChatApiResultStatus"/>: all friends have joined, some, or none.</summary>
    public int result_status;
    public UserCreateGroupChatRoomData? group_chat_room;
}

public sealed class InviteGroupChatRoomResponseData : ApiResponseDataBase
{
    /// <summary>A <see cref="ChatApiResultStatus"/>: all friends have joined, some, or none.</summary>
    public int result_status;
    public UserChatMemberData[]? group_chat_member_list;
}

/// <summary>Whether rooms of either kind have messages that the player hasn't seen.</summary>
public sealed class GetChatNoticeFlagResponseData : ApiResponseDataBase { public bool group_chat_notice_flag, friend_chat_notice_flag; }

public sealed class GetChatBlockUserListResponseData : ApiResponseDataBase { public UserChatBlockUserData[]? chat_block_user_list; }

public sealed class ExitGroupChatRoomResponseData : ApiResponseDataBase;

public sealed class SetGroupChatRoomNameResponseData : ApiResponseDataBase;

public sealed class SetChatBlockUserResponseData : ApiResponseDataBase;
