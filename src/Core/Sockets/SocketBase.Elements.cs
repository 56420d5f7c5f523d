namespace Framework.Core.Sockets;

// The items in the socket, and which of them is drawn in front. There are three ways to keep the items from the child:
// - DisableAllElements: they are seen, but no finger can touch them.
// - DeactivateAllElements: their objects are off, so that they are neither seen nor do anything.
// - HideSprites: only their pictures, and that of the socket, are off.
public abstract partial class SocketBase
{
    /// <summary>The items in the socket, oldest first. One may have been destroyed, so check each for null.</summary>
    public IReadOnlyList<SocketHandlerBase> Elements => elements;

    public int Count => elements.Count;

    public bool IsFull => maxAcceptedItems >= 1 && Count >= maxAcceptedItems;

    /// <summary>The items in the socket that still exist, oldest first. Items may leave the socket during a loop over them.</summary>
    protected IEnumerable<SocketHandlerBase> HeldItems
    {
        get
        {
            for (int i = 0; i < elements.Count; i++)
            {
                if (elements[i] != null) yield return elements[i];
            }
        }
    }

    public SocketHandlerBase? ElementAt(int index)
    {
        if (index >= 0 && index < Count) return elements[index];
        Debug.LogWarning($"{GetType().Name} No element found @ {index} in socket {Name}", this);
        return null;
    }

    /// <summary>Returns whether an item is in the socket.</summary>
    public bool HasElement(SocketHandlerBase? handler) => handler is not null && elements.Contains(handler);

    /// <summary>Lets fingers touch the items in the socket again.</summary>
    public void EnableAllElements() => SetTouchable(true);

    /// <summary>Takes all items out of the physics, now and when they come in, so that no finger can touch them.</summary>
    public void DisableAllElements() => SetTouchable(false);

    /// <summary>Lets fingers touch the items in the socket if they can't now, and the other way round.</summary>
    public void ToggleElements()
    {
        bool wereTouchable = !disableElements;
        SetTouchable(!wereTouchable);
    }

    /// <summary>Sets whether fingers can touch an item.</summary>
    public void ToggleElement(SocketHandlerBase handler, bool enable) =>
        handler.GetComponent<Rigidbody2D>()?.IsSimulated = enable;

    /// <summary>Shows all items in the socket, by switching their objects on.</summary>
    public void ActivateAllElements() => ActivateAllElements([]);

    public void ActivateAllElements(SocketHandlerBase[]? ignore) => SetElementsActive(true, ignore ?? []);

    /// <summary>Hides all items in the socket, by switching their objects off.</summary>
    public void DeactivateAllElements() => DeactivateAllElements([]);

    public void DeactivateAllElements(SocketHandlerBase[]? ignore) => SetElementsActive(false, ignore ?? []);

    /// <summary>Shows the pictures of the socket and its items again after <see cref="HideSprites"/>.</summary>
    public void ShowSprites()
    {
        this.SetSpritesActive(true);
        showContent?.Invoke();
    }

    /// <summary>Hides the pictures of the socket and its items, but changes nothing else about them.</summary>
    public void HideSprites()
    {
        this.SetSpritesActive(false);
        hideContent?.Invoke();
    }

    /// <summary>Draws each of some items in front of all that come before it in the list.</summary>
    public virtual void UpdateSorting(IReadOnlyList<SocketHandlerBase> handlers)
    {
        for (int i = 0; i < handlers.Count; i++) handlers[i].OrNone()?.GetComponent<SortingGroup>()?.SortingOrder = i;
    }

    /// <summary>Draws lower items in front of higher ones.</summary>
    public virtual void UpdateSortingByYPosition()
    {
        IEnumerable<Draggable> items = HeldItems.Select(held => held.GetComponent<Draggable>()).OfType<Draggable>();
        foreach ((int order, Draggable item) in items.OrderByDescending(item => item.FootY).Index())
        {
            if (item.sortingGroup != null) item.sortingGroup.SortingOrder = order;
        }
    }

    // While the socket is switched off, so are the bodies of its items. Bodies that were off before, such as those of a socket with
    // "disableElements", aren't noted, and so stay off when the socket is switched on again.
    protected override void WhenEnabled()
    {
        foreach (Rigidbody2D body in nonsimulatedElements) body.OrNone()?.IsSimulated = true;
        nonsimulatedElements.Clear();
        OnEnabled?.Invoke(this);
    }

    protected override void WhenDisabled()
    {
        // This is no loop over HeldItems, as that would allocate an iterator. While nobody plays, no memory may be allocated, but pets
        // still doze off and disable their sockets.
        for (int i = 0; i < elements.Count; i++)
        {
            if (elements[i].OrNone()?.GetComponent<Rigidbody2D>() is not { IsSimulated: true } body) continue;
            nonsimulatedElements.Add(body);
            body.IsSimulated = false;
        }
        OnDisabled?.Invoke(this);
    }

    /// <summary>Puts an item that leaves the socket back into the physics, if the socket had taken it out.</summary>
    protected void RestorePhysics(SocketHandlerBase leaving)
    {
        if (leaving.GetComponent<Rigidbody2D>() is { } body && nonsimulatedElements.Remove(body)) body.IsSimulated = true;
    }

    private void SetTouchable(bool areTouchable)
    {
        disableElements = !areTouchable;
        foreach (SocketHandlerBase item in HeldItems) ToggleElement(item, areTouchable);
    }

    private void SetElementsActive(bool areActive, SocketHandlerBase[] ignore)
    {
        foreach (SocketHandlerBase item in HeldItems.Except(ignore)) item.GameObject.IsActiveSelf = areActive;
    }
}
