/*
 * Draws a weapon's values beside those at a chosen level, starting with its own level on both
 * sides.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon's values at a higher level.</summary>
public sealed class WeaponBuildupPreviewDisplay : WeaponPreviewDisplay
{
    public void Setup(UserWeaponData userWeaponData)
    {
        ShowBefore(userWeaponData, $"{userWeaponData.level}");
        UpdateDisplay(userWeaponData.level);
    }

    public void UpdateDisplay(int level) => ShowAfter($"{level}", copy => copy.level = level);
}
