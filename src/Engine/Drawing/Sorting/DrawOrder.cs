using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that is drawn, as a tree of sorting groups that is put together anew when the hierarchy changed.</summary>
internal static class DrawOrder
{
    private static readonly List<DrawEntry> _joined = [];
    private static readonly DrawList _worldList = new(null);
    private static readonly DrawList _overlayList = new(null);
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

    /// <summary>Whether it is drawn after the group around that place. The innermost list that both are in decides.</summary>
    public static bool IsDrawnOver(DrawEntry entry, Transform place)
    {
        Current(_worldList);
        DrawEntry? group = ListAround(place).Group;
        for (DrawEntry? a = entry; a is not null; a = a.List?.Group)
        {
            for (DrawEntry? b = group; b is not null; b = b.List?.Group)
            {
                if (a.List == b.List) return DrawEntry.Compare(a, b) > 0;
            }
        }
        return false;
    }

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
        foreach (DrawEntry entry in All) entry.JoinList(entry.IsOverlay ? _overlayList : ListAround(PlaceOf(entry)));
        _isStale = false;
        _hierarchyVersion = Hierarchy.Version;
    }

    // A group is itself in the one around it.
    private static Transform? PlaceOf(DrawEntry entry) =>
        entry.Members is null ? entry.Owner.Transform : entry.Owner is SortingGroup { IgnoresOuterGroup: true } ? null : entry.Owner.Transform.Parent;

    private static DrawList ListAround(Transform? place)
    {
        for (Transform? transform = place; transform is not null; transform = transform.Parent)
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
