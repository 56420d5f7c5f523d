namespace Framework.Core;

/// <summary>
/// Seats people whom no seat has taken by itself when a finger let them go: their feet may not have been over it, or it was full. A full
/// seat makes room if there is only a toy in it, or else a free one beside it takes them. If there is none, they step aside.
/// </summary>
internal static class Seating
{
    /// <summary>
    /// Seats somebody whom a finger has let go, if they are meant for a seat. Seats are looked for at the finger, then at the person's
    /// feet, and then where a picture reaches to one of these points.
    /// </summary>
    /// <returns>Whether the person has a seat now.</returns>
    public static bool Seat(Draggable person, Vector2 finger, InputManager input)
    {
        bool isPlacedAlready = person.HasParent();
        if (isPlacedAlready || person.GetComponent<DraggableSocketHandler>() is not { InSocket: false } guest) return false;

        Vector2 feet = person.Transform.PositionXY;
        Socket[] seats = SeatFinder.FindSeatsAt(finger, input);
        bool isPutDownOutside = Array.Exists(seats, person.StaysOutOf);
        if (isPutDownOutside) return false;
        if (SitIn(seats.Where(TakesAnother), guest)) return true;

        // The finger may hold them by the head, above a low seat. If that seat is free, it has refused them already, and isn't tried again.
        if (seats is []) seats = SeatFinder.FindSeatsAt(feet, input);

        bool isOverSeat = seats is not [];
        return isOverSeat ? SitInOrBesideFullSeat(guest, seats) : SitWhereSeatIsDrawn(guest, finger, feet);

        static bool TakesAnother(Socket seat) => !seat.IsFull || seat.discardOldestItem;
    }

    /// <summary>
    /// Seats somebody who stands or swims in a carrier that a finger lets go on them, such as a swimming ring, a sledge or a horse. If it
    /// is let go in front of their feet, it is only put down.
    /// </summary>
    public static void TakeAboard(Draggable carrier, Vector2 finger)
    {
        List<Socket> seats = [.. WholeFurniture.FindPartsOf<Socket>(carrier).Where(seat => SeatFinder.IsSeat(seat) && !seat.IsFull)];
        if (seats is [] || FindGuestBehind(carrier, finger) is not { } guest) return;

        // The guest has to leave their socket first, and gets back into it if no seat takes them.
        Socket? formerSocket = guest.CurrentSocket;
        if (formerSocket is not null)
        {
            if (SeatFinder.IsSeat(formerSocket) || SeatFinder.IsOnSomebody(formerSocket)) return;
            if (!formerSocket.TryToRemove(guest, drop: false)) return;
        }
        float guestX = guest.Transform.X;
        foreach (Socket seat in seats)
        {
            if (!seat.TryToReceiveDropped(guest)) continue;
            carrier.Transform.X += guestX - seat.Transform.X; // the carrier comes to the guest, and not the other way round
            return;
        }
        formerSocket?.TryToReceiveDropped(guest);
    }

    /// <summary>Finds the person, pet or fairy on whom a carrier is let go.</summary>
    private static DraggableSocketHandler? FindGuestBehind(Draggable carrier, Vector2 finger)
    {
        if (carrier.IsThrown || ManagerRunner.Find<InputManager>() is not { } input) return null;
        if (input.GetObjectBehind(carrier, finger) is not Draggable { IsToy: false } seen) return null;
        bool isPutDownInFront = carrier.FootY < seen.FootY;
        return isPutDownInFront ? null : seen.GetComponent<DraggableSocketHandler>();
    }

    /// <summary>Seats a guest in a seat that has its zone neither at the finger nor at their feet, but is drawn at one of them.</summary>
    private static bool SitWhereSeatIsDrawn(DraggableSocketHandler guest, Vector2 finger, Vector2 feet)
    {
        Socket[] seats = SeatFinder.FindSeatsDrawnAt([finger, feet], guest.draggable);
        return SitIn(seats.Where(seat => !seat.IsFull), guest) || ToysOnSeats.SitInPlaceOfToy(seats, guest);
    }

    /// <summary>
    /// Seats a guest who is meant for seats that are all full, or don't take them. If all seats beside are full as well, the guest steps
    /// aside.
    /// </summary>
    /// <returns>Whether the guest has a seat now.</returns>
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
