namespace ONYR.UI.Common.Base;

/// <summary>
/// A short piece of presentation: a slide, an effect, a count. It plays once at a time, tells each of its steps,
/// and may have a sound at its start and at its end. A kind writes what it does when it is played, skipped and stopped.
/// </summary>
public abstract class ProductionDataBase : ComponentBase
{
    [Authored] public OutGameSEKind StartSEKind { get; set; }
    [Authored] public OutGameSEKind FinishSEKind { get; set; }

    /// <summary>The cues themselves; a kind of sound above replaces them.</summary>
    [Authored] public string StartSEName { get; set; } = "";
    [Authored] public string FinishSEName { get; set; } = "";

    public bool IsPlaying { get; protected set; }

    /// <summary>Once skipped, it can't be skipped again before it was hidden.</summary>
    public bool IsSkip { get; private set; }

    public Action? OnStartProduct { get; set; }
    public Action? OnSkipProduct { get; set; }
    public Action? OnStopProduct { get; set; }

    /// <summary>Not called after a skip or a stop.</summary>
    public Action? OnFinishProduct { get; set; }

    protected abstract void ExecutePlay();

    /// <summary>Goes to the end state at once.</summary>
    protected virtual void ExecuteSkip() { }
    protected virtual void ExecuteStop() { }

    /// <summary>Frees what it has loaded.</summary>
    public virtual void Release() { }

    /// <summary>Below something hidden nothing moves, so there it is over at once.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        ExecutePlay();
        OnStartProduct?.Invoke();
        IsPlaying = true;
        if (!SceneObject.ActiveInHierarchy) OnFinish();
    }

    public void Skip()
    {
        if (IsSkip) return;
        ExecuteSkip();
        OnSkipProduct?.Invoke();
        (IsPlaying, IsSkip) = (false, true);
    }

    public void Stop()
    {
        ExecuteStop();
        OnStopProduct?.Invoke();
        IsPlaying = false;
    }

    /// <summary>The kind calls it when its presentation is over.</summary>
    public virtual void OnFinish()
    {
        IsPlaying = false;
        OnFinishProduct?.Invoke();
        StopSE(StartSEName);
        PlaySE(FinishSEName);
    }

    public void PlaySE(string seName)
    {
        if (seName.Length > 0) OnyrSound.Instance.PlaySE(seName);
    }

    /// <summary>Without a delay the sound starts now, and the task is done.</summary>
    public Task PlaySE(string seName, float delayTime)
    {
        if (delayTime > 0) return new Task(PlayLater());
        PlaySE(seName);
        return Task.Empty();

        IEnumerator PlayLater()
        {
            yield return Wait.Seconds(delayTime);
            PlaySE(seName);
        }
    }

    public void StopSE(string seName)
    {
        if (seName.Length > 0) OnyrSound.Instance.StopSE(seName);
    }

    protected override void OnEnabled()
    {
        if (StartSEKind != OutGameSEKind.INVALID) StartSEName = SoundResourceSetting.SE.OutGame.GetResourceName(StartSEKind);
        if (FinishSEKind != OutGameSEKind.INVALID) FinishSEName = SoundResourceSetting.SE.OutGame.GetResourceName(FinishSEKind);
        IsPlaying = IsSkip = false;
    }

    /// <summary>What is hidden half-way has ended, without a word to those who went with it.</summary>
    protected override void OnDisabled() => IsPlaying = false;
}
