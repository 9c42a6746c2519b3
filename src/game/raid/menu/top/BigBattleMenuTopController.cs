/*
 * Steers the raid menu between wheel, stages and deck. SetupTask loads the backdrop, takes the
 * parameter and runs InitScreenStateAsync, which builds the wheel and may go straight to an area's
 * stages. Otherwise a choice on the wheel reaches OnSelectArea, which leads to the random match
 * deck, to an unseen first story or to SelectAreaAsync. OnSelectStage then goes on to a deck, and
 * ReturnAreaSelectAsync goes back to the wheel. currentState and currentAreaId hold the position,
 * while UserData carries the chosen area and stage.
 */
using ONYR.UI.Scenes.Novel;
using static ONYR.Data.Const.BigBattleMenuConst;
using Area = ONYR.Data.WebAPI.BigBattleMenu.Response.TopResponseData.UserBigBattleAreaData;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>Leads through the raid menu: from the wheel of areas to an area's stages, and on to the deck.</summary>
public sealed class BigBattleMenuTopController : ComponentBase
{
    /// <summary>
    /// Stands at the front of the wheel without being in UserData.BigBattleAreaList, so the wheel
    /// has one entry even when there are no areas.
    /// </summary>
    private readonly Area randomMatchAreaData = new() { big_battle_area_id = RANDOM_MATCH_ID };
    private int currentAreaId;
    private ScreenState currentState;
    /// <summary>
    /// When this is set, InitScreenStateAsync has not opened the stages and leaves the next step to
    /// PlayPendingStory.
    /// </summary>
    private MasterBigBattleStoryData? pendingStory;

    [Authored] private RaidBackdrop Backdrop { get; set; } = null!;
    [Authored] private BigBattleMenuAreaSelectScrollView AreaSelectScrollView { get; set; } = null!;
    [Authored] private BigBattleAreaStatusDisplay AreaStatusDisplay { get; set; } = null!;
    [Authored] private BigBattleMenuStageSelectScrollView StageSelectScrollView { get; set; } = null!;
    [Authored] private BigBattleMenuStoryInfoController StoryInfoController { get; set; } = null!;
    [Authored] private BigBattleMenuTopProduction TopProduction { get; set; } = null!;
    [Authored] private ScreenActivateAnimation ActivateAnimation { get; set; } = null!;

    public bool IsActiveStageSelectScrollView => StageSelectScrollView.IsActive;

    public Task SetupTask(BigBattleMenuTopScreenParameter parameter) => new Task(Backdrop.LoadAsync()).ContinueWith(() =>
    {
        (currentState, currentAreaId) = (parameter.screenInitState, parameter.areaId);
        if (!parameter.isPlayActivateAnimation) ActivateAnimation.ForceEndAnimation();
        return InitScreenStateAsync(parameter.isPlayStory);
    });

    public void Release()
    {
        Backdrop.Release();
        AreaStatusDisplay.Release();
        AreaSelectScrollView.ReleaseList();
        StageSelectScrollView.ReleaseList();
        currentState = ScreenState.AREA_SELECT;
        MyroomUI.Instance.SetScreenTitleName(AREA_SELECT_TITLE_TEXT);
    }

    public IEnumerator InitScreenStateAsync(bool isPlayStory)
    {
        var areas = UserData.BigBattleAreaList;
        if (currentAreaId == 0) currentAreaId = UserData.SelectMasterBigBattleAreaData?.big_battle_area_id ?? 0;
        // Stages open if the parameter asked for a state other than the wheel, or if TellStory has
        // set the flag. The flag is cleared right after, so it works for one opening.
        var opensStages = areas.Count > 0 && (currentState != ScreenState.AREA_SELECT || UserData.isAutoPlayBigBattleSelectAnimation);
        UserData.isAutoPlayBigBattleSelectAnimation = StageSelectScrollView.IsActive = false;
        (AreaSelectScrollView.OnSelectAreaAction, AreaSelectScrollView.OnCenterAreaAction) = (OnSelectArea, OnCenterAreaBanner);
        StageSelectScrollView.OnSelectStageAction = OnSelectStage;
        TopProduction.InitializeProduction();

        // An id that is not in the list gives -1 and so place 0. With areas 11, 12, 13 and id 12,
        // place is 1 and the area stays 12; with id 99 the first area, 11, is taken.
        var place = opensStages ? Math.Max(0, areas.FindIndex(area => area.big_battle_area_id == currentAreaId)) : 0;
        if (opensStages) currentAreaId = areas[place].big_battle_area_id;
        else currentState = ScreenState.AREA_SELECT;
        // The callbacks and currentAreaId must be set by now: CreateList ends with a jump to entry
        // 0 that already calls OnCenterAreaBanner, which in the stage state shows currentAreaId
        // instead of the random match.
        AreaSelectScrollView.CreateList([randomMatchAreaData, .. areas]);
        // The offset steps over the random match entry at the front; without areas, that entry is
        // the one shown.
        AreaSelectScrollView.JumpTo(areas.Count > 0 ? place + AREA_LIST_OFFSET : 0);
        if (!opensStages) yield break;

        // No row was tapped on this path, so the chosen area has to be stored here for
        // SelectAreaAsync and the stage list.
        UserData.SelectMasterBigBattleAreaData = MasterData.BigBattleArea.Get(currentAreaId);
        pendingStory = isPlayStory && currentState == ScreenState.STAGE_SELECT ? UnseenFirstStory(currentAreaId) : null;
        if (pendingStory is null) yield return SelectAreaAsync(isAtOnce: true);
    }

    /// <summary>An area that was opened at once tells its first story when the screen has come in. False when there is none.</summary>
    public bool PlayPendingStory()
    {
        if (pendingStory is not { } story) return false;
        pendingStory = null;
        StartRoutine(PlayBigBattleStory(story));
        return true;
    }

    public void OnSelectArea()
    {
        var chosen = UserData.SelectMasterBigBattleAreaData!.big_battle_area_id;
        if (chosen == RANDOM_MATCH_ID)
        {
            GoToDeck(ScreenState.AREA_SELECT, new() { areaId = RANDOM_MATCH_ID, isEnableFade = true, isRandomMatch = true });
            return;
        }
        currentAreaId = chosen;
        // An unseen story takes the place of opening the stages; these open when the story returns
        // to the menu.
        StartRoutine(UnseenFirstStory(chosen) is { } story ? PlayBigBattleStory(story) : SelectAreaAsync(isAtOnce: false));
    }

    /// <summary>The large picture shows the area in the middle of the wheel, and leads there too.</summary>
    [Callable]
    public void OnClickAreaPicture()
    {
        if (currentState == ScreenState.AREA_SELECT) AreaSelectScrollView.ChooseCentred(AreaStatusDisplay.AreaId);
    }

    /// <summary>
    /// While stages are shown, a report from the wheel must not change the picture, so the given id
    /// is ignored.
    /// </summary>
    public void OnCenterAreaBanner(int areaId) =>
        AreaStatusDisplay.LoadTexture(currentState == ScreenState.STAGE_SELECT ? currentAreaId : areaId);

    public IEnumerator? GetStageListApiTask() => RaidLists.FetchStages(currentAreaId);

    public IEnumerator SelectAreaAsync(bool isAtOnce)
    {
        using var block = CommonUI.BlockInput();
        yield return Wait.For(GetStageListApiTask());
        // CreateList indexes this entry, so the routine stops if there is none after the fetch.
        if (!UserData.BigBattleStageDict.ContainsKey(currentAreaId)) yield break;
        var type = UserData.SelectMasterBigBattleAreaData!.type;
        currentState = ScreenState.STAGE_SELECT;
        OnCenterAreaBanner(currentAreaId);
        (StageSelectScrollView.IsActive, StageSelectScrollView.BigBattleAreaType) = (true, type);
        StageSelectScrollView.CreateList();
        // This has to run before TopProduction, whose ShowPanel chooses between the story panel
        // and the special panel by the episode count set here.
        if (type != (int)AreaType.TRAINING) StoryInfoController.Setup(RaidLists.Area(currentAreaId));
        if (isAtOnce) TopProduction.ShowStages(type);
        else yield return TopProduction.PlayAnimation(type);
    }

    public void OnSelectStage(int stageId)
    {
        currentState = ScreenState.DECK_SELECT;
        UserData.SelectMasterBigBattleStageData = MasterData.BigBattleStage.Get(stageId);
        var parameter = new BigBattleDeckScreenParameter { areaId = currentAreaId, stageId = stageId, isEnableFade = true };
        if (UserData.SelectMasterBigBattleAreaData!.type != (int)AreaType.TRAINING)
        {
            GoToDeck(ScreenState.STAGE_SELECT, parameter);
            return;
        }
        (parameter.tipsDisplayCategory, parameter.disableBackKey) = (TipsDisplayCategory.TRANING_BATTLE, false);
        NavigationHelper.GoToScreen<BigBattleTrainingDeckScreen>(parameter);
    }

    [Callable] public void OnClickReturnButton() => StartRoutine(ReturnAreaSelectAsync());

    [Callable]
    public void OnClickExchangeButton()
    {
        if (NavigationHelper.IsTransition()) return;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        NavigationHelper.GoToScreen<ExchangeTopScreen>(new ExchangeTopScreenParameter
        {
            isEnableFade = true,
            isEnableTips = false,
            backScreenType = typeof(BigBattleMenuTopScreen),
            backScreenParam = new BigBattleMenuTopScreenParameter
            {
                isPlayStory = false,
                isPlayActivateAnimation = false,
                isPushHistory = false,
            },
            isClearScreenHistory = true,
        });
    }

    public IEnumerator ReturnAreaSelectAsync()
    {
        currentState = ScreenState.AREA_SELECT;
        using (CommonUI.BlockInput()) yield return TopProduction.ReverseAnimation();
        // Done after the animation, since the banners are still needed while they slide out.
        StageSelectScrollView.ReleaseList();
        StageSelectScrollView.IsActive = false;
    }

    /// <summary>The story comes back to this screen, which then opens the area by itself.</summary>
    public Task PlayBigBattleStory(MasterBigBattleStoryData story) => new(TellStory(story));

    /// <summary>
    /// An area counts as seen once it is in BigBattleStoryAreaList. TellStory adds it there, so the
    /// next choice of that area goes to the stages. A list that is null counts as nothing seen.
    /// </summary>
    private static MasterBigBattleStoryData? UnseenFirstStory(int areaId) =>
        UserData.BigBattleStoryAreaList?.Exists(area => area.big_battle_area_id == areaId) == true ? null
            : MasterData.GetBigBattleFirstStoryData(areaId);

    private static void GoToDeck(ScreenState comingBack, BigBattleDeckScreenParameter parameter)
    {
        // The way back is stored on the menu while it is still the current screen, before the deck
        // replaces it.
        if (NavigationHelper.GetCurrentScreen() is NavigationScreen menu)
            menu.GoBackParameter = BigBattleMenuTopScreenParameter.Back(comingBack);
        NavigationHelper.GoToScreen<BigBattleDeckScreen>(parameter);
    }

    private static IEnumerator TellStory(MasterBigBattleStoryData story)
    {
        const int Type = (int)BigBattleMenuConst.StoryType.BIG_BATTLE_STORY;
        var (id, areaId) = (story.big_battle_story_id, story.big_battle_area_id);
        var report = StoryApiClient.PlayStory(new() { story_id = id, story_type = Type });
        using (CommonUI.BlockInput()) yield return report;
        // A failed report leaves before anything is stored, so the area still counts as unseen and
        // the story can start again.
        if (!report.Succeeded) yield break;

        UserData.StoryTransitionParameter = new()
        {
            StoryRewardData = MasterData.StoryReward.Values.FirstOrDefault(row => row.story_id == id && row.story_type == Type),
        };
        (UserData.BigBattleStoryAreaList ??= []).Add(new()
        {
            big_battle_area_id = areaId,
            read_flag = true,
            big_battle_story_list = [new() { big_battle_story_id = id, read_flag = true }],
        });
        UserData.CacheScreenParam = BigBattleMenuTopScreenParameter.Stages(areaId);
        // InitScreenStateAsync opens stages only with areas in this list, so it must be filled
        // again before the menu is set up; the flag below then makes it open the area.
        UserData.BigBattleAreaList.Clear();
        UserData.isAutoPlayBigBattleSelectAnimation = true;
        NavigationHelper.GoToScene(SceneType.NOVEL_SCENE, new NovelSceneParameter
        {
            isResetSceneHistories = false,
            isClearScreenStack = false,
            goBackScreenType = typeof(BigBattleMenuTopScreen),
            storyId = id,
            storyType = Novel.StoryType.BIG_BATTLE,
            bookName = ImageResourceSetting.Other.Story.GetBigBattleStoryName(id),
        });
    }
}
