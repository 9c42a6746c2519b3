namespace ONYR.UI.Scenes.BigBattle;

/// <summary>What a running raid asks of its room. Without a room there is no host.</summary>
public static partial class RaidRoom
{
    /// <summary>Asked anew each time: any member may become it.</summary>
    public static bool IsHost => StageManager.IsMulti && RealtimeNetwork.IsMasterClient;

    /// <summary>The server's number of the room.</summary>
    public static int Id => RealtimeRoom.GetRoomId(RealtimeRoom.RoomIdPrefix.BigBattleRoom);

    /// <summary>The raid's status as the host last wrote it.</summary>
    public static BigBattleManager.BigBattleStatus Status =>
        StageManager.IsMulti ? (BigBattleManager.BigBattleStatus)RoomPropertiesData.GetBattleStatus()
            : BigBattleManager.BigBattleStatus.NULL;

    public static bool IsDecided => Status is BigBattleManager.BigBattleStatus.WIN or BigBattleManager.BigBattleStatus.LOSE;

    public static bool HasUser(int userId) => RealtimeNetwork.PlayerList.Any(member => member.UserId == userId);

    public static void Close()
    {
        if (!RealtimeNetwork.Connected) return;
        PlayerPropertiesData.ClearMatchingProperties();
        if (IsHost) RoomPropertiesData.ClearMatchingProperties();
        RealtimeRoom.Disconnect();
    }
}
