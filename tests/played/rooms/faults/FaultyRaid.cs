using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.Server.Raids;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// One raid of four whole games, from the making of the room until all have come to rest, with mishaps on the way.
/// The seed gives every game's chance, the order of their frames, the delays of their links, and the blows of their players.
/// </summary>
public sealed class FaultyRaid : IDisposable
{
    public const int Size = 4;

    /// <summary>Seconds after all that a mishap does, maybe in steps: the longest wait for a member, and a fight after it.</summary>
    private const double Patience = 240;

    /// <summary>Seconds after the last mishap for which the party waits for those who are on their way back.</summary>
    private const double WaitForStragglers = 45;

    private readonly Queue<Mishap> mishaps = [];
    private readonly List<(double At, Action Work)> plans = [];
    private readonly List<(Partner Who, string Action, Connection How)> losses = [];
    private readonly List<string> story = [];
    private readonly int stage;
    private double lastMishap, lastPlan;

    /// <param name="isMixed">
    /// Some machines make thirty frames a second, as is usual in raids. The others, or all, make half of that: it halves what a test costs.
    /// </param>
    public FaultyRaid(int seed, int stage = Gathering.Stage, bool isMixed = false)
    {
        (All, Chance, this.stage) = (new(Size, seed, isMixed ? 30 : 15, isMixed), new(seed), stage);
        All.Worlds.Order = new(seed);
        All.Server.ConnectionOf = Lose;
        foreach (var game in All.All)
        {
            game.World.With(Endow);
            // The answer that a raid was called off is a refusal.
            game.Allow("check_join_room");
        }
        Party = [.. All.All.Select(game => new Partner(this, game))];
        Agreement = new(this);
    }

    public Gathering All { get; }
    public Random Chance { get; }

    /// <summary>The first makes the room; the others take their seats, and so follow it as hosts, in this order.</summary>
    public Partner[] Party { get; }

    public Agreement Agreement { get; }

    /// <summary>Seconds since the room was asked for.</summary>
    public double Now { get; private set; }

    /// <summary>The four logs, the players' answers, and what each has heard and seen of the fight, in the order of time.</summary>
    public List<string> Chronicle { get; } = [];

    public int Number { get; private set; }
    public Raid? Record => All.Server.With(store => new RaidBook(store).Find(Number, 1));
    public bool HasEnded => Record?.State > RaidState.Running;
    public int MishapsLeft => mishaps.Count;

    /// <summary>Somebody's call, or its answer, has yet to be lost.</summary>
    public bool OwesLoss => losses.Count > 0;

    public bool LingersInRoom => mishaps.Any(mishap => mishap.When.IsInRoom) && Now < WaitForStragglers;

    /// <summary>
    /// The last blow waits for the mishaps of the fight, and for those who come back from them or are about to pay for it.
    /// </summary>
    public bool SparesBoss => Now - lastMishap < WaitForStragglers && (mishaps.Any(mishap => !mishap.When.IsAtEnd)
        || losses.Exists(loss => loss.Action == "continue")
        || WaitsForAll && Party.Any(one => !one.IsFighting && !one.IsAtRest && !one.Dawdles));

    public bool WaitsForAll { get; set; } = true;

    /// <summary>Nobody strikes, so that all that is on its way arrives, and the members can be compared.</summary>
    public bool IsTruce => Now % 12 > 8;

    /// <summary>What has happened, and what each player has before them.</summary>
    public override string ToString() =>
        string.Join('\n', [.. story, $"At {Now:0.0} s the raid is {Record?.State}.", .. Party.Select(one => $"{one}")]);

    public void Play(IEnumerable<Mishap> inOrder)
    {
        foreach (var mishap in inOrder) mishaps.Enqueue(mishap);
        while (!Party[0].HasEntered || !Party.All(one => one.IsAtRest) || IsNext(out _))
        {
            if (Now - Math.Max(lastMishap, lastPlan) > Patience) throw new TimeoutException("Somebody has no way on.");
            while (IsNext(out var due)) Strike(mishaps.Dequeue(), due);
            Gather();
            All.Worlds.Frames();
            Now += 1.0 / All.FrameRate;
            foreach (var plan in plans.FindAll(plan => plan.At <= Now))
            {
                plans.Remove(plan);
                plan.Work();
                lastPlan = Now;
            }
            foreach (var one in Party) one.Act();
            Agreement.Look();
        }
    }

    public void Note(Partner who, string text) => Chronicle.Add($"{Now,6:0.00} {Array.IndexOf(Party, who)} {text}");

    /// <summary>Gives the running game's player the rank for every stage, and coins for a few continues.</summary>
    private void Endow()
    {
        Raids.RaidGame.OpenAllStages(All.Server);
        var status = UserData.Player.Status!;
        status.coin_data = All.Server.With(store =>
        {
            var kept = store.Find<UserPlayerStatus>(status.user_id)!;
            kept.coin_data = new() { free = 200 };
            store.Save(kept, status.user_id);
            return kept.coin_data;
        });
    }

    public void After(double seconds, Action work) => plans.Add((Now + seconds, work));

    public void Strike(Mishap mishap, params Partner[] victims)
    {
        lastMishap = Now;
        foreach (var victim in victims)
        {
            story.Add($"{Now:0.0} s, player {Array.IndexOf(Party, victim)} ({victim.Game.Status}), {mishap.When.Name}: {mishap.What.Name}");
            Note(victim, "meets " + mishap.What.Name);
            victim.IsVictim = true;
            // The room may be gone with its maker when a guest asks for it, also for the second time.
            if (victim == Party[0])
                foreach (var one in Party) one.Game.Allow("NoSuchRoom", "ルーム参加失敗");
            mishap.What.Strike(this, victim);
        }
    }

    /// <summary>Who isn't in the room when its host gets ready may be turned away, for the others are setting out.</summary>
    public void NoteReady(Partner who)
    {
        if (who != Party[0]) return;
        foreach (var late in Party.Where(one => one.Game.RoomNumber == 0)) late.Game.Allow(Member.LinkErrors);
    }

    /// <summary>The player's next call of this action gets that connection.</summary>
    public void LoseNext(Partner who, string action, Connection how)
    {
        lock (losses) losses.Add((who, action, how));
    }

    private Connection? Lose(string path)
    {
        lock (losses)
        {
            var index = losses.FindIndex(loss => loss.Who.Game.World == All.Worlds.Turn && path.EndsWith("/" + loss.Action));
            if (index < 0) return null;
            var (who, _, how) = losses[index];
            losses.RemoveAt(index);
            After(0, () => Fault.CallInBetween(who));
            return how;
        }
    }

    private bool IsNext(out Partner[] victims)
    {
        victims = !mishaps.TryPeek(out var next) ? [] : [.. next.Who.Select(place => Party[place])];
        return victims.Length > 0 && victims.All(victim => victim.Game.Ask(() => next!.When.HasCome(this, victim)));
    }

    private void Gather()
    {
        var (host, next) = (Party[0], Array.FindIndex(Party, one => !one.HasEntered));
        if (Number == 0) Number = host.Game.RoomNumber;
        if (next == 0) host.Enter(new() { EntryStatus = RoomEntryStatus.CREATE, StageId = stage });
        else if (next > 0 && host.Game.IsIn(SceneType.BIG_BATTLE_ROOM_SCENE) && Party[next].IsAtRest
            && Party[next].Game.IsIn(SceneType.MYROOM_SCENE)
            && (Party[next - 1].Game.RoomNumber != 0 || Party[next - 1].IsVictim))
            Party[next].Enter(new() { EntryStatus = RoomEntryStatus.PASSWORD, RoomId = Number });
    }

    public void Dispose() => All.Dispose();
}
