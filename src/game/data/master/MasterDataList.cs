namespace ONYR.Data.Master;

/// <summary>
/// The rows of one master table by key, in the order of the database. A missing row is reported and answered
/// with the table's stand-in, so that a gap in the content never stops the game.
/// </summary>
public sealed class MasterDataList<TKey, TRow>(int count) : OrderedDictionary<TKey, TRow>(count) where TKey : notnull where TRow : class
{
    /// <summary>Gives the key of the stand-in.</summary>
    public Func<TKey>? OnProvideDummyId { get; set; }

    public new TRow this[TKey id] { get => Get(id); set => base[id] = value; }

    /// <summary>The row, else the stand-in, else the first row. Null in an empty table, and where no stand-in is named.</summary>
    public TRow Get(TKey id)
    {
        if (TryGetValue(id, out var row)) return row;
        Debug.LogError($"指定されたマスタは存在しません。[ {typeof(TRow).Name} ][ {id} ].");
        if (OnProvideDummyId is null) return null!;
        var standIn = OnProvideDummyId();
        if (TryGetValue(standIn, out row)) return row;
        Debug.LogWarning($"存在しないダミーIDが設定されています。[ {typeof(TRow).Name} ][ {standIn} ].");
        return Count > 0 ? GetAt(0).Value : null!;
    }

    /// <summary>The row, or null when there is none.</summary>
    public TRow? GetSpecifiedMaster(TKey id) => TryGetValue(id, out var row) ? row : null;
}
