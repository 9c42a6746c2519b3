namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a place on which attacks can put their shots.</summary>
public sealed class OccurSetPositionModel : ElementModel<OccurSetPositionData>
{
    protected override string ObjectName => LevelEditorDefine.GetOccurSetPositionModelObjectName(data.groupIndex);

    protected override void OnEnabled() => HideComponentsInInspector();
}
