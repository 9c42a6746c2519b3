/*
 * Takes a player from the title to the first battle, an interrupted raid or the home, depending on
 * the tutorial progress. OnScreenFrameIn starts Steps, which loads the tutorial list, asks for
 * agreement and plays the opening where needed, runs the downloads, and then leaves by one of
 * several exits. The progress in UserData.TutorialList is the shared state: SetProgress changes it
 * on the way and later steps branch on the new value, so their order matters. A retry runs Steps
 * again from the start.
 */
using ONYR.UI.Scenes.Myroom.Home;
using Plovak.Brova.Client.AssetBundle;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;
using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.UI.FirstLoading;

/// <summary>Gives players what they need before they can play: the terms, the opening, the game's contents and their own data.</summary>
public sealed class AppFirstLoadingScreen : ScreenBase
{
    private const float FadeTime = ScreenFader.FADE_DEFAULT_VALUE;

    [Authored] public MoviePlayerObject MoviePlayerObj { get; set; } = null!;

    /// <summary>The steps before change it, so that it is looked up anew each time.</summary>
    private static UserTutorialData Tutorial =>
        UserData.TutorialList?.Find(tutorial => tutorial.tutorial_id == TutorialConst.INITIAL_TUTORIAL_ID)
        ?? throw new GeneralException(StatusCode.NOT_FOUND, ErrorHandleType.COMMON, "");

    protected override Task? OnScreenActive(ScreenParameter? parameter) => null;
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        StartRoutine(CreateUpdateTask());
        return null;
    }

    /// <summary>
    /// Builds a new Steps iterator for each run, because one that has already run can't be started
    /// over.
    /// </summary>
    private Task CreateUpdateTask() => new Task(Steps()).TellFailure();

    /// <summary>All of it again, when the player wants it after a failed download.</summary>
    private IEnumerator RetryTaskFunc() => CreateUpdateTask();

    private IEnumerator Steps()
    {
        // Has to come first, as everything below reads Tutorial. A missing list becomes an empty
        // one, and the lookup then throws NOT_FOUND.
        yield return TutorialApiClient.GetTutorialList(answer => UserData.TutorialList = [.. answer.tutorial_list ?? []]);
        if (Tutorial is { progress_id: (int)Progress.AGREEMENT, tutorial_play_flag: true })
        {
            var isAgreed = false;
            yield return OpenAgreementAsync(agreed => isAgreed = agreed);
            if (!isAgreed)
            {
                // Nothing has been saved at this point: the progress is still AGREEMENT, so a
                // refusal doesn't count as a finished step.
                NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableLoading = false });
                yield break;
            }
        }

        if (Tutorial.progress_id >= (int)Progress.HOME) MyroomScene.Expect();
        // Includes players who agreed a moment ago, because SetProgress has already moved their
        // entry from AGREEMENT to OPENING.
        var isPlayOpening = Tutorial.progress_id == (int)Progress.OPENING;
        // A retry after a failed download comes through here with the progress still at OPENING;
        // IsMoviePlayed keeps the movie from running a second time.
        if (isPlayOpening && !UserData.IsMoviePlayed) yield return PlayOpening();

        var windowType = isPlayOpening ? ContentsDownloadWindowType.FIRST_SCINARIO : ContentsDownloadWindowType.UNIT_INTRODUCTION;
        yield return CommonManager.Instance.InitializeTutorialBeforeAsync(RetryTaskFunc, windowType).OrFail();
        if (Tutorial.progress_id >= (int)Progress.HOME) NextPictures.Expect(HomeAvatarUnit.Packages());
        // The release leaves what fades to itself, so the music doesn't break off and nothing waits for it.
        OnyrSound.Instance.StopBGM();
        yield return OnyrSound.Instance.UnbindAllBGM();
        // Saved only after the downloads, so a failure before this leaves the player at OPENING
        // and a retry takes the same path. The change to BATTLE also leads into the battle branch
        // below.
        if (isPlayOpening) yield return SetProgress(Progress.BATTLE);

        var hasEnded = Tutorial.progress_id >= (int)Progress.HOME;
        if (hasEnded)
        {
            yield return CommonManager.Instance.InitializeTutorialAfterAsync(RetryTaskFunc).OrFail();
            CheckJoinRoomResponseData? raid = null;
            yield return BigBattleMatchingApiClient.CheckJoinRoom(answer => raid = answer);
            // An interrupted raid takes precedence over the home: its screen gets the server's
            // answer, and the routine ends before the scene change below.
            if (IsInterrupted(raid))
            {
                yield return LoadingWindow.Instance!.CloseAsync().OrFail();
                NavigationHelper.GoToScreen<BigBattleInterruptionScreen>(
                    new BigBattleInterruptionScreenParameter { apiResponseData = raid!, isEnableFade = true });
                yield break;
            }
        }
        // Reached right after the opening as well as by players who come back with this progress.
        // The battle start replaces the way home, hence the break.
        if (Tutorial.progress_id == (int)Progress.BATTLE)
        {
            yield return SoloRaidStart.SingleBattleStartApi(
                SoloRaidStart.GetStageMasterData(BigBattleMenuConst.AreaType.TUTORIAL).big_battle_stage_id);
            yield break;
        }
        // One loading window covers the way from here to the home or the story.
        var tips = new LoadingWindowParameter { tipsDisplayCategory = TipsDisplayCategory.TITLE_TO_HOME };
        yield return LoadingWindow.Instance!.OpenAsync(tips).OrFail();
        // Loading is switched off for this change because the window is already open; the scene
        // gets the same tips through myroomLoadingParam.
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE,
            new MyroomSceneParameter { isSafeParge = true, isEnableLoading = false, myroomLoadingParam = tips });
    }

    /// <summary>
    /// The "or" joins two patterns, so the maintenance check applies to both: a joined room or the
    /// error code counts only while there is no maintenance data for big battles. A null answer
    /// matches neither pattern, which is why Steps may use raid! after a true result.
    /// </summary>
    private static bool IsInterrupted(CheckJoinRoomResponseData? raid) =>
        raid is { join_flag: true } or { ReturnCode: BigBattleMatchingApiClient.CHECK_JOIN_ROOM_ERROR_CODE }
        && MaintenanceInformation.Instance.GetMaintenanceData(MaintenanceType.BIG_BATTLE) is null;

    /// <summary>Players go back and forth between the question and the full text until they answer.</summary>
    private static IEnumerator OpenAgreementAsync(Action<bool> answered)
    {
        // In this order the loading window's picture stays, and nothing black comes between.
        yield return CommonUI.PlayFadeInAsync(FadeTime);
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        // Null means that there is no answer yet, and the loop below waits frame by frame. NONE
        // ends the wait too and counts as not agreed.
        var result = default(AgreementTopWindow.ButtonActionResult?);
        OpenConfirmAgreement();
        while (result is null) yield return null;
        var isAgreed = result == AgreementTopWindow.ButtonActionResult.AGREE;
        // Saved before answered is called, so Steps already finds OPENING when it goes on.
        if (isAgreed) yield return SetProgress(Progress.OPENING);
        yield return CommonUI.PlayFadeOutAsync(FadeTime);
        answered(isAgreed);

        void OpenConfirmAgreement() =>
            NavigationHelper.GoToWindow<AgreementTopWindow>(new AgreementTopWindowParameter { ButtonAction = OnCloseConfirmAgreement });

        void OnCloseConfirmAgreement(AgreementTopWindow.ButtonActionResult chosen)
        {
            // DETAIL leaves result null, so the wait continues. The detail window calls
            // OpenConfirmAgreement when it closes, which brings the question back.
            if (chosen != AgreementTopWindow.ButtonActionResult.DETAIL) result = chosen;
            else NavigationHelper.GoToWindow<AgreementDetailWindow>(
                new AgreementDetailWindowParameter { ButtonAction = OpenConfirmAgreement });
        }
    }

    private IEnumerator PlayOpening()
    {
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        OnyrSound.Instance.StopBGM();
        AppDataUpdateWindow.Instance!.Pause();
        yield return MoviePlayerObj.SetupAsync(ResourceSetting.Movie.GetOpeningMovieName(), () =>
            OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Title()));
        // The downloads that follow have fades of their own.
        MoviePlayerObj.IsPlayFade = false;
        yield return CommonUI.PlayFadeInAsync(FadeTime);
        MoviePlayerObj.PlayMovie();
        // Set as soon as the movie starts, not after the wait, so a movie that doesn't reach its
        // end still counts as played.
        UserData.IsMoviePlayed = true;
        yield return MoviePlayerObj.WaitPlayMovie();
    }

    private static IEnumerator SetProgress(Progress progress)
    {
        // There is no yield in this method, so the local progress changes at the call itself,
        // before the returned request runs. Turning it into an iterator would delay the change
        // until the routine is started.
        Tutorial.progress_id = (int)progress;
        return TutorialApiClient.SetTutorialProgress(new() { tutorial_id = Tutorial.tutorial_id, progress_id = (int)progress });
    }
}
