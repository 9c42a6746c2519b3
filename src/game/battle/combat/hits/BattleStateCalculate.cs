/*
 * Reads the active status effects of a character and sums their percentages into one factor for
 * BattleParameterCalculate. Buffs and debuffs are added up separately, the debuffs are subtracted,
 * and Factor puts the rest on top of 100. Percent looks up a single state, and ForAttribute picks
 * the state that fits the attribute of the attack. The subtracting barrier is the exception: it is
 * returned as a plain amount, not a factor.
 */
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.UI.Utility.Battle;

/// <summary>Turns the status effects of a hit's attacker and receiver into factors of its damage. Nothing here is clamped.</summary>
public static class BattleStateCalculate
{
    /// <summary>
    /// Percentages add up rather than multiply: 30 up, 20 from a zone and 10 down leave 40, so
    /// Factor works with 140.
    /// </summary>
    public static float GetAttackerOffenseBuffCorrection(BattleHitSender hitSender, BattleCharacterController attacker, bool magicFlag) =>
        Factor(GetOffenseBuffCorrection(hitSender, attacker, magicFlag) - GetOffenseDebuffCorrection(hitSender, attacker, magicFlag));

    /// <summary>
    /// The flag swaps the offence state for the spirit state; the zone and attribute states count
    /// for both kinds of attack.
    /// </summary>
    public static float GetOffenseBuffCorrection(BattleHitSender hitSender, BattleCharacterController attacker, bool magicFlag) =>
        Percent(attacker, magicFlag ? SPIRITUAL_UP : OFFENSE_UP) + Percent(attacker, ZONE_OFFENSE_UP)
        + GetAttributeOffenseBuffCorrection(hitSender, attacker, isBuff: true);

    public static float GetOffenseDebuffCorrection(BattleHitSender hitSender, BattleCharacterController attacker, bool magicFlag) =>
        Percent(attacker, magicFlag ? SPIRITUAL_DOWN : OFFENSE_DOWN) + Percent(attacker, ZONE_OFFENSE_DOWN)
        + GetAttributeOffenseBuffCorrection(hitSender, attacker, isBuff: false);

    /// <summary>
    /// The fire state is only the start of its family: for the attribute after fire, ForAttribute
    /// takes the state after this one.
    /// </summary>
    public static float GetAttributeOffenseBuffCorrection(BattleHitSender hitSender, BattleCharacterController attacker, bool isBuff) =>
        ForAttribute(hitSender, attacker, isBuff ? FIRE_ATTRIBUTE_OFFENSE_UP : FIRE_ATTRIBUTE_OFFENSE_DOWN);

    public static float GetReceiverDefenseBuffCorrection(BattleHitSender hitSender, BattleCharacterController receiver) =>
        Factor(GetDefenseBuffCorrection(hitSender, receiver) - GetDefenseDebuffCorrection(hitSender, receiver));

    public static float GetDefenseBuffCorrection(BattleHitSender hitSender, BattleCharacterController receiver) =>
        Percent(receiver, DEFENSE_UP) + GetAttributeDefenseBuffCorrection(hitSender, receiver, isBuff: true);

    public static float GetDefenseDebuffCorrection(BattleHitSender hitSender, BattleCharacterController receiver) =>
        Percent(receiver, DEFENSE_DOWN) + GetAttributeDefenseBuffCorrection(hitSender, receiver, isBuff: false);

    /// <summary>
    /// Chosen by the attribute of the incoming attack, not by the receiver's own.
    /// </summary>
    public static float GetAttributeDefenseBuffCorrection(BattleHitSender hitSender, BattleCharacterController receiver, bool isBuff) =>
        ForAttribute(hitSender, receiver, isBuff ? FIRE_ATTRIBUTE_UP : FIRE_ATTRIBUTE_DOWN);

    /// <summary>What is taken off each hit.</summary>
    public static float GetBarrierSubtractionCorrection(BattleCharacterController receiver) =>
        receiver.CharacterState.FindActive(BARRIER_SUBTRACTION)?.PotencyValue ?? 0;

    /// <summary>
    /// Negated because a barrier lowers damage: 30 leaves 70 of 100. Above 100 the factor turns
    /// negative, and Damage then ends at its minimum.
    /// </summary>
    public static float GetReceiverBarrierDivisionCorrection(BattleHitSender hitSender, BattleCharacterController receiver) =>
        Factor(-GetBarrierDivisionCorrection(hitSender, receiver));

    /// <summary>
    /// Enemies have a barrier state of their own; the attribute barrier is added for either side.
    /// </summary>
    public static float GetBarrierDivisionCorrection(BattleHitSender hitSender, BattleCharacterController receiver) =>
        Percent(receiver, receiver is BattleEnemyController ? BARRIER_DIVISION_ENEMY : BARRIER_DIVISION)
        + GetAttributeBarrierDivisionCorrection(hitSender, receiver);

    public static float GetAttributeBarrierDivisionCorrection(BattleHitSender hitSender, BattleCharacterController receiver) =>
        ForAttribute(hitSender, receiver, FIRE_ATTRIBUTE_BARRIER_DIVISION);

    /// <summary>Each family of states goes from fire to dark, in the order of the attributes.</summary>
    private static float ForAttribute(BattleHitSender hitSender, BattleCharacterController character, CharacterState ofFire) =>
        hitSender.attackParameter.attributeKind is >= WeaponAttributeKind.FIRE and <= WeaponAttributeKind.DARK and var attribute
            ? Percent(character, ofFire + (attribute - WeaponAttributeKind.FIRE))
            : 0;

    /// <summary>
    /// A state that isn't active adds 0, so callers can sum without checking.
    /// </summary>
    private static float Percent(BattleCharacterController character, CharacterState state) =>
        character.CharacterState.FindActive(state)?.PotencyPercentage ?? 0;

    private static float Factor(float percent) => (percent + 100) * STATE_PERCENTAGE_COEFFIENT;
}
