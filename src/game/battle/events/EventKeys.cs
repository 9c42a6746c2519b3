namespace ONYR.Battle.Events;

public enum MoveBattleFieldKey { TIMING, EVENT_ID, POSITION }

public enum MoveBattleFieldTiming { START, END }

public enum OpenGateEventKey { GATE_BATTLE_FIELD_INDEX, MOVE_BATTLE_FIELD_INDEX }

public enum BattleFieldSuppressionSubEventKey { EVENT_TYPE, ENEMY_DATA }

/// <summary>How far the taking of a field has come.</summary>
public enum BattleFieldSuppressionSubEvent { WEAK_ENEMY, COMMANDING_OFFICER, COMPLETE }

/// <summary>Its value is a <see cref="TransformObjectType"/> as an int.</summary>
public enum TransformEnemyEventKey { OBJECT_TYPE }

/// <summary>The two forms of an enemy that transforms.</summary>
public enum TransformObjectType { ENEMY, DRENN }

/// <summary>The answer to a dying enemy: false holds its death back.</summary>
public enum TransformCheckType { ENEMY_DEAD }

public enum OneWayEventKey { EVENT_TYPE, GIMMICK_STATE }

/// <summary>How far the fight behind barriers has come.</summary>
public enum OneWayEventType { NOT_YET_RUN, ONE_WAY, COMPLETE }

/// <summary>What a one-way event tells about its barriers.</summary>
public enum OneWayGimmickState { Open, Close }
