namespace Framework.Utility;

/// <summary>Quick removal, shuffling, and runs of equals in sorted lists.</summary>
public static class ListExtensions
{
    /// <summary>Removes in constant time: the last element takes the place.</summary>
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

    /// <summary>Shuffles in place by the game's own chance.</summary>
    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(Chance.Range(0, int.MaxValue));

    /// <summary>Shuffles in place; the same seed gives the same order.</summary>
    public static void Shuffle<T>(this IList<T> list, int seed)
    {
        var rng = new Dice(seed);
        for (int last = list.Count - 1; last > 0; last--)
        {
            int drawn = rng.Range(0, last + 1);
            (list[drawn], list[last]) = (list[last], list[drawn]);
        }
    }

    /// <summary>The element's equals in a sorted list: the one found, those before it, those after it, nearest first.</summary>
    public static List<T> BinarySearchRange<T>(this List<T> list, T element, IComparer<T> comparer)
    {
        if (FindRun(list, element, comparer) is not var (first, found, end)) return [];
        List<T> run = list[first..end];
        run.Reverse(0, found - first + 1);
        return run;
    }

    /// <summary>Removes from a sorted list those equals of the element that are accepted, or only the first such.</summary>
    public static void BinarySearchRemove<T>(
        this List<T> list, T element, IComparer<T> comparer, Func<T, bool>? shouldRemove = null, bool breakAtFirst = false)
    {
        if (FindRun(list, element, comparer) is not var (at, _, end)) return;
        for (int left = end - at; left > 0; left--)
        {
            if (shouldRemove?.Invoke(list[at]) == false)
            {
                at++;
                continue;
            }
            list.RemoveAt(at);
            if (breakAtFirst) return;
        }
    }

    private static (int First, int Found, int End)? FindRun<T>(List<T> list, T element, IComparer<T> comparer)
    {
        int found = list.BinarySearch(element, comparer);
        int first = found;
        int end = found + 1;
        if (found < 0) return null;
        while (first > 0 && comparer.Compare(list[first - 1], element) == 0) first--;
        while (end < list.Count && comparer.Compare(list[end], element) == 0) end++;
        return (first, found, end);
    }
}
