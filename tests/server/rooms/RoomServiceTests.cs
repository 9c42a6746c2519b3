/*
 * Plays out scenes between a room service and its clients, then compares what each guest wrote
 * down in `Heard` and what its client holds. Tests fed by `Both` run once over memory links and
 * once over sockets, and wait with `Settle` or `Until`. The others use memory links only, and most
 * of them steer the clock with `Pass` or make a link slow, stalled or cut. A fresh rig for each
 * case keeps rooms, accounts and player numbers apart.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Rooms;
using Xunit;

namespace ONYR.Tests.Rooms;

/// <summary>What members of a room can rely on, over both transports.</summary>
public sealed class RoomServiceTests
{
    public static TheoryData<Transport> Both => [Transport.Memory, Transport.Socket];

    [Theory, MemberData(nameof(Both))]
    public void MessagesReachTheirTargetsInOrder_NeverInsideTheCall_AndAFaultyReceiverStopsNothing(Transport transport)
    {
        using var rig = new RoomRig(transport);
        var party = rig.Party(3);
        foreach (var target in new[] { RpcTarget.ALL, RpcTarget.OTHERS, RpcTarget.MASTER_CLIENT, RpcTarget.ALL_VIA_SERVER })
            party[1].Client.Send(target, $"{target}", []);
        // The master's handler fails on "poison" and notes "fault". "after" must still reach it
        // over the same link.
        party[1].Client.Send(RpcTarget.MASTER_CLIENT, "poison", []);
        party[1].Client.Send(RpcTarget.MASTER_CLIENT, "after", []);
        // Even the sender's own copy of `ALL` waits for a dispatch, so a handler never runs in the
        // middle of the code that sends.
        Assert.Empty(party[1].Heard);
        rig.Settle(party);

        Assert.Equal(
            ["ALL from 2", "OTHERS from 2", "MASTER_CLIENT from 2", "ALL_VIA_SERVER from 2", "poison from 2", "fault", "after from 2"],
                party[0].Heard);
        // Equal to its own distinct, sorted copy means strictly rising: no two messages share a
        // timestamp. The next line divides by 1000 because timestamps are in milliseconds and
        // `Now` is in seconds.
        Assert.Equal(party[0].Timestamps.Distinct().Order(), party[0].Timestamps);
        Assert.InRange(rig.Service.Now - party[0].Timestamps[^1] / 1000.0, -1, 1);
        Assert.Equal(["ALL from 2", "ALL_VIA_SERVER from 2"], party[1].Heard);
        Assert.Equal(["ALL from 2", "OTHERS from 2", "ALL_VIA_SERVER from 2"], party[2].Heard);
    }

    [Theory, MemberData(nameof(Both))]
    public void ValuesKeepTheirExactTypes(Transport transport)
    {
        using var rig = new RoomRig(transport);
        var party = rig.Party(2);
        // Includes edge cases of size: -70000 doesn't fit into 16 bits, nor does the length 70000
        // of the last array. Empty arrays must keep their element type although no element shows
        // it.
        object?[] values =
        [
            (byte)1, (short)1, 1, -70000, 1L, 1f, true, "合戦", null, new Vector2(1, 2), new Vector3(1, 2, 3), new int[0], new[] { 1, -2 },
            new string[0], new[] { "", "あ" }, new byte[] { 7 }, new RealtimeTable { ["in"] = (byte)2 }, new object[] { 1, "a" },
            new byte[70000],
        ];
        // The keys are the positions "0" to "18", so each value has its own entry and the order
        // can be compared.
        party[0].Client.Send(
            RpcTarget.OTHERS, "values", new(values.Select((value, i) => KeyValuePair.Create($"{i}", value))));
        rig.Settle(party);

        Assert.Equal(values, party[1].LastPayload!.Values);
        // Collections are compared by their elements, so an empty `int[]` could pass for an empty
        // `string[]`. Hence the types are compared separately.
        Assert.Equal(values.Select(value => value?.GetType()), party[1].LastPayload!.Values.Select(value => value?.GetType()));
    }

    [Theory, MemberData(nameof(Both))]
    public void TheNextMasterIsInForceBeforeTheLeaverIsTold_AndNumbersAreNeverUsedAgain(Transport transport)
    {
        using var rig = new RoomRig(transport);
        var party = rig.Party(3);
        party[0].Client.Send(RpcTarget.OTHERS, "last words", []);
        party[0].Client.Disconnect();
        // Waits for both sides, as the leaver and those who stay learn of the end independently.
        rig.Until(() => party[2].Client.Players.Count == 2 && party[0].Heard.Contains("Disconnected"));

        // The order is the point: the leaver's last message comes first, and when
        // `PlayerDisconnected` is told, the new master is already in force and the leaver's
        // objects are gone.
        Assert.Equal(["last words from 1", "MasterClientSwitched 2", "objects of 1 gone", "PlayerDisconnected 1"], party[2].Heard);
        Assert.False(party[0].Client.LocalPlayer.IsMasterClient);
        // Account 1 comes back as player 4, because 1 to 3 have been given out. It doesn't get its
        // mastership back either.
        Assert.Equal(4, rig.Join(1).Client.LocalPlayer.ID);
        Assert.Equal(2, rig.Service.Present(RoomRig.Name)!.Master);
    }

    [Theory, MemberData(nameof(Both))]
    public void ALateJoinerGetsPropertiesObjectsTheirStatesAndTheLastBufferedMessages(Transport transport)
    {
        using var rig = new RoomRig(transport);
        var party = rig.Party(2);
        var (host, guest) = (party[0].Client, party[1].Client);
        host.SetRoomProperties(new() { ["kept"] = 1, ["removed"] = 2 });
        // A null value removes the property, so the late joiner must see only "kept".
        host.SetRoomProperties(new() { ["removed"] = null });
        host.SetOwnProperties(new() { ["rank"] = (short)7 });
        host.Despawn(host.Spawn("gone"));
        var figure = host.Spawn("figure");
        // Only the latest state of an object is kept for late joiners: 4 and not 3. Likewise, of
        // the two buffered "log" messages only the one with `n` = 2 is heard.
        host.Stream(figure, 3);
        host.Stream(figure, 4);
        host.Send(RpcTarget.OTHERS_BUFFERED, "log", new() { ["n"] = 1 });
        host.Send(RpcTarget.OTHERS_BUFFERED, "log", new() { ["n"] = 2 });
        guest.Spawn("the leaver's");
        guest.LeaveRoom();
        rig.Until(() => host.Players.Count == 1);
        // The guest has left the room and would never receive a mark, so only the host is settled.
        rig.Settle(party[0]);
        var late = rig.Connect(3);
        late.Client.JoinRoom(RoomRig.Name);
        // Sent before the answer to the join has arrived. The change must be neither lost nor
        // overwritten by that answer.
        late.Client.SetOwnProperties(new() { ["rank"] = (short)8 });
        rig.Until(() => late.Client.InRoom);
        // Streamed only once the joiner is in the room, so "streamed 5" comes live, after the kept
        // state 4 and the buffered message.
        host.Stream(figure, 5);
        rig.Settle(party[0], late);

        Assert.Equal(["JoinedRoom", "spawned figure of 1", "streamed 4", "log from 1", "streamed 5"],
            late.Heard[2..].Where(line => !line.StartsWith("PlayerPropertiesChanged")));
        Assert.Equal(2, late.LastPayload!["n"]);
        Assert.Equal(["kept"], late.Client.Room!.CustomProperties.Keys);
        Assert.Equal((short)7, late.Client.MasterClient!.CustomProperties["rank"]);
        // It was changed while the answer was on its way.
        Assert.Equal((short)8, host.Players[^1].CustomProperties["rank"]);
    }

    [Theory, MemberData(nameof(Both))]
    public void OnlyTheMasterWritesTheRoomAndPutsOut(Transport transport)
    {
        using var rig = new RoomRig(transport);
        var party = rig.Party(3);
        party[0].Client.SetRoomProperties(new() { ["stage"] = 1 });
        rig.Settle(party);
        party[1].Client.SetRoomProperties(new() { ["stage"] = 2, ["new"] = 2 });
        // A client shows its own write at once, even one that the server will refuse. After the
        // settling below, "stage" is back at 1 and "new" is gone for all members.
        Assert.Equal(2, party[1].Client.Room!.CustomProperties["stage"]);
        // Three packets in one send, put straight on the link, so that it is the service that has
        // to refuse them. Player 2 tries to put out player 3, to make itself master and to remove
        // an object.
        party[1].Link.Send([.. Packet.Of(Op.PutOut, 3), .. Packet.Of(Op.HandOver, 2), .. Packet.Of(Op.Despawn, 1)]);
        rig.Settle(party);
        Assert.All(party, member => Assert.Equal(new RealtimeTable { ["stage"] = 1 }, member.Client.Room!.CustomProperties));
        Assert.Equal((3, 1), (rig.Service.Present(RoomRig.Name)!.Members.Count, party[1].Client.MasterClient!.ID));

        party[0].Client.PutOut(party[0].Client.FindPlayer(3)!);
        rig.Until(() => party[2].Heard.Contains("Disconnected"));
        Assert.Contains("ConnectionLost", party[2].Heard);
    }

    [Theory, MemberData(nameof(Both))]
    public void TheServerDecidesWhoCreatesAndWhoJoins_AndEveryRequestIsAnswered(Transport transport)
    {
        using var rig = new RoomRig(transport);
        Assert.Equal("JoinRoomFailed NoSuchRoom", rig.Join(9).Heard[^1]);
        rig.Service.Reserve(RoomRig.Name, 1);
        var stranger = rig.Connect(8);
        stranger.Client.CreateRoom(RoomRig.Name, new("", 4, true, true, [], [], []));
        // The call returns false because the creation is still unanswered, yet the failure is
        // reported to the guest as well. The wait below therefore looks for both answers, in
        // whatever order they come.
        Assert.False(stranger.Client.JoinRoom("a second request at once"));
        rig.Until(() => stranger.Heard.Contains("CreateRoomFailed NotAllowed") && stranger.Heard.Contains("JoinRoomFailed NotReady"));

        rig.Service.Reserve("small", 8, seats: 3);
        // The reservation's 3 seats win over the 200 that the client asks for.
        stranger.Client.CreateRoom("small", new("", 200, true, true, [], [], []));
        rig.Until(() => stranger.Client.InRoom);
        Assert.Equal(3, stranger.Client.Room!.MaxPlayers);

        // A room for two: accounts 1 and 2 fill it, and account 3 is turned away.
        var host = rig.Create(1, size: 2);
        var first = rig.Join(2);
        Assert.Equal("JoinRoomFailed Full", rig.Join(3).Heard[^1]);
        // An account's new link ends its old one, so that a dead link never holds the seat.
        Assert.True(rig.Join(2).Client.InRoom);
        rig.Until(() => first.Heard.Contains("Disconnected"));

        // The lock names who may enter. Account 2 is refused although it was a member a moment
        // ago, and its new link has ended the one that held the seat, which leaves room for
        // account 4.
        rig.Service.Lock(RoomRig.Name, [1, 4]);
        Assert.Equal("JoinRoomFailed NotAllowed", rig.Join(2).Heard[^1]);
        Assert.True(rig.Join(4).Client.InRoom);
        // Reserving the name anew closes the room that bears it, even with members inside.
        rig.Service.Reserve(RoomRig.Name, 5);
        rig.Until(() => host.Heard.Contains("Disconnected"));
        Assert.Null(rig.Service.Present(RoomRig.Name));
    }

    [Theory, MemberData(nameof(Both))]
    public void ARandomJoinerGetsTheNearestRoomThatPassesItsFilter(Transport transport)
    {
        using var rig = new RoomRig(transport);
        // Distances from 500 are 400 for "far", 20 for "near" and 0 for "another stage", which is
        // ruled out by its C5 of 8. C1 is an integer in one room and a float in the others, and
        // they must compare alike.
        rig.Create(1, "far", new() { ["C1"] = 100f, ["C5"] = 7 });
        rig.Create(2, "near", new() { ["C1"] = 480, ["C5"] = 7 }, size: 2);
        rig.Create(3, "another stage", new() { ["C1"] = 500f, ["C5"] = 8 });
        string Find(int account, string filter)
        {
            var seeker = rig.Connect(account);
            seeker.Client.JoinRandomRoom("lobby", null, 0, filter);
            rig.Until(() => seeker.Client.State != RoomClientState.Joining);
            return seeker.Client.Room?.Name ?? seeker.Heard[^1];
        }

        // The uneven spaces are deliberate input for the filter's reader.
        const string wish = "C5 IN ( 6,7 )AND C1 >= 1 ORDER BY ABS( C1 - 500 ) ";
        // The order of the calls matters: account 4 takes the last of the two seats in "near", so
        // the same wish leads account 5 to "far". A filter that merely matches nothing is told
        // apart from one that isn't accepted.
        Assert.Equal(["near", "far", "RandomJoinFailed NoMatch", "RandomJoinFailed BadFilter"],
            [Find(4, wish), Find(5, wish), Find(6, "C5 = 9"), Find(7, "C5 = 7 OR 1 = 1")]);
    }

    [Fact]
    public void AClosedRoomTakesNoStranger_WhateverItAsksFor_UntilItsHostOpensIt()
    {
        using var rig = new RoomRig(Transport.Memory);
        // Strangers are let in at random only while the room's properties agree with `welcome`: C6
        // is 1 but would have to be 2, so the room is closed for now.
        var host = rig.Create(1, properties: new() { ["C6"] = 1 }, welcome: new() { ["C6"] = 2 });
        // Tries twice with the same account, first without a filter and then with one that fits
        // the closed state exactly. Each try connects anew.
        string[] Try(int account) => [.. new[] { "", "C6 = 1" }.Select(filter =>
        {
            var stranger = rig.Connect(account);
            stranger.Client.JoinRandomRoom("lobby", null, 0, filter);
            rig.Until(() => stranger.Client.State != RoomClientState.Joining);
            return stranger.Heard[^1];
        })];

        Assert.All(Try(2), outcome => Assert.Equal("RandomJoinFailed NoMatch", outcome));
        // Joining by name isn't held back by `welcome`.
        Assert.True(rig.Join(3).Client.InRoom);
        host.Client.SetRoomProperties(new() { ["C6"] = 2 });
        rig.Settle(host);
        // With C6 at 2, the empty filter gets in. "C6 = 1" now fails because the property no
        // longer has that value.
        Assert.Equal(["JoinedRoom", "RandomJoinFailed NoMatch"], Try(2));
    }

    [Fact]
    public void ALongPropertyHoldsAtOnce_AndTravelsAsOftenAsItsLengthAllows()
    {
        using var rig = new RoomRig(Transport.Memory);
        var party = rig.Party(2);
        var (host, guest) = (party[0].Client, party[1].Client);
        var (written, texts) = (host.Written, new HashSet<object?>());
        for (var change = 0; change < 500; change++)
        {
            // Writes 10,000 characters in each of 500 frames, which makes 5 million characters in
            // ten seconds. The host must see each text at once, while the guest may miss those in
            // between.
            host.SetLongRoomProperty("list", $"{change}".PadLeft(10_000));
            rig.Pass(0.02);
            Assert.Equal($"{change}".PadLeft(10_000), host.Room!.CustomProperties["list"]);
            texts.Add(guest.Room!.CustomProperties.GetValueOrDefault("list"));
        }
        // Leaves time for the last text, which must arrive even though no further change pushes it
        // out.
        rig.Pass(2);
        Assert.Equal($"{499}".PadLeft(10_000), guest.Room!.CustomProperties["list"]);
        // At least five whole texts must have gone out, at one byte a character, but no more than
        // a quarter of what the usual limit allows in ten seconds.
        Assert.InRange(host.Written - written, 50_000, 10 * RoomLimits.Usual.BytesPerSecond / 4);
        // Counts the different values the guest saw. A null read before the first arrival counts
        // as one of them.
        Assert.InRange(texts.Count, 5, 20);
    }

    [Fact]
    public void OwnWritesUnderWayAreNotUndoneByTheEchoOfEarlierOnes_AndClocksAgreeDespiteDelay()
    {
        using var rig = new RoomRig(Transport.Memory);
        // Lets the service's clock run on before the client connects, so the client can't simply
        // start from the same zero.
        rig.Pass(100);
        var (chance, delay) = (new System.Random(1), 0.0);
        // Reads `delay` at each call, so the link is quick until it is raised below. From then on
        // each delay is between 0.1 and 0.2 seconds, longer than a step of the loop, and echoes of
        // older counts arrive after newer writes.
        var host = rig.Connect(1, () => rig.DialSlowly(1, () => delay * (1 + chance.NextDouble())));
        rig.Service.Reserve(RoomRig.Name, 1);
        host.Client.CreateRoom(RoomRig.Name, new("", 4, true, true, [], [], []));
        rig.Pass(0.1);
        delay = 0.1;
        var before = 0.0;
        for (var count = 1; count < 200; count++)
        {
            // Counts up from what the client holds itself. If a late echo put back an older
            // number, the sum would fall behind `count`.
            host.Client.SetRoomProperties(new() { ["count"] = host.Client.Room!.CustomProperties.Get("count", 0) + 1 });
            rig.Pass(0.06);
            Assert.Equal(count, host.Client.Room.CustomProperties["count"]);
            // The client's time may be off by 0.06 seconds at most and may not run backwards, even
            // when a correction arrives.
            Assert.InRange(host.Client.Time, System.Math.Max(before, rig.Service.Now - 0.06), rig.Service.Now + 0.06);
            before = host.Client.Time;
        }
    }

    [Fact]
    public void AStandstillOfAllEndsNoLink_AndAKeptRoomWaitsForItsPartyWithWhatItKnew()
    {
        using var rig = new RoomRig(Transport.Memory);
        var party = rig.Party(2);
        // An hour passes without a single dispatch, as when the whole process sleeps. Silence that
        // hits both ends alike must not count as a dead link.
        rig.Time.Advance(TimeSpan.FromHours(1));
        rig.Pass(10);
        Assert.All(party, member => Assert.True(member.Client.InRoom));

        party[0].Client.SetRoomProperties(new() { ["second"] = 7 });
        rig.Service.Lock(RoomRig.Name, [1, 2]);
        rig.Service.Keep(RoomRig.Name, true);
        // The property must have reached the service before the links are cut, or the kept room
        // couldn't know it.
        rig.Settle(party);
        foreach (var member in party) ((MemoryLink)member.Link).Cut();
        var left = rig.Service.Now;
        // 240 seconds empty are survived, while the 301 at the end are not. Account 3 is refused
        // by the lock, which also shows that the room still exists.
        rig.Pass(240);
        Assert.Equal("JoinRoomFailed NotAllowed", rig.Join(3).Heard[^1]);
        var back = rig.Join(2).Client;
        // The first to return becomes master, although account 1 held that place before.
        Assert.True(back.LocalPlayer.IsMasterClient);
        Assert.Equal((7, left), (back.Room!.CustomProperties["second"], back.Room.EmptySince));

        // It is in use again, and doesn't count its time any more.
        rig.Pass(301);
        Assert.NotNull(rig.Service.Present(RoomRig.Name));

        back.LeaveRoom();
        rig.Pass(301);
        Assert.Null(rig.Service.Present(RoomRig.Name));
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(10, false)]
    public void AStalledLinkLosesNothing_ButEndsOnBothSidesAfterEightSeconds(double seconds, bool survives)
    {
        using var rig = new RoomRig(Transport.Memory);
        var party = rig.Party(2);
        var link = (MemoryLink)party[0].Link;
        link.IsStalled = true;
        for (var i = 0; i < 2000; i++) party[0].Client.Send(RpcTarget.OTHERS, "burst", []);
        rig.Pass(seconds);
        // Freeing the link after its end must bring nothing back: the other member hears none of
        // the 2000 messages, not a part of them, and has become master.
        link.IsStalled = false;
        rig.Pass(1);

        Assert.Equal((survives, !survives), (party[0].Client.InRoom, party[1].Client.LocalPlayer.IsMasterClient));
        Assert.Equal(survives ? 2000 : 0, party[1].Heard.Count(line => line.StartsWith("burst")));
    }
}
