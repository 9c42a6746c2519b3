namespace ONYR.UI.Scenes.Novel;

/// <summary>A tween that takes the target of a zoom back to its size and its place on its layer.</summary>
public sealed class NovelOnyrEffectDataCameraZoomOff(NovelOnyrCustomCameraZoomOff command, CameraZoomEffectType type, Vector2 layerCentre)
    : CameraZoomEffectData(command, type, type switch
    {
        CameraZoomEffectType.TARGET_SCALE or CameraZoomEffectType.BG_SCALE => Vector2.One,
        CameraZoomEffectType.TARGET_MOVE => layerCentre + new Vector2(command.TargetCenterX ?? 0, command.TargetCenterY ?? 0),
        _ => Vector2.Zero,
    });
