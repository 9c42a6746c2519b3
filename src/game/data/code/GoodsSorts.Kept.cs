namespace ONYR.Data.Code;

/// <summary>What the item inventory could be sorted by. It offers no choice at present.</summary>
public enum GoodsSortKind { INVALID = -1, LIMIT_BREAK_TICKET, SALE_ITEM, MATERIAL_ITEM }

public enum MaterialItemSortKind { Invalid = -1 }

/// <summary>Sorts of the item inventory, which keep the items in their order.</summary>
public static partial class GoodsSortUtility
{
    [PerWorld] public static partial Player? Owner { get; set; }
}

public static partial class MaterialItemSortUtility
{
    [PerWorld] public static partial Player? Owner { get; set; }
}
