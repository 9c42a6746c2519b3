/*
 * Carries the bodies of the room calls that BigBattleMatchingApiClient posts. A room is named by
 * big_battle_room_id together with room_increment_count, except in a search, which knows the id
 * alone. The client's calls for a joined room and for the request list send no body, so they have
 * no type here.
 */
namespace ONYR.Data.WebAPI.BigBattleMatching.Request;

public sealed class EntryRoomRequestData : ApiRequestDataBase
{
    public int big_battle_stage_id, big_battle_room_id, room_increment_count, deck_number;

    /// <summary>A <see cref="RoomEntryStatus"/>.</summary>
    public int entry_room_status;
    public bool auto_matching_room_flag;
}

public sealed class SearchRoomRequestData : ApiRequestDataBase { public int big_battle_room_id; }

public sealed class CheckExitRoomRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

public sealed class DismissedRoomRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

public sealed class GoBattleRequestData : ApiRequestDataBase
{
    public int big_battle_room_id, room_increment_count;
    /// <summary>
    /// Stays null unless the caller fills it before GoBattle.
    /// </summary>
    public GoBattleRequestPartyData[]? big_battle_room_member_list;
}

public sealed class GoBattleRequestPartyData { public int user_id, entry_room_status, weapon_type_id; }

public sealed class SetMatchingMainDeckNumberRequestData : ApiRequestDataBase
{
    public int main_deck_number, big_battle_room_id, room_increment_count;
}
