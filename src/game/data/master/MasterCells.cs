using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace ONYR.Data.Master;

/// <summary>A row type of the master database. The code behind it is made from the schema file.</summary>
public interface IMasterRow
{
    /// <summary>The columns in the order in which Read asks for them.</summary>
    static abstract string[] Columns { get; }

    void Read(MasterCells cells);
}

/// <inheritdoc/>
public interface IMasterRow<TKey> : IMasterRow
{
    TKey Key { get; }
}

/// <summary>
/// The cells of the current row of a query, by their place in the row type. Columns that the query
/// lacks, and empty cells, read as 0, false or no text. SQLite itself gives them so: asking it directly saves the reader's checks.
/// </summary>
public readonly struct MasterCells(sqlite3_stmt statement, int[] places)
{
    /// <summary>Finds each column's place in the query; letter case counts.</summary>
    public static MasterCells Of<T>(SqliteDataReader reader) where T : IMasterRow
    {
        var found = new string[reader.FieldCount];
        for (var i = 0; i < found.Length; i++) found[i] = reader.GetName(i);
        return new(reader.Handle!, Array.ConvertAll(T.Columns, name => Array.IndexOf(found, name)));
    }

    public int Int(int column) => (int)Long(column);
    public int? OptionalInt(int column) =>
        Has(column) && raw.sqlite3_column_type(statement, places[column]) != raw.SQLITE_NULL ? Int(column) : null;
    public long Long(int column) => Has(column) ? raw.sqlite3_column_int64(statement, places[column]) : 0;
    public bool Bool(int column) => Long(column) == 1;
    public float Float(int column) => (float)Double(column);
    public double Double(int column) => Has(column) ? raw.sqlite3_column_double(statement, places[column]) : 0;
    public string Text(int column) => Has(column) ? raw.sqlite3_column_text(statement, places[column]).utf8_to_string() ?? "" : "";

    private bool Has(int column) => places[column] >= 0;
}
