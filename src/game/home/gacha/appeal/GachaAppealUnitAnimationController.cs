/*
 * Moves a unit's picture and texts in three stages: reset, entrance, exit. The entrance fades the
 * root in while the picture and both text blocks slide. The exit fades the root out and carries
 * the picture on from where the entrance left it.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A unit comes in from the right, and leaves to the left.</summary>
public sealed class GachaAppealUnitAnimationController : GachaAppealAnimationBase
{
    [Authored] private TweenPosition ImageMover { get; set; } = null!;

    public override void ResetAnimation()
    {
        // The base halts the shared tweens, and the picture's own mover has to be halted here as
        // well.
        base.ResetAnimation();
        (ImageMover.Enabled, ImageMover.Value) = (false, APPEAL_UNIT_IMAGE_INITIAL_POSITION);
    }

    public override void StartViewIn(Action? onFinishAnimation)
    {
        ResetAnimation();
        // The end of the fade counts as the end of the entrance. The slides report nothing, so
        // they may still be moving then.
        StartTweenAlpha(RootAlpha, APPEAL_PANEL_INITIAL_ALPHA, APPEAL_PANEL_ACTIVE_ALPHA, 0, FadeTime, onFinishAnimation);
        MoveImage(APPEAL_UNIT_IMAGE_INITIAL_POSITION, APPEAL_UNIT_IMAGE_IN_TARGET_POSITION, null);
        SlideIn(RightMover, APPEAL_UNIT_RIGHT_STATUS_INITIAL_POSITION, GACHA_APPEAL_UNIT_STATUS_DELAY, null);
        SlideIn(LeftMover, APPEAL_UNIT_LEFT_STATUS_INITIAL_POSITION, GACHA_APPEAL_UNIT_STATUS_DELAY, null);
    }

    public override void StartViewOut(Action? onFinishAnimation)
    {
        StartTweenAlpha(RootAlpha, APPEAL_PANEL_ACTIVE_ALPHA, APPEAL_PANEL_INITIAL_ALPHA, 0, FadeTime, null);
        // Here the picture's move reports the end, not the fade.
        MoveImage(APPEAL_UNIT_IMAGE_IN_TARGET_POSITION, APPEAL_UNIT_IMAGE_OUT_TARGET_POSITION, onFinishAnimation);
    }

    private void MoveImage(Vector3 from, Vector3 to, Action? onFinish) =>
        StartTweenPosition(ImageMover, from, to, APPEAL_UNIT_IMAGE_MOVE_DELAY, APPEAL_UNIT_IMAGE_MOVE_DURATION, onFinish, Curve.InOut);
}
