using System.Threading;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Knows which packages there are, which are cached, and fetches the others.</summary>
public sealed partial class AssetBundleDownloader
{
    /// <summary>What all downloaders of a running game share.</summary>
    private sealed class Shared
    {
        public PackageTable? Table;
        public readonly Dictionary<string, PackageDownload> InFlight = [];
    }

    /// <summary>Seconds in which something must come.</summary>
    public enum TimeoutKind { SHORT = 15, MEDIUM = 45, LONG = 90 }

    private const long FILE_SIZE_MIN_THRESHOLD = 524288;
    private const long FILE_SIZE_MAX_THRESHOLD = 1048576;
    private const long Mebibyte = 1024 * 1024;
    private const string LEGACY_IOS_DIR_PREFIX = "Legacy";

    /// <summary>Requests that wait for their turn behind each running one: small files come faster than frames.</summary>
    private const int WaitingForEach = 32;

    private readonly string listUrl;
    private readonly string packageUrl;
    private readonly int mostWaiting;
    private readonly SemaphoreSlim lanes;
    private readonly byte[] buffer;
    private readonly CacheFileHelper cache = new(ASSET_BUNDLE_DIRECTORY_PATH);
    private readonly int[] counts = new int[4];
    private readonly long[] sizes = new long[4];

    public AssetBundleDownloader(string downloadListServerUrl, string assetBundleServerUrl, int parallelDownloadCount,
        int downloadBufferSize)
    {
        var platform = DeviceInfo.PlatformTypePath;
        if (platform == nameof(PlatformType.iOS) && !DeviceInfo.IsSupportASTCFormat) platform = LEGACY_IOS_DIR_PREFIX + platform;
        listUrl = Url(downloadListServerUrl, ASSET_BUNDLE_DIRECTORY_NAME, platform);
        packageUrl = Url(assetBundleServerUrl, ASSET_BUNDLE_DIRECTORY_NAME, platform);
        if (parallelDownloadCount == 0) parallelDownloadCount = World.Current.Lanes;
        lanes = new(parallelDownloadCount);
        mostWaiting = parallelDownloadCount * WaitingForEach;
        buffer = new byte[downloadBufferSize];
    }

    private static Shared Now => World.State<Shared>();

    public static IReadOnlyDictionary<string, AssetBundleDownloadFileInfo>? DownloadListDictionary => Now.Table?.ByName;

    /// <summary>Packages that were missing when the list was read, and their size in whole MiB.</summary>
    public int TotalDownloadCount { get; private set; }
    public long TotalDownloadSize { get; private set; }
    public int StartupDownloadTotalCount => counts[(int)ContentsDownloadPoint.START_UP];
    public int BeforeTutorialDownloadTotalCount => counts[(int)ContentsDownloadPoint.BEFORE_TUTORIAL];
    public int AfterTutorialDownloadTotalCount => counts[(int)ContentsDownloadPoint.AFTER_TUTORIAL];
    public long TotalDownloadSizeStartUp => sizes[(int)ContentsDownloadPoint.START_UP];
    public long TotalDownloadSizeBeforeTutorial => sizes[(int)ContentsDownloadPoint.BEFORE_TUTORIAL];
    public long TotalDownloadSizeAfterTutorial => sizes[(int)ContentsDownloadPoint.AFTER_TUTORIAL];

    public static IReadOnlyList<AssetBundleDownloadFileInfo>? GetDownloadList(ContentsDownloadPoint point) =>
        point is ContentsDownloadPoint.START_UP or ContentsDownloadPoint.BEFORE_TUTORIAL or ContentsDownloadPoint.AFTER_TUTORIAL
            ? Now.Table?.ByPoint[(int)point] ?? [] : null;

    public static AssetBundleDownloadFileInfo? GetAssetBundleFileInfo(string assetBundleName) =>
        Now.Table is { } table && table.ByName.TryGetValue(assetBundleName, out var info) ? info : null;

    public static bool HasCachedAssetBundle(string assetBundleName) =>
        GetAssetBundleFileInfo(assetBundleName) is { } info && HasCachedAssetBundle(ASSET_BUNDLE_DIRECTORY_PATH, info.FileName);

    public static bool HasCachedAssetBundle(string dirPath, string assetBundleFileName) =>
        CacheFileHelper.HasCachedFile(dirPath, assetBundleFileName);
    public static bool DeleteCachedAssetBundle(string assetBundleFileName) =>
        CacheFileHelper.DeleteCache(ASSET_BUNDLE_DIRECTORY_PATH, assetBundleFileName);
    public static bool DeleteAllCachedAssetBundle() => CacheFileHelper.DeleteAllCache(ASSET_BUNDLE_DIRECTORY_PATH);
    public static bool DeleteAllCachedDownloadInfo() => CacheFileHelper.DeleteAllCache(DOWNLOAD_INFO_DIRECTORY_PATH);

    public static bool IsDownloadingAssetBundle(string assetBundleName) =>
        GetAssetBundleFileInfo(assetBundleName) is { } info && Now.InFlight.ContainsKey(info.FileName);

    /// <summary>Counts anew what is missing of one download point.</summary>
    public void UpdateDownloadCountAndSize(ContentsDownloadPoint point)
    {
        if (GetDownloadList(point) is not { } list) return;
        var missing = Missing(list);
        counts[(int)point] = missing.Count;
        sizes[(int)point] = missing.Sum(info => info.FileSize) / Mebibyte;
    }

    /// <summary>Looks at the folder once: to ask for each of a thousand files holds up a frame.</summary>
    private List<AssetBundleDownloadFileInfo> Missing(IEnumerable<AssetBundleDownloadFileInfo> list)
    {
        var cached = cache.FileNames();
        return [.. list.Where(info => !cached.Contains(info.FileName))];
    }

    public static int GetTimeoutFromSize(AssetBundleDownloadFileInfo? fileInfo) => (int)(fileInfo?.FileSize switch
    {
        null or 0 => TimeoutKind.MEDIUM,
        < FILE_SIZE_MIN_THRESHOLD => TimeoutKind.SHORT,
        <= FILE_SIZE_MAX_THRESHOLD => TimeoutKind.MEDIUM,
        _ => TimeoutKind.LONG,
    });

    /// <summary>Fetches packages side by side. It succeeds when all of them are cached; each that is not is reported.</summary>
    public IEnumerator DownloadAssetBundles(IEnumerable<string> assetBundleNames, Action? onSuccess,
        Action<AssetBundleErrorCode, string, string?>? onError)
    {
        if (DownloadListDictionary is not { Count: > 0 } list)
        {
            onError?.Invoke(AssetBundleErrorCode.OTHER_ERRORS, "download list is null or empty.", null);
            yield break;
        }
        var wanted = new List<AssetBundleDownloadFileInfo>();
        var isComplete = true;
        foreach (var name in assetBundleNames)
        {
            if (list.TryGetValue(name, out var info)) wanted.Add(info);
            else Fail(AssetBundleErrorCode.OTHER_ERRORS,
                $"download list does not contains asset bundle name. asset bundle name: {name}", name);
        }
        yield return Fetch(wanted, null, (info, failure) =>
        {
            Fail(failure.Code, failure.Message, info.AssetBundleName);
            return null;
        });
        if (isComplete && wanted.TrueForAll(info => cache.HasCachedFile(info.FileName))) onSuccess?.Invoke();

        void Fail(AssetBundleErrorCode code, string message, string name)
        {
            isComplete = false;
            onError?.Invoke(code, message, name);
        }
    }

    /// <summary>Fetches every missing package of the list. The caller decides about each one that fails.</summary>
    public IEnumerator DownloadAssetBundleAll(Action? onSuccess, PackageRetry onError, Action<AssetBundleDownloadFileInfo>? onProgress) =>
        DownloadMissing(DownloadListDictionary?.Values.ToList(), onSuccess, onError, onProgress);

    /// <summary>Fetches every missing package of one download point, and tells how many have come.</summary>
    public IEnumerator DownloadAssetBundleContents(ContentsDownloadPoint point, Action? onSuccess, PackageRetry onError,
        Action<int>? onProgress)
    {
        var finished = 0;
        return DownloadMissing(GetDownloadList(point), onSuccess, onError, _ => onProgress?.Invoke(++finished));
    }

    private IEnumerator DownloadMissing(IReadOnlyList<AssetBundleDownloadFileInfo>? list, Action? onSuccess, PackageRetry onError,
        Action<AssetBundleDownloadFileInfo>? onProgress)
    {
        if (list is not { Count: > 0 })
        {
            yield return onError(AssetBundleErrorCode.OTHER_ERRORS, "download list is null or empty.", assetBundleName: null, retry: null);
            yield break;
        }
        yield return Fetch(Missing(list), onProgress, Decide);
        if (Missing(list).Count == 0) onSuccess?.Invoke();

        // Whatever went wrong, players get to know it by one number.
        IEnumerator? Decide(AssetBundleDownloadFileInfo info, (AssetBundleErrorCode, string) failure) =>
            onError(AssetBundleErrorCode.OTHER_ERRORS, $"failed content download asset. asset bundle name: {info.AssetBundleName}",
                info.AssetBundleName, () => Fetch([info], onProgress, Decide));
    }

    /// <summary>
    /// Downloads side by side, as many at once as the device has processors. After a failure nothing new begins until the caller
    /// has decided about it. A stopped routine takes its downloads with it.
    /// </summary>
    private IEnumerator Fetch(IEnumerable<AssetBundleDownloadFileInfo> infos, Action<AssetBundleDownloadFileInfo>? onEach,
        Func<AssetBundleDownloadFileInfo, (AssetBundleErrorCode Code, string Message), IEnumerator?> onFailure)
    {
        var inFlight = Now.InFlight;
        var waiting = new Queue<AssetBundleDownloadFileInfo>(infos);
        var own = new List<PackageDownload>();
        var failed = new Queue<(AssetBundleDownloadFileInfo Info, (AssetBundleErrorCode, string) Failure)>();
        try
        {
            while (waiting.Count > 0 || own.Count > 0 || failed.Count > 0)
            {
                if (failed.Count == 0) Begin();
                for (var i = own.Count - 1; i >= 0; i--)
                {
                    var download = own[i];
                    if (!download.IsOver) continue;
                    own.RemoveAt(i);
                    // A screen that leaves stops all downloads. Whoever still waits for one gets it anew.
                    if (download.IsStopped)
                    {
                        waiting.Enqueue(download.Info);
                        continue;
                    }
                    inFlight.Remove(download.Info.FileName);
                    if (download.Finish() is { } failure) failed.Enqueue((download.Info, failure));
                    else onEach?.Invoke(download.Info);
                }
                if (own.Count == 0 && failed.TryDequeue(out var lost)) yield return onFailure(lost.Info, lost.Failure);
                else if (waiting.Count > 0 || own.Count > 0) yield return null;
            }
        }
        finally
        {
            foreach (var download in own)
            {
                inFlight.Remove(download.Info.FileName);
                download.Dispose();
            }
        }

        void Begin()
        {
            for (var left = waiting.Count; left > 0 && inFlight.Count < mostWaiting; left--)
            {
                var info = waiting.Dequeue();
                if (cache.HasCachedFile(info.FileName)) onEach?.Invoke(info);
                // Somebody else fetches it already: look again when that has ended.
                else if (inFlight.ContainsKey(info.FileName)) waiting.Enqueue(info);
                else own.Add(inFlight[info.FileName] = new(info, cache, buffer, GetTimeoutFromSize(info), lanes));
            }
        }
    }

    /// <summary>Fetches the package that says what the others need.</summary>
    public IEnumerator DownloadAssetBundleManifest(string version, Action? onSuccess, Action<AssetBundleErrorCode, string>? onError)
    {
        var fileName = MANIFEST_ASSET_BUNDLE_NAME_PREFIX + version;
        using var request = new HttpRequest("GET", Url(packageUrl, fileName)) { TimeoutSeconds = (float)TimeoutKind.MEDIUM }.Send();
        yield return request;
        if (request.HasSucceeded())
            cache.Write(fileName, request.Data, onSuccess, message => onError?.Invoke(AssetBundleErrorCode.FILE_IO_FAILED, message));
        else
        {
            var (code, message) = AssetBundleErrorCodeUtility.Of(request);
            onError?.Invoke(code, message);
        }
    }

    /// <summary>Ends every download at once. For those that somebody still waits for, a new one begins.</summary>
    public static void StopAllRequest()
    {
        foreach (var download in Now.InFlight.Values.ToArray())
        {
            download.Dispose();
            Debug.Log<LogFormat.System.AssetBundle>($"AssetBundleのダウンロード処理を中止しました assetBundleFileName: {download.Info.FileName}");
        }
        Now.InFlight.Clear();
    }

    private static string Url(params string[] parts) =>
        string.Join('/', parts.Select((part, i) => i < parts.Length - 1 ? part.TrimEnd('/') : part)).Replace('\\', '/');
}

/// <summary>
/// Decides about a package that did not come: the code, a message, the package's name, and a routine that tries it again.
/// The download goes on when the returned routine has ended.
/// </summary>
public delegate IEnumerator? PackageRetry(AssetBundleErrorCode code, string message, string? assetBundleName, Func<IEnumerator>? retry);
