/*
 * Blurs a camera's picture by driving the size of a screen effect from a tween on the same object.
 * SetBlurEffectImmediate jumps to one end of the tween's range, while StartBlurEffect gives a task
 * that waits, turns the effect on and follows the tween. Both go through EnableBlur, which changes
 * the effect and the clear mode of MyroomCamera together.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>The camera behind the home's menus. It can blur what it shows, softly or at once.</summary>
public sealed class BackgroundCamera : ComponentBase
{
    private ScreenEffect blurEffect = null!;
    private TweenValue valueTween = null!;

    protected override void OnEnabled()
    {
        blurEffect = GetComponent<ScreenEffect>()!;
        valueTween = GetComponent<TweenValue>()!;
    }

    public void SetBlurEffectImmediate(bool isForward)
    {
        blurEffect.Size = isForward ? valueTween.To : valueTween.From;
        EnableBlur(isForward);
    }

    public Task StartBlurEffect(float prevWaitTime, bool isForward) => new Task(Blur(prevWaitTime, isForward)).OnEnd(() =>
    {
        // Running backwards ends at From, so the effect can go off, but not before the routine is
        // over. The camera may have been destroyed by then.
        if (!isForward && this.Exists()) EnableBlur(false);
    });

    private IEnumerator Blur(float prevWaitTime, bool isForward)
    {
        if (prevWaitTime > 0) yield return Wait.Seconds(prevWaitTime);
        EnableBlur(true);
        yield return StartEffect(isForward);
    }

    /// <summary>The camera in front must not wipe out what this one has drawn.</summary>
    public void EnableBlur(bool isEnabled)
    {
        if (blurEffect.Enabled == isEnabled) return;
        blurEffect.Enabled = isEnabled;
        MyroomUI.MyroomCamera.Clear = isEnabled ? CameraClear.Depth : CameraClear.Nothing;
    }

    public IEnumerator StartEffect(bool isForward)
    {
        var (start, target) = isForward ? (valueTween.From, valueTween.To) : (valueTween.To, valueTween.From);
        valueTween.PlayAnew(isForward);
        blurEffect.Size = start;
        // Compares exactly: the loop goes on until the tween stands on its end value.
        while (valueTween.Value != target)
        {
            yield return null;
            blurEffect.Size = valueTween.Value;
        }
    }
}
