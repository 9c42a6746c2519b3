/*
 * Holds the battle and shows the common settings in their battle layout, setting the controller up
 * at each opening and releasing it when the window goes inactive.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The settings during a raid.</summary>
public sealed class BigBattleSettingWindow() : VeiledBattleWindow(WindowBackground.BgType.MENU)
{
    [Authored] private SettingController SettingController { get; set; } = null!;

    protected override void SetUp(WindowParameter? parameter)
    {
        HoldBattle();
        SettingController.Setup(BattleSettingController.BattleSettingLayoutType.BATTLE);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        SettingController.Release();
        return base.OnWindowInactive(parameter);
    }
}
