/*
 * Turns a won raid into what one player gains from it. Pay records the win in StageProgress,
 * raises the rewards by the bonuses and builds the response, while the other public methods count
 * challenges, fill the dictionary and reward new companions. Goods from Pay and MeetPlayers go
 * through Give, which heaps them and passes them to Possessions. Pay changes the status object in
 * place and doesn't store it itself.
 */
namespace ONYR.Server.Raids;

/// <summary>Pays one player for one win, and writes down what that was. Callers see to it that it happens once.</summary>
internal sealed class RaidRewards(Store store, UserPlayerStatus status, StageFacts stage)
{
    private const int CoinsForMeeting = 5, RewardedMeetings = 50, MostOfAKind = 99;

    /// <summary>Somebody beside whom the player has won, under that player's id.</summary>
    [Stored("MetPlayer")]
    public sealed class MetPlayer;

    private readonly Possessions goods = new(store, status.user_id);
    private readonly int stageId = stage.Row.big_battle_stage_id;

    public GetBigBattleResultResponseData Pay(Verdict verdict, IEnumerable<MasterDropItemData> drops, BigBattleConditionData[] bonuses)
    {
        var experience = bonuses.Raise(ConditionType.EXPERIENCE_POINT, stage.Row.experience_value);
        var progress = StageProgress.Of(store, status.user_id, stageId);
        // The order matters: Add raises Clears, so the first clear has to be read before it.
        var (isFirstClear, isQuickest) = (progress.Clears == 0, progress.Add(verdict));
        // NewStory counts the area's clears from the store, so this win must be saved before the
        // response is built.
        store.Save(progress, status.user_id, stageId);

        // The query is lazy and rolls the dice as it is read. Reading it twice would roll twice,
        // so it goes into Give once, and all later steps use the array that comes back.
        var gradeGroups = MasterData.BigBattleGradeReward.Values
            .Where(row => row.big_battle_stage_id == stageId && row.grade == verdict.Grade && RandomRange.Int(0, 100) < row.rate)
            .Select(row => row.big_battle_reward_group_id);
        // Empty unless this is the first clear. These rewards are given further down without the
        // bonus on amounts.
        var firstGroups = MasterData.BigBattleStageFirstClearReward.Values
            .Where(row => row.big_battle_stage_id == stageId && isFirstClear).Select(row => row.big_battle_reward_group_id);
        var usual = drops.Select(row => Reward(row.goods_type_id, row.goods_id, row.amount)).Concat(RewardsOf(gradeGroups));
        // The bonus is applied to single rewards, before Give adds equal ones up, and depends on
        // the type of goods.
        var won = Give(usual.Select(reward => Reward(reward.goods_type_id, reward.goods_id,
            bonuses.Raise(ConditionType.REWARD_DROP_AMOUNT, reward.amount, reward.goods_type_id))));
        // Money and souls appear only as sums in user_data, the other goods only in reward_data.
        // Looking up a mission's grade throws if the verdict lacks that mission; Verdict.Judge
        // lets only reports with exactly the stage's missions pass.
        var result = new GetBigBattleResultResponseData
        {
            big_battle_stage_id = stageId,
            clear_time = verdict.ClearTime,
            clear_time_record_update_flag = isQuickest,
            grade = verdict.Grade,
            mission_result_data = [.. stage.Missions.OrderBy(row => row.wave_number).Select(row => new BigBattleResultMissionResultData
            {
                battle_field_number = row.wave_number, mission_grade = verdict.MissionGrades[row.big_battle_mission_id],
            })],
            user_data = new()
            {
                // What the player had before: the result's bar fills from there.
                experience_value = status.experience_value,
                receive_experience_value = experience,
                total_get_money = won.Where(reward => KindOf(reward) == GoodsTypeKind.MONEY).Sum(reward => reward.amount),
                total_get_soul = won.Where(reward => KindOf(reward) == GoodsTypeKind.SOUL).Sum(reward => reward.amount),
            },
            reward_data = [.. won.Where(reward => KindOf(reward) is not (GoodsTypeKind.MONEY or GoodsTypeKind.SOUL))],
            big_battle_stage_first_clear_reward_data = Give(RewardsOf(firstGroups)),
            release_big_battle_story_id = NewStory(),
            big_battle_condition = bonuses,
        };
        // Comes after the response has taken the old value, and before the rank is worked out and
        // counted for the challenges.
        status.experience_value += experience;
        // No rank is taken away, even if it would cost more experience by now.
        status.rank = Math.Max(status.rank, MasterData.GetUserGrowFromExperience(status.experience_value)?.rank ?? 0);
        var challenges = new Challenges(store, status.user_id);
        challenges.Count(Deed.Win, stage.Row.big_battle_area_id);
        challenges.Count(Deed.Grade, verdict.Grade);
        challenges.Count(Deed.Rank, amount: status.rank);
        return result;
    }

    /// <summary>Counts the fight for the player's challenges. Enemies that the stage doesn't have count for nothing.</summary>
    public void CountDeeds(int unitId, IEnumerable<ClearRequestData.DefeatEnemyCount> defeated)
    {
        var challenges = new Challenges(store, status.user_id);
        if (MasterData.Unit.TryGetValue(unitId, out var unit)) challenges.Count(Deed.UseWeaponType, unit.weapon_type_id);
        // Of several entries for one enemy only the first counts, and its number is held between 0
        // and MostOfAKind: 250 counts as 99, and -3 as 0.
        foreach (var kind in defeated.Where(kind => stage.Enemies.Contains(kind.enemy_id)).DistinctBy(kind => kind.enemy_id))
            challenges.Count(Deed.Defeat, kind.enemy_id, Math.Clamp(kind.count, 0, MostOfAKind));
    }

    /// <summary>Enters the stage's enemies in the player's dictionary.</summary>
    /// <param name="met">Those that the player reports; none when the report doesn't name them, and all count.</param>
    public void MeetEnemies(int[]? met)
    {
        // Null differs from an empty array here: null lets all the stage's enemies through, an
        // empty array none.
        foreach (var id in MasterData.GetDictionaryEnemyIds(stageId).Where(id => met?.Contains(id) != false))
            new Collection(store, status.user_id).Register(Collected.Enemy, id);
    }

    /// <summary>
    /// Pays coins for party members whom the player has not met before, until RewardedMeetings is
    /// reached. With 48 met and three strangers in the party, two are saved and bring 10 coins, and
    /// 0 meetings remain. The third isn't saved.
    /// </summary>
    public BigBattleFirstMeetingRewardData MeetPlayers(IEnumerable<long> party)
    {
        var left = Math.Max(0, RewardedMeetings - store.All<MetPlayer>(status.user_id).Count);
        // The list must be fixed here, because the filter asks the store, and the next line saves
        // these very players there.
        var strangers = party.Where(user => user != status.user_id && store.Find<MetPlayer>(status.user_id, user) is null).Take(left)
            .ToList();
        foreach (var user in strangers) store.Save(new MetPlayer(), status.user_id, user);
        var reward = new BigBattleFirstMeetingRewardData
        {
            goods_type_id = MasterData.GetGoodsTypeDefine(GoodsTypeKind.COIN)!.MasterGoodsType.goods_type_id,
            amount = strangers.Count * CoinsForMeeting,
            first_meeting_number = strangers.Count,
            first_meeting_remaining_number = left - strangers.Count,
        };
        if (reward.amount > 0) Give([reward]);
        return reward;
    }

    /// <summary>Gives equal goods as one heap, but for weapons, which are each their own.</summary>
    private BigBattleResultRewardData[] Give(IEnumerable<BigBattleResultRewardData> rewards)
    {
        // Amounts of 3 and 5 of the same goods become one heap of 8, while two equal weapons stay
        // two entries. The array keeps the same objects for the loop and the caller; a lazy query
        // would make new heaps on the next reading and lose their new_flag.
        var heaps = rewards.GroupBy(reward => (Type: reward.goods_type_id, Id: reward.goods_id))
            .SelectMany(same => KindOf(same.First()) == GoodsTypeKind.WEAPON
                ? same.ToArray()
                : [Reward(same.Key.Type, same.Key.Id, same.Sum(each => each.amount))])
            .ToArray();
        foreach (var heap in heaps)
            heap.new_flag = goods.Give(new(heap.goods_type_id, heap.goods_id, heap.amount)).IsNew;
        return heaps;
    }

    /// <summary>
    /// The story whose required clears equal the area's total exactly, or 0. One that needs 10 is
    /// named at a total of 10, and no longer at 11.
    /// </summary>
    private long NewStory()
    {
        var area = stage.Row.big_battle_area_id;
        var clears = StageProgress.ClearsIn(store, status.user_id, area);
        return MasterData.BigBattleStory.Values
            .FirstOrDefault(story => story.big_battle_area_id == area && story.big_battle_clear_amount == clears)?.big_battle_story_id ?? 0;
    }

    /// <summary>
    /// Sorts the rows of all groups together, not group by group. A group that is named twice
    /// yields its rows twice.
    /// </summary>
    private static IEnumerable<BigBattleResultRewardData> RewardsOf(IEnumerable<int> groups) =>
        from id in groups
        from row in MasterData.BigBattleReward.Values
        where row.big_battle_reward_group_id == id
        orderby row.sort_order
        select Reward(row.goods_type_id, row.goods_id, row.amount);

    private static BigBattleResultRewardData Reward(int type, int id, int amount) =>
        new() { goods_type_id = type, goods_id = id, amount = amount };

    /// <summary>
    /// Null for a type without a definition. Pay then lists such goods in reward_data, and Give
    /// heaps them like others that aren't weapons.
    /// </summary>
    private static GoodsTypeKind? KindOf(BigBattleResultRewardData reward) => MasterData.GetGoodsTypeDefine(reward.goods_type_id)?.Kind;
}
