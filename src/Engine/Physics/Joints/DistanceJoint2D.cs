using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>Keeps two points at the same distance, as a rod does, or within this distance, as a string does.</summary>
public class DistanceJoint2D : AnchoredJoint2D
{
    private const float MIN_DISTANCE = 0.005f; // units

    [Saved] private float _distance = 1;
    [Saved] private bool _autoConfigureDistance = true;
    [Saved] private bool _maxDistanceOnly;

    public DistanceJoint2D() => AutoConfigureConnectedAnchor = false;

    public float Distance { get => _distance; set => SetSettingField(ref _distance, MathF.Max(value, MIN_DISTANCE)); }

    /// <summary>Whether <see cref="Distance"/> is set by itself, to how far the points are apart when the joint takes hold.</summary>
    public bool AutoConfigureDistance
    {
        get => _autoConfigureDistance;
        set => SetConnectionField(ref _autoConfigureDistance, value);
    }

    /// <summary>Whether the joint is a string, so that the points may come nearer to each other.</summary>
    public bool MaxDistanceOnly { get => _maxDistanceOnly; set => SetConnectionField(ref _maxDistanceOnly, value); }

    internal override void ConfigureAutomatically(Body own, Body other)
    {
        base.ConfigureAutomatically(own, other);
        if (!_autoConfigureDistance) return;
        var anchors = FindAnchors();
        _distance = MathF.Max(Vector2.Distance(anchors.Own, anchors.Other), MIN_DISTANCE);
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
