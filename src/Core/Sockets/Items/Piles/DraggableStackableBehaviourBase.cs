namespace Framework.Extensions;

/// <summary>
/// Listens to what fingers and sockets do with an item that can lie on a pile. <see cref="DraggableStackableBehaviour"/> has the answers.
/// </summary>
/// <param name="item">The item.</param>
/// <param name="pile">Puts the item onto piles.</param>
public abstract class DraggableStackableBehaviourBase(DraggableStackableBase item, IDraggableStackableStack pile)
{
    // The item, what puts it onto piles, and two more components of the item.
    protected readonly DraggableStackableBase stackableBase = item;
    protected readonly IDraggableStackableStack stack = pile;
    protected readonly DraggableBase draggableBase = item.Draggable;
    protected readonly DraggableSocketHandler socketHandlerBase = item.GetComponent<DraggableSocketHandler>()
        ?? throw new InvalidOperationException($"{item.Name} piles, so it needs a {nameof(DraggableSocketHandler)}.");

    protected bool dragStarted; // the finger that holds the item has moved it

    /// <summary>Begins to listen. The item calls this once, when it is created.</summary>
    public virtual void AddEventListeners()
    {
        draggableBase.onZoneEnter += Draggable_OnZoneEnter;
        draggableBase.onZoneExit += Draggable_OnZoneExit;
        draggableBase.onZoneDrop += Draggable_OnZoneDrop;
        draggableBase.onPointerUp += Draggable_onPointerUp;
        draggableBase.onPointerDrag += Draggable_onPointerDrag;
        draggableBase.onRespawned += DraggableStackable_OnRespawned;
        draggableBase.onDestroyed += DraggableStackableParent_OnDestroyed;
        socketHandlerBase.onRemovedFromSocket += DraggableSocketHandler_onRemovedFromSocket;
        socketHandlerBase.shouldBeReceivedBySocket += MayGoIntoSocket;
    }

    public virtual void RemoveEventListeners()
    {
        draggableBase.onZoneEnter -= Draggable_OnZoneEnter;
        draggableBase.onZoneExit -= Draggable_OnZoneExit;
        draggableBase.onZoneDrop -= Draggable_OnZoneDrop;
        draggableBase.onPointerUp -= Draggable_onPointerUp;
        draggableBase.onPointerDrag -= Draggable_onPointerDrag;
        draggableBase.onRespawned -= DraggableStackable_OnRespawned;
        draggableBase.onDestroyed -= DraggableStackableParent_OnDestroyed;
        socketHandlerBase.onRemovedFromSocket -= DraggableSocketHandler_onRemovedFromSocket;
        socketHandlerBase.shouldBeReceivedBySocket -= MayGoIntoSocket;
    }

    protected virtual void Draggable_OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    /// <summary>Called when a finger lets the item go over a zone.</summary>
    protected abstract void Draggable_OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    protected virtual void Draggable_onPointerUp(UpInputData inputData) { }

    protected abstract void Draggable_onPointerDrag(DragInputData inputData);

    /// <summary>Called when the item has come back after it was used up or thrown away.</summary>
    protected abstract void DraggableStackable_OnRespawned(Draggable draggable);

    /// <summary>Called when the item is used up or thrown away.</summary>
    protected abstract void DraggableStackableParent_OnDestroyed(Draggable draggable);

    protected virtual void DraggableSocketHandler_onRemovedFromSocket(Socket socket) { }

    // A socket can't take the item off a pile. When a finger lets the item go, all zones under it are told in turn: first perhaps the pile,
    // which takes the item, and then the socket of a cupboard behind the pile.
    private bool MayGoIntoSocket(Socket socket, ZoneEventData? zone, DraggableEventData? drag) =>
        stackableBase.StackableParent is null;
}
