namespace ONYR.Data.Master;

// Rows that are looked for by value: the row that is asked compares itself with those of the table.

partial class MasterUserGrowData : IComparable<MasterUserGrowData>, IComparable
{
    public int CompareTo(MasterUserGrowData? data) => data is null ? 1 : sum_experience_value.CompareTo(data.sum_experience_value);
    public int CompareTo(object? data) => CompareTo(data as MasterUserGrowData);
}

partial class MasterWeaponBuildUpMoneyData : IComparable<MasterWeaponBuildUpMoneyData>, IComparable
{
    public int CompareTo(MasterWeaponBuildUpMoneyData? data) =>
        data is null ? 1 : (rarity_id, level).CompareTo((data.rarity_id, data.level));
    public int CompareTo(object? data) => CompareTo(data as MasterWeaponBuildUpMoneyData);
}

partial class MasterEffectGradeData : IComparable<MasterEffectGradeData>, IComparable
{
    // Set only in the row that is asked: the points of a gauge, and which gauge it is.
    public bool IsSkill { get; set; }
    public int MysteriesPoint { get; set; }
    public int SkillPoint { get; set; }

    public int CompareTo(MasterEffectGradeData? data) => data is null ? 1 : IsSkill ? CompareToSkill(data) : CompareToMysteries(data);
    public int CompareTo(object? data) => CompareTo(data as MasterEffectGradeData);
    public int CompareToSkill(MasterEffectGradeData data) => Compare(SkillPoint, data.skill_min, data.skill_max);
    public int CompareToMysteries(MasterEffectGradeData data) => Compare(MysteriesPoint, data.mysteries_min, data.mysteries_max);

    private static int Compare(int point, int min, int max) => point > max ? 1 : point < min ? -1 : 0;
}
