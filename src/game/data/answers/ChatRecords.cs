namespace ONYR.Data.DataCache;

/// <summary>A room of a group, or the room that two friends share.</summary>
public sealed class UserChatRoomData
{
    public int chat_room_id;
    public string chat_room_name = "";
    public int member_count;
    public int new_chat_message_count;

    /// <summary>The time of the latest message.</summary>
    public string last_modified_datetime = "";
    public int group_icon_id;

    // The friend of a friend room
    public int user_id;
    public int rank;
    public int unit_id;
    public int unit_level;
    public string last_login_time = "";
    public string comment = "";

    /// <summary>Set by the client.</summary>
    public bool IsFriend;
}

public sealed class UserChatMessageData
{
    /// <summary>0 for messages of the system.</summary>
    public int user_id;
    public string name = "";
    public int unit_id;
    public int chat_message_id;
    public string chat_message_text = "";
    public int stamp_id;
    public string send_time = "";

    // A request for help in a raid. Once nobody can join any more it has no stage.
    public int invite_big_battle_room_id;
    public int invite_big_battle_stage_id;
    public int room_increment_count;

    public bool IsStamp => stamp_id > 0;
    public bool IsSpecialMessage => invite_big_battle_room_id > 0;
    public bool IsInviteSpecialMessage => invite_big_battle_stage_id > 0;
    public bool IsSystemMessage => user_id == 0 && unit_id == 0;
}

public sealed class UserChatMemberData
{
    public int user_id;
    public string name = "";
    public int rank;
    public int unit_id;
    public int unit_level;
    public string last_login_time = "";

    /// <summary>When the member joined the group.</summary>
    public string last_modified_datetime = "";
    public string comment = "";
}

public sealed class UserChatBlockUserData { public int user_id; }

/// <summary>A message of a blocked player in a raid room's chat.</summary>
public sealed class RealtimeChatBlockMessageData { public int RoomId, MessageId; }
