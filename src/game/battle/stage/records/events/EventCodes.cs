namespace ONYR.Battle.Stage;

/// <summary>What can happen on a stage. No kind has the number 3.</summary>
public enum StageEventType
{
    MOVE_BATTLE_FIELD = 0,
    OPEN_GATE = 1,
    APPEAR = 2,
    TRANSFORM_DRENN = 4,
    BATTLE_FIELD_SUPPRESSION = 5,
    RETREAT = 6,
    ONE_WAY = 7,
    BIG_CANNON = 8,
    ACTION_GIMMICK = 9,
    BOSS_APPEAR = 10,
    FRIENDS_ALL_RECOVERY = 11,
    NO_CHARGE = 12,
    NO_DISPLAY_UI = 13,
    DISPLAY_GUIDE_POP_UP = 14,
    GIMMICK_INSTRUCTIONS = 15,
}

/// <summary>What makes enemies come. A direct event runs only when it is asked for.</summary>
public enum AppearEventType { WHOLE_GROUP_HP_PERCENTAGE, COLLIDER_TRIGGER, DIRECT, ELAPSED_TIME }

/// <summary>How enemies come.</summary>
public enum AppearEffectType { NONE, ZAKO_EFFECT, BOSS_EFFECT }

/// <summary>What makes enemies leave.</summary>
public enum RetreatEventType { WHOLE_GROUP_HP_PERCENTAGE, COLLIDER_TRIGGER, DIRECT, ELAPSED_TIME }

/// <summary>Whose place a boss's new form takes: the old form's, or its own.</summary>
public enum TransformDrennSetPositionType { ENEMY, DRENN }

public enum GimmickInstructionsEventType { DIRECT, WHOLE_GROUP_HP_PERCENTAGE, COLLIDER_TRIGGER }

public enum GimmickInstructionsType { NONE, ACTIVE, INACTIVE, RESTORATION, ALL_HP_RECOVERY }

public enum GimmickChangeState { NONE, ACTIVATION, HALT }

public static class FriendsAllRecoveryEventDefine
{
    public enum FriendsAllRecoveryTimingType { WAVE_START }
}

public static class NoChargeEventDefine
{
    public enum NoChargeTimingType { WAVE_START }

    public enum NoChargeStateType { MYSTERY }
}

public static class NoDisplayUiEventDefine
{
    public enum NoDisplayUITimingType { WAVE_START }

    public enum NoDisplayUIStateType { MENU_ICON, STAMP_ICON, SKILL_ICON_ALL, SKILL_ICON_RIGHT, SKILL_ICON_CENTER, SKILL_ICON_LEFT }
}

public static class EventDataDefine
{
    /// <summary>The kinds that only make sense on a battle field, never for the whole stage.</summary>
    public static StageEventType[] EVENTS_BELONGING_TO_BATTLEFIELD =>
        [StageEventType.MOVE_BATTLE_FIELD, StageEventType.BATTLE_FIELD_SUPPRESSION];
}
