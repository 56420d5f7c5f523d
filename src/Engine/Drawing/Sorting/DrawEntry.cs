using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A component's place in the order of drawing, from <see cref="Join"/> until <see cref="Leave"/>.</summary>
public sealed class DrawEntry
{
    internal const int NOT_JOINED = -1;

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
            Rerank();
        }
    }

    public int SortingOrder
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Rerank();
        }
    }

    /// <summary>Whether it is drawn over all cameras, in screen pixels, whatever group it lies in.</summary>
    public bool IsOverlay
    {
        get;
        set
        {
            if (field != value) DrawOrder.Invalidate();
            field = value;
        }
    }

    internal Component Owner { get; }

    // Exactly one of these three is set.
    internal Renderer? Renderer { get; }
    internal IDrawable? Drawable { get; }
    internal DrawList? Members { get; }

    /// <summary>The list that it is sorted in.</summary>
    internal DrawList? List { get; private set; }

    internal int JoinedIndex { get; set; } = NOT_JOINED;

    /// <summary>Layer and order in one number.</summary>
    internal long Rank { get; private set; }

    private Transform _transform = null!;
    private int _poseVersion;
    private float _z;
    private int _hierarchyOrder;

    public void Join() => DrawOrder.Add(this);

    public void Leave() => DrawOrder.Remove(this);

    internal static long RankOf(int layerId, int order) => ((long)SortingLayers.RankOf(layerId) << 33) + order;

    /// <summary>Below 0 when <paramref name="a"/> is drawn first, and so lies behind.</summary>
    internal static int Compare(DrawEntry a, DrawEntry b)
    {
        if (a.Rank != b.Rank) return a.Rank.CompareTo(b.Rank);
        if (a._z != b._z) return b._z.CompareTo(a._z);
        if (a._hierarchyOrder != b._hierarchyOrder) return a._hierarchyOrder.CompareTo(b._hierarchyOrder);
        return b.Owner.InstanceId.CompareTo(a.Owner.InstanceId); // on one object: ids count down, the younger is in front
    }

    internal void JoinList(DrawList list)
    {
        List = list;
        _transform = Owner.Transform;
        _hierarchyOrder = Owner.GameObject.HierarchyOrder;
        _poseVersion = _transform.Version;
        _z = _transform.Position.Z;
        list.Add(this);
    }

    /// <summary>Reads its depth anew, and tells whether that changed.</summary>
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

    private void Rerank()
    {
        Rank = RankOf(SortingLayerId, SortingOrder);
        List?.MarkUnsorted();
    }
}
