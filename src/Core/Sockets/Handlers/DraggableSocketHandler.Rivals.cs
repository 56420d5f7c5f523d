using Framework.Extensions;

namespace Framework.Core.Sockets;

// Decides which socket gets the item if several would take it. A hat, for example, may touch the heads of two neighbours on a bench. The
// sockets are asked one by one whether they take the item. So each of them must refuse if another one, its rival, has a better claim.
public sealed partial class DraggableSocketHandler
{
    // How much nearer another socket must be than the latest one, in units. Otherwise a trembling finger would change the choice.
    private const float LATEST_SOCKET_BONUS = 0.1f;

    // The socket over which the item came last, as OnOverSocketEnter notes. It stays noted after the item was let go.
    private SocketBase? _latestSocket;

    /// <summary>
    /// Ranks a socket among others of its kind: the item is meant for the one with the lowest rank. The nearest socket has the lowest rank,
    /// with one exception: two free hands of a person count as equally near, and the item is meant for the one that no neighbour hides.
    /// </summary>
    /// <returns>
    /// Three values, which are compared one after the other: the distance to the socket or, for a hand, to the person's nearer free hand;
    /// whether a neighbour hides the hand; and the distance to the socket itself.
    /// </returns>
    internal (float ToNearerHand, bool IsHidden, float ToSocket) RankOf(Socket socket)
    {
        float distance = DistanceTo(socket);
        if (!socket.HasTag(SocketTagValues.Hands) || socket.GetComponentAbove<CharacterController>() is not { } owner)
            return (distance, false, distance);
        Socket? otherHand = socket == owner.socketData.handLeft ? owner.socketData.handRight : owner.socketData.handLeft;
        float toNearerHand = otherHand is { IsFull: false } ? MathF.Min(distance, DistanceTo(otherHand)) : distance;
        return (toNearerHand, owner.HasNeighbourBefore(socket), distance);
    }

    /// <summary>Returns whether a rival that would take the item has a better claim to it than a socket has.</summary>
    /// <param name="touching">What the item touches.</param>
    private bool IsMeantForRivalOf(Socket socket, ZoneEventData touching)
    {
        foreach (Collider2D touched in touching.OverlapingColliders ?? [])
        {
            if (touched.OrNone()?.GetComponent<Zone>() is not { } zone) continue;
            bool isOverZone = touched.Contains(Item.Middle);
            foreach (SocketBase other in zone.Sockets)
            {
                if (other is Socket rival && HasBetterClaim(rival, socket, isOverZone) && WouldGoInto(rival, touching)) return true;
            }
        }
        return false;
    }

    /// <summary>
    /// Returns whether a rival comes before a socket, if it would take the item at all. The first rule below that is about these two
    /// sockets decides.
    /// </summary>
    /// <param name="isOverRival">Whether the item's middle is in the rival's zone.</param>
    private bool HasBetterClaim(Socket rival, Socket socket, bool isOverRival)
    {
        // A socket on a thing that is held by this socket comes first: salami goes onto the pizza in the oven, and sunglasses go into the
        // bag on the hook.
        bool isInSocket = rival.Transform != socket.Transform && rival.IsChildOf(socket);
        if (isOverRival && isInSocket) return !OnlyHoverAndDontReceive(rival);

        // Furniture and bags take what is let go in them. Only sockets on bodies reach for what is near.
        if (!socket.HasTag(SocketTagValues.OnBodies)) return false;

        // The nearest socket of a kind comes first. A cup may touch somebody's mouth and that of the pet on their arm.
        if (AreAlike(rival, socket)) return RankOf(rival).CompareTo(RankOf(socket)) < 0;

        // An item that only touches somebody at its edge is meant for what lies under its middle.
        bool isMeantForWhatIsBelow = isOverRival && Item.MayOnlyBrush(socket);
        return isMeantForWhatIsBelow && (IsForSomebodyElse(rival, socket) || IsLetGoInto(rival, socket));
    }

    // CanReceive is called without zone data. With them, the socket would look for its own rivals, which would look for theirs, and so on.
    private bool WouldGoInto(Socket socket, ZoneEventData touching)
    {
        if (!socket.CanReceive(this)) return false;
        SocketHandlerTagData entry = GetTagData(socket)!; // there is one, or the socket would not take the item
        return new SocketFit(Item, entry, socket).CanEnterFromHere(touching);
    }

    /// <summary>Returns how far the item is from a socket. The latest socket counts as a little nearer than it is.</summary>
    private float DistanceTo(Socket socket)
    {
        float distance = Vector2.Distance(socket.Transform.PositionXY, Item.Middle);
        return socket == _latestSocket ? distance - LATEST_SOCKET_BONUS : distance;
    }

    /// <summary>Returns whether two sockets are for the same items: they share a tag, or both are hands, or both are for gloves.</summary>
    private static bool AreAlike(Socket one, Socket other) =>
        one.HasTag(other.tags) || HaveBoth(SocketTagValues.Hands, one, other) || HaveBoth(SocketTagValues.Gloves, one, other);

    private static bool HaveBoth(SocketTag?[] tags, Socket one, Socket other) => one.HasTag(tags) && other.HasTag(tags);

    /// <summary>
    /// Returns whether a rival wears, eats or drinks what it takes, and belongs to another person or thing than the socket does.
    /// </summary>
    private static bool IsForSomebodyElse(Socket rival, Socket socket) =>
        rival.HasTag(SocketTagValues.Worn) && rival.GetComponentAbove<Draggable>() != socket.GetComponentAbove<Draggable>();

    /// <summary>Returns whether the item is let go into furniture, a basket or a bag, and not onto somebody who is near.</summary>
    /// <param name="container">A socket in the furniture, the basket or the bag.</param>
    /// <param name="onBody">A socket on the body of that person, pet or doll.</param>
    private bool IsLetGoInto(Socket container, Socket onBody)
    {
        if (container.HasTag(SocketTagValues.OnBodies) || onBody.GetComponentAbove<Draggable>() is not { } somebody) return false;

        if (container.GetComponentAbove<Draggable>() is { } basket) return IsLetGoIntoBasket(basket, somebody);
        bool isGiven = Item.Recipient == somebody; // a finger has pointed at them
        return Item.IsDropped && !isGiven;
    }

    private bool IsLetGoIntoBasket(Draggable basket, Draggable somebody)
    {
        if (!basket.draggableCollider.Contains(Item.Middle)) return false;
        if (somebody.IsChildOf(basket)) return false; // whoever sits in the basket gets the item
        return basket.ComesBefore(somebody) || !somebody.draggableCollider.Contains(Item.Middle);
    }
}
