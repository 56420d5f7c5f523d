using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>
/// Connects a <see cref="Rigidbody2D"/> with its body in the solver, the library that computes the physics. Before each step, what
/// game code has changed is sent to the solver's body. After the step, the object gets the motion that came out.
/// </summary>
/// <remarks>
/// The order of the calls matters: <see cref="SendSettingsAndPose"/>; then <see cref="ColliderFixtures.Update"/> of all colliders, which
/// needs the pose; <see cref="SendMotion"/>, which weighs the fixtures; the solver's step; <see cref="FetchMotion"/>; and at last
/// <see cref="ApplyPoseToObject"/>.
/// </remarks>
internal sealed class BodyLink
{
    /// <summary>The inertia for each unit of mass of a body without solid colliders, such as a link of a chain.</summary>
    private const float INERTIA_WITHOUT_COLLIDERS = 1;

    // Up to these speeds, no body can pass through a thin wall: it moves less in a step than the solver's margin around a wall.
    private const float SLOW_SPEED = 0.6f; // units a second
    private const float SLOW_TURN_SPEED = 10; // degrees a second

    private int? _poseVersion; // null until the first pose was sent
    private int? _settingsVersion; // null until the first settings were sent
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

    /// <summary>The pose that the object and the solver's body had when they last agreed.</summary>
    public BodyPose Pose { get; private set; }

    /// <summary>Whether the last step may have moved the body. A dynamic body that was awake counts even if it lay still.</summary>
    public bool MayHaveMoved { get; private set; }

    /// <summary>Whether the body could pass through a thin wall within one step.</summary>
    public bool IsFast
    {
        get
        {
            if (!SolverBody.Enabled || Owner.IsAsleep) return false;
            return Owner.Velocity.LengthSquared() > SLOW_SPEED * SLOW_SPEED || MathF.Abs(Owner.AngularVelocity) > SLOW_TURN_SPEED;
        }
    }

    public Vector2 CenterOfMass => Owner.Transform.PositionXY + SolverBody.GetWorldVector(SolverBody.LocalCenter).FromSolver();

    /// <summary>
    /// 1 for each axis along which the body may move, and 0 for each frozen one. The solver knows no frozen axes, so velocities are
    /// multiplied by this, and what the solver moves along a frozen axis is undone.
    /// </summary>
    private Vector2 FreeAxes => new(
        (Owner.Constraints & Constraints2D.FreezeX) == 0 ? 1 : 0,
        (Owner.Constraints & Constraints2D.FreezeY) == 0 ? 1 : 0);

    /// <summary>Has the mass worked out anew before the next step, because colliders have come or gone.</summary>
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
        Pose = pose;
        SolverBody.Teleport(pose);
    }

    public void SendMotion()
    {
        var forces = Owner.TakePendingForces();
        if (!SolverBody.Enabled || SolverBody.BodyType == BodyType.Static) return;
        if (_isMassOutdated) UpdateMass();
        bool isAwake = !Owner.IsAsleep;
        if (SolverBody.Awake != isAwake) SolverBody.Awake = isAwake;
        _positionBeforeStep = SolverBody.Position.FromSolver();
        if (!isAwake) return;

        SolverBody.LinearVelocity = (Owner.Velocity * FreeAxes).ToSolver();
        SolverBody.AngularVelocity = Owner.FreezeRotation ? 0 : float.DegreesToRadians(Owner.AngularVelocity);
        if (!Owner.IsDynamic) return;

        Vector2 weight = Physics2D.Gravity * (Owner.GravityScale * Owner.Mass);
        SolverBody.ApplyForce(((forces.Force + weight) * FreeAxes).ToSolver());
        SolverBody.ApplyTorque(forces.Torque);
        SolverBody.ApplyAngularImpulse(forces.AngularImpulse);
    }

    /// <summary>
    /// Takes over the velocity after a step. <see cref="MayHaveMoved"/> then tells whether to call <see cref="ApplyPoseToObject"/> as well.
    /// </summary>
    public void FetchMotion()
    {
        MayHaveMoved = false;
        if (!SolverBody.Enabled || SolverBody.BodyType == BodyType.Static) return;
        if (Owner.IsAsleep && !SolverBody.Awake) return;

        // A kinematic body at rest gets no pose from here: it follows its parent, which this step may have moved.
        MayHaveMoved = Owner.IsDynamic || Owner.Velocity != Vector2.Zero || Owner.AngularVelocity != 0;
        if (FreeAxes != Vector2.One)
        {
            SolverBody.Position = Vector2.Lerp(_positionBeforeStep, SolverBody.Position.FromSolver(), FreeAxes).ToSolver();
        }
        Vector2 velocity = SolverBody.LinearVelocity.FromSolver() * FreeAxes;
        Owner.SetMotion(velocity, float.RadiansToDegrees(SolverBody.AngularVelocity), isAsleep: !SolverBody.Awake);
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

        // After a change of its type, the solver's body has no contacts. Placing it again, where it already is, makes the solver
        // look for them before the next step, not after.
        SolverBody.SetTransform(SolverBody.Position, SolverBody.Rotation);
    }

    /// <summary>Spreads the body's mass evenly over its solid colliders.</summary>
    private void UpdateMass()
    {
        _isMassOutdated = false;
        if (!Owner.IsDynamic) return;
        SolverBody.ResetMassData();

        var area = 0f;
        foreach (Fixture fixture in SolverBody.FixtureList) area += fixture.Shape.MassData.Mass; // all have a density of 1
        var mass = Owner.UpdateMass(area);
        var inertiaPerMass = area > 0 ? SolverBody.Inertia / SolverBody.Mass : INERTIA_WITHOUT_COLLIDERS;
        SolverBody.Mass = mass;
        SolverBody.Inertia = inertiaPerMass * mass;
    }
}
