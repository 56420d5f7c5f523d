namespace Quorrel;

/// <summary>Gives access to the items of a list without copying them.</summary>
public static class NoAllocHelpers
{
    /// <summary>
    /// Returns the array in which a list has its items. It can be longer than the list: what follows the last item is unused.
    /// </summary>
    public static T[] ExtractArrayFromList<T>(List<T> list) => ListMeta<T>.ItemsOf(list);
}
