/*
 * Parses the table schema into Table and Column objects, from which the generator takes its names
 * and types. Parse goes line by line: a line that starts at the margin begins a table, and an
 * indented one belongs to the table begun last. Read decides whether such a line is an option or a
 * column. Options replace defaults that the Table derived from its name. Lines that fit nothing
 * are reported and skipped.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace ONYR.Analyzers;

/// <summary>One column of a table: its type and the rows that its values point to.</summary>
internal sealed class Column(string name, string type, string? target, string comment)
{
    public string Name => name;
    public string Type => type;
    public string? Target => target;
    public string Comment => comment;

    /// <summary>
    /// A time is kept as a string in the row class. The other types in the schema are C# types
    /// already.
    /// </summary>
    public string Property => type switch { "time" or "string" => "string", _ => type };

    /// <summary>
    /// Names the method by which generated code reads a cell. "string" and "time" take the last
    /// case, as would a type newly added to the known types but not here.
    /// </summary>
    public string Reader => type switch
    {
        "int" => "Int",
        "int?" => "OptionalInt",
        "long" => "Long",
        "bool" => "Bool",
        "float" => "Float",
        "double" => "Double",
        _ => "Text",
    };
}

/// <summary>One table of the schema file.</summary>
internal sealed class Table(string name, string kind, string? parent)
{
    public string Name => name;
    public string? Parent => parent;
    /// <summary>
    /// True as well for a table of another kind with "also-by-stage", so this and IsAtStart can
    /// both hold.
    /// </summary>
    public bool IsOfStage => kind == "stage" || IsAlsoOfStage;
    public bool IsAtStart => kind == "";
    public bool IsOfServer => kind == "server";
    public bool IsUnused => kind == "unused";
    public string Row { get; set; } = $"Master{Pascal(name)}Data";
    public string Store { get; set; } = Pascal(name);
    public string Fallback { get; set; } = "ProvideIntDummyId";
    public bool IsPlain { get; set; }
    public bool IsAlsoOfStage { get; set; }
    public string[] Ascending { get; set; } = [];
    public string Comment { get; set; } = "";
    public List<Column> Columns { get; } = [];

    /// <summary>
    /// The first column is the key, so a table needs at least one column before this or List is
    /// read.
    /// </summary>
    public string Key => Columns[0].Type;
    public string List => $"{(IsPlain ? "OrderedDictionary" : "MasterDataList")}<{Key}, {Row}>";

    /// <summary>
    /// "skill_level" becomes "SkillLevel", which makes the row type "MasterSkillLevelData". No part
    /// between underscores may be empty, since its first letter is read.
    /// </summary>
    private static string Pascal(string name) =>
        string.Concat(name.Split('_').Select(word => char.ToUpperInvariant(word[0]) + word.Substring(1)));
}

/// <summary>Reads the schema file, whose own head explains its form.</summary>
internal static class TableSchema
{
    private static readonly HashSet<string> types = ["int", "int?", "long", "bool", "float", "double", "string", "time"];

    public static List<Table> Parse(string text, Action<int, string> report)
    {
        var tables = new List<Table>();
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            // The first "#" starts the comment wherever it stands, so no name can contain one.
            // TrimEnd also removes the carriage return that splitting at "\n" leaves behind.
            var hash = lines[i].IndexOf('#');
            var comment = hash < 0 ? "" : lines[i].Substring(hash + 1).Trim();
            var line = (hash < 0 ? lines[i] : lines[i].Substring(0, hash)).TrimEnd();
            if (line.Length == 0) continue;
            var words = line.Split([' '], StringSplitOptions.RemoveEmptyEntries);
            if (!char.IsWhiteSpace(line[0]))
            {
                // At most one word, the kind, may precede "table". In "stage table a : B" it is at
                // 1, and the five words make the last one the parent; "table a" has none.
                var at = Array.IndexOf(words, "table");
                if (at is < 0 or > 1 || words.Length < at + 2) report(i, $"'{line}' begins no table");
                else tables.Add(new Table(words[at + 1], at == 0 ? "" : words[0], words.Length == at + 4
                    ? words[at + 3] : null)
                { Comment = comment });
            }
            else if (tables.Count == 0 || !Read(tables[tables.Count - 1], words, comment))
                report(i, $"'{line.Trim()}' is neither an option nor a column with a known type");
        }
        return tables;
    }

    private static bool Read(Table table, string[] words, string comment)
    {
        // Options count only before the first column. After it, a word such as "row" or "plain" is
        // an ordinary column name.
        if (table.Columns.Count == 0)
            switch (words[0])
            {
                case "row": table.Row = words[1]; return true;
                case "store": table.Store = words[1]; return true;
                case "fallback": table.Fallback = words[1]; return true;
                case "plain": table.IsPlain = true; return true;
                case "also-by-stage": table.IsAlsoOfStage = true; return true;
                case "ascending": table.Ascending = [.. words.Skip(1)]; return true;
            }
        // A column is "name type" or "name type -> target", so two or four words; three words, or
        // an unknown type, are refused.
        if (words.Length < 2 || !types.Contains(words[1]) || (words.Length > 2 && (words.Length != 4 || words[2] != "->"))) return false;
        table.Columns.Add(new Column(words[0], words[1], words.Length == 4 ? words[3] : null, comment));
        return true;
    }
}
