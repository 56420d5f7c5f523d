namespace Framework.Extensions;

/// <summary>
/// Seats those whom no seat has taken by itself: who hung by the head when the finger let go over a free one, and who was
/// brought to a taken one that makes room or has a free neighbour. If it has none, or is a place to stand at, as in a hut,
/// they step aside.
/// </summary>
internal static class SeatFinder
{
    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        if (person.HasParent() || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Socket? meant = SeatAt(finger, input);
        if (meant is { IsFull: false } or { discardOldestItem: true } && SitDown(guest, meant)) return true;
        meant ??= SeatAt(person.Transform.PositionXY, input);
        if (meant is not { IsFull: true }) return false;
        if (SeatsBeside(meant).Any(seat => SitDown(guest, seat))) return true;
        person.GetComponent<CharacterController>()?.StepAside(meant);
        return false;
    }

    // Both who is brought and who sits there cover more than the seat.
    private static Socket? SeatAt(Vector2 point, InputManager input)
    {
        BlockerHits hits = IBlockerExtensions.PointCastForBlockers(point, input.raycastLayerMask);
        IBlocker[] furniture = Array.FindAll(hits.Blockers, hit => hit is Component part && !IsOnSomebody(part));
        return furniture.GetSortedBlockers<Zone>().Select(zone => zone.GetComponent<Socket>())
            .FirstOrDefault(socket => IsSeat(socket) || IsTaken(socket));
    }

    /// <summary>The free ones of its bench, along which one shifts from each seat to the next.</summary>
    private static IEnumerable<Socket> SeatsBeside(Socket taken)
    {
        if (taken.GetComponentsAbove<SortingGroup>().LastOrDefault() is not { } furniture) return [];
        List<Socket> seats = furniture.GetComponentsBelow<Socket>().FindAll(IsSeat), bench = [taken];
        for (int i = 0; i < bench.Count; i++)
            bench.AddRange(seats.Except(bench).Where(seat => SideBySide.AreNeighbours(seat, bench[i])).ToArray());
        return bench.Where(seat => !seat.IsFull && seat.zone is { zoneCollider.IsActiveAndEnabled: true });
    }

    // An arm that holds a baby is none.
    private static bool IsSeat(Socket? socket) =>
        socket is not null && Furniture.StateIn(socket) is not null && !IsOnSomebody(socket);

    private static bool IsTaken(Socket? place) =>
        place is { IsFull: true } && !IsOnSomebody(place) &&
            place.Elements.Any(held => held.GetComponent<CharacterController>() != null);

    private static bool IsOnSomebody(Component part) => part.GetComponentAbove<CharacterController>(includeInactive: true) != null;

    private static bool SitDown(SocketHandlerBase guest, Socket seat)
    {
        if (!seat.TryToReceive(guest)) return false;
        seat.draggableDrop?.Invoke();
        return true;
    }
}
