/*
 * Tests loaded tables against their schemas and against one another, and adds what it finds to the
 * shared problems instead of throwing. Run goes through the tables and hands each to the checks
 * that its schema asks for. A column with a Target leads through CheckTarget to Values, which
 * gathers the ids that the named table holds. Cells are read by their place in the schema, so the
 * tables must have loaded without problems before.
 */
using ONYR.Data.Master.Base;
using ONYR.Engine;

namespace ONYR.Content.Master;

/// <summary>Checks keys, their order, periods, and the values that name rows of other tables.</summary>
public sealed class KeyCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems)
{
    private const string Start = "start_time";

    /// <summary>
    /// Sets that Values has gathered, kept because many rows ask for the same column. The stage in
    /// the key is the one asked for, so -1 and 0 have sets of their own.
    /// </summary>
    private readonly Dictionary<(string Table, string Column, int Stage), HashSet<long>> known = [];

    public void Run()
    {
        foreach (var table in tables.Values)
        {
            CheckKeys(table);
            if (table.Schema.Ascending.Length > 0) CheckOrder(table);
            for (var i = 0; i < table.Schema.Columns.Length; i++)
            {
                if (table.Schema.Columns[i].Target is { } target)
                    foreach (var row in table.Rows) CheckTarget(table, row, i, target);
                // The name of the end follows from that of the start: sale_start_time looks for
                // sale_end_time. Place gives -1 if there is no such column, and then no period is
                // checked.
                if (table.Schema.Columns[i].Name is var name && name.EndsWith(Start)
                    && name.Replace(Start, "end_time") is var end && table.Place(end) >= 0)
                    foreach (var row in table.Rows) CheckPeriod(table, row, i, end);
            }
        }
    }

    private void CheckKeys(SourceTable table)
    {
        // The stage is part of what must be unique: (1, 5) and (2, 5) both pass, a second (1, 5)
        // doesn't.
        var seen = new HashSet<(int, object?)>();
        var key = table.Schema.Columns[0].Name;
        foreach (var row in table.Rows)
        {
            if (!seen.Add((row.Stage, row.Values[0]))) Report(table, row, key, $"{row.Values[0]} stands there twice");
            // A stage other than 0 must be an id in big_battle_stage; 0 passes just for a schema
            // that is common.
            if (row.Stage != 0 ? !Values("big_battle_stage", "big_battle_stage_id", 0).Contains(row.Stage) : !table.Schema.IsCommon)
                Report(table, row, SourceTable.StageColumn, $"{row.Stage} is no stage");
        }
    }

    private void CheckOrder(SourceTable table)
    {
        var places = table.Schema.Ascending.Select(table.Place).ToArray();
        for (var i = 1; i < table.Rows.Count; i++)
        {
            // The first column that differs decides: (1, 7) and (2, 0) may both follow (1, 5).
            // Rows equal in all these columns give 0 and are reported too, so the order is strict.
            var order = places.Select(place => Comparer<object?>.Default.Compare(table.Rows[i].Values[place],
                table.Rows[i - 1].Values[place])).FirstOrDefault(order => order != 0);
            if (order <= 0)
                Report(table, table.Rows[i], table.Schema.Ascending[^1], "The rows must ascend: the game searches them by halves");
        }
    }

    private void CheckPeriod(SourceTable table, SourceRow row, int column, string end)
    {
        var (from, to) = ($"{row.Values[column]}", $"{row.Values[table.Place(end)]}");
        // Text is compared character by character, which would put 9 after 10, so unequal lengths
        // are reported as well. An empty side leaves the period open, and equal times pass.
        if (from.Length > 0 && to.Length > 0 && (from.Length != to.Length || string.CompareOrdinal(from, to) > 0))
            Report(table, row, end, "It ends before it begins; what lasts over each New Year's Eve takes two rows");
    }

    private void CheckTarget(SourceTable table, SourceRow row, int column, string target)
    {
        // An empty optional cell is null and names no row.
        if (row.Values[column] is not long value) return;
        if (target == "goods")
        {
            if (GoodsTable(table, row) is not { } goods) return;
            target = goods;
        }
        else if (target.EndsWith('?'))
        {
            // With a ? at the end of the target, 0 stands for no row; without it, 0 must exist
            // like any other id.
            if (value == 0) return;
            target = target[..^1];
        }
        // A target "a.b" means column b of table a, and "a" alone means its first column.
        var names = target.Split('.');
        var within = tables[names[0]];
        var at = names.Length > 1 ? names[1] : within.Schema.Columns[0].Name;
        // A table of a stage names rows of the same stage, a common one rows of any.
        if (!Values(names[0], at, within.Schema.IsCommon ? 0 : table.Schema.IsOfStage ? row.Stage : -1).Contains(value))
            Report(table, row, table.Schema.Columns[column].Name, $"{value} is no {at} of {names[0]}"
                + (table.Schema.IsOfStage && !within.Schema.IsCommon ? $" with the stage {row.Stage}" : ""));
    }

    /// <summary>The table that holds the goods of the row's goods type; none for money and the like.</summary>
    private string? GoodsTable(SourceTable table, SourceRow row)
    {
        var types = tables["goods_type"];
        var type = types.Rows.Find(one => Equals(one.Values[0], row.Values[table.Place("goods_type_id")]));
        return type?.Values[types.Place("code")] is "unit" or "weapon" or "material_item" or "gacha_ticket"
            ? (string)type.Values[types.Place("code")]! : null;
    }

    /// <param name="stage">0 for rows that belong to none, -1 for all rows.</param>
    private HashSet<long> Values(string name, string column, int stage)
    {
        if (known.TryGetValue((name, column, stage), out var values)) return values;
        var table = tables[name];
        var place = table.Place(column);
        // OfType drops nulls, so an empty cell never becomes an id that others can name.
        return known[(name, column, stage)] =
            [.. table.Rows.Where(row => stage < 0 || row.Stage == stage).Select(row => row.Values[place]).OfType<long>()];
    }

    private void Report(SourceTable table, SourceRow row, string column, string text) =>
        problems.Add(new(table.File, row.Line, column, text));
}
