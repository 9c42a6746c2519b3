/*
 * Gives the featured views their common tweens: a fade of the root panel and a slide for the texts
 * on each side. A subclass builds its entrance from SlideIn and the StartTween methods, which all
 * end in Start. The state lies in the tweeners and the panel, so ResetAnimation has to put them
 * back before an entrance can run again.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>How a featured item comes and goes: it fades as a whole, and its texts slide in from both sides.</summary>
public abstract class GachaAppealAnimationBase : ComponentBase
{
    protected const float FadeTime = GACHA_APPEAL_VIEW_ALPHA_ANIMATION_DURATION;

    [Authored] protected Panel RootPanel { get; set; } = null!;
    [Authored] protected TweenAlpha RootAlpha { get; set; } = null!;
    [Authored] protected TweenPosition RightMover { get; set; } = null!;
    [Authored] protected TweenPosition LeftMover { get; set; } = null!;

    protected override void Created() => ResetAnimation();

    /// <summary>
    /// Runs from Created too, so an override is called there and needs its authored parts by then.
    /// The tweens are switched off before the start values are written, or a running one could
    /// overwrite them.
    /// </summary>
    public virtual void ResetAnimation()
    {
        RootAlpha.Enabled = RightMover.Enabled = LeftMover.Enabled = false;
        RootPanel.Alpha = APPEAL_PANEL_INITIAL_ALPHA;
        RightMover.Value = LeftMover.Value = APPEAL_STATUS_OUT_POSITION;
    }

    /// <summary>
    /// An override has to hand the callback to exactly one tween, because the rotation of featured
    /// items waits until it is called.
    /// </summary>
    public abstract void StartViewIn(Action? onFinishAnimation);
    public abstract void StartViewOut(Action? onFinishAnimation);

    public static void StartTweenAlpha(
        TweenAlpha tweener, float from, float to, float delay, float duration, Action? onFinish, Curve? curve = null) =>
        Start(tweener, from, to, delay, duration, onFinish, curve);

    public static void StartTweenPosition(
        TweenPosition tweener, Vector3 from, Vector3 to, float delay, float duration, Action? onFinish, Curve? curve = null) =>
        Start(tweener, from, to, delay, duration, onFinish, curve);

    public static void StartTweenScale(
        TweenScale tweener, Vector3 from, Vector3 to, float delay, float duration, Action? onFinish, Curve? curve = null) =>
        Start(tweener, from, to, delay, duration, onFinish, curve);

    protected static void SlideIn(TweenPosition mover, Vector3 from, float delay, Action? onFinish) => StartTweenPosition(
        mover, from, APPEAL_UNIT_STATUS_TARGET_POSITION, delay, GACHA_APPEAL_VIEW_SLIDE_ANIMATION_DURATION, onFinish, Curve.InOut);

    /// <summary>
    /// A null curve leaves the tweener's present one in place, so a curve set by an earlier run
    /// stays in use.
    /// </summary>
    private static void Start<T>(Tween<T> tweener, T from, T to, float delay, float duration, Action? onFinish, Curve? curve)
    {
        if (curve is not null) tweener.Curve = curve;
        tweener.Run(from, to, delay, duration, onFinish);
    }
}
