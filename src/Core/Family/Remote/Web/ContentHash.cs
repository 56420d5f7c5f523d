using System.Security.Cryptography;

namespace Framework.Core;

/// <summary>
/// Checks downloads against the hashes in the host's list of files. A hash may be any text that changes with the file. Only if it begins
/// with <c>sha256-</c> does the game know how to compute it, and can find out whether a download is complete and correct.
/// </summary>
public static class ContentHash
{
    private const string PREFIX = "sha256-";

    /// <summary>Returns the hash of a file's content, such as <c>sha256-9f86d0…</c>.</summary>
    public static string Of(ReadOnlySpan<byte> content) => PREFIX + Convert.ToHexStringLower(SHA256.HashData(content));

    /// <summary>Compares a download with the hash that the host has published for it.</summary>
    /// <returns>True if the download is correct. False if this can't be found out, because the hash is of an unknown kind.</returns>
    /// <exception cref="InvalidDataException">The download is wrong.</exception>
    internal static bool Verify(Stream content, string publishedHash)
    {
        if (!publishedHash.StartsWith(PREFIX, StringComparison.Ordinal)) return false;
        content.Position = 0;
        string actualHash = PREFIX + Convert.ToHexStringLower(SHA256.HashData(content));
        if (actualHash != publishedHash) throw new InvalidDataException("It is not what the host published.");
        return true;
    }
}
