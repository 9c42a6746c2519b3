/*
 * Plays sessions at home into which something breaks: a restart, a new day, a closed shop, new
 * content, a failure or a missing browser. Tests switch the server's state with Server.To, then
 * make a call or a tap by which the client hears of it, and wait for words on the screen. Restarts
 * are played with two games, one after the other: Leave ends the first but keeps its folder, and
 * the second starts on the same files. The disposal of the second then deletes the folder.
 */
using System;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common;
using ONYR.Config;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Myroom;
using ONYR.Engine;
using ONYR.Libraries.CommonError;
using ONYR.Libraries.Purchase;
using ONYR.Server;
using ONYR.UI.Common;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.BigBattleMenu;
using ONYR.UI.Scenes.Myroom.Home;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Purchase;
using Xunit;

namespace ONYR.Tests.Home;

public sealed class HomeInterruptionTests
{
    /// <summary>
    /// The step is told to the server when the player has read that the name is his. Until then the name itself must not be lost.
    /// </summary>
    [Fact]
    public void ANameThatTheServerHasIsInTheFieldAfterARestart()
    {
        // There is no using here, because disposal would delete the folder that the next game
        // needs.
        var first = new HomeGame();
        first.ComeHome(TutorialConst.TutorialProgress.NAME_INPUT);
        first.Do("until text 名前を入力");
        first.Do("tap object Field");
        first.Do("type 朝霧");
        first.Do("tap text 決める");
        first.Do("tap text この名で行く");
        // The game is left with はい on the screen but not pressed, so the server has the name while
        // the step is not yet told.
        first.Do("until text はい");

        // The argument is evaluated first, so the old client and server have ended before the new
        // ones open the same folder.
        using var next = new HomeGame(folder: first.Leave());
        next.Do("tap object TapArea");
        // Nothing is typed in this game, so the name can only have come from what was kept.
        next.Do("until text 朝霧");
        next.Do("tap text 決める");
        next.Do("tap text この名で行く");
        next.Do("tap text はい");
        next.Do("until text ガチャ");
        Assert.Equal("朝霧", UserData.Player.Status!.name);
    }

    /// <summary>What the service tells in its answers takes players from any menu back to the first screen.</summary>
    [Fact]
    public void AClosedShopAndANewDayLeadHome_AndNewContentToTheTitle()
    {
        using var game = new HomeGame();
        game.ComeHome();
        foreach (var command in (string[])["tap text プレゼント", "tap text 履歴", "reach text 閉じる"]) game.Do(command);

        // The switch alone shows nothing to the player. The client learns of it from the answer to
        // the next call.
        game.Server.To("shop-maintenance");
        Call(PurchaseApiClient.ProductList(null, null));
        game.Do("until text 舞台の手入れ中");
        ComeBack();

        foreach (var command in (string[])["tap text 交換所", "until text 合戦で拾った品を", "tap object ExchangeBanner", "reach text 特性一覧"])
            game.Do(command);
        // The shop's state is taken back first, so that the next answer tells of the day and not
        // of the shop.
        game.Server.To("open");
        game.Server.To("new-day");
        Call(MyroomApiClient.GetCommonData(null));
        game.Do("until text 日付が変わりました");
        ComeBack();
        // The words can be gone before the change of day is through. The next interruption must
        // not fall into the rest of it.
        game.World.Until(() => !DateChangeManager.Instance.IsProcessingDateChange, "the end of the old day");

        foreach (var command in (string[])["tap text プレゼント", "tap text 履歴", "reach text 閉じる"]) game.Do(command);
        game.Server.To("new-content");
        Call(MyroomApiClient.GetCommonData(null));
        // Escape belongs to the notice in front, whose only button it presses.
        foreach (var command in (string[])["reach text 更新する", "key escape", "until text クリックではじめる"]) game.Do(command);

        // Runs the call as a routine of the game, so that its usual handling of answers opens the
        // notice. The call has to end without success: an answer that brings such a notice doesn't
        // count as one.
        void Call(ApiCall call)
        {
            var task = new Task(call);
            CommonUI.Instance.StartRoutine(task);
            game.World.Until(() => task.IsDone);
            Assert.False(call.Succeeded);
        }

        // Leaves the notice by its button and presses escape a moment later, while the way home is
        // under way. The home top must then be there with no window open, wherever the player was
        // before.
        void ComeBack()
        {
            game.Do("tap text ホームへ");
            // An impatient player must not get anywhere else meanwhile.
            game.Do("wait 0.1");
            game.Do("key escape");
            game.Do("until no text ホームへ");
            game.Do("reach text お知らせ");
            Assert.IsType<HomeTopScreen>(NavigationHelper.GetCurrentScreen());
            Assert.False(NavigationHelper.CanGoBackWindow());
            game.Do("wait 2");
            // After two more seconds a single screen is left, so the one before is gone and escape
            // has brought up no other.
            Assert.Single(game.World.World.Scenes.Find<NavigationScreen>());
        }
    }

    /// <summary>Its button would lead past the title's start, which loads what the home shows.</summary>
    [Fact]
    public void TheNoticeOfANewDayGoesWhenAFailureLeadsToTheTitle()
    {
        using var game = new HomeGame();
        // Errors in the log would fail the test, so the words of the exception below are allowed
        // beforehand.
        game.World.Allow("timed out");
        game.ComeHome();
        game.Server.To("new-day");
        // The task isn't waited for. The failure has to come while the notice is still open.
        CommonUI.Instance.StartRoutine(new Task(MyroomApiClient.GetCommonData(null)));
        game.Do("until text 日付が変わりました");
        CommonUI.Instance.StartRoutine(CommonErrorManager.Instance.ExecuteGeneralErrorProcessAsync(
            new TimeoutException("timed out"), null));
        foreach (var command in (string[])["tap text タイトルへ", "until text クリックではじめる", "until no text 日付が変わりました"])
            game.Do(command);
        game.Do("tap object TapArea");
        // If the change of day still counted as under way, later notices and the way home could be
        // held up by one that nobody can answer any more.
        Assert.False(DateChangeManager.Instance.IsProcessingDateChange);
        game.Do("reach text プレゼント");
    }

    /// <summary>The answer about them was that of a new day.</summary>
    [Fact]
    public void AfterTheNoticeOfANewDayTheHomeShowsItsMarks()
    {
        using var game = new HomeGame();
        game.Server.To("sociable");
        game.ComeHome();
        // The day changes before the scene is loaded, so the calls that open the scene are the
        // ones to hear of it.
        game.Server.To("new-day");
        // As from a waiting room.
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE,
            new MyroomSceneParameter { isSafeParge = true, bootScreenType = typeof(BigBattleMenuTopScreen) });
        // Home is reached from the notice and not by an ordinary start, yet the marks must have
        // been asked for again.
        game.Do("tap text ホームへ");
        game.Do("until object Menu/Badge");
    }

    /// <summary>
    /// The day changes while the title is shown, before the player has entered. The start then
    /// loads the new day anyway, so the gifts have to come without the notice that a running home
    /// would show.
    /// </summary>
    [Fact]
    public void WhoLeavesTheTitleOpenOvernightFindsTheDaysGiftsWithNothingInFront()
    {
        var first = new HomeGame();
        first.ComeHome();
        using var game = new HomeGame(folder: first.Leave());
        game.Server.To("new-day");
        game.Server.To("gifts-due");
        game.Do("tap object TapArea");
        game.Do("until text 日目");
        // A late notice gets a second to appear before its absence is checked.
        game.Do("wait 1");
        Assert.DoesNotContain("日付が変わりました", game.Do("show"));
    }

    /// <summary>These notices lie in front of all else, and have no other way on.</summary>
    [Theory]
    [InlineData("new-version", "入れかたを見る")]
    [InlineData("emergency", "公式サイト")]
    public void WhoeverHasNoBrowserComesBackToTheNoticeThatLeadsToAPage(string state, string link)
    {
        // This game only sets the state. The server keeps it in the folder, so the next game meets
        // the notice at its start and waits for the link in place of the title's words.
        var first = new HomeGame();
        first.Server.To(state);
        using var game = new HomeGame(folder: first.Leave(), words: link);
        game.World.WithSounds();
        Machine.Current.PretendsNoBrowser = true;
        // The tap on Centre closes the message about the browser. After that the link must be
        // within reach again, or the player would be stuck.
        foreach (var command in (string[])["tap text " + link, "until text このパソコンでは開けませんでした", "tap object Centre",
            "until no text このパソコンでは開けませんでした", "reach text " + link]) game.Do(command);
    }

    /// <summary>What the host has now can't be fetched: a guest's content came with the game.</summary>
    [Fact]
    public void AGuestWhoseHostHasUpdatedIsToldToUpdate()
    {
        using var game = new HomeGame();
        game.ComeHome();
        // Only the client's side is changed. The server's next answer, here to the menu's call,
        // then no longer fits it, just as after an update of the host.
        OnyrSetting.OnlyContentVersion = "that of an older game";
        game.Do("tap text メニュー");
        game.Do("until text 入れかたを見る");
    }

    /// <summary>Its button would lead on in a scene that is gone.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhatARankOpensIsNoLongerToldAfterARestart(bool isGuideOpen)
    {
        using var game = new HomeGame();
        game.ComeHome();
        // The window is opened directly, with a single tutorial row. Its action fails the test, so
        // a button that outlives the restart can't lead on unnoticed.
        ObjectFactory.Window.Single<TutorialUnlockWindow>()!.Open(new TutorialUnlockWindowParameter
        {
            tutorialMasterDatas = [MasterData.Tutorial[23]],
            onClickOkButton = () => Assert.Fail("The guide leads on."),
        });
        game.Do("reach text 見てみる");
        // With true the restart comes one step later, when the guide behind 見てみる is open and shows
        // わかった.
        if (isGuideOpen) foreach (var command in (string[])["tap text 見てみる", "reach text わかった"]) game.Do(command);
        CommonManager.Instance.RepeatAppInitialize();
        game.Do("until no text " + (isGuideOpen ? "わかった" : "見てみる"));
        game.Do("tap object TapArea");
        game.Do("reach text プレゼント");
    }

    /// <summary>The store has taken the money by then.</summary>
    [Fact]
    public void WhatIsPaidForAsNewContentComesIsThereAfterTheUpdate()
    {
        using var game = new HomeGame();
        game.ComeHome();
        // Without the month of birth the button would open the question for it and not the shop.
        game.World.Run(PurchaseController.Instance.FinishAgeAuth(1990, 4));
        var before = UserData.Player.Status!.coin_data!.Amount;
        foreach (var command in (string[])["tap object Coin/Buy", "until text 宝玉増量", "wait 1"]) game.Do(command);
        // The state changes as the request for the purchase arrives, so the very answer that
        // should bring the coins tells of new content instead.
        game.Server.Asked += path =>
        {
            if (path.EndsWith("/execute")) game.Server.To("new-content");
        };
        foreach (var command in (string[])["tap text ￥480", "tap object Centre", "tap text 更新する", "tap object TapArea",
            "until text ガチャ"]) game.Do(command);
        // The amount is read after the update and a fresh entry, so it is what the server has
        // booked and not a sum of the client's.
        Assert.True(UserData.Player.Status!.coin_data!.Amount > before);
    }
}
