/*
 * Checks the battle formulas number by number: damage, limits, status effects, abilities,
 * gimmicks, recovery and who may be hit. xUnit builds a new instance for each test, so the
 * constructor gives each a fresh arena with one unit and one enemy, and Dispose clears it away.
 * Tests change parameters, states or abilities of these two, make a hit with the arena, and call
 * the static calculators directly, mostly without a blow being struck in the world. Results that
 * scatter go through AssertAbout, which samples many hits, while factors are compared to four
 * decimals.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;
using static ONYR.Data.Code.AbilityTypeKind;
using static ONYR.Tests.CombatArena;
using Element = ONYR.Data.Code.WeaponAttributeKind;

namespace ONYR.Tests;

public sealed class DamageTests : IDisposable
{
    private readonly CombatArena arena = new();
    private readonly BattlePlayerController unit;
    private readonly BattleEnemyController enemy;

    /// <summary>
    /// The tuple is evaluated from left to right, so the unit is made before the enemy.
    /// </summary>
    public DamageTests() => (unit, enemy) = (arena.Unit(), arena.Enemy());

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Offence1000WithPower150DealsWhatDefenceAttributeAndLuckLeave()
    {
        // Plain hits deal (1000 - 400) * 1.5 = 900. A critical hit ignores defence, 1000 * 1.5 =
        // 1500, which the row with a defence of 99999 proves. An attribute with the advantage also
        // gives 1500 here, and one at a disadvantage halves 900 to 450. LIGHT against LIGHT counts
        // as neutral.
        foreach (var (defence, critical, attack, against, damage, compatibility) in new (int, int, Element, UnitAttributeKind, int,
            AttributeCompatibility)[]
        {
            (400, 0, Element.NONE, UnitAttributeKind.FIRE, 900, AttributeCompatibility.NONE),
            (400, 100, Element.NONE, UnitAttributeKind.FIRE, 1500, AttributeCompatibility.NONE),
            (99999, 100, Element.ALL, UnitAttributeKind.ALL, 1500, AttributeCompatibility.NONE),
            (400, 0, Element.FIRE, UnitAttributeKind.WIND, 1500, AttributeCompatibility.ADVANTAGES),
            (400, 0, Element.WIND, UnitAttributeKind.WATER, 1500, AttributeCompatibility.ADVANTAGES),
            (400, 0, Element.FIRE, UnitAttributeKind.WATER, 450, AttributeCompatibility.DISADVANTAGES),
            (400, 0, Element.DARK, UnitAttributeKind.LIGHT, 1500, AttributeCompatibility.ADVANTAGES),
            (400, 0, Element.LIGHT, UnitAttributeKind.DARK, 1500, AttributeCompatibility.ADVANTAGES),
            (400, 0, Element.LIGHT, UnitAttributeKind.LIGHT, 900, AttributeCompatibility.NONE),
        })
        {
            (enemy.Parameter.Defense, enemy.Parameter.Attribute) = (defence, against);
            var hit = arena.Hit(new BattleAttackData { Power = 150, CriticalProbability = critical }, attack);
            AssertAbout(damage, () => BattleParameterCalculate.GetDamage(hit, unit, enemy, false));
            // This draws a new hit, but a critical probability of 0 or 100 leaves its flag no room
            // for chance.
            var one = BattleParameterCalculate.GetDamage(hit, unit, enemy, false);
            Assert.Equal((critical == 100, compatibility), (one.isCritical, one.attributeCompatibility));
        }
    }

    [Fact]
    public void LimitsCountOnlyInPairs_AndNoHitDealsLessThan1()
    {
        // Here the enemy strikes the unit. With no limits and no barrier that is (1000 - 400) *
        // 1.5 = 900, give or take 5 %.
        int Damage(int least, int most) =>
            BattleParameterCalculate.GetDamage(
                arena.Hit(new BattleAttackData { Power = 150, LimitDamageMin = least, LimitDamageMax = most }), enemy, unit, false).value;

        // A minimum of 0 switches off the maximum too: the hit stays near 900 instead of stopping
        // at 500. With 100 and 500 both set, it is cut to 500.
        Assert.InRange(Damage(0, 500), 855, 946);
        Assert.Equal(500, Damage(100, 500));
        Give(unit, BARRIER_SUBTRACTION, value: 200);
        // The barrier's 200 comes off after the scatter: 855 - 200 = 655 and 946 - 200 = 746.
        // Taking it off first would give a narrower range.
        Assert.InRange(Damage(0, 0), 655, 746);
        Give(unit, BARRIER_SUBTRACTION, value: 2000);
        // A barrier larger than the damage leaves the floor of 1, or the minimum of 100 if limits
        // are set, so limits are applied after the barrier.
        Assert.Equal((1, 100), (Damage(0, 0), Damage(100, 500)));

        // A shortfall of offence times a barrier of over 100 % is no damage.
        unit.CharacterState.InactiveAllState();
        // Offence 1000 less defence 5000 is -4000, and a barrier of 150 % is a factor of -0.5.
        // Multiplied unchecked, the two negatives would turn into a large positive hit. The old
        // barriers are cleared first so that only this one counts.
        unit.Parameter.Defense = 5000;
        Give(unit, BARRIER_DIVISION, 150);
        Assert.Equal(1, Damage(0, 0));
    }

    [Fact]
    public void AngerRaisesOffenceBothWays_AndABaneOfTheReceiverRaisesPower()
    {
        // The same state on the enemy is tested in both roles. Whether the angry one strikes or is
        // struck, the attacker's offence rises by 20 %: (1200 - 400) * 1.5 = 1200.
        Give(enemy, ANGER);
        AssertAbout(1200, () => BattleParameterCalculate.GetDamage(arena.Hit(), unit, enemy, false));
        AssertAbout(1200, () => BattleParameterCalculate.GetDamage(arena.Hit(), enemy, unit, false));
        enemy.Parameter.Attribute = UnitAttributeKind.DARK;
        // The ability matches the receiver's attribute, not that of the hit, which stays NONE. Its
        // 50 % turns power 150 into 225: (1200 - 400) * 2.25 = 1800.
        unit.AbilityDataList = [Ability(ATTRIBUTE_SPECIAL_ATTACK, 50, attribute: UnitAttributeKind.DARK)];
        AssertAbout(1800, () => BattleParameterCalculate.GetDamage(arena.Hit(), unit, enemy, false));
    }

    [Fact]
    public void StatusEffectsAddUpToFactors()
    {
        // Percentages are added up before they become a factor: 1 + 0.2 - 0.5 = 0.7 for fire, but
        // 0.5 for water, which the fire bonus doesn't touch. Magic passes over OFFENSE_UP and
        // keeps the zone's 10 %, giving 1.1. Barriers add up as well and aren't held at zero: 1 -
        // 0.3 - 0.8 = -0.1.
        foreach (var (states, attribute, isMagic, offence, defence, barrier) in new ((CharacterState, float)[], Element, bool, float,
            float, float)[]
        {
            ([], Element.FIRE, false, 1, 1, 1),
            ([(OFFENSE_UP, 30), (ZONE_OFFENSE_UP, 10)], Element.NONE, false, 1.4f, 1, 1),
            ([(OFFENSE_UP, 30), (ZONE_OFFENSE_UP, 10)], Element.NONE, true, 1.1f, 1, 1),
            ([(SPIRITUAL_DOWN, 30), (DEFENSE_UP, 25)], Element.NONE, true, 0.7f, 1.25f, 1),
            ([(FIRE_ATTRIBUTE_OFFENSE_UP, 20), (OFFENSE_DOWN, 50)], Element.FIRE, false, 0.7f, 1, 1),
            ([(FIRE_ATTRIBUTE_OFFENSE_UP, 20), (OFFENSE_DOWN, 50)], Element.WATER, false, 0.5f, 1, 1),
            ([(FIRE_ATTRIBUTE_DOWN, 40)], Element.FIRE, false, 1, 0.6f, 1),
            ([(FIRE_ATTRIBUTE_DOWN, 40)], Element.WIND, false, 1, 1, 1),
            ([(DARK_ATTRIBUTE_UP, 40), (DARK_ATTRIBUTE_OFFENSE_DOWN, 10)], Element.DARK, false, 0.9f, 1.4f, 1),
            ([(BARRIER_DIVISION, 30), (WATER_ATTRIBUTE_BARRIER_DIVISION, 80)], Element.WATER, false, 1, 1, -0.1f),
        })
        {
            // Without this, states of earlier rows would be added to those of the next.
            unit.CharacterState.InactiveAllState();
            foreach (var (state, percent) in states) Give(unit, state, percent);
            var hit = arena.Hit(attribute: attribute);
            // The unit plays attacker and receiver in turn, so one set of states tests both sides.
            Assert.Equal(offence, BattleStateCalculate.GetAttackerOffenseBuffCorrection(hit, unit, isMagic), 4);
            Assert.Equal(defence, BattleStateCalculate.GetReceiverDefenseBuffCorrection(hit, unit), 4);
            Assert.Equal(barrier, BattleStateCalculate.GetReceiverBarrierDivisionCorrection(hit, unit), 4);
        }
        Give(enemy, BARRIER_DIVISION_ENEMY, 50);
        Assert.Equal(0.5f, BattleStateCalculate.GetReceiverBarrierDivisionCorrection(arena.Hit(), enemy), 4);
    }

    [Fact]
    public void AbilitiesRaiseThePowerOfTheAttacksThatTheyAreFor()
    {
        // An ActionSkillID marks a skill; without one the same type counts as a normal attack.
        IAttackData standard = new BattleSkillData(), skill = new BattleSkillData { ActionSkillID = 1 },
            special = unit.MysteryData!.AttackData!;
        IAttackData spell = new BattleSkillData { ActionSkillID = 1, MagicFlag = true };
        var (both, healthy) = (new[] { Ability(NORMAL_ATTACK_STRENGTH, 20), Ability(STRENGTH_MYSTERIES, 30) },
            Ability(STRENGTH_IF_HEALTHY, 15, 50, isMagic: true));
        // Thresholds are percentages of 1000 hit points and include the edge: health of 50 % holds
        // at 500 but not at 499, and a crisis of 30 % at 300 but not at 301. The healthy bonus
        // also needs the attack's magic flag to match its own, and leaves normal attacks alone.
        foreach (var (abilities, attack, hp, factor) in new[]
        {
            (both, standard, 1000, 1.2f), (both, special, 1000, 1.3f), (both, skill, 1000, 1),
            ([healthy], spell, 500, 1.15f), ([healthy], spell, 499, 1), ([healthy], skill, 500, 1),
            ([Ability(STRENGTH_IF_HEALTHY, 15, 50)], standard, 500, 1),
            ([Ability(STRENGTH_IF_CRISIS, 40, 30)], skill, 300, 1.4f), ([Ability(STRENGTH_IF_CRISIS, 40, 30)], skill, 301, 1),
            ([Ability(SKILL_STRENGTH_FROM_ATTRIBUTE, 10, attribute: UnitAttributeKind.FIRE)], skill, 1000, 1.1f),
            ([Ability(SKILL_STRENGTH_FROM_ATTRIBUTE, 10, attribute: UnitAttributeKind.FIRE)], standard, 1000, 1),
        })
        {
            (unit.AbilityDataList, enemy.AbilityDataList, unit.Parameter.Hp) = ([.. abilities], [.. abilities], hp);
            Assert.Equal(factor, BattleAbilityCalculate.GetPowerBuffCoefficient(arena.Hit(attack, Element.FIRE), unit), 4);
            // The enemy carries the same abilities, yet its factor stays 1: these bonuses work for
            // the unit only.
            Assert.Equal(1, BattleAbilityCalculate.GetPowerBuffCoefficient(arena.Hit(attack, Element.FIRE), enemy));
        }
    }

    [Fact]
    public void AbilitiesSharpenCriticalHitsResistAttributesAndGuard()
    {
        enemy.AbilityDataList = [Ability(STRENGTH_CRITICAL_DAMAGE, 20), Ability(STRENGTH_CRITICAL_DAMAGE, 30)];
        unit.AbilityDataList =
            [Ability(ATTRIBUTE_RESIST, 30, attribute: UnitAttributeKind.FIRE), Ability(AUTO_GUARD, 60), Ability(AUTO_GUARD, 60)];
        // The two critical bonuses add up to 1.5, and the receiver's resistance multiplies that:
        // 1.5 * 0.7 = 1.05. Without a critical hit only the 0.7 counts, and only against fire.
        foreach (var (attribute, isCritical, factor) in new[] { (Element.WATER, false, 1), (Element.WATER, true, 1.5f),
            (Element.FIRE, false, 0.7f), (Element.FIRE, true, 1.05f) })
            Assert.Equal(factor, BattleAbilityCalculate.GetRateAbilityCorrection(arena.Hit(attribute: attribute), enemy, unit,
                new() { isCritical = isCritical }), 4);
        // Two guards of 60 % make 120 %, yet the hit still deals 1. Unguarded, the same abilities
        // leave the full 900.
        Assert.Equal(1, BattleParameterCalculate.GetDamage(arena.Hit(), enemy, unit, isGuard: true).value);
        AssertAbout(900, () => BattleParameterCalculate.GetDamage(arena.Hit(), enemy, unit, isGuard: false));
    }

    [Fact]
    public void GimmicksTakeMagicBySpirit_AndHitByTheirOwnNumbers()
    {
        var gimmick = new ONYR.Battle.Stage.GrantGimmickData
        {
            gimmickStatus = new()
            {
                gimmickOffense = 900,
                gimmickDefense = 50,
                gimmickPower = 200
            }
        };
        var spell = arena.Hit(new BattleAttackData { Power = 1000, MagicFlag = true });
        // Against a gimmick, magic uses the unit's spirit: (100 - 50) * 10 = 500. Against an
        // enemy, GetDamage uses offence in spite of the magic flag: (1000 - 400) * 10 = 6000.
        AssertAbout(500, () => BattleParameterCalculate.GetGimmickDamage(spell, unit, gimmick));
        AssertAbout(6000, () => BattleParameterCalculate.GetDamage(spell, unit, enemy, false));
        // The gimmick's power of 200 replaces the hit's 150: (900 - 400) * 2 = 1000.
        AssertAbout(1000, () => BattleParameterCalculate.GetGimmickDamage(arena.Hit(), gimmick, unit, false));
    }

    [Fact]
    public void RecoveryAndSlipDamageRoundTheirOwnWays()
    {
        // Recovery doesn't have the 5 % scatter of damage, and even power 0 heals 1.
        Assert.InRange(BattleParameterCalculate.GetRecovery(arena.Hit(), unit, enemy), 300, 301);
        Assert.Equal(1, BattleParameterCalculate.GetRecovery(arena.Hit(new BattleAttackData { Power = 0 }), unit, unit));
        unit.Parameter.MaxHp = 19;
        // Slip damage is cut down and has no floor: 5 % of 19 is 0.95 and becomes 0. For the enemy
        // with its 1000 hit points it comes to just 30 at a rate of 90.
        Assert.Equal((0, 30),
            (BattleParameterCalculate.GetPoisonSlipDamage(unit, 5), BattleParameterCalculate.GetPoisonSlipDamage(enemy, 90)));
        // Here 10 % of 19 is 1.9 and becomes 2, so this rate isn't cut down as poison is.
        Assert.Equal(2, BattleParameterCalculate.GetDamageFromMaxHpRate(arena.Hit(new BattleAttackData { Power = 10 }), unit));
    }

    [Fact]
    public void AHitCountsForThoseThatItsTargetNames()
    {
        BattleCharacterController friend = arena.Unit(5), kin = arena.Enemy(5);
        // With no target chosen, TARGET_OPPONENT must reach nobody.
        unit.TargetChara = null;
        foreach (var (attacker, target, reached) in new (BattleCharacterController, HitTarget, BattleCharacterController[])[]
        {
            (unit, HitTarget.OPPONENT, [enemy, kin]), (enemy, HitTarget.OPPONENT, [unit, friend]), (unit, HitTarget.OWN, [unit]),
            (unit, HitTarget.FRIEND, [unit, friend]), (enemy, HitTarget.FRIEND, [enemy, kin]),
                (enemy, HitTarget.FRIEND_EXCLUSION_OWN, [kin]),
            (unit, HitTarget.TARGET_OPPONENT, []), (unit, HitTarget.ALL, []),
        })
        {
            var hit = arena.Hit();
            (hit.CharaController, hit.attackParameter.hitTarget) = (attacker, target);
            // The bodies are asked in this fixed order, so the expected arrays must list them in
            // the same one.
            Assert.Equal(reached, new[] { unit, friend, enemy, kin }.Where(body => hit.CheckHitFromTarget(body.HitReceiver)));
        }
    }

    private static void Give(BattleCharacterController character, CharacterState state, float percent = 0, int value = 0) =>
        character.CharacterState.AddState(State(state, percent, value), false);

    /// <summary>Damage scatters by 5 % to either side.</summary>
    private static void AssertAbout(int middle, Func<DamageData> hit)
    {
        // If the scatter is even, 200 draws all but surely reach the outer tenth at both ends:
        // missing one has a chance of about 0.9^200. The test therefore fails if the scatter is
        // too narrow as well as too wide. The extra 1 at the top allows for rounding up.
        var values = Enumerable.Range(0, 200).Select(_ => hit().value).ToList();
        Assert.InRange(values.Min(), middle * 0.95, middle * 0.96);
        Assert.InRange(values.Max(), middle * 1.04, middle * 1.05 + 1);
    }
}
