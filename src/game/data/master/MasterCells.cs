using Microsoft.Data.Sqlite;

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
/// lacks, and empty cells, read as 0, false or no text.
/// </summary>
public readonly struct MasterCells(SqliteDataReader reader, int[] places)
{
    /// <summary>Finds each column's place in the query; letter case counts.</summary>
    public static MasterCells Of<T>(SqliteDataReader reader) where T : IMasterRow
    {
        var found = new string[reader.FieldCount];
        for (var i = 0; i < found.Length; i++) found[i] = reader.GetName(i);
        return new(reader, Array.ConvertAll(T.Columns, name => Array.IndexOf(found, name)));
    }

    private bool Has(int column) => places[column] >= 0 && !reader.IsDBNull(places[column]);

    public int Int(int column) => Has(column) ? reader.GetInt32(places[column]) : 0;
    public int? OptionalInt(int column) => Has(column) ? reader.GetInt32(places[column]) : null;
    public long Long(int column) => Has(column) ? reader.GetInt64(places[column]) : 0;
    public bool Bool(int column) => Has(column) && reader.GetInt64(places[column]) == 1;
    public float Float(int column) => (float)Double(column);
    public double Double(int column) => Has(column) ? reader.GetDouble(places[column]) : 0;
    public string Text(int column) => Has(column) ? reader.GetString(places[column]) : "";
}
