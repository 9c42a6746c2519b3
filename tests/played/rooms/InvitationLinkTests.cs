/*
 * Follows an invitation link from its arrival to the question whether to join the room, and checks
 * when that question is asked, put off or dropped. Most tests use one HomeGame and leave the link
 * through LinkBox once the home is shown; a slowed disk stretches the loading so that something
 * can happen in the midst of it. Two tests store the link as a preference and call
 * CustomUrlSchemeManager.Load instead, one of them with two games and a real room. Commands run in
 * order, and an "until" waits for its text, so each step relies on the one before.
 */
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.Myroom;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.LoginBonus;
using ONYR.UI.Scenes.Myroom.MenuTop;
using Xunit;

namespace ONYR.Tests.Rooms;

public sealed class InvitationLinkTests
{
    /// <summary>
    /// Waits for the home's own text before the link is left, so the link meets a player who is
    /// already there. Returns without waiting for the question, which lets a test step in while it
    /// loads.
    /// </summary>
    private static void ComeHomeWithLink(HomeGame game)
    {
        game.ComeHome();
        game.Do("reach text プレゼント");
        LinkBox.Open(Folders.Current.Data);
        LinkBox.Leave(Folders.Current.Data, "plovakonyrapp://onyr?roomId=12345");
    }

    [Fact]
    public void APlayerWhoIsAtHomeAlreadyIsAskedAtOnce()
    {
        using var game = new HomeGame();
        ComeHomeWithLink(game);
        game.Do("until text パスワード参戦");
        game.Do("until text 12345");
        game.Do("key escape");
        // Closing the question must give the home back its footer, so the lit sprite is looked for
        // under the button's parent "ToHome".
        game.World.Until(() => MyroomUI.Footer.SceneObject.GetComponentsInChildren<Button>().Any(button =>
            button.NormalSprite == "footer_button_on" && button.SceneObject.Parent!.Name == "ToHome"), "the light of the home's button");
    }

    [Fact]
    public void WhoLeavesWhileTheQuestionLoadsIsAskedAtTheNextVisit()
    {
        using var game = new HomeGame();
        ComeHomeWithLink(game);
        // Slowed before any frame has run since the link was left; the 3 frames then start the
        // loading without finishing it.
        game.World.Time.SlowDisk = () => 40;
        game.World.Frames(3);
        NavigationHelper.GoToScreen<SettingTopScreen>(new MyroomScreenParameter { disableBackKey = false });
        game.World.Time.SlowDisk = null;
        game.Do("wait 2");
        // The disk is fast again and time has passed, so a question that had followed the player
        // to the settings would be on the screen by now.
        Assert.DoesNotContain("12345", game.Do("show"));
        game.Do("key escape");
        game.Do("until text 12345");
    }

    [Fact]
    public void ASecondLinkThatComesWhileTheQuestionLoadsIsAskedAfterIt()
    {
        using var game = new HomeGame();
        ComeHomeWithLink(game);
        game.World.Time.SlowDisk = () => 80;
        game.World.Frames(3);
        LinkBox.Leave(Folders.Current.Data, "plovakonyrapp://onyr?roomId=67890");
        // The second link must have been taken in while the first question still loads. Only then
        // is the disk released, and 12345 must still come first.
        game.World.Until(() => CustomUrlSchemeManager.GetQuery("roomId") == "67890");
        game.World.Time.SlowDisk = null;
        game.Do("until text 12345");
        game.Do("reach text 戻る");
        game.Do("key escape");
        game.Do("until text 67890");
    }

    /// <summary>
    /// Closing the question uses up its link; the wait gives a second question time to appear.
    /// </summary>
    [Fact]
    public void WhoClosesTheQuestionAtOnceIsNotAskedAgain()
    {
        using var game = new HomeGame();
        ComeHomeWithLink(game);
        game.Do("reach text 戻る");
        game.Do("key escape");
        game.Do("wait 2");
        Assert.DoesNotContain("12345", game.Do("show"));
    }

    [Fact]
    public void TheDaysGiftsComeBeforeTheQuestion()
    {
        using var game = new HomeGame();
        game.ComeHome();
        game.Do("reach text プレゼント");
        LinkBox.Open(Folders.Current.Data);
        // Makes gifts due and starts a new day at the server; the request for common data below
        // lets the running game learn of it.
        foreach (var service in (string[])["gifts-due", "new-day"]) game.Server.To(service);
        CommonUI.Instance.StartRoutine(MyroomApiClient.GetCommonData(null));
        game.Do("tap text ホームへ");
        LinkBox.Leave(Folders.Current.Data, "plovakonyrapp://onyr?roomId=12345");
        var gifts = 0;
        // Escape closes one window after another until the question shows. Had the question come
        // first, the loop would end with gifts at 0 and the assertion would fail.
        while (!game.Do("show").Contains("パスワード参戦"))
        {
            if (NavigationHelper.FindObject<LoginBonusWindowBase>().Exists()) gifts++;
            game.Do("key escape");
            game.Do("wait 0.5");
        }
        Assert.True(gifts > 0);
        game.Do("until text 12345");
        // No room 12345 exists at this server, so accepting ends in the message that it wasn't
        // found.
        game.Do("key enter");
        game.Do("until text 見つかりませんでした");
    }

    [Fact]
    public void WhatTheRoomCopiesLeadsIntoIt_AndABadLinkSaysSo()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        var number = host.CreateRoom();
        host.Do("tap object Number", "until text コピーしました");
        var copied = host.Ask(() => Input.Clipboard);
        Assert.Contains($"{number}\n", copied);

        // A bad link and a bad number typed by hand have different messages, so both are tried
        // with the same "abcde".
        Open(guest, "plovakonyrapp://onyr?roomId=abcde");
        guest.Do("until text 招待リンクが正しくありません", "tap object Centre");
        guest.Do("tap text 出陣", "tap text パスワード", "reach text 戻る", "type abcde", "key enter",
            "until text 該当のルームは見つかりませんでした", "tap object Centre");
        // Takes the copied text from the link's scheme to its end, so nothing may follow the link
        // in what the room copies.
        Open(guest, copied[copied.IndexOf("plovakonyrapp")..]);
        guest.Do($"until text {number}", "tap text 参戦する");
        all.UntilAllSee(2, host, guest);

        // Stores the link and loads it within that player's world, so that the other game isn't
        // asked.
        static void Open(Member who, string link) => who.World.With(() =>
        {
            PreferenceStore.Current.Set(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY, link);
            CustomUrlSchemeManager.Load();
        });
    }

    [Fact]
    public void ANewcomerReadsTheGuidesFirst()
    {
        using var game = new HomeGame();
        // The link is there before the newcomer comes home, so the guides and the question compete
        // from the start.
        PreferenceStore.Current.Set(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY, "plovakonyrapp://onyr?roomId=12345");
        CustomUrlSchemeManager.Load();
        game.ComeHome(knowsHome: false);
        foreach (var command in (string[])["tap text わかった", "tap text 次へ", "tap text わかった", "until text 縁日ガチャ、店"]) game.Do(command);
        // Checked before the question is awaited: the guides are over by then, and the link has
        // outlasted them.
        Assert.True(UserData.IsEndHomeTopTutorial());
        foreach (var command in (string[])["wait 0.5", "key escape", "until text パスワード参戦", "until text 12345"]) game.Do(command);
    }
}
