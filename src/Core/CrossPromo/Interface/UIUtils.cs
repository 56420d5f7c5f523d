namespace Framework.Core;

/// <summary>Lays views out once, instead of before each picture.</summary>
public static class UIUtils
{
    /// <summary>Makes a rectangle as large as its children need, and a bit more.</summary>
    public static void UpdateSize(RectTransform rect, float bonusWidth, float bonusHeight, bool width, bool height)
    {
        ArgumentNullException.ThrowIfNull(rect);
        Layout.Rebuild(rect);
        Vector2 size = Vector2.Zero;
        if (rect.ChildCount > 0)
        {
            Vector2 min = Vector2.PositiveInfinity;
            Vector2 max = Vector2.NegativeInfinity;
            foreach (RectTransform child in rect.Children.OfType<RectTransform>())
            {
                min = Vector2.Min(min, child.WorldRect.Min);
                max = Vector2.Max(max, child.WorldRect.Max);
            }
            size = (max - min) / (Canvas.Above(rect.Parent)?.ScaleFactor ?? 1) + new Vector2(bonusWidth, bonusHeight);
        }
        if (width) rect.SetSize(Axis.Horizontal, size.X);
        if (height) rect.SetSize(Axis.Vertical, size.Y);
    }

    public static void UpdateLayoutOnce(LayoutGroup layoutGroup, bool width, bool height)
    {
        ArgumentNullException.ThrowIfNull(layoutGroup);
        layoutGroup.IsEnabled = true;
        Fit(layoutGroup, width, height);
        layoutGroup.IsEnabled = false;
    }

    /// <summary>The inner ones first, for the outer ones follow from them.</summary>
    public static void UpdateNestedLayoutOnce(RectTransform rect, bool width, bool height)
    {
        ArgumentNullException.ThrowIfNull(rect);
        List<LayoutGroup> groups = rect.GetComponentsBelow(new List<LayoutGroup>());
        foreach (LayoutGroup group in groups) group.IsEnabled = true;
        for (int i = groups.Count - 1; i >= 0; i--) Fit(groups[i], width, height);
        for (int i = groups.Count - 1; i >= 0; i--) groups[i].IsEnabled = false;
    }

    private static void Fit(LayoutGroup group, bool width, bool height) => UpdateSize(
        (RectTransform)group.Transform, group.Padding.Horizontal, group.Padding.Vertical, width, height);
}
