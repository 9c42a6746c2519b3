/*
 * Draws a weapon's values beside those at a chosen forging level.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon's values at a higher forging level.</summary>
public sealed class WeaponForgingPreview : WeaponPreviewDisplay
{
    public void Setup(UserWeaponData? weapon)
    {
        // With no weapon the display is left as it was.
        if (weapon is null) return;
        ShowBefore(weapon, MyRoomWeaponConst.ForgingText(weapon.forging_level));
        SetForgingLevel(weapon.forging_level);
    }

    public void SetForgingLevel(int level)
    {
        // Limited here too, because the window passes its count on before the shared data limits
        // it.
        level = Math.Min(level, MasterData.MaxWeaponForgingLevel);
        ShowAfter(MyRoomWeaponConst.ForgingText(level), copy => copy.forging_level = level);
    }
}
