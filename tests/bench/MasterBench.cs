/*
 * Times the client's load of the master tables against a plain SQLite reader over the same bytes.
 * The package is read once, and FetchDatabase is set to hand over its bytes from memory, so no
 * download is measured. The first load is timed before the comparison, whose own rounds would
 * otherwise have run the code in.
 */
using System;
using System.IO;
using System.Linq;
using Microsoft.Data.Sqlite;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Testing;

namespace ONYR.Bench;

/// <summary>The load of all master tables at start-up, beside a reader that looks at the same cells and keeps nothing.</summary>
internal static class MasterBench
{
    public static void Run(Bench bench)
    {
        using var world = new World();
        using var entered = world.Enter();
        var packages = Repository.Path("artifacts/content/served/AssetBundle/StandAlone/default");
        var shipped = Package.Open(Directory.GetFiles(packages, "master_*").Single())!.Load<TextAsset>(
            ServerContext.MASTER_ASSET_NAME)!.Bytes;
        // Hands the bytes over at once and returns an empty enumerator, so the routine has nothing
        // to wait for.
        ServerContext.FetchDatabase = received =>
        {
            received(new TextAsset(shipped));
            return Array.Empty<object>().GetEnumerator();
        };
        var context = new SceneObject("Server").AddComponent<ServerContext>();
        bench.First("Master tables, first load", 300, Load);
        bench.Compare("Master tables", 1.5, Load, () => ReadBare(shipped), rounds: 40);

        void Load()
        {
            var load = context.StartRoutine(context.SetupDatabase());
            while (load.IsRunning) world.Frame(Clock.Step);
            // A failed routine only keeps its error, and would otherwise count as a quick load.
            if (load.Error is { } error) throw error;
        }
    }

    private static void ReadBare(byte[] shipped)
    {
        var copy = Path.Combine(Folders.Current.Cache, "bare");
        File.Delete(copy);
        File.WriteAllBytes(copy, shipped);
        // Without pooling the file is closed with the connection, so that the next round can
        // replace it.
        using var connection = new SqliteConnection($"Data Source={copy};Mode=ReadOnly;Pooling=False");
        connection.Open();
        foreach (var table in MasterSchema.Tables.Where(table => table.IsCommon))
        {
            using var command = new SqliteCommand($"SELECT * FROM {table.Name}", connection);
            using var reader = command.ExecuteReader();
            while (reader.Read())
                for (var i = 0; i < table.Columns.Length; i++)
                    switch (table.Columns[i].Type)
                    {
                        case "string" or "time": reader.GetString(i); break;
                        case "float" or "double": reader.GetDouble(i); break;
                        // Only a null ends here; an "int?" with a value goes on to GetInt64. The
                        // columns must stand in the schema's order, as cells are read by position.
                        case "int?" when reader.IsDBNull(i): break;
                        default: reader.GetInt64(i); break;
                    }
        }
    }
}
