/*
 * Frames the list of running lucky boxes with music, a background and the ways out. Opening has
 * the controller build the pages at once, then waits for the base class and the background picture
 * together. Closing releases the picture and the pages before the base class finishes. The back
 * button, the return button and the back key all lead to the home screen.
 */
namespace ONYR.UI.Scenes.Myroom.LuckyBox;

/// <summary>The player's running lucky boxes.</summary>
public sealed class LuckyBoxHistoryScreen : MyroomScreenBase, IReturningScreen
{
    [Authored] private TextureLoader BgTextureLoader { get; set; } = null!;
    [Authored] private string BgTextureName { get; set; } = "";
    [Authored] private LuckyBoxHistoryScreenController ScreenCtrl { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Gacha());
        ScreenCtrl.Setup();
        return WhenAllTask(base.OnScreenActive(parameter)!, new(BgTextureLoader.LoadAsync(BgTextureName)));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        BgTextureLoader.Release();
        ScreenCtrl.Release();
        return base.OnScreenInactive(parameter);
    }

    [Callable] public void OnClickBackButton() => GoToHomeTopScreen();
    public void OnClickReturnButton() => OnClickBackButton();

    protected override bool OnBackKey()
    {
        // The way out has been taken here, so false is returned and the base handling is not
        // called.
        OnClickBackButton();
        return false;
    }
}
