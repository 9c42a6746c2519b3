/*
 * Starts the brush after the caller's wait and the two roots RootWait later, all in one call, with
 * the order coming from the delays alone.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A brush draws the header, and what stands on it slides down.</summary>
public sealed class HeaderFirstProduction : FirstProductionBase
{
    [Authored] private TweenFill BrushTween { get; set; } = null!;
    [Authored] private TweenPosition CenterRootTween { get; set; } = null!;
    [Authored] private TweenPosition RightRootTween { get; set; } = null!;
    [Authored] private float RootStartPositionY { get; set; }
    [Authored] private Curve RootAnimationCurve { get; set; } = Curve.Linear;
    [Authored] private float RootDuration { get; set; }

    /// <summary>Seconds from the brush's start until the rest follows.</summary>
    [Authored] private float RootWait { get; set; }

    protected override void PlayFirstProduction(float wait)
    {
        BrushTween.Delay = wait;
        PlayTween(BrushTween, isForward: true);
        // With a wait of 0.5 and a RootWait of 0.3 the brush is delayed by 0.5 and both roots by
        // 0.8. They travel at x 0 and end at the origin, so an offset belongs on their children.
        foreach (var root in (TweenPosition[])[CenterRootTween, RightRootTween])
        {
            (root.From, root.To) = (new(0, RootStartPositionY, 0), Vector3.Zero);
            (root.Curve, root.Duration, root.Delay) = (RootAnimationCurve, RootDuration, RootWait + wait);
            PlayTween(root, isForward: true);
        }
    }
}
