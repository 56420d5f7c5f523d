namespace Engine;

/// <summary>What a query found.</summary>
/// <param name="Collider">The collider that was met.</param>
/// <param name="Distance">How far the cast went; 0 if it overlapped from the start.</param>
/// <param name="Point">Where they met, in the world.</param>
/// <param name="Normal">The way out of the collider there.</param>
public readonly record struct Hit2D(Collider2D Collider, float Distance, Vector2 Point, Vector2 Normal)
{
    public GameObject GameObject => Collider.GameObject;

    public Transform Transform => Collider.Transform;
}
