/*
 * Holds the call that fetches the player's material items, along with data types for listing and
 * selling items. GetMaterialItemList posts without request data and hands the answer to the
 * optional callback; the sale request is filled from the player's goods by its constructor.
 */
namespace ONYR.Data.WebAPI.Item
{
    /// <summary>The player's material items.</summary>
    public sealed class ItemApiClient : BaseAPI<ItemApiClient>
    {
        public override string ControllerName => "item";

        public static ApiCall<GetMaterialItemListResponseData> GetMaterialItemList(
            Action<GetMaterialItemListResponseData>? callback = null) =>
            Post("get_material_item_list", callback);
    }
}

namespace ONYR.Data.WebAPI.Item.Request
{
    /// <summary>No call needs this and the next at present.</summary>
    public sealed class GetUserItemListRequestData : ApiRequestDataBase { public int goods_type_id; }

    public sealed class SaleUserItemRequestData : ApiRequestDataBase
    {
        public int goods_type_id;
        public SaleUserItemData[]? user_item_list;

        /// <summary>
        /// Declared because the constructor below would otherwise take away the one without
        /// arguments.
        /// </summary>
        public SaleUserItemRequestData() { }

        /// <summary>
        /// Copies only id and amount, in the given order: goods 7 and 9 with amounts 2 and 5 give
        /// the entries (7, 2) and (9, 5). An empty array gives an empty list, while null throws.
        /// The goods type is stated once for all entries and isn't compared with the goods.
        /// </summary>
        public SaleUserItemRequestData(UserGoodsData[] goods, int goodsTypeId)
        {
            goods_type_id = goodsTypeId;
            user_item_list = [.. goods.Select(sold => new SaleUserItemData { user_goods_id = sold.user_goods_id, amount = sold.amount })];
        }

        public sealed class SaleUserItemData { public int user_goods_id, amount; }
    }
}

namespace ONYR.Data.WebAPI.Item.Response
{
    /// <summary>No call needs this and the next at present.</summary>
    public sealed class GetUserItemListResponseData : ApiResponseDataBase { public UserGoodsData[]? user_item_list; }

    public sealed class SaleUserItemResponseData : ApiResponseDataBase { public int money; }

    public sealed class GetMaterialItemListResponseData : ApiResponseDataBase { public UserMaterialItemListData? material_item_list; }
}
