namespace Engine;

/// <summary>A graphic that a canvas shows, with the rectangle of the world that the masks above cut it to.</summary>
internal readonly record struct ShownGraphic(Graphic Graphic, Rect? Clip)
{
    /// <summary>Adds those of a canvas to the list, back to front.</summary>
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

        clip = RectMask.ClipForChildren(clip, node);
        foreach (Transform child in node.ChildList)
        {
            bool isOurs = child.GetComponent<Canvas>() is null or { IsEnabled: true, OverridesSorting: false };
            if (isOurs && child.GameObject.IsActiveSelf) Collect(child, clip, found);
        }
    }
}
