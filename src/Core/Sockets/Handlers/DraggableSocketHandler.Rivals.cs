using Framework.Extensions;

namespace Framework.Core.Sockets;

// Which socket gets the item. The item often touches several that would take it: a hat touches the heads of two neighbours on a bench. Each
// socket is asked in turn, and must refuse the item if a rival has a better claim.
public sealed partial class DraggableSocketHandler
{
    // How much nearer another socket must be than the latest one, in units. Otherwise a trembling finger would change the choice.
    private const float LATEST_SOCKET_BONUS = 0.1f;

    private SocketBase? _latestSocket; // the one over which the item came last, also once it was let go there

    /// <summary>
    /// Ranks a socket among others of its kind: the item is meant for the one with the lowest rank. Both hands of a person count as near as
    /// the nearer one that is free. Of the two, the item is meant for the hand in which no neighbour hides it.
    /// </summary>
    internal (float ToOwner, bool IsHidden, float ToSocket) RankOf(Socket socket)
    {
        float distance = DistanceTo(socket);
        if (!socket.HasTag(SocketTagValues.Hands) || socket.GetComponentAbove<CharacterController>() is not { } owner)
            return (distance, false, distance);
        Socket? otherHand = socket == owner.socketData.handLeft ? owner.socketData.handRight : owner.socketData.handLeft;
        float toOwner = otherHand is { IsFull: false } ? MathF.Min(distance, DistanceTo(otherHand)) : distance;
        return (toOwner, owner.HasNeighbourBefore(socket), distance);
    }

    /// <summary>Returns whether a rival that would take the item has a better claim to it than a socket has.</summary>
    /// <param name="over">What the item touches.</param>
    private bool IsMeantForRivalOf(Socket socket, ZoneEventData over)
    {
        foreach (Collider2D touched in over.OverlapingColliders ?? [])
        {
            if (touched.OrNone()?.GetComponent<Zone>() is not { } zone) continue;
            bool isOverZone = touched.Contains(Item.Middle);
            foreach (SocketBase other in zone.Sockets)
            {
                if (other is Socket rival && HasBetterClaim(rival, socket, isOverZone) && WouldTake(rival, over)) return true;
            }
        }
        return false;
    }

    /// <param name="isOverRival">Whether the item's middle is in the rival's zone.</param>
    private bool HasBetterClaim(Socket rival, Socket socket, bool isOverRival)
    {
        // What lies in a socket comes before it: salami goes onto the pizza in the oven, and sunglasses go into the bag on the hook.
        bool isInSocket = rival.Transform != socket.Transform && rival.IsChildOf(socket);
        if (isOverRival && isInSocket) return !OnlyHoverAndDontReceive(rival);

        // Furniture and bags take what is let go in them. Only sockets on bodies reach for what is near.
        if (!socket.HasTag(SocketTagValues.OnBodies)) return false;

        // The nearest of a kind comes first. A cup touches somebody's mouth and that of the pet on their arm, and a tray touches both
        // hands.
        if (AreAlike(rival, socket)) return RankOf(rival).CompareTo(RankOf(socket)) < 0;

        // An item that only brushes somebody is meant for what lies under it.
        return isOverRival && Item.OnlyBrushes(socket) && (IsForSomebodyElse(rival, socket) || IsLetGoInto(rival, socket));
    }

    // The socket is asked without zone data. With it, it would in turn ask about its own rivals, and so on for ever.
    private bool WouldTake(Socket socket, ZoneEventData over) =>
        socket.CanReceive(this) && new SocketFit(Item, GetTagData(socket)!, socket).LiesRight(over);

    private float DistanceTo(Socket socket) =>
        Vector2.Distance(socket.Transform.PositionXY, Item.Middle) - (socket == _latestSocket ? LATEST_SOCKET_BONUS : 0);

    /// <summary>Returns whether two sockets are for the same items: they share a tag, or both are hands, or both are for gloves.</summary>
    private static bool AreAlike(Socket one, Socket other) =>
        one.HasTag(other.tags) || HaveBoth(SocketTagValues.Hands, one, other) || HaveBoth(SocketTagValues.Gloves, one, other);

    private static bool HaveBoth(SocketTag?[] tags, Socket one, Socket other) => one.HasTag(tags) && other.HasTag(tags);

    /// <summary>Returns whether a rival is where another owner than the socket's wears, eats or drinks the item.</summary>
    private static bool IsForSomebodyElse(Socket rival, Socket socket) =>
        rival.HasTag(SocketTagValues.Worn) && rival.GetComponentAbove<Draggable>() != socket.GetComponentAbove<Draggable>();

    /// <summary>Returns whether the item is let go into a basket, a bag or furniture, and not on somebody who is near that.</summary>
    /// <param name="onBody">A socket on the body of somebody near.</param>
    private bool IsLetGoInto(Socket container, Socket onBody)
    {
        if (container.HasTag(SocketTagValues.OnBodies) || onBody.GetComponentAbove<Draggable>() is not { } owner) return false;
        if (container.GetComponentAbove<Draggable>() is not { } basket) // it is furniture
            return Item.IsDropped && Item.Recipient != owner;
        if (!basket.draggableCollider.Contains(Item.Middle)) return false;
        if (owner.IsChildOf(basket)) return false; // somebody who sits in the basket gets the item
        return basket.ComesBefore(owner) || !owner.draggableCollider.Contains(Item.Middle);
    }
}
