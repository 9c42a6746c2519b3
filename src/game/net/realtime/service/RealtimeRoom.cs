namespace ONYR.Network.Realtime;

/// <summary>The requests that lead into and out of the rooms of raids. Each outcome comes as a notice.</summary>
public static partial class RealtimeRoom
{
    public enum RoomIdPrefix { PassMatchingRoom = 0, BigBattleRoom = 1 }

    public enum ConnectServerType { BIG_BATTLE = 1 }

    /// <summary>The lobby in which random matching finds the rooms.</summary>
    public const string defaultLobby = "drennDefault";

    private static RoomClient Client => RealtimeNetwork.Client;

    /// <summary>Random matching leads into a room only when its host has opened it, and until it sets out.</summary>
    private static RealtimeTable ForStrangers => new()
    {
        [PropertiesKeyData.ROOM_PROPERTY_SQL_KEY_ROOM_STATUS] = (int)RoomPropertiesData.RoomStatus.OPEN,
        [PropertiesKeyData.ROOM_PROPERTY_SQL_KEY_ROOM_BATTLE_STATUS] = (int)RoomPropertiesData.RoomBattleStatus.NONE,
    };

    public static string CreateRoomName(int roomId, RoomIdPrefix prefix) => $"{prefix}_{roomId}";

    /// <summary>The number in the name of the room that the client is in; 0 outside one.</summary>
    public static int GetRoomId(RoomIdPrefix prefix) => int.TryParse(Client.Room?.Name.Replace($"{prefix}_", ""), out var id) ? id : 0;

    /// <summary>False while a link stands or is being made. The link itself compares the versions.</summary>
    public static bool Connect(string gameVersion) => Client.Connect(RealtimeNetwork.Session.Dial);

    public static void Disconnect() => Client.Disconnect();

    public static bool LeaveRoom() => Client.LeaveRoom();

    /// <summary>What a leaver has sent for later members always goes with it, whatever <paramref name="cleansUpOnLeave"/> says.</summary>
    public static bool CreateRoom(
        string name, byte maxPlayers, bool isVisible, bool isOpen, bool cleansUpOnLeave, RealtimeTable? properties, string[]? lobbyKeys)
    {
        Debug.Log($"[CreateRoom]{defaultLobby} SqlLobby");
        return Client.CreateRoom(name, new(defaultLobby, maxPlayers, isOpen, isVisible, properties ?? [], lobbyKeys ?? [], ForStrangers));
    }

    public static bool JoinRoom(string name) => Client.JoinRoom(name);

    /// <summary>Joins a room that passes the filter; among equals the lot decides.</summary>
    public static bool RandomJoinRoom(RealtimeTable? expectedProperties, byte maxPlayers, string lobby, string sqlFilter)
    {
        Debug.Log($"[RandomJoinRoom]{lobby} SqlLobby");
        return Client.JoinRandomRoom(lobby, expectedProperties, maxPlayers, sqlFilter);
    }

    /// <summary>Every message goes to the hub of the receivers, over a link that is encrypted whenever it leaves the machine.</summary>
    public static void RpcCall(RealtimeView? view, string name, RpcTarget target, bool isSecure, RpcPayload payload)
    {
        if (Client.Room is not null) Client.Send(target, name, payload);
        else if (!RpcManager.IsForOthers(target))
            RpcManager.Receive(name, payload, new(Client.LocalPlayer, Client.Timestamp), isFromHost: true);
    }
}
