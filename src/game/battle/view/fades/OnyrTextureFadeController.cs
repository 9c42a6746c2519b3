namespace ONYR.UI.Utility.Battle;

/// <summary>A coloured square in the scene that fades in and out. At present only a gallery shows it.</summary>
public sealed partial class OnyrTextureFadeController : ComponentBase
{
    /// <summary>"Out" covers what lies behind, "in" shows it again.</summary>
    public enum State { In, InEnd, Out, OutEnd }

    private State currentState = State.InEnd;
    private Geometry mesh = null!;

    /// <summary>The one on the same object, unless another is given.</summary>
    [Authored] public ColorLerpAnimation? ColorAnim { get; set; }

    protected override void Created()
    {
        if (!ColorAnim.Exists()) ColorAnim = GetComponent<ColorLerpAnimation>()!;
        mesh = GetComponent<MeshRenderer>()!.Geometry;
        mesh.AddQuad(Rect.Around(Vector2.Zero, Vector2.One), Rect.Unit, ColorAnim.From.Packed);
        IsActive = false;
    }

    public void PlayFadeOut() => Play(State.Out, unless: State.OutEnd);

    public void PlayFadeIn() => Play(State.In, unless: State.InEnd);

    private void Play(State fade, State unless)
    {
        if (ColorAnim!.IsPlaying() || currentState == unless) return;
        IsActive = true;
        currentState = fade;
        ColorAnim.Play(isForward: fade == State.Out);
    }

    public IEnumerator PlayFadeOutAsync()
    {
        PlayFadeOut();
        return WaitForEnd();
    }

    public IEnumerator PlayFadeInAsync()
    {
        PlayFadeIn();
        return WaitForEnd();
    }

    private IEnumerator WaitForEnd()
    {
        while (IsPlaying()) yield return null;
    }

    public bool IsPlaying() => currentState is State.In or State.Out;

    protected override void Frame()
    {
        if (!IsPlaying()) return;
        foreach (ref var corner in mesh.Vertices) corner.Colour = ColorAnim!.CurrentColor.Packed;
        mesh.Changed();
        if (ColorAnim!.IsPlaying()) return;
        currentState = currentState == State.Out ? State.OutEnd : State.InEnd;
        IsActive = currentState == State.OutEnd;
    }
}
