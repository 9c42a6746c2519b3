namespace ONYR.Battle.Field;

// A gimmick's animators have a trigger for each of its states, called like it. "Setup" is the state before the first.

/// <summary>The states of a trap.</summary>
public enum GimmickState { Setup, Activation, Halt, Breakdown }

public enum FanGimmickState { Setup, Activation, Halt }

public enum WallGimmickState { Setup, Activation, Halt }

public enum BigCannonState { Setup, BeforeActivation, Activation, Halt, Breakdown }

/// <summary>The phase that an instructed gimmick shows.</summary>
public enum InstructedAnimGimmickState { Setup, Activation, Halt, Activating }

/// <summary>Whether the stage lets an instructed gimmick work.</summary>
public enum InstructedGimmickState { ACTIVE, INACTIVE }
