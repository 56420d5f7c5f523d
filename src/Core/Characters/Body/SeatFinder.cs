namespace Framework.Extensions;

/// <summary>
/// Seats those whom no seat has taken by itself: who hung by the head when the finger let go over a free one, and who was
/// brought to a taken one that makes room or has a free neighbour. If it has none, or is a place to stand at, as in a hut,
/// they come to stand beside whoever is there.
/// </summary>
internal static class SeatFinder
{
    private const float UNDER_THE_FINGER = 0.9f, BESIDE = 2.8f, A_HEAD = 1.5f, HIGH_UP = 4; // units

    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        if (person.HasParent() || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Socket? meant = SeatAt(finger, input);
        if (meant is { IsFull: false }) return IsMeant(meant, finger) && SitDown(guest, meant);
        if (meant is { discardOldestItem: true } && IsMeant(meant, finger) && SitDown(guest, meant)) return true;
        meant ??= SeatAt(person.Transform.PositionXY, input);
        if (meant is not { IsFull: true }) return false;
        if (SeatsBeside(meant).Any(seat => SitDown(guest, seat))) return true;
        StepBeside(person, meant);
        return false;
    }

    // A bed is long: whoever hangs over its blanket is to sleep, too. Between two seats, either one is meant.
    private static bool IsMeant(Socket seat, Vector2 finger) =>
        Furniture.IsForLying(seat) || MathF.Abs(seat.Transform.Y - finger.Y) < UNDER_THE_FINGER;

    // Both who is brought and who sits there cover more than the seat.
    private static Socket? SeatAt(Vector2 point, InputManager input)
    {
        BlockerHits hits = IBlockerExtensions.PointCastForBlockers(point, input.raycastLayerMask);
        IBlocker[] furniture = Array.FindAll(hits.Blockers, hit => hit is Component part && !IsOnSomebody(part));
        return furniture.GetSortedBlockers<Zone>().Select(zone => zone.GetComponent<Socket>())
            .FirstOrDefault(socket => IsSeat(socket) || IsTaken(socket));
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

    // Before the seat they would hide who sits there, be it a doll.
    private static void StepBeside(Draggable person, Socket seat)
    {
        if (person.GetCurrentRoom is not { } room) return;
        List<float> others = [seat.Transform.X];
        foreach (CharacterController other in CharacterController.Present)
        {
            if (!other.IsChildOf(person)) others.Add(other.Transform.X);
        }

        float start = person.Transform.X;
        person.Transform.X = others.SelectMany(x => (float[])[x - A_HEAD, x + A_HEAD])
            .Where(x => x > room.LeftLimit && x < room.RightLimit && others.TrueForAll(other => MathF.Abs(other - x) > A_HEAD * 0.99f))
            .DefaultIfEmpty(start).MinBy(x => MathF.Abs(x - start));
    }

    // An arm that holds a baby is none.
    private static bool IsSeat(Socket? socket) =>
        socket is not null && Furniture.StateIn(socket) is not null && !IsOnSomebody(socket);

    // On a tower nobody is hidden by who falls down from there.
    private static bool IsTaken(Socket? place) =>
        place is { IsFull: true, Transform.Y: < HIGH_UP } && !IsOnSomebody(place) &&
            place.Elements.Any(held => held.GetComponent<CharacterController>() != null);

    private static bool IsOnSomebody(Component part) => part.GetComponentAbove<CharacterController>(includeInactive: true) != null;

    private static bool SitDown(SocketHandlerBase guest, Socket seat)
    {
        if (!seat.TryToReceive(guest)) return false;
        seat.draggableDrop?.Invoke();
        return true;
    }
}
