/*
 * Runs a `RoomService` together with its clients in one process, joined by memory links or by real
 * WebSockets on a local port. Tests get a `Guest` from `Connect`, `Create`, `Join` or `Party`, act
 * through its client, and then wait. Clients move only when the rig dispatches them: `Until` and
 * `Settle` do so in real time with the test clock standing still, whereas `Pass` moves the clock
 * frame by frame.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Net;
using System.Threading;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using ONYR.Engine;
using ONYR.Rooms;

namespace ONYR.Tests.Rooms;

public enum Transport { Memory, Socket }

/// <summary>
/// A room service with clients that write down what they are told. Its clock is the test's on both transports, and has run for weeks.
/// </summary>
internal sealed class RoomRig : IDisposable
{
    public const string Name = "room";

    /// <summary>
    /// Guests stay listed after they disconnect, so they are still dispatched, and disposed of with
    /// the rig.
    /// </summary>
    private readonly List<Guest> guests = [];
    private readonly MemoryNetwork memory;
    private readonly WebApplication? host;
    private readonly List<string> log = [];

    public RoomRig(Transport transport, RoomLimits? limits = null)
    {
        // The log is locked because the service can write to it from the web host's threads while
        // the test reads it. The fixed seed makes the service's random choices repeatable.
        Service = new(Time, line => { lock (log) log.Add(line); }, limits, new Random(1));
        // Thirty days are 2,592,000,000 milliseconds, more than a signed 32-bit integer can hold,
        // so times kept in one would show up as wrong.
        Time.Advance(TimeSpan.FromDays(30));
        memory = new(Service);
        if (transport == Transport.Memory) return;
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        host = builder.Build();
        host.UseWebSockets();
        // With a handler, `Run` only adds the last step of the pipeline and doesn't block. The
        // path carries the account: "/7" becomes account 7 with the name "name7". `Serve` has to
        // be awaited, as the socket ends with its request.
        host.Run(async http =>
        {
            var account = int.Parse(http.Request.Path.Value![1..]);
            await RoomSocket.Serve(Service, await http.WebSockets.AcceptWebSocketAsync(), account, $"name{account}");
        });
        host.StartAsync().GetAwaiter().GetResult();
    }

    public SteppedTime Time { get; } = new();
    public RoomService Service { get; }

    public string Log
    {
        get { lock (log) return string.Join('\n', log); }
    }

    public Uri AddressOf(int account) => new(host!.Urls.First().Replace("http", "ws") + "/" + account);

    public IRoomLink Dial(int account) => host is null ? memory.Dial(account, $"name{account}") : new WebSocketLink(AddressOf(account), []);

    public Guest Connect(int account, Func<IRoomLink>? dial = null)
    {
        var guest = new Guest(() => Time.GetElapsedTime(0).TotalSeconds);
        // The guest must be listed before the wait, or `Dispatch` would pass it over and it would
        // never connect.
        guests.Add(guest);
        guest.Client.Connect(() => guest.Link = dial?.Invoke() ?? Dial(account));
        Until(() => guest.Client.IsConnected);
        return guest;
    }

    public MemoryLink DialSlowly(int account, Func<double> delay) => memory.Dial(account, "", delay);

    public Guest Create(int account, string name = Name, RealtimeTable? properties = null, byte size = 4, RealtimeTable? welcome = null)
    {
        var guest = Connect(account);
        // The reservation comes first, since the service refuses a room whose name is reserved for
        // another account. Property names that begin with "C" are also passed as a list of their
        // own.
        Service.Reserve(name, account);
        guest.Client.CreateRoom(
            name, new("lobby", size, true, true, properties ?? [], [.. properties?.Keys.Where(key => key[0] == 'C') ?? []],
                welcome ?? []));
        Until(() => guest.Client.InRoom);
        return guest;
    }

    /// <summary>A room whose members have the accounts 1, 2 and so on, and have heard nothing yet.</summary>
    public Guest[] Party(int size)
    {
        // Joining one after another makes the player numbers equal the accounts, with account 1 as
        // master.
        Guest[] party = [Create(1), .. Enumerable.Range(2, size - 1).Select(account => Join(account))];
        Settle(party);
        foreach (var member in party) member.Heard.Clear();
        return party;
    }

    /// <summary>Ends when the join has succeeded or failed.</summary>
    public Guest Join(int account)
    {
        var guest = Connect(account);
        guest.Client.JoinRoom(Name);
        Until(() => guest.Client.State != RoomClientState.Joining);
        return guest;
    }

    /// <summary>Ends when each has heard all that any of them has sent so far.</summary>
    public void Settle(params Guest[] members)
    {
        foreach (var member in members)
        {
            // A mark comes back through the server behind all that its sender sent before, so once
            // each count has risen, those messages have arrived. With counts of 4 and 4, it waits
            // for 5 and 5. Pass only members who are in the room and not frozen, or it times out.
            var marks = members.Select(other => other.Marks).ToArray();
            member.Client.Send(RpcTarget.ALL_VIA_SERVER, Guest.Mark, []);
            Until(() => members.Index().All(each => each.Item.Marks > marks[each.Index]));
        }
    }

    public void Until(Func<bool> condition)
    {
        // `Dispatch` returns true just so that it runs before each check of the condition. The 30
        // seconds are real time, and the service's log becomes the failure message.
        if (!SpinWait.SpinUntil(() => Dispatch() && condition(), TimeSpan.FromSeconds(30))) throw new TimeoutException(Log);
    }

    private bool Dispatch()
    {
        foreach (var guest in guests.Where(guest => !guest.IsFrozen))
        {
            guest.Client.Flush();
            guest.Client.Dispatch();
        }
        return true;
    }

    /// <summary>Lets time pass in frames. For the links in memory.</summary>
    public void Pass(double seconds)
    {
        // Fifty frames of 20 ms make a second, and a part of a frame counts as a whole one: 0.06
        // seconds are 3 frames, 0.03 seconds are 2.
        for (var frame = 0; frame < seconds * 50; frame++)
        {
            Time.Advance(TimeSpan.FromMilliseconds(20));
            foreach (var guest in guests.Where(guest => !guest.IsFrozen)) guest.Client.Dispatch();
        }
    }

    public void Dispose()
    {
        Service.Stop();
        foreach (var guest in guests) guest.Client.Dispose();
        ((IDisposable?)host)?.Dispose();
    }
}
