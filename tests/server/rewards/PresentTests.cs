/*
 * Checks the present box from sending to history. Presents are put into the store directly, while
 * listing and receiving go through the controller as a client would do it. Time is moved by hand
 * to let presents run out. The tests rely on the order in which the box lists presents, because it
 * also decides which of them are taken before the player's pockets are full.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.WebAPI.Present;
using ONYR.Data.WebAPI.Present.Response;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using Xunit;

namespace ONYR.Tests.Rewards;

/// <summary>The present box gives each present once, keeps what doesn't fit, and drops what has run out.</summary>
public sealed class PresentTests : IDisposable
{
    private const int Seal = 20001;

    private readonly Adventurer player = new();

    /// <summary>
    /// Clears away what a new player is given, so that the totals below count only the presents
    /// sent here.
    /// </summary>
    public PresentTests() => player.Collect();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Amounts run from 1 to 23, and the 11 even ones run out. Page 3 therefore starts at amount 3,
    /// and page 2 of the limited ones holds only the oldest, 2. A page past the end is empty, and
    /// even the largest number must not overflow.
    /// </summary>
    [Theory]
    [InlineData(1, false, 10, 23)]
    [InlineData(3, false, 3, 3)]
    [InlineData(4, false, 0, 0)]
    [InlineData(2, true, 1, 2)]
    [InlineData(int.MaxValue, true, 0, 0)]
    public void PagesHoldTenWithTheNewestFirst(int page, bool onlyLimited, int count, int firstAmount)
    {
        for (var amount = 1; amount <= 23; amount++) Send(GoodsTypeKind.MONEY, amount, days: amount % 2 == 0 ? 3 : 0);
        var list = List(page, onlyLimited);
        // Both totals cover the whole box, whatever page or filter was asked for.
        Assert.Equal((23, 11), (list.total_present_count, list.limited_present_number));
        Assert.Equal((count, firstAmount), (list.present_list!.Length, list.present_list.FirstOrDefault()?.amount ?? 0));
    }

    [Fact]
    public void OfThoseThatRunOutTheNextToDoSoComeFirst()
    {
        // The amount tells the days apart: 103 runs out first, then 112, then 130. The one with 0
        // days never runs out, so the filter leaves it out.
        foreach (var days in (int[])[30, 3, 0, 12]) Send(GoodsTypeKind.MONEY, 100 + days, days: days);
        Assert.Equal([103, 112, 130], List(onlyLimited: true).present_list!.Select(present => present.amount));
    }

    [Fact]
    public void WhatAlreadyWaitsInManyPresentsGathersToo_AndWhatIsTooMuchForOneIsPutApart()
    {
        foreach (var amount in (int[])[11, 9000, 11, 11]) Send(GoodsTypeKind.MATERIAL_ITEM, amount, Seal);
        Send(GoodsTypeKind.WEAPON, 2, 120102, days: 3);
        player.Change(store => Presents.Gather(store, player.Id, Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 11, Seal), ""));
        // The 9033 that wait and the 11 that are added make 9044, which is three full presents of
        // 2499 and a rest of 1547. The two weapons lie apart as one each and keep their time
        // limit.
        Assert.Equal([1547, 2499, 2499, 2499, 1, 1], List().present_list!.Select(present => present.amount));
        Assert.Equal(2, List().limited_present_number);
    }

    /// <summary>
    /// Three days are 72 hours, so the cases lie one hour on either side of the end.
    /// </summary>
    [Theory]
    [InlineData(71, 1)]
    [InlineData(73, 0)]
    public void APresentRunsOut_AlsoWhileItsPageIsOpen(int hours, int received)
    {
        Send(GoodsTypeKind.MATERIAL_ITEM, 1, Seal, days: 3);
        // The id is read before time moves on, as by a player whose page is still open when the
        // present runs out.
        var id = List().present_list![0].user_present_id;
        player.Game.Time.Advance(TimeSpan.FromHours(hours));
        var answer = player.Call((PresentController box) => box.ReceivePresent(new() { user_present_id = id }));
        Assert.Equal((received, received, false),
            (answer.receive_present_list!.Length, player.Look(owned => owned.Material(Seal)), answer.amount_over_flag));
        Assert.Equal(0, List().total_present_count);
        // Once the present is gone, received or expired, its id is unknown and asking again is
        // refused. The first try after the end gets only an empty answer.
        Assert.Throws<Refusal>(() => player.Call((PresentController box) => box.ReceivePresent(new() { user_present_id = id })));
    }

    [Fact]
    public void APageWhoseAnswerIsLostIsTakenOnce_AndWhatDoesNotFitStays()
    {
        var (money, taken) = (player.Status.money, History().total_history_count);
        Send(GoodsTypeKind.MATERIAL_ITEM, 2, Seal);
        // The box is taken newest first, so this large present goes in before the 2 sent earlier.
        // One more would then still fit, but not two, and a present isn't split.
        Send(GoodsTypeKind.MATERIAL_ITEM, Possessions.MostOfAnItem - 1, Seal);
        // Paid coins are there to show that the answer's total counts only the free ones.
        player.Change(store => new Possessions(store, player.Id).AddCoins(paid: 50, free: 0));
        Send(GoodsTypeKind.COIN, 10);
        for (var i = 0; i < 7; i++) Send(GoodsTypeKind.MONEY, 100);
        var call = PresentApiClient.ReceivePresentLumpsum(new() { page_number = 1 }, null);
        player.Game.RunWithLostAnswer(call);
        // Ten presents fill the page: seven of money, one of coins and two of seals. Nine are
        // taken, and the flag tells of the one that stayed.
        Assert.Equal((true, 9), (call.Response.amount_over_flag, call.Response.receive_present_number));
        // Money and free coins come as the new total, items as what has arrived.
        Assert.Equal([money + 700, player.Status.coin_data!.free, Possessions.MostOfAnItem - 1],
            call.Response.receive_present_list![^3..].Select(goods => goods.amount));
        Assert.Equal((money + 700, 2), (player.Status.money, List().present_list!.Single().amount));
        Assert.Equal((taken + 9, Seal), (History().total_history_count, History().receive_present_list![0].goods_id));
    }

    /// <summary>
    /// With 0 days the present has no time limit.
    /// </summary>
    private void Send(GoodsTypeKind kind, int amount, int id = 0, int days = 0) =>
        player.Change(store => Presents.Send(store, player.Id, Goods.Of(kind, amount, id), "", days));

    private GetPresentListResponseData List(int page = 1, bool onlyLimited = false) =>
        player.Call((PresentController box) => box.GetPresentList(new() { page_number = page, receive_limit_filter_flag = onlyLimited }));

    private GetPresentListHistoryResponseData History() =>
        player.Call((PresentController box) => box.GetPresentListHistory(new() { page_number = 1 }));
}
