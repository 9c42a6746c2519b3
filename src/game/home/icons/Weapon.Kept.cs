/*
 * Offers further names for values of the weapon icons and lets callers put in a picture made
 * elsewhere.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class WeaponIcon
{
    public int MasterWeaponId => MasterId;
}

public partial class WeaponIconExtension
{
    public void Setup(WeaponIcon icon) => (Icon = icon).Transform.ResetFrame(IconAnchor);

    public Action<WeaponIconExtension>? OnIconLoadComplete { get => OnCompleteLoad; set => OnCompleteLoad = value; }
    public int MasterWeaponId => Icon.Exists() ? Icon.MasterWeaponId : 0;
    /// <summary>
    /// Only stores the wish; the mark changes at the next Setup of an owned weapon.
    /// </summary>
    public bool IsEnableEquip { get => MarksEquipment; set => MarksEquipment = value; }
}
