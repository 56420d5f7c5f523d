namespace Framework.Core.Sockets;

// Letting an item go. If "drop" is true, the item falls down in front of the socket. If not, it stays where it is, and the caller moves it.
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
        if (handler == null) return elements.Remove(handler!); // the item was destroyed, so there is nobody to ask or to tell
        if (!CanRemove(handler)) return false;
        handler.RemovingFromSocket(this);
        RemoveInternal(handler, drop);
        return true;
    }

    /// <summary>Takes out one item, trying one after the other until one may leave.</summary>
    /// <param name="options">Which item to try first. The others follow in the same order.</param>
    /// <param name="skipChecks">Whether the first item leaves without anybody being asked.</param>
    /// <returns>The item that has left, or null if none has.</returns>
    public virtual SocketHandlerBase? TryToRemove(
        RemoveItemOptions options, bool drop, bool supressErrors = false, bool skipChecks = false)
    {
        List<SocketHandlerBase> candidates = [.. HeldItems];
        while (candidates.Count > 0)
        {
            SocketHandlerBase picked = candidates[PickIndex(options, candidates.Count)];
            if (skipChecks) return RemoveInternal(picked, drop);
            if (TryToRemove(picked, drop, supressErrors)) return picked;
            candidates.Remove(picked);
        }
        return null;
    }

    /// <summary>Takes out all items that may leave, the newest first.</summary>
    /// <returns>Whether the socket is empty now.</returns>
    public virtual bool TryToRemoveAll(bool drop, bool supressErrors = false)
    {
        for (int i = Count - 1; i >= 0; i--)
        {
            if (i < Count) TryToRemove(elements[i], drop, supressErrors); // an item that leaves may take others with it
        }
        return Count == 0;
    }

    /// <summary>Takes an item off the list and does nothing else. Nobody is told, not even the item.</summary>
    public virtual void ForceRemoveFromElements(SocketHandlerBase handler) => elements.Remove(handler);

    /// <summary>Takes an item out without asking whether it may leave, and tells everybody.</summary>
    /// <param name="nullParentAndDrop">Whether the item falls down in front of the socket.</param>
    /// <returns>The item, or null if it doesn't exist or the socket is switched off.</returns>
    public SocketHandlerBase? RemoveInternal(SocketHandlerBase? handler, bool nullParentAndDrop)
    {
        if (handler == null || !IsEnabled) return null;
        if (nullParentAndDrop) handler.GameObject.IsActiveSelf = true; // a socket may hide its items, and a hidden one wouldn't fall
        TellOthers(handler, static (other, item) => other.SocketRemovingAction(item));
        elements.Remove(handler);
        RestorePhysics(handler);
        handler.RemovedFromSocket(this, nullParentAndDrop);
        TellOthers(handler, static (other, item) => other.SocketRemovedAction(item));
        if (nullParentAndDrop) handler.DropInFront(zone);
        DispatchRemovedEvent(handler);
        return handler;
    }

    /// <summary>Announces that an item has left the socket.</summary>
    /// <param name="handler">If null, the announcement is about the item that the socket took last, if there was one.</param>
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
