using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>Reaches the storage of a standard list, so that it is filled or read by one copy.</summary>
public static class ListMeta<T>
{
    /// <summary>A list whose storage is this very array.</summary>
    public static List<T> Adopt(T[] items)
    {
        var list = new List<T>();
        ItemsOf(list) = items;
        CollectionsMarshal.SetCount(list, items.Length);
        return list;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_items")]
    internal static extern ref T[] ItemsOf(List<T> list);
}
