/*
 * Builds fixed replies to the unit calls, each method carrying the name of its call in an
 * attribute. Every reply is made anew from constants and nothing is remembered, so strengthening a
 * unit or marking it as favourite doesn't change the next unit list.
 */
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Data.WebAPI.Unit;

/// <summary>Fixed answers about units, for work without a server.</summary>
[WebApiDebug("unit")]
public sealed class UnitApiClientDebug
{
    /// <summary>
    /// The soul balance is the same after each kind of strengthening, whatever it would cost.
    /// </summary>
    private const int Unit = 1001001, SoulLeft = 10000;

    [WebApiDebugData("get_user_unit_list")]
    public static GetUserUnitListResponseData GetUserUnitList() =>
        new() { user_unit_list = [UserUnitData.Create(1, Unit, level: 1, limitBreakLevel: 1)] };

    [WebApiDebugData("set_user_unit_favorite_state")]
    public static SetUserUnitFavoriteStateResponseData SetUserUnitFavoriteState() => new();

    /// <summary>
    /// The story list is set to empty, so readers can loop over it without a null check.
    /// </summary>
    [WebApiDebugData("execute_unit_buildup")]
    public static ExecuteUnitBuildupResponseData ExecuteUnitBuildup() => new() { soul = SoulLeft, release_unit_story_list = [] };

    [WebApiDebugData("execute_unit_limit_break")]
    public static ExecuteUnitLimitBreakResponseData ExecuteUnitLimitBreak() => new() { soul = SoulLeft, material_item_list = [] };

    [WebApiDebugData("execute_unit_arousal")]
    public static ExecuteUnitArousalResponseData ExecuteUnitArousal() => new() { soul = SoulLeft, material_item_list = [] };
}
