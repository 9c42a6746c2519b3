/*
 * Lets the static methods of string be called on a value, and hands changes of letter case to the
 * game's own text class. That class is also called StringExtensions, so the alias Game tells the
 * two apart.
 */
using Game = Core.Extensions.StringExtensions;

namespace Plovak.Brova.Client.Extensions.Core;

/// <summary>The client library's text operations.</summary>
public static class StringExtensions
{
    /// <summary>
    /// Works on null, as an extension call is a static call; the attribute tells the compiler that
    /// false means not null.
    /// </summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);
    public static bool IsNotNullOrEmpty([NotNullWhen(true)] this string? value) => !string.IsNullOrEmpty(value);
    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? value) => string.IsNullOrWhiteSpace(value);
    /// <summary>
    /// Text of spaces alone is replaced too.
    /// </summary>
    public static string Default(this string? value, string defaultValue) => string.IsNullOrWhiteSpace(value) ? defaultValue : value;
    public static string Append(this string value, object? obj) => value + obj;
    public static string Concat(this string value, params IEnumerable<string> values) => value + string.Concat(values);
    public static string Combine(this string value, string text, string separator) => value.Combine([text], separator);
    /// <summary>
    /// "a" with ["", "b"] and "/" gives "a//b": empty texts keep their separator. Without texts the
    /// value comes back alone.
    /// </summary>
    public static string Combine(this string value, IEnumerable<string> texts, string separator) =>
        string.Join(separator, texts.Prepend(value));
    public static string Formats([StringSyntax(StringSyntaxAttribute.CompositeFormat)] this string format, params object?[] args) =>
        string.Format(format, args);
    /// <summary>
    /// Called on the separator: ", " with ["a", "b"] gives "a, b".
    /// </summary>
    public static string Join(this string separator, IEnumerable<string> texts) => string.Join(separator, texts);
    public static string ToTitleCase(this string? value) => Game.ToTitleCase(value);

    /// <summary>
    /// Null and "" come back as they are and never reach the conversion.
    /// </summary>
    [return: NotNullIfNotNull(nameof(value))]
    public static string? SnakeToPascalCase(this string? value) => string.IsNullOrEmpty(value) ? value : Game.SnakeToPascalCase(value);

    public static string PascalToSnakeCase(this string value) => Game.PascalToSnakeCase(value);
}
