/*
 * Checks that offers without an end don't depend on the date of the computer. Offers counts what a
 * player finds in the menus, once at the usual time and once after the clock has jumped to an
 * extreme date, and both lists must agree.
 */
using System;
using ONYR.Engine;
using ONYR.Server.Controllers;
using Xunit;
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.Tests.Rewards;

public sealed class CalendarTests
{
    /// <summary>A computer with an empty battery begins in 1970, which is 1969 west of London, or on the day when it was built.</summary>
    [Theory]
    [InlineData("1969-12-31 16:00")]
    [InlineData("2015-01-01 00:00")]
    [InlineData("2150-07-31 23:59")]
    public void WhatHasNoEndIsThereOnAnyDay(string now)
    {
        using var player = new Adventurer();
        var usual = Offers(player);
        // Without this, a menu that is empty on both dates would pass as unchanged.
        Assert.DoesNotContain(0, usual);
        // The distance is negative for a date in the past, so the clock also runs backwards here.
        player.Game.Time.Advance(DateTime.Parse(now) - Clock.Now);
        Assert.Equal(usual, Offers(player));
    }

    private static int[] Offers(Adventurer player)
    {
        var stages = player.Call((BigBattleMenuController menu) => menu.GetOpenUserAllBigBattleStageIdList());
        var gachas = player.Call((GachaController menu) => menu.GetGachaList()).gacha_list;
        // The order is the same in both calls, so a differing position tells which menu has
        // changed.
        return
        [
            player.Call((BigBattleMenuController menu) => menu.Top()).big_battle_area_list!.Length,
            stages.open_user_all_big_battle_stage_id_list!.Length,
            gachas.Length,
            Array.FindAll(gachas, gacha => gacha.gacha_setting_list.Length > 0).Length,
            player.Challenges(OperationType.NORMAL).Length,
            player.Challenges(OperationType.DAILY).Length,
            player.Challenges(OperationType.WEEKLY).Length,
            player.Call((ExchangeController menu) => menu.GetExchangeList()).exchange_list!.Length,
            player.ComeHome().login_bonus_list!.Length,
        ];
    }
}
