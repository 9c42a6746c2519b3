/*
 * Sets up a raid for the tests: a server on a temporary folder, a headless world for each member,
 * and a network in memory that joins them to one room. The constructor makes the players, connects
 * them one after another, marks the raid as running and starts the battle for each. The tests then
 * call controllers through Call and its short forms, change records through Change and SetStatus,
 * and move the clock or cut connections. The worlds and the server share one clock, so Wait moves
 * time for both.
 */
using System;
using System.IO;
using System.Linq;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.BigBattle;
using ONYR.Data.WebAPI.BigBattle.Request;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.Server.Controllers;
using ONYR.Server.Protocol;
using ONYR.Server.Raids;
using ONYR.Testing;

namespace ONYR.Tests.Raids;

/// <summary>
/// Players in a room whose raid has run for five minutes, the first of them its host, and one more player who is a stranger to it.
/// </summary>
internal sealed class RaidParty : IDisposable
{
    public const int Stage = 10010110, Number = 12345, Count = 1;

    private readonly string folder = Directory.CreateTempSubdirectory("onyr-raid-").FullName;
    private readonly SeveralWorlds worlds = new();
    /// <summary>
    /// One world for each member, in the order of Ids. The stranger has none, so Disconnect takes
    /// only numbers below the party's size.
    /// </summary>
    private readonly HeadlessWorld[] games;
    private readonly ONYR.Rooms.MemoryNetwork network;

    /// <param name="size">How many players take part.</param>
    /// <param name="evening">They set out on such a day at eight in the evening; without it in the morning.</param>
    public RaidParty(int size, DayOfWeek? evening = null)
    {
        // Steps by the hour until both day and hour fit: from Monday at nine to Tuesday evening
        // takes 35 steps. Without an evening the pattern does not match and the clock stays as it
        // is. This comes before the server starts, so the server never sees the jump.
        while (evening is { } day && worlds.Time.GetLocalNow() is var now && (now.DayOfWeek != day || now.Hour != 20))
            worlds.Time.Advance(TimeSpan.FromHours(1));
        Server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), time: worlds.Time);
        // One more than the size; the last one is the stranger.
        Ids = Server.With(store => Enumerable.Range(0, size + 1).Select(_ => (int)NewPlayer.Create(store).Id).ToArray());
        network = Server.With(_ => World.State<RoomHost>().Memory);
        var room = Server.With(store => new RaidBook(store).Begin(Number, Stage, Ids[0]).RoomName);
        games = [.. Ids[..size].Select(_ => worlds.Add())];
        // Zip ends with the shorter list, so the stranger is not connected.
        foreach (var (game, id) in games.Zip(Ids))
        {
            // Each step needs the one before it to have gone through, hence a Settle after each.
            // The host comes first in Ids, so the room exists by the time the others join.
            game.With(() => RealtimeNetwork.Client.Connect(() => network.Dial(id, "")));
            Settle();
            game.With(() => id == Ids[0] ? RealtimeRoom.CreateRoom(room, 4, true, true, true, null, null) : RealtimeRoom.JoinRoom(room));
            Settle();
        }
        // The raid counts as begun five minutes ago without the clock being moved. Only the
        // members are entered, not the stranger.
        Change(raid => (raid.State, raid.StartedAt, raid.Members) =
            (RaidState.Running, Clock.UtcNow.AddMinutes(-5), [.. Ids[..size].Select(id => new RaidMember { User = id })]));
        for (var who = 0; who < size; who++)
            Menu(who, menu => menu.StartBigBattle(new() { big_battle_room_id = Number, room_increment_count = Count }));
    }

    public GameServer Server { get; }
    public int[] Ids { get; }

    public T Battle<T>(int who, Func<BigBattleController, T> action) => Call(who, action);
    public T Menu<T>(int who, Func<BigBattleMenuController, T> action) => Call(who, action);
    public UserPlayerStatus Status(int who) => Server.With(store => store.Find<UserPlayerStatus>(Ids[who])!);

    public void SetStatus(int who, Action<UserPlayerStatus> change)
    {
        var status = Status(who);
        change(status);
        Server.With(store => { store.Save(status, Ids[who]); return 0; });
    }

    /// <summary>
    /// Loads the raid, lets the action change it and saves it in one visit to the store. The raid
    /// must exist. Tests also use this just to look at it, which saves it unchanged.
    /// </summary>
    public void Change(Action<Raid> change) => Server.With(store =>
    {
        var raid = new RaidBook(store).Find(Number, Count)!;
        change(raid);
        new RaidBook(store).Save(raid);
        return raid;
    });

    /// <summary>Reports a fall, and tells whether the server counts the raid as lost.</summary>
    public bool Fall(int who) =>
        Battle(who, battle => battle.SurvivalStatus(new() { big_battle_room_id = Number, room_increment_count = Count }))
            .battle_status == 1;

    /// <summary>Tells whether the server has ended the raid.</summary>
    public bool Lose(int who, ONYR.Data.Code.BattleFinishType how) => Battle(who, battle =>
        battle.Lose(new() { big_battle_room_id = Number, room_increment_count = Count, finish_type = (int)how })).lose_result_status == 1;

    /// <summary>An honest report of two golden missions.</summary>
    public static ClearRequestData Win(int time = 80, params int[] drops) => new()
    {
        big_battle_room_id = Number,
        room_increment_count = Count,
        clear_time = time,
        drop_item_object_id_list = drops,
        clear_big_battle_mission_list =
            [new() { big_battle_mission_id = 1, clear_grade = 1 }, new() { big_battle_mission_id = 2, clear_grade = 1 }],
        big_battle_clear_data_hash = BigBattleApiClient.GenerateBattleClearDataHash(Number, Count, 200, time, drops.Length),
    };

    /// <summary>
    /// Moves only the clock. No frames run, so what depends on them waits for the next Settle.
    /// </summary>
    public void Wait(TimeSpan time) => worlds.Time.Advance(time);

    public void Disconnect(int who)
    {
        games[who].With(RealtimeRoom.Disconnect);
        Settle();
    }

    /// <summary>
    /// Makes a new controller for each call, with the player's account freshly read, and runs it
    /// without any HTTP between. A Refusal therefore reaches the test as an exception.
    /// </summary>
    public T Call<C, T>(int who, Func<C, T> action) where C : Controller, new() =>
        Server.With(store => action(new C { Store = store, Player = store.Find<Server.Storage.Account>(Ids[who])! }));

    /// <summary>
    /// A message may need several rounds to be sent, delivered and answered. Each round runs the
    /// worlds' frames first and then pumps the network.
    /// </summary>
    private void Settle()
    {
        for (var frame = 0; frame < 6; frame++)
        {
            worlds.Frames();
            network.Pump();
        }
    }

    /// <summary>
    /// The worlds end before the server they are connected to, and the folder goes last, since the
    /// server keeps its store there.
    /// </summary>
    public void Dispose()
    {
        worlds.Dispose();
        Server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
