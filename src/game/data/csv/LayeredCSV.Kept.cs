using System.Reflection;
using ONYR.Data.Csv;

namespace LayeredCSVIO;

/// <summary>
/// Writes a tree of records as indented lines, one for each public field, and reads it back. A line begins with as many
/// empty cells as its field lies deep. There is no quoting.
/// </summary>
public static partial class LayeredCSV
{
    public const string COL_DELIMITER = ",";
    public const string ROW_DELIMITER = "\n";

    /// <summary>Between a folder and the name of a file.</summary>
    public const string PATH_SPACE = "/";

    /// <summary>How deep the fields of the next object are written, for those who put it below lines of their own.</summary>
    [PerWorld] private static partial int TabCount { get; set; }

    /// <summary>The empty cells with which their lines begin.</summary>
    [PerWorld] private static partial string TabString { get; set; }

    /// <summary>The text that was read last.</summary>
    [PerWorld] private static partial Decoder? LastRead { get; set; }

    /// <summary>Colours and the like may hide theirs.</summary>
    private static FieldInfo[] FieldsOf(Type type) => RecordText.Fields(type, withHidden: IsExtraType(type));

    private static Type ElementType(Type collection) => collection.GetElementType() ?? collection.GetGenericArguments()[0];

    private sealed class Decoder((int Depth, string[] Cells)[] lines)
    {
        /// <summary>
        /// Reads the record whose first field stands on a line. It ends where a name comes again: there the next one begins.
        /// </summary>
        public object Record(int start, int depth, Type type)
        {
            var record = Activator.CreateInstance(type)!;
            var fields = FieldsOf(type);
            var seen = new HashSet<string>();
            for (var i = start; i < lines.Length && lines[i].Depth >= depth; i++)
            {
                if (lines[i].Depth > depth) continue;
                if (!seen.Add(lines[i].Cells[0])) break;
                if (Array.Find(fields, field => field.Name == lines[i].Cells[0]) is { } found)
                    found.SetValue(record, Value(i, depth, found.FieldType));
            }
            return record;
        }

        private object? Value(int line, int depth, Type type)
        {
            var cells = lines[line].Cells;
            if (IsSimpleType(type)) return StringToSimple(cells[1], type);
            if (IsExtraType(type)) return StringToExtra(cells[1..], type);
            return IsLoopType(type) ? Collection(line, depth, type) : Record(line + 1, depth + 1, Named(cells[1], type));
        }

        private object Collection(int line, int depth, Type type)
        {
            var element = ElementType(type);
            var cells = lines[line].Cells;
            object?[] elements = IsSimpleType(element)
                ? [.. cells.Skip(1).Where(cell => cell.Length > 0).Select(cell => StringToSimple(cell, element))]
                : cells.Length == 1 ? [] : [.. Heads(line + 1, depth + 1)
                    .Select((start, i) => Record(start, depth + 1, Named(cells.ElementAtOrDefault(i + 1), element)))];
            if (type.IsArray)
            {
                var array = Array.CreateInstance(element, elements.Length);
                for (var i = 0; i < elements.Length; i++) array.SetValue(elements[i], i);
                return array;
            }
            var made = Activator.CreateInstance(type)!;
            var add = type.GetMethod("Add", [element])!;
            foreach (var one in elements) add.Invoke(made, [one]);
            return made;
        }

        /// <summary>The lines at that depth that bear the first one's name: each begins an element.</summary>
        public IEnumerable<int> Heads(int start, int depth)
        {
            for (var i = start; i < lines.Length && lines[i].Depth >= depth; i++)
                if (lines[i].Depth == depth && lines[i].Cells[0] == lines[start].Cells[0]) yield return i;
        }

        /// <summary>The file may only name kinds of what the field holds, so it can't make other objects.</summary>
        private static Type Named(string? name, Type declared)
        {
            if (string.IsNullOrEmpty(name)) return declared;
            return declared.Assembly.GetType(name) is { } type && declared != typeof(object) && type.IsAssignableTo(declared)
                ? type : throw new TypeLoadException($"'{name}' is no {declared.Name}.");
        }
    }

    public static bool IsSimpleType(Type type) => RecordText.IsSimpleType(type);
    public static bool IsExtraType(Type type) => RecordText.IsExtraType(type);
    public static bool IsLoopType(Type type) => RecordText.IsLoopType(type);
    public static object StringToExtra(string[] cells, Type type) => RecordText.StringToExtra(cells, type);
    public static object? StringToSimple(string text, Type type) => RecordText.StringToSimple(text, type);
}
