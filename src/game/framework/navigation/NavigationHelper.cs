namespace Engine.Extensions;

/// <summary>
/// The navigator: the one way to change scenes, screens and windows. Its component lives as long as the game and runs the changes.
/// "Go" operations start a change and return at once, their "Async" forms return a task for the caller to run.
/// </summary>
public sealed partial class NavigationHelper : SingletonComponentBase<NavigationHelper>, IAndroidBackKey
{
    [Authored] public string SafePargeBridgeSceneName { get; set; } = "";
    [Authored] public int MaxCacheScreens { get; set; } = 5;
    [Authored] public int MaxCacheWindows { get; set; } = 5;
    [Authored] private NavigationTransition<SceneParameter>? TransitionOfScenes { get; set; }
    [Authored] private NavigationTransition<ScreenParameter>? TransitionOfScreens { get; set; }
    [Authored] private NavigationTransition<WindowParameter>? TransitionOfWindows { get; set; }
    [Authored] private ComponentBase? TransitionOfDebugMenu { get; set; }

    public static NavigationTransition<SceneParameter>? SceneTransition => Instance.TransitionOfScenes;
    public static NavigationTransition<ScreenParameter>? ScreenTransition => Instance.TransitionOfScreens;
    public static NavigationTransition<WindowParameter>? WindowTransition => Instance.TransitionOfWindows;
    public static ComponentBase? DebugMenuTransition => Instance.TransitionOfDebugMenu;

    /// <summary>Raised by the back key when there is nothing left to go back to.</summary>
    public event Action? OnHistoryNotExistsWhenPressBackKey;

    /// <summary>
    /// Asked before the back key acts: true lets it, false forbids it, no answer leaves it to the others. It is dead unless somebody
    /// lets it.
    /// </summary>
    public static event Func<bool?> OnBackKeyInterrupt
    {
        add => State.OnBackKeyInterrupt += value;
        remove => State.OnBackKeyInterrupt -= value;
    }

    /// <summary>Failures of changes, with the task from which the change started.</summary>
    public static event Action<Task, Exception> OnNavigationError { add => State.OnError += value; remove => State.OnError -= value; }

    public static event Func<SceneParameter?, Task?> OnSceneActivating
    {
        add => State.SceneHooks.Activating += value;
        remove => State.SceneHooks.Activating -= value;
    }
    public static event Func<SceneParameter?, Task?> OnSceneLoading
    {
        add => State.SceneHooks.Loading += value;
        remove => State.SceneHooks.Loading -= value;
    }
    public static event Func<SceneParameter?, Task?> OnSceneLoaded
    {
        add => State.SceneHooks.Loaded += value;
        remove => State.SceneHooks.Loaded -= value;
    }
    public static event Func<SceneParameter?, Task?> OnSceneActivated
    {
        add => State.SceneHooks.Activated += value;
        remove => State.SceneHooks.Activated -= value;
    }
    public static event Func<ScreenParameter?, Task?> OnScreenActivating
    {
        add => State.ScreenHooks.Activating += value;
        remove => State.ScreenHooks.Activating -= value;
    }
    public static event Func<ScreenParameter?, Task?> OnScreenLoading
    {
        add => State.ScreenHooks.Loading += value;
        remove => State.ScreenHooks.Loading -= value;
    }
    public static event Func<ScreenParameter?, Task?> OnScreenLoaded
    {
        add => State.ScreenHooks.Loaded += value;
        remove => State.ScreenHooks.Loaded -= value;
    }
    public static event Func<ScreenParameter?, Task?> OnScreenActivated
    {
        add => State.ScreenHooks.Activated += value;
        remove => State.ScreenHooks.Activated -= value;
    }
    public static event Func<WindowParameter?, Task?> OnWindowActivating
    {
        add => State.WindowHooks.Activating += value;
        remove => State.WindowHooks.Activating -= value;
    }
    public static event Func<WindowParameter?, Task?> OnWindowLoading
    {
        add => State.WindowHooks.Loading += value;
        remove => State.WindowHooks.Loading -= value;
    }
    public static event Func<WindowParameter?, Task?> OnWindowLoaded
    {
        add => State.WindowHooks.Loaded += value;
        remove => State.WindowHooks.Loaded -= value;
    }
    public static event Func<WindowParameter?, Task?> OnWindowActivated
    {
        add => State.WindowHooks.Activated += value;
        remove => State.WindowHooks.Activated -= value;
    }

    /// <summary>Another root below which screens and windows are searched.</summary>
    public static void AddSearchSource(SceneObject source)
    {
        if (State.SearchSources.Contains(source)) Log.Warning($"既に登録済みの検索オブジェクトです。 [ {source.Name} ].");
        else State.SearchSources.Add(source);
    }

    public static void RemoveSearchSource(SceneObject source) => State.SearchSources.Remove(source);

    public static void AddLoadSetting(NavigationLoadSetting loadSetting)
    {
        if (State.LoadSettings.Contains(loadSetting)) Log.Warning($"既に登録済みのロード設定オブジェクトです。 [ {loadSetting.Name} ].");
        else State.LoadSettings.Add(loadSetting);
    }

    public static void RemoveLoadSetting(NavigationLoadSetting loadSetting)
    {
        if (!State.LoadSettings.Remove(loadSetting)) return;
        State.Screens.Clear(loadSetting);
        State.Windows.Clear(loadSetting);
    }

    /// <summary>Forces a state. An inactive view is hidden, no longer in transit, and no window that could be closed.</summary>
    public static void SetNavigationObjectState(NavigationObject view, NavigationState state)
    {
        view.State = state;
        if (state != NavigationState.INACTIVE) return;
        view.IsActive = false;
        State.Deregister(view);
        if (view is NavigationWindow window) State.WindowStack.Remove(window);
    }

    public static bool IsExistTransitionObject() => State.InTransit.Count > 0;

    public static bool IsExistLoadingObject()
    {
        foreach (var view in State.InTransit.Values)
            if (view.IsLoading()) return true;
        return false;
    }

    /// <summary>Whether anything is changing; the back key is dead meanwhile.</summary>
    public static bool IsTransition() =>
        IsSceneTransition() || IsExistTransitionObject() || State.IsChangeWindow || State.IsLoadingObject || State.IsWaitingToOpenWindow;

    public static IEnumerator WaitSceneTransition() => WaitWhile(IsSceneTransition);
    public static IEnumerator WaitAllTransition() => WaitWhile(IsExistTransitionObject);
    public static IEnumerator WaitAllLoading() => WaitWhile(IsExistLoadingObject);

    public static void InActiveAllTransition()
    {
        foreach (var transition in new ComponentBase?[] { SceneTransition, ScreenTransition, WindowTransition })
            if (transition.Exists()) transition.IsActive = false;
    }

    public void DeleteAllTransit() => State.InTransit = [];

    /// <summary>Goes back one step, on the first level that can, when the game's votes and that level's lock allow it.</summary>
    public void OnBackKey()
    {
        if (PopupList.Current is PopupList list)
        {
            list.CloseSelf();
            return;
        }
        var votes = State.OnBackKeyInterrupt?.GetInvocationList().Select(vote => ((Func<bool?>)vote)()).OfType<bool>().ToList();
        if (votes is not { Count: > 0 } || votes.Contains(false)) return;
        if (CanGoBackWindow()) Unless(DisableWindowBackKey, () => GoBackWindow());
        else if (CanGoBackScreen()) Unless(DisableScreenBackKey, () => GoBackScreen());
        else if (CanGoBackScene) Unless(DisableSceneBackKey, () => GoBackScene());
        else OnHistoryNotExistsWhenPressBackKey?.Invoke();

        static void Unless(bool isLocked, Action goBack)
        {
            if (!isLocked) goBack();
        }
    }
}
