using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Assets;

/// <summary>
/// Loads assets by name from the packages of the content server. Scenes and screens wait until no loader is busy before they are shown.
/// What the server doesn't have is left out with a warning: its load ends without a call back, and whoever waited goes on.
/// </summary>
public abstract partial class LoaderBase : ComponentBase
{
    private sealed class EnabledLoaders { public readonly List<LoaderBase> List = []; }

    /// <summary>One for each load under way. It goes with the load's routine, however that ends.</summary>
    private readonly HashSet<object> running = [];

    private static List<LoaderBase> Loaders => World.State<EnabledLoaders>().List;

    /// <summary>Also while the player decides about a failed load.</summary>
    public bool IsLoading => running.Count > 0;

    /// <summary>Whether scene and screen changes wait for this loader. False for decoration such as loading tips.</summary>
    public bool IsWaitedFor { get; set; } = true;

    public static bool IsLoadingAll() => Loaders.Exists(loader => loader.IsWaitedFor && loader.IsLoading);

    public static IEnumerator WaitLoadingAsync()
    {
        while (IsLoadingAll()) yield return null;
    }

    /// <summary>Ends what runs on the loaders' own components. Nobody waits for the other loads any more.</summary>
    public static void StopAllLoader()
    {
        foreach (var loader in Loaders.ToArray())
        {
            loader.StopAllRoutines();
            loader.running.Clear();
        }
    }

    /// <summary>Releases what the loader has loaded.</summary>
    public virtual void Release()
    {
        running.Clear();
        Loaders.Remove(this);
    }

    protected override void OnEnabled()
    {
        if (!Loaders.Contains(this)) Loaders.Add(this);
    }

    protected override void OnDisabled()
    {
        running.Clear();
        Loaders.Remove(this);
    }

    protected override void Destroyed() => Release();

    /// <summary>One asset. Without a package's name it comes from the package called like the asset.</summary>
    protected IEnumerator Load<T>(string? abName, string assetName, Action<T>? onComplete, bool isAutoUnload = true,
        bool isAutoUnloadDependent = true) where T : class
    {
        assetName = assetName.ToLowerInvariant();
        var package = string.IsNullOrEmpty(abName) ? assetName : abName.ToLowerInvariant();
        return Busy(Attempt(package, onError => One(package, assetName, onComplete, onError, isAutoUnload, isAutoUnloadDependent)));
    }

    /// <summary>Several assets of one package, by their names in small letters.</summary>
    protected IEnumerator Load<T>(string abName, IEnumerable<string> assetNames, Action<Dictionary<string, T>>? onComplete,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true)
        where T : class
    {
        var package = abName.ToLowerInvariant();
        return Busy(Attempt(package, Each));

        IEnumerator Each(Func<AssetBundleErrorCode, string, bool> onError)
        {
            var (loaded, wanted) = (new Dictionary<string, T>(), assetNames.Select(name => name.ToLowerInvariant()).ToList());
            foreach (var name in wanted)
                yield return One<T>(package, name, asset => loaded[name] = asset, onError, isAutoUnload, isAutoUnloadDependent);
            if (wanted.TrueForAll(loaded.ContainsKey)) onComplete?.Invoke(loaded);
        }
    }

    /// <summary>One asset of a package that holds several.</summary>
    protected IEnumerator LoadOneOfSeveral<T>(string? abName, string assetName, Action<T>? onComplete, bool isAutoUnload = true,
        bool isAutoUnloadDependent = true) where T : class =>
        Load<T>(string.IsNullOrEmpty(abName) ? assetName : abName, [assetName], loaded => onComplete?.Invoke(loaded.Values.Single()),
            isAutoUnload, isAutoUnloadDependent);

    /// <summary>All of a package that is of the type, by name.</summary>
    protected IEnumerator LoadAll<T>(string abName, Action<Dictionary<string, T>>? onComplete, bool isAutoUnload = true,
        bool isAutoUnloadDependent = true) where T : class
    {
        var package = abName.ToLowerInvariant();
        return Busy(Attempt(package, onError => AssetBundleManager.Instance.LoadAllAssetsAsync<T>(package, assets =>
        {
            var loaded = new Dictionary<string, T>();
            foreach (var asset in assets)
            {
                var name = ((EngineObject)(object)asset).Name;
                Tell("アセットのロードに成功: ", package, name);
                loaded[name] = asset;
            }
            onComplete?.Invoke(loaded);
        }, onError, isAutoUnload, isAutoUnloadDependent)));
    }

    private static IEnumerator One<T>(string package, string name, Action<T>? onComplete, Func<AssetBundleErrorCode, string, bool> onError,
        bool isAutoUnload, bool isAutoUnloadDependent)
        where T : class
    {
        Tell("アセットのロードを開始: ", package, name);
        return AssetBundleManager.Instance.LoadAssetAsync<T>(package, name, asset =>
        {
            Tell("アセットのロードに成功: ", package, name);
            onComplete?.Invoke(asset);
        }, onError, isAutoUnload, isAutoUnloadDependent);
    }

    private static void Tell(string what, string package, string asset) => Debug.Log($"{what} abName {package} assetName {asset}");

    private IEnumerator Busy(IEnumerator load)
    {
        var mark = new object();
        running.Add(mark);
        try { yield return load; }
        finally { running.Remove(mark); }
    }

    /// <summary>In a raid the raid decides about failures, everywhere else the package manager does.</summary>
    private static IEnumerator Attempt(string package, Func<Func<AssetBundleErrorCode, string, bool>, IEnumerator> load)
    {
        if (AssetBundleManager.IsMissing(package))
        {
            Debug.LogWarning<LogFormat.System.AssetBundle>("loaded asset is null. abName: " + package);
            yield break;
        }
        (AssetBundleErrorCode Code, string Message)? failure = null;
        yield return load((code, message) =>
        {
            // The package lacks the asset, or has one of another type. A damaged package would have been deleted.
            if (code == AssetBundleErrorCode.LOAD_ASSET_NOT_FOUND && AssetBundleDownloader.HasCachedAssetBundle(package))
            {
                Debug.LogWarning<LogFormat.System.AssetBundle>("loaded asset is null. " + message);
                return false;
            }
            if (!NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE)) return true;
            failure = (code, message);
            return false;
        });
        if (failure is { } lost) yield return Wait.For(AssetBundleSetting.OnGeneralErrorCallbackForIngame?.Invoke(lost.Code, lost.Message,
            () => Attempt(package, load)));
    }
}
