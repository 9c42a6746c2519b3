/*
 * Holds the bodies that BigBattleApiClient posts, as plain fields which the caller fills before
 * the call. Requests about a shared raid carry the room id together with the room's increment
 * count, while those for a training or tutorial, whose names begin with Single, carry neither.
 */
namespace ONYR.Data.WebAPI.BigBattle.Request;

public sealed class SetBattleStartTimeRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

/// <summary>
/// BattleContinueType starts at 1, so a continue_type left at 0 matches none of its values.
/// </summary>
public sealed class ContinueRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count, continue_type; }

public sealed class RescueRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

public sealed class RetireRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

/// <summary>
/// A finish_type left unset is 0, which is NONE in BattleFinishType.
/// </summary>
public sealed class LoseRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count, finish_type; }

public sealed class SingleLoseRequestData : ApiRequestDataBase { public int finish_type; }

public sealed class ChangeHostUserRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count; }

/// <summary>
/// In BattleSurvivalStatus 0 is DEAD, so a field that nobody sets reads as a fallen player.
/// </summary>
public sealed class SurvivalStatusRequestData : ApiRequestDataBase { public int big_battle_room_id, room_increment_count, survival_status; }

public sealed class MemberConnectionStatusRequestData : ApiRequestDataBase
{
    public int big_battle_room_id, room_increment_count, user_id, connection_status;
}

public sealed class SetBattleDataRequestData : ApiRequestDataBase
{
    public int big_battle_room_id, room_increment_count;

    /// <summary>A snapshot of the raid.</summary>
    [System.ComponentModel.DataAnnotations.MaxLength(128 * 1024)] public string? battle_data;
}

/// <summary>A member's report of a won raid.</summary>
public sealed class ClearRequestData : ApiRequestDataBase
{
    public int big_battle_room_id, room_increment_count;
    /// <summary>
    /// The length of this list also goes into the check number, so both must come from the same
    /// reading of the drops.
    /// </summary>
    public int[]? drop_item_object_id_list;
    public ClearBigBattleMission[]? clear_big_battle_mission_list;
    public RoomMemberUser[]? room_member_user_list;

    /// <summary>Seconds, as the host measured them.</summary>
    public int clear_time;
    public TargetChallengeValues? target_challenge_values;

    /// <summary>The enemies met, in the order of meeting.</summary>
    public int[]? dictionary_enemy_id_list;
    /// <summary>
    /// Made from the room numbers, the clear time, the missions' grade points and the number of
    /// drops; changing one of these afterwards leaves the number out of step with the request.
    /// </summary>
    public int big_battle_clear_data_hash;

    public sealed class ClearBigBattleMission { public int big_battle_mission_id, clear_grade; }

    /// <summary>
    /// Members who have left are listed too, with availability_flag false.
    /// </summary>
    public sealed class RoomMemberUser
    {
        public int user_id, total_damage_point, total_receive_damage_point, total_recovery_point, total_hate_point;

        /// <summary>Still in the room. The server reads neither this nor the hate at present.</summary>
        public bool availability_flag;
    }

    public sealed class TargetChallengeValues { public DefeatEnemyCount[]? defeat_enemy_count_list; }

    /// <summary>
    /// One entry for each kind of enemy, not for each enemy.
    /// </summary>
    public sealed class DefeatEnemyCount { public int enemy_id, count; }
}

/// <summary>The report of a won training or tutorial.</summary>
public sealed class SingleClearRequestData : ApiRequestDataBase
{
    public int[]? drop_item_object_id_list;
    public ClearBigBattleMission[]? clear_big_battle_mission_list;
    /// <summary>
    /// The check number follows the same rule as in ClearRequestData, with both room numbers taken
    /// as 0.
    /// </summary>
    public int clear_time, big_battle_clear_data_hash;

    public sealed class ClearBigBattleMission { public int big_battle_mission_id, clear_grade; }
}
