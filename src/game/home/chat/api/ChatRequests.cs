/*
 * Holds what the client sends with the chat calls, one class for each ChatApiClient method that
 * takes a request. Enums travel as int, so callers cast a ChatRoomType before they fill it in.
 */
namespace ONYR.Data.WebAPI.Chat.Request;

public sealed class GetChatRoomListRequestData : ApiRequestDataBase
{
    /// <summary>A <see cref="ChatRoomType"/>.</summary>
    public int chat_room_type;
}

public sealed class GetChatMessageListRequestData : ApiRequestDataBase
{
    public int chat_room_id;
    /// <summary>The newest message that the client holds; 0 for none.</summary>
    public int latest_chat_message_id;
    public int chat_room_type;
}

/// <summary>A text with the stamp 0, or a stamp without a text.</summary>
public sealed class SendChatMessageRequestData : ApiRequestDataBase
{
    public int chat_room_id;
    /// <summary>
    /// Stays null for a stamp; the text is set by SendMessage after unwanted words have been
    /// replaced.
    /// </summary>
    public string? chat_message_text;
    public int stamp_id;
    /// <summary>
    /// Has the same meaning as in GetChatMessageListRequestData, because the answer to a sent
    /// message also brings the newer ones.
    /// </summary>
    public int latest_chat_message_id;
    public int chat_room_type;
}

public sealed class GetGroupChatMemberListRequestData : ApiRequestDataBase { public int group_chat_room_id; }

public sealed class CreateGroupChatRoomRequestData : ApiRequestDataBase
{
    public string group_chat_room_name = "";
    public int[] user_id_list = [];
    public int group_icon_id;
}

public sealed class ExitGroupChatRoomRequestData : ApiRequestDataBase { public int group_chat_room_id; }

public sealed class InviteGroupChatRoomRequestData : ApiRequestDataBase
{
    public int group_chat_room_id;
    public int[] user_id_list = [];
}

/// <summary>
/// Name and icon travel together: the naming window sends both even when the player changed only
/// one.
/// </summary>
public sealed class SetGroupChatRoomNameRequestData : ApiRequestDataBase
{
    public int group_chat_room_id;
    public string group_chat_room_name = "";
    public int group_icon_id;
}

public sealed class SetChatBlockUserRequestData : ApiRequestDataBase
{
    public int user_id;
    public bool chat_block_flag;
}
