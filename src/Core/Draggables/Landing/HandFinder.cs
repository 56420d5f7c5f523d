using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Gives somebody what a finger lets go on them, into the nearer free hand: a child means the whole of them, and not only that hand.
/// </summary>
internal static class HandFinder
{
    private const float BELOW_A_HAND = 0.2f; // units; less is a trembling finger

    /// <returns>Whether a hand has it now.</returns>
    public static bool Give(Draggable thing, Vector2 finger)
    {
        if (thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;
        if (ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger) is not Draggable seen) return false;
        if (WearerOf(seen).GetComponent<CharacterController>()?.socketData is not { } places || thing.IsJustAboveBoard) return false;

        Socket[] hands = [.. new[] { places.handLeft, places.handRight }.OfType<Socket>()];
        return !Array.Exists(hands, thing.IsTakenOutOf) &&
            hands.OrderBy(hand => Vector2.Distance(hand.Transform.PositionXY, thing.Middle))
                .Any(hand => !hand.IsFull && !thing.IsPutDownBefore(hand) && hand.TryToTake(item));
    }

    /// <summary>It is held lower than that hand, and before their feet: it is meant for the floor there.</summary>
    public static bool IsPutDownBefore(this Draggable thing, Socket hand) =>
        hand.HasTag(SocketTagValues.Hands) && thing.Middle.Y < hand.Transform.Y - BELOW_A_HAND &&
        thing.GetLowestPoint < hand.GetComponentAbove<CharacterController>()?.GetComponent<Draggable>()?.GetLowestPoint;

    private static Draggable WearerOf(Draggable seen) =>
        seen.IsWorn && seen.Transform.Parent?.GetComponentAbove<Draggable>() is { } wearer ? WearerOf(wearer) : seen;
}
