/*
 * Presses, types and leaves at moments when the game is busy: while windows open or close, screens
 * change, data loads or an answer is due. AtHome brings a player to the starting point by
 * commands, and the tests then act by key, by place on the screen or by calling a handler
 * directly, where waiting for a button would miss the moment. What they check is that nothing
 * behind the front window moves, that input isn't left blocked, and that the way on stays open.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using ONYR.UI.DataBackup;
using ONYR.UI.Scenes.BigBattleRoom;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Myroom.MenuTop;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>Clicks and keys at the wrong moment.</summary>
public sealed class ImpatientPlayerTests
{
    /// <summary>
    /// Commands run in order after the player has come home. The caller owns the game and has to
    /// dispose of it.
    /// </summary>
    private static HomeGame AtHome(params string[] commands)
    {
        var game = new HomeGame();
        game.ComeHome();
        foreach (var command in commands) game.Do(command);
        return game;
    }

    [Fact]
    public void EscapeClosesTheDialogInFront_AndMovesNothingBehindIt()
    {
        using var game = AtHome("tap text メニュー", "tap text データ引継ぎ", "tap text パスワードを決める", "reach text この内容で決める");
        // Both dialogs of the same screen are tried. The second round also shows that the first
        // escape has left the screen usable.
        foreach (var opener in (string[])["ご注意", "この内容で決める"])
        {
            game.Do("tap text " + opener);
            game.World.Until(() => NavigationHelper.CanGoBackWindow() && !NavigationHelper.IsTransition(), "the dialog");
            game.Do("wait 0.1");
            game.Do("key escape");
            game.Do("until sound se_buttoncancel");
            // A screen that had begun to leave behind the dialog would be gone after two seconds.
            game.Do("wait 2");
            Assert.False(NavigationHelper.CanGoBackWindow());
            Assert.True(NavigationHelper.CompareScreen<PasswordSettingScreen>());
        }
    }

    [Theory]
    [InlineData("tap object Coin/Buy", "生年月の確認", "tap object Month", "object M4")]
    [InlineData("tap object Coin/Buy", "生年月の確認", "tap object Year", "text 1999")]
    [InlineData("tap text メニュー; tap text プロフィール", "名前変更", "tap object Card/Type", "text 攻タイプ")]
    public void ADoubleClickOpensAList_AndEscapeClosesItBeforeWhatItBelongsTo(string way, string words, string opening, string entry)
    {
        // The opening command is given twice, as a double click, and must leave the list open. The
        // first escape may close just the list, so the words of the window or screen below it are
        // still there, and the second closes that too.
        using var game = AtHome([.. way.Split("; "), "reach text " + words, "wait 0.5", opening, opening, "reach " + entry, "key escape",
            "until no " + entry, "wait 0.5"]);
        Assert.Contains(words, game.Do("show"));
        foreach (var command in (string[])["key escape", "until no text " + words]) game.Do(command);
    }

    [Fact]
    public void EscapeDoesNotLeaveWhileTheCacheIsCleared()
    {
        using var game = AtHome("tap text メニュー", "tap text 設定", "tap text 取り直す", "wait 1");
        // The window's handler is called directly, so the first escape follows without a wait for
        // the button.
        ComponentBase.FindObject<CacheClearConfirmationWindow>()!.OnExecuteCacheClear();
        // Escape is pressed again and again until the work is reported as done. The screen must
        // remain ACTIVE throughout, so it may not even begin to leave.
        while (!game.Do("show").Contains("完了しました"))
        {
            game.Do("key escape");
            Assert.True(NavigationHelper.CompareScreen<SettingTopScreen>()
                && NavigationHelper.GetCurrentScreen()!.State == NavigationState.ACTIVE);
        }
    }

    /// <summary>
    /// The clicks begin while the menu is still coming. The early ones must come to nothing, and a
    /// later one at the same place opens the settings.
    /// </summary>
    [Fact]
    public void AWindowThatIsStillOpeningTakesNoClicks()
    {
        using var game = AtHome("tap text メニュー");
        // Where the button of the settings comes to rest.
        for (var i = 0; i < 12; i++) game.Do("tap 138 272");
        game.Do("until text キャッシュクリア");
    }

    /// <summary>Nobody has asked for the window: a hurried click is meant for what it is about to cover.</summary>
    [Fact]
    public void AWindowThatOpensByItselfLeavesNoMomentForWhatLiesBehind()
    {
        using var game = AtHome();
        // Slow loading widens the gap between the room and its window, in which a click could
        // reach the room.
        game.World.Time.SlowDisk = () => 3;
        CommonUI.Instance.StartRoutine(RoomEntryTask.Create(
            new() { EntryStatus = RoomEntryStatus.CREATE, StageId = Raids.RaidGame.BurningStreet }, CommonUI.Instance.SceneObject));
        // Waits for whichever can be touched first. If that is the room's own button, the window
        // came too late and the check below fails.
        game.World.Until(() => RemoteControl.CanTouch("text 準備完了") || RemoteControl.CanTouch("text 閉じる"), "the room", seconds: 60);
        Assert.False(RemoteControl.CanTouch("text 準備完了"));
    }

    /// <summary>While a window comes or goes, a press is as silent as it is dead.</summary>
    [Fact]
    public void APressSoundsOnce_AndEscapeLikeTheButtonThatItStandsFor()
    {
        using var game = AtHome("reach text メニュー", "wait 1");
        // Where the button 閉じる is or has just been, it is pressed again.
        Press("tap text メニュー", "se_button", "tap 138 -304");
        Press("tap text 閉じる", "se_buttoncancel", "tap 138 -304");
        Press("tap text メニュー", "se_button", "tap 138 -304");
        Press("key escape", "se_buttoncancel", "tap 138 -304");
        // The notice of a new day is left once by its button and once by escape. Both must sound
        // like that button, and not like a cancel.
        foreach (var press in (string[])["tap text ホームへ", "key escape"])
        {
            // Opening the presents makes the call that hears of the new day, so the state is set
            // before.
            game.Server.To("new-day");
            foreach (var command in (string[])["reach text プレゼント", "wait 1", "tap text プレゼント", "reach text ホームへ"]) game.Do(command);
            Press(press, "se_button", "tap 0 -138");
        }

        // Counts the effects asked for from the press on. The second press, at the place of a
        // button that is coming or going, must add none, so the difference is 1.
        void Press(string press, string sound, string again)
        {
            var before = OnyrSound.Instance.EffectTally.Asked;
            foreach (var command in (string[])[press, "until sound " + sound, again, "wait 1"]) game.Do(command);
            // The press is part of both sides, so a failure tells which one it was.
            Assert.Equal((press, 1), (press, OnyrSound.Instance.EffectTally.Asked - before));
        }
    }

    [Fact]
    public void TheHomeIsLeftQuickly_AlsoWithHiddenButtonsAndBanners()
    {
        using var game = AtHome("reach text メニュー", "wait 3");
        var home = NavigationHelper.GetCurrentScreen()!;
        // A hidden button, and banners that are switched off in the middle of their movement,
        // can't finish anything. Leaving must not wait for them.
        home.GetComponentsInChildren<HomeButton>().First().SetActive(false);
        var banners = home.GetComponentInChildren<HomeBannerController>()!;
        banners.BannerTween.PlayForward();
        banners.IsActive = false;
        // The way out has 0.7 seconds, so waiting for a part that never ends fails here.
        game.World.Run(home.FrameOutScreenAsync(null), seconds: 0.7f);
    }

    [Fact]
    public void TheFootersMenusCanBeClosedWhileItIsHidden()
    {
        using var game = AtHome("tap text 強化", "reach text 武器工房");
        MyroomUI.Footer.SceneObject.SetActive(false);
        // The menu is closed while its footer is inactive. The input it had blocked must be free
        // again all the same.
        MyroomUI.Footer.CloseFooterBrushMenu();
        game.World.Frames(30);
        Assert.False(CommonUI.IsInputBlocked);
    }

    /// <summary>Escape belongs to the small menu. One that is open when something leads elsewhere goes with its screen.</summary>
    [Fact]
    public void AFootersMenuTakesEscape_AndGoesWithItsScreen()
    {
        using var game = AtHome("tap text メニュー", "tap text 道具", "tap text 出陣", "reach text パスワード", "wait 0.5", "key escape", "wait 1");
        // Kept for comparison: escape and the menu opened next must leave this very screen in
        // place, and not a new one of the same kind.
        var items = NavigationHelper.GetCurrentScreen();
        Assert.DoesNotContain("パスワード", game.Do("show"));
        game.Do("tap text 出陣");
        game.Do("reach text パスワード");
        Assert.Same(items, NavigationHelper.GetCurrentScreen());
        ((MyroomScreenBase)items!).GoToHomeTopScreen();
        game.Do("reach text プレゼント");
        Assert.DoesNotContain("パスワード", game.Do("show"));
        // A menu that went with its screen but left the input blocked would make the home deaf.
        Assert.False(MyroomUI.Footer.IsBrushMenuOpen || CommonUI.IsInputBlocked);
    }

    [Fact]
    public void AFootersMenuThatWasCutOffWhileItLoadedCanBeOpenedAgain()
    {
        using var game = AtHome("reach text 出陣");
        // The handler is called directly, so that the footer can be hidden as soon as the menu's
        // object exists, before it has opened.
        MyroomUI.Footer.OnClickDeparture();
        game.World.Until(() => MyroomUI.Footer.SceneObject.GetComponentInChildren<FooterBrushMenuBase>(true).Exists(), "the menu");
        MyroomUI.Footer.SceneObject.SetActive(false);
        game.Do("wait 1");
        // The footer returns after its loading was cut off. It must not take the menu for one that
        // is still on its way.
        MyroomUI.Footer.SceneObject.SetActive(true);
        game.Do("tap text 出陣");
        game.Do("reach text パスワード");
    }

    /// <summary>The menu's own call hears of the day, and the menu is closed for the notice.</summary>
    [Fact]
    public void ANewDayIsToldAlsoToWhoOpensTheMenuWhileAScreenChanges()
    {
        using var game = AtHome();
        game.World.WithSounds();
        foreach (var command in (string[])["tap text 強化", "tap text 武器工房", "tap object Doors/List", "wait 2"]) game.Do(command);
        game.Server.To("new-day");
        game.Do("tap object Bar/Back");
        // Seven frames after the press on the way back, the screens are still changing.
        game.World.Frames(7);
        // The menu's button. By its name it would be waited for.
        game.Do("tap 276 529");
        game.Do("until text 日付が変わりました");
    }

    [Fact]
    public void AGuideGoesWithItsScreen()
    {
        using var game = AtHome("tap text メニュー", "tap text 設定", "reach text 受け取る");
        var guide = MyroomUI.TutorialGuideWindow;
        // Takes the last topic in the player's list that has a guide, as a window without a group
        // would have nothing to show.
        var topic = UserData.TutorialList!.Select(InitialTutorial.MasterOf).Last(row => row is { tutorial_guide_group_id: > 0 });
        guide.Open(new TutorialGuideWindowParameter { tutorialMasterData = topic });
        game.World.Until(() => guide.IsActiveWindowState, "the guide");
        // Goes home through the footer's handler, as the open guide lies in front of the button.
        MyroomUI.Footer.OnClickHome();
        game.Do("reach text プレゼント");
        Assert.False(guide.IsWanted);
    }

    [Fact]
    public void APasswordThatIsSentTwiceStillLeadsBackToTheTransfer()
    {
        using var game = AtHome("tap text メニュー", "tap text データ引継ぎ", "tap text パスワードを決める", "reach text この内容で決める");
        // The password and its repetition get the same value, so the screen accepts them.
        foreach (var field in NavigationHelper.GetCurrentScreen()!.GetComponentsInChildren<TextInput>()) field.Value = "abc12345";
        var send = NavigationHelper.GetCurrentScreen()!.GetComponentInChildren<PasswordSettingScreenController>()!;
        // Sends in every frame in which input isn't blocked, until a window opens. A second
        // sending can thus slip in before the first is answered.
        while (!NavigationHelper.CanGoBackWindow())
        {
            if (!CommonUI.IsInputBlocked) send.OnClickSettingButton();
            game.World.Frames(1);
        }
        game.Do("tap text OK");
        game.Do("reach text パスワードを変える");
    }

    [Fact]
    public void NobodyLeavesWhileTheAnswerToAPasswordIsOnItsWay()
    {
        using var game = AtHome("tap text メニュー", "tap text データ引継ぎ", "tap text パスワードを決める", "reach text この内容で決める");
        game.World.Time.SlowDisk = () => 10;
        // The last command needs the button of this screen. Had escape led away in the meantime,
        // it would not be found.
        foreach (var command in (string[])["tap text この内容で決める", "key escape", "tap object Centre", "tap text この内容で決める"]) game.Do(command);
    }

    [Fact]
    public void TabGoesToTheNextField()
    {
        using var game = AtHome("tap text メニュー", "tap text データ引継ぎ", "tap text パスワードを決める", "reach text この内容で決める");
        var fields = NavigationHelper.GetCurrentScreen()!.GetComponentsInChildren<TextInput>().ToList();
        fields[0].Select();
        // From the second and last field tab leads back to the first, where "!" is added to the
        // text: "one" becomes "one!".
        foreach (var command in (string[])["type one", "key tab", "type two", "key tab", "type !"]) game.Do(command);
        Assert.Equal(["one!", "two"], fields.Select(field => field.Value));
    }

    /// <summary>Any error in the log fails it.</summary>
    [Theory]
    [InlineData(1, "open")]
    [InlineData(2, "no-tutorial")]
    [InlineData(3, "no-tutorial")]
    public void RandomClicksDragsAndEscapesBreakNothing(int seed, string service)
    {
        // Without words the clicks begin before the first frame, so the start of the program is
        // part of the test.
        using var game = new HomeGame(words: null);
        game.Server.To(service);
        // The seed makes a run repeatable, so a failure can be played again.
        var random = new Random(seed);
        // The limit is 180 seconds on the game's clock, but a click may also end the program
        // earlier.
        while (game.World.World.Clock.UnscaledTime < 180 && !game.World.World.IsQuitting)
        {
            var buttons = game.World.World.Scenes.Find<Button>().ToList();
            // Two times out of three a random button is the aim, if there is one. Its position is
            // divided to get the units that tap takes. Otherwise the aim stays at zero, which
            // below means anywhere.
            var aim = buttons.Count > 0 && random.Next(3) > 0
                ? buttons[random.Next(buttons.Count)].Transform.Position / GameScreen.WorldPerUnit : default;
            // Of ten draws one is escape, one a drag, one typing, and seven are taps.
            game.Do(random.Next(10) switch
            {
                0 => "key escape",
                1 => $"drag {Anywhere()} to {Anywhere()}",
                2 => "type abc12345",
                _ => "tap " + (aim.Y != 0 ? $"{aim.X:0} {aim.Y:0}" : Anywhere()),
            });
            // One time in four half a second or so passes. Otherwise the next command follows at
            // once.
            game.World.Frames(random.Next(4) == 0 ? 30 : 0);
        }

        // The upper bounds are exclusive, so X runs from -310 to 309 and Y from -560 to 559.
        string Anywhere() => $"{random.Next(-310, 310)} {random.Next(-560, 560)}";
    }
}
