using Microsoft.Data.Sqlite;
using File = System.IO.File;

namespace ONYR.Data.Master.Base;

/// <summary>The master database: a working copy of the shipped file, opened for reading.</summary>
public sealed class MasterDatabase : IDisposable
{
    private readonly byte[] shipped;
    private readonly string path;
    private SqliteConnection connection;

    public MasterDatabase(byte[] shipped, string path)
    {
        // SQLite itself would only notice it at each table.
        if (!shipped.AsSpan().StartsWith("SQLite format 3\0"u8))
            throw new System.IO.InvalidDataException("The master database is damaged.");
        this.shipped = shipped;
        this.path = path;
        connection = Open();
    }

    /// <summary>Writes the shipped file over the working copy and opens it again.</summary>
    public void Reset()
    {
        connection.Dispose();
        File.Delete(path);
        connection = Open();
    }

    /// <summary>All rows of a table, in the order in which the file holds them.</summary>
    public List<T> Read<T>(string table) where T : IMasterRow, new()
    {
        var name = $"\"{table.Replace("\"", "\"\"")}\"";
        using var command = new SqliteCommand($"SELECT * FROM {name}", connection);
        using var reader = command.ExecuteReader();
        var cells = MasterCells.Of<T>(reader);
        var rows = new List<T>();
        while (reader.Read())
        {
            var row = new T();
            row.Read(cells);
            rows.Add(row);
        }
        return rows;
    }

    public void Dispose() => connection.Dispose();

    private SqliteConnection Open()
    {
        // Whoever brings new content has deleted the old copy.
        if (!File.Exists(path)) File.WriteAllBytes(path, shipped);
        // A pooled connection would hold the file open after it was closed.
        var opened = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false }.ToString());
        opened.Open();
        return opened;
    }
}
