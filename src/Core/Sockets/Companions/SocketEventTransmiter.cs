namespace Framework.Extensions;

/// <summary>
/// Makes the items on a tray react to the sockets over which a finger holds the tray, as if the finger held each item there. This component
/// belongs on the socket that holds the items, which must be on the tray or below it.
/// </summary>
[Saved]
public class SocketEventTransmiter : Behaviour
{
    private DraggableSocketHandler? _tray;
    private Socket? _holder; // holds the items on the tray

    protected override void Start()
    {
        if (!this.GetComponentInParent(out _tray))
        {
            Debug.LogError($"{this} Requires a DraggableSocketHandler!");
            return;
        }
        if (!this.GetComponent(out _holder))
        {
            Debug.LogError($"{this} Requires a Socket!");
            return;
        }
        _tray.onOverSocketEnter += PassOnEnter;
        _tray.onOverSocketExit += PassOnExit;
        _tray.onOverSocketDrag += PassOnDrag;
        _tray.onOverSocketStay += PassOnStay;
    }

    protected override void WhenDestroyed()
    {
        if (_tray == null) return;
        _tray.onOverSocketEnter -= PassOnEnter;
        _tray.onOverSocketExit -= PassOnExit;
        _tray.onOverSocketDrag -= PassOnDrag;
        _tray.onOverSocketStay -= PassOnStay;
    }

    private void PassOnEnter(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in CopyItemsToTell()) item.OnOverSocketEnter(socket, zoneData, dragData);
    }

    private void PassOnExit(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in CopyItemsToTell()) item.OnOverSocketExit(socket, zoneData, dragData);
    }

    private void PassOnDrag(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in CopyItemsToTell()) item.OnOverSocketDrag(socket, zoneData, dragData);
    }

    private void PassOnStay(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in CopyItemsToTell()) item.OnOverSocketStay(socket, zoneData, dragData);
    }

    /// <summary>
    /// Copies the list of the items on the tray, as one may leave it while they are told: a mouth may eat a biscuit off the tray. The copy
    /// is empty while this component is switched off.
    /// </summary>
    private DraggableSocketHandler[] CopyItemsToTell()
    {
        if (!IsEnabled || _holder == null) return [];
        return [.. _holder.Elements.OfType<DraggableSocketHandler>().Where(item => item != null)];
    }
}
