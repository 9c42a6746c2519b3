namespace ONYR.Server.Players;

/// <summary>A unit or a weapon with its chance in percent. The other id is 0.</summary>
public sealed record Lot(int UnitId, int WeaponId, int Rarity)
{
    public double Percent { get; init; }
    public Goods Goods => UnitId != 0 ? Goods.Of(GoodsTypeKind.UNIT, 1, UnitId) : Goods.Of(GoodsTypeKind.WEAPON, 1, WeaponId);
}

/// <summary>What a gacha holds. The odds window prints this list, and the draw samples it.</summary>
internal static class GachaOdds
{
    /// <summary>
    /// Each rarity has its percentage, which all first forms of it share alike, but for the factors of the featured ones.
    /// A guaranteed slot draws from the same list, cut off below its rarity.
    /// </summary>
    public static List<Lot> Of(int gachaId, MasterGachaSpecialFrameData? slot = null)
    {
        var tables = GachaTables.Current;
        var lowest = tables.Guarantees.Find(row => row.gacha_special_frame_type_id == slot?.gacha_special_frame_type_id)?.rarity_id ?? 0;
        // Until they are turned into shares below, the factors stand in the place of the percentages.
        var stock = Stock().Select(lot => lot with { Percent = FactorOf(lot) }).ToLookup(lot => lot.Rarity);
        var shares = tables.Percentages.FindAll(row => row.gacha_id == gachaId && row.rarity_id >= lowest && stock.Contains(row.rarity_id));
        var whole = shares.Sum(row => row.percentage);
        return
        [
            .. from share in shares
               orderby share.rarity_id descending
               let weights = stock[share.rarity_id].Sum(lot => lot.Percent)
               from lot in stock[share.rarity_id].OrderByDescending(lot => lot.Percent)
               select lot with { Percent = 100 * share.percentage / whole * lot.Percent / weights },
        ];

        int FactorOf(Lot lot) =>
            tables.Featured.Find(row => row.gacha_id == gachaId && row.unit_id == lot.UnitId && row.weapon_id == lot.WeaponId)?.factor ?? 1;
    }

    /// <summary>Without the weapons that everybody starts with, and those that are made to be sold.</summary>
    private static IEnumerable<Lot> Stock() =>
    [
        .. MasterData.Unit.Values.Where(row => row.unit_id == row.base_unit_id).Select(row => new Lot(row.unit_id, 0, row.rarity_id)),
        .. MasterData.Weapon.Values
            .Where(row => row.weapon_id == row.base_weapon_id && row.enable_delete_flag
                && !EnhancementRules.IsSaleOnly(row.weapon_id))
            .Select(row => new Lot(0, row.weapon_id, row.rarity_id)),
    ];

    public static Lot Draw(List<Lot> lots)
    {
        double left = RandomRange.Float(0, 100);
        return lots.Find(lot => (left -= lot.Percent) < 0) ?? lots[^1];
    }
}
