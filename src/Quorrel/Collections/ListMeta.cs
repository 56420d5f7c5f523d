using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>Gives access to the array in which a list has its items, so that the items need not be copied one by one.</summary>
public static class ListMeta<T>
{
    /// <summary>
    /// Creates a list that uses this array for its items, and doesn't copy it. The caller must not change the array afterwards.
    /// </summary>
    public static List<T> Adopt(T[] items)
    {
        var list = new List<T>();
        ItemsOf(list) = items;
        CollectionsMarshal.SetCount(list, items.Length);
        return list;
    }

    // Reads a private field of .NET's own class.
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_items")]
    internal static extern ref T[] ItemsOf(List<T> list);
}
