namespace ONYR.Data.Code;

// Codes by which pictures are chosen.

public enum WeaponType { SWORD = 1, LANCE, BOW }

/// <summary>The colour of the stars that show a rarity.</summary>
public enum RarityIconType { NORMAL, ORANGE, GRAY }

/// <summary>What a character's face shows.</summary>
public enum FacialExpressionType { NONE, NORMAL, DELIGHT, ANGER, SORROW }

/// <summary>Whom a ring on the ground marks.</summary>
public enum TargetRingType { PLAYER_TO_ENEMY, PLAYER_TO_PLAYER }

public enum EnemyTargetVisualIconType { NONE, SMALL, LARGE }

/// <summary>The strongest enemy of a wave, as the battle announces it.</summary>
public enum BattleWaveEnemyIconType { NONE, BOSS, MID_BOSS_NORMAL, MID_BOSS_RARE }

/// <summary>How fast a mission was done: NOTHING is too slow for a medal, and NONE is not yet.</summary>
public enum MissionClearGradeType { NONE, GOLD, SILVER, BRONZE, NOTHING }

public enum GradeRankType { SS = 1, S, A, B, C }

/// <summary>The parts of a unit's enhancement production.</summary>
public enum UnitBuildupProductType { BUILDUP_START, BUILDUP_LAST, BUILDUP_LAST_LOOP, BUILDUP_STATUS, STAR, STAR_LOOP }

/// <summary>The menus that open above the footer.</summary>
public enum FooterBrushMenuType { BUILDUP, BIG_BATTLE }
