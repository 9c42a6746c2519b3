namespace Engine.Extensions;

/// <summary>Opens or closes one window. Several may be under way at once.</summary>
internal sealed class WindowChange(NavigationWindow window, WindowParameter? parameter)
{
    private readonly Navigator navigator = Navigator.Current;
    private readonly NavigationHooks<WindowParameter> hooks = Navigator.Current.WindowHooks;

    public Task Open(bool isPushed)
    {
        if (isPushed) navigator.WindowStack.Add(window);
        window.IsActive = window.IsMoving = true;
        window.To(NavigationState.PREVIOUS_LOAD);
        var opening = Task.Empty()
            .ContinueWithTask(() =>
            {
                navigator.Register(window);
                return hooks.Activating.Call(parameter);
            })
            .ContinueWithTask(() => hooks.Loading.Call(parameter))
            .ContinueWithTask(() => window.To(NavigationState.LOADING, w => w.LoadWindowAsync(parameter)))
            .ContinueWithTask(() =>
            {
                window.To(NavigationState.LOADED);
                return hooks.Loaded.Call(parameter);
            })
            .ContinueWithTask(() => window.To(NavigationState.FRAME_IN, w => w.FrameInWindowAsync(parameter)))
            .ContinueWithTask(() =>
            {
                window.IsMoving = false;
                return window.To(NavigationState.ACTIVE, w => w.EndOfFrameInWindow(parameter));
            })
            .ContinueWithTask(() => hooks.Activated.Call(parameter))
            .OnEnd(() =>
            {
                navigator.Deregister(window);
                navigator.IsWaitingToOpenWindow = false;
            });
        return navigator.Report(opening, Task.Empty()).OnComplete(ended =>
        {
            if (!ended.IsFaulted) return;
            Hide();
            if (isPushed) navigator.WindowStack.Remove(window);
        }).UncoverAfterFailure(hooks, parameter);
    }

    /// <summary>The caller has taken the window off the stack.</summary>
    public Task Close()
    {
        navigator.Register(window);
        window.IsMoving = true;
        var closing = Task.Empty()
            .ContinueWithTask(() => hooks.Activating.Call(parameter))
            .ContinueWithTask(() => window.To(NavigationState.FRAME_OUT, w => w.FrameOutWindowAsync(parameter)))
            .ContinueWithTask(() => window.Do(w => w.EndOfFrameOutWindow(parameter)))
            .ContinueWithTask(() => hooks.Loading.Call(parameter))
            .ContinueWithTask(() => window.To(NavigationState.UNLOADING, w => w.UnloadWindowAsync(parameter)))
            .ContinueWithTask(() =>
            {
                window.To(NavigationState.UNLOADED);
                return hooks.Loaded.Call(parameter);
            })
            .ContinueWith(Leave)
            .ContinueWithTask(() => hooks.Activated.Call(parameter))
            .OnEnd(() => navigator.Deregister(window));
        return navigator.Report(closing, Task.Empty()).OnComplete(ended =>
        {
            // It is off the stack: nobody could close it again.
            if (ended.IsFaulted) Hide();
        }).UncoverAfterFailure(hooks, parameter);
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
