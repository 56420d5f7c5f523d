namespace Framework.Utility;

/// <summary>Methods for the ancestors and children of an object.</summary>
public static class TransformExtensions
{
    /// <summary>Returns an ancestor, or null if there are fewer.</summary>
    /// <param name="nth">
    /// 1 for the parent, 2 for its parent, and so on. Content that doesn't set this has 0, which gives the parent too.
    /// </param>
    public static Transform? GetNthParent(this Transform transform, int nth) => transform.GetAncestor(Math.Max(nth, 1));

    /// <summary>Returns whether the first object is the second one itself, or one of its descendants.</summary>
    public static bool IsChildOfRecurent(this Transform? t, Transform? parent) => t != null && t.IsChildOf(parent);

    /// <summary>Destroys all children of an object at the end of the frame.</summary>
    public static void DestroyChildren(this Transform t)
    {
        for (int i = t.ChildCount - 1; i >= 0; i--) Object.Destroy(t.GetChild(i).GameObject);
    }
}
