namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the weapon to awaken. One that isn't ready can be chosen too, to see what it lacks.</summary>
public sealed class WeaponArousalBaseSelectWindow : WeaponChoiceWindow<WeaponArousalScreen, WeaponArousalParameter>
{
    protected override bool CanSelect(UserWeaponData weapon) => EnhancementRules.ArousalOf(weapon) is not null;

    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) => Enhancement.Availability(
        CanArousalWeapon(weapon) && CanSelect(weapon),
        EnhancementRules.CanArouse(weapon) && Enhancement.CanPay(Prices.WeaponArousal(weapon)));
}
