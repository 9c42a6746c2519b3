/*
 * Checks the rules by which the server makes, finds, regroups and ends raid rooms. RaidParty sets
 * up a running raid; the tests change its record, its connections or its clock and then call the
 * controllers directly as one of the players. Players are named by their place in party.Ids: 0 is
 * the host, and the last is the stranger. Ask, Search, Enter and TypeOf shorten the calls that the
 * tests share.
 */
using System;
using System.Linq;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.BigBattleMatching;
using ONYR.Data.WebAPI.BigBattleMatching.Response;
using ONYR.Data.WebAPI.BigBattleMenu.Response;
using ONYR.Network.Realtime;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.Server.Raids;
using ONYR.UI.Scenes.BigBattleRoom;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using Xunit;
using static ONYR.Tests.Raids.RaidParty;
using static ONYR.UI.Scenes.BigBattleRoom.RoomEntryType;

namespace ONYR.Tests.Raids;

/// <summary>The server's side of a room, up to the party's setting out and after its end.</summary>
public sealed class MatchingTests
{
    /// <summary>
    /// Fixes the controller's type, so that the type of the answer can be inferred from the action.
    /// </summary>
    private static T Ask<T>(RaidParty party, int who, Func<BigBattleMatchingController, T> action) => party.Call(who, action);

    private static SearchRoomResultStatus Search(RaidParty party, int number = Number) =>
        (SearchRoomResultStatus)Ask(party, 0, matching => matching.SearchRoom(new() { big_battle_room_id = number })).matching_status;

    /// <summary>
    /// Asks for the count after the running raid's, as a party does that goes on in the same room:
    /// the raid is number 1, so this asks for 2.
    /// </summary>
    private static EntryRoomResponseData Enter(RaidParty party, int who, RoomEntryStatus way, int stage = Stage) =>
        Ask(party, who, matching => matching.EntryRoom(new()
        {
            big_battle_stage_id = stage,
            entry_room_status = (int)way,
            big_battle_room_id = Number,
            room_increment_count = Count + 1,
        }));

    private static RoomEntryType TypeOf(EntryRoomResponseData answer) => (RoomEntryType)answer.entry_room_type;

    /// <summary>
    /// Player 1 is the stranger here, since the party has only one member.
    /// </summary>
    [Theory]
    [InlineData(10010140)]
    [InlineData(10020110)]
    [InlineData(1)]
    public void NoRoomIsMadeForAStageThatIsLockedOrHasNone(int stage)
    {
        using var party = new RaidParty(1);
        Assert.Equal(BigBattleMatchingApiClient.StageNotOpen,
            Assert.Throws<Refusal>(() => Enter(party, 1, RoomEntryStatus.CREATE, stage)).Code);
    }

    [Fact]
    public void OnlyTheMasterSetsOut_WithThoseWhoAreThere_AndMayRepeatIt()
    {
        using var party = new RaidParty(2);
        // Back to a raid that has not set out and has no members, so those found at the end can
        // only come from GoBattle.
        party.Change(raid => (raid.State, raid.Members) = (RaidState.Gathering, []));
        // The list names both players, the stranger and the host a second time. Only the first two
        // may end up as members, once each.
        void Go(int who) => Ask(party, who, matching => matching.GoBattle(new()
        {
            big_battle_room_id = Number,
            room_increment_count = Count,
            big_battle_room_member_list = [.. party.Ids.Append(party.Ids[0])
                .Select(id => new Data.WebAPI.BigBattleMatching.Request.GoBattleRequestPartyData { user_id = id })],
        }));

        // A guest's wish to dismiss the room must change nothing: the search below still finds it
        // open.
        Ask(party, 1, matching => matching.DismissedRoom(new() { big_battle_room_id = Number, room_increment_count = Count }));
        Assert.Equal((SearchRoomResultStatus.MATCHING, SearchRoomResultStatus.NOT_MATCHING),
            (Search(party), Search(party, Number + 1)));
        Assert.Throws<Refusal>(() => Go(1));
        Go(0);
        // The host may send the same request again, as after a lost answer, without being refused.
        Go(0);
        Assert.Equal(SearchRoomResultStatus.USED, Search(party));
        party.Change(raid => Assert.Equal(party.Ids[..2], raid.Members.Select(member => (int)member.User)));
    }

    [Fact]
    public void ARegroupedPartyGetsOneHost_AlsoWhenItAsksAgain_AndNoStrangers()
    {
        using var party = new RaidParty(3);
        RoomEntryType Regroup(int who) => TypeOf(Enter(party, who, RoomEntryStatus.REASSEMBLY));

        // The raid is still running, so there is nothing to regroup yet.
        Assert.Equal(NOT_FOUND, Regroup(1));
        party.Change(raid => raid.State = RaidState.Won);
        // Asked from left to right. The stranger finds nothing, the first member to ask becomes
        // host though player 0 led the raid, the next is a guest, and the new host keeps that part
        // when asking again.
        Assert.Equal([NOT_FOUND, REASSEMBLY_HOST, REASSEMBLY_GUEST, REASSEMBLY_HOST],
            [Regroup(3), Regroup(1), Regroup(0), Regroup(1)]);
        // Once the new host makes a room of their own, player 2 has no party left to regroup with.
        Assert.InRange(Enter(party, 1, RoomEntryStatus.CREATE).big_battle_room_id, 10000, 99999);
        Assert.Equal(NOT_FOUND, Regroup(2));
    }

    [Fact]
    public void APartyRegroups_AlsoWhenItsHostHasLeftWithTheWinUnreported()
    {
        using var party = new RaidParty(3);
        foreach (var guest in (int[])[1, 2]) party.Battle(guest, battle => battle.Clear(Win()));
        // Both guests have reported the win, but the host is still in the room and has not, so
        // regrouping has to wait.
        Assert.Equal(NOT_FOUND, TypeOf(Enter(party, 2, RoomEntryStatus.REASSEMBLY)));
        party.Disconnect(0);
        var offer = Ask(party, 1, matching => matching.CheckJoinRoom());
        // With the host gone, the guest is neither offered the raid again nor told of an error.
        Assert.Equal((false, 0), (offer.join_flag, offer.ReturnCode));
        foreach (var guest in (int[])[1, 2]) party.Disconnect(guest);
        // With all three out of the room, the first guest to ask becomes host, though the old host
        // never reported the win.
        Assert.Equal(REASSEMBLY_HOST, TypeOf(Enter(party, 2, RoomEntryStatus.REASSEMBLY)));
    }

    [Fact]
    public void ACallForHelpThatNamesNoRoomGoesToAllGroups()
    {
        const int Group = (int)ChatRoomType.GROUP;
        using var party = new RaidParty(1);
        party.Change(raid => raid.State = RaidState.Gathering);
        var (caller, friend) = (party.Ids[0], party.Ids[1]);
        // Each asks the other, which makes them friends.
        party.Server.With(store => (new Friends(store, caller).Ask(friend), new Friends(store, friend).Ask(caller)));
        for (var group = 0; group < 2; group++)
            party.Call<ChatController, object>(0, chat =>
                chat.CreateGroupChatRoom(new() { group_chat_room_name = "組", group_icon_id = 1, user_id_list = [friend] }));
        // The request names the raid but no chat room, so it has to reach both groups made above.
        party.Menu(0, menu => menu.RequestChatRoom(new() { big_battle_room_id = Number, room_increment_count = Count }));
        var heard = party.Call<ChatController, int[]>(1, chat =>
            [.. from room in chat.GetChatRoomList(new() { chat_room_type = Group }).chat_room_list
                let messages = chat.GetChatMessageList(new() { chat_room_id = room.chat_room_id, chat_room_type = Group })
                select messages.chat_message_list![^1].invite_big_battle_room_id]);
        // The last message in each of the friend's two groups carries the room's number, yet only
        // one call for help is kept for the friend.
        Assert.Equal([Number, Number], heard);
        Assert.Single(party.Server.With(store => store.All<CallForHelp>(friend)));
    }

    [Fact]
    public void ARaidIsForgottenAfterDays_WithAllThatItLeft()
    {
        using var party = new RaidParty(1);
        // Leaves a snapshot and then a result behind, so that there is more than the raid itself
        // to forget.
        party.Battle(0, battle =>
            battle.SetBattleData(new() { big_battle_room_id = Number, room_increment_count = Count, battle_data = "x" }));
        party.Battle(0, battle => battle.Clear(Win()));
        party.Wait(TimeSpan.FromDays(3));
        // Waiting only moves the clock. By the time this new room has been made, the old records
        // must be gone.
        Enter(party, 1, RoomEntryStatus.CREATE);
        Assert.Equal([0, 0, 0], party.Server.With(store => (int[])
        [
            store.All<Raid>(Number).Count, store.All<RaidSnapshot>(Number).Count,
            store.All<GetBigBattleResultResponseData>(party.Ids[0]).Count,
        ]));
    }

    [Fact]
    public void ARaidCanBeResumedWhileItsRoomWaits_ThenEachIsToldOnceThatItIsCancelled()
    {
        using var party = new RaidParty(3);
        (bool, long) Check(int who)
        {
            var answer = Ask(party, who, matching => matching.CheckJoinRoom());
            return (answer.join_flag, answer.ReturnCode);
        }

        party.Disconnect(1);
        // Player 2 leaves on purpose, while player 1 was merely cut off. So only player 1 may
        // resume; player 3 is the stranger.
        Ask(party, 2, matching => matching.CheckExitRoom(new() { big_battle_room_id = Number, room_increment_count = Count }));
        Assert.Equal([(true, 0), (false, 0), (false, 0)], [Check(1), Check(2), Check(3)]);
        party.Disconnect(0);
        party.Disconnect(2);
        // Being cut off as well does not bring player 2 the offer back.
        Assert.Equal([(true, 0), (true, 0), (false, 0)], [Check(0), Check(1), Check(2)]);
        party.Wait(TimeSpan.FromMinutes(6));
        // Player 2 is already gone. The call is here for the frames and the pumping that follow
        // it, in which the server can act on the time that has passed.
        party.Disconnect(2);
        const long Cancelled = BigBattleMatchingApiClient.CHECK_JOIN_ROOM_ERROR_CODE;
        // Players 0 and 1 are each told once that the raid was cancelled; the second question of
        // player 1 gets a plain no. Player 2 had left before and is told nothing.
        Assert.Equal([(false, Cancelled), (false, 0), (false, Cancelled), (false, 0)], [Check(1), Check(1), Check(0), Check(2)]);
    }
}
