/*
 * Turns a dictionary of preferences into one line of text and back. Each entry ends with the full
 * name of its value's type, by which Read picks the parser. The same table of parsers decides in
 * CanHold what may be stored, so a new kind of value needs an entry there.
 */
namespace Engine.Extensions;

/// <summary>The text form of preferences: "key : value : type ; key : value : type", with colons and semicolons escaped.</summary>
internal static class PreferenceLine
{
    private const string BetweenEntries = " ; ";
    private const string BetweenParts = " : ";

    /// <summary>
    /// A parser returns null for text that doesn't fit its type, and Read then skips the entry.
    /// </summary>
    private static readonly Dictionary<string, Func<string, object?>> readers = new()
    {
        [typeof(string).FullName!] = text => text,
        [typeof(int).FullName!] = text => int.TryParse(text, out var value) ? value : null,
        [typeof(long).FullName!] = text => long.TryParse(text, out var value) ? value : null,
        [typeof(float).FullName!] = text => float.TryParse(text, out var value) ? value : null,
        [typeof(bool).FullName!] = text => bool.TryParse(text, out var value) ? value : null,
    };

    /// <summary>The form has no escape for line breaks.</summary>
    public static bool CanHold(string key, object value) =>
        readers.ContainsKey(value.GetType().FullName!) && !HasBreak(key) && !(value is string text && HasBreak(text));

    /// <summary>
    /// PlayerPrefsFile reads only the first line of its file, so a break would cut off all that
    /// follows it.
    /// </summary>
    private static bool HasBreak(string text) => text.AsSpan().ContainsAny('\r', '\n');

    /// <summary>
    /// The key "a:b" with the int 5 becomes "a\:b : 5 : System.Int32".
    /// </summary>
    public static string Write(Dictionary<string, object> values) => string.Join(BetweenEntries, values.Select(entry =>
        string.Join(BetweenParts, Escape(entry.Key), Escape(TextOf(entry.Value)), entry.Value.GetType().FullName)));

    /// <summary>Of a float seven digits are kept.</summary>
    private static string TextOf(object value) => value is float number ? number.ToString("G7") : Convert.ToString(value)!;

    /// <summary>What is damaged is left out and told in the log.</summary>
    public static Dictionary<string, object> Read(string? line)
    {
        var values = new Dictionary<string, object>();
        // The line is null when there is no file yet, which gives an empty set.
        if (string.IsNullOrEmpty(line)) return values;
        // Splitting comes before unescaping, or a colon or semicolon inside a text could pass for
        // a separator.
        foreach (var entry in line.Split(BetweenEntries))
        {
            var parts = entry.Split(BetweenParts);
            if (parts is not [var key, var text, var type]) Log.Warning($"パラメーター長が不正です。{parts.Length} elements");
            else if (!readers.TryGetValue(type, out var read)) Log.Error($"サポートしていない型です。: {type}");
            else if (read(Unescape(text)) is not { } value) Log.Warning($"The preference \"{key}\" holds no {type}.");
            else if (!values.TryAdd(Unescape(key), value)) Log.Warning($"The preference \"{key}\" is there twice; the first one counts.");
        }
        return values;
    }

    /// <summary>
    /// The backslash comes between a space and the colon or semicolon after it, so no escaped text
    /// contains a whole separator.
    /// </summary>
    private static string Escape(string text) => text.Replace(":", "\\:").Replace(";", "\\;");
    private static string Unescape(string text) => text.Replace("\\:", ":").Replace("\\;", ";");
}
