/*
 * Lists the weapons for forging, and rates each by whether it can take one more forging level and
 * whether that single step can be paid.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the weapon to forge.</summary>
public sealed class WeaponForgingBaseSelectWindow : WeaponChoiceWindow<WeaponForgingScreen, WeaponForgingParameter>
{
    protected override bool CanSelect(UserWeaponData weapon) => EnhancementRules.CanForge(weapon, weapon.forging_level + 1);

    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) => Enhancement.Availability(
        CanSelect(weapon), Enhancement.CanPay(Prices.WeaponForging(weapon.forging_level, weapon.forging_level + 1)));
}
