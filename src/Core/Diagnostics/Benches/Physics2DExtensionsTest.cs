namespace Framework.Diagnostics;

/// <summary>
/// Lets a developer try out <see cref="Physics2DExtensions.IsInsideCollider"/> with any two colliders. Nothing in the game uses this.
/// </summary>
public class Physics2DExtensionsTest : Behaviour
{
    public Collider2D? colliderA;
    public Collider2D? colliderB;

    /// <summary>Logs "da", which is Romanian for "yes", if collider A lies inside collider B.</summary>
    public void LogIfInside()
    {
        if (colliderA == null || colliderB == null) return;
        if (colliderA.IsInsideCollider(colliderB)) Debug.Log("da");
    }
}
