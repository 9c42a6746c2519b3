/*
 * Works on sequences partly at the call and partly on enumeration. ForEach, Paginate and the
 * single RandomElementAt read the source at once; Indexed, Concat, Buffer, Shuffle, Chunk and
 * Convert read it when the result is enumerated, and again each time. Several methods share their
 * names with those of Enumerable, so the code names that class where it wants the library's
 * version.
 */
namespace Plovak.Brova.Client.Extensions.Core;

/// <summary>The client library's sequence operations.</summary>
public static class LinqExtensions
{
    public const int PaginateMaxElementCount = 1000;

    public readonly record struct IndexedItem<T>(T Value, int Index);

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? source) => source is null || !source.Any();

    /// <summary>The default also stands in for a found 0, false or null.</summary>
    public static T FirstOrDefault<T>(this IEnumerable<T> source, T defaultValue) => source.FirstOrDefault(_ => true, defaultValue);

    /// <summary>
    /// Searching [4, 0] for a number below 3 with the default 7 finds the 0 and gives 7.
    /// </summary>
    public static T FirstOrDefault<T>(this IEnumerable<T> source, Func<T, bool> predicate, T defaultValue)
    {
        var found = Enumerable.FirstOrDefault(source, predicate);
        return EqualityComparer<T>.Default.Equals(found, default) ? defaultValue : found!;
    }

    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action) => source.ForEach((item, _) => action(item));

    /// <summary>
    /// The index starts at 0. An exception from the action ends the loop, and the elements after it
    /// are not visited.
    /// </summary>
    public static void ForEach<T>(this IEnumerable<T> source, Action<T, int> action)
    {
        ArgumentNullException.ThrowIfNull(source);
        var index = 0;
        foreach (var item in source) action(item, index++);
    }

    public static IEnumerable<IndexedItem<T>> Indexed<T>(this IEnumerable<T> source) =>
        source.Select((item, index) => new IndexedItem<T>(item, index));

    /// <summary>
    /// With first.Concat(elements) this method would call itself; the class name leads to the
    /// library's.
    /// </summary>
    public static IEnumerable<T> Concat<T>(this IEnumerable<T> first, params T[] elements) => Enumerable.Concat(first, elements);

    /// <summary>
    /// Five elements with a count of 2 give arrays of 2, 2 and 1. As there is no yield here, bad
    /// arguments throw at the call and not at the first enumeration.
    /// </summary>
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
        // One copy serves both the count and the page, so the source is read once.
        var all = source.ToList();
        if (all.Count > PaginateMaxElementCount)
            throw new ArgumentException($"ページング対象のシーケンスの要素数が{PaginateMaxElementCount}件を超えています。");
        // With 10 to a page, page 3 skips 20. A page past the end is empty.
        return all.Skip(pageSize * (currentPage - 1)).Take(pageSize);
    }

    /// <summary>
    /// An empty sequence has nothing to pick and throws.
    /// </summary>
    public static T RandomElementAt<T>(this IEnumerable<T> source)
    {
        var all = source.ToList();
        return all[RandomRange.Int(0, all.Count)];
    }

    /// <summary>
    /// No position is picked twice; a cnt above the length gives all elements.
    /// </summary>
    public static IEnumerable<T> RandomElementAt<T>(this IEnumerable<T> source, int cnt) => source.Shuffle().Take(cnt);
    /// <summary>
    /// Each enumeration draws new keys and so gives a new order; copy the result to keep one.
    /// </summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source) => source.OrderBy(_ => Guid.NewGuid());

    /// <summary>Lists of that many elements, the last with the rest; all in one for a count of 0.</summary>
    public static IEnumerable<List<T>> Chunk<T>(this IEnumerable<T> source, int count)
    {
        var group = new List<T>();
        foreach (var item in source)
        {
            group.Add(item);
            // The group holds at least one element here, so a count of 0 never matches and
            // everything gathers in one list.
            if (group.Count != count) continue;
            yield return group;
            // A new list, not a cleared one: the caller may still hold the one just handed out.
            group = [];
        }
        if (group.Count > 0) yield return group;
    }

    public static IEnumerable<T> Convert<T>(this IEnumerable source, Func<object?, T> converter)
    {
        foreach (var item in source) yield return converter(item);
    }
}
