using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds the seats and beds that a person may be meant for when a finger lets them go.</summary>
internal static class SeatFinder
{
    /// <summary>
    /// Finds the seats of the frontmost zone at a point that has any. Here, the places to stand at in a lift count as seats as well, and so
    /// does any socket with somebody in it.
    /// </summary>
    /// <returns>An empty array if there are none.</returns>
    public static Socket[] FindSeatsAt(Vector2 point, InputManager input)
    {
        BlockerHits hits = IBlockerExtensions.PointCastForBlockers(point, input.raycastLayerMask);

        // People are left out, or the guest and those who sit there already would cover the seat.
        IBlocker[] furniture = Array.FindAll(hits.Blockers, hit => hit is Component part && !IsOnSomebody(part));
        foreach (Zone zone in furniture.GetSortedBlockers<Zone>())
        {
            Socket[] seats = FindPlacesOf(zone);
            if (seats.Length > 0) return seats;
        }
        return [];
    }

    /// <summary>
    /// Finds the seats whose picture reaches to one of these points, the nearest first: a boat is a seat from bow to stern.
    /// </summary>
    public static Socket[] FindSeatsDrawnAt(Vector2[] points, Draggable person)
    {
        List<(Socket Seat, float Distance)> seats = [];
        foreach (Vector2 point in points)
        {
            foreach (Socket seat in FindSeatsLeftAndRightOf(point))
            {
                if (MayTake(person, seat) && IsDrawnAsOne(seat, point)) seats.Add((seat, MathF.Abs(seat.Transform.X - point.X)));
            }
        }
        return [.. seats.OrderBy(found => found.Distance).Select(found => found.Seat)];
    }

    /// <summary>
    /// Finds the free seats of the bench that has a taken one. A bench is all the seats that one reaches by shifting from each to the next.
    /// </summary>
    public static IEnumerable<Socket> FindFreeSeatsBeside(Socket taken)
    {
        if (WholeFurniture.Of(taken) is not { } furniture) return [];
        List<Socket> seats = furniture.GetComponentsBelow<Socket>().FindAll(IsSeat);
        List<Socket> bench = [taken];
        for (int i = 0; i < bench.Count; i++) // the bench grows in this loop
        {
            Socket[] neighbours = [.. seats.Except(bench).Where(seat => SideBySide.AreNeighbours(seat, bench[i]))];
            bench.AddRange(neighbours);
        }
        return bench.Where(seat => !seat.IsFull && seat.zone is { zoneCollider.IsActiveAndEnabled: true });
    }

    /// <summary>Whether people sit or lie in a socket. An arm that holds a baby is no seat.</summary>
    public static bool IsSeat(Socket socket) => Furniture.StateIn(socket) is not null && !IsOnSomebody(socket);

    /// <summary>Whether a part belongs to a person, or to what they wear or hold.</summary>
    public static bool IsOnSomebody(Component part) => part.GetComponentAbove<CharacterController>(includeInactive: true) != null;

    /// <summary>Finds the sockets of a zone for which somebody may be meant who is let go there.</summary>
    private static Socket[] FindPlacesOf(Zone zone)
    {
        // Several sockets share a ZoneSocketDistributor. In a lift they are places to stand at, and somebody who is let go in front of the
        // lift wants to get in. In front of a counter or a rack, people may want to buy something, and its sockets have no such tag.
        if (zone is ZoneSocketDistributor { sockets: var shared })
            return Array.FindAll(shared, socket => socket.HasTag(SocketTagValues.AREA_CHARACTER_STANDING));

        // Whoever is let go on somebody in a socket that is no seat has to step aside as well, which Seating does.
        return zone.GetComponent<Socket>() is { } own && (IsSeat(own) || HasPersonIn(own)) ? [own] : [];
    }

    /// <summary>Whether somebody is in a socket, be it a seat or only a place to stand at, as in a hut.</summary>
    private static bool HasPersonIn(Socket socket) =>
        socket.IsFull && !IsOnSomebody(socket) && socket.Elements.Any(held => held.GetComponent<CharacterController>() != null);

    /// <summary>Whether a person who is let go beside a seat's zone may be meant for the seat.</summary>
    private static bool MayTake(Draggable person, Socket seat)
    {
        if (seat.zone.OrNone() is not { } zone || !person.MayRestIn(zone)) return false;
        bool isInVehicle = seat.GetComponentAbove<IStopsInStreet>() is not null;
        if (isInVehicle) return false; // nobody is driven off unasked
        return !person.StaysOutOf(seat) && !person.StandsOnBoardOrInFrontOf(seat);
    }

    /// <summary>
    /// Finds the seats at the height of a point, however far they are, because a picture with seats may be of any width. Those at the left
    /// of the point come first.
    /// </summary>
    private static List<Socket> FindSeatsLeftAndRightOf(Vector2 point) =>
        [.. FindSeatsBeyond(point, -Vector2.UnitX), .. FindSeatsBeyond(point, Vector2.UnitX)];

    private static IEnumerable<Socket> FindSeatsBeyond(Vector2 point, Vector2 direction)
    {
        using var hits = new PooledList<Hit2D>();
        Physics2D.CastRay(point, direction, hits.List);
        return hits.List.Select(hit => hit.Collider.GetComponent<Socket>()).OfType<Socket>().Where(IsSeat).ToArray();
    }

    /// <summary>
    /// Whether a point and a seat are on the same picture. Where the seat itself is in a gap of that picture, the picture must show
    /// straight above or below the seat, at the height of the point.
    /// </summary>
    private static bool IsDrawnAsOne(Socket seat, Vector2 point)
    {
        Vector2 aboveOrBelowSeat = point with { X = seat.Transform.X };
        return WholeFurniture.FindPicturesAt(point, seat)
            .Any(picture => picture.IsOpaqueAt(aboveOrBelowSeat) || picture.IsOpaqueAt(seat.Transform.PositionXY));
    }
}
