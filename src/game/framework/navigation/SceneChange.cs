namespace Engine.Extensions;

/// <summary>The way from one scene to another: out of the old one's windows, screens and scenes, into the new one's.</summary>
internal sealed class SceneChange(SceneParameter? parameter)
{
    private readonly Navigator navigator = Navigator.Current;
    private List<NavigationObject> arriving = [];

    /// <summary>
    /// Only the set-up of a scene that was there already moves its screens and windows through their states. After a change they
    /// count as closed until somebody opens them, and the back key passes them by.
    /// </summary>
    private bool setsStates;

    private static ComponentBase Runner => NavigationHelper.Instance;

    public Task To(string name) => Enter(
        Task.Empty()
            .Then(Begin)
            .Then(() => navigator.SceneHooks.Loading.Call(parameter))
            .Then(() => IfWanted(name, UnloadViews))
            .Then(() => IfWanted(name, () => UnloadScenes(parameter!)))
            .Then(() => IfWanted(name, () => MakeRoom(parameter!)))
            .Then(() => IfWanted(name, () => Load(name)))
            .Then(LoadAdditives),
        parameter).OnEnd(() => End(name));

    /// <summary>A change that another has overtaken would take that one's scene away again.</summary>
    private IEnumerator IfWanted(string name, Func<IEnumerator> step) => navigator.SceneChange == this ? step()
        : throw new OperationCanceledException($"{name} was wanted before another scene was.");

    /// <summary>Sets up a scene that the engine has loaded without a change.</summary>
    public Task Initialize()
    {
        setsStates = true;
        return Enter(
            Task.Empty()
                .Then(LoadAdditives)
                .Then(Begin)
                .Then(() => navigator.SceneHooks.Loading.Call(parameter))
                .Then(NavigationSteps.LetStart),
            null).OnEnd(() => End(World.Current.Scenes.Active.Name));
    }

    /// <summary>
    /// Brings in what is there now. Its components have started: after a load the engine lets them before it steps any routine.
    /// </summary>
    private Task Enter(Task change, SceneParameter? sceneParameter) => change
        .Then(() => LoadScenes(sceneParameter))
        .Then(() => navigator.ScreenHooks.Activating.Call(null))
        .Then(() => navigator.ScreenHooks.Loading.Call(null))
        .Then(() =>
        {
            // What the scene has opened by itself is past all this.
            arriving = [.. ComponentBase.FindObjects<NavigationScreen>(), .. ComponentBase.FindObjects<NavigationWindow>()];
            arriving.RemoveAll(view => view.State != NavigationState.INACTIVE);
            return Each(NavigationState.LOADING, view => view.LoadAsync());
        })
        .Then(() =>
        {
            Set(NavigationState.LOADED);
            return navigator.ScreenHooks.Loaded.Call(null);
        })
        .Then(() => navigator.SceneHooks.Loaded.Call(parameter))
        .Then(() => Each(NavigationState.FRAME_IN, view => view.FrameInAsync()))
        .Then(() => Each(NavigationState.FRAME_IN, view => view.EndOfFrameInAsync()))
        .Then(() =>
        {
            Set(NavigationState.ACTIVE);
            return navigator.ScreenHooks.Activated.Call(null);
        })
        .Then(() => navigator.SceneHooks.Activated.Call(parameter));

    private Task Begin()
    {
        (navigator.SceneChange, navigator.IsSceneTransition) = (this, true);
        return navigator.SceneHooks.Activating.Call(parameter);
    }

    private void End(string name)
    {
        if (navigator.SceneChange != this) return;
        navigator.CurrentSceneName = name;
        navigator.IsSceneTransition = false;
    }

    private static Task UnloadViews()
    {
        NavigationObject[] leaving = [.. ComponentBase.FindObjects<NavigationWindow>(), .. ComponentBase.FindObjects<NavigationScreen>()];
        return Runner.WhenAllTask(leaving.Select(view => ((INavigationView)view).UnloadAsync().OnComplete(_ =>
        {
            if (!view.Exists()) return;
            view.State = NavigationState.INACTIVE;
            view.IsActive = false;
        })));
    }

    private Task UnloadScenes(SceneParameter change)
    {
        if (change.isClearScreenStack) navigator.ScreenHistory.Clear();
        navigator.WindowStack.Clear();
        if (change.isResetSceneHistories) navigator.SceneHistory.Clear();
        else if (change.isPushHistory && navigator.CurrentSceneName.Length > 0) navigator.SceneHistory.Push(navigator.CurrentSceneName);

        return Runner.WhenAllTask(navigator.ActiveScenes.Where(scene => scene.Exists()).Select(scene =>
        {
            if (scene.LoadSetting.Exists()) NavigationHelper.RemoveLoadSetting(scene.LoadSetting);
            return scene.UnloadSceneAsync(change);
        })).OnEnd(() =>
        {
            navigator.Screens.Clear();
            navigator.Windows.Clear();
            navigator.ActiveScenes = [];
        });
    }

    private static IEnumerator MakeRoom(SceneParameter change)
    {
        var bridge = NavigationHelper.Instance.SafePargeBridgeSceneName;
        if (change.isSafeParge && bridge.Length > 0) yield return Load(bridge);
        if (change.isCallGc) yield return Navigator.CollectGarbage();
    }

    private static IEnumerator Load(string name) => Wait(World.Current.Scenes.Load(name));

    /// <summary>Loads what the first scene object names, all at once, beside the scene.</summary>
    private static IEnumerator LoadAdditives()
    {
        if (ComponentBase.FindObject<NavigationScene>() is not NavigationScene scene) yield break;
        foreach (var load in scene.AdditiveSceneNames.ConvertAll(name => World.Current.Scenes.Load(name, isAdditive: true)))
            yield return Wait(load);
    }

    private static IEnumerator Wait(SceneLoad load)
    {
        yield return load;
        if (load.Scene is null) throw new InvalidOperationException($"The scene \"{load.Name}\" can't be loaded.");
    }

    private Task LoadScenes(SceneParameter? sceneParameter)
    {
        // A scene that another forced away before it was complete has not taken its own back.
        navigator.LoadSettings.RemoveAll(setting => !setting.Exists());
        navigator.ActiveScenes = [.. ComponentBase.FindObjects<NavigationScene>()];
        return Runner.WhenAllTask(navigator.ActiveScenes.Select(scene =>
        {
            if (scene.LoadSetting.Exists()) NavigationHelper.AddLoadSetting(scene.LoadSetting);
            return scene.LoadSceneAsync(sceneParameter);
        }));
    }

    private void Set(NavigationState state)
    {
        if (!setsStates) return;
        foreach (var view in arriving) view.State = state;
    }

    private Task Each(NavigationState state, Func<INavigationView, Task> work)
    {
        Set(state);
        return Runner.WhenAllTask(arriving.Where(view => view.Exists() && view.IsActive)
            .Select(view => new Task(WhileThere(view, work((INavigationView)view)))));
    }

    /// <summary>A forced change to another scene takes the view away while this one still brings it.</summary>
    private static IEnumerator WhileThere(NavigationObject view, Task work)
    {
        try
        {
            while (view.Exists() && view.IsActive && work.Advance()) yield return work.Current;
        }
        finally { work.Dispose(); }
        if (work.Error is { } error) throw error;
    }
}
