namespace ONYR.Rooms;

/// <summary>What a client tells its game about the link and the room. Nobody tells of lobbies and lists at present.</summary>
public enum RealtimeNotice
{
    Connected = 0,
    LeftRoom = 1,
    /// <summary>With the new master.</summary>
    MasterClientSwitched = 2,
    /// <summary>With a <see cref="RoomRefusal"/>, like the other two failed requests.</summary>
    CreateRoomFailed = 3,
    JoinRoomFailed = 4,
    CreatedRoom = 5,
    JoinedLobby = 6,
    LeftLobby = 7,
    Disconnected = 8,
    /// <summary>With the cause; <see cref="Disconnected"/> follows.</summary>
    ConnectionLost = 9,
    /// <summary>With the cause; <see cref="Disconnected"/> follows.</summary>
    ConnectFailed = 10,
    RoomListUpdated = 11,
    JoinedRoom = 12,
    /// <summary>With the player.</summary>
    PlayerConnected = 13,
    /// <summary>With the player.</summary>
    PlayerDisconnected = 14,
    RandomJoinFailed = 15,
    ConnectedToMaster = 16,
    /// <summary>With the table of changes.</summary>
    RoomPropertiesChanged = 17,
    /// <summary>With a <see cref="PlayerChange"/>.</summary>
    PlayerPropertiesChanged = 18,
}

public sealed record PlayerChange(RealtimePlayer Player, RealtimeTable Changes);
