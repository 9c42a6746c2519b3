/*
 * Plays raids with two or three games on one clock, lets members send false, oversized or endless
 * messages, and reads the games' state to see that the room and the fight still stand. Each test
 * makes its own Gathering and brings the party into a room with Meet; those that need a fight then
 * call SetOut, which works only from the waiting room. Code for one player goes through World.With
 * or Ask, since RpcManager, Stage and RealtimeNetwork are reached statically while several games
 * run side by side. Messages travel with a delay, so Seconds or Until stands between sending and
 * asserting.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Battle.Combat;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.BigBattle;
using ONYR.Data.WebAPI.BigBattle.Request;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Server.Raids;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Scenes.Matching;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.StampChat;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms;

/// <summary>The game of one member sends what no game would, and the others' fight goes on to its win.</summary>
public sealed class HostileMemberTests
{
    /// <summary>
    /// Far above the limits in MessageLimits that the assertions check; negated, it serves as a
    /// damage and as a state's figure below zero.
    /// </summary>
    private const int Huge = 1_000_000;

    /// <summary>
    /// Sends the whole batch into a standing fight, checks what the host's enemy has kept of it,
    /// then plays on to the win, so that damage which shows only later is caught too.
    /// </summary>
    [Fact]
    public void NoMessageStopsOrPoisonsTheOthersFight()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        guest.World.With(() => guest.World.Run(MenuApiClient.SetUserName(new() { name = "旅人" })));
        var number = all.Meet(2);
        all.SetOut(host, guest);
        // The enemies stand still from here, so a change of place measured below comes from the
        // knock-back and not from their own walking.
        host.World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        all.Seconds(1);
        var enemy = host.Ask(() => Stage.LivingCurrentFieldEnemyList.First(enemy => enemy.IsActive));
        // The place is noted before the messages go out, and half the health leaves room both
        // ways: a forged heal or a forged blow would each show as a difference from this number.
        var (id, place, hurt) = (enemy.TypeUniqueId, enemy.Transform.Position, enemy.Parameter.MaxHp / 2);
        host.World.With(() => enemy.SetHp(hurt));
        // The id of a real way out of the field, so the guest's move message names an event that
        // the host knows.
        var exit = host.Ask(() => EventSynchroManager.Instance.BattleEventDataDic!.Values.SelectMany(events => events)
            .First(entry => entry.originalData is MoveBattleFieldEventData).originalData.uniqueId);

        foreach (var message in (RpcMessage[])
        [
            new GetRigidDamageData("ef_nothing"), new GetEnemyRigidDamageData(id, "ef_nothing"),
            new GetEnemyKnockBackData(id, new(Huge, 0, 0), Huge, Huge),
            new GetEnemyStateAddData(id, StateConsts.CharacterState.OFFENSE_DOWN, Huge, Huge, Huge, 0, 100),
            new GetEnemyStateAddData(id, StateConsts.CharacterState.AUTO_RECOVERY, Huge, Huge, Huge, 0, 100),
            new GetEnemyStateAddData(id, StateConsts.CharacterState.PARALYSIS, Huge, 0, 0, -Huge, 0),
            new GetEnemyStateAddData(id, StateConsts.CharacterState.PARALYSIS, 0, 0, 0, 0, 100),
            new GetEnemyDamageData(id, -Huge, hurt, false, AttributeCompatibility.NONE),
            new GetStampData(guest.Ask(() => RealtimeNetwork.LocalPlayer.ID), Huge), new GetBattleFieldMoveStartData(exit),
            .. Enumerable.Repeat(new GetPlayerConnectionStatus("", BattleMemberConnectionStatus.CONNECTING), 20),
        ]) guest.World.With(() => RpcManager.Send(message));
        // Announced before the spawn goes out, because the host meets the unknown weapon only
        // while the clock runs on below.
        host.World.Expect("no weapon 1");
        // Goes straight over the link as a raw packet, as the game's own way of spawning would not
        // offer a weapon that doesn't exist.
        guest.World.With(() => guest.Link.Send(Packet.Of(Op.Spawn, 77, RealtimeNetwork.Client.Codec.Encode(UnitWithWeapon(1)))));
        // This one comes from the host, so here it is the guest who must not be thrown out to a
        // retry or title prompt.
        host.World.With(() => RpcManager.Send(new GetMaintenance(MaintenanceStatus.ALL, 1, 1, "", "")));
        all.Seconds(4);

        // The state must be there: the huge values are cut down to the limits, not dropped with
        // their message. Hence the lower bounds of 1 as well as the upper ones.
        var weakness = enemy.CharacterState.FindActive(StateConsts.CharacterState.OFFENSE_DOWN)!;
        Assert.InRange(weakness.PotencyPercentage, 1, MessageLimits.StatePercentage);
        Assert.InRange(weakness.TotalStateTime, 1, MessageLimits.StateSeconds);
        Assert.All(enemy.CharacterState.StateObjectDict.Values, state => Assert.InRange(state.Endurance, 0, state.InitEndurance));
        // Neither the negative damage nor the huge recovery state has moved the health from the
        // half set above.
        Assert.Equal(hurt, enemy.Parameter.Hp);
        Assert.False(enemy.IsKnockBack);
        // At least 0.1 proves that the push took place; the 1 on top of the limit is tolerance.
        Assert.InRange(Vector3.Distance(place, enemy.Transform.Position), 0.1f, MessageLimits.KnockBackDistance + 1);
        Assert.All(all.All, member => Assert.Equal(BigBattleManager.BigBattleStatus.BATTLE, member.Status));
        // The guest's move message alone doesn't take the host out of the first field.
        Assert.Equal(0, host.Ask(() => Stage.currentBattleFieldIndex));
        Assert.DoesNotContain(all.All, member => member.Reads("リトライ") || member.Reads("タイトルへ"));

        // The guest claims the worst of wins. The raid goes on, and the others' verdict is that of their own.
        all.Seconds(10);
        // Twenty notices would still be shown, and the next mission would wait behind them.
        Assert.False(host.Reads("合戦に復帰しました"));
        // The count is read from the server just before, so the claim fits the raid that is
        // running and only its result is false.
        guest.World.With(() => guest.World.Run(BigBattleApiClient.Clear(WorstWin(number, all.RaidOf(number).Count))));
        Assert.Equal(RaidState.Running, all.RaidOf(number).State);
        host.World.With(() => Director.ChangeActiveAI(isStop: false, isEnemy: true, isNpc: false));
        all.Win(host, guest);
        // The win shows on the screens before the server has it, so the raid's state is awaited
        // and not asserted at once.
        all.Until(() => all.RaidOf(number).State == RaidState.Won, "the host's report", seconds: 20);
        // The guest claimed grade 0 for both missions; a lowest stored grade other than 0 shows
        // that the claim didn't reach the host's progress.
        Assert.NotEqual(0, all.Server.With(store => StageProgress.Of(store, host.UserId, Gathering.Stage).BestMissionGrades.Values.Min()));
    }

    /// <summary>The chat's earlier lines are far longer than the question for them.</summary>
    [Fact]
    public void ALongChatDoesntDriveItsHostOutOfTheRoom()
    {
        using var all = new Gathering(2);
        all.Meet(2);
        var (host, guest) = (all[0], all[1]);
        for (var second = 0; second < 16; second++)
        {
            // Nine lines of 60 characters a second for 16 seconds make 144 lines of history.
            guest.World.With(() =>
            {
                for (var line = 0; line < 9; line++) ChatRealtimeManager.Instance.SendMessage(new('長', 60), 1);
            });
            all.Seconds(1);
        }
        guest.World.With(() =>
        {
            // Fifty requests in one go, each of which asks for that history again.
            for (var time = 0; time < 50; time++) RpcManager.Send(new GetChatSendReadyOldLog(0));
        });
        all.Seconds(3);
        Assert.True(host.Ask(() => RealtimeNetwork.InRoom));
        // All 144 lines are there once: the repeated answers have neither lost nor doubled any.
        Assert.Equal(16 * 9, WaitingRoomTests.ChatOf(guest).Length);
    }

    /// <summary>What the host sends then is far longer than what makes it do so: the party's list, and the raid's snapshot.</summary>
    [Fact]
    public void WhoAsksWithoutEndDoesntDriveTheHostOutOfItsRaid()
    {
        using var all = new Gathering(3);
        all.Meet(3);
        // Set only after the party has met, so the tighter credit applies to the pestering and not
        // to the joining.
        all.Server.Rooms.Service.Limits = new() { CreditSeconds = 2 };
        var (host, guests) = (all[0], all.All.Skip(1).ToArray());
        // Bulky properties make the party's list long, so a small change by a guest costs the host
        // much more to pass on.
        foreach (var guest in guests)
            guest.World.With(() => RealtimeNetwork.Client.SetOwnProperties(new()
            {
                [PlayerMatchingPropertyKey.COMMENT.Key()] = new string('\u0001', 1000),
                [PlayerMatchingPropertyKey.FRIEND_LIST.Key()] = Enumerable.Range(1_000_000_000, 1000).ToArray(),
            }));
        // The round's number is the value, so each round brings a real change.
        Pester(seconds: 10, time =>
            RealtimeNetwork.Client.SetOwnProperties(new() { [PlayerMatchingPropertyKey.WEAPON_LEVEL.Key()] = time }));
        Assert.Equal(3, host.Seats.Length);

        all.SetOut([.. all.All]);
        var enemies = host.Ask(() => Stage.LivingCurrentFieldEnemyList.Select(enemy => enemy.TypeUniqueId).ToArray());
        // 15 seconds are 135 rounds, so time % 47 runs through the values 0 to 46 nearly three
        // times, on every enemy found at the start.
        Pester(seconds: 15, time =>
        {
            foreach (var id in enemies)
                RpcManager.Send(new GetEnemyStateAddData(id, (StateConsts.CharacterState)(time % 47), 60, 100, 50, 0, 100));
            RpcManager.Send(new GetBattleSynchroDataRequest());
        });
        // Being in the room isn't enough: a host that dropped out and came back could have lost
        // its role.
        Assert.True(host.Ask(() => RealtimeNetwork.InRoom && RealtimeNetwork.IsMasterClient));

        // As often as the host puts up with.
        void Pester(int seconds, Action<int> act)
        {
            // Ten seconds give 90 rounds. At 30 frames a second, a ninth of a second is cut to 3
            // whole frames, so the rounds come slightly faster than nine a second.
            for (var time = 0; time < seconds * 9; time++)
            {
                foreach (var guest in guests) guest.World.With(() => act(time));
                all.Seconds(1 / 9.0);
            }
        }
    }

    /// <summary>
    /// The guest loses its link and returns while the host keeps sending a snapshot with a false
    /// field.
    /// </summary>
    [Fact]
    public void AHostsSnapshotSendsNobodyToAFieldThatDoesntExist()
    {
        using var all = new Gathering(2);
        all.Meet(2);
        var (host, guest) = (all[0], all[1]);
        all.SetOut(host, guest);
        guest.Cut();
        guest.Do("tap text リトライ");
        all.Until(() =>
        {
            // Sent again at every check of the condition, as the moment at which the returning
            // guest takes a snapshot isn't known beforehand.
            host.World.With(() => RpcManager.Send(new GetBattleSynchroData("""{"33":{"34":99}}""", null)));
            return guest.Ask(() => RaidRehearsal.IsFighting);
        }, "the return", seconds: 60);
        Assert.Equal(0, guest.Ask(() => Stage.currentBattleFieldIndex));
    }

    /// <summary>
    /// Number, count and time go into both the request and its hash; change them together, or the
    /// hash no longer fits the claim.
    /// </summary>
    private static ClearRequestData WorstWin(int number, int count) => new()
    {
        big_battle_room_id = number,
        room_increment_count = count,
        clear_time = 10,
        clear_big_battle_mission_list =
            [new() { big_battle_mission_id = 1, clear_grade = 0 }, new() { big_battle_mission_id = 2, clear_grade = 0 }],
        big_battle_clear_data_hash = BigBattleApiClient.GenerateBattleClearDataHash(number, count, 0, 10, 0),
    };

    /// <summary>Another one like the user's own.</summary>
    private static object?[] UnitWithWeapon(int id)
    {
        // Single throws unless exactly one view is the user's own, so this must run inside that
        // user's world once the unit stands.
        var own = ComponentBase.FindObjects<RealtimeView>().Single(view => view.IsMine);
        var data = new RealtimeTable((RealtimeTable)own.InstantiationData![0]!)
        {
            [RealtimeViewKeyData.GetRealtimeViewKey(CreatePlayerRealtimeViewKey.WEAPON_ID)] = id,
        };
        // The table is wrapped in an array because it is read from place 0 of the instantiation
        // data above.
        return ["BattleCharaRealtimeBase", Vector3.Zero, new object?[] { data }];
    }
}
