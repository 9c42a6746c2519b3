/*
 * Moves the first equal item to the end; an absent one is not added.
 */
namespace Core.Extensions;

public static partial class ListExtensions
{
    public static void MoveToLast<T>(this List<T> list, T item)
    {
        if (list.Remove(item)) list.Add(item);
    }
}
