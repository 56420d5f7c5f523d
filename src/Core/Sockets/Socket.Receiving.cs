using Framework.Extensions;

namespace Framework.Core.Sockets;

// Taking items in. If a finger brings the item, "over" says what the item touches, and "drag" where the finger is. If code puts the item
// into the socket, both are null.
public partial class Socket
{
    private bool _isClosing; // the socket is being switched off, and the items that still glide into it arrive at once

    /// <summary>Returns whether the socket would take an item.</summary>
    /// <param name="over">What the item touches. If null, it doesn't matter where the item is.</param>
    public virtual bool CanReceive(SocketHandlerBase? handler, ZoneEventData? over = null, DraggableEventData? drag = null) =>
        FindRefusal(handler, over, drag) is null;

    /// <summary>Takes an item, if the socket would have it.</summary>
    /// <param name="over">What the item touches. If null, it doesn't matter where the item is.</param>
    /// <param name="setting">How to take the item. If null, the socket takes it like any other.</param>
    /// <returns>Whether the socket has taken the item.</returns>
    public virtual bool TryToReceive(SocketHandlerBase? handler, ZoneEventData? over = null,
        DraggableEventData? drag = null, ReceivingSetting? setting = null)
    {
        if (!IsActiveAndEnabled) return false;
        OnBeforeRecevingTry(handler!); // without an item, the listeners are told of null
        handler.OrNone()?.OnBeforeRecevingTry(this);

        bool canReceive = CanReceive(handler, over, drag);
        bool onlyHovers = canReceive && handler!.OnlyHoverAndDontReceive(this); // as a hair dryer, which blows over a head
        if (onlyHovers) return false; // the listeners aren't told of the end of such a try
        if (canReceive) Receive(handler!, over, setting ?? new ReceivingSetting());

        OnfterRecevingTry(handler!);
        handler.OrNone()?.OnAfterRecevingTry(this);
        return canReceive;
    }

    /// <inheritdoc cref="TryToReceive(SocketHandlerBase?, ZoneEventData?, DraggableEventData?, ReceivingSetting?)"/>
    public virtual bool TryToReceive(GameObject gameObject, ZoneEventData? over,
        DraggableEventData? drag, ReceivingSetting? setting)
    {
        if (gameObject.GetComponent(out SocketHandlerBase? handler))
            return TryToReceive(handler, over, drag, setting);
        Warn($" TryToReceive() <b>{gameObject.Name}</b> missing SocketHandlerBase!");
        return false;
    }

    public virtual bool TryToReceive(GameObject gameObject) => TryToReceive(gameObject, null, null, null);

    public virtual bool TryToReceive(Transform transform) => TryToReceive(transform.GameObject);

    /// <summary>Tells all listeners that an item has come to rest in the socket.</summary>
    /// <param name="handler">The item. If null, the listeners are told of the item that the socket took last.</param>
    public void DispatchReceivedEvent(SocketHandlerBase? handler)
    {
        handler = handler.OrNone() ?? _currentReceivingHandlerBase;
        if (!(IsActiveAndEnabled || _isClosing) || handler == null) return;
        if (disableElements) ToggleElement(handler, false);
        OnReceivedHandlerBase(handler);
        handlerReceived?.Invoke();
        SendReceiveRemoveTarget?.Invoke(handler.Transform);
    }

    /// <summary>Makes all items that still glide into the socket arrive at once.</summary>
    public void FinishSnaps()
    {
        using var items = new PooledList<SocketHandlerBase>(); // a copy, as an arrival may change what is in the socket
        items.List.AddRange(elements);
        foreach (SocketHandlerBase item in items.List) (item.OrNone() as DraggableSocketHandler)?.FinishSnap();
    }

    // A lid may shut while items still glide into the socket. They arrive first, or the listeners would never be told of their arrival.
    protected override void WhenDisabled()
    {
        _isClosing = true;
        FinishSnaps();
        _isClosing = false;
        base.WhenDisabled();
    }

    /// <summary>Writes to a developer's log why the socket has not taken an item that was let go over it.</summary>
    internal void LogRefusal(ZoneEventData over, DraggableEventData drag)
    {
        if (!Debug.isDebugBuild) return;
        if (drag.draggable.OrNone()?.GetComponent<SocketHandlerBase>() is not { } handler) return;
        if (FindRefusal(handler, over, drag) is { } why and not Refusal.HeldElsewhere)
            Debug.LogFramework($"Socket {Name} refused {handler.Name}: {why}.");
    }

    /// <summary>Finds out why the socket would refuse an item.</summary>
    /// <returns>The first reason, or null if the socket would take the item.</returns>
    private Refusal? FindRefusal(SocketHandlerBase? handler, ZoneEventData? over, DraggableEventData? drag)
    {
        if (!IsActiveAndEnabled || handler == null || !handler.IsEnabled) return Refusal.SwitchedOff;
        if (handler.InSocket) return Refusal.HeldElsewhere;
        if (Transform.IsChildOf(handler.Transform)) return Refusal.LiesWrong; // the socket belongs to the item: no bag goes into itself
        if (maxAcceptedItems == 0 || (IsFull && !CanMakeRoomFor(handler))) return Refusal.Full;
        if (colliders.Length > 0 && over is not null && FindTouchedCollider(over.OverlapingColliders) == null)
            return Refusal.LiesWrong;
        if (shouldReceiveSocketHandler.AnyFalse(handler, over, drag)) return Refusal.Vetoed;
        return handler.FindRefusalBy(this, over, drag);
    }

    /// <summary>Returns whether the full socket would drop its oldest item for a new one.</summary>
    private bool CanMakeRoomFor(SocketHandlerBase item)
    {
        if (!discardOldestItem) return false;
        if (disableElements) return false; // a machine works on the items, and no finger can touch them
        if (IsPerson(elements[0]) && !IsPerson(item)) return false; // a thing doesn't push anybody off their seat
        return !(HasTag(SocketTagValues.CHARACTER_HAT) && HasMouth(item)); // an animal on a head doesn't push the hat off
    }

    private void Receive(SocketHandlerBase handler, ZoneEventData? over, ReceivingSetting setting)
    {
        TakeBuiltInItems(); // before the new item comes, or that would be taken for one of them

        // The oldest item may refuse to leave. The socket then holds one more than it should.
        if (IsFull && discardOldestItem && !setting.ignoreMaxLimit) TryToRemove(elements[0], drop: true);
        _currentReceivingHandlerBase = handler;
        if (setting.sendElementEvent) TellOthers(handler, static (other, item) => other.SocketReceivingAction(item));

        ReceiveData data = CopyReceiveData(setting);
        AnnounceReceiving(handler, over, data);
        if (setting.addToElementList) elements.Add(handler); // before the item can arrive
        handler.ReceivedBySocket(this, over, data); // moves the item to its place; if it doesn't glide, it arrives within this call
        if (setting.sendElementEvent) TellOthers(handler, static (other, item) => other.SocketReceivedAction(item));

        DrawItemsInOrder();
    }

    private void DrawItemsInOrder()
    {
        // On a tray, for example, items stand behind each other.
        bool hasDepth = receiveData.snapAxisY == ReceiveData.SnapAxisMode.BaseInsideCollider;
        if (hasDepth) UpdateSortingByYPosition();
        else UpdateSorting(elements);
    }

    /// <summary>Tells the item, and then the listeners, that the socket takes the item. It isn't among the elements yet.</summary>
    private void AnnounceReceiving(SocketHandlerBase handler, ZoneEventData? over, ReceiveData data)
    {
        handler.ReceivingBySocket(this, over, data);
        OnReceivingHandlerBase(handler, data);
        handlerReceiving?.Invoke();
        SendReceiveRemoveTarget?.Invoke(handler.Transform);
    }

    private ReceiveData CopyReceiveData(ReceivingSetting setting)
    {
        ReceiveData data = receiveData.Duplicate();
        if (setting.overrideTweenDuration > 0) data.snapDuration = setting.overrideTweenDuration;
        else if (setting.disableTweens) data.snapDuration = 0;
        return data;
    }

    private static bool IsPerson(SocketHandlerBase? item) => item.OrNone()?.GetComponent<CharacterController>() is not null;

    private static bool HasMouth(SocketHandlerBase item) =>
        item.GetComponentsBelow<Socket>().Exists(static socket => socket.HasTag(SocketTagValues.CHARACTER_MOUTH));

    /// <summary>Tells all other items in the socket about one item.</summary>
    /// <param name="tell">Is given one of the others and the item.</param>
    private void TellOthers(SocketHandlerBase item, Action<SocketHandlerBase, SocketHandlerBase> tell)
    {
        foreach (SocketHandlerBase other in HeldItems)
        {
            if (other != item) tell(other, item);
        }
    }
}
