/*
 * Answers the title's buttons. Start goes through three cases in order: a restricted player, too
 * little disk space, and the real start, which fades out and changes the scene. The other buttons
 * only open windows. The screen hands in a callback through SetupAsync and takes it back through
 * Release.
 */
namespace ONYR.UI.Title;

/// <summary>The title's buttons.</summary>
public sealed class TitleTopController : ComponentBase
{
    private const int Restricted = 1;

    private Action? onClickStart;

    /// <summary>
    /// The callback runs at each press of the start button; the title screen passes its input
    /// block.
    /// </summary>
    public Task SetupAsync(Action onClickStart)
    {
        this.onClickStart = onClickStart;
        return Task.Empty();
    }

    public void Release() => onClickStart = null;

    /// <summary>
    /// Looked up on each use, so this component has to sit below a TitleTopScreen.
    /// </summary>
    private TitleTopScreen Screen => GetComponentInParent<TitleTopScreen>()!;

    protected override void Destroyed() => Release();

    [Callable]
    public void OnClickStartButton()
    {
        // Comes first, so that a second tap can't start the game twice. Each case that stays on
        // the title has to undo it with LetTouch.
        onClickStart?.Invoke();
        OnyrSound.Instance.PlayVoice(SoundResourceSetting.SE.OutGame.TitleStartName());
        if (UserData.RestrictionType == Restricted)
        {
            RestrictionWindow.Instance!.Open(RestrictionWindow.DisplayType.TITLE);
            LetTouch();
        }
        else if (ContentsDownloader.Instance.IsShortageDiskSpaceTutorialBefore)
        {
            NavigationHelper.GoToWindow(ShortageDiskSpaceWindow.Instance, new ShortageDiskSpaceWindowParameter
            {
                ShortageDiskSpace = ContentsDownloader.Instance.GetShortageDiskSpaceTutorial(),
                shortageDiskSpaceStatus = ShortageDiskSpaceStatus.TUTORIAL,
            });
            // Without this the title would stay blocked once the window is closed.
            LetTouch();
        }
        else
        {
            // A new start may have closed the notice of a new day before it was answered.
            (DateChangeManager.Instance.IsProcessingDateChange, DateChangeManager.Instance.IsLoginBonusRequest) = (false, true);
            Screen.ProductionController.OnClickStartbutton();
            // CommonUI runs the routine, so it doesn't depend on this component staying active
            // while the scene changes.
            CommonUI.Instance.StartRoutine(new Task(Begin()).TellFailure());
        }
    }

    /// <summary>The player stays: the title must go on to answer.</summary>
    private void LetTouch() => Screen.DisableInputBlock();

    private static IEnumerator Begin()
    {
        yield return CommonUI.PlayFadeOutAsync(ScreenFader.FADE_DEFAULT_VALUE);
        // The screen is dark: the change need not wait until the window has faded in.
        LoadingWindow.Instance!.Open(
            new LoadingWindowParameter { isEnableTips = false, tipsDisplayCategory = TipsDisplayCategory.TITLE_TO_HOME });
        // Fade and loading window are switched off here because both have just been brought up
        // above.
        NavigationHelper.GoToScene(SceneType.APP_FIRST_LOADING_SCENE,
            new SceneParameterBase { isEnableFade = false, isEnableLoading = false });
    }

    [Callable]
    public void OnClickPlayDataTransferButton()
    {
        // A restricted player gets the notice in place of the transfer window.
        if (UserData.RestrictionType == Restricted) Open(RestrictionWindow.Instance!.OpenAsync(RestrictionWindow.DisplayType.TITLE));
        else ConfirmPlayDataTransfer();
    }

    private void ConfirmPlayDataTransfer() =>
        StartRoutine(Dialogs.OpenAsync<StartUpTransferWindow>(new()));

    [Callable] public void OnClickCacheClearButton() => ConfirmCacheClear();

    private void ConfirmCacheClear() =>
        StartRoutine(Dialogs.OpenAsync<CacheClearWindow>(new CacheClearWindowParameter()));

    [Callable]
    public void OnClickContactButton() =>
        Open(WebviewWindow.OpenAsync(new() { displayTarget = OnyrSetting.WebViewDisplayTarget.CONTACT, disableBackKey = false }));

    /// <summary>Touches wait until the window is there.</summary>
    private void Open(Task opening)
    {
        // The block is set before the opening starts and lifted when it ends, so a quick second
        // tap can't open two windows.
        CommonUI.EnableInputBlock();
        StartRoutine(opening.OnEnd(CommonUI.DisableInputBlock));
    }
}
