namespace Framework.Core;

/// <summary>
/// Finds the surfaces on which a thing could come to lie: floors, and boards of furniture. A surface is found if the thing's foot would
/// meet it on a straight way up or down.
/// </summary>
internal static class SurfaceFinder
{
    private const float FAR = 9999; // units: beyond every surface

    private static Vector2 Down => -Vector2.UnitY;

    /// <summary>
    /// Finds the surface on which a thing would land at <paramref name="x"/>: the first one below it on which the thing wouldn't be hidden.
    /// </summary>
    public static PlacementCollider? FindSurfaceAt(this Draggable thing, float x)
    {
        float aside = x - thing.Transform.X;
        return thing.FindSurfaceBelow(new Vector2(aside, 0), surface => !thing.WouldBeHiddenOn(surface, aside));
    }

    /// <summary>
    /// Finds the surface on which a thing would land at <paramref name="x"/>, or none if the thing would be partly out of view there.
    /// </summary>
    /// <param name="ground">The height at which the thing would stand.</param>
    public static PlacementCollider? FindSurfaceInView(this Draggable thing, float x, float ground)
    {
        float halfWidth = HiddenThings.PartToShow(thing).Extents.X;
        bool isInView = thing.GetCurrentRoom is { } room &&
            room.Shows(new Vector2(x - halfWidth, ground)) && room.Shows(new Vector2(x + halfWidth, ground));
        return isInView ? thing.FindSurfaceAt(x) : null;
    }

    /// <summary>Finds the first surface below a thing.</summary>
    /// <param name="start">The way from where the thing is to where the search begins.</param>
    /// <param name="suits">Which surfaces count. By default all do, also those on which the thing would be hidden.</param>
    public static PlacementCollider? FindSurfaceBelow(
        this Draggable thing, Vector2 start = default, Predicate<PlacementCollider>? suits = null) =>
        thing.FindSurface(Down, start, suits);

    /// <summary>Finds the lowest surface at a thing's x. The thing may be below that.</summary>
    public static PlacementCollider? FindLowestSurface(this Draggable thing) => thing.FindSurface(-Down, start: FAR * Down, suits: null);

    /// <summary>Finds the surface to which a collider belongs, or none if the thing would not stay on it.</summary>
    public static PlacementCollider? FindSurfaceOf(this Draggable thing, Collider2D collider)
    {
        if (collider.GetComponent<PlacementCollider>() is not { } surface || surface.IsChildOf(thing)) return null;
        return surface.CanHoldCollider(thing.supportCollider) ? surface : null;
    }

    /// <summary>Finds all colliders that a thing's foot would meet on its way down, the nearest first.</summary>
    /// <param name="start">The way from where the thing is to where the search begins.</param>
    public static void CastFootDown(this Draggable thing, Vector2 start, List<Hit2D> hits) => thing.CastFoot(Down, start, hits);

    private static PlacementCollider? FindSurface(
        this Draggable thing, Vector2 direction, Vector2 start, Predicate<PlacementCollider>? suits)
    {
        using PooledList<Hit2D> hits = new();
        thing.CastFoot(direction, start, hits.List);
        foreach (Hit2D hit in hits.List)
        {
            bool isFallingPast = Physics2D.IsCollisionIgnored(hit.Collider, thing.supportCollider);
            if (isFallingPast || thing.FindSurfaceOf(hit.Collider) is not { } surface) continue;
            if (suits is null || suits(surface)) return surface;
        }
        return null;
    }

    private static void CastFoot(this Draggable thing, Vector2 direction, Vector2 start, List<Hit2D> hits) =>
        thing.supportCollider.Cast(direction, hits, filter: QueryFilter.CollidingWith(thing.supportCollider, triggers: false), offset: start);
}
