namespace Engine;

/// <summary>
/// Arranges its children one after another, in a row or a column. If there is too little room for the sizes that they prefer, all shrink
/// towards their least sizes. Room that is left over goes to those that are flexible.
/// </summary>
public abstract class LineLayoutGroup : LayoutGroup
{
    /// <summary>The distance between neighbours, in units of the canvas.</summary>
    public float Spacing;

    /// <summary>Whether the group sets the width of its children. If not, they keep the one that they have.</summary>
    public bool ControlsChildWidth = true;

    /// <summary>Whether the group sets the height of its children. If not, they keep the one that they have.</summary>
    public bool ControlsChildHeight = true;

    /// <summary>Whether all children are flexible, and so share the width that is left over.</summary>
    public bool ExpandsChildWidth;

    /// <summary>Whether all children are flexible, and so share the height that is left over.</summary>
    public bool ExpandsChildHeight;

    /// <summary>The axis along which the children follow each other.</summary>
    private protected abstract Axis Direction { get; }

    private protected override float ContentSize(List<RectTransform> children, Axis axis)
    {
        if (axis == Direction) return TotalRequest(children).Preferred;
        float largest = 0;
        foreach (RectTransform child in children) largest = Math.Max(largest, RequestOf(child, axis).Preferred);
        return largest;
    }

    private protected override void ArrangeChildren(List<RectTransform> children, Axis axis)
    {
        if (axis == Direction) ArrangeAlong(children);
        else ArrangeAcross(children, axis);
    }

    /// <summary>
    /// Gives each child a slot of the line. A child whose size isn't controlled keeps that size. If its slot is larger, the group's
    /// alignment says where in the slot the child stands.
    /// </summary>
    private void ArrangeAlong(List<RectTransform> children)
    {
        SizeRequest total = TotalRequest(children);
        float spare = InnerSize(Direction) - total.Preferred; // negative if there is too little room

        // How far each child goes from its preferred to its least size, from 0 to 1.
        float shrinking = 0;
        if (spare < 0 && total.Preferred > total.Min) shrinking = Math.Min(1, -spare / (total.Preferred - total.Min));

        // How much a child with a flexibility of 1 grows.
        float growth = spare > 0 && total.Flexible > 0 ? spare / total.Flexible : 0;

        float start = AlignedStart(Direction, total.SizeFor(shrinking, growth));
        foreach (RectTransform child in children)
        {
            SizeRequest request = RequestOf(child, Direction);
            float slot = request.SizeFor(shrinking, growth);
            float size = ControlsSize(Direction) ? slot : request.Preferred;
            float startInSlot = (slot - size) * ChildAlignment.PositionInBox().Along(Direction);
            PlaceChild(child, Direction, start + startInSlot, size);
            start += slot + Spacing;
        }
    }

    private void ArrangeAcross(List<RectTransform> children, Axis axis)
    {
        foreach (RectTransform child in children)
        {
            SizeRequest request = RequestOf(child, axis);
            bool fillsGroup = request.Flexible > 0 && ControlsSize(axis);
            float size = fillsGroup ? InnerSize(axis) : Math.Min(request.Preferred, InnerSize(axis));
            size = Math.Max(request.Min, size);
            PlaceChild(child, axis, AlignedStart(axis, size), size);
        }
    }

    /// <summary>Returns what all children need together along the line, with the gaps between them.</summary>
    private SizeRequest TotalRequest(List<RectTransform> children)
    {
        float gaps = Spacing * Math.Max(0, children.Count - 1);
        var total = new SizeRequest(Min: gaps, Preferred: gaps, Flexible: 0);
        foreach (RectTransform child in children)
        {
            SizeRequest request = RequestOf(child, Direction);
            total = new SizeRequest(
                total.Min + request.Min, total.Preferred + request.Preferred, total.Flexible + request.Flexible);
        }
        return total;
    }

    private SizeRequest RequestOf(RectTransform child, Axis axis)
    {
        bool expands = axis == Axis.Horizontal ? ExpandsChildWidth : ExpandsChildHeight;
        float expansion = expands ? 1 : 0;
        if (!ControlsSize(axis))
        {
            float size = child.Size.Along(axis);
            return new SizeRequest(Min: size, Preferred: size, expansion);
        }

        LayoutElement? element = LayoutElement.FindEnabled(child);
        float flexible = Math.Max(expansion, element?.Flexible.Along(axis) ?? 0);
        return new SizeRequest(element?.Min.Along(axis) ?? 0, Layout.PreferredSize(child, axis), flexible);
    }

    private bool ControlsSize(Axis axis) => axis == Axis.Horizontal ? ControlsChildWidth : ControlsChildHeight;

    /// <summary>How much room a child needs along one axis.</summary>
    /// <param name="Flexible">How much of the room that is left over it gets, compared with the others.</param>
    private readonly record struct SizeRequest(float Min, float Preferred, float Flexible)
    {
        /// <param name="shrinking">How far to go from the preferred to the least size, from 0 to 1.</param>
        /// <param name="growth">How much to add for a flexibility of 1.</param>
        public float SizeFor(float shrinking, float growth) => Maths.Lerp(Preferred, Min, shrinking) + Flexible * growth;
    }
}
