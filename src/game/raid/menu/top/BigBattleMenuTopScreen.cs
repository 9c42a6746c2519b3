/*
 * Opens the raid menu and hands the player's choices to its controller. Open() reaches the screen
 * from inside the home scene or from another scene. On activation the screen settles its
 * parameter, fetches areas and stories, and only then sets up the controller. Once the frame-in
 * ends, a waiting episode reward is shown and a pending story may play. Leaving releases the
 * controller.
 */
using static ONYR.Data.Const.BigBattleMenuConst;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The raid menu: first an area is chosen, then one of its stages.</summary>
public sealed class BigBattleMenuTopScreen : MyroomScreenBase, IReturningScreen
{
    private BigBattleMenuTopScreenParameter screenParam = new();

    [Authored] private BigBattleMenuTopController Controller { get; set; } = null!;

    /// <summary>Opens the menu from anywhere, at the choice of areas.</summary>
    public static void Open()
    {
        var parameter = BigBattleMenuTopScreenParameter.Enter();
        if (NavigationHelper.CompareScene(SceneType.MYROOM_SCENE))
        {
            NavigationHelper.GoToScreenWithCleanCache<BigBattleMenuTopScreen>(parameter);
            return;
        }
        // The scene parameter names only the screen to boot, so the menu's own parameter waits in
        // this cache until OnScreenActive asks for it.
        UserData.CacheScreenParam = parameter;
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, new MyroomSceneParameter
        {
            isSafeParge = true,
            bootScreenType = typeof(BigBattleMenuTopScreen),
            footerButtonType = Footer.ButtonType.DEPARTURE,
        });
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.DEPARTURE);
        screenParam = UserData.GetUseScreenParameter(parameter, isUpdateCache: true) as BigBattleMenuTopScreenParameter ?? new();
        // Footer and chat stay off if the menu opens straight at the stages, or while the
        // automatic selection animation is flagged.
        IsFooterEnable = IsChatEnable = screenParam.screenInitState != ScreenState.STAGE_SELECT
            && !UserData.isAutoPlayBigBattleSelectAnimation;
        return WhenAllTask(base.OnScreenActive(parameter)!, new Task(Load()));
    }

    private IEnumerator Load()
    {
        yield return RaidLists.FetchAreas();
        // Stories are fetched only while their list is null; areas are fetched on each activation.
        if (UserData.BigBattleStoryAreaList is null) yield return DictionaryLists.FetchStories();
        yield return Controller.SetupTask(screenParam).OrFail();
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        if (UserData.StoryTransitionParameter?.StoryRewardData is { } reward)
            StartRoutine(Dialogs.OpenAsync<EpisodeRewardGetWindow>(
                new EpisodeRewardGetWindowParameter { storyRewardData = reward }));
        // Cleared after the check, so the same reward isn't shown at the next visit.
        UserData.StoryTransitionParameter = null;
        return Controller.PlayPendingStory() ? null : base.OnScreenFrameInEnd(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        Controller.Release();
        return base.OnScreenInactive(parameter);
    }

    public void OnClickReturnButton()
    {
        // From the stages, return is the controller's affair; from the areas it leads home.
        if (Controller.IsActiveStageSelectScrollView) Controller.OnClickReturnButton();
        else GoToHomeTopScreen();
    }

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }
}
