/*
 * Puts gimmicks on a small stage and checks their states, their effect on the player, and how the
 * player aims at them and breaks them. One test runs the table of kinds as a script: Do carries
 * out a step, and Describe puts the result into the table's own words. The other tests place the
 * player's unit beside or upon a gimmick, let the world's time run, and read HP, position, state
 * or target. Each test builds its own stage and disposes of it, but within a test the steps share
 * one player, so their order matters.
 */
using System;
using System.Linq;
using ONYR.Battle.Combat;
using ONYR.Battle.Field;
using ONYR.Data.DataCache;
using ONYR.Engine;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Stages;

public sealed class GimmickTests
{
    /// <summary>
    /// The hits in Do have a value of 60 against these 100 HP: the first leaves a gimmick standing
    /// and the second breaks it.
    /// </summary>
    private const string Status = "gimmickStatus: { gimmickHp: 100, gimmickOffense: 900, gimmickPower: 100 }";

    /// <summary>Each kind with its record, and what it is after each step. A number waits that many seconds.</summary>
    private static readonly (string Set, string Steps)[] kinds =
    [
        ("Gate: gimmick_gate", "0 Close solid > open Open > close Close solid"),
        ("OneWay: gimmick_barrier", "0 Disappearance > close Appearance solid > open Disappearance"),
        ("Wall: gimmick_bamboo_wall, appearanceTime: 2, disappearanceTime: 2",
            "1 Activation solid > 1.2 Halt > 2 Activation > 0.6 Activation solid"),
        ("Wall: gimmick_bamboo_wall, startStateId: Halt", "3 Halt"),
        ($"Action: gimmick_cannon, startState: Halt, haltTime: 1, activationTime: 2, {Status}",
            "0 Halt solid > 1.1 Activation solid > 2 Halt solid > hit Halt solid > hit Breakdown > 2 Breakdown > restore Breakdown"),
        ($"Action: gimmick_cannon, startState: Halt, haltTime: 1, {Status}",
            "once Halt solid > 1.1 Activation solid > hit Activation solid > hit Breakdown"),
        ($"BigCannon: gimmick_big_cannon, {Status}",
            "0 BeforeActivation solid > arm Activation solid > hit Activation solid > hit Breakdown solid"),
        ("Fan: gimmick_fan, startState: Activation, activationTime: 1, haltTime: 1",
            "0 Activation > 1.1 Halt > 1 Activation > off Halt > 2 Halt > on Activation"),
        ("FloorInstructed: gimmick_fire_lane, startInstructedGimmickState: INACTIVE, instructedStartState: Activation, "
            + "activeTime: 1, activatingTime: 1, inactiveTime: 1",
            "2 Halt > on Activation > 1.1 Activating > 1 Halt > 1 Activation > off Halt > 2 Halt"),
        ($"WallInstructed: gimmick_spool, startInstructedGimmickState: INACTIVE, {Status}",
            "0 Down > on Activation solid > hit Activation solid > heal Activation solid > hit Activation solid > hit Down"
            + " > heal Down > on Activation solid > hit Down > mend Down > on Activation solid > hit Activation solid > restore Down"),
        ("FieldBuff: gimmick_buff_drum, instructedStartState: Activation", "0 Activation solid > off Halt > on Activation solid"),
        ("Grant: gimmick_box", "0 Close solid > open Open solid > 1.2 gone > show gone"),
    ];

    /// <summary>
    /// The text of the steps is both the script and the expectation. The first word of each part is
    /// carried out, the state found is written behind it, and the whole must equal the table's text
    /// again.
    /// </summary>
    [Fact]
    public void EachKindGoesThroughItsStates()
    {
        using var stage = new SmallStage();
        // Hidden until its turn, because the waiting times in the table count from the moment a
        // gimmick is shown. Otherwise the timed kinds would have moved on while earlier ones were
        // tried.
        var sets = kinds.Select((kind, i) => $"it{i}: {{ {kind.Set}, hidden: true, at: [30, {i * 5}] }}");
        stage.Enter($"gimmicks: {{ {string.Join(", ", sets)} }}");
        foreach (var (i, kind) in kinds.Index())
        {
            var gimmick = stage.One<GimmickControllerBase>($"it{i}");
            gimmick.IsActive = true;
            // Kept from before the first step, for a later "restore" to bring back.
            var atStart = gimmick.GetSyncData();
            // Nothing runs yet: the steps are carried out one by one, in order, when the texts are
            // joined below. Going through this a second time would play them again.
            var seen = kind.Steps.Split(" > ").Select(step => step.Split(' ')[0]).Select(step =>
            {
                // A number lets the world run that long, and "0" only gives the few frames below.
                if (float.TryParse(step, out var seconds)) stage.World.Seconds(seconds);
                else if (step == "restore") gimmick.Restore(atStart);
                else Do(step, gimmick);
                // The spool takes a quarter of a second to sink, and the others change at once.
                stage.World.Frames(kind.Set.StartsWith("WallInstructed") ? 10 : 2);
                return $"{step} {Describe(gimmick)}";
            });
            // Comparing whole rows lets a failure show the step at which the gimmick left its
            // course, with all that came before.
            Assert.Equal(kind.Steps, string.Join(" > ", seen));
        }
    }

    [Fact]
    public void FloorsActOnThePlayerWhoStandsOnThem()
    {
        using var stage = new SmallStage().Enter("""
            gimmicks: {
              poison: { Floor: gimmick_poison, at: [10, 0] }, magma: { Floor: gimmick_magma, at: [20, 0] },
                  safety: { Floor: gimmick_safety, at: [30, 0] },
              lane: { FloorInstructed: gimmick_fire_lane, at: [-10, 0], startInstructedGimmickState: INACTIVE, activeTime: 1,
                  activatingTime: 2, inactiveTime: 9 },
              wind: { Floor: gimmick_wind, at: [0, -20], travelSpeed: 3 },
              fan: { Fan: gimmick_fan, at: [7, -20], relationFloorGimmickUniqueID: wind, startState: Halt, activationTime: 1 } }
            """);
        var full = Own.Parameter.MaxHp;

        SmallStage.StandAt(-10, 0);
        // The lane is active for 1 second before it burns for 2. At 0.9 seconds the player must be
        // unhurt.
        stage.One<FloorInstructedGimmickController>("lane").InstructedActive(false);
        stage.World.Seconds(0.9f);
        Assert.Equal(full, Own.Parameter.Hp);
        // Now 3.4 seconds have passed, so the burning has come and gone. It must have hurt exactly
        // once: of 1000 HP, 920 would be left.
        stage.World.Seconds(2.5f);
        // The lane's template burns away 8%.
        Assert.Equal(full - (int)(full * 0.08f), Own.Parameter.Hp);

        SmallStage.StandAt(0, -20);
        // While the fan halts, its wind floor must not move the player at all.
        stage.World.Seconds(0.5f);
        Assert.Equal(0, Own.Transform.Position.X);
        stage.One<FanGimmickController>("fan").Activation();
        // The fan blows for 1 second at a travel speed of 3, which carries the player about 3 to
        // the left. The wait is longer than that, so a wind that went on blowing would leave the
        // range.
        stage.World.Seconds(2);
        Assert.InRange(Own.Transform.Position.X, -3.4f, -2.6f);

        foreach (var (x, holds) in ((int, Func<BattleCharacterState, bool>)[])[(10, on => on.IsPoison), (20, on => on.IsBurn),
            (30, on => on.IsSafety)])
        {
            // Checked before stepping on the floor, so that an effect left by an earlier floor
            // can't pass for this one's.
            Assert.False(holds(Own.CharacterState));
            SmallStage.StandAt(x, 0);
            stage.World.Seconds(0.3f);
            Assert.True(holds(Own.CharacterState), $"the floor at {x}");
        }
    }

    [Fact]
    public void TrapsShoot_WallsPush_AndThePlayerBreaksWhatItHits()
    {
        // The three parts build on each other: the HP lost to the gun is what the item from the
        // box has to restore at the end.
        using var stage = new SmallStage().Enter($$"""
            gimmicks: {
              gun: { Action: gimmick_cannon, at: [15, 0], {{Status}}, startState: Halt, activationTime: 2,
                     occurObjectName: shot_gimmick_gun, occurPosition: [16, 0, 0], occurAngle: 90 },
              wall: { Wall: gimmick_bamboo_wall, at: [-20, 0], startStateId: Halt },
              box: { Grant: gimmick_box, at: [0, 22], consumableDropItemDataList: [{ type: HP_RECOVERY_ITEM, amount: 9000 }] } }
            """);

        SmallStage.StandAt(22, 0);
        stage.One<ActionGimmickController>("gun").Activation();
        stage.Until(() => Own.Parameter.Hp < Own.Parameter.MaxHp, "the gun's hit");
        stage.World.Seconds(2);
        // Fetched while the gun still stands, because the test is about this very board being gone
        // once the gun breaks.
        var board = stage.One<ActionGimmickController>("gun").ObjectInfoBoardController!;
        // As much as the gun's whole HP, so this one call breaks it.
        stage.One<ActionGimmickController>("gun").SelfHarm(100);
        stage.World.Frames(2);
        Assert.False(board.Exists());

        // A little to the near side of the wall's middle, so that the rising wall has one clear
        // way to push: towards lower z.
        SmallStage.StandAt(-20, -0.2f);
        stage.One<WallGimmickController>("wall").Activation();
        stage.World.Seconds(0.5f);
        Assert.True(Own.Transform.Position.Z < -0.8f, $"the player stands at {Own.Transform.Position}");

        SmallStage.StandAt(0, 20);
        stage.World.Seconds(0.5f);
        stage.Do("tap 0 0");
        stage.Until(() => stage.One<GrantGimmickController>("box").IsDestroyed, "the opening of the box");
        // The box's item heals up to 9000, and HP must end exactly at the maximum.
        Assert.Equal(Own.Parameter.MaxHp, Own.Parameter.Hp);
    }

    [Fact]
    public void EachTrapCatchesWhoStandsInIt()
    {
        // The drum and its partner stand at 37 and 43, and the lightning falls between them at 40,
        // where the player is put. The partner halts and is marked as a sub gimmick, so the drum
        // sets off the pair.
        using var stage = new SmallStage().Enter($$"""
            gimmicks: {
              stakes: { Action: gimmick_stakes, at: [10, 0], {{Status}}, startState: Halt, haltTime: 1, activationTime: 9 },
              jaws: { Action: gimmick_jaws, at: [20, 0], {{Status}}, startState: Activation },
              censer: { Action: gimmick_censer, at: [30, 0], {{Status}}, startState: Halt, haltTime: 1, activationTime: 2,
                        occurObjectName: shot_gimmick_scent, occurPosition: [30, 0, 0] },
              drum: { Action: gimmick_thunder, at: [37, 0], {{Status}}, startState: Halt, haltTime: 1, activationTime: 2,
                      occurObjectName: ef_gimmick_012_01_oc, occurPosition: [40, 0, 0], subGimmickUniqueID: other },
              other: { Action: gimmick_thunder, at: [43, 0], {{Status}}, startState: Halt, isSubGimmick: true } }
            """);
        // Each row has the place to stand, the sign of having been caught, and a name for the
        // failure message.
        foreach (var (x, isCaught, trap) in ((int, Func<bool>, string)[])
        [
            (10, () => IsShut("stakes"), "the stakes"), (20, () => Own.IsDown && IsShut("jaws"), "the jaws"),
            (30, () => Own.CharacterState.CheckActiveState(StateConsts.CharacterState.MOVE_DOWN), "the scent"),
            (40, () => Own.CharacterState.CheckActiveState(StateConsts.CharacterState.PARALYSIS), "the lightning"),
        ])
        {
            // Full HP before each trap, so that the loss awaited below is this trap's doing and
            // not left from the one before.
            Own.SetHp(Own.Parameter.MaxHp);
            // The censer itself stands in the middle of its scent.
            SmallStage.StandAt(x, x == 30 ? 2 : 0);
            stage.Until(() => isCaught() && Own.Parameter.Hp < Own.Parameter.MaxHp, trap);
            // The next trap has to meet a player who can act again, not one still down or
            // paralysed.
            stage.Until(() => !Own.IsHelpless, "its recovery");
        }

        // A trap may also begin in Halt, as the stakes do. The state therefore means a catch only
        // together with the lost HP that the caller waits for as well.
        bool IsShut(string trap) => stage.One<ActionGimmickController>(trap).NowActionGimmickState == GimmickState.Halt;
    }

    [Fact]
    public void WhatCanBeBrokenIsAimedAtPastItsOwnSolidBody()
    {
        string[] targets =
        [
            "Action: gimmick_cannon, startState: Halt", "Action: gimmick_rockfall, startState: Halt", "BigCannon: gimmick_big_cannon",
            "Action: gimmick_censer, startState: Halt", "Action: gimmick_thunder, startState: Halt",
            "WallInstructed: gimmick_spool, instructedStartState: Activation", "Grant: gimmick_box",
        ];
        // The targets stand 30 apart and the player 3 in front of one, so the nearest is never in
        // doubt.
        var sets = targets.Select((set, i) => $"it{i}: {{ {set}, {Status}, at: [{i * 30}, -30] }}");
        using var stage = new SmallStage().Enter($"gimmicks: {{ {string.Join(", ", sets)} }}");
        // The big cannon is the third target, hence "it2", and begins before its activation.
        // Whoever reorders the list must change this name too.
        stage.One<BigCannonGimmickController>("it2").Activation();
        Assert.All(targets.Index(), target =>
        {
            SmallStage.StandAt(target.Index * 30, -33);
            stage.World.Seconds(0.5f);
            // The target must be the gimmick itself. Its own solid body lies between it and the
            // player, and must not count as cover.
            Assert.Same(stage.One<GimmickControllerBase>($"it{target.Index}"), Own.TargetChara);
        });
    }

    /// <summary>
    /// Turns a word of the table into a call. The kind of gimmick is matched along with the word,
    /// since "open" is another method on a gate than on a barrier or a box. A word that doesn't fit
    /// the kind throws, so a slip in the table can't pass as a step without effect.
    /// </summary>
    private static void Do(string step, GimmickControllerBase gimmick)
    {
        // For "once" two actions are joined and run in order: the trap is first made irreversible
        // and then set active. "hit" and "show" suit any gimmick.
        Action act = (step, gimmick) switch
        {
            ("open", GateGimmickController gate) => gate.Open,
            ("close", GateGimmickController gate) => gate.Close,
            ("open", OneWayGimmickController barrier) => barrier.Open,
            ("close", OneWayGimmickController barrier) => barrier.Close,
            ("open", GrantGimmickController box) => box.Open,
            ("arm", BigCannonGimmickController cannon) => cannon.Activation,
            ("once", ActionGimmickController trap) => (() => trap.IsReversibleState = false) + (Action)trap.DebugSetActive,
            ("on", InstructedGimmickControllerBase it) => () => it.InstructedActive(false),
            ("off", InstructedGimmickControllerBase it) => () => it.InstructedInactive(false),
            ("heal", InstructedGimmickControllerBase it) => () => it.InstructedAllHpRecovery(),
            ("mend", InstructedGimmickControllerBase it) => () => it.InstructedRestoration(),
            ("hit", _) => () => gimmick.Damage(new DamageData { value = 60 }),
            ("show", _) => () => gimmick.IsActive = true,
            _ => throw new ArgumentException($"{gimmick} can't {step}."),
        };
        act();
    }

    /// <summary>What a player meets: the state that the animator shows, and whether something is in the way.</summary>
    private static string Describe(GimmickControllerBase gimmick)
    {
        // An inactive gimmick is gone, whatever its animator or colliders would still say.
        if (!gimmick.IsActive) return "gone";
        // Only the first animator is asked. Its states "Spin" and "Armed" are reported as
        // "Activation", so that the table needs one word for a working gimmick.
        var shown = gimmick.GimmickAnimatorArray[0].Current().Name is var name and not ("Spin" or "Armed") ? name : "Activation";
        // Triggers only notice who enters, so a gimmick is solid when at least one enabled
        // collider is not a trigger.
        return gimmick.GetComponentsInChildren<Collider>().Exists(shape => shape.Enabled && !shape.IsTrigger) ? shown + " solid" : shown;
    }
}
