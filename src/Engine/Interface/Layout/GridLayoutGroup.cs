namespace Engine;

public enum GridConstraint { Flexible, FixedColumnCount, FixedRowCount }

/// <summary>Puts its children into equal cells, row by row from the upper left.</summary>
public class GridLayoutGroup : LayoutGroup
{
    public Vector2 CellSize = new(100, 100);
    public Vector2 Spacing;
    public GridConstraint Constraint;
    public int ConstraintCount = 2;

    private protected override float ContentSize(List<RectTransform> children, Axis axis)
    {
        var columns = Columns(children.Count);
        var cells = axis == Axis.Horizontal ? Math.Min(columns, children.Count) : (children.Count + columns - 1) / columns;
        return cells == 0 ? 0 : cells * (CellSize + Spacing).Along(axis) - Spacing.Along(axis);
    }

    private protected override void Arrange(List<RectTransform> children, Axis axis)
    {
        var columns = Columns(children.Count);
        var start = AlignedStart(axis, ContentSize(children, axis));
        for (var i = 0; i < children.Count; i++)
        {
            var cell = axis == Axis.Horizontal ? i % columns : i / columns;
            PlaceChild(children[i], axis, start + cell * (CellSize + Spacing).Along(axis), CellSize.Along(axis));
        }
    }

    private int Columns(int children) => Math.Max(1, Constraint switch
    {
        GridConstraint.FixedColumnCount => ConstraintCount,
        GridConstraint.FixedRowCount => (int)MathF.Ceiling((float)children / Math.Max(1, ConstraintCount)),
        _ => (int)Math.Min(children, (InnerSize(Axis.Horizontal) + Spacing.X + 0.001f) / (CellSize.X + Spacing.X)),
    });
}
