namespace ONYR.Data.WebAPI.Shop
{
    /// <summary>The game server's own product list. Nothing is sent: the shop takes its products from the purchase library.</summary>
    public sealed class ShopApiClient : BaseAPI<ShopApiClient>
    {
        public override string ControllerName => "shop";

        public static IEnumerator ProductList(Action<Response.ProductListResponseData>? callback)
        {
            yield break;
        }
    }
}

namespace ONYR.Data.WebAPI.Shop.Request
{
    public sealed class VerifyPurchaseRequestData : ApiRequestDataBase
    {
        public string receipt = "", signature = "";
        public PurchaseData? purchase_data;
        public int platform, build_config;

        /// <summary>What the receipt says.</summary>
        public sealed class PurchaseData
        {
            public string OrderId = "", PackageName = "", ProductId = "", PurchaseToken = "";
            public long PurchaseTime;
            public int PurchaseState;
        }
    }
}
