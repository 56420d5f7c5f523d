using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>
/// Connects an active collider with the physics world. A solid collider has fixtures, which are its shapes in the solver, the
/// library that computes the physics. They are replaced only if they would differ. For triggers, the link remembers in which
/// state the collider was last seen.
/// </summary>
internal sealed class ColliderLink(Collider2D collider, World world)
{
    private const float SAME_SHAPE = 2e-4f; // units by which two shapes may differ and still count as the same

    // What the solver knows of the collider. While it has no fixtures there, _sentFor is null.
    private readonly List<Fixture> _fixtures = [];
    private CompoundShape _sentShape = new();
    private (BodyLink? Body, int Layer, int IgnoredVersion)? _sentFor;

    // Carries the fixtures of a collider that belongs to no Rigidbody2D.
    private Body? _staticBody;
    private BodyPose _staticBodyPose;

    // The shape as it was last worked out, and the versions from which.
    private CompoundShape _currentShape = new();
    private (int Pose, int Shape) _currentShapeVersions;

    private TriggerState _seenState;

    public Collider2D Collider => collider;

    /// <summary>The state that the last call of <see cref="UpdateSeenState"/> found.</summary>
    public ref readonly TriggerState SeenState => ref _seenState;

    /// <summary>Whether the last call of <see cref="UpdateSeenState"/> found another state than the one before.</summary>
    public bool HasChanged { get; private set; }

    public void UpdateSeenState()
    {
        var body = collider.AttachedBody;
        var state = new TriggerState(
            collider.WorldShape.Extent, body, body?.SettingsVersion, collider.CanBeFound, collider.IsTrigger,
            (collider.Transform.Version, collider.ShapeVersion, collider.IgnoredVersion, collider.GameObject.Layer));
        HasChanged = state != _seenState;
        if (HasChanged) _seenState = state;
    }

    /// <summary>Gives the solver the collider's present shape, if it is solid and the solver doesn't know this shape yet.</summary>
    public void SendShape()
    {
        if (!IsSolid())
        {
            RemoveFixtures();
            return;
        }

        var body = collider.AttachedBody?.Link;
        var sendFor = (body, collider.GameObject.Layer, collider.IgnoredVersion);
        var shapeVersions = (collider.Transform.Version, collider.ShapeVersion);
        if (_sentFor == sendFor && _currentShapeVersions == shapeVersions) return;
        _currentShapeVersions = shapeVersions;

        // Fixtures lie in the space of their body. So if the whole body has moved, they are still the same.
        var pose = body?.Pose ?? BodyPose.Of(collider.Transform);
        collider.FillShape(_currentShape, Planar.ToWorld(collider.Transform) * pose.FromWorld);
        if (_sentFor != sendFor || !_currentShape.IsNear(_sentShape, SAME_SHAPE))
        {
            RemoveFixtures();
            if (!pose.IsFinite) return;
            (_sentShape, _currentShape) = (_currentShape, _sentShape);
            _sentFor = sendFor;
            AddFixtures(body, pose);
        }
        else if (_staticBody != null && pose.IsFinite && !pose.IsNear(_staticBodyPose))
        {
            _staticBody.WakeWithNeighbours();
            _staticBody.Teleport(pose);
            _staticBodyPose = pose;
        }
    }

    public void RemoveFixtures()
    {
        if (_sentFor is not { } sentFor) return;
        var solverBody = sentFor.Body?.SolverBody ?? _staticBody!;
        if (solverBody.World != null) // null if the body itself was removed before
        {
            solverBody.WakeWithNeighbours();
            foreach (var fixture in _fixtures) solverBody.Remove(fixture);
        }
        sentFor.Body?.MarkMassChanged();
        if (_staticBody != null) world.Remove(_staticBody);
        _fixtures.Clear();
        _staticBody = null;
        _sentFor = null;
    }

    /// <summary>
    /// Returns whether other things bump into the collider. If it belongs to a dynamic body, it stays solid even when scaled to
    /// nothing: otherwise a thing that grows from nothing would fall through the floor meanwhile.
    /// </summary>
    private bool IsSolid() =>
        !collider.IsTrigger && (collider.CanBeFound || collider.AttachedBody is { IsDynamic: true, IsSimulated: true });

    private void AddFixtures(BodyLink? body, BodyPose pose)
    {
        if (body == null)
        {
            _staticBody = world.CreateBody(pose.Position.ToSolver(), pose.Angle);
            _staticBodyPose = pose;
        }
        var solverBody = body?.SolverBody ?? _staticBody!;
        foreach (var shape in SolverShapes.Of(_sentShape))
        {
            var fixture = new Fixture(shape) { Tag = collider };
            solverBody.Add(fixture);
            _fixtures.Add(fixture);
        }
        body?.MarkMassChanged();
    }

    /// <summary>
    /// Everything that decides which triggers the collider overlaps, and in which order the two sides are told. The version of the
    /// body's settings belongs to it because a body that was switched off and on again has lost its contacts.
    /// </summary>
    public readonly record struct TriggerState(
        Extent Extent, Rigidbody2D? Body, int? BodySettings, bool CanBeFound, bool IsTrigger,
        (int Pose, int Shape, int Ignored, int Layer) Versions);
}
