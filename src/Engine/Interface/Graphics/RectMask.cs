namespace Engine;

/// <summary>Cuts the graphics below it to its rectangle: what sticks out is neither seen nor hit.</summary>
[Requires(typeof(RectTransform))]
public class RectMask : Behaviour
{
    /// <summary>What is left of <paramref name="clip"/>, in the world, for the children of <paramref name="node"/>.</summary>
    internal static Rect? ClipForChildren(Rect? clip, Transform node)
    {
        if (node.GetComponent<RectMask>() is not { IsEnabled: true }) return clip;
        Rect own = ((RectTransform)node).WorldRect;
        if (clip is not { } outer) return own;

        var min = Vector2.Max(own.Min, outer.Min);
        return Rect.FromCorners(min, Vector2.Max(min, Vector2.Min(own.Max, outer.Max)));
    }
}
