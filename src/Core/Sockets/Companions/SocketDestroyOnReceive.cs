using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Destroys each item that a socket receives, as a bin or a fire does, and the things that the item carries. They vanish all at once or one
/// after the other. Most come back later.
/// </summary>
[Saved]
public class SocketDestroyOnReceive : Behaviour, ITakesAway
{
    public Socket? socket; // by default the first on or below this object
    public bool destroyForever; // if not, an item comes back after a while, where it was at first
    public bool destroyInactiveChilds; // only the save format asks for it: inactive things are always destroyed too
    public bool destroyInstant = true; // the item and all that it carries vanish at once
    public float childrenDestroyInterval = 0.5f; // if not, the seconds before each of them vanishes
    public FrameworkEventTransform ItemBeforeDestroyed = new();
    [Saved] private Draggable[] draggables = []; // the things that are yet to be destroyed, in order

    private Routine? _destroying;

    public event Action<Draggable>? OnItemBeforeDestroyed;

    /// <summary>Takes a thing out of the socket and destroys it.</summary>
    public void DestroyItem(Draggable draggable)
    {
        if (draggable == null || (draggable.DestroyOnlyIfActive && !draggable.GameObject.IsActiveInHierarchy)) return;
        if (draggable.GetComponent(out SocketHandlerBase? handler))
            socket.OrNone()?.TryToRemove(handler, drop: false, suppressWarnings: true);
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
        received.RemoveAll(IsMadeFromAnother);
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
    /// Returns whether a thing is not there yet, because another thing has still to be made into it. The slices of a pizza, for example,
    /// are hidden in its dough. They vanish and come back with the dough.
    /// </summary>
    private static bool IsMadeFromAnother(Draggable thing) =>
        thing.destroyForever && !thing.GameObject.IsActiveSelf && thing.Transform.Parent is { GameObject.IsActiveInHierarchy: false };

    private static bool HoldsNobody(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData) =>
        !item.HoldsSomebody();

    // An item that is pulled out in time is not destroyed, nor is anything that it carries.
    private void Socket_RemovedHandler(SocketBase from, SocketHandlerBase item)
    {
        if (draggables is null || !draggables.Contains(item.GetComponent<Draggable>())) return;
        draggables = [.. draggables.Except(item.GetComponentsBelow<Draggable>(includeInactive: true))];
        if (draggables.Length == 0) StopRoutine(_destroying);
    }

    // The manager runs the routine, and not this component. When a fire is put out, this object is hidden, and its own routines would stop.
    private void StartDestroying()
    {
        if (draggables is { Length: > 0 } && _destroying is not { IsRunning: true })
            _destroying = ManagerRunner.FindManagerRunner()?.StartRoutine(IE_DestroyChildren());
    }

    // The thing may come back in another room. The save of that room must not refer to a socket of this one.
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
