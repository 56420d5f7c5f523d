namespace Framework.Core;

/// <summary>
/// Arranges the parts of a view once, when they have changed. A layout group that is left on arranges its parts again before every frame.
/// </summary>
public static class UIUtils
{
    /// <summary>Makes a rectangle as large as its children need. Without children, it gets the size 0.</summary>
    /// <param name="bonusWidth">Is added to the width of the children, in canvas units.</param>
    /// <param name="bonusHeight">Is added to the height of the children, in canvas units.</param>
    /// <param name="width">Whether to change the width.</param>
    /// <param name="height">Whether to change the height.</param>
    public static void UpdateSize(RectTransform rect, float bonusWidth, float bonusHeight, bool width, bool height)
    {
        ArgumentNullException.ThrowIfNull(rect);
        Layout.Rebuild(rect);
        Vector2 size = Vector2.Zero;
        if (rect.ChildCount > 0)
        {
            float canvasScale = Canvas.Containing(rect.Parent)?.ScaleFactor ?? 1;
            size = MeasureChildren(rect) / canvasScale + new Vector2(bonusWidth, bonusHeight);
        }
        if (width) rect.SetSize(Axis.Horizontal, size.X);
        if (height) rect.SetSize(Axis.Vertical, size.Y);
    }

    /// <summary>Arranges the children of a layout group once, and fits its size to them.</summary>
    /// <param name="width">Whether to change the width.</param>
    /// <param name="height">Whether to change the height.</param>
    public static void UpdateLayoutOnce(LayoutGroup layoutGroup, bool width, bool height)
    {
        ArgumentNullException.ThrowIfNull(layoutGroup);
        layoutGroup.IsEnabled = true;
        FitToChildren(layoutGroup, width, height);
        layoutGroup.IsEnabled = false;
    }

    /// <summary>Does the same as <see cref="UpdateLayoutOnce"/> for all layout groups in a view.</summary>
    public static void UpdateNestedLayoutOnce(RectTransform rect, bool width, bool height)
    {
        ArgumentNullException.ThrowIfNull(rect);
        List<LayoutGroup> groups = rect.GetComponentsBelow(new List<LayoutGroup>());
        foreach (LayoutGroup group in groups) group.IsEnabled = true;
        groups.Reverse(); // each group now comes after those inside it, whose sizes it needs
        foreach (LayoutGroup group in groups) FitToChildren(group, width, height);
        foreach (LayoutGroup group in groups) group.IsEnabled = false;
    }

    private static void FitToChildren(LayoutGroup group, bool width, bool height) => UpdateSize(
        (RectTransform)group.Transform, group.Padding.Horizontal, group.Padding.Vertical, width, height);

    /// <summary>Returns the size of the area that all children take together, in world units. There must be a child.</summary>
    private static Vector2 MeasureChildren(RectTransform rect)
    {
        Vector2 min = Vector2.PositiveInfinity;
        Vector2 max = Vector2.NegativeInfinity;
        foreach (RectTransform child in rect.Children.OfType<RectTransform>())
        {
            min = Vector2.Min(min, child.WorldRect.Min);
            max = Vector2.Max(max, child.WorldRect.Max);
        }
        return max - min;
    }
}
