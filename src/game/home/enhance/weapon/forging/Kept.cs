/*
 * Adds resets, a money getter and a window count.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class ClientWeaponForgingData
{
    public int ForgingMoney => cost.Money;
    public void Reset() => ResetBaseWeapon();

    public void ResetBaseWeapon()
    {
        // Cleared first, so that the base level reads 0 and the chosen level follows it.
        BaseUserWeaponData = null;
        ResetAfterForgingLevel();
    }
}

public partial class WeaponForgingScreen
{
    public const int WINDOW_MAX = 3;
}
