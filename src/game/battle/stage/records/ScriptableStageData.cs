namespace ONYR.Battle.Stage;

/// <summary>A stage as its package holds it.</summary>
public sealed class ScriptableStageData : Asset
{
    public int id;
    public StageType stageType;

    /// <summary>The start points on which the players begin.</summary>
    public int firstSetPositionGroup;

    /// <summary>Another stage whose fields' contents are added to this one's; empty for none.</summary>
    public string baseDataName = "";
    public string introDataName = "";
    public WinOrLoseConditionData winOrLoseConditionData = new();
    public List<BattleFieldData> battleFieldDataList = [];

    /// <summary>The events that belong to no battle field.</summary>
    public EventDataGroup eventDataGroup = new();
    public int uniqueId;
    public Vector3 position;
    public Quaternion rotation;
    public Vector3 scale;

    /// <summary>A copy with records of its own, which may be changed.</summary>
    public ScriptableStageData Copy() => RecordFields.Copy(this);
}
