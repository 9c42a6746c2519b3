/*
 * Answers how much of a price the signed-in player can cover. Soul and money are read from the
 * player's status at each call, but materials come from a joined list, so UpdateMaterialItemList
 * must run first and again after the player's lists change.
 */
namespace ONYR.Data.DataCache;

/// <summary>Tells an exchange shop how much of its prices the signed-in player owns.</summary>
public sealed class ClientGoodsData
{
    public List<UserMaterialItemListData.ItemData> userMaterialItemList { get; } = [];

    public void UpdateMaterialItemList()
    {
        userMaterialItemList.Clear();
        userMaterialItemList.AddRange(UserData.Player.MaterialItemData?.drenn_item_list ?? []);
        userMaterialItemList.AddRange(UserData.Player.MaterialItemData?.other_item_list ?? []);
    }

    public int GetGoodsAmount(GoodsTypeKind goodsType, int goodsId) => goodsType switch
    {
        GoodsTypeKind.SOUL => UserData.Player.Status!.soul,
        GoodsTypeKind.MONEY => UserData.Player.Status!.money,
        GoodsTypeKind.MATERIAL_ITEM => userMaterialItemList.Find(item => item.material_item_id == goodsId)?.amount ?? 0,
        _ => 0,
    };
}
