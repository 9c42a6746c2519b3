/*
 * Leads the player through one login bonus. Setup takes a bonus off the list, works out the day,
 * fills the sheet and starts the loads, so it has to come before WaitIconLoading and
 * AnimationPlay. After that three fields carry the state: today, pageCount for the line on show,
 * and serifList for the lines still to come. Each press of the arrow raises pageCount, takes a
 * line from the queue and has the sheet drawn again. Once the queue is empty the OK button
 * appears, and it hands the rest of the list to the next window.
 */
using static ONYR.UI.Scenes.Myroom.LoginBonus.Const.LoginBonusConst;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>
/// Shows one login bonus: the guide speaks line by line, today's reward gets its stamp, and OK passes on to the next bonus.
/// </summary>
public sealed class LoginBonusController : ComponentBase
{
    /// <summary>Seconds after which a sheet shows without the pictures that haven't come.</summary>
    private const float MostIconWait = 10;

    /// <summary>
    /// The lines after the one on show. An empty queue means that the last line is up, which
    /// decides the buttons, the tap area and the number of hops.
    /// </summary>
    private readonly Queue<string> serifList = [];
    /// <summary>
    /// Bonuses still to be shown. Setup keeps the very list it is given and removes the first entry
    /// from it, so the holder of that list sees it shrink.
    /// </summary>
    private List<MasterLoginBonusData> dispLoginBonusList = [];
    private Action? onFinish;
    private LoginBonusType loginBonusType;
    private int pageCount = 1, today;
    /// <summary>
    /// The last voice started, so that the next call can stop it. Empty before the first.
    /// </summary>
    private string voiceDataName = "";

    [Authored] public SceneObject BaseObject { get; set; } = null!;
    [Authored] private LoginBonusAnimation LoginBonusAnimation { get; set; } = null!;
    [Authored] private LoginBonusSheetView SheetView { get; set; } = null!;
    [Authored] private TextureLoader HeaderTextureLoader { get; set; } = null!;
    [Authored] private TextureLoader Avatar1TextureLoader { get; set; } = null!;

    /// <summary>Covers the screen while there is a further line.</summary>
    [Authored] private SceneObject TapAreaObject { get; set; } = null!;
    [Authored] private Label SerifLabel { get; set; } = null!;
    [Authored] private SceneObject SerifArrowButton { get; set; } = null!;
    [Authored] private SceneObject OKButton { get; set; } = null!;

    public CutInState CutInPlayState { get; set; }

    /// <summary>Another bonus follows; known from OK on.</summary>
    public bool HasNext { get; set; }

    /// <summary>False once a new day or a maintenance has closed the window, which may still be on its way in.</summary>
    public bool IsShown => BaseObject.ActiveInHierarchy;

    // The cut-in of a special day

    /// <summary>Whether the day has a cut-in. If so, it begins to load.</summary>
    public bool IsCutInRange()
    {
        // An empty time sets no limit: no comparison with it holds.
        var row = MasterData.LoginBonusBeforeAnimation.Values.FirstOrDefault(each =>
            !(Clock.Now < TableTime.Read(each.start_time)) && !(Clock.Now >= TableTime.Read(each.end_time)));
        // Started here, so that the cut-in can load while the screen fades in.
        if (row is not null) LoginBonusAnimation.CutInSetup(row.asset_name);
        return row is not null;
    }

    /// <summary>Ends in the dark, when the cut-in is over.</summary>
    public Task CutInSetup() => new(PlayCutIn());

    /// <summary>A cut-in that didn't load is passed over.</summary>
    private IEnumerator PlayCutIn()
    {
        var hasCutIn = IsCutInRange();
        TapAreaObject.SetActive(false);
        LoginBonusAnimation.CutInBg.SetActive(true);
        yield return CommonUI.PlayFadeInAsync(hasCutIn ? FADE_IN_OPEN_SECONDS : FADE_IN_NOT_CUTIN_SECONDS);
        // IsCutIn is set inside this wait, so it may only be read afterwards.
        if (hasCutIn) yield return LoginBonusAnimation.CutInPlay();
        if (LoginBonusAnimation.IsCutIn)
        {
            CutInPlayState = CutInState.PLAYING;
            yield return Wait.Seconds(WAIT_FADE_OUT_CUTIN_SECONDS);
        }

        // Goes by what really played, not by the table: a cut-in that failed to load gets the
        // short fade of 0.1 seconds instead of 1.
        yield return CommonUI.PlayFadeOutAsync(LoginBonusAnimation.IsCutIn ? FADE_OUT_OPEN_SECONDS : FADE_OUT_NOT_CUTIN_SECONDS);
        // Taken away only when the screen is dark, so that the change isn't seen.
        LoginBonusAnimation.CutInBg.SetActive(false);
    }

    // The sheet

    /// <summary>Shows the first bonus of the list, and takes it off the list. Without a list it asks what was granted today.</summary>
    public Task Setup(List<MasterLoginBonusData>? dispLoginBonusDataList, Action? onFinish)
    {
        (this.onFinish, pageCount) = (onFinish, (int)PageCount.PAGE_1);
        TapAreaObject.SetActive(false);
        // An empty list counts like none. What is left from an earlier call comes next, and only
        // when that is used up is the granted list fetched.
        if (dispLoginBonusDataList is { Count: > 0 }) dispLoginBonusList = dispLoginBonusDataList;
        else if (dispLoginBonusList.Count == 0) dispLoginBonusList = LoginBonusWindowParameter.Granted();
        if (dispLoginBonusList is not [var bonus, ..]) return Task.Empty();
        dispLoginBonusList.RemoveAt(0);
        (loginBonusType, CutInPlayState) = ((LoginBonusType)bonus.type, CutInState.ALREADY_PLAY);
        var granted =
            UserData.GetHomeDataResponseData?.login_bonus_list?.FirstOrDefault(each => each.login_bonus_id == bonus.login_bonus_id);
        // The number of times granted is the day on the sheet. Without an entry for this bonus it
        // counts as day 1.
        today = granted?.times ?? (int)LoginBonusDay.MIN_DAY;

        var look = MasterData.LoginBonusEffectSetting[bonus.login_bonus_effect_setting_id];
        HeaderTextureLoader.Show(ImageResourceSetting.Home.LoginBonusHeaderTextureABName(look.header_title_image_id));
        Avatar1TextureLoader.Show(
            ImageResourceSetting.Unit.GetUnitLargeTextureName(look.navigate_character_id, look.navigate_character_face_id));
        // The order matters: the lines are chosen by today, ShowSheet needs to know how many are
        // left, and it can only fill icons that SheetView.Setup has made.
        CreateSerifAdd(bonus.login_bonus_id);
        // A touch on an icon does the same as the arrow.
        SheetView.Setup(bonus.login_bonus_id, look, today, OnClickArrowButton);
        ShowSheet();
        LoginBonusAnimation.BackgroundSetup(look.background_asset_name);
        LoginBonusAnimation.HeaderSetup(look.header_title_image_id);
        LoginBonusAnimation.HeaderAvatarSetup(look.header_character_id, look.header_character_face_id);
        return Task.Empty();
    }

    /// <summary>Adds the guide's words. When a day has several rows, the last one counts.</summary>
    private void CreateSerifAdd(int bonusId)
    {
        // Both ends belong to the range: a row from 1 to 3 serves days 1, 2 and 3.
        var text = MasterData.LoginBonusTimes.Values
            .LastOrDefault(row =>
                row.login_bonus_id == bonusId && row.min_times <= today && today <= row.max_times)?.navigate_character_text;
        serifList.Clear();
        // "A|B|C" gives three lines, and "A||B" gives two, as empty parts are dropped. Without a
        // row for the day the queue stays empty.
        foreach (var line in (text ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries)) serifList.Enqueue(line);
        CreateSerif();
    }

    private void CreateSerif()
    {
        // The line is taken out first, so the two buttons below go by what remains. Of three
        // lines, two are left and the arrow shows; after the third the OK button does. Without any
        // text the label is blank and OK shows at once.
        SerifLabel.SetText(serifList.TryDequeue(out var line) ? line : "", SERIF_TEXT_COLOR);
        SerifArrowButton.SetActive(serifList.Count > 0);
        OKButton.SetActive(serifList.Count == 0);
    }

    /// <summary>A day with a single line has its stamp from the start.</summary>
    private void ShowSheet()
    {
        // Must follow CreateSerif. With three lines, page 1 has two left and no stamp, and page 2
        // has it. With one line, page 1 has none left and is stamped already.
        var isStamped = pageCount > (int)PageCount.PAGE_1 || serifList.Count == 0;
        // Null when the day to frame isn't on this sheet, as with day 8 once day 7 is stamped. No
        // icon then gets the glow.
        if (SheetView.Show(pageCount, isStamped, serifList.Count) is not LoginBonusRewardItemController framed) return;
        LoginBonusAnimation.SetupGlowFrameAnimation(framed);
        LoginBonusAnimation.ThumTweenScale = framed.GetComponent<TweenScale>();
    }

    public IEnumerator WaitIconLoading()
    {
        // Unscaled time, so that the limit also holds while the game's time is slowed or halted.
        var end = Clock.UnscaledTime + MostIconWait;
        while (!SheetView.IsLoaded && Clock.UnscaledTime < end) yield return null;
    }

    public IEnumerator AnimationPlay()
    {
        // Not waited for: each piece starts by itself when the loads are done.
        LoginBonusAnimation.BackgroundPlayAsync();
        LoginBonusAnimation.HeaderAvatarPlayAsync();
        yield return Wait.Seconds(WAIT_HEADER_AVATAR_SECONDS);
        // The window may have been closed during the wait.
        if (!IsShown) yield break;
        LoginBonusAnimation.HeaderPlayAsync();
        LoginBonusAnimation.FirstAvatarPlay();
        // Must come after FirstAvatarPlay. The balloon waits only while the guide's tween is
        // active, and would otherwise open too early.
        LoginBonusAnimation.BalloonPlayAsync();
        LoginBonusAnimation.ArrowDownPlay();
        StartRoutine(ThumPlayWait());
    }

    public IEnumerator ThumPlayWait()
    {
        // No tap may pass to the next line before the balloon is up. From the second line on it is
        // up already, and the wait ends at once.
        TapAreaObject.SetActive(false);
        while (!LoginBonusAnimation.BalloonParent.ActiveSelf) yield return Wait.EndOfFrame;
        TapAreaObject.SetActive(serifList.Count > 0);
        LoginBonusAnimation.ThumPlayAsync(pageCount, today);
    }

    public void PlayNavigateCharacterVoice()
    {
        if (voiceDataName.Length > 0) OnyrSound.Instance.StopVoice(voiceDataName);
        voiceDataName = SoundResourceSetting.VOICE.GetHomeVoiceDataName(VoiceCategory.NAVI_VOICE_CHARACTER_ID, loginBonusType switch
        {
            LoginBonusType.NORMAL => VoiceCategory.SecondCategory.LOGIN_BONUS,
            LoginBonusType.COMEBACK => VoiceCategory.SecondCategory.COMEBACK_LOGIN_BONUS,
            LoginBonusType.BEGINNER => VoiceCategory.SecondCategory.BEGINNER_LOGIN_BONUS,
            LoginBonusType.SPECIAL => VoiceCategory.SecondCategory.SPECIAL_LOGIN_BONUS,
            _ => "",
        });
        OnyrSound.Instance.PlayVoice(voiceDataName);
    }

    [Callable]
    public void OnClickArrowButton()
    {
        // Icons call this too, even when the arrow is hidden, so both conditions are checked here.
        if (serifList.Count == 0 || !LoginBonusAnimation.BalloonParent.ActiveSelf) return;
        pageCount++;
        LoginBonusAnimation.AvatarDefault();
        // The old icon has to give up its pulse and glow before ShowSheet frames the next, because
        // the glow isn't moved while one is held.
        LoginBonusAnimation.ThumEmpty();
        LoginBonusAnimation.FrameRelease();
        CreateSerif();
        // Checked after CreateSerif: the last line gets two hops, each earlier one a single hop.
        if (serifList.Count == 0) LoginBonusAnimation.AvatarTwoPlayAsync();
        else LoginBonusAnimation.AvatarOnePlay();
        ShowSheet();
        StartRoutine(ThumPlayWait());
    }

    [Callable]
    public void OnClickOKButton()
    {
        // Keeps a second press from starting the hand-over twice.
        if (NavigationHelper.IsTransition() || CommonUI.IsInputBlocked) return;
        TapAreaObject.SetActive(false);
        OKButton.SetActive(false);
        HasNext = dispLoginBonusList.Count > 0;
        // Run by CommonUI, because the hand-over closes this window and has to go on after that.
        CommonUI.Instance.StartRoutine(PassOn(new()
        {
            dispLoginBonusList = dispLoginBonusList,
            cutInPlayState = CutInPlayState,
            dispWindow = GetComponent<WindowBase>(),
            onFinish = onFinish,
        }));
    }

    private static IEnumerator PassOn(LoginBonusWindowParameter run)
    {
        using var block = CommonUI.BlockInput();

        // Closing changes the parameter that it is given.
        var closing = new LoginBonusWindowParameter();
        // There are three ways on. With an empty list the between window opens on top, then closes
        // this window and itself. A long bonus replaces this window directly. Any other goes
        // through the between window, which opens the window for it.
        yield return run.dispLoginBonusList is not [var next, ..] ? new Task(Dialogs.OpenAsync<LoginBonusBetweenWindow>(run))
            : LoginBonusBetweenWindow.GetLoginBonusEffectType(next) == LoginBonusEffectType.MULTI_PAGE_WITH_PROGRESS
                ? NavigationHelper.ChangeWindowAsync<LongLoginBonusWindow>(closing, run)
                : NavigationHelper.ChangeWindowAsync<LoginBonusBetweenWindow>(closing, run);
    }

    public void Stop()
    {
        // Ends the moving parts. The pictures and icons are given up separately, in Release.
        LoginBonusAnimation.CutInRelease();
        LoginBonusAnimation.BackgroundRelease();
        LoginBonusAnimation.HeaderAvatarRelease();
        LoginBonusAnimation.HeaderRelease();
        LoginBonusAnimation.FrameRelease();
        LoginBonusAnimation.BalloonStop();
    }

    public void Release()
    {
        WantedPicture.Release(HeaderTextureLoader);
        WantedPicture.Release(Avatar1TextureLoader);
        SheetView.Release();
    }
}
