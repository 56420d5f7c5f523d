namespace Framework.Diagnostics;

/// <summary>Says whether one collider lies inside another, to an editor in which its object is selected. A game never asks.</summary>
public class Physics2DExtensionsTest : Behaviour
{
    public Collider2D? colliderA;
    public Collider2D? colliderB;

    public void WhileSelected()
    {
        if (colliderA != null && colliderB != null && colliderA.IsInsideCollider(colliderB)) Debug.Log("da");
    }
}
