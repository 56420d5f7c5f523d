using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A component's place in the order of drawing. The component is drawn from <see cref="Join"/> until <see cref="Leave"/>.
/// </summary>
public sealed class DrawEntry
{
    internal const int NOT_JOINED = -1;

    private Transform _transform = null!;
    private int _poseVersion; // of the transform when its depth was last read
    private float _z;
    private int _hierarchyOrder;

    /// <param name="owner">The component whose object decides where the entry is sorted in.</param>
    /// <param name="drawable">Draws the component.</param>
    public DrawEntry(Component owner, IDrawable drawable)
    {
        Owner = owner;
        Drawable = drawable;
    }

    internal DrawEntry(Renderer renderer)
    {
        Owner = renderer;
        Renderer = renderer;
    }

    internal DrawEntry(SortingGroup group)
    {
        Owner = group;
        Members = new DrawList(this);
    }

    public int SortingLayerId
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UpdateRank();
        }
    }

    /// <summary>The order within the sorting layer. Higher is further in front.</summary>
    public int SortingOrder
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UpdateRank();
        }
    }

    /// <summary>Whether the component is drawn over all cameras, in pixels of the window, whatever group it lies in.</summary>
    public bool IsOverlay
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            DrawOrder.Invalidate();
        }
    }

    internal Component Owner { get; }

    // Exactly one of these three is set: it tells what kind of component this is, and how it is drawn.
    internal Renderer? Renderer { get; }
    internal IDrawable? Drawable { get; }
    internal DrawList? Members { get; }

    /// <summary>The list that the entry is sorted in.</summary>
    internal DrawList? List { get; private set; }

    /// <summary>The entry's index among all that are drawn, for <see cref="DrawOrder"/>; or <see cref="NOT_JOINED"/>.</summary>
    internal int JoinedIndex { get; set; } = NOT_JOINED;

    /// <summary>The sorting layer and the order within it in one number. Higher is further in front.</summary>
    internal long Rank { get; private set; }

    /// <summary>Begins to draw the component.</summary>
    public void Join() => DrawOrder.Add(this);

    /// <summary>Ends drawing the component.</summary>
    public void Leave() => DrawOrder.Remove(this);

    internal static long RankOf(int layerId, int order)
    {
        const int BITS_OF_ORDER = 32; // orders run from −2³¹ to 2³¹ − 1, so layers that are 2³² apart never overlap
        return ((long)SortingLayers.RankOf(layerId) << BITS_OF_ORDER) + order;
    }

    /// <summary>Returns less than 0 if <paramref name="a"/> is drawn first, and so lies behind <paramref name="b"/>.</summary>
    internal static int Compare(DrawEntry a, DrawEntry b)
    {
        if (a.Rank != b.Rank) return a.Rank.CompareTo(b.Rank);
        if (a._z != b._z) return b._z.CompareTo(a._z); // cameras look along z, so a higher one is further away
        if (a._hierarchyOrder != b._hierarchyOrder) return a._hierarchyOrder.CompareTo(b._hierarchyOrder);
        return b.Owner.InstanceId.CompareTo(a.Owner.InstanceId); // on one object, the newer is in front: run-time ids count down
    }

    /// <summary>Puts the entry into the list that it is sorted in, after the hierarchy has changed.</summary>
    internal void SortInto(DrawList list)
    {
        List = list;
        _transform = Owner.Transform;
        _hierarchyOrder = Owner.GameObject.HierarchyOrder;
        _poseVersion = _transform.Version;
        _z = _transform.Position.Z;
        list.Add(this);
    }

    /// <summary>Reads the component's depth again.</summary>
    /// <returns>Whether the depth has changed, so that the list must be sorted.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal bool RefreshDepth()
    {
        int version = _transform.Version;
        if (version == _poseVersion) return false;
        float before = _z;
        _poseVersion = version;
        _z = _transform.Position.Z;
        return _z != before;
    }

    private void UpdateRank()
    {
        Rank = RankOf(SortingLayerId, SortingOrder);
        List?.MarkUnsorted();
    }
}
