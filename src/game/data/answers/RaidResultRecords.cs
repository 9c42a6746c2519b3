namespace ONYR.UI.Scenes.BigBattleResult.Common;

public sealed class BigBattleResultMissionResultData
{
    /// <summary>Counted from 1.</summary>
    public int battle_field_number;

    /// <summary>1 gold, 2 silver, 3 bronze, 4 none of them.</summary>
    public int mission_grade;
}

public sealed class BigBattleResultRoomMemberData
{
    public int user_id;
    public string? user_name;
    public int unit_id, rank;

    /// <summary>As in <see cref="OtherUserPlayerStatus"/>.</summary>
    public int friend_status;

    /// <summary>Negative while the server is still counting.</summary>
    public int assessment_point;
}

public sealed class BigBattleLoseMemberData
{
    public int user_id;
    public string? user_name;
    public int unit_id, rank;

    /// <summary>As in <see cref="OtherUserPlayerStatus"/>.</summary>
    public int friend_status;

    /// <summary>Nobody fills it.</summary>
    public int big_battle_assessment_title_id;
}

public sealed class BigBattleResultUserData
{
    /// <summary>The player's experience before the raid.</summary>
    public int experience_value;
    public int receive_experience_value, total_get_money, total_get_soul;
}

public class BigBattleResultRewardData
{
    public int goods_type_id, goods_id, amount;

    /// <summary>A weapon that the player has never had.</summary>
    public bool new_flag;
}

/// <summary>The reward for fighting beside players for the first time.</summary>
public sealed class BigBattleFirstMeetingRewardData : BigBattleResultRewardData
{
    public int first_meeting_number;

    /// <summary>How many more first meetings will be rewarded.</summary>
    public int first_meeting_remaining_number;
}

/// <summary>A bonus that counted in the raid, in percent on top.</summary>
public sealed class BigBattleConditionData { public int big_battle_condition_id, value; }
