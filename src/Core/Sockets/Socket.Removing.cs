namespace Framework.Core.Sockets;

// Taking items out of the socket. The methods differ in who has a say:
//
//   TryToRemove, TryToRemoveAll   The item and all listeners are asked first, and any of them may refuse.
//   RemoveInternal                Nobody is asked, but all are told.
//   ForceRemove                   Like RemoveInternal, but it also works while the socket is switched off.
//   ForceRemoveFromElements       Nobody is asked or told. The item is only taken off the list.
//
// If "drop" is true, the item falls down in front of the socket. If not, it stays where it is, and the caller moves it.
public partial class Socket
{
    /// <summary>Returns whether the item and all listeners would let the item leave.</summary>
    public virtual bool CanRemove(SocketHandlerBase handler) =>
        IsEnabled && !shouldRemoveSocketHandler.AnyFalse(handler) && handler.ShouldBeRemovedFromSocket(this);

    /// <summary>Takes out an item, if it may leave.</summary>
    /// <returns>Whether the item has left.</returns>
    public virtual bool TryToRemove(SocketHandlerBase? handler, bool drop, bool supressWarnings = false)
    {
        if (!IsEnabled || !HasElement(handler))
        {
            if (!supressWarnings)
                Debug.LogWarning($"The item you are trying to remove {handler?.Name} is not in the socket list!");
            return false;
        }

        // A destroyed item counts as null, but may still be on the list. There is nobody to ask or to tell.
        if (handler == null) return elements.Remove(handler!);
        if (!CanRemove(handler)) return false;
        handler.RemovingFromSocket(this);
        RemoveInternal(handler, drop);
        return true;
    }

    /// <inheritdoc cref="TryToRemove(SocketHandlerBase?, bool, bool)"/>
    public virtual bool TryToRemove(Draggable draggable, bool drop, bool supressWarnings = false) =>
        TryToRemove(draggable.GameObject, drop, supressWarnings);

    /// <inheritdoc cref="TryToRemove(SocketHandlerBase?, bool, bool)"/>
    public virtual bool TryToRemove(GameObject gameObject, bool drop, bool supressWarnings = false)
    {
        if (gameObject.GetComponent(out SocketHandlerBase? handler)) return TryToRemove(handler, drop, supressWarnings);
        Warn($"TryToRemove() <b>{gameObject.Name}</b> missing {nameof(DraggableSocketHandler)}");
        return false;
    }

    /// <summary>Takes out one item. If the first choice may not leave, the next one is tried, and so on.</summary>
    /// <param name="options">How each choice is made.</param>
    /// <param name="skipChecks">Whether the first choice leaves without being asked.</param>
    /// <returns>The item that has left, or null if none has.</returns>
    public virtual SocketHandlerBase? TryToRemove(
        RemoveItemOptions options, bool drop, bool supressWarnings = false, bool skipChecks = false)
    {
        List<SocketHandlerBase> candidates = [.. HeldItems];
        if (skipChecks) return candidates.Count == 0 ? null : RemoveInternal(Choose(candidates, options), drop);
        while (candidates.Count > 0)
        {
            SocketHandlerBase choice = Choose(candidates, options);
            if (TryToRemove(choice, drop, supressWarnings)) return choice;
            candidates.Remove(choice);
        }
        return null;
    }

    /// <summary>Takes out all items that may leave, the newest first.</summary>
    /// <returns>Whether the socket is empty now.</returns>
    public virtual bool TryToRemoveAll(bool drop, bool supressWarnings = false)
    {
        for (int i = Count - 1; i >= 0; i--)
        {
            if (i < Count) TryToRemove(elements[i], drop, supressWarnings); // an item that leaves may take others with it
        }
        return Count == 0;
    }

    /// <summary>Takes out an item without asking whether it may leave, and tells the item, the other items and all listeners.</summary>
    /// <returns>The item, or null if it doesn't exist or the socket is switched off.</returns>
    public SocketHandlerBase? RemoveInternal(SocketHandlerBase? handler, bool drop)
    {
        if (handler == null || !IsEnabled) return null;
        if (drop) handler.GameObject.IsActiveSelf = true; // a socket may hide its items, and a hidden one wouldn't fall

        TellOthers(handler, static (other, item) => other.SocketRemovingAction(item));
        elements.Remove(handler);
        RestorePhysics(handler);
        handler.RemovedFromSocket(this, setNullParent: drop); // an item that doesn't drop stays a child of the socket
        TellOthers(handler, static (other, item) => other.SocketRemovedAction(item));

        if (drop) handler.DropInFront(zone);
        DispatchRemovedEvent(handler);
        return handler;
    }

    /// <summary>Takes out an item in any case, even while the socket is switched off.</summary>
    internal void ForceRemove(SocketHandlerBase handler, bool drop)
    {
        bool wasEnabled = IsEnabled;
        IsEnabled = true; // a socket that is switched off removes nothing, and tells nobody; this also raises OnEnabled
        RemoveInternal(handler, drop);
        IsEnabled = wasEnabled;
    }

    /// <summary>Takes an item off the list and does nothing else. Nobody is told, not even the item.</summary>
    public virtual void ForceRemoveFromElements(SocketHandlerBase handler) => elements.Remove(handler);

    /// <summary>Tells all listeners that an item has left the socket.</summary>
    /// <param name="handler">The item. If null, the listeners are told of the item that the socket took last, if there was one.</param>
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

    private SocketHandlerBase Choose(List<SocketHandlerBase> candidates, RemoveItemOptions options) => options switch
    {
        RemoveItemOptions.First => candidates[0],
        RemoveItemOptions.Last => candidates[^1],
        RemoveItemOptions.Random => candidates[Chance.Range(0, candidates.Count)],
        _ => throw new InvalidOperationException($"{GetType().Name}Invalid receive option: {options}"),
    };
}
