using System.Security.Cryptography;

namespace Framework.Core;

/// <summary>
/// A host's hashes may be anything that changes with the content. One that says how it was made, as <c>sha256-9f86d0…</c>,
/// also proves that a download is what was published.
/// </summary>
public static class ContentHash
{
    private const string PREFIX = "sha256-";

    public static string Of(ReadOnlySpan<byte> content) => PREFIX + Convert.ToHexStringLower(SHA256.HashData(content));

    /// <summary>Whether the content is surely what the host published. False if such a hash does not tell.</summary>
    /// <exception cref="InvalidDataException">It surely is not.</exception>
    internal static bool Proves(Stream content, string hash)
    {
        if (!hash.StartsWith(PREFIX, StringComparison.Ordinal)) return false;
        content.Position = 0;
        return PREFIX + Convert.ToHexStringLower(SHA256.HashData(content)) == hash
            ? true : throw new InvalidDataException("It is not what the host published.");
    }
}
