namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a place on which a player starts.</summary>
public sealed class PlayerSetPositionModel : ElementModel<PlayerSetPositionData>
{
    protected override string ObjectName => LevelEditorDefine.GetPlayerSetPositionModelObjectName(data.groupIndex);

    protected override void OnEnabled() => HideComponentsInInspector();
}
