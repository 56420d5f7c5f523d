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
    private Figure _built = new();
    private Figure _traced = new();
    private (BodyLink? Body, int Layer, int Ignored)? _builtFor;
    private (int Pose, int Shape) _tracedFor;
    private Body? _stand;
    private BodyPose _standPose;
    private Sighting _watched;

    public Collider2D Collider => collider;

    public ref readonly Sighting Watched => ref _watched;

    /// <summary>Whether the last <see cref="Watch"/> saw it differ from the one before.</summary>
    public bool HasChanged { get; private set; }

    public bool Watch()
    {
        var body = collider.AttachedBody;
        var now = new Sighting(
            collider.Figure.Extent, body, body?.SettingsVersion, collider.CanBeFound, collider.IsTrigger,
            (collider.Transform.Version, collider.ShapeVersion, collider.IgnoredVersion, collider.GameObject.Layer));
        HasChanged = now != _watched;
        if (HasChanged) _watched = now;
        return HasChanged;
    }

    public void SendShape()
    {
        if (!IsSolid())
        {
            Withdraw();
            return;
        }

        var body = collider.AttachedBody?.Link;
        var buildFor = (body, collider.GameObject.Layer, collider.IgnoredVersion);
        var traceFor = (collider.Transform.Version, collider.ShapeVersion);
        if (_builtFor == buildFor && _tracedFor == traceFor) return;
        _tracedFor = traceFor;

        var pose = body?.Pose ?? BodyPose.Of(collider.Transform);
        collider.Trace(_traced, Planar.ToWorld(collider.Transform) * pose.FromWorld);
        if (_builtFor != buildFor || !_traced.IsNear(_built, SAME_SHAPE))
        {
            Withdraw();
            if (!pose.IsFinite) return;
            (_built, _traced, _builtFor) = (_traced, _built, buildFor);
            Build(body, pose);
        }
        else if (_stand != null && pose.IsFinite && !pose.IsNear(_standPose))
        {
            _stand.WakeWithNeighbours();
            _stand.Teleport(_standPose = pose);
        }
    }

    /// <summary>Takes its fixtures out of the solver.</summary>
    public void Withdraw()
    {
        if (_builtFor is not { } built) return;
        var host = built.Body?.Twin ?? _stand!;
        if (host.World != null)
        {
            host.WakeWithNeighbours();
            foreach (var fixture in _fixtures) host.Remove(fixture);
        }
        built.Body?.WeighAgain();
        if (_stand != null) world.Remove(_stand);
        _fixtures.Clear();
        _stand = null;
        _builtFor = null;
    }

    /// <summary>A dynamic thing scaled to nothing stays a solid speck, or it would drop out of the room while it grows.</summary>
    private bool IsSolid() =>
        !collider.IsTrigger && (collider.CanBeFound || collider.AttachedBody is { IsDynamic: true, IsSimulated: true });

    private void Build(BodyLink? body, BodyPose pose)
    {
        var host = body?.Twin ?? (_stand = world.CreateBody(pose.Position.ToSolver(), pose.Angle));
        _standPose = pose;
        foreach (var shape in SolverShapes.Of(_built))
        {
            var fixture = new Fixture(shape) { Tag = collider };
            host.Add(fixture);
            _fixtures.Add(fixture);
        }
        body?.WeighAgain();
    }

    /// <summary>All that decides which triggers a collider is in, and who is told first.</summary>
    /// <remarks>The body's settings go by their version: switched off and on again, it has lost its contacts.</remarks>
    public readonly record struct Sighting(
        Extent Extent, Rigidbody2D? Body, int? BodySettings, bool CanBeFound, bool IsTrigger,
        (int Pose, int Shape, int Ignored, int Layer) Stamp);
}
