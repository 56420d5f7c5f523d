namespace Engine;

/// <summary>Lets an object, with the colliders on and below it, fall, bounce and swing.</summary>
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

    /// <summary>A body that stops being dynamic ends its solid contacts, and keeps its velocity.</summary>
    public BodyType2D BodyType
    {
        get => _bodyType;
        set
        {
            if (IsDynamic && value != BodyType2D.Dynamic && Link != null) PhysicsWorld.Current.Solids.Interrupt(this);
            SetSettingField(ref _bodyType, value);
        }
    }

    /// <summary>Off, it stands still and nothing finds or touches its colliders, though they can still be cast.</summary>
    public bool IsSimulated
    {
        get => _isSimulated;
        set
        {
            if (_isSimulated && !value && Link != null) PhysicsWorld.Current.InterruptContacts(this);
            SetSettingField(ref _isSimulated, value);
        }
    }

    /// <summary>The material of those of its colliders that have none.</summary>
    public PhysicsMaterial2D? SharedMaterial { get => _sharedMaterial.OrNone(); set => _sharedMaterial = value; }

    /// <summary>On, each step sets the mass to the area of its solid colliders.</summary>
    public bool UseAutoMass { get => _useAutoMass; set => SetSettingField(ref _useAutoMass, value); }

    public float Mass { get => _mass; set => SetSettingField(ref _mass, MathF.Max(value, MIN_MASS)); }

    public float LinearDrag { get => _linearDrag; set => SetSettingField(ref _linearDrag, MathF.Max(value, 0)); }

    public float AngularDrag { get => _angularDrag; set => SetSettingField(ref _angularDrag, MathF.Max(value, 0)); }

    public float GravityScale { get => _gravityScale; set => SetSettingField(ref _gravityScale, value); }

    public CollisionDetection2D CollisionDetection
    {
        get => _collisionDetection;
        set => SetSettingField(ref _collisionDetection, value);
    }

    public SleepMode2D SleepMode { get => _sleepMode; set => SetSettingField(ref _sleepMode, value); }

    /// <summary>Kept for the save format: every frame ends on a whole step, so there is nothing to smooth.</summary>
    public Interpolation2D Interpolation { get => _interpolation; set => _interpolation = value; }

    public Constraints2D Constraints { get => _constraints; set => SetSettingField(ref _constraints, value); }

    public bool FreezeRotation
    {
        get => (_constraints & Constraints2D.FreezeRotation) != 0;
        set => Constraints = value ? _constraints | Constraints2D.FreezeRotation : _constraints & ~Constraints2D.FreezeRotation;
    }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set
        {
            if (float.IsFinite(value.LengthSquared())) _velocity = value;
            WakeUp();
        }
    }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float AngularVelocity
    {
        get => _angularVelocity;
        set
        {
            if (float.IsFinite(value)) _angularVelocity = value;
            WakeUp();
        }
    }

    /// <summary>A body that has lain still for a while sleeps until something changes or touches it.</summary>
    public bool IsAsleep { get; private set; }

    internal bool IsDynamic => _bodyType == BodyType2D.Dynamic;

    internal int SettingsVersion { get; private set; }

    /// <summary>Its place in the world, while its object is active.</summary>
    internal BodyLink? Link { get; private set; }

    public void AddForce(Vector2 force, ForceMode2D mode = ForceMode2D.Force)
    {
        if (!float.IsFinite(force.LengthSquared())) return;
        if (mode == ForceMode2D.Force) _pendingForces.Force += force;
        else if (IsDynamic) _velocity += force / _mass;
        WakeUp();
    }

    /// <summary>Pushes at a point of the world, which also turns the body.</summary>
    public void AddForceAt(Vector2 force, Vector2 point, ForceMode2D mode = ForceMode2D.Force)
    {
        AddForce(force, mode);
        AddTorque(Vector2.Cross(point - (Link?.CenterOfMass ?? Transform.PositionXY), force), mode);
    }

    /// <summary>Turns it counter-clockwise, from the next step on.</summary>
    public void AddTorque(float torque, ForceMode2D mode = ForceMode2D.Force)
    {
        if (!float.IsFinite(torque)) return;
        if (mode == ForceMode2D.Force) _pendingForces.Torque += torque;
        else _pendingForces.Spin += torque;
        WakeUp();
    }

    public void WakeUp() => IsAsleep = false;

    public void Sleep() => SetMotion(Vector2.Zero, 0, isAsleep: true);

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

    internal void SetMotion(Vector2 velocity, float angularVelocity, bool isAsleep)
    {
        _velocity = velocity;
        _angularVelocity = angularVelocity;
        IsAsleep = isAsleep;
    }

    /// <summary>Takes the area of its solid colliders, and answers the mass that holds.</summary>
    internal float UpdateMass(float area) => _useAutoMass && area > 0 ? _mass = MathF.Max(area, MIN_MASS) : _mass;

    internal PendingForces TakePendingForces()
    {
        PendingForces shove = _pendingForces;
        _pendingForces = default;
        return shove;
    }

    private void SetSettingField<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) SettingsVersion++;
        field = value;
        WakeUp();
    }

    /// <summary>What code has pushed with since the last step.</summary>
    internal record struct PendingForces(Vector2 Force, float Torque, float Spin);
}
