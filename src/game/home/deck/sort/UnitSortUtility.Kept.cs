/*
 * Gives units their entry points to the shared RosterOrder, and builds tables that say for each id
 * whether it passes a filter.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public static class UnitSortUtility
{
    /// <summary>
    /// Passes ALL for the attributes, as callers can't filter units by them here.
    /// </summary>
    public static void Sort(Player owner, List<UserUnitData> userUnitList, SortWeaponTypeFlag typeFlag, SortKind kind,
        ArrangementKind arrangementKind) =>
        RosterOrder<UserUnitData>.Sort(owner, userUnitList, new(typeFlag, SortAttributeFlag.ALL, kind, arrangementKind));

    public static Comparison<UserUnitData>? GetSortMethodFromSortKind(SortKind kind) => RosterOrder<UserUnitData>.ComparisonOf(kind);

    /// <summary>The id 0 stands for "any", and always passes.</summary>
    public static Dictionary<int, bool> CreateTypeFilterTable(SortWeaponTypeFlag typeFlag) =>
        new(WeaponSortUtility.CreateWeaponTypeFilterTable(typeFlag)) { [0] = true };

    /// <summary>
    /// Starts at R (2) and takes LR - N = 4 ids, so the table holds 2 to 5 and the added 0; N has
    /// no entry.
    /// </summary>
    public static Dictionary<int, bool> CreateRarityFilterTable(RarityFlag rarityFlag) =>
        new(Enumerable.Range((int)RarityKind.R, RarityKind.LR - RarityKind.N)
            .ToDictionary(id => id, id => SortChoice.Has((int)rarityFlag, id)))
        { [0] = true };
}
