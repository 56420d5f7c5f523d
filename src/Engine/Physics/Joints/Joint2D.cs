using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>
/// Ties its object's body to another body or to the world. It can be set up in any order and holds from the first step in
/// which both bodies are active and simulated.
/// </summary>
[Requires(typeof(Rigidbody2D))]
public abstract class Joint2D : Behaviour
{
    [Saved] private Rigidbody2D? _connectedBody;
    [Saved] private bool _enableCollision;
    [Saved] private float _breakForce = float.PositiveInfinity;
    [Saved] private float _breakTorque = float.PositiveInfinity;

    private JointLink? _link;

    private protected Joint2D() { }

    /// <summary>None ties it to the world. If the body is destroyed later, the joint lets go.</summary>
    public Rigidbody2D? ConnectedBody { get => _connectedBody.OrNone(); set => SetConnectionField(ref _connectedBody, value.OrNone()); }

    /// <summary>Whether the two bodies still bump into each other.</summary>
    public bool EnableCollision { get => _enableCollision; set => SetConnectionField(ref _enableCollision, value); }

    /// <summary>A joint that has to hold more than this is destroyed.</summary>
    public float BreakForce { get => _breakForce; set => _breakForce = value; }

    public float BreakTorque { get => _breakTorque; set => _breakTorque = value; }

    /// <summary>The body at the other end, though it be destroyed; null for the world.</summary>
    internal virtual Rigidbody2D? Partner => _connectedBody;

    protected override void WhenEnabled() => _link = PhysicsWorld.Current.Add(this);

    protected override void WhenDisabled()
    {
        if (_link != null) PhysicsWorld.Current.Remove(_link);
        _link = null;
    }

    /// <summary>Takes what is automatic from how the bodies stand now: once for each new connection.</summary>
    internal abstract void ConfigureAutomatically(Body own, Body other);

    /// <summary>The two points of the world that it holds on to.</summary>
    internal abstract (Vector2 Own, Vector2 Other) FindAnchors();

    /// <summary>Makes the solver's joint from anchors in the bodies' own spaces.</summary>
    internal abstract Joint? CreateSolverJoint(Body own, Vector2 ownAnchor, Body other, Vector2 otherAnchor);

    /// <summary>Hands over the settings that may change while it holds.</summary>
    internal virtual void ApplySettings(Joint joint) { }

    private protected void SetConnectionField<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) _link?.MarkConnectionChanged();
        field = value;
    }

    private protected void SetSettingField<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) _link?.MarkSettingsChanged();
        field = value;
    }
}
