/*
 * Plays one tween forwards to darken and backwards to clear, and remembers which was asked for
 * last until OnFinishTween is called.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Darkens the screen while the user's character is blinded.</summary>
public sealed class DarknessScreenEffectManager : SingletonComponentBase<DarknessScreenEffectManager>
{
    public enum PlayStatus { NONE, START, END }

    private PlayStatus playStatus;

    [Authored] public TweenAlpha SpriteTween { get; set; } = null!;

    public void PlayStart() => Play(PlayStatus.START);

    public void PlayEnd() => Play(PlayStatus.END);

    private void Play(PlayStatus status)
    {
        SpriteTween.SceneObject.SetActive(true);
        SpriteTween.Play(status == PlayStatus.START);
        playStatus = status;
    }

    [Callable]
    public void OnFinishTween()
    {
        // Only a finished clearing hides the sprite; if PlayStart came in between, the status is
        // START and the darkness stays.
        if (playStatus == PlayStatus.END) SpriteTween.SceneObject.SetActive(false);
        playStatus = PlayStatus.NONE;
    }
}
