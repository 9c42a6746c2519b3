/*
 * Moves the notice to the last touch, then plays its alpha and scale tweens forwards, waits and
 * plays them backwards. A new call to Show replaces the run in progress.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>A notice that shows for a moment a little above the last touch.</summary>
public sealed class BattleSafetyInformationController : ComponentBase
{
    private Routine? display;

    [Authored] private float DisplayTime { get; set; } = 1;
    [Authored] private TweenAlpha TweenAlpha { get; set; } = null!;
    [Authored] private TweenScale TweenScale { get; set; } = null!;
    [Authored] private ViewportRangeDefine UiViewRange { get; set; } = new() { xMin = 0.3f, xMax = 0.7f, yMin = 0.25f, yMax = 0.75f };

    /// <summary>In pixels of the screen.</summary>
    [Authored] private Vector2 CorrectionPositionY { get; set; } = new(0, 150);

    public void Show()
    {
        if (StageManager.Validation() && StageManager.Instance.GestureController is GestureController gestures)
        {
            // The offset is added in pixels before the division, so on a screen 1500 pixels high
            // the default 150 lifts the notice by 0.1 of the height.
            var touch = (gestures.currentScreenPos + CorrectionPositionY) / GameScreen.Size;
            Transform.Position = HudView.Instance.FromViewport(UiViewRange.Clamp(touch));
        }
        // Otherwise the earlier run would play its reverse tweens in the middle of the new one.
        StopRoutine(display);
        display = StartRoutine(Display());
    }

    private IEnumerator Display()
    {
        TweenAlpha.PlayAnew();
        TweenScale.PlayAnew();
        yield return Wait.Seconds(DisplayTime);
        TweenAlpha.PlayReverse();
        TweenScale.PlayReverse();
    }
}
