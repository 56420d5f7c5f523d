namespace Engine;

/// <summary>How two colliders, A and B, stand to each other.</summary>
/// <param name="Distance">Negative when they overlap; infinite if one of them has no shape.</param>
/// <param name="PointA">A's point nearest to B, or deepest in it.</param>
/// <param name="PointB">B's point nearest to A, or deepest in it.</param>
/// <param name="Normal">Moving A by this times the distance makes them just touch.</param>
public readonly record struct Separation2D(float Distance, Vector2 PointA, Vector2 PointB, Vector2 Normal)
{
    public bool IsValid => float.IsFinite(Distance);

    public bool IsOverlapping => Distance < 0;
}
