/*
 * Plays the waiting room with one to three game clients and a server, and checks how members meet,
 * talk, get ready, leave and set out. Each test makes its own Gathering, whose members are driven
 * by scripted steps through Do, as a player would touch the screen. What no touch can do goes
 * through World.With, and Ask reads a member's state from inside its own world. Game singletons
 * such as RealtimeNetwork or UserData therefore stand for whichever member the call is made in.
 * Order matters within a test, since later waits and seat counts build on who has already come or
 * gone.
 */
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Friend;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.Server.Raids;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Scenes.Matching;
using ONYR.UI.Scenes.Myroom.BigBattleMenu;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;
using static ONYR.Network.Realtime.PropertiesKeyData;

namespace ONYR.Tests.Rooms;

/// <summary>Whole games that meet in a waiting room, and the ways in which it ends without a raid.</summary>
public sealed class WaitingRoomTests
{
    /// <summary>
    /// The query is turned into an array inside Ask, because a lazy one would be read only after
    /// the member's world had been left, and Instance could then belong to another. Lines keep the
    /// order of that client's own list.
    /// </summary>
    internal static string[] ChatOf(Member member) => member.Ask(() =>
        ChatRealtimeManager.Instance.Client!.Messages.Select(line => $"{line.user_id} {line.chat_message_text}").ToArray());

    /// <summary>
    /// Three ways out are played one after another: a wrong number that leads nowhere, a guest
    /// whose link breaks, and a host who leaves and thereby dissolves the room for the friend who
    /// is still in it.
    /// </summary>
    [Fact]
    public void GuestsComeByNumberAndByInvitation_LinesThatCrossAreAllKept_AndTheRoomEndsWithItsHost()
    {
        using var all = new Gathering(3);
        var (host, guest, friend) = (all[0], all[1], all[2]);
        // Both ask, each in its own world, so that the request exists from either side before the
        // host sends its invitation to a friend.
        foreach (var (asker, other) in new[] { (host, friend.UserId), (friend, host.UserId) })
            asker.World.With(() => asker.World.Run(FriendApiClient.RequestFriend(new() { request_user_id = other }, _ => { })));
        var number = host.CreateRoom();

        // A number without a room must leave the guest able to try again: the next steps close the
        // message and go through the same screens with the right one.
        guest.Do("tap text 出陣", "tap text パスワード", "tap object Field", "type 99999", "tap text 参戦する", "until text 該当のルームは見つかりませんでした");
        guest.Do("tap object Centre", "tap text 出陣", "tap text パスワード", "tap object Field", $"type {number}", "tap text 参戦する");
        all.UntilAllSee(2, host, guest);
        foreach (var speaker in new[] { guest, host, guest })
            speaker.World.With(() => ChatRealtimeManager.Instance.SendMessage("はい", 1));
        // Nobody speaks in another's name, and no guest ends the room or tells of a maintenance.
        guest.World.With(() => RpcManager.Send(new GetChatMessageReady("名を借りる", 1, "", host.UserId, "", 0)));
        // None of these four may leave a trace: their texts are missing from the expected chat,
        // and the room goes on. Only the line sent as GetChatMessageReady is kept, and it appears
        // under the guest's own id although it carried the host's.
        guest.World.With(() => RpcManager.Send(new GetChatMessage("大将のふり", 9, "", host.UserId, "", 0)));
        host.World.With(() => RpcManager.Send(new GetChatMessage("休止します", 50, "", 777, "運営事務局", 0)));
        guest.World.With(() => RpcManager.Send(new GetRoomExitData()));
        guest.World.With(() => RpcManager.Send(new GetMaintenance(MaintenanceStatus.ALL, 1, 1, "", "")));

        host.Do("tap text 参戦要請を送りましょう", "tap object Tick", "tap text 招待を送る", "until text 招待を送りました", "tap object Centre", "until text 招待済",
            "reach text 閉じる", "wait 0.5", "key escape");
        // The friend comes in only now, after the chat above, so the comparison below also proves
        // that it was given the earlier lines.
        friend.World.With(() => NavigationHelper.GoToWindow<RescueRequestListWindow>());
        friend.Do("until text ～はぐれ火の夜～", "tap text 参戦する");
        all.UntilAllSee(3, host, guest, friend);
        all.Seconds(1);
        // Spoken as guest, host, guest, but expected as host, guest, guest. What counts is that
        // the members hold one common order, not that it is the order of speaking.
        string[] said = [$"{host.UserId} はい", $"{guest.UserId} はい", $"{guest.UserId} はい", $"{guest.UserId} 名を借りる"];
        Assert.All(all.All, member => Assert.Equal(said, ChatOf(member)));
        Assert.True(host.Reads("役割がそろいました"));

        guest.Link.Cut();
        guest.Do("until text 通信に失敗しました", "tap object One");
        guest.UntilHome();
        Assert.Equal([host.UserId, friend.UserId], friend.Seats);
        // The roles were complete with three members. With two left, two of the flags stay at 1
        // and the third is back at 0.
        Assert.Equal([1, 1, 0], new[] { ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER, ROOM_PROPERTY_SQL_KEY_RECRUIT_TANKER,
            ROOM_PROPERTY_SQL_KEY_RECRUIT_HEALER }.Select(role => host.Ask(() => RoomPropertiesData.GetIntDirect(role))));

        // The friend has the stage's details open as the host leaves, so the news of the end must
        // reach it there and not just on the room's own screen.
        friend.Do("tap text 詳細", "until text 出現する敵");
        host.Do("key escape");
        friend.Do("until text ルームが解散されました", "tap object One");
        host.UntilHome();
        friend.UntilHome();
        all.Seconds(1);
        // The server must have closed the raid as dismissed, and its realtime service must hold
        // neither rooms nor links any more.
        Assert.Equal((RaidState.Dismissed, (0, 0)), (all.RaidOf(number).State, all.Server.Rooms.Service.Count));
    }

    /// <summary>
    /// The host stops counting as joined either while the question before the start is still open
    /// (isEarly) or after it has been confirmed and the preparation is running. Both must end in
    /// the same message and leave the raid gathering.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStartWithoutMembersIsCalledOff_AndCanBeTriedAgain(bool isEarly)
    {
        using var all = new Gathering(1);
        var host = all[0];
        host.CreateRoom();
        host.Do("tap text 準備完了", "reach object Two");
        if (!isEarly) host.Do("tap object Two", "until text 出陣準備中");
        // It no longer counts itself. A change that it sent would have it look at its room at once.
        host.World.With(() => RealtimeNetwork.LocalPlayer.CustomProperties[PlayerMatchingPropertyKey.JOIN_STATUS.Key()] =
            (byte)PlayerPropertiesData.JoinStatus.NONE);
        if (isEarly) host.Do("tap object Two");
        host.Do("until text メンバーが2人以上いないと", "tap object One", "reach text 準備完了");
        Assert.Equal(RaidState.Gathering, all.RaidOf(host.RoomNumber).State);

        // This goes through the regular setter, unlike the direct write above. With itself counted
        // again, the host alone is enough for a start, and the raid is then a solo battle.
        host.World.With(() => PlayerPropertiesData.SetJoinStatus(PlayerPropertiesData.JoinStatus.JOINED));
        host.Do("tap text 準備完了", "tap object Two");
        all.Until(() => host.Status is not null, "the raid", seconds: 20);
        Assert.True(host.Ask(RoomPropertiesData.GetIsSoloBattle));
    }

    /// <summary>
    /// The guest writes, the host answers, and the guest is gone before the third member enters.
    /// The late one can therefore have the guest's line only from what the room or the host has
    /// kept.
    /// </summary>
    [Fact]
    public void WhoComesLateReadsAllThatWasSaid_AlsoByOneWhoHasLeft()
    {
        using var all = new Gathering(3);
        var (host, guest, late) = (all[0], all[1], all[2]);
        var number = all.Meet(2);
        guest.Do("tap object OpenChat", "tap object ChatField", "type 右の橋で待つ？", "key enter");
        host.Do("tap object OpenChat", "until text 右の橋で待つ？", "tap object ChatField", "type はい、そこで", "key enter", "until text はい、そこで");
        guest.Close();
        // Closing the client doesn't have to empty its seat at once, so the test waits for the
        // host to see itself alone before it lets the next one in.
        all.Until(() => host.Seats.Length == 1, "the empty seat", seconds: 40);
        late.Enter(new() { EntryStatus = RoomEntryStatus.PASSWORD, RoomId = number });
        late.Do("tap object OpenChat", "until text 右の橋で待つ？", "until text はい、そこで");
    }

    [Fact]
    public void TheHostsQuestionGoesWhenAGuestChangesItsMind_ANewDeckIsSeenByAll_AndAnIdleGuestIsSentAway()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        all.Meet(2);
        guest.Do("tap text 準備完了");
        host.Do("tap text 準備完了", "until text メンバーが揃っていません");
        guest.Do("tap text 準備を取り消す");
        host.Do("until no text メンバーが揃っていません", "reach text 準備完了");

        // One tap on Right moves to the next deck, so both the host's view of the second seat and
        // the server's stored status must show this number plus one.
        var before = guest.Ask(() => UserData.CurrentDeckNumber);
        guest.Do("tap object Change", "tap object Right");
        host.Do("until text 編成変更中");
        guest.Do("wait 1", "tap text 決定");
        host.Do("until no text 編成変更中");
        var seat = host.Ask(() => RoomPropertiesData.GetRoomPartyInfoList()!.entries[1]);
        Assert.Equal(before + 1, seat.deckMember);
        Assert.Equal(before + 1, all.Server.With(store => store.Find<UserPlayerStatus>(guest.UserId)!.current_deck_number));

        // A guest is asked after 50 seconds without a touch, whatever it has open, and is sent away when it doesn't answer.
        guest.Do("tap object Change", "tap object Left");
        // 48 seconds are just short of the limit, so nothing is asked yet. The steps after it
        // answer the question when it comes and close the deck window, which starts the count
        // anew: 55 seconds later the question is back, while the guest still has its seat.
        all.Seconds(48);
        Assert.False(guest.Reads("ルームに残る"));
        guest.Do("tap text ルームに残る", "tap text やめる");
        all.Seconds(55);
        Assert.True(guest.Reads("ルームに残る") && host.Seats.Length == 2);
        guest.Do("until text 一定時間操作がなかったため", "tap object One");
        guest.UntilHome();
        Assert.Single(host.Seats);
    }

    /// <summary>
    /// The guest turns to the next deck on the formation screen and goes straight on to the room,
    /// without a step that confirms the choice. The second half cuts its link once the host is
    /// setting out.
    /// </summary>
    [Fact]
    public void AGuestBringsTheDeckThatItsScreenShows_AndAPartyThatIsLeftAsItSetsOutStaysAParty()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        var (number, before) = (host.CreateRoom(), guest.Ask(() => UserData.CurrentDeckNumber));
        guest.Do("tap text 編成", "until object DeckFormationTopScreen", "wait 1", "tap object Next", "wait 1",
            "tap text 出陣", "tap text パスワード", "tap object Field", $"type {number}", "tap text 参戦する");
        all.UntilAllSee(2, host, guest);
        Assert.Equal(before + 1, host.Ask(() => RoomPropertiesData.GetRoomPartyInfoList()!.entries[1].deckMember));
        Assert.True(guest.Reads("火付けの小鬼を追い払え"));

        guest.Do("tap text 準備完了");
        host.Do("tap text 準備完了", "tap object Two", "until text 出陣準備中");
        guest.Link.Cut();
        all.Until(() => host.Status is not null, "the raid", seconds: 30);
        // One member is left in the raid, yet it isn't a solo battle. That sets it apart from a
        // host who starts alone, for whom the same property is true.
        Assert.Single(all.RaidOf(number).Members);
        Assert.False(host.Ask(RoomPropertiesData.GetIsSoloBattle));
    }

    /// <summary>
    /// The guest goes back to the details after it has made itself ready, so it is still reading
    /// when the host gives the start. Both must have a raid status within 40 seconds all the same.
    /// </summary>
    [Fact]
    public void WhoReadsTheStagesDetailsMissesNoStart()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        all.Meet(2);
        host.Do("tap text 準備完了", "tap text 詳細", "until text 出現する敵");
        guest.Do("tap text 詳細", "until text 出現する敵", "tap text 戻る", "tap text 準備完了", "tap text 詳細", "until text 出現する敵");
        host.Do("until text メンバーが揃っていません", "tap object Two");
        all.Until(() => all.All.All(member => member.Status is not null), "the raid", seconds: 40);
    }

    [Fact]
    public void MatchingAsksForTheLevelThatTheStageRecommends()
    {
        using var all = new Gathering(1);
        var host = all[0];
        host.CreateRoom();
        // The stage must be chosen before the recruiting settings are opened, as the recommended
        // level is taken from it. The room's property is read at the end, because the text on the
        // screen alone wouldn't show that the level was passed on.
        host.World.With(() => UserData.SelectBigBattleStageId = Raids.RaidGame.Gatekeeper);
        host.Do("tap text ルームを開く", "tap text おすすめ設定", "until text Lv.30以上", "tap object Recruit", "until text 仲間を募っています");
        Assert.Equal(30, host.Ask(() => RoomPropertiesData.GetIntDirect(ROOM_PROPERTY_SQL_KEY_REQUIRE_UNIT_LEVEL)));
    }

    [Fact]
    public void WhoCallsTheSearchOffWhileTheHostLetsItIn_StaysAtHome()
    {
        using var all = new Gathering(2);
        all[0].CreateRoom();
        all[0].Do("tap text ルームを開く", "tap object Recruit", "until text 仲間を募っています");
        all[1].Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
        // Waits for the moment in which the searcher's connection is already in the room, and
        // calls the search off right then. Afterwards it must be at home and disconnected, and the
        // host must not keep a seat for it.
        all.Until(() => all[1].Ask(() => RealtimeNetwork.InRoom), "the service's word", seconds: 30);
        all[1].Do("key escape", "wait 5");
        Assert.True(all[1].IsIn(SceneType.MYROOM_SCENE) && !all[1].Ask(() => RealtimeNetwork.Connected) && all[0].Seats.Length == 1);
    }

    [Fact]
    public void TwoWhoWouldJoinAnyRoomMeet_OnceOneOfThemMakesIt()
    {
        using var all = new Gathering(2);
        // Neither has a room to find at first. Only when one makes a room can the other's second
        // search succeed.
        foreach (var member in all.All)
        {
            member.World.With(() => NavigationHelper.GoToScreen<BigBattleDeckScreen>(
                new BigBattleDeckScreenParameter { isRandomMatch = true, isEnableFade = true }));
            member.Do("tap text ルームをさがす");
        }
        all[0].Do("tap text ルームを作って待つ", "tap text 閉じる");
        all[1].Do("tap text もう一度さがす");
        all.UntilAllSee(2, [.. all.All]);
    }

    [Theory]
    [InlineData(RoomEntryStatus.AUTO_MATCHING, false)]
    [InlineData(RoomEntryStatus.CREATE, false)]
    [InlineData(RoomEntryStatus.CREATE, true)]
    public void TwoWhoSearchAtTheSameMomentMeet_UnlessBothHaveARoleOfWhichOneIsWanted(RoomEntryStatus way, bool isSameRole)
    {
        using var all = new Gathering(2);
        var (first, second) = (all[0], all[1]);
        var lancers = second.Ask(() => UserData.CurrentDeckNumber);
        // The same deck gives both the same role, and then each must end up alone in a room of its
        // own instead of sharing one.
        if (isSameRole) first.World.With(() => UserData.CurrentDeckNumber = lancers);
        foreach (var member in all.All)
        {
            member.Allow(Member.LinkErrors);
            member.Enter(new() { EntryStatus = way, StageId = Gathering.Stage, IsAutoMatching = way == RoomEntryStatus.CREATE });
        }
        all.Until(() => all.All.All(member => member.Seats.Length == (isSameRole ? 1 : 2)), "their rooms", seconds: 40);
        // With the same role the numbers must differ: true is compared with false. Otherwise they
        // must be equal: false is compared with true.
        Assert.NotEqual(isSameRole, first.RoomNumber == second.RoomNumber);
    }

    [Fact]
    public void AFullRoomTakesNobodyElse_AndTellsWhoKnocks()
    {
        using var all = new Gathering(3);
        // Two seats instead of the stage's usual number let two members fill the room. This has to
        // be set before they meet.
        all.Server.With(_ => MasterData.BigBattleStage[Gathering.Stage].room_member_number = 2);
        var number = all.Meet(2);
        var late = all[2];
        late.World.Allow(Member.LinkErrors);
        // Whoever knocks at a full room by number gets the same message as for a number that
        // doesn't exist, and finds its way home from there.
        late.Do("tap text 出陣", "tap text パスワード", "tap object Field", $"type {number}", "tap text 参戦する",
            "until text 該当のルームは見つかりませんでした", "tap object Centre");
        late.UntilHome();

        // Matching passes the full room by, although it is open and lacks this player's role.
        all[0].Do("tap text ルームを開く", "tap object Recruit", "until text 仲間を募っています");
        late.Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
        all.UntilAllSee(1, late);
        Assert.NotEqual(number, late.RoomNumber);
        Assert.Equal([all[0].UserId, all[1].UserId], all[0].Seats);
    }

    [Fact]
    public void AFullRoomSetsOutByItself_NinetySecondsAfterTheLastHasCome()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        all.Server.With(_ => MasterData.BigBattleStage[Gathering.Stage].room_member_number = 2);
        all.Meet(2);
        // The notice is due at 90 - 10 = 80 seconds, so it is missing at 70 and must come within
        // the next 12. Seven seconds after it, at about 87, the room still stands, and the start
        // must follow within 6 more. The question to idle guests, asked elsewhere after 50
        // seconds, must not come up in a full room.
        all.Seconds(70);
        Assert.DoesNotContain(all.All, member => member.Reads("あと10秒で出陣します") || member.Reads("ルームに残る"));
        all.Until(() => all.All.All(member => member.Reads("あと10秒で出陣します")), "the notice", seconds: 12);
        all.Seconds(7);
        Assert.True(host.Ask(() => RealtimeNetwork.InRoom) && !host.Reads("合戦に出陣します"));
        all.Until(() => all.All.All(member => member.Reads("合戦に出陣します")), "the start", seconds: 6);
        all.Until(() => all.All.All(member => member.Status is not null), "the raid", seconds: 30);
    }

    [Fact]
    public void WhoeverComesInPlaceOfAnotherGetsItsTimeToBeReady_AlsoWhenTheHostWasSettingOut()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        all.Server.With(_ => MasterData.BigBattleStage[Gathering.Stage].room_member_number = 2);
        var number = all.Meet(2);
        // 60 and 80 seconds make 140 since the room was first full, but only about 80 since the
        // replacement came. A count that ran on from the first guest would have started the raid
        // by now.
        all.Seconds(60);
        Replace();
        all.Seconds(80);
        Assert.False(host.Reads("合戦に出陣します") || host.Status is not null);

        host.Do("tap text 詳細", "wait 2");
        // The host is in the details as its time runs out, and the transition is the sign that it
        // is being taken back for the start. The guest is replaced at just that moment, which must
        // call the start off.
        all.Until(() => host.Ask(() => NavigationHelper.IsTransition()), "the way back to the room", 15);
        Replace();
        all.Seconds(20);
        Assert.False(host.Reads("合戦に出陣します") || host.Status is not null);

        // The guest must have reached home before it enters again by number, and both must see two
        // seats before the caller begins to measure time.
        void Replace()
        {
            guest.Do("key escape");
            guest.UntilHome();
            guest.Enter(new() { EntryStatus = RoomEntryStatus.PASSWORD, StageId = Gathering.Stage, RoomId = number });
            all.UntilAllSee(2, host, guest);
        }
    }

    [Fact]
    public void WhoMakesTheHostAnswerWithoutEndIsPutOut_AndTheHostStays()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        all.Meet(2);
        // The host answers each change, but of one member no more than sixty at once.
        guest.World.With(() =>
        {
            // The changes are sent within one call into the guest's world, so they go out as a
            // single burst, five times what the host puts up with.
            for (var i = 0; i < 300; i++) PlayerPropertiesData.SetMatchingStatus(PlayerPropertiesData.MatchingStatus.NONE);
        });
        guest.Do("until text 通信に失敗しました");
        all.Seconds(1);
        Assert.Equal([host.UserId], host.Seats);
        Assert.True(host.Ask(() => RealtimeNetwork.InRoom));
    }

    [Fact]
    public void AMaintenanceThatTheHostMeetsAtTheStartSendsAllHome()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        all.Meet(2);
        // The maintenance message is expected here, so it is allowed before the server is switched
        // over.
        foreach (var member in all.All) member.World.Allow("メンテナンス");
        all.Server.To("raid-maintenance");
        guest.Do("tap text 準備完了");
        host.Do("tap text 準備完了", "tap object Two");
        foreach (var member in all.All)
        {
            // The message must still be there after three seconds, and must wait for the player's
            // tap before it leads home.
            member.Do("reach text ホームへ", "wait 3", "tap text ホームへ");
            member.UntilHome();
        }
        all.Seconds(1);
        Assert.Equal((0, 0), all.Server.Rooms.Service.Count);
    }

    [Fact]
    public void MatchingMakesARoomWhenItFindsNone_AndARoleThatIsTakenWaitsForTheRoomToWiden()
    {
        using var all = new Gathering(2);
        var (first, second) = (all[0], all[1]);
        var lancers = second.Ask(() => UserData.CurrentDeckNumber);
        // The first takes the second's deck so that both have the same role, which is what keeps
        // them apart further down.
        first.World.With(() => UserData.CurrentDeckNumber = lancers);
        second.Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
        // The second calls its search off while it is still running. The first then finds no room
        // and ends up alone in its own, which shows that the broken-off search has left nothing to
        // join.
        second.Do("until text 参戦できるルームを探しています", "wait 1", "key escape", "until no text 参戦できるルームを探しています");
        first.Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
        all.UntilAllSee(1, first);
        Assert.True(second.IsIn(SceneType.MYROOM_SCENE) && !second.Ask(() => RealtimeNetwork.Connected));

        all.Seconds(2);
        second.Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
        // After five seconds the taken role still keeps the second out. The wait that follows
        // succeeds only once the room has widened to accept it, and the equal numbers prove that
        // it joined the first's room.
        all.Seconds(5);
        Assert.Single(first.Seats);
        all.UntilAllSee(2, first, second);
        Assert.Equal(first.RoomNumber, second.RoomNumber);
    }
}
