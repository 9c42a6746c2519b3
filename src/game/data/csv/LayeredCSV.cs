/*
 * Saves an object tree as text by reflection and rebuilds it, with nesting shown by leading
 * commas. ObjectToLCSV calls Write, which recurses into records and collections and moves TabCount
 * and TabString as it goes down and up. LCSVToObject splits the text into pairs of depth and
 * cells, keeps them in LastRead and lets the Decoder rebuild the tree: Record finds the fields,
 * Value picks the form, and Collection gathers elements. The depth and LastRead outlive a call, so
 * a caller can indent a text beforehand or ask for element lines after reading.
 */
using System.Reflection;
using System.Text;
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
    public const string PATH_SPACE = "/";

    /// <summary>How deep the fields of the next object are written, for those who put it below lines of their own.</summary>
    [PerWorld] private static partial int TabCount { get; set; }

    /// <summary>The empty cells with which their lines begin.</summary>
    [PerWorld] private static partial string TabString { get; set; }

    /// <summary>The text that was read last.</summary>
    [PerWorld] private static partial Decoder? LastRead { get; set; }

    public static void AddLCSVTab() => MoveLCSVTab(TabCount + 1);
    /// <summary>
    /// Stops at 0, since TabString can't have a negative length.
    /// </summary>
    public static void SubLCSVTab() => MoveLCSVTab(Math.Max(0, TabCount - 1));
    public static void ResetLCSVTab() => MoveLCSVTab(0);
    public static void UpdateLCSVTabString() => TabString = new(',', TabCount);

    /// <summary>
    /// Write looks only at TabString, so both must change together: a count of 2 goes with ",,".
    /// </summary>
    private static void MoveLCSVTab(int count)
    {
        TabCount = count;
        UpdateLCSVTabString();
    }

    public static void WriteLCSV(object obj, string path, string name) => WriteLCSV(obj, path + PATH_SPACE + name);
    public static void WriteLCSV(object obj, string fullPath) => WriteFile(ObjectToLCSV(obj), fullPath);
    public static T? ReadLCSV<T>(string path, string name) => ReadLCSV<T>(path + PATH_SPACE + name);
    public static T? ReadLCSV<T>(string fullPath) => LCSVToObject<T>(ReadFile(fullPath));
    /// <summary>
    /// Null or empty text gives null, which the cast can't turn into a plain value type, so there
    /// it throws.
    /// </summary>
    public static T? LCSVToObject<T>(string? lcsv) => (T?)LCSVToObject(lcsv, typeof(T));

    public static string ObjectToLCSV(object obj)
    {
        var text = new StringBuilder();
        // The caller may have set a depth above 0, so that depth is put back rather than 0, even
        // when Write throws halfway down.
        var depth = TabCount;
        try { Write(text, obj); }
        finally { MoveLCSVTab(depth); }
        return text.ToString();
    }

    private static void Write(StringBuilder text, object record)
    {
        RecordText.WarnOfSlowness();
        foreach (var field in FieldsOf(record.GetType()))
        {
            var (type, value) = (field.FieldType, field.GetValue(record));
            object[] inner = [];
            IEnumerable<string> cells;
            if (IsLoopType(type))
            {
                // A null collection gets no line, so on reading the field keeps what the
                // constructor gave it. An empty one gets its name alone and comes back empty.
                if (value is null) continue;
                object[] elements = [.. ((IEnumerable)value).Cast<object>()];
                // The first element decides for all. Simple elements stand on this line; others
                // get only a type cell here and their fields on the lines below, so two of the
                // declared type in a field "items" give "items,,".
                var isSimple = elements.Length > 0 && IsSimpleType(elements[0].GetType());
                inner = isSimple ? [] : elements;
                cells = elements.Select(element => isSimple ? RecordText.ToText(element) : OtherType(element, ElementType(type)));
            }
            else if (IsSimpleType(type)) cells = [RecordText.ToText(value)];
            else if (IsExtraType(type)) cells = [ExtraToString(value!)];
            else
            {
                if (value is null) continue;
                inner = [value];
                cells = [OtherType(value, type)];
            }
            text.Append(TabString).AppendJoin(COL_DELIMITER, cells.Prepend(field.Name)).Append(ROW_DELIMITER);
            AddLCSVTab();
            // Nothing marks the end of an element: the reader knows the next one by the return of
            // a field name. The records must form a tree, as a cycle would recurse without end.
            foreach (var one in inner) Write(text, one);
            SubLCSVTab();
        }
    }

    /// <summary>Colours and the like may hide theirs.</summary>
    private static FieldInfo[] FieldsOf(Type type) => RecordText.Fields(type, withHidden: IsExtraType(type));

    /// <summary>
    /// Empty if the value is exactly of the declared type. Otherwise Named looks the full name up
    /// in the declared type's assembly, so a subtype must live there to be read back.
    /// </summary>
    private static string OtherType(object value, Type declared) => value.GetType() == declared ? "" : value.GetType().FullName!;

    /// <summary>
    /// An array gives its element type, another collection its first type argument, so
    /// List&lt;int&gt; gives int. A collection type with neither throws.
    /// </summary>
    private static Type ElementType(Type collection) => collection.GetElementType() ?? collection.GetGenericArguments()[0];

    public static object? LCSVToObject(string? lcsv, Type type)
    {
        RecordText.WarnOfSlowness();
        if (string.IsNullOrEmpty(lcsv)) return null;
        // Cutting off the empty cells puts the field's name in Cells[0]: ",,hp,5" becomes depth 2
        // with "hp" and "5". Empty text returns before this and leaves the previous LastRead in
        // place.
        LastRead = new([.. RecordText.Lines(lcsv).Select(cells => (GetTabNum(cells), cells[GetTabNum(cells)..]))]);
        return LastRead.Record(0, 0, type);
    }

    /// <summary>
    /// The lines, in the text that was read last, on which the elements of a collection begin. An element begins with the name of its
    /// first field.
    /// </summary>
    public static List<int> GetClassHeadIndexList(int start, int depth) => [.. LastRead?.Heads(start, depth) ?? []];

    /// <summary>How deep a line lies.</summary>
    public static int GetTabNum(string[] cells) => cells.TakeWhile(cell => cell.Length == 0).Count();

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
                // Deeper lines belong to a field above them: Value has read them already, or the
                // type has no such field.
                if (lines[i].Depth > depth) continue;
                // With the names a, b, a, b at one depth, a record begun at the first a ends
                // before the second. Names unknown to the type count too.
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
            // Simple elements come from the non-empty cells after the name. For others each head
            // line starts a record, and the cell at the same position names its type; an empty or
            // missing cell means the declared one.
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
            // A collection that isn't an array needs a parameterless constructor and a public Add
            // that takes one element.
            var made = Activator.CreateInstance(type)!;
            var add = type.GetMethod("Add", [element])!;
            foreach (var one in elements) add.Invoke(made, [one]);
            return made;
        }

        /// <summary>
        /// Looks lazily, passes over deeper lines and stops at the first shallower one. For a, b, a
        /// at the wanted depth it yields the first and third line; a start past the end yields
        /// nothing.
        /// </summary>
        public IEnumerable<int> Heads(int start, int depth)
        {
            for (var i = start; i < lines.Length && lines[i].Depth >= depth; i++)
                if (lines[i].Depth == depth && lines[i].Cells[0] == lines[start].Cells[0]) yield return i;
        }

        /// <summary>The file may only name kinds of what the field holds, so it can't make other objects.</summary>
        private static Type Named(string? name, Type declared)
        {
            if (string.IsNullOrEmpty(name)) return declared;
            // Everything is assignable to object, so a field declared as object is refused even if
            // the name is found.
            return declared.Assembly.GetType(name) is { } type && declared != typeof(object) && type.IsAssignableTo(declared)
                ? type : throw new TypeLoadException($"'{name}' is no {declared.Name}.");
        }
    }

    public static bool IsSimpleType(Type type) => RecordText.IsSimpleType(type);
    public static bool IsExtraType(Type type) => RecordText.IsExtraType(type);
    public static bool IsLoopType(Type type) => RecordText.IsLoopType(type);
    /// <summary>
    /// The overloads for values go by the runtime type, and null is none of the three kinds.
    /// </summary>
    public static bool IsSimpleType(object? value) => value is not null && IsSimpleType(value.GetType());
    public static bool IsExtraType(object? value) => value is not null && IsExtraType(value.GetType());
    public static bool IsLoopType(object? value) => value is not null && IsLoopType(value.GetType());
    public static string ExtraToString(object value) => RecordText.ExtraToString(value);
    public static object StringToExtra(string[] cells, Type type) => RecordText.StringToExtra(cells, type);
    public static object? StringToSimple(string text, Type type) => RecordText.StringToSimple(text, type);
    public static string ReadFile(string fullPath) => RecordText.ReadFile(fullPath);
    public static void WriteFile(string text, string fullPath) => RecordText.WriteFile(text, fullPath);
}
