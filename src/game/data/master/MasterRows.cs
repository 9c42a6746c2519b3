namespace ONYR.Data.Master;

/// <summary>What players own or receive, seen alike whatever its table.</summary>
public abstract class MasterGoodsData
{
    public abstract int GoodsId { get; }
    public abstract GoodsTypeKind GoodsType { get; }

    /// <summary>Experience that it gives as material.</summary>
    public virtual int Experience => 0;
    public virtual int LimitBreakExperience => 0;
    public abstract string Name { get; }
    public abstract string Explanation { get; }
    public virtual int ItemRarityId => 0;
    public virtual int SaleMoney => 0;
}

partial class MasterUnitData
{
    private List<MasterSkillData>? skillList;

    public override int GoodsId => unit_id;
    public override GoodsTypeKind GoodsType => GoodsTypeKind.UNIT;
    public override string Name => name;
    public override string Explanation => explanation;

    public List<MasterSkillData> GetSkillList() => skillList ??= MasterData.CreateSkillListFromUnitId(unit_id);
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
    public override GoodsTypeKind GoodsType => GoodsTypeKind.INVALID;
    public override int Experience => experience_value;
    public override string Name => name;
    public override string Explanation => explanation;
    public override int ItemRarityId => item_rarity_id;
    public override int SaleMoney => sale_money;

    /// <summary>The enemies that drop it in an area.</summary>
    public int[] ListupEnemies(int areaId) =>
        [.. new[] { (area_id_1, enemy_id_1), (area_id_2, enemy_id_2), (area_id_3, enemy_id_3), (area_id_4, enemy_id_4),
            (area_id_5, enemy_id_5) }
            .Where(pair => pair.Item1 == areaId).Select(pair => pair.Item2)];
}

partial class MasterAbilityData
{
    public MasterAbilityData Copy() => (MasterAbilityData)MemberwiseClone();
}
