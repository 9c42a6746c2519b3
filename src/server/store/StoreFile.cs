using System.IO;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace ONYR.Server.Storage;

/// <summary>
/// The file of a store, and beside it a copy of its last good state, which takes its place when a failing disk has damaged it.
/// </summary>
internal static class StoreFile
{
    public static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>Puts the copy in the place of a file that is damaged or gone. Nobody may have the file open.</summary>
    public static void Mend(string file)
    {
        var copy = CopyOf(file);
        // Before anything was saved there is nothing to mend.
        if (IsWhole(file) || !HasContent(file) && !File.Exists(copy)) return;
        var hasCopy = IsWhole(copy);
        Log.Warning($"{file} is damaged or gone. What is left is kept as {file}.damaged. " + (hasCopy
            ? $"All is as it was at {File.GetLastWriteTime(copy):yyyy-MM-dd HH:mm}."
            : "All is lost, since there is no good copy."));
        // Beside the file there may be the rest of a change that a crash has broken off: SQLite would put it into the copy.
        foreach (var rest in (string[])["", "-journal", "-wal"])
            if (File.Exists(file + rest)) SafeFile.Replace(file + rest, file + ".damaged" + rest);
        if (hasCopy) SafeFile.Replace(copy, file);
    }

    /// <summary>Nobody may be changing the file. One that is damaged leaves the copy as it is.</summary>
    public static void RenewCopy(string file)
    {
        var (copy, made) = (CopyOf(file), CopyOf(file) + ".new");
        try
        {
            try
            {
                File.Copy(file, made, overwrite: true);
                if (!IsWhole(made)) throw new IOException("It is damaged.");
                SafeFile.Replace(made, copy);
            }
            // A half one would hold the disk's last space, which the file itself needs.
            finally { File.Delete(made); }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            Log.Warning($"{file} has no new copy: {e.Message}");
        }
    }

    private static string CopyOf(string file) => file + ".copy";

    private static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    private static bool IsWhole(string file)
    {
        // SQLite takes an empty file for a new database.
        if (!HasContent(file)) return false;
        try
        {
            using var connection = Open(file);
            // "PRAGMA quick_check" would miss a wrong key. Which tables a newer version has, only that one knows.
            return Ask("PRAGMA integrity_check(1)") is "ok"
                && (Ask("PRAGMA user_version") is > Store.Version || Ask("SELECT count(*) FROM record WHERE NOT json_valid(data)") is 0L);

            object? Ask(string sql)
            {
                using var command = new SqliteCommand(sql, connection);
                return command.ExecuteScalar();
            }
        }
        // The last one means that it has no such table.
        catch (SqliteException e) when (e.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB or SQLITE_ERROR) { return false; }
    }
}
