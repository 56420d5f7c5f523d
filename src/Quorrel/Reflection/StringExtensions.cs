namespace Quorrel;

/// <summary>
/// Hashes texts for save files. Unlike <see cref="string.GetHashCode()"/>, these hashes are the same in every run and on every device. They
/// must never change, because existing saves contain them.
/// </summary>
public static class StringExtensions
{
    /// <summary>The hash for the ids of fields, rooms and tags.</summary>
    public static int GetInt32Hash(this string text) => (int)GetInt64Hash(text);

    /// <summary>The hash for the ids of types.</summary>
    public static long GetInt64Hash(this string text)
    {
        long hash = 23;
        foreach (char unit in text) hash = unchecked(hash * 31 + unit);
        return hash;
    }
}
