namespace ONYR.Data.DataCache;

/// <summary>What may be enhanced, sold or used up, whatever it costs. Client and server both ask here.</summary>
public static class EnhancementRules
{
    /// <summary>Rows of the table of open conditions.</summary>
    private const int ForgingCondition = 1, InheritanceCondition = 2;

    /// <summary>The player's rank from which the operation is open.</summary>
    public static int ForgingRank => MasterData.OpenCondition[ForgingCondition].value;
    public static int InheritanceRank => MasterData.OpenCondition[InheritanceCondition].value;

    public static int MaxLevelOf(UserUnitData unit) => MasterData.Rarity[MasterData.Unit[unit.unit_id].rarity_id].unit_max_level;

    public static int MaxLevelOf(UserWeaponData weapon) => MasterData.Rarity[RowOf(weapon).rarity_id].weapon_max_level;

    public static bool CanBuildUp(UserUnitData unit, int level) => level > unit.level && level <= MaxLevelOf(unit);

    public static bool CanBuildUp(UserWeaponData weapon, int level) => level > weapon.level && level <= MaxLevelOf(weapon);

    /// <summary>None at the highest level. An awakened unit pays by the rarity of its first form.</summary>
    public static MasterUnitLimitBreakData? NextLimitBreak(UserUnitData unit) =>
        MasterData.GetUnitLimitBreakData(MasterData.Unit[MasterData.Unit[unit.unit_id].base_unit_id].rarity_id,
            unit.limit_break_level + 1);

    /// <summary>None for a last form.</summary>
    public static MasterUnitArousalData? ArousalOf(UserUnitData unit) =>
        MasterData.GetUnitArousalDataFromUnitId(unit.unit_id) is { after_unit_id: > 0 } row ? row : null;

    public static MasterWeaponArousalData? ArousalOf(UserWeaponData weapon) =>
        MasterData.GetWeaponArousalDataFormBeforeWeaponId(weapon.weapon_id) is { after_weapon_id: > 0 } row ? row : null;

    public static bool CanArouse(UserUnitData unit) => ArousalOf(unit) is not null && unit.level >= MaxLevelOf(unit);

    public static bool CanArouse(UserWeaponData weapon) => ArousalOf(weapon) is not null && weapon.level >= MaxLevelOf(weapon);

    public static bool CanForge(UserWeaponData weapon, int level) =>
        level > weapon.forging_level && level <= MasterData.MaxWeaponForgingLevel;

    /// <summary>
    /// Whether the smith melts weapons of this family down or into one another. Those are the families that the table of arousals
    /// lists, also with a row that leads to no other form.
    /// </summary>
    public static bool IsWorkable(UserWeaponData weapon) =>
        MasterData.GetWeaponArousalDataFormBeforeWeaponId(RowOf(weapon).base_weapon_id) is not null;

    /// <summary>One of those that every player starts with and keeps.</summary>
    public static bool IsInitial(UserWeaponData weapon) => !RowOf(weapon).enable_delete_flag;

    /// <summary>Made to be sold: nobody fights with it.</summary>
    public static bool IsSaleOnly(int weaponId) => MasterData.WeaponSaleSpecialMoney.Values.Any(row => row.weapon_id == weaponId);

    public static bool IsSaleOnly(UserWeaponData weapon) => IsSaleOnly(weapon.weapon_id);

    /// <summary>Whether it may be sold or used up.</summary>
    public static bool IsSpare(UserWeaponData weapon, IEnumerable<UserDeckData> decks) =>
        !weapon.favorite_flag && !IsInitial(weapon) && !decks.Any(deck => deck.IsEquipWeapon(weapon.user_weapon_id));

    /// <summary>Another weapon of the same family.</summary>
    public static bool IsPartner(UserWeaponData weapon, UserWeaponData other) =>
        other.user_weapon_id != weapon.user_weapon_id && RowOf(other).base_weapon_id == RowOf(weapon).base_weapon_id;

    public static bool CanLimitBreak(UserWeaponData weapon, UserWeaponData material) =>
        IsWorkable(weapon) && IsPartner(weapon, material)
            && LimitBreakLevelWith(weapon, material.limit_break_level) > weapon.limit_break_level;

    /// <summary>The material brings all its levels; those beyond the highest are lost.</summary>
    public static int LimitBreakLevelWith(UserWeaponData weapon, int addedLevels) =>
        Math.Min(weapon.limit_break_level + addedLevels, WeaponConst.LimitBreak.LIMIT_BREAK_MAX);

    public static bool TakesPartInInheritance(UserWeaponData weapon) => !IsInitial(weapon) && !IsSaleOnly(weapon);

    /// <summary>Both slots must be of one class and be as they are described, and the material's must hold something.</summary>
    public static bool CanInherit(UserWeaponData weapon, UserWeaponAbilityData slot, UserWeaponData material,
        UserWeaponAbilityData given) =>
        weapon.user_weapon_id != material.user_weapon_id && TakesPartInInheritance(weapon) && TakesPartInInheritance(material)
        && IsWorkable(material) && slot.main_flag == given.main_flag && given.ability_id > 0 && Has(weapon, slot) && Has(material, given);

    /// <summary>The weapon's abilities once a slot has taken the given one.</summary>
    public static UserWeaponAbilityData[] AbilitiesWith(UserWeaponData weapon, UserWeaponAbilityData slot, UserWeaponAbilityData given)
    {
        var table = new ClientWeaponAbilityData(weapon);
        table.SetAbility(slot.main_flag, slot.slot_number, given);
        return Array.FindAll(table.AbilityArray, ability => ability.ability_id > 0);
    }

    private static bool Has(UserWeaponData weapon, UserWeaponAbilityData slot) => new ClientWeaponAbilityData(weapon).AbilityArray
        .Any(own => (own.main_flag, own.slot_number, own.ability_id) == (slot.main_flag, slot.slot_number, slot.ability_id));

    private static MasterWeaponData RowOf(UserWeaponData weapon) => MasterData.Weapon[weapon.weapon_id];
}
