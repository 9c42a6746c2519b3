/*
 * Plays the attacks, skills and special moves of the real master data against enemies, and checks
 * that they hit, end and can be broken off. Tests that go through whole tables place their units
 * far apart, so that attacks don't meet the wrong enemy. Perform holds the common check for skills
 * and special moves: start one, wait for an effect, wait for the end, and look for leftovers.
 * Because the rows come from the tables, new skills and weapons are checked without a change here.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Data.Code;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.CombatArena;
using static ONYR.Tests.UnitArena;

namespace ONYR.Tests;

/// <summary>The attacks of units as the tables and the built packages have them.</summary>
public sealed class AttackTests : IDisposable
{
    /// <summary>
    /// Both are ids of skill parameters and not of skills; a skill's own id has to be looked up
    /// through the parameter's row.
    /// </summary>
    private const int Dash = 12, Taunt = 2;

    private readonly CombatArena arena = new();

    private HeadlessWorld World => arena.World;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(Sword, new[] { 100, 100, 170 })]
    [InlineData(Lance, new[] { 100, 110, 170 })]
    [InlineData(Bow, new[] { 100, 100, 60, 60, 60 })]
    public void AComboLandsTheSameHits_HoweverManyStepsAFrameHas(int weapon, int[] shares)
    {
        foreach (var steps in new[] { 1, 2, 6 })
        {
            // Each frame rate gets a pair of its own at x 50, 100 or 300. The enemy has hit points
            // enough to outlast the combo.
            var (unit, enemy) = (arena.Unit(steps * 50, weapon), arena.Enemy(steps * 50, hp: 99999));
            var hits = new List<(int, WeaponAttributeKind)>();
            enemy.HitReceiver.HitEnterEvent += hit =>
            {
                // Counts a contact only if the sender accepts this receiver as a target, so
                // touches that do no harm stay out of the list.
                if (hit.CheckHitFromTarget(enemy.HitReceiver))
                    hits.Add((hit.attackParameter.damageCoefficient, hit.attackParameter.attributeKind));
            };
            World.FrameSeconds = steps / 60.0;
            // Each click comes early, and waits for its turn.
            for (var click = 1; click <= 3; click++)
            {
                unit.StandardAttack();
                // The animator's state tells when the queued click has taken its turn. Clicking
                // again only then makes sure that no click is swallowed.
                World.Until(() => unit.StandardAttackData!.SkillController!.Animator!.Current().Name == $"step{click}", $"step {click}", 1);
            }
            World.Until(() => unit.IsWait, "the end of the combo", 2);
            Assert.Equal(shares.Select(share => (share, (WeaponAttributeKind)MasterData.Weapon[weapon].attribute_id)), hits);
            // Each hit that lands adds 10 to the gauge: the three clicks of the bow give five hits
            // and so 50.
            Assert.Equal(10 * shares.Length, unit.Parameter.MysteryGauge);
        }
    }

    [Theory]
    [InlineData(Sword)]
    [InlineData(Lance)]
    [InlineData(Bow)]
    public void TheSpecialMoveBreaksOffEveryStepOfACombo(int weapon)
    {
        // Stops the combo at its first, second and third step in turn, one frame after the step
        // has begun, with a new unit each time.
        for (var steps = 1; steps <= 3; steps++)
        {
            var unit = arena.Unit(steps * 50, weapon);
            for (var click = 1; click <= steps; click++)
            {
                unit.StandardAttack();
                World.Until(() => unit.StandardAttackData!.SkillController!.Animator!.Current().Name == $"step{click}", $"step {click}", 1);
            }
            World.Frames();
            Assert.True(unit.MysteryAttack());
        }
    }

    [Fact]
    public void EverySkillDoesSomethingAndEnds()
    {
        // Several rows can share a skill, and the first of each is enough. The index spaces the
        // units 200 apart.
        foreach (var (place, row) in MasterData.SkillParameter.Values.DistinctBy(row => row.skill_id).Index())
        {
            // The unit needs a weapon of its own type; any one of that type will do.
            var weapon = MasterData.Weapon.Values.First(weapon => weapon.weapon_type_id == MasterData.Unit[row.unit_id].weapon_type_id);
            var unit = arena.Unit(place * 200, weapon.weapon_id, row.skill_parameter_id, row.unit_id);
            var name = MasterData.Skill[row.skill_id].name;
            Perform(unit, name, () => unit.Attack(1), isAnswer: row.skill_id == MasterData.SkillParameter[Taunt].skill_id);
        }
    }

    [Fact]
    public void EverySpecialMoveDoesSomethingAndEnds_AndEveryWeaponHasItsAttacks()
    {
        // One weapon for each special move, whatever the number of weapons that share it.
        var weapons = MasterData.Weapon.Values.DistinctBy(
            weapon => MasterData.MysteriesParameter[weapon.mysteries_parameter_id].mysteries_id).ToList();
        foreach (var (place, weapon) in weapons.Index())
        {
            var unit = arena.Unit(place * 200, weapon.weapon_id);
            // The special move and the standard attack must both have taken on the attribute of
            // the weapon in hand.
            foreach (var attack in new BattleAttackController[] { unit.MysteryData!, unit.StandardAttackData!.SkillController! })
                Assert.Equal(weapon.attribute_id, (int)attack.AttackSettingList[0].attackParameter.attributeKind);
            Perform(unit, weapon.name, () => unit.MysteryAttack(-1, false));
            Assert.Equal(0, unit.Parameter.MysteryGauge);
        }
    }

    [Fact]
    public void ACancelledAttackNeitherSlidesOnNorKeepsTheNextFromEnding()
    {
        var unit = arena.Unit(weaponId: Sword, skillParameterId: Dash);
        unit.Attack(1);
        World.Until(() => unit.Transform.Position.Z > 1, "the dash", 1);
        // The blow comes while the dash is moving the unit. Once the flinch is over, the place
        // must not change at all, or some of the dash's movement has survived.
        unit.Blow(0.2f, null);
        World.Until(() => unit.IsWait, "the end of the flinch", 2);
        var place = unit.Transform.Position;
        World.Seconds(0.5f);
        Assert.Equal(place, unit.Transform.Position);

        unit.StandardAttack();
        World.Frames(2);
        World.Until(() => unit.IsWait, "the end of the next attack", 1);
    }

    [Fact]
    public void AHitGoesExactlyWhereTheUnitFaces()
    {
        var unit = arena.Unit();
        // The first enemy lies about 3 degrees off the x axis, just where the unit will face; the
        // other is some 42 degrees further round. A facing rounded to fixed directions would not
        // be told from this by the first enemy alone.
        var (ahead, diagonal) = (DamageTo(arena.Enemy(4, 0.2f)), DamageTo(arena.Enemy(3, 3)));
        unit.CurrAngle = Maths.Normalized(new Vector2(4, 0.2f));
        unit.StandardAttack();
        World.Seconds(0.6f);
        Assert.Equal((1, 0), (ahead.Count, diagonal.Count));
    }

    [Fact]
    public void AnAttackStepsAndLeapsWhereItsEventsSay()
    {
        var (unit, enemy) = (arena.Unit(), arena.Enemy(5, 3));
        unit.SetTargeting();
        unit.TargetChara = enemy;
        unit.StandardAttack();
        unit.CurrAngle = Vector2.UnitX;
        // The animation's event methods are called by hand on the running attack, so their effect
        // can be measured at once.
        var attack = unit.CurrAttackData!.AttackController!;
        // Facing along x, left is positive z.
        attack.StepMoveLeft(3);
        Assert.True(Vector3.Distance(new(0, 0, 3), unit.CharaRigidbody.Velocity) < 0.01f);
        // The local offset reads as right, then ahead. Facing along x, 2 to the right is z -2 and
        // 1 ahead is x 1. The world offset below ignores the facing: (5, 3) plus (2, 1) gives the
        // landing place (7, 4).
        attack.SetTargetPositionOffsetLocal("2,1");
        Assert.Equal(new Vector3(1, 0, -2), unit.TargetPosition - enemy.Transform.Position);
        attack.SetTargetPositionOffsetWorld("2,1");
        attack.MomentMove();
        Assert.True(Vector3.Distance(new(7, 0, 4), unit.Transform.Position) < 0.01f);
        // The numbers are the greatest distances to either side: 0.5 across, which is z 2.5 to
        // 3.5, and 2 along, which is x 3 to 7.
        attack.SetTargetPositionRandomLocal("0.5,2");
        Assert.True(unit.TargetPosition is { X: > 3 and < 7, Z: > 2.5f and < 3.5f });

        unit.TargetChara = null;
        // Without a target there is no position to take, and the leap must report that.
        attack.SetTargetPosition();
        attack.MomentMove();
        Assert.Contains(World.Messages, message => message.Text.Contains("移動先のポジションが設定されていません"));
    }

    /// <summary>It must take more than a scratch from the enemy before the unit, or heal or strengthen the unit.</summary>
    private void Perform(BattlePlayerController unit, string name, Func<bool> start, bool isAnswer = false)
    {
        var enemy = arena.Enemy(unit.Transform.Position.X, hp: 99999);
        // Half of the full hit points, so that healing has room to show.
        unit.Parameter.Hp = 500;
        Assert.True(start(), name);
        World.Seconds(0.3f);
        if (isAnswer)
        {
            // Such a skill acts only in answer to a blow, so the enemy has to strike once the
            // skill has started.
            var blow = arena.Hit();
            blow.CharaController = enemy;
            unit.HitEnter(blow);
        }
        // Any one of three effects will do: the enemy lost more than 100, the unit was healed, or
        // it carries a state. The end is awaited separately, since an effect can come long before
        // it.
        World.Until(() => enemy.Parameter.Hp < 99999 - 100 || unit.Parameter.Hp > 500
            || unit.CharacterState.GetSyncData().Length > 0, name, 3);
        World.Until(() => unit.IsWait && !unit.IsInvincible, $"the end of {name}", 3);
        // No hit area may remain on the unit after the end, and the unit must not be worse off
        // than at the start, even after the blow it answered.
        Assert.Empty(unit.GetComponentsInChildren<BattleHitSender>());
        Assert.True(unit.Parameter.Hp >= 500);
        unit.SceneObject.Destroy();
        enemy.SceneObject.Destroy();
    }
}
