namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>The server's verdict on an entry. Ours gives CREATE, JOIN, NOT_FOUND and the two of a regrouping.</summary>
public enum RoomEntryType
{
    INVALID = -1, CREATE = 1, JOIN = 2, NOT_FOUND = 3, NOT_USED = 4, JOIN_BATTLE_IN = 5, ROOM_FULL = 6, NOT_MATCHING_CONDITION = 7,
    REASSEMBLY_HOST = 8, REASSEMBLY_GUEST = 9,
}

public enum RoomUseType { INVALID = -1, BIG_BATTLE = 1 }

/// <summary>
/// What the server knows of a room number. Up to NOT_MATCHING nobody waits there, and with USED the raid has begun; the others let in.
/// </summary>
public enum SearchRoomResultStatus { NONE = 0, NOT_MATCHING = 1, RESERVE = 2, MATCHING = 3, USED = 4, RESTART = 5 }
