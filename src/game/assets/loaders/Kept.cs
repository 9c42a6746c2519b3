/*
 * Gives callers further ways to load assets and to place templates in the scene. An untyped
 * LoadAsync goes to a virtual LoadAsyncImpl, which a loader can override, and by default on to
 * Load, which marks the loader busy while its routine runs. Packages that came with the program
 * take a separate path: FromStreamingAssets opens one, lets a helper read from it, closes it and
 * then hands over the result. The factory methods turn a component type or an explicit template
 * name into a call of ObjectLoader, which makes the copy below the parent.
 */
using Core.Extensions;
using ONYR.UI.Common.Maintenance;
using Plovak.Brova.Client.AssetBundle;
using Path = Plovak.Brova.Client.Util.IO.Path;

namespace ONYR.Assets;

public partial class AtlasLoader
{
    /// <summary>
    /// Asks about no particular loader, unlike GetFont, which first checks that the loader itself
    /// is a user of the font.
    /// </summary>
    public static bool HasAtlas(string atlasName) => Find(atlasName).Exists();
}

public partial class FontLoader
{
    /// <summary>One that this loader has loaded.</summary>
    public Font? GetFont(string fontName) => Uses(fontName) ? Find(fontName) : null;
}

public partial class LoaderBase
{
    /// <summary>
    /// The base Release clears the busy marks and takes the loader off the list, but does not stop
    /// its routines; StopAllLoader does that. A released loader is listed again at its next
    /// OnEnabled.
    /// </summary>
    public static void ReleaseAllLoader()
    {
        // Goes over a copy, because Release removes the loader from Loaders and a list that
        // changes during foreach throws.
        foreach (var loader in Loaders.ToArray()) loader.Release();
    }

    // For callers that take an asset as whatever it is. A loader that keeps what it loads does so here too.
    public IEnumerator LoadAsync(string assetName, Action<EngineObject>? onComplete, bool isAutoUnload, bool isAutoUnloadDependent) =>
        LoadAsyncImpl(null, assetName, onComplete, isAutoUnload, isAutoUnloadDependent);

    public IEnumerator LoadAsync(
        string? abName, string assetName, Action<EngineObject>? onComplete, bool isAutoUnload, bool isAutoUnloadDependent) =>
        LoadAsyncImpl(abName, assetName, onComplete, isAutoUnload, isAutoUnloadDependent);

    /// <summary>
    /// The package must be named here, since with several assets there is no single name to derive
    /// it from.
    /// </summary>
    public IEnumerator LoadAsync(string abName, IEnumerable<string> assetNames, Action<Dictionary<string, EngineObject>>? onComplete,
        bool isAutoUnload, bool isAutoUnloadDependent) =>
        LoadAsyncImpl(abName, assetNames, onComplete, isAutoUnload, isAutoUnloadDependent);

    public IEnumerator LoadAllAsync(
        string abName, Action<Dictionary<string, EngineObject>>? onComplete, bool isAutoUnload, bool isAutoUnloadDependent) =>
        LoadAllAsyncImpl(abName, onComplete, isAutoUnload, isAutoUnloadDependent);

    /// <summary>
    /// By default a null or empty abName means the package called like the asset, and both names
    /// are put in small letters. Nothing is loaded until the returned routine runs.
    /// </summary>
    protected virtual IEnumerator LoadAsyncImpl(string? abName, string assetName, Action<EngineObject>? onComplete, bool isAutoUnload,
        bool isAutoUnloadDependent) => Load(abName, assetName, onComplete, isAutoUnload, isAutoUnloadDependent);

    /// <summary>
    /// By default the answer is all or nothing: with "a" found and "b" missing, onComplete is not
    /// called. The keys are the names in small letters, so "Sword" comes back as "sword". The names
    /// are read while the routine runs, and again if a failed load is repeated, so the sequence
    /// must still be valid then.
    /// </summary>
    protected virtual IEnumerator LoadAsyncImpl(string abName, IEnumerable<string> assetNames,
        Action<Dictionary<string, EngineObject>>? onComplete, bool isAutoUnload, bool isAutoUnloadDependent) =>
        Load(abName, assetNames, onComplete, isAutoUnload, isAutoUnloadDependent);

    /// <summary>
    /// The keys are the assets' own names with their case kept; of two assets with one name the
    /// later stays.
    /// </summary>
    protected virtual IEnumerator LoadAllAsyncImpl(string abName, Action<Dictionary<string, EngineObject>>? onComplete, bool isAutoUnload,
        bool isAutoUnloadDependent) => LoadAll(abName, onComplete, isAutoUnload, isAutoUnloadDependent);

    // Packages that came with the program need no content server. Without such a package, or with a damaged one, the answer is none.

    protected IEnumerator LoadABAssetFromStreamingAssets(string abName, string assetName, Action<EngineObject?>? onComplete) =>
        Busy(FromStreamingAssets(abName, (package, done) => LoadABAsset(package, assetName, done), onComplete));

    /// <summary>By the names that were asked for. Those that the package lacks are left out.</summary>
    protected IEnumerator LoadABAssetFromStreamingAssets(string abName, IEnumerable<string> assetNames,
        Action<Dictionary<string, EngineObject>?>? onComplete) =>
        Busy(FromStreamingAssets(abName, (package, done) => LoadABAsset(package, assetNames, done), onComplete));

    /// <summary>
    /// None means that the package did not open; an empty dictionary means that it opened and held
    /// nothing.
    /// </summary>
    protected IEnumerator LoadAllABAssetsFromStreamingAssets(string abName, Action<Dictionary<string, EngineObject>?>? onComplete) =>
        Busy(FromStreamingAssets(abName, LoadAllABAssets, onComplete));

    /// <summary>
    /// Shared frame of the three loads above. It bypasses Attempt, so a failure is logged and
    /// answered with null, and neither the raid nor the package manager is asked about it. The load
    /// function must call its second argument, or the result stays null. Busy wraps the whole
    /// routine, so the loader still counts as loading while onComplete runs.
    /// </summary>
    private static IEnumerator FromStreamingAssets<T>(string abName, Func<Package, Action<T?>, IEnumerator> load, Action<T?>? onComplete)
        where T : class
    {
        // Unlike in Load, the package's name is not put in small letters here, so callers must
        // give it as the path needs it.
        var path = FileExtensions.GetWWWStreamingAssetsPath(GetAssetBundlePath(abName));
        var opening = Package.OpenAsync(path);
        yield return opening;
        T? found = null;
        if (opening.Asset is { } package)
        {
            // The finally closes the package even when the load throws or the routine is disposed
            // halfway. It also runs before onComplete, so the receiver gets its assets from a
            // package that is already closed.
            try { yield return load(package, loaded => found = loaded); }
            finally { package.Close(); }
        }
        else Debug.LogError<LogFormat.System.AssetBundle>($"StreamingAssetsからのロードに失敗:  {path}".Red());
        // Reached after a failed opening too, so that whoever waits for the answer can go on.
        onComplete?.Invoke(found);
    }

    /// <summary>
    /// Calls done in either case, with null when the package lacks the asset.
    /// </summary>
    private static IEnumerator LoadABAsset(Package package, string assetName, Action<EngineObject?> done)
    {
        var load = package.LoadAsync<EngineObject>(assetName);
        yield return load;
        done(load.Asset);
    }

    /// <summary>
    /// Loads one after another, in the order of the names. Asked for "a" and "b" with only "a"
    /// there, it gives a dictionary with "a" alone; a name given twice is loaded twice and kept
    /// once.
    /// </summary>
    private static IEnumerator LoadABAsset(Package package, IEnumerable<string> assetNames, Action<Dictionary<string, EngineObject>> done)
    {
        var loaded = new Dictionary<string, EngineObject>();
        foreach (var name in assetNames)
            yield return LoadABAsset(package, name, asset =>
            {
                // The key is the name as asked for, not the asset's own, so callers find it again
                // by what they passed.
                if (asset.Exists()) loaded[name] = asset;
            });
        done(loaded);
    }

    private static IEnumerator LoadAllABAssets(Package package, Action<Dictionary<string, EngineObject>> done)
    {
        var load = package.LoadAllAsync<EngineObject>();
        yield return load;
        var loaded = new Dictionary<string, EngineObject>();
        // The indexer overwrites where Add would throw, so assets of different types that share a
        // name don't break the load; the last one wins.
        foreach (var asset in load.All) loaded[asset.Name] = asset;
        done(loaded);
    }

    /// <summary>
    /// The order of the parts is the folder layout: bundle directory, platform, variant, package.
    /// </summary>
    protected static string GetAssetBundlePath(string abName) => Path.Url(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_NAME,
        DeviceInfo.PlatformTypePath, AssetBundleConst.DEFAULT_VARIANT_NAME, abName);
}

public static partial class ObjectFactory
{
    public static partial class Icon
    {
        /// <summary>
        /// Create takes the type's name as the template's name, so renaming such a component means
        /// renaming its template as well.
        /// </summary>
        public static WeaponIconExtension? CreateWeaponIconExtension(SceneObject parent) => Create<WeaponIconExtension>(parent);
        public static MaterialItemIcon? CreateMaterialItemIcon(SceneObject parent) => Create<MaterialItemIcon>(parent);
        public static MoneyIcon? CreateMoneyIcon(SceneObject parent) => Create<MoneyIcon>(parent);
        public static CoinIcon? CreateCoinIcon(SceneObject parent) => Create<CoinIcon>(parent);
        public static EnemyIcon? CreateEnemyIcon(SceneObject parent) => Create<EnemyIcon>(parent);
        public static GoodsIcon? CreateGoodsIcon(SceneObject parent) => Create<GoodsIcon>(parent);

        /// <summary>
        /// Returns the bare object, so there is no component type to take the template's name from.
        /// </summary>
        public static SceneObject? CreateMaintenanceIcon(SceneObject parent) =>
            ObjectLoader.Instantiate(GROUP_NAME, "MaintenanceIcon", parent);
    }

    public static partial class Myroom
    {
        public static MyroomNumberIcon? CreateMyroomNumberIcon(SceneObject parent) => Create<MyroomNumberIcon>(parent);
        public static SkeletalDataDisplay? CreateSkeletalDataDisplay(SceneObject parent) => Create<SkeletalDataDisplay>(parent);
        public static UserListPageView? CreateUserListPageView(SceneObject parent) => Create<UserListPageView>(parent);
        public static RescueRequestListItem? CreateRescueRequestListItem(SceneObject parent) => Create<RescueRequestListItem>(parent);
        public static MyroomIconSelectCursor? CreateMyroomIconSelectCursor(SceneObject parent) => Create<MyroomIconSelectCursor>(parent);

        /// <summary>
        /// The component is shared by cursors of several looks, so the template must be named;
        /// without it Create would look for "MyroomIconSelectCursor".
        /// </summary>
        public static MyroomIconSelectCursor? CreateWeaponIconYellowCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "WeaponIconSelectCursorYellow");

        public static MyroomIconSelectCursor? CreateUnitIconWhiteCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "UnitIconSelectWhiteCursor");
    }

    public static partial class Window
    {
        public static AppQuitWindow? CreateAppQuitWindow(SceneObject parent) => Create<AppQuitWindow>(parent);
        public static LoadingWindow? CreateLoadingWindow(SceneObject parent) => Create<LoadingWindow>(parent);
        public static ErrorWindow? CreateErrorWindow(SceneObject parent) => Create<ErrorWindow>(parent);
        public static RestrictionWindow? CreateRestrictionWindow(SceneObject parent) => Create<RestrictionWindow>(parent);
        public static AppDataUpdateWindow? CreateAppDataUpdateWindow(SceneObject parent) => Create<AppDataUpdateWindow>(parent);

        public static ShortageDiskSpaceWindow? CreateShortageDiskSpaceWindow(SceneObject parent) =>
            Create<ShortageDiskSpaceWindow>(parent);

        public static ForceUpdateWindow? CreateForceUpdateWindow(SceneObject parent) => Create<ForceUpdateWindow>(parent);
        public static ResourceUpdateWindow? CreateResourceUpdateWindow(SceneObject parent) => Create<ResourceUpdateWindow>(parent);
        public static TutorialUnlockWindow? CreateTutorialUnlockWindow(SceneObject parent) => Create<TutorialUnlockWindow>(parent);
        public static DateChangeWindow? CreateDateChangeWindow(SceneObject parent) => Create<DateChangeWindow>(parent);

        /// <summary>
        /// Goes past Create because the template is not called like its component.
        /// </summary>
        public static MaintenanceDisplayController? CreateEmergencyMaintenanceWindow(SceneObject parent) =>
            ObjectLoader.Instantiate<MaintenanceDisplayController>(GROUP_NAME, "EmergencyMaintenanceWindow", parent);
    }
}

public partial class ObjectLoader
{
    /// <summary>
    /// With SceneObject as the type, the caller gets the whole copy instead of one of its
    /// components.
    /// </summary>
    public IEnumerator InstantiateAsync(string resourceName, SceneObject? parent, Action<SceneObject?>? completed) =>
        InstantiateAsync<SceneObject>(resourceName, parent, completed);

    /// <summary>A copy below the parent, or none when there is no such template.</summary>
    public SceneObject? Instantiate(string resourceName, SceneObject? parent) => Instantiate<SceneObject>(resourceName, parent);

    /// <summary>
    /// The routine itself can be null here, unlike in the instance method, so check it before
    /// running it.
    /// </summary>
    public static IEnumerator? InstantiateAsync(
        string groupName, string resourceName, SceneObject? parent, Action<SceneObject?>? completed) =>
        InstantiateAsync<SceneObject>(groupName, resourceName, parent, completed);

    public static IEnumerator? LoadAsync(string groupName, string resourceName, Action<SceneObject?> completed) =>
        LoadAsync<SceneObject>(groupName, resourceName, completed);

    public static SceneObject? Load(string groupName, string resourceName) => Load<SceneObject>(groupName, resourceName);

    public void Unload(string resourceName)
    {
        // Drops the first entry that fits the name; an unknown name is logged and changes nothing.
        if (ResourceList.Find(entry => entry.Fits(resourceName)) is { } entry) Drop([entry]);
        else Debug.LogError($"指定されたリソースデータ定義が見つかりませんでした : [ {resourceName} ].");
    }

    /// <summary>Drops the entries that name nothing.</summary>
    public void Optimize() => ResourceList.RemoveAll(entry => !entry.Resource.Exists() && entry.ResourcesPath.Length == 0);
}

public partial class StandInLoader<T>
{
    /// <summary>
    /// Leads untyped calls into the typed load below. A null result is passed on despite the
    /// callback's type, so receivers must allow for it, and isAutoUnloadDependent has no effect
    /// here.
    /// </summary>
    protected override IEnumerator LoadAsyncImpl(string? abName, string assetName, Action<EngineObject>? onComplete, bool isAutoUnload,
        bool isAutoUnloadDependent) => LoadAsync(abName, assetName, loaded => onComplete?.Invoke(loaded!), isAutoUnload);

    public IEnumerator LoadAsync(string? abName, string assetName, Action<T?>? onComplete, bool isAutoUnload = true) =>
        LoadAll(abName, [(assetName, null)], onComplete, isAutoUnload);

    public IEnumerator LoadAsync(string assetName, Action<T?>? onComplete, bool isAutoUnload = true) =>
        LoadAsync(null, assetName, onComplete, isAutoUnload);

    /// <summary>
    /// True when the name is known and this loader is among its users; one loaded for another
    /// loader alone doesn't count.
    /// </summary>
    protected bool Uses(string name) => All.TryGetValue(name, out var loaded) && loaded.Users.Contains(this);
}

public partial class TextureLoader
{
    /// <summary>Loads the authored picture.</summary>
    public IEnumerator? LoadAsync(Action<TextureWidget>? onComplete)
    {
        // Without an authored name there is no routine to run, and onComplete is never called.
        if (TextureName.Length > 0) return LoadAsync(TextureName, onComplete);
        Debug.LogWarning<LogFormat.System.AssetBundle>("textureName is not specified.");
        return null;
    }

    /// <summary>The picture that came under the name, also when another is shown by now. None when nobody has kept it.</summary>
    public Texture? GetLoadedTexture(string textureName) =>
        loadedTextures.TryGetValue(textureName, out var known) && known.TryGetTarget(out var texture) && texture.Exists() ? texture : null;

    public IEnumerator SetTextureColorAsync(Colour color) => ChangeLater(widget => widget.Colour = color);
}

public partial class AssetLoader
{
    /// <summary>
    /// Give runs once all assets are there, and turns each into the wanted type or, on request, a
    /// copy in the scene. A value can be null, so check each one even though the callback came.
    /// </summary>
    public IEnumerator LoadAsync<T>(string abName, IEnumerable<string> assetNames, Action<Dictionary<string, T?>>? onComplete,
        bool isInstantiate = false,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true) where T : class =>
        Load<T>(abName, assetNames, assets => onComplete?.Invoke(Give(assets, isInstantiate)), isAutoUnload, isAutoUnloadDependent);
}
