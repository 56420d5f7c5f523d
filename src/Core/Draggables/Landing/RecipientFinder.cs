using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Finds out for whom or what a thing is meant that a finger lets go on them. A child who holds out an apple means the whole person, and
/// not only a free hand, and a child who lets a toy go on a bag means its inside.
/// </summary>
internal static class RecipientFinder
{
    /// <summary>
    /// Finds whom or what a thing is meant for: a door on which it is let go, or else the person, toy or furniture that is seen under the
    /// finger or behind the thing's middle, if they have a socket for it. Nobody else who stands near reaches out for it then.
    /// </summary>
    public static Component? FindRecipient(this Draggable thing, Vector2 finger)
    {
        if (thing.IsThrown || thing.GetComponent<DraggableSocketHandler>() is not { } item) return null;
        if (ManagerRunner.Find<InputManager>() is not { } input) return null;
        return FindWayOn(thing, finger) ?? FindRecipientAt(finger) ?? FindRecipientAt(thing.Middle);

        Component? FindRecipientAt(Vector2 point)
        {
            if (input.GetObjectBehind(thing, point) is not Component seen) return null;
            bool isPersonOnFurniture = seen is not Draggable && thing.IsPerson;
            if (isPersonOnFurniture) return null; // SeatFinder finds the seat
            Component owner = seen is Draggable body ? body.FindOwner() : seen;
            return FindSocketsFor(item, owner).Exists(socket => socket.CanReceive(item)) ? owner : null;
        }
    }

    /// <summary>
    /// Finds what a finger points at that holds a thing there. People and toys that have no socket for the thing are passed: if a child is
    /// brought to another who stands before a door, the door is meant.
    /// </summary>
    public static Component? FindPointedAt(Draggable thing, Vector2 finger)
    {
        var item = thing.GetComponent<DraggableSocketHandler>();
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger, passes: HasNoSocket) as Component;

        bool HasNoSocket(Component part)
        {
            if (part.GetComponentAbove<Draggable>() is not { } body) return false;
            return item is null || !FindSocketsFor(item, body.FindOwner()).Exists(socket => item.GetTagData(socket) is not null);
        }
    }

    /// <summary>
    /// Whether a thing is let go on somebody or something else than the owner of a socket, and the socket is only near or behind them.
    /// </summary>
    public static bool IsMeantForOthersThan(this Draggable thing, Socket socket) => thing.Recipient switch
    {
        null => false,
        Draggable body => socket.GetComponentAbove<Draggable>() != body && (thing.OnlyBrushes(socket) || body.SitsBefore(socket)),
        { } furniture => thing.OnlyBrushes(socket) && !socket.IsChildOf(furniture),
    };

    /// <summary>
    /// Whether a socket is a hand, which reaches out for all that passes, or a part of a body that a thing just brushes.
    /// </summary>
    public static bool OnlyBrushes(this Draggable thing, Socket socket)
    {
        if (socket.HasTag(SocketTagValues.Hands)) return true;
        return socket.HasTag(SocketTagValues.OnBodies) && socket.zone.OrNone()?.zoneCollider.Contains(thing.Middle) != true;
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
    /// Finds the open sockets that somebody or something has for an item. Those on bodies reach for it. Into the others, such as the inside
    /// of a bag, it must be let go, and it must not be larger than the bag. People always have room there: they look out.
    /// </summary>
    public static List<Socket> FindSocketsFor(DraggableSocketHandler item, Component owner)
    {
        Draggable thing = item.draggable;
        Draggable? body = owner.GetComponentAbove<Draggable>();
        bool hasRoom = body is null || thing.IsPerson ||
            thing.draggableCollider.Bounds.Size.Y <= body.draggableCollider.Bounds.Size.Y;
        return [.. WholeFurniture.FindPartsOf<Socket>(owner).Where(IsWithinReach)];

        bool IsWithinReach(Socket socket)
        {
            if (socket.zone.OrNone() is not { zoneCollider.IsActiveAndEnabled: true } zone) return false;
            if (socket.HasTag(SocketTagValues.OnBodies)) return true;
            return hasRoom && (socket.HasTag(SocketTagValues.CHARACTER_MOUTH) || thing.MayRestIn(zone));
        }
    }

    private static Component? FindWayOn(Draggable thing, Vector2 finger)
    {
        if (FindPointedAt(thing, finger) is not { } seen) return null;
        return Scenes.FindComponents<ILeadsOn>().Find(way => way.IsMeantFor(thing, finger, seen)) as Component;
    }

    /// <summary>Whether somebody sits in a piece of furniture before a socket for things, as in a cupboard.</summary>
    private static bool SitsBefore(this Draggable body, Socket socket) =>
        body.IsPerson && socket.zone.OrNone() is { } zone && body.IsChildOf(WholeFurniture.Of(socket)) && body.ComesBefore(zone);
}
