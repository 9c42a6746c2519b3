/*
 * Writes an object's fields as comma-separated lines, indented by leading commas, and reads such
 * text back. Write puts out one line per field, its name first, and calls itself one tab deeper
 * for the records inside; LCSVToObject splits text into cells with their depths, keeps them in
 * LastRead and builds the object from them. TabCount and LastRead outlive a call, so a second
 * write running at the same time would disturb the indentation.
 */
using System.Text;
using ONYR.Data.Csv;

namespace LayeredCSVIO;

public static partial class LayeredCSV
{
    public static bool IsLoopType(object? value) => value is not null && IsLoopType(value.GetType());

    public static bool IsExtraType(object? value) => value is not null && IsExtraType(value.GetType());

    public static bool IsSimpleType(object? value) => value is not null && IsSimpleType(value.GetType());

    public static void AddLCSVTab() => MoveLCSVTab(TabCount + 1);
    /// <summary>
    /// Stops at 0, so an extra call does no harm.
    /// </summary>
    public static void SubLCSVTab() => MoveLCSVTab(Math.Max(0, TabCount - 1));
    public static void ResetLCSVTab() => MoveLCSVTab(0);
    public static void UpdateLCSVTabString() => TabString = new(',', TabCount);

    /// <summary>
    /// Count and string change together here, because Write indents with TabString and not with
    /// TabCount.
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
    public static T? LCSVToObject<T>(string? lcsv) => (T?)LCSVToObject(lcsv, typeof(T));

    /// <summary>
    /// Starts at the current tab depth, so text written at depth 1 has a comma before each line.
    /// </summary>
    public static string ObjectToLCSV(object obj)
    {
        var text = new StringBuilder();
        var depth = TabCount;
        // If a field fails halfway through, the depth would stay too deep for the next write; this
        // puts back the one found at the start.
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
                // A null collection gets no line at all, while an empty one gets a line with only
                // its name.
                if (value is null) continue;
                object[] elements = [.. ((IEnumerable)value).Cast<object>()];
                // The first element decides for the whole collection: simple values share the
                // field's line, while records get lines of their own below it.
                var isSimple = elements.Length > 0 && IsSimpleType(elements[0].GetType());
                inner = isSimple ? [] : elements;
                // Records leave one cell each, empty unless their type differs from the declared
                // one, so the number of cells also tells how many elements follow.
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
            // Inner records lie one tab below their field's line; the depth must be back before
            // the next field is written.
            AddLCSVTab();
            foreach (var one in inner) Write(text, one);
            SubLCSVTab();
        }
    }

    /// <summary>
    /// The full type name is written only for a value of a derived or implementing type, whose
    /// declared type would not tell what to create.
    /// </summary>
    private static string OtherType(object value, Type declared) => value.GetType() == declared ? "" : value.GetType().FullName!;

    public static object? LCSVToObject(string? lcsv, Type type)
    {
        RecordText.WarnOfSlowness();
        // Returns before LastRead is replaced, so the lines of the previous text stay there.
        if (string.IsNullOrEmpty(lcsv)) return null;
        // Each line becomes its depth and the cells after the indentation: ",,hp,5" gives depth 2
        // with "hp" and "5".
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

    public static string ExtraToString(object value) => RecordText.ExtraToString(value);
    public static string ReadFile(string fullPath) => RecordText.ReadFile(fullPath);
    public static void WriteFile(string text, string fullPath) => RecordText.WriteFile(text, fullPath);
}
