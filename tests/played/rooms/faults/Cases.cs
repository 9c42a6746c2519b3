/*
 * Holds, as plain data, the raids that FaultTests plays: each row gives the mishaps that strike
 * and what must be true at the end. Nothing here runs a raid. FaultTests deals the rows out by
 * their index, finds a row again by its name, hands its mishaps to a FaultyRaid, and then compares
 * the verdict, the results, the continues paid for and the messages with what the row says. A
 * mishap joins places in the party, a moment and a fault, and larger faults are put together with
 * And and After. The static imports let a row name states, moments and faults without their types.
 */
using static ONYR.Server.Raids.RaidState;
using static ONYR.Tests.Rooms.Faults.Fault;
using static ONYR.Tests.Rooms.Faults.Moment;
using RaidState = ONYR.Server.Raids.RaidState;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>Who meets which fault when, and how the raid must end. The heir is the guest who follows the host.</summary>
public static class Cases
{
    /// <summary>
    /// One of the errors that the players' logs may contain in the three rows that begin a
    /// maintenance. Service allows it for everyone in the party, even where the mishap names the
    /// host alone, since the state holds for the service as a whole. It isn't a text that a player
    /// must be shown: those words stand in Told and Untold.
    /// </summary>
    private const string Maintenance = "メンテナンス";

    /// <summary>
    /// Places in the party, counted from 0. They serve as the victims of a mishap, as those who
    /// must have a result (Paid), and as those who must be told something. Paid is compared in
    /// order with places found by counting upwards, so an array used there must ascend: [1, 0]
    /// would fail where [0, 1] passes. Static initialisers run from top to bottom, so these fields
    /// must stay above Table, or its rows would be built with null. Rows share the arrays, so
    /// changing an element would change every row that uses it.
    /// </summary>
    private static readonly int[] nobody = [], host = [0], heir = [1], guest = [2], all = [0, 1, 2, 3];
    /// <summary>
    /// Whoever drops out for good is missing from Paid: a host that gives up in the set-up leaves
    /// guests, a guest that does so leaves butGuest. Place 3 has no name of its own, so a row that
    /// strikes it alone writes [3], and [0, 3] remain when both the guest and the heir come back
    /// too late. As Told.Who, guests asks for the words at places 1, 2 and 3, and leaves unchecked
    /// whether the host has read them too.
    /// </summary>
    private static readonly int[] guests = [1, 2, 3], butGuest = [0, 1, 3];

    /// <summary>
    /// A name must be unique, since FaultTests looks it up with Single, and must do as a file name,
    /// since a failure's log is called after it. The index picks the test class, so a row put in
    /// the middle moves those below it to other classes. A null End leaves only the verdict
    /// unchecked. A row with a single mishap must write new Mishap: a bare new would be taken for
    /// the params array itself. After delays whatever stands before it, so Freeze(12).After(5)
    /// sleeps from 5 to 17 seconds after its moment.
    /// </summary>
    public static readonly Case[] Table =
    [
        new("a stall, then all regroup", Won, all, new(guest, Fight, Stall(5)), new(host, Result, Regroup)),

        new("guest cut in the room", Won, butGuest, new Mishap(guest, FullRoom, ChatCrosses.And(Cut))),
        new("host cut in the room", Dismissed, nobody, new Mishap(host, FullRoom, Cut)) { Told = (guests, "ルームが解散されました") },
        new("host sleeps as a silent guest holds it up", Dismissed, nobody,
            new(guest, SetOut, Silence), new(host, SetOut, Freeze(12).After(5))) { Told = (host, "通信エラー") },
        new("host killed before the start flag", Running, nobody, new(host, Now, LoseAnswer("go_battle")), new(host, CallLost, Kill))
            { Told = (guests, "ルームが解散されました") },

        new("guest sleeps as the party sets out", Won, all, new Mishap(guest, SetOut, Freeze(13).After(2.4))),
        new("guest cut in the set-up", Won, butGuest, new Mishap(guest, SetUp, Cut.And(GiveUp))),
        new("host frozen in the set-up", Won, guests, new Mishap(host, SetUp, Freeze(12).And(GiveUp))),
        new("guest never ready", Won, butGuest, new Mishap(guest, SetUp, NeverReady.And(GiveUp))),
        new("host never ready", Won, guests, new Mishap(host, SetUp, NeverReady.And(GiveUp))),
        new("host cut in the intro", Won, guests, new Mishap(host, Intro, Cut.And(GiveUp))),
        new("guest frozen in the intro", Won, butGuest, new Mishap(guest, Intro, Freeze(20).And(GiveUp))),
        new("guest never through the intro", Won, butGuest, new Mishap(guest, Intro, Stubborn.And(GiveUp))),
        new("host never through the intro", Won, guests, new Mishap(host, Intro, NeverReady.And(GiveUp))),

        new("jitter on all lines", Won, all, new Mishap(all, Now, Jitter)),
        new("guest cut in battle", Won, all, new Mishap(guest, Fight, Cut)),
        // Two questions at once: the call is about to fail, and the link goes.
        new("guest falls as the network goes", Won, all, new(guest, Fight, FallUnheard), new(guest, CallLost, Cut))
            { Told = (guest, "通信エラー") },
        new("guest cut again as it reports its return", Won, all,
            new(guest, Now, LoseRequest("member_connection_status")), new(guest, Fight, Cut), new(guest, CallLost, Cut)),
        new("guest silent in battle", Won, all, new Mishap(guest, Fight, SilenceAndRetry)),
        new("guest cut between two fields", Won, all, new Mishap(guest, FieldChange, Cut)),
        new("guest killed, resumes", Won, all, new Mishap(guest, Fight, Kill)),
        new("guest killed, gives up", Won, butGuest, new Mishap(guest, Fight, Kill.And(GiveUp))),
        new("guest stands up while another is away", Won, all,
            new(guest, Fight, Fall(Partner.FallChoice.Pay)), new(heir, Fight, Cut.After(1))) { Continues = 1 },
        new("guest killed while fallen", Won, all, new(guest, Fight, Fall()), new(guest, Fallen, Kill)),

        new("host cut, then the heir", Won, all, new(host, Fight, Cut), new(heir, Hosting, Cut)),
        new("host closes its game, and comes back as the others leave", Won, all, new(host, Fight, Close), new(guests, Resume, Close)),
        new("host silent while the clock stands", Won, all, new Mishap(host, StopTime, Silence)),
        new("host leaves on the walk to the next field", Won, all, new Mishap(host, StopTime, Close)),
        new("host sleeps on the walk to the next field", Won, all, new Mishap(host, StopTime, Freeze(12))),
        new("host frozen between two fields", Won, all, new Mishap(host, FieldChange, Freeze(12))),
        new("a guest's computer sleeps with the server", Won, all, new Mishap(guest, Fight, FreezeWithServer(12))),
        new("all but one sleep with the server, and the host longest", Won, all, new(guest, Fight, FreezeWithServer(12)),
            new(heir, Now, Freeze(12)), new(host, Now, Freeze(18))),
        new("a guest's computer sleeps with the server between two fields", Won, all, new Mishap(guest, FieldChange, FreezeWithServer(12))),
        new("host cut before a death", Won, all, new(guest, Fight, FellAll), new(host, LastHit, Cut)),
        new("host silent during a return", Won, all, new(guest, Fight, Cut), new(host, Return, Silence)),

        new("host killed as the boss dies", Won, guests, new Mishap(host, BossDead, Kill.And(Dawdle))),
        new("host silent while the boss falls", Won, guests, new Mishap(host, BossFalls, Silence)),

        new("the last one left is cut as the boss dies", Won, host, new(guests, Fight, Kill.And(GiveUp)), new(host, BossDead, Cut)),

        new("host killed before the loss is heard", Lost, nobody,
            new(host, Now, LoseRequest("lose")), new(all, Fight, Fall()), new(host, CallLost, Kill.And(Dawdle)))
            { Untold = "撤退の確認" },
        new("host killed after the loss is heard", Lost, nobody,
            new(host, Now, LoseAnswer("lose")), new(all, Fight, Fall()), new(host, CallLost, Kill.And(Dawdle)))
            { Untold = "撤退の確認" },

        new("the last falls", Lost, nobody, new(butGuest, Fight, Fall()), new(guest, OthersFallen, Fall())),
        new("the last retires", Lost, nobody, new(butGuest, Fight, Fall()), new(guest, OthersFallen, Retire)),
        new("the last retires unheard, and the others pay to go on", Won, butGuest, new(guest, Fight, Silence),
            new(butGuest, Now, Fall(Partner.FallChoice.Pay)), new(guest, OthersFallen, Retire)) { Continues = 3 },
        new("the last is cut", Lost, nobody, new(butGuest, Fight, Fall()), new(guest, OthersFallen, Cut)),
        new("the last falls as the boss dies", null, all, new(butGuest, Boss, Fall()), new(guest, OthersFallen, FellBoss.And(Fall()))),
        new("the boss dies as the host asks for the loss, and the host is cut", Lost, nobody, new(host, Now, LoseAllAnswers("lose")),
            new(butGuest, Boss, Fall()), new(guest, OthersFallen, Fall()), new(host, CallLost, FellBoss), new(host, BossFalls, Cut)),

        new("guests come back too late", Won, [0, 3], new(guest, Fight, Cut.And(Dawdle)), new(heir, Fight, Kill.And(Dawdle)))
            { Told = (guest, "合戦は終わりました") },

        new("answers are lost", Won, all,
            new(host, Now, LoseAnswer("entry_room").And(LoseAnswer("go_battle"))),
            new(all, Now, LoseAnswer("start_big_battle").And(LoseAnswer("clear"))),
            new(guest, Fight, LoseAnswer("continue").And(Fall(Partner.FallChoice.Pay)))) { Continues = 1 },
        new("guest killed after its clear", Won, all, new(guest, Now, LoseAnswer("clear")), new(guest, CallLost, Kill)),

        new("all killed as one has paid to go on", Won, all,
            new(guest, Fight, Fall(Partner.FallChoice.Pay).After(2)), new(all, HasPaid, Kill))
            { Continues = 1, Told = (guest, "立ち上がって、戦いを続けますか") },
        new("all cut", Won, all, new Mishap(all, Fight, Cut)),
        new("server killed", Cancelled, nobody, new Mishap(host, Fight, KillServer)) { Told = (all, "合戦がキャンセルとなりました") },

        new("a stranger, and forged messages", Won, all, new(guest, Fight, Cut.And(Intruder)), new(heir, Fight, Forge)),
        new("flood, garbage, never reading", Won, all, new(heir, Fight, Flood), new(guest, Fight, Garbage),
            new([3], Fight, NeverReads), new([3], Dropped, Nothing)) { Told = (guests, "通信エラー") },

        new("maintenance in the room", RaidState.Gathering, nobody, new Mishap(host, FullRoom, Service("raid-maintenance", Maintenance)))
            { Told = (all, "ホームへ"), Untold = "ルーム解散" },
        new("maintenance in battle", Won, all,
            new(host, Fight, Service("maintenance", Maintenance, "under maintenance", "通信状態API", "ポーリングAPI通信に失敗")),
            new(all, Dropped, Service("open"))) { Told = (all, "舞台の手入れ中") },
        new("maintenance during a return", Won, all, new(guest, Fight, Cut),
            new(host, Return, Service("maintenance", Maintenance, "under maintenance", "通信状態API", "ポーリングAPI通信に失敗")),
            // The guest hears of it first. Had it opened later, the guest would be at the start again, and told a second time.
            new(host, Dropped, Service("open"))) { Told = (all, "舞台の手入れ中") },
        new("new content in the room", null, nobody, new Mishap(host, FullRoom, Service("new-content")))
            { Told = (host, "データ更新") },
        new("new content in battle", Won, all, new Mishap(host, Fight, Service("new-content"))) { Told = (all, "データ更新") },
        new("new content meets a resume", Won, all, new(guest, Fight, Kill), new(guest, Offer, Service("new-content")))
            { Told = (all, "データ更新") },
    ];
}
