/*
 * Checks draws against the odds, prices and limits that the server itself reports. A test grants
 * coins and tickets straight into the store, draws through the controller, and compares the answer
 * with what the player then owns. The odds are checked by counting many draws and allowing for
 * chance. Some tests change rows of the master tables before they draw, so that change has to come
 * first.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI.Gacha;
using ONYR.Data.WebAPI.Gacha.Response;
using ONYR.Engine;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.UI.Scenes.Myroom.GachaProduction.Logic;
using Xunit;

namespace ONYR.Tests.Rewards;

/// <summary>Draws follow the odds that are shown, cost what their buttons say, and happen once.</summary>
public sealed class GachaTests : IDisposable
{
    /// <summary>Settings of the built tables.</summary>
    private const int Daily = 1, One = 2, Ten = 3, TenWithBonus = 5, PaidTen = 6, Ticket = 7, GoldenTicket = 8;

    /// <summary>
    /// A weapon that must not turn up in the odds of any gacha.
    /// </summary>
    private const int MadeToBeSold = 140192;

    private readonly Adventurer player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Paid and free coins are kept apart because some draws accept paid ones only.
    /// </summary>
    private (int Paid, int Free) Coins => (player.Status.coin_data!.payment, player.Status.coin_data.free);

    /// <summary>
    /// Writes to the store directly, without a purchase or a present. The tickets are those with id
    /// 1.
    /// </summary>
    private void Grant(int paid, int free, int tickets = 0) => player.Change(store =>
    {
        var owned = new Possessions(store, player.Id);
        owned.AddCoins(paid, free);
        owned.Give(Goods.Of(GoodsTypeKind.GACHA_TICKET, tickets, 1));
    });

    private ExecuteGachaResponseData Draw(int setting, int tickets = 0) =>
        player.Call((GachaController gacha) => gacha.ExecuteGacha(new() { gacha_setting_id = setting, use_amount = tickets }));

    /// <summary>
    /// Slot 0 asks for the ordinary odds; another number asks for those of a special slot, such as
    /// the guaranteed tenth draw.
    /// </summary>
    private GetGachaOddsListResponseData Odds(int gachaId, int slot = 0) =>
        player.Call((GachaController gacha) => gacha.GetGachaOddsList(new() { gacha_id = gachaId, gacha_special_frame_id = slot }));

    [Fact]
    public void ManyDrawsFollowTheShownOdds_TheLastOfTenThoseOfTheGuaranteedSlot()
    {
        const int Times = 600;
        // Exactly enough for 600 ten-draws at 500 each, so the balance of zero at the end proves
        // the price of every one.
        Grant(0, 500 * Times);
        var draws = player.Call((GachaController gacha) =>
        {
            // A fixed seed gives the same draws in each run, so the statistical checks below don't
            // fail by chance now and then.
            RandomRange.Seed(7);
            return Enumerable.Range(0, Times).Select(_ => gacha.ExecuteGacha(new() { gacha_setting_id = TenWithBonus }).receive_list)
                .ToList();
        });
        // The first nine of each ten make 5400 items under the ordinary odds. The tenth is counted
        // apart, 600 items, because mixing it in would shift the shares.
        Follow(Odds(2), [.. draws.SelectMany(ten => ten[..9])]);
        Follow(Odds(2, slot: 2), [.. draws.Select(ten => ten[9])]);
        Assert.Equal([4, 3], Odds(2, slot: 2).rarity_odds_list.Select(row => row.rarity));
        Assert.Equal((0, 0), Coins);

        static void Follow(GetGachaOddsListResponseData odds, ExecuteGachaResponseData.ReceiveData[] drawn)
        {
            // The shown rates are rounded, so their sum may miss 100 by a little.
            Assert.Equal(100, odds.odds_list.Sum(lot => lot.rate), tolerance: 0.05);
            Assert.All(drawn, item =>
                Assert.Contains(odds.odds_list, lot => (lot.unit_id, lot.weapon_id) == (item.unit_id, item.weapon_id)));
            // Goes through the odds, not the draws, so that a lot that never came up is noticed
            // too. At 5 percent of 5400 items, 270 are expected with a deviation of about 16, so
            // 206 to 334 pass.
            foreach (var lot in odds.odds_list)
                Near(lot.rate, drawn.Count(item => (lot.unit_id, lot.weapon_id) == (item.unit_id, item.weapon_id)), drawn.Length);
            foreach (var share in odds.rarity_odds_list)
                Near(share.rate, drawn.Count(item => GachaProductionManager.GetRarity(item) == share.rarity), drawn.Length);
        }
    }

    /// <summary>Within four standard deviations.</summary>
    private static void Near(double percent, int count, int of) =>
        Assert.Equal(of * percent / 100, count, tolerance: 4 * Math.Sqrt(of * percent / 100 * (1 - percent / 100)));

    [Fact]
    public void EveryGachaDrawsOnlyWhatThePresentationCanShow_AndHoldsWhatItFeatures()
    {
        foreach (var gacha in player.Call((GachaController gachas) => gachas.GetGachaList()).gacha_list)
        {
            var odds = Odds(gacha.gacha_id);
            Assert.All(odds.rarity_odds_list, share => Assert.InRange(share.rarity, 2, 4));
            // What a gacha advertises has to be obtainable from it, so each featured unit or
            // weapon must be found among its odds.
            Assert.All(gacha.push_list, star =>
                Assert.Contains(odds.odds_list, lot => (lot.unit_id, lot.weapon_id) == (star.unit_id, star.weapon_id)));
            Assert.DoesNotContain(odds.odds_list, lot => lot.weapon_id == MadeToBeSold);
        }
    }

    [Fact]
    public void TheLookOfThePresentationFollowsItsWeights()
    {
        // Asks for the look of rarity 4 two thousand times. The counts are compared only with
        // table rows of that same rarity.
        var looks = Enumerable.Range(0, 2000).Select(_ => GachaProductionProbabilityTable.DetermineProbability(4)).ToList();
        var rows = MasterData.GachaEffect.Values.Where(row => row.rarity_id == 4).ToList();
        // The rates are weights that needn't add up to 100, so each is divided by their sum. A row
        // is recognised by its gateway, background and reversal together.
        foreach (var row in rows)
            Near(100 * row.rate / rows.Sum(each => each.rate), looks.Count(look =>
                (look.gateway, look.bg, look.reverseProduction) == (row.torii_type, row.background_type, row.reversal_type)), looks.Count);
    }

    /// <summary>
    /// Free coins go first: 500 for ten takes all 200 free and 300 paid, which leaves 100. The
    /// daily draw and the paid ten touch paid coins only, 10 and 300. The paid ten also brings
    /// three tickets, from 5 to 8. When one item costs two tickets, four tickets draw two.
    /// </summary>
    [Theory]
    [InlineData(One, 0, 1, 400, 150, 5)]
    [InlineData(Ten, 0, 10, 100, 0, 5)]
    [InlineData(Daily, 0, 1, 390, 200, 5)]
    [InlineData(PaidTen, 0, 10, 100, 200, 8)]
    [InlineData(Ticket, 4, 4, 400, 200, 1)]
    [InlineData(Ticket, 4, 2, 400, 200, 1, 2)]
    public void ADrawTakesItsPrice_FreeCoinsFirst(
        int setting, int tickets, int items, int paid, int free, int ticketsLeft, int ticketsForOne = 1)
    {
        Grant(400, 200, tickets: 5);
        // Set in every case, also where it doesn't matter, and before the draw that reads it.
        player.Change(_ => MasterData.GachaSetting[Ticket].use_amount = ticketsForOne);
        var answer = Draw(setting, tickets);
        Assert.Equal((items, paid, free), (answer.receive_list.Length, answer.user_coin.payment, answer.user_coin.free));
        // The answer's balance and the stored one are compared with the same numbers, so the two
        // can't drift apart unnoticed.
        Assert.Equal(((paid, free), ticketsLeft), (Coins, player.Look(owned => owned.Tickets(1))));
    }

    /// <summary>
    /// The 499 coins are one short of a ten-draw, and 9 paid coins one short of the daily draw,
    /// however many free ones there are. A coin draw refuses tickets. With 20 tickets in hand, 11
    /// fails for being too many at once, not for want of them.
    /// </summary>
    [Theory]
    [InlineData(Ten, 0)]
    [InlineData(Daily, 0)]
    [InlineData(One, 1)]
    [InlineData(Ticket, 0)]
    [InlineData(Ticket, -1)]
    [InlineData(Ticket, 11)]
    [InlineData(GoldenTicket, 1)]
    [InlineData(999, 0)]
    public void WhatThePlayerCannotPayOrAskForIsRefused(int setting, int tickets)
    {
        Grant(9, 490, tickets: 20);
        Assert.Throws<Refusal>(() => Draw(setting, tickets));
        // The three weapons are those a new player starts with, so nothing was drawn.
        Assert.Equal(((9, 490), 20, 3), (Coins, player.Look(owned => owned.Tickets(1)), player.Look(owned => owned.Weapons.Count)));
    }

    [Fact]
    public void ADailyLimitStartsAnewEachDay_AnotherNever()
    {
        Grant(1000, 0);
        // The count is 0 after the day's only draw, so it tells how many are left and not how many
        // were made.
        Assert.Equal(0, Draw(Daily).use_count);
        Assert.Equal(4, GachaProductionManager.GetRarity(Draw(PaidTen).receive_list[^1]));
        Assert.Throws<Refusal>(() => Draw(Daily));
        // Accepts the first day that comes, so this passes just one night.
        player.SleepUntil(_ => true);
        Draw(Daily);
        Assert.Throws<Refusal>(() => Draw(PaidTen));
        // Two daily draws at 10 and one paid ten at 300 leave 680 of 1000. The refused attempts
        // cost nothing.
        Assert.Equal((680, 0), Coins);
    }

    [Fact]
    public void ADrawThatFollowsAnotherTakesItsPlaceWhenThatIsUsedUp()
    {
        Grant(1000, 0);
        // Chains the single draw behind the daily one, so that it is offered only once the daily
        // one is used up.
        player.Change(_ => MasterData.GachaSetting[One].before_gacha_setting_id = Daily);
        Assert.Equal((true, false), (IsOnOffer(Daily), IsOnOffer(One)));
        Draw(Daily);
        Assert.Equal((false, true), (IsOnOffer(Daily), IsOnOffer(One)));

        bool IsOnOffer(int setting) => player.Call((GachaController gachas) => gachas.GetGachaList()).gacha_list
            .SelectMany(gacha => gacha.gacha_setting_list).Any(offer => offer.gacha_setting_id == setting);
    }

    [Fact]
    public void ALostAnswerIsGivenAgain_AndPaidOnce()
    {
        Grant(0, 1000);
        var call = GachaApiClient.ExecuteGacha(new() { gacha_setting_id = Ten }, null);
        player.Game.RunWithLostAnswer(call);
        Assert.Equal((500, (0, 500)), (call.Response.user_coin.free, Coins));
        // Units among the ten have no weapon id and are left out. The three starting weapons are
        // taken off, so a second draw behind the lost answer would show as surplus weapons.
        Assert.Equal(call.Response.receive_list.Count(item => item.weapon_id != 0), player.Look(owned => owned.Weapons.Count) - 3);
    }
}
