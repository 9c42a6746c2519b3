namespace ONYR.Data.Master.Base;

/// <summary>One table of the master database and the store that its rows go to.</summary>
public abstract class MasterTable(string name)
{
    public string Name => name;

    /// <summary>Reads the table, or a stage's own table of that kind.</summary>
    public abstract void Load(MasterDatabase? database, string? stageId = null);
}

/// <inheritdoc/>
public sealed class MasterTable<TKey, TRow>(string name, Func<TKey> standIn, Action<MasterDataList<TKey, TRow>?> completed)
    : MasterTable(name)
    where TKey : notnull where TRow : class, IMasterRow<TKey>, new()
{
    public override void Load(MasterDatabase? database, string? stageId = null)
    {
        var table = stageId is null ? Name : $"{Name}_{stageId}";
        MasterDataList<TKey, TRow>? store = null;
        try
        {
            if (database is null) throw new InvalidOperationException("The master database is not open.");
            var rows = database.Read<TRow>(table);
            store = new(rows.Count) { OnProvideDummyId = standIn };
            foreach (var row in rows) store.Add(row.Key, row);
        }
        // A damaged table must not stop the game: it is left out, or ends before the fault.
        catch (Exception e) { Debug.LogException(new InvalidOperationException($"{table}: {e.Message}", e)); }
        completed(store);
    }
}
