using System;
using System.IO;
using System.Linq;
using ONYR.Content.Master;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class MasterContentTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly string folder;

    public MasterContentTests()
    {
        folder = Path.Combine(Folders.Current.Cache, "master");
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.GetFiles(Repository.Path("content/master"), "*.csv"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }

    public void Dispose() => world.Dispose();

    private string[] Build() => [.. MasterDatabaseBuilder.Build(folder, Path.Combine(folder, "out.db"))
        .Select(problem => $"{Path.GetFileName(problem.File)}({problem.Line}) {problem.Field}: {problem.Text}")];

    [Fact]
    public void TheTablesOfTheGameFit()
    {
        Assert.Empty(Build());
        Assert.True(File.Exists(Path.Combine(folder, "out.db")));
    }

    [Theory]
    [InlineData("unit_arousal.csv", 2, "1001002", "1001009", "after_unit_id: 1001009 is no unit_id of unit")]
    [InlineData("exchange_goods.csv", 2, "20004", "29999", "goods_id: 29999 is no material_item_id of material_item")]
    [InlineData("enemy_status_ability.csv", 2, "20010004", "20010099",
        "enemy_status_id: 20010099 is no enemy_status_id of enemy_status with the stage 10010110")]
    [InlineData("chat_icon.csv", 3, "2,染め場", "1,染め場", "chat_icon_id: 1 stands there twice")]
    [InlineData("user_grow.csv", 4, ",160,", ",60,", "sum_experience_value: The rows must ascend: the game searches them by halves")]
    [InlineData("drop_item.csv", 2, "10010110", "10010111", "stage: 10010111 is no stage")]
    [InlineData("material_item.csv", 2, "20001,", "29999,1,1,迷子,,0,0,0\n20001,",
        "material_item_id: No raid and no shop gives 29999", "material_item_id: Nothing uses 29999")]
    [InlineData("material_item_drop_big_battle_area.csv", 2, "1,20001,", "99,20603,100101\n1,20001,",
        "big_battle_area_id: No raid of this area gives 20603")]
    [InlineData("weapon.csv", 2, "11,1,1,1,2,", "11,1,1,1,5,", "rarity_id: No gacha draws this rarity, and nothing else gives 110102")]
    [InlineData("weapon_ability.csv", 2, "1000190", "1000470", "ability_id: No rule makes 1000470 do here what it promises")]
    [InlineData("ability.csv", 2, "+5%", "+6%", "explanation: The row says 5")]
    [InlineData("ability.csv", 13, "火の", "水の", "explanation: The row says attribute 1")]
    [InlineData("big_battle_stage.csv", 2, ",2,1,1,", ",0,1,1,", "room_member_number: The recommended party has 2 members")]
    [InlineData("big_battle_stage_advice.csv", 2, "1,2,", "1,3,", "recommend_attribute_id: WIND doesn't beat 33120060")]
    [InlineData("gacha_setting.csv", 4, "★3", "★4", "balloon_comment: The draw is only sure to bring ★3")]
    [InlineData("gacha.csv", 2, "1,1,縁日ガチャ,", "99,1,新ガチャ,1,2024-01-01 00:00:00,2099-12-31 23:59:59,0,1,1\n1,1,縁日ガチャ,",
        "gacha_id: gacha_provides_percentage doesn't say what 99 draws")]
    [InlineData("material_item.csv", 15, "鍛錬", "覚醒", "explanation: 覚醒 has nothing to do with 20401")]
    [InlineData("material_item.csv", 23, "紅蓮の関で", "写し稽古場で", "explanation: 写し稽古場 has nothing to do with 20601")]
    [InlineData("exchange_material.csv", 2, "1,1,5,20602,10", "1,1,4,0,10", "goods_type_id: No shop takes coin")]
    [InlineData("exchange_material.csv", 6, "5,4,", "5,3,",
        "exchange_goods_setting_id: Article 3 has more prices than the 2 that are shown")]
    [InlineData("big_battle_story.csv", 2, "1,100101,0,", "1,100101,1,",
        "big_battle_clear_amount: An area opens with its first story, which can't ask for wins there")]
    [InlineData("achievement.csv", 2, "1,1,1,", "1,1,4,", "operation_type: achievement_event doesn't say to which event 1 belongs")]
    [InlineData("achievement.csv", 23, ",16,0,4,", ",16,0,3,", "condition_count: There are 4 others to clear")]
    [InlineData("achievement.csv", 42, ",42,8,", ",42,3,", "achievement_transition_id: Nobody meets 3002001 there")]
    [InlineData("gacha_setting.csv", 8, "7,3,4,1,1", "7,3,4,0,1", "use_amount: A draw takes 1 to 10 tickets")]
    [InlineData("gacha_setting.csv", 8, "7,3,4,1,1,0", "7,3,4,1,1,3", "period_limit_number: The tickets' own page knows no limit")]
    [InlineData("unit_buildup_soul.csv", 30, ",30,", ",31,", "level: There is no row for each level from 2 to 30")]
    [InlineData("weapon_sale_money.csv", 31, ",160", ",16", "money: The step before has 160")]
    [InlineData("weapon_sale_money.csv", 31, ",160", ",3000", "money: The step before has 160",
        "money: To raise a weapon and sell it would earn more than it costs")]
    [InlineData("unit_limit_break_item.csv", 10, ",6", ",60", "amount: The step before has 4")]
    [InlineData("big_battle_reward.csv", 2, "1260", "12600", "amount: The step before has 1080")]
    [InlineData("unit_parameter.csv", 3, ",605,", ",65,", "max_offense: It is below min_offense")]
    [InlineData("big_battle_mission_clear_detail.csv", 3, ",40,", ",20,",
        "value: It is no easier than the better grade before, or brings no less")]
    [InlineData("skill_parameter.csv", 5, "15000", "1500",
        "recovery_time: A skill takes 5000 or more, and the same for all who have it")]
    [InlineData("mysteries_parameter.csv", 2, ",600,", ",60,", "motion_point: 10 skills of 20 points must not suffice")]
    [InlineData("achievement_transition.csv", 2, "1,", "99,dictionary\n1,", "transition_code: No challenge leads there")]
    [InlineData("tutorial.csv", 23, ",21,", ",20,", "category_id: Nothing explains EXCAHNGE to a new player")]
    [InlineData("tutorial.csv", 10, ",9,3,", ",0,3,", "tutorial_guide_group_id: A guide has 1 to 2 pages")]
    [InlineData("special_weapon_sale_money.csv", 2, "5000", "5001", "weapon_id: 140191 loses its price when it is levelled")]
    [InlineData("login_bonus_before_animation.csv", 2, "01-04", "02-29", "end_time: '02-29 04:59:59' is no time")]
    [InlineData("login_bonus_before_animation.csv", 2, "01-01", "12-30",
        "end_time: It ends before it begins; what lasts over each New Year's Eve takes two rows")]
    [InlineData("weapon_type.csv", 1, "display_name", "display", "display_name: The column is missing",
        "display: The schema has no such column")]
    public void WhatDoesNotFitIsNamedWithItsLine(string file, int line, string from, string to, params string[] problems)
    {
        Change(file, line, from, to);
        Assert.Equal(problems.Select(text => $"{file}({line}) {text}"), Build());
        Assert.False(File.Exists(Path.Combine(folder, "out.db")));
    }

    [Theory]
    [InlineData("material_item.csv", 5, "みな知っている", "交換所にある")]
    [InlineData("gacha_setting.csv", 4, "★3以上がひとつ確定", "★4が出やすい")]
    [InlineData("gacha_special_frame.csv", 3, "2,5,1,1", "2,5,1,1\n9,5,2,2")]
    public void WhatIsTrueMayBeSaid(string file, int line, string from, string to)
    {
        Change(file, line, from, to);
        Assert.Empty(Build());
    }

    private void Change(string file, int line, string from, string to)
    {
        var path = Path.Combine(folder, file);
        var lines = File.ReadAllLines(path);
        Assert.Contains(from, lines[line - 1]);
        lines[line - 1] = lines[line - 1].Replace(from, to);
        File.WriteAllLines(path, lines);
    }
}
