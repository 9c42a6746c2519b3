/*
 * Lists the weapons for the buildup, and rates each by whether it can rise by one level and
 * whether that level can be paid. It also runs the favourite control, which follows the selected
 * weapon and sends its state when the window closes.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the weapon whose level is to rise.</summary>
public sealed class WeaponBuildUpBaseSelectWindow : WeaponChoiceWindow<WeaponBuildUpScreen, WeaponBuildupParameter>
{
    [Authored] private WeaponListFavoriteStateController FavoriteStateCtrl { get; set; } = null!;

    /// <summary>
    /// One level is the smallest buildup, so a weapon at 40 is tested for 41.
    /// </summary>
    protected override bool CanSelect(UserWeaponData weapon) => EnhancementRules.CanBuildUp(weapon, weapon.level + 1);

    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) =>
        Enhancement.Availability(CanSelect(weapon), Enhancement.CanPay(Prices.WeaponBuildup(weapon, weapon.level + 1)));

    protected override Task? OnWeaponListWindowActive()
    {
        FavoriteStateCtrl.Setup(Player);
        // An icon without a record counts as no favourite.
        FavoriteStateCtrl.OnClickFavoriteIconButton = () => WeaponListPagerController.ProcessingItems(icon =>
            icon.SwitchFavoriteIconState(icon.Record is { favorite_flag: true }));
        return base.OnWeaponListWindowActive();
    }

    /// <summary>
    /// The control is released only after the call has ended.
    /// </summary>
    protected override Task? OnWeaponListWindowInactive() => FavoriteStateCtrl.CallSetFavoriteStateApi().OnEnd(FavoriteStateCtrl.Release);

    protected override void Select(int userWeaponId)
    {
        base.Select(userWeaponId);
        FavoriteStateCtrl.UpdateSelectWeapon(userWeaponId);
    }
}
