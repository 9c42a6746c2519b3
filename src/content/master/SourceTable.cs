/*
 * Reads one CSV file into rows whose values stand in the order of the schema, whatever the order
 * of the file's columns. The constructor does all the work: it compares the header with the
 * schema, finds the place of each column, and converts the cells through TryConvert. Mistakes go
 * to the problems passed in and reading goes on, so one run can show many of them. Rows are
 * therefore fit for use only if no problem was added.
 */
using System.Globalization;
using System.IO;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;

namespace ONYR.Content.Master;

/// <summary>A row of a table: where it stands, the stage it belongs to (0 for none) and its values in the order of the schema.</summary>
public sealed record SourceRow(int Line, int Stage, object?[] Values);

/// <summary>An authored table, read and typed by its schema. Tables of stages begin with a column "stage".</summary>
public sealed class SourceTable
{
    public const string StageColumn = "stage";

    public SourceTable(MasterTableSchema schema, string path, ContentProblems problems)
    {
        Schema = schema;
        File = path;
        if (!System.IO.File.Exists(path))
        {
            problems.Add(new(path, 1, "", "The table is missing"));
            return;
        }
        using var lines = CsvFile.Read(path).GetEnumerator();
        // An empty file has a header without cells, so each column of the schema is reported as
        // missing.
        var header = lines.MoveNext() ? lines.Current.Cells : [];
        var names = schema.Columns.Select(column => column.Name).ToList();
        if (schema.IsOfStage) names.Insert(0, StageColumn);
        foreach (var name in names.Except(header)) problems.Add(new(path, 1, name, "The column is missing"));
        foreach (var name in header.Except(names)) problems.Add(new(path, 1, name, "The schema has no such column"));
        // Except compares sets and doesn't see a repeated name, so repeats need a check of their
        // own.
        foreach (var name in header.GroupBy(name => name).Where(same => same.Count() > 1))
            problems.Add(new(path, 1, name.Key, "The column stands there twice"));

        // Entry i tells where the schema's column i stands in the file, or is -1 if it is missing;
        // such values stay null.
        var places = schema.Columns.Select(column => Array.IndexOf(header, column.Name)).ToArray();
        var stage = schema.IsOfStage ? Array.IndexOf(header, StageColumn) : -1;
        while (lines.MoveNext())
        {
            var (line, cells) = lines.Current;
            // A row of another length is left out, since its cells can't be matched to columns and
            // an index could run past its end.
            if (cells.Length != header.Length)
            {
                problems.Add(new(path, line, "", $"{cells.Length} cells, but {header.Length} columns"));
                continue;
            }
            var values = new object?[places.Length];
            for (var i = 0; i < places.Length; i++)
                if (places[i] >= 0 && !TryConvert(cells[places[i]], schema.Columns[i].Type, out values[i]))
                    problems.Add(new(path, line, schema.Columns[i].Name, $"'{cells[places[i]]}' is no {schema.Columns[i].Type}"));
            // A stage that is no number becomes 0, which KeyCheck accepts only for a common
            // schema. A row with a bad cell is still added.
            Rows.Add(new(line, stage >= 0 && int.TryParse(cells[stage], out var id) ? id : 0, values));
        }
    }

    public MasterTableSchema Schema { get; }
    public string File { get; }
    public List<SourceRow> Rows { get; } = [];

    /// <summary>
    /// Gives -1 for an unknown column, which KeyCheck uses to ask whether a column exists.
    /// </summary>
    public int Place(string column) => Array.FindIndex(Schema.Columns, one => one.Name == column);

    private static bool TryConvert(string cell, string type, out object? value)
    {
        value = null;
        switch (type)
        {
            case "string": value = cell; return true;
            case "time": value = cell; return TableTime.CanRead(cell);
            // Must come before the general case for "int?", which would refuse an empty cell. The
            // null is later written as NULL.
            case "int?" when cell.Length == 0: return true;
            case "bool": value = cell == "1" ? 1L : 0L; return cell is "0" or "1";
            case "int" or "int?":
                {
                    // Parsed as int to refuse what exceeds its range, then held as long, so that
                    // ids from int and long columns can be equal. Spaces and thousands separators
                    // are refused.
                    var fits = int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number);
                    value = (long)number;
                    return fits;
                }
            case "long":
                {
                    var fits = long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number);
                    value = number;
                    return fits;
                }
            // Takes the remaining types, such as float and double, always with a point for
            // decimals, whatever the culture of the machine.
            default:
                {
                    var fits = double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
                    value = number;
                    return fits;
                }
        }
    }
}
