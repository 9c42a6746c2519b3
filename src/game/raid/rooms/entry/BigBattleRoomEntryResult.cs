namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>The room that a player has entered.</summary>
public sealed class BigBattleRoomEntryResult
{
    public RoomUseType RoomUseType { get; set; }

    /// <summary>Invalid for an entry that the server was not asked about.</summary>
    public RoomEntryType RoomEntryType { get; set; }
    public int RoomId { get; set; }
    public int RoomIncrementCount { get; set; }

    /// <summary>How many the room takes.</summary>
    public int RoomMemberAmount { get; set; }

    /// <summary>When this player came in, in seconds since the game's start.</summary>
    public double RoomCreateTime { get; set; }
    public bool IsAutoMatching { get; set; }
    public SearchRoomResultStatus SearchRoomResultStatus { get; set; }
}
