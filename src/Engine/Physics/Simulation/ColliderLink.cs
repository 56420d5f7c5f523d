using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>
/// A collider's place in the world: the solver's fixtures of a solid one, rebuilt only for a net change, and what the last
/// look for triggers saw of it.
/// </summary>
internal sealed class ColliderLink(Collider2D collider, World world)
{
    private const float SAME_SHAPE = 2e-4f;

    private readonly List<Fixture> _fixtures = [];
    private CompoundShape _sentShape = new();
    private CompoundShape _currentShape = new();
    private (BodyLink? Body, int Layer, int Ignored)? _sentFor;
    private (int Pose, int Shape) _currentShapeVersions;
    private Body? _staticBody;
    private BodyPose _staticBodyPose;
    private TriggerState _triggerState;

    public Collider2D Collider => collider;

    public ref readonly TriggerState TriggerStateNow => ref _triggerState;

    /// <summary>Whether the last <see cref="UpdateTriggerState"/> saw it differ from the one before.</summary>
    public bool HasChanged { get; private set; }

    public bool UpdateTriggerState()
    {
        var body = collider.AttachedBody;
        var now = new TriggerState(
            collider.WorldShape.Extent, body, body?.SettingsVersion, collider.CanBeFound, collider.IsTrigger,
            (collider.Transform.Version, collider.ShapeVersion, collider.IgnoredVersion, collider.GameObject.Layer));
        HasChanged = now != _triggerState;
        if (HasChanged) _triggerState = now;
        return HasChanged;
    }

    public void SendShape()
    {
        if (!IsSolid())
        {
            RemoveFixtures();
            return;
        }

        var body = collider.AttachedBody?.Link;
        var buildFor = (body, collider.GameObject.Layer, collider.IgnoredVersion);
        var traceFor = (collider.Transform.Version, collider.ShapeVersion);
        if (_sentFor == buildFor && _currentShapeVersions == traceFor) return;
        _currentShapeVersions = traceFor;

        var pose = body?.Pose ?? BodyPose.Of(collider.Transform);
        collider.FillShape(_currentShape, Planar.ToWorld(collider.Transform) * pose.FromWorld);
        if (_sentFor != buildFor || !_currentShape.IsNear(_sentShape, SAME_SHAPE))
        {
            RemoveFixtures();
            if (!pose.IsFinite) return;
            (_sentShape, _currentShape, _sentFor) = (_currentShape, _sentShape, buildFor);
            AddFixtures(body, pose);
        }
        else if (_staticBody != null && pose.IsFinite && !pose.IsNear(_staticBodyPose))
        {
            _staticBody.WakeWithNeighbours();
            _staticBody.Teleport(_staticBodyPose = pose);
        }
    }

    /// <summary>Takes its fixtures out of the solver.</summary>
    public void RemoveFixtures()
    {
        if (_sentFor is not { } built) return;
        var host = built.Body?.SolverBody ?? _staticBody!;
        if (host.World != null)
        {
            host.WakeWithNeighbours();
            foreach (var fixture in _fixtures) host.Remove(fixture);
        }
        built.Body?.MarkMassChanged();
        if (_staticBody != null) world.Remove(_staticBody);
        _fixtures.Clear();
        _staticBody = null;
        _sentFor = null;
    }

    /// <summary>A dynamic thing scaled to nothing stays a solid speck, or it would drop out of the room while it grows.</summary>
    private bool IsSolid() =>
        !collider.IsTrigger && (collider.CanBeFound || collider.AttachedBody is { IsDynamic: true, IsSimulated: true });

    private void AddFixtures(BodyLink? body, BodyPose pose)
    {
        var host = body?.SolverBody ?? (_staticBody = world.CreateBody(pose.Position.ToSolver(), pose.Angle));
        _staticBodyPose = pose;
        foreach (var shape in SolverShapes.Of(_sentShape))
        {
            var fixture = new Fixture(shape) { Tag = collider };
            host.Add(fixture);
            _fixtures.Add(fixture);
        }
        body?.MarkMassChanged();
    }

    /// <summary>All that decides which triggers a collider is in, and who is told first.</summary>
    /// <remarks>The body's settings go by their version: switched off and on again, it has lost its contacts.</remarks>
    public readonly record struct TriggerState(
        Extent Extent, Rigidbody2D? Body, int? BodySettings, bool CanBeFound, bool IsTrigger,
        (int Pose, int Shape, int Ignored, int Layer) Stamp);
}
