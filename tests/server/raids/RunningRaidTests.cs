/*
 * Plays raids against the server's controllers and checks who may end one, what a win pays and
 * which reports are refused. Apart from the last test, each builds a RaidParty and addresses its
 * players by index, 0 being the host. Menu and Battle send a player's request, Change reaches into
 * the stored raid to prepare it or to read its state, and Result and Status read back what was
 * paid. The last two tests leave raids aside for training stages and for the check number of a
 * clear report.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI.BigBattle;
using ONYR.Data.WebAPI.BigBattleMenu.Response;
using ONYR.Engine;
using ONYR.Server.Controllers;
using ONYR.Server.Protocol;
using ONYR.Server.Raids;
using Xunit;
using static ONYR.Tests.Raids.RaidParty;

namespace ONYR.Tests.Raids;

/// <summary>The server's side of a raid, from its start to its reward.</summary>
public sealed class RunningRaidTests
{
    private static GetBigBattleResultResponseData Result(RaidParty party, int who) =>
        party.Menu(who, menu => menu.GetBigBattleResult(new() { big_battle_room_id = Number, room_increment_count = Count }));

    [Fact]
    public void AWinIsPaidOnce_ByTheHostsVerdict_WithOnlyTheDropsOfThePlan()
    {
        using var party = new RaidParty(2);
        // Item 7 is planned to drop, item 8 is not, and item 9 of the report below is missing
        // here. Of the reported 7, 7, 8 and 9, only one 7 may count.
        party.Change(raid => raid.Drops =
        [
            new() { drop_item_object_id = 7, drop_flag = true, drop_item_group_id = 1 },
            new() { drop_item_object_id = 8, drop_flag = false, drop_item_group_id = 1 },
        ]);
        var before = party.Status(0);
        // The same report goes out twice. Were the second paid as well, the experience checked
        // below would be 240 instead of 120.
        for (var time = 0; time < 2; time++) party.Battle(0, battle => battle.Clear(Win(60, 7, 7, 8, 9)));
        // The guest reports 250 seconds after the host's 60 has settled the raid, so its result
        // shows the host's time.
        party.Battle(1, battle => battle.Clear(Win(250)));

        var (host, guest, after) = (Result(party, 0), Result(party, 1), party.Status(0));
        Assert.Equal((60, 1), (guest.clear_time, guest.grade));
        // The drop of the plan, which only the host has picked up.
        Assert.Equal(100, host.user_data!.total_get_money - guest.user_data!.total_get_money);
        var firstClearMoney = host.big_battle_stage_first_clear_reward_data!.Where(reward => reward.goods_type_id == 3)
            .Sum(reward => reward.amount);
        Assert.Equal(before.money + host.user_data.total_get_money + firstClearMoney, after.money);
        Assert.Equal((120, 2, 1), (after.experience_value, after.rank, host.first_meeting_reward_data!.first_meeting_number));
        // A raid that is won can't be lost any more, even when the host asks for it.
        Assert.False(party.Lose(0, BattleFinishType.TIMEUP));
        var stages = party.Menu(0, menu => menu.GetBigBattleStageList(new() { big_battle_area_id = 100101 })).big_battle_stage_list!;
        // The first is cleared with the best grade, and the second is still locked.
        Assert.Equal("3:1 4:0", string.Join(' ', stages[..2].Select(stage => $"{stage.stage_status}:{stage.max_grade}")));
    }

    [Fact]
    public void AGuestsWinEndsNobodyElsesFight()
    {
        using var party = new RaidParty(3);
        party.Battle(1, battle => battle.Clear(Win(300)));
        party.Change(raid => Assert.Equal(RaidState.Running, raid.State));
        // Status 1 lets the third player into the fight, so the raid is still open after a guest's
        // win.
        Assert.Equal(1, party.Menu(2, menu =>
            menu.StartBigBattle(new() { big_battle_room_id = Number, room_increment_count = Count })).start_big_battle_result_status);
        party.Battle(0, battle => battle.Clear(Win(80)));
        // This 300 comes after the host's 80 and is replaced by it, whereas player 1 won before
        // the host and keeps its own 300.
        party.Battle(2, battle => battle.Clear(Win(300)));
        Assert.Equal((300, 80, 80), (Result(party, 1).clear_time, Result(party, 0).clear_time, Result(party, 2).clear_time));
    }

    [Fact]
    public void AHostThatHasDroppedWithTheWin_EndsTheRaidBehindItsGuests()
    {
        using var party = new RaidParty(2);
        party.Battle(1, battle => battle.Clear(Win(300)));
        party.Disconnect(0);
        // The host's report still decides the raid although its connection is already gone.
        party.Battle(0, battle => battle.Clear(Win(80)));
        party.Change(raid => Assert.Equal(RaidState.Won, raid.State));
    }

    [Fact]
    public void WhoHasWonAsAGuest_EndsTheRaidOfAHostThatHasGoneWithoutAWord()
    {
        using var party = new RaidParty(2);
        party.Battle(1, battle => battle.Clear(Win(300)));
        Result(party, 1);
        party.Change(raid => Assert.Equal(RaidState.Running, raid.State));
        party.Disconnect(0);
        // The state isn't read between the disconnection and this request, so the test only holds
        // that the raid is won once both have happened.
        Result(party, 1);
        party.Change(raid => Assert.Equal(RaidState.Won, raid.State));
    }

    /// <summary>Saturday evenings bring half as much experience and money again.</summary>
    [Fact]
    public void ARaidKeepsTheBonusesWithWhichItSetOut()
    {
        using RaidParty evening = new(1, DayOfWeek.Saturday), usual = new(1);
        var area = evening.Menu(0, menu => menu.Top()).big_battle_area_list!.Single(area => area.big_battle_area_id == 100101);
        // What is raised, by how many percent, and for how many minutes.
        Assert.Equal(["1 50 240", "3 50 240"],
            area.big_battle_stage_condition!.Select(bonus => $"{bonus.big_battle_condition_id} {bonus.value} {bonus.remaining_time}"));

        // Five hours are 300 minutes, more than the 240 that remain. The bonus is over when the
        // win is reported, but the raid set out before that.
        evening.Wait(TimeSpan.FromHours(5));
        Assert.Empty(evening.Menu(0, menu => menu.Top()).big_battle_area_list![0].big_battle_stage_condition!);
        foreach (var party in (RaidParty[])[evening, usual])
        {
            // Both raids get the same plan and the same report, so a difference in pay can only
            // come from the bonus.
            party.Change(raid => raid.Drops = [new() { drop_item_object_id = 7, drop_flag = true, drop_item_group_id = 1 }]);
            party.Battle(0, battle => battle.Clear(Win(80, 7)));
        }
        var (rich, plain) = (Result(evening, 0), Result(usual, 0));
        Assert.Equal((120, 180), (plain.user_data!.receive_experience_value, rich.user_data!.receive_experience_value));
        // Fifty percent more is 3 / 2, as in 120 * 3 / 2 = 180 for the experience. Souls aren't
        // among the raised goods and stay equal.
        Assert.Equal(plain.user_data.total_get_money * 3 / 2, rich.user_data.total_get_money);
        Assert.Equal((180, plain.user_data.total_get_soul), (evening.Status(0).experience_value, rich.user_data.total_get_soul));
    }

    /// <summary>
    /// Each label spoils one thing about a win that would otherwise be accepted. A label without a
    /// branch in the body would send a good report, and the test would fail because nothing is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("check number")]
    [InlineData("mission")]
    [InlineData("grade")]
    [InlineData("time")]
    [InlineData("clock")]
    [InlineData("haste")]
    [InlineData("stranger")]
    [InlineData("retired")]
    [InlineData("lost")]
    public void AWinThatCantBeIsRefused(string fault)
    {
        using var party = new RaidParty(1);
        if (fault == "retired")
            party.Battle(0, battle => battle.Retire(new() { big_battle_room_id = Number, room_increment_count = Count }));
        if (fault == "lost") party.Lose(0, BattleFinishType.TIMEUP);
        // With "clock", 40 seconds have passed but the report says 80. With "haste", both are 5,
        // so the time fits the clock and is refused for being too short.
        if (fault is "clock" or "haste") party.Change(raid => raid.StartedAt = Clock.UtcNow.AddSeconds(fault == "clock" ? -40 : -5));
        // The stranger is player 1, who has no place in a raid of one.
        Assert.Throws<Refusal>(() => party.Battle(fault == "stranger" ? 1 : 0, battle =>
        {
            var report = Win(fault == "time" ? -1 : fault == "haste" ? 5 : 80);
            if (fault == "check number") report.big_battle_clear_data_hash++;
            if (fault == "mission") report.clear_big_battle_mission_list![1].big_battle_mission_id = 1;
            if (fault == "grade") report.clear_big_battle_mission_list![1].clear_grade = 9;
            return battle.Clear(report);
        }));
        Assert.Equal(0, party.Status(0).experience_value);
    }

    [Fact]
    public void OnlyTheHostEndsARaid_AndOnlyWhenNobodyStands()
    {
        using var party = new RaidParty(3);
        // Players 1 and 2 still stand, so neither the host's fall nor its word ends the raid.
        Assert.False(party.Fall(0));
        Assert.False(party.Lose(0, BattleFinishType.ANNIHILATION));
        // A raid that starts now has its time still ahead, so it can't be up.
        party.Change(raid => raid.StartedAt = Clock.UtcNow);
        Assert.False(party.Lose(0, BattleFinishType.TIMEUP));
        // A player without a connection doesn't count as standing, so the fall of player 1 leaves
        // nobody.
        party.Disconnect(2);
        Assert.True(party.Fall(1));
        Assert.False(party.Lose(1, BattleFinishType.TIMEUP));
        // One that has won only asks.
        Assert.False(party.Lose(0, BattleFinishType.CLEAR));
        // The first call ends the raid. The repeat gets the same answer, and so does CLEAR, which
        // was answered with false while the raid was not yet lost.
        Assert.True(party.Lose(0, BattleFinishType.ANNIHILATION));
        Assert.True(party.Lose(0, BattleFinishType.ANNIHILATION));
        Assert.True(party.Lose(0, BattleFinishType.CLEAR));
    }

    /// <summary>
    /// A friend who has left or lost the connection must count as if there were none.
    /// </summary>
    [Theory]
    [InlineData("none")]
    [InlineData("left")]
    [InlineData("lost the connection")]
    public void AContinueCostsOnce_FreeCoinsFirst_AndKeepsALonePlayersRaidAlive(string friend)
    {
        using var party = new RaidParty(friend == "none" ? 1 : 2);
        if (friend == "left")
            party.Battle(1, battle => battle.Retire(new() { big_battle_room_id = Number, room_increment_count = Count }));
        if (friend == "lost the connection") party.Disconnect(1);
        // A continue costs 50. Of these 99 coins it takes the 30 free ones and 20 paid ones, which
        // leaves 0 and 49.
        party.SetStatus(0, status => status.coin_data = new() { free = 30, payment = 69 });
        string Continue()
        {
            var answer = party.Battle(0, battle => battle.Continue(new() { big_battle_room_id = Number, room_increment_count = Count }));
            return $"{answer.continue_result_status} {answer.coin!.free} {answer.coin.payment}";
        }
        Assert.False(party.Fall(0));
        // The calls run from left to right, and the second must charge nothing because the player
        // has already been raised.
        Assert.Equal(["1 0 49", "1 0 49"], [Continue(), Continue()]);
        // With 49 coins, one short of the price, the fall now ends the raid, and a further
        // continue gets status 0 and takes nothing.
        Assert.True(party.Fall(0));
        Assert.Equal("0 0 49", Continue());
    }

    [Fact]
    public void AReturnNeedsTheHostsSnapshot()
    {
        using var party = new RaidParty(2);
        // Null stands both for a start that is not answered with status 1 and for one that brings
        // no snapshot.
        string? Return() => party.Menu(1, menu =>
            menu.StartBigBattle(new() { big_battle_room_id = Number, room_increment_count = Count, restart_flag = true }))
            is { start_big_battle_result_status: 1 } answer ? answer.battle_data : null;
        void Post(int who, string text) =>
            party.Battle(who, battle =>
                battle.SetBattleData(new() { big_battle_room_id = Number, room_increment_count = Count, battle_data = text }));
        Post(1, "guest");
        Assert.Null(Return());
        Post(0, "host");
        Assert.Equal("host", Return());
    }

    [Fact]
    public void ATrainingIsPaidOnceForEachStart_AndRaidsNeedARoom()
    {
        using var party = new RaidParty(1);
        const int training = 10020110;
        void Start(int stage) => party.Menu(0, menu => menu.StartSingleBigBattle(new() { big_battle_stage_id = stage }));
        // Room and count are 0 in the check number because a training has no room. Its time must
        // be the one in the report.
        void Clear(int time = 30) => party.Battle(0, battle => battle.SingleClear(new()
        {
            clear_time = time,
            clear_big_battle_mission_list = [new() { big_battle_mission_id = 1, clear_grade = 1 }],
            big_battle_clear_data_hash = BigBattleApiClient.GenerateBattleClearDataHash(0, 0, 100, time, 0),
        }));
        int FirstClearRewards() => party.Menu(0, menu => menu.GetSingleBigBattleResult(new() { big_battle_stage_id = training }))
            .big_battle_stage_first_clear_reward_data!.Length;
        int[] MetEnemies() => [.. party.Call(0, (DictionaryController book) => book.GetEnemyList()).enemy_list!
            .Where(enemy => enemy.display_flag).Select(enemy => enemy.enemy_id)];
        Assert.Empty(MetEnemies());
        Assert.Throws<Refusal>(() => Clear());
        Assert.Throws<Refusal>(() => Start(Stage));
        Start(training);
        // The report claims 30 seconds, but none have passed since the start. The same report is
        // accepted once the clock has moved on by 30.
        Assert.Throws<Refusal>(() => Clear());
        party.Wait(TimeSpan.FromSeconds(30));
        Clear();
        Clear();
        // The new start pays nothing by itself: the experience stays at the 40 of one win, and the
        // first-clear reward of that win can still be read.
        Start(training);
        Assert.Equal(40, party.Status(0).experience_value);
        Assert.NotEqual(0, FirstClearRewards());
        Assert.Equal(party.Server.With(_ => MasterData.GetDictionaryEnemyIds(training)), MetEnemies());
        party.Wait(TimeSpan.FromSeconds(120));
        // A slower win takes nothing back.
        Clear(120);
        // The var pattern matches any value, so it only names the result, and the default is never
        // taken.
        Assert.Equal((1, 30), party.Server.With(store => StageProgress.Of(store, party.Ids[0], training) is var best
            ? (best.BestGrade, best.BestTime)
            : default));
        Assert.Equal((80, 0), (party.Status(0).experience_value, FirstClearRewards()));
    }

    /// <summary>
    /// 120 + 3 = 123 is filled up with zeros to eight places, 12300000. The second sum is cut to
    /// its first eight digits. The third wraps round to -2147483648, whose first eight characters,
    /// sign included, are -2147483.
    /// </summary>
    [Theory]
    [InlineData(120, 3, 12_300_000)]
    [InlineData(1_234_567_890, 0, 12_345_678)]
    [InlineData(int.MaxValue, 1, -2_147_483)]
    public void TheCheckNumberHoldsTheLeadingDigitsOfTheSum(int room, int drops, int digits)
    {
        using var world = new ONYR.Testing.HeadlessWorld();
        // With zeros for all inputs only the fixed part of the number is left, and a second XOR
        // with it uncovers the digits.
        var key = BigBattleApiClient.GenerateBattleClearDataHash(0, 0, 0, 0, 0);
        Assert.Equal(digits, BigBattleApiClient.GenerateBattleClearDataHash(room, 0, 0, 0, drops) ^ key);
    }
}
