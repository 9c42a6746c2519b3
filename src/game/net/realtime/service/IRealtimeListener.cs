namespace ONYR.Network.Realtime;

/// <summary>
/// A component that hears the room service's notices, at the start of a frame. It needs no registration:
/// all that lie on active objects are told, in hierarchy order. Write the methods that you need.
/// </summary>
public interface IRealtimeListener
{
    void OnJoinedRoom() { }
    void OnLeftRoom() { }

    /// <summary>The link has broken; <see cref="OnDisconnectedFromRealtime"/> follows.</summary>
    void OnConnectionFail() { }

    /// <summary>The link has ended, also when this client ended it.</summary>
    void OnDisconnectedFromRealtime() { }

    /// <summary>When the master has left, this comes before the notice that it has.</summary>
    void OnMasterClientSwitched(RealtimePlayer newMasterClient) { }

    void OnRealtimePlayerConnected(RealtimePlayer player) { }
    void OnRealtimePlayerDisconnected(RealtimePlayer player) { }
    void OnRealtimeCustomRoomPropertiesChanged(RealtimeTable changes) { }
    void OnRealtimePlayerPropertiesChanged(RealtimePlayer player, RealtimeTable changes) { }

    /// <summary>Every notice. Whoever writes this one is not told through the others.</summary>
    void OnRealtimeNotice(RealtimeNotice notice, object? argument)
    {
        switch (notice, argument)
        {
            case (RealtimeNotice.JoinedRoom, _): OnJoinedRoom(); break;
            case (RealtimeNotice.LeftRoom, _): OnLeftRoom(); break;
            case (RealtimeNotice.ConnectionLost, _): OnConnectionFail(); break;
            case (RealtimeNotice.Disconnected, _): OnDisconnectedFromRealtime(); break;
            case (RealtimeNotice.MasterClientSwitched, RealtimePlayer player): OnMasterClientSwitched(player); break;
            case (RealtimeNotice.PlayerConnected, RealtimePlayer player): OnRealtimePlayerConnected(player); break;
            case (RealtimeNotice.PlayerDisconnected, RealtimePlayer player): OnRealtimePlayerDisconnected(player); break;
            case (RealtimeNotice.RoomPropertiesChanged, RealtimeTable changes): OnRealtimeCustomRoomPropertiesChanged(changes); break;
            case (_, PlayerChange change): OnRealtimePlayerPropertiesChanged(change.Player, change.Changes); break;
        }
    }
}
