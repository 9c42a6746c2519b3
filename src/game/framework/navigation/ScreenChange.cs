namespace Engine.Extensions;

/// <summary>
/// The way from the current screen to another one. Without a current screen, or without the other, those steps are empty.
/// Changes take turns: between the two screens there is no current one, so a second change wouldn't know whose place it takes.
/// </summary>
internal sealed class ScreenChange(Type type, ScreenParameter? parameter)
{
    private readonly Navigator navigator = Navigator.Current;
    private readonly Scene scene = World.Current.Scenes.Active;
    private NavigationScreen? old, next;

    public Task Go()
    {
        var hooks = navigator.ScreenHooks;
        var change = Task.Empty()
            .Then(WaitForTurn)
            .Then(() =>
            {
                old = NavigationHelper.GetCurrentScreen();
                if (old.Exists()) NavigationHelper.Depart();
                navigator.Register(old);
                return hooks.Activating.Call(parameter);
            })
            .Then(() => old.To(NavigationState.FRAME_OUT, screen => screen.FrameOutScreenAsync(parameter)))
            .Then(() => old.Do(screen => screen.EndOfFrameOutScreen(parameter)))
            .Then(() => old.To(NavigationState.UNLOADING, screen => screen.UnloadScreenAsync(parameter)))
            .Then(() => old.To(NavigationState.UNLOADED))
            .Then(Leave)
            .Then(StayInScene)
            .Then(() => NavigationHelper.ScreenLoaderAsync(type, parameter, found => next = found))
            .Then(() =>
            {
                Arrive();
                return hooks.Loading.Call(parameter);
            })
            .Then(NavigationSteps.LetStart)
            .Then(() => next.Bring(NavigationState.LOADING, screen => screen.LoadScreenAsync(parameter)))
            .Then(() =>
            {
                next.To(NavigationState.LOADED);
                return NavigationHelper.WaitAllLoading();
            })
            .Then(() => hooks.Loaded.Call(parameter))
            .Then(() => next.Bring(NavigationState.FRAME_IN, screen => screen.FrameInScreenAsync(parameter)))
            .Then(() => next.Bring(NavigationState.FRAME_IN, screen => screen.EndOfFrameInScreen(parameter)))
            .Then(() =>
            {
                next.To(NavigationState.ACTIVE);
                return hooks.Activated.Call(parameter);
            })
            .OnEnd(() =>
            {
                if (navigator.ScreenChange == this) navigator.ScreenChange = null;
                navigator.Deregister(old);
                navigator.Deregister(next);
            });
        return navigator.Report(change).UncoverAfterFailure(hooks, parameter);
    }

    /// <summary>A change in a scene that is gone holds up nobody.</summary>
    private IEnumerator WaitForTurn()
    {
        while (navigator.ScreenChange is { } other && other.scene == scene) yield return null;
        navigator.ScreenChange = this;
    }

    private IEnumerator? Leave()
    {
        if (old.Exists()) NavigationHelper.SetNavigationObjectState(old, NavigationState.INACTIVE);
        old = null;
        return parameter is { isCallGc: true } ? Navigator.CollectGarbage() : null;
    }

    /// <summary>The screen belongs to the scene in which it was asked for, which another change may have left meanwhile.</summary>
    private Task StayInScene() => World.Current.Scenes.Active == scene ? Task.Empty()
        : throw new OperationCanceledException($"{type} was wanted in {scene.Name}, which is gone.");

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
