/*
 * Checks the remaining battle time after each frame, while the time manager is valid. Reaching
 * either limit queues a notice in BattleInsertUIManager, and the second limit also starts a
 * countdown on the label. Once the battle is decided or less than a second remains, the countdown
 * stops and the label is hidden.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Warns twice that the time is running out, and counts down from the second warning on.</summary>
public sealed class BattleTimeLimitUIManager : SingletonComponentBase<BattleTimeLimitUIManager>
{
    public const string TIME_LIMIT_TEXT_END_SOON = "まもなく終了";
    public const int TIME_LIMIT_3_SECONDS = 3;

    private bool isDisplayedSixtySecondsInsert, isDisplayedTenSecondsInsert;
    private Routine? countDown;

    [Authored] private BattleTimeLimitUIController View { get; set; } = null!;
    [Authored] private int FirstTimeLimitSeconds { get; set; }
    [Authored] private string FirstTimeWarnInsertText { get; set; } = "";
    [Authored] private int SecondTimeLimitSeconds { get; set; }
    [Authored] private string SecondTimeWarnInsertText { get; set; } = "";

    protected override void AfterFrame()
    {
        if (Hud.IsDecided) Hide();
        else if (BattleTimeManager.Validation() && BattleTimeManager.Instance.IsValid)
            Check(BattleTimeManager.Instance.GetBattleRemainingTime());
    }

    private void Check(int remaining)
    {
        // With a limit of 60 this holds at 60 and at 59; the flag keeps the second match from
        // repeating the notice.
        if (IsReached(FirstTimeLimitSeconds, remaining)) WarnOnce(ref isDisplayedSixtySecondsInsert, FirstTimeWarnInsertText);
        if (IsReached(SecondTimeLimitSeconds, remaining)) WarnOnce(ref isDisplayedTenSecondsInsert, SecondTimeWarnInsertText);
        // Starts once, as the field is never reset, and from the time actually left: with a limit
        // of 10 and a jump from 12 to 7 it begins at 7.
        if (remaining <= SecondTimeLimitSeconds) countDown ??= StartRoutine(CountDown(remaining));
        // Comes last, so that a countdown started in this same call at zero is stopped at once.
        if (remaining < 1) Hide();
    }

    /// <summary>A long frame, or the host's word of the lost time, can make the clock skip a second.</summary>
    private static bool IsReached(int limit, int remaining) => remaining == limit || remaining == limit - 1;

    private static void WarnOnce(ref bool wasHandled, string text)
    {
        if (!wasHandled && text.Length > 0 && BattleInsertUIManager.Validation())
            BattleInsertUIManager.Instance.AddTimeLimitSituationData(text);
        // Set even if the text is empty or no manager took the notice, so a warning isn't made up
        // for later.
        wasHandled = true;
    }

    private IEnumerator CountDown(int seconds)
    {
        View.ChangeDisplay(true);
        // Counts by itself and doesn't read the clock again. From 10 it shows 10 down to 3, then
        // the closing text; stopped time holds it before each second's wait.
        for (; seconds >= TIME_LIMIT_3_SECONDS; seconds--)
        {
            View.UpdateDisplayData($"残り時間あと{seconds}秒");
            while (BattleTimeManager.Instance.IsStoppingTime) yield return null;
            yield return Wait.Seconds(1);
        }
        View.UpdateDisplayData(TIME_LIMIT_TEXT_END_SOON);
    }

    private void Hide()
    {
        StopRoutine(countDown);
        View.ChangeDisplay(false);
    }
}
