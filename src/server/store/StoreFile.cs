using System.IO;
using Microsoft.Data.Sqlite;

namespace ONYR.Server.Storage;

/// <summary>
/// The file of a store, and beside it a copy of its last good state: what a failing disk does to the one must not cost players their
/// accounts.
/// </summary>
internal static class StoreFile
{
    private const int Damaged = 11, NoDatabase = 26, NoSuchTable = 1;

    public static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>
    /// Copies a good file, and puts the copy in the place of a damaged one, which is kept aside. Nobody may have the file open.
    /// </summary>
    public static void Secure(string file)
    {
        var copy = file + ".copy";
        try
        {
            if (File.Exists(file))
            {
                if (IsWhole(file))
                {
                    if (File.GetLastWriteTimeUtc(copy) < File.GetLastWriteTimeUtc(file)) Copy(file, copy);
                    return;
                }
                Log.Warning($"{file} is damaged. It is kept as {file}.damaged, and the last good copy takes its place.");
                foreach (var part in (string[])["", "-wal", "-shm"])
                    if (File.Exists(file + part)) File.Move(file + part, file + ".damaged" + part, overwrite: true);
            }
            if (File.Exists(copy) && IsWhole(copy)) Copy(copy, file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} has no new copy: {e.Message}");
        }
    }

    /// <summary>The copy has the rights of the file.</summary>
    private static void Copy(string from, string to)
    {
        File.Copy(from, to + ".new", overwrite: true);
        File.Move(to + ".new", to, overwrite: true);
    }

    private static bool IsWhole(string file)
    {
        // An empty file is a valid database.
        if (new FileInfo(file).Length == 0) return false;
        try
        {
            using var connection = Open(file);
            using var check = new SqliteCommand("PRAGMA quick_check(1)", connection);
            if (check.ExecuteScalar() is not "ok") return false;
            using var count = new SqliteCommand("SELECT count(*) FROM record WHERE NOT json_valid(data)", connection);
            return count.ExecuteScalar() is 0L;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Damaged or NoDatabase) { return false; }
        catch (SqliteException e) when (e.SqliteErrorCode == NoSuchTable) { return true; }
    }
}
