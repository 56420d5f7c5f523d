namespace Engine;

/// <summary>A graphic that a canvas shows.</summary>
/// <param name="Clip">The part of the world to which masks cut the graphic. Null if there are none.</param>
internal readonly record struct ShownGraphic(Graphic Graphic, Rect? Clip)
{
    /// <summary>Adds all graphics that a canvas draws to a list, those at the back first.</summary>
    /// <returns>The same list.</returns>
    public static List<ShownGraphic> Collect(Canvas canvas, List<ShownGraphic> found)
    {
        Collect(canvas.Transform, clip: null, found);
        return found;
    }

    private static void Collect(Transform node, Rect? clip, List<ShownGraphic> found)
    {
        foreach (Component component in node.GameObject.Components)
        {
            if (component is Graphic { IsRunning: true } graphic) found.Add(new(graphic, graphic.IsMaskable ? clip : null));
        }

        Rect? clipOfChildren = RectMask.ClipForChildren(clip, node);
        foreach (Transform child in node.ChildList)
        {
            // An inner canvas that is switched off shows nothing, and one that overrides sorting draws its own graphics.
            bool isDrawnHere = child.GetComponent<Canvas>() is null or { IsEnabled: true, OverridesSorting: false };
            if (isDrawnHere && child.GameObject.IsActiveSelf) Collect(child, clipOfChildren, found);
        }
    }
}
