using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>The base of all menus of the home. Its template says which bars and which picture go with it.</summary>
public abstract class MyroomScreenBase : ScreenBase
{
    /// <summary>What the screen does with the picture behind the menus.</summary>
    public enum BackTextureDisplayState
    {
        VISIBLE = 0,
        INVISIBLE = 1,
        KEEP = 2,
        /// <summary>Shown for as long as the screen is, then as before.</summary>
        STACKING_VISIBLE = 3,
        STACKING_INVISIBLE = 4,
    }

    private bool isLastBackTextureDisplayed;

    [Authored] private string ScreenTitle { get; set; } = "";
    [Authored] private OnyrPanelDepth ScreenTitleHeaderDepth { get; set; } = OnyrPanelDepth.FrontUI;
    [Authored] private int ScreenTitleHeaderDepthOffset { get; set; }
    [Authored] private bool IsHeaderEnable { get; set; } = true;
    [Authored] private bool IsTitleHeaderEnable { get; set; }
    [Authored] protected bool IsFooterEnable { get; set; } = true;
    [Authored] protected bool IsChatEnable { get; set; } = true;
    [Authored("isFadeOutFooterInactive")] private bool LeavesWithFade { get; set; }
    [Authored] private bool IsCallApiGetCommonData { get; set; }
    [Authored] private BackTextureDisplayState BackTextureDisplay { get; set; } = BackTextureDisplayState.KEEP;

    /// <summary>What explains the screen to those who come for the first time.</summary>
    [Authored] private TutorialConst.ScreenTutorialCategory ScreenTutorial { get; set; }

    /// <summary>Whether the bars follow the settings above when the screen comes in.</summary>
    [Authored] public bool IsEnableAutoUpMenuAnimation { get; set; } = true;

    public string ScreenTitleSetter { set => ScreenTitle = value; }

    /// <summary>The footer leads from here to other menus with a fade.</summary>
    public bool IsFadeOutFooterInactive() => LeavesWithFade;

    private static SceneObject BackPicture => MyroomUI.BackTexture.SceneObject;

    protected override Task? OnScreenActivePrevious() => new Task(OnyrSound.Instance.StopAllVoiceAsync());

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        UpdateGoBackScreenParameter(parameter);
        MyroomUI.Instance.StartRoutine(MyroomUI.Footer.FetchMaintenanceState());
        if (MyroomUI.ScreenTitleHeader.IsActive != IsTitleHeaderEnable) MyroomUI.ScreenTitleHeader.IsActive = IsTitleHeaderEnable;
        if (IsTitleHeaderEnable)
        {
            MyroomUI.Instance.SetScreenTitleName(ScreenTitle);
            MyroomUI.Instance.SetScreenTitleHeaderDepth((int)ScreenTitleHeaderDepth, ScreenTitleHeaderDepthOffset);
        }
        if (BackTextureDisplay != BackTextureDisplayState.KEEP)
        {
            isLastBackTextureDisplayed = BackPicture.ActiveSelf;
            BackPicture.SetActive(BackTextureDisplay is BackTextureDisplayState.VISIBLE or BackTextureDisplayState.STACKING_VISIBLE);
        }
        return IsCallApiGetCommonData ? MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: false, null) : Task.Empty();
    }

    public override Task UnloadScreenAsync(ScreenParameter? parameter)
    {
        if (MyroomUI.Validation())
        {
            MyroomUI.Footer.HideBrushMenus();
            // An unread guide comes again with its screen.
            MyroomUI.TutorialGuideWindow.Close();
        }
        return base.UnloadScreenAsync(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        if (BackTextureDisplay is BackTextureDisplayState.STACKING_VISIBLE or BackTextureDisplayState.STACKING_INVISIBLE)
            BackPicture.SetActive(isLastBackTextureDisplayed);
        return Task.Empty();
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        if (IsEnableAutoUpMenuAnimation)
        {
            if (MyroomUI.Header.IsActive != IsHeaderEnable) MyroomUI.Header.IsActive = IsHeaderEnable;
            if (MyroomUI.Footer.IsActive != IsFooterEnable) MyroomUI.Footer.IsActive = IsFooterEnable;
            if (MyroomUI.Chat.IsActive != IsChatEnable) MyroomUI.Chat.SetActive(IsChatEnable, isAnimation: true);
        }
        if (RestrictionTarget.IsShutOut) StartRoutine(RestrictionTarget.TellAsync());
        return Task.Empty();
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        UnitEpisodePopupWindow.ReopenAfterStory();
        return RestrictionTarget.IsShutOut ? null : TutorialMyroomGuide.CreateOpenTutorialTask(this, parameter);
    }

    /// <summary>Screens with several uses have a guide for each.</summary>
    public virtual TutorialConst.ScreenTutorialCategory GetScreenTutorial(ScreenParameter? parameter) => ScreenTutorial;

    protected override Task? OnScreenFrameOut(ScreenParameter? parameter) => Task.Empty();

    protected virtual void UpdateGoBackScreenParameter(ScreenParameter? parameter) => GoBackParameter = (parameter as ScreenParameterBase)!;

    /// <summary>There is no way back from there.</summary>
    public void GoToHomeTopScreen() =>
        NavigationHelper.GoToScreenWithCleanCache<HomeTopScreen>(new MyroomScreenParameter { isEnableFade = true, isEnableTips = false });
}
