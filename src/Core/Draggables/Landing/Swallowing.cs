using Framework.Extensions;

namespace Framework.Core;

/// <summary>Animals and dolls bite what a finger holds to them. Let go, only what is right at the mouth is swallowed whole.</summary>
internal static class Swallowing
{
    /// <summary>Whether it is food that is let go near that mouth and yet meant for another place, or would be gone for good.</summary>
    public static bool IsNotSwallowedBy(this Draggable food, Socket mouth)
    {
        if (!food.IsDropped || !mouth.HasTag(SocketTagValues.CHARACTER_MOUTH) || food.GetComponent<FoodItem>() is null) return false;
        if (food.destroyForever || food.BoardJustBelow is not null || !IsAt(mouth, food)) return true;
        return mouth.GetComponentAbove<Draggable>() is { } eater &&
            (food.GetLowestPoint < eater.GetLowestPoint || IsForHolderOf(eater, food)); // it stands before them
    }

    // And does not just brush it.
    private static bool IsAt(Socket mouth, Draggable food) =>
        food.draggableCollider.Contains(mouth.Transform.PositionXY) || mouth.zone?.zoneCollider.Contains(food.Middle) == true;

    // Somebody's other hand comes before the teddy in the one, and a trolley before that among the groceries.
    private static bool IsForHolderOf(Draggable eater, Draggable food) =>
        eater.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } holder &&
        food.GetComponent<SocketHandlerBase>()?.HasTag(holder.tags) is not null;
}
