/*
 * Passes each call on to an Exchanges made for the calling player over the store. The listing and
 * the trade itself happen there, and this class keeps nothing between calls.
 */
namespace ONYR.Server.Controllers;

/// <summary>The shops in which goods are traded for goods.</summary>
public sealed class ExchangeController : Controller
{
    private Exchanges Exchanges => new(Store, Player.Id);

    public GetExchangeListResponceData GetExchangeList() => new() { exchange_list = Exchanges.Shops() };

    public GetExchangeGoodsListResponseData GetExchangeGoodsList(GetExchangeGoodsListRequestData request) =>
        Exchanges.Articles(request.exchange_id);

    public ExecuteExchangeGoodsResponseData ExecuteExchangeGoods(ExecuteExchangeGoodsRequestData request) =>
        Exchanges.Exchange(request.exchange_goods_setting_id, request.amount);
}
