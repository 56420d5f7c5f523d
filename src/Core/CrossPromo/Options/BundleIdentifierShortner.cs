using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>
/// Gives the family's games short names, such as "1" for "talloway.sea", because a report of shown games may have only 99 characters.
/// </summary>
/// <remarks>The web host publishes the list as a JSON document with the fields of these classes, also the private one.</remarks>
public class BundleIdentifierShortner
{
    /// <summary>The characters of which short names consist. Only for whoever writes the document.</summary>
    public static readonly IReadOnlyList<char> AllowedChars = [.. "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz"];

    [Saved] private List<Entry> _entries = [];

    /// <returns>False if the game isn't in the list.</returns>
    public bool TryGetShortIdentifier(string? bundleIdentifier, [NotNullWhen(true)] out string? shortIdentifier)
    {
        Entry? found = _entries.Find(entry => entry.BundleIdentifier == bundleIdentifier);
        shortIdentifier = found?.ShortIdentifier;
        return shortIdentifier is not null;
    }

    public class Entry
    {
        public string? ShortIdentifier;
        public string? BundleIdentifier; // such as "talloway.sea"
    }
}
