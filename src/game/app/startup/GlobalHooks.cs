/*
 * Ties navigation, quitting, retry counts and the debug menu to the objects that react to them.
 * Register does the whole wiring and ends up calling RegisterDebugMenu on its way, which can also
 * be called alone. The transitions must be in place before Register runs, since it reads them
 * once.
 */
namespace ONYR.Common;

/// <summary>
/// Connects the parts of the game that don't know of each other: changes with their transitions, failures with their dialog.
/// </summary>
public static class GlobalHooks
{
    /// <summary>Some of them have links too.</summary>
    private const int InFrontOfNotices = 20;

    private const string CannotOpenText = "このパソコンでは開けませんでした。\nブラウザーやメールの設定を\nご確認ください。";

    public static void Register(ComponentBase host)
    {
        // The handlers bind to these three instances, so a transition put in place later isn't
        // called. They are added without a removal first: a second call would add them again.
        var (scenes, screens, windows) =
            (NavigationHelper.SceneTransition!, NavigationHelper.ScreenTransition!, NavigationHelper.WindowTransition!);
        NavigationHelper.OnSceneActivating += scenes.ActivatingAsync;
        NavigationHelper.OnSceneActivated += scenes.ActivatedAsync;
        NavigationHelper.OnSceneLoading += scenes.LoadingAsync;
        NavigationHelper.OnSceneLoaded += scenes.LoadedAsync;
        NavigationHelper.OnScreenActivating += screens.ActivatingAsync;
        NavigationHelper.OnScreenActivated += screens.ActivatedAsync;
        NavigationHelper.OnScreenLoading += screens.LoadingAsync;
        NavigationHelper.OnScreenLoaded += screens.LoadedAsync;
        NavigationHelper.OnWindowActivating += windows.ActivatingAsync;
        NavigationHelper.OnWindowActivated += windows.ActivatedAsync;
        NavigationHelper.OnWindowLoading += windows.LoadingAsync;
        NavigationHelper.OnWindowLoaded += windows.LoadedAsync;
        NavigationHelper.OnNavigationError += CommonErrorManager.Instance.OnNavigationError;
        NavigationHelper.Instance.OnHistoryNotExistsWhenPressBackKey += AppQuitController.Instance.OpenAppQuitWindow;
        // An answer set here earlier stays in force.
        World.Current.MayQuit ??= AppQuitController.Instance.MayQuit;
        NavigationHelper.AddSearchSource(host.SceneObject);
        RegisterDebugMenu();
        Task.OnRetryTaskSuccess += CommonErrorManager.ResetRetryCount;
        Task.OnRetryTaskSuccess += BigBattleErrorManager.ResetRetryCount;
        // The detail passed in is dropped, so the text is the same for each failure.
        Machine.Current.OpenFailed = _ => CommonUI.Instance.StartRoutine(Dialogs.TellAsync(CannotOpenText, above: InFrontOfNotices));
    }

    /// <summary>It may be called again: each hook is there once.</summary>
    public static void RegisterDebugMenu()
    {
        if (NavigationHelper.DebugMenuTransition is not DebugMenuTransition cover) return;
        // Removing a handler that isn't there does nothing, so the first call works too. The match
        // is by instance and method, so it holds while the cover stays the same.
        DebugMenu.OnOpening -= cover.ActiveAsync;
        DebugMenu.OnOpening += cover.ActiveAsync;
        DebugMenu.OnClosing -= cover.InactiveAsync;
        DebugMenu.OnClosing += cover.InactiveAsync;
        DebugMenu.OnOpenTriggerObserve -= cover.ObserveOpenTrigger;
        DebugMenu.OnOpenTriggerObserve += cover.ObserveOpenTrigger;
        DebugMenu.OnCloseTriggerObserve -= cover.ObserveCloseTrigger;
        DebugMenu.OnCloseTriggerObserve += cover.ObserveCloseTrigger;
    }
}
