/*
 * Adds lookups to the master tables, along with fixed ids that don't depend on loaded data. Most
 * lookups answer a missing row with null, 0 or an empty array rather than an exception.
 */
namespace ONYR.Data.Master.Base;

public partial class MasterAPIClient
{
    public MasterDatabase? APIDatabase => database;
    public static int ProvideSkillAbilityDummyId() => 610906;
    public static int ProvideUnitClassDummyId() => 10010011;
    public static int ProvideArmsEffectParameterDummyId() => 110106;
    public static int ProvideArmsEvolutionItemDummyId() => 10;
    public static int ProvideEventAreaDummyId() => 100;
    public static int ProvideStageDummyId() => 10;
    public static int ProvideBigBattleDropItemProbabilityDummyId() => 1;
}

public static partial class MasterData
{
    /// <summary>No skill slot needs a rank, so nothing fills it.</summary>
    [PerWorld] public static partial Dictionary<int, int>? NeedSkillSlotReleaseRank { get; private set; }

    public static MasterWeaponBuildUpMoneyData? GetWeaponBuildUpMoneyFromLevel(int level) => GetWeaponBuildUpMoney(0, level);

    public static MasterEffectGradeData? GetSkillRecoveryTimeRank(int skillPoint) =>
        Search(effectGradeList, new() { IsSkill = true, SkillPoint = skillPoint });

    /// <summary>
    /// An unknown code gives 0, so 0 has to be read as no type.
    /// </summary>
    public static int GetMasterGoodsTypeId(string code) => GetMasterGoodsType(code)?.goods_type_id ?? 0;
    /// <summary>
    /// Takes the last row for the highest rank, so UserGrow must be in ascending order. If that row
    /// has rank 50, only 50 gives true; an empty table gives false.
    /// </summary>
    public static bool IsUserRankMax(int rank) => UserGrow.Count > 0 && UserGrow.GetAt(UserGrow.Count - 1).Value.rank == rank;

    /// <summary>
    /// Null if the type is unknown or has no GetMasterData.
    /// </summary>
    public static MasterGoodsData? GetMasterGoods(int goodsId, int goodsTypeId) =>
        GetGoodsTypeDefine(goodsTypeId)?.GetMasterData?.Invoke(goodsId);
}

public static partial class MasterData
{
    /// <summary>
    /// Scans the whole table on each call and returns a new array.
    /// </summary>
    public static MasterUnitStoryData[] CreateUnitStories(int baseUnitId, int type) =>
        [.. UnitStory.Values.Where(row => row.base_unit_id == baseUnitId && row.type == type)];

    /// <summary>No table holds lines of missions, so there are none.</summary>
    public static List<T> GetMasterBigBattleInsertMissionData<T>(int situationType, int missionId) => [];
}
