namespace Engine.Extensions;

/// <summary>What the navigator remembers in a running game: what is under way, what is open, where the player came from.</summary>
internal sealed class Navigator
{
    public static Navigator Current => World.State<Navigator>();

    public readonly NavigationHooks<SceneParameter> SceneHooks = new();
    public readonly NavigationHooks<ScreenParameter> ScreenHooks = new();
    public readonly NavigationHooks<WindowParameter> WindowHooks = new();
    public Action<Task, Exception>? OnError;
    public Func<bool?>? OnBackKeyInterrupt;

    public readonly List<SceneObject> SearchSources = [];
    public readonly List<NavigationLoadSetting> LoadSettings = [];

    public readonly NavigationViews<NavigationScreen> Screens = new(
        setting => setting.ScreenLoader, setting => setting.ScreenRoot, (setting, type) => setting.GetScreenResource(type),
        () => NavigationHelper.Instance.MaxCacheScreens, "スクリーンリソースが見つかりませんでした。: ", isLastFirst: false);

    public readonly NavigationViews<NavigationWindow> Windows = new(
        setting => setting.WindowLoader, setting => setting.WindowRoot, (setting, type) => setting.GetWindowResource(type),
        () => NavigationHelper.Instance.MaxCacheWindows, "ウィンドウリソースが見つかりませんでした。: ", isLastFirst: true);

    public bool IsSceneTransition, IsChangeWindow, IsNextWindowLoading, IsWaitingToOpenWindow;

    /// <summary>The last that has begun: a forced one takes over from one that is under way.</summary>
    public SceneChange? SceneChange;

    /// <summary>The screen change whose turn it is.</summary>
    public ScreenChange? ScreenChange;

    /// <summary>How many screens were left.</summary>
    public int Departures;

    /// <summary>The classes of windows that are being looked up or made.</summary>
    public readonly HashSet<Type> WindowSearches = [];

    public bool IsLoadingObject => ScreenChange is not null || WindowSearches.Count > 0;
    public bool DisableSceneBackKey, DisableScreenBackKey;

    public string CurrentSceneName = "";
    public NavigationScene[] ActiveScenes = [];
    public readonly Stack<string> SceneHistory = new();
    public readonly Stack<(Type Type, ScreenParameter GoBackParameter)> ScreenHistory = new();

    /// <summary>Open windows, the newest last.</summary>
    public readonly List<NavigationWindow> WindowStack = [];

    /// <summary>Screens and windows that are opening or closing, by their object's id.</summary>
    public Dictionary<int, NavigationObject> InTransit = [];

    public void Register(NavigationObject? view)
    {
        if (view.Exists()) InTransit.TryAdd(view.SceneObject.InstanceId, view);
    }

    /// <summary>Also for a view that was destroyed on its way.</summary>
    public void Deregister(NavigationObject? view)
    {
        if (view is NavigationObject { SceneObject: var thing }) InTransit.Remove(thing.InstanceId);
    }

    /// <summary>Tells the game of a chain's failures, but for those that the player knows of.</summary>
    public Task Report(Task chain) => chain.OnError<Exception>(exception =>
    {
        // The event also names the task at the chain's head, which is an empty one.
        if (exception is not IHandledFailure) OnError?.Invoke(Task.Empty(), exception);
    });

    /// <summary>Frees what the old scene, screen or window left behind, while the player sees a transition.</summary>
    public static IEnumerator CollectGarbage()
    {
        yield return null;
        BuiltIn.UnloadUnused(mayWait: true);
    }
}
