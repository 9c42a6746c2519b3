namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an event that shows groups. All their members are saved as hidden.</summary>
public sealed class AppearEventModel : CalledEventModel<AppearEventData>
{
    protected override ref int CallerId => ref data.uniqueIdOfCaller;
    protected override bool HasArea => data.appearEventType == AppearEventType.COLLIDER_TRIGGER;

    public override void UpdateDependentData()
    {
        foreach (var record in RecordsIn(data.appearanceGroupIds)) record.isAppearanceObject = true;
        base.UpdateDependentData();
    }
}
