/*
 * Mixes two sets of hit values into a new one, choosing field by field with one switch per field.
 * One Merge does so for the attack parameters, the other for the state that a hit inflicts;
 * neither writes to its arguments. A switch that is on picks the first argument, the shot's own
 * value, and one that is off picks the second. Since the switches start off, an untouched setting
 * takes over the attack's values entirely.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Says which hit values a shot keeps of its own; it takes the others from the attack that fired it.</summary>
public sealed class OccurAttackStatusSetting : ComponentBase
{
    [Authored] public bool OverwriteHitType { get; set; }
    [Authored] public bool OverwriteHitTarget { get; set; }
    [Authored] public bool OverwriteAttributeKind { get; set; }
    [Authored] public bool OverwritePenetration { get; set; }
    /// <summary>
    /// The type, angle and power of a pull are chosen separately. With only the angle switched on,
    /// the shot's angle is combined with the type and power of the attack that fired it.
    /// </summary>
    [Authored] public bool OverwriteGravityAngleType { get; set; }
    [Authored] public bool OverwriteGravityAngle { get; set; }
    [Authored] public bool OverwriteGravityPower { get; set; }
    [Authored] public bool OverwriteStagger { get; set; }
    [Authored] public bool OverwriteStaggerTime { get; set; }
    /// <summary>
    /// The same holds for a push: its direction type, distance and force can come from different
    /// sides.
    /// </summary>
    [Authored] public bool OverwriteKnockbackAngleType { get; set; }
    [Authored] public bool OverwriteKnockbackDistance { get; set; }
    [Authored] public bool OverwriteKnockbackForce { get; set; }
    [Authored] public bool OverwriteDownFlag { get; set; }
    [Authored] public bool OverwriteDamageCoefficient { get; set; }
    [Authored] public bool OverwriteAttackType { get; set; }
    [Authored] public bool OverwriteRigidFlag { get; set; }
    /// <summary>
    /// Decides whose wall flag BattleHitSender sees; with a false flag the shot reports a wall that
    /// it meets.
    /// </summary>
    [Authored] public bool OverwritePenetrateWallFlag { get; set; }
    [Authored] public bool OverwriteDisableGuardFlag { get; set; }
    /// <summary>
    /// From here on the switches belong to the StateObject and are read only by the second Merge.
    /// </summary>
    [Authored] public bool OverwriteStateType { get; set; }
    [Authored] public bool OverwriteTotalStateTime { get; set; }
    [Authored] public bool OverwritePotencyValue { get; set; }
    [Authored] public bool OverwritePotencyPercentage { get; set; }
    [Authored] public bool OverwriteReduceEnduranceValue { get; set; }
    [Authored] public bool OverwriteAdditionalProbability { get; set; }

    /// <summary>
    /// With only OverwriteDamageCoefficient on, an own coefficient of 50 and a given one of 120
    /// yield 50, while the other listed fields come from given. A field that is not listed here
    /// keeps the default of a new AttackParameter, so a field added there needs a switch and a line
    /// here to reach the shot.
    /// </summary>
    public AttackParameter Merge(AttackParameter own, AttackParameter given) => new()
    {
        hitType = (OverwriteHitType ? own : given).hitType,
        hitTarget = (OverwriteHitTarget ? own : given).hitTarget,
        attributeKind = (OverwriteAttributeKind ? own : given).attributeKind,
        penetration = (OverwritePenetration ? own : given).penetration,
        gravityAngleType = (OverwriteGravityAngleType ? own : given).gravityAngleType,
        gravityAngle = (OverwriteGravityAngle ? own : given).gravityAngle,
        gravityPower = (OverwriteGravityPower ? own : given).gravityPower,
        stagger = (OverwriteStagger ? own : given).stagger,
        staggerTime = (OverwriteStaggerTime ? own : given).staggerTime,
        knockbackAngleType = (OverwriteKnockbackAngleType ? own : given).knockbackAngleType,
        knockbackDistance = (OverwriteKnockbackDistance ? own : given).knockbackDistance,
        knockbackForce = (OverwriteKnockbackForce ? own : given).knockbackForce,
        downFlag = (OverwriteDownFlag ? own : given).downFlag,
        damageCoefficient = (OverwriteDamageCoefficient ? own : given).damageCoefficient,
        attackType = (OverwriteAttackType ? own : given).attackType,
        rigidFlag = (OverwriteRigidFlag ? own : given).rigidFlag,
        penetrateWallFlag = (OverwritePenetrateWallFlag ? own : given).penetrateWallFlag,
        disableGuardFlag = (OverwriteDisableGuardFlag ? own : given).disableGuardFlag,
    };

    /// <summary>
    /// Works like the Merge above, and the argument order matters just as much: both arguments have
    /// the same type, so swapping them compiles but reverses every switch.
    /// </summary>
    public StateObject Merge(StateObject own, StateObject given) => new()
    {
        StateType = (OverwriteStateType ? own : given).StateType,
        TotalStateTime = (OverwriteTotalStateTime ? own : given).TotalStateTime,
        PotencyValue = (OverwritePotencyValue ? own : given).PotencyValue,
        PotencyPercentage = (OverwritePotencyPercentage ? own : given).PotencyPercentage,
        ReduceEnduranceValue = (OverwriteReduceEnduranceValue ? own : given).ReduceEnduranceValue,
        AdditionalProbability = (OverwriteAdditionalProbability ? own : given).AdditionalProbability,
    };
}
