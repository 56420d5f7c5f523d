using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>A joint between a point of its own object and a point of the other; by itself it holds nothing.</summary>
public class AnchoredJoint2D : Joint2D
{
    [Saved] private Vector2 _anchor;
    [Saved] private Vector2 _connectedAnchor;
    [Saved] private bool _autoConfigureConnectedAnchor = true;

    /// <summary>In its own object's space.</summary>
    public Vector2 Anchor { get => _anchor; set => SetConnectionField(ref _anchor, value); }

    /// <summary>In the connected body's space, or in the world's without one.</summary>
    public Vector2 ConnectedAnchor { get => _connectedAnchor; set => SetConnectionField(ref _connectedAnchor, value); }

    /// <summary>On, the connected anchor is put where the own anchor lies when the joint takes hold.</summary>
    public bool AutoConfigureConnectedAnchor
    {
        get => _autoConfigureConnectedAnchor;
        set => SetConnectionField(ref _autoConfigureConnectedAnchor, value);
    }

    internal override void ConfigureAutomatically(Body own, Body other)
    {
        if (!_autoConfigureConnectedAnchor) return;
        Vector2 point = Transform.ToWorld(_anchor);
        _connectedAnchor = ConnectedBody is { } body ? body.Transform.ToLocal(point) : point;
    }

    internal override (Vector2 Own, Vector2 Other) FindAnchors() => (
        Transform.ToWorld(_anchor),
        ConnectedBody is { } body ? body.Transform.ToWorld(_connectedAnchor) : _connectedAnchor);

    internal override Joint? CreateSolverJoint(Body own, Vector2 ownAnchor, Body other, Vector2 otherAnchor) => null;
}
