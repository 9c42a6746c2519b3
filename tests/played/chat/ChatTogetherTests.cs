/*
 * Plays two clients against one server, mostly by touch, to check what one player's chat does to
 * the other. Each test is a single story whose steps build on the ones before: friendships first,
 * then rooms, then messages. The players take turns, so a step that depends on the other one waits
 * for a text or a badge before it goes on. Direct API calls stand in where the screens aren't the
 * subject.
 */
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.Friend;
using ONYR.Engine;
using ONYR.Tests.Rooms;
using ONYR.UI.Scenes.Matching.Logic;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using Xunit;

namespace ONYR.Tests.Chat;

/// <summary>Two whole games on one server whose players talk.</summary>
public sealed class ChatTogetherTests
{
    /// <summary>
    /// Needs an open room with its field in reach. It doesn't wait for the message to arrive;
    /// callers look for it themselves.
    /// </summary>
    private static void Say(Member member, string text) => member.Do("tap object ChatField", "type " + text, "key enter");

    [Fact]
    public void TwoSearchBefriendChatFormAGroupInviteBlockAndLeave()
    {
        using var all = new Gathering(2);
        var (ann, ben) = (all[0], all[1]);

        ann.Do("tap object OpenChat", "tap text グループ作成", "until text フレンドがいないので", "tap object Centre");
        ann.Do("tap object FriendTab", "tap text フレンドをさがす", "tap text IDで検索", "reach text 戻る", $"type {ben.UserId}", "tap text 検索する");
        ann.Do("until text 検索結果", "tap object Request", "tap object One", "wait 1", "tap text ホーム");
        // The loop below accepts requests until none is left to touch, so it doesn't matter how
        // many others wait beside Ann's.
        ben.Do("tap object Menu", "tap object MenuTopWindow/Paper/Friend", "tap text 届いた申請", "wait 1");
        while (ben.CanTouch("text 承認")) ben.Do("tap text 承認", "tap object One", "wait 1");
        ben.Do("tap text ホーム");

        ann.Do("tap object OpenChat", "tap object FriendTab", "tap object FriendRow");
        // In a message the forbidden word is masked, one star for each of its two letters, while
        // the [b] must come out as plain letters.
        Say(ann, "運営より[b]よろしく");
        ann.Do("until text **より[b]よろしく", "key escape", "reach object OpenChat");
        ben.Do("tap object OpenChat", "until object FriendTab/Badge", "tap text グループ作成", "tap object InviteRow", "tap text 招待する");
        // In a group's name such a word isn't masked but refused.
        ben.Do("tap object GroupName", "type 公式組", "tap text 作成する", "until text " + ChatConst.USE_NG_WORD, "tap object Centre");
        // The refused 公式組 is still in the field: two deletions from its start leave 組, and the new
        // letter makes it 朝組.
        ben.Do("tap object GroupName", "key home", "key delete", "key delete", "type 朝", "tap text 作成する", "until text を作成しました",
            "tap object Centre");

        // The group has one of Ben's two friends; the other, in the second row, is invited from its details.
        ben.Do("tap object GroupSign", "tap object InviteMore", "until text 参加中", "wait 0.5", "tap 0 118", "tap text 招待する");
        ben.Do("until text " + ChatConst.MEMBER_INVITE_RESULT_TEXT, "tap object Centre", "reach text 脱退する", "tap object ChatBack",
            "tap text 朝組");
        ann.Do("tap object OpenChat", "tap text 朝組");
        Say(ben, "ようこそ");
        ann.Do("until text ようこそ");

        ann.Do("hold text ようこそ", "tap object Friend/Block", "tap text 閉じる", "reach object ChatField");
        Say(ben, "聞こえますか");
        // Ann's own message must still reach Ben after the block. The wait then outlasts one
        // polling interval, so his message would have come by now if it were let through.
        Say(ann, "抜けます");
        ben.Do("until text 抜けます");
        all.Seconds(ChatConst.POLLING_TIME + 1);
        Assert.False(ann.Reads("聞こえますか"));

        ann.Do("tap text 詳細", "reach object InviteMore");
        // Two fingers click at once. Nothing changes behind the dialog that the first one opens.
        foreach (var isDown in (bool[])[true, false])
        {
            ann.World.With(() =>
            {
                // The count starts at 0 in both passes, so each button is released by the finger
                // that pressed it.
                var (finger, input) = (0, World.State<InputState>());
                foreach (var button in new[] { "LeaveGroup", "InviteMore" }.Select(World.Current.Scenes.FindObject))
                {
                    // Of the cameras that show the button's layer, the one with the highest order
                    // gives its place on the screen.
                    var camera = Camera.All.Where(camera => camera.Shows(button!.Layer)).MaxBy(camera => camera.Order)!;
                    var place = camera.WorldToScreen(button!.Transform.Position);
                    if (isDown) input.Press(new(place.X, place.Y), finger++);
                    else input.Release(new(place.X, place.Y), finger++);
                }
            });
            // Both games run on between press and release, so the touch is seen as held and then
            // let go.
            all.Seconds(0.1);
        }
        // The first Agree confirms leaving, the second closes the result. An invitation window
        // opened by the other finger would get in the way here.
        ann.Do("tap object Agree", "until text " + ChatConst.SECESSION_GROUP_RESULT_TEXT, "tap object Agree");
        ann.Do("reach text グループ作成", "until text まだグループがありません");
        ben.Do("until text が脱退しました");
        // He hasn't read yet what she wrote to him alone.
        ben.Do("key escape", "until object OpenChat/Badge");
        // Leaving must also clear the messages that Ann's game had stored on disk.
        Assert.Empty(ann.Ask(() => Directory.GetFiles(Folders.Current.Data, "chat_message_1_*")));

        // A friendship that ends takes its room along, and what couldn't be sent stays in the field.
        ann.Do("tap object FriendTab", "tap object FriendRow", "until text **より");
        // Ben ends the friendship without his screens while Ann has the room open, so her game
        // learns of it only by her next message.
        ben.World.With(() => ben.World.Run(FriendApiClient.ReleaseFriend(new() { release_user_id = ann.UserId }, _ => { })));
        Say(ann, "まだいる？");
        ann.Do("until text チャットルームがなくなった", "until text まだいる？", "tap object Centre", "until text まだフレンドがいません");
    }

    [Fact]
    public void ACallForHelpInAChatLeadsIntoTheRoom_WhoseOwnChatHasStamps()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        // Each asks the other, which makes them friends without a visit to the friend screens.
        foreach (var (asker, other) in new[] { (host, guest.UserId), (guest, host.UserId) })
            asker.World.With(() => asker.World.Run(FriendApiClient.RequestFriend(new() { request_user_id = other }, _ => { })));
        // Neighbours are friends too, but never come.
        host.World.With(() => host.World.Run(FriendApiClient.RequestFriend(new() { request_user_id = 100_000_001 }, _ => { })));
        host.CreateRoom();
        host.Do("tap text 招待する", "reach object Tick");
        // The host has asked two players, but only one may be offered for the room.
        Assert.Single(host.Ask(() => ComponentBase.FindObjects<BigBattleInvitationFriendSelectScrollItem>()));
        // Holding the row opens the friend's details; the tap that follows must still tick it.
        host.Do("hold object Tick", "until text フレンド解除", "wait 1", "key escape");
        host.Do("tap object Tick", "tap text 招待を送る", "tap object Centre", "tap text 閉じる", "tap object OpenChat");
        Say(host, "先に来ています");
        // The host finds the own call in the friend's room and is refused, being in a room
        // already.
        host.Do("until text 先に来ています", "tap text 他のルーム", "tap object FriendTab", "tap object FriendRow", "tap text 参戦する");
        host.Do("until text " + ChatConst.ROOM_CHAT_BATTLE_REQUEST_ERROR_TEXT, "tap object Centre", "wait 1", "key escape");

        guest.Do("tap object OpenChat", "tap object FriendTab", "tap object FriendRow", "tap text 参戦する");
        all.UntilAllSee(2, host, guest);
        // The guest wasn't there when the host wrote, yet must get the badge and the text.
        guest.Do("until object OpenChat/Badge", "tap object OpenChat", "until text 先に来ています", "tap object OpenStamps", "wait 0.5",
            "key escape");
        guest.Do("tap object OpenStamps", "tap object Stamp13");
        host.Do("until object OpenChat/Badge");
        // A written line carries stamp 0, so this also proves that there are just two lines, in
        // the order they were sent.
        Assert.Equal(
            [0, 13], host.Ask(() => UI.Scenes.Matching.ChatRealtimeManager.Instance.Client!.Messages.Select(line => line.stamp_id)));
    }
}
