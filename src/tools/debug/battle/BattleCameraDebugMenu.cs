/*
 * Draws a slider for the battle camera's default zoom. OnDebugGUI opens the window only when the
 * camera controller passes its validation, and otherwise logs a warning. DrawZoom is the window's
 * callback and works on the controller's instance directly, so no zoom value is kept here.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Zooms the fight's camera.</summary>
public sealed class BattleCameraDebugMenu : DebugMenuItem
{
    public enum WindowId { ZOOM_DEBUG = 0 }

    private static readonly Rect ZOOM_DEBUG_WINDOW_BASE_RECT = new(5, 190, 0, 0);
    private static readonly Vector2 CAMERA_ZOOM_LABE_SIZE = new(200, 20), SPACE_LABEL_SIZE = new(235, 20);
    private static readonly Vector2 SLIDER_SIZE = new(610, 20), SLIDER_THUMB_SIZE = new(40, 20);

    /// <summary>
    /// Both start as null and go to the slider by reference, so that what it puts there lasts until
    /// the next drawing.
    /// </summary>
    private GUIStyle? sliderStyle, thumbStyle;

    public override float Veil => 0;
    public static MainCameraSettings CameraSettings => BattleMainCameraController.Instance.cameraSettings;

    public override void OnDebugGUI()
    {
        if (BattleMainCameraController.Validation()) GUIHelper.Window("", (int)WindowId.ZOOM_DEBUG, ZOOM_DEBUG_WINDOW_BASE_RECT, DrawZoom);
        else Debug.LogWarning("カメラが見つかりません");
    }

    private void DrawZoom(int windowId)
    {
        using (GUI.Horizontal())
        {
            GUIHelper.Label("", SPACE_LABEL_SIZE);
            GUIHelper.Label("カメラのズーム値", CAMERA_ZOOM_LABE_SIZE);
        }
        var camera = BattleMainCameraController.Instance;
        // The slider takes the current zoom and returns the new one, which is written back at each
        // drawing, within the camera settings' manual limits.
        camera.DefaultZoom = GUIHelper.HorizontalSlider(camera.DefaultZoom, CameraSettings.ManualZoomMin, CameraSettings.ManualZoomMax,
            SLIDER_SIZE, SLIDER_THUMB_SIZE, ref sliderStyle, ref thumbStyle);
    }
}
