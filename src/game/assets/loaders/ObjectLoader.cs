/*
 * Finds a template by name, loads it unless it is already held, and hands out the template itself
 * or a copy. The static methods look for an enabled loader by its group name, in a list kept in
 * World.State, and pass the request on to it. Load and LoadAsync both take their entry from
 * EntryOf and store what they loaded through Keep, so a later request finds it there. Unload
 * empties the loaded entries again, and the next request for one of them loads it anew.
 */
namespace ONYR.Assets;

/// <summary>
/// Makes copies of the templates that come with the program. A scene has a loader for each group of them; while it is enabled,
/// everybody finds it by the group's name.
/// </summary>
public sealed partial class ObjectLoader : ComponentBase, IObjectLoader
{
    /// <summary>One template: by the path at which it is found, or as it was authored here.</summary>
    public sealed class ResourceData
    {
        [Authored] public string ResourcesPath { get; set; } = "";
        [Authored] public SceneObject? Resource { get; set; }

        /// <summary>
        /// Set in Created for entries that hold a template by then. Drop passes over these: once
        /// emptied, such an entry would have only its path to load from, and that may be empty.
        /// </summary>
        internal bool IsBootReserve { get; set; }

        /// <summary>By the template's own name, or by the last parts of its path.</summary>
        internal bool Fits(string name) => Resource.Exists() && Resource.Name == name || $"/{ResourcesPath}".EndsWith($"/{name}");
    }

    private sealed class EnabledLoaders { public readonly List<ObjectLoader> List = []; }

    private static List<ObjectLoader> Loaders => World.State<EnabledLoaders>().List;

    /// <summary>Without one, only those who hold the loader can use it.</summary>
    [Authored] public string GroupName { get; set; } = "";

    /// <summary>Templates are looked for in this folder and in those below it.</summary>
    [Authored] public string GroupRootPath { get; set; } = "";
    [Authored] public bool IsAutoUnloadOnDisable { get; set; }
    [Authored] public List<ResourceData> ResourceList { get; set; } = [];

    protected override void Created()
    {
        foreach (var entry in ResourceList) entry.IsBootReserve = entry.Resource.Exists();
    }

    protected override void OnEnabled()
    {
        // A loader without a name stays out of the list. The Remove in OnDisabled does nothing for
        // it.
        if (GroupName.Length == 0) return;
        // The first one counts; the others take over when it goes.
        if (GetLoader(GroupName, isSendError: false) is ObjectLoader first)
            Debug.LogError($"ローダーのグループ名が重複しています。\nグループ名: {GroupName}\n[ {Name} ]\n[ {first.Name} ]\n");
        Loaders.Add(this);
    }

    protected override void OnDisabled()
    {
        Loaders.Remove(this);
        if (IsAutoUnloadOnDisable) Unload();
    }

    protected override void Destroyed()
    {
        // With the flag set, OnDisabled is where the templates are let go; without it they outlast
        // disabling and go here.
        if (!IsAutoUnloadOnDisable) Unload();
    }

    public static ObjectLoader? GetLoader(string groupName, bool isSendError)
    {
        if (Loaders.Find(loader => loader.GroupName == groupName) is ObjectLoader found) return found;
        if (isSendError) Debug.LogError($"指定グループ名のローダーが見つかりませんでした。: [ {groupName} ].");
        return null;
    }

    public static SceneObject? Instantiate(string groupName, string resourceName, SceneObject? parent) =>
        Instantiate<SceneObject>(groupName, resourceName, parent);

    public static T? Instantiate<T>(string groupName, string resourceName, SceneObject? parent) where T : class =>
        GetLoader(groupName, isSendError: true) is ObjectLoader loader ? loader.Instantiate<T>(resourceName, parent) : null;

    public static T? Load<T>(string groupName, string resourceName) where T : class =>
        GetLoader(groupName, isSendError: true) is ObjectLoader loader ? loader.Load<T>(resourceName) : null;

    /// <summary>
    /// Without a loader the result is null, not an empty routine, and completed is not called.
    /// </summary>
    public static IEnumerator? LoadAsync<T>(string groupName, string resourceName, Action<T?> completed) where T : class =>
        GetLoader(groupName, isSendError: true) is ObjectLoader loader ? loader.LoadAsync(resourceName, completed) : null;

    public static IEnumerator? InstantiateAsync<T>(string groupName, string resourceName, SceneObject? parent, Action<T?>? completed)
        where T : class =>
        GetLoader(groupName, isSendError: true) is ObjectLoader loader ? loader.InstantiateAsync(resourceName, parent, completed) : null;

    public T? Instantiate<T>(string resourceName, SceneObject? parent) where T : class => Copy<T>(Load(resourceName), parent);

    public T? Load<T>(string resourceName) where T : class => Util.GetTypesAsset<T>(Load(resourceName), isInstantiate: false);

    /// <summary>Loads it now, unless it was loaded before.</summary>
    public SceneObject? Load(string resourceName)
    {
        var entry = EntryOf(resourceName);
        return entry.Resource.Exists() ? entry.Resource : Keep(entry, BuiltIn.Load<SceneObject>(PathOf(entry)));
    }

    public IEnumerator LoadAsync(string resourceName, Action<EngineObject?> completed)
    {
        // The steps run as a routine of this loader; the caller's routine only waits for it.
        yield return StartRoutine(Steps());

        IEnumerator Steps()
        {
            var entry = EntryOf(resourceName);
            if (!entry.Resource.Exists())
            {
                var load = BuiltIn.LoadAsync<SceneObject>(PathOf(entry));
                yield return load;
                Keep(entry, load.Asset);
            }
            // Reached after a failed load too, since Keep only logs; completed then gets null.
            completed(entry.Resource);
        }
    }

    public IEnumerator LoadAsync<T>(string resourceName, Action<T?> completed) where T : class =>
        LoadAsync(resourceName, resource => completed(Util.GetTypesAsset<T>(resource, isInstantiate: false)));

    public IEnumerator InstantiateAsync<T>(string resourceName, SceneObject? parent, Action<T?>? completed) where T : class =>
        LoadAsync(resourceName, resource =>
        {
            var copy = Copy<T>(resource as SceneObject, parent);
            completed?.Invoke(copy);
        });

    /// <summary>
    /// A failed load arrives as null and passes through as null without a second error. T is sought
    /// on the fresh copy, with isInstantiate false so that it is not copied twice.
    /// </summary>
    private static T? Copy<T>(SceneObject? template, SceneObject? parent) where T : class =>
        template.Exists() ? Util.GetTypesAsset<T>(Util.Instantiate(template, parent), isInstantiate: false) : null;

    /// <summary>
    /// The first entry that fits wins. An entry with the path "ui/dialog/Button" answers to
    /// "Button" and "dialog/Button" but not to "log/Button", because Fits compares from a slash on.
    /// If none fits, the name itself becomes the path of a new entry, which joins the list only in
    /// Keep.
    /// </summary>
    private ResourceData EntryOf(string resourceName) =>
        ResourceList.Find(entry => entry.Fits(resourceName)) ?? new() { ResourcesPath = resourceName };

    private string PathOf(ResourceData entry) => BuiltIn.Locate(GroupRootPath, entry.ResourcesPath);

    /// <summary>
    /// A new entry is listed only when its load succeeded, so a wrong name leaves nothing behind
    /// and is tried again next time. Authored entries are in the list already and are just filled.
    /// </summary>
    private SceneObject? Keep(ResourceData entry, SceneObject? loaded)
    {
        if (!loaded.Exists()) Debug.LogError($"リソースのロードに失敗 : [ {PathOf(entry)} ].");
        else if (!ResourceList.Contains(entry)) ResourceList.Add(entry);
        return entry.Resource = loaded;
    }

    /// <summary>Lets go of what was loaded; what was authored here stays.</summary>
    public void Unload() => Drop(ResourceList);

    private static void Drop(List<ResourceData> entries)
    {
        // Emptied entries stay in the list with their paths. The references are cleared before
        // UnloadUnused, as a template still held here would count as used.
        var loaded = entries.FindAll(entry => entry.Resource.Exists() && !entry.IsBootReserve);
        foreach (var entry in loaded) entry.Resource = null;
        if (loaded.Count > 0) BuiltIn.UnloadUnused();
    }
}
