using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>Keeps a body and its twin in the solver alike: net changes go in before a step, the motion comes out after.</summary>
internal sealed class BodyLink
{
    /// <summary>The inertia per mass of a body without solid colliders, such as a link of a chain.</summary>
    private const float BARE_INERTIA = 1;

    /// <summary>In a second: units, and degrees. No step is then longer than the skin that the solver gives a wall.</summary>
    private const float SLOW_SPEED = 0.6f;
    private const float SLOW_TURN_SPEED = 10;

    private int? _poseVersion;
    private int? _settingsVersion;
    private bool _isMassOutdated;
    private Vector2 _positionBeforeStep;

    public BodyLink(Rigidbody2D owner, World world)
    {
        Owner = owner;
        SolverBody = world.CreateBody();
        SolverBody.Tag = owner;
    }

    public Rigidbody2D Owner { get; }

    public Body SolverBody { get; }

    /// <summary>The object's pose when the two were last alike.</summary>
    public BodyPose Pose { get; private set; }

    /// <summary>Whether the last step has given the object a new pose.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>Whether it could pass a thin wall within a step.</summary>
    public bool IsFast => SolverBody.Enabled && !Owner.IsAsleep
        && (Owner.Velocity.LengthSquared() > SLOW_SPEED * SLOW_SPEED || MathF.Abs(Owner.AngularVelocity) > SLOW_TURN_SPEED);

    public Vector2 CenterOfMass => Owner.Transform.PositionXY + SolverBody.GetWorldVector(SolverBody.LocalCenter).FromSolver();

    /// <summary>1 for each axis that it may move along. The solver knows no frozen axes: we undo what it moves there.</summary>
    private Vector2 FreeAxes => new(
        (Owner.Constraints & Constraints2D.FreezeX) == 0 ? 1 : 0,
        (Owner.Constraints & Constraints2D.FreezeY) == 0 ? 1 : 0);

    public void MarkMassChanged() => _isMassOutdated = true;

    public void SendSettingsAndPose()
    {
        if (_settingsVersion != Owner.SettingsVersion) SendSettings();
        if (_poseVersion == Owner.Transform.Version) return;
        var isNew = _poseVersion == null;
        _poseVersion = Owner.Transform.Version;

        var pose = BodyPose.Of(Owner.Transform);
        if (pose.IsNear(Pose) || !pose.IsFinite) return;
        if (!isNew) SolverBody.WakeWithNeighbours();
        SolverBody.Teleport(Pose = pose);
    }

    public void SendMotion()
    {
        var shove = Owner.TakePendingForces();
        if (!SolverBody.Enabled || SolverBody.BodyType == BodyType.Static) return;
        if (_isMassOutdated) UpdateMass();
        if (SolverBody.Awake == Owner.IsAsleep) SolverBody.Awake = !Owner.IsAsleep;
        _positionBeforeStep = SolverBody.Position.FromSolver();
        if (Owner.IsAsleep) return;

        SolverBody.LinearVelocity = (Owner.Velocity * FreeAxes).ToSolver();
        SolverBody.AngularVelocity = Owner.FreezeRotation ? 0 : float.DegreesToRadians(Owner.AngularVelocity);
        if (!Owner.IsDynamic) return;
        SolverBody.ApplyForce(((shove.Force + Physics2D.Gravity * (Owner.GravityScale * Owner.Mass)) * FreeAxes).ToSolver());
        SolverBody.ApplyTorque(shove.Torque);
        SolverBody.ApplyAngularImpulse(shove.Spin);
    }

    public void FetchMotion()
    {
        HasMoved = false;
        if (!SolverBody.Enabled || SolverBody.BodyType == BodyType.Static || (Owner.IsAsleep && !SolverBody.Awake)) return;

        // A kinematic body at rest must not be written: it follows its parent, which this step may have moved.
        HasMoved = Owner.IsDynamic || Owner.Velocity != Vector2.Zero || Owner.AngularVelocity != 0;
        if (FreeAxes != Vector2.One)
        {
            SolverBody.Position = Vector2.Lerp(_positionBeforeStep, SolverBody.Position.FromSolver(), FreeAxes).ToSolver();
        }
        Owner.SetMotion(SolverBody.LinearVelocity.FromSolver() * FreeAxes, float.RadiansToDegrees(SolverBody.AngularVelocity), !SolverBody.Awake);
    }

    public void ApplyPoseToObject()
    {
        new BodyPose(SolverBody.Position.FromSolver(), SolverBody.Rotation).ApplyTo(Owner.Transform);
        Pose = BodyPose.Of(Owner.Transform);
        _poseVersion = Owner.Transform.Version;
    }

    private void SendSettings()
    {
        if (_settingsVersion != null) SolverBody.WakeWithNeighbours();
        _settingsVersion = Owner.SettingsVersion;
        SolverBody.BodyType = Owner.BodyType switch
        {
            BodyType2D.Dynamic => BodyType.Dynamic,
            BodyType2D.Kinematic => BodyType.Kinematic,
            _ => BodyType.Static,
        };
        SolverBody.Enabled = Owner.IsSimulated;
        SolverBody.LinearDamping = Owner.LinearDrag;
        SolverBody.AngularDamping = Owner.AngularDrag;
        SolverBody.IsBullet = Owner.CollisionDetection == CollisionDetection2D.Continuous;
        SolverBody.SleepingAllowed = Owner.SleepMode != SleepMode2D.NeverSleep;
        SolverBody.FixedRotation = Owner.FreezeRotation;
        _isMassOutdated = true;

        // A new type drops the solver's contacts; placing the body makes it look for them before the step, not after.
        SolverBody.SetTransform(SolverBody.Position, SolverBody.Rotation);
    }

    /// <summary>Spreads the body's mass evenly over its solid colliders, which the solver weighs at a density of 1.</summary>
    private void UpdateMass()
    {
        _isMassOutdated = false;
        if (!Owner.IsDynamic) return;
        SolverBody.ResetMassData();

        var area = 0f;
        foreach (Fixture fixture in SolverBody.FixtureList) area += fixture.Shape.MassData.Mass;
        var mass = Owner.UpdateMass(area);
        var inertiaPerMass = area > 0 ? SolverBody.Inertia / SolverBody.Mass : BARE_INERTIA;
        SolverBody.Mass = mass;
        SolverBody.Inertia = inertiaPerMass * mass;
    }
}
