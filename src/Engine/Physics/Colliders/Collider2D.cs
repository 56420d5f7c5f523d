namespace Engine;

/// <summary>The shape by which an object is found under a finger, lands on others, or, as a trigger, notices them.</summary>
public abstract class Collider2D : Behaviour
{
    /// <summary>Solid things come to rest this far apart at most.</summary>
    private const float RESTING_GAP = 0.02f;

    private static int _lastSerial;

    [Saved] private PhysicsMaterial2D? _sharedMaterial;
    [Saved] private bool _isTrigger;
    [Saved] private bool _usedByEffector;
    [Saved] private bool _usedByComposite;
    [Saved] private Vector2 _offset;

    private readonly CompoundShape _worldShape = new();
    private (int Pose, int Shape)? _worldShapeVersions;
    private bool _isCollapsed;
    private (int Hierarchy, int Bodies)? _bodyVersions;
    private Rigidbody2D? _body;
    private HashSet<Collider2D>? _ignored;

    private protected Collider2D() { }

    /// <summary>Its friction and bounce; without one, its body's material counts.</summary>
    public PhysicsMaterial2D? SharedMaterial { get => _sharedMaterial.OrNone(); set => _sharedMaterial = value; }

    /// <summary>A trigger stops nothing; it only reports what overlaps it.</summary>
    public bool IsTrigger { get => _isTrigger; set => _isTrigger = value; }

    /// <summary>Whether the effector on the same object acts through this collider.</summary>
    public bool UsedByEffector { get => _usedByEffector; set => _usedByEffector = value; }

    /// <summary>Kept for the save format; it changes nothing.</summary>
    public bool UsedByComposite { get => _usedByComposite; set => _usedByComposite = value; }

    public Vector2 Offset { get => _offset; set => SetShapeField(ref _offset, value); }

    /// <summary>The body on its own object or the nearest above; without one the collider stands still.</summary>
    public Rigidbody2D? AttachedBody
    {
        get
        {
            var now = (Hierarchy.Version, PhysicsWorld.Current.BodiesVersion);
            if (Link != null && _bodyVersions == now && (_body is null || IsAlive(_body))) return _body;
            _bodyVersions = Link != null ? now : null;
            return _body = GetComponentAbove<Rigidbody2D>(includeInactive: true);
        }
    }

    /// <summary>The upright box around it in the world, switched on or not, and without any edge radius.</summary>
    public Bounds Bounds
    {
        get
        {
            if (WorldShape.Pieces.IsEmpty) return new Bounds(Transform.Position, Vector3.Zero);
            var (min, max) = WorldShape.Extent.Grown(-CornerRadius);
            return new Bounds(new Vector3((min + max) / 2, Transform.Z), new Vector3(Vector2.Abs(max - min), 0));
        }
    }

    /// <summary>Counts up in the order in which colliders were made.</summary>
    internal int CreationNumber { get; } = Interlocked.Increment(ref _lastSerial);

    internal int ShapeVersion { get; private set; }

    internal int IgnoredVersion { get; private set; }

    /// <summary>Its place in the world, while it is active and enabled.</summary>
    internal ColliderLink? Link { get; private set; }

    /// <summary>Its shape in the world, as of now.</summary>
    internal CompoundShape WorldShape
    {
        get
        {
            UpdateWorldShape();
            return _worldShape;
        }
    }

    internal bool IsSimulated => Link != null && AttachedBody is not { IsSimulated: false };

    /// <summary>What is scaled to nothing is hidden, so nothing may find it.</summary>
    internal bool CanBeFound
    {
        get
        {
            UpdateWorldShape();
            return !_isCollapsed && IsSimulated;
        }
    }

    internal Effector2D? Effector =>
        _usedByEffector && GetComponent<Effector2D>() is { IsActiveAndEnabled: true } effector ? effector : null;

    /// <summary>The edge radius of the shapes that have one.</summary>
    private protected virtual float CornerRadius => 0;

    public bool Contains(Vector2 point)
    {
        var probe = ConvexShape.Circle(point, 0);
        foreach (ref readonly ConvexShape piece in WorldShape.Pieces)
        {
            if (Gap.Between(probe, piece).IsClosed) return true;
        }
        return false;
    }

    /// <summary>Finds what it overlaps where it stands, but for its own body's colliders.</summary>
    public int Overlap(HitBuffer results, QueryFilter filter = default) => Cast(Vector2.Zero, results, 0, filter);

    /// <summary>Finds what it would meet on a straight way, nearest first. It works while its body is not simulated.</summary>
    /// <param name="offset">As if it stood so far from where it does.</param>
    public int Cast(
        Vector2 direction, HitBuffer results, float distance = float.PositiveInfinity, QueryFilter filter = default,
        Vector2 offset = default)
    {
        if (!IsAlive(this)) return results.Fill([]);
        CompoundShape figure = offset == default ? WorldShape : WorldShape.Moved(offset);
        return PhysicsWorld.Current.Search.Find(figure, this, direction, distance, results, filter);
    }

    /// <summary>Whether the two overlap or rest on each other right now, whatever their bodies and layers.</summary>
    public bool IsTouching(Collider2D? other) =>
        other != null && Link != null && other.Link != null && WorldShape.IsWithin(RESTING_GAP, other.WorldShape);

    /// <summary>How far this collider is from another, or how deep in it; of shapes in pieces, the deepest two count.</summary>
    public Separation2D SeparationFrom(Collider2D other)
    {
        var (gap, point) = WorldShape.GapTo(other.WorldShape);
        Vector2 ownPoint = float.IsFinite(gap.Distance) ? point - gap.Normal * gap.Distance : point;
        return new Separation2D(gap.Distance, ownPoint, point, gap.Normal);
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

    /// <summary>Fills the figure with its shape, as it lies in the given space.</summary>
    internal void FillShape(CompoundShape figure, in Matrix3x2 objectToSpace)
    {
        figure.Clear();
        AddPieces(figure, Matrix3x2.CreateTranslation(_offset) * objectToSpace);
    }

    internal bool Ignores(Collider2D other) => _ignored != null && _ignored.Contains(other);

    internal void SetIgnores(Collider2D other, bool ignore)
    {
        if (ignore ? (_ignored ??= []).Add(other) : _ignored?.Remove(other) == true) IgnoredVersion++;
    }

    internal bool CanCollideWith(Collider2D other) => LayerTable.DoCollide(GameObject.Layer, other.GameObject.Layer) && !Ignores(other);

    private protected abstract void AddPieces(CompoundShape figure, in Matrix3x2 placement);

    private protected void SetShapeField<T>(ref T field, T value)
    {
        field = value;
        ShapeVersion++;
    }

    private void UpdateWorldShape()
    {
        var now = (Transform.Version, ShapeVersion);
        if (_worldShapeVersions == now) return;
        _worldShapeVersions = now;
        Matrix3x2 toWorld = Planar.ToWorld(Transform);
        _isCollapsed = MathF.Abs(toWorld.GetDeterminant()) < 1e-10f;
        FillShape(_worldShape, toWorld);
    }
}
