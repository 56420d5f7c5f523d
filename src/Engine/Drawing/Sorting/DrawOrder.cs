using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that is drawn, as a tree of sorting groups that is put together anew when the hierarchy changed.</summary>
internal static class DrawOrder
{
    private static readonly List<DrawEntry> _joined = [];
    private static readonly DrawList _worldList = new(null), _overlayList = new(null);
    private static bool _isStale;
    private static int _hierarchyVersion;

    /// <summary>In no order.</summary>
    public static ReadOnlySpan<DrawEntry> All => CollectionsMarshal.AsSpan(_joined);

    public static DrawList World => Current(_worldList);

    public static DrawList Overlays => Current(_overlayList);

    public static void Add(DrawEntry entry)
    {
        if (entry.JoinedIndex != DrawEntry.NOT_JOINED) return;
        entry.JoinedIndex = _joined.Count;
        _joined.Add(entry);
        Invalidate();
    }

    public static void Remove(DrawEntry entry)
    {
        if (entry.JoinedIndex == DrawEntry.NOT_JOINED) return;
        DrawEntry last = _joined[^1];
        _joined[entry.JoinedIndex] = last;
        last.JoinedIndex = entry.JoinedIndex;
        _joined.RemoveAt(_joined.Count - 1);
        entry.JoinedIndex = DrawEntry.NOT_JOINED;
        Invalidate();
    }

    public static void Invalidate() => _isStale = true;

    private static DrawList Current(DrawList list)
    {
        if (_isStale || _hierarchyVersion != Hierarchy.Version) Rebuild();
        return list;
    }

    private static void Rebuild()
    {
        _worldList.Clear();
        _overlayList.Clear();
        foreach (DrawEntry entry in All) entry.Members?.Clear();
        foreach (DrawEntry entry in All) entry.PlaceIn(entry.IsOverlay ? _overlayList : ListAround(entry));
        (_isStale, _hierarchyVersion) = (false, Hierarchy.Version);
    }

    private static DrawList ListAround(DrawEntry entry)
    {
        Transform? start = entry.Members is null ? entry.Owner.Transform : entry.Owner.Transform.Parent;
        for (Transform? transform = start; transform is not null; transform = transform.Parent)
        {
            if (transform.GetComponent<SortingGroup>()?.Entry is { JoinedIndex: not DrawEntry.NOT_JOINED } group)
                return group.Members!;
        }

        return _worldList;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        foreach (DrawEntry entry in All) entry.JoinedIndex = DrawEntry.NOT_JOINED;
        _joined.Clear();
        Rebuild();
    }
}
