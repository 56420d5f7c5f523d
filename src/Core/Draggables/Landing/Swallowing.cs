using Framework.Extensions;
using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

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

    /// <summary>Whether that is somebody's mouth, and they eat up what is let go there. On their shirt it is for a hand.</summary>
    public static bool IsEatenUpAt(this Draggable food, Socket mouth)
    {
        if (!food.IsDropped || food.destroyForever || food.GetComponent<FoodItem>() is not { IsEatenAnywhere: true }) return false;
        if (mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>() is not { Head: { } head } eater) return false;
        if (eater.socketData.mouth != mouth || food.GetComponent<DraggableSocketHandler>() is not { } item) return false;
        Vector2 eaten = food.Transform.ToWorld(-(item.GetTagData(mouth)?[Effect.SnapOverride] ?? default)); // the candy, not its stick
        return head.Bounds.Contains(eaten) && mouth.zone?.zoneCollider.Contains(eaten) == true &&
            mouth.CanReceive(item) && food.BoardJustBelow is null;
    }

    // And does not just brush it.
    private static bool IsAt(Socket mouth, Draggable food) =>
        food.draggableCollider.Contains(mouth.Transform.PositionXY) || mouth.zone?.zoneCollider.Contains(food.Middle) == true;

    // Somebody's other hand comes before the teddy in the one, and a trolley before that among the groceries.
    private static bool IsForHolderOf(Draggable eater, Draggable food) =>
        eater.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } holder &&
        food.GetComponent<SocketHandlerBase>()?.HasTag(holder.tags) is not null;
}
