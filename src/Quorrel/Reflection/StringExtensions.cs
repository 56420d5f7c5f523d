namespace Quorrel;

/// <summary>The string hash of the save format: the same in every build and on every device.</summary>
public static class StringExtensions
{
    /// <summary>The hash behind field ids, room identifiers and tags.</summary>
    public static int GetInt32Hash(this string text) => (int)GetInt64Hash(text);

    /// <summary>The hash behind type ids.</summary>
    public static long GetInt64Hash(this string text)
    {
        long hash = 23;
        foreach (char unit in text) hash = unchecked(hash * 31 + unit);
        return hash;
    }
}
