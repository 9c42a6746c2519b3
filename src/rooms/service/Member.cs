namespace ONYR.Rooms;

/// <summary>A link's seat in a room. Read and changed under the room's lock.</summary>
internal sealed class Member(Room room, RoomPeer peer, int number, RealtimeTable properties)
{
    public Room Room => room;
    public RoomPeer Peer => peer;
    public int Number => number;
    public RealtimeTable Properties => properties;

    /// <summary>The entries that tell later members of its objects, by the objects' numbers.</summary>
    public SortedDictionary<int, byte[]> Objects { get; } = [];

    /// <summary>The entries with the last state that each of them has sent.</summary>
    public Dictionary<int, byte[]> States { get; } = [];

    /// <summary>The last buffered message of each name.</summary>
    public OrderedDictionary<string, byte[]> Buffered { get; } = [];

    /// <summary>Also those that are gone again.</summary>
    public int Spawned { get; set; }

    public IEnumerable<byte[]> Kept => [.. Objects.Values, .. States.Values, .. Buffered.Values];

    public object?[] ToWire() => [number, peer.Account, peer.Name, properties];
}
