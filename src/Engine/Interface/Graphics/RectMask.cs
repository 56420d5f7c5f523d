namespace Engine;

/// <summary>Cuts all graphics below this object to the object's rectangle. What sticks out is neither seen nor hit by fingers.</summary>
[Requires(typeof(RectTransform))]
public class RectMask : Behaviour
{
    /// <summary>Returns the part of the world to which the children of an object are cut. Null if no mask cuts them.</summary>
    /// <param name="clip">The part to which the object itself is cut. Null if no mask cuts it.</param>
    internal static Rect? ClipForChildren(Rect? clip, Transform node)
    {
        if (node.GetComponent<RectMask>() is not { IsEnabled: true }) return clip;
        Rect own = ((RectTransform)node).WorldRect;
        if (clip is not { } outer) return own;

        // Rectangles that don't overlap leave one of size 0.
        Vector2 min = Vector2.Max(own.Min, outer.Min);
        Vector2 max = Vector2.Max(min, Vector2.Min(own.Max, outer.Max));
        return Rect.FromCorners(min, max);
    }
}
