/*
 * Plays stage events in a headless raid and checks what they do to enemies, gimmicks, fields and
 * the player. The kinds are entries of one dictionary, each pairing the text of its fields with a
 * lambda; the theory gets the names, looks the entry up, enters a SmallStage with the text and
 * hands the stage to the lambda. Two further tests build their stages directly, for a raid lost
 * during a boss's change and for enemies in another form. The steps hurt, move and wait in a fixed
 * order, as later checks count on the state and the ordered Reports that earlier steps left.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Tool.BattleAnimationEditor;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.Tests.Stages.SmallStage;

namespace ONYR.Tests.Stages;

/// <summary>Each kind of event on a small stage of its own.</summary>
public sealed class StageEventTests
{
    /// <summary>
    /// Sheet entries that several cases share. The pair is one set, so its share of health is
    /// counted over both members; late starts hidden, so that its being shown tells that an event
    /// has run. Doubled braces come out as the single ones a sheet needs.
    /// </summary>
    private const string Pair = $"pair: {{ {Imp}, at: [[0, 30], [3, 30]] }}", Late = $"late: {{ {Imp}, hidden: true, at: [6, 30] }}";

    /// <summary>
    /// Fields holds one text for each battle field, in order. The names in a text are those the
    /// lambda passes to One, All, Run and Beat; IdOf throws when a name is missing or stands twice,
    /// so both sides have to be renamed together.
    /// </summary>
    private static readonly Dictionary<string, (string[] Fields, Action<SmallStage> Play)> cases = new()
    {
        ["appear and retreat"] = ([$$"""
            areas: { spot: { size: [2, 2], at: [9, 0] } },
            enemies: { {{Pair}}, {{Late}}, timed: { {{Imp}}, hidden: true, at: [9, 30] }, lurker: { {{Imp}}, hidden: true, at: [12, 30] } },
            events: { byHp: { Appear: [late], when: pair <= 50% }, byTime: { Appear: [timed], when: second 3 },
                      byStep: { Appear: [lurker], when: enter spot }, away: { Retreat: [timed], when: second 4 } }
            """], stage =>
        {
            var pair = stage.All<BattleEnemyController>("pair");
            // This leaves the first imp about 3% of its health. The set then has (3 + 100) / 2 =
            // 51.5%, above the 50% of byHp, and second 3 has not come, so nothing may have been
            // reported at second 2.
            Hurt(pair[0], pair[0].Parameter.MaxHp * 97 / 100);
            stage.UntilSecond(2);
            Assert.Empty(stage.Reports);
            stage.UntilReported("byTime");
            Assert.True(stage.IsShown("timed"));
            stage.UntilReported("away");
            // A retreat has to take the enemy off the list of the living as well as out of sight.
            Assert.False(stage.IsShown("timed") || Stage.LivingEnemyList.Contains(stage.One<BattleEnemyController>("timed")));
            // Together they have 50.5% left, which counts as 50.
            Hurt(pair[1], pair[1].Parameter.MaxHp * 2 / 100);
            stage.UntilReported("byHp");
            // Who comes back to a host that has yet to see them come sees them come again.
            var byHp = Stage.eventManager!.BattleEventDataDic!.Values.SelectMany(events => events)
                .Single(entry => entry.originalData.uniqueId == stage.IdOf("byHp"));
            // Marking the event as not yet occurred must hide late again at once, as no frame
            // passes before the check, and must arm the event anew. The pair is under the limit
            // already, so a single point of damage is enough to set it off.
            EventManagerBase.Instance.RestoreEvent(byHp, new(byHp.originalData.uniqueId, isOccured: false));
            Assert.False(stage.IsShown("late"));
            // UntilReported searches the whole list and would be content with the old report.
            stage.Reports.Remove("byHp");
            Hurt(pair[1], 1);
            stage.UntilReported("byHp");
            stage.Beat("late");
            StandAt(9, 0);
            stage.UntilReported("byStep");
            // byHp has occurred and late is beaten, so another run must neither add a report nor
            // bring late back. The half second gives a wrong one time to show.
            stage.Run("byHp");
            stage.World.Seconds(0.5f);
            Assert.Equal(["byTime", "away", "byHp", "byStep"], stage.Reports);
            Assert.True(stage.IsShown("lurker") && !stage.IsShown("late"));
        }
        ),

        ["after an enemy and a gimmick"] = ([$$"""
            enemies: { one: { {{Imp}}, at: [0, 30] }, {{Late}} },
            gimmicks: { cairn: { Action: gimmick_rockfall, at: [20, 0], gimmickStatus: { gimmickHp: 9 } },
                        gate: { Gate: gimmick_gate, at: [0, -5] } },
            events: { open: { OpenGate: gate, when: after one }, come: { Appear: [late], when: after cairn },
                      tooSoon: { Appear: [late], when: after one }, tooLate: { OpenGate: gate, when: after cairn } }
            """], stage =>
        {
            // tooSoon and tooLate have the conditions of open and come with the kinds of event
            // swapped. The exact list at the end therefore demands that an enemy's end opens the
            // gate but brings nobody in, and that a gimmick's end does the reverse.
            stage.Beat("one");
            stage.UntilReported("open");
            stage.One<ActionGimmickController>("cairn").SelfHarm(9);
            stage.UntilReported("come");
            Assert.Equal(["open", "come"], stage.Reports);
        }
        ),

        ["suppression and barriers"] = ([$$"""
            enemies: { {{Pair}}, {{Late}}, foxes: { {{Imp}}, hidden: true, at: [[9, 30], [12, 30]] } },
            gimmicks: { rope: { OneWay: gimmick_barrier, at: [0, 9] } },
            events: { rout: { BattleFieldSuppression: [pair], commandingOfficerUniqueId: late },
                      ambush: { Appear: [foxes] }, trap: { OneWay: [rope], enemyUniqueIdArray: [foxes] } }
            """], stage =>
        {
            // The rout goes through three phases: the pair's end leads to WEAK_ENEMY and the
            // officer, the officer's end to COMMANDING_OFFICER and COMPLETE. The phase is an enum
            // in the event's table, which Reports appends to the name.
            stage.Beat("pair");
            stage.Until(() => stage.IsShown("late"), "the officer");
            stage.Beat("late");
            var rope = stage.One<OneWayGimmickController>("rope");
            // The trap has no condition, yet the barrier stays open until its foxes appear; it
            // closes with them and opens once they are gone.
            Assert.True(rope.IsOpen);
            stage.Run("ambush");
            stage.Until(() => !rope.IsOpen, "the barrier");
            stage.Beat("foxes");
            Assert.True(rope.IsOpen);
            Assert.Equal(["rout WEAK_ENEMY", "rout COMMANDING_OFFICER", "rout COMPLETE"],
                stage.Reports.FindAll(report => report.StartsWith("rout")));
            Assert.Equal("trap COMPLETE Open", stage.Reports[^1]);
        }
        ),

        ["officer of a field that was taken meanwhile"] = ([$$"""
            enemies: { {{Pair}}, {{Late}} }, events: { rout: { BattleFieldSuppression: [pair], commandingOfficerUniqueId: late } }
            """], stage =>
        {
            // Setting the values by hand goes around Damage and what follows from it, so the pair
            // is gone without a blow. The officer must still come after the change of field.
            foreach (var beaten in stage.All<BattleEnemyController>("pair")) (beaten.IsActive, beaten.Parameter.Hp) = (false, 0);
            Stage.OnChangeBattleField();
            stage.Until(() => stage.IsShown("late"), "the officer");
        }
        ),

        ["gimmicks"] = ([$$"""
            enemies: { {{Pair}} },
            gimmicks: { cairn: { Action: gimmick_rockfall, at: [20, 0], startState: Halt, gimmickStatus: { gimmickHp: 9 } },
                        mortar: { BigCannon: gimmick_big_cannon, at: [-20, 0],
                                  gimmickStatus: { gimmickHp: 9, gimmickOffense: 700, gimmickPower: 50 } },
                        spools: { WallInstructed: gimmick_spool, at: [[9, 9], [12, 9]], gimmickStatus: { gimmickHp: 9 },
                                  startInstructedGimmickState: INACTIVE } },
            events: { flip: { ActionGimmick: cairn, eventId: 1 },
                      shell: { BigCannon: mortar, intervalTime: 9, targetPointVecArray: [[0, 0]] },
                      raise: { GimmickInstructions: [spools], eventId: 2, gimmickInstructionsTypeArray: [RESTORATION, ACTIVE] },
                      lower: { GimmickInstructions: [spools], when: pair <= 0%, gimmickInstructionsTypeArray: [INACTIVE] } }
            """], stage =>
        {
            // The 1 is the eventId that the sheet gives to flip, where Run would go by the name.
            // The cairn starts in Halt, so the first call has to activate it and the second to
            // halt it again.
            foreach (var expected in (GimmickState[])[GimmickState.Activation, GimmickState.Halt])
            {
                Assert.True(Stage.eventManager!.ProcessEventDirectCall(1, 0));
                Assert.Equal(expected, stage.One<ActionGimmickController>("cairn").NowActionGimmickState);
            }

            // Counts the standing spools of eventId 2, that of raise. Both stand after the first
            // run; 9 of damage, the full health of one, leaves 1; the next run has RESTORATION
            // ahead of ACTIVE, so there are 2 again and the broken one is back at 9.
            int Standing() => Stage.GetNumActiveInstructedGimmick(2, (int)InstructedGimmickState.ACTIVE, 0);
            stage.Run("raise");
            stage.One<WallInstructedGimmickController>("spools").SelfHarm(9);
            Assert.Equal(1, Standing());
            stage.Run("raise");
            Assert.Equal((2, 9), (Standing(), stage.One<WallInstructedGimmickController>("spools").Parameter.Hp));
            // With both imps beaten the pair is at 0%, which is the condition of lower.
            stage.Beat("pair");
            Assert.Equal(0, Standing());

            // The shell is aimed at [0, 0], where the player has stood since the start. The imps
            // are gone by now, so lost health can only come from the mortar.
            stage.Run("shell");
            stage.Do("until sound se_cannon");
            stage.Until(() => Own.Parameter.Hp < Own.Parameter.MaxHp, "a shell");
            // The same event halts the mortar again.
            stage.Run("shell");
            var left = Own.Parameter.Hp;
            // Unchanged health proves something only on the target itself, and only when the wait
            // of 12 is longer than the intervalTime of 9.
            StandAt(0, 0);
            stage.World.Seconds(12);
            Assert.Equal(left, Own.Parameter.Hp);
        }
        ),

        ["gate, exit and wave start"] = ([$$"""
            enemies: { key: { {{Imp}}, at: [0, 30] } }, gimmicks: { gate: { Gate: gimmick_gate, at: [0, -7] } },
            events: { open: { OpenGate: gate, when: after key }, bare: { NoDisplayUi: [MENU_ICON] }, dry: { NoCharge: [MYSTERY] } }
            """, """
            areas: { back: { size: [2, 2], at: [9, 0] } },
            events: { rest: { FriendsAllRecovery: WAVE_START }, entrance: { BossAppear: 33120060, attributeName: fire },
                      home: { MoveBattleField: 0, when: enter back } }
            """, "enemies: {}"], stage =>
        {
            bool HasMenu() => BattleMenuManager.Instance.IsDisplay;
            // bare and dry have no condition and have taken effect before Enter returns. Enter
            // listens for reports only from then on, which is why neither is in the list below.
            Assert.False(Own.IsMysteryUpdate || HasMenu());
            stage.Beat("key");
            Assert.True(stage.One<GateGimmickController>("gate").IsOpen);
            Assert.Equal([100101301], Stage.eventManager!.GetOpenBattleFieldIdArray()!);
            // Gives the recovery of the second field something to heal; otherwise the check for
            // full health would hold without it.
            Hurt(Own, 100);
            stage.TakeExit();
            Assert.True(Own.IsMysteryUpdate && HasMenu());
            Assert.Equal(Own.Parameter.MaxHp, Own.Parameter.Hp);
            // move1 is not written in the sheet; it is the name under which the move to field 1 is
            // reported. The boss's entrance comes before the recovery, although the sheet lists
            // rest first.
            Assert.Equal(["open", "move1 START", "move1 END", "entrance", "rest"], stage.Reports);

            // The way back is refused. Nobody hears of it, and the way on stays usable.
            StandAt(9, 0);
            stage.World.Seconds(0.5f);
            const string Music = "drn_stage_hall_looped";
            // SmallStage gives the same music to all fields, so the last one needs another before
            // it is entered, or the change could not be told.
            Stage.stageInformation.battleFieldDictionary[2].data.bgmName = Music;
            stage.TakeExit();
            Assert.DoesNotContain("home START", stage.Reports);
            stage.Until(() => OnyrSound.Instance.GetPlayingBGMName() == Music, "the field's music");
        }
        ),

        ["exit during the party's move"] = (["enemies: {}", "enemies: {}", "enemies: {}"], stage =>
        {
            // The move to field 2 starts on field 0, whose exit the player then steps on. If that
            // exit still worked, move1 would turn up among the reports; the 2 seconds leave time
            // for a late one.
            stage.Run("move2");
            StandAt(0, -9);
            stage.Until(() => Stage.currentBattleFieldIndex == 2 && RaidRehearsal.IsFighting, "the party's field");
            stage.World.Seconds(2);
            Assert.Equal(["move2 START", "move2 END"], stage.Reports);
        }
        ),

        ["transformation"] = (["""
            enemies: { keeper: { status: 20010006, class: BOSS, at: [0, 30] }, tiger: { status: 20010007, class: BOSS, at: [0, 30] } },
            gimmicks: { room: { BossRoom: gimmick_room_gate, kamon: 3, at: [0, 0] },
                        flag: { ChangeMaterial: gimmick_crest_banner, crestID: "002", at: [5, 0] } },
            events: { unleash: { TransformDrenn: keeper, uniqueIdOfDrenn: tiger, uniqueIdOfBossRoom: room } }
            """], stage =>
        {
            // The renderer is kept, but its Material is read anew for each check, because the
            // change of form replaces it: m_400_101 before, m_401_101 after.
            var crest = stage.One<BossRoomGimmickController>("room").KamonRendererArray[0];
            Assert.Equal("kamon_002_banner", stage.One<ChangeMaterialGimmickController>("flag").MeshRenderer.Material!.Name);
            Assert.Equal(("m_400_101", false), (crest.Material!.Name, stage.IsShown("tiger")));
            var keeper = stage.One<BattleEnemyController>("keeper");
            Hurt(keeper, keeper.Parameter.Hp);
            // This blow meets a keeper with no health left. It must not start the change again, so
            // unleash is reported once.
            Hurt(keeper, 1);
            stage.Until(() => stage.IsShown("tiger") && crest.Material!.Name == "m_401_101", "the second form");
            Assert.Equal("kamon_00301_05", crest.Material!.GetTexture("_LerpMask")!.Name);
            Assert.Equal(["unleash"], stage.Reports);
            Assert.False(stage.IsShown("keeper"));

            // The first form comes back where the second one stands, and only to die.
            TransformDrennManager.Instance.TransformToEnemy(new() { uniqueIdOfDrenn = stage.IdOf("tiger") });
            // The swap must be complete when the call returns; only the keeper's end may take
            // frames.
            Assert.True(stage.IsShown("keeper") && !stage.IsShown("tiger"));
            stage.Until(() => !stage.IsShown("keeper"), "its end");
        }
        ),

        ["guide"] = (["""
            events: { help: { DisplayGuidePopUp: [{ pageValue: 1, imageName: battle_run,
                                                    charTalk: { charIconName: f809999011_1, talkText: 走るのじゃ } }] } },
            mission: { id: 1 }
            """], stage =>
        {
            // The guide has no condition and comes by itself. Until it is confirmed, time stands
            // and the player cannot be hurt.
            stage.Do("until text 走るのじゃ");
            Assert.True(BattleTimeManager.Instance.IsStoppingTime && Own.IsInvincible);
            stage.Do("tap text わかった");
            stage.Until(() => !BattleTimeManager.Instance.IsStoppingTime, "the fight going on");

            // A skill that was recharging when a guide came goes on with it.
            stage.World.Seconds(1);
            stage.Do("tap object Skills/Right/Badge");
            Assert.False(Own.CanUseSkill(1));
            // The guide interrupts a running recharge. If closing it did not let the recharge go
            // on, CanUseSkill would stay false and the wait would run out after 20 seconds.
            stage.Run("help");
            stage.Do("tap text わかった");
            stage.Until(() => Own.CanUseSkill(1), "the skill's return");
        }
        ),
    };

    /// <summary>
    /// Only the names go to the runner, as it cannot serialise the lambdas; the test finds its case
    /// again by name.
    /// </summary>
    public static TheoryData<string> Kinds => [.. cases.Keys];

    [Theory, MemberData(nameof(Kinds))]
    public void EventsDoWhatTheirRecordsSay(string kind)
    {
        // The raid is disposed of even when a check in the lambda throws.
        using var stage = new SmallStage().Enter(cases[kind].Fields);
        cases[kind].Play(stage);
    }

    /// <summary>The clock only stands once the cut-in has begun, and the word of a loss may come later still.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void ABossWhoseRaidIsLostMeanwhileTakesNoSecondForm(bool isInCutIn)
    {
        using var stage = new SmallStage().Enter("""
            enemies: { keeper: { status: 20010006, class: BOSS, at: [0, 30] }, tiger: { status: 20010007, class: BOSS, at: [0, 30] } },
            events: { unleash: { TransformDrenn: keeper, uniqueIdOfDrenn: tiger } }
            """);
        var (keeper, tiger) = (stage.One<BattleEnemyController>("keeper"), stage.One<BattleEnemyController>("tiger"));
        // Compared again at the end: a change that is broken off must leave no camera of its own
        // behind.
        var filming = Camera.All.ToArray();
        Hurt(keeper, keeper.Parameter.Hp);
        // With true the loss comes while the clock stands; with false it follows the blow before a
        // frame has passed.
        if (isInCutIn) stage.Until(() => Clock.Scale == 0, "the cut-in");
        Director.OnBattleLose(BattleFinishType.TIMEUP);
        stage.World.Seconds(0.3f);
        Assert.False(isInCutIn && TransformDrennManager.Instance.GetComponentInChildren<BattleAnimationDirector>().Exists());
        // One frame passes after each check, so a second form that wakes late is caught too.
        for (var frame = 0; frame < 60; frame++, stage.World.Frames()) Assert.True(Clock.Scale > 0 && !tiger.AIController!.IsActiveAI);
        Assert.Equal(filming, Camera.All);
    }

    [Fact]
    public void AnEnemyInAnotherFormIsTheSameToEvents()
    {
        const string Tengu = "status: 20010005, transformationDataList: [{ enemyId: 33310030, statusId: 20010007 }]";
        using var stage = new SmallStage { Tables = Procession }.Enter($$"""
            enemies: { coward: { {{Tengu}}, at: [0, 30] }, boss: { {{Tengu}}, at: [9, 30] }, heir: { status: 20010006, at: [9, 30] } },
            gimmicks: { gate: { Gate: gimmick_gate, at: [9, 0] } },
            events: { flight: { Retreat: [coward], when: coward <= 50% }, open: { OpenGate: gate, when: after coward },
                      unleash: { TransformDrenn: boss, uniqueIdOfDrenn: heir } }
            """);
        var (coward, boss) = (InOtherForm("coward"), InOtherForm("boss"));
        // 60% of damage leaves 40%, below the 50% of flight. No frame passes before the check, so
        // both events must be done when Hurt returns. The coward retreats alive, and that has to
        // satisfy "after coward" as well.
        Hurt(coward, coward.Parameter.MaxHp * 6 / 10);
        Assert.Equal(["open", "flight"], stage.Reports);
        Assert.False(stage.IsShown("coward") || Stage.EnemyDictionary.ContainsKey(coward.TypeUniqueId));

        Hurt(boss, boss.Parameter.Hp);
        stage.Until(() => stage.IsShown("heir"), "the second life");
        Assert.False(stage.IsShown("boss"));

        // Asks for the name again after the change, so that the caller gets the controller the set
        // holds now and not the one from before.
        BattleEnemyController InOtherForm(string name)
        {
            var first = stage.One<BattleEnemyController>(name);
            first.Transformation(first.EnemyParameter.GetTransformationControllerList()[0], TransformationType.NONE, null);
            return stage.One<BattleEnemyController>(name);
        }
    }
}
