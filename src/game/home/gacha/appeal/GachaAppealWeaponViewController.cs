/*
 * Runs two weapon displays as one featured item. Setup loads the upper and then the lower one in a
 * single routine and reports once. The entrance and the exit start on both together, but only the
 * lower one reports the end. The detail buttons are open only between those two animations.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Two featured weapons, one above the other.</summary>
public sealed class GachaAppealWeaponViewController : GachaAppealItemViewBase
{
    private Routine? setupRoutine;

    [Authored] private GachaAppealWeaponDisplay TopView { get; set; } = null!;
    [Authored] private GachaAppealWeaponDisplay BottomView { get; set; } = null!;

    /// <summary>The template that holds a weapon's picture.</summary>
    public SceneObject? EffectResource { get; set; }

    /// <summary>
    /// Puts both panels at the start of their entrance and closes the buttons, whatever was on show
    /// before.
    /// </summary>
    public void InitializeActive()
    {
        TopView.AnimationCtrl.ResetAnimation();
        BottomView.AnimationCtrl.ResetAnimation();
        EnableDetailButtons(false);
    }

    public override void Setup(GachaAppealItem appealItem, PagerDragScrollView pagerDragView, Action onSetupComplete)
    {
        // All pairs are whole at present.
        (TopView.IsActive, BottomView.IsActive) = (appealItem.ItemId1 != 0, appealItem.ItemId2 != 0);
        // Kept so that Release can stop a load halfway through.
        setupRoutine = StartRoutine(new Task(Load()).OnComplete(_ => onSetupComplete()));

        // The displays are set up one after the other, so the lower one isn't touched until the
        // upper one's pictures are done. An id of 0 leaves its display hidden and skips it.
        IEnumerator Load()
        {
            if (TopView.IsActive) yield return TopView.Setup(appealItem.ItemId1, pagerDragView, EffectResource, AppealWeaponViewType.TOP);
            if (BottomView.IsActive)
                yield return BottomView.Setup(appealItem.ItemId2, pagerDragView, EffectResource, AppealWeaponViewType.BOTTOM);
        }
    }

    public override IEnumerable<string> PackagesOf(GachaAppealItem item) =>
        new[] { item.ItemId1, item.ItemId2 }.Select(ImageResourceSetting.Weapon.GetWeaponDetailTextureName);

    public override void ViewIn(Action onFinishAnimation)
    {
        TopView.AnimationCtrl.StartViewIn(null);
        // Both panels use the same delays and durations, so the end of the lower one stands for
        // both.
        BottomView.AnimationCtrl.StartViewIn(() =>
        {
            EnableDetailButtons(true);
            onFinishAnimation();
        });
    }

    public override void ViewOut(Action onFinishAnimation)
    {
        // Closed before the fade, so that a tap can't open details of a weapon that is leaving.
        EnableDetailButtons(false);
        TopView.AnimationCtrl.StartViewOut(null);
        BottomView.AnimationCtrl.StartViewOut(onFinishAnimation);
    }

    private void EnableDetailButtons(bool enable)
    {
        TopView.EnableDetailButton(enable);
        BottomView.EnableDetailButton(enable);
    }

    public override void Release()
    {
        // Stopped first, or the routine could go on to fill the lower display after it was
        // released.
        setupRoutine?.Stop();
        TopView.Release();
        BottomView.Release();
    }
}
