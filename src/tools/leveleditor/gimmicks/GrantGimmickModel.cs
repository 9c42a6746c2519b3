/*
 * Passes a box's drops from its record to a separate drop model on loading, and empties the
 * record's list on saving.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a box. Its drop lives in a model of its own beside it.</summary>
public sealed class GrantGimmickModel : GimmickModel<GrantGimmickData>, IDropItemHolder
{
    [Inspected(nameof(GrantGimmickData.dropItemProbabilityData))] public bool Drops { get => HasDropModel; set => HasDropModel = value; }

    public List<DropItemProbabilityData> DropItemProbabilityData
    {
        get => data.dropItemProbabilityData;
        set => data.dropItemProbabilityData = value;
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        AddDropModel(data.dropItemProbabilityData);
    }

    public override void UpdateData()
    {
        base.UpdateData();
        // From here the record has no drops until they are written again through
        // DropItemProbabilityData. The former list is replaced, not cleared, so other holders of
        // it keep its entries.
        data.dropItemProbabilityData = [];
    }

    public override string[] GetResouceNameArray() => [.. MeshMaterials().Select(material => material.Name), data.resourceName];
}
