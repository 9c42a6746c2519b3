/*
 * Works the present box, the exchange and the challenges by commands, then compares the client's
 * cache in UserData with what the server has stored. The constructor brings the player home and
 * waits for rest, so each test starts from a quiet menu. Send and OnServer change the server's
 * store behind the client's back; the client learns of it when a list is opened or Roster.Refresh
 * is run, so goods given directly are followed by a refresh before the menu is used. Do ends in
 * Rest, and tests call game.Do instead where a step must not wait for the menu.
 */
using System;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Config;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Libraries.CustomSound;
using ONYR.Server;
using ONYR.Server.Players;
using ONYR.Testing;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Exchange;
using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Myroom.Menu.Challenge;
using ONYR.UI.Scenes.Myroom.Present;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>The present box, the exchange and the challenges as a player works them. What the client has cached stays true.</summary>
public sealed class RewardMenuTests : IDisposable
{
    /// <summary>The banners of the exchange, from the top.</summary>
    private const string EventShop = "tap 0 250", RaidShop = "tap 0 20", TrainingShop = "tap 0 -220";

    /// <summary>
    /// Tag and Flint are ids of material items, while SoulsForFlintsAndMoney is the id of an
    /// article in the exchange. That article costs 10 flints and 500 money.
    /// </summary>
    private const int Tag = 20603, Flint = 20601, SoulsForFlintsAndMoney = 7;

    private readonly HomeGame game = new();

    public RewardMenuTests()
    {
        game.ComeHome();
        game.World.WithSounds();
        Rest();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void PresentsArriveInTheCache_AndAnEmptiedLastPageTurnsBack()
    {
        var (units, waiting) = (UserData.Player.UnitDataList!.Count, OnServer((store, player) => Presents.CountOf(store, player)));
        // Fills the box up to 19, so that the unit and the weapon make 21: two pages of ten and a
        // third with a single present. This holds only while no more than 19 are waiting at the
        // start.
        for (var count = waiting; count < 19; count++) Send(GoodsTypeKind.MATERIAL_ITEM, 3, Tag);
        Send(GoodsTypeKind.UNIT, 1, 1002001);
        Send(GoodsTypeKind.WEAPON, 1, 110104);
        Do("tap text プレゼント", "until text まとめて受け取る");
        Do("hold object PresentItem/Icon", "until text たまる速さ", "key escape");
        Do("tap object Pager/Right");
        // Flicks turn the pages too, on the list and on the pager below it.
        Do("drag 100 160 to -140 160");
        // The arrow led to page two and the flick on the list to page three. This one, to the
        // right on the pager, goes back to page two with its ten presents, and the next one
        // forward again to the single present.
        Do("drag -200 -336 to -120 -336");
        Assert.Equal(10, UserData.Player.PresentDataList!.Count);
        Do("drag -120 -336 to -200 -336");
        Assert.Single(UserData.Player.PresentDataList!);
        Do("tap object Receive", "until text 受け取りました", "key escape");
        // Page three is empty now, so the view has to fall back to page two, which is full.
        Assert.Equal(10, UserData.Player.PresentDataList!.Count);

        // Escape declines the question, and the server must still hold all 20.
        Do("tap text まとめて受け取る", "until text 10個のプレゼントを受け取ります", "key escape");
        Assert.Equal(20, OnServer((store, player) => Presents.CountOf(store, player)));
        // One round takes ten presents at most, so the 20 need two rounds, each confirmed with the
        // button in the centre.
        for (var page = 0; page < 2; page++)
            Do("tap text まとめて受け取る", "tap object Centre", "until text 10個のプレゼントを受け取りました", "key escape");
        Do("until text 受け取れるプレゼントはありません");
        // The amounts are read from the server and not written down here, since the presents that
        // were waiting at the start may have brought some of them.
        var real = OnServer((store, player) => new Possessions(store, player).Status);
        var cached = UserData.Player.Status!;
        Assert.Equal((real.money, real.soul, real.coin_data!.free), (cached.money, cached.soul, cached.coin_data!.free));
        // Each present sent by the loop holds 3 tags. Single also demands that they are added up
        // in one entry of the cache and not listed once per present.
        Assert.Equal(3 * (19 - waiting), UserData.Player.OtherItemDataList!.Single(item => item.material_item_id == Tag).amount);

        Do("key escape");
        Assert.True(NavigationHelper.CompareScreen<HomeTopScreen>());
        Assert.Equal(units + 1, UserData.Player.UnitDataList!.Count);
        // The new weapon must be cached with a positive id of its own, like the ones owned before.
        Assert.All(UserData.Player.WeaponDataList!, weapon => Assert.True(weapon.user_weapon_id > 0));
        Assert.Contains(UserData.Player.WeaponDataList!, weapon => weapon.weapon_id == 110104);
    }

    [Fact]
    public void TheCountOfAnExchangeStopsAtWhatCanBePaid_AndTwoClicksBuyOnce()
    {
        // Of these 17 tags the purchase takes 15. The 2 that are left do not pay for one more, so
        // the highest count is one that leaves a remainder.
        OnServer((store, player) => new Possessions(store, player).Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 17, Tag)));
        game.World.Run(Roster.Refresh(GoodsTypeKind.MATERIAL_ITEM));
        Do("tap text 交換所", "until text 合戦で拾った品を");
        Do(TrainingShop, "until text 木の刻印");
        // Money for tags, the second article.
        Do("tap 192 8", "until text 交換の確認");
        // Less and More at the end cancel each other out, so the order goes out with the highest
        // count, reached once by its button and once by a step.
        Do("tap object More", "tap text 最大", "tap object Less", "tap object More");
        // Sent by game.Do, because Do would rest after it. The second tap has to follow while the
        // first is still being worked on, or it would not test a double click.
        game.Do("tap object Ok");
        // Where that button was.
        game.Do("tap 132 -320");
        Do("until text 銭  ×4500", "wait 0.5");
        // The jingle can be asked about only because the constructor turned the sounds on. It must
        // still be playing here and stop when the message is closed.
        Assert.True(OnyrSound.Instance.IsPlayingJingle());
        Do("key escape", "wait 1");
        Assert.False(OnyrSound.Instance.IsPlayingJingle());
        Assert.Equal(2, OnServer((store, player) => new Possessions(store, player).Material(Tag)));
        // The top row is chosen by its height on the screen, so the order in which Find returns
        // the rows does not matter. With 2 tags left its button must be off.
        var row = game.World.World.Scenes.Find<ExchangeSelectTargetItem>().MaxBy(row => row.Transform.LocalPosition.Y)!;
        Assert.False(row.GetComponentsInChildren<Engine.Button>().Single(button => button.Name == "Exchange").Enabled);
    }

    [Fact]
    public void APresentThatRanOutOnItsPageBringsNothing_NotEvenTheOneBeforeAgain()
    {
        // The present sent last stands first, so the first tap below takes the 3 and leaves the 5.
        Send(GoodsTypeKind.MATERIAL_ITEM, 5, Tag);
        Send(GoodsTypeKind.MATERIAL_ITEM, 3, Tag);
        Do("tap text プレゼント", "until text まとめて受け取る");
        Do("tap object PresentItem/Receive", "until text 受け取りました", "key escape");
        // The time limit is moved into the past in the store alone. The page that is open still
        // shows the present, and the client asks for it in good faith.
        OnServer((store, player) =>
        {
            var present = Presents.Waiting(store, player)[0];
            present.receive_limit_time = "2020-01-01 00:00:00";
            store.Save(present, player, present.user_present_id);
            return true;
        });
        Do("tap object PresentItem/Receive", "until text 0個のプレゼント", "key escape");
        // Still the 3 of the first present: 8 would mean that the expired one was paid out, and 6
        // that the earlier answer was added again.
        Assert.Equal(3, UserData.Player.OtherItemDataList!.Single(item => item.material_item_id == Tag).amount);
        Assert.DoesNotContain(UserData.Player.PresentDataList!, present => present.goods_id == Tag);
    }

    [Fact]
    public void OfAPresentThatDoesNotFitNothingComes()
    {
        const int Most = Possessions.MostOfAnItem;
        // One below the limit, so a present of 3 would end 2 above it. One piece would fit, but
        // the present must not be split.
        OnServer((store, player) => new Possessions(store, player).Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, Most - 1, Tag)));
        game.World.Run(Roster.Refresh(GoodsTypeKind.MATERIAL_ITEM));
        Send(GoodsTypeKind.MATERIAL_ITEM, 3, Tag);
        Do("tap text プレゼント", "until text まとめて受け取る");
        Do("tap object PresentItem/Receive", "until text 受け取ることができません", "key escape", "wait 0.5");
        // Neither side may have moved: the stock stays one below the limit and the present still
        // waits with its full 3.
        Assert.Equal((Most - 1, 3), (UserData.Player.OtherItemDataList!.Single(item => item.material_item_id == Tag).amount,
            UserData.Player.PresentDataList![0].amount));
    }

    /// <summary>The answer that tells of the new day is dropped, with what it says of the player's belongings.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PresentsThatArriveWithANewDayAreNotForgotten(bool isConnectionLost)
    {
        Send(GoodsTypeKind.MATERIAL_ITEM, 3, Tag);
        Send(GoodsTypeKind.WEAPON, 1, 110104);
        Do("tap text プレゼント", "until text まとめて受け取る");
        // Set only once the list is open, so that the news of the day meets the request that
        // receives the presents. They are then handed out on the server while the client drops the
        // answer.
        game.Server.To("new-day");
        Do("tap text まとめて受け取る", "tap object Centre");
        if (isConnectionLost) GoHomeByTheTitle();
        else Do("tap text ホームへ", "reach text プレゼント");
        // Whichever way the player came home, the client's belongings must match the server's
        // again.
        Assert.Equal("", Ledger.Difference(game.Server));
    }

    [Fact]
    public void AnExchangeIsPaidAndDone_AlsoWhenTheListOfItemsDoesNotCome()
    {
        game.World.Allow(Wire.FailedCall, "Connection reset", "_CallErrorCallback", "auto retry");
        OnServer((store, player) => new Possessions(store, player).Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 30, Flint)));
        OnServer((store, player) => new Possessions(store, player).Give(Goods.Of(GoodsTypeKind.MONEY, 2000)));
        game.World.Run(Roster.Refresh(GoodsTypeKind.MATERIAL_ITEM));
        // The refresh above was asked for material items only, so the money is copied into the
        // cache by hand. Without that the client would not know of the 2000 just given.
        var money = UserData.Player.Status!.money = OnServer((store, player) => new Possessions(store, player).Status.money);
        Do("tap text 交換所", "until text 合戦で拾った品を");
        Do(RaidShop, "until text 合戦場へ");
        ShowInFirstRow(SoulsForFlintsAndMoney).OnClickExchangeButton();
        // Only the request for the list of items is lost. The exchange before it still reaches the
        // server and is paid, which is the case to be tested.
        game.Server.ConnectionOf = path => path.EndsWith("/get_material_item_list") ? Server.Connection.Lost : null;
        game.Do("tap object Ok");
        game.Do("reach text リトライ");
        // The price is already taken off in the cache although the list is still missing.
        Assert.Equal(money - 500, UserData.Player.Status.money);

        // Restored before the retry, which would otherwise fail in the same way.
        game.Server.ConnectionOf = null;
        Do("tap text リトライ", "until text 交換した品は", "key escape");
        // Paid once: 500 money and 10 of the 30 flints. Had the retry repeated the exchange
        // itself, 1000 and 20 would be gone.
        Assert.Equal((money - 500, 20), OnServer((store, player) =>
            (new Possessions(store, player).Status.money, new Possessions(store, player).Material(Flint))));
    }

    [Fact]
    public void AnEventsShopShowsNoEnemy_AndAnArticleWithoutGoodsCannotBeBought()
    {
        Do("tap text 交換所", "until text 合戦で拾った品を");
        Do(EventShop, "until text 特性一覧");
        // Loaders that are unused or have no name show nothing and are left out, so the event's
        // own banner must be the one picture that remains.
        var pictures = game.World.World.Scenes.FindFirst<ExchangeSelectBanner>()!.GetComponentsInChildren<TextureLoader>();
        Assert.Equal(["banner_event_000002"], pictures.Where(picture => picture.IsUsed && picture.TextureName.Length > 0)
            .Select(picture => picture.TextureName));

        game.World.Allow("999");
        // ShowInFirstRow says that one exchange is still allowed, so the button cannot be off for
        // having reached that limit.
        var row = ShowInFirstRow(999);
        Assert.False(row.GetComponentsInChildren<Engine.Button>().Single(button => button.Name == "Exchange").Enabled);
    }

    [Fact]
    public void AnEventsBannerComes_AlsoWhenItsRowWasHiddenWhileItLoaded()
    {
        Do("tap text チャレンジ", "tap text イベント");
        var row = game.World.World.Scenes.FindFirst<ChallengeListItemEvent>()!;
        var picture = row.GetComponentInChildren<TextureLoader>()!;
        // The picture that came with the list is let go first. Otherwise the check at the end
        // could pass on the old one.
        picture.Release();
        row.LoadBanner(1);
        // Hidden right after the request, before the banner can be shown. The rest that follows
        // gives the loading time to end while the row is inactive.
        row.IsActive = false;
        Rest();
        row.IsActive = true;
        Rest();
        Assert.Equal((true, "banner_common_1_s"), (picture.IsUsed, picture.TextureName));
    }

    [Fact]
    public void ABannerThatIsUsedAgain_ShowsItsNewShopWhateverComesFirst()
    {
        Do("tap text 交換所", "until text 合戦で拾った品を");
        // The banners of the open screen must be done loading before their bundles are taken away.
        Rest();
        // The first shop's picture must be fetched anew, so that it comes after the second one's.
        AssetBundleManager.UnloadAllAssetBundles();
        AssetBundleManager.DeleteAllCachedDownloadInfo();
        var (first, second) = (MasterData.Exchange[1], MasterData.Exchange[2]);
        var cache = Path.Combine(Folders.Current.Data, "AssetBundle");
        // Only the first shop's files are deleted. The second one's stay on the disk and are ready
        // sooner, so the answers come in the reverse of the order asked.
        foreach (var file in Directory.GetFiles(cache, $"*{Name(first)}*", SearchOption.AllDirectories)) File.Delete(file);
        game.World.Run(AssetBundleManager.Instance.RequestDownloadList());
        var banner = game.World.World.Scenes.Find<ExchangeBanner>().First();
        // Both shops are set on the same banner without a pause, so both loadings are under way
        // together. The shop set last must win.
        foreach (var shop in (MasterExchangeData[])[first, second]) banner.SetExchangeData(new(new() { exchange_id = shop.exchange_id }));
        Rest();
        Assert.Equal(Name(second), banner.BannerTextureLoader.TextureName);

        static string Name(MasterExchangeData shop) => ImageResourceSetting.Exchange.GetExchangeBannerName(shop);
    }

    [Fact]
    public void TheExchangeLeadsBackToTheRaidMenuThatOpenedIt()
    {
        MyroomUI.Footer.OnClickBigBattle();
        Do("until text 交換所");
        Do("tap text 交換所", "until text 合戦で拾った品を");
        Do(RaidShop, "until text 合戦場へ");
        // The first escape leaves the shop for the list of shops, the second leaves that list for
        // the menu it was opened from.
        Do("key escape");
        Do("key escape");
        Assert.Equal("BigBattleMenuTopScreen", NavigationHelper.GetCurrentScreen()!.GetType().Name);

        // The shop's own sign leads there too.
        Do("tap text 交換所", "until text 合戦で拾った品を");
        Do("tap 0 20", "tap text 合戦場へ", "until text 合戦場を選ぶ");
    }

    [Theory]
    [InlineData("event_2", "BigBattleMenuTopScreen")]
    [InlineData("exchange_top", nameof(ExchangeTopScreen))]
    [InlineData("friend_top", "FriendListScreen")]
    [InlineData("unit_library", "DictionaryScreen")]
    [InlineData("gacha_top", "GachaTopScreen")]
    [InlineData("unit_enhance_top", "UnitTopMenuScreen")]
    [InlineData("weapon_enhance_top", "WeaponTopScreen")]
    [InlineData("weapon_list", "WeaponListScreen")]
    [InlineData("home_top", nameof(HomeTopScreen))]
    public void AChallengeLeadsWhereItSays(string code, string screen)
    {
        Do("tap text チャレンジ", "until text 合戦に3回勝つ");
        // The code is handed over directly, so no challenge with that code has to be in the
        // player's list.
        ChallengeTransitions.Go(code);
        Rest();
        Assert.Equal(screen, NavigationHelper.GetCurrentScreen()!.GetType().Name);
    }

    private void GoHomeByTheTitle()
    {
        game.World.Allow(Wire.FailedCall, "Connection reset", "_CallErrorCallback", "auto retry");
        game.Server.To("unreachable");
        game.Do("tap text ホームへ");
        game.Do("reach text リトライ");
        // The way to the title is offered only after some failed retries. Waiting for the old
        // question to vanish keeps the next round from taking it for a new one.
        while (!RemoteControl.CanTouch("text タイトルへ"))
            foreach (var command in (string[])["tap text リトライ", "until no text リトライ", "reach text リトライ"]) game.Do(command);
        // Reachable again only now: earlier, a retry would have succeeded and the title would not
        // have been offered.
        game.Server.To("reachable");
        game.Do("tap text タイトルへ");
        game.Do("tap object TapArea");
        game.Do("reach text プレゼント");
    }

    /// <summary>The commands one after the other, and then until nothing moves.</summary>
    private void Do(params string[] commands)
    {
        foreach (var command in commands)
        {
            // A key is sent at once and is lost while a window opens or closes, so the menu has to
            // rest before it as well as after the last command.
            if (command.StartsWith("key")) Rest();
            game.Do(command);
        }
        Rest();
    }

    private ExchangeSelectTargetItem ShowInFirstRow(int article)
    {
        // Puts any article into the row found first, which spares scrolling to it. The amount of 1
        // leaves one exchange open, so a test sees the button's other conditions.
        var row = game.World.World.Scenes.FindFirst<ExchangeSelectTargetItem>()!;
        row.SetData(new(new() { exchange_goods_setting_id = article, enable_exchange_amount = 1 }), isIconLoading: true);
        return row;
    }

    private void Rest()
    {
        // A transition may begin a moment after the command that causes it. Without this wait the
        // condition below could hold before anything has started.
        game.Do("wait 0.5");
        game.World.Until(() => !NavigationHelper.IsTransition() && !CommonUI.IsInputBlocked, "the menu to come to rest");
        game.Do("wait 0.5");
    }

    /// <summary>
    /// Writes to the store without telling the client, so a present shows up once the box is
    /// opened. The value returned is there only because OnServer wants a result.
    /// </summary>
    private void Send(GoodsTypeKind kind, int amount, int id) => OnServer((store, player) =>
    {
        Presents.Send(store, player, Goods.Of(kind, amount, id), "");
        return true;
    });

    private T OnServer<T>(Func<Server.Storage.Store, long, T> work)
    {
        // The player is the one the client is signed in as, so a test must have come home before
        // it calls this.
        var player = UserContext.UserId;
        return game.Server.With(store => work(store, player));
    }
}
