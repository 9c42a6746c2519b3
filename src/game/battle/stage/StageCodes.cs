namespace ONYR.Battle.Stage;

/// <summary>The weather of a battle field.</summary>
public enum EnvironmentType { NONE, DRENN_SOUL, CHERRY_BLOSSOMS, GLASS, MAPLE, RAIN, SAND, SNOW, WIND }

public enum EnemyClass { LESSER, MID_BOSS, BOSS }

/// <summary>How enemies come.</summary>
public enum AppearEffectType { NONE, ZAKO_EFFECT, BOSS_EFFECT }
