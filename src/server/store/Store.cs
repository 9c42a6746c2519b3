using System.IO;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.Data.Sqlite;

namespace ONYR.Server.Storage;

/// <summary>
/// All that the server remembers: records of any type by owner and id, in one SQLite file. An owner is an account, a room, or 0 for the
/// server itself; an id is a number or a text. One request at a time works with it.
/// </summary>
public sealed class Store : IDisposable
{
    /// <summary>The version of the file's layout and records. A new file has 0.</summary>
    internal const long Version = 1;
    private const string FileName = "server.db";

    private static readonly JsonSerializerOptions lenient =
        new() { IncludeFields = true, IgnoreReadOnlyProperties = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Refuses members that the class doesn't have: they are what a player once owned.</summary>
    internal static readonly JsonSerializerOptions Json = new(lenient) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    private readonly string file;
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private readonly Dictionary<(string Kind, long Owner), object?> shared = [];
    private readonly HashSet<string> toldLosses = [];

    public Store(string folder)
    {
        // The players' keys lie in it.
        OwnersOnly.MakeFolder(folder);
        file = Path.Combine(folder, FileName);
        // Where another program reads it, as for a backup, SQLite would open it without the right to write.
        if (File.Exists(file)) FolderLock.Await(() => File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose());
        StoreFile.Mend(file);
        connection = StoreFile.Open(file);
        var version = (long)Command("PRAGMA user_version").ExecuteScalar()!;
        if (version > Version)
        {
            Dispose();
            throw new InvalidDataException(
                $"{file} was saved by a newer version of the game. Update the game to go on with it.");
        }
        // Between two changes the file alone holds all: it can be copied, put back and synchronised like any other. This also takes
        // in what an earlier version has left beside it, in a journal of another kind (WAL).
        Run("PRAGMA journal_mode = DELETE");
        // What a client was told has happened must survive a power cut.
        Run("PRAGMA synchronous = EXTRA");
        Run("CREATE TABLE IF NOT EXISTS record (kind TEXT, owner INTEGER, id, data TEXT, PRIMARY KEY (kind, owner, id)) WITHOUT ROWID");
        Run("CREATE INDEX IF NOT EXISTS record_by_id ON record (kind, id)");
        // Also the same number is written, which shows whether anything can be saved.
        Run($"PRAGMA user_version = {Version}");
        KeepCopy();
    }

    /// <summary>Grows with every change that a request makes; old records that are dropped don't count.</summary>
    public long Changes { get; private set; }

    public T? Find<T>(long owner, object? id = null) where T : class =>
        Read<T>("SELECT data FROM record WHERE kind = $0 AND owner = $1 AND id = $2", Kind<T>(), owner, id ?? 0L).FirstOrDefault();

    /// <summary>The owner's one record of the type, as the same object throughout a request, so that nobody saves a stale copy.</summary>
    public T? Shared<T>(long owner) where T : class
    {
        if (!shared.TryGetValue((Kind<T>(), owner), out var record) || record is null) shared[(Kind<T>(), owner)] = record = Find<T>(owner);
        return (T?)record;
    }

    /// <summary>In the order of their ids.</summary>
    public List<T> All<T>(long owner) where T : class =>
        Read<T>("SELECT data FROM record WHERE kind = $0 AND owner = $1 ORDER BY id", Kind<T>(), owner);

    /// <summary>Those with greater numbers than the given one.</summary>
    public List<T> After<T>(long owner, int id) where T : class =>
        Read<T>("SELECT data FROM record WHERE kind = $0 AND owner = $1 AND id > $2 ORDER BY id", Kind<T>(), owner, id);

    /// <summary>Anybody's records whose value of the member is below the given one.</summary>
    public List<T> Below<T>(string member, object value) where T : class =>
        Read<T>("SELECT data FROM record WHERE kind = $0 AND data ->> $1 < $2", Kind<T>(), NameOf<T>(member), value);

    /// <summary>Who has the record with this id, if anybody has.</summary>
    public long? OwnerOf<T>(object id) =>
        Command("SELECT owner FROM record WHERE kind = $0 AND id = $1", Kind<T>(), id).ExecuteScalar() as long?;

    /// <summary>The ids of the owner's records, for a type whose ids are texts.</summary>
    public List<string> IdsOf<T>(long owner)
    {
        var ids = new List<string>();
        using var rows = Command("SELECT id FROM record WHERE kind = $0 AND owner = $1 ORDER BY id", Kind<T>(), owner).ExecuteReader();
        while (rows.Read()) ids.Add(rows.GetString(0));
        return ids;
    }

    /// <summary>All who have a record with this id.</summary>
    public List<long> OwnersOf<T>(object id)
    {
        var owners = new List<long>();
        using var rows = Command("SELECT owner FROM record WHERE kind = $0 AND id = $1 ORDER BY owner", Kind<T>(), id).ExecuteReader();
        while (rows.Read()) owners.Add(rows.GetInt64(0));
        return owners;
    }

    /// <summary>
    /// All who have such a record with some text in the member <paramref name="having"/>, the greatest value of the other member first.
    /// </summary>
    public List<long> OwnersByLast<T>(string member, string having)
    {
        var owners = new List<long>();
        using var rows = Command("SELECT owner FROM record WHERE kind = $0 AND id = 0 AND data ->> $1 != '' ORDER BY data ->> $2 DESC",
            Kind<T>(), NameOf<T>(having), NameOf<T>(member)).ExecuteReader();
        while (rows.Read()) owners.Add(rows.GetInt64(0));
        return owners;
    }

    public void Save<T>(T record, long owner, object? id = null) where T : class
    {
        Run("INSERT INTO record VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET data = $3", Kind<T>(), owner, id ?? 0L,
            JsonSerializer.Serialize(record, Json));
        if (id is null && shared.ContainsKey((Kind<T>(), owner))) shared[(Kind<T>(), owner)] = record;
        Changes++;
    }

    public void Delete<T>(long owner, object? id = null)
    {
        Run("DELETE FROM record WHERE kind = $0 AND owner = $1 AND id = $2", Kind<T>(), owner, id ?? 0L);
        if (id is null) shared.Remove((Kind<T>(), owner));
        Changes++;
    }

    /// <summary>Drops the owner's records whose value of the member is below the given one.</summary>
    public void DeleteBelow<T>(long owner, string member, object value) =>
        Run("DELETE FROM record WHERE kind = $0 AND owner = $1 AND data ->> $2 < $3", Kind<T>(), owner, NameOf<T>(member), value);

    /// <summary>Drops the owner's records but for so many with the greatest values of the member.</summary>
    public void DeleteAllButLast<T>(long owner, string member, int count) =>
        Run("""
            DELETE FROM record WHERE kind = $0 AND owner = $1 AND id IN
                (SELECT id FROM record WHERE kind = $0 AND owner = $1 ORDER BY data ->> $2 DESC LIMIT -1 OFFSET $3)
            """, Kind<T>(), owner, NameOf<T>(member), count);

    /// <summary>Drops the owner's records but for so many with the greatest numbers.</summary>
    public void DeleteAllButLast<T>(long owner, int count) =>
        Run("""
            DELETE FROM record WHERE kind = $0 AND owner = $1 AND id IN
                (SELECT id FROM record WHERE kind = $0 AND owner = $1 ORDER BY id DESC LIMIT -1 OFFSET $2)
            """, Kind<T>(), owner, count);

    /// <summary>Drops all that the owner has, but for records of two types.</summary>
    public void DeleteAllBut<T1, T2>(long owner)
    {
        Run("DELETE FROM record WHERE owner = $0 AND kind NOT IN ($1, $2)", owner, Kind<T1>(), Kind<T2>());
        shared.Clear();
        Changes++;
    }

    /// <summary>All changes of the work last, or none of them when it throws.</summary>
    public T Together<T>(Func<T> work)
    {
        Run("BEGIN");
        try
        {
            var result = work();
            Run("COMMIT");
            return result;
        }
        catch
        {
            // A full disk has ended the transaction by itself.
            try { Run("ROLLBACK"); }
            catch (SqliteException) { }
            throw;
        }
        finally { shared.Clear(); }
    }

    /// <summary>Renews the copy that replaces a damaged file.</summary>
    public void KeepCopy() => StoreFile.RenewCopy(file);

    public void Dispose()
    {
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
        KeepCopy();
    }

    private static string Kind<T>() => StoredKinds.Of<T>();

    private List<T> Read<T>(string sql, params object[] values) where T : class
    {
        var found = new List<T>();
        using var rows = Command(sql, values).ExecuteReader();
        while (rows.Read()) found.Add(Parse<T>(rows.GetString(0)));
        return found;
    }

    private T Parse<T>(string data)
    {
        try { return JsonSerializer.Deserialize<T>(data, Json)!; }
        catch (JsonException e)
        {
            var record = JsonSerializer.Deserialize<T>(data, lenient)!;
            if (toldLosses.Add(e.Message)) Log.Error($"Something that \"{Kind<T>()}\" records hold is lost. {e.Message}");
            return record;
        }
    }

    /// <summary>A member's name in the records, which outlives a new name in the code.</summary>
    private static string NameOf<T>(string member) =>
        typeof(T).GetMember(member)[0].GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? member;

    private void Run(string sql, params object[] values) => Command(sql, values).ExecuteNonQuery();

    private SqliteCommand Command(string sql, params object[] values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            commands[sql] = command = new SqliteCommand(sql, connection);
            for (var i = 0; i < values.Length; i++) command.Parameters.Add(new SqliteParameter("$" + i, null));
        }
        for (var i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i];
        return command;
    }
}
