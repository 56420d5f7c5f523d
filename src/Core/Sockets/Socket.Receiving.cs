using Framework.Extensions;

namespace Framework.Core.Sockets;

// Taking an item in.
public partial class Socket
{
    private bool _isClosing;

    /// <summary>
    /// When full. What a machine works on, and keeps from all fingers, gives way to nothing else either. Nor does a thing push anybody
    /// off their seat, or a parrot a hat off their head.
    /// </summary>
    private bool MakesRoomFor(SocketHandlerBase item) =>
        discardOldestItem && !disableElements && (IsSomebody(item) || !IsSomebody(elements[0])) &&
        !(HasTag(SocketTagValues.CHARACTER_HAT) && Eats(item));

    /// <summary>Whether it would take the item. Without zone data it does not matter where the item is.</summary>
    public virtual bool CanReceive(SocketHandlerBase? handler, ZoneEventData? zoneEventData = null,
        DraggableEventData? draggableEventData = null, ReceivingSetting? setting = null) =>
        WhyNot(handler, zoneEventData, draggableEventData) is null;

    public virtual bool TryToReceive(SocketHandlerBase? handler, ZoneEventData? zoneEventData = null,
        DraggableEventData? draggableEventData = null, ReceivingSetting? setting = null)
    {
        if (!IsActiveAndEnabled) return false;
        OnBeforeRecevingTry(handler!);
        handler.OrNone()?.OnBeforeRecevingTry(this);

        bool isTaken = CanReceive(handler, zoneEventData, draggableEventData, setting);
        if (isTaken && handler!.OnlyHoverAndDontReceive(this)) return false;
        if (isTaken) Receive(handler!, zoneEventData, setting ?? new ReceivingSetting());

        OnfterRecevingTry(handler!);
        handler.OrNone()?.OnAfterRecevingTry(this);
        return isTaken;
    }

    public virtual bool TryToReceive(GameObject gameObject, ZoneEventData? zoneEventData,
        DraggableEventData? draggableEventData, ReceivingSetting? setting)
    {
        if (gameObject.GetComponent(out SocketHandlerBase? handler))
            return TryToReceive(handler, zoneEventData, draggableEventData, setting);
        Warn($" TryToReceive() <b>{gameObject.Name}</b> missing SocketHandlerBase!");
        return false;
    }

    public virtual bool TryToReceive(GameObject gameObject) => TryToReceive(gameObject, null, null, null);

    public virtual bool TryToReceive(Transform transform) => TryToReceive(transform.GameObject);

    /// <summary>Announces that an item has come to rest in it; without one, the item that it took last.</summary>
    public void DispatchReceivedEvent(SocketHandlerBase? handler)
    {
        handler = handler.OrNone() ?? _currentReceivingHandlerBase;
        if (!(IsActiveAndEnabled || _isClosing) || handler == null) return;
        if (disableElements) ToggleElement(handler, false);
        OnReceivedHandlerBase(handler);
        handlerReceived?.Invoke();
        SendReceiveRemoveTarget?.Invoke(handler.Transform);
    }

    /// <summary>The items that are on their way in arrive at once.</summary>
    public void FinishSnaps()
    {
        using var held = new Scratch<SocketHandlerBase>(); // no iterator: a pet that dozes off shuts its mouth's sockets by itself
        held.List.AddRange(elements);
        foreach (SocketHandlerBase item in held.List) (item.OrNone() as DraggableSocketHandler)?.FinishSnap();
    }

    // Whatever is on its way in as a lid shuts is there first: it would be inside, and nobody would have heard of it.
    protected override void WhenDisabled()
    {
        _isClosing = true;
        FinishSnaps();
        _isClosing = false;
        base.WhenDisabled();
    }

    /// <summary>For a developer, who wonders why it has not taken what was let go over it.</summary>
    internal void LogRefusal(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!Debug.isDebugBuild) return;
        if (draggableEventData.draggable.OrNone()?.GetComponent<SocketHandlerBase>() is not { } handler) return;
        if (WhyNot(handler, zoneEventData, draggableEventData) is { } why and not Refusal.HeldElsewhere)
            Debug.LogFramework($"Socket {Name} refused {handler.Name}: {why}.");
    }

    private Refusal? WhyNot(SocketHandlerBase? handler, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData)
    {
        if (!IsActiveAndEnabled || handler == null || !handler.IsEnabled) return Refusal.SwitchedOff;
        if (handler.InSocket) return Refusal.HeldElsewhere;
        if (Transform.IsChildOf(handler.Transform)) return Refusal.LiesWrong; // no bag goes into itself
        if (maxAcceptedItems == 0 || (IsFull && !MakesRoomFor(handler))) return Refusal.Full;
        if (colliders.Length > 0 && zoneEventData is not null && FirstColliderAmong(zoneEventData.OverlapingColliders) == null)
            return Refusal.LiesWrong;
        return shouldReceiveSocketHandler.AnyFalse(handler, zoneEventData, draggableEventData)
            ? Refusal.Vetoed
            : handler.WhyNotInto(this, zoneEventData, draggableEventData);
    }

    private void Receive(SocketHandlerBase handler, ZoneEventData? zoneEventData, ReceivingSetting setting)
    {
        ListWhatItWasBuiltWith(); // or its first frame would take this item for a part of that
        // If the oldest won't go, it holds one too many.
        if (IsFull && discardOldestItem && !setting.ignoreMaxLimit) TryToRemove(elements[0], drop: true);
        _currentReceivingHandlerBase = handler;
        if (setting.sendElementEvent) TellOthers(handler, static (other, item) => other.SocketReceivingAction(item));

        ReceiveData data = receiveData.Duplicate();
        if (setting.overrideTweenDuration > 0) data.snapDuration = setting.overrideTweenDuration;
        else if (setting.disableTweens) data.snapDuration = 0;

        handler.ReceivingBySocket(this, zoneEventData, data);
        OnReceivingHandlerBase(handler, data);
        handlerReceiving?.Invoke();
        SendReceiveRemoveTarget?.Invoke(handler.Transform);

        if (setting.addToElementList) elements.Add(handler);
        handler.ReceivedBySocket(this, zoneEventData, data);
        if (setting.sendElementEvent) TellOthers(handler, static (other, item) => other.SocketReceivedAction(item));

        if (receiveData.snapAxisY == ReceiveData.SnapAxisMode.BaseInsideCollider) UpdateSortingByYPosition();
        else UpdateSorting(elements);
    }

    private static bool IsSomebody(SocketHandlerBase? item) => item.OrNone()?.GetComponent<CharacterController>() is not null;

    private static bool Eats(SocketHandlerBase item) =>
        item.GetComponentsBelow<Socket>().Exists(static place => place.HasTag(SocketTagValues.CHARACTER_MOUTH));

    private void TellOthers(SocketHandlerBase item, Action<SocketHandlerBase, SocketHandlerBase> tell)
    {
        foreach (SocketHandlerBase other in Held)
        {
            if (other != item) tell(other, item);
        }
    }
}
