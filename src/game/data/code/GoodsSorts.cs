/*
 * Builds button names for the sorts of the item inventory and offers comparisons that treat all
 * items as equal.
 */
namespace ONYR.Data.Code;

public enum GoodsSortKind { INVALID = -1, LIMIT_BREAK_TICKET, SALE_ITEM, MATERIAL_ITEM }

public enum MaterialItemSortKind { Invalid = -1 }

/// <summary>Sorts of the item inventory, which keep the items in their order.</summary>
public static partial class GoodsSortUtility
{
    [PerWorld] public static partial Player? Owner { get; set; }

    public static string GetSortButtonName(GoodsSortKind kind)
    {
        // INVALID (-1) and numbers above 2 are logged and get the bare prefix; SALE_ITEM gives
        // "btn_change_sale_item".
        if (kind is < GoodsSortKind.LIMIT_BREAK_TICKET or > GoodsSortKind.MATERIAL_ITEM)
        {
            Debug.LogError($"識別不明なグッズソートIDです。[ {kind} ]");
            return "btn_change_";
        }
        return "btn_change_" + kind.ToString().ToLowerInvariant();
    }

    /// <summary>
    /// 0 calls any two items equal, so the order survives only under a stable sort such as OrderBy;
    /// List.Sort doesn't promise it.
    /// </summary>
    public static int SortLimitBreakTicket(UserMaterialItemListData.ItemData a, UserMaterialItemListData.ItemData b) => 0;
    public static int SortSaleItem(UserMaterialItemListData.ItemData a, UserMaterialItemListData.ItemData b) => 0;
    public static int SortMaterialItem(UserMaterialItemListData.ItemData a, UserMaterialItemListData.ItemData b) => 0;
}

public static partial class MaterialItemSortUtility
{
    [PerWorld] public static partial Player? Owner { get; set; }

    /// <summary>
    /// Its whole effect is to set Owner; no list is passed in or reordered.
    /// </summary>
    public static void Sort(Player owner, MaterialItemSortKind kind) => Owner = owner;
}
