namespace Framework.Custom;

/// <summary>
/// The rim of a basket or a chute. A thing that lands on it slips into a socket. If the socket doesn't take the thing, it falls through the
/// rim.
/// </summary>
[Saved]
public class ColliderGoToSocket : Behaviour
{
    public Socket socketToGoTo = null!;
    public float moveDownByThisAmount = 0.2f; // units by which a refused thing is moved down, so that it falls on below the rim
    public float waitAmountBeforeLettingItemGo = 0.1f; // seconds that a thing lies on the rim

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<SocketHandlerBase>() is { InSocket: false } item)
            StartRoutine(IE_SlipOff(item, item.GetComponent<Draggable>()));
    }

    /// <param name="thing">The component with which fingers carry the item, if it has one.</param>
    private IEnumerator IE_SlipOff(SocketHandlerBase item, Draggable? thing)
    {
        // After each wait, a finger may have picked the thing up, or an earlier touch may have put it into the socket.
        yield return Wait.Seconds(waitAmountBeforeLettingItemGo);
        if (!IsLoose(item, thing) || TryToPutIntoSocket(item, thing)) yield break;

        yield return Wait.EndOfFrame;
        if (!IsLoose(item, thing)) yield break;
        item.Transform.Position -= item.Transform.Up * moveDownByThisAmount;

        yield return Wait.EndOfFrame;
        if (IsLoose(item, thing)) thing.OrNone()?.BeginFall(collidersToIgnore: [GetComponent<Collider2D>()!]);
    }

    private bool TryToPutIntoSocket(SocketHandlerBase item, Draggable? thing)
    {
        ZoneEventData zone = ZoneEventData.CreateZoneEventData(socketToGoTo.zone);
        DraggableEventData? carried = thing is null ? null : DraggableEventData.CreateDraggableEventData(thing);
        return socketToGoTo.TryToReceive(item, zone, carried);
    }

    /// <summary>Whether the item exists, and neither a socket nor a finger has it.</summary>
    private static bool IsLoose(SocketHandlerBase item, Draggable? thing) =>
        item != null && !item.InSocket && thing is not { IsInHand: true };
}
