/*
 * Sends a server inside the test more, larger or slower requests than a game would, and checks
 * that the excess is refused while other calls still get their answer. Where the client itself
 * matters, its API classes are used; spellings, headers and unfinished bodies that it wouldn't
 * send go through RawCaller or bare connections. A code of 0 stands for an accepted call and
 * Refusal.TooOften for one over its limit. Each test starts a server of its own, so what one test
 * uses up doesn't count against the next.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Net.Security;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using ONYR.Config;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.BigBattleMatching.Request;
using ONYR.Data.WebAPI.Chat.Request;
using ONYR.Data.WebAPI.Friend;
using ONYR.Data.WebAPI.Friend.Request;
using ONYR.Data.WebAPI.Menu.Request;
using ONYR.Data.WebAPI.Transmigration.Request;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Server;
using ONYR.Server.Chat;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using ONYR.UI.Scenes.Myroom.Menu.Friend;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Network.WebAPI.Client;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests;

/// <summary>One caller asks for far more than any game would, and the others don't notice.</summary>
public sealed class HostileCallerTests
{
    private const int Crowd = 400;

    /// <summary>How often each action may be called at once, and what stands in the request: the group is the caller's.</summary>
    private static readonly Dictionary<string, (int Most, Func<int, int, object> Request)> greed = new()
    {
        ["auth/signup"] = (30, (_, _) => new SignupApiRequestData { Uuid = $"{Guid.NewGuid()}" }),
        ["auth/signin"] = (30, (_, _) => new SigninApiRequestData { Uuid = $"{Guid.NewGuid()}" }),
        ["transmigration/set_password"] = (30, (time, _) => new SetPasswordRequestData { password = $"{time}" }),
        ["big_battle_matching/entry_room"] =
            (40, (time, _) => new EntryRoomRequestData { big_battle_stage_id = 10010110, entry_room_status = 1, deck_number = time }),
        ["big_battle_matching/search_room"] = (40, (time, _) => new SearchRoomRequestData { big_battle_room_id = 10000 + time }),
        ["friend/search_user"] = (60, (_, _) => new SearchUserRequestData { search_type = (int)FriendSearchBase.SearchType.RECOMMEND }),
        ["chat/send_chat_message"] = (40, (time, group) =>
            new SendChatMessageRequestData
            {
                chat_room_id = group,
                chat_room_type = (int)ChatRoomType.GROUP,
                chat_message_text = $"{time}",
            }),
        // Each new name is a line of the chat.
        ["chat/set_group_chat_room_name"] = (40, (time, group) =>
            new SetGroupChatRoomNameRequestData { group_chat_room_id = group, group_chat_room_name = $"{time}", group_icon_id = 1 }),
    };

    public static TheoryData<string> Actions => [.. greed.Keys];

    [Theory, MemberData(nameof(Actions))]
    public void WhatOneCouldUseUpForAllHasALimit(string path)
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        var id = (int)UserContext.UserId;
        var group = game.Server.With(store =>
        {
            SampleChats.Furnish(store, id);
            return new ChatRooms(store, id).Groups.Single().Id;
        });
        var (caller, (most, request)) = (new RawCaller(game.Server.Address), greed[path]);
        var began = Stopwatch.StartNew();
        // Goes 15 calls past the limit, so that a refusal has to turn up in the list. ToList sends
        // everything now and once, within the measured time; the codes are read twice below.
        var codes = Enumerable.Range(0, most + 15).Select(time =>
        {
            // Calls 0, 1 and 2 go to the path with no, one and two slashes at its end, and so on
            // in turn. All spellings must count as one action, or each would get a limit of its
            // own.
            var (body, spelled) = (MsgPacker.ObjectPack.Pack(request(time, group)), path + new string('/', time % 3));
            // Strangers claim another user id with each call, which must not give them a fresh
            // count either.
            return path.StartsWith("auth/") ? caller.PostAsStranger(spelled, body, claimed: 500_000_000 + time)
                : caller.Post(spelled, body);
        }).ToList();
        // The game's own sign-up counts too, and while a busy machine takes its time, further calls fall due.
        Assert.InRange(codes.IndexOf(Refusal.TooOften), most - 1, most + (int)began.Elapsed.TotalSeconds);
        Assert.All(codes[..(most - 1)], code => Assert.Equal(0, code));
        Assert.Equal(0, caller.Post("maintenance/get_maintenance_list", [0x80]));
    }

    /// <summary>What a caller itself says of its way here is no proof.</summary>
    [Fact]
    public void BehindAProxyEachGuestCountsForItself_ByTheAddressThatTheProxyAdds()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        var caller = new RawCaller(game.Server.Address);
        // Forty sign-ups are more than the 30 of the table. Here they share the first address and
        // differ in the last, so none is refused; below it is the other way round, and they are
        // counted as one guest.
        Assert.All(Enumerable.Range(1, 40), guest => Assert.Equal(0, SignUp($"1.2.3.4, 10.0.0.{guest}")));
        Assert.Contains(Refusal.TooOften, Enumerable.Range(1, 40).Select(lie => SignUp($"10.1.1.{lie}, 5.6.7.8")));

        long SignUp(string way)
        {
            caller.Headers["X-Forwarded-For"] = way;
            return caller.PostAsStranger("auth/signup", MsgPacker.ObjectPack.Pack(new SignupApiRequestData { Uuid = $"{Guid.NewGuid()}" }));
        }
    }

    /// <summary>The older answers then have the later times.</summary>
    [Fact]
    public void ARepeatedCallIsKnown_AlsoAfterTheClockWasSetBack()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        // These are more than the 300 answers that are kept. Once the clock is a day back, new
        // answers carry earlier times than these; a clean-up by time would drop the new ones
        // first, and a repeated call would then be carried out again.
        for (var time = 0; time < 350; time++) Comment(time);
        game.Time.Advance(TimeSpan.FromDays(-1));
        game.RestartServer();
        // Starts at 1000 so that no text equals one of the first 350: the first call of each pair
        // must be new.
        for (var time = 1000; time < 1350; time++)
        {
            Comment(time);
            // Read between the two calls, so that the comparison covers the repeat alone. The
            // repeat is answered with 0 like the first, but must change nothing in the store.
            var changes = game.Server.With(store => store.Changes);
            Comment(time);
            Assert.Equal(changes, game.Server.With(store => store.Changes));
        }

        void Comment(int time) => Assert.Equal(0, new RawCaller(game.Server.Address).Post("menu/set_user_comment",
            MsgPacker.ObjectPack.Pack(new SetUserCommentRequestData { comment = $"{time}" })));
    }

    [Fact]
    public void NobodyFillsTheDisk()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        var (caller, id) = (new RawCaller(game.Server.Address), UserContext.UserId);
        for (var time = 0; time < 1000; time++)
        {
            // A new text each time, because a repeated call would leave no further answer in the
            // store, and the count would prove nothing.
            var request = new SetUserCommentRequestData { comment = $"{time}" };
            Assert.Equal(0, caller.Post("menu/set_user_comment", MsgPacker.ObjectPack.Pack(request)));
        }
        // All but the last 300 answers are deleted whenever 300 have come.
        Assert.InRange(game.Server.With(store => store.All<ApiOutcome>(id).Count), 1, 600);
    }

    /// <summary>A player at the first rank has room for twenty, of which one address may take half.</summary>
    [Fact]
    public void OneAddressCantFillSomebodysFriendRequests()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        var popular = (int)UserContext.UserId;
        game.World.Run(MenuApiClient.SetUserName(new() { name = "人気者" }));
        var answers = Enumerable.Range(0, 12).Select(_ =>
        {
            // Without its data folder the client no longer knows its user, so signing in makes a
            // new one at the same address.
            Directory.Delete(Folders.Current.Data, recursive: true);
            game.StartClient();
            game.SignIn();
            var call = FriendApiClient.RequestFriend(new() { request_user_id = popular }, null);
            game.World.Run(call);
            return (RequestFriendApiResponseStatus)call.Response!.result_status;
        }).ToList();
        Assert.All(answers[..10], answer => Assert.Equal(RequestFriendApiResponseStatus.OK, answer));
        Assert.All(answers[10..], answer => Assert.Equal(RequestFriendApiResponseStatus.OPPONENT_REQUEST_MAX, answer));
        // The last of the twelve, who is still signed in. Its request was refused, so the popular
        // player may still be recommended to it, and it may ask again.
        var friend = (int)UserContext.UserId;
        Assert.True(IsRecommended());
        Assert.Equal(RequestFriendApiResponseStatus.OK,
            game.Server.With(store => new Friends(store, friend).Ask(popular, "another address")));
        // Who has been asked can't be asked again, and would only take the place of others.
        Assert.False(IsRecommended());
        // Nor does an answer fill the list of the one who asked.
        Assert.Equal(AcceptFriendRequestApiResponseStatus.OPPONENT_FRIEND_MAX, game.Server.With(store =>
        {
            // The neighbour becomes a friend at once and takes one place. With the limit then set
            // to 1, the asker's list is full, so the popular player's acceptance must fail.
            new Friends(store, friend).Ask(Profiles.Neighbours.First());
            MasterData.UserGrow.Values.First().max_friend_number = 1;
            return new Friends(store, popular).Accept(friend);
        }));

        bool IsRecommended()
        {
            var search = FriendApiClient.SearchUser(new() { search_type = (int)FriendSearchBase.SearchType.RECOMMEND }, null);
            game.World.Run(search);
            return search.Response!.user_list!.Any(user => user.user_id == popular);
        }
    }

    /// <summary>All stand before the door at once, and stay.</summary>
    [Fact]
    public async Task ManyFriendsOfOneAddressComeIn_ButStrangersCantTakeAllConnections_AndItIsToldOnce()
    {
        var (folder, served) = (Directory.CreateTempSubdirectory("onyr-crowd-").FullName, Repository.Path("artifacts/content/served"));
        var door = new OpenDoor(folder, port: 0);
        var log = new ConcurrentQueue<string>();
        using (GameServer.Start(folder, served, log: line => log.Enqueue(line.Text), door: door))
        {
            var key = door.Digits[door.Fingerprint.Length..];
            var friends = Come(Crowd / 4);
            Assert.All(await Ask(friends, key), answer => Assert.Contains("200", answer));
            Assert.Empty(log);
            // The 100 friends haven't been disposed of yet, so the 400 strangers come on top of
            // them. At most 200 may get as far as the answer 401; for the others the line lacks
            // it.
            var strangers = Come(Crowd);
            Assert.InRange((await Ask(strangers, key + "0")).Count(answer => answer.Contains("401")), 1, Crowd / 2);
            Assert.Single(log);
            foreach (var guest in friends.Concat(strangers)) guest.Dispose();
        }
        Directory.Delete(folder, recursive: true);

        List<TcpClient> Come(int count) =>
            [.. Enumerable.Range(0, count).Select(_ => new TcpClient($"{IPAddress.Loopback}", door.Port))];

        // Reads only the first line of the answer and leaves the connection open. A guest whose
        // connection breaks off gives an empty text instead of an error, so that the test can
        // count the answers.
        Task<string[]> Ask(List<TcpClient> guests, string key) => Task.WhenAll(guests.Select(async guest =>
        {
            try
            {
                var talk = new SslStream(guest.GetStream(), false, (_, _, _, _) => true);
                await talk.AuthenticateAsClientAsync("Onyr");
                await talk.WriteAsync(Encoding.ASCII.GetBytes(
                    $"GET {WireVersion.Path}?{WireVersion.With(served)} HTTP/1.1\r\nHost: Onyr\r\n"
                    + $"Authorization: {PinnedServer.KeyScheme} {key}\r\n\r\n"));
                return await new StreamReader(talk).ReadLineAsync() ?? "";
            }
            catch (IOException) { return ""; }
        }));
    }

    /// <summary>Each takes memory from its first byte on, so that few are read at once.</summary>
    [Fact]
    public void BodiesThatNeverEndAreRefused_AndHoldUpOnlyWhoSendsThem()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        var address = new Uri(game.Server.Address);
        // Promises a body of RequestRecords.MostBytes and then sends none of it, so the server
        // goes on waiting for each guest it has begun to read.
        var beginning = $"POST /auth/signup HTTP/1.1\r\nHost: {address.Authority}\r\nContent-Length: {RequestRecords.MostBytes}\r\n\r\n";
        var crowd = Enumerable.Range(0, Crowd).Select(_ => new TcpClient(address.Host, address.Port)).ToList();
        crowd.ForEach(guest => guest.Client.Send(Encoding.ASCII.GetBytes(beginning)));
        Assert.True(SpinWait.SpinUntil(() => crowd.Count(IsRefused) > Crowd / 2, TimeSpan.FromSeconds(20)), "All are read.");

        // Comes from another address than the crowd, whose connections are disposed of only
        // afterwards: this call must be answered in the meantime.
        var other = new RawCaller(game.Server.Address) { Headers = { ["X-Forwarded-For"] = "10.0.0.1" } };
        Assert.Equal(0, other.Post("maintenance/get_maintenance_list", [0x80]));
        crowd.ForEach(guest => guest.Dispose());

        static bool IsRefused(TcpClient guest)
        {
            var status = new byte["HTTP/1.1 503".Length];
            // Available is checked first so that Receive doesn't wait. Peek leaves the bytes in
            // place, since each round of SpinUntil looks at the guests anew.
            return guest.Available >= status.Length && guest.Client.Receive(status, SocketFlags.Peek) == status.Length
                && status.AsSpan().EndsWith("503"u8);
        }
    }

    [Fact]
    public void TheRoomsLinksGoOn_HoweverManyWaitForTheServersWork()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-crowd-").FullName;
        using (var game = HeadlessWorld.OnRealTime())
        using (var server = GameServer.Start(folder, Repository.Path("artifacts/content/served")))
        using (var nobody = new HttpClient())
        {
            WebApiSettings.Setup(
                server.Address, OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY, false, true, 0, 3, 20);
            // The user and the key have to be there before the link is opened, because its headers
            // are signed with the session.
            game.Run(UserContext.CreateUserDataAsync());
            game.Run(UserContext.UpdateCryptoKeyAsync());
            var rooms = new Uri(server.Address.Replace("http", "ws") + "/rooms");
            using var link = new WebSocketLink(rooms, RealtimeNetwork.Session.SignedHeaders());
            link.Send(Packet.Of(Op.Hello, RoomLimits.Version));
            Assert.True(Hears(Op.Welcome));
            // The function given to With occupies the server's store, so calls that need it pile
            // up meanwhile. The link must still answer five beats, each within five seconds. The
            // calls are returned unfinished, since waiting in here for one that needs the store
            // would never end.
            var calls = server.With(_ =>
            {
                var waiting = Enumerable.Range(0, Crowd).Select(_ => nobody.PostAsync(server.Address + "/auth/signup", null)).ToArray();
                for (var beat = 0; beat < 5; beat++)
                {
                    link.Send(Packet.Of(Op.Beat, 1.0));
                    Assert.True(Hears(Op.BeatBack), "The link stands still.");
                }
                return waiting;
            });
            // Any answer will do, even a refusal: what counts is that each call gets one once the
            // store is free.
            game.Until(() => Array.TrueForAll(calls, call => call.IsCompletedSuccessfully));

            // Drops packets of other kinds until the wanted one comes; after five seconds without
            // it the result is false.
            bool Hears(Op kind) => SpinWait.SpinUntil(() =>
            {
                if (!link.TryReceive(out var bytes)) return false;
                ReadOnlyMemory<byte> packet = bytes;
                return Packet.Take(ref packet)[0] is Op op && op == kind;
            }, TimeSpan.FromSeconds(5));
        }
        Directory.Delete(folder, recursive: true);
    }
}
