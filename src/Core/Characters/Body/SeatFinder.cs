namespace Framework.Extensions;

/// <summary>
/// Seats those whom no seat has taken by itself: who hung by the head when the finger let go over a free one, and who was
/// brought to a taken one that has a free neighbour.
/// </summary>
internal static class SeatFinder
{
    private const float UNDER_THE_FINGER = 0.9f, BESIDE = 2.4f; // units

    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        if (person.HasParent() || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Socket? meant = SeatAt(finger, person, input);
        if (meant is { IsFull: false }) return IsMeant(meant, finger) && SitDown(guest, meant);
        meant ??= SeatAt(person.Transform.PositionXY, person, input);
        return meant is { IsFull: true } && SeatsBeside(meant).Any(seat => SitDown(guest, seat));
    }

    // A bed is long: whoever hangs over its blanket is to sleep, too.
    private static bool IsMeant(Socket seat, Vector2 finger) =>
        Furniture.IsForLying(seat) || Vector2.Distance(seat.Transform.PositionXY, finger) < UNDER_THE_FINGER;

    private static Socket? SeatAt(Vector2 point, Draggable person, InputManager input)
    {
        foreach (Zone zone in IBlockerExtensions.PointCastForBlockers(point, input.raycastLayerMask).Blockers.GetSortedBlockers<Zone>())
        {
            if (!zone.IsChildOf(person) && zone.GetComponent<Socket>() is { } socket && IsSeat(socket)) return socket;
        }
        return null;
    }

    private static IEnumerable<Socket> SeatsBeside(Socket taken)
    {
        SortingGroup? furniture = taken.GetComponentsAbove<SortingGroup>().LastOrDefault();
        if (furniture == null) return [];
        return furniture.GetComponentsBelow<Socket>()
            .Where(seat => IsSeat(seat) && !seat.IsFull && seat.zone is { zoneCollider.IsActiveAndEnabled: true } && Distance(seat) < BESIDE)
            .OrderBy(Distance);

        float Distance(Socket seat) => Vector2.Distance(seat.Transform.PositionXY, taken.Transform.PositionXY);
    }

    // An arm that holds a baby is none.
    private static bool IsSeat(Socket socket) =>
        Furniture.StateIn(socket) is not null && socket.GetComponentAbove<CharacterController>(includeInactive: true) == null;

    private static bool SitDown(SocketHandlerBase guest, Socket seat)
    {
        if (!seat.TryToReceive(guest)) return false;
        seat.draggableDrop?.Invoke();
        return true;
    }
}
