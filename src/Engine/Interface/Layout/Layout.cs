namespace Engine;

/// <summary>Runs layout groups and fitters, and tells how large a rectangle would like to be.</summary>
public static class Layout
{
    /// <summary>Lays out the rectangle and everything active below it now, instead of before the next picture.</summary>
    public static void Rebuild(RectTransform rectangle)
    {
        if (!rectangle.GameObject.IsActiveInHierarchy) return;
        Arrange(rectangle, Axis.Horizontal);
        Arrange(rectangle, Axis.Vertical);
    }

    /// <summary>What its layout element asks for, else what its text, image or group needs, else its present size.</summary>
    public static float PreferredSize(RectTransform rectangle, Axis axis)
    {
        var element = LayoutElement.FindEnabled(rectangle);
        var size = element?.Preferred.Along(axis) ?? -1;
        if (size < 0)
            foreach (Component component in rectangle.GameObject.Components)
                if (component is ILayoutContent { IsEnabled: true } content) size = Math.Max(size, content.PreferredSize(axis));
        if (size < 0) size = rectangle.Size.Along(axis);
        return Math.Max(size, element?.Min.Along(axis) ?? 0);
    }

    private static void Arrange(Transform node, Axis axis)
    {
        // Fitters first: they decide how much room the group beside them has.
        foreach (Component component in node.GameObject.Components)
            if (component is LayoutController { IsEnabled: true } fitter and not LayoutGroup) fitter.Arrange(axis);
        foreach (Component component in node.GameObject.Components)
            if (component is LayoutGroup { IsEnabled: true } group) group.Arrange(axis);

        foreach (Transform child in node.ChildList)
            if (child.GameObject.IsActiveSelf) Arrange(child, axis);
    }
}
