using Restrictions = Framework.Core.Sockets.SocketBase.ReceivingRestrictions;

namespace Framework.Core.Sockets;

/// <summary>Checks whether an item goes into a socket, once it is clear that both share a tag.</summary>
/// <param name="entry">Says how the item sits in sockets with that tag.</param>
internal readonly struct SocketFit(Draggable item, SocketHandlerTagData entry, Socket socket)
{
    /// <summary>Returns whether the socket is full, or has room, if the item asks for that. Most items don't.</summary>
    public bool IsAsFullAsWanted() => entry.WantsFullSocket is not { } wantsFull || wantsFull == socket.IsFull;

    /// <summary>Returns whether the item would go into the socket from where it is now.</summary>
    /// <param name="zoneEventData">What the item touches.</param>
    public bool CanEnterFromHere(ZoneEventData zoneEventData)
    {
        if (!IsMeantForSocket()) return false;
        Collider2D[] eligible = SocketPositionHandler.GetEligibleColliders(socket, zoneEventData.OverlapingColliders);
        foreach (Collider2D collider in eligible)
        {
            if (MeetsRestrictions(collider)) return IsDetectedByAny(eligible);
        }
        return false;
    }

    /// <summary>
    /// Returns whether the item is meant for the socket if a finger lets it go here, and not for something beside the socket.
    /// </summary>
    private bool IsMeantForSocket()
    {
        if (item.StaysOutOf(socket)) return false; // the item is put down before the furniture
        if (socket.HasTag(SocketTagValues.Hands) && item.IsPutDownBefore(socket)) return false; // it is put down before somebody
        return !item.IsMeantForOthersThan(socket) && !item.StaysOutOfMouth(socket);
    }

    /// <summary>Returns whether the item fulfils the socket's <see cref="Restrictions"/> in one of its colliders.</summary>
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
    /// Returns whether the item's detection circle touches one of the socket's colliders. An item without such a circle is always detected.
    /// </summary>
    private bool IsDetectedByAny(Collider2D[] eligible)
    {
        if (entry.DetectionCircle is not var (centre, radius) || socket.receiveData.snapTransform == null) return true;
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapCircle(item.Transform.PositionXY + centre, radius, hits.List);
        foreach (Hit2D hit in hits.List)
        {
            if (eligible.Contains(hit.Collider)) return true;
        }
        return false;
    }
}
