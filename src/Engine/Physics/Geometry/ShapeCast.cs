namespace Engine;

/// <summary>
/// Computes how far a convex shape can move in a direction until it meets another one. The way is computed exactly, not in small
/// steps, so its length doesn't matter.
/// </summary>
internal static class ShapeCast
{
    private const float PARALLEL = 1e-7f; // below this, a movement doesn't come nearer to an edge

    /// <summary>Returns the way that a shape can move, for shapes that don't overlap at the start.</summary>
    /// <returns>The length of the way, infinite if the two never meet, and the direction that leads straight into the target.</returns>
    public static Gap Towards(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        // Convex shapes first meet where a corner of one reaches an edge or a corner of the other. If it is the target's corner, the
        // shape that moves is seen as standing still while the target comes nearer.
        Gap ownCorners = CastCorners(moving, direction, target);
        Gap targetCorners = CastCorners(target, -direction, moving);
        return ownCorners.Distance <= targetCorners.Distance ? ownCorners : targetCorners with { Normal = -targetCorners.Normal };
    }

    private static Gap CastCorners(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        var radius = moving.Radius + target.Radius; // as if only the target had a round margin, and the corners had none
        var first = new Gap(float.PositiveInfinity, direction);
        foreach (Vector2 corner in moving.Corners)
        {
            for (var i = 0; i < target.Corners.Length; i++)
            {
                Vector2 toEdgeStart = target.Corners[i] - corner;
                Vector2 edge = target.NextCorner(i) - target.Corners[i];
                CastToEdge(direction, toEdgeStart, edge, radius, ref first);
                CastToCorner(direction, toEdgeStart, radius, ref first);
            }
        }
        return first;
    }

    /// <summary>Moves a point from the origin to the outer side of an edge with a margin.</summary>
    private static void CastToEdge(Vector2 direction, Vector2 edgeStart, Vector2 edge, float radius, ref Gap first)
    {
        var length = edge.Length();
        if (length == 0) return;
        Vector2 inwards = -Planar.RightOf(edge / length);
        var approach = Vector2.Dot(direction, inwards);
        if (approach <= PARALLEL) return;

        Vector2 sideStart = edgeStart - inwards * radius;
        var placeAlongEdge = Vector2.Cross(direction, sideStart) / approach;
        if (placeAlongEdge < -Gap.TOLERANCE || placeAlongEdge > length + Gap.TOLERANCE) return;
        KeepNearer(Vector2.Dot(sideStart, inwards) / approach, inwards, ref first);
    }

    /// <summary>Moves a point from the origin to the round margin of a corner.</summary>
    private static void CastToCorner(Vector2 direction, Vector2 corner, float radius, ref Gap first)
    {
        var aside = Vector2.Dot(corner, Planar.RightOf(direction)); // how far the way passes beside the corner
        if (MathF.Abs(aside) > radius) return;
        var depth = MathF.Sqrt(radius * radius - aside * aside);
        Vector2 normal = Planar.NormalizeOr(direction * depth + Planar.RightOf(direction) * aside, direction);

        // Where an edge and its corner are equally near, the edge wins, because its normal says more about the shape.
        KeepNearer(Vector2.Dot(corner, direction) - depth, normal, ref first, handicap: Gap.TOLERANCE);
    }

    private static void KeepNearer(float distance, Vector2 normal, ref Gap first, float handicap = 0)
    {
        if (distance >= 0 && distance + handicap < first.Distance) first = new Gap(distance + handicap, normal);
    }
}
