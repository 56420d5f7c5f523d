using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells what is eaten up when a finger lets it go. People, animals and dolls bite and sip what is held to them, but only food that is let
/// go right at a mouth is swallowed whole:
/// <list type="bullet">
/// <item>People eat it up (<see cref="FindEater"/>).</item>
/// <item>The mouth of an animal or a doll is a socket, which takes the food in by itself.</item>
/// <item>No socket may have food that never comes back. So animals and dolls eat that up as people do.</item>
/// </list>
/// </summary>
internal static class Swallowing
{
    /// <summary>Whether a finger has let a thing go right at a mouth, and not on a table or the floor in front of it.</summary>
    public static bool IsLetGoAt(this Draggable thing, Socket mouth)
    {
        if (!thing.IsDropped || !IsAt(mouth, thing) || thing.IsPutDownInFrontOf(mouth)) return false;

        // What the eater sits on may have a table of its own, as a high chair does. IsPutDownInFrontOf doesn't count that.
        bool isOnOwnTable = thing.FindBoardJustBelow() is not null && IsPersonsMouth(mouth);
        return !isOnOwnTable;
    }

    /// <summary>
    /// Whether food that is let go near a mouth must not go into the mouth's socket: the food is meant for somebody else, or is eaten up by
    /// <see cref="FindEater"/>.
    /// </summary>
    public static bool StaysOutOfMouth(this Draggable food, Socket mouth)
    {
        if (!food.IsDropped || !mouth.HasTag(SocketTagValues.CHARACTER_MOUTH) || food.GetComponent<FoodItem>() is null) return false;
        if (food.destroyForever) return true; // it never comes back, so it is eaten up
        if (!food.IsLetGoAt(mouth)) return true; // it only brushes the mouth, or is put down in front of it
        return mouth.GetComponentAbove<Draggable>() is { } eater && IsForHolderOf(eater, food);
    }

    /// <summary>
    /// Finds the mouth that eats up food which is let go now.
    /// </summary>
    /// <returns>Null also if the mouth is a socket that takes the food in by itself.</returns>
    public static Socket? FindEater(this Draggable food)
    {
        // A plated dish is never swallowed whole, because it can be eaten only on its plate.
        if (food.GetComponent<FoodItem>() is not { isPlated: false, Mouth: { } mouth }) return null;
        bool takesFoodIn = !food.destroyForever && !IsPersonsMouth(mouth);
        if (takesFoodIn) return null;
        return food.IsLetGoAt(mouth) && mouth.CanReceive(food.GetComponent<DraggableSocketHandler>()) ? mouth : null;
    }

    private static bool IsPersonsMouth(Socket mouth) =>
        mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>()?.socketData.mouth == mouth;

    /// <summary>Whether a thing covers a mouth or has its middle there, and does not just brush it.</summary>
    private static bool IsAt(Socket mouth, Draggable thing) =>
        thing.draggableCollider.Contains(mouth.Transform.PositionXY) || mouth.zone?.zoneCollider.Contains(thing.Middle) == true;

    /// <summary>
    /// Whether food that is let go at a toy's mouth is meant for the holder of that toy. Somebody with a teddy in one hand takes the food
    /// into the other hand. People and pets are never passed over like this: they are hungry, and eat it themselves.
    /// </summary>
    private static bool IsForHolderOf(Draggable eater, Draggable food)
    {
        if (!eater.IsToy || eater.GetComponent<SocketHandlerBase>()?.CurrentSocket is not { } hand) return false;
        bool wouldHolderTakeFood = food.GetComponent<SocketHandlerBase>()?.HasTag(hand.tags) is not null;
        return wouldHolderTakeFood;
    }
}
