namespace Engine;

/// <summary>How far two colliders, A and B, are apart, or how deep they overlap.</summary>
/// <param name="Distance">In units: negative if they overlap, and infinite if one of them has no shape.</param>
/// <param name="PointA">The point of A that is nearest to B, or deepest in it.</param>
/// <param name="PointB">The point of B that is nearest to A, or deepest in it.</param>
/// <param name="Normal">The direction from A to B. If A moves by this times the distance, the two just touch.</param>
public readonly record struct Separation2D(float Distance, Vector2 PointA, Vector2 PointB, Vector2 Normal)
{
    public bool IsValid => float.IsFinite(Distance);

    public bool IsOverlapping => Distance < 0;
}
