using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// People, animals and dolls bite and sip what a finger holds to them. Let go, only what is right at the mouth is swallowed whole.
/// </summary>
internal static class Swallowing
{
    /// <summary>Whether a finger has let go of it right at that mouth, and not on a table or the floor before that.</summary>
    public static bool IsLetGoAt(this Draggable thing, Socket mouth) =>
        thing.IsDropped && IsAt(mouth, thing) && !thing.IsPutDownBefore(mouth) &&
        (thing.BoardJustBelow is null || !IsSomebodys(mouth)); // their table may be one with their seat, and a toy's board is its own

    /// <summary>Whether it is food that is let go near that mouth and yet meant for another place, or would be gone for good.</summary>
    public static bool IsNotSwallowedBy(this Draggable food, Socket mouth)
    {
        if (!food.IsDropped || !mouth.HasTag(SocketTagValues.CHARACTER_MOUTH) || food.GetComponent<FoodItem>() is null) return false;
        return food.destroyForever || !food.IsLetGoAt(mouth) ||
            (mouth.GetComponentAbove<Draggable>() is { } eater && IsForHolderOf(eater, food));
    }

    /// <summary>
    /// Whose mouth eats of what is let go now, by whatever part a finger holds it. On their shirt it is for a hand, and an animal's mouth
    /// takes it in by itself, but for what would be gone for good.
    /// </summary>
    public static Socket? FindEater(this Draggable food)
    {
        if (food.GetComponent<FoodItem>() is not { isPlated: false, Mouth: { } mouth }) return null;
        if (!food.destroyForever && !IsSomebodys(mouth)) return null;
        return food.IsLetGoAt(mouth) && mouth.CanReceive(food.GetComponent<DraggableSocketHandler>()) ? mouth : null;
    }

    private static bool IsSomebodys(Socket mouth) =>
        mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>()?.socketData.mouth == mouth;

    // And does not just brush it.
    private static bool IsAt(Socket mouth, Draggable thing) =>
        thing.draggableCollider.Contains(mouth.Transform.PositionXY) || mouth.zone?.zoneCollider.Contains(thing.Middle) == true;

    // Somebody's other hand comes before the teddy in the one, and a trolley before that among the groceries. People and pets are hungry.
    private static bool IsForHolderOf(Draggable eater, Draggable food) => SeatFinder.IsToy(eater) &&
        eater.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } holder &&
        food.GetComponent<SocketHandlerBase>()?.HasTag(holder.tags) is not null;
}
