using ONYR.Data.WebAPI.BigBattleMatching.Response;

namespace ONYR.Data.WebAPI
{
    /// <summary>Where a player stands with raids and their rooms.</summary>
    public sealed class BigBattleMatchingApiClient : BaseAPI<BigBattleMatchingApiClient>
    {
        /// <summary>The raid to which the player still belonged was cancelled.</summary>
        public const long RaidCancelled = 1402;

        public override string ControllerName => "big_battle_matching";

        /// <summary>Asks for a raid that the player has not left. One that was cancelled meanwhile is an answer too, not a failure.</summary>
        public static ApiCall<CheckJoinRoomResponseData> CheckJoinRoom(Action<CheckJoinRoomResponseData>? callback) => Post("check_join_room", callback, error =>
        {
            if (error.ErrorCode != RaidCancelled) return true;
            callback?.Invoke(new() { ReturnCode = RaidCancelled });
            return false;
        });
    }
}

namespace ONYR.Data.WebAPI.BigBattleMatching.Response
{
    public sealed class CheckJoinRoomResponseData : ApiResponseDataBase
    {
        public bool join_flag;
        public int big_battle_room_id;
        public int room_increment_count;
        public int room_max_member_amount;
        public int big_battle_stage_id;
        public int remaining_time;
    }
}
