namespace Framework.Utility;

/// <summary>Finds out whether colliders lie completely inside others.</summary>
public static class Physics2DExtensions
{
    private const float PROBE_DEPTH = 0.004f; // units: how far behind an edge a point is tested

    /// <summary>Returns whether the second box lies inside the first. It may touch the edges of the first from inside.</summary>
    public static bool BoundsIsEncapsulated(Bounds Encapsulator, Bounds Encapsulating) =>
        Vector3.LessThanOrEqualAll(Encapsulator.Min, Encapsulating.Min) &&
        Vector3.LessThanOrEqualAll(Encapsulating.Max, Encapsulator.Max);

    /// <summary>Returns whether collider A lies inside collider B.</summary>
    public static bool IsInsideCollider(this Collider2D A, Collider2D B)
    {
        Bounds inner = A.Bounds;
        Bounds outer = B.Bounds;
        if (!BoundsIsEncapsulated(outer with { Center = outer.Center.WithZ(inner.Center.Z) }, inner)) return false;
        if (B is BoxCollider2D) return true;

        // B may not fill the whole box around it. So this tests the points at which A and B reach deepest into each other, moved by a
        // little.
        Separation2D separation = A.SeparationFrom(B);
        if (!separation.IsOverlapping) return false;
        Vector2 probeB = separation.PointB - separation.Normal * PROBE_DEPTH;
        Vector2 probeA = separation.PointA + separation.Normal * PROBE_DEPTH;
        bool inA = A.Contains(probeB);
        bool inB = B.Contains(probeA);
        return inA && inB ? B.Contains(probeB) : inA != inB;
    }

    /// <summary>
    /// Returns whether a collider lies inside another one that is switched on. If it only lies inside several of them together, the answer
    /// is false.
    /// </summary>
    public static bool IsColliderAInsideColliders(this Collider2D A, ReadOnlySpan<Collider2D?> colliders)
    {
        foreach (Collider2D? collider in colliders)
        {
            if (collider != null && collider.IsActiveAndEnabled && A.IsInsideCollider(collider)) return true;
        }
        return false;
    }

    /// <summary>
    /// Returns whether each of the first colliders lies inside one of the second. Only colliders that are switched on count, in both lists.
    /// </summary>
    public static bool AreCollidersAInsideCollidersB(ReadOnlySpan<Collider2D?> collidersA, ReadOnlySpan<Collider2D?> collidersB)
    {
        foreach (Collider2D? collider in collidersA)
        {
            if (collider != null && collider.IsActiveAndEnabled && !collider.IsColliderAInsideColliders(collidersB)) return false;
        }
        return true;
    }
}
