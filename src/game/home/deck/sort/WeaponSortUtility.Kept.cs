/*
 * Gives weapons their entry points to the shared RosterOrder, and turns filter flags into tables
 * from id to whether it passes.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public static class WeaponSortUtility
{
    public static void Sort(Player owner, List<UserWeaponData> userWeaponList, SortAttributeFlag attributeFlag, SortWeaponTypeFlag typeFlag,
        SortKind kind, ArrangementKind arrangement) =>
            RosterOrder<UserWeaponData>.Sort(owner, userWeaponList, new(typeFlag, attributeFlag, kind, arrangement));

    public static Comparison<UserWeaponData>? GetSortMethodFromSortKind(SortKind kind) => RosterOrder<UserWeaponData>.ComparisonOf(kind);

    /// <summary>
    /// Holds ids 1 to 3: SWORD | BOW (5) gives true, false, true. There is no entry for 0; units
    /// add theirs.
    /// </summary>
    public static Dictionary<int, bool> CreateWeaponTypeFilterTable(SortWeaponTypeFlag typeFlag) =>
        TableOf((int)typeFlag, (int)SortWeaponTypeKind.BOW);

    /// <summary>
    /// Holds ids 1 to 5, so neither ALL nor NONE has an entry.
    /// </summary>
    public static Dictionary<int, bool> CreateAttributeFilterTable(SortAttributeFlag attributeFlag) =>
        TableOf((int)attributeFlag, (int)SortAttributeKind.DARK);

    private static Dictionary<int, bool> TableOf(int flags, int count) =>
        Enumerable.Range(1, count).ToDictionary(id => id, id => SortChoice.Has(flags, id));
}
