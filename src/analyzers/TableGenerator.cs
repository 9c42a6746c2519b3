/*
 * Turns the schema file into three C# sources: row classes, the properties that hold the loaded
 * tables, and the lists that describe them. Generate has TableSchema.Parse read the file, then
 * passes the same tables to Rows, Stores and Lists. Each of these yields lines of code, which the
 * local Add joins into a source. The three must agree on names, since the lists refer to the row
 * types and assign to the stores, so all names come from the Table objects.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace ONYR.Analyzers;

/// <summary>Makes the row types, stores and table list of the master database from the schema file "tables.schema".</summary>
[Generator(LanguageNames.CSharp)]
public sealed class TableGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor rule = new(
        "ONYR002", "Line of a table schema", "{0}", "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(context.AdditionalTextsProvider.Where(file => file.Path.EndsWith("tables.schema")), Generate);

    private static void Generate(SourceProductionContext context, AdditionalText file)
    {
        var text = file.GetText(context.CancellationToken)!;
        // Parse counts lines from 0, as text.Lines and LinePosition do, so its number is used
        // unchanged. A bad line becomes an error at its first character, and the sources are still
        // made from the lines that could be read.
        var tables = TableSchema.Parse(text.ToString(), (line, message) =>
            context.ReportDiagnostic(Diagnostic.Create(rule,
                Location.Create(file.Path, text.Lines[line].Span, new LinePositionSpan(new(line, 0), new(line, 1))), message)));
        Add("MasterRows", Rows(tables));
        Add("MasterStores", Stores(tables));
        Add("MasterTables", Lists(tables));

        // The lines come from iterators, so Rows, Stores and Lists do their work only while this
        // loop runs.
        void Add(string name, IEnumerable<string> lines)
        {
            var code = new StringBuilder("#nullable enable\n#pragma warning disable\n");
            foreach (var line in lines) code.Append(line).Append('\n');
            context.AddSource(name + ".g.cs", SourceText.From(code.ToString(), Encoding.UTF8));
        }
    }

    private static IEnumerable<string> Rows(List<Table> tables)
    {
        yield return "namespace ONYR.Data.Master;";
        // Holds names of row types, not of tables, since a parent is written into the code as a
        // base class. A row type that is no one's parent is sealed.
        var parents = new HashSet<string?>(tables.Select(table => table.Parent));
        foreach (var table in tables)
        {
            // The parent stands first because C# wants the base class before the interfaces. An
            // unused table gets no interface and, further down, no code for reading.
            string[] bases = [.. table.Parent is null ? [] : new[] { table.Parent }, .. table.IsUnused
                ? [] : new[] { $"IMasterRow<{table.Key}>" }];
            if (table.Comment.Length > 0) yield return Summary("", table.Comment);
            var ancestry = (bases.Length > 0 ? " : " : "") + string.Join(", ", bases);
            yield return $"public {(parents.Contains(table.Row) ? "" : "sealed ")}partial class {table.Row}{ancestry}";
            yield return "{";
            foreach (var column in table.Columns)
            {
                if (column.Comment.Length > 0) yield return Summary("    ", column.Comment);
                // Fields of their own: loading fills them without setters, seven hundred of which the first start would have to compile.
                yield return $"    public {column.Property} {column.Name} {{ get => _{column.Name}; set => _{column.Name} = value; }}";
                yield return $"    private {column.Property} _{column.Name}{(column.Property == "string" ? " = \"\"" : "")};";
            }
            if (!table.IsUnused)
            {
                // The position in this list is the index that the generated Read passes to its
                // cells, so both must run through the columns in the same order.
                var names = string.Join(", ", table.Columns.Select(column => $"\"{column.Name}\""));
                yield return $"    static string[] IMasterRow.Columns => [{names}];";
                yield return $"    {table.Key} IMasterRow<{table.Key}>.Key => {table.Columns[0].Name};";
                yield return "    void IMasterRow.Read(MasterCells cells)";
                yield return "    {";
                for (var i = 0; i < table.Columns.Count; i++)
                    yield return $"        _{table.Columns[i].Name} = cells.{table.Columns[i].Reader}({i});";
                yield return "    }";
            }
            yield return "}";
        }
    }

    /// <summary>
    /// Gives each table outside the server kind a typed property over one slot of the shared Stores
    /// array. Unused tables take a slot as well, but theirs is nullable.
    /// </summary>
    private static IEnumerable<string> Stores(List<Table> tables)
    {
        yield return "using ONYR.Data.Master;";
        yield return "namespace ONYR.Data.Master.Base;";
        yield return "public static partial class MasterData";
        yield return "{";
        var slot = 0;
        foreach (var table in tables.Where(table => !table.IsOfServer))
        {
            // Tables of a stage are absent until one is loaded; the others are read after start-up only.
            var absent = table.IsUnused || table.IsOfStage;
            yield return $"    public static {table.List}{(absent ? "?" : "")} {table.Store}";
            yield return "    {";
            // The getter's line must come before the setter's, which moves on to the next slot.
            // The first table thus reads and writes Stores[0], the second Stores[1].
            yield return $"        get => ({table.List}{(absent ? "?" : "")})Stores[{slot}]{(absent ? "" : "!")};";
            yield return $"        set => Stores[{slot++}] = value;";
            yield return "    }";
        }
        // Correct only after the loop, when the slot number has become the count: three stores use
        // slots 0 to 2 and leave 3 here.
        yield return $"    private const int storeCount = {slot};";
        yield return "}";
    }

    private static IEnumerable<string> Lists(List<Table> tables)
    {
        yield return "namespace ONYR.Data.Master.Base;";
        yield return "public static partial class MasterTables";
        yield return "{";
        // A table without a kind goes to AtStart and a "stage" table to OfStage. One without a
        // kind but with "also-by-stage" is in both lists, and both entries fill the same store.
        foreach (var (name, listed) in new[] { ("AtStart", tables.Where(table => table.IsAtStart)),
            ("OfStage", tables.Where(table => table.IsOfStage)) })
        {
            yield return $"    public static IReadOnlyList<MasterTable> {name} {{ get; }} =";
            yield return "    [";
            foreach (var table in listed)
                yield return $"        new MasterTable<{table.Key}, {table.Row}>(\"{table.Name}\", MasterAPIClient.{table.Fallback}, "
                    + $"rows => MasterData.{table.Store} = rows!),";
            yield return "    ];";
        }
        yield return "}";
        yield return "public static partial class MasterSchema";
        yield return "{";
        yield return "    public static IReadOnlyList<MasterTableSchema> Tables { get; } =";
        yield return "    [";
        // A table may fill two stores.
        foreach (var table in tables.Where(table => !table.IsUnused).GroupBy(table => table.Name).Select(group => group.First()))
        {
            // Server tables count as common here although AtStart leaves them out. A "stage" table
            // gives false and true, one without a kind but with "also-by-stage" true and true.
            var (isCommon, isOfStage) = (table.IsAtStart || table.IsOfServer ? "true" : "false", table.IsOfStage ? "true" : "false");
            var ascending = string.Join(", ", table.Ascending.Select(name => $"\"{name}\""));
            yield return $"        new(\"{table.Name}\", {isCommon}, {isOfStage}, [{ascending}],";
            yield return "        [";
            foreach (var column in table.Columns)
            {
                // The schema's own type is written, so "time" stays "time" here, while the row
                // class has a string for it.
                var target = column.Target is null ? "null" : $"\"{column.Target}\"";
                yield return $"            new(\"{column.Name}\", \"{column.Type}\", {target}),";
            }
            yield return "        ]),";
        }
        yield return "    ];";
        yield return "}";
    }

    /// <summary>
    /// The ampersand must be replaced first, or the one in "&amp;lt;" would be escaped again.
    /// </summary>
    private static string Summary(string indent, string comment) =>
        $"{indent}/// <summary>{comment.Replace("&", "&amp;").Replace("<", "&lt;")}</summary>";
}
