/*
 * Reads the progress in the player's initial tutorial row and sends him to the battle, the result,
 * the story, the name input or, for any other step, the home. Each visit runs the same way:
 * OnScreenActive picks the parameter, OnScreenFrameInEnd moves the row on if a step was just
 * passed, and PlayTutorial chooses the destination from the row. screenParam is shared by all of
 * these, and Leave stores it in UserData before the player goes on to the battle, the result or
 * the story.
 */
using ONYR.UI.Scenes.BigBattleResult;
using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Novel;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;
using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.UI.Scenes.Myroom;

public sealed class TutorialScreenParameter : MyroomScreenParameter
{
    /// <summary>The step before this screen was just passed.</summary>
    public bool isUpdateProgress { get; set; }
}

/// <summary>Shows nothing of its own: it leads a new player on to the step of the initial tutorial that comes next.</summary>
public sealed class TutorialScreen : MyroomScreenBase
{
    private TutorialScreenParameter screenParam = new();

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        IsEnableAutoUpMenuAnimation = false;
        // The parameter chosen here, not the one passed in, goes to the base screen too, so both
        // work from the same one.
        var used = UserData.GetUseScreenParameter(parameter, isUpdateCache: true);
        screenParam = used as TutorialScreenParameter ?? new();
        return base.OnScreenActive(used);
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter) =>
        LoadingWindow.Instance!.OpenAsync().ContinueWithTask(() => base.OnScreenFrameIn(parameter));

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        // Without a row there is no step to choose, so the player goes straight on to the finish.
        if (InitialTutorial.Row is not { } row) return TutorialFinishTask();
        var report = Task.Empty();
        // The "or" belongs to the pattern, so the flag is required for both steps. At any other
        // step the flag has no effect and nothing is reported.
        if (screenParam.isUpdateProgress && (Progress)row.progress_id is Progress.BATTLE_RESULT or Progress.NAME_REGISTERD)
        {
            row.progress_id++;
            report = InitialTutorial.UpdateProgress(row);
        }
        // The routine starts after the report has completed and reads the row as raised above:
        // coming from the name input, it sees the step after NAME_REGISTERD.
        return report.OnComplete(_ => StartRoutine(PlayTutorial(row)));
    }

    private IEnumerator PlayTutorial(UserTutorialData row)
    {
        // The switch below mostly starts new navigation, so the one that brought the player here
        // has to end first.
        yield return NavigationHelper.WaitSceneTransition();
        while (NavigationHelper.IsTransition()) yield return null;
        switch ((Progress)row.progress_id)
        {
            case Progress.BATTLE: yield return SingleBattleStartApi(); break;
            case Progress.BATTLE_RESULT: GoToResult(); break;
            case Progress.END_BATTLE_SCENARIO: PlayStory(); break;
            case Progress.NAME_INPUT: GoToNameInputScreen(); break;
            // The method itself is handed over, not a running task, so that a retry can start the
            // work afresh.
            default: yield return CreateRetryTask(TutorialFinishTask); break;
        }
    }

    private static int StageId => SoloRaidStart.GetStageMasterData(BigBattleMenuConst.AreaType.TUTORIAL).big_battle_stage_id;

    private Task SingleBattleStartApi() => new(SoloRaidStart.SingleBattleStartApi(StageId, () => Leave(isStepPassed: false)));

    private void GoToResult()
    {
        // The scene parameter below is empty; the stage is passed on through UserData and so must
        // be set before the scene changes.
        UserData.SelectBigBattleStageId = StageId;
        Leave(isStepPassed: false);
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_RESULT_SCENE, new BigBattleResultSceneParameter());
    }

    /// <summary>Leaves word for the next visit to this screen.</summary>
    private void Leave(bool isStepPassed)
    {
        // This changes the parameter in use and stores that same object, so a flag left over from
        // this visit can't move the row again.
        screenParam.isUpdateProgress = isStepPassed;
        UserData.CacheScreenParam = screenParam;
    }

    /// <summary>The story ends where the player is asked for a name, and tells the server so.</summary>
    private void PlayStory()
    {
        Leave(isStepPassed: true);
        NavigationHelper.GoToScene(SceneType.NOVEL_SCENE, new NovelSceneParameter
        {
            bookName = ImageResourceSetting.Tutorial.GetTutorialStoryName(TutorialConst.END_BATTLE_SCENARIO_ID),
            storyType = StoryType.OTHER,
            goBackScreenType = typeof(TutorialNameInputScreen),
            isResetSceneHistories = false,
        });
    }

    private static void GoToNameInputScreen() =>
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE,
            new MyroomSceneParameter { isSafeParge = true, bootScreenType = typeof(TutorialNameInputScreen) });

    /// <summary>Fetches what the rest of the game needs, and opens the home.</summary>
    private Task TutorialFinishTask() => CommonManager.Instance.InitializeTutorialAfterAsync(RetryCpkDownloadError).ContinueWithTask(() =>
    {
        NavigationHelper.GoToScreen<HomeTopScreen>(new MyroomScreenParameter { isEnableFade = true, isPushHistory = false });
        return null;
    });

    /// <summary>The step is taken again, without another report of progress.</summary>
    private IEnumerator RetryCpkDownloadError()
    {
        // OnScreenFrameInEnd decides by screenParam, not by its argument. With the flag still set,
        // a row at one of the two steps would be raised a second time.
        screenParam.isUpdateProgress = false;
        yield return OnScreenFrameInEnd(screenParam);
    }
}
