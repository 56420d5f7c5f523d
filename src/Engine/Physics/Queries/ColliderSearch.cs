namespace Engine;

/// <summary>
/// Finds colliders for the queries of <see cref="Physics2D"/> and <see cref="Collider2D"/>. It reads the colliders' transforms
/// directly, so it sees every move at once, without waiting for a physics step.
/// </summary>
/// <param name="colliders">All active colliders, in a list that <see cref="PhysicsWorld"/> keeps up to date.</param>
internal sealed class ColliderSearch(List<Collider2D> colliders)
{
    private const float MAX_DISTANCE = 1e9f; // units; stands in for an infinite distance, with which one can't calculate

    private readonly CompoundShape _singlePiece = new();
    private readonly List<Hit2D> _hits = [];

    public int Find(in ConvexShape shape, Vector2 direction, float distance, HitBuffer results, QueryFilter filter)
    {
        _singlePiece.Clear();
        _singlePiece.Add(shape);
        return Find(_singlePiece, source: null, direction, distance, results, filter);
    }

    /// <summary>Finds the colliders that a shape overlaps, or meets when it moves in a direction.</summary>
    /// <param name="source">The collider to which the shape belongs, if any. It and others of its body are not found.</param>
    /// <param name="direction">Of any length; zero for a shape that stands still.</param>
    /// <returns>The number of hits.</returns>
    public int Find(
        CompoundShape shape, Collider2D? source, Vector2 direction, float distance, HitBuffer results, QueryFilter filter)
    {
        direction = Planar.NormalizeOr(direction, Vector2.Zero);
        distance = direction == Vector2.Zero ? 0 : Math.Clamp(distance, 0, MAX_DISTANCE);
        Extent reach = shape.Extent.Swept(direction * distance).Grown(Gap.TOLERANCE);
        LayerMask layers = filter.Layers;
        Rigidbody2D? ownBody = source?.AttachedBody;

        foreach (Collider2D collider in colliders)
        {
            if (!layers.Contains(collider.GameObject.Layer)) continue;
            if (collider.IsTrigger && !filter.IncludesTriggers) continue;
            if (!reach.Overlaps(collider.WorldShape.Extent) || !collider.CanBeFound) continue;
            if (ReferenceEquals(collider, source)) continue;
            if (ownBody is not null && collider.AttachedBody == ownBody) continue;
            AddHit(shape, direction, distance, collider);
        }

        _hits.Sort(CompareByDistance);
        var count = results.Fill(_hits);
        _hits.Clear();
        return count;
    }

    /// <summary>Puts the nearest hit first. Of equally near ones, the one in front comes first, and then the older collider.</summary>
    private static int CompareByDistance(Hit2D a, Hit2D b)
    {
        var order = a.Distance.CompareTo(b.Distance);
        if (order == 0) order = a.Transform.Z.CompareTo(b.Transform.Z); // a smaller z is nearer to the viewer
        return order != 0 ? order : a.Collider.CreationNumber.CompareTo(b.Collider.CreationNumber);
    }

    /// <summary>Tests a collider exactly, and adds a hit if the shape overlaps or meets it.</summary>
    private void AddHit(CompoundShape shape, Vector2 direction, float distance, Collider2D collider)
    {
        CompoundShape target = collider.WorldShape;
        if (shape.IsWithin(Gap.TOLERANCE, target))
        {
            var (overlap, point) = shape.GapTo(target);
            var isPoint = shape.Extent.Min == shape.Extent.Max;
            _hits.Add(new Hit2D(collider, Distance: 0, isPoint ? shape.Extent.Min : point, -overlap.Normal));
        }
        else if (distance > 0)
        {
            var (impact, point) = shape.CastTo(target, direction);
            if (impact.Distance <= distance) _hits.Add(new Hit2D(collider, impact.Distance, point, -impact.Normal));
        }
    }
}
