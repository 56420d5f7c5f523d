using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>A spring that draws a point of its body towards a point of the world.</summary>
public class TargetJoint2D : Joint2D
{
    [Saved] private Vector2 _anchor;
    [Saved] private Vector2 _target;
    [Saved] private bool _autoConfigureTarget = true;
    [Saved] private float _maxForce = 1000;
    [Saved] private float _dampingRatio = 1;
    [Saved] private float _frequency = 5;

    /// <summary>In its own object's space.</summary>
    public Vector2 Anchor { get => _anchor; set => SetConnectionField(ref _anchor, value); }

    public Vector2 Target { get => _target; set => SetSettingField(ref _target, value); }

    /// <summary>On, the target is put where the anchor lies when the joint takes hold.</summary>
    public bool AutoConfigureTarget { get => _autoConfigureTarget; set => SetConnectionField(ref _autoConfigureTarget, value); }

    public float MaxForce { get => _maxForce; set => SetSettingField(ref _maxForce, MathF.Max(value, 0)); }

    /// <summary>At 0 it swings on; at 1 it just doesn't overshoot.</summary>
    public float DampingRatio { get => _dampingRatio; set => SetSettingField(ref _dampingRatio, MathF.Max(value, 0)); }

    /// <summary>Swings a second: the higher, the stiffer.</summary>
    public float Frequency { get => _frequency; set => SetSettingField(ref _frequency, MathF.Max(value, 0)); }

    internal override Rigidbody2D? Partner => null;

    internal override void ConfigureAutomatically(Body own, Body other)
    {
        if (_autoConfigureTarget) _target = Transform.ToWorld(_anchor);
    }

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
