namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

/// <summary>Chooses the weapon whose limit is to break. It lists those that have a partner, and those that need none any more.</summary>
public sealed class WeaponLimitBreakBaseSelectWindow : WeaponChoiceWindow<WeaponLimitBreakScreen, WeaponLimitBreakParameter>
{
    protected override UserWeaponData[] RemoveWeaponList() =>
    [
        .. Player.WeaponDataList!.GroupBy(FamilyOf).Where(family => family.Count() < WeaponConst.LimitBreak.WEAPON_MIN_COUNT)
            .SelectMany(family => family).Where(CanSelect),
    ];

    protected override bool CanSelect(UserWeaponData weapon) => !ClientWeaponLimitBreakData.IsAtMost(weapon);

    /// <summary>The tint goes by the price of the family's first form.</summary>
    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) => Enhancement.Availability(
        CanArousalWeapon(weapon) && CanSelect(weapon),
        Enhancement.CanPay(Prices.WeaponLimitBreak(FamilyOf(weapon), weapon.limit_break_level, weapon.limit_break_level + 1))
        && ClientWeaponLimitBreakData.PartnersOf(weapon).Any());

    private static int FamilyOf(UserWeaponData weapon) => MasterData.Weapon[weapon.weapon_id].base_weapon_id;
}
