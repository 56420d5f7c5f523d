namespace Engine;

/// <summary>
/// Runs the components that arrange rectangles: layout groups, which place their children, and fitters, which change the size of their own
/// object. This happens before each frame is drawn.
/// </summary>
public static class Layout
{
    /// <summary>Arranges a rectangle and everything active below it at once, for code that can't wait for the next frame.</summary>
    public static void Rebuild(RectTransform rectangle)
    {
        if (!rectangle.GameObject.IsActiveInHierarchy) return;
        Arrange(rectangle, Axis.Horizontal);
        Arrange(rectangle, Axis.Vertical); // last, because the height of a text depends on its width
    }

    /// <summary>
    /// Returns the width or height that a rectangle should have: what its <see cref="LayoutElement"/> asks for, or else what its text,
    /// image or group needs, or else its present size.
    /// </summary>
    public static float PreferredSize(RectTransform rectangle, Axis axis)
    {
        LayoutElement? element = LayoutElement.FindEnabled(rectangle);
        float size = element?.Preferred.Along(axis) ?? -1;
        if (size < 0) size = SizeOfContent(rectangle, axis);
        if (size < 0) size = rectangle.Size.Along(axis);
        return Math.Max(size, element?.Min.Along(axis) ?? 0);
    }

    /// <summary>Returns the largest size that a component of the object needs, or a negative number if none needs any.</summary>
    private static float SizeOfContent(RectTransform rectangle, Axis axis)
    {
        float size = -1;
        foreach (Component component in rectangle.GameObject.Components)
        {
            if (component is ILayoutContent { IsEnabled: true } content) size = Math.Max(size, content.PreferredSize(axis));
        }
        return size;
    }

    private static void Arrange(Transform node, Axis axis)
    {
        // Fitters first, because a group on the same object needs to know how much room it has.
        foreach (Component component in node.GameObject.Components)
        {
            if (component is LayoutController { IsEnabled: true } fitter and not LayoutGroup) fitter.Arrange(axis);
        }
        foreach (Component component in node.GameObject.Components)
        {
            if (component is LayoutGroup { IsEnabled: true } group) group.Arrange(axis);
        }

        foreach (Transform child in node.ChildList)
        {
            if (child.GameObject.IsActiveSelf) Arrange(child, axis);
        }
    }
}
