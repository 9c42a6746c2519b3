namespace Widget.Extensions;

/// <summary>Covers the screen with a colour and uncovers it. "Out" covers, "in" uncovers.</summary>
public sealed class ScreenFader : UIBehaviourBase
{
    public enum State { In = 0, InEnd = 1, Out = 2, OutEnd = 3 }

    public const float FADE_DEFAULT_VALUE = 0.2f;

    /// <summary>Both are taken from the object itself when the template names none.</summary>
    [Authored] public UIWidget? ScreenTexture { get; set; }
    [Authored] public ColorLerpAnimation? ColorAnim { get; set; }

    public State CurrentState { get; private set; } = State.InEnd;

    protected override void Created()
    {
        if (!ColorAnim.Exists()) ColorAnim = GetComponent<ColorLerpAnimation>();
        if (!ScreenTexture.Exists()) ScreenTexture = GetComponent<UIWidget>();
        ScreenTexture!.Colour = ColorAnim!.From;
        IsActive = false;
    }

    public bool IsPlaying() => CurrentState is State.In or State.Out;

    public void PlayFadeOut(float time = FADE_DEFAULT_VALUE) => Play(State.Out, time);
    public void PlayFadeIn(float time = FADE_DEFAULT_VALUE) => Play(State.In, time);

    public IEnumerator PlayFadeOutAsync(float time = FADE_DEFAULT_VALUE)
    {
        PlayFadeOut(time);
        return Wait();
    }

    public IEnumerator PlayFadeInAsync(float time = FADE_DEFAULT_VALUE)
    {
        PlayFadeIn(time);
        return Wait();
    }

    public IEnumerator Wait()
    {
        while (IsPlaying()) yield return null;
    }

    public IEnumerator WaitForStateChange(State state)
    {
        while (CurrentState != state) yield return null;
    }

    /// <summary>Does nothing while a fade runs, or when the screen is as wanted.</summary>
    private void Play(State state, float time)
    {
        if (IsPlaying() || CurrentState == state + 1) return;
        IsActive = true;
        CurrentState = state;
        ColorAnim!.Play(time, isForward: state == State.Out);
    }

    protected override void Frame()
    {
        if (!IsPlaying()) return;
        ScreenTexture!.Colour = ColorAnim!.CurrentColor;
        if (ColorAnim.IsPlaying()) return;
        CurrentState++;
        if (CurrentState == State.InEnd) IsActive = false;
    }

    /// <summary>A fade that is hidden half-way has ended, so that nobody waits for it for ever.</summary>
    protected override void OnDisabled()
    {
        if (!IsPlaying()) return;
        ScreenTexture!.Colour = CurrentState == State.Out ? ColorAnim!.To : ColorAnim!.From;
        CurrentState++;
    }
}
