/*
 * Turns arrays of objects into comma-separated text and back by reflection, while RecordText finds
 * the fields, converts the values and handles the files. WriteCSV goes through ObjectToCSV to
 * WriteFile; ReadCSV goes through ReadFile and CSVToObject to DecodeCSV. Columns are matched by
 * field name when read, so their order may differ from that of the fields, and of the line of
 * types only the number of cells is used. No state is kept here between calls.
 */
using System.Text;
using ONYR.Data.Csv;

namespace LabeledCSVIO;

/// <summary>
/// Writes flat records as a table and reads them back: a line of types, a line of names, then a line for each record.
/// A column "KEY" may hold a key for each. There is no quoting.
/// </summary>
public static class LabeledCSV
{
    /// <summary>
    /// This ends a line, and ROW_DELIMITER parts the cells within it.
    /// </summary>
    public const string COL_DELIMITER = "\n";
    public const string ROW_DELIMITER = ",";
    public const string PATH_SPACE = "/";
    public const string KEY_COLUMN_NAME = "KEY";

    public static void WriteCSV<T, K>(string path, string name, T[] records, K[]? keys = null) =>
        WriteCSV(path + PATH_SPACE + name, records, keys);

    public static void WriteCSV<T, K>(string fullPath, T[] records, K[]? keys = null) => WriteFile(ObjectToCSV(records, keys), fullPath);

    public static void ReadCSV<T, K>(string path, string name, out T[]? field, out K[]? key) where T : class, new() =>
        ReadCSV(path + PATH_SPACE + name, out field, out key);

    public static void ReadCSV<T, K>(string fullPath, out T[]? field, out K[]? key) where T : class, new() =>
        CSVToObject(ReadFile(fullPath), out field, out key);

    public static void CSVToObject<T, K>(string? csv, out T[]? field, out K[]? key) where T : class, new()
    {
        RecordText.WarnOfSlowness();
        (field, key) = (null, null);
        if (!string.IsNullOrEmpty(csv)) DecodeCSV(RecordText.Lines(csv), out field, out key);
    }

    public static void DecodeCSV<T, K>(string[][] lineArray, out T[]? field, out K[]? key) where T : class, new()
    {
        key = null;
        // The two heading lines are no records, so five lines give three; fewer than two lines
        // make the size negative and throw.
        field = new T[lineArray.Length - 2];
        var fields = RecordText.Fields(typeof(T), withHidden: true);
        for (var column = 0; column < lineArray[0].Length; column++)
        {
            var name = lineArray[1][column];
            // Fields are tried first, so if T has a field named KEY it takes those cells and key
            // stays null. A name that matches neither is skipped.
            if (Array.Find(fields, one => one.Name == name) is { } found)
                for (var i = 0; i < field.Length; i++)
                    found.SetValue(field[i] ??= new T(), StringToSimple(lineArray[i + 2][column], found.FieldType));
            else if (name == KEY_COLUMN_NAME)
                key = [.. lineArray.Skip(2).Select(line => (K)StringToSimple(line[column], typeof(K))!)];
        }
    }

    public static object? StringToSimple(string text, Type type) => RecordText.StringToSimple(text, type);
    public static string ReadFile(string fullPath) => RecordText.ReadFile(fullPath);
    public static void WriteFile(string text, string fullPath) => RecordText.WriteFile(text, fullPath);

    public static string ObjectToCSV<T, K>(T[] records, K[]? keys = null)
    {
        RecordText.WarnOfSlowness();
        var fields = RecordText.Fields(typeof(T), withHidden: true);
        // An empty array counts as no keys. Otherwise each record needs one, as keys[i] is read in
        // step with records[i].
        var hasKeys = keys is { Length: > 0 };
        var text = new StringBuilder();
        // With int keys and the fields a (int) and b (string), the two headings are
        // "Int32,Int32,String" and "KEY,a,b".
        Add(hasKeys ? typeof(K).Name : null, fields.Select(field => field.FieldType.Name));
        Add(hasKeys ? KEY_COLUMN_NAME : null, fields.Select(field => field.Name));
        for (var i = 0; i < records.Length; i++)
        {
            var record = records[i];
            Add(hasKeys ? RecordText.ToText(keys![i]) : null, fields.Select(field => RecordText.ToText(field.GetValue(record))));
        }
        return text.ToString();

        void Add(string? key, IEnumerable<string> cells) =>
            text.AppendJoin(ROW_DELIMITER, key is null ? cells : cells.Prepend(key)).Append(COL_DELIMITER);
    }
}
