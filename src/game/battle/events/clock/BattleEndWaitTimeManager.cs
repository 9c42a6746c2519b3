/*
 * Runs two routines side by side: one slides a notice in and out, the other shows the seconds
 * left. DisplayBattleEndWaitTime sets the time and the notice's text first, then starts both and
 * ends at once. The count-down reads BattleEndCountDownTime anew each frame, so setting it from
 * outside shortens or lengthens the wait.
 */
namespace ONYR.Battle.Events;

/// <summary>Counts down the seconds between a win and the way home, and announces them.</summary>
public sealed class BattleEndWaitTimeManager : SingletonComponentBase<BattleEndWaitTimeManager>
{
    private const float INFORMATION_DISPLAY_TIME = 3;
    private const float BATTLE_END_WAIT_TIME = 10;
    private const float TRAINING_END_WAIT_TIME = 5;

    [Authored] public SceneObject Information { get; set; } = null!;
    [Authored] public TweenPosition InformationTween { get; set; } = null!;
    [Authored] public Label InformationLabel { get; set; } = null!;
    [Authored] public SceneObject CountDownObj { get; set; } = null!;
    [Authored] public Label CountDownLabel { get; set; } = null!;

    /// <summary>Real seconds left; 0 or less once they have run out.</summary>
    public float BattleEndCountDownTime { get; set; } = BATTLE_END_WAIT_TIME;

    /// <summary>Starts the count-down and doesn't wait for it.</summary>
    public IEnumerator DisplayBattleEndWaitTime()
    {
        BattleEndCountDownTime = StageManager.IsTraining ? TRAINING_END_WAIT_TIME : BATTLE_END_WAIT_TIME;
        InformationLabel.Text = $"あと{(int)BattleEndCountDownTime}秒で帰還します";
        StartRoutine(Announce());
        StartRoutine(CountDown());
        yield break;
    }

    private IEnumerator CountDown()
    {
        CountDownObj.SetActive(true);
        // No positive time rounds up to 0, so the first pass always writes the label.
        var shown = 0;
        while (BattleEndCountDownTime > 0)
        {
            // Rounds up: 4.2 seconds left show as 5, and 0 is written only after the loop.
            var seconds = (int)MathF.Ceiling(BattleEndCountDownTime);
            if (seconds != shown) CountDownLabel.Text = $"{shown = seconds}秒";
            yield return null;
            BattleEndCountDownTime -= Clock.UnscaledDelta;
        }
        CountDownLabel.Text = "0秒";
        CountDownObj.SetActive(false);
    }

    /// <summary>The panel slides in, stays, and leaves on the other side.</summary>
    private IEnumerator Announce()
    {
        // Both ends are read before Slide overwrites them on the tween.
        var (outside, inside) = (InformationTween.From, InformationTween.To);
        Information.SetActive(true);
        yield return Slide(outside, inside);
        yield return Wait.Seconds(INFORMATION_DISPLAY_TIME);
        // A panel that enters from X -800, say, leaves to X 800, at the height where it rested.
        yield return Slide(inside, inside with { X = -outside.X });
        Information.SetActive(false);
    }

    private IWait Slide(Vector3 from, Vector3 to)
    {
        (InformationTween.From, InformationTween.To) = (from, to);
        InformationTween.PlayAnew();
        return Wait.While(() => InformationTween.IsActiveAndEnabled);
    }
}
