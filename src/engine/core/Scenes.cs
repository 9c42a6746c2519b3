namespace ONYR.Engine;

/// <summary>A named set of objects that are loaded and destroyed together.</summary>
public sealed class Scene(string name)
{
    internal List<SceneObject> RootList { get; } = [];

    public string Name => name;

    /// <summary>False while the scene is being built, and while its objects are being destroyed with it.</summary>
    public bool IsLoaded { get; internal set; }
    public IReadOnlyList<SceneObject> Roots => RootList;
}

/// <summary>
/// A scene load in progress. It ends when the scene's objects have run their created hooks, or when there is no such scene.
/// </summary>
public sealed class SceneLoad(string name, bool isAdditive) : IWait
{
    public string Name => name;
    public bool IsAdditive => isAdditive;
    public bool IsOver { get; internal set; }
    public Scene? Scene { get; internal set; }
}

/// <summary>The loaded scenes of a world, and the objects that outlive them.</summary>
public sealed class Scenes
{
    private readonly World world;
    private readonly List<Scene> loaded;
    private readonly List<SceneLoad> loads = [];
    private readonly List<(EngineObject Thing, double Due)> marked = [];

    internal Scenes(World world)
    {
        this.world = world;
        Active = new Scene("") { IsLoaded = true };
        loaded = [Active];
    }

    /// <summary>The scene that new root objects go into: the first loaded scene that is not additive.</summary>
    public Scene Active { get; private set; }

    /// <summary>Objects that stay when another scene is loaded.</summary>
    public Scene Kept { get; } = new("Kept") { IsLoaded = true };

    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Grows whenever what is drawn may have changed its order.</summary>
    internal int Arrangement { get; private set; }

    internal void Rearranged() => Arrangement++;

    /// <summary>
    /// Grows whenever an <see cref="ISingle"/> may newly be found: until then a search that found none need not be repeated.
    /// </summary>
    public int SinglesVersion { get; internal set; }

    /// <summary>
    /// Finds what builds a scene's objects, by its name. The build makes its objects in the active scene; none means there is no such
    /// scene.
    /// </summary>
    public Func<string, Action?> Source { get; set; } = static name =>
        BuiltIn.Load<SceneAsset>("Scenes/" + name) is { } scene ? scene.Enter : null;

    /// <summary>Raised when a scene's objects are there.</summary>
    public event Action<Scene>? SceneLoaded;

    /// <summary>Loads a scene at the start of the next frame, in place of all others or beside them.</summary>
    public SceneLoad Load(string name, bool isAdditive = false)
    {
        var load = new SceneLoad(name, isAdditive);
        loads.Add(load);
        return load;
    }

    internal void RunLoads()
    {
        for (; loads.Count > 0; loads.RemoveAt(0))
        {
            var load = loads[0];
            Action? build = null;
            World.Guard(() => build = Source(load.Name));
            if (build is not null) Replace(load, build);
            else Log.Error($"There is no scene \"{load.Name}\".");
            load.IsOver = true;
        }
    }

    private void Replace(SceneLoad load, Action build)
    {
        if (!load.IsAdditive) Unload([.. loaded]);
        var scene = new Scene(load.Name);
        loaded.Add(scene);
        var before = Active;
        Active = scene;
        World.Guard(build);
        if (load.IsAdditive) Active = before;
        scene.IsLoaded = true;
        load.Scene = scene;
        SceneLoaded?.Invoke(scene);
    }

    private void Unload(Scene[] scenes)
    {
        foreach (var scene in scenes)
        {
            scene.IsLoaded = false;
            while (scene.RootList.Count > 0) scene.RootList[^1].DestroyNow();
            loaded.Remove(scene);
        }
    }

    /// <summary>All components of a class or interface, in hierarchy order: the loaded scenes first, then the kept objects.</summary>
    public List<T> Find<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in loaded) Collect(scene);
        Collect(Kept);
        return found;

        void Collect(Scene scene)
        {
            for (var i = 0; i < scene.RootList.Count; i++) scene.RootList[i].Collect(found, includeInactive);
        }
    }

    public T? FindFirst<T>() where T : class
    {
        for (var s = 0; s <= loaded.Count; s++)
        {
            var roots = (s < loaded.Count ? loaded[s] : Kept).RootList;
            for (var i = 0; i < roots.Count; i++)
                if (roots[i].GetComponentInChildren<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>The first active object of that name, parents before their children.</summary>
    public SceneObject? FindObject(string name) => FindObjects(name).FirstOrDefault();

    /// <summary>All active objects of that name, but none that lies below another of them.</summary>
    public IEnumerable<SceneObject> FindObjects(string name)
    {
        return loaded.Append(Kept).SelectMany(scene => scene.Roots).SelectMany(Search);

        IEnumerable<SceneObject> Search(SceneObject at) =>
            !at.ActiveInHierarchy ? [] : at.Name == name ? [at] : at.Children.SelectMany(Search);
    }

    internal void Mark(EngineObject thing, float delay) => marked.Add((thing, delay <= 0 ? 0 : world.Clock.Time + delay));

    internal void DestroyMarked()
    {
        if (marked.Count == 0) return;
        var left = 0;
        for (var i = 0; i < marked.Count; i++)
        {
            var entry = marked[i];
            if (entry.Due <= world.Clock.Time) entry.Thing.DestroyNow();
            else if (entry.Thing.Exists()) marked[left++] = entry;
        }
        marked.RemoveRange(left, marked.Count - left);
    }

    internal void DestroyAll()
    {
        Unload([.. loaded]);
        Unload([Kept]);
    }
}
