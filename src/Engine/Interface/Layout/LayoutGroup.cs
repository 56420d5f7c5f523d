namespace Engine;

/// <summary>Places its active children inside its own rectangle.</summary>
public abstract class LayoutGroup : LayoutController, ILayoutContent
{
    public RectOffset Padding = new();
    public TextAnchor ChildAlignment;

    private readonly List<RectTransform> _children = [];

    float ILayoutContent.PreferredSize(Axis axis) => ContentSize(FindChildren(), axis) + Padding.Total(axis);

    internal sealed override void Arrange(Axis axis) => Arrange(FindChildren(), axis);

    private protected abstract float ContentSize(List<RectTransform> children, Axis axis);

    private protected abstract void Arrange(List<RectTransform> children, Axis axis);

    private protected float InnerSize(Axis axis) => RectTransform.Size.Along(axis) - Padding.Total(axis);

    /// <summary>Where something of this size begins, from the left or upper edge.</summary>
    private protected float AlignedStart(Axis axis, float size) =>
        Padding.Leading(axis) + (InnerSize(axis) - size) * ChildAlignment.PositionInBox().Along(axis);

    private protected static void PlaceChild(RectTransform child, Axis axis, float start, float size)
    {
        var pivot = child.Pivot.Along(axis);
        var position = axis == Axis.Horizontal ? start + size * pivot : -start - size * (1 - pivot);
        var anchor = axis == Axis.Horizontal ? 0 : 1;
        child.AnchorMin = child.AnchorMin.With(axis, anchor);
        child.AnchorMax = child.AnchorMax.With(axis, anchor);
        child.SizeDelta = child.SizeDelta.With(axis, size);
        child.AnchoredPosition = child.AnchoredPosition.With(axis, position);
    }

    private List<RectTransform> FindChildren()
    {
        _children.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i) is RectTransform { GameObject.IsActiveSelf: true } child
                && LayoutElement.FindEnabled(child) is not { IgnoresLayout: true })
                _children.Add(child);
        return _children;
    }
}
