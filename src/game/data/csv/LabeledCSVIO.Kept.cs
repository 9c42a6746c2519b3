/*
 * Saves records through ObjectToCSV and rebuilds them from text. CSVToObject splits the text into
 * lines of cells, and DecodeCSV walks these column by column, setting one field in all records
 * before it goes on to the next. Both results are null if the text is null or empty.
 */
using ONYR.Data.Csv;

namespace LabeledCSVIO;

public static partial class LabeledCSV
{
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
        field = new T[lineArray.Length - 2];
        var fields = RecordText.Fields(typeof(T), withHidden: true);
        // The first line sets the number of columns. A record line too short for a column that is
        // in use throws.
        for (var column = 0; column < lineArray[0].Length; column++)
        {
            var name = lineArray[1][column];
            // A record is made when the first column that fits a field is reached, so without any
            // such column the array holds only nulls.
            if (Array.Find(fields, one => one.Name == name) is { } found)
                for (var i = 0; i < field.Length; i++)
                    found.SetValue(field[i] ??= new T(), StringToSimple(lineArray[i + 2][column], found.FieldType));
            else if (name == KEY_COLUMN_NAME)
                key = [.. lineArray.Skip(2).Select(line => (K)StringToSimple(line[column], typeof(K))!)];
        }
    }

    /// <summary>
    /// Gives null for a type that isn't simple, and throws on text that can't be parsed.
    /// </summary>
    public static object? StringToSimple(string text, Type type) => RecordText.StringToSimple(text, type);
    public static string ReadFile(string fullPath) => RecordText.ReadFile(fullPath);
    public static void WriteFile(string text, string fullPath) => RecordText.WriteFile(text, fullPath);
}
