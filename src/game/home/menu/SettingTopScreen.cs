namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>The settings of the game. The panels exist while the screen is open, and show what is stored.</summary>
public sealed class SettingTopScreen : MyroomScreenBase
{
    [Authored] private SettingController SettingCtrl { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.SettingScreen());
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        SettingCtrl.Setup(BattleSettingController.BattleSettingLayoutType.MENU);
        return base.OnScreenActive(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        SettingCtrl.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        NavigationHelper.GoBackScreen();
        return false;
    }
}
