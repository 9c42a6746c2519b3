/*
 * Offers the player's weapons that can take part, apart from the one already chosen as material,
 * and stores the decided one as base before going back to the top window.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the weapon that is to inherit.</summary>
public sealed class WeaponInheritanceBaseSelectWindow : WeaponChoiceWindow<WeaponInheritanceScreen, WeaponInheritanceParameter>
{
    public override void OnClickDecisionButton()
    {
        windowParameter.ClientData.SetBaseWeapon(selectWeaponId);
        GoBackTo(WeaponInheritanceScreen.TOP);
    }

    protected override UserWeaponData[] RemoveWeaponList() => [.. Player.WeaponDataList!.Where(weapon =>
        !EnhancementRules.TakesPartInInheritance(weapon) || weapon == windowParameter.ClientData.MaterialWeaponData)];

    /// <summary>
    /// The price depends on the base weapon, so it is worked out anew for each icon.
    /// </summary>
    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) =>
        Enhancement.Availability(hasNextStep: true, Enhancement.CanPay(Prices.WeaponInheritance(weapon)));
}
