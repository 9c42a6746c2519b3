/*
 * Fills the menu from the raid's current state each time it opens, and leads on to the retire and
 * setting windows. Both ways close this window first and then open the next, whose own SetUp holds
 * the battle again.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>
/// The raid's menu: the stage, how far the party has come and what it has found, with the ways to the settings and to giving up.
/// </summary>
public sealed class BigBattleMenuTopWindow() : VeiledBattleWindow(WindowBackground.BgType.MENU)
{
    [Authored] private TextureLoader BannerTextureLoader { get; set; } = null!;
    [Authored] private BattleInformationUIController InformationUIController { get; set; } = null!;
    [Authored] private DropItemInformationUIController DropItemInformationUIController { get; set; } = null!;

    protected override void SetUp(WindowParameter? parameter)
    {
        HoldBattle();
        // An empty name means that the stage has no banner to load, and the rest of the menu is
        // filled all the same.
        var banner = ImageResourceSetting.BigBattle.BigBattleAreaSelect.BannerTextureName(Hud.StageId);
        if (banner.Length > 0) StartRoutine(BannerTextureLoader.LoadAsync(banner));
        InformationUIController.Setup();
        InformationUIController.SetLimitTime();
        InformationUIController.SetProgress();
        InformationUIController.WaveUIController.UpdateProgress(Hud.CurrentField, isChangeMidBoss: true);
        DropItemInformationUIController.Setup();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // Pairs with the load in SetUp, which runs again at the next opening.
        BannerTextureLoader.Release();
        return base.OnWindowInactive(parameter);
    }

    [Callable]
    public void OnClickRetireButton()
    {
        OnClickCloseButton();
        // The caller's type makes the retire window hold the battle, as it does for this menu
        // alone.
        NavigationHelper.GoToWindow<BigBattleRetireWindow>(new BigBattleRetireWindow.RetireWindowParameter { callerType = GetType() });
    }

    [Callable]
    public void OnClickSettingButton()
    {
        OnClickCloseButton();
        NavigationHelper.GoToWindow<BigBattleSettingWindow>(new WindowParameter());
    }
}
