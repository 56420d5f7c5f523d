namespace Framework.Utility;

/// <summary>Finds out whether colliders lie completely inside others.</summary>
public static class Physics2DExtensions
{
    private const float PROBE_DISTANCE = 0.004f; // units: how far outside an edge a point is tested

    /// <summary>Returns whether one box lies inside another. It may touch the edges of the outer one.</summary>
    public static bool BoundsIsEncapsulated(Bounds outer, Bounds inner) =>
        Vector3.LessThanOrEqualAll(outer.Min, inner.Min) && Vector3.LessThanOrEqualAll(inner.Max, outer.Max);

    /// <summary>Returns whether a collider lies inside another one.</summary>
    public static bool IsInsideCollider(this Collider2D inner, Collider2D outer)
    {
        Bounds innerBox = inner.Bounds;
        Bounds outerBox = outer.Bounds;
        outerBox.Center = outerBox.Center.WithZ(innerBox.Center.Z); // the depth doesn't count
        if (!BoundsIsEncapsulated(outerBox, innerBox)) return false;
        if (outer is BoxCollider2D) return true;

        // The outer collider may not fill the whole box around it, so the inner one may stick out in a corner.
        Separation2D separation = inner.SeparationFrom(outer);
        return separation.IsOverlapping && !SticksOut(inner, outer, separation);
    }

    /// <summary>Returns whether a collider lies inside at least one of several others that is switched on.</summary>
    public static bool IsColliderAInsideColliders(this Collider2D inner, ReadOnlySpan<Collider2D?> others)
    {
        foreach (Collider2D? outer in others)
        {
            if (outer != null && outer.IsActiveAndEnabled && inner.IsInsideCollider(outer)) return true;
        }
        return false;
    }

    /// <summary>
    /// Returns whether each of the first colliders lies inside one of the second. Only colliders that are switched on count, in both lists.
    /// </summary>
    public static bool AreCollidersAInsideCollidersB(ReadOnlySpan<Collider2D?> inners, ReadOnlySpan<Collider2D?> outers)
    {
        foreach (Collider2D? inner in inners)
        {
            if (inner != null && inner.IsActiveAndEnabled && !inner.IsColliderAInsideColliders(outers)) return false;
        }
        return true;
    }

    /// <summary>Returns whether a collider sticks out of another one that it overlaps, and whose box contains it.</summary>
    /// <remarks>
    /// This tests one point just beyond the edge of each collider, where they overlap most. If their edges cross, each collider contains
    /// the point beyond the other's edge. If one encloses the other, only the larger one does.
    /// </remarks>
    /// <param name="separation">From the inner one to the outer one. Its points are on their edges, where they overlap most.</param>
    private static bool SticksOut(Collider2D inner, Collider2D outer, Separation2D separation)
    {
        Vector2 justOutsideOuter = separation.PointB - separation.Normal * PROBE_DISTANCE;
        Vector2 justOutsideInner = separation.PointA + separation.Normal * PROBE_DISTANCE;
        bool doesInnerReachBeyond = inner.Contains(justOutsideOuter);
        bool doesOuterReachBeyond = outer.Contains(justOutsideInner);
        bool doesOneEncloseTheOther = doesInnerReachBeyond != doesOuterReachBeyond; // as the boxes tell, it is the outer one that does
        if (doesOneEncloseTheOther) return false;

        // A collider can consist of several pieces. If the outer one goes on there with its next piece, nothing sticks out.
        bool doesOuterGoOn = doesInnerReachBeyond && outer.Contains(justOutsideOuter);
        return !doesOuterGoOn;
    }
}
