namespace Framework.Core;

/// <summary>
/// Clears a falling thing's way down to the surface on which it is to land. By itself, the physics would stop the thing at the first
/// surface that it touches.
/// </summary>
internal static class WayDown
{
    private const float SCRAPE = 0.03f; // units: what a thing passes more closely would catch it

    /// <summary>Lets a thing fall past all that is above a surface.</summary>
    public static void ClearWayDownTo(this Draggable thing, PlacementCollider surface)
    {
        thing.KeepClearOfEnds(surface);
        thing.PassAllAbove(surface);
    }

    /// <summary>
    /// Moves a thing a little away from the end of a shelf that is just beside its way. The end would catch it, and then all that is
    /// dropped after it.
    /// </summary>
    private static void KeepClearOfEnds(this Draggable thing, PlacementCollider surface)
    {
        List<Collider2D> above = thing.FindAllAbove(surface);
        if (MeetsMore(aside: -SCRAPE)) thing.Transform.X += SCRAPE;
        if (MeetsMore(aside: SCRAPE)) thing.Transform.X -= SCRAPE;

        bool MeetsMore(float aside) => thing.FindAllAbove(surface, aside).Except(above).Any();
    }

    private static List<Collider2D> FindAllAbove(this Draggable thing, PlacementCollider surface, float aside = 0)
    {
        using PooledList<Hit2D> hits = new();
        thing.CastFootDown(start: new Vector2(aside, 0), hits.List);
        return [.. hits.List.TakeWhile(hit => hit.GameObject != surface.GameObject).Select(hit => hit.Collider)];
    }

    /// <summary>
    /// Makes a thing pass through all that is above the surface, also through a strip of the floor that just touches its foot. What is
    /// below the surface stays solid if it can hold the thing, for a thing that is thrown may miss the surface.
    /// </summary>
    private static void PassAllAbove(this Draggable thing, PlacementCollider surface)
    {
        using PooledList<Hit2D> hits = new();
        thing.CastFootDown(start: new Vector2(0, SCRAPE), hits.List);
        int chosen = hits.List.FindIndex(hit => hit.GameObject == surface.GameObject);
        foreach ((int i, Hit2D hit) in hits.List.Index())
        {
            bool isAbove = i < chosen;
            if (isAbove || thing.FindSurfaceOf(hit.Collider) is null) thing.PassThrough(hit.Collider);
        }
    }
}
