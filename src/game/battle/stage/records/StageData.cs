namespace ONYR.Battle.Stage;

/// <summary>The root record of a running stage.</summary>
public sealed class StageData : ObjectDataBase
{
    public int id;
    public StageType stageType = StageType.BIG_BATTLE;
    public int firstSetPositionGroup;
    public string baseDataName = "";
    public string introDataName = "";
    public WinOrLoseConditionData winOrLoseConditionData = new();
    public List<BattleFieldData> battleFieldDataList = [];
    public EventDataGroup eventDataGroup = new();

    public StageData() { }

    public StageData(int id) => this.id = id;

    /// <summary>Shares its records with the asset: give it a copy.</summary>
    public StageData(ScriptableStageData asset)
    {
        (id, stageType, firstSetPositionGroup) = (asset.id, asset.stageType, asset.firstSetPositionGroup);
        (baseDataName, introDataName) = (asset.baseDataName, asset.introDataName);
        (winOrLoseConditionData, battleFieldDataList) = (asset.winOrLoseConditionData, asset.battleFieldDataList);
        eventDataGroup = asset.eventDataGroup;
        (uniqueId, position, rotation, scale) = (asset.uniqueId, asset.position, asset.rotation, asset.scale);
    }

    /// <summary>Adds the base's events and field contents behind this stage's own. Fields that only the base has are left out.</summary>
    public void CombineBaseData(StageData baseData)
    {
        StageDataUtility.AddRangeDataToGroup(eventDataGroup, baseData.eventDataGroup);
        foreach (var field in battleFieldDataList)
            if (baseData.battleFieldDataList.SingleOrDefault(other => other.index == field.index) is { } baseField)
                field.CombineBaseData(baseField);
        if (string.IsNullOrEmpty(introDataName)) introDataName = baseData.introDataName;
    }
}
