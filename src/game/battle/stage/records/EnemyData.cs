namespace ONYR.Battle.Stage;

/// <summary>An enemy as a stage places it.</summary>
public sealed class EnemyData() : BattleFieldElementDataBase(StageObjectType.ENEMY)
{
    public EnemyClass enemyClass;

    /// <summary>The id of its status in decimal digits.</summary>
    public string resourceName = "";
    public List<DropItemProbabilityData> dropItemProbabilityData = [];

    /// <summary>A behaviour tree in place of its own; 0 for none.</summary>
    public int customAIId;
    public List<TransformationData> transformationDataList = [];

    public EnemyData(string resourceName) : this() => this.resourceName = resourceName;
}

/// <summary>One form that an enemy can take.</summary>
public sealed class TransformationData
{
    public int enemyId;
    public int statusId;
    public TransformationType transformationType;
    public int customAIId;

    public TransformationData() { }

    /// <summary>Templates write these four as a list.</summary>
    public TransformationData(int enemyId, int statusId, TransformationType transformationType, int customAIId = 0) =>
        (this.enemyId, this.statusId, this.transformationType, this.customAIId) = (enemyId, statusId, transformationType, customAIId);
}
