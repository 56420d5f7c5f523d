namespace Framework.Utility;

/// <summary>
/// Adds elements to arrays and removes them. The result is always a new array, so that a loop over the old one can go on.
/// </summary>
public static class ArrayExtensions
{
    public static T[] Add<T>(this T[] arr, T toAdd) => [.. arr, toAdd];

    public static T[] AddRange<T>(this T[] arr, T[] toAdd) => [.. arr, .. toAdd];

    /// <summary>Inserts an element at an index. If the array has no such index, the element is added at the end.</summary>
    public static T[] Insert<T>(this T[] arr, T toAdd, int index) =>
        index >= 0 && index < arr.Length ? [.. arr[..index], toAdd, .. arr[index..]] : [.. arr, toAdd];

    public static T[] RemoveAt<T>(this T[] arr, int index) => [.. arr[..index], .. arr[(index + 1)..]];
}
