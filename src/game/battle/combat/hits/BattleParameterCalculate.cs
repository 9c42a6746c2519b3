/*
 * Computes the whole numbers that a hit produces. The three damage entry points, for character on
 * character, character on gimmick and gimmick on character, follow one path: settle the critical,
 * take offence less defence, work out a power factor and a last correction, and hand these to
 * Damage, which limits and rounds. Factors from status effects come from BattleStateCalculate,
 * those from abilities from BattleAbilityCalculate. Recovery, shares of the maximum HP, slip
 * damage and gauge points are calculated beside that path. The methods store nothing between
 * calls, but the critical roll and the shake make results vary.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Turns a hit into numbers: damage, recovery and points for the special move's gauge. Each step is given the whole hit,
/// also when it needs less of it.
/// </summary>
public static partial class BattleParameterCalculate
{
    /// <summary>Turns percentages into factors.</summary>
    public const float CORRECTION_COEFFICIENT = 0.01f;

    /// <summary>The most that an enemy can hate one player.</summary>
    public const int MAX_HATE = 1000000;

    /// <summary>An enemy's hate for a player whom it has just discovered.</summary>
    public const int INITIAL_HATE = 10;

    /// <summary>
    /// Seen from the attacker: 100 offence counts as 140 against an attribute it beats, and as 70
    /// against one that beats it.
    /// </summary>
    private const float STRONG_ATTRIBUTE_COEFFICIENT = 1.4f;
    private const float WEAK_ATTRIBUTE_COEFFICIENT = 0.7f;
    /// <summary>
    /// Applies when a player hits an angry receiver; the next one applies when the attacker is
    /// itself an angry enemy. A single switch picks between them, so they never multiply each
    /// other.
    /// </summary>
    private const float TO_ENEMY_CONDITION_ANGER_COEFFICIENT = 1.2f;
    private const float FROM_ENEMY_CONDITION_ANGER_COEFFICIENT = 1.2f;
    private const float SHAKE_CORRECTION_MIN = 0.95f;
    private const float SHAKE_CORRECTION_MAX = 1.05f;
    private const int MYSTERIES_ATTACK_POINT = 10;
    private const int MYSTERIES_RECEIVE_POINT = 5;
    /// <summary>
    /// A is added to the spirit; B times C makes 0.01, which turns the power of the hit from
    /// percent into a factor.
    /// </summary>
    private const float RECOVERY_COEFFICIENT_VALUE_A = 100;
    private const float RECOVERY_COEFFICIENT_VALUE_B = 0.005f;
    private const float RECOVERY_COEFFICIENT_VALUE_C = 2;
    /// <summary>
    /// Multiplies the defence, so 0 removes it and 1 leaves it whole.
    /// </summary>
    private const float CRITICAL_COEFFICIENT = 0;
    private const float NOT_CRITICAL_COEFFICIENT = 1;

    // Gimmicks have neither status effects nor barriers.
    private const float BARRIER_SUBTRACTION_CORRECTION_GIMMICK = 0;
    /// <summary>
    /// A factor of 1 changes nothing, so the gimmick formulas keep the shape of those for
    /// characters.
    /// </summary>
    private const float BARRIER_DIVISION_CORRECTION_GIMMICK = 1;
    private const float DEFENSE_BUFF_CORRECTION_GIMMICK = 1;
    private const float OFFENSE_BUFF_CORRECTION_GIMMICK = 1;
    private const float GIMMICK_ATTACK_DAMAGE_CORRECTION = 0.01f;

    /// <summary>A character's hit on a character.</summary>
    public static DamageData GetDamage(BattleHitSender hitSender, BattleCharacterController attacker, BattleCharacterController receiver,
        bool isGuard)
    {
        // Without attack data the result is a fresh DamageData, and the floor of 1 in Damage is
        // not reached.
        if (hitSender.AttackData is not { } attack) return new();
        // Settled once and passed on, so that the defence, the abilities and the flag in the
        // result all speak of the same roll.
        var critical = GetCriticalCoefficient(hitSender);
        var attribute = GetAttributeCoefficient(hitSender, receiver);
        // May be negative here; Damage raises it to 0. With offence 200, an advantage of 1.4 and
        // defence 80, all else neutral, it is 280 - 80 = 200, which a power of 150 turns into 300
        // before the last correction and the barrier.
        var excess = GetAttackerOffenseValue(hitSender, attacker, receiver, attribute) - GetReceiverDefenseValue(hitSender, receiver,
            critical);
        var power = GetAttackPower(hitSender, attacker, receiver);
        var correction = GetLastDamageCorrection(hitSender, attacker, receiver, critical, isGuard);
        return new()
        {
            value = Damage(attack, excess, power, correction, BattleStateCalculate.GetBarrierSubtractionCorrection(receiver)),
            attackType = attack is BattleSkillData { AttackController: BattleSkillController } skill ? (int)skill.WeaponKind : 0,
            isCritical = critical.isCritical,
            isGuard = isGuard,
            attributeCompatibility = attribute.attributeCompatibility,
        };
    }

    /// <summary>A character's hit on a gimmick.</summary>
    public static DamageData GetGimmickDamage(BattleHitSender hitSender, BattleCharacterController attacker, GimmickDataBase receiver)
    {
        var critical = GetCriticalCoefficient(hitSender);
        var excess = GetAttackerOffenseValueToGimmick(hitSender, attacker) - GetReceiverDefenseValueToGimmick(receiver, critical);
        // The receiver is no character, so the power is worked out without one.
        var (power, correction) = (GetAttackPower(hitSender, attacker), GetLastDamageCorrectionToGimmick(hitSender, attacker, critical));
        var value = Damage(hitSender.AttackData, excess, power, correction, BARRIER_SUBTRACTION_CORRECTION_GIMMICK);
        return new() { value = value, isCritical = critical.isCritical };
    }

    /// <summary>A gimmick's hit on a character.</summary>
    public static DamageData GetGimmickDamage(BattleHitSender hitSender, GimmickDataBase attacker, BattleCharacterController receiver,
        bool isGuard)
    {
        var critical = GetCriticalCoefficientFromGimmick();
        var excess = GetAttackerOffenseValueFromGimmick(attacker) - GetReceiverDefenseValueFromGimmick(hitSender, receiver, critical);
        var (power, correction) =
            (GetAttackPowerFromGimmick(attacker), GetLastDamageCorrectionFromGimmick(hitSender, receiver, critical, isGuard));
        // The power came from the gimmick's status, but the damage limits still come from the
        // sender's attack data, and the character's barrier is taken off.
        var value = Damage(hitSender.AttackData, excess, power, correction, BattleStateCalculate.GetBarrierSubtractionCorrection(receiver));
        return new() { value = value, isGuard = isGuard };
    }

    /// <summary>A critical hit ignores the receiver's defence.</summary>
    public static CriticalData GetCriticalCoefficient(BattleHitSender hitSender)
    {
        // The roll must be strictly below the probability. Without attack data the comparison is
        // with null, which is false, so the hit is not critical.
        var isCritical = RandomRange.Int(0, 100) < hitSender.AttackData?.CriticalProbability;
        return new() { criticalCoefficient = isCritical ? CRITICAL_COEFFICIENT : NOT_CRITICAL_COEFFICIENT, isCritical = isCritical };
    }

    /// <summary>
    /// The coefficient has to be set although the hit is never critical: the field's default of 0
    /// would wipe out the receiver's defence.
    /// </summary>
    public static CriticalData GetCriticalCoefficientFromGimmick() => new() { criticalCoefficient = NOT_CRITICAL_COEFFICIENT };

    /// <summary>Fire beats wind, wind water, water fire; light and dark beat each other.</summary>
    public static bool Beats(UnitAttributeKind one, UnitAttributeKind other) => (one, other)
        is (UnitAttributeKind.FIRE, UnitAttributeKind.WIND) or (UnitAttributeKind.WIND, UnitAttributeKind.WATER)
        or (UnitAttributeKind.WATER, UnitAttributeKind.FIRE)
        or (UnitAttributeKind.LIGHT, UnitAttributeKind.DARK) or (UnitAttributeKind.DARK, UnitAttributeKind.LIGHT);

    public static AttributeData GetAttributeCoefficient(BattleHitSender hitSender, BattleCharacterController receiver)
    {
        // The weapon's attribute is cast to the unit's enum, so the matchup relies on both enums
        // giving an attribute the same number.
        var (attack, defence) = ((UnitAttributeKind)hitSender.attackParameter.attributeKind, receiver.Parameter.Attribute);
        // The order of the tests matters for light and dark, which beat each other: the first test
        // wins, so both directions give 1.4 and neither is weak. Fire on water fails the first
        // test and passes the second, giving 0.7; fire on fire passes neither and gives 1.
        var (coefficient, compatibility) = Beats(attack, defence) ? (STRONG_ATTRIBUTE_COEFFICIENT, AttributeCompatibility.ADVANTAGES)
            : Beats(defence, attack) ? (WEAK_ATTRIBUTE_COEFFICIENT, AttributeCompatibility.DISADVANTAGES)
            : (1, AttributeCompatibility.NONE);
        return new() { attributeCoefficient = coefficient, attributeCompatibility = compatibility };
    }

    /// <summary>An angry enemy deals more, and takes more.</summary>
    public static float GetEnemyConditionCoefficient(BattleCharacterController? attacker, BattleCharacterController receiver) =>
        attacker switch
        {
            BattlePlayerController when receiver.CharacterState.IsAnger => TO_ENEMY_CONDITION_ANGER_COEFFICIENT,
            BattleEnemyController enemy when enemy.CharacterState.IsAnger => FROM_ENEMY_CONDITION_ANGER_COEFFICIENT,
            _ => 1,
        };

    /// <summary>Magic strikes characters with the offence too; the spirit only counts against gimmicks, and in heals.</summary>
    public static float GetAttackerOffenseValue(
        BattleHitSender hitSender, BattleCharacterController attacker, BattleCharacterController receiver, AttributeData attributeData) =>
        attacker.Parameter.Offense * BattleStateCalculate.GetAttackerOffenseBuffCorrection(hitSender, attacker, IsMagic(hitSender))
        * attributeData.attributeCoefficient * GetEnemyConditionCoefficient(attacker, receiver);

    /// <summary>
    /// On a critical hit the coefficient of 0 makes the whole product 0, whatever the defence buffs
    /// add.
    /// </summary>
    public static float GetReceiverDefenseValue(BattleHitSender hitSender, BattleCharacterController receiver, CriticalData criticalData) =>
        receiver.Parameter.Defense * criticalData.criticalCoefficient
            * BattleStateCalculate.GetReceiverDefenseBuffCorrection(hitSender, receiver);

    /// <summary>With the receiver given, abilities against its attribute or its anger count too.</summary>
    public static float GetAttackPower(BattleHitSender hitSender, BattleCharacterController attacker,
        BattleCharacterController? receiver = null) =>
        Power(hitSender) * BattleAbilityCalculate.GetPowerBuffCoefficient(hitSender, attacker, receiver) * CORRECTION_COEFFICIENT;

    /// <summary>
    /// Only the abilities are looked up here; Correction multiplies in the sender's coefficient,
    /// barrier, guard and shake, as it does for hits from gimmicks.
    /// </summary>
    public static float GetLastDamageCorrection(
        BattleHitSender hitSender, BattleCharacterController attacker, BattleCharacterController receiver, CriticalData criticalData,
            bool isGuard) =>
        Correction(hitSender, receiver, BattleAbilityCalculate.GetRateAbilityCorrection(hitSender, attacker, receiver, criticalData),
            isGuard);

    /// <summary>
    /// The sender's coefficient is a percentage: 100 leaves the damage as it is, 50 halves it.
    /// </summary>
    public static float GetDamageCorrection(BattleHitSender hitSender) =>
        hitSender.attackParameter.damageCoefficient * CORRECTION_COEFFICIENT;

    /// <summary>
    /// Each call rolls anew, so a hit must ask just once. A damage of 200 before the barrier ends
    /// up between 190 and 210, or stays at 200 when the developer setting holds it steady.
    /// </summary>
    public static float GetShakeCorrection() =>
        DeveloperSettings.IsDamageSteady ? 1 : RandomRange.Float(SHAKE_CORRECTION_MIN, SHAKE_CORRECTION_MAX);

    /// <summary>
    /// The same flag picks the stat and the status effects that scale it, so magic uses the spirit
    /// together with the spirit's buffs and debuffs.
    /// </summary>
    public static float GetAttackerOffenseValueToGimmick(BattleHitSender hitSender, BattleCharacterController attacker) =>
        (IsMagic(hitSender) ? attacker.Parameter.Spiritual : attacker.Parameter.Offense)
        * BattleStateCalculate.GetAttackerOffenseBuffCorrection(hitSender, attacker, IsMagic(hitSender));

    /// <summary>
    /// The defence comes from the gimmick's status, and a critical hit cancels it as it does a
    /// character's.
    /// </summary>
    public static float GetReceiverDefenseValueToGimmick(GimmickDataBase receiver, CriticalData criticalData) =>
        receiver.gimmickStatus.gimmickDefense * criticalData.criticalCoefficient * DEFENSE_BUFF_CORRECTION_GIMMICK;

    /// <summary>
    /// Has no guard factor, unlike Correction, and its barrier factor is the neutral 1.
    /// </summary>
    public static float GetLastDamageCorrectionToGimmick(BattleHitSender hitSender, BattleCharacterController attacker,
        CriticalData criticalData) =>
        GetDamageCorrection(hitSender) * BattleAbilityCalculate.GetRateAbilityCorrectionToGimmick(hitSender, attacker, criticalData)
        * BARRIER_DIVISION_CORRECTION_GIMMICK * GetShakeCorrection();

    public static float GetAttackerOffenseValueFromGimmick(GimmickDataBase attacker) =>
        attacker.gimmickStatus.gimmickOffense * OFFENSE_BUFF_CORRECTION_GIMMICK;

    public static float GetReceiverDefenseValueFromGimmick(BattleHitSender hitSender, BattleCharacterController receiver,
        CriticalData criticalData) =>
        GetReceiverDefenseValue(hitSender, receiver, criticalData);

    /// <summary>
    /// The gimmick's own power is used instead of that in the attack data: 150 gives a factor of
    /// 1.5.
    /// </summary>
    public static float GetAttackPowerFromGimmick(GimmickDataBase attacker) =>
        attacker.gimmickStatus.gimmickPower * GIMMICK_ATTACK_DAMAGE_CORRECTION;

    /// <summary>
    /// Differs from a character's hit only in the ability lookup, which gets no attacker; the
    /// receiver's barrier and guard count as usual.
    /// </summary>
    public static float GetLastDamageCorrectionFromGimmick(
        BattleHitSender hitSender, BattleCharacterController receiver, CriticalData criticalData, bool isGuard) =>
        Correction(hitSender, receiver, BattleAbilityCalculate.GetRateAbilityCorrectionFromGimmick(hitSender, receiver, criticalData),
            isGuard);

    /// <summary>The healer's spirit and 100 more, at the power of the hit in percent.</summary>
    public static int GetRecovery(BattleHitSender hitSender, BattleCharacterController attacker, BattleCharacterController receiver)
    {
        // With spirit 200 and power 50 this is 300 * 50 * 0.005 = 75, and the doubling below makes
        // it 150, half of 300, if abilities are neutral. Attribute, critical and shake play no
        // part in heals.
        var amount = (attacker.Parameter.Spiritual + RECOVERY_COEFFICIENT_VALUE_A) * Power(hitSender) * RECOVERY_COEFFICIENT_VALUE_B;
        return AtLeastOne(
            BattleAbilityCalculate.GetPowerBuffCoefficient(hitSender, attacker, receiver) * amount * RECOVERY_COEFFICIENT_VALUE_C);
    }

    /// <summary>
    /// Rounds up but has no floor of 1, so a power of 0 gives 0. With 1250 maximum HP and power 5,
    /// 62.5 becomes 63.
    /// </summary>
    public static int GetDamageFromMaxHpRate(BattleHitSender hitSender, BattleCharacterController receiver) =>
        (int)MathF.Ceiling((float)receiver.Parameter.MaxHp * Power(hitSender) * CORRECTION_COEFFICIENT);

    /// <summary>
    /// Shares the damage formula, so a change to its rounding or scale changes heals as well.
    /// </summary>
    public static int GetRecoveryFromMaxHpRate(BattleHitSender hitSender, BattleCharacterController receiver) =>
        GetDamageFromMaxHpRate(hitSender, receiver);

    /// <summary>An enemy loses a fixed share whatever the potency.</summary>
    public static int GetPoisonSlipDamage(BattleCharacterController? receiver, float potencyPercentage) =>
        GetSlipDamage(receiver, potencyPercentage, LevelDefine.PLAYER_ATTACK_POISON_DAMAGE_PERCENTAGE);

    /// <summary>
    /// Follows the same rule as poison, with burn's own share for enemies.
    /// </summary>
    public static int GetBurnSlipDamage(BattleCharacterController? receiver, float potencyPercentage) =>
        GetSlipDamage(receiver, potencyPercentage, LevelDefine.PLAYER_ATTACK_BURN_DAMAGE_PERCENTAGE);

    /// <summary>
    /// The potency is a percentage, whereas the enemy's share is used as a plain factor. The casts
    /// cut off the fraction, so 5 % of a player's 130 HP is 6, and a very small share can come to
    /// 0. A null receiver also gives 0.
    /// </summary>
    private static int GetSlipDamage(BattleCharacterController? receiver, float potencyPercentage, float shareOfEnemy) => receiver switch
    {
        BattlePlayerController player => (int)(potencyPercentage * CORRECTION_COEFFICIENT * player.Parameter.MaxHp),
        BattleEnemyController enemy => (int)(enemy.Parameter.MaxHp * shareOfEnemy),
        _ => 0,
    };

    /// <summary>
    /// An attacker in the middle of its special move earns nothing, so the move doesn't refill its
    /// own gauge.
    /// </summary>
    public static int GetMysteryUpPointWithDamage(BattleHitSender hitSender, BattleCharacterController attacker,
        BattleCharacterController? receiver) =>
        attacker.IsMysteryAttack ? 0 : MYSTERIES_ATTACK_POINT;

    /// <summary>
    /// Only a player gains points for being hit; an enemy or a null receiver gives 0.
    /// </summary>
    public static int GetMysteryUpPointWithDamageReceive(BattleHitSender hitSender, BattleCharacterController? attacker,
        BattleCharacterController? receiver) =>
        receiver is BattlePlayerController ? MYSTERIES_RECEIVE_POINT : 0;

    /// <summary>An offence below the defence counts as none, or a barrier of over 100 % would turn the shortfall into damage.</summary>
    private static int Damage(IAttackData? attack, float excess, float power, float correction, float barrier)
    {
        // The barrier is a flat amount taken off after all factors. The limits come after it, so a
        // minimum holds even against a strong barrier: with limits 10 and 50, -5 becomes 10 and 80
        // becomes 50. They count only if both are set; a 0 in either switches off the pair.
        var damage = Math.Max(excess, 0) * power * correction - barrier;
        if (attack is { LimitDamageMin: not 0, LimitDamageMax: not 0 })
            damage = damage < attack.LimitDamageMin ? attack.LimitDamageMin : Math.Min(damage, attack.LimitDamageMax);
        return AtLeastOne(damage);
    }

    /// <summary>
    /// The guard lookup runs only for a guarded hit; otherwise its factor is 1.
    /// </summary>
    private static float Correction(BattleHitSender hitSender, BattleCharacterController receiver, float abilities, bool isGuard) =>
        GetDamageCorrection(hitSender) * abilities * BattleStateCalculate.GetReceiverBarrierDivisionCorrection(hitSender, receiver)
        * (isGuard ? BattleAbilityCalculate.GetAutoGuardRateCorrection(hitSender, receiver) : 1) * GetShakeCorrection();

    /// <summary>
    /// Rounds up, so 12.1 gives 13, and turns 0 or less into 1: a hit that reaches this point does
    /// at least something.
    /// </summary>
    private static int AtLeastOne(float amount) => amount > 0 ? (int)MathF.Ceiling(amount) : 1;
    /// <summary>
    /// Missing attack data counts as power 0, which makes a share of the maximum HP 0, too.
    /// </summary>
    private static int Power(BattleHitSender hitSender) => hitSender.AttackData?.Power ?? 0;
    private static bool IsMagic(BattleHitSender hitSender) => hitSender.AttackData is { MagicFlag: true };
}
