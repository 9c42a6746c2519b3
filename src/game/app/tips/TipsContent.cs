namespace ONYR.UI.Utility.Load;

/// <summary>What a card of the loading window is about.</summary>
public sealed record TipsContentParameter(string title = "", string text = "", int masterId = 0, Player[]? matchingPlayerArray = null);

/// <summary>The base of the cards that the loading window shows. They come and go with a fade.</summary>
public abstract class TipsContent : ComponentBase
{
    private const float WAIT_TIME = 0.5f;

    /// <summary>Of the whole card.</summary>
    [Authored] private TweenAlpha? TweenAlpha { get; set; }

    /// <summary>Told when the player taps the card.</summary>
    public Action? OnClickTips { get; set; }

    public virtual void Setup(TipsContentParameter parameter) { }
    public virtual Task SetupAsync(TipsContentParameter parameter) => Task.Empty();
    public virtual Task FadeOutAsync() => Fade(isIn: false);
    public virtual Task FadeInAsync() => Fade(isIn: true);

    /// <summary>The least time between two cards.</summary>
    public virtual IEnumerator WaitSpecifiedTime() { yield return Wait.Seconds(WAIT_TIME); }

    public virtual void Release() { }

    public void OnClickTipsButton() => OnClickTips?.Invoke();

    /// <summary>All of the card takes taps.</summary>
    public override void OnClick() => OnClickTipsButton();

    private Task Fade(bool isIn)
    {
        return TweenAlpha.Exists() ? new(Play(TweenAlpha)) : Task.Empty();

        IEnumerator Play(TweenAlpha tween)
        {
            tween.Play(isIn);
            while (tween.Exists() && tween.SceneObject.ActiveInHierarchy && tween.Enabled) yield return Wait.EndOfFrame;
        }
    }
}
