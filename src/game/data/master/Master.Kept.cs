/*
 * Adds to three row types a skill list kept after first use, a lookup of dropping enemies by area,
 * and a shallow copy.
 */
namespace ONYR.Data.Master;

partial class MasterUnitData
{
    private List<MasterSkillData>? skillList;

    /// <summary>
    /// Built on the first call and then shared, so a caller that changes the list changes it for
    /// later callers too.
    /// </summary>
    public List<MasterSkillData> GetSkillList() => skillList ??= MasterData.CreateSkillListFromUnitId(unit_id);
}

partial class MasterBuildupItemData
{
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
