namespace Framework.Core.Sockets;

// Finds the item's entries. Each entry says that the item fits into the sockets with one tag, and how it sits there. If several entries
// fit, the first one is found. An entry can be switched off, which means that the item doesn't fit into those sockets for now. Most methods
// find such an entry as well; only HasTag with a single tag, and FitsTagsOf, leave it out.
public abstract partial class SocketHandlerBase
{
    /// <summary>Finds the entry for a tag, even if it is switched off.</summary>
    /// <param name="tag">If null, the first entry without a tag is found.</param>
    public SocketHandlerTagData? GetTagData(SocketTag? tag) => FindEntry(tag, static (entry, tag) => entry.tag == tag);

    /// <summary>Finds the entry for one of a socket's tags, even if it is switched off.</summary>
    public SocketHandlerTagData? GetTagData(Socket socket) => FindEntry(socket, static (entry, socket) => socket.HasTag(entry.tag));

    /// <summary>Finds the entry for a tag. By default, an entry that is switched off isn't found.</summary>
    /// <param name="tag">If null, no entry is found.</param>
    /// <param name="includeDisabled">Whether an entry that is switched off is found too.</param>
    public SocketHandlerTagData? HasTag(SocketTag? tag, bool includeDisabled = false)
    {
        if (includeDisabled) return FindEntry(tag, static (entry, tag) => SocketTag.Matches(entry.tag, tag));
        return FindEntry(tag, static (entry, tag) => entry.enabled && SocketTag.Matches(entry.tag, tag));
    }

    /// <summary>Finds the entry for a tag with a name, even if it is switched off.</summary>
    /// <param name="socketTagName">The whole name of the tag or, without exact comparison, a part of it in lower case.</param>
    public SocketHandlerTagData? HasTag(string? socketTagName, bool exactComparison)
    {
        if (string.IsNullOrEmpty(socketTagName)) return null;
        if (exactComparison) return FindEntry(socketTagName, static (entry, name) => SocketTag.IsNamed(entry.tag, name, exactly: true));
        return FindEntry(socketTagName, static (entry, part) => SocketTag.IsNamed(entry.tag, part, exactly: false));
    }

    /// <summary>Finds the entry for the first of several tags for which the item has one, even if it is switched off.</summary>
    public SocketHandlerTagData? HasTag(SocketTag?[]? tags)
    {
        foreach (SocketTag? tag in tags ?? [])
        {
            if (HasTag(tag, includeDisabled: true) is { } entry) return entry;
        }
        return null;
    }

    /// <summary>Sets whether the item fits into sockets with a tag.</summary>
    public void SetActiveTagData(SocketTag? tag, bool active) => HasTag(tag, includeDisabled: true)?.enabled = active;

    /// <summary>Returns whether the item has an entry for one of a socket's tags that is switched on.</summary>
    protected bool FitsTagsOf(Socket socket) =>
        FindEntry(socket, static (entry, socket) => entry.enabled && socket.HasTag(entry.tag)) is not null;

    /// <summary>Finds the first entry that fits, or null if none does.</summary>
    /// <param name="sought">
    /// What the entry must fit. It is passed on to "fits", so that the lambda captures nothing. A lambda that captures something would
    /// allocate memory, and sockets ask for entries in every frame of a drag.
    /// </param>
    private SocketHandlerTagData? FindEntry<T>(T sought, Func<SocketHandlerTagData, T, bool> fits)
    {
        foreach (SocketHandlerTagData? entry in tagData ?? [])
        {
            if (entry is not null && fits(entry, sought)) return entry;
        }
        return null;
    }
}
