using System.Text.RegularExpressions;

namespace Core.Extensions;

/// <summary>Joins, cuts, recases and colours texts.</summary>
public static partial class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);
    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? text) => string.IsNullOrWhiteSpace(text);

    public static string Append(this string text, params string[] texts) => text + string.Concat(texts);
    public static string Concat(params string[] texts) => string.Concat(texts);
    public static string Combine(string separator, params string[] texts) => string.Join(separator, texts);

    public static string CombineStrings(this string[] strings, int startIndex, int count, char delimiter) =>
        string.Join(delimiter, strings, startIndex, count);

    /// <summary>Pieces of that many characters; the last one holds the rest.</summary>
    public static string[] SubstringAtCount(this string text, int charCount) =>
        [.. text.Chunk(charCount).Select(piece => new string(piece))];

    /// <summary>The log's colour form.</summary>
    public static string Coloring(this string text, string color) => $"<color={color}>{text}</color>";
    public static string Red(this string text) => text.Coloring("red");
    public static string Green(this string text) => text.Coloring("green");
    public static string Blue(this string text) => text.Coloring("blue");
    public static string Yellow(this string text) => text.Coloring("yellow");
    public static string Orange(this string text) => text.Coloring("orange");
    public static string Magenta(this string text) => text.Coloring("magenta");
    public static string Cyan(this string text) => text.Coloring("cyan");
    public static string Lime(this string text) => text.Coloring("lime");

    /// <summary>The labels' colour form.</summary>
    public static string SetColorCode(this string text, string htmlColorCode) => $"[{htmlColorCode}]{text}[-]";

    /// <summary>The first letter large, the rest as it is.</summary>
    public static string ToTitleCase(this string? text) => string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>"a1b_c2" gives "A1bC2".</summary>
    public static string ToPascalCase(this string text) =>
        WordStart().Replace(text.ToLowerInvariant().Replace('_', ' '), start => start.Value.ToUpperInvariant()).Replace(" ", "");

    /// <summary>"MYROOM_SCENE" gives "MyroomScene".</summary>
    public static string SnakeToPascalCase(this string? text) => string.Concat(Parts(text).Select(Capital));

    /// <summary>"big_battle_data" gives "bigBattleData".</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? SnakeToLowerCamel(this string? text) => string.IsNullOrEmpty(text)
        ? text
        : string.Concat(Parts(text).Select((part, index) => index == 0 ? part.ToLowerInvariant() : Capital(part)));

    /// <summary>"BigBattleScene" gives "big_battle_scene".</summary>
    public static string PascalToSnakeCase(this string text) => LaterCapital().Replace(text, "_$0").ToLowerInvariant();

    private static string[] Parts(string? text) => text?.Split('_', StringSplitOptions.RemoveEmptyEntries) ?? [];

    private static string Capital(string part) => char.ToUpperInvariant(part[0]) + part[1..].ToLowerInvariant();

    [GeneratedRegex(@"\b[a-z]")] private static partial Regex WordStart();
    [GeneratedRegex("(?<=[^_])[A-Z]")] private static partial Regex LaterCapital();
}
