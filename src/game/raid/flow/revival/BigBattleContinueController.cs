/*
 * Fades a grey veil in and out with an alpha and a scale tween that run together. The finishing
 * routine hides the object after GrayEffectTime, unless the veil was started again during that
 * wait.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The grey veil over the battle while the own character is down.</summary>
public sealed class BigBattleContinueController : ComponentBase
{
    /// <summary>
    /// The direction played last. If the veil is finished at 0 and started again at 0.2 seconds,
    /// the wait ending at 0.5 finds this true and leaves the veil on.
    /// </summary>
    private bool isWanted;

    [Authored] private SceneObject GrayEffectObject { get; set; } = null!;
    [Authored] private Tween GrayEffectTweenAlpha { get; set; } = null!;
    [Authored] private Tween GrayEffectTweenScale { get; set; } = null!;
    [Authored] private float GrayEffectTime { get; set; } = 0.5f;

    public void StartGrayStartEffect()
    {
        GrayEffectObject.SetActive(true);
        Play(isForward: true);
    }

    public IEnumerator StartGrayFinishEffect()
    {
        Play(isForward: false);
        // Waits by the clock and not for the tweens, so this time should be no shorter than they
        // are.
        yield return Wait.Seconds(GrayEffectTime);
        if (!isWanted) GrayEffectObject.SetActive(false);
    }

    private void Play(bool isForward)
    {
        isWanted = isForward;
        GrayEffectTweenAlpha.Play(isForward);
        GrayEffectTweenScale.Play(isForward);
    }
}
