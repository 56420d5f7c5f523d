using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells what is eaten up when a finger lets it go. People, animals and dolls bite and sip what is held to them, but only food that is let
/// go right at a mouth is swallowed whole.
/// </summary>
internal static class Swallowing
{
    /// <summary>Whether a finger has let a thing go right at a mouth, and not on a table or the floor before it.</summary>
    public static bool IsLetGoAt(this Draggable thing, Socket mouth)
    {
        if (!thing.IsDropped || !IsAt(mouth, thing) || thing.IsPutDownBefore(mouth)) return false;

        // IsPutDownBefore leaves out what the eater sits on, but that may have a table of its own, as a high chair does.
        return thing.FindBoardJustBelow() is null || !IsPersonsMouth(mouth);
    }

    /// <summary>
    /// Whether food that is let go near a mouth must stay out of it: the food is meant for somebody else, or would never come back.
    /// </summary>
    public static bool StaysOutOfMouth(this Draggable food, Socket mouth)
    {
        if (!food.IsDropped || !mouth.HasTag(SocketTagValues.CHARACTER_MOUTH) || food.GetComponent<FoodItem>() is null) return false;
        if (food.destroyForever || !food.IsLetGoAt(mouth)) return true;
        return mouth.GetComponentAbove<Draggable>() is { } eater && IsForHolderOf(eater, food);
    }

    /// <summary>
    /// Finds the mouth that eats up food which is let go now. An animal's or a doll's mouth is a socket that takes food in by itself, so it
    /// is found only for food that never comes back, which no socket may have.
    /// </summary>
    public static Socket? FindEater(this Draggable food)
    {
        if (food.GetComponent<FoodItem>() is not { isPlated: false, Mouth: { } mouth }) return null;
        if (!food.destroyForever && !IsPersonsMouth(mouth)) return null;
        return food.IsLetGoAt(mouth) && mouth.CanReceive(food.GetComponent<DraggableSocketHandler>()) ? mouth : null;
    }

    private static bool IsPersonsMouth(Socket mouth) =>
        mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>()?.socketData.mouth == mouth;

    /// <summary>Whether a thing covers a mouth or has its middle there, and does not just brush it.</summary>
    private static bool IsAt(Socket mouth, Draggable thing) =>
        thing.draggableCollider.Contains(mouth.Transform.PositionXY) || mouth.zone?.zoneCollider.Contains(thing.Middle) == true;

    /// <summary>
    /// Whether food that is let go at a toy's mouth is meant for the holder of that toy: somebody with a teddy in one hand takes
    /// the food into the other, and a trolley with a teddy in it takes the food as well. People and pets are hungry, and eat it themselves.
    /// </summary>
    private static bool IsForHolderOf(Draggable eater, Draggable food) => eater.IsToy &&
        eater.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } holder &&
        food.GetComponent<SocketHandlerBase>()?.HasTag(holder.tags) is not null;
}
