using Restrictions = Framework.Core.Sockets.SocketBase.ReceivingRestrictions;

namespace Framework.Core.Sockets;

/// <summary>Checks whether an item goes into a socket, once it is clear that both share a tag.</summary>
/// <param name="entry">Says how the item sits in sockets with that tag.</param>
internal readonly struct SocketFit(Draggable item, SocketHandlerTagData entry, Socket socket)
{
    /// <summary>
    /// Returns whether the socket is as full as the item wants it to be. Some items only go into full sockets, and some only into those
    /// that have room. To all others, this doesn't matter.
    /// </summary>
    public bool IsAsFullAsWanted() => entry.WantsFullSocket is null || entry.WantsFullSocket == socket.IsFull;

    /// <summary>Returns whether the item would go into the socket from where it is now.</summary>
    /// <param name="zoneEventData">What the item touches.</param>
    public bool CanEnterFromHere(ZoneEventData zoneEventData)
    {
        if (!IsMeantForSocket()) return false;
        Collider2D[] touched = SocketPositionHandler.GetEligibleColliders(socket, zoneEventData.OverlapingColliders);
        return MeetsRestrictionsOfAny(touched) && IsDetectedByAny(touched);
    }

    /// <summary>
    /// Returns whether the item is meant for the socket if a finger lets it go here, and not for something beside the socket.
    /// </summary>
    private bool IsMeantForSocket()
    {
        if (item.StaysOutOf(socket)) return false; // the item is put down on the floor, in front of the furniture with the socket
        bool isHand = socket.HasTag(SocketTagValues.Hands);
        if (isHand && item.IsPutDownInFrontOf(socket)) return false; // the item is put down on the table, or at somebody's feet
        return !item.PassesBy(socket) && !item.StaysOutOfMouth(socket);
    }

    private bool MeetsRestrictionsOfAny(Collider2D[] touched)
    {
        foreach (Collider2D receiving in touched)
        {
            if (MeetsRestrictions(receiving)) return true;
        }
        return false;
    }

    /// <summary>Returns whether the item fulfils the socket's <see cref="Restrictions"/>.</summary>
    /// <param name="receiving">The collider of the socket that would receive the item.</param>
    private bool MeetsRestrictions(Collider2D receiving)
    {
        if (socket.HasAnyRestriction(Restrictions.PivotIsInside) && !receiving.Contains(item.Transform.PositionXY)) return false;
        if (socket.HasAnyRestriction(Restrictions.ItemIsInside) && !item.draggableCollider.IsInsideCollider(receiving)) return false;

        bool limitsWidth = socket.HasAnyRestriction(Restrictions.FitsInside | Restrictions.FitsInsideOnX);
        bool limitsHeight = socket.HasAnyRestriction(Restrictions.FitsInside | Restrictions.FitsInsideOnY);
        if (!limitsWidth && !limitsHeight) return true;
        Vector3 limit = receiving.Bounds.Size;
        Vector3 size = item.draggableCollider.GetPhysicsBounds().Size;
        return (!limitsWidth || size.X <= limit.X) && (!limitsHeight || size.Y <= limit.Y);
    }

    /// <summary>
    /// Returns whether the item's detection circle touches one of the socket's colliders. This is always true for an item without such a
    /// circle, and for a socket without a snap point.
    /// </summary>
    private bool IsDetectedByAny(Collider2D[] touched)
    {
        if (entry.DetectionCircle is not var (centre, radius)) return true;
        if (socket.receiveData.snapTransform == null) return true;
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapCircle(item.Transform.PositionXY + centre, radius, hits.List);
        foreach (Hit2D hit in hits.List)
        {
            if (touched.Contains(hit.Collider)) return true;
        }
        return false;
    }
}
