/*
 * Adds short entry points to the package classes, which pass their arguments on to fuller
 * overloads and helpers. Questions to the manifest get an empty answer while there is no manifest.
 * A single package takes the same path as a list of packages, and one with dependencies is placed
 * last in that list, behind all that it needs. The cache write is the one longer routine here: it
 * finds the path, writes on a helper thread and then answers through one of its callbacks.
 */
using Plovak.Brova.Client.Util.Helper;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace Plovak.Brova.Client.AssetBundle;

public partial class AssetBundleDependencies
{
    /// <summary>
    /// Only the packages that this one names itself; GetAllDependencies serves the downloads.
    /// </summary>
    public IReadOnlyList<string> GetDirectDependencies(string assetBundleName) =>
        manifest.Exists() ? manifest.DirectNeedsOf(assetBundleName) : [];

    /// <summary>128 bits; all zero when the package is not in the manifest.</summary>
    public UInt128 GetAssetBundleHash(string assetBundleName) => manifest.Exists() ? manifest.HashOf(assetBundleName) : default;
}

public partial class AssetBundleDownloader
{
    public static IReadOnlyList<AssetBundleDownloadFileInfo> StartupDownloadList => GetDownloadList(ContentsDownloadPoint.START_UP)!;

    public static IReadOnlyList<AssetBundleDownloadFileInfo> BeforeTutorialDownloadList =>
        GetDownloadList(ContentsDownloadPoint.BEFORE_TUTORIAL)!;

    public static IReadOnlyList<AssetBundleDownloadFileInfo> AfterTutorialDownloadList =>
        GetDownloadList(ContentsDownloadPoint.AFTER_TUTORIAL)!;

    public bool IsDownloading => Now.InFlight.Count > 0;

    /// <summary>Fetches one package.</summary>
    public IEnumerator DownloadAssetBundle(string assetBundleName, Action? onSuccess,
        Action<AssetBundleErrorCode, string, string?>? onError) =>
        DownloadAssetBundles([assetBundleName], onSuccess, onError);

    /// <summary>Fetches a package after all that it needs.</summary>
    public IEnumerator DownloadAssetBundleWithDependent(AssetBundleDependencies? dependencies, string assetBundleName, Action? onSuccess,
        Action<AssetBundleErrorCode, string, string?>? onError) =>
        DownloadAssetBundles([.. dependencies?.GetAllDependencies(assetBundleName) ?? [], assetBundleName], onSuccess, onError);
}

public partial class AssetBundleLoader
{
    /// <summary>
    /// The request says which packages to open and whether to unload, while the lambda says what to
    /// read from the opened package. Without a list of dependencies an empty one is passed.
    /// </summary>
    public IEnumerator LoadAssetWithSubAssetsAsync<T>(string assetBundleName, string assetName, Action<T[]>? onSuccess,
        Action<AssetBundleErrorCode, string>? onError,
        bool isAutoUnload, IReadOnlyList<string>? dependentAssetBundleNames = null, bool isAutoUnloadDependent = true) where T : class =>
        Load<T>(new(assetBundleName, assetName, dependentAssetBundleNames ?? [], isAutoUnload),
            package => package.LoadWithSubAssetsAsync<T>(assetName), onSuccess, onError);
}

public partial class CacheFileHelper
{
    public bool DeleteAllCache() => DeleteAllCache(cacheDirPath);

    public IEnumerator WriteAsync(string fileName, byte[] data, Action? onSuccess = null, Action<string>? onError = null)
    {
        // Disposed when the routine ends, and also when its enumerator is disposed halfway.
        using var thread = new ThreadHelper();
        var path = "";
        Try(() => path = PathOf(fileName), null, onError);
        // The path is still empty when PathOf has thrown, so nothing is written and onSuccess is
        // not called.
        if (path.Length == 0) yield break;
        yield return thread.StartAsync(() => SafeFile.Write(path, data));
        // The exception of the other thread is looked up here, after the wait, so the callbacks
        // run in the routine and not on that thread.
        if (thread.ProcessException is { } failure) onError?.Invoke(failure.Message);
        else onSuccess?.Invoke();
    }
}

public static partial class AssetBundleErrorCodeUtility
{
    public static AssetBundleErrorCode GetAssetBundleErrorCode(System.Net.HttpStatusCode httpStatusCode) =>
        GetAssetBundleErrorCode((int)httpStatusCode);

    /// <summary>
    /// Clamped before the cast, which would otherwise cut off the upper bits: 4294967496 would turn
    /// into 200, a success. Now it becomes 2147483647, and -1 becomes 0.
    /// </summary>
    public static AssetBundleErrorCode GetAssetBundleErrorCode(long httpStatusCode) =>
        GetAssetBundleErrorCode((int)Math.Clamp(httpStatusCode, 0, int.MaxValue));
}

public static partial class AssetBundleConst
{
    public const string BLANK_VARIANT_NAME = "default";
    public const int DEFAULT_VERSION = 1;
}
