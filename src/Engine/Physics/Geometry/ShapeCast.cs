namespace Engine;

/// <summary>Where a moving shape meets another one.</summary>
/// <param name="Distance">How far the shape moves until then, in units; infinite if the two never meet.</param>
/// <param name="Normal">The direction that leads straight into the other shape, with a length of 1.</param>
internal readonly record struct Impact(float Distance, Vector2 Normal);

/// <summary>
/// Computes how far a convex shape can move in a direction until it meets another one. The way is computed exactly, not in small
/// steps, so its length doesn't matter.
/// </summary>
internal static class ShapeCast
{
    private const float MIN_APPROACH = 1e-7f; // units by which a movement of one unit must come nearer to an edge to reach it

    /// <summary>Returns where a shape meets another one, if they don't overlap at the start.</summary>
    /// <param name="direction">With a length of 1.</param>
    /// <returns>The impact. If a corner is met, its distance is too long by <see cref="Gap.TOLERANCE"/>.</returns>
    public static Impact Towards(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        // Convex shapes first meet where a corner of one reaches an edge or a corner of the other. If it is the target's corner, the
        // shape that moves is seen as standing still while the target comes nearer.
        Impact ownCorners = CastCorners(moving, direction, target);
        Impact targetCorners = CastCorners(target, -direction, moving);
        return ownCorners.Distance <= targetCorners.Distance ? ownCorners : targetCorners with { Normal = -targetCorners.Normal };
    }

    /// <summary>Moves each corner of one shape until it meets the other shape, and returns the first impact.</summary>
    private static Impact CastCorners(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        float radius = moving.Radius + target.Radius; // as if only the target had a round margin, and the corners had none
        var first = new Impact(float.PositiveInfinity, direction);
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

    /// <summary>Moves a point to the outer side of an edge with a margin, and keeps the impact if it is the first.</summary>
    /// <param name="toEdgeStart">Leads from the point to the corner at which the edge begins.</param>
    /// <param name="edge">Leads from there to the end of the edge.</param>
    private static void CastToEdge(Vector2 direction, Vector2 toEdgeStart, Vector2 edge, float radius, ref Impact first)
    {
        float length = edge.Length();
        if (length == 0) return;
        Vector2 inwards = -Planar.RightOf(edge / length);
        float approach = Vector2.Dot(direction, inwards);
        if (approach <= MIN_APPROACH) return;

        // The point crosses the line on which the margin's outer side lies. It meets the side only if it crosses between its two ends.
        Vector2 toSideStart = toEdgeStart - inwards * radius;
        float distanceFromSideStart = Vector2.Cross(direction, toSideStart) / approach;
        if (distanceFromSideStart < -Gap.TOLERANCE || distanceFromSideStart > length + Gap.TOLERANCE) return;

        float way = Vector2.Dot(toSideStart, inwards) / approach;
        if (way >= 0 && way < first.Distance) first = new Impact(way, inwards);
    }

    /// <summary>Moves a point to the round margin of a corner, and keeps the impact if it is the first.</summary>
    /// <param name="toCorner">Leads from the point to the corner.</param>
    private static void CastToCorner(Vector2 direction, Vector2 toCorner, float radius, ref Impact first)
    {
        float aside = Vector2.Dot(toCorner, Planar.RightOf(direction)); // how far the way passes beside the corner
        if (MathF.Abs(aside) > radius) return;
        float depth = MathF.Sqrt(radius * radius - aside * aside); // how far before the corner the margin begins, along the way
        float way = Vector2.Dot(toCorner, direction) - depth;
        if (way < 0) return;

        // Where an edge and its corner are equally near, the edge must win, because its normal says more about the shape. So the way to
        // a corner is made slightly longer than it is.
        way += Gap.TOLERANCE;
        Vector2 normal = Planar.NormalizeOr(direction * depth + Planar.RightOf(direction) * aside, direction);
        if (way < first.Distance) first = new Impact(way, normal);
    }
}
