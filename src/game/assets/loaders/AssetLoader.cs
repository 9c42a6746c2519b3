namespace ONYR.Assets;

/// <summary>The loader for everything that has no loader of its own. There is one, which lives as long as the game.</summary>
public sealed partial class AssetLoader : LoaderBase
{
    public const string DEFAULT_LOADER_OBJ_NAME = "AssetLoader";

    [PerWorld] private static partial AssetLoader? Current { get; set; }

    public static AssetLoader Instance
    {
        get
        {
            if (Current.Exists()) return Current;
            Current = Util.CreateObject<AssetLoader>(DEFAULT_LOADER_OBJ_NAME);
            Current.SceneObject.Keep();
            return Current;
        }
    }

    /// <summary>An asset from the package of its own name.</summary>
    public IEnumerator LoadAsync<T>(string assetName, Action<T?>? onComplete, bool isInstantiate = false, bool isAutoUnload = true,
        bool isAutoUnloadDependent = true) where T : class =>
        LoadAsync(null, assetName, onComplete, isInstantiate, containsMultipleAssets: false, isAutoUnload, isAutoUnloadDependent);

    /// <summary>An asset, or a component of a template; on request of a copy in the scene.</summary>
    public IEnumerator LoadAsync<T>(string? abName, string assetName, Action<T?>? onComplete, bool isInstantiate = false,
        bool containsMultipleAssets = false, bool isAutoUnload = true, bool isAutoUnloadDependent = true) where T : class
    {
        return containsMultipleAssets
            ? LoadOneOfSeveral<T>(abName, assetName, Take, isAutoUnload, isAutoUnloadDependent)
            : Load<T>(abName, assetName, Take, isAutoUnload, isAutoUnloadDependent);

        void Take(T asset) => onComplete?.Invoke(Give(asset, isInstantiate));
    }

    public IEnumerator LoadAllAsync<T>(string abName, Action<Dictionary<string, T?>>? onComplete, bool isInstantiate = false,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true)
        where T : class =>
        LoadAll<T>(abName, assets => onComplete?.Invoke(Give(assets, isInstantiate)), isAutoUnload, isAutoUnloadDependent);

    private static T? Give<T>(T asset, bool isInstantiate) where T : class => Util.GetTypesAsset<T>(asset as EngineObject, isInstantiate);

    private static Dictionary<string, T?> Give<T>(Dictionary<string, T> assets, bool isInstantiate) where T : class =>
        assets.ToDictionary(pair => pair.Key, pair => Give(pair.Value, isInstantiate));
}
