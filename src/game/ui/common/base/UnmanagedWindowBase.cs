namespace ONYR.UI.Common.Base;

/// <summary>
/// The base of the windows that live beside the navigator, mostly one of a kind and kept for the whole run. Callers only say whether they
/// want the window open or closed; one routine takes it there, also from half-way, and they wait for it.
/// </summary>
public abstract partial class UnmanagedWindowBase : ComponentBase
{
    /// <summary>The player knows what went wrong.</summary>
    private sealed class StepFailure(string message) : Exception(message), IHandledFailure;

    private WindowParameter? parameter;
    private Routine? moving;
    private Exception? failure;
    private BackgroundWindow? backgroundWindow;

    /// <summary>Dims what lies behind. The window then needs a depth setting.</summary>
    [Authored] public bool IsEnableBackgroundWindow { get; set; }

    public OnyrPanelDepthSetting? PanelDepthSetting => GetComponent<OnyrPanelDepthSetting>();
    public WindowState State { get; set; } = WindowState.Inactive;

    /// <summary>Open or on its way there, and nobody has asked for its end.</summary>
    public bool IsWanted { get; private set; }

    /// <summary>Whether <see cref="CommonUI.ResetAllCommonUI"/> closes it.</summary>
    public virtual bool IsClosedByReset => false;

    protected abstract Task? OnWindowActive(WindowParameter? parameter);
    protected abstract Task? OnWindowInactive(WindowParameter? parameter);

    /// <summary>Called when the animation starts; the returned task runs in parallel with it.</summary>
    protected virtual Task? OnWindowFrameIn(WindowParameter? parameter) => null;
    protected virtual Task? OnWindowFrameOut(WindowParameter? parameter) => null;
    protected virtual void OnEndOfFrameInWindow(WindowParameter? parameter) { }
    protected virtual void OnEndOfFrameOutWindow(WindowParameter? parameter) { }

    /// <summary>Ends when the window is open. The parameter counts when this call opens it.</summary>
    public virtual Task OpenAsync(WindowParameter? parameter = null) => new(Want(true, parameter));

    /// <summary>Ends when the window is closed; at once when it is.</summary>
    public virtual Task CloseAsync(WindowParameter? parameter = null) => new(Want(false, parameter));

    public void Open(WindowParameter? parameter = null) => CommonUI.Instance.StartRoutine(OpenAsync(parameter));

    public void Close(WindowParameter? parameter = null)
    {
        // Work that is cut off by the end of the game closes its window too late.
        if (State != WindowState.Inactive && CommonUI.Instance.IsActiveAndEnabled) CommonUI.Instance.StartRoutine(CloseAsync(parameter));
    }

    /// <summary>Also ends when an opening fails or is called off.</summary>
    public IEnumerator WaitOpenAsync()
    {
        var (before, wasWanted) = (failure, false);
        while (State != WindowState.Active && failure == before && (IsWanted || !wasWanted))
        {
            wasWanted |= IsWanted;
            yield return null;
        }
    }

    public IEnumerator WaitCloseAsync()
    {
        while (State != WindowState.Inactive) yield return null;
    }

    public void ForceCloseBackgroundWindow()
    {
        if (backgroundWindow.Exists()) CommonUI.Instance.StartRoutine(backgroundWindow.ForceClose());
    }

    private IEnumerator Want(bool isOpen, WindowParameter? with)
    {
        // An open window keeps what it was opened with until it closes.
        if (!isOpen || State is not (WindowState.Loading or WindowState.Loaded or WindowState.FrameIn or WindowState.Active))
            parameter = with;
        IsWanted = isOpen;
        var before = failure;
        if (moving is not { IsRunning: true }) moving = CommonUI.Instance.StartRoutine(Move());
        yield return moving;
        if (failure is not null && failure != before) throw failure;
    }

    /// <summary>Opens and closes until the window is as wanted. After a failure it is closed, so that it covers nothing.</summary>
    private IEnumerator Move()
    {
        while (this.Exists() && State != (IsWanted ? WindowState.Active : WindowState.Inactive))
        {
            var with = parameter;
            var way = IsWanted
                ? Task.Empty().Then(() => LoadWindowAsync(with)).Then(() => FrameInWindowAsync(with))
                : Task.Empty().Then(() => FrameOutWindowAsync(with)).Then(() => UnloadWindowAsync(with));
            yield return way;
            if (way.Error is not { } error) continue;
            failure = error;
            IsWanted = false;
            foreach (var untold in error.Exceptions.Where(e => e is not (IHandledFailure or OperationCanceledException)))
                Log.Exception(untold);
            if (this.Exists()) Leave();
        }
    }

    public Task LoadWindowAsync(WindowParameter? parameter) =>
        Do(WindowState.Loading, () => OnWindowActive(parameter), nameof(LoadWindowAsync), () =>
    {
        State = WindowState.Loaded;
        IsActive = true;
    });

    public Task UnloadWindowAsync(WindowParameter? parameter) =>
        Do(WindowState.Unloading, () => OnWindowInactive(parameter), nameof(UnloadWindowAsync), Leave);

    private Task Do(WindowState state, Func<Task?> hook, string step, Action next) => Lifecycle.Retry(() =>
    {
        State = state;
        return hook() ?? Task.Empty();
    }).OnComplete(ended =>
    {
        if (!ended.IsCompleted) throw new StepFailure($"{nameof(UnmanagedWindowBase)}.{step}() 中断.");
        next();
    });

    public Task FrameInWindowAsync(WindowParameter? parameter)
    {
        State = WindowState.FrameIn;
        var work = OnWindowFrameIn(parameter);
        if (IsEnableBackgroundWindow && !backgroundWindow.Exists())
            backgroundWindow = BackgroundWindow.Create(SceneObject, PanelDepthSetting);
        var curtain = IsEnableBackgroundWindow && backgroundWindow.Exists() ? backgroundWindow.ActiveAsync() : null;
        return Animate(CommonUI.Instance, ScreenParameterBase.FRAME_IN_TRANSITION_TABLE, parameter, work, curtain).OnComplete(ended =>
        {
            if (!ended.IsCompleted) return;
            // Somebody may have hidden it on its way.
            State = IsActive ? WindowState.Active : WindowState.Inactive;
            OnEndOfFrameInWindow(parameter);
        });
    }

    public Task FrameOutWindowAsync(WindowParameter? parameter)
    {
        State = WindowState.FrameOut;
        var curtain = backgroundWindow.Exists() && backgroundWindow.IsActive ? backgroundWindow.InActiveAsync() : null;
        return Animate(this, ScreenParameterBase.FRAME_OUT_TRANSITION_TABLE, parameter, OnWindowFrameOut(parameter), curtain)
            .OnComplete(_ => OnEndOfFrameOutWindow(parameter));
    }

    private Task Animate(ComponentBase runner, IReadOnlyList<string> states, WindowParameter? parameter, params Task?[] beside)
    {
        var state = states[(int)((parameter as WindowParameterBase)?.transitionType ?? 0)];
        return runner.WhenAllTask([new Task(PlayAnimatorStateAsync(state)), .. beside.OfType<Task>()]);
    }

    private void Leave()
    {
        // For the moment in which it is being hidden.
        if (IsActive) State = WindowState.Unloaded;
        IsActive = false;
        State = WindowState.Inactive;
    }

    /// <summary>However the window goes, it counts as closed.</summary>
    protected override void OnDisabled() => State = WindowState.Inactive;
}
