using System;
using System.Linq;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Raids;
using Xunit;
using Xunit.Abstractions;
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.Tests.Rewards;

/// <summary>
/// The tables keep a new player going. This one fights alone with middle grades, takes what is offered, and puts all souls into the first
/// unit: on the first evening until the last raid is open, and then three times a day. When a target fails, tune the tables.
/// </summary>
public sealed class ProgressTests(ITestOutputHelper output) : IDisposable
{
    private const int WinsADay = 3, TenDraw = 500, Area = 100101, SingleDraw = 2, Iron = 20402;

    private readonly Adventurer player = new();
    private int wins, winsToFirstArousal;

    private UserUnitData Hero => player.Look(owned => owned.Units[0]);

    public void Dispose() => player.Dispose();

    [Fact]
    public void ANewPlayerAlwaysHasANextGoalWithinReach()
    {
        player.SleepUntil(day => day.DayOfWeek == DayOfWeek.Monday);
        player.ComeHome();
        var stages = MasterData.GetBigBattleStageDataList(Area).OrderBy(stage => stage.sort_order).ToList();
        // A raid that is open from the start has nobody wait for it.
        stages.RemoveAll(stage => stage != stages[0] && stage.open_condition_id == 0);
        foreach (var (stage, next, latest) in stages.Zip(stages.Skip(1), [2, 6, 12]))
        {
            var before = wins;
            while (!RaidStages.IsOpen(next, player.Status.rank) && wins <= latest) Fight(stage.big_battle_stage_id);
            output.WriteLine($"{next.name} opens after {wins} wins, at level {Hero.level} of {next.recommended_unit_level}");
            Assert.InRange(wins, before + 2, latest);
            // Enough for the stage, but not so much that it is no challenge.
            Assert.InRange(Hero.level, next.recommended_unit_level - 2, next.recommended_unit_level + 10);
        }
        output.WriteLine($"First awakening after {winsToFirstArousal} wins; {player.Status.coin_data!.Amount} coins on the first evening");
        Assert.InRange(winsToFirstArousal, 1, wins);
        Assert.True(player.Status.coin_data!.Amount >= TenDraw, "The first evening brings a ten-draw.");

        // By the fourth week the beginners' gifts have ended, and the player keeps to the first stage.
        var first = stages[0].big_battle_stage_id;
        EndTheDay();
        for (var day = 2; day <= 21; day++) SpendADay(first);
        var coins = player.Status.coin_data!.Amount;
        for (var day = 22; day <= 28; day++) SpendADay(first);
        output.WriteLine($"A later week brings {player.Status.coin_data!.Amount - coins} coins");
        Assert.InRange(player.Status.coin_data!.Amount - coins, TenDraw, TenDraw * 3 / 2);
    }

    /// <summary>Who has learned everything and plays alone still fights, draws and trades. That must do for all that comes back.</summary>
    [Fact]
    public void WhatIsAskedAgainAndAgainStaysPossible()
    {
        player.SleepUntil(day => day.DayOfWeek == DayOfWeek.Monday);
        LearnAll();
        for (var day = 1; day <= 7; day++)
        {
            player.ComeHome();
            player.Collect();
            foreach (var stage in MasterData.GetBigBattleStageDataList(Area)) Fight(stage.big_battle_stage_id);
            player.Call((GachaController gacha) => gacha.ExecuteGacha(new() { gacha_setting_id = SingleDraw }));
            Buy(Iron, 1);
            if (day == 7) Assert.All(player.Challenges(OperationType.WEEKLY), challenge => Assert.True(challenge.clear_flag));
            EndTheDay();
        }
        var events = player.Call((ChallengeController book) => book.GetEventList()).event_list!;
        Assert.All(events, entry => Assert.Equal(entry.count_max, entry.count));
    }

    private void LearnAll() => player.Change(store =>
    {
        var owned = new Possessions(store, player.Id);
        owned.Status.rank = MasterData.UserGrow.Values.Last().rank;
        store.Save(owned.Status, player.Id);
        foreach (var unit in owned.Units)
        {
            while (EnhancementRules.ArousalOf(unit) is { } next) unit.unit_id = next.after_unit_id;
            unit.level = EnhancementRules.MaxLevelOf(unit);
            owned.Save(unit);
        }
    });

    private void SpendADay(int stageId)
    {
        for (var win = 0; win < WinsADay; win++) Fight(stageId);
        EndTheDay();
    }

    private void Fight(int stageId)
    {
        player.Win(stageId);
        wins++;
        player.Collect();
        Grow();
    }

    private void EndTheDay()
    {
        player.Collect();
        Assert.All(player.Challenges(OperationType.DAILY), challenge => Assert.True(challenge.reward_receive_flag));
        player.SleepUntil(_ => true);
        player.ComeHome();
        player.Collect();
    }

    /// <summary>Levels as far as the souls go, and awakens whenever that can be paid, buying what is missing in the exchange.</summary>
    private void Grow()
    {
        BuildUp(Hero, levels: 100);
        if (!EnhancementRules.CanArouse(Hero)) return;
        var cost = Prices.UnitArousal(Hero);
        foreach (var (material, amount) in cost.Materials) Buy(material, amount - player.Look(owned => owned.Material(material)));
        if (!player.Look(owned => owned.CanPay(cost))) return;
        var id = Hero.user_unit_id;
        player.Call((UnitController units) => units.ExecuteUnitArousal(new() { base_user_unit_id = id }));
        if (winsToFirstArousal == 0) winsToFirstArousal = wins;
        player.Collect();
        Grow();
    }

    private void BuildUp(UserUnitData unit, int levels)
    {
        var souls = player.Status.soul;
        var level = Enumerable.Range(unit.level + 1, levels)
            .TakeWhile(to => EnhancementRules.CanBuildUp(unit, to) && Prices.UnitBuildup(unit.unit_id, unit.level, to).Soul <= souls)
            .LastOrDefault();
        if (level > 0)
            player.Call((UnitController units) => units.ExecuteUnitBuildup(new() { base_user_unit_id = unit.user_unit_id, level = level }));
    }

    private void Buy(int material, int amount)
    {
        if (amount <= 0 || MasterData.ExchangeGoods.Values.FirstOrDefault(row => row.goods_id == material) is not { } article) return;
        var id = article.exchange_goods_setting_id;
        if (!MasterData.GetExchangeMaterialList(id)
            .All(price => player.Look(owned => owned.Material(price.goods_id)) >= price.amount * amount)) return;
        player.Call((ExchangeController shop) => shop.ExecuteExchangeGoods(new() { exchange_goods_setting_id = id, amount = amount }));
        player.Collect();
    }
}
