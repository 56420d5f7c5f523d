namespace Framework.Core.Sockets;

/// <summary>
/// The settings, the events and the list of items of a <see cref="Socket"/>, which is a place that holds items, such as a chair, a hand or
/// a hook. An item is known to the socket by its <see cref="SocketHandlerBase"/>, which is also called its handler.
/// </summary>
public abstract partial class SocketBase : Behaviour, IHoldGameObject
{
    public const int UNLIMITED = -1; // for maxAcceptedItems

    // Events for content, which are saved with the socket. Components listen to the C# events in SocketBase.Events.cs, which also says in
    // which order the events come.
    public FrameworkEvent draggableEnter = new(); // a finger carries an item over the socket, which would take it
    public FrameworkEvent draggableExit = new(); // the finger has left the socket, or the socket would not take the item any more
    public FrameworkEvent draggableDrag = new(); // the finger moves over the socket
    public FrameworkEvent draggableStay = new(); // each frame in which the item is over the socket
    public FrameworkEvent draggableDrop = new(); // a finger has let an item go over the socket, which has taken it
    public FrameworkEvent handlerReceiving = new(); // the socket has taken an item, which has yet to move there
    public FrameworkEvent handlerReceived = new(); // an item has come to rest in the socket
    public FrameworkEvent handlerRemoved = new(); // an item has left the socket
    public FrameworkEvent showContent = new(); // ShowSprites was called
    public FrameworkEvent hideContent = new(); // HideSprites was called

    // These three tell their listeners which item it is.
    public FrameworkEventTransform SendEnterExitTarget = new(); // a finger carries the item over the socket or away from it
    public FrameworkEventTransform SendReceiveRemoveTarget = new(); // the item comes into the socket or leaves it
    public FrameworkEventTransform SendSnapPreviewTarget = new(); // the item's picture shows where the item would sit in the socket

    // What the socket takes, and where.
    public Zone? zone; // the area in which the socket takes what a finger lets go; without one, only code puts items into the socket
    public Collider2D[] colliders = []; // the parts of the zone that receive items; if there are none, the whole zone does
    [Saved] protected List<SocketHandlerBase> elements = []; // the items in the socket, oldest first
    public int maxAcceptedItems = UNLIMITED;
    public bool discardOldestItem; // a full socket drops its oldest item for a new one, instead of refusing the new one
    public ReceivingRestrictions receivingRestrictions; // a negative value sets none of them
    public bool snapSocketHandlers = true; // only the save format asks for it
    public bool allowSnapPreview = true; // the picture of an item that a finger holds over the socket moves to where the item would sit
    public SocketTag[] tags = []; // an item must have one of these to go into the socket
    public ReceiveData receiveData = new(); // where items sit, and how they get there
    public bool firstStart = true; // the socket has yet to take the items that were built as its children
    public bool disableElements; // no finger can touch the items in the socket, as they are out of the physics
    [Saved] protected List<Rigidbody2D> nonsimulatedElements = []; // bodies that are out of the physics while the socket is switched off

    // Questions to the listeners. The socket takes an item, or lets it go, only if none of them says no.
    public Interogation<SocketHandlerBase, ZoneEventData?, DraggableEventData?> shouldReceiveSocketHandler = new();
    public Interogation<SocketHandlerBase> shouldRemoveSocketHandler = new();

    protected readonly HashSet<Draggable> draggables = []; // items that a finger holds over the socket, and that it would take
    protected SocketHandlerBase? _currentReceivingHandlerBase; // the item that the socket took last, even if it has left since

    /// <summary>The conditions under which a collider of the socket receives an item that a finger lets go.</summary>
    [Flags]
    public enum ReceivingRestrictions
    {
        ItemIsInside = 1, // the whole item lies in the collider
        PivotIsInside = 2,
        DontUseThis = 4, // has no effect; only the save format asks for it
        FitsInside = 8, // the item is neither wider nor taller than the collider, wherever it lies
        FitsInsideOnX = 16, // the item is not wider than the collider
        FitsInsideOnY = 32, // the item is not taller than the collider
    }

    /// <summary>Which item to take out of a socket: the oldest, the newest or any.</summary>
    public enum RemoveItemOptions { First = 0, Last = 1, Random = 2 }

    /// <summary>The collider that receives an item which code puts into the socket, wherever that item is.</summary>
    internal Collider2D? DefaultCollider => colliders.FirstOrDefault() ?? zone.OrNone()?.zoneCollider;

    /// <summary>Returns whether the socket would take an item now.</summary>
    public abstract bool CanHold(GameObject gameObject);

    public abstract bool IsHoldingMe(GameObject gameObject);

    /// <summary>Puts an item into the socket, if the socket would have it.</summary>
    public abstract void HoldMe(GameObject gameObject);

    /// <inheritdoc cref="HoldMe(GameObject)"/>
    /// <param name="setting">How to take the item. If null, the item is in its place at once.</param>
    public abstract void HoldMe(GameObject gameObject, ReceivingSetting? setting);

    /// <summary>Makes the socket take what is let go in another zone.</summary>
    /// <param name="newZone">If null, only code can put items into the socket.</param>
    /// <returns>The new zone.</returns>
    public virtual Zone? SwapZone(Zone? newZone)
    {
        StopListeningToZone();
        zone = newZone;
        ListenToZone();
        return zone;
    }

    /// <summary>Returns whether the socket sets any of the given conditions.</summary>
    internal bool HasAnyRestriction(ReceivingRestrictions anyOf) => receivingRestrictions > 0 && (receivingRestrictions & anyOf) != 0;

    /// <summary>Finds the first of the socket's receiving colliders that an item touches.</summary>
    /// <param name="touched">All colliders that the item touches.</param>
    internal Collider2D? FindTouchedCollider(ReadOnlySpan<Collider2D> touched)
    {
        foreach (Collider2D receiving in colliders)
        {
            if (receiving != null && touched.Contains(receiving)) return receiving;
        }
        return null;
    }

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
}
