namespace ONYR.Server.Players;

/// <summary>Numbers a player's units, weapons and presents. No id is used twice, so a late request never hits a newer thing.</summary>
internal static class Ids
{
    [Stored("LastId")]
    private sealed record Last(int Id);

    public static int Next(Store store, long player, string what, int least = 1)
    {
        var id = Math.Max((store.Find<Last>(player, what)?.Id ?? 0) + 1, least);
        store.Save(new Last(id), player, what);
        return id;
    }

    /// <summary>Keeps an id from being given out again.</summary>
    public static void Reserve(Store store, long player, string what, int id)
    {
        if (id > (store.Find<Last>(player, what)?.Id ?? 0)) store.Save(new Last(id), player, what);
    }
}
