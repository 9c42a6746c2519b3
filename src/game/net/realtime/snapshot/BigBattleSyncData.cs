using System.Text.Json;

namespace ONYR.Data.BigBattle.Sync;

/// <summary>One snapshot, with the processors that gather its members from the running battle and put them back.</summary>
public sealed partial class BigBattleSyncData
{
    private readonly BattleDataProcessorBase[] processorList;
    private BattleData battleData = new();

    /// <summary>The stage comes first: everything else is put back on its field.</summary>
    public BigBattleSyncData() => processorList =
    [
        new StageDataProcessor(battleData), new UserDataProcessor(battleData), new EnemyDataProcessor(battleData),
        new GimmickDataProcessor(battleData), new MissionDataProcessor(battleData), new EventDataProcessor(battleData),
        new DropUniqueIdsProcessor(battleData),
    ];

    public void SetUserData() => Processor<UserDataProcessor>().SetUserData();
    public void SetEnemyData() => Processor<EnemyDataProcessor>().SetEnemyData();
    public void SetGimmickData() => Processor<GimmickDataProcessor>().SetGimmickData();
    public void SetMissionData() => Processor<MissionDataProcessor>().SetMissionData();
    public void SetEventData() => Processor<EventDataProcessor>().SetEventData();
    public void SetDropUniqueIds() => Processor<DropUniqueIdsProcessor>().SetDropUniqueIds();
    public void SetStageData() => Processor<StageDataProcessor>().SetStageData();

    public UserData[]? GetUserData() => battleData.userData;
    public StageData? GetStageData() => battleData.stageData;

    public string GetJson() => JsonHelper.Write(battleData);

    /// <summary>Takes the place of what was there.</summary>
    /// <exception cref="JsonException">The text is malformed; nothing has changed.</exception>
    public void DeployJson(string? battleDataJson)
    {
        if (battleDataJson is null) return;
        var read = JsonHelper.Read<BattleData>(battleDataJson);
        if (HasGaps(read)) throw new JsonException("A list of the snapshot has an empty place.");
        battleData = read;
        foreach (var processor in processorList) processor.SetBattleData(read);
    }

    private static bool HasGaps(BattleData data) =>
        new object?[]?[] { data.userData, data.enemyData, data.gimmickData, data.missionData, data.eventData }.Any(HasGap)
        || data.userData?.Any(user => HasGap(user.statusData)) == true || data.enemyData?.Any(enemy => HasGap(enemy.statusData)) == true;

    private static bool HasGap(object?[]? records) => records is not null && Array.IndexOf(records, null) >= 0;

    /// <summary>Hands the members' values to those who keep them in step; the characters stay as they are.</summary>
    public void ReflectSynchroData()
    {
        foreach (var processor in processorList) processor.ReflectSynchroData();
    }

    /// <summary>Makes the running battle look like the snapshot.</summary>
    public void ReflectDataToBattle()
    {
        foreach (var processor in processorList) processor.ReflectDataToBattle();
    }

    private T Processor<T>() => processorList.OfType<T>().First();
}
