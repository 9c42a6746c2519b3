/*
 * Wraps texts in colour marks and turns snake case into Pascal or lower camel case. Both
 * conversions cut the text with Parts and recase the pieces, mostly through Capital, so each
 * underscore disappears: "_big__data" gives "BigData" or "bigData".
 */
namespace Core.Extensions;

/// <summary>Joins, cuts, recases and colours texts.</summary>
public static partial class StringExtensions
{
    /// <summary>The log's colour form.</summary>
    public static string Coloring(this string text, string color) => $"<color={color}>{text}</color>";
    public static string Red(this string text) => text.Coloring("red");
    public static string Yellow(this string text) => text.Coloring("yellow");
    public static string Cyan(this string text) => text.Coloring("cyan");
    public static string Lime(this string text) => text.Coloring("lime");

    /// <summary>The labels' colour form.</summary>
    public static string SetColorCode(this string text, string htmlColorCode) => $"[{htmlColorCode}]{text}[-]";

    /// <summary>"MYROOM_SCENE" gives "MyroomScene".</summary>
    public static string SnakeToPascalCase(this string? text) => string.Concat(Parts(text).Select(Capital));

    /// <summary>"big_battle_data" gives "bigBattleData".</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? SnakeToLowerCamel(this string? text) => string.IsNullOrEmpty(text)
        ? text
        : string.Concat(Parts(text).Select((part, index) => index == 0 ? part.ToLowerInvariant() : Capital(part)));

    /// <summary>
    /// Null gives no parts, so SnakeToPascalCase returns an empty text for it. Empty pieces are
    /// dropped because Capital reads the first character.
    /// </summary>
    private static string[] Parts(string? text) => text?.Split('_', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>
    /// Needs at least one character. The rest is lowered, so capitals inside a part are lost:
    /// "myRoom" gives "Myroom".
    /// </summary>
    private static string Capital(string part) => char.ToUpperInvariant(part[0]) + part[1..].ToLowerInvariant();
}
