namespace Engine;

/// <summary>
/// Finds colliders at a point, within a shape, or along the path of a shape that moves in a straight line (a cast). Every query
/// sees the colliders where they are right now, fills the given buffer with its hits, nearest first, and returns how many it has
/// written. Angles are in degrees. The length of a direction doesn't matter.
/// </summary>
/// <remarks>A point is found as a circle without a radius, and what a shape overlaps as a cast over no distance.</remarks>
public static class Physics2D
{
    /// <summary>Units a second, gained each second.</summary>
    public static Vector2 Gravity => new(0, -9.81f);

    private static ColliderSearch Search => PhysicsWorld.Current.Search;

    public static int OverlapPoint(Vector2 point, HitBuffer results, QueryFilter filter = default) =>
        CastRay(point, direction: Vector2.Zero, results, distance: 0, filter);

    public static int OverlapCircle(Vector2 center, float radius, HitBuffer results, QueryFilter filter = default) =>
        CastCircle(center, radius, direction: Vector2.Zero, results, distance: 0, filter);

    public static int OverlapBox(Vector2 center, Vector2 size, float angle, HitBuffer results, QueryFilter filter = default) =>
        CastBox(center, size, angle, direction: Vector2.Zero, results, distance: 0, filter);

    public static int CastRay(
        Vector2 origin, Vector2 direction, HitBuffer results,
        float distance = float.PositiveInfinity, QueryFilter filter = default) =>
        CastCircle(origin, radius: 0, direction, results, distance, filter);

    public static int CastCircle(
        Vector2 center, float radius, Vector2 direction, HitBuffer results,
        float distance = float.PositiveInfinity, QueryFilter filter = default) =>
        Search.Find(ConvexShape.Circle(center, radius), direction, distance, results, filter);

    public static int CastBox(
        Vector2 center, Vector2 size, float angle, Vector2 direction, HitBuffer results,
        float distance = float.PositiveInfinity, QueryFilter filter = default)
    {
        Matrix3x2 placement = Matrix3x2.CreateRotation(float.DegreesToRadians(angle)) * Matrix3x2.CreateTranslation(center);
        return Search.Find(ConvexShape.Box(size, placement), direction, distance, results, filter);
    }

    /// <summary>
    /// Lets two colliders pass through each other without calling any contact hook, or ends this. Queries still find both.
    /// </summary>
    public static void IgnoreCollision(Collider2D? a, Collider2D? b, bool ignore = true)
    {
        if (a != null && b != null) Collider2D.SetIgnoreEachOther(a, b, ignore);
    }

    public static bool IsCollisionIgnored(Collider2D? a, Collider2D? b) => a != null && b != null && a.Ignores(b);
}
