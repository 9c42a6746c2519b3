/*
 * Lets callers of PartsCommonUI set its fill, scale, colour, text and frames at once or as tasks
 * to wait for. Step wraps a single action in a routine that ends without waiting a frame, while
 * Blend spreads a colour change over Duration. The scale moves only start a tween, so their tasks
 * don't wait for it to arrive.
 */
namespace ONYR.UI.Utility.Battle;

public partial class PartsCommonUI
{
    public void SetupFillAmount(float startRatio, float endRatio) => (StartRatio, EndRatio, Fill) = (startRatio, endRatio, startRatio);
    public void DirectSetEndRatio() => Fill = EndRatio;
    public float GetVelocity() => velocity;
    /// <summary>
    /// Holds only until the next UpdateFillAmountAsync, which works the velocity out anew from the
    /// way left and AnimationDuration.
    /// </summary>
    public void UpdateVelocity(float correctionValue) => velocity = correctionValue;
    public Task TweenScaleAsync(float ratio, float tweenTime) => Scale(null, new(ratio, 1, 1), tweenTime);
    public Task TweenScaleAsync(Vector2 from, Vector2 to, float tweenTime) => Scale(new(from, 0), new(to, 0), tweenTime);

    /// <summary>Also tells the end, after a time of its own.</summary>
    public Task TweenScaleAsync(Vector2 from, Vector2 to, float tweenTime, float endTime) => !TweenTargetObj.Exists()
        ? Task.Empty()
        : Step(() =>
        {
            // Drops an end that is still waiting, so that a repeated call restarts the time and
            // doesn't tell the end twice.
            CancelInvoke(OnAnimationEndAsync);
            Invoke(OnAnimationEndAsync, endTime);
        }).ContinueWithTask(() => TweenScaleAsync(from, to, tweenTime));

    public void OnAnimationEndAsync() => OnAnimationEnd?.Invoke();

    private Task Scale(Vector3? from, Vector3 to, float seconds) => !TweenTargetObj.Exists() ? Task.Empty() : Step(() =>
    {
        if (from is { } start) TweenTargetObj.Transform.LocalScale = start;
        Tween<Vector3>.Begin<TweenScale>(TweenTargetObj, seconds, to);
    });

    public Task DirectSetColorAsync(float r, float g, float b, float a) => Step(() => Paint(new(r, g, b, a), 1));
    public Task GoToTweenColorAsync() => new(Blend(FromColor, ToColor));
    public Task GoBackTweenColorAsync() => new(Blend(ToColor, FromColor));

    public Task SetEnableTweenColorAsync(bool active) =>
        IconTweenColor.Exists() ? Step(() => IconTweenColor.Enabled = active) : Task.Empty();

    public void UpdateLabelColor(float r, float g, float b, float a)
    {
        if (UiLabel.Exists()) UiLabel.Colour = new(r, g, b, a);
    }

    /// <summary>Shows that share of the frames, from the first on.</summary>
    public void StartFrameAdvanceAnimation(float ratio)
    {
        // The cast rounds down: 5 frames at 0.5 give 2.5, so the first 2 show. A ratio of 0 hides
        // the whole row.
        for (var i = 0; i < FrameArray.Length; i++) FrameArray[i].SetActive(i < (int)(FrameArray.Length * ratio));
    }

    public void SetActiveFalseArrayObject() => StartFrameAdvanceAnimation(0);

    private static Task Step(Action action)
    {
        return new(Run());

        IEnumerator Run()
        {
            action();
            yield break;
        }
    }

    private IEnumerator Blend(Colour from, Colour to)
    {
        Paint(from, 1);
        for (var time = Clock.Delta; time < Duration; time += Clock.Delta)
        {
            // Each share counts from the colour already reached, not from the first one: shares of
            // 0.25 and 0.5 give 0.25, then 0.625 of the way.
            Paint(to, time / Duration);
            yield return null;
        }
        // Reaches the exact colour after the last step, and at once when Duration is 0.
        Paint(to, 1);
    }
}
