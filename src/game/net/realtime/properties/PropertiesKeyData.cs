/*
 * Gives the texts under which the tables of a room and its members hold their values. An enum
 * member goes through Key, which leaves the text to RpcKeyData. The constants are second texts:
 * RoomPropertiesData writes a value such as the stage under its enum key and its column alike, so
 * that matching and members see the same.
 */
namespace ONYR.Network.Realtime;

/// <summary>The key texts of the properties of a room and of its members. Random matching can ask about the eight columns.</summary>
public static class PropertiesKeyData
{
    public const string ROOM_PROPERTY_SQL_KEY_REQUIRE_UNIT_LEVEL = "C0";
    public const string ROOM_PROPERTY_SQL_KEY_TOTAL_PARAM = "C1";
    public const string ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER = "C2";
    public const string ROOM_PROPERTY_SQL_KEY_RECRUIT_TANKER = "C3";
    public const string ROOM_PROPERTY_SQL_KEY_RECRUIT_HEALER = "C4";
    public const string ROOM_PROPERTY_SQL_KEY_STAGE_ID = "C5";
    /// <summary>
    /// RealtimeRoom.ForStrangers asks for OPEN (2) here and NONE (0) in C7.
    /// </summary>
    public const string ROOM_PROPERTY_SQL_KEY_ROOM_STATUS = "C6";
    public const string ROOM_PROPERTY_SQL_KEY_ROOM_BATTLE_STATUS = "C7";

    public static string GetPropertyKey<T>(T key) where T : notnull => RpcKeyData.GetRpcKey(key);

    /// <summary>The property's key text.</summary>
    public static string Key<T>(this T key) where T : struct, Enum => RpcKeyData.GetRpcKey(key);
}

public enum PlayerBattlePropertyKey { USER_ID = 1, UNIT_ID = 2, USER_STATUS = 3, FINISH_JUST_BEFORE_LOAD = 13 }

public enum PlayerMatchingPropertyKey
{
    MEMBER_ID = 4, RANK = 5, UNIT_LEVEL = 6, WEAPON_ID = 7, WEAPON_LEVEL = 8, DECK_NUMBER = 9, MATCHING_STATUS = 10, COMMENT = 11,
    FRIEND_LIST = 12, JOIN_STATUS = 14, ENTRY_STATUS = 15, DECK_CHANGING_STATUS = 16, TOTAL_PARAM_VALUE = 17,
}

/// <summary>
/// Shares the room's table with RoomMatchingPropertyKey; no number occurs in both.
/// </summary>
public enum RoomBattlePropertyKey { STAGE_ID = 1, ROOM_INCREMENT_COUNT = 3, BATTLE_START_TIME = 4, LOSS_TIME = 5, BATTLE_STATUS = 6 }

public enum RoomMatchingPropertyKey
{
    ROOM_STATUS = 7, ROOM_BATTLE_STATUS = 8, IS_ROOM_MATCHING_CONDITION_STATUS = 9, PARTY_INFO = 10, CLIENT_VERSION = 11,
    MATCHING_CONDITION = 12, RECRUIT_ATTAKER = 13, RECRUIT_TANKER = 14, RECRUIT_HEALER = 15, IS_SLECT_ROOM_NEW_CREATE = 16,
    AVERAGE_TOTAL_PARAM = 17, IS_SOLO_BATTLE = 18,
}
