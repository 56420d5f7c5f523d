namespace Framework.Core;

/// <summary>
/// Seats people whom no seat has taken by itself when a finger let them go: their feet may not have been over it, or it was full. A full
/// seat makes room if there is only a toy in it, or else a free one beside it takes them. If there is none, they step aside.
/// </summary>
internal static class Seating
{
    /// <summary>Seats somebody whom a finger has let go, if they are meant for a seat.</summary>
    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        if (person.HasParent() || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Vector2 feet = person.Transform.PositionXY;
        Socket[] seats = SeatFinder.FindSeatsAt(finger, input);
        if (Array.Exists(seats, person.StaysOutOf)) return false; // they are put down before the furniture
        if (SitIn(seats.Where(seat => !seat.IsFull || seat.discardOldestItem), guest)) return true;

        if (seats is []) seats = SeatFinder.FindSeatsAt(feet, input); // the finger may hold them by the head, above a low seat
        return seats is [] ? SitWhereSeatIsDrawn(guest, finger, feet) : SitInOrBesideFullSeat(guest, seats);
    }

    /// <summary>
    /// Seats somebody in a swimming ring, on a sledge or on a horse that a finger lets go on them while they stand or swim. If it is let go
    /// before their feet, it is only put down.
    /// </summary>
    public static void TakeAboard(Draggable carrier, Vector2 finger)
    {
        List<Socket> seats = [.. WholeFurniture.FindPartsOf<Socket>(carrier).Where(seat => SeatFinder.IsSeat(seat) && !seat.IsFull)];
        if (seats is [] || carrier.IsThrown || ManagerRunner.Find<InputManager>() is not { } input) return;
        if (input.GetObjectBehind(carrier, finger) is not Draggable { IsToy: false } seen) return;
        if (carrier.GetLowestPoint < seen.GetLowestPoint || seen.GetComponent<DraggableSocketHandler>() is not { } guest) return;

        Socket? formerSocket = guest.CurrentSocket;
        if (formerSocket is not null)
        {
            if (SeatFinder.IsSeat(formerSocket) || SeatFinder.IsOnSomebody(formerSocket)) return;
            if (!formerSocket.TryToRemove(guest, drop: false)) return;
        }
        float x = guest.Transform.X;
        foreach (Socket seat in seats)
        {
            if (!seat.TryToReceiveDropped(guest)) continue;
            carrier.Transform.X += x - seat.Transform.X; // the carrier comes to the guest, and not the other way round
            return;
        }
        formerSocket?.TryToReceiveDropped(guest);
    }

    /// <summary>Seats a guest in a seat that has its zone neither at the finger nor at their feet, but is drawn at one of them.</summary>
    private static bool SitWhereSeatIsDrawn(DraggableSocketHandler guest, Vector2 finger, Vector2 feet)
    {
        Socket[] seats = SeatFinder.FindSeatsDrawnAt([finger, feet], guest.draggable);
        return SitIn(seats.Where(seat => !seat.IsFull), guest) || ToysOnSeats.SitInPlaceOfToy(seats, guest);
    }

    /// <summary>Seats a guest who is meant for seats that are all full, or don't take them.</summary>
    private static bool SitInOrBesideFullSeat(DraggableSocketHandler guest, Socket[] seats)
    {
        if (ToysOnSeats.SitInPlaceOfToy(seats, guest)) return true;
        if (Array.Find(seats, seat => seat.IsFull) is not { } taken) return false;
        if (SitIn(SeatFinder.FindFreeSeatsBeside(taken), guest)) return true;
        guest.draggable.StepAside(taken);
        return false;
    }

    /// <summary>Seats a guest in the first of some seats that takes them.</summary>
    private static bool SitIn(IEnumerable<Socket> seats, DraggableSocketHandler guest)
    {
        foreach (Socket seat in seats)
        {
            if (seat.TryToReceiveDropped(guest)) return true;
        }
        return false;
    }
}
