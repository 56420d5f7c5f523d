using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Makes toys give way to people who are brought to a seat. They take the toy that lay there into a free hand, or it comes to lie on the
/// floor beside them. <see cref="SitInPlaceOfToy"/> does this for a toy that fills the seat itself, and <see cref="MakeRoom"/> for toys
/// that lie on boards of the same furniture.
/// </summary>
internal static class ToysOnSeats
{
    /// <summary>Seats a guest in the first of some seats that has a toy in it and suits the guest.</summary>
    /// <returns>Whether the guest has a seat now.</returns>
    public static bool SitInPlaceOfToy(Socket[] seats, DraggableSocketHandler guest)
    {
        foreach (Socket seat in seats)
        {
            if (MayTakeFullSeat(guest, seat) && ReplaceToy(seat, guest)) return true;
        }
        return false;
    }

    /// <summary>Clears away the toys that lie on a seat and are hidden by the guest who has just sat down there.</summary>
    public static void MakeRoom(DraggableSocketHandler guest, Socket seat)
    {
        // The seat may itself be part of a toy, such as a pot on a table.
        Component? furniture = WholeFurniture.ThingOrFurnitureOf(seat);
        if (furniture is null) return;
        foreach (PlacementCollider board in furniture.GetComponentsBelow<PlacementCollider>())
        {
            foreach (Draggable thing in board.GetChildDraggables())
            {
                if (!thing.IsHiddenBy(guest) || thing.GetComponent<DraggableSocketHandler>() is not { } toy) continue;
                if (!TakeIntoHand(toy, guest, seat)) LayAside(toy, seat);
            }
        }
    }

    /// <summary>
    /// Passes what a hand holds into the other hand of somebody who comes to sit where the first hand has no room, such as behind a car's
    /// door. If the other hand can't take a toy, the first one keeps it, though it sticks out a little.
    /// </summary>
    /// <returns>
    /// Whether the hand still holds a toy. It may then keep all that it holds: on the ground, the toy would be lost once the car has driven
    /// off. A hand that holds only people is to put them down, because there are seats for them.
    /// </returns>
    public static bool PassToOtherHand(Socket hand, Socket seat)
    {
        bool isSleeper = Furniture.IsForLying(seat); // they hold nothing
        if (isSleeper || hand.GetComponentAbove<CharacterBase>() is not { } owner) return false;
        foreach (DraggableSocketHandler held in hand.Elements.OfType<DraggableSocketHandler>().ToArray())
        {
            Socket[] others = [.. HandFinder.FindFreeHands(owner, held, seat)];
            if (others is [] || !hand.TryToRemove(held, drop: false)) continue;
            PutIntoHand([.. others, hand], held); // the first hand gets back what no other one takes
        }
        return hand.Elements.Any(held => held.GetComponent<CharacterController>() is null);
    }

    /// <summary>Whether a guest could sit in a seat, if what is in the seat now were not there.</summary>
    private static bool MayTakeFullSeat(DraggableSocketHandler guest, Socket seat)
    {
        bool isLocked = seat.disableElements; // no finger is to touch what is in the seat
        if (!seat.IsFull || isLocked) return false;
        if (!guest.ShouldBeReceivedBySocket(seat, zoneEventData: null, draggableEventData: null)) return false;
        bool isRefused = seat.shouldReceiveSocketHandler.AnyFalse(guest, null, null); // the seat may be too small for the guest
        return !isRefused;
    }

    /// <summary>Takes the toy out of a seat, and seats a guest there.</summary>
    /// <returns>Whether the guest sits there now. If there is no toy in the seat, nothing changes.</returns>
    private static bool ReplaceToy(Socket seat, DraggableSocketHandler guest)
    {
        if (seat.Elements.FirstOrDefault(IsToy) is not DraggableSocketHandler toy || !seat.TryToRemove(toy, drop: false)) return false;

        bool isHeld = TakeIntoHand(toy, guest, seat);
        bool isSeated = seat.TryToReceiveDropped(guest);
        if (!isHeld) LayAside(toy, seat); // only now, so that the toy comes to lie beside the guest
        return isSeated;
    }

    private static bool IsToy(SocketHandlerBase? held) => held.OrNone()?.GetComponent<Draggable>() is { IsToy: true };

    private static void LayAside(DraggableSocketHandler toy, Socket seat)
    {
        toy.DropInFront(seat.zone);
        toy.draggable.StepAside(seat);
    }

    /// <summary>
    /// Puts a toy into a free hand of somebody who sits down, if the hand will show on that seat: behind the door of a helicopter, nobody
    /// would find the toy. A sleeper holds nothing.
    /// </summary>
    /// <returns>Whether a hand has the toy now.</returns>
    private static bool TakeIntoHand(DraggableSocketHandler toy, DraggableSocketHandler guest, Socket seat) =>
        !Furniture.IsForLying(seat) && PutIntoHand(HandFinder.FindFreeHands(guest.GetComponent<CharacterBase>()!, toy, seat), toy);

    /// <summary>Puts a toy into the first of some hands that takes it.</summary>
    private static bool PutIntoHand(IEnumerable<Socket> hands, DraggableSocketHandler toy)
    {
        foreach (Socket hand in hands)
        {
            if (hand.TryToReceive(toy, setting: ReceivingSetting.DisableTweens)) return true;
        }
        return false;
    }
}
