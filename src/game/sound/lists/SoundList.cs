using System.IO;

namespace ONYR.Libraries.CustomSound;

/// <summary>The text form that all archive lists share: a row a line, fields between commas, no quoting.</summary>
internal static class SoundList
{
    public static IEnumerable<string[]> Rows(string text) =>
        from line in text.Split('\n')
        let row = line.Trim('\r')
        where row.Length > 0 && row[0] != '#'
        select row.Split(',');

    /// <summary>Reads each row into a record; the first row of a key stays. A row that can't be read fails the whole list.</summary>
    public static OrderedDictionary<string, T> Read<T>(string text, int fewestFields,
        Func<string[], (string Key, string Archive, T Record)> read)
    {
        var records = new OrderedDictionary<string, T>();
        foreach (var fields in Rows(text))
        {
            if (fields.Length < fewestFields)
                throw new FormatException($"A list row needs {fewestFields} fields: {string.Join(',', fields)}");
            var (key, archive, record) = read(fields);
            // The name comes from outside and will be a file below the archives' folder.
            if (IsFileName(archive)) records.TryAdd(key, record);
            else Debug.LogError<LogFormat.System.Sound>($"\"{archive}\" is no file name; its row is left out.");
        }
        return records;
    }

    private static bool IsFileName(string name) =>
        name.Length > 0 && name is not ("." or "..") && name.IndexOfAny(['/', '\\', ':', '\0']) < 0 && Path.GetFileName(name) == name;

    /// <summary>The lists hold 32-bit numbers: 2 GB can't be read, like any other text that is no number.</summary>
    public static long ParseSize(string text) => int.Parse(text);
}
