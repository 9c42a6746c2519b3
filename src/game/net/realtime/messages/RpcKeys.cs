namespace ONYR.Network.Realtime;

// The numbers are the protocol's. Some of them no message carries at present.

/// <summary>Keys of the messages about players.</summary>
public enum PlayerRpcKey
{
    DAMAGE = 2, HP = 3, RECOVERY = 4, MYSTERY_POINT = 5, DIRECT_POSITION = 6, REALTIME_USER_ID = 7,
    TARGET_FRIEND_REALTIME_USER_ID = 8, ANGLE = 9, ATTACK_ID = 10, IS_CRITICAL = 11, IS_GUARD = 12, ATTRIBUTE_COMPATIBILITY = 13,
    STATE_TYPE = 14, COLOR_TYPE = 15, TOTAL_STATE_TIME = 16, POTENCY_VALUE = 17, POTENCY_PERCENTAGE = 18,
    REDUCE_ENDURANCE_VALUE = 19, IS_ALL_INACTIVE = 20, CHARACTER_STATE_LIST = 21, HIT_EFFECT_NAME = 22, BATTLE_POINT_DAMAGE = 24,
    BATTLE_POINT_SUPPORT = 25, ADDITIONAL_PROBABILITY = 26, RESCUE_REVIVAL_TIME_COUNT = 27, RESCUE_CONTINUE_COUNT = 28,
    ATTACKER_UNIQUE_ID = 29, PLAYER_NAME = 30, CONNECTION_STATUS = 31, MAX_HP = 32, OFFENCE = 33, DEFENSE = 34, SPIRITUAL = 35,
}

/// <summary>Keys of the messages about enemies of every size.</summary>
public enum BossEnemyRpcKey
{
    UNIQUE_ID = 1, DAMAGE = 2, HP = 3, RECOVERY = 4, ATTACK_INDEX = 5, REALTIME_USER_ID = 6, HATE = 7, STATE_ID = 8,
    ATTACK_ID = 9, AI_VARIABLE_NAME = 10, AI_VARIABLE_VALUE = 11, COLOR_TYPE = 12, KNOCKBACK_ANGLE = 13, KNOCKBACK_SPEED = 14,
    KNOCKBACK_TIME = 15, KILL_REALTIME_USER_ID = 18, ANGLE = 19, IS_CRITICAL = 20, ATTRIBUTE_COMPATIBILITY = 21, POSITION = 22,
    STATE_TYPE = 23, STATE_NAME = 24, TOTAL_STATE_TIME = 25, POTENCY_VALUE = 26, POTENCY_PERCENTAGE = 27,
    REDUCE_ENDURANCE_VALUE = 28, IS_ALL_INACTIVE = 29, CHARACTER_STATE_LIST = 30, STAGGER = 31, DIZZY_TIME = 32,
    TARGET_UNIQUE_ID = 34, TARGET_TYPE = 35, OCCUR_OBJECT_ADDITION_SETTING = 36, HIT_EFFECT_NAME = 40, ANGER_ACCUMULATION = 41,
    ADDITIONAL_PROBABILITY = 44, LAST_HOLD = 45,
}

/// <summary>Keys of the messages about fields, gimmicks, drops and stamps.</summary>
public enum BattleFieldRpcKey
{
    REALTIME_USER_ID = 1, STAMP_ID = 2, BATTLE_FIELD_INDEX = 3, BIG_CANNON_ID = 4, DAMAGE = 5, GIMMICK_ID = 6,
    GIMMICK_STATE_ID = 7, NEXT_BATTLE_FIELD_INDEX = 8, BATTLE_FIELD_PLAYER_DICTIONARY = 9, CONSUMABLE_DROP_ITEM_TYPE = 10,
    CONSUMABLE_DROP_ITEM_AMOUNT = 11, GIMMICK_TYPE_ID = 12,
}

/// <summary>Keys of the messages about switches and triggers.</summary>
public enum StageRpcKey
{
    LINK_SWITHCH_ID = 2, LINK_SWITHCH_ON_OFF = 3, COLL_ENTER_OBJ_TYPE = 4, COLL_ENTER_OBJ_ID = 5, COLL_ID = 6,
}

/// <summary>Keys of the messages about stage events.</summary>
public enum EventRpcKey { EVENT_ID = 1, TRANSFORMATION_TYPE = 2, MOVE_BATTLEFIELD_POSITION = 3, SHELING_POSITION = 4 }

/// <summary>Keys of the messages about missions.</summary>
public enum MissionRpcKey { WAVE_NUMBER = 1, MISSION_START_TIME = 2, MISSION_GRADE = 3 }

/// <summary>Keys of the messages about the battle clock.</summary>
public enum BattleTimeRpcKey { DEBUG_ELAPSED_TIME = 1 }

/// <summary>Keys of the message that a raid is won.</summary>
public enum BattleWinRpcKey { CLEAR_TIME = 1 }

/// <summary>Keys of the messages that a raid is lost.</summary>
public enum BattleLoseRpcKey { BATTLE_FINISH_TYPE = 1, IS_BACK_TO_MY_ROOM = 2 }

/// <summary>Keys of the message with the raid's snapshot.</summary>
public enum BigBattleDataSynchroRpcKey { BATTLE_DATA = 1, LAST_TIMESTAMP = 2 }

/// <summary>Keys of the waiting room's messages.</summary>
public enum MatchingRpcKey { EMOTION_ID = 1, GREETING_ID = 2 }

/// <summary>Keys of the room chat's messages.</summary>
public enum RealtimeChatRpcKey
{
    ROOM_ID = 0, STAMP_ID = 1, LATEST_ID = 2, OLDEST_ID = 3, MESSAGE = 4, SEND_TIME = 5, USER_ID = 6, NAME = 7, UNIT_ID = 8,
    OLD_MESSAGE_LIST = 100, OLD_STAMP_LIST = 101, OLD_MESSAGE_ID_LIST = 102, OLD_SEND_TIME_LIST = 103, OLD_USER_ID_LIST = 104,
    OLD_NAME_LIST = 105, OLD_UNIT_ID_LIST = 106,
}
