/*
 * Reads dictionaries that may be null or lack the key, and times in an exact layout. The readers
 * of object values differ in their key and share Take, which looks up through the general overload
 * and casts what it finds.
 */
using System.Globalization;

namespace Plovak.Brova.Client.Extensions.Core;

public static class DictionaryExtensions
{
    public static V? GetValueOrDefault<K, V>(this IDictionary<K, V>? source, K key) =>
        source is not null && source.TryGetValue(key, out var value) ? value : default;

    /// <summary>The value as it is: one of another type, a long read as an int too, is an invalid cast.</summary>
    public static T? GetValueOrDefault<T>(this IDictionary<int, object?>? source, int key) => Take<T, int>(source, key);
    public static T? GetValueOrDefault<T>(this IDictionary<long, object?>? source, long key) => Take<T, long>(source, key);
    public static T? GetValueOrDefault<T>(this IDictionary<string, object?>? source, string key) => Take<T, string>(source, key);

    /// <summary>
    /// The explicit type arguments select the general overload. Null is sorted out before the cast,
    /// so a stored null read as an int gives 0 instead of throwing.
    /// </summary>
    private static T? Take<T, K>(IDictionary<K, object?>? source, K key) =>
        source.GetValueOrDefault<K, object?>(key) is { } value ? (T)value : default;
}

public static partial class DateTimeExtensions
{
    public const string DefaultFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>
    /// Without a provider the invariant culture applies, so the device's language doesn't change
    /// the reading.
    /// </summary>
    public static DateTime ParseExact(this string timeText, string? format = null, IFormatProvider? provider = null) =>
        DateTime.ParseExact(timeText, format ?? DefaultFormat, provider ?? CultureInfo.InvariantCulture);
}
