namespace ONYR.Network.Realtime;

/// <summary>The room service as the game sees it: the link, the room, its members, its clock and its objects.</summary>
public static partial class RealtimeNetwork
{
    public static RealtimeSession Session => World.State<RealtimeSession>();
    public static RoomClient Client => Session.Client;

    public static bool Connected => Client.IsConnected;
    public static bool InRoom => Client.InRoom;

    /// <summary>Without a room there is no master, but in <see cref="OfflineMode"/>.</summary>
    public static bool IsMasterClient => Client.LocalPlayer.IsMasterClient;

    /// <summary>For a battle without a room, in which the player is the master. Connecting switches it off.</summary>
    public static bool OfflineMode
    {
        get => Client.OfflineMode;
        set
        {
            Client.OfflineMode = value;
            if (!value || UserData.Player?.Status is not { } status) return;
            (LocalPlayer.UserId, LocalPlayer.NickName) = (status.user_id, status.name);
        }
    }

    public static RealtimePlayer LocalPlayer => Client.LocalPlayer;
    public static RealtimePlayer? MasterClient => Client.MasterClient;

    /// <summary>By number, the own player included; outside a room that one alone.</summary>
    public static IReadOnlyList<RealtimePlayer> PlayerList => Client.Players;

    public static JoinedRoom? Room => Client.Room;

    /// <summary>Seconds on the clock that all members share; above 0.</summary>
    public static double Time => Client.Time;

    public static long ServerTimestamp => Client.Timestamp;

    public static int SendRate { get => Client.SendRate; set => Client.SendRate = value; }
    public static int SendRateOnSerialize { get => Session.StreamRate; set => Session.StreamRate = value; }

    public static RealtimePlayer? FindPlayer(int id) => Client.FindPlayer(id);

    /// <summary>Ends another member's link. Only the master may.</summary>
    public static bool PutOut(RealtimePlayer player) => Client.PutOut(player);

    /// <summary>
    /// Has every member, also later ones, make the built-in template "Realtime/<paramref name="template"/>"; this one in its next frame.
    /// </summary>
    public static void Instantiate(string template, Vector3 position, object?[]? data) =>
        Client.Spawn(new object?[] { template, position, data });
}
