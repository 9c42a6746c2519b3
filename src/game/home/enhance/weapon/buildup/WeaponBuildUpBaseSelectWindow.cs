namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the weapon whose level is to rise.</summary>
public sealed class WeaponBuildUpBaseSelectWindow : WeaponChoiceWindow<WeaponBuildUpScreen, WeaponBuildupParameter>
{
    protected override bool CanSelect(UserWeaponData weapon) => EnhancementRules.CanBuildUp(weapon, weapon.level + 1);

    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) =>
        Enhancement.Availability(CanSelect(weapon), Enhancement.CanPay(Prices.WeaponBuildup(weapon, weapon.level + 1)));
}
