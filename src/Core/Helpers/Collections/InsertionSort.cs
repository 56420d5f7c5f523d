namespace Framework.Utility;

/// <summary>A stable sort for orders that are not transitive, such as depth: the library's may throw on those.</summary>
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
