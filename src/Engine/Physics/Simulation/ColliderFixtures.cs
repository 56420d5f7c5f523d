using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>
/// The shapes (fixtures) of a collider in the solver, the library that computes the physics. Only solid colliders have any. New ones
/// take the place of the old ones when those are no longer right.
/// </summary>
internal sealed class ColliderFixtures(Collider2D collider, World world)
{
    private const float SAME_SHAPE = 2e-4f; // units by which two shapes may differ and still count as the same

    private readonly List<Fixture> _fixtures = [];
    private Conditions? _conditions; // those under which the fixtures were made; null while there are none
    private CompoundShape _shape = new(); // from which the fixtures were made, in the space of their body

    // The body of the fixtures if the collider belongs to no Rigidbody2D.
    private Body? _staticBody;
    private BodyPose _staticBodyPose;

    private (int Pose, int Shape) _checkedVersions; // those of the collider when its shape was last worked out
    private CompoundShape _spareShape = new(); // in which it is worked out; kept, so that a collider that moves needs no new memory

    /// <summary>
    /// Gives the solver the collider's present shape, or none if the collider isn't solid. The collider's body must have sent its pose
    /// before (<see cref="BodyLink.SendSettingsAndPose"/>).
    /// </summary>
    public void Update()
    {
        if (!IsSolid())
        {
            Remove();
            return;
        }

        var conditions = new Conditions(collider.AttachedBody?.Link, collider.GameObject.Layer, collider.IgnoredVersion);
        var versions = (collider.Transform.Version, collider.ShapeVersion);
        if (_conditions == conditions && _checkedVersions == versions) return;
        _checkedVersions = versions;

        // Fixtures lie in the space of their body. So if the whole body has moved, they are still the same.
        BodyPose pose = conditions.Body?.Pose ?? BodyPose.Of(collider.Transform);
        collider.FillShape(_spareShape, Planar.ToWorld(collider.Transform) * pose.FromWorld);
        bool areRight = _conditions == conditions && _spareShape.IsNear(_shape, SAME_SHAPE);
        if (!areRight) Replace(conditions, pose);
        else if (_staticBody != null) MoveStaticBody(_staticBody, pose);
    }

    public void Remove()
    {
        if (_conditions is not { } conditions) return;
        Body solverBody = conditions.Body?.SolverBody ?? _staticBody!;
        if (solverBody.World != null) // null if the body itself was removed before
        {
            solverBody.WakeWithNeighbours();
            foreach (Fixture fixture in _fixtures) solverBody.Remove(fixture);
        }
        conditions.Body?.MarkMassChanged();
        if (_staticBody != null) world.Remove(_staticBody);
        _fixtures.Clear();
        _staticBody = null;
        _conditions = null;
    }

    /// <summary>
    /// Returns whether other things bump into the collider. If it belongs to a dynamic body, it stays solid even when scaled to
    /// nothing: otherwise a thing that grows from nothing would fall through the floor meanwhile.
    /// </summary>
    private bool IsSolid() =>
        !collider.IsTrigger && (collider.CanBeFound || collider.AttachedBody is { IsDynamic: true, IsSimulated: true });

    /// <summary>Makes new fixtures from <see cref="_spareShape"/>, in which the new shape was just worked out.</summary>
    private void Replace(Conditions conditions, BodyPose pose)
    {
        Remove();
        if (!pose.IsFinite) return;
        (_shape, _spareShape) = (_spareShape, _shape);
        _conditions = conditions;
        if (conditions.Body == null)
        {
            _staticBody = world.CreateBody(pose.Position.ToSolver(), pose.Angle);
            _staticBodyPose = pose;
        }

        Body solverBody = conditions.Body?.SolverBody ?? _staticBody!;
        foreach (var shape in SolverShapes.Of(_shape))
        {
            var fixture = new Fixture(shape) { Tag = collider };
            solverBody.Add(fixture);
            _fixtures.Add(fixture);
        }
        conditions.Body?.MarkMassChanged();
    }

    private void MoveStaticBody(Body body, BodyPose pose)
    {
        if (!pose.IsFinite || pose.IsNear(_staticBodyPose)) return;
        body.WakeWithNeighbours();
        body.Teleport(pose);
        _staticBodyPose = pose;
    }

    /// <summary>
    /// When one of these changes, new fixtures are needed. The layer and the ignored colliders are among them, because the solver asks
    /// only once, for new fixtures, with which others they collide.
    /// </summary>
    /// <param name="Body">The collider's body. If it is null, the fixtures lie on a static body of their own.</param>
    private readonly record struct Conditions(BodyLink? Body, int Layer, int IgnoredVersion);
}
