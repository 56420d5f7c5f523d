namespace Engine;

/// <summary>Answers queries from the colliders' transforms as they are now, without a step.</summary>
internal sealed class ColliderSearch(List<Collider2D> colliders)
{
    private const float UNLIMITED = 1e9f;

    private readonly CompoundShape _probe = new();
    private readonly List<Hit2D> _hits = [];

    public int Find(in ConvexShape shape, Vector2 direction, float distance, HitBuffer results, QueryFilter filter)
    {
        _probe.Clear();
        _probe.Add(shape);
        return Find(_probe, null, direction, distance, results, filter);
    }

    public int Find(CompoundShape probe, Collider2D? source, Vector2 direction, float distance, HitBuffer results, QueryFilter filter)
    {
        direction = Planar.NormalizeOr(direction, Vector2.Zero);
        distance = direction == Vector2.Zero ? 0 : Math.Clamp(distance, 0, UNLIMITED);
        Extent reach = probe.Extent.Swept(direction * distance).Grown(Gap.TOLERANCE);
        LayerMask layers = filter.Layers;
        Rigidbody2D? ownBody = source?.AttachedBody;

        foreach (Collider2D collider in colliders)
        {
            if (!layers.Contains(collider.GameObject.Layer) || (collider.IsTrigger && !filter.IncludesTriggers)) continue;
            if (!reach.Overlaps(collider.WorldShape.Extent) || !collider.CanBeFound) continue;
            if (ReferenceEquals(collider, source) || (ownBody is not null && collider.AttachedBody == ownBody)) continue;
            Test(probe, direction, distance, collider);
        }

        _hits.Sort(NearestFirst);
        var count = results.Fill(_hits);
        _hits.Clear();
        return count;
    }

    /// <summary>Of equally near ones the front-most comes first, then the oldest.</summary>
    private static int NearestFirst(Hit2D a, Hit2D b)
    {
        var order = a.Distance.CompareTo(b.Distance);
        if (order == 0) order = a.Transform.Z.CompareTo(b.Transform.Z);
        return order != 0 ? order : a.Collider.CreationNumber.CompareTo(b.Collider.CreationNumber);
    }

    private void Test(CompoundShape probe, Vector2 direction, float distance, Collider2D collider)
    {
        CompoundShape figure = collider.WorldShape;
        if (probe.IsWithin(Gap.TOLERANCE, figure))
        {
            var (overlap, point) = probe.GapTo(figure);
            var isPoint = probe.Extent.Min == probe.Extent.Max;
            _hits.Add(new Hit2D(collider, 0, isPoint ? probe.Extent.Min : point, -overlap.Normal));
        }
        else if (distance > 0)
        {
            var (way, point) = probe.CastTo(figure, direction);
            if (way.Distance <= distance) _hits.Add(new Hit2D(collider, way.Distance, point, -way.Normal));
        }
    }
}
