namespace Core.Extensions;

public static partial class ListExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this IList? list) => list is not { Count: > 0 };

    /// <summary>Appends items of an untyped sequence; one of another type is an invalid cast.</summary>
    public static void AddRange<T>(this List<T> list, IEnumerable items) => list.AddRange(items.Cast<T>());
}

public static class DictionaryExtensions
{
    /// <summary>Does nothing without a key or a value.</summary>
    public static void AddOrOverride<K, V>(this IDictionary<K, V> dictionary, K? key, V? value)
    {
        if (key is not null && value is not null) dictionary[key] = value;
    }
}
