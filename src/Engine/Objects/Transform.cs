namespace Engine;

/// <summary>
/// Where an object is, how it is turned and how large. The three are kept apart and no matrix is ever inverted, so a
/// scale of 0 on any axis harms nothing. Every change counts at once.
/// </summary>
public partial class Transform : Component
{
    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private Quaternion _localRotation = Quaternion.Identity;

    // What the last Move could not put into a float, so that moving far away and back ends at the same place.
    private Vector3 _roundedOff;

    // Worked out when read. A stale transform has only stale ones below it.
    private bool _isOutdated = true;
    private Matrix4x4 _localToWorld;
    private Quaternion _rotation;
    private Vector3 _worldScale;
    private int _version;

    internal Transform() { }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _roundedOff = default;
            if (_localPosition == value) return;
            _localPosition = value;
            Invalidate();
            WhenLocalPositionChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value) return;
            _localRotation = value.OrIdentity();
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value) return;
            _localScale = value;
            Invalidate();
        }
    }

    /// <summary>In the world. Along an axis that a parent has flattened to scale 0, the local coordinate is kept.</summary>
    public Vector3 Position
    {
        get => UpToDate()._localToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value, whereFlat: LocalPosition);
    }

    /// <summary>The product of all rotations from the root down; mirrored scales play no part in it.</summary>
    public Quaternion Rotation
    {
        get => UpToDate()._rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Conjugate(Parent.Rotation) * value.OrIdentity();
    }

    /// <summary>The product of all scales from the root down, signs kept.</summary>
    public Vector3 WorldScale
    {
        get => UpToDate()._worldScale;
        set => LocalScale = Parent is null ? value : Divide(value, Parent.WorldScale, whereFlat: LocalScale);
    }

    public Matrix4x4 LocalToWorld => UpToDate()._localToWorld;

    /// <summary>Changes whenever the pose in the world may have: what caches of that pose compare.</summary>
    public int Version => UpToDate()._version;

    /// <summary>Transforms elsewhere in the tree whose pose hangs on this one, as a canvas's on its camera's.</summary>
    internal List<Transform>? Followers { get; set; }

    /// <summary>The world position in the plane; setting it keeps z.</summary>
    public Vector2 PositionXY { get => Position.XY(); set => Position = value.WithZ(Position.Z); }

    public float X { get => Position.X; set => Position = Position with { X = value }; }

    public float Y { get => Position.Y; set => Position = Position with { Y = value }; }

    public float Z { get => Position.Z; set => Position = Position with { Z = value }; }

    /// <summary>The local position in the plane; setting it keeps z.</summary>
    public Vector2 LocalXY { get => LocalPosition.XY(); set => LocalPosition = value.WithZ(LocalPosition.Z); }

    public float LocalX { get => LocalPosition.X; set => LocalPosition = LocalPosition with { X = value }; }

    public float LocalY { get => LocalPosition.Y; set => LocalPosition = LocalPosition with { Y = value }; }

    public float LocalZ { get => LocalPosition.Z; set => LocalPosition = LocalPosition with { Z = value }; }

    /// <summary>In degrees, each read from 0 up to 360.</summary>
    public Vector3 EulerAngles { get => Rotation.ToEuler(); set => Rotation = Rotations.FromEuler(value); }

    /// <inheritdoc cref="EulerAngles"/>
    public Vector3 LocalEulerAngles { get => LocalRotation.ToEuler(); set => LocalRotation = Rotations.FromEuler(value); }

    /// <summary>Degrees counter-clockwise about z, read from 0 up to 360; setting it keeps the other two angles.</summary>
    public float Angle { get => EulerAngles.Z; set => EulerAngles = EulerAngles.WithZ(value); }

    /// <inheritdoc cref="Angle"/>
    public float LocalAngle
    {
        get => LocalEulerAngles.Z;
        set
        {
            // Nearly everything turns about z alone, and a room full of animals sets hundreds of these in each frame.
            if (_localRotation is { X: 0, Y: 0 }) LocalRotation = Rotations.AboutZ(value);
            else LocalEulerAngles = LocalEulerAngles.WithZ(value);
        }
    }

    /// <summary>Its own y axis in the world.</summary>
    public Vector3 Up { get => Vector3.Transform(Vector3.UnitY, Rotation); set => Rotation = Rotations.WithUp(value.XY()); }

    /// <summary>Its own x axis in the world.</summary>
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, UpToDate()._localToWorld);

    public Vector2 ToWorld(Vector2 localPoint) => ToWorld(localPoint.WithZ(0)).XY();

    /// <summary>Along an axis of scale 0 the answer is 0.</summary>
    public Vector3 ToLocal(Vector3 worldPoint) => ToLocal(worldPoint, whereFlat: default);

    /// <inheritdoc cref="ToLocal(Vector3)"/>
    public Vector2 ToLocal(Vector2 worldPoint) => ToLocal(worldPoint.WithZ(Z)).XY();

    /// <summary>Moves it along the world's axes. Moving back by the same offset ends exactly where it began.</summary>
    public void Move(Vector3 worldOffset)
    {
        Vector3 offset = Parent?.ToLocalOffset(worldOffset) ?? worldOffset;
        Vector3 position = LocalPosition;
        Vector3 roundedOff = default;
        for (int axis = 0; axis < 3; axis++)
        {
            double exact = (double)position[axis] + _roundedOff[axis] + offset[axis];
            position[axis] = (float)exact;
            roundedOff[axis] = (float)(exact - position[axis]);
        }
        LocalPosition = position;
        _roundedOff = roundedOff;
    }

    /// <summary>Moves it along its own turned axes, in world units.</summary>
    public void MoveAlongOwnAxes(Vector3 offset) => Move(Vector3.Transform(offset, Rotation));

    /// <summary>Turns it about its own axes by these degrees.</summary>
    public void Turn(Vector3 degrees) => LocalRotation *= Rotations.FromEuler(degrees);

    internal void Invalidate()
    {
        if (_isOutdated) return;
        _isOutdated = true;
        foreach (Transform child in ChildList) child.Invalidate();
        if (Followers is null) return;
        foreach (Transform follower in Followers) follower.Invalidate();
    }

    /// <summary>It has another parent, or its parent has another rectangle.</summary>
    internal virtual void WhenParentChanged() { }

    /// <summary>Its local position has changed.</summary>
    private protected virtual void WhenLocalPositionChanged() { }

    /// <summary>Lets a follower bring its local pose up to date.</summary>
    private protected virtual void BeforeRecompute() { }

    private Transform UpToDate()
    {
        if (_isOutdated) Recompute();
        return this;
    }

    private void Recompute()
    {
        BeforeRecompute();
        _localToWorld = Matrix4x4.CreateFromQuaternion(_localRotation);
        _localToWorld.X *= _localScale.X;
        _localToWorld.Y *= _localScale.Y;
        _localToWorld.Z *= _localScale.Z;
        _localToWorld.Translation = _localPosition;
        _rotation = _localRotation;
        _worldScale = _localScale;
        if (Parent?.UpToDate() is { } parent)
        {
            _localToWorld *= parent._localToWorld;
            _rotation = parent._rotation * _rotation;
            _worldScale *= parent._worldScale;
        }
        _isOutdated = false;
        _version++;
    }

    private Vector3 ToLocal(Vector3 worldPoint, Vector3 whereFlat)
    {
        UpToDate(); // a follower's local pose is only then up to date
        Vector3 inParent = Parent?.ToLocal(worldPoint, whereFlat: LocalPosition) ?? worldPoint;
        Vector3 local = Divide(Unturn(inParent - LocalPosition), LocalScale, whereFlat);
        return Vector3.ConditionalSelect(Vector3.Equals(WorldScale, Vector3.Zero), whereFlat, local);
    }

    private Vector3 ToLocalOffset(Vector3 worldOffset) =>
        Divide(Unturn(Parent?.ToLocalOffset(worldOffset) ?? worldOffset), LocalScale, whereFlat: default);

    private Vector3 Unturn(Vector3 offset) => Vector3.Transform(offset, Quaternion.Conjugate(_localRotation));

    private static Vector3 Divide(Vector3 value, Vector3 scale, Vector3 whereFlat) =>
        Vector3.ConditionalSelect(Vector3.LessThan(Vector3.Abs(scale), new Vector3(1e-12f)), whereFlat, value / scale);
}
