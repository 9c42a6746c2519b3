/*
 * Ties the dictionary to the life of a screen. Activation starts the music and the controller's
 * setup, which fetches the lists and shows a tab; the frame-in steps then reset and play that
 * tab's animation, and going inactive releases everything the controller holds. The tab to open is
 * not passed in the screen's parameter but through UserData, so it must be set there before
 * navigating.
 */
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Screen;

public sealed class DictionaryScreenParameter : MyroomScreenParameter;

/// <summary>All stories, units, enemies and weapons that the player has met, on four tabs.</summary>
public sealed class DictionaryScreen : MyroomScreenBase
{
    [Authored] private DictionaryScreenController Controller { get; set; } = null!;

    /// <summary>Opens it among the episodes of a raid's area.</summary>
    public static void OpenAtStory(long storyId)
    {
        UserData.StoryTransitionParameter = new() { TabState = TabState.STORY, StoryID = storyId };
        NavigationHelper.GoToScreen<DictionaryScreen>(new DictionaryScreenParameter { isEnableFade = true, isEnableTips = false });
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.DictionaryScreen());
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        return WhenAllTask(base.OnScreenActive(parameter)!, Controller.SetupAsync(parameter as DictionaryScreenParameter));
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        // The controller sets this only at the end of its setup, and a view may have no animation,
        // so both steps check for it.
        if (Controller.AnimationCtrl.Exists()) Controller.AnimationCtrl.ResetAnimation(isObjectInActive: true);
        return base.OnScreenFrameIn(parameter);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        if (Controller.AnimationCtrl.Exists()) Controller.AnimationCtrl.StartAnimation(isWait: true);
        var stories = Controller.FrameController.StoryController.ScrollViewController;
        // The base may return no task; an empty one then stands in, so that the reward window
        // still has something to follow.
        return (base.OnScreenFrameInEnd(parameter) ?? Task.Empty()).OnEnd(stories.OpenStoryRewardWindowAsync);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        Controller.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        MyroomUI.ScreenTitleHeader.OnClickBack();
        return false;
    }
}
