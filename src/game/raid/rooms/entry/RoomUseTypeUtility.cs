/*
 * Translates the use of a room into what the room service needs: server type, name prefix and
 * starting properties. Each lookup goes through IsRaid, which logs any other use but does not
 * throw, so callers must know what they get in that case.
 */
namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>What follows from the use of a room. Raids are the only use.</summary>
public static class RoomUseTypeUtility
{
    private const string Unsupported = "指定用途のプロパティはまだサポートされていません。";

    public static RealtimeRoom.ConnectServerType ToConnectServerType(RoomUseType use)
    {
        // The result is not looked at: INVALID is logged and still yields the raid's server type.
        IsRaid(use, "ルームの用途が不正です。: " + use);
        return RealtimeRoom.ConnectServerType.BIG_BATTLE;
    }

    public static RealtimeRoom.RoomIdPrefix ToRoomIdPrefix(RoomUseType use)
    {
        IsRaid(use, "ルームの用途が不正です。: " + use);
        return RealtimeRoom.RoomIdPrefix.BigBattleRoom;
    }

    /// <summary>
    /// Null for any use but a raid, after the error has been logged.
    /// </summary>
    public static RealtimeTable? CreateRoomStartProperty(RoomUseType use) =>
        IsRaid(use, Unsupported) ? MatchingRoomProperty.CreateRoomPropertiesBigBattle() : null;

    public static string[]? CreateRoomStartPropertyForLobby(RoomUseType use) =>
        IsRaid(use, Unsupported) ? MatchingRoomProperty.CreateRoomPropertiesForLobbyBigBattle() : null;

    /// <summary>The number of the room that the client is in.</summary>
    public static int GetRoomId(RoomUseType use) => RealtimeRoom.GetRoomId(ToRoomIdPrefix(use));

    internal static bool IsSupported(RoomUseType use) => IsRaid(use, "サポートしていないルーム形式です。: " + use);

    /// <summary>
    /// Both the test and the report, so a caller that only wants the complaint may drop the result.
    /// </summary>
    private static bool IsRaid(RoomUseType use, string complaint)
    {
        if (use != RoomUseType.BIG_BATTLE) Debug.LogError(complaint);
        return use == RoomUseType.BIG_BATTLE;
    }
}
