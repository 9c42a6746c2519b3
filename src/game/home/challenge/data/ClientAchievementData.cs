/*
 * Joins a challenge's fixed table rows with the player's changing record. The constructor looks
 * the tables up by id and works out the title, reward, destination and target;
 * SetUserAchievementData then swaps in the record from each answer. ClientAchievementDataList
 * finds these objects again by id when it fetches, so a known challenge gets a new record without
 * new lookups.
 */
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>A challenge: its title, target and reward from the tables, and the player's progress from the server.</summary>
public sealed class ClientAchievementData
{
    public const string REPLACE_NAME = "[NAME]", REPLACE_COUNT = "[COUNT]";

    private readonly MasterAchievementData achievementData;
    private UserAchievementData userAchivementData = new();

    public ClientAchievementData(int achivementId)
    {
        var row = achievementData = MasterData.Achievement[achivementId];
        var condition = MasterData.AchievementConditionDetail[row.achievement_condition_detail_id];
        // A group without a reward gets a blank one, so that rows and preloading can read
        // RewardData without a null check.
        RewardData = MasterData.GetAchievementRewardFromGroupId(row.achievement_reward_group_id) ?? new();
        TransitionData = MasterData.AchievementTransition[row.achievement_transition_id];
        // With a count of 3, a text "Beat [COUNT] [NAME]" becomes "Beat 3 " and the name.
        Title = condition.condition_text.Replace(REPLACE_NAME, NameOf(condition.condition_id_code, row.condition_id))
            .Replace(REPLACE_COUNT, $"{row.condition_count}");
        CheckRuleType = (CheckRuleType)condition.check_rule_type;
        // Other rules than COUNT_UP take a fixed target, though the title still shows the table's
        // count.
        MasterConditionCount = CheckRuleType == CheckRuleType.COUNT_UP ? row.condition_count : EXCEPTION_CONDITION_COUNT;
    }

    public MasterAchievementRewardData RewardData { get; }
    public MasterAchievementTransitionData TransitionData { get; }
    public string Title { get; }
    public int MasterConditionCount { get; }
    public CheckRuleType CheckRuleType { get; }

    public int AchievementId => achievementData.achievement_id;
    public ClearType ClearType => (ClearType)achievementData.clear_type;
    /// <summary>
    /// Capped at the target: a count of 13 with a target of 10 gives 10.
    /// </summary>
    public int UserConditionCount => Math.Min(userAchivementData.count, MasterConditionCount);
    public bool IsClear => userAchivementData.clear_flag;
    public bool IsReceived => userAchivementData.reward_receive_flag;
    public bool CanReceive => IsClear && !IsReceived;
    /// <summary>
    /// Setting it changes only the record held here; the server learns of it through the list's
    /// UpdateNewFlag.
    /// </summary>
    public bool IsNew { get => userAchivementData.new_flag; set => userAchivementData.new_flag = value; }

    /// <summary>Minutes until it ends; 0 when it doesn't.</summary>
    public int TimeLimit => userAchivementData.remaining_time;

    public void SetUserAchievementData(UserAchievementData record) => userAchivementData = record;

    /// <summary>
    /// An id of 0 names nothing and skips the lookup, which would need an existing row.
    /// </summary>
    private static string NameOf(string code, int id) => id == 0 ? "" : code switch
    {
        ConditionIdCode.BIG_BATTLE => MasterData.BigBattleArea[id].name,
        ConditionIdCode.ENEMY => MasterData.Enemy[id].name,
        ConditionIdCode.GRADE => ResourceSetting.Text.GetGradeRankTypeText((GradeRankType)id),
        ConditionIdCode.UNIT => MasterData.Unit[id].name,
        ConditionIdCode.WEAPON => MasterData.Weapon[id].name,
        ConditionIdCode.WEAPON_TYPE => MasterData.WeaponType[id].name,
        _ => "",
    };
}
