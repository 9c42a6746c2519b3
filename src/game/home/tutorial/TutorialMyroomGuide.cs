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
        var guide = new TutorialGuideWindowParameter { isAutoProgressUpdate = true };
        if (GetTutorialData(screen.GetType(), guide, parameter, screen) is not { } due) return Task.Empty();
        guide.tutorialMasterData = InitialTutorial.MasterOf(due);
        return Window.OpenAsync(guide);
    }

    /// <summary>
    /// What is still to be read about a menu. Decks have a second guide, for players with room for further units:
    /// while both are due, the first one's button is made to open it, and without a guide parameter neither is named.
    /// </summary>
    public static UserTutorialData? GetTutorialData(Type screenType, TutorialGuideWindowParameter? guideParameter,
        ScreenParameter? parameter, MyroomScreenBase screen)
    {
        var due = UserData.GetScreenTutorialData(screen.GetScreenTutorial(parameter));
        if (screenType != typeof(DeckFormationTopScreen) || !HasSubSlot) return due;
        if (due is null) return UserData.GetScreenTutorialData(ScreenTutorialCategory.DECK_SUB_CHARACTER);
        if (guideParameter is null) return null;
        guideParameter.onClickOkButton = () =>
        {
            if (screen.Exists()) screen.StartRoutine(OpenDeckSubCharacterGuideAsync());
        };
        return due;
    }

    private static bool HasSubSlot => UserData.Player.Status is { } status
        && new[] { MasterData.SubUnitSlotReleaseRankDict, MasterData.SubWeaponSlotReleaseRankDict }
            .Any(ranks => ranks.TryGetValue(1, out var rank) && status.rank >= rank);

    public static IEnumerator OpenDeckSubCharacterGuideAsync()
    {
        using var block = CommonUI.BlockInput();
        yield return Window.WaitCloseAsync();
        if (UserData.GetScreenTutorialData(ScreenTutorialCategory.DECK_SUB_CHARACTER) is { } due)
            yield return Window.OpenAsync(
                new TutorialGuideWindowParameter { tutorialMasterData = InitialTutorial.MasterOf(due), isAutoProgressUpdate = true });
    }

    /// <summary>Shows a tutorial's pages, or its unit, and ends when the player has read them. The caller finishes it.</summary>
    public static IEnumerator ShowAsync(UserTutorialData row, GuideWindowType type = GuideWindowType.GUIDE)
    {
        using (CommonUI.BlockInput())
        {
            yield return Window.WaitCloseAsync();
            yield return Window.OpenAsync(
                new TutorialGuideWindowParameter { guideWindowType = type, tutorialMasterData = InitialTutorial.MasterOf(row) });
        }
        while (Window.IsWanted) yield return null;
    }

    /// <summary>Some menus begin with a story. The player lands on the screen, which then opens its guide.</summary>
    public static void PlayTutorialStory(UserTutorialData row, Type goBackScreenType)
    {
        UserData.IsOpenTutorialMyroomGuide = true;
        NavigationHelper.GoToScene(SceneType.NOVEL_SCENE, new NovelSceneParameter
        {
            isResetSceneHistories = false,
            goBackScreenType = goBackScreenType,
            bookName = ImageResourceSetting.Tutorial.GetTutorialStoryName(InitialTutorial.MasterOf(row).tutorial_story_id),
            storyType = StoryType.OTHER,
        });
    }
}
