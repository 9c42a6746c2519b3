using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Raids;
using ONYR.Testing;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms;

/// <summary>
/// Several whole games at their homes and one server, stepped in turn on one clock.
/// Their links take up to 150 ms each way; the seed gives the delays and all other chance.
/// </summary>
public sealed class Gathering : IDisposable
{
    public const int Stage = Raids.RaidGame.BurningStreet;

    /// <summary>Friends leave their server on for weeks.</summary>
    private static readonly TimeSpan serverAge = TimeSpan.FromDays(30);

    private static readonly DateTimeOffset usualMorning = new SteppedTime().GetUtcNow();

    private readonly string folder = Directory.CreateTempSubdirectory("onyr-rooms-").FullName;
    private readonly List<Member> members = [];
    private readonly ConcurrentQueue<string> serverErrors = [];
    private readonly int seed;

    /// <param name="isMixed">Some play at only half the frame rate.</param>
    public Gathering(int players, int seed = 1, int frameRate = 30, bool isMixed = false)
    {
        (this.seed, Worlds, Chance, FrameRate) =
            (seed, new(seed) { Time = new(usualMorning - serverAge) }, new(seed), frameRate);
        Server = StartServer(port: 0);
        Worlds.Time.Advance(serverAge);
        var machines = new Random(seed);
        for (var i = 0; i < players; i++) members.Add(new(this, Path.Combine(folder, $"player{i}"), isMixed && machines.Next(3) > 0 ? 2 : 1));
        for (var i = 0; i < players; i++) members[i].ComeHome(i);
    }

    public SeveralWorlds Worlds { get; }
    public GameServer Server { get; private set; }
    public int FrameRate { get; }
    public Random Chance { get; }
    public IReadOnlyList<Member> All => members;
    public Member this[int index] => members[index];

    /// <summary>The server dies with its rooms, and comes back at its address with what it has stored.</summary>
    public void RestartServer()
    {
        Server.Dispose();
        Server = StartServer(new Uri(Server.Address).Port);
    }

    private GameServer StartServer(int port)
    {
        var server = GameServer.Start(Path.Combine(folder, "server"), Repository.Path("artifacts/content/served"), port, Note, Worlds.Time);
        return server.With(_ =>
        {
            RandomRange.Seed(seed);
            return server;
        });

        void Note(LogMessage message)
        {
            if (message.Level == LogLevel.Error) serverErrors.Enqueue($"{message.Text}\n{message.Stack}");
        }
    }

    public Raid RaidOf(int number) => Server.With(store => new RaidBook(store).Latest(number))!;

    /// <summary>The first makes a room, and the others up to the count join it by its number, which is returned.</summary>
    public int Meet(int count, int stage = Stage)
    {
        var number = members[0].CreateRoom(stage);
        foreach (var guest in members.Take(count).Skip(1))
            guest.Enter(new() { EntryStatus = Network.Realtime.RoomEntryStatus.PASSWORD, RoomId = number });
        UntilAllSee(count, [.. members.Take(count)]);
        return number;
    }

    /// <summary>Until each of them is in the waiting room, with so many seats taken.</summary>
    public void UntilAllSee(int seats, params Member[] who) =>
        Until(() => who.All(member => member.Seats.Length == seats && member.CanTouch("object OpenChat")), $"{seats} seats", seconds: 40);

    /// <summary>All get ready, the host last. Ends when each of them is in control of the fight.</summary>
    public void SetOut(params Member[] party)
    {
        foreach (var member in party.Skip(1).Append(party[0])) member.Do("tap text 準備完了");
        if (party.Length < 4) party[0].Do("until text 出陣確認", "tap object Two");
        Until(() => party.All(member => member.Ask(() => RaidRehearsal.IsFighting)), "the start of the raid", seconds: 90);
    }

    /// <summary>From now on the scripted player fights for each of them.</summary>
    public void Fight(params Member[] party) => Array.ForEach(party, member => member.World.With(() => ScriptedPlayer.Start()));

    /// <summary>They fight until all know of the win.</summary>
    public void Win(params Member[] party)
    {
        Fight(party);
        Until(() => party.All(member => member.Status == BigBattleStatus.WIN), "the win", seconds: 400);
    }

    /// <summary>A failure tells the seed and what each player can read.</summary>
    public void Until(Func<bool> condition, string what, float seconds)
    {
        try { Worlds.Until(condition, what, seconds); }
        catch (TimeoutException e)
        {
            var screens = string.Join('\n', members.Select(member => $"{member.Status} {member.Screen}"));
            throw new TimeoutException($"Seed {seed}: {what}\n{screens}", e);
        }
    }

    public void Seconds(double seconds) => Worlds.Frames((int)(seconds * FrameRate));

    public void Dispose()
    {
        try { Worlds.Dispose(); }
        finally
        {
            Server.Dispose();
            Directory.Delete(folder, recursive: true);
        }
        if (!serverErrors.IsEmpty) throw new InvalidOperationException("The server failed:\n" + string.Join('\n', serverErrors));
    }
}
