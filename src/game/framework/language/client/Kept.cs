/*
 * Helpers for comparisons, for times as text, for XML attributes and for dictionaries that hold
 * values as objects. The readers of attributes and dictionaries take a null source and fall back
 * to a default, so callers can chain lookups without checks. The typed dictionary readers meet in
 * Take, which does the lookup through the general overload and then the cast.
 */
using System.Xml.Linq;

namespace Plovak.Brova.Client.Extensions.Core;

public static class CompareExtensions
{
    public static bool In<T>(this T value, params T[] compare) => compare.Contains(value);

    /// <summary>Both ends count, whichever is the larger.</summary>
    public static bool InBetWeen<T>(this T value, T from, T to) where T : IComparable<T> =>
        Math.Sign(value.CompareTo(from)) * Math.Sign(value.CompareTo(to)) <= 0;
}

public static class DateTimeExtensions
{
    public const string DefaultFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>For times of the device. What a server wrote is read by <see cref="DateTimeHelper"/>.</summary>
    public static DateTime ParseExact(this string timeText, string? format = null, IFormatProvider? provider = null) =>
        DateTime.ParseExact(timeText, format ?? DefaultFormat, provider);

    /// <summary>
    /// Without a provider the current culture applies, so its calendar and time separator can
    /// change the text.
    /// </summary>
    public static string Format(this DateTime dateTime, string? format = null, IFormatProvider? provider = null) =>
        dateTime.ToString(format ?? DefaultFormat, provider);
}

public static class XAttributeExtensions
{
    /// <summary>
    /// A missing attribute, "12.5" and a number too large for an int all give 0.
    /// </summary>
    public static int IntValue(this XAttribute? attribute) => int.TryParse(attribute?.Value, out var value) ? value : 0;

    /// <summary>
    /// Accepts "true" in any case; "1" gives false, as does a missing attribute.
    /// </summary>
    public static bool BoolValue(this XAttribute? attribute) => bool.TryParse(attribute?.Value, out var value) && value;
    public static string StringValue(this XAttribute? attribute) => attribute?.Value ?? "";
}

public static class DictionaryExtensions
{
    public static V? GetValueOrDefault<K, V>(this IDictionary<K, V>? source, K key) =>
        source is not null && source.TryGetValue(key, out var value) ? value : default;

    /// <summary>
    /// The type arguments are spelled out to reach the general overload. A stored null ends in the
    /// default before the cast, as unboxing null to an int would throw.
    /// </summary>
    private static T? Take<T, K>(IDictionary<K, object?>? source, K key) =>
        source.GetValueOrDefault<K, object?>(key) is { } value ? (T)value : default;

    public static T? GetValueOrDefault<T>(this IDictionary<string, object?>? source, string key) => Take<T, string>(source, key);

    public static T? GetValueOrDefault<T>(this IDictionary<long, object?>? source, long key) => Take<T, long>(source, key);

    /// <summary>The value as it is: one of another type, a long read as an int too, is an invalid cast.</summary>
    public static T? GetValueOrDefault<T>(this IDictionary<int, object?>? source, int key) => Take<T, int>(source, key);
}
