namespace Engine;

/// <summary>What decides how many columns a grid has.</summary>
public enum GridConstraint
{
    /// <summary>As many columns as the rectangle is wide enough for.</summary>
    Flexible,
    FixedColumnCount,
    FixedRowCount,
}

/// <summary>Arranges its children in cells of the same size, row by row from the upper left.</summary>
public class GridLayoutGroup : LayoutGroup
{
    private const float TOLERANCE = 0.001f; // so that cells that fit exactly have room, in spite of rounding

    public Vector2 CellSize = new(100, 100);
    public Vector2 Spacing;
    public GridConstraint Constraint;

    /// <summary>The number of columns or rows, if the constraint fixes it.</summary>
    public int ConstraintCount = 2;

    private protected override float ContentSize(List<RectTransform> children, Axis axis)
    {
        int columns = CountColumns(children.Count);
        int rows = (children.Count + columns - 1) / columns;
        int cells = axis == Axis.Horizontal ? Math.Min(columns, children.Count) : rows;
        return cells == 0 ? 0 : cells * (CellSize + Spacing).Along(axis) - Spacing.Along(axis);
    }

    private protected override void ArrangeChildren(List<RectTransform> children, Axis axis)
    {
        int columns = CountColumns(children.Count);
        float start = AlignedStart(axis, ContentSize(children, axis));
        for (int i = 0; i < children.Count; i++)
        {
            int cell = axis == Axis.Horizontal ? i % columns : i / columns;
            PlaceChild(children[i], axis, start + cell * (CellSize + Spacing).Along(axis), CellSize.Along(axis));
        }
    }

    private int CountColumns(int children)
    {
        int columns = Constraint switch
        {
            GridConstraint.FixedColumnCount => ConstraintCount,
            GridConstraint.FixedRowCount => (int)MathF.Ceiling((float)children / Math.Max(1, ConstraintCount)),
            _ => (int)Math.Min(children, (InnerSize(Axis.Horizontal) + Spacing.X + TOLERANCE) / (CellSize.X + Spacing.X)),
        };
        return Math.Max(1, columns);
    }
}
