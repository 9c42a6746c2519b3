/*
 * Animates one of two weapon panels. The entrance shows the root at once and fades and scales the
 * picture inside it, with the texts following after a delay; the exit fades the root as a whole.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A weapon drops into place. The texts of the upper one come from the other sides than those of the lower one.</summary>
public sealed class GachaAppealWeaponAnimationController : GachaAppealAnimationBase
{
    [Authored] private AppealWeaponViewType ViewType { get; set; }
    [Authored] private TweenAlpha ImageAlpha { get; set; } = null!;

    /// <summary>
    /// Set by the weapon's display once the picture's object exists. Without it the picture only
    /// fades in.
    /// </summary>
    public TweenScale? ImageScale { private get; set; }

    public override void StartViewIn(Action? onFinishAnimation)
    {
        ResetAnimation();
        // Has to follow the reset, which leaves the root at its initial alpha and would keep the
        // picture's own fade from showing.
        RootPanel.Alpha = APPEAL_PANEL_ACTIVE_ALPHA;
        StartTweenAlpha(ImageAlpha, APPEAL_IMAGE_INITIAL_ALPHA, APPEAL_PANEL_ACTIVE_ALPHA, 0, FadeTime, null);
        if (ImageScale.Exists())
            StartTweenScale(ImageScale, APPEAL_IMAGE_INITIAL_SCALE, APPEAL_IMAGE_TARGET_SCALE, 0, FadeTime, null, Curve.InOut);
        // Turns the start positions round for the upper weapon: a start at x = 300 would become
        // -300.
        var side = ViewType == AppealWeaponViewType.TOP ? -1 : 1;
        SlideIn(RightMover, APPEAL_WEAPON_RIGHT_STATUS_INITIAL_POSITION * side, GACHA_APPEAL_WEAPON_STATUS_DELAY, null);
        SlideIn(LeftMover, APPEAL_WEAPON_LEFT_STATUS_INITIAL_POSITION * side, GACHA_APPEAL_WEAPON_STATUS_DELAY, onFinishAnimation);
    }

    public override void StartViewOut(Action? onFinishAnimation) =>
        StartTweenAlpha(RootAlpha, APPEAL_PANEL_ACTIVE_ALPHA, APPEAL_PANEL_INITIAL_ALPHA, 0, FadeTime, onFinishAnimation);
}
