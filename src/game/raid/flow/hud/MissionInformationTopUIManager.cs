/*
 * Drives the mission bar: it slides in and out, and its labels and grade icon are written by small
 * setters that skip values already shown. Slides and grade changes run as routines that share
 * IsSlidingAnimation as a lock, so a later one waits until the earlier one has ended. A grade
 * change stamps the bar through MissionInformationResultUIManager, slides it out, lets the caller
 * write the new values and slides it in again. Result effects are handed to the same manager but
 * don't take the lock.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The bar at the top of the screen with the running mission's name, time, progress and grade.</summary>
public sealed class MissionInformationTopUIManager : ComponentBase
{
    public const string NOT_DISPLAY_TIME_TEXT = "--", DISPLAY_SECONDS_TIME_TEXT = "秒", DISPLAY_SUBJUGATION_TEXT = "/";
    public const int DISPLAY_MAX_SECONDS = 999;

    // What the labels show, so that a frame without news makes no texts.
    private int? shownSeconds;
    /// <summary>
    /// Empty until the first write, so the first progress is written whatever it is, 0 of 0
    /// included.
    /// </summary>
    private (int, int)? shownProgress;
    private MissionClearGradeType? shownGrade;

    [Authored] private SceneObject MissionTopUIObject { get; set; } = null!;

    /// <summary>Forward slides the bar in.</summary>
    [Authored] private TweenPosition MissionTopUITweenPosition { get; set; } = null!;

    [Authored] private Label MissionNameLabel { get; set; } = null!;
    [Authored] private Label MissionSubInformationTimeLabel { get; set; } = null!;
    [Authored] private Label MissionSubInformationSubjugationLabel { get; set; } = null!;
    [Authored] private Sprite MissionClearGradeIconSprite { get; set; } = null!;
    [Authored] public MissionInformationResultUIManager MissionInformationResultUIManager { get; set; } = null!;

    public bool IsSlidingAnimation { get; private set; }
    /// <summary>
    /// True from the start of a grade change until the new values are written. It drops before the
    /// bar slides back in, while IsSlidingAnimation stays true to the end.
    /// </summary>
    public bool IsGradeChangeSlidOutAnimation { get; private set; }
    /// <summary>
    /// Tells whether the object is active, not whether the bar is in view: sliding out moves the
    /// bar but leaves its object on.
    /// </summary>
    public bool IsTopUIActive => MissionTopUIObject.ActiveInHierarchy;

    public void Setup() => MissionTopUIObject.SetActive(true);

    public void ShowMissionTopUI(bool isActive, Action? finishAction = null) => StartRoutine(StartTopUIAnimation(isActive, finishAction));

    private IEnumerator StartTopUIAnimation(bool isActive, Action? finishAction)
    {
        while (IsSlidingAnimation) yield return null;
        // Nothing yields between the check and this line, so when two routines wait, the first to
        // resume takes the lock and the other goes on waiting.
        IsSlidingAnimation = true;
        yield return Slide(isActive);
        IsSlidingAnimation = false;
        finishAction?.Invoke();
    }

    /// <summary>Strikes the old grade out, then takes the bar away and brings it back with what the action has written.</summary>
    public IEnumerator StartGradeChangeAnimation(Action updateAction)
    {
        while (IsSlidingAnimation) yield return null;
        IsSlidingAnimation = IsGradeChangeSlidOutAnimation = true;
        // A lost grade gets the failure stamp and sound. No callback is passed, since this routine
        // itself waits for the end.
        yield return MissionInformationResultUIManager.StartResultAnimation(false, null);
        yield return Slide(false);
        // The stamp goes and the values change while the bar is out, so the player sees neither
        // happen.
        MissionInformationResultUIManager.InactiveDisplay();
        updateAction();
        IsGradeChangeSlidOutAnimation = false;
        yield return Slide(true);
        IsSlidingAnimation = false;
    }

    private IWait Slide(bool isIn)
    {
        // The object must be active before the tween plays. The returned wait lasts as long as the
        // tween is set to, which is what keeps the lock held during the move.
        Setup();
        MissionTopUITweenPosition.Play(isIn);
        return Wait.Seconds(MissionTopUITweenPosition.Duration);
    }

    public void StartMissionResultEffect(bool isSuccess, Action comppleteAction) => StartRoutine(isSuccess
        ? MissionInformationResultUIManager.StartSccessAnimation(comppleteAction)
        : MissionInformationResultUIManager.StartResultAnimation(false, comppleteAction));

    public void SetMissionInformationTopText(string? missionNameValue) => MissionNameLabel.Text = missionNameValue ?? "";

    /// <summary>
    /// Forgets the shown seconds, so that the next number is written even if it equals the one
    /// shown before this text.
    /// </summary>
    public void SetMissionInformationTopTimeText(string text) => (MissionSubInformationTimeLabel.Text, shownSeconds) = (text, null);

    public void SetMissionInformationTopTimeText(int elapsedTime, bool isNotDisplay)
    {
        // Negative times leave the label as it is. Times above the limit are capped: 1000 shows as
        // 999秒.
        if (isNotDisplay) SetMissionInformationTopTimeText(NOT_DISPLAY_TIME_TEXT);
        else if (elapsedTime >= 0 && elapsedTime != shownSeconds)
        {
            SetMissionInformationTopTimeText($"{Math.Min(elapsedTime, DISPLAY_MAX_SECONDS)}{DISPLAY_SECONDS_TIME_TEXT}");
            // Must follow the call above, which resets the field to null. In the other order each
            // frame would write the label again.
            shownSeconds = elapsedTime;
        }
    }

    public void SetSubjugationLabelValue(int subjugationValue, int subjugatTotal)
    {
        // Both numbers count as one value: going from 3/10 to 3/12 is a change and is written.
        if (shownProgress == (subjugationValue, subjugatTotal)) return;
        shownProgress = (subjugationValue, subjugatTotal);
        MissionSubInformationSubjugationLabel.Text = $"{subjugationValue}{DISPLAY_SUBJUGATION_TEXT}{subjugatTotal}";
    }

    public void SetClearGradeIcon(MissionClearGradeType missionClearGradeType)
    {
        if (shownGrade == missionClearGradeType) return;
        shownGrade = missionClearGradeType;
        MissionClearGradeIconSprite.ShowPicture(ImageResourceSetting.BigBattle.GetMissionGradeIconSpriteName(missionClearGradeType));
        // Grade pictures may differ in size, so the sprite is resized after the new one is set.
        MissionClearGradeIconSprite.TakeNaturalSize();
    }
}
