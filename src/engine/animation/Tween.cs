namespace ONYR.Engine;

public enum TweenStyle { Once, Loop, PingPong }

/// <summary>
/// Moves something from one value to another while it is enabled. It ends exactly on its end value, switches itself off,
/// and tells so in the animation phase of a frame, never inside the call that played it.
/// </summary>
public abstract class Tween : Component
{
    private float waited;
    private float factor;

    [Authored] public float Duration { get; set; } = 1;
    /// <summary>Seconds to wait whenever it is played from rest.</summary>
    [Authored] public float Delay { get; set; }
    [Authored] public Curve Curve { get; set; } = Curve.Linear;
    [Authored] public TweenStyle Style { get; set; }
    [Authored] public bool IgnoresTimeScale { get; set; }
    /// <summary>Raised at each end of a run in either direction; a loop never ends.</summary>
    [Authored("onFinish")] public Signal Finished { get; set; } = new();

    public bool IsForward { get; private set; } = true;

    /// <summary>The progress from 0 to 1, before the curve is applied.</summary>
    public float Factor
    {
        get => factor;
        set => factor = Maths.Clamp01(value);
    }

    public void PlayForward() => Play(true);
    public void PlayReverse() => Play(false);

    /// <summary>Plays forwards or backwards from the current progress.</summary>
    public void Play(bool isForward)
    {
        if (!Enabled) waited = 0;
        IsForward = isForward;
        Enabled = true;
    }

    /// <summary>Resets the progress to the start of the current direction, whether it is playing or not.</summary>
    public void Rewind()
    {
        waited = 0;
        factor = IsForward ? 0 : 1;
        Sample(factor);
    }

    /// <summary>Applies the value for a progress without changing <see cref="Factor"/>.</summary>
    public void Sample(float at, bool isFinished = false) => Apply(Curve.At(Maths.Clamp01(at)), isFinished);

    /// <summary>Jumps to the end and stops, without raising the finish handlers.</summary>
    public void Finish()
    {
        factor = IsForward ? 1 : 0;
        Sample(factor, isFinished: true);
        Enabled = false;
    }

    /// <summary>Sets the value for a factor that has gone through the curve, so it may leave 0 to 1.</summary>
    protected abstract void Apply(float factor, bool isFinished);

    protected internal sealed override void Animate()
    {
        var seconds = IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        if (waited < Delay - Clock.Grace)
        {
            waited += seconds;
            seconds = waited - Delay;
            if (seconds < -Clock.Grace) return;
        }
        var isOver = Duration <= 0 || Advance(seconds / Duration, Clock.Grace / Duration);
        if (Style == TweenStyle.Once && isOver)
        {
            Finish();
            Finished.Raise();
        }
        else Sample(factor);
    }

    private bool Advance(float step, float grace)
    {
        factor += IsForward ? step : -step;
        if (IsForward ? factor < 1 - grace : factor > grace) return false;
        if (Style == TweenStyle.Loop) factor -= MathF.Floor(factor);
        else if (Style == TweenStyle.PingPong)
        {
            factor = Maths.Clamp01(IsForward ? 2 - factor : -factor);
            IsForward = !IsForward;
        }
        return true;
    }

    /// <summary>Finds or adds the object's tween of this type, and plays it forwards once from now.</summary>
    public static T Begin<T>(SceneObject target, float duration) where T : Tween, new()
    {
        var tween = target.GetComponent<T>() ?? target.AddComponent<T>();
        tween.Duration = duration;
        tween.Style = TweenStyle.Once;
        tween.IsForward = true;
        tween.factor = tween.waited = tween.Delay = 0;
        tween.Curve = Curve.Linear;
        tween.Enabled = true;
        return tween;
    }
}
