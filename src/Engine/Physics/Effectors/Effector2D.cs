namespace Engine;

/// <summary>
/// The base of components that change how things move which touch a surface or enter an area. An effector acts through those
/// colliders on its object for which <see cref="Collider2D.UsedByEffector"/> is set.
/// </summary>
public abstract class Effector2D : Behaviour
{
    [Saved] private bool _useColliderMask = true;
    [Saved] private LayerMask _colliderMask = LayerMask.Everything;

    private protected Effector2D() { }

    /// <summary>Whether the effector acts only on colliders on the layers of <see cref="ColliderMask"/>.</summary>
    public bool UseColliderMask { get => _useColliderMask; set => _useColliderMask = value; }

    public LayerMask ColliderMask { get => _colliderMask; set => _colliderMask = value; }

    internal bool ActsOn(Collider2D other) => !_useColliderMask || _colliderMask.Contains(other.GameObject.Layer);

    /// <summary>Called before each physics step for each dynamic body that touches the surface or is in the area.</summary>
    /// <param name="contact">The contact as the effector's side sees it: its own collider is the surface or the area.</param>
    /// <param name="seconds">The length of the step.</param>
    internal virtual void Push(Rigidbody2D body, in Contact2D contact, float seconds) { }

    /// <summary>Changes friction, bounce and belt speed of a contact with a solid surface, in each step.</summary>
    /// <param name="outwards">The direction from the surface to the other collider.</param>
    internal virtual void AdjustGrip(Vector2 outwards, ref Grip grip) { }
}
