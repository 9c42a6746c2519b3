namespace Engine.Extensions;

/// <summary>The way from the current screen to another one. Without a current screen, or without the other, those steps are empty.</summary>
internal sealed class ScreenChange(Type type, ScreenParameter? parameter)
{
    private readonly Navigator navigator = Navigator.Current;
    private NavigationScreen? old, next;

    public Task After(Task head)
    {
        var hooks = navigator.ScreenHooks;
        navigator.IsLoadingObject = true;
        var change = head
            .ContinueWithTask(() =>
            {
                old = NavigationHelper.GetCurrentScreen();
                navigator.Register(old);
                return hooks.Activating.Call(parameter);
            })
            .ContinueWithTask(() => old.To(NavigationState.FRAME_OUT, screen => screen.FrameOutScreenAsync(parameter)))
            .ContinueWithTask(() => old.Do(screen => screen.EndOfFrameOutScreen(parameter)))
            .ContinueWithTask(() => old.To(NavigationState.UNLOADING, screen => screen.UnloadScreenAsync(parameter)))
            .ContinueWithTask(() => old.To(NavigationState.UNLOADED))
            .ContinueWith(Leave)
            .ContinueWith(() => NavigationHelper.ScreenLoaderAsync(type, parameter, found => next = found))
            .ContinueWithTask(() =>
            {
                Arrive();
                return hooks.Loading.Call(parameter);
            })
            .ContinueWithTask(() => next.To(NavigationState.LOADING, screen => screen.LoadScreenAsync(parameter)))
            .ContinueWith(() =>
            {
                next.To(NavigationState.LOADED);
                return NavigationHelper.WaitAllLoading();
            })
            .ContinueWithTask(() => hooks.Loaded.Call(parameter))
            .ContinueWithTask(() => next.To(NavigationState.FRAME_IN, screen => screen.FrameInScreenAsync(parameter)))
            .ContinueWithTask(() => next.Do(screen => screen.EndOfFrameInScreen(parameter)))
            .ContinueWithTask(() =>
            {
                next.To(NavigationState.ACTIVE);
                return hooks.Activated.Call(parameter);
            })
            .OnEnd(() =>
            {
                navigator.IsLoadingObject = false;
                navigator.Deregister(old);
                navigator.Deregister(next);
            });
        return navigator.Report(change, head).UncoverAfterFailure(hooks, parameter);
    }

    private IEnumerator? Leave()
    {
        if (old.Exists()) NavigationHelper.SetNavigationObjectState(old, NavigationState.INACTIVE);
        old = null;
        return parameter is { isCallGc: true } ? Navigator.CollectGarbage() : null;
    }

    private void Arrive()
    {
        if (next.Exists())
        {
            navigator.Register(next);
            next.To(NavigationState.PREVIOUS_LOAD);
            next.IsActive = true;
        }
        else
        {
            next = NavigationHelper.ActivateScreen(type);
            next.To(NavigationState.PREVIOUS_LOAD);
        }
    }
}
