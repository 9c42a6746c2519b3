/*
 * Gives strings short forms for empty checks, joining, cutting, log colours and changes of case.
 * The colours all go through Coloring, and the case changes rest on the two generated patterns at
 * the end.
 */
using System.Text.RegularExpressions;

namespace Core.Extensions;

public static partial class StringExtensions
{
    /// <summary>
    /// Works on null, as an extension method receives it as an ordinary argument; after a false
    /// result the compiler knows the text is not null.
    /// </summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);
    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? text) => string.IsNullOrWhiteSpace(text);
    public static string Append(this string text, params string[] texts) => text + string.Concat(texts);
    public static string Concat(params string[] texts) => string.Concat(texts);
    public static string Combine(string separator, params string[] texts) => string.Join(separator, texts);

    /// <summary>
    /// The range has to lie within the array, otherwise string.Join throws.
    /// </summary>
    public static string CombineStrings(this string[] strings, int startIndex, int count, char delimiter) =>
        string.Join(delimiter, strings, startIndex, count);

    /// <summary>Pieces of that many characters; the last one holds the rest.</summary>
    public static string[] SubstringAtCount(this string text, int charCount) =>
        [.. text.Chunk(charCount).Select(piece => new string(piece))];

    public static string Green(this string text) => text.Coloring("green");
    public static string Blue(this string text) => text.Coloring("blue");
    public static string Orange(this string text) => text.Coloring("orange");
    public static string Magenta(this string text) => text.Coloring("magenta");

    /// <summary>The first letter large, the rest as it is.</summary>
    public static string ToTitleCase(this string? text) => string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>"a1b_c2" gives "A1bC2".</summary>
    public static string ToPascalCase(this string text) =>
        WordStart().Replace(text.ToLowerInvariant().Replace('_', ' '), start => start.Value.ToUpperInvariant()).Replace(" ", "");

    /// <summary>"BigBattleScene" gives "big_battle_scene".</summary>
    public static string PascalToSnakeCase(this string text) => LaterCapital().Replace(text, "_$0").ToLowerInvariant();

    /// <summary>
    /// An underscore is a word character and makes no boundary, which is why ToPascalCase turns it
    /// into a space first.
    /// </summary>
    [GeneratedRegex(@"\b[a-z]")] private static partial Regex WordStart();
    /// <summary>
    /// Needs a character other than an underscore before the capital, so the first letter gets
    /// none. Runs of capitals are split: "HTTPServer" gives "h_t_t_p_server".
    /// </summary>
    [GeneratedRegex("(?<=[^_])[A-Z]")] private static partial Regex LaterCapital();
}
