using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Destroys each item that a socket receives, as a bin or a fire does. The things that the item carries are destroyed too, all at once or
/// one after the other.
/// </summary>
[Saved]
public class SocketDestroyOnReceive : Behaviour, ITakesAway
{
    public Socket? socket; // by default the first on or below this object
    public bool destroyForever; // if not, an item comes back after a while, where it was at first
    public bool destroyInactiveChilds; // only the save format asks for it: inactive things are always destroyed too
    public bool destroyInstant = true; // all at once
    public float childrenDestroyInterval = 0.5f; // if not all at once, the seconds before each
    public FrameworkEventTransform ItemBeforeDestroyed = new();
    [Saved] private Draggable[] draggables = []; // those that are yet to be destroyed, in order

    private Routine? _destroying;

    public event Action<Draggable>? OnItemBeforeDestroyed;

    public void DestroyItem(Draggable draggable)
    {
        if (draggable == null || (draggable.DestroyOnlyIfActive && !draggable.GameObject.IsActiveInHierarchy)) return;
        if (draggable.GetComponent(out SocketHandlerBase? handler))
            socket.OrNone()?.TryToRemove(handler, drop: false, supressWarnings: true);
        if (draggable.HasParent()) draggable.SetParent(draggable.Transform.Root);
        DispatchDestroyEvents(draggable);
        ClearReferencesToSocket(draggable);
        draggable.DestroyMe(destroyForever, scaleDown: true, deactivate: true);
    }

    protected override void Start()
    {
        socket = socket.OrNone() ?? GetComponentBelow<Socket>();
        if (socket == null)
        {
            Debug.LogError($"{GetType().Name} missing socket component on {Name}");
            return;
        }
        socket.shouldReceiveSocketHandler += HoldsNobody;
        socket.onReceivingHandlerBase += Socket_ReceivingHandler;
        socket.onReceivedHandlerBase += Socket_ReceivedHandler;
        socket.onRemovedHandlerBase += Socket_RemovedHandler;
        StartDestroying();
    }

    protected override void WhenDestroyed()
    {
        socket?.shouldReceiveSocketHandler -= HoldsNobody;
        socket?.onReceivingHandlerBase -= Socket_ReceivingHandler;
        socket?.onReceivedHandlerBase -= Socket_ReceivedHandler;
        socket?.onRemovedHandlerBase -= Socket_RemovedHandler;
        StopRoutine(_destroying);
    }

    protected virtual void Socket_ReceivingHandler(SocketBase receiver, SocketHandlerBase item, ReceiveData receiveData) { }

    protected virtual void Socket_ReceivedHandler(SocketBase receiver, SocketHandlerBase item)
    {
        List<Draggable> received = item.GetComponentsBelow<Draggable>(includeInactive: true);
        received.RemoveAll(IsYetToBeMade);
        if (destroyInstant)
        {
            foreach (Draggable thing in received) DestroyItem(thing);
            return;
        }
        draggables = [.. (draggables ?? []).Union(received)];
        StartDestroying();
    }

    protected virtual void DispatchDestroyEvents(Draggable draggable)
    {
        OnItemBeforeDestroyed?.Invoke(draggable);
        ItemBeforeDestroyed?.Invoke(draggable.Transform);
    }

    protected virtual IEnumerator IE_DestroyChildren()
    {
        while (draggables.Length > 0)
        {
            yield return Wait.Seconds(childrenDestroyInterval);

            // The list is saved. A thing that stayed on it would be destroyed again after a load, though it may have come back by then.
            Draggable next = draggables[0];
            draggables = draggables[1..];
            DestroyItem(next);
        }
    }

    /// <summary>
    /// Returns whether a part is only what another thing will turn into, as the slices are in a dough. Such a part vanishes and comes back
    /// together with that thing.
    /// </summary>
    private static bool IsYetToBeMade(Draggable part) =>
        part.destroyForever && !part.GameObject.IsActiveSelf && part.Transform.Parent is { GameObject.IsActiveInHierarchy: false };

    private static bool HoldsNobody(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData) =>
        !item.HoldsSomebody();

    // An item that is pulled out in time is not destroyed, nor is anything that it carries.
    private void Socket_RemovedHandler(SocketBase from, SocketHandlerBase item)
    {
        if (draggables is null || !draggables.Contains(item.GetComponent<Draggable>())) return;
        draggables = [.. draggables.Except(item.GetComponentsBelow<Draggable>(includeInactive: true))];
        if (draggables.Length == 0) StopRoutine(_destroying);
    }

    // The manager runs the routine, so that it goes on in a fire that is put out. This object is then hidden, with all that is in the fire.
    private void StartDestroying()
    {
        if (draggables is { Length: > 0 } && _destroying is not { IsRunning: true })
            _destroying = ManagerRunner.FindManagerRunner()?.StartRoutine(IE_DestroyChildren());
    }

    // The item may be sent into another room's save, where nothing may refer to a socket of this room.
    private void ClearReferencesToSocket(Draggable draggable)
    {
        foreach (ActionBase action in draggable.GetComponentsBelow<ActionBase>(includeInactive: true))
        {
            if (socket == null || action.target != socket.Transform) continue;
            action.target = null;
            (action as ActionConditions)?.result = null;
        }
    }
}
