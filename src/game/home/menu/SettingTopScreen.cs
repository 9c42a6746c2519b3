/*
 * Runs the settings screen from setup to release and guards it during a batch download. Activation
 * sets up the panels, hooks up the download callbacks and resets the animation, which starts only
 * once the screen has come in. Between the two callbacks input is blocked and the back key leads
 * nowhere.
 */
namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>The settings of the game. The panels exist while the screen is open, and show what is stored.</summary>
public sealed class SettingTopScreen : MyroomScreenBase
{
    private bool isDownloading;

    [Authored] private SettingController SettingCtrl { get; set; } = null!;
    [Authored] private InfomationSwitchAnimationController? AnimationCtrl { get; set; }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.SettingScreen());
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        SettingCtrl.Setup(BattleSettingController.BattleSettingLayoutType.MENU);
        // Hidden children are searched too, since the download panel need not be visible yet. The
        // first match is hooked up, and without one nothing happens.
        if (GetComponentsInChildren<BatchDownloadSetting>(includeInactive: true) is [var download, ..])
            (download.onBatchDownloadStart, download.onBatchDownloadEnd) = (OnBatchDownloadStart, OnBatchDownloadEnd);
        if (AnimationCtrl.Exists())
        {
            AnimationCtrl.Setup(null);
            AnimationCtrl.ResetAnimation(isObjectInActive: true);
        }
        return base.OnScreenActive(parameter);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        if (AnimationCtrl.Exists()) AnimationCtrl.StartAnimation(isWait: true);
        return base.OnScreenFrameInEnd(parameter);
    }

    public void OnBatchDownloadStart()
    {
        isDownloading = true;
        EnableInputBlock();
    }

    /// <summary>
    /// BatchDownloadSetting calls this from a finally block, so the input block is also lifted
    /// after a failed run; a retry sets it again.
    /// </summary>
    public void OnBatchDownloadEnd()
    {
        isDownloading = false;
        DisableInputBlock();
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        SettingCtrl.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        if (!isDownloading) NavigationHelper.GoBackScreen();
        return false;
    }
}
