namespace ONYR.UI.Scenes.Novel;

/// <summary>One of the three tweens of a zoom.</summary>
public abstract class CameraZoomEffectData(CameraZoomCommand command, CameraZoomEffectType type, Vector2 value) : StoryTween(
    command.Row,
    type == CameraZoomEffectType.BG_SCALE ? StoryStage.BackgroundLayerName : command.TargetName,
    type switch
    {
        CameraZoomEffectType.TARGET_SCALE or CameraZoomEffectType.BG_SCALE => "ScaleTo",
        CameraZoomEffectType.TARGET_MOVE => "MoveTo",
        _ => "",
    },
    ArgumentText(command.ZoomTime, value));
