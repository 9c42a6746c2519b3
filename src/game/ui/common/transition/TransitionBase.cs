namespace ONYR.UI.Utility.Transition;

/// <summary>
/// Covers a change of scene, screen or window with a fade and the loading window, as its parameter asks. Its object is active
/// while a change is under way: changes that begin meanwhile don't fade again.
/// </summary>
public abstract class TransitionBase<TParameter> : NavigationTransition<TParameter> where TParameter : class
{
    /// <summary>Behind the loading window nobody sees the change: a fade before it would only flicker.</summary>
    private static bool IsCovered =>
        LoadingWindow.Instance is LoadingWindow { IsWanted: true, IsLingering: false, State: WindowState.Active };

    public override Task ActivatingAsync(TParameter? parameter)
    {
        if (IsActive) return Task.Empty();
        IsActive = true;
        return parameter is ITransitionParameter { IsEnableFade: true } look && !IsCovered
            ? new Task(CommonUI.PlayFadeOutAsync(look.EnableFadeOutTime)) : Task.Empty();
    }

    public override Task ActivatedAsync(TParameter? parameter)
    {
        if (!IsActive) return Task.Empty();
        var uncover = parameter is ITransitionParameter { IsEnableFade: true } look
            ? Task.Empty().Then(CommonUI.WaitFadeProcess).Then(() => CommonUI.PlayFadeInAsync(look.EnableFadeInTime))
            : Task.Empty();
        return uncover.OnEnd(() => IsActive = false);
    }

    public override Task LoadingAsync(TParameter? parameter)
    {
        if (parameter is not ITransitionParameter { IsEnableLoading: true } look || LoadingWindow.Instance is not LoadingWindow window)
            return Task.Empty();
        if (window.IsWanted && !window.IsLingering) return new Task(window.WaitOpenAsync());
        return Await(window, window.OpenAsync(
            new LoadingWindowParameter { isEnableTips = look.IsEnableTips, tipsDisplayCategory = look.TipsDisplayCategory }), look);
    }

    public override Task LoadedAsync(TParameter? parameter)
    {
        if (parameter is not ITransitionParameter { IsEnableLoading: true } look || LoadingWindow.Instance is not LoadingWindow window)
            return Task.Empty();
        return Task.Empty().Then(NavigationHelper.WaitAllLoading).Then(() => Await(window, window.CloseAsync(), look));
    }

    /// <summary>In the dark the loading window has nothing to cover at first: the change goes on while it comes and goes.</summary>
    private static Task Await(LoadingWindow window, Task move, ITransitionParameter look)
    {
        if (!look.IsEnableFade || !CommonUI.IsDark || window.IsCovering) return move;
        CommonUI.Instance.StartRoutine(move);
        return Task.Empty();
    }
}

public sealed class SceneTransition : TransitionBase<SceneParameter>;
public sealed class ScreenTransition : TransitionBase<ScreenParameter>;
public sealed class WindowTransition : TransitionBase<WindowParameter>;
