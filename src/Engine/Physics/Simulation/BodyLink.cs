using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>Keeps a body and its twin in the solver alike: net changes go in before a step, the motion comes out after.</summary>
internal sealed class BodyLink
{
    /// <summary>The inertia per mass of a body without solid colliders, such as a link of a chain.</summary>
    private const float BARE_INERTIA = 1;

    /// <summary>In a second: units, and degrees. No step is then longer than the skin that the solver gives a wall.</summary>
    private const float SLOW = 0.6f;
    private const float SLOW_TURN = 10;

    private int? _poseVersion;
    private int? _settingsVersion;
    private bool _needsWeighing;
    private Vector2 _startOfStep;

    public BodyLink(Rigidbody2D owner, World world)
    {
        Owner = owner;
        Twin = world.CreateBody();
        Twin.Tag = owner;
    }

    public Rigidbody2D Owner { get; }

    public Body Twin { get; }

    /// <summary>The object's pose when the two were last alike.</summary>
    public BodyPose Pose { get; private set; }

    /// <summary>Whether the last step has given the object a new pose.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>Whether it could pass a thin wall within a step.</summary>
    public bool IsFast => Twin.Enabled && !Owner.IsAsleep
        && (Owner.Velocity.LengthSquared() > SLOW * SLOW || MathF.Abs(Owner.AngularVelocity) > SLOW_TURN);

    public Vector2 CenterOfMass => Owner.Transform.PositionXY + Twin.GetWorldVector(Twin.LocalCenter).FromSolver();

    /// <summary>1 for each axis that it may move along. The solver knows no frozen axes: we undo what it moves there.</summary>
    private Vector2 FreeAxes => new(
        (Owner.Constraints & Constraints2D.FreezeX) == 0 ? 1 : 0,
        (Owner.Constraints & Constraints2D.FreezeY) == 0 ? 1 : 0);

    public void WeighAgain() => _needsWeighing = true;

    public void SendSettingsAndPose()
    {
        if (_settingsVersion != Owner.SettingsVersion) SendSettings();
        if (_poseVersion == Owner.Transform.Version) return;
        var isNew = _poseVersion == null;
        _poseVersion = Owner.Transform.Version;

        var pose = BodyPose.Of(Owner.Transform);
        if (pose.IsNear(Pose) || !pose.IsFinite) return;
        if (!isNew) Twin.WakeWithNeighbours();
        Twin.Teleport(Pose = pose);
    }

    public void SendMotion()
    {
        var shove = Owner.TakeShove();
        if (!Twin.Enabled || Twin.BodyType == BodyType.Static) return;
        if (_needsWeighing) Weigh();
        if (Twin.Awake == Owner.IsAsleep) Twin.Awake = !Owner.IsAsleep;
        _startOfStep = Twin.Position.FromSolver();
        if (Owner.IsAsleep) return;

        Twin.LinearVelocity = (Owner.Velocity * FreeAxes).ToSolver();
        Twin.AngularVelocity = Owner.FreezeRotation ? 0 : float.DegreesToRadians(Owner.AngularVelocity);
        if (!Owner.IsDynamic) return;
        Twin.ApplyForce(((shove.Force + Physics2D.Gravity * (Owner.GravityScale * Owner.Mass)) * FreeAxes).ToSolver());
        Twin.ApplyTorque(shove.Torque);
        Twin.ApplyAngularImpulse(shove.Spin);
    }

    public void FetchMotion()
    {
        HasMoved = false;
        if (!Twin.Enabled || Twin.BodyType == BodyType.Static || (Owner.IsAsleep && !Twin.Awake)) return;

        // A kinematic body at rest must not be written: it follows its parent, which this step may have moved.
        HasMoved = Owner.IsDynamic || Owner.Velocity != Vector2.Zero || Owner.AngularVelocity != 0;
        if (FreeAxes != Vector2.One)
        {
            Twin.Position = Vector2.Lerp(_startOfStep, Twin.Position.FromSolver(), FreeAxes).ToSolver();
        }
        Owner.SetMotion(Twin.LinearVelocity.FromSolver() * FreeAxes, float.RadiansToDegrees(Twin.AngularVelocity), !Twin.Awake);
    }

    public void ShowPose()
    {
        new BodyPose(Twin.Position.FromSolver(), Twin.Rotation).ApplyTo(Owner.Transform);
        Pose = BodyPose.Of(Owner.Transform);
        _poseVersion = Owner.Transform.Version;
    }

    private void SendSettings()
    {
        if (_settingsVersion != null) Twin.WakeWithNeighbours();
        _settingsVersion = Owner.SettingsVersion;
        Twin.BodyType = Owner.BodyType switch
        {
            BodyType2D.Dynamic => BodyType.Dynamic,
            BodyType2D.Kinematic => BodyType.Kinematic,
            _ => BodyType.Static,
        };
        Twin.Enabled = Owner.IsSimulated;
        Twin.LinearDamping = Owner.LinearDrag;
        Twin.AngularDamping = Owner.AngularDrag;
        Twin.IsBullet = Owner.CollisionDetection == CollisionDetection2D.Continuous;
        Twin.SleepingAllowed = Owner.SleepMode != SleepMode2D.NeverSleep;
        Twin.FixedRotation = Owner.FreezeRotation;
        _needsWeighing = true;

        // A new type drops the solver's contacts; placing the body makes it look for them before the step, not after.
        Twin.SetTransform(Twin.Position, Twin.Rotation);
    }

    /// <summary>Spreads the body's mass evenly over its solid colliders, which the solver weighs at a density of 1.</summary>
    private void Weigh()
    {
        _needsWeighing = false;
        if (!Owner.IsDynamic) return;
        Twin.ResetMassData();

        var area = 0f;
        foreach (Fixture fixture in Twin.FixtureList) area += fixture.Shape.MassData.Mass;
        var mass = Owner.Weigh(area);
        var inertiaPerMass = area > 0 ? Twin.Inertia / Twin.Mass : BARE_INERTIA;
        Twin.Mass = mass;
        Twin.Inertia = inertiaPerMass * mass;
    }
}
