namespace Engine;

/// <summary>Finds how far a shape can slide before it meets another, exactly, and in one go however far that is.</summary>
internal static class ShapeCast
{
    /// <summary>The way to go and the normal towards the target, for shapes that start apart; infinite for a miss.</summary>
    public static Gap Towards(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        // Convex shapes first meet where a corner of one reaches the outline of the other.
        Gap ours = CornersAgainst(moving, direction, target);
        Gap theirs = CornersAgainst(target, -direction, moving);
        return ours.Distance <= theirs.Distance ? ours : theirs with { Normal = -theirs.Normal };
    }

    private static Gap CornersAgainst(in ConvexShape moving, Vector2 direction, in ConvexShape target)
    {
        var radius = moving.Radius + target.Radius;
        var first = new Gap(float.PositiveInfinity, direction);
        foreach (Vector2 corner in moving.Corners)
        {
            for (var i = 0; i < target.Corners.Length; i++)
            {
                Vector2 from = target.Corners[i] - corner;
                MeetSide(direction, from, target.NextCorner(i) - target.Corners[i], radius, ref first);
                MeetCorner(direction, from, radius, ref first);
            }
        }
        return first;
    }

    private static void MeetSide(Vector2 direction, Vector2 from, Vector2 edge, float radius, ref Gap first)
    {
        var length = edge.Length();
        if (length == 0) return;
        Vector2 inwards = -Planar.RightOf(edge / length);
        var approach = Vector2.Dot(direction, inwards);
        if (approach <= 1e-7f) return;

        Vector2 side = from - inwards * radius;
        var place = Vector2.Cross(direction, side) / approach;
        if (place < -Gap.TOLERANCE || place > length + Gap.TOLERANCE) return;
        Keep(Vector2.Dot(side, inwards) / approach, inwards, ref first);
    }

    private static void MeetCorner(Vector2 direction, Vector2 center, float radius, ref Gap first)
    {
        var aside = Vector2.Dot(center, Planar.RightOf(direction));
        if (MathF.Abs(aside) > radius) return;
        var ahead = MathF.Sqrt(radius * radius - aside * aside);
        Vector2 normal = Planar.NormalizeOr(direction * ahead + Planar.RightOf(direction) * aside, direction);
        Keep(Vector2.Dot(center, direction) - ahead, normal, ref first, margin: Gap.TOLERANCE);
    }

    /// <summary>With a margin, a corner yields to the side it belongs to, whose normal is the more telling.</summary>
    private static void Keep(float distance, Vector2 normal, ref Gap first, float margin = 0)
    {
        if (distance >= 0 && distance + margin < first.Distance) first = new Gap(distance + margin, normal);
    }
}
