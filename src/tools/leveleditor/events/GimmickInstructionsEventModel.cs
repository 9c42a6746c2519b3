/*
 * Marks the gimmicks of the named groups as instructed when saving, and leaves the caller to its
 * base class.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an event that instructs groups of gimmicks.</summary>
public sealed class GimmickInstructionsEventModel : CalledEventModel<GimmickInstructionsEventData>
{
    protected override ref int CallerId => ref data.uniqueIdOfCaller;
    protected override bool HasArea => data.gimmickInstructionsEventType == GimmickInstructionsEventType.COLLIDER_TRIGGER;

    public override void UpdateDependentData()
    {
        // Members of the groups that aren't instructed gimmicks are left alone.
        foreach (var record in RecordsIn(data.gimmickGroupIds).OfType<InstructedGimmickDataBase>()) record.isInstructionsObject = true;
        var orders = data.gimmickInstructionsTypeArray ??= [];
        // Contradicting orders only bring a warning; both stay in the record.
        if (orders.Contains(GimmickInstructionsType.ACTIVE) && orders.Contains(GimmickInstructionsType.INACTIVE))
            PassLog.Warning("ギミック命令イベントの命令タイプの設定が矛盾しています！", this);
        base.UpdateDependentData();
    }
}
