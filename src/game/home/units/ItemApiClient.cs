namespace ONYR.Data.WebAPI.Item
{
    /// <summary>The player's material items.</summary>
    public sealed class ItemApiClient : BaseAPI<ItemApiClient>
    {
        public override string ControllerName => "item";

        public static ApiCall<GetMaterialItemListResponseData> GetMaterialItemList(Action<GetMaterialItemListResponseData>? callback) => Post("get_material_item_list", callback);
    }
}

namespace ONYR.Data.WebAPI.Item.Response
{
    public sealed class GetMaterialItemListResponseData : ApiResponseDataBase { public UserMaterialItemListData? material_item_list; }
}
