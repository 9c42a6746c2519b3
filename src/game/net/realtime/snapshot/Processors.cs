/*
 * Moves each member of a snapshot between the running battle and the BattleData that the
 * processors of one snapshot share as Root. On the way out, a Set method asks the member's manager
 * for its records and stores them in Root. On the way in, BigBattleSyncData parses the text, gives
 * every processor the new Root through SetBattleData, and the Reflect methods then push the values
 * into the managers. The processors keep no records of their own, so Root has to be replaced in
 * all of them together.
 */
namespace ONYR.Data.BigBattle.Sync;

// One processor for each member of a snapshot.

public sealed class StageDataProcessor(BattleData battleData) : BattleDataProcessorBase(BigBattleSyncDataKey.STAGE_DATA, battleData)
{
    /// <summary>
    /// Goes through Root and not through the constructor's parameter, which would still name the
    /// old snapshot after SetBattleData.
    /// </summary>
    public StageData? StageData { get => Root.stageData; set => Root.stageData = value; }

    public void SetStageData() => StageData = StageSynchroManager.Instance.GetStageSyncData();
    public override void DeployData(Hashtable hashTable) => StageData = Read<StageData>(hashTable);
    public override object GetDataForHash() => JsonHelper.Write(StageData);
    public override void ReflectDataToBattle() => StageSynchroManager.Instance.RestoreStage(Root);
    /// <summary>
    /// Describe gets null because this member is one record and no list: it gives the heading
    /// alone, and the record's text follows on the same line, or nothing if it is null.
    /// </summary>
    public override string ToString() => Describe<StageData>(null) + StageData;
}

public sealed class UserDataProcessor(BattleData battleData) : BattleDataProcessorBase(BigBattleSyncDataKey.USER_DATA, battleData)
{
    public UserData[]? UserData { get => Root.userData; set => Root.userData = value; }

    /// <summary>
    /// With nobody in the dictionary this stores an empty array, not null.
    /// </summary>
    public void SetUserData() => UserData =
        [.. BattlePlayerSynchroManager.Instance.SynchroPlayerDataDictionary.Values.Select(member => member.GetSyncData())];
    public override void DeployData(Hashtable hashTable) => UserData = Read<UserData[]>(hashTable);
    /// <summary>
    /// A null member gives the empty text but an empty array gives "[]", so a comparison tells "not
    /// gathered" from "nobody there".
    /// </summary>
    public override object GetDataForHash() => JsonHelper.Write(UserData);
    /// <summary>
    /// The only override of this step among the processors; for the other members it does nothing.
    /// </summary>
    public override void ReflectSynchroData() => BattlePlayerSynchroManager.Instance.ReflectSynchroData(Root);
    public override void ReflectDataToBattle() => BattlePlayerSynchroManager.Instance.Restore(Root);
    public override string ToString() => Describe(UserData);
}

public sealed class EnemyDataProcessor(BattleData battleData) : BattleDataProcessorBase(BigBattleSyncDataKey.ENEMY_DATA, battleData)
{
    public EnemyData[]? EnemyData { get => Root.enemyData; set => Root.enemyData = value; }

    /// <summary>
    /// The array is complete before it is assigned, so if GetSyncData throws for one enemy, the
    /// records from before stay.
    /// </summary>
    public void SetEnemyData() => EnemyData =
        [.. BattleEnemySynchroManager.Instance.SynchroEnemyDictionary.Values.Select(enemy => enemy.enemyController.GetSyncData())];
    public override void DeployData(Hashtable hashTable) => EnemyData = Read<EnemyData[]>(hashTable);
    public override object GetDataForHash() => JsonHelper.Write(EnemyData);
    public override void ReflectDataToBattle() => BattleEnemySynchroManager.Instance.Restore(Root);
    public override string ToString() => Describe(EnemyData);
}

public sealed class GimmickDataProcessor(BattleData battleData) : BattleDataProcessorBase(BigBattleSyncDataKey.GIMMICK_DATA, battleData)
{
    public GimmickData[]? GimmickData { get => Root.gimmickData; set => Root.gimmickData = value; }

    public void SetGimmickData() => GimmickData = StageSynchroManager.Instance.GetGimmickSyncData();
    public override void DeployData(Hashtable hashTable) => GimmickData = Read<GimmickData[]>(hashTable);
    public override object GetDataForHash() => JsonHelper.Write(GimmickData);
    /// <summary>
    /// Comes from the same manager as the stage but is a step of its own, which runs after the
    /// stage, the users and the enemies are back.
    /// </summary>
    public override void ReflectDataToBattle() => StageSynchroManager.Instance.RestoreGimmick(Root);
    public override string ToString() => Describe(GimmickData);
}

public sealed class MissionDataProcessor(BattleData battleData) : BattleDataProcessorBase(BigBattleSyncDataKey.MISSION_DATA, battleData)
{
    public MissionData[]? MissionData { get => Root.missionData; set => Root.missionData = value; }

    public void SetMissionData() => MissionData = MissionManager.Instance.GetSyncData();
    public override void DeployData(Hashtable hashTable) => MissionData = Read<MissionData[]>(hashTable);
    public override object GetDataForHash() => JsonHelper.Write(MissionData);
    /// <summary>
    /// Passes only the member and not Root, so a snapshot without missions hands null to the
    /// manager.
    /// </summary>
    public override void ReflectDataToBattle() => MissionManager.Instance.Restore(MissionData);
    public override string ToString() => Describe(MissionData);
}

public sealed class EventDataProcessor(BattleData battleData) : BattleDataProcessorBase(BigBattleSyncDataKey.EVENT_DATA, battleData)
{
    public EventData[]? EventData { get => Root.eventData; set => Root.eventData = value; }

    public void SetEventData() => EventData = EventSynchroManager.Instance.GetSyncData();
    public override void DeployData(Hashtable hashTable) => EventData = Read<EventData[]>(hashTable);
    public override object GetDataForHash() => JsonHelper.Write(EventData);
    public override void ReflectDataToBattle() => EventSynchroManager.Instance.Restore(Root);
    public override string ToString() => Describe(EventData);
}

public sealed class DropUniqueIdsProcessor(BattleData battleData)
    : BattleDataProcessorBase(BigBattleSyncDataKey.DROP_UNIQUE_IDS, battleData)
{
    public int[]? DropUniqueIds { get => Root.dropUniqueIds; set => Root.dropUniqueIds = value; }

    public void SetDropUniqueIds() => DropUniqueIds = BigBattleDropItemManager.Instance.GetDropItemObjectIds();
    /// <summary>
    /// The table holds the array itself here, not a JSON text as for the other members, hence a
    /// cast instead of Read. The key is cast to int because a boxed enum value does not equal a
    /// boxed int.
    /// </summary>
    public override void DeployData(Hashtable hashTable) => DropUniqueIds = (int[]?)hashTable[(int)MainKey];
    /// <summary>
    /// Gives the array and no text. Equals on arrays compares references, so whoever compares two
    /// of these has to go through the elements.
    /// </summary>
    public override object? GetDataForHash() => DropUniqueIds;
    public override void ReflectDataToBattle() => BigBattleDropItemManager.Instance.Restore(Root);
    /// <summary>
    /// Ids 3 and 7 give the heading, then [3] and [7] on lines of their own; null gives the heading
    /// alone.
    /// </summary>
    public override string ToString() => Describe(DropUniqueIds?.Select(id => $"[{id}]"));
}
