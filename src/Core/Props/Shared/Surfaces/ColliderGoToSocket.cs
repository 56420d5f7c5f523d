namespace Framework.Custom;

/// <summary>A rim from which things slip into a socket. What that refuses falls past it.</summary>
[Saved]
public class ColliderGoToSocket : Behaviour
{
    public Socket socketToGoTo = null!;
    public float moveDownByThisAmount = 0.2f; // units
    public float waitAmountBeforeLettingItemGo = 0.1f; // seconds

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<SocketHandlerBase>() is { InSocket: false } item)
            StartRoutine(IE_HandOver(item));
    }

    private IEnumerator IE_HandOver(SocketHandlerBase item)
    {
        Draggable? thing = item.GetComponent<Draggable>();
        ZoneEventData zone = ZoneEventData.CreateZoneEventData(socketToGoTo.zone);
        yield return Wait.Seconds(waitAmountBeforeLettingItemGo);

        // Picked up meanwhile, or taken in after an earlier touch, it is not ours any more.
        if (!IsFree(item, thing)) yield break;
        if (socketToGoTo.TryToReceive(item, zone, thing is null ? null : DraggableEventData.CreateDraggableEventData(thing)))
            yield break;

        yield return Wait.EndOfFrame;
        if (!IsFree(item, thing)) yield break;
        item.Transform.Position -= item.Transform.Up * moveDownByThisAmount;
        yield return Wait.EndOfFrame;
        if (IsFree(item, thing)) thing.OrNone()?.BeginFall([GetComponent<Collider2D>()!]);
    }

    private static bool IsFree(SocketHandlerBase item, Draggable? thing) =>
        item != null && !item.InSocket && thing is not { IsInHand: true };
}
