using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Finds out who or what is meant to get a thing that a finger lets go. A child who holds out an apple means the whole person, and not only
/// a free hand, and a child who lets a toy go on a bag means its inside.
/// </summary>
internal static class RecipientFinder
{
    /// <summary>
    /// Finds the recipient of a thing: a door on which it is let go, or else the person, toy or furniture that is seen under the finger or
    /// behind the thing's middle, if they have a socket for it. Nobody else who stands near reaches out for the thing then.
    /// </summary>
    public static Component? FindRecipient(this Draggable thing, Vector2 finger)
    {
        if (thing.IsThrown || thing.GetComponent<DraggableSocketHandler>() is not { } item) return null;
        if (ManagerRunner.Find<InputManager>() is not { } input) return null;
        return FindDoor(thing, finger) ?? FindRecipientAt(finger) ?? FindRecipientAt(thing.Middle);

        Component? FindRecipientAt(Vector2 point)
        {
            if (input.GetObjectBehind(thing, point) is not Component seen) return null;
            bool isPersonOnFurniture = seen is not Draggable && thing.IsPerson;
            if (isPersonOnFurniture) return null; // Seating.Seat looks for a seat before they land
            Component owner = seen is Draggable body ? body.FindOwner() : seen;
            return FindSocketsFor(item, owner).Exists(socket => socket.CanReceive(item)) ? owner : null;
        }
    }

    /// <summary>
    /// Finds what a finger points at while it holds a thing. This skips people and toys that never take such a thing: if a child is brought
    /// to another who stands in front of a door, the door is meant.
    /// </summary>
    public static Component? FindPointedAt(Draggable thing, Vector2 finger)
    {
        var item = thing.GetComponent<DraggableSocketHandler>();
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger, passes: IsSkipped) as Component;

        bool IsSkipped(Component part) => part.GetComponentAbove<Draggable>() is { } body && !MayTakeIt(body.FindOwner());

        bool MayTakeIt(Draggable owner) =>
            item is not null && FindSocketsFor(item, owner).Exists(socket => item.GetTagData(socket) is not null);
    }

    /// <summary>
    /// Whether a thing must not go into a socket, because a finger lets it go on somebody or something else, and the socket is only near or
    /// behind them.
    /// </summary>
    public static bool PassesBy(this Draggable thing, Socket socket)
    {
        if (thing.Recipient is not { } recipient) return false;
        if (recipient is not Draggable body)
        {
            // Somebody who stands beside a cupboard doesn't reach for what is put into it.
            return thing.MayOnlyBrush(socket) && !socket.IsChildOf(recipient);
        }

        // An apple for a mother goes neither to the baby beside her, nor into the cupboard in which she sits.
        bool isOwnSocket = socket.GetComponentAbove<Draggable>() == body;
        return !isOwnSocket && (thing.MayOnlyBrush(socket) || body.SitsInFrontOf(socket));
    }

    /// <summary>
    /// Whether a thing may touch a socket without being meant for it. This is so for hands, which reach out for all that passes, and for
    /// the other sockets on a body unless the thing's middle is in their zone.
    /// </summary>
    public static bool MayOnlyBrush(this Draggable thing, Socket socket)
    {
        if (socket.HasTag(SocketTagValues.Hands)) return true;
        if (!socket.HasTag(SocketTagValues.OnBodies)) return false;
        bool isOverSocket = socket.zone.OrNone()?.zoneCollider.Contains(thing.Middle) == true;
        return !isOverSocket;
    }

    /// <summary>
    /// Finds who wears a thing or has it in a hand. By default that is the thing itself. A baby on somebody's arm is a person of its own.
    /// </summary>
    public static Draggable FindOwner(this Draggable seen)
    {
        if (seen.GetComponent<CharacterController>() is not null) return seen;
        if (seen.GetComponent<SocketHandlerBase>()?.CurrentSocket is not { } socket) return seen;
        bool isOnBody = socket.HasTag(SocketTagValues.OnBodies);
        return isOnBody && socket.GetComponentAbove<Draggable>() is { } owner ? owner.FindOwner() : seen;
    }

    /// <summary>
    /// Finds the open sockets that somebody or something has for an item. Sockets on bodies reach out for it. Into any other socket, such
    /// as the inside of a bag, the item must be let go.
    /// </summary>
    public static List<Socket> FindSocketsFor(DraggableSocketHandler item, Component owner)
    {
        Draggable thing = item.draggable;
        Draggable? toy = owner.GetComponentAbove<Draggable>(); // null for furniture
        bool fitsInto = FitsInto(toy, thing);
        return [.. WholeFurniture.FindPartsOf<Socket>(owner).Where(IsWithinReach)];

        bool IsWithinReach(Socket socket)
        {
            if (socket.zone.OrNone() is not { zoneCollider.IsActiveAndEnabled: true } zone) return false;
            if (socket.HasTag(SocketTagValues.OnBodies)) return true;
            return fitsInto && thing.MayRestIn(zone);
        }
    }

    /// <summary>Whether a thing is not higher than the toy into which it is put. People always fit in: they look out.</summary>
    /// <param name="toy">Null for furniture, into which everything fits.</param>
    private static bool FitsInto(Draggable? toy, Draggable thing)
    {
        if (toy is null || thing.IsPerson) return true;
        return thing.draggableCollider.Bounds.Size.Y <= toy.draggableCollider.Bounds.Size.Y;
    }

    /// <summary>Finds the door, or another way on, through which a thing is to go that is let go there.</summary>
    private static Component? FindDoor(Draggable thing, Vector2 finger)
    {
        if (FindPointedAt(thing, finger) is not { } seen) return null;
        return Scenes.FindComponents<ILeadsOn>().Find(way => way.IsMeantFor(thing, finger, seen)) as Component;
    }

    /// <summary>Whether somebody sits in a piece of furniture, in front of one of its sockets for things, as in a cupboard.</summary>
    private static bool SitsInFrontOf(this Draggable body, Socket socket) =>
        body.IsPerson && socket.zone.OrNone() is { } zone && body.IsChildOf(WholeFurniture.Of(socket)) && body.ComesBefore(zone);
}
