/*
 * Posts the requests of the item shops and types their answers. The calls build on each other: the
 * list of shops gives the exchange_id for the list of articles, and that gives the
 * exchange_goods_setting_id to execute. The answer goes to the optional callback, and a caller can
 * also yield on the returned call and then read Succeeded and Response.
 */
namespace ONYR.Data.WebAPI.Exchange
{
    /// <summary>The shops in which goods are traded for goods.</summary>
    public sealed class ExchangeApiClient : BaseAPI<ExchangeApiClient>
    {
        public override string ControllerName => "exchange";

        public static ApiCall<GetExchangeListResponceData> GetExchangeList(Action<GetExchangeListResponceData>? callback = null) =>
            Post("get_exchange_list", callback);

        public static ApiCall<GetExchangeGoodsListResponseData> GetExchangeGoodsList(
            GetExchangeGoodsListRequestData param, Action<GetExchangeGoodsListResponseData>? callback = null) =>
            Post("get_exchange_goods_list", param, callback);

        public static ApiCall<ExecuteExchangeGoodsResponseData> ExecuteExchangeGoods(
            ExecuteExchangeGoodsRequestData param, Action<ExecuteExchangeGoodsResponseData>? callback = null) =>
            Post("execute_exchange_goods", param, callback);
    }
}

namespace ONYR.Data.WebAPI.Exchange.Request
{
    public sealed class GetExchangeGoodsListRequestData : ApiRequestDataBase { public int exchange_id; }

    public sealed class ExecuteExchangeGoodsRequestData : ApiRequestDataBase
    {
        /// <summary>
        /// Names the article's setting row, not the shop.
        /// </summary>
        public int exchange_goods_setting_id;

        /// <summary>How many times, from 1 to 99.</summary>
        public int amount;
    }
}

namespace ONYR.Data.WebAPI.Exchange.Response
{
    public sealed class GetExchangeListResponceData : ApiResponseDataBase { public UserExchangeData[]? exchange_list; }

    public sealed class GetExchangeGoodsListResponseData : ApiResponseDataBase
    {
        public UserExchangeGoodsSettingData[]? exchange_goods_list;

        /// <summary>None for a shop whose weapons come with their usual abilities.</summary>
        public UserExchangeRandomWeaponAbilityListData[]? random_weapon_ability_list;
    }

    /// <summary>The article after the exchange.</summary>
    public sealed class ExecuteExchangeGoodsResponseData : ApiResponseDataBase
    {
        /// <summary>
        /// Counts as stock only where the article's limit_flag is set; ClientExchangeGoodsData
        /// takes 99 for the others.
        /// </summary>
        public int enable_exchange_amount;
        /// <summary>
        /// Decides whether the next price is still reduced, since the price is calculated anew from
        /// it.
        /// </summary>
        public bool first_discount_flag;
    }
}
