namespace Framework.Core.Sockets;

/// <summary>A place that holds items, such as a chair, a hand or a hook: its settings, its events and its zone.</summary>
public abstract partial class SocketBase : Behaviour, IHoldGameObject
{
    public const int UNLIMITED = -1;

    public FrameworkEvent draggableEnter = new();
    public FrameworkEvent draggableExit = new();
    public FrameworkEvent draggableDrag = new();
    public FrameworkEvent draggableStay = new();
    public FrameworkEvent draggableDrop = new(); // an item was let go over it and taken
    public FrameworkEvent handlerReceiving = new();
    public FrameworkEvent handlerReceived = new();
    public FrameworkEvent handlerRemoved = new();
    public FrameworkEvent showContent = new();
    public FrameworkEvent hideContent = new();
    public FrameworkEventTransform SendEnterExitTarget = new();
    public FrameworkEventTransform SendReceiveRemoveTarget = new();
    public FrameworkEventTransform SendSnapPreviewTarget = new();
    public Zone? zone; // without one, only code puts items here
    public Collider2D[] colliders = []; // the parts of the zone that receive; none means all of it
    [Saved] protected List<SocketHandlerBase> elements = [];
    public int maxAcceptedItems = UNLIMITED;
    public bool discardOldestItem; // when full, make room instead of refusing
    public ReceivingRestrictions receivingRestrictions;
    public bool snapSocketHandlers = true; // only the save format asks for it
    public bool allowSnapPreview = true;
    public SocketTag[] tags = [];
    public ReceiveData receiveData = new();
    public bool firstStart = true;
    public bool disableElements; // the held items are out of the physics, so that no finger finds them
    [Saved] protected List<Rigidbody2D> nonsimulatedElements = [];

    public Interogation<SocketHandlerBase, ZoneEventData?, DraggableEventData?> shouldReceiveSocketHandler = new();
    public Interogation<SocketHandlerBase> shouldRemoveSocketHandler = new();

    protected readonly HashSet<Draggable> draggables = []; // those hovering that it would take
    protected SocketHandlerBase? _currentReceivingHandlerBase;

    public delegate void SocketHandlerBaseDelegate(SocketBase socket, SocketHandlerBase socketHandlerBase);

    public delegate void SocketReceivingHandlerBaseDelegate(
        SocketBase socket, SocketHandlerBase socketHandlerBase, ReceiveData receiveData);

    public delegate void SocketHandlerFullEventDelegate(
        SocketBase socket, SocketHandlerBase socketHandlerBase, ZoneEventData zoneData, DraggableEventData dragData);

    public event SocketHandlerBaseDelegate? onBeforeRecevingTry;
    public event SocketHandlerBaseDelegate? onAfterRecevingTry;

    /// <summary>It has taken an item, which is not yet among its elements and has yet to move.</summary>
    public event SocketReceivingHandlerBaseDelegate? onReceivingHandlerBase;

    /// <summary>An item has come to rest in it.</summary>
    public event SocketHandlerBaseDelegate? onReceivedHandlerBase;

    public event SocketHandlerBaseDelegate? onRemovedHandlerBase;

    public event SocketHandlerFullEventDelegate? onEnteringOverSocket;
    public event SocketHandlerFullEventDelegate? onExitingFromSocket;

    public event SocketHandlerFullEventDelegate? onStayingOverSocket;
    public event SocketHandlerFullEventDelegate? onDraggingOverSocket;

    public event Action<SocketBase>? OnEnabled;
    public event Action<SocketBase>? OnDisabled;

    /// <summary>How a dropped item must lie in a receiving collider.</summary>
    [Flags]
    public enum ReceivingRestrictions
    {
        ItemIsInside = 1,
        PivotIsInside = 2,
        DontUseThis = 4,
        FitsInside = 8,
        FitsInsideOnX = 16,
        FitsInsideOnY = 32,
    }

    /// <summary>Which item to take out: the oldest, the newest or any.</summary>
    public enum RemoveItemOptions { First = 0, Last = 1, Random = 2 }

    /// <summary>What receives an item that code puts in, and that so touches none of its colliders.</summary>
    internal Collider2D? DefaultCollider => colliders.FirstOrDefault() ?? zone.OrNone()?.zoneCollider;

    public abstract bool CanHold(GameObject gameObject);

    public abstract bool IsHoldingMe(GameObject gameObject);

    public abstract void HoldMe(GameObject gameObject);

    public abstract void HoldMe(GameObject gameObject, ReceivingSetting? setting);

    /// <summary>Listens to another zone from now on, or to none.</summary>
    public virtual Zone? SwapZone(Zone? newZone)
    {
        StopListeningToZone();
        zone = newZone;
        ListenToZone();
        return zone;
    }

    public virtual void OnDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        RaiseHover(onEnteringOverSocket, zoneEventData, draggableEventData);

    public virtual void OnDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        RaiseHover(onExitingFromSocket, zoneEventData, draggableEventData);

    public virtual void OnDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        RaiseHover(onStayingOverSocket, zoneEventData, draggableEventData);

    public virtual void OnDraggableDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        RaiseHover(onDraggingOverSocket, zoneEventData, draggableEventData);

    public abstract void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    internal bool Asks(ReceivingRestrictions anyOf) => receivingRestrictions > 0 && (receivingRestrictions & anyOf) != 0;

    /// <summary>The first of its own receiving colliders that is one of these.</summary>
    internal Collider2D? FirstColliderAmong(ReadOnlySpan<Collider2D> overlapping)
    {
        foreach (Collider2D own in colliders)
        {
            if (own != null && overlapping.Contains(own)) return own;
        }
        return null;
    }

    protected virtual void OnBeforeRecevingTry(SocketHandlerBase handler) => onBeforeRecevingTry?.Invoke(this, handler);

    protected virtual void OnfterRecevingTry(SocketHandlerBase handler) => onAfterRecevingTry?.Invoke(this, handler);

    protected virtual void OnReceivingHandlerBase(SocketHandlerBase handler, ReceiveData data) =>
        onReceivingHandlerBase?.Invoke(this, handler, data);

    protected virtual void OnReceivedHandlerBase(SocketHandlerBase handler) => onReceivedHandlerBase?.Invoke(this, handler);

    protected virtual void OnRemovedHandlerBase(SocketHandlerBase handler) => onRemovedHandlerBase?.Invoke(this, handler);

    protected void ListenToZone()
    {
        if (zone == null) return;
        zone.Sockets.Add(this);
        zone.onDraggableEnter += OnDraggableEnter;
        zone.onDraggableExit += OnDraggableExit;
        zone.onDraggableStay += OnDraggableStay;
        zone.onDraggableDrag += OnDraggableDrag;
        zone.onDraggableDrop += OnDraggableDrop;
    }

    protected void StopListeningToZone()
    {
        if (zone == null) return;
        zone.Sockets.Remove(this);
        zone.onDraggableEnter -= OnDraggableEnter;
        zone.onDraggableExit -= OnDraggableExit;
        zone.onDraggableStay -= OnDraggableStay;
        zone.onDraggableDrag -= OnDraggableDrag;
        zone.onDraggableDrop -= OnDraggableDrop;
    }

    private void RaiseHover(SocketHandlerFullEventDelegate? hover, ZoneEventData zoneEventData, DraggableEventData dragData) =>
        hover?.Invoke(this, dragData.draggable.GetComponent<SocketHandlerBase>()!, zoneEventData, dragData);
}
