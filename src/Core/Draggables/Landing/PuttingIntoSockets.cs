using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Puts a thing that a finger lets go into the socket that the child means. Many sockets take a thing only if its pivot is inside them, and
/// the pivot is mostly at the thing's foot. But a child holds a thing by its middle or its head, and means the socket at which the finger
/// points. So these methods try such sockets again, as if the thing's pivot were elsewhere.
/// </summary>
internal static class PuttingIntoSockets
{
    /// <summary>Puts a thing into one of the sockets that it touches, as if its pivot were at another height.</summary>
    /// <param name="height">The height at which the finger points, or holds the thing.</param>
    /// <param name="under">All that the thing touches.</param>
    /// <returns>Whether a socket has the thing now.</returns>
    public static bool PutIntoSocketAt(this Draggable thing, float height, BlockerHits under) =>
        Put(thing, height, under.Blockers.GetSortedBlockers<Zone>(), under.Colliders);

    /// <summary>Puts a thing into a socket of that zone, wherever in the zone the finger points.</summary>
    /// <returns>Whether a socket has the thing now.</returns>
    public static bool PutIntoSocketOf(this Draggable thing, Zone zone) =>
        Put(thing, zone.Transform.Y, [zone], [zone.zoneCollider]);

    /// <summary>
    /// Puts a thing into the pot, the bath or the trough at whose front the finger points. The front hides the socket itself.
    /// </summary>
    /// <param name="under">All that the thing touches.</param>
    /// <returns>Whether a socket has the thing now.</returns>
    public static bool PutBehindFront(this Draggable thing, Vector2 finger, BlockerHits under)
    {
        foreach (Zone zone in under.Blockers.GetSortedBlockers<Zone>())
        {
            bool isFixed = zone.GetComponentAbove<Draggable>() is null;
            if (isFixed && HasFrontAt(zone, finger) && thing.PutIntoSocketOf(zone)) return true;
        }
        return false;
    }

    /// <summary>
    /// Puts a thing into the first socket straight below it. This skips sockets that take things away, such as a bin, and all that are
    /// lower than the board on which the thing would land.
    /// </summary>
    /// <param name="maxDistance">How far below the thing the socket may be, in units.</param>
    /// <returns>Whether a socket has the thing now.</returns>
    public static bool PutIntoSocketBelow(this Draggable thing, float maxDistance = float.PositiveInfinity)
    {
        float boardY = thing.FindSurfaceAt(thing.Transform.X) is { IsBoard: true } board ? board.Top : float.NegativeInfinity;
        using var below = new PooledList<Hit2D>();
        Physics2D.CastRay(thing.Middle with { Y = thing.FootY }, -Vector2.UnitY, below.List);
        foreach (Hit2D hit in below.List)
        {
            if (hit.Distance <= 0 || hit.Distance >= maxDistance || hit.Collider.GetComponent<Zone>() is not { } zone) continue;
            bool isLowerThanBoard = zone.Transform.Y <= boardY;
            if (isLowerThanBoard || !StandsStill(zone) || !thing.MayRestIn(zone)) continue;
            if (thing.PutIntoSocketOf(zone)) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a thing that is let go may come to rest in the sockets of a zone: the thing must be over the zone or at it, and the sockets
    /// must keep what they get. Don't ask this for hands, mouths and heads, which reach out for things.
    /// </summary>
    public static bool MayRestIn(this Draggable thing, Zone zone)
    {
        if (!zone.Sockets.All(KeepsThings)) return false;
        Bounds area = zone.zoneCollider.Bounds;
        Bounds box = thing.draggableCollider.Bounds;
        bool isInColumn = box.Min.X < area.Max.X && area.Min.X < box.Max.X;
        bool isHighEnough = box.Max.Y > zone.Transform.Y;
        return isInColumn && isHighEnough;
    }

    /// <summary>Whether a socket keeps what it gets. A bin, a fire or a chute doesn't.</summary>
    public static bool KeepsThings(this SocketBase socket) => socket.GetComponent<ITakesAway>() is null;

    /// <summary>
    /// Whether a zone is part of furniture or of a toy that somebody has put down, such as a basket on the floor or a pot on the hob.
    /// People don't count: somebody who stands below a thing is only in its way.
    /// </summary>
    private static bool StandsStill(Zone zone)
    {
        if (zone.GetComponentAbove<CharacterController>() is not null) return false;
        if (zone.GetComponentAbove<Draggable>() is not { } toy) return true;
        bool wasPutDown = toy.HasParent(); // a toy in a finger has no parent
        return wasPutDown;
    }

    /// <summary>Whether the picture of a front is under the finger, and also hides the zone straight above or below the finger.</summary>
    private static bool HasFrontAt(Zone inside, Vector2 finger)
    {
        Vector2 pointInZone = finger with { Y = inside.Transform.Y };
        return WholeFurniture.FindPicturesAt(finger, inside)
            .Any(picture => picture.IsOpaqueAt(pointInZone) && picture.IsDrawnOver(inside));
    }

    /// <summary>Puts a thing into a socket of the first zone that takes it, as if the thing's pivot were at another height.</summary>
    /// <param name="touched">The colliders that the thing touches.</param>
    /// <returns>Whether a socket has the thing now, and has placed it. If not, the thing is where it was.</returns>
    private static bool Put(Draggable thing, float height, Zone[] zones, Collider2D[] touched)
    {
        if (thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;

        float ownHeight = thing.Transform.Y;
        thing.Transform.Y = height;
        foreach (Zone zone in zones)
        {
            if (PutIntoNearestSocket(item, zone, touched)) return true;
        }
        thing.Transform.Y = ownHeight;
        return false;
    }

    /// <summary>Puts an item into the nearest socket of a zone that takes it, among those that want its pivot inside them.</summary>
    /// <returns>Whether a socket has the item now.</returns>
    private static bool PutIntoNearestSocket(DraggableSocketHandler item, Zone zone, Collider2D[] touched)
    {
        var over = ZoneEventData.CreateZoneEventData(zone, touched);
        var drag = DraggableEventData.CreateDraggableEventData(item.draggable);
        Socket[] nearestFirst = [.. zone.Sockets.OfType<Socket>().OrderBy(item.RankOf)];
        foreach (Socket socket in nearestFirst)
        {
            // The other sockets have refused the item already, and its height makes no difference to them.
            bool wantsPivotInside = socket.HasAnyRestriction(SocketBase.ReceivingRestrictions.PivotIsInside);
            if (wantsPivotInside && socket.TryToReceiveDropped(item, over, drag)) return true;
        }
        return false;
    }
}
