/*
 * Checks the exchange shops by playing a customer against the server's controllers. xUnit builds
 * the class anew for each case, so stock, materials and presents start fresh. A test gives the
 * player materials, buys through the controller, and then compares what is left in hand with the
 * number of presents waiting. Bought goods arrive in the present box, so a test that wants to own
 * them has to collect first.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.Exchange;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.UI.Scenes.Myroom.Exchange;
using Xunit;

namespace ONYR.Tests.Rewards;

/// <summary>Shops take the price that the client shows, keep their stock, and send what was bought to the present box.</summary>
public sealed class ExchangeTests : IDisposable
{
    private const int Flint = 20601, Rivet = 20602;

    /// <summary>Ten a month for 30 flints each, the first at half the price; three in all; a spear of the event's shop.</summary>
    private const int Ticket = 2, Sword = 3, Spear = 19;

    private readonly Adventurer player = new();

    /// <summary>
    /// Empties the present box first, so that Waiting counts only what a test's own purchases have
    /// sent.
    /// </summary>
    public ExchangeTests() => player.Collect();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Only one piece of a purchase is discounted: two at 10 with 30 percent off cost 7 + 10 = 17.
    /// The rounding is pinned too: 900 with 13 percent off is expected at 784, not 783, and 1 with
    /// 10 percent off at 0.
    /// </summary>
    [Theory]
    [InlineData(10, 30, 1, 7)]
    [InlineData(10, 30, 2, 17)]
    [InlineData(900, 13, 1, 784)]
    [InlineData(1, 10, 1, 0)]
    [InlineData(5, 100, 2, 5)]
    public void TheDiscountIsTakenOffOnce(int amount, int percent, int count, int price) =>
        Assert.Equal(price,
            ClientExchangeGoodsData.PriceOf(new() { first_discount_percentage = percent }, new() { amount = amount }, count, true));

    /// <summary>
    /// Eleven is one more than the stock of ten. Two tickets cost 15 + 30 = 45 flints, so 44 is
    /// just one short. The other rows have flints in plenty and must fail for another reason.
    /// </summary>
    [Theory]
    [InlineData(Ticket, 0, 9000)]
    [InlineData(Ticket, -1, 9000)]
    [InlineData(Ticket, 11, 9000)]
    [InlineData(Ticket, 2, 44)]
    [InlineData(5, 100, 9000)]
    [InlineData(999, 1, 9000)]
    public void WhatStockRulesOrGoodsDoNotAllowIsRefused(int article, int count, int flints)
    {
        Give(Flint, flints);
        Assert.Throws<Refusal>(() => Buy(article, count));
        // A refusal must leave no trace: the flints are untouched and nothing has been sent.
        Assert.Equal((flints, 0), (player.Look(owned => owned.Material(Flint)), Waiting()));
    }

    [Fact]
    public void ANewMonthBringsMonthlyStockBack_ButNoOtherAndNoDiscount()
    {
        Give(Flint, 1000);
        Give(Rivet, 1000);
        var call = ExchangeApiClient.ExecuteExchangeGoods(new() { exchange_goods_setting_id = Ticket, amount = 10 }, null);
        player.Game.RunWithLostAnswer(call);
        Assert.Equal((0, false), (call.Response.enable_exchange_amount, call.Response.first_discount_flag));
        // Ten tickets cost 10 * 30 less 15 for the first, which is 285. The single deduction and
        // single present show that asking again after a lost answer doesn't buy twice.
        Assert.Equal((1000 - 285, 1), (player.Look(owned => owned.Material(Flint)), Waiting()));
        Buy(Sword, 2);
        var end = DateTime.Parse(Article(Ticket).end_time);
        // Stops one minute before the stock's end, where the ticket is still sold out. The two
        // minutes added below then cross that limit by one.
        player.Game.Time.Advance(end - Engine.Clock.Now - TimeSpan.FromMinutes(1));
        Assert.Throws<Refusal>(() => Buy(Ticket, 1));
        player.Game.Time.Advance(TimeSpan.FromMinutes(2));
        // The ticket's ten are back but its discount stays spent. The sword keeps the one left of
        // three, and its empty end time marks stock that isn't renewed.
        Assert.Equal((10, false, 1, ""),
            (Article(Ticket).enable_exchange_amount, Article(Ticket).first_discount_flag, Article(Sword).enable_exchange_amount,
                Article(Sword).end_time));
    }

    [Fact]
    public void AnEventsWeaponArrivesWithAbilitiesOfTheShopsList_AndTheHomeTellsOfTheOffer()
    {
        Assert.False(player.ComeHome().exchange_notice_flag);
        player.Collect();
        // What the spear costs.
        Give(20604, 200);
        Give(20203, 3);
        Assert.True(player.ComeHome().exchange_notice_flag);
        Buy(Spear, 1);
        var shown =
            player.Call((PresentController box) => box.GetPresentList(new() { page_number = 1 })).present_list![0].weapon_ability_list!;
        // The list has to be read before this, because collecting takes the present out of the
        // box. The weapon that arrives is then the last one owned.
        player.Collect();
        var abilities = player.Look(owned => owned.Weapons[^1]).ability_list!;
        var lots = player.Call((ExchangeController shop) =>
            shop.GetExchangeGoodsList(new() { exchange_id = 3 })).random_weapon_ability_list!;
        Assert.Equal(shown.Select(ability => ability.ability_id).Distinct(), abilities.Select(ability => ability.ability_id));
        Assert.All(abilities, ability =>
            Assert.Contains(lots, lot =>
                (lot.weapon_type_id, lot.ability_id, lot.main_flag) == (2, ability.ability_id, ability.main_flag)));
        Assert.False(player.ComeHome().exchange_notice_flag);
    }

    private void Give(int material, int amount) =>
        player.Look(owned => owned.Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, amount, material)));

    private void Buy(int article, int count) =>
        player.Call((ExchangeController shop) => shop.ExecuteExchangeGoods(new() { exchange_goods_setting_id = article, amount = count }));

    private int Waiting() => player.Game.Server.With(store => Presents.CountOf(store, player.Id));

    /// <summary>
    /// Reads the article afresh from exchange 1 at each call. Single throws for an article that
    /// this exchange doesn't list.
    /// </summary>
    private UserExchangeGoodsSettingData Article(int id) =>
        player.Call((ExchangeController shop) => shop.GetExchangeGoodsList(new() { exchange_id = 1 })).exchange_goods_list!
            .Single(article => article.exchange_goods_setting_id == id);
}
