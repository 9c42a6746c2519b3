/*
 * Exposes the money part of the cost and the material's favourite flag, which is false without a
 * material.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

public partial class ClientWeaponLimitBreakData
{
    public int LimitBreakMoney => Cost.Money;
    public bool IsMaterialFavoriteFlag => MaterialWeaponData?.favorite_flag ?? false;
}
