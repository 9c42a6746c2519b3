namespace Engine.Extensions;

/// <summary>
/// Gets the navigator its screens, or its windows: from the loaded scenes, through the load settings' loaders,
/// or as a copy that stays in a bounded cache.
/// </summary>
internal sealed partial class NavigationViews<TView>(
    Func<NavigationLoadSetting, IObjectLoader?> loaderOf, Func<NavigationLoadSetting, SceneObject?> rootOf,
    Func<NavigationLoadSetting, Type, NavigationLoadSetting.Resource?> resourceOf,
    Func<int> limit, string missingText, bool isLastFirst) where TView : NavigationObject
{
    /// <summary>Copies by priority, high before low, the newest first among equals.</summary>
    private readonly List<TView> cache = [];

    public TView? Find(Type type, bool includeInactive) => FindAll(type, includeInactive).FirstOrDefault();

    /// <summary>Those in the loaded scenes; when there are none, those below the search sources.</summary>
    public List<TView> FindAll(Type type, bool includeInactive)
    {
        if (!typeof(TView).IsAssignableFrom(type)) throw new InvalidOperationException($"{type} is no {typeof(TView).Name}.");
        var navigator = Navigator.Current;
        var found = Below(navigator.ActiveScenes.Where(scene => scene.Exists()).Select(scene => scene.SceneObject));
        return found.Count > 0 ? found : Below(navigator.SearchSources);

        List<TView> Below(IEnumerable<SceneObject> roots)
        {
            var below = new List<TView>();
            foreach (var root in roots)
                if (root.Exists()) root.Collect(below, includeInactive);
            below.RemoveAll(view => !type.IsInstanceOfType(view));
            // Of several windows the last one lies in front.
            if (isLastFirst) below.Reverse();
            return below;
        }
    }

    /// <summary>Asks the loaders in turn. Their copies are not cached: later searches find them in the scene.</summary>
    public IEnumerator Load(Type type, string? settingName, Action<TView> found)
    {
        foreach (var setting in Navigator.Current.LoadSettings.ToArray())
        {
            if (loaderOf(setting) is not { } loader || settingName is not null && setting.Name != settingName) continue;
            // The loader finishes also when whoever asked has gone: a copy that it made then would cover the game, and never open.
            SceneObject? template = null;
            yield return loader.LoadAsync(type.Name, loaded => template = (SceneObject?)loaded);
            if (!template.Exists()) continue;
            found(Copy(template, setting));
            yield break;
        }
    }

    /// <summary>Shows the view that is there, or a new copy of what a load setting lists for its class.</summary>
    public TView? Activate(Type type)
    {
        if (Find(type, includeInactive: true) is TView found)
        {
            found.IsActive = true;
            return found;
        }
        foreach (var setting in Navigator.Current.LoadSettings)
        {
            if (resourceOf(setting, type) is not { } resource) continue;
            if (cache.Count >= limit()) MakeRoom();
            var view = Copy(resource.Template!, setting);
            view.CachePriority = resource.CachePriority;
            Add(view);
            return view;
        }
        Log.Warning(missingText + type.Name);
        return null;
    }

    private TView Copy(SceneObject template, NavigationLoadSetting setting)
    {
        var copy = Copying.Copy(template);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Transform.LocalScale = Vector3.One;
        copy.SetActive(true);
        copy.SetParent(rootOf(setting), keepWorld: false);
        return copy.GetComponent<TView>() ?? throw new InvalidCastException($"{template} is no {typeof(TView).Name}.");
    }

    private void Add(TView view)
    {
        var place = cache.FindIndex(other => other.CachePriority <= view.CachePriority);
        cache.Insert(place < 0 ? cache.Count : place, view);
    }

    /// <summary>Drops the least important copy that nobody sees.</summary>
    private void MakeRoom()
    {
        var hidden = cache.FindLastIndex(view => !view.Exists() || !view.IsActive);
        if (hidden >= 0) Drop(hidden);
    }

    /// <summary>Drops the copies that live below a load setting's root.</summary>
    public void Clear(NavigationLoadSetting setting)
    {
        if (!rootOf(setting).Exists()) return;
        var below = new List<TView>();
        rootOf(setting)!.Collect(below, includeInactive: true);
        for (var i = cache.Count - 1; i >= 0; i--)
            if (below.Contains(cache[i])) Drop(i);
    }

    public void Clear()
    {
        while (cache.Count > 0) Drop(cache.Count - 1);
    }

    private void Drop(int index)
    {
        cache[index].SceneObject.Destroy();
        cache.RemoveAt(index);
    }
}
