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
    public bool destroyInactiveChilds; // nothing reads this; only the save format needs it
    public bool destroyInstant = true; // the item and all that it carries vanish at once; if not, one after the other
    public float childrenDestroyInterval = 0.5f; // seconds before each thing vanishes, if they vanish one after the other
    public FrameworkEventTransform ItemBeforeDestroyed = new(); // for content; components listen to OnItemBeforeDestroyed
    [Saved] private Draggable[] draggables = []; // see ThingsToDestroy

    private Routine? _destroying;

    /// <summary>A thing is about to vanish.</summary>
    public event Action<Draggable>? OnItemBeforeDestroyed;

    /// <summary>The things that have yet to vanish one after the other, in this order. Saves know this by the name of the field.</summary>
    private Draggable[] ThingsToDestroy { get => draggables; set => draggables = value; }

    /// <summary>
    /// Takes a thing out of the socket and destroys it. Does nothing to a hidden thing with
    /// <see cref="DraggableBase.DestroyOnlyIfActive"/>.
    /// </summary>
    public void DestroyItem(Draggable draggable)
    {
        if (draggable == null || (draggable.DestroyOnlyIfActive && !draggable.GameObject.IsActiveInHierarchy)) return;
        if (draggable.GetComponent(out SocketHandlerBase? handler))
            socket.OrNone()?.TryToRemove(handler, drop: false, supressWarnings: true);
        if (draggable.HasParent()) draggable.SetParent(draggable.Transform.Root); // out of the socket, and of the thing that carried it
        DispatchDestroyEvents(draggable);
        ClearReferencesToSocket(draggable);
        draggable.DestroyMe(destroyForever, scaleDown: true, deactivate: true);
    }

    protected override void Start()
    {
        draggables ??= []; // a save may hold null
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
        DestroyListedThings(); // the room may have been saved while they vanished
    }

    protected override void WhenDestroyed()
    {
        socket?.shouldReceiveSocketHandler -= HoldsNobody;
        socket?.onReceivingHandlerBase -= Socket_ReceivingHandler;
        socket?.onReceivedHandlerBase -= Socket_ReceivedHandler;
        socket?.onRemovedHandlerBase -= Socket_RemovedHandler;
        StopRoutine(_destroying);
    }

    /// <summary>Called when the socket has taken an item, which has yet to move there. Only subclasses do anything then.</summary>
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
        ThingsToDestroy = [.. ThingsToDestroy.Union(received)];
        DestroyListedThings();
    }

    protected virtual void DispatchDestroyEvents(Draggable draggable)
    {
        OnItemBeforeDestroyed?.Invoke(draggable);
        ItemBeforeDestroyed?.Invoke(draggable.Transform);
    }

    protected virtual IEnumerator IE_DestroyChildren()
    {
        while (ThingsToDestroy.Length > 0)
        {
            yield return Wait.Seconds(childrenDestroyInterval);

            // The thing must be off the list before DestroyItem takes it out of the socket. Otherwise Socket_RemovedHandler would think
            // that a finger has pulled it out, and would spare all that it carries.
            Draggable next = ThingsToDestroy[0];
            ThingsToDestroy = ThingsToDestroy[1..];
            DestroyItem(next);
        }
    }

    /// <summary>
    /// Returns whether a thing doesn't exist for the child yet, because another thing has still to be made into it. The slices of a pizza,
    /// for example, are hidden in its dough. They vanish and come back with the dough, and would be gone for good if they were destroyed.
    /// </summary>
    private static bool IsYetToBeMade(Draggable thing)
    {
        bool isHiddenInAnother = !thing.GameObject.IsActiveSelf && thing.Transform.Parent is { GameObject.IsActiveInHierarchy: false };
        return isHiddenInAnother && thing.destroyForever;
    }

    private static bool HoldsNobody(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData) =>
        !item.HoldsSomebody();

    // An item that is pulled out in time is not destroyed, nor is anything that it carries.
    private void Socket_RemovedHandler(SocketBase from, SocketHandlerBase item)
    {
        if (!ThingsToDestroy.Contains(item.GetComponent<Draggable>())) return;
        ThingsToDestroy = [.. ThingsToDestroy.Except(item.GetComponentsBelow<Draggable>(includeInactive: true))];
        if (ThingsToDestroy.Length == 0) StopRoutine(_destroying);
    }

    /// <summary>Begins to destroy the things on the list one after the other, unless this goes on already.</summary>
    private void DestroyListedThings()
    {
        if (ThingsToDestroy.Length == 0 || _destroying is { IsRunning: true }) return;

        // The manager runs the routine, and not this component. When a fire is put out, this object is hidden, and its own routines stop.
        _destroying = ManagerRunner.FindManagerRunner()?.StartRoutine(IE_DestroyChildren());
    }

    // The thing may come back in another room. The save of that room must not refer to a socket of this one.
    private void ClearReferencesToSocket(Draggable draggable)
    {
        if (socket == null) return;
        foreach (ActionBase action in draggable.GetComponentsBelow<ActionBase>(includeInactive: true))
        {
            if (action.target != socket.Transform) continue;
            action.target = null;
            (action as ActionConditions)?.result = null;
        }
    }
}
