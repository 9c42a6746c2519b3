namespace ONYR.Battle.Field;

/// <summary>Which kind of instructed gimmick a message is for.</summary>
public enum InstructedGimmickType { NONE, FIELD_BUFF, WALL_INSTRUCTED, FLOOR_INSTRUCTED }

public enum ActionGimmickType { NONE, CANNON, PUTTING, FRAGRANCE, PUTTING_SCISSORS, FALLING_ROCK, ELECTRIC }

public enum FloorGimmickType { NONE, POISON, MAGMA, MOVEMENT, SAFETY, FIRE }

/// <summary>Whom a floor acts on.</summary>
public enum InfluenceRange { ALL, ENEMY, PLAYER }
