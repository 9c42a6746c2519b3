/*
 * Moves an enemy's values between its record and the scene, where the transformations are a list
 * on this model and the drop is a separate model that SetData adds from the record.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an enemy. Its drop lives in a model of its own beside it.</summary>
public sealed class EnemyModel : ElementModel<EnemyData>, IDropItemHolder
{
    [Inspected] public List<TransformationData> transformationDataList = [];

    [Inspected(nameof(EnemyData.dropItemProbabilityData))] public bool Drops { get => HasDropModel; set => HasDropModel = value; }

    public List<DropItemProbabilityData> DropItemProbabilityData
    {
        get => data.dropItemProbabilityData;
        set => data.dropItemProbabilityData = value;
    }

    protected override string ObjectName => LevelEditorDefine.GetEnemyModelObjectName(data.resourceName, data.groupId);

    protected override void OnEnabled() => HideComponentsInInspector();

    public override void UpdateData()
    {
        // The drop list is emptied here and filled again by
        // DropItemProbabilityModel.UpdateDependentData, which must therefore run later; an enemy
        // without a drop model keeps an empty list.
        base.UpdateData();
        (data.dropItemProbabilityData, data.transformationDataList) = ([], transformationDataList);
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        AddDropModel(data.dropItemProbabilityData);
        transformationDataList = RecordFields.Copy(data.transformationDataList);
    }
}
