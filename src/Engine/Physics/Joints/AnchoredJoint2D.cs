using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>
/// The base of joints that connect a point (anchor) of their own object with a point of another body, or of the world. It isn't
/// abstract, because saves can contain a plain one. That one holds nothing.
/// </summary>
public class AnchoredJoint2D : Joint2D
{
    [Saved] private Vector2 _anchor;
    [Saved] private Vector2 _connectedAnchor;
    [Saved] private bool _autoConfigureConnectedAnchor = true;

    /// <summary>The point on the joint's own object, in the object's space.</summary>
    public Vector2 Anchor { get => _anchor; set => SetConnectionField(ref _anchor, value); }

    /// <summary>The point on the other body, in its space, or in the world if the joint is tied to the world.</summary>
    public Vector2 ConnectedAnchor { get => _connectedAnchor; set => SetConnectionField(ref _connectedAnchor, value); }

    /// <summary>
    /// Whether <see cref="ConnectedAnchor"/> is set automatically, to the place of the own anchor, when the joint takes hold.
    /// </summary>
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
