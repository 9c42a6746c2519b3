using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>The scene of all menus. It decides which of them comes up first, and brings it up.</summary>
public sealed partial class MyroomScene : SceneBase
{
    private const float FadeTime = 0.2f;

    [Authored] public SceneObject BgRoot { get; set; } = null!;
    [Authored] public TextureLoader BgTexture { get; set; } = null!;

    public static Type DefaultScreenType => typeof(HomeTopScreen);

    /// <summary>The parameter of the latest entry into the scene.</summary>
    [PerWorld] public static partial MyroomSceneParameter Parameter { get; private set; }

    private static Type BootScreen => Parameter.bootScreenType ??= DefaultScreenType;

    /// <summary>Has the home's backgrounds unpacked while the game still waits for the server.</summary>
    public static void Expect() =>
        NextPictures.Expect(ImageResourceSetting.Home.BackgroundImageName(), ImageResourceSetting.Home.HomeTopBackgroundImageName());

    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;
        BgRoot.SetLayer((int)LayerName.Background, isRecursion: true);
        Parameter = parameter as MyroomSceneParameter ?? new();
        if (InitialTutorial.IsDue && BootScreen != typeof(TutorialNameInputScreen)) Parameter.bootScreenType = typeof(TutorialScreen);
        MyroomUI.Footer.SetActiveButton(Parameter.footerButtonType);
        MyroomUI.Footer.UpdateBatchAll();
        if (BootScreen == DefaultScreenType) DateChangeManager.Instance.IsLoginBonusRequest = true;
        if (!MyroomConst.NOT_PROCESS_NAVIGATION_HELPER_SCREEN_ARRAY.Contains(BootScreen))
            // The home top asks for the common data itself.
            return WhenAllTask(CommonData(BootScreen != DefaultScreenType), new Task(OpenScreen()), Background());
        StartRoutine(OpenAfterTransition());
        return Task.Empty();
    }

    protected override Task? OnSceneActivated(SceneParameter? parameter)
    {
        MyroomUI.Header.SetupPlayerInfo();
        StartRoutine(TidyUp());
        return Task.Empty();
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter)
    {
        BgTexture.Release();
        return Task.Empty();
    }

    /// <summary>The change of scenes drives the screen from there on.</summary>
    private static IEnumerator OpenScreen()
    {
        yield return NavigationHelper.PreloadScreen(BootScreen);
        NavigationHelper.ActivateScreen(BootScreen);
    }

    /// <summary>Screens that take long come up behind the home's own fader, when the change of scenes is over.</summary>
    private IEnumerator OpenAfterTransition()
    {
        using var block = CommonUI.BlockInput();
        var (fader, loading, isOpen) = (MyroomUI.MyroomFader, LoadingWindow.Instance!, false);
        try
        {
            yield return fader.PlayFadeOutAsync(FadeTime);
            yield return loading.OpenAsync(Parameter.myroomLoadingParam).OrFail();
            yield return NavigationHelper.WaitSceneTransition();
            // The raid menu doesn't need what the home asks for on entry.
            yield return WhenAllTask(
                CommonData(BootScreen != typeof(BigBattleMenuTopScreen)), new Task(DriveScreen()), Background()).OrFail();
            isOpen = true;
        }
        finally
        {
            // Whoever tells of a new day uncovers the screen when the player knows of it; every other failure must not leave it dark.
            if (!isOpen) Uncover(fader, loading);
        }
        yield return loading.CloseAsync().OrFail();
        yield return fader.PlayFadeInAsync(FadeTime);
    }

    private static void Uncover(ScreenFader fader, LoadingWindow loading)
    {
        var dates = DateChangeManager.Instance;
        if (dates.IsProcessingDateChange) dates.OnCloseWindowAction = () => fader.PlayFadeIn(FadeTime);
        else if (fader.Exists()) fader.PlayFadeIn(FadeTime);
        loading.Close();
    }

    /// <summary>Does for the screen what a change of scenes does for others.</summary>
    private IEnumerator DriveScreen()
    {
        yield return OpenScreen();
        List<NavigationScreen> screens = FindObjects<NavigationScreen>();
        List<NavigationWindow> windows = FindObjects<NavigationWindow>();
        yield return Wave(screen => screen.LoadScreenAsync(null), window => window.LoadWindowAsync(null));
        yield return Wave(screen => screen.FrameInScreenAsync(null), window => window.FrameInWindowAsync(null));
        yield return Wave(screen => screen.EndOfFrameInScreen(null), window => window.EndOfFrameInWindow(null));
        foreach (var screen in screens) if (screen.Exists()) NavigationHelper.SetNavigationObjectState(screen, NavigationState.ACTIVE);

        IEnumerator Wave(Func<NavigationScreen, Task> ofScreen, Func<NavigationWindow, Task> ofWindow) =>
            WhenAllTask(screens.Where(screen => screen.Exists()).Select(ofScreen)
                .Concat(windows.Where(window => window.Exists()).Select(ofWindow))).OrFail();
    }

    private static Task CommonData(bool isWanted) =>
        isWanted && UserData.IsEndInitialTutorial()
            ? MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: true, data => UserData.MyroomCommonDataResponseData = data)
            : Task.Empty();

    private Task Background()
    {
        if (UserData.MyroomCommonDataResponseData is not { } data) return Task.Empty();
        if (data.chat_notice_flag) MyroomUI.Chat.SetAttention();
        UserData.HomeCurrentBackgroundName = ImageResourceSetting.Home.BackgroundImageName();
        return new(BgTexture.LoadAsync(ImageResourceSetting.Home.BackgroundImageName()));
    }
}
