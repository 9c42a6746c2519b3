/*
 * Adds up the percentages of matching abilities and turns the sums into factors to multiply with.
 * GetPowerBuffCoefficient covers the attacker's power, with PowerOf deciding what each ability is
 * worth for this hit. The rate methods combine the receiver's resistance with the attacker's bonus
 * on critical hits, and the gimmick variants use just the side that is a character. The guard
 * methods give the guarded share and what remains of it. Nothing is stored, so each call reads the
 * abilities and HP of the moment.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Turns the abilities of a hit's attacker and receiver into factors of its damage or recovery. Each step is given the whole hit,
/// also when it needs less of it.
/// </summary>
public static class BattleAbilityCalculate
{
    /// <summary>
    /// Turns percent into a factor; the formulas count on 100 times this being 1.
    /// </summary>
    private const float Percent = BattleParameterCalculate.CORRECTION_COEFFICIENT;

    /// <summary>Only players have abilities that raise their power.</summary>
    public static float GetPowerBuffCoefficient(BattleHitSender hitSender, BattleCharacterController? attacker,
        BattleCharacterController? receiver = null)
    {
        // Enemies, a missing attacker and a player without an ability list get the neutral factor
        // 1.
        if (attacker is not BattlePlayerController { AbilityDataList: { } abilities }) return 1;
        var sum = 0f;
        foreach (var ability in abilities)
            if (ability is not null) sum += PowerOf(ability, hitSender, attacker.Parameter, receiver);
        // Abilities add up before they become a factor: 10 and 20 give 130 percent, not 1.1 times
        // 1.2.
        return (sum + 100) * Percent;
    }

    /// <summary>
    /// Compares with the receiver's attribute, whereas the next method compares with that of the
    /// hit.
    /// </summary>
    public static float GetAttributeSpecialAttackAbility(MasterAbilityData abilityData, BattleCharacterController? receiver) =>
        receiver.Exists() && IsFor(abilityData, (int)receiver.Parameter.Attribute) ? abilityData.effect_value1 : 0;

    public static float GetSkillStrengthFromAttributeAbility(MasterAbilityData abilityData, BattleHitSender hitSender) =>
        IsFor(abilityData, (int)hitSender.attackParameter.attributeKind) ? abilityData.effect_value1 : 0;

    /// <summary>
    /// Checks only that ability and attack are both magic or both not; PowerOf has tested the HP
    /// before. A hit without attack data matches neither and gets 0.
    /// </summary>
    public static float GetStrengthAbilityForHp(MasterAbilityData abilityData, BattleHitSender hitSender) =>
        abilityData.magic_flag == hitSender.AttackData?.MagicFlag ? abilityData.effect_value1 : 0;

    /// <summary>
    /// The two sides multiply: 20 percent resistance and a critical bonus of 50 give 0.8 times 1.5,
    /// which is 1.2.
    /// </summary>
    public static float GetRateAbilityCorrection(
        BattleHitSender hitSender, BattleCharacterController? attacker, BattleCharacterController? receiver, CriticalData criticalData) =>
        GetReceiverDamageAbilityCorrection(hitSender, receiver) * GetAttackerDamageAbilityCorrection(hitSender, attacker, criticalData);

    /// <summary>
    /// Resistances to the hit's attribute add up, so 15 and 10 leave 75 percent of the damage.
    /// </summary>
    public static float GetReceiverDamageAbilityCorrection(BattleHitSender hitSender, BattleCharacterController? receiver) =>
        (100 - Sum(receiver, AbilityTypeKind.ATTRIBUTE_RESIST, (int)hitSender.attackParameter.attributeKind)) * Percent;

    public static float GetAttackerDamageAbilityCorrection(BattleHitSender hitSender, BattleCharacterController? attacker,
        CriticalData criticalData) =>
        criticalData.isCritical ? (Sum(attacker, AbilityTypeKind.STRENGTH_CRITICAL_DAMAGE) + 100) * Percent : 1;

    public static float GetRateAbilityCorrectionToGimmick(BattleHitSender hitSender, BattleCharacterController? attacker,
        CriticalData criticalData) =>
        GetAttackerDamageAbilityCorrection(hitSender, attacker, criticalData);

    public static float GetRateAbilityCorrectionFromGimmick(BattleHitSender hitSender, BattleCharacterController? receiver,
        CriticalData criticalData) =>
        GetReceiverDamageAbilityCorrection(hitSender, receiver);

    /// <summary>
    /// The share left after guarding: a sum of 30 leaves 0.7, and the floor keeps a sum above 100
    /// from turning damage negative.
    /// </summary>
    public static float GetAutoGuardRateCorrection(BattleHitSender hitSender, BattleCharacterController? receiver) =>
        Math.Max(1 - GetGuardRateCorrectionFromDamage(hitSender, receiver), 0);

    /// <summary>
    /// Only plain DAMAGE is guarded; damage reckoned from the full HP gets 0 here.
    /// </summary>
    public static float GetGuardRateCorrectionFromDamage(BattleHitSender hitSender, BattleCharacterController? receiver) =>
        hitSender.attackParameter.hitType == HitType.DAMAGE ? Sum(receiver, AbilityTypeKind.AUTO_GUARD) * Percent : 0;

    private static float PowerOf(MasterAbilityData ability, BattleHitSender hitSender, BattleObjectParameter own,
        BattleCharacterController? receiver)
    {
        var isSkill = hitSender.AttackData is BattleSkillData { IsSkillAttack: true };
        // A special move is known by its controller, since its data class also serves enemies'
        // attacks.
        var isSpecial = hitSender.AttackData?.AttackController is BattleMysteryController;
        // effect_value2 is a percentage of the full HP: 50 with a MaxHp of 2000 gives 1000. At
        // exactly 1000 HP both the healthy and the crisis ability apply, as both comparisons
        // include the limit.
        var threshold = ability.effect_value2 * own.MaxHp * Percent;
        // A kind whose condition fails drops to the last arm and adds 0, as do kinds that count
        // elsewhere, such as resistances.
        return (AbilityTypeKind)ability.type switch
        {
            AbilityTypeKind.ATTRIBUTE_SPECIAL_ATTACK => GetAttributeSpecialAttackAbility(ability, receiver),
            AbilityTypeKind.NORMAL_ATTACK_STRENGTH when hitSender.AttackData is BattleSkillData { IsStandardAttack: true } =>
                ability.effect_value1,
            AbilityTypeKind.SKILL_STRENGTH_FROM_ATTRIBUTE when isSkill => GetSkillStrengthFromAttributeAbility(ability, hitSender),
            AbilityTypeKind.STRENGTH_IF_HEALTHY when (isSkill || isSpecial) && own.Hp >= threshold =>
                GetStrengthAbilityForHp(ability, hitSender),
            AbilityTypeKind.STRENGTH_IF_CRISIS when (isSkill || isSpecial) && own.Hp <= threshold =>
                GetStrengthAbilityForHp(ability, hitSender),
            AbilityTypeKind.STRENGTH_MYSTERIES when isSpecial => ability.effect_value1,
            AbilityTypeKind.ANGER_CRASHER when IsAngryBoss(receiver) => ability.effect_value1,
            AbilityTypeKind.STRENGTH_RECOVERY_SKILL when hitSender.attackParameter.hitType == HitType.RECOVERY => ability.effect_value1,
            _ => 0,
        };
    }

    private static bool IsAngryBoss(BattleCharacterController? character) =>
        character is BattleEnemyController { enemyData.enemyClass: EnemyClass.BOSS, CharacterState.IsAnger: true };

    /// <summary>
    /// Leaving out the attribute counts all abilities of the kind. A missing character or list
    /// gives 0, and empty entries are passed over.
    /// </summary>
    private static float Sum(BattleCharacterController? character, AbilityTypeKind kind, int? attribute = null)
    {
        if (!character.Exists() || character.AbilityDataList is not { } abilities) return 0;
        var sum = 0f;
        foreach (var ability in abilities)
            if (ability?.type == (int)kind && (attribute is null || IsFor(ability, attribute.Value))) sum += ability.effect_value1;
        return sum;
    }

    /// <summary>
    /// Equal ids are not enough: the attribute must also lie between FIRE and DARK, so that a hit
    /// with an attribute outside that range matches no ability.
    /// </summary>
    private static bool IsFor(MasterAbilityData ability, int attribute) =>
        ability.attribute_id == attribute && (UnitAttributeKind)attribute is >= UnitAttributeKind.FIRE and <= UnitAttributeKind.DARK;
}
