namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an event that makes groups of enemies leave.</summary>
public sealed class RetreatEventModel : CalledEventModel<RetreatEventData>
{
    protected override ref int CallerId => ref data.uniqueIdOfCaller;
    protected override bool HasArea => data.retreatEventType == RetreatEventType.COLLIDER_TRIGGER;
}
