namespace Engine;

/// <summary>
/// The transform of an object of the interface: it also has a rectangle. The lower left and the upper right corner of this rectangle keep
/// their distances to two points of the parent's rectangle, the anchors. If both anchors are the same point, the rectangle has a fixed
/// size. If they lie apart, it grows with the parent.
/// </summary>
/// <remarks>
/// The position of the transform is that of the pivot, a point of the rectangle. Anchors and pivots are given as shares of a rectangle's
/// width and height, from (0, 0) at its lower left to (1, 1) at its upper right.
/// </remarks>
public sealed class RectTransform : Transform, ISaveCallbacks
{
    private static readonly Vector2 _middle = new(0.5f);
    private static readonly Vector2 _defaultSize = new(100, 100);

    [Saved] private Vector2 _anchorMin = _middle;
    [Saved] private Vector2 _anchorMax = _middle;
    [Saved] private Vector2 _pivot = _middle;
    [Saved] private Vector2 _anchoredPosition;
    [Saved] private Vector2 _sizeDelta = _defaultSize;

    private bool _isPlacing; // true while this class sets the position, and not other code

    /// <summary>The point of the parent's rectangle to which the lower left corner keeps its distance.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }

    /// <summary>The point of the parent's rectangle to which the upper right corner keeps its distance.</summary>
    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>The point of this rectangle about which it is turned and scaled.</summary>
    public Vector2 Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>
    /// The offset from the anchors to the pivot. If the anchors lie apart, it begins between them: at the point that the pivot has in the
    /// rectangle that they span.
    /// </summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Change(ref _anchoredPosition, value); }

    /// <summary><see cref="AnchoredPosition"/> together with the local z.</summary>
    public Vector3 AnchoredPosition3D
    {
        get => AnchoredPosition.WithZ(LocalZ);
        set
        {
            LocalZ = value.Z;
            AnchoredPosition = value.XY();
        }
    }

    /// <summary>How much larger the rectangle is than the one that the anchors span.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Change(ref _sizeDelta, value); }

    /// <summary>The offset from the lower left anchor to the lower left corner. Setting it doesn't move the other corner.</summary>
    public Vector2 OffsetMin { get => _anchoredPosition - _sizeDelta * _pivot; set => SetOffsets(value, OffsetMax); }

    /// <summary>The offset from the upper right anchor to the upper right corner. Setting it doesn't move the other corner.</summary>
    public Vector2 OffsetMax { get => OffsetMin + _sizeDelta; set => SetOffsets(OffsetMin, value); }

    /// <summary>The rectangle in the object's own space, whose origin is the pivot.</summary>
    public Rect Rect { get; private set; } = new(-_defaultSize * _middle, _defaultSize);

    /// <summary>The present width and height. Setting them keeps the anchors.</summary>
    public Vector2 Size { get => Rect.Size; set => SizeDelta = value - AnchorSpan; }

    /// <summary>The smallest upright rectangle in the world that contains all four corners.</summary>
    public Rect WorldRect => RectIn(null);

    /// <summary>Set while this is the rectangle of a canvas that follows a camera. The canvas then updates it before it is read.</summary>
    internal Canvas? FittedBy { get; set; }

    private Rect ParentRect => Parent is RectTransform parent ? parent.Rect : default;

    /// <summary>The size of the rectangle that the anchors span.</summary>
    private Vector2 AnchorSpan => ParentRect.Size * (_anchorMax - _anchorMin);

    /// <summary>The point from which <see cref="AnchoredPosition"/> counts, in the parent's own space.</summary>
    private Vector2 AnchorPoint => ParentRect.Min + ParentRect.Size * _anchorMin + AnchorSpan * _pivot;

    /// <summary>Sets the width or the height, and keeps the anchors.</summary>
    public void SetSize(Axis axis, float size) => SizeDelta = _sizeDelta.With(axis, size - AnchorSpan.Along(axis));

    /// <summary>Makes the rectangle fill that of the parent, now and when that changes.</summary>
    /// <param name="margin">The distance that is left free on each side.</param>
    public void Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(margin), new Vector2(-margin));
    }

    /// <summary>Fills in the positions of the four corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        for (int i = 0; i < 4; i++) corners[i] = ToWorld(LocalCorner(i));
    }

    /// <summary>Returns the smallest upright rectangle that contains all four corners, in the own space of another object.</summary>
    /// <param name="space">The other object, or null for the world.</param>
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

    internal override void WhenParentRectChanged() => Place();

    private protected override void WhenLocalPositionChanged()
    {
        // When other code moves the object, the distance to the anchors changes. When Place moves it, that distance stays.
        if (!_isPlacing) _anchoredPosition = LocalXY - AnchorPoint;
    }

    // The fit sets and reads this very transform. CanvasFit sees to it that this doesn't start the fit again.
    private protected override void BeforeRecompute() => FittedBy?.UpdateFit();

    /// <param name="index">0 for the lower left corner, 1 for the upper left, 2 for the upper right and 3 for the lower right one.</param>
    private Vector3 LocalCorner(int index)
    {
        bool isLeft = index is 0 or 1;
        bool isLower = index is 0 or 3;
        return new Vector3(isLeft ? Rect.X : Rect.Max.X, isLower ? Rect.Y : Rect.Max.Y, 0);
    }

    private Vector3 CornerIn(Transform? space, int index)
    {
        Vector3 corner = LocalCorner(index);
        if (space is null) return ToWorld(corner);
        if (!IsChildOf(space)) return space.ToLocal(ToWorld(corner));

        // Through the parents, and not through the world: so the result is exact, and right even if something further up has a scale of 0.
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

    /// <summary>Works out position and size from the anchors, and passes a change of size on to the children.</summary>
    private void Place()
    {
        _isPlacing = true;
        LocalXY = AnchorPoint + _anchoredPosition;
        _isPlacing = false;

        Vector2 size = AnchorSpan + _sizeDelta;
        var rect = new Rect(-size * _pivot, size);
        if (rect == Rect) return;
        Rect = rect;
        foreach (Transform child in ChildList) child.WhenParentRectChanged();
    }
}
