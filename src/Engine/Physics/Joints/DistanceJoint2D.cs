using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>A rod that keeps two points a distance apart, or a string that only keeps them from parting further.</summary>
public class DistanceJoint2D : AnchoredJoint2D
{
    private const float SHORTEST = 0.005f;

    [Saved] private float _distance = 1;
    [Saved] private bool _autoConfigureDistance = true;
    [Saved] private bool _maxDistanceOnly;

    public DistanceJoint2D() => AutoConfigureConnectedAnchor = false;

    public float Distance { get => _distance; set => SetSettingField(ref _distance, MathF.Max(value, SHORTEST)); }

    /// <summary>On, the distance is the one found when the joint takes hold.</summary>
    public bool AutoConfigureDistance { get => _autoConfigureDistance; set => SetConnectionField(ref _autoConfigureDistance, value); }

    /// <summary>On, it is a string.</summary>
    public bool MaxDistanceOnly { get => _maxDistanceOnly; set => SetConnectionField(ref _maxDistanceOnly, value); }

    internal override void ConfigureAutomatically(Body own, Body other)
    {
        base.ConfigureAutomatically(own, other);
        var anchors = FindAnchors();
        if (_autoConfigureDistance) _distance = MathF.Max(Vector2.Distance(anchors.Own, anchors.Other), SHORTEST);
    }

    internal override Joint CreateSolverJoint(Body own, Vector2 ownAnchor, Body other, Vector2 otherAnchor) => _maxDistanceOnly
        ? new RopeJoint(other, own, otherAnchor.ToSolver(), ownAnchor.ToSolver())
        : new DistanceJoint(other, own, otherAnchor.ToSolver(), ownAnchor.ToSolver());

    internal override void ApplySettings(Joint joint)
    {
        if (joint is RopeJoint rope) rope.MaxLength = _distance;
        else ((DistanceJoint)joint).Length = _distance;
    }
}
