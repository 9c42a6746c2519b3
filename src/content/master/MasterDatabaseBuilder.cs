/*
 * Turns a folder of authored tables into one SQLite file. Build loads the tables of the schema and
 * runs the checks in a fixed sequence, all of them adding to the same ContentProblems. Write is
 * reached only while that is still empty, and fills the file within a single transaction.
 */
using System.IO;
using Microsoft.Data.Sqlite;
using ONYR.Data.Master.Base;
using ONYR.Engine;

namespace ONYR.Content.Master;

/// <summary>Makes the master database from the folder of its tables, one comma-separated file each.</summary>
public static class MasterDatabaseBuilder
{
    /// <summary>Writes the database, or returns what does not fit and writes nothing.</summary>
    public static ContentProblems Build(string folder, string databaseFile)
    {
        var problems = new ContentProblems();
        var tables = MasterSchema.Tables.ToDictionary(schema => schema.Name, schema =>
            new SourceTable(schema, Path.Combine(folder, schema.Name + ".csv"), problems));
        // A file whose name is in no schema would otherwise be left out unnoticed.
        foreach (var file in SourceText.Files(folder, "*.csv"))
            if (!tables.ContainsKey(Path.GetFileNameWithoutExtension(file))) problems.Add(new(file, 1, "", "The schema has no such table"));
        // Each check starts only if nothing was found before it. OfferCheck, PromiseCheck and
        // StepCheck look rows up by id in dictionaries, which throw on an id that is missing or
        // stands there twice.
        if (problems.Count == 0) new KeyCheck(tables, problems).Run();
        if (problems.Count == 0) new GoodsCheck(tables, problems).Run();
        if (problems.Count == 0) new PromiseCheck(tables, problems).Run();
        if (problems.Count == 0) new OfferCheck(tables, problems).Run();
        if (problems.Count == 0) new StepCheck(tables, problems).Run();
        if (problems.Count == 0) Write(tables, databaseFile);
        return problems;
    }

    private static void Write(Dictionary<string, SourceTable> tables, string path)
    {
        File.Delete(path);
        // Without pooling the file is closed along with the connection instead of being held open
        // for reuse.
        using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        using var transaction = connection.BeginTransaction();
        // The values are boxed longs, so they must be unboxed as long before they can become int.
        var stages = tables["big_battle_stage"].Rows.Select(row => (int)(long)row.Values[0]!).ToList();
        foreach (var table in tables.Values)
        {
            // A schema can be both: rows of stage 0 then go to the plain name, and those of stage
            // 7 to the name with _000000007.
            if (table.Schema.IsCommon) Write(table, table.Schema.Name, 0);
            // Each stage has all its tables, if empty ones, so that none counts as damaged.
            if (table.Schema.IsOfStage)
                foreach (var stage in stages) Write(table, $"{table.Schema.Name}_{stage:D9}", stage);
        }
        // An exception before this point rolls back the tables as well as the rows, since SQLite
        // counts CREATE TABLE as part of the transaction.
        transaction.Commit();

        void Write(SourceTable table, string name, int stage)
        {
            // No primary key: the game reads the rows in the order in which they were written.
            var columns = string.Join(", ", table.Schema.Columns.Select(column => $"{column.Name} {Storage(column.Type)}"));
            Command($"CREATE TABLE {name} ({columns})").ExecuteNonQuery();
            using var insert = Command(
                $"INSERT INTO {name} VALUES ({string.Join(", ", table.Schema.Columns.Select(column => "$" + column.Name))})");
            // The parameters follow the schema's columns, as Values does, so one index serves both
            // when the command is filled anew for each row.
            foreach (var column in table.Schema.Columns) insert.Parameters.Add(new SqliteParameter("$" + column.Name, null));
            foreach (var row in table.Rows.Where(row => row.Stage == stage))
            {
                // A parameter whose value is a plain null counts as not set and throws; DBNull
                // writes NULL.
                for (var i = 0; i < row.Values.Length; i++) insert.Parameters[i].Value = row.Values[i] ?? DBNull.Value;
                insert.ExecuteNonQuery();
            }
        }

        // While a transaction is open, Microsoft.Data.Sqlite refuses a command that doesn't carry
        // it.
        SqliteCommand Command(string sql) => new(sql, connection, transaction);
    }

    /// <summary>
    /// This must agree with what SourceTable makes of each type: int, int?, long and bool are all
    /// held as long, hence INTEGER for the rest.
    /// </summary>
    private static string Storage(string type) => type switch
    {
        "string" or "time" => "TEXT",
        "float" or "double" => "REAL",
        _ => "INTEGER",
    };
}
