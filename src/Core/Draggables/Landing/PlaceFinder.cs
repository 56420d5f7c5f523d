namespace Framework.Core;

/// <summary>
/// Puts a thing into the place at which the finger points that lets it go. That holds it by its middle, but many places go by its pivot,
/// which is mostly at its foot.
/// </summary>
internal static class PlaceFinder
{
    /// <param name="under">All that it touches.</param>
    /// <returns>Whether a place has it now.</returns>
    public static bool Put(Draggable thing, BlockerHits under)
    {
        if (thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;

        float height = thing.Transform.Y;
        thing.Transform.Y = thing.Middle.Y; // as if it were held by its pivot
        if (under.Blockers.GetSortedBlockers<Zone>().Any(zone => IsTakenAt(zone, item, under.Colliders))) return true;
        thing.Transform.Y = height;
        return false;
    }

    private static bool IsTakenAt(Zone zone, DraggableSocketHandler item, Collider2D[] touched)
    {
        var over = ZoneEventData.CreateZoneEventData(zone, touched);
        var drag = DraggableEventData.CreateDraggableEventData(item.draggable);
        return zone.Sockets.OfType<Socket>().ToArray().Any(place => place.GoesByPivot && place.TryToTake(item, over, drag));
    }
}
