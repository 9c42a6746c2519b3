namespace ONYR.Battle.Events;

/// <summary>The values that travel with a stage event, under the keys of its kind.</summary>
public sealed class EventTable : Dictionary<Enum, object>
{
    /// <summary>The value of a key; none when it is absent or of another type.</summary>
    public T? Find<T>(Enum key) where T : struct => TryGetValue(key, out var value) && value is T typed ? typed : null;
}
