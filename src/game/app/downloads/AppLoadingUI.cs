namespace ONYR.Common;

/// <summary>
/// Leads through one stage of the first loading: the loading window, the download, and the player's data where the stage needs them.
/// </summary>
public sealed class AppLoadingUI : ComponentBase
{
    /// <summary>Seconds in which the window that was just opened shows itself before the work begins.</summary>
    private const float WAIT_FOR_DOWNLOAD_START_TIME = 0.1f;

    [Authored] public AppLoading AppLoading { get; set; } = null!;

    private static LoadingWindow Loading => LoadingWindow.Instance!;

    public IEnumerator InitializeStartupAsync() => DownloadStartupContentsAsync();

    /// <param name="retryTask">Does all of the caller's work again, when the player wants it after a failure.</param>
    /// <param name="windowType">What players see during the download.</param>
    public Task InitializeTutorialBeforeAsync(Func<IEnumerator> retryTask, ContentsDownloadWindowType windowType)
    {
        // The opening has paused it.
        AppDataUpdateWindow.Instance!.Play();
        return new Task(Steps());

        IEnumerator Steps()
        {
            yield return Loading.OpenAsync(Progress(isEnableTips: false)).OrFail();
            ContentsDownloader.Instance.SetRetryTask(retryTask);
            yield return DownloadTutorialBeforeContentsAsync(windowType);
            OnyrSound.SoundArchive.ThrowIfFailed();
            yield return InitializePlayerStatus().OrFail();
            yield return Loading.CloseUnlessReopenedAsync().OrFail();
        }
    }

    public Task InitializeTutorialAfterAsync(Func<IEnumerator> retryTask)
    {
        return new Task(Steps());

        IEnumerator Steps()
        {
            yield return Loading.OpenAsync(Progress(isEnableTips: true)).OrFail();
            yield return GetAfterTutorialDownloadCpkFileListAsync();
            ContentsDownloader.Instance.SetRetryTask(retryTask);
            yield return DownloadTutorialAfterContentsAsync();
            OnyrSound.SoundArchive.ThrowIfFailed();
            yield return Loading.CloseUnlessReopenedAsync().OrFail();
        }
    }

    public Task InitializePlayerStatus() => AppLoading.CreateInitializePlayerStatusTask();

    private static IEnumerator GetAfterTutorialDownloadCpkFileListAsync() => OnyrSound.SoundArchive.DownloadAfterTutorialCPKList();

    private IEnumerator DownloadStartupContentsAsync() => AfterAMoment(AppLoading.DownloadStartupContents());
    private IEnumerator DownloadTutorialBeforeContentsAsync(ContentsDownloadWindowType windowType) =>
        AfterAMoment(AppLoading.DownloadBeforeTutorialContents(windowType));
    private IEnumerator DownloadTutorialAfterContentsAsync() =>
        AfterAMoment(AppLoading.DownloadAfterTutorialContents(ContentsDownloadWindowType.UNIT_INTRODUCTION));

    private static IEnumerator AfterAMoment(IEnumerator download)
    {
        yield return Wait.Seconds(WAIT_FOR_DOWNLOAD_START_TIME);
        yield return download;
    }

    private static LoadingWindowParameter Progress(bool isEnableTips) =>
        new() { isEnableProgress = true, isEnableTips = isEnableTips, tipsDisplayCategory = TipsDisplayCategory.TITLE_TO_HOME };
}
