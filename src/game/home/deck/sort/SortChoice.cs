namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>How a list is sorted, and what it shows.</summary>
public readonly record struct SortChoice(SortWeaponTypeFlag Types, SortAttributeFlag Attributes, SortKind Kind, ArrangementKind Arrangement)
{
    public bool Passes(Traits traits) =>
        Has((int)Types, traits.WeaponType) && (traits.Attribute is not { } attribute || Has((int)Attributes, attribute));

    /// <summary>Ids count from 1, and each has the bit below it.</summary>
    internal static bool Has(int flags, int id) => id is >= 1 and <= 31 && (flags & 1 << id - 1) != 0;
}
