using System.Globalization;
using System.Xml.Linq;

namespace Plovak.Brova.Client.Extensions.Core;

public static partial class LinqExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? source) => source is null || !source.Any();

    /// <summary>The default also stands in for a found 0, false or null.</summary>
    public static T FirstOrDefault<T>(this IEnumerable<T> source, T defaultValue) => source.FirstOrDefault(_ => true, defaultValue);

    public static T FirstOrDefault<T>(this IEnumerable<T> source, Func<T, bool> predicate, T defaultValue)
    {
        var found = Enumerable.FirstOrDefault(source, predicate);
        return EqualityComparer<T>.Default.Equals(found, default) ? defaultValue : found!;
    }

    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action) => source.ForEach((item, _) => action(item));

    public static void ForEach<T>(this IEnumerable<T> source, Action<T, int> action)
    {
        ArgumentNullException.ThrowIfNull(source);
        var index = 0;
        foreach (var item in source) action(item, index++);
    }

    public static IEnumerable<IndexedItem<T>> Indexed<T>(this IEnumerable<T> source) =>
        source.Select((item, index) => new IndexedItem<T>(item, index));

    public static IEnumerable<T> Concat<T>(this IEnumerable<T> first, params T[] elements) => Enumerable.Concat(first, elements);

    public static IEnumerable<T[]> Buffer<T>(this IEnumerable<T> source, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentOutOfRangeException.ThrowIfLessThan(count, 1);
        return Enumerable.Chunk(source, count);
    }

    /// <summary>A page of the sequence; the first page is 1.</summary>
    public static IEnumerable<T> Paginate<T>(this IEnumerable<T> source, int pageSize, int currentPage)
    {
        ArgumentNullException.ThrowIfNull(source);
        var all = source.ToList();
        if (all.Count > PaginateMaxElementCount)
            throw new ArgumentException($"ページング対象のシーケンスの要素数が{PaginateMaxElementCount}件を超えています。");
        return all.Skip(pageSize * (currentPage - 1)).Take(pageSize);
    }

    public static T RandomElementAt<T>(this IEnumerable<T> source)
    {
        var all = source.ToList();
        return all[RandomRange.Int(0, all.Count)];
    }

    public static IEnumerable<T> RandomElementAt<T>(this IEnumerable<T> source, int cnt) => source.Shuffle().Take(cnt);
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source) => source.OrderBy(_ => Guid.NewGuid());
}

public static partial class CompareExtensions
{
    public static bool In<T>(this T value, params T[] compare) => compare.Contains(value);

    /// <summary>Both ends count, whichever is the larger.</summary>
    public static bool InBetWeen<T>(this T value, T from, T to) where T : IComparable<T> =>
        Math.Sign(value.CompareTo(from)) * Math.Sign(value.CompareTo(to)) <= 0;
}

public static partial class DateTimeExtensions
{
    public static string Format(this DateTime dateTime, string? format = null, IFormatProvider? provider = null) =>
        dateTime.ToString(format ?? DefaultFormat, provider ?? CultureInfo.InvariantCulture);
}

public static partial class XAttributeExtensions
{
    public static int IntValue(this XAttribute? attribute) =>
        int.TryParse(attribute?.Value, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static bool BoolValue(this XAttribute? attribute) => bool.TryParse(attribute?.Value, out var value) && value;
    public static string StringValue(this XAttribute? attribute) => attribute?.Value ?? "";
}
