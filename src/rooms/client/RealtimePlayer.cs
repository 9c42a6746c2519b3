namespace ONYR.Rooms;

/// <summary>A member of a room. After it has left, its name and properties stay readable.</summary>
public sealed class RealtimePlayer
{
    private readonly RoomClient client;

    internal RealtimePlayer(RoomClient client) => this.client = client;

    /// <summary>Its number in the room: 1 to 255, new with each join. 0 outside a room.</summary>
    public int ID { get; internal set; }

    /// <summary>The account that the server has checked. A member can't choose it; only without a room does the game set it.</summary>
    public int UserId { get; set; }

    public string NickName { get; set; } = "";
    public RealtimeTable CustomProperties => Shared.Values;
    public bool IsLocal => this == client.LocalPlayer;
    public bool IsMasterClient => this == client.MasterClient;

    internal SharedTable Shared { get; } = new();

    /// <summary>How many objects the service says it has made.</summary>
    internal int Spawned { get; set; }

    public override string ToString() => $"#{ID} {NickName}";
}
