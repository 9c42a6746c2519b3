/*
 * Opens the challenge tabs on the wanted one and releases them on closing, leaving the work to
 * ChallengeTopController.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

public sealed class ChallengeTopScreenParameter : ChallengeScreenBaseParameter
{
    public ChallengeConst.OperationType startTab { get; set; } = ChallengeConst.OperationType.DAILY;
}

/// <summary>The player's challenges on four tabs: lasting, daily, weekly, and those of events.</summary>
public sealed class ChallengeTopScreen : ChallengeScreenBase<ChallengeTopScreenParameter>
{
    [Authored] private ChallengeTopController ChallengeTopCtrl { get; set; } = null!;

    /// <summary>
    /// Asked of the controller at each access, since the view changes with the tab; null while none
    /// is active.
    /// </summary>
    protected override InfomationSwitchAnimationController? AnimationCtrl =>
        ChallengeTopCtrl.ActiveView is ChallengeViewBase view ? view.AnimationCtrl : null;

    /// <summary>
    /// Without a parameter of this kind a new one stands in, so the daily tab opens.
    /// </summary>
    protected override Task OnChallengeScreenActive(ChallengeTopScreenParameter? parameter) =>
        ChallengeTopCtrl.SetupAsync((parameter ?? new()).startTab);

    protected override Task OnChallengeScreenInactive(ChallengeTopScreenParameter? parameter) => ChallengeTopCtrl.ReleaseAsync();
}
