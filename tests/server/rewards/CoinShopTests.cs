/*
 * Checks the local shop, from the monthly cap for each age to the gifts that follow a purchase. A
 * purchase takes two steps: LocalStoreController makes a signed sale, and PaymentGoogleController
 * settles it and credits the goods. Buy does both, while the test about sales takes them apart to
 * try wrong orders and a wrong account. A birth date must be registered first, or nothing is sold.
 * SleepUntil and Advance then carry the account into later days and months.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Controllers;
using ONYR.Server.Protocol;
using ONYR.UI.Scenes.Myroom.Shop;
using Plovak.Brova.Client.Purchase;
using Plovak.Brova.Client.Purchase.Billing;
using Xunit;

namespace ONYR.Tests.Rewards;

/// <summary>The monthly caps, and what comes day by day: lucky boxes and login sheets.</summary>
public sealed class CoinShopTests : IDisposable
{
    private const string Box = "onyr.luckybox_07", For4900 = "onyr.coin_2750", For120 = "onyr.coin_0060";

    private readonly Adventurer player = new();

    public void Dispose() => player.Dispose();

    private void Register(DateTime birth) => player.Call((AuthController auth) =>
    {
        auth.SignupBirthdate(new() { year = birth.Year, month = birth.Month });
        return true;
    });

    /// <summary>
    /// The signature and the JSON text of the sale are handed on unchanged, as the second
    /// controller settles the purchase by them.
    /// </summary>
    private ExecuteApiResponseData Buy(string product)
    {
        var sale = player.Call((LocalStoreController shop) => shop.Buy(new() { product_id = product })).purchase!;
        return player.Call((PaymentGoogleController till) =>
            till.Execute(new() { signature = sale.Signature, signed_data = sale.OriginalJson }));
    }

    /// <summary>
    /// What may still be spent this month, or null for an age without a cap.
    /// </summary>
    private int? Remain => player.Call((PaymentGoogleController till) => till.GetProductList()).remain;
    private int Alert(string product) =>
        player.Call((PaymentGoogleController till) => till.CheckAlert(new() { product_id = product })).display_alert_type;

    /// <summary>
    /// Only year and month are registered, so somebody born this month 16 years ago still has the
    /// cap of 5000, and a month later it is 20000. From 20 years and one month on there is none.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5000)]
    [InlineData(16, 0, 5000)]
    [InlineData(16, 1, 20000)]
    [InlineData(20, 0, 20000)]
    [InlineData(20, 1, null)]
    public void TheCapFollowsTheAge_AndABirthdayCountsFromTheNextMonth(int years, int months, int? cap)
    {
        var birth = Clock.Now.AddYears(-years).AddMonths(-months);
        Register(birth);
        Assert.Equal((cap, cap), (Remain, AgeBands.BandOf(AgeBands.AgeOf(birth.Year, birth.Month, Clock.Now))?.cap));
    }

    [Fact]
    public void NothingIsSoldBeyondTheCap_UntilTheNextMonth()
    {
        Assert.Throws<Refusal>(() => Buy(For120));
        Register(Clock.Now.AddYears(-10));
        // The birth date can be given only once; otherwise a player could raise the cap by a new
        // one.
        Assert.Throws<Refusal>(() => Register(Clock.Now.AddYears(-30)));
        Buy(For4900);
        // 5000 - 4900 leaves 100, too little for the product at 120.
        Assert.Equal((100, 4), (Remain, Alert(For120)));
        Assert.Throws<Refusal>(() => Buy(For120));
        player.SleepUntil(day => day.Day == 2 && day.Month != Clock.Now.Month);
        Assert.Equal((5000, 0), (Remain, Alert(For120)));
    }

    /// <summary>A changed client may call in any order, and keep the sales of another account.</summary>
    [Fact]
    public void ASaleCountsFromTheMomentOfThePurchase_AndIsCreditedOnlyToItsBuyer()
    {
        const string First = "onyr.coin_first";
        Register(Clock.Now.AddYears(-10));
        BuyRequestData expensive = new() { product_id = For4900 }, once = new() { product_id = First };
        var sale = player.Call((LocalStoreController shop) => shop.Buy(once)).purchase!;
        // The order is fixed: a sale can be consumed only after it has been settled.
        Assert.Throws<Refusal>(() => player.Call((LocalStoreController shop) => shop.Consume(once)));
        Assert.Throws<Refusal>(() => player.Call((LocalStoreController shop) => shop.Buy(once)));
        // The open sale already counts towards the 5000, so 4900 no longer fits although nothing
        // has been credited yet.
        Assert.Throws<Refusal>(() => player.Call((LocalStoreController shop) => shop.Buy(expensive)));

        ExecuteApiRequestData receipt = new() { signature = sale.Signature, signed_data = sale.OriginalJson };
        // A second account presents the receipt of the first. The refusal must not use it up,
        // since the buyer settles it right afterwards.
        Assert.Throws<Refusal>(() => player.Game.Server.With(store =>
            new PaymentGoogleController { Store = store, Player = NewPlayer.Create(store) }.Execute(receipt)));
        Assert.Equal((int)executeStatusCode.succeeded, player.Call((PaymentGoogleController till) => till.Execute(receipt)).status_code);
        player.Call((LocalStoreController shop) => shop.Consume(once));
        Assert.Throws<Refusal>(() => player.Call((LocalStoreController shop) => shop.Buy(once)));
    }

    [Fact]
    public void ALuckyBoxGivesOnceOnEachDayOfAVisit_AndIsSoldAgainWhenItIsEmpty()
    {
        Register(Clock.Now.AddYears(-30));
        Assert.Equal(1, Buy(Box).receive_bonus!.bonus_id);
        Assert.Throws<Refusal>(() => Buy(Box));
        var box = Assert.Single(player.ComeHome().luckybox_bonus_list!);
        // The day of the purchase brings no gift yet; the first comes on a later day.
        Assert.False(box.receive_flag);
        Assert.EndsWith("04:59:59", box.receive_limit_time);

        // A day away costs no gift.
        player.SleepUntil(_ => true);
        for (var day = 1; day <= 7; day++)
        {
            player.SleepUntil(_ => true);
            // Two visits on one day: the first takes the gift, the second finds the same count and
            // nothing to receive.
            var (first, second) = (player.ComeHome().luckybox_bonus_list![0], player.ComeHome().luckybox_bonus_list![0]);
            Assert.Equal((day, true, day, false), (first.times, first.receive_flag, second.times, second.receive_flag));
        }

        // Of the 300 free coins, 7 * 30 = 210 are the gifts of the seven days.
        Assert.Equal((120, 90 + 7 * 30, 1),
            (player.Status.coin_data!.payment, player.Status.coin_data.free, player.Look(owned => owned.Tickets(1))));
        player.SleepUntil(_ => true);
        Assert.Empty(player.ComeHome().luckybox_bonus_list!);

        Buy(Box);
        // The second box is still there after 13 days, with one gift taken on this visit.
        player.Game.Time.Advance(TimeSpan.FromDays(13));
        Assert.Single(player.ComeHome().luckybox_bonus_list!);
        // The machine's clock had run ahead, and was put right.
        player.Game.Time.Advance(TimeSpan.FromDays(-5));
        // The clock is now before the last gift. A day that differs from it counts as a new one,
        // so the player isn't made to wait five days.
        Assert.True(player.ComeHome().luckybox_bonus_list![0].receive_flag);
        // 13 - 5 + 7 makes 15 days since the purchase. The box is gone although only two of its
        // gifts were taken, so it also ends by time.
        player.Game.Time.Advance(TimeSpan.FromDays(7));
        Assert.Empty(player.ComeHome().luckybox_bonus_list!);
    }

    [Fact]
    public void TheMonthsOfferComesBackEachMonth_TheFirstPurchaseDoesNot()
    {
        const string Monthly = "onyr.coin_month", First = "onyr.coin_first";
        Register(Clock.Now.AddYears(-30));
        foreach (var product in (string[])[Monthly, Monthly, First]) Buy(product);
        // The monthly offer is sold twice a month and the first purchase once, so both are refused
        // here.
        Assert.All((string[])[Monthly, First], product => Assert.Throws<Refusal>(() => Buy(product)));
        Assert.Equal((2, Clock.Now.Month), (Offer().user_execute_number, DateTime.Parse(Offer().end_time).Month));

        // The new month sets the count of the monthly offer back to 0, but not that of the first
        // purchase.
        player.SleepUntil(day => day.Day == 2 && day.Month != Clock.Now.Month);
        Assert.Equal((0, Clock.Now.Month), (Offer().user_execute_number, DateTime.Parse(Offer().end_time).Month));
        Buy(Monthly);
        Assert.Throws<Refusal>(() => Buy(First));

        ProductData Offer() => player.Call((PaymentGoogleController till) => till.GetProductList())
            .product_list!.Single(product => product.product_id == Monthly);
    }

    [Fact]
    public void TheDailySheetStartsOver_TheOthersEnd()
    {
        // ToList plays the fifteen days once and in order. A lazy sequence would move the clock
        // again whenever it was read.
        var days = Enumerable.Range(1, 15).Select(_ =>
        {
            player.SleepUntil(_ => true);
            return string.Join(' ', player.ComeHome().login_bonus_list!.Select(sheet => $"{sheet.login_bonus_id}:{sheet.times}"));
        }).ToList();
        // The first sheet is the daily one; a beginner's has fourteen days, and an event's seven.
        Assert.Equal(["2:1 1:1 4:1", "2:7 1:7 4:7", "2:8 1:1", "2:14 1:7", "1:1"], [days[0], days[6], days[7], days[13], days[14]]);
    }
}
