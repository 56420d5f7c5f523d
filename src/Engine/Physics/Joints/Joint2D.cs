using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>
/// Connects the body on its own object with another body, or with a fixed point of the world. The joint takes hold at the first
/// physics step in which both bodies are active and simulated, so it can be set up in any order.
/// </summary>
[Requires(typeof(Rigidbody2D))]
public abstract class Joint2D : Behaviour
{
    [Saved] private Rigidbody2D? _connectedBody;
    [Saved] private bool _enableCollision;
    [Saved] private float _breakForce = float.PositiveInfinity;
    [Saved] private float _breakTorque = float.PositiveInfinity;

    private JointLink? _link; // connects the joint with the physics world while it is active

    private protected Joint2D() { }

    /// <summary>The other body; null ties the joint to the world. If the other body is destroyed later, the joint holds nothing.</summary>
    public Rigidbody2D? ConnectedBody
    {
        get => _connectedBody.OrNone();
        set => SetConnectionField(ref _connectedBody, value.OrNone());
    }

    /// <summary>Whether the two bodies still collide with each other.</summary>
    public bool EnableCollision { get => _enableCollision; set => SetConnectionField(ref _enableCollision, value); }

    /// <summary>The joint is destroyed if it is pulled harder than this.</summary>
    public float BreakForce { get => _breakForce; set => _breakForce = value; }

    /// <summary>The joint is destroyed if it is turned harder than this.</summary>
    public float BreakTorque { get => _breakTorque; set => _breakTorque = value; }

    /// <summary>
    /// The other body, even if it was destroyed, or null for the world. Unlike <see cref="ConnectedBody"/>, this tells a joint whose
    /// other body is gone from one that is tied to the world.
    /// </summary>
    internal virtual Rigidbody2D? Partner => _connectedBody;

    protected override void WhenEnabled() => _link = PhysicsWorld.Current.Add(this);

    protected override void WhenDisabled()
    {
        if (_link != null) PhysicsWorld.Current.Remove(_link);
        _link = null;
    }

    /// <summary>Sets what follows from how the two bodies stand now. Called each time that the joint takes hold anew.</summary>
    internal abstract void ConfigureAutomatically(Body own, Body other);

    /// <summary>Returns the two connected points in the world.</summary>
    internal abstract (Vector2 Own, Vector2 Other) FindAnchors();

    /// <summary>Creates the joint that the solver, which computes the physics, uses for this one. Null if this one holds nothing.</summary>
    /// <param name="ownAnchor">The connected point in the space of <paramref name="own"/>.</param>
    /// <param name="otherAnchor">The connected point in the space of <paramref name="other"/>.</param>
    internal abstract Joint? CreateSolverJoint(Body own, Vector2 ownAnchor, Body other, Vector2 otherAnchor);

    /// <summary>Gives the solver's joint those settings that can change while it holds.</summary>
    internal virtual void ApplySettings(Joint joint) { }

    /// <summary>Sets a field whose change makes the joint take hold anew.</summary>
    private protected void SetConnectionField<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) _link?.MarkConnectionChanged();
        field = value;
    }

    /// <summary>Sets a field that can change while the joint holds.</summary>
    private protected void SetSettingField<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) _link?.MarkSettingsChanged();
        field = value;
    }
}
