namespace Engine;

/// <summary>
/// Asks the world what lies where. Every query sees all moves made before it, answers nearest first, and returns the number
/// of hits. A cast without a direction is an overlap; angles are in degrees.
/// </summary>
public static class Physics2D
{
    public static Vector2 Gravity => new(0, -9.81f);

    private static ColliderSearch Search => PhysicsWorld.Current.Search;

    public static int OverlapPoint(Vector2 point, HitBuffer results, QueryFilter filter = default) =>
        CastRay(point, Vector2.Zero, results, 0, filter);

    public static int OverlapCircle(Vector2 center, float radius, HitBuffer results, QueryFilter filter = default) =>
        CastCircle(center, radius, Vector2.Zero, results, 0, filter);

    public static int OverlapBox(Vector2 center, Vector2 size, float angle, HitBuffer results, QueryFilter filter = default) =>
        CastBox(center, size, angle, Vector2.Zero, results, 0, filter);

    public static int CastRay(
        Vector2 origin, Vector2 direction, HitBuffer results,
        float distance = float.PositiveInfinity, QueryFilter filter = default) =>
        CastCircle(origin, 0, direction, results, distance, filter);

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

    /// <summary>Lets two colliders pass through each other unreported, or meet again. Queries still find them.</summary>
    public static void IgnoreCollision(Collider2D? a, Collider2D? b, bool ignore = true)
    {
        if (a == null || b == null) return;
        a.SetIgnores(b, ignore);
        b.SetIgnores(a, ignore);
    }

    public static bool IsCollisionIgnored(Collider2D? a, Collider2D? b) => a != null && b != null && a.Ignores(b);
}
