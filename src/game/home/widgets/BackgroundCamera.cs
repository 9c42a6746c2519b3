namespace ONYR.UI.Scenes.Myroom;

/// <summary>The camera behind the home's menus. It can blur what it shows, softly or at once.</summary>
public sealed partial class BackgroundCamera : ComponentBase
{
    private ScreenEffect blurEffect = null!;
    private TweenValue valueTween = null!;

    protected override void OnEnabled()
    {
        blurEffect = GetComponent<ScreenEffect>()!;
        valueTween = GetComponent<TweenValue>()!;
    }

    /// <summary>The camera in front must not wipe out what this one has drawn.</summary>
    public void EnableBlur(bool isEnabled)
    {
        if (blurEffect.Enabled == isEnabled) return;
        blurEffect.Enabled = isEnabled;
        MyroomUI.MyroomCamera.Clear = isEnabled ? CameraClear.Depth : CameraClear.Nothing;
    }

    private IEnumerator Blur(float prevWaitTime, bool isForward)
    {
        if (prevWaitTime > 0) yield return Wait.Seconds(prevWaitTime);
        EnableBlur(true);
        yield return StartEffect(isForward);
    }

    public IEnumerator StartEffect(bool isForward)
    {
        var (start, target) = isForward ? (valueTween.From, valueTween.To) : (valueTween.To, valueTween.From);
        valueTween.Play(isForward);
        valueTween.Rewind();
        blurEffect.Size = start;
        while (valueTween.Value != target)
        {
            yield return null;
            blurEffect.Size = valueTween.Value;
        }
    }
}
