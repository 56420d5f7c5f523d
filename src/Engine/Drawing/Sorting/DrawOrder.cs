using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Holds everything that is drawn, in the order of drawing. That is a tree: a list of entries (<see cref="DrawList"/>), in which each
/// sorting group has a list of its own. The tree is built anew when objects have moved in the hierarchy.
/// </summary>
internal static class DrawOrder
{
    private static readonly List<DrawEntry> _all = []; // each entry knows its own index here
    private static readonly DrawList _worldList = new(group: null);
    private static readonly DrawList _overlayList = new(group: null);
    private static bool _isStale;
    private static int _hierarchyVersion; // of the hierarchy for which the tree was built

    /// <summary>All entries, in no particular order. Valid only until an entry is added or removed.</summary>
    public static ReadOnlySpan<DrawEntry> All => CollectionsMarshal.AsSpan(_all);

    /// <summary>What cameras draw.</summary>
    public static DrawList World
    {
        get
        {
            RebuildIfStale();
            return _worldList;
        }
    }

    /// <summary>What is drawn over all cameras.</summary>
    public static DrawList Overlays
    {
        get
        {
            RebuildIfStale();
            return _overlayList;
        }
    }

    public static void Add(DrawEntry entry)
    {
        if (entry.JoinedIndex != DrawEntry.NOT_JOINED) return;
        entry.JoinedIndex = _all.Count;
        _all.Add(entry);
        Invalidate();
    }

    public static void Remove(DrawEntry entry)
    {
        if (entry.JoinedIndex == DrawEntry.NOT_JOINED) return;

        // The last entry fills the gap, so that no others have to move up.
        DrawEntry last = _all[^1];
        _all[entry.JoinedIndex] = last;
        last.JoinedIndex = entry.JoinedIndex;
        _all.RemoveAt(_all.Count - 1);
        entry.JoinedIndex = DrawEntry.NOT_JOINED;
        Invalidate();
    }

    /// <summary>Has the tree built anew before it is next used.</summary>
    public static void Invalidate() => _isStale = true;

    /// <summary>
    /// Whether an entry is drawn over the whole sorting group that contains an object. An entry inside that group doesn't count as over it.
    /// </summary>
    public static bool IsDrawnOver(DrawEntry entry, Transform member)
    {
        RebuildIfStale();
        DrawEntry? groupOfMember = ListAround(member).Group;

        // Go outwards from both, until they are in the same list: there, one is drawn over the other.
        for (DrawEntry? own = entry; own is not null; own = own.List?.Group)
        {
            for (DrawEntry? other = groupOfMember; other is not null; other = other.List?.Group)
            {
                if (own.List == other.List) return DrawEntry.Compare(own, other) > 0;
            }
        }

        return false;
    }

    private static void RebuildIfStale()
    {
        if (_isStale || _hierarchyVersion != Hierarchy.Version) Rebuild();
    }

    private static void Rebuild()
    {
        _worldList.Clear();
        _overlayList.Clear();
        foreach (DrawEntry entry in All) entry.Members?.Clear(); // only sorting groups have members
        foreach (DrawEntry entry in All) entry.SortInto(ListFor(entry));
        _isStale = false;
        _hierarchyVersion = Hierarchy.Version;
    }

    /// <summary>Returns the list in which an entry is sorted.</summary>
    private static DrawList ListFor(DrawEntry entry)
    {
        if (entry.IsOverlay) return _overlayList;
        if (entry.Owner is not SortingGroup group) return ListAround(entry.Owner.Transform);
        return group.IgnoresOuterGroup ? _worldList : ListAround(group.Transform.Parent); // not into its own list
    }

    /// <summary>Returns the list of the nearest sorting group on or above an object.</summary>
    private static DrawList ListAround(Transform? start)
    {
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
        _all.Clear();
        Rebuild();
    }
}
