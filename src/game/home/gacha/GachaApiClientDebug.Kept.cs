/*
 * Supplies canned answers under the same controller and endpoint names that GachaApiClient uses.
 * No method takes request data, so an answer is the same whatever was asked.
 */
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Data.WebAPI.Gacha;

/// <summary>Fixed answers, for work without a server.</summary>
[WebApiDebug("gacha")]
public sealed class GachaApiClientDebug
{
    /// <summary>
    /// Shared by the odds and the draw, so the unit listed at 100 percent is also the one drawn.
    /// </summary>
    private const int Unit = 1001001;

    [WebApiDebugData("get_gacha_list")]
    public static GetGachaListResponseData GetGachaList() =>
        new() { gacha_list = [new() { gacha_id = 1, gacha_setting_list = [new() { gacha_setting_id = 2 }] }] };

    /// <summary>
    /// The banner array is empty, not null.
    /// </summary>
    [WebApiDebugData("get_gacha_banner_list")]
    public static GetGachaBannerListResponseData GetGachaAppealList() => new();

    [WebApiDebugData("get_user_gacha_ticket_list")]
    public static GetUserGachaTicketListResponseData GetUserGachaTicketList() => new();

    [WebApiDebugData("get_gacha_odds_list")]
    public static GetGachaOddsListResponseData GetGachaOddsList() =>
        new() { rarity_odds_list = [new() { rarity = 2, rate = 100 }], odds_list = [new() { unit_id = Unit, rate = 100 }] };

    /// <summary>
    /// One unit, even for a ten-draw; weapon_id and the remaining coins stay 0.
    /// </summary>
    [WebApiDebugData("execute_gacha")]
    public static ExecuteGachaResponseData ExecuteGacha() => new() { receive_list = [new() { unit_id = Unit }] };
}
