using Framework.Extensions;

namespace Framework.Core.Sockets;

// A thing often touches more than one place that would take it, and is meant for only one of them.
public sealed partial class DraggableSocketHandler
{
    private const float CLEARLY = 0.1f; // units by which another must be nearer: less is a trembling finger

    private SocketBase? _meantFor; // the latest that it came to, also once it is let go there

    private bool IsMeantForAnother(Socket place, ZoneEventData over)
    {
        if (IsMeantForBoardAbove(place)) return true;
        foreach (Collider2D touched in over.OverlapingColliders ?? [])
        {
            if (touched.OrNone()?.GetComponent<Zone>() is not { } zone) continue;
            bool isHeldOverIt = touched.Contains(Item.Middle);
            foreach (SocketBase other in zone.Sockets)
            {
                if (other is Socket rival && ComesFirst(rival, place, isHeldOverIt) && WouldTake(rival, over)) return true;
            }
        }
        return false;
    }

    // On a bookcase, a box or a basket reaches up past the next board, and what is let go on that is not meant for it.
    private bool IsMeantForBoardAbove(Socket place)
    {
        if (place.GetComponentAbove<Draggable>()?.Surface is not { GameObject.Layer: LayerTable.NON_FLOOR } board) return false;
        float x = Item.Transform.X;
        float foot = Item.GetLowestPoint;
        return board.Transform.Parent!.Children.Any(part => part.GetComponent<PlacementCollider>() is { EventCollider.Bounds: var edge } other &&
            other.Top > board.Top && edge.Min.Y < foot && edge.Min.X < x && x < edge.Max.X);
    }

    private bool ComesFirst(Socket rival, Socket place, bool isHeldOverIt)
    {
        // Salami over the pizza in the oven is meant for the pizza, and sunglasses over the bag on a hook for the bag.
        if (isHeldOverIt && rival.Transform != place.Transform && rival.IsChildOf(place)) return !OnlyHoverAndDontReceive(rival);

        // A hat touches the heads of two neighbours on a bench, a cup somebody's mouth and the pet on their arm, a tray both hands.
        // Each is meant for the nearest.
        if (!place.HasTag(SocketTagValues.OnBodies)) return false;
        if (AreAlike(rival, place)) return RankOf(rival).CompareTo(RankOf(place)) < 0;

        return isHeldOverIt && Item.IsOnlyNear(place) && (IsForSomebodyElse(rival, place) || IsLetGoInto(rival, place));
    }

    // Each is as near as its owner's other hand, and of the two that one is meant in which no neighbour hides the thing.
    internal (float ToOwner, bool IsHidden, float ToPlace) RankOf(Socket place)
    {
        float distance = DistanceTo(place);
        if (!place.HasTag(SocketTagValues.Hands) || place.GetComponentAbove<CharacterController>() is not { } owner)
            return (distance, false, distance);
        Socket? other = place == owner.socketData.handLeft ? owner.socketData.handRight : owner.socketData.handLeft;
        float nearest = other is { IsFull: false } ? MathF.Min(distance, DistanceTo(other)) : distance;
        return (nearest, owner.HasNeighbourBefore(place), distance);
    }

    private bool WouldTake(Socket place, ZoneEventData over) =>
        place.CanReceive(this) && new SocketFit(Item, GetTagData(place)!, place).LiesRight(over);

    private float DistanceTo(Socket place) =>
        Vector2.Distance(place.Transform.PositionXY, Item.Middle) - (place == _meantFor ? CLEARLY : 0);

    private static bool AreAlike(Socket one, Socket other) =>
        one.HasTag(other.tags) || AreBoth(SocketTagValues.Hands, one, other) || AreBoth(SocketTagValues.Gloves, one, other);

    private static bool AreBoth(SocketTag?[] kind, Socket one, Socket other) => one.HasTag(kind) && other.HasTag(kind);

    // What others wear, eat or drink.
    private static bool IsForSomebodyElse(Socket rival, Socket place) =>
        rival.HasTag(SocketTagValues.Worn) && rival.GetComponentAbove<Draggable>() != place.GetComponentAbove<Draggable>();

    // What is put into the basket or the bag there, unless somebody sits in that, or stands before it; or into furniture beside them.
    private bool IsLetGoInto(Socket inside, Socket place)
    {
        if (inside.HasTag(SocketTagValues.OnBodies) || place.GetComponentAbove<Draggable>() is not { } owner) return false;
        if (inside.GetComponentAbove<Draggable>() is not { } carrier) return Item.IsDropped && Item.MeantFor != owner;
        return carrier.draggableCollider.Contains(Item.Middle) && !owner.IsChildOf(carrier) &&
            (carrier.ComesBefore(owner) || !owner.draggableCollider.Contains(Item.Middle));
    }
}
