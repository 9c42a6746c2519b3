using ONYR.UI.Scenes.Novel;
using static ONYR.Data.Const.TutorialConst;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>Explains each menu of the home once, when the player first comes there.</summary>
public static class TutorialMyroomGuide
{
    private static TutorialGuideWindow Window => MyroomUI.TutorialGuideWindow;

    /// <summary>Ends when the guide to the menu is open, if there is one to be read. Closing it finishes the tutorial.</summary>
    public static Task CreateOpenTutorialTask(MyroomScreenBase screen, ScreenParameter? parameter)
    {
        if (GetTutorialData(screen.GetScreenTutorial(parameter)) is not { } due) return Task.Empty();
        var guide = ParameterOf(due);
        if (IsOf(due, ScreenTutorialCategory.DECK_BASIS) && HasSubSlot) guide.onClickOkButton = () =>
        {
            if (screen.Exists()) screen.StartRoutine(OpenDeckSubCharacterGuideAsync());
        };
        return Window.OpenAsync(guide);
    }

    /// <summary>What is still to be read about a menu. Decks have a second guide, for players with room for further units.</summary>
    public static UserTutorialData? GetTutorialData(ScreenTutorialCategory category) =>
        UserData.GetScreenTutorialData(category)
        ?? (category == ScreenTutorialCategory.DECK_BASIS && HasSubSlot ? UserData.GetScreenTutorialData(ScreenTutorialCategory.DECK_SUB_CHARACTER) : null);

    private static bool HasSubSlot => UserData.Player.Status is { } status
        && new[] { MasterData.SubUnitSlotReleaseRankDict, MasterData.SubWeaponSlotReleaseRankDict }.Any(ranks => ranks.TryGetValue(1, out var rank) && status.rank >= rank);

    private static bool IsOf(UserTutorialData row, ScreenTutorialCategory category) => InitialTutorial.MasterOf(row).category_id == (int)category;

    public static IEnumerator OpenDeckSubCharacterGuideAsync()
    {
        using var block = CommonUI.BlockInput();
        yield return Window.WaitCloseAsync();
        if (UserData.GetScreenTutorialData(ScreenTutorialCategory.DECK_SUB_CHARACTER) is { } due) yield return Window.OpenAsync(ParameterOf(due));
    }

    /// <summary>Shows a tutorial's pages, or its unit, and ends when the player has read them. Whoever calls it finishes the tutorial.</summary>
    public static IEnumerator ShowAsync(UserTutorialData row, GuideWindowType type = GuideWindowType.GUIDE)
    {
        using (CommonUI.BlockInput())
        {
            yield return Window.WaitCloseAsync();
            yield return Window.OpenAsync(new TutorialGuideWindowParameter { guideWindowType = type, tutorialMasterData = InitialTutorial.MasterOf(row) });
        }
        while (Window.IsWanted) yield return null;
    }

    /// <summary>Some menus begin with a story. The player lands on the screen, which then opens its guide.</summary>
    public static void PlayTutorialStory(UserTutorialData row, Type goBackScreenType)
    {
        UserData.IsOpenTutorialMyroomGuide = true;
        NavigationHelper.GoToScene(SceneType.NOVEL_SCENE, new NovelSceneParameter
        {
            isEnableLoading = true,
            isEnableFade = true,
            isResetSceneHistories = false,
            goBackScreenType = goBackScreenType,
            bookName = ImageResourceSetting.Tutorial.GetTutorialStoryName(InitialTutorial.MasterOf(row).tutorial_story_id),
            storyType = StoryType.OTHER,
        });
    }

    private static TutorialGuideWindowParameter ParameterOf(UserTutorialData row) => new() { tutorialMasterData = InitialTutorial.MasterOf(row), isAutoProgressUpdate = true };
}
