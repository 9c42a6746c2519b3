/*
 * Adds a reset to the buildup data and a window count to its screen.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class ClientWeaponBuildupData
{
    public void Reset() => (BaseUserWeaponData, BaseWeaponClientData, BuildupLevel, BuildupMoney) = (null, null, 0, 0);
}

public partial class WeaponBuildUpScreen
{
    public const int WINDOW_MAX = 3;
}
