namespace Framework.Core.Sockets;

// A hat touches the heads of two neighbours on a bench, a cup somebody's mouth and the pet on their arm, a tray both hands.
// Each is meant for the nearest.
public sealed partial class DraggableSocketHandler
{
    private const float CLEARLY = 0.1f; // units by which another must be nearer: less is a trembling finger

    private SocketBase? _meantFor; // the latest that it came to, also once it is let go there

    private bool IsMeantForAnother(Socket place, ZoneEventData over)
    {
        if (!place.HasTag(SocketTagValues.OnBodies)) return false;
        Vector2 middle = Item.Middle;
        float distance = DistanceTo(place);
        foreach (Collider2D touched in over.OverlapingColliders ?? [])
        {
            if (touched.OrNone()?.GetComponent<Zone>() is not { } zone) continue;
            foreach (SocketBase other in zone.Sockets)
            {
                if (other is not Socket rival) continue;
                bool comesFirst = AreAlike(rival, place)
                    ? DistanceTo(rival) < distance
                    : touched.Contains(middle) && IsWornInstead(rival, place);
                if (comesFirst && rival.CanReceive(this)) return true;
            }
        }
        return false;

        float DistanceTo(Socket socket) =>
            Vector2.Distance(socket.Transform.PositionXY, middle) - (socket == _meantFor ? CLEARLY : 0);
    }

    private static bool AreAlike(Socket one, Socket other) =>
        one.HasTag(other.tags) || (one.HasTag(SocketTagValues.Hands) && other.HasTag(SocketTagValues.Hands));

    // An empty hand reaches out for all that passes, and so is always near: it leaves to others what is held over them to wear.
    private bool IsWornInstead(Socket rival, Socket hand) =>
        hand.HasTag(SocketTagValues.Hands) && rival.HasTag(SocketTagValues.Worn) && !OnlyHoverAndDontReceive(rival) &&
        rival.GetComponentAbove<Draggable>() != hand.GetComponentAbove<Draggable>();
}
