namespace ONYR.UI.Scenes.Novel;

/// <summary>A tween that brings the chosen point of the target to the middle of the view.</summary>
public sealed class NovelOnyrEffectDataCameraZoom(NovelOnyrCustomCameraZoom command, CameraZoomEffectType type)
    : CameraZoomEffectData(command, type, Value(type, command.ZoomValue, command.XValue, command.YValue))
{
    private const float BG_SCALE = 1.1f;

    /// <summary>How high the middle of the view lies above that of the screen: below it people speak.</summary>
    private const float DRAW_AREA_CENTER_Y = 250;

    private static Vector2 Value(CameraZoomEffectType type, float zoom, float x, float y) => type switch
    {
        CameraZoomEffectType.TARGET_SCALE => new(zoom),
        // What keeps the point in its place while the target grows, and from there the way to the middle.
        CameraZoomEffectType.TARGET_MOVE => new(x - zoom * x - x, y - zoom * y - y + DRAW_AREA_CENTER_Y),
        CameraZoomEffectType.BG_SCALE => new(zoom > 1 ? BG_SCALE : 1),
        _ => Vector2.Zero,
    };
}
