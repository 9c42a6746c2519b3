/*
 * Checks how missions are graded, how points choose the later mission, and when the battle clock
 * stands still. The tests enter fields with small missions, move the clock with SetDebugTime
 * instead of waiting, beat a group of enemies, and read MissionManager and BattleTimeManager.
 * Finishing a mission adds points for its grade, runs its "then" event, such as opening a gate,
 * and stops the clock until the next field begins. The order of these calls matters, because a
 * grade depends on the clock at the moment the last enemy falls.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Data.Master.Base;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.Tests.Stages.SmallStage;

namespace ONYR.Tests.Stages;

/// <summary>The castle's tables give the first mission's grades 12, 30 and 60 seconds, and change the third at 160 points.</summary>
public sealed class MissionTests
{
    /// <summary>
    /// Three fields in a row, with one mission each. The first opens its gate when done, and the
    /// third has a second set of conditions that also shows the prize.
    /// </summary>
    private static readonly string[] waves =
    [
        $$"""
        enemies: { first: { {{Imp}}, at: [[0, 30], [3, 30]] } }, gimmicks: { gate: { Gate: gimmick_gate, at: [0, -7] } },
        events: { open: { OpenGate: gate } }, mission: { id: 1, groups: [first], then: open }
        """,
        $"enemies: {{ second: {{ {Imp}, at: [0, 30] }} }}, mission: {{ id: 2, groups: [second] }}",
        $$"""
        enemies: { third: { {{Imp}}, at: [0, 30] } }, gimmicks: { prize: { Grant: gimmick_box, at: [5, 0] } },
        mission: { id: 3, completeConditions: [{ groupIds: [third] }, { groupIds: [third], displayGroupIds: [prize] }] }
        """,
    ];

    private static MissionManager Missions => MissionManager.Instance;
    private static BattleTimeManager Time => BattleTimeManager.Instance;

    /// <summary>
    /// The second mission goes alike in both cases, so the 30 points between them come from the
    /// first. Grade 2 there is worth 60 and grade 3 is worth 30, and the second mission adds 100.
    /// Only 160 reaches the branch.
    /// </summary>
    [Theory]
    [InlineData(12, 2, 160, true)]
    [InlineData(30, 3, 130, false)]
    public void TimeDecidesTheGradeAndPointsTheBranch(int seconds, int grade, int points, bool isOther)
    {
        using var stage = new SmallStage().Enter(waves);
        var mission = Missions.CurrWaveBattleMissionData;
        stage.Until(() => mission.IsStart, "the mission");
        // At 12 seconds only the first limit is passed, at 30 both are. A second before a limit
        // the grade must still be the old one, and reaching the limit lowers it.
        foreach (var limit in ((int[])[12, 30]).Where(limit => limit <= seconds))
        {
            var before = mission.CurrMissionGrade;
            Time.SetDebugTime(mission.StartTime + limit - 1);
            Assert.Equal(before, mission.CurrMissionGrade);
            Time.SetDebugTime(mission.StartTime + limit);
        }
        stage.Beat("first");
        Assert.Equal((true, grade, 2), (mission.IsComplete, mission.CurrMissionGrade, mission.CurrProgressNumber));
        stage.Until(() => stage.One<GateGimmickController>("gate").IsOpen, "the gate");
        stage.TakeExit();
        // Past the next limit of the first mission, which no longer counts.
        Time.SetDebugTime(Time.ElapsedTime + 17);
        stage.Beat("second");
        stage.TakeExit();
        Assert.Equal(points, Missions.AccumulatedMissionGradePoint);
        Assert.StartsWith("鉄門", Missions.CurrWaveBattleMissionData.MissionName);
        Assert.Equal((isOther, isOther),
            (Missions.CurrWaveBattleMissionData.MissionChangeMissionInBattle is not null, stage.IsShown("prize")));
    }

    [Fact]
    public void WhoMovesOnDuringTheCelebrationFindsTheNextGateShut()
    {
        // The fields are swapped and their missions renumbered: the one without a gate comes
        // first, and the gate belongs to the second mission.
        using var stage = new SmallStage().Enter(waves[1].Replace("id: 2", "id: 1"),
            waves[0].Replace("id: 1", "id: 2").Replace("gate:", "gate2:").Replace("OpenGate: gate", "OpenGate: gate2"), "enemies: {}");
        stage.Until(() => Missions.CurrWaveBattleMissionData.IsStart, "the mission");
        stage.Beat("second");
        stage.TakeExit();
        // Long enough for the first mission's celebration to run out. Its end must not count for
        // the mission of the field that the player is on by now.
        stage.World.Seconds(8);
        Assert.False(stage.One<GateGimmickController>("gate2").IsOpen);
        stage.Beat("first");
        stage.Until(() => stage.One<GateGimmickController>("gate2").IsOpen, "the gate");
    }

    [Fact]
    public void ASnapshotBringsBackPointsAndGate_AndLeavesAFinishedMissionAlone()
    {
        using var stage = new SmallStage().Enter(waves);
        // Restored as complete with grade 2, before any enemy has been beaten here.
        Missions.Restore([new(1, 2, 0, 0, 0, true)]);
        Assert.Equal(2, Missions.CurrWaveBattleMissionData.CurrProgressNumber);
        Time.SetDebugTime(200);
        // Beating the group at 200 seconds, past every limit, must neither lower the grade nor add
        // the 60 points again.
        stage.Beat("first");
        Assert.Equal((2, 60), (Missions.CurrWaveBattleMissionData.CurrMissionGrade, Missions.AccumulatedMissionGradePoint));
        Assert.True(stage.One<GateGimmickController>("gate").IsOpen);
    }

    [Fact]
    public void WithoutTablesTheBuiltInMissionsAreGradedAndBranch_AndAGradeWithoutARowIsDropped()
    {
        using var stage = new SmallStage().Enter(waves);
        // The built-in missions name an enemy that the game does not have.
        stage.World.Allow("911900101");
        // Without this table the setup below falls back on the built-in missions, so the order of
        // the two matters.
        MasterData.BigBattleMissionClearDetail = null!;
        Missions.Setup(new(100003030) { battleFieldDataList = Stage.stageInformation.stageData.battleFieldDataList });
        var (first, second) = (Missions.BattleMissionDataDic[1], Missions.BattleMissionDataDic[2]);
        Missions.StartMission(1, Time.ElapsedTime);
        Time.SetDebugTime(first.StartTime + 10);
        // There is no row for grade 5. Neither the change nor the completion with it may take
        // hold, and the mission stays open with grade 2.
        Missions.ChangeMissionGrade(5);
        Missions.CompleteMission(5);
        Assert.Equal((2, false), (first.CurrMissionGrade, first.IsComplete));
        stage.Beat("first");
        // The 50 points for grade 2 are enough here to move the second mission to its other
        // condition, index 1.
        Assert.Equal((50, 1), (Missions.AccumulatedMissionGradePoint, second.CompleteConditionIndex));
    }

    [Fact]
    public void TheClockStandsBetweenTwoMissions_AlsoWhenTheFirstEndsWhileItIsAnnounced()
    {
        using var stage = new SmallStage().Enter(waves);
        // Beaten at once, without waiting for the mission to start, so that its end falls into its
        // own announcement.
        stage.Beat("first");
        stage.Until(() => Time.IsStoppingTime, "the pause");
        stage.World.Seconds(8);
        Assert.True(Time.IsStoppingTime);
    }

    [Fact]
    public void ThePauseOutlastsAGuideThatWasOpenAsItBegan()
    {
        using var stage = new SmallStage().Enter($$"""
            enemies: { only: { {{Imp}}, at: [0, 30] } }, mission: { id: 1, groups: [only] },
            events: { help: { DisplayGuidePopUp: [{ pageValue: 1, imageName: battle_run,
                                                    charTalk: { charIconName: f809999011_1, talkText: 走るのじゃ } }] } }
            """, "enemies: {}");
        // The guide must be open before the enemy falls, so that two stops of the clock overlap.
        // Closing the guide may end only its own.
        stage.Do("until text 走るのじゃ");
        stage.Beat("only");
        stage.Until(() => Missions.CurrWaveBattleMissionData.IsComplete, "the mission's end");
        stage.Do("tap text わかった");
        stage.World.Seconds(2);
        Assert.True(Time.IsStoppingTime);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(1)]
    public void OnlyTheNextFieldEndsThePause_AlsoOneOfTheSameWave_AndAStopThereEndsByItself(int wave)
    {
        using var stage = new SmallStage().Enter(waves[0],
            $"{waves[1]}, events: {{ entrance: {{ BossAppear: 33120060, attributeName: fire }} }}", "enemies: {}");
        // Gives the second field the wave number of the case: its own, or the same as the first
        // field's.
        Stage.stageInformation.battleFieldDictionary[1].data.waveNumber = wave;
        stage.Beat("first");
        stage.Until(() => Time.IsStoppingTime, "the pause");
        var second = Time.ElapsedTime;
        // As the next battle starts, the clock must run again from the very second at which it
        // stopped.
        Director.BattleStartEvent += () => Assert.Equal((second, false), (Time.ElapsedTime, Time.IsStoppingTime));
        stage.TakeExit();
        // A stop that begins and ends here must leave the clock running, with nothing left over
        // from the pause between the missions.
        Time.StartStopTime().Dispose();
        Assert.False(Time.IsStoppingTime);
    }

    [Fact]
    public void TheClockLeavesItsStopsOut_AndEndsTheBattleAfterTheLimit()
    {
        using var stage = new SmallStage().Enter("enemies: {}");
        var ticks = new List<int>();
        Time.OnElapsedTime += ticks.Add;
        stage.UntilSecond(6);
        // Nobody fights while the computer sleeps.
        stage.World.Time.Advance(TimeSpan.FromSeconds(30));
        stage.World.Frames(3);
        var (second, lost) = (Time.ElapsedTime, Time.GetLossTime());
        Assert.InRange(second, 6, 7);

        using (Time.StartStopTime())
        {
            stage.World.Seconds(2);
            // A stop within a stop: ending the inner one must not start the clock while the outer
            // one is held.
            Time.StartStopTime().Dispose();
            stage.World.Seconds(1.9f);
            Assert.Equal(second, Time.ElapsedTime);
        }
        // The stop lasted 3.9 seconds, counted as 3 whole ones, and the inner stop is not counted
        // twice.
        Assert.Equal(lost + 3, Time.GetLossTime());
        stage.UntilSecond(9);
        // The seconds were reported in rising order and none of them twice, neither after the
        // sleep nor after the stop.
        Assert.Equal(ticks.Distinct().Order(), ticks);

        // Puts the clock exactly on the limit. The loss is not decided there but one to two
        // seconds later, and from then on the lost time no longer grows.
        Time.SetDebugTime(Time.ElapsedTime + Time.GetBattleRemainingTime());
        Assert.False(Director.IsDecided);
        stage.Until(() => Director.IsDecided, "the loss");
        Assert.InRange(Time.GetBattleRemainingTime(), -2, -1);
        lost = Time.GetLossTime();
        stage.World.Seconds(3);
        Assert.Equal(lost, Time.GetLossTime());
    }
}
