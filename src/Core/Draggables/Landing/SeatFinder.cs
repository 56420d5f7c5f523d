using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Core;

/// <summary>
/// Seats people whom no seat has taken by itself when a finger let them go: their feet may not have been over it, or it was full. A full
/// seat makes room if there is only a toy in it, or else a free one beside it takes them. If there is none, they step aside. Where no seat
/// has its zone, its picture counts: a boat is a seat from bow to stern.
/// </summary>
internal static class SeatFinder
{
    /// <summary>Seats somebody whom a finger has let go, if they are meant for a seat.</summary>
    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        if (person.HasParent() || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Socket[] meant = SeatsAt(finger, input);
        if (Array.Exists(meant, person.StaysOutOf)) return false;
        if (SitIn(meant.Where(seat => !seat.IsFull || seat.discardOldestItem), guest)) return true;
        if (meant is []) meant = SeatsAt(person.Transform.PositionXY, input);
        if (meant is [])
        {
            // No seat has its zone at the finger or at their feet, but one may be drawn there.
            Socket[] drawn = SeatsDrawnAt(person, [finger, person.Transform.PositionXY]);
            return SitIn(drawn.Where(seat => !seat.IsFull), guest) || SitInPlaceOfToy(drawn, guest);
        }

        // All that are meant are full, or don't take them.
        if (SitInPlaceOfToy(meant, guest)) return true;
        if (Array.Find(meant, seat => seat.IsFull) is not { } taken) return false;
        if (SitIn(FreeSeatsBeside(taken), guest)) return true;
        person.StepAside(taken);
        return false;
    }

    /// <summary>
    /// Seats somebody in a swimming ring, on a sledge or on a horse that a finger lets go on them while they stand or swim. If it is let go
    /// before their feet, it is only put down.
    /// </summary>
    public static void TakeAboard(Draggable carrier, Vector2 finger)
    {
        List<Socket> seats = [.. PlaceFinder.FindIn<Socket>(carrier).Where(seat => IsSeat(seat) && !seat.IsFull)];
        if (seats is [] || carrier.IsThrown || ManagerRunner.Find<InputManager>() is not { } input) return;
        if (input.GetObjectBehind(carrier, finger) is not Draggable seen || carrier.GetLowestPoint < seen.GetLowestPoint) return;
        if (seen.GetComponent<DraggableSocketHandler>() is not { } guest || IsToy(guest)) return;

        Socket? formerPlace = guest.CurrentSocket as Socket;
        if (formerPlace is not null)
        {
            if (IsSeat(formerPlace) || IsOnSomebody(formerPlace)) return;
            if (!formerPlace.TryToRemove(guest, drop: false)) return;
        }
        float x = guest.Transform.X;
        foreach (Socket seat in seats)
        {
            if (!seat.TryToTake(guest)) continue;
            carrier.Transform.X += x - seat.Transform.X; // the carrier comes to the guest, and not the other way round
            return;
        }
        formerPlace?.TryToTake(guest);
    }

    /// <summary>Clears away the toys that lie on a seat and are hidden by the guest who has just sat down there.</summary>
    public static void MakeRoom(DraggableSocketHandler guest, Socket seat)
    {
        // The seat may itself be part of a toy, such as a pot on a table.
        Component? furniture = (Component?)seat.GetComponentAbove<Draggable>() ?? OutOfReach.WholeOf(seat);
        if (furniture is null) return;
        foreach (PlacementCollider board in furniture.GetComponentsBelow<PlacementCollider>())
        {
            foreach (Draggable thing in board.GetChildDraggables())
            {
                if (!thing.IsBehind(guest) || thing.GetComponent<DraggableSocketHandler>() is not { } toy) continue;
                if (!TakeInHand(toy, guest, seat)) LayAside(toy, seat);
            }
        }
    }

    /// <summary>
    /// Passes what a hand holds into the other hand of somebody who comes to sit where the first has no room, as behind a car's door. If
    /// the other hand can't take it, the first keeps it though it sticks out a little: on the ground it would be lost once the car has
    /// driven off. Only people are put down, for there are seats for them. A sleeper holds nothing.
    /// </summary>
    /// <returns>Whether the hand still holds something.</returns>
    public static bool PassToOtherHand(Socket hand, Socket seat)
    {
        if (Furniture.IsForLying(seat) || hand.GetComponentAbove<CharacterBase>() is not { } owner) return false;
        foreach (DraggableSocketHandler held in hand.Elements.OfType<DraggableSocketHandler>().ToArray())
        {
            Socket[] others = [.. HandFinder.FindHands(owner, held, seat)];
            if (others is [] || !hand.TryToRemove(held, drop: false)) continue;
            PutIntoHand(others.Append(hand), held);
        }
        return hand.Elements.Any(held => held.GetComponent<CharacterController>() is null);
    }

    /// <summary>Whether something is a toy, and not a person, a pet or a fairy.</summary>
    public static bool IsToy(Component? held) => held != null &&
        held.GetComponent<CharacterBase>() is null && held.GetComponent<PetBase>() is null && held.GetComponent<LumaretGlisk>() is null;

    /// <summary>Seats a guest in the first of some seats that takes them.</summary>
    private static bool SitIn(IEnumerable<Socket> seats, DraggableSocketHandler guest)
    {
        foreach (Socket seat in seats)
        {
            if (seat.TryToTake(guest)) return true;
        }
        return false;
    }

    /// <summary>Seats a guest in the first of some seats that has a toy in it and suits them.</summary>
    private static bool SitInPlaceOfToy(Socket[] seats, DraggableSocketHandler guest)
    {
        foreach (Socket seat in seats)
        {
            if (SitInPlaceOfToy(seat, guest)) return true;
        }
        return false;
    }

    /// <summary>Seats a guest where a toy sits. They take the toy into a free hand, or it comes to lie on the floor beside them.</summary>
    private static bool SitInPlaceOfToy(Socket seat, DraggableSocketHandler guest)
    {
        if (!seat.IsFull || seat.disableElements || !guest.ShouldBeReceivedBySocket(seat, null, null)) return false;
        bool isTooSmall = seat.shouldReceiveSocketHandler.AnyFalse(guest, null, null);
        if (isTooSmall) return false;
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
    /// Gives a toy into a free hand of somebody who sits down, if the hand will show on that seat: behind the door of a helicopter, nobody
    /// would find the toy. A sleeper holds nothing.
    /// </summary>
    private static bool TakeInHand(DraggableSocketHandler toy, DraggableSocketHandler guest, Socket seat) =>
        !Furniture.IsForLying(seat) && PutIntoHand(HandFinder.FindHands(guest.GetComponent<CharacterBase>()!, toy, seat), toy);

    private static bool PutIntoHand(IEnumerable<Socket> hands, DraggableSocketHandler toy)
    {
        foreach (Socket hand in hands)
        {
            if (hand.TryToReceive(toy, setting: ReceivingSetting.DisableTweens)) return true;
        }
        return false;
    }

    /// <summary>Finds the seats of the frontmost zone at a point that has any.</summary>
    private static Socket[] SeatsAt(Vector2 point, InputManager input)
    {
        BlockerHits hits = IBlockerExtensions.PointCastForBlockers(point, input.raycastLayerMask);

        // People are left out, or the guest and whoever sits there already would cover the seat.
        IBlocker[] furniture = Array.FindAll(hits.Blockers, hit => hit is Component part && !IsOnSomebody(part));
        return furniture.GetSortedBlockers<Zone>().Select(SeatsOf).FirstOrDefault(seats => seats is not [], []);
    }

    /// <summary>
    /// Finds the seats whose picture reaches to one of these points, the nearest first. Left out are vehicles, for nobody is driven off
    /// unasked, and seats before which the person only stands.
    /// </summary>
    private static Socket[] SeatsDrawnAt(Draggable person, Vector2[] points)
    {
        List<(Socket Seat, float Distance)> seats = [];
        foreach (Vector2 point in points)
        {
            foreach (Socket seat in SeatsLeftAndRightOf(point))
            {
                if (seat.zone.OrNone() is not { } zone || !person.MayRestIn(zone)) continue;
                if (seat.GetComponentAbove<IStopsInStreet>() is not null) continue;
                if (person.StaysOutOf(seat) || person.StandsBefore(seat) || !IsDrawnAsOne(seat, point)) continue;
                seats.Add((seat, MathF.Abs(seat.Transform.X - point.X)));
            }
        }
        return [.. seats.OrderBy(found => found.Distance).Select(found => found.Seat)];
    }

    private static List<Socket> SeatsLeftAndRightOf(Vector2 point) =>
        [.. SeatsBeyond(point, -Vector2.UnitX), .. SeatsBeyond(point, Vector2.UnitX)];

    private static List<Socket> SeatsBeyond(Vector2 point, Vector2 direction)
    {
        using var hits = new Scratch<Hit2D>();
        Physics2D.CastRay(point, direction, hits.List);
        return [.. hits.List.Select(hit => hit.Collider.GetComponent<Socket>()).Where(IsSeat).OfType<Socket>()];
    }

    /// <summary>Whether the picture at a point also shows the seat, or reaches at that height to the column of the seat.</summary>
    private static bool IsDrawnAsOne(Socket seat, Vector2 point) => OutOfReach.FindPicturesAt(point, seat)
        .Any(picture => picture.IsOpaqueAt(point with { X = seat.Transform.X }) || picture.IsOpaqueAt(seat.Transform.PositionXY));

    /// <summary>
    /// Finds the seats of a zone. Several places may share the zone: in a lift they are places to stand at, and whoever is let go before it
    /// wants to get in. Before a counter or a rack, people may want to buy something.
    /// </summary>
    private static Socket[] SeatsOf(Zone zone)
    {
        if (zone is ZoneSocketDistributor { sockets: var shared })
            return Array.FindAll(shared, place => place.HasTag(SocketTagValues.AREA_CHARACTER_STANDING));
        return zone.GetComponent<Socket>() is { } own && (IsSeat(own) || HasPersonIn(own)) ? [own] : [];
    }

    /// <summary>
    /// Finds the free seats of the bench that has a taken one. A bench is all the seats that one reaches by shifting from each to the next.
    /// </summary>
    private static IEnumerable<Socket> FreeSeatsBeside(Socket taken)
    {
        if (OutOfReach.WholeOf(taken) is not { } furniture) return [];
        List<Socket> seats = furniture.GetComponentsBelow<Socket>().FindAll(IsSeat);
        List<Socket> bench = [taken];
        for (int i = 0; i < bench.Count; i++) // the bench grows in this loop
        {
            Socket[] next = [.. seats.Except(bench).Where(seat => BesideOthers.AreNeighbours(seat, bench[i]))];
            bench.AddRange(next);
        }
        return bench.Where(seat => !seat.IsFull && seat.zone is { zoneCollider.IsActiveAndEnabled: true });
    }

    /// <summary>Whether people sit or lie in a place. An arm that holds a baby is no seat.</summary>
    private static bool IsSeat(Socket? socket) =>
        socket is not null && Furniture.StateIn(socket) is not null && !IsOnSomebody(socket);

    /// <summary>Whether somebody is in a place, be it a seat or only one to stand at, as in a hut.</summary>
    private static bool HasPersonIn(Socket place) =>
        place.IsFull && !IsOnSomebody(place) && place.Elements.Any(held => held.GetComponent<CharacterController>() != null);

    private static bool IsOnSomebody(Component part) => part.GetComponentAbove<CharacterController>(includeInactive: true) != null;
}
