namespace ONYR.Data.WebAPI.BigBattleMatching.Response;

public sealed class EntryRoomResponseData : ApiResponseDataBase
{
    /// <summary>A <see cref="RoomEntryType"/>.</summary>
    public int entry_room_type;
    public int big_battle_room_id, room_increment_count, room_max_member_amount;

    /// <summary>Nobody fills these.</summary>
    public int min_unit_level, max_sword_member_number, max_lance_member_number, max_bow_member_number, praise_member_id;
}

public sealed class SearchRoomRoomResponseData : ApiResponseDataBase
{
    /// <summary>A <see cref="SearchRoomResultStatus"/>.</summary>
    public int matching_status;
}

public sealed class CheckJoinRoomResponseData : ApiResponseDataBase
{
    /// <summary>The player still belongs to a raid that can be resumed.</summary>
    public bool join_flag;
    public int big_battle_room_id, room_increment_count, room_max_member_amount, big_battle_stage_id;

    /// <summary>Seconds that the raid still has.</summary>
    public int remaining_time;
}

public sealed class CheckExitRoomResponseData : ApiResponseDataBase;

public sealed class DismissedRoomResponseData : ApiResponseDataBase;

public sealed class GoBattleResponseData : ApiResponseDataBase;

public sealed class SetMatchingMainDeckNumberResponseData : ApiResponseDataBase;

public sealed class GetBigBattleRequestListResponseData : ApiResponseDataBase
{
    public BigBattleRequestData[]? big_battle_request_list;
}

/// <summary>A call for help that leads into a room.</summary>
public sealed class BigBattleRequestData
{
    public int big_battle_stage_id, big_battle_room_id, room_increment_count, user_id;
    public string name = "";
    public UnitData? unit_data;
    public ChatRoomData? chat_room;

    public sealed class UnitData { public int unit_id, level, limit_break_level; }

    /// <summary>Where and when the call was made.</summary>
    public sealed class ChatRoomData { public string name = "", send_time = ""; }
}
