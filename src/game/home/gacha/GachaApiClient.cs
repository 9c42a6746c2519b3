/*
 * Posts the gacha requests under the controller name "gacha" and returns an ApiCall typed by its
 * answer. The lists of gachas, banners and tickets need no parameters, while odds and draws take a
 * request object. The callback is optional, as the caller also gets the call itself.
 */
namespace ONYR.Data.WebAPI.Gacha;

/// <summary>The gachas on offer, their odds, and the draw.</summary>
public sealed class GachaApiClient : BaseAPI<GachaApiClient>
{
    public override string ControllerName => "gacha";

    public static ApiCall<GetGachaListResponseData> GetGachaList(Action<GetGachaListResponseData>? callback = null) =>
        Post("get_gacha_list", callback);

    public static ApiCall<GetGachaBannerListResponseData> GetGachaAppealList(Action<GetGachaBannerListResponseData>? callback = null) =>
        Post("get_gacha_banner_list", callback);

    public static ApiCall<GetUserGachaTicketListResponseData> GetUserGachaTicketList(
        Action<GetUserGachaTicketListResponseData>? callback = null) => Post("get_user_gacha_ticket_list", callback);

    /// <summary>
    /// With the frame and ticket ids both 0, the request is for the odds of the gacha itself.
    /// </summary>
    public static ApiCall<GetGachaOddsListResponseData> GetGachaOddsList(
        GetGachaOddsListRequestData param, Action<GetGachaOddsListResponseData>? callback = null) =>
        Post("get_gacha_odds_list", param, callback);

    public static ApiCall<ExecuteGachaResponseData> ExecuteGacha(
        ExecuteGachaRequestData param, Action<ExecuteGachaResponseData>? callback = null) => Post("execute_gacha", param, callback);
}
