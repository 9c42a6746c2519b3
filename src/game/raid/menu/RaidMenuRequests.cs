/*
 * Carries the parameters of the raid menu's calls. A raid with a room is named by its room id
 * together with room_increment_count, one without a room by its stage id alone.
 */
namespace ONYR.Data.WebAPI.BigBattleMenu.Request;

/// <summary>
/// RaidLists keeps the answer under this same area id.
/// </summary>
public sealed class GetBigBattleStageListRequestData : ApiRequestDataBase { public int big_battle_area_id; }

public sealed class GetBigBattleStageInfoRequestData : ApiRequestDataBase { public int big_battle_stage_id; }

public sealed class RequestChatRoomRequestData : ApiRequestDataBase
{
    /// <summary>None calls on all of the player's groups.</summary>
    public UserRequestChatRoomData[]? chat_room_list;
    /// <summary>
    /// Both values belong to the same room and are sent together.
    /// </summary>
    public int big_battle_room_id, room_increment_count;

    public sealed class UserRequestChatRoomData { public int chat_room_id; }
}

public sealed class StartBigBattleRequestData : ApiRequestDataBase
{
    public int big_battle_room_id, room_increment_count;

    /// <summary>The member comes back to a raid that is under way.</summary>
    public bool restart_flag;
}

/// <summary>
/// No room exists here, so the stage is all that the start needs.
/// </summary>
public sealed class StartSingleBigBattleRequestData : ApiRequestDataBase { public int big_battle_stage_id; }

public sealed class GetBigBattleResultRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

public sealed class GetSingleBigBattleResultRequestData : ApiRequestDataBase { public int big_battle_stage_id; }

public sealed class GetBigBattleLoserListRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

/// <summary>
/// ExecutePraise posts this as a mock, so the values do not reach the server.
/// </summary>
public sealed class ExecutePraiseRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count, praise_user_id; }
