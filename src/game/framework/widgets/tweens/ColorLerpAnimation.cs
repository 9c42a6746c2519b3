/*
 * Blends CurrentColor between two colours over time once Play is called, and goes idle at the end.
 * It paints nothing itself: a user such as ScreenFader copies the colour in its own frame and asks
 * IsPlaying whether the run is over.
 */
namespace Widget.Extensions;

/// <summary>Moves a colour from one to another and back.</summary>
public sealed class ColorLerpAnimation : ComponentBase
{
    public enum State { Idle = 0, Forward = 1, Reverse = 2 }

    private float elapsed;

    [Authored] public Colour From { get; set; } = Colour.Clear;
    [Authored] public Colour To { get; set; } = Colour.Black;
    [Authored] public float Duration { get; set; } = 1;
    [Authored] public bool IgnoreTimeScale { get; set; }

    public Colour CurrentColor { get; private set; }
    public State CurrentState { get; private set; }

    public bool IsPlaying() => CurrentState != State.Idle;

    public void Play(float duration, bool isForward)
    {
        Duration = duration;
        Play(isForward);
    }

    public void Play(bool isForward)
    {
        // The starting colour is there at once, so a reader sees no colour of an earlier run
        // before the next frame.
        CurrentColor = isForward ? From : To;
        CurrentState = isForward ? State.Forward : State.Reverse;
        elapsed = 0;
    }

    protected override void Frame()
    {
        if (!IsPlaying()) return;
        elapsed += IgnoreTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        // A duration of zero or less gives 1, which ends the run in its first frame without a
        // division; 0.5 of 2 seconds gives 0.25.
        var factor = Duration <= 0 ? 1 : Maths.Clamp01(elapsed / Duration);
        CurrentColor = CurrentState == State.Forward ? Colour.Lerp(From, To, factor) : Colour.Lerp(To, From, factor);
        if (factor >= 1) CurrentState = State.Idle;
    }
}
