namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that takes the party to another field.</summary>
public sealed class MoveBattleFieldEventModel : CalledEventModel<MoveBattleFieldEventData>
{
    protected override ref int CallerId => ref data.uniqueIdOfCaller;
    protected override bool HasArea => true;

    public override void UpdateDependentData()
    {
        data.uniqueIdOfCaller = GetUniqueIdOfModel(caller);
        base.UpdateDependentData();
    }
}
