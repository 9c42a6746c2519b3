namespace Engine.Extensions;

/// <summary>Opens or closes one window. Several may be under way at once.</summary>
internal sealed class WindowChange(NavigationWindow window, WindowParameter? parameter)
{
    private readonly Navigator navigator = Navigator.Current;
    private readonly NavigationHooks<WindowParameter> hooks = Navigator.Current.WindowHooks;

    public Task Open(bool isPushed)
    {
        // A held icon opens its window under the finger, which must not go on to scroll what lies behind.
        Press.CutOff();
        if (isPushed) navigator.WindowStack.Add(window);
        window.IsActive = window.IsMoving = true;
        window.To(NavigationState.PREVIOUS_LOAD);
        var opening = Task.Empty()
            .Then(() =>
            {
                navigator.Register(window);
                return hooks.Activating.Call(parameter);
            })
            .Then(() => hooks.Loading.Call(parameter))
            .Then(NavigationSteps.LetStart)
            .Then(() => window.Bring(NavigationState.LOADING, w => w.LoadWindowAsync(parameter)))
            .Then(() =>
            {
                window.To(NavigationState.LOADED);
                return hooks.Loaded.Call(parameter);
            })
            .Then(() => window.Bring(NavigationState.FRAME_IN, w => w.FrameInWindowAsync(parameter)))
            .Then(() =>
            {
                window.IsMoving = false;
                return window.To(NavigationState.ACTIVE, w => w.EndOfFrameInWindow(parameter));
            })
            .Then(() => hooks.Activated.Call(parameter));
        opening.OnEnd(() =>
        {
            navigator.Deregister(window);
            // It has failed, or whoever opened it has gone meanwhile: half open, it would answer nothing.
            if (opening.IsCompleted) return;
            Hide();
            if (isPushed) navigator.WindowStack.Remove(window);
        });
        return navigator.Report(opening).UncoverAfterFailure(hooks, parameter);
    }

    /// <summary>The caller has taken the window off the stack.</summary>
    public Task Close()
    {
        navigator.Register(window);
        window.IsMoving = true;
        window.To(NavigationState.FRAME_OUT);
        var closing = Task.Empty()
            .Then(() => hooks.Activating.Call(parameter))
            .Then(() => window.To(NavigationState.FRAME_OUT, w => w.FrameOutWindowAsync(parameter)))
            .Then(() => window.Do(w => w.EndOfFrameOutWindow(parameter)))
            .Then(() => hooks.Loading.Call(parameter))
            .Then(() => window.To(NavigationState.UNLOADING, w => w.UnloadWindowAsync(parameter)))
            .Then(() =>
            {
                window.To(NavigationState.UNLOADED);
                return hooks.Loaded.Call(parameter);
            })
            .Then(Leave)
            .Then(() => hooks.Activated.Call(parameter));
        closing.OnEnd(() =>
        {
            navigator.Deregister(window);
            // It is off the stack: nobody could close it again.
            if (!closing.IsCompleted) Hide();
        });
        return navigator.Report(closing).UncoverAfterFailure(hooks, parameter);
    }

    private IEnumerator? Leave()
    {
        Hide();
        if (parameter is not { isCallGc: true }) return null;
        // Windows that close together share the record: one collection serves all.
        parameter.isCallGc = false;
        return Navigator.CollectGarbage();
    }

    private void Hide()
    {
        if (!window.Exists()) return;
        window.To(NavigationState.INACTIVE);
        window.IsActive = window.IsMoving = false;
    }
}
