using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>
/// Lets its body turn about a point: a sign that swings on a pin, or a link of a chain. Angles are in degrees, counter-clockwise.
/// </summary>
public class HingeJoint2D : AnchoredJoint2D
{
    [Saved] private bool _useMotor;
    [Saved] private bool _useLimits;
    [Saved] private float _motorSpeed;
    [Saved] private float _maxMotorTorque = 10000;
    [Saved] private float _lowerAngle;
    [Saved] private float _upperAngle = 359;

    /// <summary>The angle between the two bodies when the joint took hold, in radians. The limits count from it.</summary>
    private float _restAngle;

    /// <summary>Whether a motor turns the body.</summary>
    public bool UseMotor { get => _useMotor; set => SetSettingField(ref _useMotor, value); }

    /// <summary>Degrees a second.</summary>
    public float MotorSpeed { get => _motorSpeed; set => SetSettingField(ref _motorSpeed, value); }

    public float MaxMotorTorque { get => _maxMotorTorque; set => SetSettingField(ref _maxMotorTorque, value); }

    /// <summary>Whether the body turns only between the two angles, counted from how it stood when the joint took hold.</summary>
    public bool UseLimits { get => _useLimits; set => SetSettingField(ref _useLimits, value); }

    public float LowerAngle { get => _lowerAngle; set => SetSettingField(ref _lowerAngle, value); }

    public float UpperAngle { get => _upperAngle; set => SetSettingField(ref _upperAngle, value); }

    internal override void ConfigureAutomatically(Body own, Body other)
    {
        base.ConfigureAutomatically(own, other);
        _restAngle = own.Rotation - other.Rotation;
    }

    internal override Joint CreateSolverJoint(Body own, Vector2 ownAnchor, Body other, Vector2 otherAnchor) =>
        new RevoluteJoint(other, own, otherAnchor.ToSolver(), ownAnchor.ToSolver()) { ReferenceAngle = _restAngle };

    internal override void ApplySettings(Joint joint)
    {
        var hinge = (RevoluteJoint)joint;
        hinge.MotorEnabled = _useMotor;
        hinge.MotorSpeed = float.DegreesToRadians(_motorSpeed);
        hinge.MaxMotorTorque = _maxMotorTorque;
        hinge.LimitEnabled = _useLimits;

        // The solver needs the lower limit first, whichever way round the settings name them.
        var lower = float.DegreesToRadians(_lowerAngle);
        var upper = float.DegreesToRadians(_upperAngle);
        hinge.SetLimits(MathF.Min(lower, upper), MathF.Max(lower, upper));
    }
}
