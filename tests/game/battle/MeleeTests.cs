/*
 * Throws units and enemies at each other and checks that nothing sticks to them afterwards. The
 * long test draws random events from Befall, waits until IsAtRest holds for both, and asks
 * Leftovers for any trace of a broken-off action; the others stage a single situation, such as
 * paralysis or a corner behind a boss. All share one arena per test, whose world moves on only
 * when frames are asked for, so events can also meet within one frame.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.Skeletal;
using Xunit;
using static ONYR.Battle.Combat.StateConsts.CharacterState;
using static ONYR.Tests.EnemyArena;

namespace ONYR.Tests;

/// <summary>Everything that can befall a unit and an enemy, at any moment and in any order.</summary>
public sealed class MeleeTests : IDisposable
{
    private readonly EnemyArena arena = new();

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(UnitArena.Sword, Imp, Ogre, GateKeeper, Fox, Spider)]
    [InlineData(UnitArena.Lance, Armour, Swallow, Tiger, Thief)]
    [InlineData(UnitArena.Bow, Mistress, Tengu, Serpent, Crab)]
    public void WhateverBreaksThemOff_BothComeToRest_LeaveNothingBehind_AndFightOn(int weapon, params int[] enemyIds)
    {
        // The weapon is the seed, so a row draws the same events on each run and a failure can be
        // repeated. One unit goes through all enemies of its row and carries along whatever an
        // earlier fight left on it.
        var (unit, chance) = (arena.Unit(weaponId: weapon), new Random(weapon));
        unit.SetTargeting();
        foreach (var enemyId in enemyIds)
        {
            var enemy = arena.Enemy(enemyId);
            enemy.testMode = true;
            for (var bout = 0; bout < 40; bout++)
            {
                (unit.Transform.Position, enemy.Transform.Position) = (Vector3.Zero, new(0, 0, 4));
                enemy.AIController!.ChangeActive(true);
                // Collects the events of the bout for the messages, for instance "stroke(True)
                // hit1-enemy dizzy", which is what one needs to trace a failure.
                var story = $"{enemyId}, bout {bout}:";
                for (var turn = 0; turn < 12; turn++)
                {
                    story += " " + Befall(unit, enemy, chance);
                    // Half of the turns wait 0 to 2 frames, so that events cut into each other's
                    // start; the rest wait up to 19 and let an action get further.
                    arena.World.Frames(chance.Next(2) == 0 ? chance.Next(3) : chance.Next(20));
                }
                // Both must be told to stop before the wait, or the AI would start new attacks and
                // the unit would go on running.
                enemy.AIController.ChangeActive(false);
                unit.MoveStop();
                var calm = 0;
                // Asks for four looks at rest in a row. A single one could fall into a gap between
                // two actions, so any unrest sets the count back to 0.
                arena.World.Until(() => (calm = IsAtRest(unit) && IsAtRest(enemy) ? calm + 1 : 0) > 3, $"rest after {story}", seconds: 15);
                Assert.True(Leftovers(unit) + Leftovers(enemy) == "", $"Unit: {Leftovers(unit)}; enemy: {Leftovers(enemy)}; after {story}");
                // Being at rest isn't enough: the unit must also accept a new stroke and finish
                // it.
                Assert.True(unit.Attack(0), story);
                arena.World.Until(() => unit.IsWait, $"the end of a stroke after {story}", seconds: 2);
            }
            enemy.SceneObject.Destroy();
        }
    }

    [Theory]
    [InlineData("attack")]
    [InlineData("damage")]
    [InlineData("down_blow")]
    public void AParalysedEnemyHoldsItsPose_WhateverItWasDoing(string state)
    {
        var imp = arena.Enemy(Imp);
        if (state == "attack") imp.Attack(imp.AttackDataList[0].AttackId);
        else if (state == "damage") imp.Blow(0.5f, null);
        else imp.Down(null);
        // Paralysis has to strike in the middle of the action, so the test waits for its animation
        // first.
        arena.World.Until(() => imp.SkeletalController.Animator!.Current().Name == state, state);
        imp.CharacterState.AddState(CombatArena.State(PARALYSIS, seconds: 3, wear: 9999), false);
        var pose = imp.SkeletalController.SkeletonAnimation.Track();
        arena.World.Seconds(2);
        // Compares the track object itself, so even the same animation started afresh would fail.
        // Two of the three seconds are over by now, which leaves one for the paralysis and one for
        // the recovery below.
        Assert.Same(pose, imp.SkeletalController.SkeletonAnimation.Track());
        arena.World.Until(() => IsAtRest(imp), "its recovery", seconds: 2);
    }

    [Fact]
    public void ABossCantHoldAUnitInACorner()
    {
        Wall(-1.2f, 0, 1, 20);
        Wall(0, -1.2f, 20, 1);
        var unit = arena.Unit();
        arena.Enemy(Mistress, x: 1.9f, z: 1.9f);
        unit.CurrAngle = Vector2.UnitY;
        // The move is given again at each look, since one call doesn't carry the unit all the way.
        // CurrAngle's Y is the world's Z.
        arena.World.Until(() => unit.MoveForward(6, 0) && unit.Transform.Position.Z > 5, "a way out", seconds: 2);
        unit.MoveStop();
        Assert.Equal("", Leftovers(unit));
    }

    [Fact]
    public void OnlyWhoIsShutInSlipsThroughABoss_AndIsntThrownOutOfIt()
    {
        Wall(-1.2f, 0, 1, 20);
        var (unit, boss) = (arena.Unit(), arena.Enemy(Mistress, x: 7));
        // With only one wall there is a way round, so running at the boss for two seconds must end
        // in front of it.
        Run(-Vector2.UnitX, 0.6f);
        Run(Vector2.UnitX, 2);
        Assert.True(unit.Transform.Position.X < boss.Transform.Position.X - 2.7f);

        // The second wall closes the corner, and the boss stands across the way out, about 2.7
        // from the unit. Ending within 2 of its centre means that the unit got into it.
        Wall(0, -1.2f, 20, 1);
        (unit.Transform.Position, boss.Transform.Position) = (Vector3.Zero, new(1.9f, 0, 1.9f));
        Run(Maths.Normalized(Vector2.One), 0.6f);
        unit.MoveStop();
        var place = unit.Transform.Position;
        Assert.InRange(Vector3.Distance(place, boss.Transform.Position), 0, 2);
        arena.World.Frames(5);
        unit.Blow(0, null);
        arena.World.Seconds(1);
        // The place was noted before the idle frames and the blow, so neither may shift a unit
        // that stands inside the boss.
        Assert.Equal(place, unit.Transform.Position);
        Run(Vector2.UnitY, 0.6f);
        unit.MoveStop();
        // Also catches a collider left on the layer that passes through bodies once the unit is
        // out again.
        Assert.Equal("", Leftovers(unit));

        void Run(Vector2 way, float seconds)
        {
            unit.CurrAngle = way;
            for (var left = seconds; left > 0; left -= Clock.Delta)
            {
                // Each frame needs its own move, and each must be accepted; a refusal would
                // otherwise look like a boss that blocks.
                Assert.True(unit.MoveForward(8, 0));
                arena.World.Frames();
            }
        }
    }

    /// <summary>
    /// Only enemies can be dizzy, so the last pattern lets any unit through.
    /// </summary>
    private static bool IsAtRest(BattleCharacterController one) =>
        one is { IsWait: true, IsHelpless: false, IsKnockBack: false, IsRevivalInvincible: false }
            and not BattleEnemyController { IsDizzy: true };

    /// <summary>
    /// Names everything still set on the character, joined by commas; an empty string means that
    /// nothing is left. The whole table is worked out on each call, so one message shows all traces
    /// together. A new effect that can be broken off needs a row here.
    /// </summary>
    private static string Leftovers(BattleCharacterController one)
    {
        var (body, values) = (one.SkeletalController, one.Parameter);
        (string Name, bool IsLeft)[] all =
        [
            ("invincibility", one.IsInvincible),
            ("a hit", one.GetComponentsInChildren<BattleHitSender>().Any()),
            ("a push", one.GetComponentsInChildren<BattleAttackController>(true).Any(attack => attack.ConstantMoveSpeed != 0)),
            ("a tint", one.BodyColor != SkeletalCharacterGenerator.Instance.SkeletonColor),
            ("a slow body", body.SkeletonAnimation.TimeScale != 1 || body.Animator!.Speed != 1),
            ("a hidden body", !body.SkeletonAnimation.SceneObject.ActiveInHierarchy),
            ("a ghost", one.FieldColliderObject!.Layer == Config.LayerValue.ThroughBody || !one.MovableObjectController.IsEnable),
            ("endurance", values.BlowInvalidValue != values.BlowInvalidValueBase),
            ("an opening", one is BattleEnemyController { IsUnguard: true }),
            ("no aim", one.Targeting is { Enabled: false }),
        ];
        return string.Join(", ", all.Where(thing => thing.IsLeft).Select(thing => thing.Name));
    }

    private string Befall(BattlePlayerController unit, BattleEnemyController enemy, Random chance)
    {
        // The upper bound is exclusive, so skill is 1, 2 or 3. It also picks the kind of hit and
        // the state further down. Both values are drawn even when the event has no use for them.
        var (skill, victim) = (chance.Next(1, 4), chance.Next(2) == 0 ? (BattleCharacterController)unit : enemy);
        var who = victim == unit ? "unit" : "enemy";
        switch (chance.Next(12))
        {
            case 0 or 1:
                return $"stroke({unit.Attack(0)})";
            case 2 or 3:
                unit.SetSkillCanUse(skill, true);
                return $"skill{skill}({unit.Attack(skill)})";
            case 4:
                return $"special({unit.MysteryAttack()})";
            case 5:
                return $"run({unit.MoveForward(8, 0)})";
            case 6:
                var move = enemy.AttackDataList[chance.Next(enemy.AttackDataList.Count)].AttackId;
                // The two wing moves are left out, and an enemy that is busy isn't asked; both
                // cases go into the story as False.
                return $"move{move}({move is not (TenguTakesWing or TenguLands) && enemy.IsWait && enemy.Attack(move)})";
            case 7 or 8:
                var sender = arena.World.Make<BattleHitSender>();
                (sender.CharaController, sender.AttackData) = (victim == unit ? enemy : unit, new BattleAttackData());
                // Skill 1 knocks down, 2 stiffens, and 3 does neither and leaves just stagger and
                // knockback.
                sender.attackParameter = new() { stagger = 900, knockbackDistance = 1, downFlag = skill == 1, rigidFlag = skill == 2 };
                victim.HitEnter(sender);
                return $"hit{skill}-{who}";
            case 9:
                var state = skill switch { 1 => PARALYSIS, 2 => FREEZE, _ => STUN };
                victim.CharacterState.AddState(CombatArena.State(state, seconds: 0.7f, wear: 9999), false);
                return $"{state}-{who}";
            case 10:
                enemy.SetDizzy(1, false);
                return "dizzy";
            // A unit that has just been revived isn't killed again. Otherwise an 11 goes on to the
            // default branch, the only number that gets there.
            case 11 when unit.IsRevivalInvincible:
                return "spared";
            default:
                // Must be hooked up before the death, or the list would miss its first events.
                var events = UnitArena.EventsOf(unit);
                unit.Dead();
                arena.World.Until(() => !unit.IsPlayingDeadAnim, "the fall", seconds: 3);
                Assert.Equal(["hp 0", "falls", "lies"], events);
                // Brings the unit back within the same turn, so the next event meets it fresh from
                // its revival.
                unit.Revival(false, null, RevivalType.RESCUE);
                unit.SetHp(1000);
                return "death";
        }
    }
}
