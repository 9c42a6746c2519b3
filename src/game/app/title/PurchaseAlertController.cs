/*
 * Runs the notice from its first frame to the title screen. Setup starts a timer that first allows
 * clicks and later ends the notice by itself. Click and timer both go through EndDisplayAsync,
 * whose isEnd flag lets one of them win. Dismiss then fades out, checks the disk space, prepares
 * the start and changes the screen; with too little space it ends in an exception instead.
 */
namespace ONYR.UI.Title;

/// <summary>Shows the notice for a while, then prepares the title behind it.</summary>
public sealed class PurchaseAlertController : ComponentBase
{
    /// <summary>
    /// Setup clears the first two; CheckShortageStorage sets the third before Dismiss and
    /// InitializeStartupAsync read it.
    /// </summary>
    private bool isEnableSkip, isEnd, isOpenedWindow;

    /// <summary>Seconds during which the notice can't be dismissed.</summary>
    [Authored] public float ForceDisplayTime { get; set; } = 2;

    /// <summary>Seconds after those at whose end it goes by itself.</summary>
    [Authored] public float SkipInputTime { get; set; } = 4;

    [Authored] public SceneObject AleatDisplayRoot { get; set; } = null!;

    /// <summary>Tells that a click leads on, as soon as it does.</summary>
    [Authored] private SceneObject GoOn { get; set; } = null!;

    /// <summary>
    /// Returns at once, so the screen doesn't wait for the notice to end.
    /// </summary>
    public Task Setup()
    {
        (isEnableSkip, isEnd) = (false, false);
        GoOn.SetActive(false);
        StartRoutine(ExecuteDisplayTimeObserve());
        return Task.Empty();
    }

    private IEnumerator ExecuteDisplayTimeObserve()
    {
        // The time counts only from here, so a slow start takes nothing from the time the notice
        // is seen.
        yield return Machine.Current.WaitForWindow();
        yield return Wait.EndOfFrame;
        StartTimes.Ended("notice");
        NextPictures.Expect(ImageResourceSetting.Common.GetStartupDownloadBackgroundName(), TitleProductionController.ProductionName);
        // With the defaults, clicks count from second 2 and the notice goes by itself at second 6.
        yield return Wait.Seconds(ForceDisplayTime);
        isEnableSkip = true;
        GoOn.SetActive(true);
        yield return Wait.Seconds(SkipInputTime);
        // After a click this does nothing, as isEnd is already set.
        yield return EndDisplayAsync();
    }

    [Callable]
    public void OnClickScreenButton()
    {
        if (isEnableSkip) StartRoutine(EndDisplayAsync());
    }

    /// <summary>Only the first call leads on.</summary>
    public Task EndDisplayAsync()
    {
        if (isEnd) return Task.Empty();
        isEnd = true;
        return new Task(Dismiss()).TellFailure();
    }

    private IEnumerator Dismiss()
    {
        StartTimes.Ended("dismissed");
        yield return CommonUI.PlayFadeOutAsync(ScreenFader.FADE_DEFAULT_VALUE);
        yield return CheckShortageStorage();
        // The window was opened in the dark, so the screen must fade in again to show it.
        if (isOpenedWindow) yield return CommonUI.PlayFadeInAsync(ScreenFader.FADE_DEFAULT_VALUE);
        yield return InitializeStartupAsync();
        StartTimes.Ended("start's contents");
        NavigationHelper.GoToScreen<TitleTopScreen>(ScreenParameterBase.FadeOnlyParam);
    }

    private IEnumerator CheckShortageStorage()
    {
        isOpenedWindow = ContentsDownloader.Instance.IsShortageDiskSpaceStartUp;
        if (isOpenedWindow) yield return OpenWindowAsync();
    }

    private IEnumerator InitializeStartupAsync()
    {
        // Leaves Dismiss before the change to the title; the failure goes to the task that
        // EndDisplayAsync made.
        if (isOpenedWindow)
            throw new ShortageDiskSpaceException(StatusCode.DISK_SPACE_SHORTAGE_ERROR, ErrorHandleType.CONNECTION_WITH_QUIT, "空きディスク容量不足");
        // The screen is still dark here, so nobody sees the notice disappear.
        AleatDisplayRoot.SetActive(false);
        yield return CommonManager.Instance.InitializeStartupAsync().OrFail();
    }

    private static IEnumerator OpenWindowAsync() =>
        NavigationHelper.GoToWindowAsync(ShortageDiskSpaceWindow.Instance, new ShortageDiskSpaceWindowParameter
        {
            ShortageDiskSpace = ContentsDownloader.Instance.GetShortageDiskSpaceStartUp(),
            shortageDiskSpaceStatus = ShortageDiskSpaceStatus.START_UP,
        });
}
