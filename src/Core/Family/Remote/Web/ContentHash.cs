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

    /// <exception cref="InvalidDataException">The hash tells, and it is not that of the content.</exception>
    internal static void Check(Stream content, string hash)
    {
        if (!hash.StartsWith(PREFIX, StringComparison.Ordinal)) return;
        content.Position = 0;
        if (PREFIX + Convert.ToHexStringLower(SHA256.HashData(content)) != hash)
            throw new InvalidDataException("It is not what the host published.");
    }
}
