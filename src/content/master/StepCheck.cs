/*
 * Compares neighbouring rows within groups: levels of a rarity, grades of a stage, amounts of one
 * material. Most checks pair a sequence with itself moved on by one, so they depend on the order
 * of rows in the file, and a group of one row has nothing to compare. CheckGrowth is the shared
 * test for amounts, called for levels, materials and rewards. The tables concerned are listed in
 * byLevel and byGrade or named in the methods, while CheckRanges finds its columns by their names.
 */
using ONYR.Data.Master.Base;
using ONYR.Engine;

namespace ONYR.Content.Master;

/// <summary>
/// Checks what goes by steps: no range ends below its beginning, each level has its row, prices and rewards grow without a leap, a worse
/// grade is easier, nobody earns by raising what they sell, and neither a skill nor a special move comes again at once.
/// </summary>
public sealed class StepCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems) : TableCheck(tables, problems)
{
    private const int LeastMilliseconds = 5000, LeastSkills = 10;

    /// <summary>With a digit too many an amount is ten times as high.</summary>
    private const int MostGrowth = 3;

    /// <summary>
    /// Words in a column's name that mark a lower bound, with the word that marks the upper one.
    /// </summary>
    private static readonly Dictionary<string, string> ends = new() { ["min"] = "max", ["start"] = "end" };

    /// <summary>
    /// The column "level" has a special meaning in CheckLevels: its top comes from the rarity,
    /// while that of any other column comes from the table itself.
    /// </summary>
    private static readonly (string Table, string Level, string Amount)[] byLevel =
    [
        ("unit_buildup_soul", "level", "soul"), ("unit_limit_break", "limit_break_level", "soul"),
        ("weapon_buildup_money", "level", "money"), ("weapon_limit_break_money", "limit_break_level", "money"),
        ("weapon_sale_money", "level", "money"),
    ];

    /// <summary>Their rows go from the best grade to the worst.</summary>
    private static readonly (string Table, string Of, string Grows, string Falls)[] byGrade =
    [
        ("big_battle_mission_clear_detail", "big_battle_mission_id", "value", "grade_point"),
        ("big_battle_clear_time_grade", "big_battle_stage_id", "max", "grade_point"),
        ("big_battle_grade_point", "big_battle_stage_id", "grade", "max_grade_point"),
    ];

    public override void Run()
    {
        foreach (var table in MasterSchema.Tables) CheckRanges(table);
        foreach (var (table, level, amount) in byLevel) CheckLevels(table, level, amount);
        foreach (var (table, of, grows, falls) in byGrade)
            foreach (var steps in Rows(table).GroupBy(row => (row.Source.Stage, row[of])))
                foreach (var (better, row) in steps.Zip(steps.Skip(1)))
                    if (Reach(row[grows]) <= Reach(better[grows]) || row[falls] >= better[falls])
                        Report(row, grows, "It is no easier than the better grade before, or brings no less");
        CheckItems();
        CheckRewards();
        CheckSales();
        CheckRecovery();
    }

    /// <summary>0 sets no limit.</summary>
    private static long Reach(long value) => value == 0 ? long.MaxValue : value;

    private void CheckRanges(MasterTableSchema table)
    {
        var names = table.Columns.Select(column => column.Name).ToHashSet();
        foreach (var low in names)
            if (string.Join('_', low.Split('_').Select(word => ends.GetValueOrDefault(word, word))) is var high && names.Contains(high))
                foreach (var row in Rows(table.Name).Where(row => row[high] < row[low])) Report(row, high, $"It is below {low}");
    }

    private void CheckLevels(string table, string level, string amount)
    {
        var all = Rows(table).ToList();
        var (first, highest) = (all.Min(row => row[level]), all.Max(row => row[level]));
        foreach (var rarity in Rows("rarity"))
        {
            // The part before the first underscore picks the rarity's column: unit_buildup_soul
            // uses unit_max_level. For limit breaks the highest level in the whole table counts,
            // so all rarities must reach the same one.
            var last = level == "level" ? rarity[table[..table.IndexOf('_')] + "_max_level"] : highest;
            var rows = all.Where(row => row["rarity_id"] == rarity["rarity_id"]).ToList();
            // Must match exactly and in order: from 1 to 3 only 1, 2, 3 passes, not 1, 3 or 2, 1,
            // 3. A rarity without rows is reported at the last row of the table.
            if (!rows.Select(row => row[level]).SequenceEqual(Enumerable.Sequence(first, last, 1L)))
                Report(rows.LastOrDefault(all[^1]), level, $"There is no row for each level from {first} to {last}");
            CheckGrowth(rows, amount);
        }
    }

    private void CheckItems()
    {
        var rarities = Rows("unit_limit_break").ToDictionary(row => row["unit_limit_break_id"], row => row["rarity_id"]);
        // The rarity stands only in unit_limit_break, so it is fetched by id; each material is
        // then followed on its own within a rarity.
        foreach (var item in Rows("unit_limit_break_item")
            .GroupBy(row => (rarities[row["unit_limit_break_id"]], row["material_item_id"]))) CheckGrowth(item, "amount");
        CheckGrowth(Rows("weapon_forging_material"), "money");
    }

    /// <summary>Each grade brings no less than the worse one after it.</summary>
    private void CheckRewards()
    {
        var goods = Rows("big_battle_reward").ToLookup(row => row["big_battle_reward_group_id"]);
        foreach (var stage in Rows("big_battle_grade_reward").GroupBy(row => row["big_battle_stage_id"]))
            foreach (var kind in stage.Reverse().SelectMany(grade => goods[grade["big_battle_reward_group_id"]])
                .GroupBy(row => (row["goods_type_id"], row["goods_id"]))) CheckGrowth(kind, "amount");
    }

    private void CheckGrowth(IEnumerable<Row> steps, string amount)
    {
        foreach (var (before, row) in steps.Zip(steps.Skip(1)))
            if (row[amount] < before[amount] || row[amount] > MostGrowth * before[amount])
                Report(row, amount, $"The step before has {before[amount]}");
    }

    private void CheckSales()
    {
        var costs = Rows("weapon_buildup_money").ToDictionary(row => (row["rarity_id"], row["level"]), row => row["money"]);
        foreach (var sales in Rows("weapon_sale_money").GroupBy(row => row["rarity_id"]))
            foreach (var (before, row) in sales.Zip(sales.Skip(1)))
                if (row["money"] - before["money"] > costs[(sales.Key, before["level"])])
                    Report(row, "money", "To raise a weapon and sell it would earn more than it costs");
    }

    private void CheckRecovery()
    {
        foreach (var skill in Rows("skill_parameter").GroupBy(row => row["skill_id"]))
            foreach (var row in skill)
                if (row["recovery_time"] < LeastMilliseconds || row["recovery_time"] != skill.First()["recovery_time"])
                    Report(row, "recovery_time", $"A skill takes {LeastMilliseconds} or more, and the same for all who have it");
        // Measured by the skill that gives the most points: if that is 30, a special move must
        // need at least 300.
        var most = Rows("skill_parameter").Max(row => row["mystery_point"]);
        foreach (var row in Rows("mysteries_parameter").Where(row => row["motion_point"] < LeastSkills * most))
            Report(row, "motion_point", $"{LeastSkills} skills of {most} points must not suffice");
    }
}
