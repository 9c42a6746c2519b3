/*
 * Decides from the master tables whether a stage is fought in rooms and may be entered now.
 * ForRooms finds the row that the other checks take, and the period comes from the stage's area.
 */
namespace ONYR.Server.Raids;

/// <summary>Which stages a player may enter.</summary>
public static class RaidStages
{
    /// <summary>Null for a stage that doesn't exist or isn't fought in a room.</summary>
    public static MasterBigBattleStageData? ForRooms(int stageId) =>
        MasterData.BigBattleStage.TryGetValue(stageId, out var stage) && AreaOf(stage).type == (int)BigBattleMenuConst.AreaType.NORMAL
            ? stage : null;

    public static bool IsInPeriod(MasterBigBattleStageData stage) =>
        AreaOf(stage) is var area && new Period(area.start_time, area.end_time).IsNow;

    /// <summary>
    /// The rank must satisfy both the stage's condition and its area's. Serving developers waives
    /// the ranks, but not the period.
    /// </summary>
    public static bool IsOpen(MasterBigBattleStageData stage, int rank) =>
        IsInPeriod(stage)
        && (Developers.AreServed || Reaches(rank, stage.open_condition_id) && Reaches(rank, AreaOf(stage).open_condition_id));

    /// <summary>
    /// Condition 0 asks for nothing. With a value of 10, rank 10 is enough and 9 is not.
    /// </summary>
    private static bool Reaches(int rank, int conditionId) => conditionId == 0 || rank >= MasterData.OpenCondition[conditionId].value;

    private static MasterBigBattleAreaData AreaOf(MasterBigBattleStageData stage) => MasterData.BigBattleArea[stage.big_battle_area_id];
}
