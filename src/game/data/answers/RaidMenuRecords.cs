namespace ONYR.Data.WebAPI.BigBattleMenu.Response;

/// <summary>The raid areas that are open to the player.</summary>
public sealed class TopResponseData : ApiResponseDataBase
{
    public UserBigBattleAreaData[]? big_battle_area_list;

    public sealed class UserBigBattleAreaData
    {
        public int big_battle_area_id;

        /// <summary>1 new, 2 open, 3 cleared, 4 locked.</summary>
        public int area_status;

        /// <summary>Minutes until it closes; 0 when it has no end to show.</summary>
        public int remaining_time;
        public UserBigBattleStoryData? big_battle_story_data;
        public UserBigBattleStageConditionData[]? big_battle_stage_condition;
    }

    public sealed class UserBigBattleStoryData
    {
        /// <summary>All episodes are open.</summary>
        public bool story_complete_flag;
        public bool read_flag;

        /// <summary>The last episode that is open.</summary>
        public long current_release_big_battle_story_id;

        /// <summary>How many more wins open the next episode.</summary>
        public int next_release_clear_amount;
    }
}

public sealed class GetBigBattleStageListResponseData : ApiResponseDataBase
{
    public UserBigBattleStageData[]? big_battle_stage_list;

    public sealed class UserBigBattleStageData
    {
        public int big_battle_stage_id;

        /// <summary>1 new, 2 open, 3 cleared, 4 locked.</summary>
        public int stage_status;

        /// <summary>The best grade so far; 0 for none.</summary>
        public int max_grade;

        /// <summary>Minutes until it closes; 0 when it has no end to show.</summary>
        public int remaining_time;
        public UserBigBattleStageConditionData[]? big_battle_stage_condition;
    }
}

public sealed class StartBigBattleResponseData : ApiResponseDataBase
{
    /// <summary>1 for success.</summary>
    public int start_big_battle_result_status;

    /// <summary>Nobody fills it.</summary>
    public int rescue_continue_count;
    public BigBattleStartDropData[]? drop_data;

    /// <summary>The last snapshot that the room's host saved.</summary>
    public string? battle_data;

    /// <summary>What one object of the stage drops.</summary>
    public sealed class BigBattleStartDropData
    {
        public int drop_item_object_id;
        public bool drop_flag;
        public int drop_item_group_id;
        public bool rare_drop_flag;
    }
}

public sealed class GetBigBattleStageInfoResponseData : ApiResponseDataBase
{
    public UserBigBattleMissionData[]? big_battle_mission_list;

    /// <summary>The player's best grade in one mission.</summary>
    public sealed class UserBigBattleMissionData { public int big_battle_mission_id, clear_grade; }
}

public sealed class RequestChatRoomResponseData : ApiResponseDataBase;

public sealed class StartSingleBigBattleResponseData : ApiResponseDataBase
{
    public StartBigBattleResponseData.BigBattleStartDropData[]? drop_data;
}

/// <summary>The stages in which random matching may look for a room.</summary>
public sealed class GetOpenUserAllBigBattleStageIDListResponseData : ApiResponseDataBase
{
    public int[]? open_user_all_big_battle_stage_id_list;
}

/// <summary>What a raid that was won in a room has brought. The clear time is in seconds; nobody fills the remaining time.</summary>
public sealed class GetBigBattleResultResponseData : ApiResponseDataBase
{
    public int big_battle_stage_id, remaining_time, clear_time;
    public bool clear_time_record_update_flag;
    public BigBattleResultMissionResultData[]? mission_result_data;
    public int grade;
    public BigBattleResultRoomMemberData[]? room_member_data;
    public BigBattleResultUserData? user_data;
    public BigBattleResultRewardData[]? reward_data, big_battle_stage_first_clear_reward_data;
    public BigBattleFirstMeetingRewardData? first_meeting_reward_data;

    /// <summary>0 when no story has opened.</summary>
    public long release_big_battle_story_id;
    public BigBattleConditionData[]? big_battle_condition;
}

/// <summary>What a won training or tutorial has brought. The clear time is in seconds; nobody fills the remaining time.</summary>
public sealed class GetSingleBigBattleResultResponseData : ApiResponseDataBase
{
    public int big_battle_stage_id, remaining_time, clear_time;
    public bool clear_time_record_update_flag;
    public BigBattleResultMissionResultData[]? mission_result_data;
    public int grade;
    public BigBattleResultUserData? user_data;
    public BigBattleResultRewardData[]? reward_data, big_battle_stage_first_clear_reward_data;
    public long release_big_battle_story_id;
    public BigBattleConditionData[]? big_battle_condition;
}

public sealed class GetBigBattleLoserListResponseData : ApiResponseDataBase
{
    public int big_battle_stage_id;
    public BigBattleLoseMemberData[]? room_member_data;
}
