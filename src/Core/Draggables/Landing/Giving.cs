using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Gives a thing to whom it is meant for. People take it into a free hand. What no hand takes is put on them, where they wear such things
/// as animals and dolls do. A bag, a bucket or a piece of furniture gets it inside, and a door leads it to the next room.
/// </summary>
internal static class Giving
{
    /// <summary>Gives a thing to its <see cref="Draggable.Recipient"/>.</summary>
    /// <returns>Whether they have it now.</returns>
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
            if (wasTakenFromThem) return false; // to be put down
            if (GiveIntoHand(person, item)) return true;
        }
        return PutOnOrInto(recipient, item);
    }

    private static bool GiveIntoHand(CharacterBase person, DraggableSocketHandler item)
    {
        foreach (Socket hand in HandFinder.FindFreeHands(person, item))
        {
            if (!item.draggable.IsPutDownBefore(hand) && hand.TryToReceiveDropped(item)) return true;
        }
        return false;
    }

    private static bool PutOnOrInto(Component recipient, DraggableSocketHandler item)
    {
        Draggable thing = item.draggable;
        foreach (Socket socket in FindSocketsBesidesHands(recipient, item))
        {
            bool isFurniture = recipient is not Draggable;
            bool staysBefore = isFurniture && thing.StandsBefore(recipient) && !thing.HangsOverSeat(socket);
            if (!staysBefore && !thing.IsPutDownBefore(socket) && socket.TryToReceiveDropped(item)) return true;
        }
        return false;
    }

    /// <summary>
    /// Finds the sockets, other than hands and mouths, in which somebody or something may have an item. Free ones come first, and of these
    /// the nearest: a second arm band goes onto the other arm. What was just taken off them stays off, and has no socket.
    /// </summary>
    private static IEnumerable<Socket> FindSocketsBesidesHands(Component recipient, DraggableSocketHandler item)
    {
        List<Socket> sockets = RecipientFinder.FindSocketsFor(item, recipient);
        sockets.RemoveAll(static socket => socket.HasTag(SocketTagValues.Hands) || socket.HasTag(SocketTagValues.CHARACTER_MOUTH));
        return sockets.Exists(item.draggable.IsTakenOutOf) ? [] : sockets.OrderBy(socket => socket.IsFull).ThenBy(item.RankOf);
    }

    /// <summary>
    /// Whether a tall doll is held over a seat. Its feet are then before the furniture, as those of people are, and it is to sit there.
    /// </summary>
    private static bool HangsOverSeat(this Draggable doll, Socket socket) =>
        Furniture.StateIn(socket) is not null && doll.FindBoardJustBelow() is null && doll.Middle.Y > socket.Transform.Y;
}
