namespace ONYR.Server.Raids;

/// <summary>What an area gives more of in certain hours. A raid keeps the bonuses with which it has set out.</summary>
internal static class RaidBonuses
{
    public static UserBigBattleStageConditionData[] In(int areaId)
    {
        var now = Clock.Now;
        return
        [
            .. from row in ServerTables.Current.RaidBonuses
               let left = now.Date.AddHours(row.end_hour) - now
               where row.big_battle_area_id == areaId && row.week_day == (int)now.DayOfWeek
                   && now.Hour >= row.start_hour && left > TimeSpan.Zero
               select new UserBigBattleStageConditionData
               {
                   big_battle_condition_id = row.big_battle_condition_id,
                   value = row.value,
                   remaining_time = (int)Math.Ceiling(left.TotalMinutes),
               },
        ];
    }

    /// <summary>The bonuses of a raid that sets out now.</summary>
    public static BigBattleConditionData[] For(StageFacts stage) =>
        Array.ConvertAll(In(stage.Row.big_battle_area_id), bonus =>
            new BigBattleConditionData { big_battle_condition_id = bonus.big_battle_condition_id, value = bonus.value });

    /// <summary>Raises an amount or a chance by all bonuses of the kind; those for amounts also name the goods' type.</summary>
    public static int Raise(this BigBattleConditionData[] bonuses, ConditionType kind, int usual, int goodsTypeId = 0)
    {
        var percent = bonuses.Where(bonus => MasterData.BigBattleCondition[bonus.big_battle_condition_id] is var row
            && row.condition_type == (int)kind && row.target_type == goodsTypeId).Sum(bonus => bonus.value);
        return (int)(usual * (100L + percent) / 100);
    }
}
