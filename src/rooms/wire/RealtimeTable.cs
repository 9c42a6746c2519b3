namespace ONYR.Rooms;

/// <summary>Values by key, as they travel between the members of a room. A value keeps its exact type on the way.</summary>
public class RealtimeTable : Dictionary<string, object?>
{
    public RealtimeTable() { }

    public RealtimeTable(IEnumerable<KeyValuePair<string, object?>> entries) : base(entries) { }

    /// <summary>False when the key is absent or holds a value of another type.</summary>
    public bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        if (TryGetValue(key, out var found) && found is T typed)
        {
            value = typed;
            return true;
        }
        value = default;
        return false;
    }

    public T Get<T>(string key, T fallback) => TryGet<T>(key, out var value) ? value : fallback;

    /// <summary>Takes over a table of changes, in which null removes a key.</summary>
    public void Merge(RealtimeTable changes)
    {
        foreach (var (key, value) in changes) Change(key, value);
    }

    internal void Change(string key, object? value)
    {
        if (value is null) Remove(key);
        else this[key] = value;
    }
}
