namespace ONYR.Battle.Stage;

/// <summary>Every stage is a raid at present.</summary>
public enum StageType { BIG_BATTLE = 1, PVP = 2 }

/// <summary>The kinds of things that are placed on a battle field.</summary>
public enum StageObjectType { BATTLE_FIELD_OBJECT, GIMMICK, TERRAIN, COLLIDER, ENEMY, PLAYER_SET_POSITION, EVENT, OCCUR_SET_POSITION }

/// <summary>The time of day on a battle field.</summary>
public enum LightingType { NOON, EVENING, NIGHT, MORNING }

/// <summary>The weather of a battle field.</summary>
public enum EnvironmentType { NONE, DRENN_SOUL, CHERRY_BLOSSOMS, GLASS, MAPLE, RAIN, SAND, SNOW, WIND }

public enum EnemyClass { LESSER, MID_BOSS, BOSS }

/// <summary>Where the HUD shows an enemy's hit points. The panel is the one at the top.</summary>
[Flags] public enum HitPointPlaces { NONE = 0, OVERHEAD = 1, PANEL = 2 }

/// <summary>What an enemy's new form keeps of the old one.</summary>
public enum TransformationType { NONE, TAKE_OVER_NAME, TAKE_OVER_ICON, TAKE_OVER_NAME_ICON }

public enum ConsumableDropItemType { NONE, HP_RECOVERY_ITEM }

/// <summary>Where a player faces when put on a start point.</summary>
public enum PlayerStartAngleType { NONE, BACK_RIGHT, FRONT_RIGHT, FRONT_LEFT, BACK_LEFT }

public enum WinConditionType { DEFEAT_BOSS, REACH_SPECIFIC_AREA, GUARD_SPECIFIC_OBJECT, DEFEAT_SPECIFIC_ENEMIES }

/// <summary>With NONE a guide helps the fallen up. Nothing watches the destruction of specific objects.</summary>
public enum LoseConditionType { PARTY_DESTRUCTION, SPECIFIC_OBJECT_DESTRUCTION, TIME_UP, NONE, ANYONE_DESTRUCTION }

/// <summary>Names the three ranges of a battle field.</summary>
public enum RangeKind { BATTLE, CAMERA, FIELD }
