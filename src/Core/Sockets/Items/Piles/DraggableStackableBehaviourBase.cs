namespace Framework.Extensions;

/// <summary>Listens to what fingers and sockets do with a thing that can lie on a pile.</summary>
public abstract class DraggableStackableBehaviourBase(DraggableStackableBase item, IDraggableStackableStack pile)
{
    protected readonly DraggableStackableBase stackableBase = item;
    protected readonly IDraggableStackableStack stack = pile;
    protected readonly DraggableBase draggableBase = item.Draggable;
    protected readonly DraggableSocketHandler socketHandlerBase = item.GetComponent<DraggableSocketHandler>()
        ?? throw new InvalidOperationException($"{item.Name} piles, so it needs a {nameof(DraggableSocketHandler)}.");
    protected bool dragStarted;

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
        socketHandlerBase.shouldBeReceivedBySocket += LiesOnNoPile;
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
        socketHandlerBase.shouldBeReceivedBySocket -= LiesOnNoPile;
    }

    protected virtual void Draggable_OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected abstract void Draggable_OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    protected virtual void Draggable_onPointerUp(UpInputData inputData) { }

    protected abstract void Draggable_onPointerDrag(DragInputData inputData);

    protected abstract void DraggableStackable_OnRespawned(Draggable draggable);

    protected abstract void DraggableStackableParent_OnDestroyed(Draggable draggable);

    protected virtual void DraggableSocketHandler_onRemovedFromSocket(Socket socket) { }

    // All zones under a finger are told of a drop. So a cupboard behind a pile is offered what the pile has just taken, and must refuse.
    private bool LiesOnNoPile(Socket socket, ZoneEventData? zone, DraggableEventData? drag) =>
        stackableBase.StackableParent is null;
}
