namespace ONYR.Battle.Stage;

/// <summary>One area of a stage, with all that is placed on it.</summary>
public sealed class BattleFieldData : ObjectDataBase
{
    /// <summary>The field's key everywhere; not its place in the stage's list.</summary>
    public int index;
    public int waveNumber;
    public string battleFieldName = "";
    public string bgmName = "";
    public LightingType lightingType;
    public EnvironmentType[] environmentTypeArray = [];
    public MissionData missionData = new();
    public RangeData battleRange = new();
    public RangeData cameraRange = new();
    public RangeData fieldRange = new();
    public List<EnemyData> enemyDataList = [];
    public List<BattleFieldObjectData> battleFieldObjectDataList = [];
    public GimmickDataGroup gimmickDataGroup = new();
    public List<ColliderData> colliderDataList = [];

    /// <summary>The first one names the group of them all.</summary>
    public List<PlayerSetPositionData> playerSetPositionDataList = [];
    public List<OccurSetPositionData> occurSetPositionDataList = [];
    public List<TerrainObjectData> terrainDataList = [];
    public EventDataGroup eventDataGroup = new();

    /// <summary>Gathered by the level editor.</summary>
    public List<string> resourceNameList = [];

    public BattleFieldData() { }

    public BattleFieldData(int index, string battleFieldName) => (this.index, this.battleFieldName) = (index, battleFieldName);

    /// <summary>All that is placed on the field, kind by kind.</summary>
    public List<BattleFieldElementDataBase> Elements() =>
    [
        .. enemyDataList, .. battleFieldObjectDataList, .. StageDataUtility.GetAllGimmickData(gimmickDataGroup), .. colliderDataList,
        .. playerSetPositionDataList, .. occurSetPositionDataList, .. terrainDataList, .. StageDataUtility.GetAllEventData(eventDataGroup),
    ];

    public void CombineBaseData(BattleFieldData baseData)
    {
        enemyDataList.AddRange(baseData.enemyDataList);
        battleFieldObjectDataList.AddRange(baseData.battleFieldObjectDataList);
        StageDataUtility.AddRangeDataToGroup(gimmickDataGroup, baseData.gimmickDataGroup);
        colliderDataList.AddRange(baseData.colliderDataList);
        playerSetPositionDataList.AddRange(baseData.playerSetPositionDataList);
        occurSetPositionDataList.AddRange(baseData.occurSetPositionDataList);
        terrainDataList.AddRange(baseData.terrainDataList);
        StageDataUtility.AddRangeDataToGroup(eventDataGroup, baseData.eventDataGroup);
    }
}
