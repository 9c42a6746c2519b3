/*
 * Lets rows of different tables be handled alike as goods, which is what allows
 * GoodsTypeDefine.GetMasterData to return any of them as MasterGoodsData. Each goods row must
 * supply its id, kind, name and explanation, while the virtual properties answer 0 unless a row
 * type overrides them. The overrides only forward to columns of the row, so they hold no state of
 * their own.
 */
namespace ONYR.Data.Master;

/// <summary>What players own or receive, seen alike whatever its table.</summary>
public abstract class MasterGoodsData
{
    /// <summary>
    /// Comes from the id column of the row's own table, so it identifies goods only together with
    /// GoodsType.
    /// </summary>
    public abstract int GoodsId { get; }
    public abstract GoodsTypeKind GoodsType { get; }

    /// <summary>Experience that it gives as material.</summary>
    public virtual int Experience => 0;

    /// <summary>No goods have any at present.</summary>
    public virtual int LimitBreakExperience => 0;
    public abstract string Name { get; }
    public abstract string Explanation { get; }
    /// <summary>
    /// Units, weapons and gacha tickets leave this at 0, so 0 does not mean a lowest rarity.
    /// </summary>
    public virtual int ItemRarityId => 0;
    public virtual int SaleMoney => 0;
}

partial class MasterUnitData
{
    public override int GoodsId => unit_id;
    /// <summary>
    /// Has to agree with the kind under which MasterData.DefineGoods enters the Unit store, or
    /// GetGoodsTypeDefine would lead from this row to another table.
    /// </summary>
    public override GoodsTypeKind GoodsType => GoodsTypeKind.UNIT;
    public override string Name => name;
    public override string Explanation => explanation;
}

partial class MasterWeaponData
{
    public override int GoodsId => weapon_id;
    public override GoodsTypeKind GoodsType => GoodsTypeKind.WEAPON;
    public override string Name => name;
    public override string Explanation => explanation;
}

partial class MasterMaterialItemData
{
    public override int GoodsId => material_item_id;
    public override GoodsTypeKind GoodsType => GoodsTypeKind.MATERIAL_ITEM;
    public override string Name => name;
    public override string Explanation => explanation;
    public override int ItemRarityId => rarity_id;
}

partial class MasterGachaTicketData
{
    public override int GoodsId => gacha_ticket_id;
    public override GoodsTypeKind GoodsType => GoodsTypeKind.GACHA_TICKET;
    public override string Name => name;
    public override string Explanation => explanation;
}

partial class MasterBuildupItemData
{
    public override int GoodsId => buildup_item_id;

    /// <summary>There is no kind of goods for it.</summary>
    public override GoodsTypeKind GoodsType => GoodsTypeKind.INVALID;
    /// <summary>
    /// Of the row types here only this one gives experience and a sale price; the others keep the 0
    /// of the base class.
    /// </summary>
    public override int Experience => experience_value;
    public override string Name => name;
    public override string Explanation => explanation;
    public override int ItemRarityId => item_rarity_id;
    public override int SaleMoney => sale_money;
}
