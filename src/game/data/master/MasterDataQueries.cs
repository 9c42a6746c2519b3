namespace ONYR.Data.Master.Base;

// The questions that the game asks of the master tables more than once. A query for one row gives null when none matches.
public static partial class MasterData
{
    /// <summary>
    /// A null store, such as that of a stage table before its loading, gives an empty list. The
    /// list is new on each call, but it holds the stored rows themselves, so changing a row changes
    /// the master data.
    /// </summary>
    private static List<T> Where<T>(IEnumerable<KeyValuePair<int, T>>? store, Func<T, bool> match)
    {
        var found = new List<T>();
        if (store is not null)
            foreach (var (_, row) in store)
                if (match(row)) found.Add(row);
        return found;
    }

    /// <summary>
    /// The first match in the order of the database wins when several rows fit. Unlike Where, this
    /// needs a store that is loaded.
    /// </summary>
    private static T? First<T>(IEnumerable<KeyValuePair<int, T>> store, Func<T, bool> match) where T : class
    {
        foreach (var (_, row) in store)
            if (match(row)) return row;
        return null;
    }

    /// <summary>Searches rows in ascending order for the one equal to the probe, else on request for the nearest below it.</summary>
    private static T? Search<T>(List<T> rows, T probe, bool orBelow = false) where T : class, IComparable<T>
    {
        // Holds the highest row so far found to be below the probe. Later finds can only lie
        // higher, because low moves past each one.
        T? below = null;
        // With sums 0, 100 and 300 and a probe of 150, the middle row 100 is below and is kept,
        // then 300 is above and high drops to 1. That ends the loop, and the answer is 100 with
        // orBelow, else null. An empty list skips the loop and gives null.
        for (int low = 0, high = rows.Count - 1; low <= high;)
        {
            var middle = low + (high - low) / 2;
            // The probe has to be the one that compares: in MasterEffectGradeData the points are
            // set in the probe alone and are held against the range of the table's row. Swapping
            // the two sides would compare the wrong fields.
            var order = probe.CompareTo(rows[middle]);
            if (order == 0) return rows[middle];
            if (order < 0) high = middle - 1;
            else
            {
                below = rows[middle];
                low = middle + 1;
            }
        }
        // Still null with orBelow when the probe lies below the first row.
        return orBelow ? below : null;
    }

    // Player ranks

    public static MasterUserGrowData? GetUserGrowFromExperience(int experience) =>
        Search(userGrowList, new() { sum_experience_value = experience }, orBelow: true);

    /// <summary>
    /// Scans by value, because the order that Search uses for this list is that of the summed
    /// experience, not of the rank.
    /// </summary>
    public static MasterUserGrowData? GetUserGrowFromRank(int rank) => userGrowList.Find(row => row.rank == rank);

    // Abilities and skills

    /// <summary>The abilities of a unit's line, then those of a weapon.</summary>
    public static List<MasterAbilityData> CreateAbilityList(int unitId, int weaponId)
    {
        var ids = CreateWeaponAbilityListFromWeaponId(weaponId).Select(row => row.ability_id);
        if (Unit.GetSpecifiedMaster(unitId) is { } unit)
            ids = CreateUnitAbilityListFromUnitId(unit.base_unit_id).Select(row => row.ability_id).Concat(ids);
        return [.. ids.Select(id => Ability[id])];
    }

    /// <param name="unitId">The first form of the unit's line.</param>
    public static List<MasterUnitAbilityData> CreateUnitAbilityListFromUnitId(int unitId) =>
        Where(UnitAbility, row => row.unit_id == unitId);
    public static List<MasterWeaponAbilityData> CreateWeaponAbilityListFromWeaponId(int weaponId) =>
        Where(WeaponAbility, row => row.weapon_id == weaponId);
    public static List<MasterSkillParameterData> CreateSkillParameterListFromUnitId(int unitId) =>
        Where(SkillParameter, row => row.unit_id == unitId);
    /// <summary>
    /// Scans all skill parameters on each call; MasterUnitData.GetSkillList keeps the result for
    /// its unit.
    /// </summary>
    public static List<MasterSkillData> CreateSkillListFromUnitId(int unitId) =>
        [.. CreateSkillParameterListFromUnitId(unitId).Select(row => Skill[row.skill_id])];
    public static MasterSkillParameterData? GetSkillParameterFromSkillId(int skillId) =>
        First(SkillParameter, row => row.skill_id == skillId);

    /// <summary>
    /// Empty until EnemyStatusDataInit has loaded the stage's rows.
    /// </summary>
    public static List<MasterAbilityData> GetEnemyStatusAbilityListByEnemyStatusId(int enemyStatusId) =>
        [.. Where(EnemyStatusAbility, row => row.enemy_status_id == enemyStatusId).Select(row => Ability[row.ability_id])];

    /// <summary>The strength of an enemy's attack; an empty row when the attack has none.</summary>
    public static MasterEnemySkillParameterData GetMasterEnemySkillParameter(int enemyId, int attackId) =>
        First(EnemySkillParameter, row => row.enemy_id == enemyId && row.attack_id == attackId) ?? new();

    // Enhancement of units

    public static MasterUnitArousalData? GetUnitArousalDataFromUnitId(int unitId) =>
        First(UnitArousal, row => row.before_unit_id == unitId);
    public static MasterUnitArousalItemData[] CreateUnitArousalItems(int groupId) =>
        [.. Where(UnitArousalItem, row => row.unit_arousal_item_group_id == groupId)];
    public static MasterUnitArousalSoulData? GetUnitArousalSoulData(int rarityId) =>
        First(UnitArousalSoul, row => row.rarity_id == rarityId);

    public static MasterUnitLimitBreakData? GetUnitLimitBreakData(int rarityId, int limitBreakLevel) =>
        First(UnitLimitBreak, row => row.rarity_id == rarityId && row.limit_break_level == limitBreakLevel);

    public static MasterUnitLimitBreakItemData[] CreateUnitLimitBreakItems(int unitLimitBreakId) =>
        [.. Where(UnitLimitBreakItem, row => row.unit_limit_break_id == unitLimitBreakId)];

    // Enhancement of weapons

    public static MasterWeaponBuildUpMoneyData? GetWeaponBuildUpMoney(int rarityId, int level) =>
        Search(weaponBuildUpMoneyList, new() { rarity_id = rarityId, level = level });

    public static MasterWeaponSaleMoneyData? GetWeaponSaleMoney(int rarityId, int level) =>
        First(WeaponSaleMoney, row => row.rarity_id == rarityId && row.level == level);

    public static MasterSpecialWeaponSaleMoneyData? GetWeaponSaleSpecialMoney(int weaponId, int level) =>
        First(WeaponSaleSpecialMoney, row => row.weapon_id == weaponId && row.level == level);

    public static MasterWeaponLimitBreakMoneyData? GetWeaponLimitBreakMoneyData(int rarityId, int limitBreakLevel) =>
        First(WeaponLimitBreakMoney, row => row.rarity_id == rarityId && row.limit_break_level == limitBreakLevel);

    /// <summary>Whether the weapon's limit breaks have prices of their own, which then replace those by rarity.</summary>
    public static bool IsWeaponLimitBreakSpecialMoneyData(int weaponId) =>
        First(WeaponLimitBreakSpecialMoney, row => row.weapon_id == weaponId) is not null;

    /// <summary>
    /// Can be null even when IsWeaponLimitBreakSpecialMoneyData is true, since that asks for any
    /// row of the weapon and this for one exact level.
    /// </summary>
    public static MasterSpecialWeaponLimitBreakMoneyData? GetWeaponLimitBreakSpecialMoneyData(int weaponId, int limitBreakLevel) =>
        First(WeaponLimitBreakSpecialMoney, row => row.weapon_id == weaponId && row.limit_break_level == limitBreakLevel);

    public static MasterWeaponArousalData? GetWeaponArousalDataFormBeforeWeaponId(int weaponId) =>
        First(WeaponArousal, row => row.before_weapon_id == weaponId);

    public static MasterWeaponArousalItemData[] GetWeaponArousalItemDataFormItemGroupId(int groupId) =>
        [.. Where(WeaponArousalItem, row => row.weapon_arousal_item_group_id == groupId)];

    public static MasterWeaponInheritanceMoneyData? GetWeaponInheritanceMoneyDataFormRarityId(int rarityId) =>
        First(WeaponInheritanceMoney, row => row.rarity_id == rarityId);

    /// <summary>
    /// The probe leaves IsSkill false, so mysteries_min and mysteries_max decide, both ends
    /// included: 50 points match a row from 40 to 59. Points outside all ranges give null, as
    /// orBelow is not set.
    /// </summary>
    public static MasterEffectGradeData? GetMysteriesGaugeRank(int mysteriesPoint) =>
        Search(effectGradeList, new() { MysteriesPoint = mysteriesPoint });

    // Goods, exchange and challenges

    public static GoodsTypeDefine? GetGoodsTypeDefine(int goodsTypeId) => goodsTypeDefineDic.GetValueOrDefault(goodsTypeId);
    /// <summary>
    /// Kinds that DefineGoods does not enter, such as INVALID, give null.
    /// </summary>
    public static GoodsTypeDefine? GetGoodsTypeDefine(GoodsTypeKind kind) =>
        goodsTypeDefineDic.Values.FirstOrDefault(define => define.Kind == kind);
    /// <summary>
    /// DefineGoods calls this while goodsTypeDefineDic is still being made, so it has to read the
    /// GoodsType store itself.
    /// </summary>
    public static MasterGoodsTypeData? GetMasterGoodsType(string code) => First(GoodsType, row => row.code == code);

    public static MasterExchangeGoodsData? GetExchangeGoodsDataFromSettingId(int settingId) =>
        First(ExchangeGoods, row => row.exchange_goods_setting_id == settingId);
    public static List<MasterExchangeMaterialData> GetExchangeMaterialList(int settingId) =>
        Where(ExchangeMaterial, row => row.exchange_goods_setting_id == settingId);
    /// <summary>
    /// Gives one reward only: further rows of the same group are ignored.
    /// </summary>
    public static MasterAchievementRewardData? GetAchievementRewardFromGroupId(int groupId) =>
        First(AchievementReward, row => row.achievement_reward_group_id == groupId);

    // Lucky boxes

    public static List<MasterLuckyBoxRewardData> GetLuckyBoxRewardDataList(int luckyBoxId) =>
        LuckyBoxRewardDataList.FindAll(row => row.luckybox_id == luckyBoxId);

    public static List<MasterLuckyBoxRewardData> GetLuckyBoxRewardDataListFromTimes(int luckyBoxId, int times) =>
        LuckyBoxRewardDataList.FindAll(row => row.luckybox_id == luckyBoxId && row.times == times);

    /// <summary>The number of draws of a box, with the purchase itself when it counts.</summary>
    public static int GetLuckyBoxMaxTimes(int luckyBoxId, bool isCountPurchase) =>
        GetLuckyBoxRewardDataList(luckyBoxId).Select(row => row.times).DefaultIfEmpty().Max() + (isCountPurchase ? 1 : 0);
}
