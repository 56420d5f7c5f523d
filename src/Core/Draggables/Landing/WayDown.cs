namespace Framework.Core;

/// <summary>
/// Clears a falling thing's way down to the surface on which it is to land. By itself, the physics would stop the thing at the first
/// surface that it touches.
/// </summary>
internal static class WayDown
{
    private const float CLEARANCE = 0.03f; // units: a thing gets caught on whatever it passes more closely

    /// <summary>Lets a thing fall past all that is above a surface.</summary>
    public static void ClearWayDownTo(this Draggable thing, PlacementCollider surface)
    {
        thing.KeepClearOfEnds(surface);
        thing.PassAllAbove(surface);
    }

    /// <summary>
    /// Moves a thing a little away from the end of a shelf that is just beside its way. The end would catch the thing, and then all that is
    /// dropped after it. Between two such ends, the thing stays where it is.
    /// </summary>
    private static void KeepClearOfEnds(this Draggable thing, PlacementCollider surface)
    {
        List<Collider2D> above = thing.FindAllAbove(surface);
        if (WouldHitAnotherEnd(aside: -CLEARANCE)) thing.Transform.X += CLEARANCE;
        if (WouldHitAnotherEnd(aside: CLEARANCE)) thing.Transform.X -= CLEARANCE;

        bool WouldHitAnotherEnd(float aside) => thing.FindAllAbove(surface, aside).Except(above).Any();
    }

    /// <summary>Finds all that a thing would meet on its way down to a surface.</summary>
    /// <param name="aside">How far to the right of its present x the thing would fall, in units. To the left, this is negative.</param>
    private static List<Collider2D> FindAllAbove(this Draggable thing, PlacementCollider surface, float aside = 0)
    {
        using PooledList<Hit2D> hits = new();
        thing.CastFootDown(start: new Vector2(aside, 0), hits.List);
        return [.. hits.List.TakeWhile(hit => hit.GameObject != surface.GameObject).Select(hit => hit.Collider)];
    }

    /// <summary>Makes a thing pass through all that is above the surface, and through what can't hold the thing at all.</summary>
    private static void PassAllAbove(this Draggable thing, PlacementCollider surface)
    {
        using PooledList<Hit2D> hits = new();
        thing.CastFootDown(start: new Vector2(0, CLEARANCE), hits.List); // from a little higher, to find also what just touches the foot
        int chosen = hits.List.FindIndex(hit => hit.GameObject == surface.GameObject);
        foreach ((int i, Hit2D hit) in hits.List.Index())
        {
            // What is below the surface stays solid, because a thing that is thrown may miss the surface.
            bool isAbove = i < chosen;
            if (isAbove || thing.FindSurfaceOf(hit.Collider) is null) thing.PassThrough(hit.Collider);
        }
    }
}
