using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells when a child only puts a thing down near a socket, and doesn't mean the socket: on the floor in front of a bed, on the table in
/// front of somebody, or at their feet. "In front" always means lower on the screen, and so nearer to the child.
/// </summary>
/// <remarks>
/// Which question to ask depends on the socket:
/// <list type="bullet">
/// <item><see cref="StaysOutOf"/>, for a socket in furniture that the thing is over;</item>
/// <item><see cref="StandsOnBoardOrInFrontOf"/>, for a socket in furniture that the thing may be meant for without being over it;</item>
/// <item><see cref="IsTakenOutOf"/>, for the hand that held the thing before;</item>
/// <item><see cref="IsPutDownInFrontOf"/>, for any socket on a person, an animal or a doll.</item>
/// </list>
/// </remarks>
internal static class PuttingDown
{
    private const float MAX_HEIGHT_ABOVE_HAND = 0.2f; // units: a thing that is held higher above its former hand isn't put down beside that
    private const float MIN_DEPTH_BELOW_SOCKET = 0.2f; // units; less is a trembling finger

    /// <summary>
    /// Whether a thing stays outside a piece of furniture if it is let go where it is now: it is somebody who has got up from a seat there,
    /// or stands in front of a hiding place.
    /// </summary>
    /// <param name="socket">A seat or another socket in the furniture.</param>
    public static bool StaysOutOf(this Draggable thing, Socket socket) =>
        thing.HasGotUpFrom(socket) || thing.IsInFrontOfHidingPlace(socket);

    /// <summary>Whether a thing has something else to stand on than a piece of furniture: any board, or the floor in front.</summary>
    /// <param name="part">Any part of the furniture.</param>
    public static bool StandsOnBoardOrInFrontOf(this Draggable thing, Component part) =>
        thing.FindBoardJustBelow() is not null || (thing.StandsOnFloor && thing.HasFootInFrontOf(part));

    /// <summary>
    /// Whether a thing was lifted out of a hand, and is held beside or below that hand. If it is let go there, it is put down.
    /// </summary>
    public static bool IsTakenOutOf(this Draggable thing, Socket hand) =>
        thing.FormerSpot is { } spot && spot.Holder == hand && spot.Displacement.Y < MAX_HEIGHT_ABOVE_HAND;

    /// <summary>
    /// Whether a thing is let go on a table in front of somebody, or low in front of their feet, and so not for a socket on their body.
    /// </summary>
    public static bool IsPutDownInFrontOf(this Draggable thing, Socket socket)
    {
        if (thing.IsOnTableInFrontOf(socket)) return true;
        if (socket.GetComponentAbove<Draggable>() is not { } body) return false;
        bool isInFrontOfFeet = thing.FootY < body.FootY;
        return isInFrontOfFeet && thing.IsBelow(socket, body) && !thing.IsLetGoOnLapOf(body);
    }

    /// <summary>Whether a thing is lower than a socket on a body. A raised hand counts as no higher than the middle of the body.</summary>
    private static bool IsBelow(this Draggable thing, Socket socket, Draggable body)
    {
        float socketY = MathF.Min(socket.Transform.Y, body.Middle.Y);
        return HeightFor(socket, thing) < socketY - MIN_DEPTH_BELOW_SOCKET;
    }

    /// <summary>
    /// Whether somebody was lifted off a seat, and is now held with their feet in front of the furniture, or on the open ground behind a
    /// low bed.
    /// </summary>
    private static bool HasGotUpFrom(this Draggable thing, Socket seat)
    {
        if (!thing.IsPerson || thing.FormerSpot is not { } spot || spot.Holder != seat) return false;

        // Somebody who is held a little beside or above their seat still belongs there, though a tall person's feet are always in front.
        bool hasLeftSeat = spot.IsThingLower || spot.IsThingCarriedOff;
        if (!hasLeftSeat) return false;
        bool standsBesideBed = Furniture.IsForLying(seat) && thing.StandsOnFloor; // on whichever side
        return standsBesideBed || thing.HasFootInFrontOf(seat);
    }

    /// <summary>
    /// Whether a thing is on the floor in front of a fridge or a chest in which only small ones hide. This is never so for a kennel, which
    /// has its socket at the height of the floor.
    /// </summary>
    private static bool IsInFrontOfHidingPlace(this Draggable thing, Socket socket)
    {
        bool isForSmallOnes = socket.GetComponent<SocketLimiter>() is not null;
        if (!isForSmallOnes || WholeFurniture.Of(socket)?.Transform.Y is not { } groundY) return false;
        bool isSocketAboveFloor = socket.Transform.Y > groundY;
        return isSocketAboveFloor && thing.Transform.Y < groundY && thing.StandsOnFloor;
    }

    /// <summary>Whether the foot of a thing is lower on the screen than a piece of furniture stands.</summary>
    private static bool HasFootInFrontOf(this Draggable thing, Component part) =>
        thing.FootY < WholeFurniture.Of(part)?.Transform.Y;

    /// <summary>Whether a thing is let go on a board that is not part of the furniture on which the owner of a socket sits.</summary>
    private static bool IsOnTableInFrontOf(this Draggable thing, Socket socket) =>
        thing.IsDropped && thing.FindBoardJustBelow() is { } board && WholeFurniture.Of(board) != WholeFurniture.Of(socket);

    /// <summary>
    /// Whether a finger lets a thing go on the lap of somebody who sits. A baby or a cat that is held there by its head has its feet lower
    /// than theirs, but is meant for them.
    /// </summary>
    private static bool IsLetGoOnLapOf(this Draggable thing, Draggable body)
    {
        if (!thing.IsDropped) return false;
        if (body.GetComponent<CharacterController>() is not { } person || !person.state.IsSeated()) return false;
        if (body.GetComponent<SocketHandlerBase>()?.CurrentSocket is not { } seat) return false;

        bool isFingerAboveSeat = thing.Finger.Y > seat.Transform.Y;
        if (!isFingerAboveSeat) return false;
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, thing.Finger) is Draggable seen && seen.FindOwner() == body;
    }

    /// <summary>
    /// Finds the height of the part of a thing that would be at a socket. For a hand that is the handle, if it is higher than the thing's
    /// middle: nearly all of a ladle is below its handle.
    /// </summary>
    private static float HeightFor(Socket socket, Draggable thing)
    {
        if (!socket.HasTag(SocketTagValues.Hands)) return thing.Middle.Y;
        SocketHandlerTagData? entry = thing.GetComponent<SocketHandlerBase>()?.GetTagData(socket);
        float fromHandToPivot = entry?[SocketHandlerReceiveEffectModule.Type.Offset]?.Y ?? 0; // upwards, once the hand holds the thing
        float handleY = thing.Transform.Y - fromHandToPivot;
        return MathF.Max(thing.Middle.Y, handleY);
    }
}
