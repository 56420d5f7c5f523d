namespace Framework.Core.Sockets;

// Finds the item's entries. Each entry says that the item fits into the sockets with one tag, and how it sits there. If several entries
// fit, the first one is found. Entries that are switched off are found too, unless a method says otherwise.
public abstract partial class SocketHandlerBase
{
    /// <summary>Finds the entry for a tag.</summary>
    /// <param name="tag">If null, the first entry without a tag is found.</param>
    public SocketHandlerTagData? GetTagData(SocketTag? tag) => FindTagData(tag, static (entry, tag) => entry.tag == tag);

    /// <summary>Finds the entry for one of a socket's tags.</summary>
    public SocketHandlerTagData? GetTagData(Socket socket) =>
        FindTagData(socket, static (entry, socket) => socket.HasTag(entry.tag));

    /// <summary>Finds the entry for a tag, among those that are switched on or among all.</summary>
    public SocketHandlerTagData? HasTag(SocketTag? tag, bool includeDisabled = false) => includeDisabled
        ? FindTagData(tag, static (entry, tag) => SocketTag.Matches(entry.tag, tag))
        : FindTagData(tag, static (entry, tag) => entry.enabled && SocketTag.Matches(entry.tag, tag));

    /// <summary>Finds the entry for a tag with a name.</summary>
    /// <param name="socketTagName">The whole name of the tag or, without exact comparison, a part of it in lower case.</param>
    public SocketHandlerTagData? HasTag(string? socketTagName, bool exactComparison) => string.IsNullOrEmpty(socketTagName)
        ? null
        : FindTagData(socketTagName, (entry, name) => SocketTag.IsNamed(entry.tag, name, exactComparison));

    /// <summary>Finds the entry for the first of several tags that the item has at all.</summary>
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
        FindTagData(socket, static (entry, socket) => entry.enabled && socket.HasTag(entry.tag)) is not null;

    // "sought" is passed on to the lambda, which so captures nothing and allocates no memory. Sockets call this in every frame of a drag.
    private SocketHandlerTagData? FindTagData<T>(T sought, Func<SocketHandlerTagData, T, bool> fits)
    {
        foreach (SocketHandlerTagData? entry in tagData ?? [])
        {
            if (entry is not null && fits(entry, sought)) return entry;
        }
        return null;
    }
}
