namespace ONYR.Server.Players;

/// <summary>Their numbers are on players' disks: a new one comes last.</summary>
public enum Collected { Unit, Weapon, Enemy }

/// <summary>A player's dictionary: every form that was ever owned and every enemy that was met, with the time. Nothing leaves it.</summary>
public sealed class Collection(Store store, long player)
{
    [Stored("DictionaryEntry")]
    private sealed record Entry(string At);

    /// <summary>True when the entry is new.</summary>
    public bool Register(Collected kind, int id)
    {
        if (store.Find<Entry>(player, Key(kind, id)) is not null) return false;
        store.Save(new Entry(DateTimeHelper.NowToStringFull()), player, Key(kind, id));
        return true;
    }

    public bool Has(Collected kind, int id) => TimeOf(kind, id) is not null;

    /// <summary>None for what isn't in the dictionary.</summary>
    public string? TimeOf(Collected kind, int id) => store.Find<Entry>(player, Key(kind, id))?.At;

    private static string Key(Collected kind, int id) => $"{(int)kind} {id}";
}
