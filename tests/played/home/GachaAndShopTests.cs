/*
 * Plays gacha draws, purchases, maintenance and login gifts in one game with its own server. Tests
 * steer the screens with command strings through Play, and call the client's classes directly
 * where a state is hard to reach by tapping. Server.To puts the server into a named state, and
 * where it stands among the commands decides which step meets that state first. Balances are often
 * compared on both sides: the server's store through Server.With, and the client's cache in
 * UserData.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI.Gacha.Response;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Libraries.Purchase;
using ONYR.Server;
using ONYR.Server.Players;
using ONYR.Testing;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom.Gacha;
using ONYR.UI.Scenes.Myroom.Gacha.Const;
using ONYR.UI.Scenes.Myroom.GachaProduction;
using ONYR.UI.Scenes.Myroom.LoginBonus;
using Plovak.Brova.Client.Purchase;
using Plovak.Brova.Client.Purchase.Billing;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>Draws, purchases and the day's gifts, as a player meets them.</summary>
public sealed class GachaAndShopTests : IDisposable
{
    /// <summary>To the question of the store.</summary>
    private const string Agree = "tap object Centre";

    /// <summary>
    /// Not readonly, because the test of a killed game puts a second game in its place; Dispose
    /// then ends whichever is current.
    /// </summary>
    private HomeGame game = new();

    public GachaAndShopTests()
    {
        game.ComeHome();
        game.World.WithSounds();
        // These tests know its page, which a new gacha would push back.
        MasterData.Gacha[1].sort_order = int.MaxValue;
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Runs the commands one by one and drops their answers. A test that needs the text on the
    /// screen calls game.Do("show") itself.
    /// </summary>
    private void Play(params string[] commands)
    {
        foreach (var command in commands) game.Do(command);
    }

    private int CoinsAtServer
    {
        get
        {
            // The id is the client's, so it is taken before With goes over to the server's side.
            var id = UserContext.UserId;
            return game.Server.With(store => new Possessions(store, id).Status.coin_data!.Amount);
        }
    }

    /// <summary>
    /// Finishes the age check directly, so that tests which buy needn't pass through its dialog.
    /// </summary>
    private void BeAdult() => game.World.Run(PurchaseController.Instance.FinishAgeAuth(1990, 4));

    [Fact]
    public void ShortOfCoins_ThePlayerBuysSome_DrawsOnce_AndSkipsToTheResult()
    {
        BeAdult();
        // The first try is cancelled at the store's question with escape, the second is agreed to.
        // After the purchase the player must be back at the question of the draw, without asking
        // for it again.
        Play("tap text ガチャ", "tap text 閉じる", "tap object One/GachaPageItemCoinButton", "until text 所持宝玉が不足しています", "tap text 購入する",
            "tap text ￥120", "until text はじめての宝玉を購入しますか", "wait 0.5", "key escape", "until text 購入がキャンセルされました",
            "wait 0.5", "key escape", "tap text ￥120", Agree, "until text 購入完了しました", "wait 0.5", "key escape", "until text 宝玉50個を使用して");
        // Both buttons are double-clicked: the second click goes where the button was.
        Play("tap object Draw", "tap 128 -172", "until text 画面をクリック", "key escape", "tap 0 0", "tap text スキップ", "tap 226 516");
        // Starting from none, 60 coins bought and 60 added, less 50 for the draw, leave the 70
        // that server and client must both show.
        Play("until text ガチャの結果", "wait 6");
        // The first purchase brings as many coins again.
        Assert.Equal((70, 70), (CoinsAtServer, UserData.Player.Status!.coin_data!.Amount));
        Play("key escape", "wait 1");
        // The wish for a review may or may not stand here, so the screen is read instead of
        // awaited, and the wish is closed only if it is there.
        if (game.Do("show").Contains("レビュー")) Play("key escape", "wait 1", "key escape");
        Play("until text 一日一回");
        Assert.DoesNotContain("開催中のガチャ", game.Do("show"));
    }

    [Fact]
    public void ADrawMayCostTwoTickets()
    {
        const int TicketDraw = 9, Ticket = 1;
        var id = UserContext.UserId;
        // The server and the client each hold their own master data, so the price is set on both;
        // otherwise the two would disagree about the cost.
        game.Server.With(_ => MasterData.GachaSetting[TicketDraw].use_amount = 2);
        MasterData.GachaSetting[TicketDraw].use_amount = 2;
        // The count is read after the gift, so tickets the player already had don't disturb the
        // comparison.
        var before = game.Server.With(store =>
        {
            var owned = new Possessions(store, id);
            owned.Give(Goods.Of(GoodsTypeKind.GACHA_TICKET, 5, Ticket));
            return owned.Tickets(Ticket);
        });
        // One tap on More makes it two draws, and at two tickets each the server must take 2 x 2 =
        // 4.
        Play("tap text ガチャ", "tap text 閉じる", "tap text チケットで引く", "tap object More", "tap object Draw");
        // A double click begins the presentation, and doesn't skip it.
        Play("until text 画面をクリック", "wait 1", "tap 0 0", "tap 0 0", "wait 2");
        // Equal, not Contains: the skip button must be the only text, so the presentation is still
        // running after the double click.
        Assert.Equal("スキップ", game.Do("show"));
        Play("tap text スキップ");
        // Looked at straight after the tap, before the result is awaited. A missing object passes
        // as well as an inactive one.
        Assert.False(World.Current.Scenes.FindObject("Waiting") is { ActiveInHierarchy: true }, "The beginning comes back under the fade.");
        Play("until text ガチャの結果");
        Assert.Equal(before - 4, game.Server.With(store => new Possessions(store, id).Tickets(Ticket)));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("until text 画面をクリック")]
    public void TheWelcomePresentPaysForTen_AndAGameKilledInTheDrawHasPaidOnceAndKeepsAll(string? lastSeen)
    {
        // The present supplies the 500 coins that ten draws cost.
        Play("tap text プレゼント", "tap text まとめて受け取る", "tap object Centre", "until text 個のプレゼントを受け取りました", "wait 0.5");
        Play("key escape", "tap text ガチャ", "tap text 閉じる", "tap object Ten/GachaPageItemCoinButton", "until text 宝玉500個を使用して");
        // Both counts are taken after the present and before the draw, so that the differences
        // below come from the draw alone.
        var (coins, things) = (CoinsAtServer, Things());
        Play("tap object Draw");
        // Waits for the server's balance and not for the screen, so with null the game is left as
        // soon as the payment is made, whatever the client shows by then.
        game.World.Until(() => CoinsAtServer != coins, "the draw");
        if (lastSeen is not null) Play(lastSeen);

        // Leave hands over the folder of the old game, and the new one starts on it, as a player
        // does who opens the game again.
        game = new(folder: game.Leave());
        Play("tap object TapArea", "until text 縁日ガチャ、店", "tap text 閉じる", "reach text 編成");

        // Exactly 500 less on both sides: a draw sent again after the restart would have cost
        // 1000.
        Assert.Equal((coins - 500, coins - 500), (CoinsAtServer, UserData.Player.Status!.coin_data!.Amount));
        Assert.True(Things() > things);
        // The client's units and weapons together must match the server's count, so nothing drawn
        // is missing after the restart.
        Assert.Equal(Things(), UserData.Player.UnitDataList!.Count + UserData.Player.WeaponDataList!.Count);

        int Things()
        {
            var id = UserContext.UserId;
            return game.Server.With(store =>
            {
                var owned = new Possessions(store, id);
                return owned.Units.Count + owned.Weapons.Count;
            });
        }
    }

    [Fact]
    public void AFanfareEndsWithItsDraw()
    {
        game.Server.To("gamblers");
        Play("tap text ガチャ", "tap text 閉じる", "wait 1", "tap object Front/Left");
        Play("wait 2", "tap text チケットを使う", "tap object Draw", "until text 画面をクリック", "tap 0 0");
        // The fanfare must first be heard; without this wait the last check would also pass if it
        // had never played.
        game.World.Until(OnyrSound.Instance.IsPlayingJingle, "the fanfare", seconds: 20);
        Play("tap text スキップ", "until text ガチャの結果", "wait 1");
        Assert.False(OnyrSound.Instance.IsPlayingJingle());
    }

    [Fact]
    public void ANewDayWaitsUntilADrawHasShownItsResult()
    {
        game.Server.To("gamblers");
        Play("tap text ガチャ", "tap text 閉じる", "wait 1", "tap object Front/Left");
        Play("wait 2", "tap text チケットを使う", "reach object Draw");
        // The day turns while the question of the draw is open. The draw must still run through to
        // its result, and only the tap on Plus afterwards brings the notice.
        game.Server.To("new-day");

        Play("tap object Draw", "until text 画面をクリック", "tap 0 0", "tap text スキップ", "reach text チケットを使う");

        // The key is for the notice alone, not for the screen behind it too.
        Play("tap object Plus", "reach text ホームへ", "wait 0.5", "key escape", "reach text プレゼント");
    }

    [Fact]
    public void ANewDayWaitsForAPurchase_AndStillBringsItsGifts()
    {
        BeAdult();
        Play("tap object Coin/Buy", "reach text ￥120");
        // Both states are set with the shop already open, so the purchase is the first thing to
        // meet the new day.
        game.Server.To("gifts-due");
        game.Server.To("new-day");

        // Started by its product id, not by a tap on the price. This product brings 60 coins
        // without the bonus that the ￥120 button gives on a first purchase, hence 60 below.
        PurchaseController.Instance.StartPurchase("onyr.coin_0060", CommonUI.WindowRootTransform, null);
        Play(Agree, "until text 購入完了しました", "wait 0.5", "key escape", "tap text 閉じる", "wait 1");

        Assert.Equal(60, UserData.Player.Status!.coin_data!.Amount);
        // The gifts were held back, not lost: the next way home shows the sheet of the second day.
        Play("tap text ガチャ", "tap text ホームへ", "until text 2日目");
    }

    [Theory]
    [InlineData("shop", "object Coin/Buy")]
    [InlineData("gacha", "text ガチャ")]
    public void WhatIsUnderMaintenanceShowsThatPageAlone(string what, string way)
    {
        BeAdult();
        // The first argument makes the state's name, such as "shop-maintenance"; the second is the
        // button that leads there.
        game.Server.To(what + "-maintenance");

        // The two seconds give an error dialog time to appear, without which its absence would
        // prove little.
        Play("tap " + way, "until text 舞台の手入れ中", "wait 2");

        Assert.DoesNotContain("エラー", game.Do("show"));
        Play("tap text ホームへ", "reach text プレゼント");
    }

    [Fact]
    public void AMenuUnderMaintenanceIsMarkedAsSoonAsAnyAnswerTellsOfIt()
    {
        // The gacha itself is not opened here. Going to another page is enough to bring the mark,
        // and going home takes it away again.
        game.Server.To("gacha-maintenance");
        Play("tap text チャレンジ", "until object Gacha/Face/Maintenance");
        game.Server.To("open");
        Play("tap text ホーム", "until no object Gacha/Face/Maintenance");
    }

    [Fact]
    public void ABannerLeadsToItsPage_OrSaysThatItsGachaHasEnded()
    {
        Play("tap text ガチャ", "reach text 閉じる", "tap 0 -160", "reach text 限定十連");

        // Only the server's row is ended, so the client still believes in the gacha when the
        // handler below asks for its page.
        game.Server.With(_ => MasterData.Gacha[2].end_time = "2024-01-02 00:00:00");
        World.Current.Scenes.Find<GachaTopScreen>()[0].OnCloseGachaListPopup((int)GachaAppealBannerType.GACHA, 2);
        Play("until text ガチャの期間が終了しているか", "wait 0.5", "key escape", "until text 開催中のガチャ", "tap text 閉じる", "reach text 一日一回");

        // The one page that is left still shows what it features.
        Play("until text CV.");
        Assert.DoesNotContain("限定十連", game.Do("show"));
        // The tally is taken just before the hold, so the check finds a sound that is missing as
        // well as one asked for twice.
        var sounds = OnyrSound.Instance.EffectTally.Asked;
        Play("hold object Skill/Icon/SkillIconExtension", "until text 閉じる");
        Assert.Equal(sounds + 1, OnyrSound.Instance.EffectTally.Asked);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 9)]
    [InlineData(3, 40)]
    public void EveryItemIsRevealedOnceAndInOrder_HoweverOftenThePlayerTaps(int reverse, int framesBetweenTaps)
    {
        // The second is rarer than what gachas hold, and the fourth is nothing. Neither has a reveal, and both pass on to the next.
        ExecuteGachaResponseData.ReceiveData[] items =
        [
            new() { unit_id = 1003001, new_flag = true }, new() { unit_id = 4005001 }, new() { unit_id = 1004001 },
            new(), new() { weapon_id = 120104 }, new() { unit_id = 2001001, new_flag = true },
        ];
        // A full end counts 1 and a skipped one 100. The expected 1 therefore means one end
        // without a skip; two ends would give 2, a skip 100.
        var (ends, names) = (0, "");
        NavigationHelper.GoToScreen<GachaProductionScreen>(new GachaProductionScreenParameter
        {
            receiveList = items,
            probabilityTable = new() { reverseProduction = reverse },
            onEndProduction = isSkipped => ends += isSkipped ? 100 : 1,
        });
        Play("until text 画面をクリック", "tap 0 0");
        // The limit of 2000 frames turns a presentation that never ends into a failed check
        // instead of an endless loop.
        for (var frame = 1; ends == 0 && frame < 2000; frame++)
        {
            // With 0 nobody taps; with 9 a tap falls on frames 9, 18, 27 and so on.
            if (framesBetweenTaps > 0 && frame % framesBetweenTaps == 0) game.Do("tap 0 0");
            // One frame at a time, so that a name shown only briefly between taps is still seen. A
            // label stays for many frames, so its text is added only when the list doesn't already
            // end with it.
            game.World.Frames();
            foreach (var label in World.Current.Scenes.Find<Presentation.EffectLinkController>().SelectMany(links => links.TextArray))
                if (!names.EndsWith(label!.Text)) names += " " + label.Text;
        }

        // Another second passes so that a late second call of onEndProduction would still be
        // counted.
        game.World.Seconds(1);
        Assert.Equal((1, " 緋衣 篝 蒼月輪 藍"), (ends, names));
    }

    [Fact]
    public void APresentationThatDoesNotLoadLeadsToTheResult()
    {
        // The screen must exist before it is opened, so that its animator can be exchanged first.
        // It is still hidden, hence includeInactive.
        game.World.Run(NavigationHelper.PreloadScreen(typeof(GachaProductionScreen)));

        // With an animator of its own, the frame of the presentation is never loaded.
        var show = World.Current.Scenes.Find<GachaProductionScreen>(includeInactive: true)[0].SceneObject.FindDeep("Show", true)!;
        show.GetComponent<UI.Common.ProductionAnimator>()!.Animator = new SceneObject("Empty", show).AddComponent<Animator>();
        NavigationHelper.GoToScreen<GachaProductionScreen>(
            new GachaProductionScreenParameter { receiveList = [new() { weapon_id = 120104 }], gachaSettingId = 2 });
        // No tap is given: the result must come by itself and still name the weapon.
        Play("until text ガチャの結果", "until text 蒼月輪");
        Assert.True(NavigationHelper.CompareScreen<GachaResultScreen>());
    }

    [Fact]
    public void TheWishForAReviewComesOnce_AndThanksThoseWhoComeBack()
    {
        // The result screen is opened directly with isReview set, so the wish doesn't depend on a
        // draw.
        NavigationHelper.GoToScreen<GachaResultScreen>(new GachaResultScreenParameter
        {
            ReceiveList = [new() { unit_id = 1003001, new_flag = true }],
            CommonParameter = new() { GachaSettingId = 2, isReview = true },
        });
        Machine.Current.PretendsNoBrowser = true;
        // An answer that doesn't arrive troubles nobody.
        game.World.Allow(Wire.FailedCall);
        Play("tap text 戻る", "reach text レビューする");
        // The server is gone only while the answer is sent. The player must still get the notice
        // and the address must still have been passed on.
        game.Server.To("unreachable");
        Play("tap text レビューする", "until text このパソコンでは開けませんでした", "tap object Centre");
        game.Server.To("reachable");
        Assert.EndsWith("official.html", Machine.Current.Opened);
        // Losing and regaining the focus stands for a player who went to the page and came back,
        // which brings the thanks. The second way back then leads to the list without a new wish.
        World.Current.Focus(false);
        World.Current.Focus(true);
        Play("until text ありがとうございました", "tap text 閉じる", "tap text 戻る", "until text 開催中のガチャ");
    }

    [Fact]
    public void AStoreThatCannotBeReachedNeverReportsAPurchase()
    {
        BeAdult();
        game.World.Allow(Wire.FailedCall);
        // The prices are loaded while the server still answers; it is cut off only afterwards, so
        // the purchase is what fails.
        Play("tap object Coin/Buy", "reach text ￥120");
        game.Server.To("unreachable");
        PurchaseController.Instance.StartPurchase("onyr.coin_0060", CommonUI.WindowRootTransform, null);
        Play(Agree, "until text エラーコード：-1220");
        game.Server.To("reachable");
        Play("wait 1", "key escape", "until no text 宝玉の購入", "reach text 編成");
        // No coins were credited, and no retry is left counted for a later purchase.
        Assert.Equal((0, 0), (CoinsAtServer, PurchaseController.Instance.retryCount));
    }

    [Fact]
    public void ASaleThatAKilledGameLeftAtTheStoreIsCreditedOnce_AndAnExpensiveMonthAsksFirst()
    {
        BeAdult();
        // Buying at the store alone, past the PurchaseController, leaves a paid sale that no game
        // has credited yet.
        game.World.Run(LocalStoreApiClient.Buy("onyr.coin_5800", ""));
        // The first visit credits the sale and the second must not do so again, so the server
        // stays at 5800, of which 5000 count as paid.
        for (var visit = 0; visit < 2; visit++) Play("tap object Coin/Buy", "until text (有償：5000)", "tap text 閉じる");
        Assert.Equal(5800, CoinsAtServer);

        // Escape at the warning buys nothing and leaves the price list usable. The second try
        // accepts it, and 60 coins with a bonus of 60 make 5800 + 120 = 5920.
        Play("tap object Coin/Buy", "tap text ￥120", "until text 10,000円を超えます", "wait 0.5", "key escape", "tap text ￥120");
        Play("tap text 購入する", Agree, "until text 購入完了しました", "wait 0.5", "key escape", "reach text 編成");
        Assert.Equal((5920, 5920), (CoinsAtServer, UserData.Player.Status!.coin_data!.Amount));
    }

    [Fact]
    public void ClosedPurchasingEndsInItsNotice()
    {
        BeAdult();
        Play("tap object Coin/Buy", "reach text ￥120");
        // Closed only after the shop is open, so the notice is met twice: at the tap on a price,
        // and at the next attempt to enter the shop.
        PurchaseController.Instance.isClosedPurchaseSystem = true;
        Play("tap text ￥120", "until text 販売は終了", "wait 0.5", "key escape", "tap object Coin/Buy", "until text 販売は終了");
        // The phase shows that the purchase stopped at the check for closing, before anything was
        // bought.
        Assert.Equal((0, PurchasePhase.CheckClose), (CoinsAtServer, PurchaseStatus.GetPhase()));
    }

    [Fact]
    public void TheNextDayBringsItsSheetsInOrder_ThenTheHomeComesBack()
    {
        Play("reach text 編成");
        game.Server.To("gifts-due");
        game.Server.To("new-day");
        Play("tap text ガチャ", "tap text ホームへ", "until text 遠慮はいらん");
        // The sheet opens with one stamp. The tap adds the new day's, which makes two stamps but
        // only one sound.
        Assert.Equal(1, Stamps());
        Play("wait 0.5", "tap 0 -160", "until text 急がんでよい");
        Assert.Equal((2, 1), (Stamps(), Sounds("se_stamp")));
        Play("tap text OK", "until text さて、今日の品は", "wait 0.5", "key escape", "key escape", "until text まだまだ続く", "wait 0.5", "key escape");
        // Opening another page proves that no sheet is left over the home to catch the taps.
        Play("reach text プレゼント", "tap text 編成", "until text 武将変更");

        // Counts labels that read exactly 済, the text of a stamp.
        static int Stamps() => World.Current.Scenes.Find<Label>().Count(label => label.Text == "済");
        static int Sounds(string name) =>
            OnyrSound.Instance.GetComponentsInChildren<OnyrCueSource>().Count(source => source.CueName == name);
    }

    [Fact]
    public void ASeasonsCutInIsGoneBeforeTheSheetAppears()
    {
        // Each comes every year.
        var seasons = MasterData.LoginBonusBeforeAnimation.Values.OrderBy(row => row.start_time, StringComparer.Ordinal).ToList();
        // The rows are sorted by start and the years ascend, so the clock only ever moves forward.
        // The second year shows that a season works again after it has been seen once.
        foreach (var (year, season) in seasons.Select(row => (2027, row)).Concat(seasons.Select(row => (2031, row))))
        {
            // start_time carries no year, so one is put before it. The clock then advances by the
            // difference to twelve hours after the start, well inside the season's first day.
            game.World.Time.Advance(DateTime.Parse($"{year}-{season.start_time}").AddHours(12) - Clock.Now);
            game.Server.To("gifts-due");
            game.Server.To("new-day");
            Play("tap text ガチャ", "tap text ホームへ");
            // The cut-in must be seen first, or the check that it is gone would prove nothing.
            game.World.Until(IsShown, season.asset_name, seconds: 20);
            game.World.Until(() => !FindSheet().CutInBg.ActiveSelf, "the dark after the cut-in");
            Assert.False(IsShown());
            while (World.Current.Scenes.Find<LoginBonusAnimation>().Count > 0) Play("key escape", "wait 2");

            // Belongs to the season of this round; an object that is missing counts as not shown.
            bool IsShown() => World.Current.Scenes.FindObject(season.asset_name) is { ActiveInHierarchy: true };
        }

        // Single throws if there is no sheet or more than one, so it may be asked only while
        // exactly one is up.
        static LoginBonusAnimation FindSheet() => World.Current.Scenes.Find<LoginBonusAnimation>().Single();
    }
}
