namespace ONYR.UI.Scenes.Myroom;

/// <summary>What there is to know about goods of any kind.</summary>
public static class GoodsDetail
{
    public static int TypeIdOf(GoodsTypeKind kind) =>
        MasterData.GoodsType.Values.First(type => MasterData.GetGoodsTypeDefine(type.goods_type_id)?.Kind == kind).goods_type_id;

    /// <summary>0 for goods that all are alike, such as money.</summary>
    public static int RarityOf(int goodsTypeId, int goodsId) =>
        MasterData.GetGoodsTypeDefine(goodsTypeId)?.GetMasterData?.Invoke(goodsId) switch
        {
            MasterUnitData unit => unit.rarity_id,
            MasterWeaponData weapon => weapon.rarity_id,
            { } other => other.ItemRarityId,
            null => 0,
        };

    /// <summary>Opens the window for the goods. None when there are no such goods.</summary>
    /// <param name="goodsTypeId">The kind of goods, from the master data.</param>
    /// <param name="goodsId">Which of the kind.</param>
    /// <param name="depth">The layer of an item's window; the others have their own.</param>
    public static Task? OpenAsync(int goodsTypeId, int goodsId, OnyrPanelDepth depth) =>
        MasterData.GetGoodsTypeDefine(goodsTypeId)?.Kind switch
        {
            null or GoodsTypeKind.INVALID => null,
            GoodsTypeKind.UNIT => NavigationHelper.GoToWindowAsync<UnitDetailWindow>(Of(MasterData.Unit[goodsId])),
            GoodsTypeKind.WEAPON => NavigationHelper.GoToWindowAsync<WeaponDetailWindow>(new WeaponDetailWindowParameter
            {
                masterWeapon = MasterData.Weapon[goodsId],
                option = WeaponDetailWindowOption.CreateNotAcquiredWeaponPreset(null),
                disableBackKey = false,
            }),
            _ => NavigationHelper.GoToWindowAsync<ItemDetailWindow>(new ItemDetailWindowParameter
            {
                goodsId = goodsId,
                goodsTypeId = goodsTypeId,
                windowPanelDepth = (int)depth,
                disableBackKey = false
            }),
        };

    /// <summary>What the detail window needs for a unit that the player may not own.</summary>
    internal static UnitDetailWindowParameter Of(MasterUnitData unit) =>
        new() { masterUnit = unit, option = UnitDetailWindowOption.CreateNotAcquiredUnitPreset(null), disableBackKey = false };
}
