namespace ONYR.UI.Scenes.BigBattleRoom;

public enum RoomExitType
{
    INVALID = -1,
    /// <summary>The host tells the server that the room is gone.</summary>
    DISSOLUTION = 1,
    LEAVE = 2,
    /// <summary>Out at once, before the player has read why.</summary>
    FORCE_LEAVE = 3,
    /// <summary>A raid is given up from outside its room.</summary>
    RETREAT = 4,
}

/// <summary>Why a room has ended for the player. Nobody gives NOT_READY, which has no words.</summary>
public enum RoomExitMessageType
{
    NONE = -1, LIMITTIME_OVER = 1, DISSOLUTION = 2, NOT_READY = 3, TIMEOUT = 4, CONNECTION_FAIL = 5, SUSPEND = 6,
}

/// <summary>How a room is left.</summary>
public sealed class RoomExitParameter
{
    public RoomUseType UseType { get; set; } = RoomUseType.BIG_BATTLE;
    public RoomExitType ExitType { get; set; }
    public int RoomId { get; set; }
    public RoomExitMessageType MessageType { get; set; } = RoomExitMessageType.NONE;

    /// <summary>Keeps the link to the room service. Nobody asks for it at present.</summary>
    public bool IsRealtimeConnectKeep { get; set; }
    public int RoomIncrementCount { get; set; }

    /// <summary>Nobody sets or reads it.</summary>
    public bool RealtimeRoomNotExistFlag { get; set; }

    public bool Validation()
    {
        var complaint = ExitType switch
        {
            RoomExitType.FORCE_LEAVE or RoomExitType.RETREAT => null,
            RoomExitType.LEAVE => RoomId == 0 ? "ルーム退出時は、退出するルームのIDを指定してください。" : null,
            RoomExitType.DISSOLUTION => RoomId == 0 ? "ルーム解散時は、解散するルームのIDを指定してください。" : null,
            _ => "退場タイプが不正です。",
        };
        if (complaint is not null) Debug.LogError(complaint);
        return complaint is null;
    }
}
