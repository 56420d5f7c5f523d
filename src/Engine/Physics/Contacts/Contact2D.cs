namespace Engine;

/// <summary>A meeting of two solid colliders, as one of them sees it. It may be kept and read in later frames.</summary>
/// <param name="Collider">The other collider.</param>
/// <param name="Body">The other collider's body, if it has one.</param>
/// <param name="OwnCollider">The collider on the side that is told.</param>
/// <param name="Point">Where they touch, in the world.</param>
/// <param name="Normal">The way out of the other collider there.</param>
/// <param name="RelativeVelocity">The other's velocity less our own, before the bump.</param>
public readonly record struct Contact2D(
    Collider2D Collider, Rigidbody2D? Body, Collider2D OwnCollider, Vector2 Point, Vector2 Normal, Vector2 RelativeVelocity)
{
    /// <summary>The other collider's own object, which need not be its body's.</summary>
    public GameObject GameObject => Collider.GameObject;

    public Transform Transform => Collider.Transform;
}
