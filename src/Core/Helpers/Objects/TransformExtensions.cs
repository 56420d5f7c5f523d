namespace Framework.Utility;

/// <summary>Ancestors and children of a transform.</summary>
public static class TransformExtensions
{
    /// <summary>The ancestor that many levels up, and at least the parent; none above the root.</summary>
    public static Transform? GetNthParent(this Transform transform, int nth) => transform.GetAncestor(Math.Max(nth, 1));

    public static bool IsChildOfRecurent(this Transform? t, Transform? parent) => t != null && t.IsChildOf(parent);

    /// <summary>Destroys all its children late in the frame, the last one first.</summary>
    public static void DestroyChildren(this Transform t)
    {
        for (int i = t.ChildCount - 1; i >= 0; i--) Object.Destroy(t.GetChild(i).GameObject);
    }
}
