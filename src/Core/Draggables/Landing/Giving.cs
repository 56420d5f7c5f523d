using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Gives a thing to the person, toy or furniture that it is meant for. People take it into a free hand, or put it on. So do animals and
/// dolls, which have no hands. A bag, a bucket or a piece of furniture gets it inside, and a door leads it to the next room.
/// </summary>
internal static class Giving
{
    /// <summary>Gives a thing to its <see cref="Draggable.Recipient"/>.</summary>
    /// <returns>Whether the recipient has taken it, or has led it on.</returns>
    public static bool GiveToRecipient(this Draggable thing)
    {
        if (thing.Recipient is not { } recipient || thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;
        if (recipient is ILeadsOn way)
        {
            way.TakeAlong(thing);
            return true;
        }
        if (recipient.GetComponent<CharacterController>() is { } person)
        {
            bool wasTakenFromThem = HandFinder.HandsOf(person).Exists(thing.IsTakenOutOf);
            if (wasTakenFromThem) return false; // the child wants to put the thing down
            if (GiveIntoHand(person, item)) return true;
        }
        return PutOnOrInto(recipient, item);
    }

    private static bool GiveIntoHand(CharacterBase person, DraggableSocketHandler item)
    {
        foreach (Socket hand in HandFinder.FindFreeHands(person, item))
        {
            if (!item.draggable.IsPutDownInFrontOf(hand) && hand.TryToReceiveDropped(item)) return true;
        }
        return false;
    }

    private static bool PutOnOrInto(Component recipient, DraggableSocketHandler item)
    {
        Draggable thing = item.draggable;
        bool isFurniture = recipient is not Draggable; // people, animals and toys are things that a finger can carry
        foreach (Socket socket in FindSocketsBesidesHands(recipient, item))
        {
            // What is let go on the floor in front of furniture stays there, unless it is meant to sit.
            bool isPutDownInFront = isFurniture && thing.StandsOnBoardOrInFrontOf(recipient);
            if (isPutDownInFront && !thing.HangsOverSeat(socket)) continue;
            if (!thing.IsPutDownInFrontOf(socket) && socket.TryToReceiveDropped(item)) return true;
        }
        return false;
    }

    /// <summary>
    /// Finds the sockets, other than hands and mouths, in which somebody or something may have an item. Free ones come first, and of these
    /// the nearest: a second arm band goes onto the other arm.
    /// </summary>
    /// <returns>No sockets for an item that a finger has just taken off the recipient.</returns>
    private static IEnumerable<Socket> FindSocketsBesidesHands(Component recipient, DraggableSocketHandler item)
    {
        List<Socket> sockets = RecipientFinder.FindSocketsFor(item, recipient);
        sockets.RemoveAll(static socket => socket.HasTag(SocketTagValues.Hands) || socket.HasTag(SocketTagValues.CHARACTER_MOUTH));
        bool wasTakenOff = sockets.Exists(item.draggable.IsTakenOutOf);
        return wasTakenOff ? [] : sockets.OrderBy(socket => socket.IsFull).ThenBy(item.RankOf);
    }

    /// <summary>
    /// Whether a thing is held over a seat by its upper half, as a tall doll is. The doll's feet are then in front of the furniture, but it
    /// is meant to sit there.
    /// </summary>
    private static bool HangsOverSeat(this Draggable thing, Socket socket) =>
        Furniture.StateIn(socket) is not null && thing.FindBoardJustBelow() is null && thing.Middle.Y > socket.Transform.Y;
}
