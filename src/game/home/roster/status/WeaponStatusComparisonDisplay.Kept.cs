/*
 * Passes a weapon, or null, on to the inherited Compare unchanged.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed class WeaponStatusComparisonDisplay : StatusComparisonDisplay<UserWeaponData, WeaponIconExtension>
{
    public void SetCompareWeaponStatus(UserWeaponData? compareUserWeapon) => Compare(compareUserWeapon);
}
