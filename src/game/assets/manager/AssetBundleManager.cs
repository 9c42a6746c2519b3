using System.IO;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.AssetBundles;

/// <summary>
/// The game's way to asset packages: it downloads what is missing, opens it and hands out assets. Every failure takes the same road:
/// a few silent retries for each package, then the caller, then the general handling.
/// </summary>
public sealed partial class AssetBundleManager
{
    public const string NOT_SETUP_ERROR_MESSAGE = "Setup method wasn't called. Please call setup method.";
    public const int DEFAULT_AUTO_RETRY_COUNT = 3;

    private const int DownloadBufferSize = 128 * 1024;
    private const string ListName = "download_list";

    private readonly Dictionary<string, int> retries = [];
    private AssetBundleDownloader? downloader;
    private AssetBundleLoader? loader;
    private AssetBundleDependencies? dependencies;
    private int autoRetryCount;
    private bool usesManifest;
    private PackageFailure? onGeneralError;
    private Func<Func<IEnumerator>, IEnumerator?>? onAutoRetry;

    public static AssetBundleManager Instance => World.State<AssetBundleManager>();

    /// <summary>Packages that were missing when the list was read or counted last, and their size in whole MiB.</summary>
    public int TotalDownloadCount => downloader?.TotalDownloadCount ?? 0;
    public int StartupDownloadTotalCount => downloader?.StartupDownloadTotalCount ?? 0;
    public int BeforeTutorialDownloadTotalCount => downloader?.BeforeTutorialDownloadTotalCount ?? 0;
    public int AfterTutorialDownloadTotalCount => downloader?.AfterTutorialDownloadTotalCount ?? 0;
    public long TotalDownloadSize => downloader?.TotalDownloadSize ?? 0;
    public long TotalDownloadSizeStartUp => downloader?.TotalDownloadSizeStartUp ?? 0;
    public long TotalDownloadSizeBeforeTutorial => downloader?.TotalDownloadSizeBeforeTutorial ?? 0;
    public long TotalDownloadSizeAfterTutorial => downloader?.TotalDownloadSizeAfterTutorial ?? 0;

    public void Setup(string downloadListServerUrl, string assetBundleServerUrl, PackageFailure? onGeneralError = null,
        Func<Func<IEnumerator>, IEnumerator?>? onAutoRetry = null, int autoRetryCount = DEFAULT_AUTO_RETRY_COUNT, bool usesManifest = false)
    {
        // 0 is as many side by side as the machine has processors.
        downloader = new(downloadListServerUrl, assetBundleServerUrl, parallelDownloadCount: 0, DownloadBufferSize);
        loader = new(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH, parallelLoadCount: 0);
        (this.onGeneralError, this.onAutoRetry, this.autoRetryCount, this.usesManifest) =
            (onGeneralError, onAutoRetry, autoRetryCount, usesManifest);
    }

    [MemberNotNullWhen(true, nameof(downloader), nameof(loader))]
    private bool IsSetupDone()
    {
        if (downloader is not null && loader is not null) return true;
        Debug.LogError(NOT_SETUP_ERROR_MESSAGE);
        return false;
    }

    /// <summary>Fetches the list of packages, then the table of which needs which.</summary>
    public IEnumerator RequestDownloadList(Action? onSuccess = null, Func<AssetBundleErrorCode, string, bool>? onError = null)
    {
        if (!IsSetupDone()) yield break;
        var (name, version, hasFailed, handling) = (ListName, "", false, (IEnumerator?)null);
        void Fail(AssetBundleErrorCode code, string message) =>
            (hasFailed, handling) = (true, Route(code, message, onError, () => RequestDownloadList(onSuccess, onError), name));

        yield return downloader.RequestDownloadList((hasChanged, listVersion) =>
        {
            version = listVersion;
            Debug.Log(hasChanged ? "Download list has updated!!" : "Download list has no changes.");
        }, Fail);
        if (!hasFailed && usesManifest)
        {
            name = AssetBundleConst.MANIFEST_ASSET_BUNDLE_NAME_PREFIX + version;
            yield return downloader.DownloadAssetBundleManifest(version, null, Fail);
            if (!hasFailed) yield return loader.LoadAssetBundleManifestAsync(name, manifest => dependencies = new(manifest), Fail);
            if (!hasFailed) Debug.Log("Asset bundle manifest updated!!");
        }
        if (!hasFailed)
        {
            DeleteOldPackages(manifest: name);
            onSuccess?.Invoke();
        }
        yield return Wait.For(handling);
    }

    /// <summary>Each version of a package is a file of its own: those of earlier versions would stay for good.</summary>
    private static void DeleteOldPackages(string manifest)
    {
        var listed = AssetBundleDownloader.DownloadListDictionary!.Values.Select(info => info.FileName).Append(manifest).ToHashSet();
        foreach (var file in new CacheFileHelper(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH).FileNames())
            if (!listed.Contains(PackageDownload.FinalNameOf(file))) AssetBundleDownloader.DeleteCachedAssetBundle(file);
    }

    /// <summary>Fetches those that are not cached.</summary>
    public IEnumerator DownloadAssetBundle(IEnumerable<string> assetBundleNames, Action? onSuccess = null,
        Func<AssetBundleErrorCode, string, bool>? onError = null)
    {
        if (!IsSetupDone()) yield break;
        var missing = AssetBundleSetting.IsAssetBundleDirectAccess
            ? [] : assetBundleNames.Where(name => !AssetBundleDownloader.HasCachedAssetBundle(name)).ToList();
        if (missing.Count == 0)
        {
            onSuccess?.Invoke();
            yield break;
        }
        IEnumerator? handling = null;
        yield return downloader.DownloadAssetBundles(missing, onSuccess, (code, message, name) =>
            handling = Route(code, message, onError, () => DownloadAssetBundle(assetBundleNames, onSuccess, onError), name));
        yield return Wait.For(handling);
    }

    /// <summary>Fetches every package of the list that is not cached. None before the set-up.</summary>
    public IEnumerator? DownloadAssetBundleAll(Action? onSuccess = null, Func<AssetBundleErrorCode, string, string?, bool>? onError = null,
        Action<AssetBundleDownloadFileInfo>? onProgress = null) =>
        IsSetupDone() ? downloader.DownloadAssetBundleAll(onSuccess, Decide(onError), onProgress) : null;

    /// <summary>Fetches what is not cached of one download point and tells how many have come. None before the set-up.</summary>
    public IEnumerator? DownloadAssetBundleContents(AssetBundleConst.ContentsDownloadPoint point, Action? onSuccess = null,
        Func<AssetBundleErrorCode, string, string?, bool>? onError = null, Action<int>? onProgress = null) =>
        IsSetupDone() ? downloader.DownloadAssetBundleContents(point, onSuccess, Decide(onError), onProgress) : null;

    private PackageRetry Decide(Func<AssetBundleErrorCode, string, string?, bool>? onError) => (code, message, name, retry) =>
        Route(code, message, onError is null ? null : (code, message) =>
            onError(code, message, name), retry ?? (() => Wait.For(null)), name);

    /// <summary>Decides who deals with a failure and gives the routine that does so, or none.</summary>
    private IEnumerator? Route(AssetBundleErrorCode code, string message, Func<AssetBundleErrorCode, string, bool>? onError,
        Func<IEnumerator> retryTarget, string? name)
    {
        Debug.LogError("_CallErrorCallback errorMessage=" + message);
        if (onAutoRetry is not null && !string.IsNullOrEmpty(name))
        {
            var used = retries.GetValueOrDefault(name);
            if (used < autoRetryCount)
            {
                Debug.LogError("auto retry");
                retries[name] = used + 1;
                return onAutoRetry(retryTarget);
            }
        }
        if (!string.IsNullOrEmpty(name)) retries.Remove(name);
        return onError?.Invoke(code, message) ?? true ? onGeneralError?.Invoke(code, message, retryTarget) : null;
    }

    /// <summary>One asset. Its package is closed afterwards unless the caller wants more of it.</summary>
    public IEnumerator LoadAssetAsync<T>(string assetBundleName, string assetName, Action<T>? onSuccess,
        Func<AssetBundleErrorCode, string, bool>? onError = null,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true) where T : class =>
        Load(assetBundleName, onError, (needs, note) =>
            loader!.LoadAssetAsync(assetBundleName, assetName, onSuccess, note, isAutoUnload, needs, isAutoUnloadDependent));

    public IEnumerator LoadAllAssetsAsync<T>(string assetBundleName, Action<T[]>? onSuccess,
        Func<AssetBundleErrorCode, string, bool>? onError = null,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true) where T : class =>
        Load(assetBundleName, onError, (needs, note) =>
            loader!.LoadAllAssetsAsync(assetBundleName, onSuccess, note, isAutoUnload, needs, isAutoUnloadDependent));

    /// <summary>Downloads a package with all that it needs, then loads from it.</summary>
    private IEnumerator Load(string name, Func<AssetBundleErrorCode, string, bool>? onError,
        Func<IReadOnlyList<string>, Action<AssetBundleErrorCode, string>, IEnumerator> load)
    {
        if (!IsSetupDone()) yield break;
        var needs = NeedsOf(name);
        var isHere = false;
        yield return DownloadAssetBundle([.. needs, name], () => isHere = true, onError);
        if (!isHere) yield break;
        IEnumerator? handling = null;
        yield return load(needs, (code, message) => handling = Route(code, message, onError, () => Load(name, onError, load), name));
        yield return Wait.For(handling);
    }

    /// <summary>Begins to unpack the pictures of cached packages and of what those need, for loads that will follow.</summary>
    public PicturesAhead UnpackAhead(params IEnumerable<string> assetBundleNames) =>
        PicturesAhead.In([.. assetBundleNames.SelectMany(name => NeedsOf(name).Append(name)).Distinct()
            .Select(AssetBundleDownloader.GetAssetBundleFileInfo).OfType<AssetBundleDownloadFileInfo>()
            .Select(info => (Path.Combine(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH, info.FileName), (uint?)info.Crc))]);

    private IReadOnlyList<string> NeedsOf(string name) => AssetBundleSetting.IsAssetBundleDirectAccess ? DirectPackages.NeedsOf(name)
        : usesManifest && dependencies is not null ? dependencies.GetAllDependencies(name) : [];

    public void UpdateDownloadCountAndSize(AssetBundleConst.ContentsDownloadPoint point) => downloader?.UpdateDownloadCountAndSize(point);

    public static void StopAllRequest() => AssetBundleDownloader.StopAllRequest();
    public static void AllEndLoadingAssetBundles() => AssetBundleLoader.AllEndLoadingAssetBundles();

    /// <summary>The package's file in the cache; none when it is not listed.</summary>
    public static string? GetAssetBundleFileName(string assetBundleName) =>
        AssetBundleDownloader.GetAssetBundleFileInfo(assetBundleName)?.FileName;

    /// <summary>Whether the content server lacks the package, so that no retry can bring it. Without a list nobody knows.</summary>
    public static bool IsMissing(string assetBundleName) => AssetBundleSetting.IsAssetBundleDirectAccess
        ? DirectPackages.FileOf(assetBundleName) is null
        : AssetBundleDownloader.DownloadListDictionary is { } list && !list.ContainsKey(assetBundleName);
    public static bool DeleteAllCachedAssetBundle() => AssetBundleDownloader.DeleteAllCachedAssetBundle();
    public static bool DeleteAllCachedDownloadInfo() => AssetBundleDownloader.DeleteAllCachedDownloadInfo();

    public static void UnloadAssetBundle(string? assetBundleName, bool containsDependency = false, bool unloadAllLoadedObjects = false)
    {
        if (assetBundleName is null) return;
        var needs = containsDependency ? Instance.NeedsOf(assetBundleName) : [];
        AssetBundleLoader.UnloadAssetBundles([.. needs, assetBundleName], unloadAllLoadedObjects);
    }

    public static void UnloadAllAssetBundles(bool unloadAllLoadedObjects = false) =>
        AssetBundleLoader.UnloadAllAssetBundles(unloadAllLoadedObjects);
}
