namespace Framework.Core.Sockets;

// Letting an item go. With "drop" it falls down in front; without, it stays where it is for the caller to deal with.
public partial class Socket
{
    public virtual bool CanRemove(SocketHandlerBase handler) =>
        IsEnabled && !shouldRemoveSocketHandler.AnyFalse(handler) && handler.ShouldBeRemovedFromSocket(this);

    public virtual bool TryToRemove(GameObject gameObject, bool drop, bool supressWarnings = false)
    {
        if (gameObject.GetComponent(out SocketHandlerBase? handler)) return TryToRemove(handler, drop, supressWarnings);
        Warn($"TryToRemove() <b>{gameObject.Name}</b> missing {nameof(DraggableSocketHandler)}");
        return false;
    }

    public virtual bool TryToRemove(Draggable draggable, bool drop, bool supressWarnings = false) =>
        TryToRemove(draggable.GameObject, drop, supressWarnings);

    public virtual bool TryToRemove(SocketHandlerBase? handler, bool drop, bool supressWarnings = false)
    {
        if (!IsEnabled || !HasElement(handler))
        {
            if (!supressWarnings)
                Debug.LogWarning($"The item you are trying to remove {handler?.Name} is not in the socket list!");
            return false;
        }
        if (handler == null) return elements.Remove(handler!); // destroyed while the socket was off: nobody to ask or tell
        if (!CanRemove(handler)) return false;
        handler.RemovingFromSocket(this);
        RemoveInternal(handler, drop);
        return true;
    }

    /// <summary>Takes out one item, trying each in the given order until one may go.</summary>
    /// <param name="skipChecks">The first one goes, and nobody is asked.</param>
    public virtual SocketHandlerBase? TryToRemove(
        RemoveItemOptions options, bool drop, bool supressErrors = false, bool skipChecks = false)
    {
        List<SocketHandlerBase> candidates = [.. Held];
        while (candidates.Count > 0)
        {
            SocketHandlerBase picked = candidates[PickIndex(options, candidates.Count)];
            if (skipChecks) return RemoveInternal(picked, drop);
            if (TryToRemove(picked, drop, supressErrors)) return picked;
            candidates.Remove(picked);
        }
        return null;
    }

    /// <returns>Whether it is empty now: items that may not go stay.</returns>
    public virtual bool TryToRemoveAll(bool drop, bool supressErrors = false)
    {
        for (int i = Count - 1; i >= 0; i--)
        {
            if (i < Count) TryToRemove(elements[i], drop, supressErrors); // one item may have taken others with it
        }
        return Count == 0;
    }

    /// <summary>Strikes the item off the list and does nothing else: nobody is told, not even the item.</summary>
    public virtual void ForceRemoveFromElements(SocketHandlerBase handler) => elements.Remove(handler);

    /// <summary>The removal itself, with all its events and none of its questions.</summary>
    public SocketHandlerBase? RemoveInternal(SocketHandlerBase? handler, bool nullParentAndDrop)
    {
        if (handler == null || !IsEnabled) return null;
        if (nullParentAndDrop) handler.GameObject.IsActiveSelf = true; // hidden here, it would hang in the air unseen
        TellOthers(handler, static (other, item) => other.SocketRemovingAction(item));
        elements.Remove(handler);
        ReturnToPhysics(handler);
        handler.RemovedFromSocket(this, nullParentAndDrop);
        TellOthers(handler, static (other, item) => other.SocketRemovedAction(item));
        if (nullParentAndDrop) handler.DropInFront(zone);
        DispatchRemovedEvent(handler);
        return handler;
    }

    /// <summary>Announces that an item has left; without one, the item that it took last, if any.</summary>
    public void DispatchRemovedEvent(SocketHandlerBase? handler)
    {
        if (!IsEnabled) return;
        handler = handler.OrNone() ?? _currentReceivingHandlerBase;
        if (handler != null)
        {
            if (disableElements) ToggleElement(handler, true);
            OnRemovedHandlerBase(handler);
            SendReceiveRemoveTarget?.Invoke(handler.Transform);
        }
        handlerRemoved?.Invoke();
    }

    private int PickIndex(RemoveItemOptions options, int count) => options switch
    {
        RemoveItemOptions.First => 0,
        RemoveItemOptions.Last => count - 1,
        RemoveItemOptions.Random => Chance.Range(0, count),
        _ => throw new InvalidOperationException($"{GetType().Name}Invalid receive option: {options}"),
    };
}
