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

    /// <summary>Moves each corner of one shape until it meets the other shape, and returns the shortest way.</summary>
    private static Gap CastCorners(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        float radius = moving.Radius + target.Radius; // as if only the target had a round margin, and the corners had none
        var first = new Gap(float.PositiveInfinity, direction);
        foreach (Vector2 corner in moving.Corners)
        {
            for (int i = 0; i < target.Corners.Length; i++)
            {
                Vector2 toTargetCorner = target.Corners[i] - corner;
                Vector2 edge = target.NextCorner(i) - target.Corners[i];
                CastToEdge(direction, toTargetCorner, edge, radius, ref first);
                CastToCorner(direction, toTargetCorner, radius, ref first);
            }
        }
        return first;
    }

    /// <summary>Moves a point to the outer side of an edge with a margin, and keeps the way if it is the shortest.</summary>
    /// <param name="toEdgeStart">Leads from the point to the corner at which the edge begins.</param>
    /// <param name="edge">Leads from there to the end of the edge.</param>
    private static void CastToEdge(Vector2 direction, Vector2 toEdgeStart, Vector2 edge, float radius, ref Gap first)
    {
        float length = edge.Length();
        if (length == 0) return;
        Vector2 inwards = -Planar.RightOf(edge / length);
        float approach = Vector2.Dot(direction, inwards);
        if (approach <= PARALLEL) return;

        // The point crosses the line on which the side lies. It meets the side only if it does so between the side's two ends.
        Vector2 toSideStart = toEdgeStart - inwards * radius;
        float distanceFromSideStart = Vector2.Cross(direction, toSideStart) / approach;
        if (distanceFromSideStart < -Gap.TOLERANCE || distanceFromSideStart > length + Gap.TOLERANCE) return;

        float way = Vector2.Dot(toSideStart, inwards) / approach;
        if (way >= 0 && way < first.Distance) first = new Gap(way, inwards);
    }

    /// <summary>Moves a point to the round margin of a corner, and keeps the way if it is the shortest.</summary>
    /// <param name="toCorner">Leads from the point to the corner.</param>
    private static void CastToCorner(Vector2 direction, Vector2 toCorner, float radius, ref Gap first)
    {
        float aside = Vector2.Dot(toCorner, Planar.RightOf(direction)); // how far the way passes beside the corner
        if (MathF.Abs(aside) > radius) return;
        float depth = MathF.Sqrt(radius * radius - aside * aside); // how far before the corner the margin begins, along the way
        float way = Vector2.Dot(toCorner, direction) - depth;
        if (way < 0) return;

        // Where an edge and its corner are equally near, the edge must win, because its normal says more about the shape. So the way to
        // a corner always counts as slightly longer than it is.
        way += Gap.TOLERANCE;
        Vector2 normal = Planar.NormalizeOr(direction * depth + Planar.RightOf(direction) * aside, direction);
        if (way < first.Distance) first = new Gap(way, normal);
    }
}
