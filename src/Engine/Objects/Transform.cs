namespace Engine;

/// <summary>
/// The position, rotation and scale of an object. They are kept relative to the parent (local), and the values in the world are worked out
/// from all parents when they are read. Every change counts at once, for everything below as well. A scale of 0 is allowed: an object that
/// was flattened like this gets its shape back when the scale is set again.
/// </summary>
public partial class Transform : Component
{
    private const float MIN_SCALE = 1e-12f; // anything smaller counts as 0

    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private Quaternion _localRotation = Quaternion.Identity;

    // What the last Move has lost by rounding. The next one adds it again, so that moving away and back ends at the same place.
    private Vector3 _roundedOff;

    // The values in the world, which Recompute works out. If those of a transform are outdated, so are those of everything below it.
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

    /// <summary>The position in the world. Along an axis that a parent's scale of 0 flattens, setting it changes nothing.</summary>
    public Vector3 Position
    {
        get => UpToDate()._localToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value, whereFlat: LocalPosition);
    }

    /// <summary>
    /// The rotation in the world: the product of all rotations from the root down. It ignores mirroring by negative scales.
    /// </summary>
    public Quaternion Rotation
    {
        get => UpToDate()._rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Conjugate(Parent.Rotation) * value.OrIdentity();
    }

    /// <summary>The product of all scales from the root down. An axis that is mirrored an odd number of times has a negative one.</summary>
    public Vector3 WorldScale
    {
        get => UpToDate()._worldScale;
        set => LocalScale = Parent is null ? value : Divide(value, Parent.WorldScale, whereFlat: LocalScale);
    }

    public Matrix4x4 LocalToWorld => UpToDate()._localToWorld;

    /// <summary>
    /// Changes whenever the position, rotation or scale in the world may have changed. Code that keeps something worked out from them can
    /// compare this number to see whether it is still right. The number goes up only when it, or one of these values, is next read.
    /// </summary>
    public int Version => UpToDate()._version;

    /// <summary>Transforms that are not below this one, but still follow it, as a canvas follows its camera.</summary>
    internal List<Transform>? Followers { get; set; }

    /// <summary>The x and y of the position in the world. Setting it keeps z.</summary>
    public Vector2 PositionXY { get => Position.XY(); set => Position = value.WithZ(Position.Z); }

    public float X { get => Position.X; set => Position = Position with { X = value }; }

    public float Y { get => Position.Y; set => Position = Position with { Y = value }; }

    public float Z { get => Position.Z; set => Position = Position with { Z = value }; }

    /// <summary>The x and y of the local position. Setting it keeps z.</summary>
    public Vector2 LocalXY { get => LocalPosition.XY(); set => LocalPosition = value.WithZ(LocalPosition.Z); }

    public float LocalX { get => LocalPosition.X; set => LocalPosition = LocalPosition with { X = value }; }

    public float LocalY { get => LocalPosition.Y; set => LocalPosition = LocalPosition with { Y = value }; }

    public float LocalZ { get => LocalPosition.Z; set => LocalPosition = LocalPosition with { Z = value }; }

    /// <summary>The rotation as angles about the three axes, in degrees from 0 to 360.</summary>
    public Vector3 EulerAngles { get => Rotation.ToEuler(); set => Rotation = Rotations.FromEuler(value); }

    /// <inheritdoc cref="EulerAngles"/>
    public Vector3 LocalEulerAngles { get => LocalRotation.ToEuler(); set => LocalRotation = Rotations.FromEuler(value); }

    /// <summary>
    /// The angle at which the object is turned on the screen: degrees counter-clockwise, from 0 to 360. Setting it keeps the angles about
    /// the other two axes.
    /// </summary>
    public float Angle { get => EulerAngles.Z; set => EulerAngles = EulerAngles.WithZ(value); }

    /// <inheritdoc cref="Angle"/>
    public float LocalAngle
    {
        get => LocalEulerAngles.Z;
        set
        {
            // A faster way for objects that are not turned about other axes, which are nearly all. A room full of animals sets hundreds
            // of these angles in each frame.
            bool isTurnedOnlyAboutZ = _localRotation is { X: 0, Y: 0 };
            if (isTurnedOnlyAboutZ) LocalRotation = Rotations.AboutZ(value);
            else LocalEulerAngles = LocalEulerAngles.WithZ(value);
        }
    }

    /// <summary>The direction in the world that is up for this object. Setting it turns the object.</summary>
    public Vector3 Up { get => Vector3.Transform(Vector3.UnitY, Rotation); set => Rotation = Rotations.WithUp(value.XY()); }

    /// <summary>The direction in the world that is right for this object.</summary>
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Converts a point from this object's own space to the world.</summary>
    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, UpToDate()._localToWorld);

    /// <inheritdoc cref="ToWorld(Vector3)"/>
    public Vector2 ToWorld(Vector2 localPoint) => ToWorld(localPoint.WithZ(0)).XY();

    /// <summary>Converts a point from the world to this object's own space. Along an axis with a scale of 0, the result is 0.</summary>
    public Vector3 ToLocal(Vector3 worldPoint) => ToLocal(worldPoint, whereFlat: default);

    /// <inheritdoc cref="ToLocal(Vector3)"/>
    public Vector2 ToLocal(Vector2 worldPoint) => ToLocal(worldPoint.WithZ(Z)).XY();

    /// <summary>Moves the object along the world's axes. Moving it back by the same offset puts it exactly where it was.</summary>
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

    /// <summary>Moves the object along its own, turned axes. The offset is in units of the world.</summary>
    public void MoveAlongOwnAxes(Vector3 offset) => Move(Vector3.Transform(offset, Rotation));

    /// <summary>Turns the object about its own axes by these angles.</summary>
    public void Turn(Vector3 degrees) => LocalRotation *= Rotations.FromEuler(degrees);

    /// <summary>Notes that the values in the world must be worked out anew, here and in everything that moves along.</summary>
    internal void Invalidate()
    {
        if (_isOutdated) return; // then everything that moves along is outdated as well
        _isOutdated = true;
        foreach (Transform child in ChildList) child.Invalidate();
        if (Followers is null) return;
        foreach (Transform follower in Followers) follower.Invalidate();
    }

    /// <summary>
    /// Called when the parent's rectangle may be another one: because the parent has changed, or the size of its rectangle.
    /// </summary>
    internal virtual void WhenParentRectChanged() { }

    /// <summary>Called when the local position has changed, or was taken over from the object's former transform.</summary>
    private protected virtual void WhenLocalPositionChanged() { }

    /// <summary>
    /// Called before the values in the world are worked out. A transform that follows another one can change its local position, rotation
    /// and scale here.
    /// </summary>
    private protected virtual void BeforeRecompute() { }

    /// <summary>Returns this transform after working out its values in the world, if they are outdated.</summary>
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

    /// <param name="whereFlat">The coordinates to return along axes with a scale of 0.</param>
    private Vector3 ToLocal(Vector3 worldPoint, Vector3 whereFlat)
    {
        UpToDate(); // for a transform that follows another one, this also sets the local values that are used below
        // Along an axis that a parent flattens, the point counts as lying level with this object, so that its offset from here is 0.
        Vector3 inParent = Parent?.ToLocal(worldPoint, whereFlat: LocalPosition) ?? worldPoint;
        Vector3 local = Divide(WithoutRotation(inParent - LocalPosition), LocalScale, whereFlat);
        // Divide has seen to the axes that this object's own scale flattens. The world scale is also 0 where a parent's is.
        return Vector3.ConditionalSelect(Vector3.Equals(WorldScale, Vector3.Zero), whereFlat, local);
    }

    /// <summary>Converts the way between two points from the world to this object's own space.</summary>
    private Vector3 ToLocalOffset(Vector3 worldOffset)
    {
        Vector3 inParent = Parent?.ToLocalOffset(worldOffset) ?? worldOffset;
        return Divide(WithoutRotation(inParent), LocalScale, whereFlat: default);
    }

    private Vector3 WithoutRotation(Vector3 offset) => Vector3.Transform(offset, Quaternion.Conjugate(_localRotation));

    /// <summary>Divides each coordinate by the scale of its axis.</summary>
    /// <param name="whereFlat">The coordinates to return along axes with a scale of 0.</param>
    private static Vector3 Divide(Vector3 value, Vector3 scale, Vector3 whereFlat)
    {
        Vector3 isFlat = Vector3.LessThan(Vector3.Abs(scale), new Vector3(MIN_SCALE));
        return Vector3.ConditionalSelect(isFlat, whereFlat, value / scale);
    }
}
