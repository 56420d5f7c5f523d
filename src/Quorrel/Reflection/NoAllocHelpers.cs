namespace Quorrel;

/// <summary>Ways into the standard collections that copy nothing.</summary>
public static class NoAllocHelpers
{
    /// <summary>The list's own storage: as long as its capacity, with the items at its start.</summary>
    public static T[] ExtractArrayFromList<T>(List<T> list) => ListMeta<T>.ItemsOf(list);
}
