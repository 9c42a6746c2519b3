using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.AssetBundle;
using DownloadPoint = Plovak.Brova.Client.AssetBundle.AssetBundleConst.ContentsDownloadPoint;

namespace ONYR.Common;

/// <summary>
/// Fetches the contents of the start, and of the time before and after the tutorial, while players have something to look at.
/// </summary>
public sealed partial class AppLoading : ComponentBase
{
    /// <param name="onError">True leaves the failure to the general handling, which asks the player.</param>
    public delegate IEnumerator DownloadOperation(DownloadPoint downloadPoint, Action? onCompleted,
        Func<AssetBundleErrorCode, string, string?, bool>? onError, Action<int>? onProgress);

    private const float FadeTime = ScreenFader.FADE_DEFAULT_VALUE;

    /// <summary>Scenes of developers that want no download window when packages are not downloaded.</summary>
    [Authored] public string[] IgnoreStartupDownloadSceneArray { get; set; } = ["BattleCharacterEditScene"];

    private static ContentsDownloader Downloader => ContentsDownloader.Instance;

    public Task CreateInitializePlayerStatusTask() => new(PlayerDataLoading.Load());

    public static IEnumerator InitializePurchase()
    {
        Debug.Log("初期化開始");
        yield return PurchaseController.Instance.Init();
        Debug.Log("初期化完了");
    }

    /// <summary>Lets rooms carry the game's own values.</summary>
    public static IEnumerator SetupRealtimeCustomTypes()
    {
        RealtimeCustomTypes.Register();
        yield break;
    }

    /// <summary>The window comes also when there is nothing to fetch: checking the files takes a moment.</summary>
    public IEnumerator DownloadStartupContents()
    {
        var count = 0;
        yield return Downloader.GetMaxAssetBundleAndCpkCount(DownloadPoint.START_UP, counted => count = counted);
        var windowType = Downloader.StartupDownloadContentsTotalCount != 0
            ? ContentsDownloadWindowType.START_UP : ContentsDownloadWindowType.UPDATE_FILE_CHECK;
        if (count >= 1 || ShowsWindowAnyway())
            yield return DownLoadContents(count, Downloader.DownloadStartupContents, DownloadPoint.START_UP, windowType);
        // Until here the player could try as often as he liked.
        OnyrSoundArchive.OnTaskError = CommonErrorManager.Instance.OnTaskError;
    }

    private bool ShowsWindowAnyway() =>
        !AssetBundleSetting.IsAssetBundleDirectAccess || !IgnoreStartupDownloadSceneArray.Contains(World.Current.Scenes.Active.Name);

    public IEnumerator DownloadBeforeTutorialContents(ContentsDownloadWindowType windowType) =>
        DownloadTutorialContents(DownloadPoint.BEFORE_TUTORIAL, windowType);

    public IEnumerator DownloadAfterTutorialContents(ContentsDownloadWindowType windowType) =>
        DownloadTutorialContents(DownloadPoint.AFTER_TUTORIAL, windowType);

    private IEnumerator DownloadTutorialContents(DownloadPoint point, ContentsDownloadWindowType windowType)
    {
        var count = 0;
        yield return Downloader.GetMaxAssetBundleAndCpkCount(point, counted => count = counted);
        if (count == 0) yield break;
        yield return DownLoadContents(count, Downloader.DownloadTutorialContents, point, windowType);
        // The download leaves it dark, unless another fade was under way.
        if (point == DownloadPoint.AFTER_TUTORIAL) yield return CommonUI.PlayFadeOutAsync(FadeTime);
        yield return LoadingWindow.Instance!.OpenAsync(
            new LoadingWindowParameter { tipsDisplayCategory = TipsDisplayCategory.TITLE_TO_HOME }).OrFail();
        // Behind it the screen is uncovered again, so that the end of the loading shows no black.
        yield return CommonUI.PlayFadeInAsync(FadeTime);
    }

    /// <summary>Runs a download behind the data update window.</summary>
    public IEnumerator DownLoadContents(int contentsTotalCount, DownloadOperation downloadContents, DownloadPoint downloadPoint,
        ContentsDownloadWindowType windowType)
    {
        var window = AppDataUpdateWindow.Instance!;
        Downloader.OnMovieProgress = window.OnUpdateMovieProgress;
        // Meanwhile the player may turn the window's pages.
        CommonUI.DisableInputBlock();
        yield return window.OpenAsync(
            new AppDataUpdateWindowParameter { totalDownLoadContentsNum = contentsTotalCount, windowUIType = windowType }).OrFail();
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        yield return CommonUI.PlayFadeInAsync(FadeTime);
        var come = 0;
        yield return downloadContents(downloadPoint, OnDownloadComplete, OnDownloadError, progress =>
            OnDownloadProgress(come = progress, contentsTotalCount));
        if (!OnyrSound.SoundArchive.IsDownloadError)
        {
            // The next start would find the rest still to come.
            if (come != contentsTotalCount) Debug.LogError($"{contentsTotalCount} files were counted, but {come} have come.");
            window.OnEndProcess();
            yield return window.WaitForExtra();
        }
        yield return CommonUI.PlayFadeOutAsync(FadeTime);
        CommonUI.EnableInputBlock();
        // In the dark nobody sees it go.
        window.Close();
    }

    private static void OnDownloadComplete() => Debug.Log("contents download successed.");

    private static bool OnDownloadError(AssetBundleErrorCode errorCode, string errorMessage, string? assetBundleName)
    {
        Debug.LogError($"contents download failed. assetBundleName: {assetBundleName} code: {errorCode} msg: {errorMessage}");
        return true;
    }

    private static void OnDownloadProgress(int progress, int totalContentsCount)
    {
        AppDataUpdateWindow.Instance!.OnUpdateProgress(progress);
        Debug.Log($"ContentsDownload Progress: {progress} / {totalContentsCount}");
    }
}
