namespace Framework.Core;

/// <summary>
/// Arranges the parts of a view once, when they have changed. A layout group that is left on arranges its parts again before every frame.
/// </summary>
public static class UIUtils
{
    /// <summary>Makes a rectangle as large as its children need.</summary>
    /// <param name="bonusWidth">Added to that width, in canvas units. So is <paramref name="bonusHeight"/> to the height.</param>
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
        groups.Reverse(); // the innermost first, because the size of the outer groups depends on them
        foreach (LayoutGroup group in groups) FitToChildren(group, width, height);
        foreach (LayoutGroup group in groups) group.IsEnabled = false;
    }

    private static void FitToChildren(LayoutGroup group, bool width, bool height) => UpdateSize(
        (RectTransform)group.Transform, group.Padding.Horizontal, group.Padding.Vertical, width, height);

    /// <summary>Returns the size of the area that all children take together, in the world.</summary>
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
