namespace ONYR.Data.Master.Base;

/// <summary>
/// The game's rules and content: one store for each table of the master database (null until it is loaded),
/// and lists made from them once after loading.
/// </summary>
public static partial class MasterData
{
    private sealed class Held { public readonly object?[] Stores = new object?[storeCount]; }

    private static object?[] Stores => World.State<Held>().Stores;

    /// <summary>Ties a kind of goods to its row and to the rows of the goods themselves.</summary>
    public sealed record GoodsTypeDefine(GoodsTypeKind Kind, MasterGoodsTypeData MasterGoodsType,
        Func<int, MasterGoodsData?>? GetMasterData);

    /// <summary>Goods that drop together, with the group's weight.</summary>
    public sealed record DropItemGroup(int rate, List<MasterDropItemData> dropItemDataList);

    // Whole tables as lists. Of the public ones only the first weapons, the login bonuses and the lucky boxes' rewards are read at present.

    [PerWorld] public static partial List<MasterUnitData> UnitDataList { get; private set; }
    [PerWorld] public static partial List<MasterUnitStoryData> UnitStoryList { get; private set; }
    [PerWorld] private static partial List<MasterWeaponData> weaponDataList { get; set; }

    /// <summary>The weapons that every player has from the start and can't sell.</summary>
    [PerWorld] public static partial List<MasterWeaponData> InitialWeaponDataList { get; private set; }
    [PerWorld] private static partial List<MasterUserGrowData> userGrowList { get; set; }
    [PerWorld] private static partial List<MasterWeaponBuildUpMoneyData> weaponBuildUpMoneyList { get; set; }
    [PerWorld] private static partial List<MasterEffectGradeData> effectGradeList { get; set; }
    [PerWorld] public static partial List<MasterLoginBonusData> LoginBonusDataList { get; private set; }
    [PerWorld] public static partial List<MasterLoginBonusRewardData> LoginBonusRewardDataList { get; private set; }
    [PerWorld] public static partial List<MasterLoginBonusTimesData> LoginBonusTimesDataList { get; private set; }
    [PerWorld] public static partial List<MasterLoginBonusBeforeAnimationData> LoginBonusBeforeAnimationDataList { get; private set; }
    [PerWorld] public static partial List<MasterLoginBonusEffectSettingData> LoginBonusEffectSettingDataList { get; private set; }
    [PerWorld] public static partial List<MasterLuckyBoxData> LuckyBoxDataList { get; private set; }
    [PerWorld] public static partial List<MasterLuckyBoxRewardData> LuckyBoxRewardDataList { get; private set; }

    /// <summary>The player rank that opens each sub slot of a deck.</summary>
    [PerWorld] public static partial Dictionary<int, int> SubUnitSlotReleaseRankDict { get; private set; }
    [PerWorld] public static partial Dictionary<int, int> SubWeaponSlotReleaseRankDict { get; private set; }

    /// <summary>The souls of each level step by rarity, in ascending level.</summary>
    [PerWorld] public static partial OrderedDictionary<int, List<MasterUnitBuildupSoulData>> UnitBuildupSoulDict { get; private set; }

    /// <summary>Nobody reads it at present.</summary>
    [PerWorld] public static partial Dictionary<int, int> MaxUnitLimitBreakLevelDict { get; private set; }
    [PerWorld] public static partial int MaxWeaponForgingLevel { get; private set; }
    [PerWorld] private static partial OrderedDictionary<int, GoodsTypeDefine> goodsTypeDefineDic { get; set; }

    /// <summary>Makes the lists and values that depend on whole tables.</summary>
    public static void Deserialize()
    {
        UnitDataList = [.. Unit.Values];
        UnitStoryList = [.. UnitStory.Values];
        weaponDataList = [.. Weapon.Values];
        userGrowList = [.. UserGrow.Values];
        weaponBuildUpMoneyList = [.. WeaponBuildUpMoney.Values];
        effectGradeList = [.. EffectGrade.Values];
        LoginBonusDataList = [.. LoginBonus.Values];
        LoginBonusRewardDataList = [.. LoginBonusReward.Values];
        LoginBonusTimesDataList = [.. LoginBonusTimes.Values];
        LoginBonusBeforeAnimationDataList = [.. LoginBonusBeforeAnimation.Values];
        LoginBonusEffectSettingDataList = [.. LoginBonusEffectSetting.Values];
        LuckyBoxDataList = [.. LuckyBox.Values];
        LuckyBoxRewardDataList = [.. LuckyBoxReward.Values];

        // The rows of the table of open conditions that are about sub slots.
        SubUnitSlotReleaseRankDict = new() { [1] = OpenCondition[3].value, [2] = OpenCondition[4].value };
        SubWeaponSlotReleaseRankDict = new() { [1] = OpenCondition[5].value, [2] = OpenCondition[6].value };
        InitialWeaponDataList = [.. weaponDataList.Where(row => !row.enable_delete_flag)];
        UnitBuildupSoulDict = new(UnitBuildUpSoul.Values.GroupBy(row => row.rarity_id)
            .Select(rows => KeyValuePair.Create(rows.Key, rows.OrderBy(row => row.level).ToList())));
        MaxUnitLimitBreakLevelDict = UnitLimitBreak.Values.GroupBy(row => row.rarity_id)
            .ToDictionary(rows => rows.Key, rows => rows.Max(row => row.limit_break_level));
        MaxWeaponForgingLevel = WeaponForging.Values.Max(row => row.max_forging_level);
        goodsTypeDefineDic = DefineGoods();
    }

    private static OrderedDictionary<int, GoodsTypeDefine> DefineGoods()
    {
        var defines = new OrderedDictionary<int, GoodsTypeDefine>();
        Define(MasterCode.UNIT, GoodsTypeKind.UNIT, id => Unit[id]);
        Define(MasterCode.WEAPON, GoodsTypeKind.WEAPON, id => Weapon[id]);
        Define(MasterCode.MONEY, GoodsTypeKind.MONEY);
        Define(MasterCode.COIN, GoodsTypeKind.COIN);
        Define(MasterCode.MATERIAL_ITEM, GoodsTypeKind.MATERIAL_ITEM, id => MaterialItem[id]);
        Define(MasterCode.GACHA_TICKET, GoodsTypeKind.GACHA_TICKET, id => GachaTicket[id]);
        Define(MasterCode.SOUL, GoodsTypeKind.SOUL);
        return defines;

        void Define(string code, GoodsTypeKind kind, Func<int, MasterGoodsData?>? find = null)
        {
            var row = GetMasterGoodsType(code) ?? throw new InvalidOperationException($"There is no goods type \"{code}\".");
            defines.Add(row.goods_type_id, new(kind, row, find));
        }
    }
}
