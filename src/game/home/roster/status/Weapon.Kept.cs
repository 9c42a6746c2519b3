/*
 * Drops the values a weapon comparison remembers, and clears a display flag on an icon click.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class WeaponDifferenceStatusDisplay
{
    /// <summary>
    /// Until the next Setup, UpdateDifferenceStatus returns without touching the labels.
    /// </summary>
    public void Release() => current = null;
}

public partial class WeaponNotSelectedDisplay
{
    public void OnClickWeaponIconButton(int userWeaponId) => isDisplay = false;
}
