namespace ONYR.Server.Raids;

/// <summary>A player's latest training or tutorial. A new start replaces it.</summary>
[Stored("SoloRaid")]
public sealed class SoloRaid
{
    public int StageId { get; set; }
    public DateTimeOffset StartedAt { get; set; } = Clock.UtcNow;
    public RaidState State { get; set; } = RaidState.Running;
    public StartBigBattleResponseData.BigBattleStartDropData[] Drops { get; set; } = [];
    public BigBattleConditionData[] Bonuses { get; set; } = [];

    /// <summary>The result of the last one that was won is kept under this id.</summary>
    public static string ResultId(int stageId) => $"alone {stageId}";
}
