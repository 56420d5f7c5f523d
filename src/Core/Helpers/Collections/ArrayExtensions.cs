namespace Framework.Utility;

/// <summary>For sets kept in arrays: each change gives a new array, so a loop over the old one is never disturbed.</summary>
public static class ArrayExtensions
{
    public static T[] Add<T>(this T[] arr, T toAdd) => [.. arr, toAdd];

    public static T[] AddRange<T>(this T[] arr, T[] toAdd) => [.. arr, .. toAdd];

    /// <summary>An index outside the array appends.</summary>
    public static T[] Insert<T>(this T[] arr, T toAdd, int index) =>
        index >= 0 && index < arr.Length ? [.. arr[..index], toAdd, .. arr[index..]] : [.. arr, toAdd];

    public static T[] RemoveAt<T>(this T[] arr, int index) => [.. arr[..index], .. arr[(index + 1)..]];
}
