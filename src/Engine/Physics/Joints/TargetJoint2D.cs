using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>Pulls a point (anchor) of its body towards a point of the world (target), as a spring does.</summary>
public class TargetJoint2D : Joint2D
{
    [Saved] private Vector2 _anchor;
    [Saved] private Vector2 _target;
    [Saved] private bool _autoConfigureTarget = true;
    [Saved] private float _maxForce = 1000;
    [Saved] private float _dampingRatio = 1;
    [Saved] private float _frequency = 5;

    /// <summary>The point on the joint's own object, in the object's space.</summary>
    public Vector2 Anchor { get => _anchor; set => SetConnectionField(ref _anchor, value); }

    /// <summary>The point in the world.</summary>
    public Vector2 Target { get => _target; set => SetSettingField(ref _target, value); }

    /// <summary>Whether <see cref="Target"/> is set by itself, to where the anchor lies when the joint takes hold.</summary>
    public bool AutoConfigureTarget { get => _autoConfigureTarget; set => SetConnectionField(ref _autoConfigureTarget, value); }

    public float MaxForce { get => _maxForce; set => SetSettingField(ref _maxForce, MathF.Max(value, 0)); }

    /// <summary>At 0, the body swings about the target for ever; from 1 on, it comes to rest there without swinging.</summary>
    public float DampingRatio { get => _dampingRatio; set => SetSettingField(ref _dampingRatio, MathF.Max(value, 0)); }

    /// <summary>How many times a second the body would swing about the target. A higher number makes a stiffer spring.</summary>
    public float Frequency { get => _frequency; set => SetSettingField(ref _frequency, MathF.Max(value, 0)); }

    internal override Rigidbody2D? Partner => null;

    internal override void ConfigureAutomatically(Body own, Body other)
    {
        if (_autoConfigureTarget) _target = Transform.ToWorld(_anchor);
    }

    // The target is a setting of the solver's joint, not an anchor.
    internal override (Vector2 Own, Vector2 Other) FindAnchors() => (Transform.ToWorld(_anchor), Vector2.Zero);

    internal override Joint CreateSolverJoint(Body own, Vector2 ownAnchor, Body other, Vector2 otherAnchor) =>
        new FixedMouseJoint(own, own.GetWorldPoint(ownAnchor.ToSolver()));

    internal override void ApplySettings(Joint joint)
    {
        var spring = (FixedMouseJoint)joint;
        spring.WorldAnchorB = _target.ToSolver();
        spring.MaxForce = _maxForce;
        spring.DampingRatio = _dampingRatio;
        spring.Frequency = _frequency;
    }
}
