namespace Plovak.Brova.Client.Extensions.Core;

/// <summary>The client library's sequence operations.</summary>
public static partial class LinqExtensions
{
    public const int PaginateMaxElementCount = 1000;

    public readonly record struct IndexedItem<T>(T Value, int Index);

    public static IEnumerable<T> Convert<T>(this IEnumerable source, Func<object?, T> converter)
    {
        foreach (var item in source) yield return converter(item);
    }

    /// <summary>Lists of that many elements, the last with the rest; all in one for a count of 0.</summary>
    public static IEnumerable<List<T>> Chunk<T>(this IEnumerable<T> source, int count)
    {
        var group = new List<T>();
        foreach (var item in source)
        {
            group.Add(item);
            if (group.Count != count) continue;
            yield return group;
            group = [];
        }
        if (group.Count > 0) yield return group;
    }
}
