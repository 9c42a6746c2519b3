/*
 * Checks the path of master data from a SQLite file to the lookups of the game. Small databases
 * are written as SQL, read back as bytes and opened by MasterDatabase; the tables in MasterTables
 * then load their rows into the static MasterData. Deserialize follows once the tables are in, and
 * the lookup tests query the result. Other tests look at a single list and at what it does when a
 * row is missing.
 */
using System;
using System.IO;
using System.Linq;
using Microsoft.Data.Sqlite;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class MasterTableTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    private static MasterDataList<int, MasterAbilityData> List(int? standIn, params int[] ids)
    {
        var list = new MasterDataList<int, MasterAbilityData>(ids.Length) { OnProvideDummyId = standIn is { } id ? () => id : null };
        foreach (var row in ids) list[row] = new() { ability_id = row };
        return list;
    }

    [Theory]
    [InlineData(7, new[] { 9, 7 }, 7, 0, 0)]     // present
    [InlineData(5, new[] { 9, 7 }, 7, 1, 0)]     // missing: the stand-in
    [InlineData(5, new[] { 9, 8 }, 9, 1, 1)]     // no stand-in either: the first row loaded
    [InlineData(5, new int[0], null, 1, 1)]      // an empty table
    public void AMissingRowIsReportedAndReplaced(int id, int[] rows, int? found, int errors, int warnings)
    {
        // The error has to be announced before the lookup that raises it. An expected error is
        // still counted in Errors, which is why the count below can be 1.
        if (errors > 0) world.Expect("指定されたマスタは存在しません。[ MasterAbilityData ][ 5 ].");
        Assert.Equal(found, List(7, rows)[id]?.ability_id);
        Assert.Equal(errors, world.Errors.Count());
        Assert.Equal(warnings, world.Messages.Count(m => m.Text == "存在しないダミーIDが設定されています。[ MasterAbilityData ][ 7 ]."));
    }

    [Fact]
    public void ALaterRowOfTheSameKeyTakesTheEarlierOnesPlace()
    {
        var list = List(null, 3, 1, 2);
        // The new row takes over the old one's position, so the order stays 3, 1, 2 and does not
        // become 1, 2, 3.
        list[3] = new() { ability_id = 3, category = 9 };
        Assert.Equal([3, 1, 2], list.Keys);
        Assert.Equal(9, list[3].category);
        // GetSpecifiedMaster answers a missing id with plain null, whereas the indexer reports it
        // and looks for a replacement.
        Assert.Null(list.GetSpecifiedMaster(4));
    }

    private static MasterDatabase Database(string sql)
    {
        var file = Path.Combine(ONYR.Engine.Folders.Current.Cache, "made.db");
        // The connection must be closed before the bytes are read. Without Pooling=False a pooled
        // connection could keep the file open after the block.
        using (var connection = new SqliteConnection($"Data Source={file};Pooling=False"))
        {
            connection.Open();
            using var command = new SqliteCommand(sql, connection);
            command.ExecuteNonQuery();
        }
        return new MasterDatabase(File.ReadAllBytes(file), Path.Combine(ONYR.Engine.Folders.Current.Data, "copy.db"));
    }

    [Fact]
    public void CellsFillThePropertiesOfTheSameName()
    {
        // Names must match in case, so AMOUNT leaves amount at 0. A null cell stays null in the
        // nullable goods_id but gives 0 in times and an empty text in explanation. A flag is true
        // for 1 and false for 2. Rows come in the order of insertion, 4 before 3.
        using var database = Database("""
            create table login_bonus_reward (login_bonus_reward_id integer, goods_id integer, AMOUNT integer, more text, times integer);
            insert into login_bonus_reward values (1, null, 5, 'x', null), (2, 0, 5, 'x', 3);
            create table ability (ability_id integer, magic_flag integer, effect_value1 real, explanation text);
            insert into ability values (4, 2, 0.1, null), (3, 1, 2, '力');
            """);
        var rewards = database.Read<MasterLoginBonusRewardData>("login_bonus_reward");
        Assert.Equal([(1, null, 0, 0), (2, 0, 0, 3)],
            rewards.Select(row => (row.login_bonus_reward_id, row.goods_id, row.amount, row.times)));
        var abilities = database.Read<MasterAbilityData>("ability");
        Assert.Equal([(4, false, 0.1f, ""), (3, true, 2f, "力")],
            abilities.Select(row => (row.ability_id, row.magic_flag, row.effect_value1, row.explanation)));
    }

    [Fact]
    public void ADamagedTableLeavesTheOthersAlone()
    {
        world.Expect("no such table: weapon_type");
        world.Expect("attribute");
        // The second row with id 1 breaks the attribute table: the two rows before it stay, and
        // the one after it is not read. weapon_type is missing altogether and remains null, while
        // rarity exists without rows and gives an empty list.
        using var database = Database("""
            create table attribute (attribute_id integer, name text); insert into attribute values (1, '火'), (2, '水'), (1, '風'), (3, '光');
            create table rarity (rarity_id integer);
            create table enemy_status_010010110 (enemy_status_id integer); insert into enemy_status_010010110 values (5);
            create table enemy_status_ability_010010110 (enemy_status_ability_id integer);
            """);
        foreach (var table in MasterTables.AtStart.Where(table => table.Name is "attribute" or "weapon_type" or "rarity"))
            table.Load(database);
        Assert.Null(MasterData.WeaponType);
        Assert.Equal(["火", "水"], MasterData.Attribute.Values.Select(row => row.name));
        Assert.Empty(MasterData.Rarity);

        // The number is the ending of the table names, so this loads the two enemy tables created
        // above with it.
        new MasterAPIClient(database).EnemyStatusDataInit("010010110");
        Assert.Equal([5], MasterData.EnemyStatus!.Keys);
        Assert.Empty(MasterData.GetEnemyStatusAbilityListByEnemyStatusId(5));
    }

    /// <summary>
    /// The row found is the highest whose sum does not exceed the experience: 99 still gives 0, 100
    /// gives 100 and 260 gives 250. Below the first sum there is none.
    /// </summary>
    [Theory]
    [InlineData(-1, null)]
    [InlineData(0, 0)]
    [InlineData(99, 0)]
    [InlineData(100, 100)]
    [InlineData(260, 250)]
    [InlineData(10000, 500)]
    public void ExperienceGivesTheRankThatItReaches(int experience, int? found)
    {
        Load();
        Assert.Equal(found, MasterData.GetUserGrowFromExperience(experience)?.sum_experience_value);
    }

    /// <summary>
    /// At the last rank NextUserGrow is that rank's own row, not null, so its rank can be read
    /// without a check.
    /// </summary>
    [Theory]
    [InlineData(120, 2, 3)]
    [InlineData(9999, 4, 4)]
    public void TheLastRankHasNoNext(int experience, int rank, int next)
    {
        Load();
        var view = new ClientPlayerStatusData(new() { experience_value = experience }, new());
        view.CalculateParameter(true);
        Assert.Equal((rank, next), (view.Rank, view.NextUserGrow!.rank));
    }

    [Fact]
    public void RowsAreFoundByWhatTheGameAsksFor()
    {
        Load();
        // Open conditions 3 and 4 give the ranks for the unit slots, 5 and 6 those for the weapon
        // slots. Their values 10, 30, 20, 40 are interleaved so that a mix-up shows.
        Assert.Equal([(1, 10), (2, 30)], MasterData.SubUnitSlotReleaseRankDict.Select(pair => (pair.Key, pair.Value)));
        Assert.Equal([(1, 20), (2, 40)], MasterData.SubWeaponSlotReleaseRankDict.Select(pair => (pair.Key, pair.Value)));
        Assert.Equal([1, 3], MasterData.InitialWeaponDataList.Select(row => row.weapon_id));
        // Rarities keep the order in which they first appear, 2 before 1, but the levels within
        // one are sorted: 5 was inserted before 1.
        Assert.Equal(["2: 1 5", "1: 1"],
            MasterData.UnitBuildupSoulDict.Select(pair => $"{pair.Key}: {string.Join(' ', pair.Value.Select(row => row.level))}"));
        // The highest level stands in the middle row, so taking the last row would give 7.
        Assert.Equal(10, MasterData.MaxWeaponForgingLevel);
        Assert.Equal(GoodsTypeKind.COIN, MasterData.GetGoodsTypeDefine(4)!.Kind);
        Assert.Null(MasterData.GetGoodsTypeDefine(99));
        // The stored code is "unit"; the capital letter makes it unknown, and unknown gives 0.
        Assert.Equal(0, MasterData.GetMasterGoodsTypeId("Unit"));
        Assert.True(MasterData.IsUserRankMax(4) && !MasterData.IsUserRankMax(3));

        Assert.Equal([2, null, null], new[] { (1, 2), (1, 3), (3, 1) }.Select(key =>
            MasterData.GetWeaponBuildUpMoney(key.Item1, key.Item2)?.weapon_buildup_money_id));
        Assert.Equal([1, 2, null], new[] { 99, 100, 200 }.Select(point => MasterData.GetMysteriesGaugeRank(point)?.grade));
        // The highest times of box 1 is 3, though it is not in the last row. The flag adds one,
        // also for box 2, which has no rewards and goes from 0 to 1.
        Assert.Equal((3, 4, 0, 1), (MasterData.GetLuckyBoxMaxTimes(1, false), MasterData.GetLuckyBoxMaxTimes(1, true),
            MasterData.GetLuckyBoxMaxTimes(2, false), MasterData.GetLuckyBoxMaxTimes(2, true)));

        // Both rows share the attack id, so the enemy has to decide between them. Enemy 3 has no
        // row and gets a parameter with power 0 instead of null.
        foreach (var enemy in (int[])[1, 2])
            MasterData.EnemySkillParameter[enemy] = new() { enemy_id = enemy, attack_id = 71, power = enemy };
        Assert.Equal([1, 2, 0], new[] { 1, 2, 3 }.Select(enemy => MasterData.GetMasterEnemySkillParameter(enemy, 71).power));
    }

    /// <summary>
    /// With -1 the enemy comes from condition_id 7; an id that is given takes precedence, so 8
    /// names the other one. For all enemies the name's placeholder stays while the time is filled
    /// in, and an unknown type gives null.
    /// </summary>
    [Theory]
    [InlineData("defeat_specific_enemy", -1, "鬼を3秒で")]
    [InlineData("defeat_specific_enemy", 8, "蛇を3秒で")]
    [InlineData("defeat_all_enemies", -1, "[NAME]を3秒で")]
    [InlineData("other", -1, null)]
    public void AMissionNamesItsEnemyAndTime(string type, int enemy, string? text)
    {
        Load();
        Assert.Equal(text, MasterData.GetMissionName(new() { condition_text = "[NAME]を[VALUE]秒で", condition_id = 7, value = 3 },
            type, enemy));
    }

    private static void Load()
    {
        // Paired with the ids below by position, so reordering the codes changes their ids; coin
        // has to stay fourth for the lookup of goods type 4.
        string[] codes = ["unit", "weapon", "money", "coin", "material_item", "gacha_ticket", "soul"];
        int[] ids = [1, 2, 3, 4, 5, 6, 7];
        using var database = Database($"""
            create table user_grow (user_grow_id integer, rank integer, sum_experience_value integer);
            insert into user_grow values (1, 1, 0), (2, 2, 100), (3, 3, 250), (4, 4, 500);
            create table open_condition (open_condition_id integer, value integer);
            insert into open_condition values (3, 10), (4, 30), (5, 20), (6, 40);
            create table weapon (weapon_id integer, enable_delete_flag integer); insert into weapon values (1, 0), (2, 1), (3, 0);
            create table unit_buildup_soul (unit_buildup_soul_id integer, rarity_id integer, level integer);
            insert into unit_buildup_soul values (1, 2, 5), (2, 1, 1), (3, 2, 1);
            create table weapon_forging (weapon_forging_id integer, max_forging_level integer);
            insert into weapon_forging values (1, 3), (2, 10), (3, 7);
            create table goods_type (goods_type_id integer, code text);
            insert into goods_type values {string.Join(", ", ids.Zip(codes, (id, code) => $"({id}, '{code}')"))};
            create table weapon_buildup_money (weapon_buildup_money_id integer, rarity_id integer, level integer);
            insert into weapon_buildup_money values (1, 1, 1), (2, 1, 2), (3, 2, 1);
            create table effect_grade (effect_grade_id integer, mysteries_min integer, mysteries_max integer, grade integer);
            insert into effect_grade values (1, 0, 99, 1), (2, 100, 199, 2);
            create table luckybox_reward (luckybox_reward_id integer, luckybox_id integer, times integer);
            insert into luckybox_reward values (1, 1, 1), (2, 1, 3), (3, 1, 2);
            create table enemy (enemy_id integer, name text); insert into enemy values (7, '鬼'), (8, '蛇');
            {string.Join('\n', EmptyTables.Select(name => $"create table {name} ({name}_id integer);"))}
            """);
        // Tables named in neither list are skipped, because the database has no such table and
        // loading one would report an error. Deserialize has to wait until all the rows are in.
        foreach (var table in MasterTables.AtStart)
            if (EmptyTables.Contains(table.Name) || FilledTables.Contains(table.Name)) table.Load(database);
        MasterData.Deserialize();
    }

    /// <summary>
    /// Each name here needs its own "create table" in the SQL of Load.
    /// </summary>
    private static readonly string[] FilledTables =
        ["user_grow", "open_condition", "weapon", "unit_buildup_soul", "weapon_forging", "goods_type", "weapon_buildup_money",
            "effect_grade", "luckybox_reward", "enemy"];

    /// <summary>
    /// Load creates these from the name alone, with a single id column and no rows. A table that
    /// Deserialize needs but no test fills belongs here.
    /// </summary>
    private static readonly string[] EmptyTables =
        ["unit", "unit_story", "login_bonus", "login_bonus_reward", "login_bonus_times", "login_bonus_before_animation",
            "login_bonus_effect_setting", "luckybox", "unit_limit_break", "enemy_skill_parameter"];
}
