namespace Engine;

/// <summary>A collider that a query of <see cref="Physics2D"/> or <see cref="Collider2D"/> has found.</summary>
/// <param name="Collider">The collider that was found.</param>
/// <param name="Distance">How far the query's shape moved until it met the collider: 0 if it overlapped it from the start.</param>
/// <param name="Point">Where the two met, in the world.</param>
/// <param name="Normal">The direction at that point that leads straight out of the collider.</param>
public readonly record struct Hit2D(Collider2D Collider, float Distance, Vector2 Point, Vector2 Normal)
{
    public GameObject GameObject => Collider.GameObject;

    public Transform Transform => Collider.Transform;
}
