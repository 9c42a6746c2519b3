/*
 * Prepares the title while it is still hidden, then lets it begin. OnScreenActive returns the
 * setup task, which loads the picture and starts the music; OnScreenFrameInEnd frees the start
 * button and sets the picture moving. OnScreenInactive gives back what the setup took.
 */
namespace ONYR.UI.Title;

/// <summary>The title: its picture comes alive, then the player may begin.</summary>
public sealed class TitleTopScreen : ScreenBase
{
    [Authored] public Button StartButton { get; set; } = null!;
    [Authored] public Label VersionLabel { get; set; } = null!;
    [Authored] public TitleProductionController ProductionController { get; set; } = null!;
    [Authored] public SceneObject? TitleBackKeyCollisionTargetObj { get; set; }
    [Authored] public TitleTopController? Controller { get; set; }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;
        if (!Controller.Exists()) Controller = GetComponent<TitleTopController>();
        // Stays off until the screen has come in, so that no tap arrives before the setup is done.
        StartButton.Enabled = false;
        VersionLabel.Text = "ver." + DeviceInfo.BundleVersion;
        return new Task(Setup());
    }

    private IEnumerator Setup()
    {
        // The controller calls this block when the start button is pressed.
        yield return Controller!.SetupAsync(EnableInputBlock);
        yield return ProductionController.SetupAsync();
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Title());
        NavigationHelper.ClearScreenHistory();
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        StartButton.Enabled = true;
        StartTimes.Ended("title");
        NextPictures.Forget();
        ProductionController.PlayProduction();
        return null;
    }

    /// <summary>Asks before the game is left. While something covers the title, the key closes that, if it is an open window.</summary>
    protected override bool OnBackKey()
    {
        // A covered title must not open the quit window on top of what covers it.
        if (TitleBackKeyCollisionTargetObj.Exists() && !CommonUI.CanCollidedObject(TitleBackKeyCollisionTargetObj))
            return FindObject<NavigationWindow>() is NavigationWindow { State: NavigationState.ACTIVE };
        AppQuitController.Instance.OpenAppQuitWindow();
        // The quit window has already answered the key, so nothing more is left to do with it.
        return false;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        Controller!.Release();
        ProductionController.Release();
        // The block from the start button may still be on, and must not outlast the title.
        DisableInputBlock();
        return null;
    }
}
