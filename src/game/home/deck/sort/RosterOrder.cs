namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>The orders of units and of weapons. What passes the filter comes first; ties go by number, then newest first.</summary>
public static class RosterOrder<T> where T : class
{
    /// <summary>The sort under way, or the last one.</summary>
    private sealed class Current
    {
        /// <summary>Values are worked out once a sort, and only by orders that go by them.</summary>
        public readonly Dictionary<T, ClientEquipmentData<T>> Views = [];

        public Player? Owner;
        public ArrangementKind Arrangement = ArrangementKind.DESCENDING_ORDER;
        public SortKind Kind = SortKind.INVALID, KindBefore = SortKind.INVALID;
    }

    private static Belongings<T> Kind => Belongings<T>.Kind;
    private static Current Now => World.State<Current>();
    private static bool IsWeapon => typeof(T) == typeof(UserWeaponData);

    /// <returns>How many pass the filter.</returns>
    public static int Sort(Player owner, List<T> records, SortChoice choice)
    {
        var now = Now;
        (now.Owner, now.Arrangement, now.KindBefore, now.Kind) = (owner, choice.Arrangement, now.Kind, choice.Kind);
        now.Views.Clear();
        var passing = records.ToLookup(record => choice.Passes(Kind.TraitsOf(record)));
        var order = Comparer<T>.Create(ComparisonOf(choice.Kind) ?? DefaultOrder);
        records.Clear();
        records.AddRange([.. passing[true].Order(order), .. passing[false].Order(order)]);
        now.Views.Clear();
        return passing[true].Count();
    }

    /// <summary>Compares in the arrangement of the last sort. None for a kind that these records can't be sorted by.</summary>
    public static Comparison<T>? ComparisonOf(SortKind kind) => kind switch
    {
        SortKind.RARITY => By(record => Kind.TraitsOf(record).Rarity),
        SortKind.UNIT_LEVEL when !IsWeapon => By(record => ViewOf(record).Level),
        SortKind.WEAPON_LEVEL when IsWeapon => By(record => ViewOf(record).Level),
        SortKind.HP => By(record => ViewOf(record).Status.Hp),
        SortKind.OFFENSE => By(record => ViewOf(record).Status.Offense),
        SortKind.DEFENSE => By(record => ViewOf(record).Status.Defense),
        SortKind.SPECIAL => By(record => ViewOf(record).Status.Special),
        SortKind.TOTAL_POWER => By(record => ViewOf(record).Status.Total),
        SortKind.RECOMMENDED_FORMATION => By(record => ViewOf(record).RecommendedStatus),
        // Sword and fire lead the usual, descending arrangement.
        SortKind.WEAPON_TYPE => By(record => -Kind.TraitsOf(record).WeaponType),
        SortKind.ATTRIBUTE when IsWeapon => By(record => -Kind.TraitsOf(record).Attribute ?? 0),
        SortKind.NEW => Arranged((a, b) => string.CompareOrdinal(Kind.GetTimeOf(a), Kind.GetTimeOf(b))),
        // Units run from あ to ん and weapons from ん to あ, whatever the arrangement.
        SortKind.SYLLABARY_ORDER =>
            Then((a, b) => (IsWeapon ? -1 : 1) * string.CompareOrdinal(Kind.TraitsOf(a).Spell, Kind.TraitsOf(b).Spell), DefaultOrder),
        // Favourites keep the order of the sort before them.
        SortKind.FAVORITE => Then((a, b) => Kind.Favorite(b).CompareTo(Kind.Favorite(a)),
            (Now.KindBefore == SortKind.FAVORITE ? null : ComparisonOf(Now.KindBefore)) ?? DefaultOrder),
        _ => null,
    };

    private static Comparison<T> Arranged(Comparison<T> ascending) => Now.Arrangement switch
    {
        ArrangementKind.ASCENDING_ORDER => Then(ascending, DefaultOrder),
        ArrangementKind.DESCENDING_ORDER => Then((a, b) => ascending(b, a), DefaultOrder),
        _ => DefaultOrder,
    };

    private static int DefaultOrder(T a, T b) =>
        Kind.MasterIdOf(a) != Kind.MasterIdOf(b) ? Kind.MasterIdOf(a).CompareTo(Kind.MasterIdOf(b))
            : string.CompareOrdinal(Kind.GetTimeOf(b), Kind.GetTimeOf(a));

    private static Comparison<T> By(Func<T, int> key) => Arranged((a, b) => key(a).CompareTo(key(b)));
    private static Comparison<T> Then(Comparison<T> first, Comparison<T> tie) =>
        (a, b) => first(a, b) is not 0 and var order ? order : tie(a, b);

    private static ClientEquipmentData<T> ViewOf(T record) =>
        Now.Views.GetValueOrDefault(record) ?? (Now.Views[record] = Kind.ViewOf(record, Now.Owner));
}
