namespace Framework.Utility;

/// <summary>
/// Sorts things by a comparison that can contradict itself: a may come before b, b before c, and c before a. This happens with things that
/// lie in front of one another. .NET's own sorting may throw an exception then. Things of which none comes before the other stay in their
/// order.
/// </summary>
internal static class InsertionSort
{
    public static void Sort<T>(Span<T> items, Func<T, T, bool> comesBefore)
    {
        for (int next = 1; next < items.Length; next++)
        {
            for (int i = next; i > 0 && comesBefore(items[i], items[i - 1]); i--)
                (items[i - 1], items[i]) = (items[i], items[i - 1]);
        }
    }
}
