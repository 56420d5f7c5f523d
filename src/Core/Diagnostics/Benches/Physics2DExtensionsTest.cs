namespace Framework.Diagnostics;

/// <summary>
/// Helps to try out <see cref="Physics2DExtensions.IsInsideCollider"/> with two colliders in an editor of scenes. The game itself never uses
/// this component.
/// </summary>
public class Physics2DExtensionsTest : Behaviour
{
    public Collider2D? colliderA;
    public Collider2D? colliderB;

    /// <summary>
    /// Logs "da" (yes) if collider A lies inside collider B. An editor calls this while the component's object is selected.
    /// </summary>
    public void WhileSelected()
    {
        if (colliderA == null || colliderB == null) return;
        if (colliderA.IsInsideCollider(colliderB)) Debug.Log("da");
    }
}
