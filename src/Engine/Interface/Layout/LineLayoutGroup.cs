namespace Engine;

/// <summary>Puts its children one after another, shrinking them towards their least sizes when room is short.</summary>
public abstract class LineLayoutGroup : LayoutGroup
{
    public float Spacing;

    /// <summary>Whether children get the size they prefer; else they keep the one they have.</summary>
    public bool ControlsChildWidth = true;
    public bool ControlsChildHeight = true;

    /// <summary>Whether all children share the room that is left over.</summary>
    public bool ExpandsChildWidth;
    public bool ExpandsChildHeight;

    private protected abstract Axis Direction { get; }

    private protected override float ContentSize(List<RectTransform> children, Axis axis)
    {
        if (axis == Direction) return Total(children).Preferred;
        var largest = 0f;
        foreach (RectTransform child in children) largest = Math.Max(largest, WishOf(child, axis).Preferred);
        return largest;
    }

    private protected override void Arrange(List<RectTransform> children, Axis axis)
    {
        if (axis == Direction) ArrangeAlong(children);
        else ArrangeAcross(children, axis);
    }

    private void ArrangeAlong(List<RectTransform> children)
    {
        Wish total = Total(children);
        var spare = InnerSize(Direction) - total.Preferred;
        var shrink = spare < 0 && total.Preferred > total.Min ? Math.Min(1, -spare / (total.Preferred - total.Min)) : 0;
        var growth = spare > 0 && total.Flexible > 0 ? spare / total.Flexible : 0;

        var start = AlignedStart(Direction, Maths.Lerp(total.Preferred, total.Min, shrink) + total.Flexible * growth);
        foreach (RectTransform child in children)
        {
            Wish wish = WishOf(child, Direction);
            var slot = Maths.Lerp(wish.Preferred, wish.Min, shrink) + wish.Flexible * growth;
            var size = Controls(Direction) ? slot : wish.Preferred;
            PlaceChild(child, Direction, start + (slot - size) * ChildAlignment.PositionInBox().Along(Direction), size);
            start += slot + Spacing;
        }
    }

    private void ArrangeAcross(List<RectTransform> children, Axis axis)
    {
        foreach (RectTransform child in children)
        {
            Wish wish = WishOf(child, axis);
            var fills = wish.Flexible > 0 && Controls(axis);
            var size = Math.Max(wish.Min, fills ? InnerSize(axis) : Math.Min(wish.Preferred, InnerSize(axis)));
            PlaceChild(child, axis, AlignedStart(axis, size), size);
        }
    }

    private Wish Total(List<RectTransform> children)
    {
        var gaps = Spacing * Math.Max(0, children.Count - 1);
        var total = new Wish(gaps, gaps, 0);
        foreach (RectTransform child in children)
        {
            Wish wish = WishOf(child, Direction);
            total = new Wish(total.Min + wish.Min, total.Preferred + wish.Preferred, total.Flexible + wish.Flexible);
        }
        return total;
    }

    private Wish WishOf(RectTransform child, Axis axis)
    {
        float expansion = (axis == Axis.Horizontal ? ExpandsChildWidth : ExpandsChildHeight) ? 1 : 0;
        if (!Controls(axis)) return new Wish(child.Size.Along(axis), child.Size.Along(axis), expansion);

        var element = LayoutElement.FindEnabled(child);
        var flexible = Math.Max(expansion, element?.Flexible.Along(axis) ?? 0);
        return new Wish(element?.Min.Along(axis) ?? 0, Layout.PreferredSize(child, axis), flexible);
    }

    private bool Controls(Axis axis) => axis == Axis.Horizontal ? ControlsChildWidth : ControlsChildHeight;

    private readonly record struct Wish(float Min, float Preferred, float Flexible);
}
