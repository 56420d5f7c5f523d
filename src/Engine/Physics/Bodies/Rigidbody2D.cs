namespace Engine;

/// <summary>Makes an object move by physics, with all colliders on it and below it: it falls, bounces and swings.</summary>
public sealed class Rigidbody2D : Component
{
    private const float MIN_MASS = 1e-4f;

    [Saved] private BodyType2D _bodyType;
    [Saved] private PhysicsMaterial2D? _sharedMaterial;
    [Saved] private bool _isSimulated = true;
    [Saved] private bool _useAutoMass;
    [Saved] private float _mass = 1;
    [Saved] private float _linearDrag;
    [Saved] private float _angularDrag = 0.05f;
    [Saved] private float _gravityScale = 1;
    [Saved] private CollisionDetection2D _collisionDetection;
    [Saved] private SleepMode2D _sleepMode = SleepMode2D.StartAwake;
    [Saved] private Interpolation2D _interpolation;
    [Saved] private Constraints2D _constraints;

    private Vector2 _velocity;
    private float _angularVelocity;
    private PendingForces _pendingForces;

    /// <summary>Whether the body is dynamic, kinematic or static. When it stops being dynamic, its solid contacts end.</summary>
    public BodyType2D BodyType
    {
        get => _bodyType;
        set
        {
            bool stopsBeingDynamic = IsDynamic && value != BodyType2D.Dynamic;
            if (stopsBeingDynamic && Link != null) PhysicsWorld.Current.Solids.Interrupt(this); // overlaps with triggers go on
            SetSettingField(ref _bodyType, value);
        }
    }

    /// <summary>
    /// Whether the body takes part in physics. If not, it stands still, and neither queries nor contacts notice its colliders.
    /// </summary>
    public bool IsSimulated
    {
        get => _isSimulated;
        set
        {
            if (_isSimulated && !value && Link != null) PhysicsWorld.Current.InterruptContacts(this);
            SetSettingField(ref _isSimulated, value);
        }
    }

    /// <summary>
    /// The material of those colliders of the body that have none of their own. It is read at each contact, so it can change at any time.
    /// </summary>
    public PhysicsMaterial2D? SharedMaterial { get => _sharedMaterial.OrNone(); set => _sharedMaterial = value; }

    /// <summary>
    /// Whether the mass follows from the size: it is then the total area of the body's solid colliders, whatever <see cref="Mass"/> was
    /// set to.
    /// </summary>
    public bool UseAutoMass { get => _useAutoMass; set => SetSettingField(ref _useAutoMass, value); }

    public float Mass { get => _mass; set => SetSettingField(ref _mass, MathF.Max(value, MIN_MASS)); }

    /// <summary>How strongly movement is slowed down: 0 for not at all.</summary>
    public float LinearDrag { get => _linearDrag; set => SetSettingField(ref _linearDrag, MathF.Max(value, 0)); }

    /// <summary>How strongly turning is slowed down: 0 for not at all.</summary>
    public float AngularDrag { get => _angularDrag; set => SetSettingField(ref _angularDrag, MathF.Max(value, 0)); }

    /// <summary>Multiplies gravity for this body: 0 makes it float.</summary>
    public float GravityScale { get => _gravityScale; set => SetSettingField(ref _gravityScale, value); }

    public CollisionDetection2D CollisionDetection
    {
        get => _collisionDetection;
        set => SetSettingField(ref _collisionDetection, value);
    }

    public SleepMode2D SleepMode { get => _sleepMode; set => SetSettingField(ref _sleepMode, value); }

    /// <summary>Has no effect, because every frame ends on a whole physics step. Only the save format needs it.</summary>
    public Interpolation2D Interpolation { get => _interpolation; set => _interpolation = value; }

    public Constraints2D Constraints { get => _constraints; set => SetSettingField(ref _constraints, value); }

    /// <summary>Whether <see cref="Constraints"/> keep the body from turning.</summary>
    public bool FreezeRotation
    {
        get => (_constraints & Constraints2D.FreezeRotation) != 0;
        set => Constraints = value ? _constraints | Constraints2D.FreezeRotation : _constraints & ~Constraints2D.FreezeRotation;
    }

    /// <summary>Units a second. A value that is not finite is ignored.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set
        {
            if (float.IsFinite(value.LengthSquared())) _velocity = value;
            WakeUp();
        }
    }

    /// <summary>Degrees a second, counter-clockwise. A value that is not finite is ignored.</summary>
    public float AngularVelocity
    {
        get => _angularVelocity;
        set
        {
            if (float.IsFinite(value)) _angularVelocity = value;
            WakeUp();
        }
    }

    /// <summary>Whether the body has lain still for a while and now sleeps, until something touches or changes it.</summary>
    public bool IsAsleep { get; private set; }

    internal bool IsDynamic => _bodyType == BodyType2D.Dynamic;

    /// <summary>Changes with each setting that the physics world must learn of.</summary>
    internal int SettingsVersion { get; private set; }

    /// <summary>Connects the body with the physics world; null while its object is inactive.</summary>
    internal BodyLink? Link { get; private set; }

    /// <summary>
    /// Pushes the body at its centre of mass. A force acts during the next physics step, an impulse changes the velocity at once.
    /// </summary>
    public void AddForce(Vector2 force, ForceMode2D mode = ForceMode2D.Force)
    {
        if (!float.IsFinite(force.LengthSquared())) return;
        if (mode == ForceMode2D.Force) _pendingForces.Force += force;
        else if (IsDynamic) _velocity += force / _mass;
        WakeUp();
    }

    /// <summary>Pushes the body at a point of the world, which also turns it.</summary>
    public void AddForceAt(Vector2 force, Vector2 point, ForceMode2D mode = ForceMode2D.Force)
    {
        Vector2 centerOfMass = Link?.CenterOfMass ?? Transform.PositionXY;
        AddForce(force, mode);
        AddTorque(Vector2.Cross(point - centerOfMass, force), mode);
    }

    /// <summary>Turns the body counter-clockwise, from the next physics step on.</summary>
    public void AddTorque(float torque, ForceMode2D mode = ForceMode2D.Force)
    {
        if (!float.IsFinite(torque)) return;
        if (mode == ForceMode2D.Force) _pendingForces.Torque += torque;
        else _pendingForces.AngularImpulse += torque; // only the physics step knows how hard the body is to turn
        WakeUp();
    }

    public void WakeUp() => IsAsleep = false;

    public void Sleep() => SetMotion(Vector2.Zero, angularVelocity: 0, isAsleep: true);

    protected override void WhenCreated()
    {
        if (_sleepMode == SleepMode2D.StartAsleep) Sleep();
    }

    protected override void WhenEnabled() => Link = PhysicsWorld.Current.Add(this);

    protected override void WhenDisabled()
    {
        if (Link != null) PhysicsWorld.Current.Remove(Link);
        Link = null;
    }

    /// <summary>Sets the whole state of motion without waking the body.</summary>
    internal void SetMotion(Vector2 velocity, float angularVelocity, bool isAsleep)
    {
        _velocity = velocity;
        _angularVelocity = angularVelocity;
        IsAsleep = isAsleep;
    }

    /// <summary>Sets the mass to the area of the body's solid colliders if <see cref="UseAutoMass"/> is on.</summary>
    /// <returns>The mass that the body has now.</returns>
    internal float UpdateMass(float area)
    {
        if (_useAutoMass && area > 0) _mass = MathF.Max(area, MIN_MASS);
        return _mass;
    }

    /// <summary>Returns the forces that were added since the last physics step, and forgets them.</summary>
    internal PendingForces TakePendingForces()
    {
        PendingForces forces = _pendingForces;
        _pendingForces = default;
        return forces;
    }

    /// <summary>Sets a field that the physics world must learn of.</summary>
    private void SetSettingField<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) SettingsVersion++;
        field = value;
        WakeUp();
    }

    /// <summary>What pushes and turns the body in the next physics step.</summary>
    internal record struct PendingForces(Vector2 Force, float Torque, float AngularImpulse);
}
