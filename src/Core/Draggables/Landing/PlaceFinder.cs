using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Puts a thing into the place at which the finger points that lets it go. Many places go by its pivot, and that is mostly at its foot.
/// </summary>
internal static class PlaceFinder
{
    /// <param name="height">Where the finger points, or holds it.</param>
    /// <param name="under">All that it touches.</param>
    /// <returns>Whether a place has it now.</returns>
    public static bool Put(Draggable thing, float height, BlockerHits under) =>
        Put(thing, height, under.Blockers.GetSortedBlockers<Zone>(), under.Colliders);

    /// <summary>The same into that zone, wherever before it the finger points.</summary>
    public static bool Put(Draggable thing, Zone zone) => Put(thing, zone.Transform.Y, [zone], [zone.zoneCollider]);

    /// <summary>The same if the finger points at the front that hides the place, as that of a pot, a bath or a trough does.</summary>
    public static bool PutBehindFront(Draggable thing, Vector2 finger, BlockerHits under) => under.Blockers.GetSortedBlockers<Zone>()
        .Any(zone => zone.GetComponentAbove<Draggable>() is null && HasFrontAt(zone, finger) && Put(thing, zone));

    /// <summary>
    /// The same into the first place below it that keeps what it has, but for what is lower than the board on which it would land.
    /// </summary>
    /// <param name="atMost">How far below, in units.</param>
    public static bool PutBelow(Draggable thing, float atMost = float.PositiveInfinity)
    {
        float lowest = thing.FindSurfaceAt(thing.Transform.X) is { GameObject.Layer: LayerTable.NON_FLOOR } board
            ? board.Top : float.NegativeInfinity;
        using var below = new Scratch<Hit2D>();
        Physics2D.CastRay(thing.Middle with { Y = thing.GetLowestPoint }, -Vector2.UnitY, below.List);
        return below.List.Exists(hit => hit.Distance > 0 && hit.Distance < atMost && hit.Collider.GetComponent<Zone>() is { } zone &&
            zone.Transform.Y > lowest && Stands(zone) && thing.MayRestIn(zone) && Put(thing, zone));
    }

    /// <summary>
    /// Whether what is let go may come to rest in that place, for it is there or above. Only hands, mouths and heads reach further.
    /// </summary>
    public static bool MayRestIn(this Draggable thing, Zone place) =>
        place.Sockets.All(Keeps) && place.zoneCollider.Bounds is var area && thing.draggableCollider.Bounds is var box &&
        box.Min.X < area.Max.X && area.Min.X < box.Max.X && place.Transform.Y < box.Max.Y;

    /// <summary>The places or boards of a toy or of furniture, but for those of what it carries.</summary>
    /// <param name="evenShut">Also behind its doors.</param>
    public static IEnumerable<T> FindIn<T>(Component whole, bool evenShut = false) where T : Component
    {
        Draggable? toy = whole.GetComponentAbove<Draggable>(evenShut);
        return whole.GetComponentsBelow<T>(includeInactive: evenShut).Where(part => part.GetComponentAbove<Draggable>(evenShut) == toy);
    }

    /// <summary>Whether what comes there by itself is still there afterwards.</summary>
    public static bool Keeps(SocketBase place) => place.GetComponent<ITakesAway>() is null;

    // Furniture, a basket that somebody has put down, or a pot on the hob. People are only in the way.
    private static bool Stands(Zone zone) => zone.GetComponentAbove<CharacterController>() is null &&
        (zone.GetComponentAbove<Draggable>() is not { } carrier || carrier.HasParent());

    // The same picture hides its bottom and is under the finger.
    private static bool HasFrontAt(Zone inside, Vector2 finger) => OutOfReach.FindPicturesAt(finger, inside)
        .Any(picture => picture.IsOpaqueAt(finger with { Y = inside.Transform.Y }) && picture.IsOver(inside));

    private static bool Put(Draggable thing, float height, Zone[] zones, Collider2D[] touched)
    {
        if (thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;

        float pivot = thing.Transform.Y;
        thing.Transform.Y = height; // as if it were held by its pivot
        if (zones.Any(zone => IsTakenAt(zone, item, touched))) return true;
        thing.Transform.Y = pivot;
        return false;
    }

    private static bool IsTakenAt(Zone zone, DraggableSocketHandler item, Collider2D[] touched)
    {
        var over = ZoneEventData.CreateZoneEventData(zone, touched);
        var drag = DraggableEventData.CreateDraggableEventData(item.draggable);
        return zone.Sockets.OfType<Socket>().OrderBy(item.RankOf).ToArray()
            .Any(place => place.Asks(SocketBase.ReceivingRestrictions.PivotIsInside) && place.TryToTake(item, over, drag));
    }
}
