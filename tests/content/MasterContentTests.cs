/*
 * Builds the master database from copies of the game's own tables and checks what the builder says
 * about them. Unchanged tables must pass; a changed cell must bring the expected problems, with
 * the right file and line, and no database. The constructor copies the tables into the world's
 * cache folder, Change edits one cell there, and MasterDatabaseBuilder.Build then reads the whole
 * folder. Since the real tables are the starting point, the row beginnings and ids in the cases
 * have to exist in them, and a case may need care when those rows change.
 */
using System;
using System.IO;
using System.Linq;
using ONYR.Content.Master;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>
/// Each case gets its own instance and so its own unspoilt copy of the tables; without that, one
/// case's change would show up as a problem in the next.
/// </summary>
public sealed class MasterContentTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly string folder;

    public MasterContentTests()
    {
        // The world is a field and so exists before this body runs, which means that
        // Folders.Current is read with the world in place.
        folder = Path.Combine(Folders.Current.Cache, "master");
        Directory.CreateDirectory(folder);
        // Copies, because Change writes to the files and the tables in the repository must stay as
        // they are.
        foreach (var file in SourceText.Files(Repository.Path("content/master"), "*.csv"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// It lies among the tables but isn't a csv file. Nothing makes it before Build does, so its
    /// existence tells whether the build went through.
    /// </summary>
    private string Database => Path.Combine(folder, "out.db");
    private string PathOf(string table) => Path.Combine(folder, table + ".csv");

    [Fact]
    public void TheTablesOfTheGameFit()
    {
        // An empty list of problems isn't enough by itself: the file must have been written as
        // well.
        Assert.Empty(MasterDatabaseBuilder.Build(folder, Database));
        Assert.True(File.Exists(Database));
    }

    /// <summary>No row here may rely on a figure that somebody could change: what the table then says would still be right.</summary>
    /// <param name="row">How the row begins whose cell gets the value; the last one for "".</param>
    /// <param name="told">How each kind of problem begins that is told.</param>
    [Theory]
    [InlineData("unit_arousal", "1,", "after_unit_id", "9", "after_unit_id: 9 is no unit_id of unit")]
    [InlineData("exchange_goods", "1,", "exchange_goods_id", "999,1,5,9,1\n1", "goods_id: 9 is no material_item_id of material_item")]
    [InlineData("enemy_status_ability", "10010110,1,", "enemy_status_id", "9",
        "enemy_status_id: 9 is no enemy_status_id of enemy_status with the stage 10010110")]
    [InlineData("chat_icon", "2,", "chat_icon_id", "1", "chat_icon_id: 1 stands there twice")]
    [InlineData("user_grow", "3,", "sum_experience_value", "0",
        "sum_experience_value: The rows must ascend: the game searches them by halves")]
    [InlineData("drop_item", "10010110,1,", "stage", "9,1,1,3,0,40,1\n10010110", "stage: 9 is no stage")]
    [InlineData("material_item", "20001,", "material_item_id", "999,1,1,迷子,覚醒すると写し稽古場の交換所にある。,0,0,0\n20001",
        "material_item_id: No raid and no shop gives 999", "material_item_id: Nothing uses 999",
        "explanation: 覚醒 has nothing to do with 999", "explanation: 交換所 has nothing to do with 999",
        "explanation: 写し稽古場 has nothing to do with 999")]
    [InlineData("material_item_drop_big_battle_area", "1,", "material_item_drop_big_battle_area_id", "999,20001,100301\n1",
        "big_battle_area_id: No raid of this area gives 20001")]
    [InlineData("weapon", "110102,", "weapon_id", "999,999,11,1,1,1,5,1,110102,迷子,まいご,,0,1,1\n110102",
        "rarity_id: No gacha draws this rarity, and nothing else gives 999")]
    [InlineData("weapon", "110102,", "weapon_id", "999,999,11,1,1,1,2,1,110102,迷子,まいご,,0,1,1\n110102",
        "base_weapon_id: weapon_arousal has no row for it", "ability_type: weapon_ability doesn't say which abilities it has")]
    [InlineData("unit", "1001001,", "unit_id", "999,999,2,2,2,0,1,2,,迷子,まいご,,1,,11075,11,100,2,9,1\n1001001",
        "unit_id: skill_parameter has no row for it", "base_unit_id: unit_ability has no row for it",
        "base_unit_id: unit_story has no row for it")]
    [InlineData("big_battle_mission_condition", "1,", "condition_type", "hide", "condition_type: MissionConditionType doesn't know it")]
    [InlineData("weapon_ability", "1,", "ability_id", "1000470", "ability_id: No rule makes 1000470 do here what it promises")]
    [InlineData("ability", "1000010,", "explanation", "+999%", "explanation: The row says ")]
    [InlineData("ability", "1000010,", "explanation", "火の武器", "explanation: The row says attribute ")]
    [InlineData("big_battle_stage", "10010110,", "recommended_bow_member_number", "9", "room_member_number: The recommended party has ")]
    [InlineData("big_battle_stage_advice", "1,", "recommend_attribute_id", "6", "recommend_attribute_id: NONE doesn't beat ")]
    [InlineData("gacha_setting", "3,", "balloon_comment", "★5確定", "balloon_comment: The draw is only sure to bring ")]
    [InlineData("gacha", "1,", "gacha_id", "999,1,新ガチャ,1,,,0,1,1\n1", "gacha_id: gacha_provides_percentage doesn't say what 999 draws",
        "gacha_id: gacha_setting has no way to draw 999")]
    [InlineData("exchange_material", "1,", "exchange_material_id", "999,1,4,0,10\n1", "goods_type_id: No shop takes coin")]
    [InlineData("exchange_material", "1,", "exchange_material_id", "998,1,3,0,1\n999,1,3,0,1\n1",
        "exchange_goods_setting_id: Article 1 has more prices than the 2 that are shown")]
    [InlineData("big_battle_story", "1,", "big_battle_clear_amount", "1",
        "big_battle_clear_amount: An area opens with its first story, which can't ask for wins there")]
    [InlineData("achievement", "1,", "achievement_id", "999,1,4,2,0,1,0,1,1,1,,\n1",
        "operation_type: achievement_event doesn't say to which event 999 belongs")]
    [InlineData("achievement", "22,", "condition_count", "999", "condition_count: There are ")]
    [InlineData("achievement", "42,", "achievement_transition_id", "3", "achievement_transition_id: Nobody meets ")]
    [InlineData("gacha_setting", "7,", "use_amount", "0", "use_amount: A draw takes 1 to 10 tickets")]
    [InlineData("gacha_setting", "7,", "period_limit_number", "3", "period_limit_number: The tickets' own page knows no limit")]
    [InlineData("unit_buildup_soul", "", "level", "999", "level: There is no row for each level from 2 to ")]
    [InlineData("weapon_sale_money", "", "money", "1", "money: The step before has ")]
    [InlineData("weapon_sale_money", "", "money", "99999999", "money: The step before has ",
        "money: To raise a weapon and sell it would earn more than it costs")]
    [InlineData("unit_limit_break_item", "9,", "amount", "999", "amount: The step before has ")]
    [InlineData("big_battle_reward", "10,", "amount", "999999", "amount: The step before has ")]
    [InlineData("unit_parameter", "2,", "max_offense", "0", "max_offense: It is below min_offense")]
    [InlineData("big_battle_bonus", "1,", "start_hour", "25", "end_hour: It is below start_hour")]
    [InlineData("big_battle_mission_clear_detail", "10010110,2,", "value", "1",
        "value: It is no easier than the better grade before, or brings no less")]
    [InlineData("skill_parameter", "4,", "recovery_time", "1",
        "recovery_time: A skill takes 5000 or more, and the same for all who have it")]
    [InlineData("mysteries_parameter", "1,", "motion_point", "1", "motion_point: 10 skills of ")]
    [InlineData("achievement_transition", "1,", "achievement_transition_id", "999,dictionary\n1",
        "transition_code: No challenge leads there")]
    [InlineData("tutorial", "22,", "category_id", "20", "category_id: Nothing explains EXCAHNGE to a new player")]
    [InlineData("tutorial", "9,", "tutorial_guide_group_id", "0", "tutorial_guide_group_id: A guide has 1 to 2 pages")]
    [InlineData("open_condition", "1,", "open_condition_id", "999,1,13,花見\n1",
        "open_condition_id: No tutorial tells players what rank 13 opens")]
    [InlineData("special_weapon_sale_money", "1,", "money", "999999", "weapon_id: 140191 loses its price when it is levelled")]
    [InlineData("login_bonus_before_animation", "1,", "end_time", "02-29 04:59:59", "end_time: '02-29 04:59:59' is no time")]
    [InlineData("login_bonus_before_animation", "1,", "start_time", "12-31 23:59:59",
        "end_time: It ends before it begins; what lasts over each New Year's Eve takes two rows")]
    [InlineData("weapon_type", "weapon_type_id,", "display_name", "display", "display_name: The column is missing",
        "display: The schema has no such column")]
    public void WhatDoesNotFitIsNamedWithItsLine(string table, string row, string column, string value, params string[] told)
    {
        // A value may hold line breaks, and then it adds rows. With "999,1,5,9,1\n1" in the first
        // cell of the row that begins with "1,", the file gets the new row 999,1,5,9,1, and the
        // old row follows with its 1 restored. Changing the row that begins with "weapon_type_id,"
        // renames a column, as that is the header.
        var line = Change(table, row, column, value);
        var problems = MasterDatabaseBuilder.Build(folder, Database);
        // A problem is replaced by the expected beginning that it matches, so texts may go on with
        // figures that change with the tables. One that matches nothing stays whole and makes the
        // comparison fail with its full text. Distinct folds repeated problems of a kind into one,
        // and what remains must come in the order in which the case lists it.
        Assert.Equal(told, problems.Select(problem => $"{problem.Field}: {problem.Text}")
            .Select(text => told.FirstOrDefault(text.StartsWith) ?? text).Distinct());
        // Other problems may lie in other tables that refer to the changed one, but the first must
        // name the table that was changed.
        Assert.Equal(PathOf(table), problems[0].File);
        // An added row shifts the old one down, and either can be at fault. With one line break in
        // the value the problem may be on line or line + 1, with two up to line + 2; without any
        // it must be exactly line.
        Assert.InRange(problems[0].Line, line, line + value.Count(letter => letter == '\n'));
        // A table with problems must not leave a database behind that the game could load.
        Assert.False(File.Exists(Database));
    }

    /// <summary>
    /// Counterparts to the refusals above, to keep the rules from being too strict. The exchange
    /// may be named for item 20004, which it has to do with, though not for 999; and the comment on
    /// draw 3 may say that ★4 comes easily, though not that ★5 is sure. The third case adds a row
    /// with a new id that nothing else needs to know.
    /// </summary>
    [Theory]
    [InlineData("material_item", "20004,", "explanation", "交換所にある。")]
    [InlineData("gacha_setting", "3,", "balloon_comment", "★4が出やすい")]
    [InlineData("gacha_special_frame", "2,", "gacha_special_frame_id", "999,5,2,2\n2")]
    public void WhatIsTrueMayBeSaid(string table, string row, string column, string value)
    {
        Change(table, row, column, value);
        Assert.Empty(MasterDatabaseBuilder.Build(folder, Database));
    }

    /// <summary>
    /// Gives back the line of the changed cell, which is the first of the lines when the value has
    /// several. The row is found by how its text begins, so the beginning needs its comma: "1"
    /// would also fit 10 or 110102.
    /// </summary>
    private int Change(string table, string row, string column, string value) => TableFile.Write(PathOf(table), row, column, value);
}
