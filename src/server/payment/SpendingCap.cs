namespace ONYR.Server;

/// <summary>How much a player may spend on coins in a month. All amounts are in yen.</summary>
internal static class SpendingCap
{
    /// <summary>Players who want to be warned are, once a month passes this.</summary>
    public const int AlertFrom = 10_000;

    /// <summary>By the player's age band; none when there is no cap.</summary>
    public static int? Of(UserPlayerStatus player) =>
        player is { birthYear: { } year, birthMonth: { } month } ? AgeBands.BandOf(AgeBands.AgeOf(year, month, Clock.Now))?.cap : null;

    public static int Spent(Store store, long player) => ThisMonth(store, player).Sum(each => each.Price);

    public static IEnumerable<Payment> ThisMonth(Store store, long player)
    {
        var now = Clock.Now;
        return store.All<Payment>(player).Where(each => each.At.Year == now.Year && each.At.Month == now.Month);
    }
}
