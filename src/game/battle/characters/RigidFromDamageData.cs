namespace ONYR.UI.Utility.Battle;

/// <summary>The phases of a rigid hit, which freezes its victim for a moment before the damage lands.</summary>
public enum RigidFromDamageType { NONE, RIGID_INTERVAL, RIGID }

/// <summary>The damage that a rigid hit holds back.</summary>
public sealed record RigidFromDamageData(DamageData damageData, int mysteryChangePoint, BattleCharacterController? attacker);
