using System;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Tests.Rooms;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Stages;

/// <summary>Whole games on one stage, with its enemies at rest.</summary>
public sealed class SharedStageTests
{
    private static ActionGimmickController Gun => ComponentBase.FindObjects<ActionGimmickController>()[0];
    private static BigCannonGimmickController Mortar => ComponentBase.FindObject<BigCannonGimmickController>()!;
    private static BattleTimeManager Time => BattleTimeManager.Instance;

    [Fact]
    public void GimmicksEventsAndTheClockAgree_AndGoOnUnderANewHost()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);

        // The host's timer fires the gun for both; a guest's hit breaks it for both.
        UntilBoth(() => Gun.NowActionGimmickState == GimmickState.Activation, "the gun's shot");
        guest.World.With(() => Own.Transform.Position = Gun.Transform.Position + new Vector3(0, 0, -2.2f));
        Both(() => Gun.Parameter.Hp = 1);
        all.Seconds(0.5);
        guest.Do("tap 0 0");
        UntilBoth(() => Gun.IsDestroyed, "the gun's end");

        // A guest that begins a stop after the host has ended it doesn't stay stopped.
        host.World.With(StopAndEnd);
        all.Seconds(1);
        guest.World.With(StopAndEnd);
        Assert.False(guest.Ask(() => Time.IsStoppingTime));

        // The host in the exit takes both along, also before the mission is done.
        host.World.With(() => Own.Transform.Position = new(0, 0, 17));
        UntilBoth(() => Stage.currentBattleFieldIndex == 1 && RaidRehearsal.IsFighting, "the second field");
        Both(Rest);

        // A roar is heard on both clients, and arms the mortar once.
        Both(() => Stage.eventManager!.ProcessEventDirectCall(1, 1));
        all.Seconds(1);
        Both(() => Assert.Equal(BigCannonState.Activation, Mortar.NowBigCannonState));

        // Both see the guest's blow, and each counts it once.
        var counted = 0;
        Both(() => Mortar.ChangeHpEvent += _ => counted++);
        guest.World.With(() => Own.Transform.Position = Mortar.Transform.Position + new Vector3(0, 0, -2.6f));
        all.Seconds(1);
        Assert.True(guest.Ask(() => Own.TargetChara == Mortar), guest.Ask(() => $"It aims at {Own.TargetChara}."));
        guest.Do("tap 0 0");
        all.Seconds(2);
        Assert.Equal(2, counted);

        // A cut-in that the old host leaves in the middle holds the clock to its end.
        var stop = guest.Ask(() => Time.StartStopTime());
        guest.World.With(() => Clock.Scale = 0);
        host.Link.Cut();
        all.Until(() => guest.Ask(() => BattleTimeManager.IsMaster), "a new host", 20);
        all.Seconds(0.5);
        Assert.True(guest.Ask(() => Time.IsStoppingTime));
        guest.World.With(() =>
        {
            Clock.Scale = 1;
            stop.Dispose();
        });
        all.Until(() => guest.Ask(() => !Time.IsStoppingTime && Shells == 0), "its end", 20);
        all.Until(() => guest.Ask(() => Shells > 0), "a shell of the new host", 10);

        void Both(Action act) => Array.ForEach([host, guest], member => member.World.With(act));
        void UntilBoth(Func<bool> condition, string what) => all.Until(() => all.All.All(member => member.Ask(condition)), what, 20);
    }

    [Fact]
    public void AnAreaThatAGuestEntersSendsEnemiesAwayForAll()
    {
        const int Area = 77;
        using var all = SetOut(2, Gathering.Stage);
        var before = all[0].Ask(() => Stage.LivingEnemyList.Count);
        foreach (var member in all.All) member.World.With(() => Event<RetreatEventData>().uniqueIdOfCaller = Area);
        all[1].World.With(() => Stage.ColliderTriggerEnter(TriggerEnterObjectType.PLAYER, RealtimeNetwork.LocalPlayer.ID, Area));
        all.Until(() => all.All.All(member => member.Ask(() => Stage.LivingEnemyList.Count) == before - 1), "the retreat", 5);
    }

    [Fact]
    public void WhoReturnsMeetsTheBarriersAndSetsNothingBack_AndANewHostOpensTheGate()
    {
        using var all = SetOut(2, Procession);
        var (host, guest) = (all[0], all[1]);

        // The host's event switches a trap over once, and a message for another kind of event does nothing.
        foreach (var member in all.All)
            member.World.With(() =>
            {
                First<ActionGimmickController>().ChangeState(GimmickState.Halt);
                Event<ActionGimmickEventData>().changeState = GimmickChangeState.NONE;
                Stage.eventManager!.ProcessEventDirectly(Event<ActionGimmickEventData>().uniqueId);
            });
        host.World.With(() => EventSynchroManager.Instance.SendBigCannonData(Event<OpenGateEventData>().uniqueId));
        all.Seconds(1);
        Assert.All(all.All, member => Assert.Equal((GimmickState.Activation, false),
            member.Ask(() => (First<ActionGimmickController>().NowActionGimmickState, First<GateGimmickController>().IsOpen))));

        // The start states of one who comes back stay its own, also when a changed game tells of them.
        all.Until(() => host.Ask(() => First<WallGimmickController>().NowWallGimmickState) == WallGimmickState.Activation, "the wall", 9);
        all.Until(() => host.Ask(() => First<WallGimmickController>().NowWallGimmickState) == WallGimmickState.Halt, "its sinking", 9);
        host.World.With(() => First<FanGimmickController>().ChangeState(FanGimmickState.Halt));
        all.Seconds(1);
        guest.World.With(() =>
        {
            First<WallGimmickController>().DebugSetActive();
            First<FanGimmickController>().Restore(new() { gimmickStatus = (int)FanGimmickState.Activation });
            var (wall, fan) = (First<WallGimmickController>().objectBaseData!, First<FanGimmickController>().objectBaseData!);
            StageSynchroManager.Instance.SendGimmickChangeStateData(wall.uniqueId, (int)WallGimmickState.Activation);
            StageSynchroManager.Instance.SendChangeFanGimmickStageData(fan.uniqueId, (int)FanGimmickState.Activation);
        });
        all.Seconds(1);
        Assert.Equal((WallGimmickState.Halt, FanGimmickState.Halt),
            host.Ask(() => (First<WallGimmickController>().NowWallGimmickState, First<FanGimmickController>().CurrentGimmickState)));

        // A wall that stands for one and is gone for the other turns for both at the same moment. The host's holds.
        host.World.With(() => First<WallGimmickController>().ChangeState(WallGimmickState.Activation));
        guest.World.With(() => First<WallGimmickController>().ChangeState(WallGimmickState.Halt));
        all.Seconds(5);
        Assert.All(all.All, member =>
            Assert.Equal(WallGimmickState.Halt, member.Ask(() => First<WallGimmickController>().NowWallGimmickState)));

        host.World.With(() => Stage.eventManager!.ProcessEventDirectCall(2, 0));
        // The next snapshot has it.
        all.Seconds(6);
        guest.Restart();
        guest.Do("tap text 復帰する");
        all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        Assert.False(guest.Ask(() => First<OneWayGimmickController>().IsOpen));

        // The host's computer falls asleep with the word of the mission's end, and the clocks stand at one second all the same.
        host.World.With(() =>
        {
            Stage.LivingCurrentFieldEnemyList.FindAll(enemy => enemy.IsActive).ForEach(Fell);
            RpcManager.Send(new GetMissionCompleteData(MissionManager.Instance.CurrWaveBattleMissionData.CurrMissionGrade));
        });
        all.Worlds.Frozen.Add(host.World);
        all.Seconds(4.5);
        all.Worlds.Frozen.Clear();
        all.Until(() => guest.Ask(() => MissionManager.Instance.CurrWaveBattleMissionData.IsComplete), "the mission's end", 20);
        all.Seconds(1);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime) - host.Ask(() => Time.ElapsedTime), -1, 1);

        // It sleeps again, until the guest has celebrated and only waits for the gate.
        all.Worlds.Frozen.Add(host.World);
        all.Seconds(6);
        host.Link.Cut();
        Assert.False(guest.Ask(() => First<GateGimmickController>().IsOpen));
        all.Until(() => guest.Ask(() => First<GateGimmickController>().IsOpen && First<OneWayGimmickController>().IsOpen), "the way", 20);
    }

    [Fact]
    public void NewHostsStartTheMissionAndTheTransformationThatTheOldOnesOwed()
    {
        using var all = SetOut(3, Gatekeeper);
        var (host, heir, guest) = (all[0], all[1], all[2]);

        // The host never gets as far as the others, who wait with their clocks stopped.
        foreach (var member in new[] { heir, guest }) member.World.With(() => Stage.StartRoutine(Director.ChangeBattleField(2)));
        all.Until(() => new[] { heir, guest }.All(member => member.Ask(() => Stage.CurrWaveNumber == 3 && RaidRehearsal.IsFighting)),
            "the boss", 30);
        host.Link.Cut();
        all.Until(() => guest.Ask(() => MissionManager.Instance.CurrWaveBattleMissionData.IsStart && !Time.IsStoppingTime),
            "the mission", 20);

        // The guest has just been through a cut-in.
        guest.World.With(StopAndEnd);
        heir.Link.Cut();
        all.Until(() => guest.Ask(() => BattleTimeManager.IsMaster && !Time.IsStoppingTime), "the clock of the next host", 20);
        guest.World.With(() => Fell(StageObjectOf(Event<TransformDrennEventData>().uniqueIdOfEnemy)));
        all.Until(() => guest.Ask(() => StageObjectOf(Event<TransformDrennEventData>().uniqueIdOfDrenn).IsActive), "the second form", 30);

        static BattleEnemyController StageObjectOf(int uniqueId) => Stage.EnemyDictionary[uniqueId];
    }

    [Fact]
    public void AGuestThatLagsFollowsTwoMoves_AndTakesTheHostsWordForTheTimeAndTheFirstDeath()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);

        // A host that has stood still says so before it answers what has happened meanwhile.
        var atDeath = 0;
        all.Worlds.Frozen.Add(host.World);
        guest.World.With(() =>
        {
            var enemy = Stage.LivingCurrentFieldEnemyList[0];
            enemy.DeadStartEvent += _ =>
            {
                using var stop = Time.StartStopTime();
                atDeath = Time.ElapsedTime;
            };
            enemy.DamageAction(new() { value = enemy.Parameter.Hp }, 0, Own);
        });
        all.Seconds(4.5);
        all.Worlds.Frozen.Clear();
        all.Seconds(1);
        Assert.InRange(atDeath - host.Ask(() => Time.ElapsedTime), -1, 1);

        // The guest's clock runs on through the host's stop, whose end it hears of in a cut-in.
        var stop = host.Ask(() => Time.StartStopTime());
        all.Seconds(4.5);
        guest.World.With(() => Clock.Scale = 0);
        host.World.With(stop.Dispose);
        all.Seconds(0.5);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime) - host.Ask(() => Time.ElapsedTime), -1, 1);

        // Both clocks stand between two missions. The end of that pause doesn't end the guest's next stop.
        var pauses = all.All.Select(member => member.Ask(() => Time.StartStopTime())).ToList();
        guest.World.With(() => Clock.Scale = 1);
        all.Seconds(4);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime) - host.Ask(() => Time.ElapsedTime), -1, 1);
        guest.World.With(() => Clock.Scale = 0);
        host.World.With(pauses[0].Dispose);
        all.Seconds(0.5);
        guest.World.With(StopAndEnd);
        Assert.True(guest.Ask(() => Time.IsStoppingTime));
        guest.World.With(pauses[1].Dispose);

        // It is still in its first move when the host begins the second. Nobody has done the missions on the way.
        for (var field = 1; field <= 2; field++) LeadTo(all, field, host);
        guest.World.With(() => Clock.Scale = 1);
        all.Until(() => guest.Ask(() => Stage.currentBattleFieldIndex == 2 && RaidRehearsal.IsFighting), "the guest's moves", 30);

        var boss = host.Ask(() => Event<TransformDrennEventData>().uniqueIdOfEnemy);
        host.World.With(() => BattleEnemySynchroManager.Instance.SendEnemyDeadData(Stage.EnemyDictionary[boss], 1));
        all.Until(() => guest.Ask(() => Stage.EnemyDictionary[boss].IsDead), "the first death", 2);
    }

    internal static Gathering SetOut(int players, int stage)
    {
        var all = new Gathering(players);
        foreach (var member in all.All) member.World.WithSounds().Allow([.. Member.LinkErrors, "まだミッションが完了していない"])
            .With(() => OpenAllStages(all.Server));
        all.Meet(players, stage);
        all.SetOut([.. all.All]);
        foreach (var member in all.All) member.World.With(Rest);
        return all;
    }

    /// <summary>The first host takes the party on, though nobody has done the mission. Ends when those who are named are there.</summary>
    internal static void LeadTo(Gathering all, int field, params Member[] party)
    {
        all[0].World.With(() => Stage.eventManager!.ProcessEventDirectly(Stage.eventManager.BattleEventDataDic![field - 1]
            .First(entry => entry.originalData is MoveBattleFieldEventData), null));
        all.Until(() => party.All(member => member.Ask(() => Stage.currentBattleFieldIndex == field && RaidRehearsal.IsFighting)),
            $"the move to {field}", 60);
        foreach (var member in party) member.World.With(Rest);
    }

    /// <summary>Of the whole stage, also on the fields that are hidden.</summary>
    internal static T First<T>() =>
        Stage.stageInformation.objectInformationDictionary.Values.Select(found => found.ObjectController).OfType<T>().First();

    internal static T Event<T>() =>
        Stage.eventManager!.BattleEventDataDic!.Values.SelectMany(events => events).Select(entry => entry.originalData).OfType<T>().First();

    private static int Shells => ComponentBase.FindObjects<BattleOccurObjectController>().Count(shot => shot.Name.Contains("cannonball"));

    internal static void StopAndEnd() => Time.StartStopTime().Dispose();

    internal static void Rest()
    {
        Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        Own.testMode = true;
    }
}
