namespace ONYR.Data.WebAPI.BigBattleMenu.Response;

/// <summary>The raid areas that are open to the player.</summary>
public sealed class TopResponseData : ApiResponseDataBase
{
    public UserBigBattleAreaData[]? big_battle_area_list;

    public sealed class UserBigBattleAreaData
    {
        public int big_battle_area_id;

        /// <summary>1 new, 3 cleared, 4 restricted.</summary>
        public int area_status;

        /// <summary>Minutes until it closes; 0 when it has no end to show.</summary>
        public int remaining_time;
        public UserBigBattleStoryData? big_battle_story_data;
        public UserBigBattleStageConditionData[]? big_battle_stage_condition;
    }

    public sealed class UserBigBattleStoryData
    {
        public bool story_complete_flag;
        public bool read_flag;
        public long current_release_big_battle_story_id;
        public int next_release_clear_amount;
    }
}

public sealed class GetBigBattleStageListResponseData : ApiResponseDataBase
{
    public UserBigBattleStageData[]? big_battle_stage_list;

    public sealed class UserBigBattleStageData
    {
        public int big_battle_stage_id;

        /// <summary>1 new, 3 cleared, 4 locked.</summary>
        public int stage_status;

        /// <summary>The best grade so far; 0 for none.</summary>
        public int max_grade;
        public int remaining_time;
        public UserBigBattleStageConditionData[]? big_battle_stage_condition;
    }
}

public sealed class StartBigBattleResponseData : ApiResponseDataBase
{
    /// <summary>1 for success.</summary>
    public int start_big_battle_result_status;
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
