using System;
using System.Linq;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Server.Controllers;
using ONYR.Server.Raids;
using Xunit;
using Xunit.Abstractions;

namespace ONYR.Tests.Rewards;

/// <summary>
/// The tables keep a new player going. This one fights alone three times a day with middle grades, takes what is offered, and puts all
/// souls into the first unit. When a target fails, tune the tables.
/// </summary>
public sealed class ProgressTests(ITestOutputHelper output) : IDisposable
{
    private const int WinsADay = 3, TenDraw = 500, Area = 100101;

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
        foreach (var (stage, next) in stages.Zip(stages.Skip(1)))
        {
            var before = wins;
            while (!RaidStages.IsOpen(next, player.Status.rank) && wins - before <= 15) Fight(stage.big_battle_stage_id);
            output.WriteLine($"{next.name} opens after {wins - before} more wins, at level {Hero.level} of {next.recommended_unit_level}");
            Assert.InRange(wins - before, 5, 15);
            // Enough for the stage, but not so much that it is no challenge.
            Assert.InRange(Hero.level, next.recommended_unit_level, next.recommended_unit_level + 10);
        }
        output.WriteLine($"First awakening after {winsToFirstArousal} wins");
        Assert.InRange(winsToFirstArousal, 1, 25);

        // By the fourth week the beginners' gifts have ended, and the player keeps to the first stage.
        while (wins < 21 * WinsADay) Fight(stages[0].big_battle_stage_id);
        player.Collect();
        var coins = player.Status.coin_data!.Amount;
        while (wins < 28 * WinsADay) Fight(stages[0].big_battle_stage_id);
        player.Collect();
        output.WriteLine($"A later week brings {player.Status.coin_data!.Amount - coins} coins");
        Assert.InRange(player.Status.coin_data!.Amount - coins, TenDraw, TenDraw * 3 / 2);
    }

    private void Fight(int stageId)
    {
        player.Win(stageId);
        wins++;
        player.Collect();
        Grow();
        if (wins % WinsADay == 0) EndTheDay();
    }

    private void EndTheDay()
    {
        // A day's challenges ask for one enhancement; when the hero can't grow, another unit does.
        if (player.Challenges(ChallengeConst.OperationType.DAILY).Any(challenge => !challenge.clear_flag))
            BuildUp(player.Look(owned => owned.Units.MinBy(unit => unit.level)!), levels: 1);
        player.Collect();
        Assert.All(player.Challenges(ChallengeConst.OperationType.DAILY), challenge => Assert.True(challenge.reward_receive_flag));
        if (wins == WinsADay)
        {
            output.WriteLine($"First day: level {Hero.level}, {player.Status.coin_data!.Amount} coins");
            Assert.True(Hero.level >= 10 && player.Status.coin_data!.Amount >= TenDraw, "The first day brings level 10 and a ten-draw.");
        }
        player.SleepUntil(_ => true);
        player.ComeHome();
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
