using Plovak.Brova.Client.AssetBundle;
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;
using Point = Plovak.Brova.Client.AssetBundle.AssetBundleConst.ContentsDownloadPoint;

namespace ONYR.Libraries.Utility;

/// <summary>The downloads before the game begins, before the tutorial and after it: asset packages and sound archives together.</summary>
public sealed partial class ContentsDownloader : Component
{
    /// <summary>MiB that must stay free beside what is downloaded.</summary>
    public const int SHORTAGE_STORAGE_MARGIN_BUFFER = 1000;

    private const string ComesBackKey = "ONYR_CONTENT_COMES_BACK";

    private Func<IEnumerator>? retryFunc;
    private int abProgress, cpkProgress;
    private Action? onCompletedAction;
    private Action<int>? onProgressAction;

    /// <summary>Made where it is first asked for.</summary>
    public static ContentsDownloader Instance
    {
        get
        {
            var all = World.Current.Scenes.Find<ContentsDownloader>();
            if (all.Count > 1) Debug.LogWarning($"シングルトンのコンポーネント<{nameof(ContentsDownloader)}>が複数存在します.");
            return all.FirstOrDefault() is ContentsDownloader found
                ? found : Util.CreateObject<ContentsDownloader>(nameof(ContentsDownloader));
        }
    }

    private static AssetBundleManager Packages => AssetBundleManager.Instance;
    private static OnyrSoundArchive Archives => OnyrSound.SoundArchive;
    private static bool IsDirect => AssetBundleSetting.IsAssetBundleDirectAccess;

    /// <summary>Files to fetch, as counted last.</summary>
    public int MaxDownloadContentsCount { get; private set; }

    /// <summary>
    /// Hears how many films have come, and of how many. They are not among the counted files: their list comes with them.
    /// </summary>
    public Action<int, int>? OnMovieProgress { get; set; }

    // MiB of packages still to come
    public int TotalDownloadSizeStartUp => IsDirect ? 0 : (int)Packages.TotalDownloadSizeStartUp;
    public int TotalDownloadSizeBeforeTutorial => IsDirect ? 0 : (int)Packages.TotalDownloadSizeBeforeTutorial;
    public int TotalDownloadSizeAfterTutorial => IsDirect ? 0 : (int)Packages.TotalDownloadSizeAfterTutorial;

    // Files still to come
    public int StartupDownloadContentsTotalCount => CountOf(Point.START_UP);
    public int BeforeTutorialDownloadContentsTotalCount =>
        GetTutorialDownloadContentsTotalCount(DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD);
    public int AfterTutorialDownloadContentsTotalCount =>
        GetTutorialDownloadContentsTotalCount(DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD);

    public int GetTutorialDownloadContentsTotalCount(DownloadTime downloadTiming) => downloadTiming switch
    {
        DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD => CountOf(Point.BEFORE_TUTORIAL)
            + (IsDirect ? Archives.NeedBeforeTutorialDirectDownloadCount : Archives.NeedBeforeTutorialDownloadCount),
        DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD => CountOf(Point.AFTER_TUTORIAL)
            + (IsDirect ? Archives.NeedAfterTutorialDirectDownloadCount : Archives.NeedAfterTutorialDownloadCount),
        _ => 0,
    };

    private static int CountOf(Point point) => IsDirect ? 0 : point switch
    {
        Point.START_UP => Packages.StartupDownloadTotalCount,
        Point.BEFORE_TUTORIAL => Packages.BeforeTutorialDownloadTotalCount,
        Point.AFTER_TUTORIAL => Packages.AfterTutorialDownloadTotalCount,
        _ => 0,
    };

    /// <summary>Counts what is still to be fetched at a point. The films of the start-up don't count.</summary>
    public IEnumerator GetMaxAssetBundleAndCpkCount(Point point, Action<int>? maxDownloadCount)
    {
        Packages.UpdateDownloadCountAndSize(point);
        var packages = CountOf(point);
        var archives = 0;
        if (point != Point.START_UP)
        {
            var time = point == Point.AFTER_TUTORIAL
                ? DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD : DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD;
            yield return Archives.GetAlreadyDownloadCPKCount(count => archives = -count, time);
            archives += Archives.GetDownloadCpkListDictionary(time)?.Count ?? 0;
        }
        MaxDownloadContentsCount = packages + archives;
        maxDownloadCount?.Invoke(MaxDownloadContentsCount);
        Debug.Log("needDownloadCpkTotalCount = " + archives);
        Debug.Log("needDownloadAssetBundleTotalCount = " + packages);
        Debug.Log("MaxDownloadContentsCount = " + MaxDownloadContentsCount);
    }

    /// <summary>Films, then the packages of the start-up.</summary>
    public IEnumerator DownloadStartupContents(Point downloadPoint, Action? onCompleted = null,
        Func<AssetBundleErrorCode, string, string?, bool>? onError = null, Action<int>? onProgress = null)
    {
        OnTaskError = CommonErrorManager.Instance.OnTaskErrorNoLimitRetry;
        yield return Archives.DownloadMovieCPKAll(OnMovieProgress);
        if (!IsDirect) yield return DownloadPackages(downloadPoint, onCompleted, onError, onProgress);
    }

    /// <summary>Tells of all that have come since they were counted: the window that shows the download has fetched its own.</summary>
    private static IEnumerator DownloadPackages(Point point, Action? onCompleted,
        Func<AssetBundleErrorCode, string, string?, bool>? onError, Action<int>? onProgress)
    {
        var here = CountOf(point);
        Packages.UpdateDownloadCountAndSize(point);
        here -= CountOf(point);
        if (here > 0) onProgress?.Invoke(here);
        return Wait.For(Packages.DownloadAssetBundleContents(point, onCompleted, onError, count => onProgress?.Invoke(here + count)));
    }

    /// <summary>Packages, then sound archives. The completion may be told more than once.</summary>
    public IEnumerator DownloadTutorialContents(Point downloadPoint, Action? onCompleted = null,
        Func<AssetBundleErrorCode, string, string?, bool>? onError = null, Action<int>? onProgress = null)
    {
        (abProgress, cpkProgress, onCompletedAction, onProgressAction) = (0, 0, onCompleted, onProgress);
        if (downloadPoint is not (Point.BEFORE_TUTORIAL or Point.AFTER_TUTORIAL)) yield break;
        var (time, list) = downloadPoint == Point.AFTER_TUTORIAL
            ? (DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD, OnyrSoundArchive.CPK_LIST_AFTER_TUTORIAL_FILE_NAME)
            : (DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD, OnyrSoundArchive.CPK_LIST_BEFORE_TUTORIAL_FILE_NAME);

        if (IsDirect) Check();
        else
            yield return DownloadPackages(downloadPoint, Check, onError, count =>
            {
                abProgress = count;
                Check();
            });
        if (IsDirect && MaxDownloadContentsCount == 0) Check();
        else
            yield return Archives.AllDownloadCPK(count =>
            {
                cpkProgress = count;
                Check();
            }, time);
        if (!Archives.IsDownloadError) yield break;
        // The failure also ends the caller's work, which must not tell of it again.
        ErrorDialog.Current.Settle(Archives.DownloadFailure);
        StartRoutine(CommonErrorManager.Instance.OnGeneralCPKError(Archives.DownLoadErrorCode, Archives.DownLoadErrorMessage, retryFunc));

        void Check()
        {
            onProgressAction?.Invoke(abProgress + cpkProgress);
            if (abProgress + cpkProgress < MaxDownloadContentsCount) return;
            // All is here: the newest list of archives counts from now on.
            if (HasCachedCpkFile(CPK_LIST_TEMPORARY_FILE_PREFIX + list)) CpkDownloadListRename(list);
            if (ComesBack && downloadPoint == Point.AFTER_TUTORIAL) ComesBack = false;
            onCompletedAction?.Invoke();
        }
    }

    /// <summary>What the player may try again when an archive could not be fetched.</summary>
    public void SetRetryTask(Func<IEnumerator> retryTargetFunc) => retryFunc = retryTargetFunc;

    // Room on the device, in MiB

    public bool IsShortageDiskSpaceStartUp => StartupDownloadContentsTotalCount > 0 && Lack(TotalDownloadSizeStartUp) > 0;
    public bool IsShortageDiskSpaceTutorialBefore =>
        BeforeTutorialDownloadContentsTotalCount > 0 && Lack(TotalDownloadSizeBeforeTutorial) > 0;

    // How much is missing. Ask only when there is a shortage: room to spare counts the same.

    public int GetShortageDiskSpaceStartUp() => StartupDownloadContentsTotalCount > 0 ? (int)Math.Abs(Lack(TotalDownloadSizeStartUp)) : 0;

    public int GetShortageDiskSpaceTutorial() =>
        BeforeTutorialDownloadContentsTotalCount > 0 ? (int)Math.Abs(Lack(TotalDownloadSizeBeforeTutorial))
        : AfterTutorialDownloadContentsTotalCount > 0 ? (int)Math.Abs(Lack(TotalDownloadSizeAfterTutorial)) : 0;

    /// <summary>
    /// What the player has deleted may come back into the room that it had, however little else is free. Forgotten when all is here.
    /// </summary>
    public static bool ComesBack
    {
        get => CustomPlayerPrefs.GetInt(ComesBackKey) != 0;
        set
        {
            CustomPlayerPrefs.SetInt(ComesBackKey, value ? 1 : 0);
            CustomPlayerPrefs.Save();
        }
    }

    private static long Lack(int size) => size + (ComesBack ? 0 : SHORTAGE_STORAGE_MARGIN_BUFFER) - DeviceInfo.AvailableStorageSize;
}
