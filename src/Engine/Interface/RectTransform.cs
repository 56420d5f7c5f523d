namespace Engine;

/// <summary>
/// A transform with a rectangle that hangs on its parent's by two anchors. Whatever is read follows from the parents
/// as they are now. Its position is that of its pivot.
/// </summary>
public sealed class RectTransform : Transform, ISaveCallbacks
{
    private static readonly Vector2 _middle = new(0.5f);

    [Saved] private Vector2 _anchorMin = _middle;
    [Saved] private Vector2 _anchorMax = _middle;
    [Saved] private Vector2 _pivot = _middle;
    [Saved] private Vector2 _anchoredPosition;
    [Saved] private Vector2 _sizeDelta = new(100, 100);

    private bool _isPlacing;

    /// <summary>Where its lower left corner is tied to the parent's rectangle, from 0 to 1 each way.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }

    /// <summary>Where its upper right corner is tied to the parent's rectangle, from 0 to 1 each way.</summary>
    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>The point of its rectangle that it turns and grows about, from 0 to 1 each way.</summary>
    public Vector2 Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Change(ref _anchoredPosition, value); }

    public Vector3 AnchoredPosition3D
    {
        get => AnchoredPosition.WithZ(LocalZ);
        set
        {
            LocalZ = value.Z;
            AnchoredPosition = value.XY();
        }
    }

    /// <summary>How much larger it is than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Change(ref _sizeDelta, value); }

    /// <summary>From the lower left anchor to its lower left corner; setting it leaves the opposite corner alone.</summary>
    public Vector2 OffsetMin { get => _anchoredPosition - _sizeDelta * _pivot; set => SetOffsets(value, OffsetMax); }

    /// <summary>From the upper right anchor to its upper right corner; setting it leaves the opposite corner alone.</summary>
    public Vector2 OffsetMax { get => OffsetMin + _sizeDelta; set => SetOffsets(OffsetMin, value); }

    /// <summary>Its rectangle in its own space, where the pivot is the origin.</summary>
    public Rect Rect { get; private set; } = new(-50, -50, 100, 100);

    /// <summary>Its present size; setting it keeps the anchors.</summary>
    public Vector2 Size { get => Rect.Size; set => SizeDelta = value - AnchorSpan; }

    /// <summary>The upright rectangle around its corners in the world.</summary>
    public Rect WorldRect => RectIn(null);

    /// <summary>The canvas that keeps it fitted to the screen or to a camera.</summary>
    internal Canvas? FittedBy { get; set; }

    private Rect ParentRect => Parent is RectTransform parent ? parent.Rect : default;

    private Vector2 AnchorSpan => ParentRect.Size * (_anchorMax - _anchorMin);

    private Vector2 AnchorPoint => ParentRect.Min + ParentRect.Size * _anchorMin + AnchorSpan * _pivot;

    /// <summary>Sets its width or height, and keeps the anchors.</summary>
    public void SetSize(Axis axis, float size) => SizeDelta = _sizeDelta.With(axis, size - AnchorSpan.Along(axis));

    /// <summary>Makes it fill its parent, but for a margin on each side.</summary>
    public void Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(margin), new Vector2(-margin));
    }

    /// <summary>Fills in its four corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        for (int i = 0; i < 4; i++) corners[i] = ToWorld(Corner(i));
    }

    /// <summary>The upright rectangle around its corners in another transform's space, or without one in the world.</summary>
    public Rect RectIn(Transform? space)
    {
        Vector2 min = Vector2.PositiveInfinity;
        Vector2 max = Vector2.NegativeInfinity;
        for (int i = 0; i < 4; i++)
        {
            Vector2 corner = CornerIn(space, i).XY();
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }
        return Rect.FromCorners(min, max);
    }

    void ISaveCallbacks.BeforeSave() { }

    void ISaveCallbacks.AfterLoad() => Place();

    internal override void WhenParentChanged() => Place();

    private protected override void WhenLocalPositionChanged()
    {
        if (!_isPlacing) _anchoredPosition = LocalXY - AnchorPoint;
    }

    private protected override void BeforeRecompute() => FittedBy?.UpdateFit();

    private Vector3 Corner(int index) => new(index < 2 ? Rect.X : Rect.Max.X, index is 0 or 3 ? Rect.Y : Rect.Max.Y, 0);

    // Up the tree where that leads there: exact, and right also while something above has scale 0.
    private Vector3 CornerIn(Transform? space, int index)
    {
        Vector3 corner = Corner(index);
        if (space is null) return ToWorld(corner);
        if (!IsChildOf(space)) return space.ToLocal(ToWorld(corner));
        for (Transform node = this; !ReferenceEquals(node, space); node = node.Parent!)
            corner = Vector3.Transform(corner * node.LocalScale, node.LocalRotation) + node.LocalPosition;
        return corner;
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        _anchoredPosition = min + _sizeDelta * _pivot;
        Place();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Place();
    }

    private void Place()
    {
        _isPlacing = true;
        LocalXY = AnchorPoint + _anchoredPosition;
        _isPlacing = false;

        Vector2 size = AnchorSpan + _sizeDelta;
        var rect = new Rect(-size * _pivot, size);
        if (rect == Rect) return;
        Rect = rect;
        foreach (Transform child in ChildList) child.WhenParentChanged();
    }
}
