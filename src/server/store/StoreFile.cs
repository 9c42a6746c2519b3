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
    private const string Records = "SELECT kind, owner, id, data, json_valid(data) FROM record", InOrder = "ORDER BY kind, owner, id";

    public static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    public static void MakeTable(SqliteConnection connection)
    {
        Run(connection,
            "CREATE TABLE IF NOT EXISTS record (kind TEXT, owner INTEGER, id, data TEXT, PRIMARY KEY (kind, owner, id)) WITHOUT ROWID");
        Run(connection, "CREATE INDEX IF NOT EXISTS record_by_id ON record (kind, id)");
    }

    /// <summary>Copies a good file, and mends one that is damaged or gone. Nobody may have the file open.</summary>
    public static void Secure(string file)
    {
        Journal.Mend(file);
        if (!IsWhole(file))
        {
            // Before the first start there is nothing to mend.
            if (File.Exists(file) || File.Exists(CopyOf(file))) Mend(file);
        }
        // While a journal is left, as on a full disk, the file alone is an old one. The copy has the file's rights and time. Whether it is
        // older can't be asked, since the computer's clock may have been ahead.
        else if (Journal.IsEmpty(file) && File.GetLastWriteTimeUtc(CopyOf(file)) != File.GetLastWriteTimeUtc(file))
            RenewCopy(file, made => File.Copy(file, made, overwrite: true));
    }

    /// <summary>
    /// Copies a file that is being worked with. Only who works with it can do so: a synchronised folder may have put another in its place.
    /// </summary>
    public static void SecureOpen(string file, Action<string> copy) => RenewCopy(file, made =>
    {
        File.Delete(made);
        CloseToOthers(made);
        copy(made);
        // Its pages lie in another order, so that the journal must not be taken over into it when a player puts it in the file's place.
        using (var connection = Open(made)) Journal.Renumber(connection);
        if (!IsWhole(made)) throw new IOException("It is damaged.");
    });

    /// <summary>The players' keys lie in it. New journals get the file's own rights.</summary>
    public static void CloseToOthers(string file)
    {
        if (OperatingSystem.IsWindows()) return;
        File.Open(file, FileMode.OpenOrCreate).Dispose();
        // Whoever it belongs to decides, and not every disk knows rights.
        try { File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite); }
        catch (UnauthorizedAccessException) { }
    }

    private static void RenewCopy(string file, Action<string> make)
    {
        var made = CopyOf(file) + ".new";
        try
        {
            try
            {
                make(made);
                File.Move(made, CopyOf(file), overwrite: true);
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

    /// <summary>
    /// All records that can be read are taken over, and the last good copy fills the gaps. Records lie in the order of their keys: those
    /// that only the copy has were deleted, when they would lie before the first damage or behind the last one.
    /// </summary>
    private static void Mend(string file)
    {
        var hasCopy = IsWhole(CopyOf(file));
        Log.Warning($"{file} is damaged or gone. What is left is kept as {file}.damaged, and taken over where it can be read. " + (hasCopy
            ? $"The rest is as it was at {File.GetLastWriteTime(CopyOf(file)):yyyy-MM-dd HH:mm}."
            : "The rest is lost, since there is no good copy."));
        var mended = file + ".new";
        File.Delete(mended);
        if (hasCopy) File.Copy(CopyOf(file), mended);
        using (var from = Open(file))
        using (var into = Open(mended))
        {
            MakeTable(into);
            Run(into, "BEGIN");
            TakeOver("<=", InOrder);
            TakeOver(">=", "ORDER BY kind DESC, owner DESC, id DESC");
            // Between two damages, the next key that the copy has leads on.
            for (object[]? key = ["", 0L, 0L]; key is not null;)
            {
                var last = key;
                var readable = Rows(from, $"{Records} WHERE (kind, owner, id) >= ($0, $1, $2) {InOrder}", key[..3]);
                foreach (var row in readable.Where(IsSound)) Save(last = row);
                key = Rows(into, $"{Records} WHERE (kind, owner, id) > ($0, $1, $2) AND (kind, owner, id) > ($3, $4, $5) {InOrder} LIMIT 1",
                    [.. key[..3], .. last[..3]]).FirstOrDefault();
            }
            Run(into, "COMMIT");

            void TakeOver(string upTo, string order)
            {
                var rows = Rows(from, $"{Records} {order}").TakeWhile(IsSound).ToList();
                if (rows is not [.., var last]) return;
                foreach (var old in Rows(into, $"{Records} WHERE (kind, owner, id) {upTo} ($0, $1, $2)", last[..3]).ToList())
                    if (!IsInIndex(old)) Run(into, "DELETE FROM record WHERE (kind, owner, id) = ($0, $1, $2)", old[..3]);
                rows.ForEach(Save);
            }

            // A damage may also have taken a part of the key.
            bool IsSound(object[] row) => row[4] is 1L && !row.Contains(DBNull.Value);

            // What a lost page of the journal has moved is only missing in the table.
            bool IsInIndex(object[] row) =>
                Rows(from, "SELECT 1 FROM record INDEXED BY record_by_id WHERE (kind, owner, id) = ($0, $1, $2)", row[..3]).Any();

            void Save(object[] row) => Run(into, "INSERT OR REPLACE INTO record VALUES ($0, $1, $2, $3)", row[..4]);
        }
        // A journal would change whatever file lies beside it. The file itself is there at every moment, in case that this is the last.
        foreach (var part in (string[])["-wal", "-shm"])
            if (File.Exists(file + part)) File.Move(file + part, file + ".damaged" + part, overwrite: true);
        File.Replace(mended, file, file + ".damaged");
    }

    /// <summary>Those before the first that can't be read.</summary>
    private static IEnumerable<object[]> Rows(SqliteConnection connection, string sql, params object[] values)
    {
        using var command = Command(connection, sql, values);
        using var rows = Tried(command.ExecuteReader);
        while (rows is not null && Tried(rows.Read))
        {
            var row = new object[rows.FieldCount];
            rows.GetValues(row);
            yield return row;
        }
    }

    private static T? Tried<T>(Func<T> read)
    {
        try { return read(); }
        catch (SqliteException) { return default; }
    }

    private static void Run(SqliteConnection connection, string sql, params object[] values)
    {
        using var command = Command(connection, sql, values);
        command.ExecuteNonQuery();
    }

    private static SqliteCommand Command(SqliteConnection connection, string sql, object[] values)
    {
        var command = new SqliteCommand(sql, connection);
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + i, values[i]);
        return command;
    }

    private static bool IsWhole(string file)
    {
        // An empty file is a valid database.
        if (new FileInfo(file) is not { Exists: true, Length: > 0 }) return false;
        try
        {
            using var connection = Open(file);
            // The quick check misses a wrong key, and an older page in place of one that the journal has lost.
            // A file without any table has lost them with its journal.
            return Ask("PRAGMA integrity_check(1)") is "ok" && Ask("SELECT count(*) FROM sqlite_schema") is not 0L
                && Ask("SELECT count(*) FROM record WHERE NOT json_valid(data)") is 0L;

            object? Ask(string sql)
            {
                using var command = new SqliteCommand(sql, connection);
                return command.ExecuteScalar();
            }
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Damaged or NoDatabase) { return false; }
        catch (SqliteException e) when (e.SqliteErrorCode == NoSuchTable) { return true; }
    }
}
