using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.Server.Players;

/// <summary>
/// The deeds that challenges ask for, as the table of conditions names them. Its "clear_all" is none: it follows from the others.
/// </summary>
public static class Deed
{
    public const string Login = "login", Rank = "user_rank", Friends = "friend", GetUnit = "get_unit";
    public const string Gacha = "execute_gacha", Exchange = "exchange";
    public const string Win = "clear_big_battle", Grade = "clear_grade", UseWeaponType = "use_weapon_type";
    public const string Defeat = "defeat_enemy";
    public const string BuildUpUnit = "buildup_unit", AwakenUnit = "arousal_unit";
    public const string BuildUpWeapon = "buildup_weapon", ForgeWeapon = "forge_weapon", SellWeapon = "sell_weapon";
    public const string ReadStory = "read_story";
}

/// <summary>How far a player is with each challenge. Deeds are counted inside the request that did them.</summary>
public sealed class Challenges(Store store, long player)
{
    private const int Daily = (int)OperationType.DAILY, Weekly = (int)OperationType.WEEKLY, ForAllOthers = (int)ClearType.ALL,
        CountsUp = (int)CheckRuleType.COUNT_UP, OrMore = (int)CheckRuleType.OR_MORE;

    /// <summary>The count of one period: a day, a week, or all time.</summary>
    [Stored("ChallengeProgress")]
    private sealed record Progress(DateTime Period, int Count);

    /// <summary>Counts a deed for every running challenge that asks for it.</summary>
    /// <param name="id">What it was done with or to: an area, an enemy, a unit, a weapon type, a grade.</param>
    /// <param name="amount">How often; for a rank or the number of friends, how much the player has now.</param>
    public void Count(string deed, int id = 0, int amount = 1)
    {
        foreach (var row in Running().Where(row => row.clear_type != ForAllOthers))
            if (MasterData.AchievementConditionDetail.GetSpecifiedMaster(row.achievement_condition_detail_id) is { } rule
                && rule.condition_type == deed
                && Matches(row, rule, id))
                // Without an id, "or more" is about what the player has now; with one, about how good each counted deed was.
                Advance(row, rule.check_rule_type == OrMore && row.condition_id == 0 ? amount : (long)CountOf(row) + amount);
    }

    /// <summary>Within the present period, and never more than the challenge asks for.</summary>
    public int CountOf(MasterAchievementData row) => row.clear_type == ForAllOthers
        ? Math.Min(row.condition_count, Running().Count(other =>
            other.clear_type != ForAllOthers && other.operation_type == row.operation_type && EventOf(other) == EventOf(row)
                && IsCleared(other)))
        : store.Find<Progress>(player, row.achievement_id) is { } progress && progress.Period == PeriodOf(row) ? progress.Count : 0;

    public bool IsCleared(MasterAchievementData row) => CountOf(row) >= row.condition_count;

    internal static IEnumerable<MasterAchievementData> Running() =>
        (MasterData.Achievement?.Values ?? Enumerable.Empty<MasterAchievementData>()).Where(row => TimeOf(row).IsNow);

    /// <summary>0 for a challenge of no event.</summary>
    internal static int EventOf(MasterAchievementData row) => ServerTables.Current.EventOfChallenge.GetValueOrDefault(row.achievement_id);

    /// <summary>A daily challenge ends with this day, a weekly one with this week.</summary>
    internal static Period TimeOf(MasterAchievementData row)
    {
        var time = new Period(row.start_time, row.end_time);
        return row.operation_type is Daily or Weekly ? time.Before(PeriodOf(row).AddDays(row.operation_type == Daily ? 1 : 7)) : time;
    }

    /// <summary>The best grade is 1, so "this grade or better" means a number that is no higher.</summary>
    private static bool Matches(MasterAchievementData row, MasterAchievementConditionDetailData rule, int id) =>
        row.condition_id == 0
            || (rule.condition_type == Deed.Grade && rule.check_rule_type != CountsUp ? id <= row.condition_id : id == row.condition_id);

    /// <summary>The first day of the period that is counted now.</summary>
    internal static DateTime PeriodOf(MasterAchievementData row)
    {
        var today = ServiceState.Today;
        if (row.operation_type != Weekly) return row.operation_type == Daily ? today : default;
        var firstDay = MasterData.AchievementTerm.GetSpecifiedMaster(row.achievement_term_id)?.week_day_id ?? 0;
        return today.AddDays(-(((int)today.DayOfWeek - firstDay + 7) % 7));
    }

    private void Advance(MasterAchievementData row, long count)
    {
        count = Math.Min(count, row.condition_count);
        if (count > CountOf(row)) store.Save(new Progress(PeriodOf(row), (int)count), player, row.achievement_id);
    }
}
