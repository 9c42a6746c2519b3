namespace ONYR.Data.DataCache;

/// <summary>
/// What enhancing and selling cost and bring. Windows show these sums, and the server charges the same ones.
/// A step for which the tables have no row is free; what may be done at all is said by <see cref="EnhancementRules"/>.
/// </summary>
public static class Prices
{
    /// <summary>Each step is paid at the price of the level that it reaches.</summary>
    public static Cost UnitBuildup(int unitId, int fromLevel, int toLevel)
    {
        var rarity = MasterData.Unit[unitId].rarity_id;
        return new(Soul: MasterData.UnitBuildUpSoul.Values
            .Where(row => row.rarity_id == rarity && row.level > fromLevel && row.level <= toLevel).Sum(row => row.soul));
    }

    public static Cost UnitLimitBreak(UserUnitData unit) => EnhancementRules.NextLimitBreak(unit) is not { } step ? new()
        : new Cost(Soul: step.soul)
            .With(MasterData.CreateUnitLimitBreakItems(step.unit_limit_break_id).Select(row => (row.material_item_id, row.amount)));

    public static Cost UnitArousal(UserUnitData unit) => EnhancementRules.ArousalOf(unit) is not { } step ? new()
        : new Cost(Soul: MasterData.GetUnitArousalSoulData(MasterData.Unit[unit.unit_id].rarity_id)?.soul ?? 0)
            .With(MasterData.CreateUnitArousalItems(step.unit_arousal_item_group_id).Select(row => (row.material_item_id, row.amount)));

    public static Cost WeaponBuildup(UserWeaponData weapon, int toLevel)
    {
        var rarity = RarityOf(weapon.weapon_id);
        return new(Steps(weapon.level, toLevel).Sum(level => MasterData.GetWeaponBuildUpMoney(rarity, level)?.money ?? 0));
    }

    /// <summary>Some weapons have prices of their own; all others pay by rarity.</summary>
    public static Cost WeaponLimitBreak(int weaponId, int fromLevel, int toLevel)
    {
        var hasOwnPrices = MasterData.IsWeaponLimitBreakSpecialMoneyData(weaponId);
        return new(Steps(fromLevel, toLevel).Sum(level => (hasOwnPrices
            ? MasterData.GetWeaponLimitBreakSpecialMoneyData(weaponId, level)?.money
            : MasterData.GetWeaponLimitBreakMoneyData(RarityOf(weaponId), level)?.money) ?? 0));
    }

    public static Cost WeaponInheritance(UserWeaponData weapon) =>
        new(MasterData.GetWeaponInheritanceMoneyDataFormRarityId(RarityOf(weapon.weapon_id))?.money ?? 0);

    public static Cost WeaponArousal(UserWeaponData weapon) => EnhancementRules.ArousalOf(weapon) is not { } step ? new()
        : new Cost(step.money).With(MasterData.GetWeaponArousalItemDataFormItemGroupId(step.weapon_arousal_item_group_id)
            .Select(row => (row.material_item_id, row.amount)));

    public static Cost WeaponForging(int fromLevel, int toLevel)
    {
        var steps = ForgingSteps(fromLevel, toLevel);
        return new Cost(steps.Sum(step => step.money)).With(steps.Select(step => (step.material_item_id, step.amount)));
    }

    /// <summary>The table is keyed by the level that a step reaches, and is the same for all weapons.</summary>
    public static List<MasterWeaponForgingMaterialData> ForgingSteps(int fromLevel, int toLevel) =>
        [.. Steps(fromLevel, toLevel).Select(MasterData.WeaponForgingMaterial.GetSpecifiedMaster)
            .OfType<MasterWeaponForgingMaterialData>()];

    /// <summary>The money that a weapon sells for.</summary>
    public static int WeaponSale(UserWeaponData weapon) => MasterData.GetWeaponSaleSpecialMoney(weapon.weapon_id, weapon.level)?.money
        ?? MasterData.GetWeaponSaleMoney(RarityOf(weapon.weapon_id), weapon.level)?.money ?? 0;

    private static int RarityOf(int weaponId) => MasterData.Weapon[weaponId].rarity_id;

    private static IEnumerable<int> Steps(int from, int to) => Enumerable.Range(from + 1, Math.Max(0, to - from));
}
