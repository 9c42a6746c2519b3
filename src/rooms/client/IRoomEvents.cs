namespace ONYR.Rooms;

/// <summary>What a client hands to its game, all from inside <see cref="RoomClient.Dispatch"/>.</summary>
public interface IRoomEvents
{
    void Notice(RealtimeNotice notice, object? argument);

    /// <param name="timestamp">When the service passed it on, in milliseconds of the service's clock.</param>
    void Message(RealtimePlayer sender, long timestamp, string name, RealtimeTable payload);

    /// <summary>Another member has made an object, which goes by its owner and number from then on.</summary>
    void Spawned(RealtimePlayer owner, int number, object? description);
    void Streamed(RealtimePlayer owner, int number, object? value);
    void Despawned(RealtimePlayer owner, int number);

    /// <summary>The member's objects go with it. Told for every member when the client itself is out of the room.</summary>
    void OwnerGone(RealtimePlayer owner);

    /// <summary>Another member has sent something that can't be read; it is dropped.</summary>
    void Unreadable(RealtimePlayer sender, string what);

    /// <summary>One of the calls above has thrown. The dispatch goes on.</summary>
    void Fault(Exception exception);
}
