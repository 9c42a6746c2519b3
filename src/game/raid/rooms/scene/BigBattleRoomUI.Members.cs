namespace ONYR.UI.Scenes.Matching;

// The room service's notices: the host admits or refuses those who come, and the rest is handed to the waiting room.
public sealed partial class BigBattleRoomUI : IRealtimeListener
{
    private bool isReceiveMasterClientSwitched;

    private RoleCount RoleExtentionData => DefaultScreen.Exists() ? DefaultScreen.RoleExtentionManager.RoleExtentionData : default;

    /// <summary>Some may have knocked while the scene was loading.</summary>
    protected override void Started()
    {
        if (!RealtimeNetwork.IsMasterClient) return;
        // A new room has all places open, also the one that its host takes.
        MatchingRoomProperty.UpdateMatchingConditionOfRole(null, RoleExtentionData);
        foreach (var player in RealtimeNetwork.PlayerList)
            if (!player.IsLocal && PlayerPropertiesData.GetJoinStatus(player.CustomProperties) == PlayerPropertiesData.JoinStatus.PREJOIN)
                Admit(player);
    }

    private bool Admit(RealtimePlayer player)
    {
        var isClosed = RoomPropertiesData.GetRoomBattleStatus() == RoomPropertiesData.RoomBattleStatus.BATTLE_STARTED
            || DefaultScreen.Exists() && DefaultScreen.IsProcessingGoBattle;
        if (!isClosed && CheckNewPlayerRoleSlot(player) && MatchingRoomProperty.JoinOrUpdatePlayer(player, RoleExtentionData)) return true;
        RealtimeNetwork.PutOut(player);
        return false;
    }

    /// <summary>Only those whom matching has sent need an open place for their role.</summary>
    private static bool CheckNewPlayerRoleSlot(RealtimePlayer player) =>
        PlayerPropertiesData.GetEntryStatus(player.CustomProperties)
            is not (RoomEntryStatus.AUTO_MATCHING or RoomEntryStatus.AUTO_MATCHING_ALL)
        || RoleCount.ColumnOf(PlayerPropertiesData.GetUnitId(player)) is { } column && RoomPropertiesData.GetIntDirect(column) > 0;

    public void OnRealtimePlayerConnected(RealtimePlayer player)
    {
        if (hasSetOut || RealtimeNetwork.IsMasterClient && !Admit(player)) return;
        if (isInitialized) DefaultScreen!.OnRealtimeReceivePlayerConnected(player);
    }

    public void OnRealtimePlayerDisconnected(RealtimePlayer player)
    {
        if (hasSetOut || RealtimeNetwork.IsMasterClient && !MatchingRoomProperty.SyncPartyInfo(isFixed: false, RoleExtentionData)) return;
        if (isInitialized) DefaultScreen!.OnRealtimeReceivePlayerDisconnected(player);
    }

    public void OnRealtimeCustomRoomPropertiesChanged(RealtimeTable changes)
    {
        if (isInitialized) DefaultScreen!.OnRealtimeReceiveCustomRoomPropertiesChanged(changes);
    }

    public void OnRealtimePlayerPropertiesChanged(RealtimePlayer player, RealtimeTable changes)
    {
        if (isInitialized && !hasSetOut && !isAlreadyExit) DefaultScreen!.OnRealtimeReceivePlayerPropertiesChanged(player, changes);
    }

    /// <summary>A waiting room ends with its host. A raid that has set out goes on under the next.</summary>
    public void OnMasterClientSwitched(RealtimePlayer newMasterClient)
    {
        if (hasSetOut) return;
        isReceiveMasterClientSwitched = true;
        if (isInitialized) ForceLeave(RoomExitMessageType.DISSOLUTION);
    }

    /// <summary>Who has set out already hears of it in the battle, and is offered the way back at the title.</summary>
    public void OnDisconnectedFromRealtime()
    {
        if (!isInitialized || isAlreadyExit || hasSetOut || WebApiSettings.IsServiceEnd) return;
        Debug.Log("【BigBattleRoomDefaultScreen.OnRealtimeReceiveConnectionFail】RoomExit呼び出し");
        ForceLeave(isSuspended ? RoomExitMessageType.SUSPEND : RoomExitMessageType.CONNECTION_FAIL);
    }

    /// <summary>A notice of a maintenance, new content or a new day leads out of the scene; no other exit may close it.</summary>
    public void EndForServiceNotice()
    {
        isAlreadyExit = isLedAway = true;
        RealtimeRoom.Disconnect();
    }

    /// <summary>There is nothing to notify of: the host has merely ended the room.</summary>
    public void EndWithoutNotice()
    {
        isAlreadyExit = isLedAway = false;
        ForceLeave(RoomExitMessageType.DISSOLUTION);
    }

    protected override void Paused(bool paused)
    {
        if (!paused || !isInitialized) return;
        isSuspended = true;
        RealtimeRoom.Disconnect();
    }
}
