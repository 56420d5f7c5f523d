using System.Runtime.CompilerServices;

namespace Framework.Utility;

/// <summary>Hands an array into a list, and out again, without copying it.</summary>
public static class ListUtilities<T>
{
    /// <summary>The list takes the buffer as its storage and content; the caller must not use the buffer any more.</summary>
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

    /// <summary>The list's own storage, which may be longer than the list.</summary>
    public static T[] ExtractBuffer(List<T> list) => Items(list ?? throw new ArgumentNullException(nameof(list)));

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_items")]
    private static extern ref T[] Items(List<T> list);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_size")]
    private static extern ref int Size(List<T> list);
}
