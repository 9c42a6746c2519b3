using System.IO;
using ONYR.Content.Master;

namespace ONYR.Content.Art;

/// <summary>A row of a master table as the pictures see it: columns by name.</summary>
public sealed class MasterRow(IReadOnlyDictionary<string, int> columns, string[] cells)
{
    public string Text(string column) => cells[columns[column]];

    public int Number(string column) => int.Parse(Text(column));

    public static IReadOnlyList<MasterRow> Table(string folder, string name)
    {
        var lines = CsvFile.Read(Path.Combine(folder, name + ".csv")).ToList();
        var columns = lines[0].Cells.Select((column, place) => (column, place)).ToDictionary(c => c.column, c => c.place);
        return [.. lines.Skip(1).Select(line => new MasterRow(columns, line.Cells))];
    }
}
