/*
 * Gives its drop record the id of the model on the same scene object, and makes it the only entry
 * in that model's list.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>What the enemy or the box beside it may drop.</summary>
public sealed class DropItemProbabilityModel : LevelComponentModelBase, ICSVDataHolder
{
    public DropItemProbabilityData? data = new();

    /// <summary>
    /// A record of another type leaves data null, and UpdateDependentData then does nothing.
    /// </summary>
    public override ILevelDataBase? baseData { get => data; set => data = value as DropItemProbabilityData; }

    public ILevelDataBase?[] GetData() => [baseData];

    public override void UpdateDependentData()
    {
        var owner = GetComponent<ObjectModelBase>();
        if (!owner.Exists() || data is null) return;
        data.dropItemObjectId = owner.UniqueId;
        if (owner is IDropItemHolder holder) holder.DropItemProbabilityData = [data];
        else PassLog.Info("未対応のモデルに付与している可能性があります．", this);
    }
}
