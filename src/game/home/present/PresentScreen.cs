/*
 * Ties the present box to the screen's life and lends its input block to the list while a receipt
 * runs.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

public sealed class PresentScreenParameter : MyroomScreenParameter;

/// <summary>The present box, where rewards wait until the player takes them.</summary>
public sealed class PresentScreen : GroundedScreenBase
{
    [Authored] private PresentScreenController Controller { get; set; } = null!;

    protected override InfomationSwitchAnimationController? AnimationCtrl => Controller.ScrollController.AnimationCtrl;

    /// <summary>
    /// The list calls this in pairs, true and then false, even when a receipt ends early.
    /// </summary>
    public void OnSetActiveScreenInputBlock(bool isActive)
    {
        if (isActive) EnableInputBlock();
        else DisableInputBlock();
    }

    protected override Task SetupAsync(ScreenParameter? parameter)
    {
        Controller.ScrollController.OnSetActiveScreenInputBlock = OnSetActiveScreenInputBlock;
        return Controller.SetupAsync();
    }

    /// <summary>
    /// The changed lists are fetched first, and the box is released only when that task has ended.
    /// </summary>
    protected override Task ReleaseAsync(ScreenParameter? parameter) => Controller.UpdateClientGoods().OnEnd(Controller.Release);
}
