namespace ONYR.Network.Realtime;

/// <summary>
/// Marks an object that all members of a room have, made by <see cref="RealtimeNetwork.Instantiate"/>. It ends when its owner leaves.
/// </summary>
public sealed class RealtimeView : ComponentBase
{
    /// <summary>Null once the owner has left.</summary>
    public RealtimePlayer? Owner { get; internal set; }

    public int OwnerId { get; internal set; }
    public bool IsMine { get; internal set; }
    public object?[]? InstantiationData { get; internal set; }

    /// <summary>Tells the objects of one owner apart.</summary>
    internal int Number { get; set; }

    internal IRealtimeObject? Observed { get; set; }
}

/// <summary>The component beside a <see cref="RealtimeView"/> that gives the object its life.</summary>
public interface IRealtimeObject
{
    void OnRealtimeInstantiate(RealtimeView view);

    /// <summary>On the owner, several times a second: what the others are to read, or null.</summary>
    object? WriteStream();

    void ReadStream(object value);
}
