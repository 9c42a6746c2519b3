/*
 * Runs one fade at a time over a single tween: Fade stores the action and starts the tween, and
 * OnFinish calls the action when the tween reports its end. The returned routine waits by the
 * clock instead, for the same duration.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Fades the raid's screen. A fade that is asked for while one runs is dropped, with its action.</summary>
public sealed class BattleFadeManager : Component
{
    private Action? finished;

    [Authored] public TweenAlpha? TweenAlpha { get; set; }

    public bool IsTweenProcessing { get; private set; }

    public IEnumerator StartFadeOut(Action? onFinishFadeOutAction, float customDuration) =>
        Fade(isOut: true, onFinishFadeOutAction, customDuration);

    public IEnumerator StartFadeIn(Action? onFinishFadeInAction, float customDuration) =>
        Fade(isOut: false, onFinishFadeInAction, customDuration);

    private IEnumerator Fade(bool isOut, Action? onFinish, float duration)
    {
        // A dropped fade ends its routine at once, so whoever waits for it goes on without delay.
        if (!TweenAlpha.Exists() || IsTweenProcessing) yield break;
        (IsTweenProcessing, finished, TweenAlpha.Duration) = (true, onFinish, duration);
        TweenAlpha.Finished.AddOnce(OnFinish);
        TweenAlpha.PlayAnew(isOut);
        yield return TweenAlpha.IgnoresTimeScale ? Wait.UnscaledSeconds(duration) : Wait.Seconds(duration);
    }

    private void OnFinish()
    {
        // Cleared before the action runs, so that the action can start the next fade.
        IsTweenProcessing = false;
        finished?.Invoke();
    }
}
