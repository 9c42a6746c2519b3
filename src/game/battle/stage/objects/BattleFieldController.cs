namespace ONYR.Battle.Stage;

/// <summary>The root object of a battle field: hiding it hides all that stands there.</summary>
public sealed class BattleFieldController : ObjectController
{
    public BattleFieldData? battleFieldData;

    [Authored] public BattleFieldElementParents Parents { get; set; } = new();

    public override ObjectDataBase? objectBaseData { get => battleFieldData; set => battleFieldData = value as BattleFieldData; }
}

/// <summary>Where each kind of element hangs below its field.</summary>
public sealed class BattleFieldElementParents
{
    [Authored] public SceneObject? terrain { get; set; }
    [Authored] public SceneObject? battleFieldObject { get; set; }
    [Authored] public SceneObject? gimmick { get; set; }
    [Authored] public SceneObject? collider { get; set; }
    [Authored] public SceneObject? enemy { get; set; }
}
