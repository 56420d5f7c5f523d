namespace Engine;

/// <summary>Arranges its active children inside its own rectangle. Subclasses decide how.</summary>
public abstract class LayoutGroup : LayoutController, ILayoutContent
{
    /// <summary>The distances that are left free at the edges of the rectangle.</summary>
    public RectOffset Padding = new();

    /// <summary>Where the children stand if the rectangle is larger than they need.</summary>
    public TextAnchor ChildAlignment;

    private readonly List<RectTransform> _children = []; // only used within a call; kept so that no frame allocates a list

    float ILayoutContent.PreferredSize(Axis axis) => ContentSize(FindChildren(), axis) + Padding.Total(axis);

    internal sealed override void Arrange(Axis axis) => ArrangeChildren(FindChildren(), axis);

    /// <summary>Returns the width or height that the children need together.</summary>
    private protected abstract float ContentSize(List<RectTransform> children, Axis axis);

    /// <summary>Sets the sizes and positions of all children along one axis, with <see cref="PlaceChild"/>.</summary>
    private protected abstract void ArrangeChildren(List<RectTransform> children, Axis axis);

    /// <summary>Returns the width or height of the rectangle without the padding.</summary>
    private protected float InnerSize(Axis axis) => RectTransform.Size.Along(axis) - Padding.Total(axis);

    /// <summary>Returns where something of this size has to begin, so that it is aligned. Counts from the left or upper edge.</summary>
    private protected float AlignedStart(Axis axis, float size) =>
        Padding.Leading(axis) + (InnerSize(axis) - size) * ChildAlignment.PositionInBox().Along(axis);

    /// <summary>Sets the size and position of a child along one axis.</summary>
    /// <param name="start">The distance from the left or upper edge of this rectangle to that of the child.</param>
    private protected static void PlaceChild(RectTransform child, Axis axis, float start, float size)
    {
        // The child is anchored to the left or upper edge. Positions count upwards, so those below the upper edge are negative.
        float pivot = child.Pivot.Along(axis);
        float position = axis == Axis.Horizontal ? start + size * pivot : -start - size * (1 - pivot);
        float anchor = axis == Axis.Horizontal ? 0 : 1;
        child.AnchorMin = child.AnchorMin.With(axis, anchor);
        child.AnchorMax = child.AnchorMax.With(axis, anchor);
        child.SizeDelta = child.SizeDelta.With(axis, size);
        child.AnchoredPosition = child.AnchoredPosition.With(axis, position);
    }

    private List<RectTransform> FindChildren()
    {
        _children.Clear();
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.GetChild(i) is not RectTransform { GameObject.IsActiveSelf: true } child) continue;
            bool isIgnored = LayoutElement.FindEnabled(child) is { IgnoresLayout: true };
            if (!isIgnored) _children.Add(child);
        }
        return _children;
    }
}
