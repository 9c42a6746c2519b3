namespace ONYR.UI.Scenes.Novel;

/// <summary>"CameraZoom": name, seconds, scale, and the point of the picture that comes to the middle of the view.</summary>
public sealed class NovelOnyrCustomCameraZoom : CameraZoomCommand
{
    public NovelOnyrCustomCameraZoom(StoryRow row) : base(row) => (TargetName, ZoomTime) = (row["Arg1"], row.Number("Arg2", 0));

    public float ZoomValue => Row.Number("Arg3", 1);
    public float XValue => Row.Number("Arg4", 0);
    public float YValue => Row.Number("Arg5", 0);

    protected override StoryTween EffectData(CameraZoomEffectType type, StoryMotion target) =>
        new NovelOnyrEffectDataCameraZoom(this, type);
}
