namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>The orders of units and of weapons. What passes the filter comes first; ties go by number, then newest first.</summary>
public static class RosterOrder<T> where T : class
{
    private sealed record Entry(T Record, Traits Traits, Player Owner)
    {
        /// <summary>Only orders that go by values pay for working them out.</summary>
        public ClientEquipmentData<T> View => Kind.ViewOf(Record, Owner);
    }

    /// <summary>Favourites keep the order of the sort before them.</summary>
    private sealed class LastKind { public SortKind Value = SortKind.INVALID; }

    private static Belongings<T> Kind => Belongings<T>.Kind;
    private static bool IsWeapon => typeof(T) == typeof(UserWeaponData);

    /// <returns>How many pass the filter.</returns>
    public static int Sort(Player owner, List<T> records, SortChoice choice)
    {
        var last = World.State<LastKind>();
        var entries = records.Select(record => new Entry(record, Kind.TraitsOf(record), owner)).ToList();
        var order = entries.OrderByDescending(entry => choice.Passes(entry.Traits));
        if (choice.Kind == SortKind.FAVORITE) order = order.ThenByDescending(entry => Kind.Favorite(entry.Record));
        order = By(order, choice.Kind == SortKind.FAVORITE ? last.Value : choice.Kind, choice.Arrangement)
            .ThenBy(entry => Kind.MasterIdOf(entry.Record)).ThenByDescending(entry => Kind.GetTimeOf(entry.Record), StringComparer.Ordinal);
        records.Clear();
        records.AddRange(order.Select(entry => entry.Record));
        last.Value = choice.Kind;
        return entries.Count(entry => choice.Passes(entry.Traits));
    }

    private static IOrderedEnumerable<Entry> By(IOrderedEnumerable<Entry> order, SortKind kind, ArrangementKind arrangement)
    {
        var isHighFirst = arrangement == ArrangementKind.DESCENDING_ORDER;
        if (kind == SortKind.SYLLABARY_ORDER)
            return order.CreateOrderedEnumerable(entry => entry.Traits.Spell, StringComparer.Ordinal, IsWeapon);
        if (!Enum.IsDefined(arrangement)) return order;
        if (kind == SortKind.NEW)
            return order.CreateOrderedEnumerable(entry => Kind.GetTimeOf(entry.Record), StringComparer.Ordinal, isHighFirst);
        return KeyOf(kind) is { } key ? order.CreateOrderedEnumerable(key, null, isHighFirst) : order;
    }

    private static Func<Entry, int>? KeyOf(SortKind kind) => kind switch
    {
        SortKind.RARITY => entry => entry.Traits.Rarity,
        SortKind.UNIT_LEVEL when !IsWeapon => entry => entry.View.Level,
        SortKind.WEAPON_LEVEL when IsWeapon => entry => entry.View.Level,
        SortKind.HP => entry => entry.View.Status.Hp,
        SortKind.OFFENSE => entry => entry.View.Status.Offense,
        SortKind.DEFENSE => entry => entry.View.Status.Defense,
        SortKind.SPECIAL => entry => entry.View.Status.Special,
        SortKind.TOTAL_POWER => entry => entry.View.Status.Total,
        SortKind.RECOMMENDED_FORMATION => entry => entry.View.RecommendedStatus,
        // Sword and fire lead the usual, descending arrangement.
        SortKind.WEAPON_TYPE => entry => -entry.Traits.WeaponType,
        SortKind.ATTRIBUTE => entry => -entry.Traits.Attribute ?? 0,
        _ => null,
    };
}

public static class UnitSortUtility
{
    public static void Sort(Player owner, List<UserUnitData> userUnitList, SortWeaponTypeFlag typeFlag, SortKind kind,
        ArrangementKind arrangementKind) =>
        RosterOrder<UserUnitData>.Sort(owner, userUnitList, new(typeFlag, SortAttributeFlag.ALL, kind, arrangementKind));

    /// <summary>The id 0 stands for "any", and always passes.</summary>
    public static Dictionary<int, bool> CreateTypeFilterTable(SortWeaponTypeFlag typeFlag) =>
        new(WeaponSortUtility.CreateWeaponTypeFilterTable(typeFlag)) { [0] = true };

    public static Dictionary<int, bool> CreateRarityFilterTable(RarityFlag rarityFlag) =>
        new(Enumerable.Range(2, 4).ToDictionary(id => id, id => SortChoice.Has((int)rarityFlag, id))) { [0] = true };
}

public static class WeaponSortUtility
{
    public static void Sort(Player owner, List<UserWeaponData> userWeaponList, SortAttributeFlag attributeFlag, SortWeaponTypeFlag typeFlag,
        SortKind kind, ArrangementKind arrangement) =>
            RosterOrder<UserWeaponData>.Sort(owner, userWeaponList, new(typeFlag, attributeFlag, kind, arrangement));

    public static Dictionary<int, bool> CreateWeaponTypeFilterTable(SortWeaponTypeFlag typeFlag) => TableOf((int)typeFlag, 3);
    public static Dictionary<int, bool> CreateAttributeFilterTable(SortAttributeFlag attributeFlag) => TableOf((int)attributeFlag, 5);

    private static Dictionary<int, bool> TableOf(int flags, int count) =>
        Enumerable.Range(1, count).ToDictionary(id => id, id => SortChoice.Has(flags, id));
}
