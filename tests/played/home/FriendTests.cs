/*
 * Plays friendship between two players through their screens, from the search by number to
 * request, answer, removal and block, and also the renaming of a player. A Gathering holds both
 * games and their one server; a test sends command strings to a Member with Do and reads that
 * client's cached UserData through Ask. The games are driven in turn, so a step that rests on the
 * other player's action waits for a text before it goes on. Search and Ask hold the steps that
 * several tests share, and must be called in that order.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Server;
using ONYR.Tests.Rooms;
using Widget.Extensions;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>Two whole games on one server, whose players find each other.</summary>
public sealed class FriendTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test and disposes it afterwards, so a test never works
    /// with the members of another.
    /// </summary>
    private readonly Gathering both = new(2);

    private Member One => both[0];
    private Member Other => both[1];

    public void Dispose() => both.Dispose();

    [Fact]
    public void TwoPlayersBecomeFriendsAndPart()
    {
        // The first three searches must find nobody: the player's own number gets its own message,
        // then letters and an unused number both end in the same one. Only the fourth leaves a
        // result on which Ask can work.
        Search(One, One.UserId);
        One.Do("until text 自分のユーザーID", "tap object One", "tap text IDで検索", "reach text 戻る", "type abcdefghi", "key enter");
        One.Do("until text みつかりませんでした", "reach object One", "key escape", "tap text IDで検索", "reach text 戻る", "type 999999999", "key enter");
        One.Do("until text みつかりませんでした", "reach object One", "key escape", "tap text IDで検索", "reach text 戻る", $"type {Other.UserId}",
            "key enter");
        Ask(One);

        // Two requests wait here, so approval is tapped twice until the page is empty, and the
        // order of the rows doesn't matter. Other then has two friends, hence Contains and not
        // Equal.
        Other.Do("tap text メニュー", "tap text フレンド", "tap text 届いた申請", "tap text 承認", "until text 申請を承認しました", "tap object One");
        Other.Do("tap text 承認", "until text 申請を承認しました", "tap object One", "until text 届いている申請はありません");
        Assert.Contains(One.UserId, FriendsOf(Other));

        // A neighbour's request still waits for an answer.
        One.Do("key escape", "until text 1/20", "until object MenuButton/Badge");
        // Escape at the question must release nobody, which the next check proves before the
        // release is confirmed.
        One.Do("tap object Release", "until text 解除しますか", "wait 0.5", "key escape", "reach object Release");
        Assert.Equal([Other.UserId], FriendsOf(One));
        One.Do("tap object Release", "tap object Two", "until text 解除しました", "tap object One", "until text 0/20");
        // Of Other's two friends one is left. The count is awaited because FriendsOf reads the
        // client's cache.
        Other.Do("tap text 一覧", "until text 1/20");
        Assert.DoesNotContain(One.UserId, FriendsOf(Other));
    }

    [Fact]
    public void AnswersThatCrossLeaveBothListsTrue()
    {
        Search(One, Other.UserId);
        Ask(One);
        // One's page must show the cancel button before Other refuses, so that the later tap is
        // for a request already gone.
        One.Do("key escape", "tap text 送った申請", "reach text 取り消す");

        Other.Do("tap text メニュー", "tap text フレンド", "tap text 届いた申請", "tap text 一括拒否", "tap object Two", "until text 拒否しました");
        One.Do("tap text 取り消す", "until text 既に申請はキャンセルされています", "tap object One", "until text 返事を待っている申請はありません");
        Assert.Empty(FriendsOf(One));
    }

    [Fact]
    public void ANameCountsOnlyWhenTheServerHasTakenIt()
    {
        // The word comes from the client's own list, so the first attempt meets the client's
        // check.
        var (before, banned) = One.Ask(() => (UserData.Player.Status!.name, UserData.NGWords![0]));
        One.Do("tap text メニュー", "tap text プロフィール");
        Rename(banned);
        One.Do("until text 使用できないワード", "tap object Centre");
        Assert.Equal(before, Name());

        // The client doesn't know this word, the server does.
        One.World.Allow("ReturnCode", "back to the title", "_CallErrorCallback", Wire.FailedCall);
        One.Ask(() => UserData.NGWords = []);
        Rename(banned);
        One.Do("tap text タイトルへ", "wait 0.1");
        Assert.Equal(before, Name());

        // Reads the name the client has stored, not what stands in the input field.
        string Name() => One.Ask(() => UserData.Player.Status!.name);
        void Rename(string name) =>
            One.Do(["tap text 名前変更", "reach text 変更する", .. Enumerable.Repeat("key backspace", 10), $"type {name}", "key enter"]);
    }

    [Fact]
    public void ABlockIsKept_AndTheListFollowsWhatIsDoneInTheChat()
    {
        One.Do("tap text メニュー", "tap text フレンド", "tap text 届いた申請", "tap text 承認", "tap object One", "tap text 一覧", "until text 1/20");
        One.Do("hold object UnitIconExtension", "tap object Friend/Block", "tap text 閉じる");
        // The block was set in the friend list; the chat opens its own view of the same friend,
        // where the box must be ticked already.
        One.Do("tap object OpenChat", "tap object FriendTab", "hold object FriendRow", "reach object Friend/Block");
        Assert.True(One.Ask(() => ComponentBase.FindObject<UICheckBox>()!.CheckStatus));
        One.Do("tap object Friend/Release", "tap object Two", "until text 解除しました", "tap object One", "tap text 閉じる");
        One.Do("until text まだフレンドがいません", "tap object CloseChat", "until text 0/20");
    }

    [Fact]
    public void AMaintenanceInTheMiddleOfARequestIsToldAndIsNoError()
    {
        Search(One, Other.UserId);
        One.Do("until text 検索結果", "reach object Request");
        // Switched only once the button is in reach, so the request itself is what meets the
        // maintenance.
        both.Server.To("maintenance");
        One.Do("tap object Request", "reach text タイトルへ");
    }

    /// <summary>
    /// Starts from the home screen and stops at the enter key, since callers expect different
    /// answers.
    /// </summary>
    private static void Search(Member who, int id) =>
        who.Do("tap text メニュー", "tap text フレンド", "tap object Search", "tap text IDで検索", "reach text 戻る", $"type {id}", "key enter");

    private static void Ask(Member who) => who.Do("until text 検索結果", "tap object Request", "until text 申請しました", "tap object One", "wait 1");
    private static int[] FriendsOf(Member who) => who.Ask(() => UserData.Player.FriendList!.Select(friend => friend.user_id).ToArray());
}
