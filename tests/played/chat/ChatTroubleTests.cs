/*
 * Puts one player into an open group room and disturbs the chat there: failed and late calls, a
 * damaged file, reused cells, lost friends, hasty clicks and a restriction. Tests touch the screen
 * where a player could, and call components directly where a dialog is in the way or an exact
 * moment matters. Failures are made by switching the server's state, and the newest message number
 * shows what the list has taken in.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.Chat.Response;
using ONYR.Data.WebAPI.Friend;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.UI.Scenes.BigBattleRoom.Const;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Chat;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using Plovak.Brova.Client.Network.Date;
using Xunit;

namespace ONYR.Tests.Chat;

/// <summary>A player with a full group, and what can go wrong while it is read and written.</summary>
public sealed class ChatTroubleTests : IDisposable
{
    private const int Neighbour = 100_000_001;

    private readonly HomeGame game = new();

    /// <summary>
    /// Runs before each test, since xUnit makes a new instance for each. They all begin in the
    /// group's room with the field touched, so they can type at once.
    /// </summary>
    public ChatTroubleTests()
    {
        game.World.WithSounds();
        game.Server.To("sociable");
        game.ComeHome();
        Do("tap object OpenChat", "tap text 夜ふかし組", "until text はなりません", "tap object ChatField");
    }

    private static ChatMessageList List => ComponentBase.FindObject<ChatMessageList>()!;

    private static string Typed => ComponentBase.FindObject<ChatInputController>()!.InputValue;

    /// <summary>
    /// The window may exist while it is hidden, so its root must be active too.
    /// </summary>
    private static bool IsOpen =>
        ComponentBase.FindObject<ChatWindow>() is ChatWindow window && window.ChatWindowRootTween.SceneObject.ActiveSelf;

    public void Dispose() => game.Dispose();

    private void Do(params string[] commands) => Array.ForEach(commands, command => game.Do(command));

    [Fact]
    public void ALateAnswerOfAnotherRoomIsDropped()
    {
        var (chat, before) = (MyroomUI.Chat, List.LatestMessageId);
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        game.Server.To("unreachable");
        Do("type 遅れて届く", "key enter", "until text リトライ");
        // The server answers again, but the failed call is repeated only when its dialog is
        // tapped.
        game.Server.To("reachable");

        // The player's room changes while the failed call waits behind its dialog.
        chat.OnClickBackButton();
        // The tab is changed only once the header has finished going back.
        game.World.Until(() => !ChatTopHeaderController.Instance.IsBusy);
        ChatTopHeaderController.Instance.OnChangeTab(1);
        game.World.Until(() => ComponentBase.FindObject<ChatFriendSelectScrollItem>().Exists());
        ComponentBase.FindObject<ChatFriendSelectScrollItem>()!.OnClickFriend();
        // A number that is neither the group's nor 0 shows that the friend's room has loaded.
        game.World.Until(() => List.LatestMessageId != before && List.LatestMessageId != 0);
        var latest = List.LatestMessageId;
        var group = UserData.ChatRoomDataList.Single().chat_room_id;
        Do("tap text リトライ");
        // The answer is stored under the group, which proves that it has come. Without this wait
        // the check below could pass merely because nothing had arrived yet.
        game.World.Until(() => ChatLocalMessageManager.GetLatestChatMessageId(group, ChatRoomType.GROUP) > before);
        Do("wait 0.5");
        Assert.Equal(latest, List.LatestMessageId);
    }

    [Fact]
    public void ATextOutlastsAFailedSend_IsSentOnce_AndADamagedCopyIsFetchedAnew()
    {
        // A text of which nothing shows is none.
        Do("type \u200B\u3164", "key enter", "wait 0.5");
        Assert.Equal("", Typed);

        var before = List.LatestMessageId;
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        game.Server.To("unreachable");
        // The second enter comes while the first send is under way and must not become a message
        // of its own.
        Do("type 消えないで", "key enter", "key enter", "until text リトライ");
        Assert.Equal("消えないで", Typed);

        // Single also checks that just one room has been stored. The retry then meets a file
        // without any messages.
        File.WriteAllText(Directory.GetFiles(Folders.Current.Data, "chat_message_*").Single(), "{}");
        game.Server.To("reachable");
        Do("tap text リトライ", "wait 2", "reach text 消えないで");
        // Two enters and a retry add one message, and only now is the field empty.
        Assert.Equal(("", before + 1), (Typed, List.LatestMessageId));
        // However many messages are fetched, the list must not build more cells than its fixed
        // number.
        Assert.InRange(ComponentBase.FindObjects<ChatCellController>().Count, 1, ChatConst.INFINITE_SCROLL_CONTENT_NUM);
    }

    /// <summary>Cells are used again for other messages, also while a call is being answered.</summary>
    [Fact]
    public void OnlyTheCallForHelpThatWasAnsweredCountsAsEnded()
    {
        // The cell is made by hand, so that the test and not the list decides when it gets another
        // message.
        var cell = BuiltIn.Load<SceneObject>("Chat/ChatCallForHelp")!.Instantiate(List.SceneObject)
            .GetComponent<ChatSpecialMessageController>()!;
        var ended = new List<int>();
        for (var id = 1; id <= 2; id++)
        {
            cell.Setup(new()
            {
                chat_message_id = id,
                invite_big_battle_room_id = 10000 + id,
                invite_big_battle_stage_id = 10010110,
                send_time = $"{ServerDateTime.NowAtServer:s}",
            }, isRecruitmentEnd: false, ended.Add);
            // Message 1 is clicked, and the next pass gives the cell to message 2 before a frame
            // has run. The answer thus finds a cell that shows 2 but must report 1.
            if (id == 1) cell.OnClickEntryButton();
        }
        Do("until text " + BigBattleRoomConst.ROOM_ENTRY_PASSWORD_ERROR_TEXT, "tap object Centre", "wait 1");
        Assert.Equal([1], ended);
    }

    [Fact]
    public void ACallForHelpThatWasFoundEndedStaysSo()
    {
        // The number follows the newest one, so the list takes the call as a new message.
        var call = new UserChatMessageData
        {
            chat_message_id = List.LatestMessageId + 1,
            user_id = Neighbour,
            unit_id = 1001001,
            chat_message_text = "はぐれ火の夜",
            invite_big_battle_room_id = 10001,
            invite_big_battle_stage_id = 10010110,
            send_time = $"{ServerDateTime.NowAtServer:s}",
        };
        List.Receive([call]);
        Do("tap text 参戦する", "until text " + BigBattleRoomConst.ROOM_ENTRY_PASSWORD_ERROR_TEXT, "tap object Centre", "until text 募集終了");
        Do("tap object ChatBack", "tap text 夜ふかし組", "until text はなりません");
        // The call was never on the server, so the reopened room lacks it and gets it again. It
        // must show as ended without another click, so that knowledge has to outlast the cell.
        List.Receive([call]);
        Do("until text 募集終了");
    }

    [Fact]
    public void WhoCouldJoinAGroupIsListed_AlsoWhenAnotherCouldNot()
    {
        Do("tap text 詳細", "tap object InviteMore", "until text 参加中", "wait 0.5");
        // Clicking every row before the friendship ends leaves one in the selection who can no
        // longer be added.
        ComponentBase.FindObjects<ChatMembersInviteScrollItem>().ForEach(row => row.OnClick());
        // A friendship ends meanwhile: of the eight neighbours, four are members and three can join.
        game.World.Run(FriendApiClient.ReleaseFriend(new() { release_user_id = Neighbour + 7 }, _ => { }));
        Do("tap text 招待する", "until text 一部のフレンドが", "tap object Centre", "reach text 脱退する");
        // The player, the four members and the three who could join make 8; the failed one must
        // not hold up the others.
        Assert.Equal("8",
            ComponentBase.FindObject<ChatGroupDetailWindow>()!.SceneObject.Find("Count/Number")!.GetComponent<Label>()!.Text);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void HastyClicksAndEscapesNeverLockTheChat(int seed)
    {
        // Back, close, details and tabs; rows and their signs; what lies at the bottom; the buttons of dialogs.
        string[] places =
        [
            "-276 529", "-276 529", "178 529", "178 529", "274 529", "-144 424", "144 424", "224 406", "0 250", "0 250", "-218 250",
            "0 -280", "-270 -512", "-270 -512", "128 -492", "128 -492", "-172 -492", "132 -236", "-126 -138", "126 -138", "0 -70", "0 172",
        ];
        var chance = new Random(seed);
        for (var i = 0; i < 700; i++)
        {
            if (!IsOpen) Reopen();
            // A place listed twice is hit twice as often. One is drawn even if a key is used
            // instead, which keeps the sequence of a seed simple.
            var place = places[chance.Next(places.Length)];
            // Of twenty draws, seventeen tap and one each goes to escape, typing and enter.
            Do(chance.Next(20) switch { 0 => "key escape", 1 => "type 話", 2 => "key enter", _ => "tap " + place });
            // At least half of the time no frame passes, so the next action falls into whatever
            // the last one has begun; otherwise up to 19 do.
            game.World.Frames(chance.Next(2) * chance.Next(20));
        }
        // Dialogs and windows may lie on top of each other and need an escape each. A chat that is
        // still open after six counts as locked.
        for (var i = 0; i < 6 && IsOpen; i++) Do("wait 1", "key escape", "wait 1");
        Assert.False(IsOpen || UI.Common.Base.CommonUI.IsInputBlocked);

        // The last click may have hit the home, or the way to the search for friends.
        void Reopen()
        {
            // Lets running transitions end before the windows are closed from outside.
            Do("wait 1.5");
            NavigationHelper.AllWindowClose();
            Do("wait 0.5");
            if (!NavigationHelper.CompareScreen<UI.Scenes.Myroom.Home.HomeTopScreen>()) Do("tap text ホーム");
            Do("tap object OpenChat");
        }
    }

    [Fact]
    public void ARestrictedPlayerIsToldAndLedOut()
    {
        // The restriction comes while the room is already open, so the player first learns of it
        // by sending. Opening the chat again must tell of it too, and escape must lead back home.
        game.Server.To("chat-restricted");
        Do("type こんにちは", "key enter", "tap text OK", "tap object OpenChat", "until text 制限されています", "wait 0.5", "key escape",
            "reach object OpenChat");
    }
}
