namespace Framework.Utility;

/// <summary>Shuffles lists, removes elements quickly, and finds all equal elements in sorted lists.</summary>
public static class ListExtensions
{
    /// <summary>
    /// Removes an element and puts the last one into its place. In a long list, this is much quicker than moving up all elements behind it.
    /// </summary>
    public static void RemoveBySwap<T>(this List<T> list, int index)
    {
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    /// <inheritdoc cref="RemoveBySwap{T}(List{T}, int)"/>
    public static void RemoveBySwap<T>(this List<T> list, T item) => list.RemoveBySwap(index: list.IndexOf(item));

    /// <inheritdoc cref="RemoveBySwap{T}(List{T}, int)"/>
    public static void RemoveBySwap<T>(this List<T> list, Predicate<T> predicate) =>
        list.RemoveBySwap(index: list.FindIndex(predicate));

    /// <summary>Shuffles the list itself, with the game's random numbers.</summary>
    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(Chance.Range(0, int.MaxValue));

    /// <summary>Shuffles the list itself. The same seed always gives the same order.</summary>
    public static void Shuffle<T>(this IList<T> list, int seed)
    {
        var dice = new Dice(seed);
        for (int last = list.Count - 1; last > 0; last--)
        {
            int drawn = dice.Range(0, last + 1);
            (list[drawn], list[last]) = (list[last], list[drawn]);
        }
    }

    /// <summary>Finds all elements of a sorted list that are equal to the given one.</summary>
    /// <returns>
    /// First the one that a binary search finds, then those before it from the last to the first, and then those after it.
    /// </returns>
    public static List<T> BinarySearchRange<T>(this List<T> list, T element, IComparer<T> comparer)
    {
        if (FindRun(list, element, comparer) is not var (first, found, end)) return [];
        List<T> run = list[first..end];
        run.Reverse(0, found - first + 1);
        return run;
    }

    /// <summary>Removes elements from a sorted list that are equal to the given one.</summary>
    /// <param name="shouldRemove">Says which of them to remove. By default, all are removed.</param>
    /// <param name="breakAtFirst">Whether to remove only one.</param>
    public static void BinarySearchRemove<T>(
        this List<T> list, T element, IComparer<T> comparer, Func<T, bool>? shouldRemove = null, bool breakAtFirst = false)
    {
        if (FindRun(list, element, comparer) is not var (first, _, end)) return;
        int index = first;
        int countToCheck = end - first;
        for (int i = 0; i < countToCheck; i++)
        {
            if (shouldRemove?.Invoke(list[index]) == false)
            {
                index++;
                continue;
            }
            list.RemoveAt(index); // the next element is now at the same index
            if (breakAtFirst) return;
        }
    }

    /// <summary>Finds where the elements begin and end in a sorted list that are equal to the given one.</summary>
    /// <returns>
    /// The index of the first, of the one that a binary search finds, and of the element after the last. Null if there is no equal element.
    /// </returns>
    private static (int First, int Found, int End)? FindRun<T>(List<T> list, T element, IComparer<T> comparer)
    {
        int found = list.BinarySearch(element, comparer);
        if (found < 0) return null;
        int first = found;
        int end = found + 1;
        while (first > 0 && comparer.Compare(list[first - 1], element) == 0) first--;
        while (end < list.Count && comparer.Compare(list[end], element) == 0) end++;
        return (first, found, end);
    }
}
