namespace Engine;

/// <summary>Changes what happens to things that meet those of its object's colliders that are marked as used by it.</summary>
public abstract class Effector2D : Behaviour
{
    [Saved] private bool _useColliderMask = true;
    [Saved] private LayerMask _colliderMask = LayerMask.Everything;

    private protected Effector2D() { }

    public bool UseColliderMask { get => _useColliderMask; set => _useColliderMask = value; }

    /// <summary>The layers that it acts on, if the mask is used.</summary>
    public LayerMask ColliderMask { get => _colliderMask; set => _colliderMask = value; }

    internal bool ActsOn(Collider2D other) => !_useColliderMask || _colliderMask.Contains(other.GameObject.Layer);

    /// <summary>Before each step, for each dynamic body that is in or on its collider.</summary>
    internal virtual void Push(Rigidbody2D body, in Contact2D contact, float seconds) { }

    internal virtual void AdjustGrip(Vector2 outwards, ref Grip grip) { }
}
