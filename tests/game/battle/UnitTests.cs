/*
 * Checks what a player unit does under touch input, attacks, dodges, hits, death and revival, and
 * how units are created and fail to be. Each test builds its own units in the arena and moves time
 * on by frames, by seconds or until a condition holds. Tests of input go through Steered, which
 * ties a unit to the world's finger state; the others call the unit directly. Many end by asking
 * for a new attack, which shows that nothing of the earlier action is left to block the unit.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Combat;
using ONYR.Config;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

public sealed class UnitTests : IDisposable
{
    private readonly UnitArena arena = new();

    private HeadlessWorld World => arena.World;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    [InlineData(-1, -1)]
    public void ADragRunsFromTheNextFrameOnAndEvenly_UntilTheWindowLosesTheFocus(float x, float z)
    {
        var (unit, finger) = Steered();
        // Normalized, so the diagonal drag covers the same 200 units as the straight ones, and its
        // expected step has the same length.
        var direction = Maths.Normalized(new Vector2(x, z));
        finger.Press(new(540, 900));
        World.Frames();
        finger.Move(new Vector2(540, 900) + direction * 200);
        World.Frames(2);
        Assert.True(unit.Transform.Position.Length() > 0);

        // Gives the run time to settle before single steps are measured.
        World.Seconds(0.2f);
        for (var i = 0; i < 5; i++)
        {
            var before = unit.Transform.Position;
            World.Frames();
            // The distance for one frame of a thirtieth of a second; the drag's y becomes the
            // world's z.
            var step = new Vector3(direction.X, 0, direction.Y) * unit.Parameter.MoveSpeed / 30;
            Assert.Equal(0, Vector3.Distance(step, unit.Transform.Position - before), 0.001f);
        }
        // Cancelled rather than released, as when the window loses the focus. The unit must not
        // run on from the last drag.
        finger.Cancel();
        World.Frames(2);
        Assert.True(unit.IsWait);
        Assert.Equal(0, unit.CharaRigidbody.Velocity.Length());
    }

    [Fact]
    public void AFallenUnitThatIsToldToStopStillLetsBodiesPass()
    {
        var unit = arena.Unit();
        World.Frames();
        unit.Dead();
        // The order matters: stopping after death must not give the collider back a layer that
        // blocks others.
        unit.MoveStop();
        Assert.Equal(LayerValue.ThroughBody, unit.FieldColliderObject!.Layer);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(6)]
    public void AHeldFingerKeepsAttacking_AndADragThenRunsOutOfTheNextStepOfTheCombo(int stepsAFrame)
    {
        var (unit, finger) = Steered();
        // Gives 60, 30 or 10 frames a second. Attack and run must follow each other at all three
        // rates.
        World.FrameSeconds = stepsAFrame / 60.0;
        for (var moment = 0; moment < 8; moment++)
        {
            finger.Press(new(540, 900));
            World.Until(() => unit.IsStandardAttack, "an attack", 0.8f);
            // The drag begins between 2.0 and 2.7 seconds into the hold, in steps of 0.1, so it
            // meets the combo at different moments.
            World.Seconds(2 + moment * 0.1f);
            World.Until(() => unit.IsStandardAttack, "a further attack", 0.3f);
            // The finger moves without having been lifted, so the hold turns into a drag. The run
            // may start only once the step in progress lets go, hence the wait of up to 0.7
            // seconds.
            finger.Move(new(540, 600));
            World.Until(() => unit.IsMoving && !unit.IsAttack, "the run", 0.7f);
            finger.Release(new(540, 600));
            World.Seconds(0.4f);
        }
    }

    [Fact]
    public void ASkillCutsTheComboShort_ButNotTheOtherWayRound()
    {
        var (unit, _) = Steered();
        // A skill is refused until it is marked as usable. Once allowed, it may interrupt the
        // standard attack in slot 0, while that attack is refused as long as the skill runs.
        Assert.False(unit.Attack(1));
        unit.SetSkillCanUse(1, true);
        Assert.True(unit.Attack(0));
        World.Frames(2);
        Assert.True(unit.Attack(1));
        World.Frames(2);
        Assert.False(unit.Attack(0));
        World.Until(() => unit.IsWait, "the skill's end", 3);
    }

    [Fact]
    public void ACharmProtectsTheFriendWhoWasChosenWhereverHeStands()
    {
        const int Charmer = 4003001, Charm = 2;
        // One friend is close by and the chosen one is 25 units away. The close one must stay
        // unprotected, which rules out a choice by distance.
        var (unit, near, far) = (arena.Unit(unitId: Charmer), arena.Unit(x: 2), arena.Unit(x: 25));
        (unit.isUser, unit.TargetFriend) = (true, far);
        unit.SetSkillCanUse(Charm, true);
        Assert.True(unit.Attack(Charm));
        World.Seconds(1.2f);
        Assert.Equal([false, true], new[] { near, far }.Select(friend =>
            friend.CharacterState.CheckActiveState(StateConsts.CharacterState.DEFENSE_UP)));
    }

    [Fact]
    public void WhoAsksForLeapAfterLeapStandsInTheEnd()
    {
        var (unit, leaps) = (arena.Unit(), 0);
        // Asks in each of 90 frames, three seconds in all. Most requests must be turned down,
        // since a leap in progress can't be restarted; the range leaves room for its exact length.
        for (var frame = 0; frame < 90; frame++)
        {
            if (unit.Dodge(Vector2.UnitX, 20, 75)) leaps++;
            World.Frames();
        }
        Assert.InRange(leaps, 2, 12);
        World.Until(() => unit is { IsWait: true, IsInvincible: false }, "the last leap's end", 2);
        Assert.True(unit.Attack(0));
    }

    [Fact]
    public void AnAttackThatWasBrokenOffIsNotWaitedForByTheNext()
    {
        var unit = arena.Unit();
        unit.Attack(1);
        World.Frames(2);
        // Starts a long automatic move by hand, so the blow has something to break off. If the
        // move survived, the unit would end far beyond x 2.
        unit.SetAutoMove(new(30, 0, 0), 5);
        unit.CurrSkillData!.AttackController!.AllTouchColliderOff();
        unit.Blow(0, null);
        // An interrupted attack must give back what it may have switched off: the field collider
        // and the control of movement.
        Assert.True(unit.FieldColliderObject!.ActiveSelf && unit.MovableObjectController is { IsEnable: true, Enabled: true });
        World.Until(() => unit.IsWait && !unit.IsDamage, "the stagger's end", 1);
        Assert.True(unit.Transform.Position.X < 2);
        Assert.True(unit.Attack(0));
        World.Until(() => unit.IsWait, "the attack's end", 2);
    }

    [Theory]
    [InlineData(10, false, false, "nothing", 0)]
    [InlineData(49, false, false, "nothing", 0)]
    [InlineData(49, false, true, "nothing", 3)]
    [InlineData(50, false, false, "stagger", 3)]
    [InlineData(50, true, false, "down", 3)]
    [InlineData(50, true, false, "nothing", 0, true)]
    public void AHitThatUsesUpTheToughnessStaggersOrThrows(
        int stagger, bool throws, bool forces, string reaction, float pushed, bool hasBarrier = false)
    {
        // The attacker stands to the west, so a push shows as a positive x.
        var (unit, attacker) = (arena.Unit(), arena.Unit(x: -5));
        if (hasBarrier) unit.CharacterState.AddState(CombatArena.State(StateConsts.CharacterState.BARRIER_DIVISION), false);
        // The toughness gives way at 50. A stagger of 49 moves nothing unless the knockback is
        // forced, in which case the unit slides 3 units without a reaction. With the barrier even
        // 50 has no effect beyond the damage.
        arena.Hit(unit, attacker, new() { stagger = stagger, downFlag = throws, knockbackForce = forces, knockbackDistance = 3 });
        Assert.Equal(reaction, unit.IsDown ? "down" : unit.IsDamage ? "stagger" : "nothing");
        // Damage is separate from the reaction: in every case the unit loses hit points and
        // survives, even behind the barrier.
        Assert.InRange(unit.Parameter.Hp, 1, 999);
        // The unit takes an order to move exactly when it shows no reaction. The order has no
        // speed, and MoveStop ends it before the push is measured.
        Assert.Equal(reaction == "nothing", unit.MoveForward(0, 0));
        unit.MoveStop();
        World.Seconds(2);
        Assert.Equal(pushed, unit.Transform.Position.X, 0.35f);
        Assert.True(unit.Attack(0));
    }

    [Fact]
    public void ARigidHitFreezesForASecondBeforeItHurts()
    {
        var (unit, attacker) = (arena.Unit(), arena.Unit(x: -5));
        arena.Hit(unit, attacker, new() { stagger = 400, rigidFlag = true, knockbackDistance = 3 });
        World.Seconds(1);
        // After a full second neither the damage nor the push has come. Half a second later both
        // must have, with nearly all of the 3 units covered.
        Assert.Equal((1000, 0), (unit.Parameter.Hp, unit.Transform.Position.X));
        World.Seconds(0.5f);
        Assert.True(unit.Parameter.Hp < 1000 && unit.Transform.Position.X > 2.5f);
    }

    [Fact]
    public void TheFallenComeBack_AndAreSparedForThreeSecondsAfterGettingUp()
    {
        var (unit, attacker) = (arena.Unit(), arena.Unit(x: -5));
        var events = UnitArena.EventsOf(unit);
        unit.isUser = true;
        unit.UpdateMysteryGauge(100);
        // More than the 1000 hit points there are: the hit points stop at 0, while the event still
        // reports the full 1200.
        unit.Damage(new() { value = 1200 }, attacker);
        // Damage to someone already fallen must leave no trace in the list of events.
        unit.SlipDamage(5, ColorType.White);
        World.Seconds(1.5f);
        unit.Revival(false, null, RevivalType.RESCUE);
        // Rescue restores half of the 1000 hit points. The gauge that was filled above is lost
        // with the fall.
        Assert.Equal(["hp 0", "damage 1200", "falls", "lies", "rises", "hp 500", "heal 500"], events);
        Assert.Equal(0, unit.Parameter.MysteryGauge);

        // The three seconds count from the end of getting up, which itself takes a while. So a hit
        // 3.8 seconds after the revival does nothing, and one at 4.3 seconds hurts.
        World.Seconds(3.8f);
        arena.Hit(unit, attacker, new());
        Assert.Equal(500, unit.Parameter.Hp);
        World.Seconds(0.5f);
        arena.Hit(unit, attacker, new());
        Assert.True(unit.Parameter.Hp < 500);
    }

    [Theory]
    [InlineData(-4, 0, 0, 0)]
    [InlineData(-4, 4, 0, 4)]
    [InlineData(4, 0, 4, 0)]
    public void ABossInTheWestTakesAwayWhatLeadsIntoIt(float x, float z, float leftX, float leftZ)
    {
        var unit = arena.Unit();
        // A bare trigger is enough for a boss, since layer and tag are what mark it here. With its
        // centre at x -2 and a radius of 2, its edge just touches the unit at the origin.
        var boss = World.Make<SphereCollider>();
        (boss.IsTrigger, boss.Radius, boss.Transform.Position) = (true, 2, new(-2, 0, 0));
        (boss.SceneObject.Layer, boss.SceneObject.Tag) = (LayerValue.ColliderToMovableObject, nameof(TagName.Boss));
        World.Frames(2);
        // Only the part of the velocity that points into the boss is removed: (-4, 4) becomes (0,
        // 4), so the unit slides along, and moving away stays unhindered.
        Assert.True(Maths.Same(new Vector3(leftX, 0, leftZ), unit.MovableObjectController.AdjustVelocity(new(x, 0, z))));
    }

    [Fact]
    public void StoppingAllEffectsAlsoEndsThoseThatAreStillBeingLoaded()
    {
        var unit = arena.Unit();
        Assert.NotEqual(unit.PlayActionEffect("ef_state_poison"), unit.PlayActionEffect("ef_state_burn"));
        // No frame has passed since the two effects were asked for, so they may still be loading.
        // The stop must catch them too, but not the one that is asked for afterwards.
        unit.StopActionEffectAll();
        unit.PlayActionEffect("ef_state_stun");
        World.Frames(10);
        Assert.Equal(["ef_state_stun"], World.World.Scenes.Find<BattleEffectController>().Select(effect => effect.Name));
    }

    [Fact]
    public void ACreationThatFailsFreesItsId_AndLeavesNobodyBehind()
    {
        var generator = BattleCharacterGenerator.Instance;
        var made = new List<BattleCharacterController>();
        World.Expect("no weapon 1");
        World.Expect("Enemy 7 ");
        World.Allow("enemy_00000007_controller");
        // Both calls return an id before it is known whether the creation works. A failure has to
        // release that id, or the two waits below would not end.
        var unitId = generator.CreatePlayerChara(UnitArena.Lancer, new(UnitArena.Lancer, 1), null, "", made.Add);
        var enemyId = generator.CreateEnemyChara(7, null, "", made.Add, 1);
        World.Run(generator.WaitCreatePlayerCharaAsync([unitId]));
        World.Run(generator.WaitCreateEnemyCharaAsync([enemyId]));
        Assert.Empty(made);
        Assert.Empty(World.World.Scenes.Find<BattleCharacterController>(includeInactive: true));
    }

    [Fact]
    public void MembersAreMadeFromTheirRecordsAfterTheOwnUnit_AndPastOneThatIsMalformedOrGone()
    {
        var (loader, made) = (World.Make<BattlePlayerMultiLoader>(), new List<string>());
        var own = RealtimeNetwork.LocalPlayer.ID;
        World.Expect("malformed");
        // The own unit is asked for last but must be made first, as the others wait for it. Member
        // 12 gets a text where a weapon's number belongs, and 13 leaves before the wait begins.
        foreach (var member in new[] { 11, 12, 13, 14, own })
        {
            var deck = new ClientDeckData { DeckStatus = new(member + 500, 1, 1, 1) };
            var record = (RealtimeTable)BattleCharacterGenerator.GetPlayerDataToRealtime(new(UnitArena.Lancer, UnitArena.Lance), deck,
                new(member * 2, -2), default)[0]!;
            if (member == 12) record[RealtimeViewKeyData.GetRealtimeViewKey(CreatePlayerRealtimeViewKey.WEAPON_ID)] = "a sword";
            // The hit points carry the member's id: member 11 has 511, so the entry reads "11 at
            // 22 -2". This shows that each unit got its own record.
            loader.StartRoutine(loader.CreatePlayerCharacter(member, World.Make<RealtimeView>(), record,
                unit => made.Add($"{unit.Parameter.MaxHp - 500} at {unit.Transform.Position.X} {unit.Transform.Position.Z}")));
        }
        loader.RemoveRealtimeUserId(13);
        World.Run(loader.WaitCreateAllPlayerCharacter());
        Assert.Equal([$"{own} at {own * 2} -2", "11 at 22 -2", "14 at 28 -2"], made);
    }

    /// <summary>
    /// Marks the unit as the user's and connects it to the gesture controller, which has to be set
    /// up before the input component receives it. The finger returned is the world's input state,
    /// so the gestures see what a test does with it.
    /// </summary>
    private (BattlePlayerController Unit, InputState Finger) Steered()
    {
        var unit = arena.Unit();
        var gesture = World.World.Scenes.FindFirst<GestureController>()!;
        gesture.Setup(null, null);
        unit.isUser = true;
        unit.AddComponent<BattleUserGestureInput>().Setup(gesture, isInputBlock: false);
        return (unit, World.World.Get<InputState>());
    }
}
