namespace ONYR.Rooms;

/// <summary>A client's copy of a property table. A key with own writes under way keeps the latest of them until they are back.</summary>
internal sealed class SharedTable
{
    private readonly Dictionary<string, int> underWay = [];

    public RealtimeTable Values { get; } = [];

    public void Write(RealtimeTable changes)
    {
        Values.Merge(changes);
        foreach (var key in changes.Keys) underWay[key] = underWay.GetValueOrDefault(key) + 1;
    }

    /// <summary>An own write comes back with the true values, which differ from the written ones when it was refused.</summary>
    public void Receive(RealtimeTable changes, bool isOwn)
    {
        foreach (var (key, value) in changes)
        {
            var writes = underWay.GetValueOrDefault(key);
            if (isOwn && writes > 0) underWay[key] = --writes;
            if (writes == 0) Values.Change(key, value);
        }
        if (Values.Count > 2 * RoomLimits.Usual.TableKeys) throw new InvalidDataException("a table is too long");
    }
}
