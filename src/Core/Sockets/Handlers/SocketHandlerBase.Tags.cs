namespace Framework.Core.Sockets;

// Finding the entry for a tag. The first that fits counts, and entries that are switched off fit too unless it says otherwise.
public abstract partial class SocketHandlerBase
{
    /// <summary>Asked for no tag, it finds the first entry without one.</summary>
    public SocketHandlerTagData? GetTagData(SocketTag? tag) => FindTagData(tag, static (entry, tag) => entry.tag == tag);

    public SocketHandlerTagData? GetTagData(Socket socket) =>
        FindTagData(socket, static (entry, socket) => socket.HasTag(entry.tag));

    public SocketHandlerTagData? HasTag(SocketTag? tag, bool includeDisabled = false) => includeDisabled
        ? FindTagData(tag, static (entry, tag) => SocketTag.Matches(entry.tag, tag))
        : FindTagData(tag, static (entry, tag) => entry.enabled && SocketTag.Matches(entry.tag, tag));

    /// <param name="socketTagName">A whole name or, without exact comparison, a part of one in lower case.</param>
    public SocketHandlerTagData? HasTag(string? socketTagName, bool exactComparison) => string.IsNullOrEmpty(socketTagName)
        ? null
        : FindTagData(socketTagName, (entry, name) => SocketTag.IsNamed(entry.tag, name, exactComparison));

    /// <summary>The entry for the earliest of the given tags that it has.</summary>
    public SocketHandlerTagData? HasTag(SocketTag?[]? tags)
    {
        foreach (SocketTag? tag in tags ?? [])
        {
            if (HasTag(tag, includeDisabled: true) is { } entry) return entry;
        }
        return null;
    }

    public void SetActiveTagData(SocketTag? tag, bool active) => HasTag(tag, includeDisabled: true)?.enabled = active;

    /// <summary>Whether an entry that is switched on names one of the socket's tags.</summary>
    protected bool FitsTagsOf(Socket socket) =>
        FindTagData(socket, static (entry, socket) => entry.enabled && socket.HasTag(entry.tag)) is not null;

    // Sockets ask in every frame of a drag: what is sought is handed in, so that nothing is allocated.
    private SocketHandlerTagData? FindTagData<T>(T sought, Func<SocketHandlerTagData, T, bool> fits)
    {
        foreach (SocketHandlerTagData? entry in tagData ?? [])
        {
            if (entry is not null && fits(entry, sought)) return entry;
        }
        return null;
    }
}
