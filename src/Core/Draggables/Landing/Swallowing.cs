using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// People, animals and dolls bite what a finger holds to them. Let go, only what is right at the mouth is swallowed whole.
/// </summary>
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

    /// <summary>Whose mouth eats up what is let go now, by whatever part a finger holds it. On their shirt it is for a hand.</summary>
    public static Socket? FindEater(this Draggable food)
    {
        if (food.destroyForever || food.GetComponent<FoodItem>() is not { IsEatenAnywhere: true, Mouth: { } mouth }) return null;
        if (mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>() is not { } eater) return null;
        if (eater.socketData.mouth != mouth || food.GetComponent<DraggableSocketHandler>() is not { } item) return null;
        return IsAt(mouth, food) && mouth.CanReceive(item) && food.BoardJustBelow is null ? mouth : null;
    }

    // And does not just brush it.
    private static bool IsAt(Socket mouth, Draggable food) =>
        food.draggableCollider.Contains(mouth.Transform.PositionXY) || mouth.zone?.zoneCollider.Contains(food.Middle) == true;

    // Somebody's other hand comes before the teddy in the one, and a trolley before that among the groceries.
    private static bool IsForHolderOf(Draggable eater, Draggable food) =>
        eater.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } holder &&
        food.GetComponent<SocketHandlerBase>()?.HasTag(holder.tags) is not null;
}
