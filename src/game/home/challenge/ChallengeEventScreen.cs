/*
 * Shows one event's challenges through its view. On opening, the event's id goes into the view
 * before the set-up task is asked for; on closing, the view's release task is handed back.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

public sealed class ChallengeEventScreenParameter : ChallengeScreenBaseParameter
{
    public int eventId { get; set; }
}

/// <summary>The challenges of one event, under its banner.</summary>
public sealed class ChallengeEventScreen : ChallengeScreenBase<ChallengeEventScreenParameter>
{
    [Authored] private EventChallengeView ChallengeView { get; set; } = null!;

    protected override InfomationSwitchAnimationController? AnimationCtrl => ChallengeView.AnimationCtrl;

    /// <summary>
    /// Names the event tab, because the top screen would otherwise open on its default, the daily
    /// one.
    /// </summary>
    [Callable]
    public override void OnClickBackButton() =>
        NavigationHelper.GoBackScreen(new ChallengeTopScreenParameter { startTab = ChallengeConst.OperationType.EVENT });

    protected override Task OnChallengeScreenActive(ChallengeEventScreenParameter? parameter)
    {
        // Without a parameter of this kind the view keeps the id it has.
        if (parameter is not null) ChallengeView.SetEventId(parameter.eventId);
        return ChallengeView.SetupTask();
    }

    protected override Task OnChallengeScreenInactive(ChallengeEventScreenParameter? parameter) => ChallengeView.ReleaseTask();
}
