/*
 * Downloads all missing packages once the player has agreed and there is room for them. A click
 * leads to the shortage notice or to the confirmation window; Answer records the reply and closes
 * that window, and its close callback starts the routine. The routine fetches a fresh list, judges
 * the room again and then downloads behind a progress window. It runs on CommonUI, with
 * onBatchDownloadStart and onBatchDownloadEnd around each run.
 */
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>The settings' way to fetch all packages at once, which would otherwise come one by one when they are needed.</summary>
public sealed class BatchDownloadSetting : ComponentBase
{
    public const string BATCH_DOWNLOADING_MESSAGE = "一括ダウンロードセットアップ中です";
    public const string BATCH_DOWNLOAD_COMPLETED_MESSAGE = "ダウンロードが完了しました";

    private const float FadeTime = 0.2f;
    /// <summary>Mebibytes that must stay free.</summary>
    private const int Margin = 1000;

    /// <summary>
    /// Replaced by the window's own parameter once that window is active; until then WindowClose is
    /// null and Answer closes nothing.
    /// </summary>
    private BatchDownloadWindowParameter windowParameter = new();
    /// <summary>
    /// The last answer, kept from the button press until the window has closed, and still true when
    /// a failed list request is retried.
    /// </summary>
    private bool isAutoStartDownload;

    public Action? onBatchDownloadStart { get; set; }
    public Action? onBatchDownloadEnd { get; set; }

    /// <summary>In mebibytes.</summary>
    public static long TotalDownloadAssetBundleSize => AssetBundleSetting.IsAssetBundleDirectAccess ? 0 : Packages.TotalDownloadSize;
    public static int TotalDownloadAssetBundleCount => AssetBundleSetting.IsAssetBundleDirectAccess ? 0 : Packages.TotalDownloadCount;

    /// <summary>Mebibytes that are missing; 0 or less when there is room.</summary>
    public static long ShortageDiskSpace =>
        TotalDownloadAssetBundleCount == 0 ? 0 : TotalDownloadAssetBundleSize + Margin - DeviceInfo.AvailableStorageSize;

    /// <summary>
    /// With 300 to download and 1200 free, 300 + 1000 - 1200 = 100 are missing, so this is true;
    /// with 1300 free the result is 0 and this is false. If nothing is left to download, even a
    /// full device counts as having room.
    /// </summary>
    public static bool IsShortageDiskSpace => ShortageDiskSpace > 0;

    private static AssetBundleManager Packages => AssetBundleManager.Instance;

    [Callable]
    public void OnClickBatchDownloadButton()
    {
        // Cleared first, so that a window closed without an answer does not start a download on
        // the strength of an earlier yes.
        isAutoStartDownload = false;
        if (IsShortageDiskSpace) TellShortage();
        else
            NavigationHelper.GoToWindow<BatchDownloadConfirmationWindow>(new BatchDownloadWindowParameter
            {
                OnClickCancel = () => Answer(isAgreed: false),
                OnClickDownLoad = () => Answer(isAgreed: true),
                WindowActivate = own => windowParameter = own,
                WindowCloseEnd = OnWindowCloseEnd,
                disableBackKey = false,
            });
    }

    private void Answer(bool isAgreed)
    {
        isAutoStartDownload = isAgreed;
        windowParameter.WindowClose?.Invoke();
    }

    /// <summary>The work goes on also when the player turns to another tab.</summary>
    private void OnWindowCloseEnd()
    {
        if (isAutoStartDownload) CommonUI.Instance.StartRoutine(ExecuteBatchDownload());
    }

    private static void TellShortage() =>
        NavigationHelper.GoToWindow(ShortageDiskSpaceWindow.Instance, new ShortageDiskSpaceWindowParameter
        {
            ShortageDiskSpace = (int)ShortageDiskSpace,
            shortageDiskSpaceStatus = ShortageDiskSpaceStatus.BATCH_DOWNLOAD,
        });

    private IEnumerator ExecuteBatchDownload()
    {
        // hasList turns true only through the success callback, so a request that ends without it
        // counts as failed.
        var (dialog, hasList) = (new CommonWindowHelper(), false);
        onBatchDownloadStart?.Invoke();
        try
        {
            // Input is given back before the next step, since the error dialog needs the player's
            // answer.
            using (CommonUI.BlockInput())
            {
                yield return dialog.CreateSystemWindow(CommonUI.WindowRootTransform);
                dialog.CommonWindow!.InitUI("", BATCH_DOWNLOADING_MESSAGE);
                yield return NavigationHelper.GoToWindowAsync(dialog.CommonWindow).OrFail();
                AssetBundleManager.DeleteAllCachedDownloadInfo();
                yield return Packages.RequestDownloadList(() => hasList = true, OnErrorDownloadList);
                yield return dialog.GoBackAsync();
            }
            // The fresh list may be longer than the one by which the room was judged.
            if (!hasList) DownloadErrorAction();
            else if (IsShortageDiskSpace) TellShortage();
            else yield return DownLoadAllDiffContents(TotalDownloadAssetBundleCount);
        }
        finally
        {
            // Reached after a success, a failure or a shortage alike, so that an end follows each
            // start. The error dialog runs as a routine of its own, and this does not wait for its
            // answer.
            dialog.Release();
            onBatchDownloadEnd?.Invoke();
        }
    }

    private static IEnumerator DownLoadAllDiffContents(int count)
    {
        // With a count of 0 isComplete starts as true: the window opens and closes, no download is
        // requested, and the completion message still appears.
        var (window, progress, isComplete) = (AppDataUpdateWindow.Instance!, 0, count < 1);
        try
        {
            yield return CommonUI.PlayFadeOutAsync(FadeTime);
            var opening = window.OpenAsync(new AppDataUpdateWindowParameter { totalDownLoadContentsNum = count });
            yield return opening;
            yield return CommonUI.PlayFadeInAsync(FadeTime);
            // Without an opened window nothing is downloaded, and the finally block closes what is
            // left of it.
            if (!opening.IsCompleted) yield break;
            // The bar moves by the number of calls, not by their argument: with a count of 3 the
            // window is told 1, 2, 3.
            if (!isComplete)
                yield return Packages.DownloadAssetBundleAll(
                    OnBundleDownloadComplete, OnBundleDownloadError, _ => OnDownloadProgress(++progress, count));
            yield return window.CloseAsync();
        }
        finally
        {
            if (window.Exists()) window.Close();
        }
        // Still false when the download has ended without its completion callback, so that no
        // message claims a success.
        if (!isComplete) yield break;
        yield return Dialogs.TellAsync(BATCH_DOWNLOAD_COMPLETED_MESSAGE);
        Debug.Log("一括ダウンロード完了");

        void OnBundleDownloadComplete()
        {
            Debug.Log("OnBundleDownloadComplete()");
            // The window has fetched its own pictures, which were counted, too.
            window.OnUpdateProgress(count);
            isComplete = true;
        }
    }

    private static void OnDownloadProgress(int progress, int total)
    {
        AppDataUpdateWindow.Instance!.OnUpdateProgress(progress);
        Debug.Log($"ContentsDownload Progress: {progress} / {total}");
    }

    /// <summary>True: the general handling of failed downloads follows.</summary>
    private static bool OnBundleDownloadError(AssetBundleErrorCode code, string message, string? name)
    {
        Debug.LogError($"contents download failed. assetBundleName: {name} code: {code} msg: {message}");
        return true;
    }

    /// <summary>False: <see cref="DownloadErrorAction"/> asks the player.</summary>
    private static bool OnErrorDownloadList(AssetBundleErrorCode code, string message)
    {
        Debug.LogError($"contents download failed. code: {code} msg: {message}");
        return false;
    }

    private void DownloadErrorAction()
    {
        Debug.Log(nameof(DownloadErrorAction));
        CommonUI.Instance.StartRoutine(ErrorDialog.Current.Ask(new()
        {
            handleType = ErrorHandleType.CONNECTION_WITH_QUIT,
            expectedInput = ErrorWindow.InputResult.RETRY | ErrorWindow.InputResult.QUIT,
        }, decision =>
        {
            // The earlier yes is still stored, so this starts the whole routine again, with a new
            // list and a new check of the room.
            if (decision.IsRetry) OnWindowCloseEnd();
        }));
    }
}
