using System;
using System.Linq;
using ONYR.Battle.Events;
using ONYR.Data.Code;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Server;
using ONYR.Server.Raids;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Scenes.BigBattleRoom;
using ONYR.UI.Scenes.Matching;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>What goes wrong for one player. Each fault allows its victim's log the errors that belong to it, and no others.</summary>
public sealed record Fault(string Name, Action<FaultyRaid, Partner> Strike)
{
    public static readonly Fault Cut = OfLink("cut", (_, link) => link.Cut());

    /// <summary>Both sides find it out after their limit of silence.</summary>
    public static readonly Fault Silence = OfLink("silence", (_, link) =>
    {
        // A game that never read has been made to wait for ever.
        RealtimeNetwork.Client.Limits = RoomLimits.Usual;
        link.IsStalled = true;
    });

    /// <summary>The game gives the line up at once and dials again while the service still holds its seat.</summary>
    public static readonly Fault SilenceAndRetry = Silence.And(OfLink("retry", (_, _) => RealtimeRoom.Disconnect(), "Disconnected"));

    public static readonly Fault Jitter = new("jitter", (_, victim) => victim.Game.Jitter = 0.5);

    public static readonly Fault Kill = new("kill", (_, victim) => victim.Game.Kill());
    public static readonly Fault Close = new("close", (_, victim) => victim.Game.Close());

    public static readonly Fault Nothing = new("nothing more", (_, _) => { });
    public static readonly Fault GiveUp = new("give up", (_, victim) => victim.GivesUp = true);
    public static readonly Fault Dawdle = new("dawdle", (_, victim) => victim.Dawdles = true);

    /// <summary>Its loading hangs, while its link lives on.</summary>
    public static readonly Fault NeverReady = OfLink("hang", (_, _) => BigBattleScene.Instance!.StopAllRoutines());

    /// <summary>
    /// It hangs so that it doesn't even give up by itself: the host must put it out before the others give up. Nobody could do so with a
    /// host, but one that hangs as badly doesn't answer on its line either. So who has become host meanwhile is gone after a minute.
    /// </summary>
    public static readonly Fault Stubborn = OfLink("hang for good", (_, _) =>
    {
        if (!RealtimeNetwork.IsMasterClient) Director.HaltSetup();
    }).And(new("kill after 130 s", (raid, victim) =>
        raid.After(60, () => raid.After(victim.Game.Ask(() => RealtimeNetwork.IsMasterClient) ? 0 : 70, victim.Game.Kill))));

    public static readonly Fault Retire = InFight("retire", () =>
        Director.StartRoutine(BigBattleContinueManager.Instance.ConnectStageRetireApiRoutine()));

    public static readonly Fault FellBoss = InFight("fell the boss", () => Fighter.Targets().FindAll(Fighter.IsBoss).ForEach(Fell));
    public static readonly Fault FellAll = InFight("fell all", () => Fighter.Targets().ForEach(Fell));

    /// <summary>A guest sends all that only a host may, under the first host's id.</summary>
    public static readonly Fault Forge = new("forged messages", (raid, victim) => victim.Game.World.With(() =>
    {
        if (RealtimeNetwork.IsMasterClient) return;
        RpcMessage[] lies = [new GetGameOverData(true), new GetRetireData(), new GetWinData(1), new GetMissionCompleteData(3),
            new GetLoseData(BattleFinishType.TIMEUP), new GetEnemyDeadData(1, Director.ConditionData!.targetEnemyUniqueIds[0])];
        foreach (var lie in lies)
        {
            var payload = RpcCodec.Of(lie).Write(lie);
            payload[RpcKeyData.SEND_USER_DATA_KEY] = raid.Party[0].Before.User;
            RealtimeNetwork.Client.Send(RpcTarget.OTHERS, lie.GetType().Name, payload);
        }
    }));

    public static readonly Fault Flood = OfLink("flood", (_, _) =>
    {
        for (var i = 0; i < 2 * RoomLimits.Usual.MessagesPerSecond * RoomLimits.Usual.CreditSeconds; i++)
            RpcManager.Send(new GetWaitData());
    });

    public static readonly Fault Garbage =
        OfLink("garbage", (raid, link) => link.Send([.. Enumerable.Range(0, 64).Select(_ => (byte)raid.Chance.Next())]));

    /// <summary>The outbox is made small, or a whole raid would not fill it.</summary>
    public static readonly Fault NeverReads = OfLink("never reads", (raid, link) =>
    {
        raid.All.Server.Rooms.Service.Limits = new() { OutboxBytes = 16 * 1024 };
        RealtimeNetwork.Client.Limits = new() { SilenceSeconds = double.PositiveInfinity };
        link.IsDeaf = true;
    });

    /// <summary>A fifth player asks for the seat that the victim has left.</summary>
    public static readonly Fault Intruder = new("a stranger joins", (raid, _) =>
    {
        var link = raid.All.Server.Rooms.Memory.Dial(int.MaxValue, "stranger");
        link.Send(Packet.Of(Op.Hello, RoomLimits.Version));
        link.Send(Packet.Of(Op.Join, new RealtimeTable(), Raid.NameOf(raid.Number)));
        Assert.DoesNotContain(int.MaxValue, raid.All.Server.Rooms.Service.Present(Raid.NameOf(raid.Number))?.Members ?? []);
        link.Cut();
    });

    public static readonly Fault KillServer = new("the server is killed", (raid, _) =>
    {
        foreach (var one in raid.Party) Allow(one, Member.LinkErrors).IsVictim = true;
        raid.All.RestartServer();
    });

    /// <summary>Everybody says a line at once. A little later all who are left in the room must have all lines, in one order.</summary>
    public static readonly Fault ChatCrosses = new("lines cross", (raid, victim) =>
    {
        var others = raid.Party.Except([victim]).Select(one => one.Game).ToList();
        foreach (var one in raid.Party) one.Game.World.With(() => ChatRealtimeManager.Instance.SendMessage("はい", 1));
        raid.After(1.5, () =>
        {
            // What else has gone wrong may hold the lines up for longer.
            if (raid.Party.Any(one => one != victim && one.IsVictim) || others.Exists(game => game.RoomNumber == 0)) return;
            Assert.Superset(others.Select(game => $"{game.UserId} はい").ToHashSet(), WaitingRoomTests.ChatOf(others[0]).ToHashSet());
            Assert.All(others, game => Assert.Equal(WaitingRoomTests.ChatOf(others[0]), WaitingRoomTests.ChatOf(game)));
        });
    });

    /// <summary>All ask for the next round in one frame. They must meet in one room with one host, who then dissolves it.</summary>
    public static readonly Fault Regroup = new("all regroup", (raid, _) =>
    {
        var stage = raid.Record!.StageId;
        foreach (var one in raid.Party)
            one.Enter(new() { EntryStatus = RoomEntryStatus.REASSEMBLY, StageId = stage, RoomId = raid.Number, RoomIncrementCount = 2 });
        raid.All.UntilAllSee(FaultyRaid.Size, [.. raid.All.All]);
        Assert.Equal((2, 1), (raid.All.RaidOf(raid.Number).Count, raid.All.Server.Rooms.Service.Count.Rooms));
        Assert.Single(raid.All.All, game => game.Ask(() => RealtimeNetwork.IsMasterClient))
            .World.With(() => BigBattleRoomUI.Instance.OnClickBack());
    });

    public static Fault Stall(double seconds) => OfLink($"stall of {seconds:0.0} s", (raid, link) =>
    {
        link.IsStalled = true;
        raid.After(seconds, () => link.IsStalled = false);
    });

    public static Fault Freeze(double seconds) => new($"freeze of {seconds:0.0} s", (raid, victim) =>
    {
        var (world, frozen) = (Allow(victim, Member.LinkErrors).Game.World, raid.All.Worlds.Frozen);
        // One that is frozen already isn't woken sooner.
        if (frozen.Count < FaultyRaid.Size - 1 && frozen.Add(world)) raid.After(seconds, () => frozen.Remove(world));
    });

    /// <summary>
    /// The server runs on the victim's computer, and sleeps with it. Whoever leads the room, nobody can fight then: the clock must stand.
    /// Only a leader that sleeps for a part of that time doesn't notice, leads on as soon as it is awake, and has fought in the rest.
    /// </summary>
    public static Fault FreezeWithServer(double seconds) => Freeze(seconds).And(new("the server too", (raid, victim) =>
    {
        const double Awake = 3;
        foreach (var one in raid.Party) Allow(one, Member.LinkErrors).IsVictim = true;
        var (network, before) = (raid.All.Server.Rooms.Memory, victim.Game.Ask(Time));
        var leader = raid.Party.FirstOrDefault(one => one != victim && Leads(one));
        network.IsAsleep = true;
        raid.After(seconds, () => network.IsAsleep = false);
        raid.After(seconds + Awake, () =>
        {
            if (leader is not null && Leads(leader) && !raid.All.Worlds.Frozen.Contains(leader.Game.World)) return;
            Assert.True(victim.Game.Ask(Time) - before < Awake + Aftermath.ClockTolerance, "The clock has run on in its sleep.");
        });

        static int Time() => BattleTimeManager.Validation() ? BattleTimeManager.Instance.ElapsedTime : 0;
        static bool Leads(Partner one) => one.Game.Ask(() => RealtimeNetwork.IsMasterClient);
    }));

    public static Fault Fall(Partner.FallChoice then = Partner.FallChoice.Wait) => new($"fall and {then}", (_, victim) =>
    {
        victim.WhenFallen = then;
        // Two friends who stand there anyway would help it up sooner than it can pay.
        if (then == Partner.FallChoice.Pay) victim.Game.World.With(Fighter.UseUpRescues);
        victim.Game.World.With(victim.Fighter.Fall);
    });

    /// <summary>The call that tells of its fall fails for good. It falls within its next frame, or another's call might be lost.</summary>
    public static readonly Fault FallUnheard = LoseAll("survival_status", Connection.Lost).And(new("fall unheard", (_, victim) =>
        victim.Game.World.With(() => Director.Invoke(victim.Fighter.Fall, 0))));

    public static Fault LoseAllAnswers(string action) => LoseAll(action, Connection.LostAnswers);
    public static Fault LoseAnswer(string action) => Lose(action, Connection.LostAnswers);
    public static Fault LoseRequest(string action) => Lose(action, Connection.Lost);

    /// <summary>The service as a whole is in the state, for all.</summary>
    public static Fault Service(string state, params string[] errors) => new(state, (raid, _) =>
    {
        foreach (var one in raid.Party) Allow(one, errors).IsVictim = true;
        raid.All.Server.To(state);
    });

    /// <summary>
    /// Another call brings the game a newer token before the lost one is repeated. A game that was killed just now repeats none.
    /// </summary>
    public static void CallInBetween(Partner who) => who.Game.World.With(() =>
    {
        if (CommonUI.Validation()) CommonUI.Instance.StartRoutine(MaintenanceApiClient.GetMaintenanceList());
    });

    public Fault After(double seconds) =>
        new($"{Name} after {seconds} s", (raid, victim) => raid.After(seconds, () => Strike(raid, victim)));

    public Fault And(Fault other) => new($"{Name}, {other.Name}", Strike + other.Strike);

    /// <summary>The server tells callers apart by whose frame is running, so a call made between two frames may be lost instead.</summary>
    private static Fault Lose(string action, Connection how) => new($"{how} {action}", (raid, victim) =>
    {
        foreach (var one in raid.Party) Allow(one, $"アクション名: {action} Message:");
        raid.LoseNext(Allow(victim, "通信状態API"), action, how);
    });

    /// <summary>So often that the player is asked what to do.</summary>
    private static Fault LoseAll(string action, Connection how) => new($"{how} {action}, again and again", (raid, victim) =>
    {
        for (var attempt = 0; attempt < 4; attempt++) Lose(action, how).Strike(raid, victim);
        Allow(victim, $"[ActionName:{action}");
    });

    private static Fault InFight(string name, Action work) => new(name, (_, victim) =>
    {
        if (victim.IsFighting) victim.Game.World.With(work);
    });

    private static Fault OfLink(string name, Action<FaultyRaid, MemoryLink> harm, params string[] errors) => new(name, (raid, victim) =>
    {
        if (Allow(victim, [.. Member.LinkErrors, .. errors]).Game.Link is { } link) victim.Game.World.With(() => harm(raid, link));
    });

    private static Partner Allow(Partner victim, params string[] errors)
    {
        victim.Game.Allow(errors);
        return victim;
    }
}
