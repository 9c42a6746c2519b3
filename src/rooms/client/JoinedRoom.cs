namespace ONYR.Rooms;

/// <summary>The room that a client is in, as far as it has heard.</summary>
public sealed class JoinedRoom
{
    internal JoinedRoom(string name, int maxPlayers) => (Name, MaxPlayers) = (name, maxPlayers);

    public string Name { get; }
    public int MaxPlayers { get; }
    public int PlayerCount => Members.Count;

    /// <summary>Since when nobody had been there as this client came, on the service's clock; 0 in a new room or with others.</summary>
    public double EmptySince { get; internal init; }
    public RealtimeTable CustomProperties => Shared.Values;

    internal SharedTable Shared { get; } = new();

    /// <summary>By number. Replaced, never changed, so that it can be walked while members come and go.</summary>
    internal IReadOnlyList<RealtimePlayer> Members
    {
        get;
        set => field = value.Count <= RoomLimits.Members ? value : throw new InvalidDataException("the room has too many members");
    } = [];

    internal int Master { get; set; }

    internal RealtimePlayer? Find(int number)
    {
        for (var i = 0; i < Members.Count; i++)
            if (Members[i].ID == number) return Members[i];
        return null;
    }
}
