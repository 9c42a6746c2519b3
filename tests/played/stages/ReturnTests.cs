/*
 * Plays whole raids with several clients on one test server and checks that a client which was cut
 * off, restarted or late ends up agreeing with the rest. SetOut brings the party into a stage with
 * its enemies at rest, and all[0] leads it at first. World.With and Ask act inside one client's
 * game, Seconds and Until let time pass for the whole gathering, and the assertions then compare
 * clients. Shortcuts such as Stage, Own, Time and First mean the client whose world is entered, so
 * they belong inside With or Ask. After Cut the way back is the リトライ button, after Restart it is
 * 復帰する.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Battle.Combat;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Battle.Stage;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Tests.Rooms;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.Tests.Stages.SharedStageTests;

namespace ONYR.Tests.Stages;

/// <summary>What somebody finds who has been away from a raid, and what it must not bring.</summary>
public sealed class ReturnTests
{
    /// <summary>
    /// Looked up anew at each use, so the same word gives the host's clock inside host.Ask and the
    /// guest's inside guest.Ask.
    /// </summary>
    private static BattleTimeManager Time => BattleTimeManager.Instance;
    private static BigCannonGimmickController Mortar => ComponentBase.FindObject<BigCannonGimmickController>()!;

    [Fact]
    public void ABoxThatAPlayerOpenedUnheardOpensForTheOthersOnTheReturn()
    {
        using var all = SetOut(2, Gatekeeper);
        // The same box twice, since each client has a controller of its own. The change below is
        // made on one and looked for on the other.
        var (here, there) = (all[1].Ask(First<GrantGimmickController>), all[0].Ask(First<GrantGimmickController>));
        ((GrantGimmickData)here.objectBaseData!).consumableDropItemDataList.Clear();
        all[1].World.With(() => here.ChangeState(GrantGimmickController.State.OPEN));
        all.Seconds(3);
        Assert.Equal((true, false), (here.IsOpened, there.IsOpened));
        // The restored status still says CLOSE, as the others see it. The client that has the box
        // open must not close it, but pass its own state on.
        all[1].World.With(() => here.Restore(new() { gimmickStatus = (int)GrantGimmickController.State.CLOSE }));
        all.Seconds(1);
        Assert.Equal((true, true), (here.IsOpened, there.IsOpened));
    }

    [Fact]
    public void ABoxThatAPlayerOpensAsThePartyGoesOnGivesEverybodyWhatItHolds()
    {
        using var all = SetOut(3, Procession);
        all[1].World.With(() =>
        {
            // The blow is built by hand and given straight to the box's receiver, so the test
            // needs no walking or aiming.
            var hit = all[1].World.Make<BattleHitSender>();
            hit.CharaController = Own;
            First<GrantGimmickController>().HitReceiver!.OnHit!(hit);
        });
        // No time passes between the blow and the move, so the opening and the change of field
        // overlap for all three.
        LeadTo(all, 1, [.. all.All]);
        // Exactly one id for each member: none would mean that the drop was missed, two that it
        // was counted twice.
        Assert.All(all.All, member => Assert.Single(member.Ask(() => Stage.ItemDroppedObjectUniqueIdList)));
    }

    [Fact]
    public void AGunThatAPlayerBrokeUnheardBreaksForTheOthersOnTheReturn()
    {
        using var all = SetOut(2, Gatekeeper);
        var (here, there) = (all[1].Ask(First<ActionGimmickController>), all[0].Ask(First<ActionGimmickController>));
        // Damage of just the remaining Hp brings the gun to 0, and for now only in this client's
        // world.
        all[1].World.With(() => here.ReceiveDamage(here.Parameter.Hp));
        all.Seconds(1);
        Assert.Equal((true, false), (here.IsDestroyed, there.IsDestroyed));
        // Taken where the gun still stands, so it is an outdated word that the restore must not
        // let win over the broken gun.
        var seen = all[0].Ask(there.GetSyncData);
        all[1].World.With(() => here.Restore(seen));
        all.Seconds(1);
        Assert.Equal((true, true, 0, 0), (here.IsDestroyed, there.IsDestroyed, here.Parameter.Hp, there.Parameter.Hp));
    }

    [Fact]
    public void ASecondFormThatAHostSawUnheardComesForTheOthersOnTheReturn()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);
        // LeadTo finds a move among the events of field - 1, so the party reaches field 2 only by
        // way of field 1: events 0 lead to 1, events 1 lead to 2.
        for (var field = 1; field <= 2; field++) LeadTo(all, field, host, guest);
        var change = host.Ask(Event<TransformDrennEventData>);
        host.World.With(() => Fell(Stage.EnemyDictionary[change.uniqueIdOfEnemy]));
        // Stalled before any time passes after the fall, so that the host goes on to the second
        // form while the guest learns nothing of it.
        host.Link.IsStalled = true;
        all.Until(() => host.Ask(HasSecondForm), "the second form", 20);
        host.Cut();
        Assert.False(guest.Ask(HasSecondForm));
        host.Do("tap text リトライ");
        all.Until(() => guest.Ask(HasSecondForm), "the second form for the other", 60);
        Assert.True(host.Ask(HasSecondForm));
        // Equal counts show that neither client has kept an enemy which the change took from the
        // other.
        Assert.Equal(guest.Ask(() => Stage.LivingEnemyList.Count), host.Ask(() => Stage.LivingEnemyList.Count));

        // The form counts only once the game's clock runs again, not while the scene holds it at
        // 0.
        bool HasSecondForm() => Clock.Scale > 0 && Stage.EnemyDictionary[change.uniqueIdOfDrenn].IsActive;
    }

    [Fact]
    public void WhoReturnsFindsBoxesEnemiesTheMortarAndTheBosssRoomAsTheOthersDo()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);

        // A box without anything in it is opened by a guest, and an event sends enemies away before their time.
        Both(() =>
        {
            var box = (GrantGimmickData)First<GrantGimmickController>().objectBaseData!;
            box.consumableDropItemDataList.Clear();
            box.dropItemProbabilityData.Clear();
        });
        guest.World.With(() => Own.Transform.Position = First<GrantGimmickController>().Transform.Position + new Vector3(0, 0, -2));
        all.Seconds(1);
        guest.Do("tap 0 0");
        host.World.With(() => Stage.eventManager!.ProcessEventDirectly(Event<RetreatEventData>().uniqueId));
        all.Seconds(3);
        // The same question before and after the return: they agree here already, so a difference
        // below can only come from the return.
        Agree(() => (First<GrantGimmickController>().IsOpened, Stage.LivingCurrentFieldEnemyList.Count));
        Return();
        Agree(() => (First<GrantGimmickController>().IsOpened, Stage.LivingCurrentFieldEnemyList.Count));

        LeadTo(all, 1, host, guest);
        Roar();
        // Every five seconds the server gets a snapshot, which a return starts from.
        all.Seconds(6);
        Return();
        Agree(() => Mortar.NowBigCannonState);
        // A restored state could look right and still be stuck, so one more roar must move the
        // mortar on alike for both.
        Roar();
        Agree(() => Mortar.NowBigCannonState);

        LeadTo(all, 2, host, guest);
        var change = host.Ask(Event<TransformDrennEventData>);
        host.World.With(() => Fell(Stage.EnemyDictionary[change.uniqueIdOfEnemy]));
        all.Until(() => guest.Ask(() => First<BossRoomGimmickController>().State) == BossRoomGimmickController.BossRoomState.AFTER,
            "the second form", 40);
        Both(() =>
        {
            // With isSync off no client tells the other of these drops, so both enter them for
            // themselves, each from its own copy of the stage's last box.
            var prize = Stage.stageInformation.objectInformationDictionary.Values
                .Select(one => one.objectDataBase).OfType<GrantGimmickData>().Last();
            foreach (var drop in prize.dropItemProbabilityData)
                BigBattleDropItemManager.Instance.ProcessDropItemProbabilityData(drop, default, 0, isSync: false);
        });
        all.Seconds(6);
        Return();
        Agree(() => First<BossRoomGimmickController>().State);
        // Sorted, because only the set of ids matters and not the order in which a client came to
        // know them.
        Agree(() => string.Join(' ', BigBattleDropItemManager.Instance.GetDropItemObjectIds().Order()));
        // An enemy of whose fall nobody has told has dropped all the same.
        guest.World.With(() =>
        {
            var planned = UserData.BigBattleStartData!.dropData!.Where(plan => plan.drop_flag).Select(plan => plan.drop_item_object_id);
            // It must be alive still and have a planned drop, so that its id can be expected once
            // its Hp is set to 0.
            var enemy = Stage.AllEnemyList.First(enemy => !enemy.IsDead && planned.Contains(enemy.TypeUniqueId));
            enemy.SetHp(0);
            // Restored from null, so no list handed over names the enemy. Its id has to follow
            // from the plan and from its Hp of 0.
            BigBattleDropItemManager.Instance.Restore(null);
            Assert.Contains(enemy.TypeUniqueId, BigBattleDropItemManager.Instance.GetDropItemObjectIds());
        });

        void Both(Action act) => Array.ForEach([host, guest], member => member.World.With(act));
        void Agree<T>(Func<T> question) => Assert.Equal(host.Ask(question), guest.Ask(question));
        void Roar()
        {
            Both(() => Stage.eventManager!.ProcessEventDirectCall(1, 1));
            all.Seconds(1);
        }
        void Return()
        {
            guest.Restart();
            guest.Do("tap text 復帰する");
            all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
            // Enemies and the player are put to rest again, as after each move in LeadTo, so that
            // no fight disturbs the next comparison.
            guest.World.With(Rest);
        }
    }

    [Fact]
    public void WhoReturnsLeavesTheLeadToWhoFights_AlsoWhenTheFirstToTakeItHasGone()
    {
        using var all = SetOut(3, Procession);
        var (host, heir, guest) = (all[0], all[1], all[2]);
        // Who has slept with the server waits until the host is awake, too, and hears the former one meanwhile.
        host.World.With(() => RealtimeNetwork.Client.Limits = new() { SilenceSeconds = double.PositiveInfinity });
        all.Worlds.Frozen.UnionWith([heir.World, guest.World]);
        all.Server.Rooms.Memory.IsAsleep = true;
        all.Seconds(12);
        // The lead goes to a client that is still frozen, so once the server and the guest wake,
        // nobody who leads can answer.
        HandOver(host, heir);
        all.Server.Rooms.Memory.IsAsleep = false;
        all.Worlds.Frozen.Remove(guest.World);
        var second = guest.Ask(() => BattleTimeManager.Instance.ElapsedTime);
        all.Seconds(2);
        host.World.With(() => RpcManager.Send(new GetWaitData()));
        all.Seconds(2);
        // Exactly equal: four seconds have passed, with the former host's message in the middle,
        // and neither may move the guest's clock.
        Assert.Equal(second, guest.Ask(() => BattleTimeManager.Instance.ElapsedTime));
        all.Worlds.Frozen.Clear();
        all.Seconds(3);
        // The heir is awake now and the clock runs again. From 100 it must show 101 to 104 after
        // these three seconds.
        Assert.InRange(guest.Ask(() => BattleTimeManager.Instance.ElapsedTime), second + 1, second + 4);
        HandOver(heir, host);

        // The server has a snapshot by then.
        all.Seconds(6);
        guest.Restart();
        guest.Do("tap text 復帰する");
        all.Until(() => guest.Ask(() => BigBattleDataSynchroManager.IsAway), "the set-up", 30);
        // The heir has an old word of a wall. Who takes the lead tells how it is.
        foreach (var (member, state) in new[] { (host, WallGimmickState.Activation), (heir, WallGimmickState.Halt) })
            member.World.With(() =>
            {
                var record = (WallGimmickData)First<WallGimmickController>().objectBaseData!;
                record.appearanceTime = record.disappearanceTime = 0;
                First<WallGimmickController>().ChangeState(state);
            });
        // The guest gets the lead in the middle of its set-up and must give it back by itself,
        // here to the host.
        Lead();
        all.Until(() => Leads(host), "the return of the lead", 3);
        all.Seconds(0.5);
        Assert.Equal(WallGimmickState.Activation, heir.Ask(() => First<WallGimmickController>().NowWallGimmickState));
        // The guest must still be loading, or the return of the lead would say nothing about a
        // client that is away.
        Assert.True(guest.Ask(() => BigBattleDataSynchroManager.IsAway));

        // The same once more, but now the host goes at once, so the lead has to end with the heir.
        Lead();
        host.Cut();
        all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        Assert.True(Leads(heir));

        void Lead()
        {
            HandOver(host, guest);
            all.Until(() => Leads(guest), "the guest's lead", 3);
        }
        static bool Leads(Member member) => member.Ask(() => RealtimeNetwork.IsMasterClient);
        static void HandOver(Member from, Member to)
        {
            // The ID is read in the receiver's world and then looked up in the giver's own player
            // list, because each client has its own player objects.
            var next = to.Ask(() => RealtimeNetwork.LocalPlayer.ID);
            from.World.With(() => RealtimeNetwork.Client.SetMasterClient(RealtimeNetwork.PlayerList.First(one => one.ID == next)));
        }
    }

    /// <summary>
    /// With false the guest comes back to a room that the host has left ten seconds before; with
    /// true it is already in the room, but still loading, when the host goes.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoReturnsAloneGoesOnWhereTheLastHasLeft(bool stillMeetsIt)
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);
        // Cut off before the move, so the guest can know of field 1 only from what the room has
        // kept or told it.
        guest.Cut();
        LeadTo(all, 1, host);
        all.Seconds(15);
        if (stillMeetsIt)
        {
            guest.Do("tap text リトライ");
            all.Until(() => guest.Ask(() => RealtimeNetwork.InRoom), "the room", 20);
            // It loads for long enough to hear a snapshot before it can ask for one.
            var unit = guest.Ask(() => Stage.StageLoading.PlayerMultiLoader.AddCreateOrder(int.MaxValue));
            all.Seconds(6);
            // The order added above holds the loading up until it is removed here, after the six
            // seconds in which a snapshot has come.
            guest.World.With(() => Stage.StageLoading.PlayerMultiLoader.RemoveCreateOrder(unit));
        }
        var second = host.Ask(() => Time.ElapsedTime);
        host.Kill();
        all.Seconds(10);
        if (!stillMeetsIt) guest.Do("tap text リトライ");
        all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        Assert.Equal(1, guest.Ask(() => Stage.currentBattleFieldIndex));
        // From 100, a guest that comes later may show 99 to 103. One that was in the room may show
        // up to 112, as the ten seconds after the host's end can count for it.
        Assert.InRange(guest.Ask(() => Time.ElapsedTime), second - 1, second + (stillMeetsIt ? 12 : 3));
    }

    [Fact]
    public void ThePauseBetweenTwoMissionsCostsNoTime_WhoeverWasAwayInItOrLeaves()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);
        all.Until(() => host.Ask(() =>
        {
            // Repeated at each look until the mission is complete, so enemies that become active
            // later fall, too. FindAll makes a list of its own, which stays whole while the living
            // ones change.
            Stage.LivingCurrentFieldEnemyList.FindAll(enemy => enemy.IsActive).ForEach(Fell);
            return MissionManager.Instance.CurrWaveBattleMissionData.IsComplete;
        }), "the mission's end", 20);
        var second = host.Ask(() => Time.ElapsedTime);
        // A guest may reach the field only when the mission there is over.
        ComeToTheField();
        all.Seconds(20);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime), second - 1, second + 1);
        guest.Cut();
        all.Seconds(20);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime), second - 1, second + 1);
        guest.Do("tap text リトライ");
        all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        all.Seconds(3);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime), second - 1, second + 1);
        // The finished mission's call to defeat somebody must not be on the screen again after the
        // return.
        Assert.False(guest.Reads("を倒せ"), guest.Screen);

        host.Link.Cut();
        all.Until(() => guest.Ask(() => BattleTimeManager.IsMaster), "a new host", 20);
        // By then it may even be the host, and its own start of the battle may be still to come.
        ComeToTheField();
        all.Seconds(10);
        guest.World.With(() =>
        {
            // Sets the status back and runs the start of the battle once more, which plays the
            // late start on a client that already leads.
            BigBattleManager.Instance.ChangeBigBattleStatus(BigBattleManager.BigBattleStatus.SETUP);
            BigBattleManager.Instance.StartRoutine(BigBattleManager.Instance.StartBattle());
        });
        all.Seconds(10);
        // This is the place of the exit, from which a leading player takes the party to the next
        // field.
        guest.World.With(() => Own.Transform.Position = new(0, 0, 17));
        all.Until(() => guest.Ask(() => MissionManager.Instance.CurrWaveBattleMissionData is { IsStart: true, IsComplete: false }),
            "the next mission", 40);
        // Only a moment after the start does the clock look at the room's time again.
        all.Seconds(3);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime), second, second + 6);

        void ComeToTheField() => guest.World.With(() =>
        {
            // The entry place of the field that it is on already: this plays an arrival without
            // changing the index.
            var place = Stage.stageInformation.GetPlayerSetPositionGroupIndex(Stage.currentBattleFieldIndex);
            BigBattleManager.Instance.StartRoutine(BigBattleManager.Instance.ChangeBattleField(place));
        });
    }

    [Fact]
    public void WhoMeetsTheBossAfterTheOthersKeepsTheirTime()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);
        for (var field = 1; field <= 2; field++) LeadTo(all, field, host, guest);
        all.Seconds(1);
        // Only the guest plays the entrance, so the host's word that the stop has ended reaches it
        // in the middle of its own.
        guest.World.With(() => BossAppearManager.Instance.PlayProduction(Event<BossAppearEventData>()));
        all.Seconds(1);
        host.World.With(() => Time.SendEndStopTimeData());
        all.Until(() => guest.Ask(() => !BossAppearManager.Instance.IsWaitProduction), "the end of the boss's entrance", 10);
        // A stop of its own, begun after the host's has ended, must not leave the guest's clock
        // standing.
        guest.World.With(StopAndEnd);
        all.Seconds(5);
        Assert.InRange(guest.Ask(() => Time.ElapsedTime) - host.Ask(() => Time.ElapsedTime), -1, 1);
    }

    [Fact]
    public void WhoGivesTheLinkUpKeepsTheSecondThatItHadSeen()
    {
        using var all = SetOut(1, Gatekeeper);
        var stop = all[0].Ask(() => Time.StartStopTime());
        all.Seconds(5);
        all[0].World.With(stop.Dispose);
        var second = all[0].Ask(() => Time.ElapsedTime);
        all[0].World.With(() => RealtimeRoom.Disconnect());
        all.Seconds(1);
        // A second has gone by since the link was given up, yet the clock must show the very
        // number it had before.
        Assert.Equal(second, all[0].Ask(() => Time.ElapsedTime));
    }

    [Fact]
    public void WhoLosesTheLinkWhileBlindedSeesAgainAfterTheReturn()
    {
        using var all = SetOut(1, LastNight);
        all[0].World.With(() => Own.CharacterState.AddState(
            new() { StateType = StateConsts.CharacterState.DARKNESS, TotalStateTime = 3, AdditionalProbability = 100 }, isSyncData: true));
        all.Until(IsDark, "the darkness", 1);
        // Cut within the three seconds of the state, while the screen is still dark.
        all[0].Cut();
        all[0].Do("tap text リトライ");
        all.Until(() => all[0].Ask(() => RaidRehearsal.IsFighting) && !IsDark(), "the light", 20);

        // Asks for the picture over the screen and not for the character's state, so a veil left
        // behind after the return is noticed.
        bool IsDark() => all[0].Ask(() => DarknessScreenEffectManager.Instance.SpriteTween.SceneObject.ActiveSelf);
    }

    [Fact]
    public void AnOpenMenuKeepsNobodyFromTheWayBack()
    {
        using var all = SetOut(1, Gatekeeper);
        // The menu is left open on purpose of the test: リトライ must be reachable and lead back in
        // spite of it.
        all[0].Do("tap object Menu", "reach text 撤退する");
        all[0].Cut();
        all[0].Do("tap text リトライ");
        all.Until(() => all[0].Ask(() => RaidRehearsal.IsFighting), "the return", 20);
    }

    [Fact]
    public void ThePartysRecoveryRaisesWhomItFindsDown_AndComesOnlyOnce()
    {
        using var all = SetOut(2, Gatekeeper);
        var (host, guest) = (all[0], all[1]);
        LeadTo(all, 1, host, guest);
        // All the Hp at once, so the guest goes down and gets the offer to continue.
        Hurt(() => Own.Parameter.Hp);
        all.Until(() => guest.CanTouch("text 撤退する"), "the offer", 20);
        LeadTo(all, 2, host, guest);
        all.Seconds(3);
        // The move to the next field must have done both: raised the guest and closed the window
        // that offered to continue.
        Assert.Equal((false, false), guest.Ask(() => (Own.IsDead, NavigationHelper.FindWindow<BigBattleContinueWindow>().Exists())));
        var place = guest.Ask(() => Own.Transform.Position);
        guest.Do("drag 0 0 to 0 300");
        // Being alive is not enough; the guest must also obey a drag and get more than one unit
        // away.
        Assert.True(guest.Ask(() => Vector3.Distance(Own.Transform.Position, place)) > 1, guest.Screen);

        // Leaves exactly 10: with 500 Hp the damage is 490. The number is looked for again after
        // the return.
        Hurt(() => Own.Parameter.Hp - 10);
        // The next snapshot has it.
        all.Seconds(6);
        guest.Cut();
        var second = guest.Ask(() => Time.ElapsedTime);
        all.Seconds(2);
        host.World.With(() => RpcManager.Send(new GetWaitData()));
        all.Seconds(2);
        Assert.Equal(second, guest.Ask(() => Time.ElapsedTime));
        guest.Do("tap text リトライ");
        all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        all.Seconds(2);
        // Still 10, so the return has neither granted the recovery a second time nor filled the Hp
        // up.
        Assert.Equal(10, guest.Ask(() => Own.Parameter.Hp));

        // Takes a function, because the Hp must be read in the guest's world at the moment of the
        // blow.
        void Hurt(Func<int> damage) => guest.World.With(() =>
        {
            // Rest has switched this on after the last move, so it is switched off before each
            // blow.
            Own.testMode = false;
            Own.DamageAction(new() { value = damage() }, 0, null);
        });
    }
}
