/*
 * Runs the home screen from loading to leaving. OnScreenActive loads background, player data, unit
 * and banners behind the loading window, and Activate settles in isFirst whether the long first
 * entrance is due. OnScreenFrameIn then opens the interruptions, and either FirstFrameInAnimation
 * or FrameInAnimation waits for them before bringing the parts in. Leaving plays
 * FrameOutAnimation, after which OnScreenInactive releases what was loaded. The button handlers
 * lead on to other screens, those without a footer button through TransitScreen.
 */
using ONYR.UI.Scenes.Myroom.Notice;
using ONYR.UI.Scenes.Myroom.Notice.Const;
using Effects = ONYR.Config.ResourceSetting.Animation.Outgame;
using Pictures = ONYR.Config.ImageResourceSetting.Home;

namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>Where the player is at home: the main unit, banners, news, and the way to everything else.</summary>
public sealed class HomeTopScreen : MyroomScreenBase
{
    private HomeInterruptController interruptCtrl = new();
    /// <summary>
    /// Settled in Activate and read until the frame-in is over. UserData.IsFirstProduction cannot
    /// serve for this, as OnScreenFrameIn sets it before the entrance plays.
    /// </summary>
    private bool isFirst;

    [Authored] private HomeBannerController HeadBannerCtrl { get; set; } = null!;
    [Authored] private HomeSideButtons SideButtons { get; set; } = null!;
    [Authored] private HomeAvatarUnit AvatarUnit { get; set; } = null!;
    [Authored] private AtlasLoader AtlasLoader { get; set; } = null!;
    [Authored] private ProductionParticle BgParticle { get; set; } = null!;
    [Authored] private TextureLoader BgTexture { get; set; } = null!;
    [Authored] private SceneObject BgRoot { get; set; } = null!;
    [Authored] private TweenScale BgTweenScale { get; set; } = null!;
    [Authored] private HomeTopFirstProduction HomeTopFirstProduction { get; set; } = null!;
    [Authored] private SceneObject? HomeBackKeyCollisionTargetObj { get; set; }

    [Authored] private HomeTopTutorialController TutorialCtrl { get; set; } = null!;

    // Seconds until the parts of the first production begin.
    [Authored] private float HomeWait { get; set; }
    [Authored] private float HeaderWait { get; set; }
    [Authored] private float FooterWait { get; set; }
    [Authored] private float BannerWait { get; set; }
    /// <summary>
    /// Counted from the moment the other parts are started, not from their end.
    /// </summary>
    [Authored] private float ChatWait { get; set; }

    /// <summary>Takes the touches while everything comes into place.</summary>
    [Authored] private SceneObject CollisionCaver { get; set; } = null!;

    /// <summary>The day's gifts and a newcomer's guides are over, and a touch would reach the screen.</summary>
    public bool IsInFront => !interruptCtrl.IsInterrupt && !HomeTopTutorialController.IsDue
        && CommonUI.CanCollidedObject(HomeBackKeyCollisionTargetObj);

    // Coming home

    /// <summary>Whoever comes from the title still hears its call.</summary>
    protected override Task? OnScreenActivePrevious() => UserData.IsFirstProduction ? base.OnScreenActivePrevious() : null;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.MyRoom());
        SideButtons.ResetUI();
        MyroomUI.Chat.SetActive(false, isAnimation: true);
        // Read and cleared at once, so that one request is answered by one homecoming; the value
        // travels on as an argument.
        var isLoginBonusRequest = DateChangeManager.Instance.IsLoginBonusRequest;
        DateChangeManager.Instance.IsLoginBonusRequest = false;
        // A new controller has no list yet, so IsInterrupt is false until OnScreenFrameIn calls
        // Setup.
        interruptCtrl = new();
        return new Task(Activate(parameter, isLoginBonusRequest));
    }

    private IEnumerator Activate(ScreenParameter? parameter, bool isLoginBonusRequest)
    {
        var loading = LoadingWindow.Instance!;
        yield return loading.OpenAsync().OrFail();
        // These run side by side, and the loading window closes only after them. The choice of
        // entrance below has to wait as well, since LoadData may finish the initial tutorial.
        yield return WhenAllTask(new(LoadBackground()), base.OnScreenActive(parameter)!, new(AtlasLoader.LoadAsync()),
            new(LoadData(isLoginBonusRequest))).OrFail();
        // With IsFirstProduction still false, no guide due and IsSchemeStartup true, this is false
        // and the short entrance plays. OnScreenFrameIn sets IsFirstProduction all the same, so
        // the long one is not made up for at the next homecoming.
        isFirst = !UserData.IsFirstProduction && (HomeTopTutorialController.IsDue || !CustomUrlSchemeManager.IsSchemeStartup());
        if (isFirst) yield return HideParts();
        NextPictures.Forget();
        yield return loading.CloseAsync().OrFail();
    }

    /// <summary>Before the screen is uncovered, or the home would be seen at rest for a moment.</summary>
    private IEnumerator HideParts()
    {
        while (HeadBannerCtrl.IsSetup) yield return null;
        // The banners must be built by now: SetHomeStatus only starts SetupAsync, so LoadData can
        // end while their pictures still load.
        foreach (var part in (FirstProductionBase[])[MyroomUI.Header.FirstProduction, MyroomUI.Footer.FirstProduction,
            HeadBannerCtrl.FirstProduction, HomeTopFirstProduction]) part.Setup();
        HeadBannerCtrl.IsActive = false;
        AvatarUnit.SetTweenType(HomeAvatarUnit.TweenType.FIRST_PRODUCTION);
        // Puts the unit at the start of its way without playing. SetTweenType must come before,
        // since it writes the positions that are sampled.
        AvatarUnit.AvatarTween.Sample(0);
        BgRoot.Transform.LocalScale = BgTweenScale.From;
    }

    private IEnumerator LoadBackground()
    {
        UserData.HomeCurrentBackgroundName = Pictures.BackgroundImageName();
        return WhenAll(
            new Task(MyroomUI.LoadBgTextureAsync(Pictures.BackgroundImageName())),
            new Task(BgTexture.LoadAsync(Pictures.HomeTopBackgroundImageName())),
            new Task(BgParticle.SetupAsync(Effects.HomeBgParticleName(), null)));
    }

    /// <summary>
    /// The steps run in order because later ones use earlier results: the home data decides whether
    /// the call for help is shown. The postponed date change is held until this routine ends, not
    /// just for the first request.
    /// </summary>
    private IEnumerator LoadData(bool isLoginBonusRequest)
    {
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.HOME);
        // A new day's gifts speak for themselves.
        using var day = isLoginBonusRequest ? DateChangeManager.Instance.Postpone() : null;
        yield return MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: false, data =>
        {
            // An answer that failed is dropped, and the data from before stays in use.
            if (data is { ReturnCode: 0 }) UserData.MyroomCommonDataResponseData = data;
        });
        if (InitialTutorial.IsDue)
        {
            // Set before LoadWhenDue is reached further down, so that finishing the tutorial
            // counts for the roster in this same homecoming.
            RealRoster.IsOutdated = true;
            yield return InitialTutorial.Finish(InitialTutorial.Row!);
        }
        yield return RealRoster.LoadWhenDue();
        yield return HomeApiController.CallGetHomeDataApiAsync(isLoginBonusRequest, isForceUpdatePossessionData: false, answer =>
        {
            if (answer is GetHomeDataResponseData { ReturnCode: 0 } home) SetHomeStatus(home);
        });
        // Before the first entrance both stay as they are here; the first production or
        // FrameInAnimation brings them in.
        if (!UserData.IsFirstProduction) MyroomUI.Header.IsActive = MyroomUI.Footer.IsActive = true;
        yield return AvatarUnit.GenerateAvatar();
        if (UserData.GetHomeDataResponseData is { big_battle_request_flag: true }) yield return SideButtons.ShowCallForHelp();
    }

    /// <summary>Shows the latest home data again.</summary>
    public void UpdateHomeUI()
    {
        if (UserData.GetHomeDataResponseData is { } home) SetHomeStatus(home);
    }

    private void SetHomeStatus(GetHomeDataResponseData home)
    {
        SideButtons.Show(home);
        // No list and an empty list are treated alike: the row is hidden and nothing is built.
        HeadBannerCtrl.IsActive = home.home_banner_list is { Length: > 0 };
        // Not waited for. Whoever needs the finished row asks HeadBannerCtrl.IsSetup, as HideParts
        // does.
        if (HeadBannerCtrl.IsActive) StartRoutine(HeadBannerCtrl.SetupAsync(home.home_banner_list!));
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        // Comes first, since the lines below and both entrances ask IsInterrupt, which only this
        // call can make true.
        interruptCtrl.Setup(null);
        UserData.IsFirstProduction = true;
        if (!isFirst) StartRoutine(FrameInAnimation());
        // The menu comes up by itself only on a plain homecoming; otherwise one of the entrances
        // shows it later.
        IsEnableAutoUpMenuAnimation = !isFirst && !interruptCtrl.IsInterrupt;
        return Task.Empty().ContinueWithTask(() => base.OnScreenFrameIn(parameter)).OnComplete(_ => EndFrameIn());
    }

    private void EndFrameIn()
    {
        if (isFirst || interruptCtrl.IsInterrupt) MyroomUI.Chat.SetActive(false, isAnimation: false);
        if (isFirst) StartRoutine(FirstFrameInAnimation());
        else
        {
            // LoadData may have shown both already. FrameInAnimation turns them on again when the
            // last interruption is over.
            if (interruptCtrl.IsInterrupt) MyroomUI.Header.IsActive = MyroomUI.Footer.IsActive = false;
            // Without the long entrance the background takes its final size at once, and the
            // petals need not wait for BgTweenScale to finish.
            BgRoot.Transform.LocalScale = BgTweenScale.To;
            ShowPetals();
        }
    }

    /// <summary>They fall for as long as the player is at home.</summary>
    private void ShowPetals()
    {
        BgParticle.IsActive = true;
        BgParticle.Particle.SetShown(true);
    }

    /// <summary>Once in a run, as soon as the player can see it.</summary>
    private IEnumerator FirstFrameInAnimation()
    {
        while (CommonUI.IsPlayingFadeProcess || interruptCtrl.IsInterrupt) yield return null;
        // Stays up until the callback of HomeTopFirstProduction takes it away, so that is the one
        // place that gives the touches back.
        CollisionCaver.SetActive(true);
        AvatarUnit.SetTweenType(HomeAvatarUnit.TweenType.FIRST_PRODUCTION);
        AvatarUnit.AvatarTween.PlayAnew();
        // Handed over before Setup, so that the guide has it from its start. The news then follows
        // the guide instead of covering it.
        TutorialCtrl.OnCompleteInitialTutorial = () => StartRoutine(GoToInformation(""));
        TutorialCtrl.Setup(AvatarUnit.AvatarTween);
        BgParticle.IsActive = false;
        // The petals are hidden while the background changes its size, and come back when that
        // tween ends.
        BgTweenScale.Finished.Set(ShowPetals);
        BgTweenScale.PlayForward();
        HomeTopFirstProduction.PlayFirstProduction(HomeWait, () =>
        {
            AvatarUnit.PlayVoice();
            CollisionCaver.SetActive(false);
            // While the home guide is not finished, the news is left to OnCompleteInitialTutorial
            // above.
            if (NoticePages.IsForceNoticeDisplay && UserData.IsEndHomeTopTutorial()) StartRoutine(GoToInformation(""));
        });
        MyroomUI.Header.PlayFirstProduction(HeaderWait, null);
        MyroomUI.Footer.PlayFirstProduction(FooterWait, null);
        // BannerData is null when there are no banners: BannerNumber starts at 1, and index 0 of
        // an empty array gives nothing. The row then stays inactive.
        if (HeadBannerCtrl.BannerData is not null) HeadBannerCtrl.PlayFirstProduction(BannerWait);
        MyroomUI.Chat.SetActive(false, isAnimation: false);
        yield return Wait.Seconds(ChatWait);
        MyroomUI.Chat.SetActive(true, isAnimation: true);
    }

    private IEnumerator FrameInAnimation()
    {
        // Hidden only behind interruptions. PlayForward below makes the buttons active again, the
        // box button only if it is enabled.
        if (interruptCtrl.IsInterrupt) SideButtons.Hide();
        while (interruptCtrl.IsInterrupt || AvatarUnit.AvatarTween.IsActiveAndEnabled) yield return null;
        SideButtons.PlayForward();
        // Set only after the loop above has seen the tween at rest, so that a movement under way
        // does not get new positions.
        AvatarUnit.SetTweenType(HomeAvatarUnit.TweenType.DEFAULT);
        AvatarUnit.AvatarTween.PlayForward();
        HeadBannerCtrl.BannerTween.PlayForward();
        HeadBannerCtrl.Play();
        MyroomUI.Header.IsActive = MyroomUI.Footer.IsActive = true;
        MyroomUI.Chat.SetActive(true, isAnimation: true);
        AvatarUnit.PlayVoice();
        while (AvatarUnit.AvatarTween.IsActiveAndEnabled) yield return null;
        // Stricter than after the first entrance: the home data must also report unread news, or
        // the list would open at each return.
        if (NoticePages.IsForceNoticeDisplay && UserData.GetHomeDataResponseData is { announce_notice_flag: true })
            yield return GoToInformation("");
    }

    /// <summary>Shows a notice, or with an empty id the list of them.</summary>
    public IEnumerator GoToInformation(string noticeId)
    {
        // There is no yield in this method, so the mark goes at the call itself, even before the
        // returned routine is run.
        SideButtons.MarkNewsAsRead();
        return NoticePages.GoToInformation(noticeId);
    }

    public static Task OpenWebViewWindowAsync(int pageNumber, NotificationConst.AnnounceType announceType, string noticeId) =>
        NoticePages.OpenAsync(pageNumber, announceType, noticeId, ReceiveWebViewCallBack);

    public static void ReceiveWebViewCallBack(WebMessage message) => NoticePages.Follow(message);

    // Leaving

    /// <summary>Starts to leave, while somebody else changes the screen.</summary>
    public void FrameOut() => StartRoutine(FrameOutAnimation());

    /// <summary>
    /// The parts move out to the end before the base class goes on with its own frame-out.
    /// </summary>
    protected override Task? OnScreenFrameOut(ScreenParameter? parameter) =>
        Task.Empty().ContinueWith(FrameOutAnimation).ContinueWithTask(() => base.OnScreenFrameOut(parameter));

    private IEnumerator FrameOutAnimation()
    {
        // The first production leaves its waits in the tweens' delays, which would hold back the
        // way out as well. The unit's delay is replaced by SetTweenType below.
        HomeTopFirstProduction.DropDelays();
        HeadBannerCtrl.FirstProduction.DropDelays();
        SideButtons.PlayReverse();
        AvatarUnit.SetTweenType(HomeAvatarUnit.TweenType.DEFAULT);
        AvatarUnit.AvatarTween.PlayReverse();
        if (HeadBannerCtrl.IsActive)
        {
            HeadBannerCtrl.BannerTween.PlayReverse();
            HeadBannerCtrl.Stop();
        }
        MyroomUI.Header.IsActive = false;
        MyroomUI.Chat.SetActive(false, isAnimation: true);
        // A part that is hidden or has no movement does not count as moving, so it cannot keep the
        // screen from closing.
        while (SideButtons.IsMoving || AvatarUnit.AvatarTween.IsActiveAndEnabled || HeadBannerCtrl.BannerTween.IsActiveAndEnabled)
            yield return Wait.EndOfFrame;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        AtlasLoader.Release();
        HeadBannerCtrl.Release();
        AvatarUnit.Release();
        BgParticle.Release();
        BgTexture.Release();
        SideButtons.Release();
        return base.OnScreenInactive(parameter);
    }

    /// <summary>With nothing in front, the question whether to leave the game; else the window in front closes.</summary>
    protected override bool OnBackKey()
    {
        // If the target exists but cannot be touched, a window lies over it and is closed, unless
        // a change of screen is under way. If no target is set, the question about leaving opens
        // directly.
        if (HomeBackKeyCollisionTargetObj.Exists() && !CommonUI.CanCollidedObject(HomeBackKeyCollisionTargetObj))
            return !NavigationHelper.IsTransition() && NavigationHelper.CanGoBackWindow();
        AppQuitController.Instance.OpenAppQuitWindow();
        return false;
    }

    // The buttons

    [Callable] public void OnClickSideNewsButton() => StartRoutine(GoToInformation(""));
    [Callable] public void OnClickGiftButton() => Open<PresentScreen>(new PresentScreenParameter());
    [Callable] public void OnClickSideChallenge() => Open<ChallengeTopScreen>(new MyroomScreenParameter());
    [Callable] public void OnClickExchange() => Open<ExchangeTopScreen>(new ExchangeTopScreenParameter());

    private static void Open<T>(ScreenParameterBase parameter) where T : NavigationScreen
    {
        (parameter.isEnableFade, parameter.isEnableTips) = (true, false);
        // A second press during a change of screen does nothing.
        if (!NavigationHelper.IsTransition()) TransitScreen<T>(parameter);
    }

    /// <summary>Leaves for a menu that has no button in the footer. There is no history to go back by.</summary>
    public static void TransitScreen<T>(ScreenParameter? screenParam) where T : NavigationScreen
    {
        // Going to the screen that is already open would only reload it, so nothing happens, and
        // the footer keeps its button.
        if (NavigationHelper.CompareScreen<T>()) return;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        // Other screens can call this too, so only a home that is the current screen plays its way
        // out. It is started, not awaited, and runs while the next screen is called.
        if (NavigationHelper.GetCurrentScreen() is HomeTopScreen home) home.FrameOut();
        NavigationHelper.GoToScreenWithCleanCache<T>(screenParam);
    }

    [Callable]
    public void OnClickRescueRequest() => NavigationHelper.GoToWindow<RescueRequestListWindow>(
        new RescueRequestListWindowParameter { RescueRequestNotificationObject = SideButtons.RescueRequestIcon, disableBackKey = false });

    [Callable]
    public void OnClickEverydayGiftButton() =>
        TransitScreen<LuckyBoxHistoryScreen>(new MyroomScreenParameter { isEnableFade = true, isEnableTips = false });

    public static void GoToBigbattle() =>
        TransitScreen<BigBattleMenuTopScreen>(BigBattleMenuTopScreenParameter.Enter());

    /// <summary>Banners lead to a gacha, to the raids, or to a notice.</summary>
    public void OnClickTopBanner()
    {
        if (HeadBannerCtrl.BannerData is not { } banner) return;
        // transition_app chooses the goal and transition_id the place there: 3 with 12 opens the
        // notice "12", while 2 ignores the id. Any other value leads nowhere.
        if (banner.transition_app == 1) TransitScreen<GachaTopScreen>(GachaTopScreen.At(banner.transition_id));
        if (banner.transition_app == 2) GoToBigbattle();
        if (banner.transition_app == 3) StartRoutine(GoToInformation($"{banner.transition_id}"));
    }
}
