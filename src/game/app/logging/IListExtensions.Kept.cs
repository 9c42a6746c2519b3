/*
 * Lets callers use a list without checking it for null first: a missing list gives null, a default
 * value, false or no action. The picking methods rest on GetSafeValue for their bounds, and both
 * shuffles share Shuffled, which works on a copy.
 */
namespace ONYR.Libraries.Logging;

/// <summary>Operations on lists that may be missing.</summary>
public static class IListExtensions
{
    /// <summary>
    /// Null and a count of 0 both fail the pattern, so one test covers both.
    /// </summary>
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IList<T>? list) => list is not { Count: > 0 };
    public static bool IsEmpty<T>([NotNullWhen(false)] this IList<T>? list) => IsNullOrEmpty(list);
    public static bool HasValue<T>([NotNullWhen(true)] this IList<T>? list) => !IsNullOrEmpty(list);
    public static bool IsNotNullOrEmpty<T>([NotNullWhen(true)] this IList<T>? list) => !IsNullOrEmpty(list);

    /// <summary>
    /// For a null list the comparison with a null Count is false, which leads to default. With
    /// value types that can't be told from a stored default, such as 0.
    /// </summary>
    public static T? GetSafeValue<T>(this IList<T>? list, int index) => index >= 0 && index < list?.Count ? list[index] : default;

    /// <summary>
    /// Below two items nothing is drawn: index 0 gives the single item, or default when there is
    /// none.
    /// </summary>
    public static T? RandomSelect<T>(this IList<T>? list) => list.GetSafeValue(list?.Count > 1 ? RandomRange.Int(0, list.Count) : 0);

    /// <summary>Without a generator it is the first.</summary>
    public static T? RandomSelect<T>(this IList<T>? list, Random? random) =>
        list.GetSafeValue(list?.Count > 1 ? random?.Next(list.Count) ?? 0 : 0);

    /// <summary>
    /// No match gives an empty array; null means that the list or the condition was missing.
    /// </summary>
    public static T[]? FindAll<T>(this IList<T>? list, Func<T, bool>? match) => match is null ? null : list?.Where(match).ToArray();

    /// <summary>A shuffled copy.</summary>
    public static T[]? Shuffle<T>(this IList<T>? list) => Shuffled(list, count => RandomRange.Int(0, count));

    /// <summary>Without a generator the copy keeps the order.</summary>
    public static T[]? Shuffle<T>(this IList<T>? list, Random? random) => random is null ? list?.ToArray() : Shuffled(list, random.Next);

    /// <summary>
    /// drawBelow must return 0 to count - 1, as the result is used as an index.
    /// </summary>
    private static T[]? Shuffled<T>(IList<T>? list, Func<int, int> drawBelow)
    {
        if (list?.ToArray() is not { } copy) return null;
        for (var count = copy.Length; count > 1; count--)
        {
            // The drawn item moves to the end of the open part, which then shrinks by one. With
            // four items and a draw of 1, items 1 and 3 swap, and the next draw is among 0 to 2.
            var drawn = drawBelow(count);
            (copy[drawn], copy[count - 1]) = (copy[count - 1], copy[drawn]);
        }
        return copy;
    }

    public static List<T>? GetReverseList<T>(this IList<T>? list) => list?.Reverse().ToList();

    public static void ForEach<T>(this IList<T>? list, Action<T, int>? action)
    {
        // Count is read on each turn, so items that the action appends are visited too.
        for (var i = 0; i < list?.Count; i++) action?.Invoke(list[i], i);
    }

    // These tell whether they could do it.

    public static bool AddExceptNull<T>(this IList<T>? list, T? item) => item is not null && list.SafeAddRange([item]);

    public static bool SafeAddRange<T>(this IList<T>? list, IEnumerable<T>? items)
    {
        if (list is null || items is null) return false;
        // The snapshot allows a list to be added to itself: [1, 2] becomes [1, 2, 1, 2] instead of
        // changing while it is enumerated.
        foreach (var item in items.ToArray()) list.Add(item);
        return true;
    }

    /// <summary>Only before an item that is there.</summary>
    public static bool SafeInsert<T>(this IList<T>? list, int index, T? item)
    {
        if (list is null || item is null || index < 0 || index >= list.Count) return false;
        list.Insert(index, item);
        return true;
    }
}
