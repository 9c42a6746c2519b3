/*
 * Builds fixed replies to the weapon calls, each method carrying the name of its call in an
 * attribute. No state is kept between calls: a weapon that was sold or forged leaves the next
 * weapon list as it was, with its single entry at level 1.
 */
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Data.WebAPI.Weapon;

/// <summary>Fixed answers about weapons, for work without a server.</summary>
[WebApiDebug("weapon")]
public sealed class WeaponApiClientDebug
{
    /// <summary>
    /// Replies that carry money all give this balance, so neither a sale nor a purchase moves it.
    /// </summary>
    private const int Weapon = 110102, MoneyLeft = 10000;

    /// <summary>
    /// The ability list is empty and not null, so the weapon can be read as one without abilities.
    /// </summary>
    [WebApiDebugData("get_user_weapon_list")]
    public static GetUserWeaponListResponseData GetUserWeaponList() => new()
    {
        user_weapon_list = [new() { user_weapon_id = 1, weapon_id = Weapon, level = 1, limit_break_level = 1, ability_list = [] }],
    };

    [WebApiDebugData("set_user_weapon_favorite_state")]
    public static SetUserWeaponFavoriteStateResponseData SetUserWeaponFavoriteState() => new();

    [WebApiDebugData("execute_weapon_buildup")]
    public static ExecuteWeaponBuildupResponseData ExecuteWeaponBuildup() => new() { money = MoneyLeft };

    [WebApiDebugData("execute_weapon_limit_break")]
    public static ExecuteWeaponLimitBreakResponseData ExecuteWeaponLimitBreak() => new() { money = MoneyLeft };

    [WebApiDebugData("execute_weapon_inheritance")]
    public static ExecuteWeaponInheritanceResponseData ExecuteWeaponInheritance() => new() { money = MoneyLeft };

    /// <summary>
    /// Arousal and forging also return a material list, here empty; the other money replies set the
    /// balance alone.
    /// </summary>
    [WebApiDebugData("execute_weapon_arousal")]
    public static ExecuteWeaponArousalResponseData ExecuteWeaponArousal() => new() { money = MoneyLeft, material_item_list = [] };

    [WebApiDebugData("execute_weapon_forging")]
    public static ExecuteWeaponForgingResponseData ExecuteWeaponForging() => new() { money = MoneyLeft, material_item_list = [] };

    [WebApiDebugData("execute_weapon_sale")]
    public static ExecuteWeaponSaleResponseData ExecuteWeaponSale() => new() { money = MoneyLeft };
}
