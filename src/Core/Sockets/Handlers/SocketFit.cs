using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;
using Restrictions = Framework.Core.Sockets.SocketBase.ReceivingRestrictions;

namespace Framework.Core.Sockets;

/// <summary>Whether an item that has a socket's tag also meets the conditions that the two of them set.</summary>
internal readonly struct SocketFit(Draggable item, SocketHandlerTagData entry, Socket socket)
{
    public bool SuitsFullness() => entry[Effect.IgnoreDetection]?.X switch
    {
        < 0.5f => !socket.IsFull,
        > 0.5f => socket.IsFull,
        _ => true,
    };

    public bool LiesRight(ZoneEventData zoneEventData)
    {
        if (item.StaysOutOf(socket) || (socket.HasTag(SocketTagValues.Hands) && item.IsPutDownBefore(socket))) return false;
        if (item.IsMeantForOthersThan(socket) || item.IsNotSwallowedBy(socket)) return false;
        Collider2D[] eligible = SocketPositionHandler.GetEligibleColliders(socket, zoneEventData.OverlapingColliders);
        foreach (Collider2D collider in eligible)
        {
            if (MeetsRestrictions(collider)) return IsDetectedByAny(eligible);
        }
        return false;
    }

    private bool MeetsRestrictions(Collider2D receiving)
    {
        if (socket.Asks(Restrictions.PivotIsInside) && !receiving.Contains(item.Transform.PositionXY)) return false;
        if (socket.Asks(Restrictions.ItemIsInside) && !item.draggableCollider.IsInsideCollider(receiving)) return false;

        bool asksWidth = socket.Asks(Restrictions.FitsInside | Restrictions.FitsInsideOnX);
        bool asksHeight = socket.Asks(Restrictions.FitsInside | Restrictions.FitsInsideOnY);
        if (!asksWidth && !asksHeight) return true;
        Vector3 room = receiving.Bounds.Size;
        Vector3 size = item.draggableCollider.GetPhysicsBounds().Size;
        return (!asksWidth || room.X >= size.X) && (!asksHeight || room.Y >= size.Y);
    }

    private bool IsDetectedByAny(Collider2D[] eligible)
    {
        if (entry[Effect.DetectionRadius] is not { X: var diameter } || socket.receiveData.snapTransform == null) return true;
        using var hits = new Scratch<Hit2D>();
        Physics2D.OverlapCircle(item.Transform.PositionXY + (entry[Effect.DetectionOffset] ?? default), diameter / 2, hits.List);
        foreach (Hit2D hit in hits.List)
        {
            if (eligible.Contains(hit.Collider)) return true;
        }
        return false;
    }
}
