namespace Engine;

/// <summary>
/// The shape of an object for physics and queries: it is found under a finger, and it lands on other colliders. A trigger stops
/// nothing and only notices what overlaps it.
/// </summary>
public abstract class Collider2D : Behaviour
{
    private const float RESTING_GAP = 0.02f; // units: the solver leaves at most this much between things that rest on each other
    private const float MIN_AREA_SCALE = 1e-10f; // what is scaled down further, by area, counts as hidden

    private static int _lastCreationNumber;

    [Saved] private PhysicsMaterial2D? _sharedMaterial;
    [Saved] private bool _isTrigger;
    [Saved] private bool _usedByEffector;
    [Saved] private bool _usedByComposite;
    [Saved] private Vector2 _offset;

    // Worked out by UpdateWorldShape, from the pose and settings of these versions.
    private readonly CompoundShape _worldShape = new();
    private (int Pose, int Shape)? _worldShapeVersions;
    private bool _isScaledToNothing;

    // Found by AttachedBody when the tree and the bodies had these versions. Null if it has to look again.
    private Rigidbody2D? _body;
    private (int Hierarchy, int Bodies)? _bodyVersions;

    private HashSet<Collider2D>? _ignored; // each of these also has this collider in its own set

    private protected Collider2D() { }

    /// <summary>The friction and bounciness of this collider. Without a material, that of its body counts.</summary>
    public PhysicsMaterial2D? SharedMaterial { get => _sharedMaterial.OrNone(); set => _sharedMaterial = value; }

    /// <summary>Whether the collider stops nothing and only reports what overlaps it.</summary>
    public bool IsTrigger { get => _isTrigger; set => _isTrigger = value; }

    /// <summary>Whether the <see cref="Effector2D"/> on the same object acts on what touches this collider.</summary>
    public bool UsedByEffector { get => _usedByEffector; set => _usedByEffector = value; }

    /// <summary>Has no effect; only the save format needs it.</summary>
    public bool UsedByComposite { get => _usedByComposite; set => _usedByComposite = value; }

    /// <summary>Where the middle of the shape lies in the object's own space.</summary>
    public Vector2 Offset { get => _offset; set => SetShapeField(ref _offset, value); }

    /// <summary>The body on the collider's own object, or else on the nearest object above. Without one, the collider is fixed.</summary>
    public Rigidbody2D? AttachedBody
    {
        get
        {
            var versions = (Hierarchy.Version, PhysicsWorld.Current.BodiesVersion);
            bool isBodyGone = _body is not null && !IsAlive(_body);
            if (_bodyVersions == versions && !isBodyGone && Link != null) return _body;

            // The versions don't change when an inactive object gets a body. So an inactive collider looks for its body each time.
            _bodyVersions = Link != null ? versions : null;
            _body = GetComponentAbove<Rigidbody2D>(includeInactive: true);
            return _body;
        }
    }

    /// <summary>The upright box around the shape in the world, without any edge radius. It is also right while switched off.</summary>
    public Bounds Bounds
    {
        get
        {
            if (WorldShape.Pieces.IsEmpty) return new Bounds(Transform.Position, Vector3.Zero);
            var (min, max) = WorldShape.Extent.Grown(-CornerRadius);
            Vector2 size = Vector2.Abs(max - min); // by rounding, that of a line could be slightly negative
            return new Bounds(new Vector3((min + max) / 2, Transform.Z), new Vector3(size, 0));
        }
    }

    /// <summary>Higher for each collider that is created later. With this, results are sorted in a fixed order.</summary>
    internal int CreationNumber { get; } = Interlocked.Increment(ref _lastCreationNumber);

    /// <summary>Changes with each change to the shape's own settings, such as its size.</summary>
    internal int ShapeVersion { get; private set; }

    /// <summary>Changes with each change to the colliders that this one ignores.</summary>
    internal int IgnoredVersion { get; private set; }

    /// <summary>Connects the collider with the physics world; null while it is inactive or switched off.</summary>
    internal ColliderLink? Link { get; private set; }

    /// <summary>The shape as it lies in the world right now.</summary>
    internal CompoundShape WorldShape
    {
        get
        {
            UpdateWorldShape();
            return _worldShape;
        }
    }

    internal bool IsSimulated => Link != null && AttachedBody is not { IsSimulated: false };

    /// <summary>Whether queries and triggers may notice the collider. What is scaled to nothing is hidden from them.</summary>
    internal bool CanBeFound
    {
        get
        {
            UpdateWorldShape();
            return !_isScaledToNothing && IsSimulated;
        }
    }

    /// <summary>The active effector that acts on what touches this collider, if there is one.</summary>
    internal Effector2D? Effector =>
        _usedByEffector && GetComponent<Effector2D>() is { IsActiveAndEnabled: true } effector ? effector : null;

    /// <summary>The edge radius of those shapes that have one.</summary>
    private protected virtual float CornerRadius => 0;

    public bool Contains(Vector2 point)
    {
        var probe = ConvexShape.Circle(point, radius: 0);
        foreach (ref readonly ConvexShape piece in WorldShape.Pieces)
        {
            if (Gap.Between(probe, piece).IsClosed) return true;
        }
        return false;
    }

    /// <summary>Finds the colliders that this one overlaps, except those of its own body.</summary>
    public int Overlap(HitBuffer results, QueryFilter filter = default) =>
        Cast(direction: Vector2.Zero, results, distance: 0, filter);

    /// <summary>
    /// Finds the colliders that this one would meet if it moved in a straight line, nearest first, except those of its own body.
    /// It also works while its body is not simulated.
    /// </summary>
    /// <param name="offset">Moves the start of the line this far away from where the collider is.</param>
    /// <returns>The number of hits.</returns>
    public int Cast(
        Vector2 direction, HitBuffer results, float distance = float.PositiveInfinity, QueryFilter filter = default,
        Vector2 offset = default)
    {
        if (!IsAlive(this)) return results.Fill([]);
        CompoundShape shape = offset == default ? WorldShape : WorldShape.Moved(offset);
        return PhysicsWorld.Current.Search.Find(shape, source: this, direction, distance, results, filter);
    }

    /// <summary>Whether two active colliders overlap or rest on each other right now, even if they are set to ignore each other.</summary>
    public bool IsTouching(Collider2D? other) =>
        other != null && Link != null && other.Link != null && WorldShape.IsWithin(RESTING_GAP, other.WorldShape);

    /// <summary>Measures how far this collider is from another one, or how deep the two overlap.</summary>
    /// <returns>The separation, with this collider as A and the other one as B.</returns>
    public Separation2D SeparationFrom(Collider2D other)
    {
        var (gap, otherPoint) = WorldShape.GapTo(other.WorldShape);
        bool haveShapes = float.IsFinite(gap.Distance);
        Vector2 ownPoint = haveShapes ? otherPoint - gap.Normal * gap.Distance : otherPoint;
        return new Separation2D(gap.Distance, ownPoint, otherPoint, gap.Normal);
    }

    protected override void WhenEnabled() => Link = PhysicsWorld.Current.Add(this);

    protected override void WhenDisabled()
    {
        if (Link != null) PhysicsWorld.Current.Remove(Link);
        Link = null;
    }

    protected override void WhenDestroyed()
    {
        foreach (Collider2D other in _ignored ?? []) other._ignored?.Remove(this);
        _ignored = null;
    }

    /// <summary>Replaces what <paramref name="shape"/> contains by this collider's shape.</summary>
    /// <param name="objectToSpace">Leads from the object's own space to the one in which the shape is wanted.</param>
    internal void FillShape(CompoundShape shape, in Matrix3x2 objectToSpace)
    {
        shape.Clear();
        AddPieces(shape, Matrix3x2.CreateTranslation(_offset) * objectToSpace);
    }

    /// <summary>Sets whether two colliders pass through each other.</summary>
    internal static void SetIgnoreEachOther(Collider2D a, Collider2D b, bool ignore)
    {
        a.SetIgnores(b, ignore);
        b.SetIgnores(a, ignore);
    }

    internal bool Ignores(Collider2D other) => _ignored != null && _ignored.Contains(other);

    internal bool CanCollideWith(Collider2D other) =>
        LayerTable.DoCollide(GameObject.Layer, other.GameObject.Layer) && !Ignores(other);

    /// <summary>Adds the convex pieces of which the collider consists.</summary>
    private protected abstract void AddPieces(CompoundShape shape, in Matrix3x2 placement);

    /// <summary>Sets a field on which the shape depends.</summary>
    private protected void SetShapeField<T>(ref T field, T value)
    {
        field = value;
        ShapeVersion++;
    }

    private void SetIgnores(Collider2D other, bool ignore)
    {
        if (Ignores(other) == ignore) return;
        if (ignore) (_ignored ??= []).Add(other);
        else _ignored!.Remove(other);
        IgnoredVersion++;
    }

    private void UpdateWorldShape()
    {
        var versions = (Transform.Version, ShapeVersion);
        if (_worldShapeVersions == versions) return;
        _worldShapeVersions = versions;

        Matrix3x2 toWorld = Planar.ToWorld(Transform);
        _isScaledToNothing = MathF.Abs(toWorld.GetDeterminant()) < MIN_AREA_SCALE;
        FillShape(_worldShape, toWorld);
    }
}
