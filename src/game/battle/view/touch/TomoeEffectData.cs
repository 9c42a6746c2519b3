namespace ONYR.UI.Utility.Battle;

/// <summary>
/// One of the marks that answer the finger. Its root is moved and scaled from outside; its tweens work on the picture below.
/// </summary>
public sealed partial class TomoeEffectData : ComponentBase
{
    private Routine? timer;

    [Authored] public SceneObject EffectRootObject { get; set; } = null!;
    [Authored] public TextureWidget Texture { get; set; } = null!;
    [Authored] public List<Tween> Tweens { get; set; } = [];

    public bool IsPlaying { get; set; }
    public Transform Root => EffectRootObject.Transform;

    /// <param name="time">The seconds of each tween, after which a mark that doesn't loop is gone.</param>
    public void PlayEffect(float time, bool isLoop)
    {
        IsPlaying = true;
        SwitchDisplayTomoeTexture(true);
        EffectRootObject.SetActive(true);
        foreach (var tween in Tweens)
        {
            tween.Duration = time;
            tween.PlayAnew();
        }
        timer?.Stop();
        if (!isLoop) timer = StartRoutine(StopAfter(time));
    }

    public void StopEffect()
    {
        IsPlaying = false;
        EffectRootObject.SetActive(false);
    }

    public void PauseEffect()
    {
        foreach (var tween in Tweens) tween.Enabled = false;
    }

    public void SetTextureAlpha(float alpha) => Texture.Colour = Texture.Colour.WithAlpha(Maths.Clamp01(alpha));
    public void SwitchDisplayTomoeTexture(bool isActive) => Texture.Enabled = isActive;
    public void SetTomoeEffectScale(Vector3 size) => Root.LocalScale = size;
    public void SetTargetPositionData(Transform target) => Root.Position = target.Position;

    private IEnumerator StopAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        StopEffect();
    }
}
