namespace Engine;

/// <summary>
/// A contact of two solid colliders, as one of them sees it. Behaviours get it in their contact hooks, and may keep it: its values
/// don't change later.
/// </summary>
/// <param name="Collider">The other collider.</param>
/// <param name="Body">The other collider's body, if it has one.</param>
/// <param name="OwnCollider">The collider on the side that is told.</param>
/// <param name="Point">Where the two touch, in the world.</param>
/// <param name="Normal">The direction at that point that leads straight out of the other collider.</param>
/// <param name="RelativeVelocity">The other collider's velocity as seen from our own, before the two bounce.</param>
public readonly record struct Contact2D(
    Collider2D Collider, Rigidbody2D? Body, Collider2D OwnCollider, Vector2 Point, Vector2 Normal, Vector2 RelativeVelocity)
{
    /// <summary>The object of the other collider. Its body may be on another object further up.</summary>
    public GameObject GameObject => Collider.GameObject;

    public Transform Transform => Collider.Transform;
}
