using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A bin or a fire: what its socket receives is destroyed, with all that it carries, at once or one by one.</summary>
[Saved]
public class SocketDestroyOnReceive : Behaviour, ITakesAway
{
    public Socket? socket; // if none, the first on or below its object
    public bool destroyForever; // otherwise an item grows back where it came from
    public bool destroyInactiveChilds; // only the save format asks for it: inactive ones always go, too
    public bool destroyInstant = true;
    public float childrenDestroyInterval = 0.5f; // seconds before each
    public FrameworkEventTransform ItemBeforeDestroyed = new();
    [Saved] private Draggable[] draggables = []; // waiting for their turn

    private Routine? _destroying;

    public event Action<Draggable>? OnItemBeforeDestroyed;

    public void DestroyItem(Draggable draggable)
    {
        if (draggable == null || (draggable.DestroyOnlyIfActive && !draggable.GameObject.IsActiveInHierarchy)) return;
        if (draggable.GetComponent(out SocketHandlerBase? handler))
            socket.OrNone()?.TryToRemove(handler, drop: false, supressWarnings: true);
        if (draggable.HasParent()) draggable.SetParent(draggable.Transform.Root);
        DispatchDestroyEvents(draggable);
        ForgetSocket(draggable);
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
        WorkOffPending();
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
            received.ForEach(DestroyItem);
            return;
        }
        draggables = [.. (draggables ?? []).Union(received)];
        WorkOffPending();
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
            // Off the saved list, or it would be destroyed again after a load, when it has long grown back.
            Draggable next = draggables[0];
            draggables = draggables[1..];
            DestroyItem(next);
        }
    }

    /// <summary>Whether it is only what will become of another thing, as dough has its slices: they go and come back with that.</summary>
    private static bool IsYetToBeMade(Draggable part) =>
        part.destroyForever && !part.GameObject.IsActiveSelf && part.Transform.Parent is { GameObject.IsActiveInHierarchy: false };

    private static bool HoldsNobody(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData) =>
        !item.HoldsSomebody();

    // Pulled out before its turn, it is spared, with all that it carries.
    private void Socket_RemovedHandler(SocketBase from, SocketHandlerBase item)
    {
        if (draggables is null || !draggables.Contains(item.GetComponent<Draggable>())) return;
        draggables = [.. draggables.Except(item.GetComponentsBelow<Draggable>(includeInactive: true))];
        if (draggables.Length == 0) StopRoutine(_destroying);
    }

    // At the manager, for the fire may be put out meanwhile, and is then hidden with all that is in it.
    private void WorkOffPending()
    {
        if (draggables is { Length: > 0 } && _destroying is not { IsRunning: true })
            _destroying = ManagerRunner.FindManagerRunner()?.StartRoutine(IE_DestroyChildren());
    }

    // The item may be sent to another room's file, and would take along whatever it points at.
    private void ForgetSocket(Draggable draggable)
    {
        foreach (ActionBase action in draggable.GetComponentsBelow<ActionBase>(includeInactive: true))
        {
            if (socket == null || action.target != socket.Transform) continue;
            action.target = null;
            (action as ActionConditions)?.result = null;
        }
    }
}
