namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// A part of the home that comes into place when the player sees it for the first time in a run. It tells once when all its tweens have
/// ended.
/// </summary>
public abstract class FirstProductionBase : ComponentBase
{
    private readonly List<Tween> played = [];
    private int tweenCount;
    private Action? onFinishedEvent;

    /// <summary>Hides it until it plays.</summary>
    public virtual void Setup() => IsActive = false;

    /// <summary>Starts the tweens, each with <see cref="PlayTween"/>.</summary>
    protected abstract void PlayFirstProduction(float wait);

    public void PlayFirstProduction(float wait, Action? finishedEvent)
    {
        (tweenCount, onFinishedEvent) = (0, finishedEvent);
        IsActive = true;
        PlayFirstProduction(wait);
    }

    /// <summary>Starts a tween that counts for the end. All play forward at present.</summary>
    protected void PlayTween(Tween tween, bool isForward)
    {
        tweenCount++;
        played.Add(tween);
        tween.Enabled = false;
        tween.PlayAnew(isForward);
    }

    /// <summary>Takes back the waits that it gave its tweens, before they play for somebody else.</summary>
    public void DropDelays()
    {
        foreach (var tween in played) tween.Delay = 0;
        played.Clear();
    }

    /// <summary>One of the tweens has ended. They also end when they play for somebody else later.</summary>
    [Callable]
    public void OnFinished()
    {
        if (--tweenCount > 0) return;
        var finished = onFinishedEvent;
        onFinishedEvent = null;
        finished?.Invoke();
    }
}
