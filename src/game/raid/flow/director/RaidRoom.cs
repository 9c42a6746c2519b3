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

    /// <summary>
    /// Of the seats beside the own one, the share that is empty. None is for who has set out alone: that raid's enemies are weaker anyway.
    /// </summary>
    public static float Vacancy => RealtimeNetwork.Room is { MaxPlayers: > 1 } room && !RoomPropertiesData.GetIsSoloBattle()
        ? (room.MaxPlayers - RealtimeNetwork.PlayerList.Count) / (room.MaxPlayers - 1f)
        : 0;

    public static bool HasUser(int userId) => RealtimeNetwork.PlayerList.Any(member => member.UserId == userId);

    public static void Close()
    {
        if (!RealtimeNetwork.Connected) return;
        PlayerPropertiesData.ClearMatchingProperties();
        if (IsHost) RoomPropertiesData.ClearMatchingProperties();
        RealtimeRoom.Disconnect();
    }
}
