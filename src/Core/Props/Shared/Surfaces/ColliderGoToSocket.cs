namespace Framework.Custom;

/// <summary>
/// The rim of a basket or a chute. A thing that lands on it slips into a socket. If the socket doesn't take the thing, it falls past the
/// rim.
/// </summary>
[Saved]
public class ColliderGoToSocket : Behaviour
{
    public Socket socketToGoTo = null!;
    public float moveDownByThisAmount = 0.2f; // units: from there, a refused thing falls past the rim
    public float waitAmountBeforeLettingItemGo = 0.1f; // seconds that a thing lies on the rim

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<SocketHandlerBase>() is { InSocket: false } item)
            StartRoutine(IE_PutIntoSocket(item));
    }

    private IEnumerator IE_PutIntoSocket(SocketHandlerBase item)
    {
        Draggable? thing = item.GetComponent<Draggable>();
        ZoneEventData zone = ZoneEventData.CreateZoneEventData(socketToGoTo.zone);
        yield return Wait.Seconds(waitAmountBeforeLettingItemGo);

        // After each wait, a finger may have picked the thing up, or an earlier touch may have put it into the socket.
        if (!IsLoose(item, thing)) yield break;
        DraggableEventData? carried = thing is null ? null : DraggableEventData.CreateDraggableEventData(thing);
        if (socketToGoTo.TryToReceive(item, zone, carried)) yield break;

        yield return Wait.EndOfFrame;
        if (!IsLoose(item, thing)) yield break;
        item.Transform.Position -= item.Transform.Up * moveDownByThisAmount;
        yield return Wait.EndOfFrame;
        if (IsLoose(item, thing)) thing.OrNone()?.BeginFall([GetComponent<Collider2D>()!]);
    }

    private static bool IsLoose(SocketHandlerBase item, Draggable? thing) =>
        item != null && !item.InSocket && thing is not { IsInHand: true };
}
