/*
 * Removes list elements without shifting the rest, at the cost of their order, and splits
 * sequences into groups.
 */
namespace Utils;

public static class ListExtensions
{
    /// <summary>
    /// Throws on an empty list, as the index would be -1.
    /// </summary>
    public static void RemoveAtLast<T>(this IList<T> list) => list.RemoveAt(list.Count - 1);

    /// <summary>Removes elements in constant time: the last element takes the place of a removed one.</summary>
    public static T RemoveWithSwapAtIndex<T>(this IList<T> list, int index)
    {
        var removedItem = list[index];
        // If the index is that of the last element, this assigns it to itself, and the next step
        // still removes the right one.
        list[index] = list[^1];
        list.RemoveAtLast();
        return removedItem;
    }

    /// <inheritdoc cref="RemoveWithSwapAtIndex{T}"/>
    public static int RemoveAllWithSwap<T>(this IList<T> list, Predicate<T> condition)
    {
        var initialCount = list.Count;
        for (var i = 0; i < list.Count;)
        {
            // After a removal, i stays, because the element swapped in hasn't been tested yet.
            // Removing even numbers from [1, 2, 3, 4] gives [1, 4, 3], then [1, 3], and returns 2.
            if (condition(list[i]))
                list.RemoveWithSwapAtIndex(i);
            else
                i++;
        }

        return initialCount - list.Count;
    }

    /// <inheritdoc cref="RemoveWithSwapAtIndex{T}"/>
    public static bool RemoveWithSwapFirst<T>(this IList<T> list, Predicate<T> condition)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (!condition(list[i]))
                continue;

            list.RemoveWithSwapAtIndex(i);
            return true;
        }

        return false;
    }

    public static bool HasInList(this IReadOnlyList<string> list, string search) => list.Contains(search);
}

public static class LinqExtensions
{
    /// <summary>Splits a sequence into groups. Each element that matches starts a new one.</summary>
    public static List<List<T>> SplitBy<T>(this IEnumerable<T> sequence, Predicate<T> predicate)
    {
        var groups = new List<List<T>>();
        foreach (var item in sequence)
        {
            // The first element opens a group even if it doesn't match: 1, 2, 0, 3 split at 0
            // gives [1, 2] and [0, 3]. An empty sequence gives no groups.
            if (groups.Count == 0 || predicate(item))
                groups.Add([]);
            groups[^1].Add(item);
        }

        return groups;
    }
}
