namespace Framework.Utility;

/// <summary>Whether colliders lie wholly inside others.</summary>
public static class Physics2DExtensions
{
    private const float PROBE_DEPTH = 0.004f; // units

    /// <summary>Whether the second box lies inside the first; touching its border counts as inside.</summary>
    public static bool BoundsIsEncapsulated(Bounds Encapsulator, Bounds Encapsulating) =>
        Vector3.LessThanOrEqualAll(Encapsulator.Min, Encapsulating.Min) &&
        Vector3.LessThanOrEqualAll(Encapsulating.Max, Encapsulator.Max);

    public static bool IsInsideCollider(this Collider2D A, Collider2D B)
    {
        Bounds inner = A.Bounds;
        Bounds outer = B.Bounds;
        if (!BoundsIsEncapsulated(outer with { Center = outer.Center.WithZ(inner.Center.Z) }, inner)) return false;
        if (B is BoxCollider2D) return true;

        Separation2D separation = A.SeparationFrom(B);
        if (!separation.IsOverlapping) return false;
        Vector2 probeB = separation.PointB - separation.Normal * PROBE_DEPTH;
        Vector2 probeA = separation.PointA + separation.Normal * PROBE_DEPTH;
        bool inA = A.Contains(probeB);
        bool inB = B.Contains(probeA);
        return inA && inB ? B.Contains(probeB) : inA != inB;
    }

    /// <summary>Whether it lies inside one of those that are switched on; lying inside several together is not enough.</summary>
    public static bool IsColliderAInsideColliders(this Collider2D A, ReadOnlySpan<Collider2D?> colliders)
    {
        foreach (Collider2D? collider in colliders)
        {
            if (collider != null && collider.IsActiveAndEnabled && A.IsInsideCollider(collider)) return true;
        }
        return false;
    }

    /// <summary>Whether each of the first that is switched on lies inside one of the second.</summary>
    public static bool AreCollidersAInsideCollidersB(ReadOnlySpan<Collider2D?> collidersA, ReadOnlySpan<Collider2D?> collidersB)
    {
        foreach (Collider2D? collider in collidersA)
        {
            if (collider != null && collider.IsActiveAndEnabled && !collider.IsColliderAInsideColliders(collidersB)) return false;
        }
        return true;
    }
}
