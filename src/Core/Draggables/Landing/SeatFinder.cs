using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Core;

/// <summary>
/// Seats those whom no seat has taken by itself: who hung by the head when the finger let go over a free one, or over a lift, and
/// who was brought to a taken one that makes room, has only a toy in it, or has a free neighbour. If it has none, or is a place to
/// stand at, as in a hut, they step aside. Beside all zones, what is drawn counts: a boat is a seat from bow to stern.
/// </summary>
internal static class SeatFinder
{
    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        if (person.HasParent() || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Socket[] meant = SeatsAt(finger, input);
        if (Array.Exists(meant, person.StaysOutOf)) return false;
        if (meant.Any(seat => (!seat.IsFull || seat.discardOldestItem) && seat.TryToTake(guest))) return true;
        if (meant is []) meant = SeatsAt(person.Transform.PositionXY, input);
        if (meant is [])
        {
            Socket[] drawn = [.. SeatsDrawnAt(person, [finger, person.Transform.PositionXY])];
            return Array.Exists(drawn, seat => !seat.IsFull && seat.TryToTake(guest)) ||
                Array.Exists(drawn, seat => SeatInPlaceOfToy(guest, seat));
        }
        if (Array.Exists(meant, seat => SeatInPlaceOfToy(guest, seat))) return true;
        if (Array.Find(meant, seat => seat.IsFull) is not { } taken) return false;
        if (SeatsBeside(taken).Any(seat => seat.TryToTake(guest))) return true;
        person.StepAside(taken);
        return false;
    }

    /// <summary>
    /// A swimming ring, a sledge or a horse that is let go on whoever stands or swims there is meant for them: they sit in it.
    /// Before their feet, it is put down.
    /// </summary>
    public static void TakeAboard(Draggable carrier, Vector2 finger)
    {
        List<Socket> seats = [.. PlaceFinder.FindIn<Socket>(carrier).Where(seat => IsSeat(seat) && !seat.IsFull)];
        if (seats is [] || carrier.IsThrown || ManagerRunner.Find<InputManager>() is not { } input) return;
        if (input.GetObjectBehind(carrier, finger) is not Draggable seen || carrier.GetLowestPoint < seen.GetLowestPoint) return;
        if (seen.GetComponent<DraggableSocketHandler>() is not { } guest || IsToy(guest)) return;

        Socket? place = guest.CurrentSocket as Socket;
        if (place is not null && (IsSeat(place) || IsOnSomebody(place) || !place.TryToRemove(guest, drop: false))) return;
        float x = guest.Transform.X;
        if (seats.Find(seat => seat.TryToTake(guest)) is { } taken) carrier.Transform.X += x - taken.Transform.X; // it comes to them
        else place?.TryToTake(guest);
    }

    /// <summary>Somebody has come to sit there, and hides what lay on that seat: it makes room as a doll does.</summary>
    public static void MakeRoom(DraggableSocketHandler guest, Socket seat)
    {
        // One may sit in a pot on a table.
        Component? furniture = (Component?)seat.GetComponentAbove<Draggable>() ?? OutOfReach.WholeOf(seat);
        if (furniture is null) return;
        foreach (Draggable thing in furniture.GetComponentsBelow<PlacementCollider>().SelectMany(board => board.GetChildDraggables()))
        {
            if (!thing.IsBehind(guest) || thing.GetComponent<DraggableSocketHandler>() is not { } toy) continue;
            if (!TakeInHand(toy, guest, seat)) LayAside(toy, seat);
        }
    }

    /// <summary>
    /// Somebody comes to sit where a hand has no room, as behind a car's door: what it holds goes into the other one. If that can't take
    /// it, the hand keeps it and it sticks out a little, for on the ground it would be lost once the car has driven off. Only people are
    /// put down: there are seats for them. A sleeper holds nothing.
    /// </summary>
    /// <returns>Whether the hand still holds something.</returns>
    public static bool KeepsAtHand(Socket hand, Socket seat)
    {
        if (Furniture.IsForLying(seat) || hand.GetComponentAbove<CharacterBase>() is not { } owner) return false;
        foreach (DraggableSocketHandler held in hand.Elements.OfType<DraggableSocketHandler>().ToArray())
        {
            Socket[] others = [.. HandFinder.FindHands(owner, held, seat)];
            if (others is [] || !hand.TryToRemove(held, drop: false)) continue;
            others.Append(hand).Any(free => free.TryToReceive(held, setting: ReceivingSetting.DisableTweens));
        }
        return hand.Elements.Any(held => held.GetComponent<CharacterController>() is null);
    }

    /// <summary>Pets and fairies are as alive as people, and none.</summary>
    public static bool IsToy(Component? held) => held != null &&
        held.GetComponent<CharacterBase>() is null && held.GetComponent<PetBase>() is null && held.GetComponent<LumaretGlisk>() is null;

    /// <summary>People come before toys: they take it into a free hand, or it lies on the floor beside them.</summary>
    private static bool SeatInPlaceOfToy(DraggableSocketHandler guest, Socket seat)
    {
        if (!seat.IsFull || seat.disableElements || !guest.ShouldBeReceivedBySocket(seat, null, null)) return false;
        if (seat.shouldReceiveSocketHandler.AnyFalse(guest, null, null)) return false; // it is too small for them
        if (seat.Elements.FirstOrDefault(IsToy) is not DraggableSocketHandler toy || !seat.TryToRemove(toy, drop: false)) return false;

        bool isHeld = TakeInHand(toy, guest, seat);
        bool isSeated = seat.TryToTake(guest);
        if (!isHeld) LayAside(toy, seat);
        return isSeated;
    }

    private static void LayAside(DraggableSocketHandler toy, Socket seat)
    {
        toy.DropInFront(seat.zone);
        toy.draggable.StepAside(seat);
    }

    /// <summary>
    /// In one that will show on that seat: behind the door of a helicopter, nobody would find it. A sleeper holds nothing.
    /// </summary>
    private static bool TakeInHand(DraggableSocketHandler toy, DraggableSocketHandler guest, Socket seat) =>
        !Furniture.IsForLying(seat) && HandFinder.FindHands(guest.GetComponent<CharacterBase>()!, toy, seat)
            .Any(hand => hand.TryToReceive(toy, setting: ReceivingSetting.DisableTweens));

    // Both who is brought and who sits there cover more than the seat.
    private static Socket[] SeatsAt(Vector2 point, InputManager input)
    {
        BlockerHits hits = IBlockerExtensions.PointCastForBlockers(point, input.raycastLayerMask);
        IBlocker[] furniture = Array.FindAll(hits.Blockers, hit => hit is Component part && !IsOnSomebody(part));
        return furniture.GetSortedBlockers<Zone>().Select(SeatsOf).FirstOrDefault(seats => seats is not [], []);
    }

    // The nearest first, at the height of that point. Whoever just stands before it is not meant for it, and nobody is driven off unasked.
    private static IEnumerable<Socket> SeatsDrawnAt(Draggable person, Vector2[] points) =>
        from point in points
        from side in new Vector2[] { -Vector2.UnitX, Vector2.UnitX }
        from seat in SeatsBeyond(point, side)
        orderby MathF.Abs(seat.Transform.X - point.X)
        where seat.zone.OrNone() is { } zone && person.MayRestIn(zone) && seat.GetComponentAbove<IStopsInStreet>() is null
        where !person.StaysOutOf(seat) && !person.StandsBefore(seat) && IsDrawnAsOne(seat, point)
        select seat;

    private static List<Socket> SeatsBeyond(Vector2 point, Vector2 side)
    {
        using var beside = new Scratch<Hit2D>();
        Physics2D.CastRay(point, side, beside.List);
        return [.. beside.List.Select(hit => hit.Collider.GetComponent<Socket>()).Where(IsSeat).OfType<Socket>()];
    }

    // The same picture is there and at the seat, or below it.
    private static bool IsDrawnAsOne(Socket seat, Vector2 point) => OutOfReach.FindPicturesAt(point, seat)
        .Any(picture => picture.IsOpaqueAt(point with { X = seat.Transform.X }) || picture.IsOpaqueAt(seat.Transform.PositionXY));

    // Whoever is let go before a lift wants to get in, but before a counter one may want to buy something.
    private static Socket[] SeatsOf(Zone zone)
    {
        if (zone is ZoneSocketDistributor { sockets: var shared })
            return Array.FindAll(shared, place => place.HasTag(SocketTagValues.AREA_CHARACTER_STANDING));
        return zone.GetComponent<Socket>() is { } own && (IsSeat(own) || IsTaken(own)) ? [own] : [];
    }

    /// <summary>The free ones of its bench, along which one shifts from each seat to the next.</summary>
    private static IEnumerable<Socket> SeatsBeside(Socket taken)
    {
        if (OutOfReach.WholeOf(taken) is not { } furniture) return [];
        List<Socket> seats = furniture.GetComponentsBelow<Socket>().FindAll(IsSeat);
        List<Socket> bench = [taken];
        for (int i = 0; i < bench.Count; i++)
            bench.AddRange(seats.Except(bench).Where(seat => BesideOthers.AreNeighbours(seat, bench[i])).ToArray());
        return bench.Where(seat => !seat.IsFull && seat.zone is { zoneCollider.IsActiveAndEnabled: true });
    }

    // An arm that holds a baby is none.
    private static bool IsSeat(Socket? socket) =>
        socket is not null && Furniture.StateIn(socket) is not null && !IsOnSomebody(socket);

    private static bool IsTaken(Socket? place) =>
        place is { IsFull: true } && !IsOnSomebody(place) &&
            place.Elements.Any(held => held.GetComponent<CharacterController>() != null);

    private static bool IsOnSomebody(Component part) => part.GetComponentAbove<CharacterController>(includeInactive: true) != null;
}
