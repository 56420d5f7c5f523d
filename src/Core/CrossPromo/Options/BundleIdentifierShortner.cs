using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>Short names of the family's apps, which save room in what is reported.</summary>
public class BundleIdentifierShortner
{
    /// <summary>What a short name is made of.</summary>
    public static readonly IReadOnlyList<char> AllowedChars = [.. "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz"];

    [Saved] private List<Entry> _entries = [];

    public bool TryGetShortIdentifier(string? bundleIdentifier, [NotNullWhen(true)] out string? shortIdentifier) =>
        (shortIdentifier = _entries.Find(entry => entry.BundleIdentifier == bundleIdentifier)?.ShortIdentifier) is not null;

    public class Entry
    {
        public string? ShortIdentifier;
        public string? BundleIdentifier;
    }
}
