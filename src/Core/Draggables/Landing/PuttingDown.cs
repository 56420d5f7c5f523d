using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells when a thing is only put down near a socket, and is not meant for that: on the floor before a bed, on the table before somebody,
/// or at their feet.
/// </summary>
internal static class PuttingDown
{
    private const float ABOVE_A_HAND = 0.2f; // units: what is held higher above a hand than this isn't taken out of it
    private const float BELOW_A_HAND = 0.2f; // units; less is a trembling finger

    /// <summary>Whether a thing stays outside a piece of furniture if it is let go where it is now.</summary>
    /// <param name="socket">A seat or another socket in the furniture.</param>
    public static bool StaysOutOf(this Draggable thing, Socket socket) =>
        thing.HasGotUpFrom(socket) || thing.IsBeforeHidingPlace(socket);

    /// <summary>Whether a thing stands on a board, or on the floor before a piece of furniture.</summary>
    /// <param name="part">Any part of the furniture.</param>
    public static bool StandsBefore(this Draggable thing, Component part) =>
        thing.FindBoardJustBelow() is not null || (thing.StandsOnFloor && thing.HasFootBefore(part));

    /// <summary>
    /// Whether a thing was lifted out of a hand, and is held beside or below that. If it is let go there, it is put down.
    /// </summary>
    public static bool IsTakenOutOf(this Draggable thing, Socket hand) =>
        thing.FormerSpot is { } spot && spot.Holder == hand && spot.Way.Y < ABOVE_A_HAND;

    /// <summary>
    /// Whether a thing is let go on a table before somebody, or low before their feet, and not for a socket on their body.
    /// </summary>
    public static bool IsPutDownBefore(this Draggable thing, Socket socket)
    {
        if (thing.IsOnTableBefore(socket)) return true;
        if (socket.GetComponentAbove<Draggable>() is not { } body) return false;
        bool isBelowSocket = HeightFor(socket, thing) < MathF.Min(socket.Transform.Y, body.Middle.Y) - BELOW_A_HAND;
        bool isBeforeFeet = thing.GetLowestPoint < body.GetLowestPoint;
        return isBelowSocket && isBeforeFeet && !thing.IsLetGoOnLapOf(body);
    }

    /// <summary>
    /// Whether somebody was lifted off a seat, and is now held with their feet before the furniture, or on the open ground behind a low
    /// bed.
    /// </summary>
    private static bool HasGotUpFrom(this Draggable thing, Socket seat)
    {
        if (!thing.IsPerson || thing.FormerSpot is not { } spot || spot.Holder != seat) return false;

        // A little beside or above their seat, they are still meant for it: the feet of a tall person are always before the furniture.
        bool hasLeftSeat = spot.IsAbove || spot.IsFar;
        if (!hasLeftSeat) return false;
        return thing.HasFootBefore(seat) || (Furniture.IsForLying(seat) && thing.StandsOnFloor);
    }

    /// <summary>
    /// Whether a thing is on the floor before a fridge or a chest in which only small ones hide. This is not so before a kennel, which has
    /// its socket at the height of the floor.
    /// </summary>
    private static bool IsBeforeHidingPlace(this Draggable thing, Socket socket)
    {
        bool isForSmallOnes = socket.GetComponent<SocketLimiter>() is not null;
        if (!isForSmallOnes || WholeFurniture.Of(socket)?.Transform.Y is not { } ground) return false;
        return socket.Transform.Y > ground && thing.Transform.Y < ground && thing.StandsOnFloor;
    }

    /// <summary>Whether the foot of a thing is lower on the screen than a piece of furniture stands, and so nearer to the child.</summary>
    private static bool HasFootBefore(this Draggable thing, Component part) =>
        thing.GetLowestPoint < WholeFurniture.Of(part)?.Transform.Y;

    /// <summary>Whether a thing is let go on a board that is not part of the furniture on which the owner of a socket sits.</summary>
    private static bool IsOnTableBefore(this Draggable thing, Socket socket) =>
        thing.IsDropped && thing.FindBoardJustBelow() is { } board && WholeFurniture.Of(board) != WholeFurniture.Of(socket);

    /// <summary>
    /// Whether a finger lets a thing go on the lap of somebody who sits. A baby or a cat that is held by its head there has its feet lower
    /// than theirs, and is meant for them all the same.
    /// </summary>
    private static bool IsLetGoOnLapOf(this Draggable thing, Draggable body)
    {
        if (!thing.IsDropped || body.GetComponent<CharacterController>() is not { state: var state } || !state.IsSeated()) return false;
        if (body.GetComponent<SocketHandlerBase>()?.CurrentSocket is not { } seat || thing.Finger.Y <= seat.Transform.Y) return false;
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, thing.Finger) is Draggable seen && seen.FindOwner() == body;
    }

    /// <summary>
    /// Finds the height of the part of a thing that would be at a socket. In a hand that is its handle: nearly all of a ladle is below
    /// that.
    /// </summary>
    private static float HeightFor(Socket socket, Draggable thing)
    {
        if (!socket.HasTag(SocketTagValues.Hands)) return thing.Middle.Y;
        SocketHandlerTagData? entry = thing.GetComponent<SocketHandlerBase>()?.GetTagData(socket);
        float handle = entry?[SocketHandlerReceiveEffectModule.Type.Offset]?.Y ?? 0;
        return MathF.Max(thing.Middle.Y, thing.Transform.Y - handle);
    }
}
