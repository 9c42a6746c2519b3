/*
 * Runs the chat controller's actions directly on a server's store, without a client or a wire, and
 * checks who may read, write, invite and join. The constructor makes four players and befriends
 * ann with ben and cai; ben and cai are not made friends of each other, and the stranger has
 * nobody. The helper As performs an action in the name of one player, and the shorter helpers for
 * creating, saying and reading are built on it. Groups are always created by ann. Each test has
 * its own folder and server, so rooms and blocks don't carry over.
 */
using System;
using System.IO;
using System.Linq;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Chat;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.Server.Storage;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using Xunit;

namespace ONYR.Tests;

/// <summary>Three friends and a stranger, and what the server lets each of them read and write.</summary>
public sealed class ChatTests : IDisposable
{
    private const int Group = (int)ChatRoomType.GROUP, Friend = (int)ChatRoomType.FRIEND;
    /// <summary>
    /// A refusal's code is a long, so the status is cast once here to be compared with it.
    /// </summary>
    private const long NoSuchRoom = (long)ChatApiResultStatus.DISSOLUTION_ROOM;

    private readonly string folder = Directory.CreateTempSubdirectory("onyr-chat-").FullName;
    private readonly GameServer server;
    private readonly int ann, ben, cai, stranger;

    public ChatTests()
    {
        // The stepped time lets a test move the server's clock itself. The server has to run
        // before the players are made, as they are written to its store.
        server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), time: new SteppedTime());
        (ann, ben, cai, stranger) = (Player(), Player(), Player(), Player());
        // A friendship needs both sides to ask, so ann asks the other and the other asks ann.
        foreach (var other in new[] { ben, cai })
            server.With(store => (new Friends(store, ann).Ask(other), new Friends(store, other).Ask(ann)));

        int Player() => server.With(store => (int)NewPlayer.Create(store).Id);
    }

    public void Dispose()
    {
        // The server goes first, because files that it still holds open could keep the folder from
        // being deleted.
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Every action gets a new controller, with the store and the account as they are at that
    /// moment. The account must exist.
    /// </summary>
    private T As<T>(int who, Func<ChatController, T> action) =>
        server.With(store => action(new() { Store = store, Player = store.Find<Account>(who)! }));

    /// <summary>
    /// Fails the test unless the action throws a Refusal, and gives its code for comparison.
    /// </summary>
    private long Refused(int who, Func<ChatController, object> action) => Assert.Throws<Refusal>(() => As(who, action)).Code;

    /// <summary>
    /// An answer without a group gives room 0, so a failed creation compares as (FAILED, 0).
    /// </summary>
    private (ChatApiResultStatus Status, int Room) Create(params int[] invited)
    {
        var made = As(ann, chat =>
            chat.CreateGroupChatRoom(new() { group_chat_room_name = "組", group_icon_id = 1, user_id_list = invited }));
        return ((ChatApiResultStatus)made.result_status, made.group_chat_room?.group_chat_room_id ?? 0);
    }

    private UserChatRoomData[] Rooms(int who, int type) =>
        As(who, chat => chat.GetChatRoomList(new() { chat_room_type = type })).chat_room_list!;

    /// <summary>
    /// Gives the bare status: 0 when the message was taken, 1 when the room is closed to the
    /// player. A text that breaks the rules throws a Refusal instead.
    /// </summary>
    private int Say(int who, int room, string text, int type = Group) =>
        As(who, chat =>
            chat.SendChatMessage(new() { chat_room_id = room, chat_room_type = type, chat_message_text = text })).result_status;

    /// <summary>What players have said; none when the room is refused.</summary>
    private string[]? Read(int who, int room, int type = Group, int after = 0) =>
        As(who, chat => chat.GetChatMessageList(new() { chat_room_id = room, chat_room_type = type, latest_chat_message_id = after }))
            .chat_message_list?.Where(message => !message.IsSystemMessage).Select(message => message.chat_message_text).ToArray();

    [Fact]
    public void NobodyReadsOrWritesARoomThatTheyAreNotIn()
    {
        // The group has to be created, but the room of two friends is already in the list and is
        // found by the friend's id.
        var (group, pair) = (Create(ben).Room, Rooms(ann, Friend).Single(room => room.user_id == ben).chat_room_id);
        Assert.Equal((0, 0), (Say(ann, group, "内緒"), Say(ann, pair, "ふたりだけ", Friend)));
        As(ben, chat => chat.ExitGroupChatRoom(new() { group_chat_room_id = group }));

        // Three ways to be outside: no friend of anybody, a friend who was never invited, and a
        // member who has left.
        foreach (var outsider in new[] { stranger, cai, ben })
        {
            // Reading and writing answer with no list and status 1, while the four actions below
            // throw. Both ways have to be checked.
            Assert.Equal((null, 1), (Read(outsider, group), Say(outsider, group, "やあ")));
            Assert.All(new Func<ChatController, object>[]
            {
                chat => chat.GetGroupChatMemberList(new() { group_chat_room_id = group }),
                chat => chat.InviteGroupChatRoom(new() { group_chat_room_id = group, user_id_list = [ann] }),
                chat => chat.SetGroupChatRoomName(new() { group_chat_room_id = group, group_chat_room_name = "乗っ取り", group_icon_id = 1 }),
                chat => chat.ExitGroupChatRoom(new() { group_chat_room_id = group }),
            }, action => Assert.Equal(NoSuchRoom, Refused(outsider, action)));
        }
        Assert.Equal(["内緒"], Read(ann, group)!);
        Assert.Equal(["ふたりだけ"], Read(ben, pair, Friend)!);
        Assert.Null(Read(cai, pair, Friend));
        // The id of a friends' room is passed off as a group's, which would let a third player
        // into a private talk. Ann is in that room, yet it isn't found as a group.
        Assert.Equal(NoSuchRoom,
            Refused(ann, chat => chat.InviteGroupChatRoom(new() { group_chat_room_id = pair, user_id_list = [cai] })));

        // One side is enough to end a friendship. After that ben can't read the room and ann can't
        // write to it.
        server.With(store => { new Friends(store, ben).Release(ann); return 0; });
        Assert.Equal((null, 1), (Read(ben, pair, Friend), Say(ann, pair, "まだいる？", Friend)));
    }

    [Fact]
    public void MessagesAreNewsUntilTheyAreRead_ButNotThoseOfTheBlocked_NorThoseFromBeforeJoining()
    {
        var room = Create(ben).Room;
        // Said before cai is invited, so it must be missing from what cai reads later.
        Say(ann, room, "一");
        As(ann, chat => chat.InviteGroupChatRoom(new() { group_chat_room_id = room, user_id_list = [cai] }));
        // Ben has now read the first message. What is news to him from here on comes from the
        // lines below.
        Read(ben, room);
        As(ben, chat => chat.SetChatBlockUser(new() { user_id = cai, chat_block_flag = true }));
        Say(cai, room, "二");
        Assert.False(As(ben, chat => chat.GetChatNoticeFlag()).group_chat_notice_flag);
        // The first two characters come back as two asterisks, for both readers.
        Say(ann, room, "運営です");

        Assert.Equal((1, true),
            (Rooms(ben, Group).Single().new_chat_message_count, As(ben, chat => chat.GetChatNoticeFlag()).group_chat_notice_flag));
        // Reading starts from message 0 again, so ben gets the first text although he has read it
        // before. The text of cai, whom he blocked, is left out.
        Assert.Equal(["一", "**です"], Read(ben, room)!);
        Assert.Equal(["二", "**です"], Read(cai, room)!);
        Assert.Equal(0, Rooms(ben, Group).Single().new_chat_message_count);

        // The loop runs once more than the number kept. If 3 were kept, it would say 0 to 3, and
        // 1, 2 and 3 would remain: the oldest go first.
        for (var i = 0; i <= ChatRooms.MessagesKept; i++) Say(ann, room, $"{i}");
        Assert.Equal(Enumerable.Range(1, ChatRooms.MessagesKept).Select(i => $"{i}"), Read(ben, room)!);
    }

    /// <summary>Players' games then know more than the server, and ask for what follows the last message that they have.</summary>
    [Fact]
    public void AfterABackupWasPutBackNewMessagesArrive()
    {
        var room = Create(ben).Room;
        // Taken before the three messages, so the room that is put back knows nothing of them.
        var backup = server.With(store => store.Find<ChatRoom>(room)!);
        foreach (var text in (string[])["一", "二", "三"]) Say(ann, room, text);
        var known = server.With(store => store.Find<ChatRoom>(room)!.LastMessageId);
        // Time moves on before the old record returns. The next message must get an id above the
        // one ben knows, although the restored room never saw that id.
        server.SteppedTime!.Advance(TimeSpan.FromHours(1));
        server.With(store => { store.Save(backup, room); return 0; });
        Say(ann, room, "四");
        // Asking for what follows the known id finds the new message only if its id is higher. An
        // id counted on from the restored room would be passed over.
        Assert.Equal(["四"], Read(ben, room, after: known)!);
    }

    [Fact]
    public void OnlyFriendsWhoCanAndWantToAreBroughtIn()
    {
        Assert.Equal((ChatApiResultStatus.FAILED, 0), Create(stranger));
        // Cai blocks ann, so the invitation below brings in ben alone and reports that some were
        // invited.
        As(cai, chat => chat.SetChatBlockUser(new() { user_id = ann, chat_block_flag = true }));
        Assert.Equal(ChatApiResultStatus.SOME_INVITE, Create(ben, cai).Status);
        Assert.Empty(Rooms(cai, Group));

        while (Rooms(ann, Group).Length < ChatRooms.MostGroups) Assert.Equal(ChatApiResultStatus.SUCCESS, Create(ben).Status);
        // Ann herself is in as many groups as she may be, and that is a refusal rather than a
        // status.
        Assert.Throws<Refusal>(() => Create(ben));
        var first = Rooms(ann, Group)[0].chat_room_id;
        // Ann leaves one group and has a place free, but ben stays in it and is still at his
        // limit. The creation then fails because nobody can be brought in.
        As(ann, chat => chat.ExitGroupChatRoom(new() { group_chat_room_id = first }));
        Assert.Equal(ChatApiResultStatus.FAILED, Create(ben).Status);
    }

    [Fact]
    public void NeighboursJoin_AndTheirGroupEndsWithItsLastPlayer()
    {
        // A neighbour needn't ask back: one request by ann is enough to invite him.
        var neighbour = Profiles.Neighbours.First();
        server.With(store => new Friends(store, ann).Ask(neighbour));
        var (status, room) = Create(neighbour);
        Assert.Equal((ChatApiResultStatus.SUCCESS, 2), (status, Rooms(ann, Group).Single().member_count));
        As(ann, chat => chat.ExitGroupChatRoom(new() { group_chat_room_id = room }));
        // The neighbour never left, but he doesn't keep a group alive. With ann gone its record is
        // deleted.
        Assert.Null(server.With(store => store.Find<ChatRoom>(room)));
    }

    [Fact]
    public void WhatTheClientWouldNotSendIsRefused()
    {
        var room = Create(ben).Room;
        // Nothing at all, blanks including the wide space, a line break, and one character more
        // than allowed.
        foreach (var text in new[] { "", "　 ", "二\n行", new string('長', ChatRooms.MostOfText + 1) })
            Assert.Throws<Refusal>(() => Say(ann, room, text));
        // The third stamp is for fights only.
        foreach (var stamp in new[] { -1, 3, 999 })
            Refused(ann, chat => chat.SendChatMessage(new() { chat_room_id = room, chat_room_type = Group, stamp_id = stamp }));
        // One thing is wrong in each: a word in the name, a blank name, a name one character too
        // long, an icon 0.
        foreach (var (name, icon) in new[] { ("公式の組", 1), (" ", 1), (new string('長', ChatRooms.MostOfName + 1), 1), ("組", 0) })
            Refused(ann, chat =>
                chat.SetGroupChatRoomName(new() { group_chat_room_id = room, group_chat_room_name = name, group_icon_id = icon }));
        // From here on even a harmless text is refused, so the reason is the restriction and not
        // the message.
        server.To("chat-restricted");
        Assert.Throws<Refusal>(() => Say(ann, room, "こんにちは"));
        Assert.Empty(Read(ben, room)!);
    }
}
