namespace Framework.Extensions;

/// <summary>
/// Listens to what fingers and sockets do with a thing that can lie on a pile. <see cref="DraggableStackableBehaviour"/> has the answers.
/// </summary>
/// <param name="item">The thing.</param>
/// <param name="pile">Puts the thing on piles.</param>
public abstract class DraggableStackableBehaviourBase(DraggableStackableBase item, IDraggableStackableStack pile)
{
    protected readonly DraggableStackableBase stackableBase = item;
    protected readonly IDraggableStackableStack stack = pile;
    protected readonly DraggableBase draggableBase = item.Draggable;
    protected readonly DraggableSocketHandler socketHandlerBase = item.GetComponent<DraggableSocketHandler>()
        ?? throw new InvalidOperationException($"{item.Name} piles, so it needs a {nameof(DraggableSocketHandler)}.");
    protected bool dragStarted; // the finger that holds the thing has moved it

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

    // When a finger lets a thing go, all zones under it are told in turn. A pile may have taken the thing by the time that the socket of a
    // cupboard behind the pile is told, and the socket must not take the thing away again.
    private bool LiesOnNoPile(Socket socket, ZoneEventData? zone, DraggableEventData? drag) =>
        stackableBase.StackableParent is null;
}
