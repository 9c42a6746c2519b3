/*
 * Takes a top menu through one visit. Becoming active starts the music and the subclass's Setup;
 * once the screen is in, the controller's entrance begins and a tutorial that is due opens its
 * guide; leaving releases the controller. Tutorial progress is written to the cached record and
 * sent from there.
 */
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>The entrance to unit enhancement or to the workshop: its music, its keeper's voice, and the guide of a first visit.</summary>
public abstract class EnhanceTopScreen : EnhanceScreenBase
{
    protected abstract EnhanceTopController Controller { get; }
    protected abstract string Music { get; }
    protected abstract int VoiceCharacterId { get; }
    protected abstract TutorialConst.ScreenTutorialCategory Category { get; }

    public string OnGetVoiceName() =>
        SoundResourceSetting.VOICE.GetScenarioVoiceDataName(VoiceCharacterId, VoiceCategory.SecondCategory.GREET);

    /// <summary>Opens the tutorial's guide; one without pages is finished at once.</summary>
    public Task PlayTutorialTask(UserTutorialData tutorial)
    {
        // Used up here. Left set, it would let OnScreenFrameInEnd open a later guide whose story
        // has not been played.
        UserData.IsOpenTutorialMyroomGuide = false;
        var row = InitialTutorial.MasterOf(tutorial);
        return row.tutorial_guide_group_id == 0 ? SetTutorialProgressTask(row.tutorial_id, row.final_progress_id)
            : MyroomUI.TutorialGuideWindow.OpenAsync(
                new TutorialGuideWindowParameter { tutorialMasterData = row, isAutoProgressUpdate = true });
    }

    public static Task SetTutorialProgressTask(int tutorialId, int finalProgressId)
    {
        // Does nothing when the list is not loaded or lacks the id. Otherwise the cached record
        // changes first, and the request is made from it.
        if (UserData.TutorialList?.Find(known => known.tutorial_id == tutorialId) is not { } tutorial) return Task.Empty();
        (tutorial.progress_id, tutorial.tutorial_play_flag) = (finalProgressId, false);
        return new(InitialTutorial.UpdateProgress(tutorial));
    }

    protected abstract Task Setup(ScreenParameter? parameter);

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(Music);
        // The menu is a starting point with no screen to return to, which is why OnBackKey names
        // the home screen itself.
        NavigationHelper.ClearScreenHistory();
        MyroomUI.Header.SetupPlayerInfo();
        return WhenAllTask(base.OnScreenActive(parameter)!, Setup(parameter));
    }

    /// <summary>A guide that follows a story waits until that has been played.</summary>
    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        UnitEpisodePopupWindow.ReopenAfterStory();
        var due = RestrictionTarget.IsShutOut ? null : UserData.GetScreenTutorialData(Category);
        // With story id 0 the guide opens at once. With any other id it is dropped for this visit
        // unless the flag says that it may open.
        if (due is not null && !UserData.IsOpenTutorialMyroomGuide && InitialTutorial.MasterOf(due).tutorial_story_id != 0) due = null;
        // Only starts a routine, so it does not hold up the guide; the routine itself waits for
        // the guide before the voice.
        Controller.PlayTransitionProduction();
        return Lifecycle.Chain(Controller.OnScreenFrameInEnd(), due is null ? null : PlayTutorialTask(due));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        Controller.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        // While the brush menu is open the key does nothing here.
        if (!MyroomUI.Footer.IsBrushMenuOpen) GoToHomeTopScreen();
        return false;
    }
}
