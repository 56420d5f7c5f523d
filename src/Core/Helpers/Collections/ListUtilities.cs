using System.Runtime.CompilerServices;

namespace Framework.Utility;

/// <summary>
/// Turns an array into a list, and a list into an array, without copying the elements. To do so, it reaches into private fields of
/// <see cref="List{T}"/>.
/// </summary>
public static class ListUtilities<T>
{
    /// <summary>Makes the elements of an array the elements of a list. The array then belongs to the list: don't use it any more.</summary>
    public static void UseBuffer(List<T> list, T[] buffer)
    {
        ArgumentNullException.ThrowIfNull(list);
        ArgumentNullException.ThrowIfNull(buffer);
        Items(list) = buffer;
        Size(list) = buffer.Length;
    }

    /// <inheritdoc cref="UseBuffer"/>
    public static List<T> CreateFromBuffer(T[] buffer)
    {
        var list = new List<T>();
        UseBuffer(list, buffer);
        return list;
    }

    /// <summary>Returns the array in which a list keeps its elements. It may be longer than the list.</summary>
    public static T[] ExtractBuffer(List<T> list) => Items(list ?? throw new ArgumentNullException(nameof(list)));

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_items")]
    private static extern ref T[] Items(List<T> list);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_size")]
    private static extern ref int Size(List<T> list);
}
