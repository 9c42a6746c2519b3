using ONYR.Engine;

namespace ONYR.Content.Master;

/// <summary>The base of checks that compare tables with each other.</summary>
public abstract class TableCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems)
{
    public abstract void Run();

    private protected SourceTable Table(string name) => tables[name];
    private protected IEnumerable<Row> Rows(string table) => tables[table].Rows.Select(row => new Row(tables[table], row));

    private protected void Report(Row row, string column, string text) =>
        problems.Add(new(row.Table.File, row.Source.Line, column, text));

    /// <summary>Reads a row's numbers, and anything as text, by the names of their columns.</summary>
    private protected readonly record struct Row(SourceTable Table, SourceRow Source)
    {
        public long this[string column] => Source.Values[Table.Place(column)] as long? ?? 0;
        public string Text(string column) => $"{Source.Values[Table.Place(column)]}";
    }
}
