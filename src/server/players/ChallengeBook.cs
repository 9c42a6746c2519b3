using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.Server.Players;

/// <summary>The challenges as a player finds them: which are listed, which are new, and whose rewards wait.</summary>
public sealed class ChallengeBook(Store store, long player)
{
    /// <summary>What the player has done with a challenge in one period.</summary>
    [Stored("ChallengeMarks")]
    private sealed record Marks(DateTime Period, bool IsSeen, bool IsRewarded);

    private readonly Challenges progress = new(store, player);

    public bool HasRewards => Challenges.Running().Any(CanReceive);

    /// <summary>Waiting rewards come first, what is done with last.</summary>
    public UserAchievementData[] List(OperationType type, int eventId) =>
    [
        .. Challenges.Running().Where(row => row.operation_type == (int)type && Challenges.EventOf(row) == eventId && IsListed(row))
            .Select(Describe).OrderBy(entry => entry.reward_receive_flag).ThenByDescending(entry => entry.clear_flag),
    ];

    public UserChallengeEventData[] Events() =>
    [
        .. from row in Challenges.Running()
           where row.operation_type == (int)OperationType.EVENT
           group row by Challenges.EventOf(row) into rows
           let tasks = rows.Where(row => row.clear_type != (int)ClearType.ALL).ToList()
           select new UserChallengeEventData
           {
               event_id = rows.Key, notice_count = rows.Count(CanReceive), count = tasks.Count(progress.IsCleared), count_max = tasks.Count,
               remaning_time = rows.Max(MinutesLeft),
           },
    ];

    /// <summary>Sends the reward to the present box. False when there is none to be had.</summary>
    public bool Receive(int achievementId)
    {
        if (Find(achievementId) is not { } row || !CanReceive(row)) return false;
        store.Save(MarksOf(row) with { IsRewarded = true }, player, achievementId);
        var comment = Presents.Comment(MasterData.AchievementRewardGroup[row.achievement_reward_group_id].present_comment_id);
        var days = row.operation_type is (int)OperationType.DAILY or (int)OperationType.WEEKLY ? Presents.DaysOfRewards : 0;
        foreach (var reward in MasterData.AchievementReward.Values.Where(reward =>
            reward.achievement_reward_group_id == row.achievement_reward_group_id))
            Presents.Gather(store, player, new(reward.goods_type_id, reward.goods_id, reward.amount), comment, days);
        return true;
    }

    public void See(int achievementId)
    {
        if (Find(achievementId) is { } row && IsListed(row)) store.Save(MarksOf(row) with { IsSeen = true }, player, achievementId);
    }

    private static MasterAchievementData? Find(int id) => Challenges.Running().FirstOrDefault(row => row.achievement_id == id);

    private static int MinutesLeft(MasterAchievementData row) =>
        Challenges.TimeOf(row).NearEnd is { } end ? Math.Max(1, (int)(end - Clock.Now).TotalMinutes) : 0;

    /// <summary>A link of a chain shows once the reward of the one before has been taken. It has been counting all along.</summary>
    private bool IsListed(MasterAchievementData row) =>
        row.before_achievement_id == 0 || MarksOf(MasterData.Achievement[row.before_achievement_id]).IsRewarded;

    private bool CanReceive(MasterAchievementData row) => progress.IsCleared(row) && !MarksOf(row).IsRewarded && IsListed(row);

    private Marks MarksOf(MasterAchievementData row) =>
        store.Find<Marks>(player, row.achievement_id) is { } marks && marks.Period == Challenges.PeriodOf(row)
            ? marks : new(Challenges.PeriodOf(row), IsSeen: false, IsRewarded: false);

    private UserAchievementData Describe(MasterAchievementData row)
    {
        var (marks, isCleared) = (MarksOf(row), progress.IsCleared(row));
        var countsUp =
            MasterData.AchievementConditionDetail[row.achievement_condition_detail_id].check_rule_type == (int)CheckRuleType.COUNT_UP;
        return new()
        {
            achievement_id = row.achievement_id,
            // Clients show a challenge that doesn't count up as 0 or 1 of 1.
            count = countsUp ? progress.CountOf(row) : isCleared ? 1 : 0,
            clear_flag = isCleared,
            reward_receive_flag = marks.IsRewarded,
            new_flag = !marks.IsSeen,
            remaining_time = MinutesLeft(row),
        };
    }
}
