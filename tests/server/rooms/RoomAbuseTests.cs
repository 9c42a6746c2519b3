/*
 * Checks that the room service and its clients withstand partners that break the rules. Most tests
 * build packets by hand and push them through a link or straight into a member, past the checks of
 * a well-behaved client. They then look at three things: who is still in the room, what the others
 * heard, and what the log says. Time is mostly simulated by the rig, so limits that take minutes
 * are tested quickly. A few tests use real sockets, where the system's own buffers also play a
 * part.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Net;
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using ONYR.Rooms;
using Xunit;

namespace ONYR.Tests.Rooms;

/// <summary>A member that misbehaves loses its own link, and nobody else loses anything.</summary>
public sealed class RoomAbuseTests
{
    /// <summary>
    /// Each key is also the text that the log must contain, so it has to match the service's
    /// wording. The values are functions, so each case builds its packets anew. Several abuses
    /// consist of entries that are harmless one by one: 65 single properties, three buffered
    /// messages of 50,000 bytes, or nine objects that are each removed again at once.
    /// </summary>
    private static readonly Dictionary<string, Func<IEnumerable<byte[]>>> abuses = new()
    {
        ["no kind"] = () => [[0xC3]],
        ["cut short"] = () => [[0x92, 0xCC, 0x08, 0xDF, 0x7F, 0xFF, 0xFF, 0xFF]],
        ["nested too deeply"] = () => [[.. Enumerable.Repeat<byte>(0x91, 5000), 0xC0]],
        ["malformed Message"] = () => [Packet.Of(Op.Message, 1, 0, "as the host", Array.Empty<byte>())],
        ["malformed Send"] = () => [Packet.Of(Op.Send, (byte)9, "nowhere", Array.Empty<byte>())],
        ["packet is too large"] = () => [Packet.Of(Op.Send, (byte)1, "large", new byte[130 * 1024])],
        ["table is too large"] = () => Enumerable.Range(0, 65).Select(key => Packet.Of(Op.ChangeOwn, new RealtimeTable { [$"{key}"] = 1 })),
        ["property is nested"] = () => [Packet.Of(Op.ChangeOwn, new RealtimeTable { ["deep"] = new RealtimeTable() })],
        ["too much for later members"] = () =>
            Enumerable.Range(1, 3).Select(name => Packet.Of(Op.Send, (byte)RpcTarget.OTHERS_BUFFERED, $"{name}", new byte[50_000])),
        ["too many objects"] = () => Enumerable.Range(1, 9).SelectMany(number =>
            new[] { Packet.Of(Op.Spawn, number, new byte[] { 0xC0 }), Packet.Of(Op.Despawn, number) }),
        ["too many messages"] = () => [[.. Enumerable.Repeat(Packet.Of(Op.Despawn, 1), 2501).SelectMany(entry => entry)]],
        ["too many bytes"] = () => Enumerable.Repeat(Packet.Of(Op.Stream, 1, new byte[100_000]), 30),
    };

    /// <summary>
    /// Pairs each transport with each abuse, because a link may end differently in memory and over
    /// a socket.
    /// </summary>
    public static IEnumerable<object[]> Cases =>
        from transport in Enum.GetValues<Transport>() from abuse in abuses.Keys select new object[] { transport, abuse };

    [Theory, MemberData(nameof(Cases))]
    public void ItsLinkAloneEnds_WithTheReasonInTheLog(Transport transport, string abuse)
    {
        using var rig = new RoomRig(transport);
        var party = rig.Party(3);
        foreach (var packet in abuses[abuse]()) party[2].Link.Send(packet);
        // Waits for both sides, since the culprit and the others learn of the end separately.
        rig.Until(() => party[2].Heard.Contains("Disconnected") && party[0].Heard.Contains("PlayerDisconnected 3"));
        // Lets the two that remain finish what is under way, so that a late disconnection of
        // theirs would show in the member list.
        rig.Settle(party[..2]);

        Assert.Contains(abuse, rig.Log);
        // Only the third is gone; the room and the other two go on.
        Assert.Equal([1, 2], rig.Service.Present(RoomRig.Name)!.Members);
    }

    /// <summary>A service that lets everybody in, and never stops talking from then on.</summary>
    private sealed class EndlessLink(Func<int, byte[]> packet) : IRoomLink
    {
        private readonly Queue<byte[]> answers = new();
        private int count;

        public string? EndReason => null;
        public void Dispose() { }

        /// <summary>
        /// Looks only at the first entry of a packet, its kind, and answers just the greeting and
        /// the request to join. Anything else is ignored.
        /// </summary>
        public void Send(byte[] packet)
        {
            ReadOnlyMemory<byte> request = packet;
            var kind = Packet.Take(ref request)[0];
            if (kind is Op.Hello) answers.Enqueue(Packet.Of(Op.Welcome, 1, "me", 1.0));
            object[] me = [new object[] { 1, 1, "me", new RealtimeTable() }];
            if (kind is Op.Join)
                answers.Enqueue(Packet.Of(Op.Joined, true, "room", (byte)4, new RealtimeTable(), 1, 1, me, 0.0));
        }

        /// <summary>
        /// There is always a next packet, so a client that reads until nothing is left would never
        /// return. Queued answers go first, which lets the guest get into the room in spite of the
        /// talk.
        /// </summary>
        public bool TryReceive(out byte[] next)
        {
            next = answers.TryDequeue(out var answer) ? answer : packet(count++);
            return true;
        }
    }

    /// <summary>
    /// The first two kinds leave the client nothing to keep. The others carry a new number or key
    /// each time, so what the client has to remember would grow without end.
    /// </summary>
    private static readonly Dictionary<string, Func<int, byte[]>> talk = new()
    {
        ["answers"] = _ => Packet.Of(Op.BeatBack, 1.0, 1.0),
        ["nothing"] = _ => [],
        ["members"] = number => Packet.Of(Op.MemberJoined, [new object[] { number, number, "guest", new RealtimeTable() }]),
        ["objects"] = number => Packet.Of(Op.Spawned, 1, number, new byte[] { 0xC0 }),
        ["properties"] = number => Packet.Of(Op.RoomChanged, 1, new RealtimeTable { [$"{number}"] = 1 }),
    };

    [Theory]
    [InlineData("answers", true)]
    [InlineData("nothing", true)]
    [InlineData("members", false)]
    [InlineData("objects", false)]
    [InlineData("properties", false)]
    public void AServiceThatNeverStopsTalkingHoldsUpNoGame(string what, bool isHarmless)
    {
        using var rig = new RoomRig(Transport.Memory);
        var guest = rig.Connect(1, () => new EndlessLink(talk[what]));
        guest.Client.JoinRoom("room");
        // Coming back from here at all is half of the test. Talk that leaves nothing behind is put
        // up with, while the growing kinds must make the client end the connection.
        rig.Pass(0.2);
        Assert.Equal(isHarmless, guest.Client.IsConnected);
    }

    [Fact]
    public async Task AServiceThatSendsMoreThanIsReadIsCutOff()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        await using var host = builder.Build();
        host.UseWebSockets();
        host.Run(async http =>
        {
            using var socket = await http.WebSockets.AcceptWebSocketAsync();
            // Sends without a pause until the connection ends. The link's receiving side has to
            // notice this by itself, because the test never asks it for a packet.
            while (!http.RequestAborted.IsCancellationRequested)
                await socket.SendAsync(new byte[100_000], WebSocketMessageType.Binary, true, http.RequestAborted);
        });
        await host.StartAsync();
        // The host reports an http address with the port it was given; a WebSocket needs the same
        // one with ws.
        using var link = new WebSocketLink(new(host.Urls.First().Replace("http", "ws")), []);
        // This runs over a real connection, so it waits in real time, 30 seconds at most.
        Assert.True(SpinWait.SpinUntil(() => link.EndReason is not null, TimeSpan.FromSeconds(30)));
        Assert.Contains("more than can be read", link.EndReason);
    }

    [Fact]
    public void AFloodEndsItsSender_BeforeItFillsTheOutboxOfASlowMember()
    {
        using var rig = new RoomRig(Transport.Memory);
        var party = rig.Party(3);
        var slow = (MemoryLink)party[1].Link;
        // While stalled, the slow member takes nothing, so whatever is passed on to it piles up in
        // its outbox.
        slow.IsStalled = true;
        // These are 3 MB in one go. The sender has to be stopped early enough that the slow member
        // isn't the one put out for a full outbox.
        for (var i = 0; i < 30; i++) party[2].Link.Send(Packet.Of(Op.Send, (byte)RpcTarget.OTHERS, "flood", new byte[100_000]));
        slow.IsStalled = false;
        rig.Pass(1);
        Assert.Equal([1, 2], rig.Service.Present(RoomRig.Name)!.Members);
    }

    /// <summary>All that three members may send goes to the fourth, whose line carries 2 Mbit a second.</summary>
    [Fact]
    public void AFloodWithinTheLimitsLeavesASlowLineStanding()
    {
        // 2 Mbit a second are 250,000 bytes, which makes 5000 bytes in a frame of 0.02 seconds.
        const double frame = 0.02, line = 250_000 * frame;
        using var rig = new RoomRig(Transport.Memory);
        rig.Service.Reserve(RoomRig.Name, 1);
        var settings = new object[] { "", (byte)4, true, true, new RealtimeTable(), Array.Empty<string>(), new RealtimeTable() };
        var members = Enumerable.Range(1, 4).Select(account => rig.Service.Accept(account, "", () => { })).ToList();
        // Greeting and entry arrive joined together in one delivery. The same request lets the
        // first member create the room and the others enter it.
        foreach (var member in members)
            member.Receive(Packet.Of(Op.Hello, RoomLimits.Version)
                .Concat(Packet.Of(Op.JoinOrCreate, new RealtimeTable(), RoomRig.Name, settings)).ToArray());

        var (flood, sent, onTheLine) = (Packet.Of(Op.Send, (byte)RpcTarget.OTHERS, "flood", new byte[4000]), 0, 0.0);
        for (var time = 0.0; time < 60; time += frame)
        {
            rig.Time.Advance(TimeSpan.FromSeconds(frame));
            // Keeps each of the three senders just within the rules: the burst, plus 95 percent of
            // the permitted rate for the time gone by. The count holds for each sender, since all
            // three send in every step.
            for (; (sent + 1) * flood.Length < RoomLimits.Usual.BurstBytes + time * RoomLimits.Usual.BytesPerSecond * 0.95; sent++)
                foreach (var member in members[..3]) member.Receive(flood);
            // The three senders read everything at once, so only the fourth can fall behind.
            foreach (var member in members[..3]) member.Take();
            // Takes the next load only when the last has gone through the line. A load of 12,000
            // bytes shrinks by 5000 a frame, and the third frame takes a new one.
            if ((onTheLine -= line) <= 0) onTheLine = members[3].Take().Length;
            // The beat shows that the fourth is alive, though it sends nothing else.
            members[3].Receive(Packet.Of(Op.Beat, time));
        }
        Assert.Equal("", rig.Log);
        Assert.Equal(4, rig.Service.Present(RoomRig.Name)!.Members.Count);
    }

    /// <summary>A new link gives no new guesses, and others' are not used up.</summary>
    [Fact]
    public void ARoomsNameCantBeGuessed_ButKnockedAtForLong()
    {
        using var rig = new RoomRig(Transport.Memory);
        // Knocking 30 times at one name that doesn't exist yet is what a guest does who waits for
        // the host. It counts as no more than that one name.
        for (var knock = 0; knock < 30; knock++) Assert.Equal("JoinRoomFailed NoSuchRoom", rig.Join(2).Heard[^1]);
        rig.Create(1);
        for (var name = 0; name < 30; name++)
        {
            // Connects anew for each name, so the limit has to hold for the account and not for
            // the link.
            var hunter = rig.Connect(3);
            hunter.Client.JoinOrCreateRoom($"{name}", new("", 4, true, true, [], [], []));
            rig.Until(() => hunter.Client.State != RoomClientState.Joining);
        }
        Assert.Contains("too many names", rig.Log);
        // The hunter is now turned away even from the right name, while the patient guest gets in
        // at once. After 70 seconds the hunter may try again.
        Assert.False(rig.Join(3).Client.InRoom);
        Assert.True(rig.Join(2).Client.InRoom);
        rig.Pass(70);
        Assert.True(rig.Join(3).Client.InRoom);
    }

    /// <summary>A room has 255 of them, and each entry takes one for good.</summary>
    [Fact]
    public void OneAccountCantUseUpARoomsNumbers()
    {
        using var rig = new RoomRig(Transport.Memory);
        rig.Create(1);
        var restless = rig.Connect(2).Client;
        var entries = 0;
        for (var time = 0; time < 300; time++)
        {
            restless.JoinRoom(RoomRig.Name);
            rig.Until(() => restless.State != RoomClientState.Joining);
            // An attempt that was refused took no number, so only real entries are counted.
            if (!restless.InRoom) continue;
            entries++;
            restless.LeaveRoom();
            rig.Until(() => restless.State == RoomClientState.Ready);
        }
        // Of 300 attempts just the permitted number succeed, and another account still gets in.
        // When the period is over, the same account may enter again.
        Assert.Equal(RoomLimits.Usual.Joins, entries);
        Assert.True(rig.Join(3).Client.InRoom);
        rig.Pass(RoomLimits.Usual.JoinSeconds + 1);
        Assert.True(rig.Join(2).Client.InRoom);
    }

    [Fact]
    public void NoDamageToAPacketGetsPastTheServiceAsAnException()
    {
        using var rig = new RoomRig(Transport.Memory);
        var host = rig.Create(1);
        var values = new RealtimeTable
        {
            ["a"] = new[] { "x" },
            ["b"] = new[] { 1 },
            ["c"] = new System.Numerics.Vector2(1, 2),
            ["d"] = "あ",
        };
        // A run of valid requests that touches many kinds of value, so that damage can strike
        // lists, numbers, text and the filter alike.
        byte[] honest =
        [
            .. Packet.Of(Op.Hello, RoomLimits.Version), .. Packet.Of(Op.JoinRandom, values, "lobby", values, (byte)4, "C1 IN (1,2)"),
            .. Packet.Of(Op.Join, values, RoomRig.Name), .. Packet.Of(Op.ChangeOwn, values),
            .. Packet.Of(Op.Send, (byte)1, "m", new ValueCodec().Encode(values)),
        ];
        // The fixed seed makes a failing round come back in the next run.
        var chance = new Random(1);
        for (var round = 0; round < 3000; round++)
        {
            // A damaged run may still enter and use up one of the room's numbers. A new room every
            // 200 rounds keeps that below the 255 there are.
            if (host.Client.Room is null || round % 200 == 0) host = rig.Create(1);
            var (damaged, peer) = (honest.ToArray(), rig.Service.Accept(2, "", () => { }));
            for (var i = 0; i < 2; i++) damaged[chance.Next(damaged.Length)] = (byte)chance.Next(256);
            peer.Receive(damaged);
            peer.End();
            // Hands the host whatever the damaged packets caused, so that its client is tested as
            // well as the service.
            host.Client.Dispatch();
            Assert.True(host.Client.InRoom, $"round {round}");
        }
        Assert.DoesNotContain("fault", host.Heard);
    }

    [Theory]
    [InlineData(Transport.Memory)]
    [InlineData(Transport.Socket)]
    public async Task WhoNeverReadsIsPutOut_AndHoldsNobodyUp(Transport transport)
    {
        // Lifts the limit on bytes, or the honest sender would be put out for flooding before the
        // deaf member for not reading.
        using var rig = new RoomRig(transport, new() { BytesPerSecond = int.MaxValue });
        var party = rig.Party(2);
        byte[] join = [.. Packet.Of(Op.Hello, RoomLimits.Version), .. Packet.Of(Op.Join, new RealtimeTable(), RoomRig.Name)];
        using var deaf = new ClientWebSocket();
        // In memory it is enough to accept the member and never take its packets. Over a socket a
        // bare client sends the request and then never receives, so the system's buffers have to
        // fill up first.
        if (transport == Transport.Memory) rig.Service.Accept(3, "", () => { }).Receive(join);
        else
        {
            await deaf.ConnectAsync(rig.AddressOf(3), default);
            await deaf.SendAsync(join, WebSocketMessageType.Binary, true, default);
        }
        rig.Until(() => party[0].Client.Players.Count == 3);
        var sent = 0;
        // Goes on until the deaf member has disappeared from the first one's list. The bound turns
        // a service that stores without end into a failure instead of an endless loop.
        for (; party[0].Client.Players.Count == 3; sent++)
        {
            Assert.True(sent < 1000, "100 MB have gone to somebody who doesn't read.");
            party[0].Client.Send(RpcTarget.OTHERS, "large", new() { ["load"] = new byte[100_000] });
            // Lets the honest members read after each message, so that only the deaf one's backlog
            // grows.
            rig.Settle(party);
            rig.Time.Advance(TimeSpan.FromMilliseconds(1));
        }

        Assert.Contains("doesn't read", rig.Log);
        // Not one message was lost for the member that does read.
        Assert.Equal(sent, party[1].Heard.Count(line => line.StartsWith("large")));
    }

    /// <summary>
    /// The first row sorts by the distance from 12345, and the room's C1 is 12000, which gives 345.
    /// Without an ORDER BY the distance is 0. A room fails when a value is out of range, as 40
    /// against 39, or missing, as C4 is. What the language doesn't know, such as OR, brackets or an
    /// empty list, is refused as a whole.
    /// </summary>
    [Theory]
    [InlineData("C6 = 2 AND C0 <= 40 AND C3 >= 1 AND C5 IN ( 101,102,103 )AND C7 = 0 ORDER BY ABS( C1 - 12345 ) ", "345")]
    [InlineData("C5 = 102 ORDER BY ABS( C1 - 1.2E+04 )", "0")]
    [InlineData("", "0")]
    [InlineData("C0 <= 39", "fails")]
    [InlineData("C4 >= 0", "fails")]
    [InlineData("C6 = 2; DROP TABLE record", "refused")]
    [InlineData("C6 = 2 OR C6 = 3", "refused")]
    [InlineData("(C6 = 2)", "refused")]
    [InlineData("C6 = 1e999", "refused")]
    [InlineData("C6 IN ()", "refused")]
    [InlineData("C6 = 2 AND", "refused")]
    [InlineData("name = 2", "refused")]
    public void TheLobbyFilterKnowsItsOwnSmallLanguageOnly(string text, string outcome)
    {
        var room = new RealtimeTable { ["C0"] = 40, ["C1"] = 12000f, ["C3"] = 1, ["C5"] = 102, ["C6"] = 2, ["C7"] = 0 };
        // Parse gives null for a text it refuses, and Distance gives null for a room that doesn't
        // match, so the three outcomes stay apart.
        Assert.Equal(outcome, LobbyFilter.Parse(text, RoomLimits.Usual) is { } filter
            ? filter.Distance(room.GetValueOrDefault)?.ToString() ?? "fails" : "refused");
    }
}
