/*
 * Runs the timing of a single notice as a coroutine that the caller waits on. Both variants go
 * through Begin, which plays the sound and launches the start routine, and Finish, which launches
 * the completion routine; the centre routine is launched in between. Only the plain variant moves
 * and toggles an object of its own.
 */
namespace ONYR.UI.Utillity.Battle;

/// <summary>
/// Plays one notice: a plain one slides through the middle of the screen, a mission's only keeps the time of its production.
/// </summary>
public sealed class BattleInsertUIController : ComponentBase
{
    public const float DISPLAY_TIME = 1, SLIDE_TIME = 0.1f;
    public const float MISSION_EFFECT_DISPLAY_COMPLETE_TIME = 0.5f, MISSION_EFFECT_DISPLAY_FNISH_TIME = 2;

    /// <summary>
    /// A notice enters from the right at x 640 and leaves to the left at x -640.
    /// </summary>
    private static readonly Vector3 IN_POSITION = new(640, 0, 0), CENTER_POSITION = Vector3.Zero, OUT_POSITION = new(-640, 0, 0);

    [Authored] private SceneObject? UiInsertObject { get; set; }
    [Authored] private Label? UiInsertLabel { get; set; }
    [Authored] private TweenPosition? UiInsertTweenPosition { get; set; }

    /// <summary>A notice is on show. Nobody reads it at present.</summary>
    public bool IsProcessing { get; private set; }

    public IEnumerator StartInsertData(CenterInformationData data)
    {
        UiInsertLabel.Write(data.informationText);
        // Without a tween the notice ends here, before Begin, so there is no sound and none of its
        // routines run.
        if (UiInsertTweenPosition is not TweenPosition slide) yield break;
        UiInsertObject.SetShown(true);
        Begin(data);
        yield return Slide(slide, IN_POSITION, CENTER_POSITION);
        Launch(data.onDisplayCenterRoutine);
        // The time at rest comes on top of two slides, so a plain notice lasts about 1.2 seconds.
        yield return Wait.Seconds(DISPLAY_TIME);
        yield return Slide(slide, CENTER_POSITION, OUT_POSITION);
        UiInsertObject.SetShown(false);
        Finish(data);
    }

    public IEnumerator StartMissionInsertData(CenterInformationData data)
    {
        Begin(data);
        yield return Wait.Seconds(MISSION_EFFECT_DISPLAY_COMPLETE_TIME);
        Launch(data.onDisplayCenterRoutine);
        // Counted from the centre routine, not from the start: 0.5 and 2 make 2.5 seconds in all.
        yield return Wait.Seconds(MISSION_EFFECT_DISPLAY_FNISH_TIME);
        Finish(data);
    }

    private void Begin(CenterInformationData data)
    {
        IsProcessing = true;
        OnyrSound.Instance.PlaySE(data.seName);
        Launch(data.onStartInsertRoutine);
    }

    private void Finish(CenterInformationData data)
    {
        Launch(data.onCompleteInsertRoutine);
        IsProcessing = false;
    }

    private void Launch(IEnumerator? routine)
    {
        if (routine is not null) StartRoutine(routine);
    }

    private static IWait Slide(TweenPosition tween, Vector3 from, Vector3 to)
    {
        (tween.Duration, tween.From, tween.To) = (SLIDE_TIME, from, to);
        tween.PlayAnew();
        // Waits as long as the tween runs, so the next step finds it at its target.
        return Wait.Seconds(SLIDE_TIME);
    }
}
