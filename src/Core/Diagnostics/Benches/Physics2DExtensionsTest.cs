namespace Framework.Diagnostics;

/// <summary>
/// Logs a line if one collider lies inside another. It was meant for an editor, which calls it while the object is selected. The game never
/// does.
/// </summary>
public class Physics2DExtensionsTest : Behaviour
{
    public Collider2D? colliderA;
    public Collider2D? colliderB;

    public void WhileSelected()
    {
        if (colliderA != null && colliderB != null && colliderA.IsInsideCollider(colliderB)) Debug.Log("da");
    }
}
