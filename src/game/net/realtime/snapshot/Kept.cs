/*
 * Hands out the members of the current snapshot, null while neither gathered nor read, and logs
 * the text of every processor, one after the other.
 */
namespace ONYR.Data.BigBattle.Sync;

public partial class BigBattleSyncData
{
    public EnemyData[]? GetEnemyData() => battleData.enemyData;
    public GimmickData[]? GetGimmickData() => battleData.gimmickData;
    public MissionData[]? GetMissionData() => battleData.missionData;
    public EventData[]? GetEventData() => battleData.eventData;
    public int[]? GetDropUniqueIds() => battleData.dropUniqueIds;
    public void Log() => Debug.Log(string.Join<BattleDataProcessorBase>('\n', processorList));
}
