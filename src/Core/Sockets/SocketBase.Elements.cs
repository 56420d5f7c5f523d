namespace Framework.Core.Sockets;

// The items that it holds: counting them, their physics, showing them, and which is drawn in front.
public abstract partial class SocketBase
{
    /// <summary>Oldest first. One that was destroyed while the socket was off stays here, as none, until the next load.</summary>
    public IReadOnlyList<SocketHandlerBase> Elements => elements;

    public int Count => elements.Count;

    public bool IsFull => maxAcceptedItems >= 1 && Count >= maxAcceptedItems;

    /// <summary>The items that exist, oldest first; whoever is told about one may take others out meanwhile.</summary>
    protected IEnumerable<SocketHandlerBase> Held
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

    public bool HasElement(SocketHandlerBase? handler) => handler is not null && elements.Contains(handler);

    /// <summary>Lets fingers find the items again.</summary>
    public void EnableAllElements() => SimulateElements(true);

    /// <summary>Takes the items out of the physics, and those to come, so that no finger finds them.</summary>
    public void DisableAllElements() => SimulateElements(false);

    public void ToggleElements() => SimulateElements(disableElements);

    public void ToggleElement(SocketHandlerBase handler, bool enable) =>
        handler.GetComponent<Rigidbody2D>()?.IsSimulated = enable;

    public void ActivateAllElements() => ActivateAllElements([]);

    public void ActivateAllElements(SocketHandlerBase[]? ignore) => SetElementsActive(true, ignore ?? []);

    public void DeactivateAllElements() => DeactivateAllElements([]);

    public void DeactivateAllElements(SocketHandlerBase[]? ignore) => SetElementsActive(false, ignore ?? []);

    public void ShowSprites()
    {
        this.SetSpritesActive(true);
        showContent?.Invoke();
    }

    public void HideSprites()
    {
        this.SetSpritesActive(false);
        hideContent?.Invoke();
    }

    /// <summary>Draws each item in front of those before it in the list.</summary>
    public virtual void UpdateSorting(IReadOnlyList<SocketHandlerBase> handlers)
    {
        for (int i = 0; i < handlers.Count; i++) handlers[i].OrNone()?.GetComponent<SortingGroup>()?.SortingOrder = i;
    }

    /// <summary>Draws lower items in front of higher ones.</summary>
    public virtual void UpdateSortingByYPosition()
    {
        IEnumerable<Draggable> items = Held.Select(held => held.GetComponent<Draggable>()).OfType<Draggable>();
        foreach ((int order, Draggable item) in items.OrderByDescending(item => item.GetLowestPoint).Index())
        {
            if (item.sortingGroup != null) item.sortingGroup.SortingOrder = order;
        }
    }

    protected override void WhenEnabled()
    {
        foreach (Rigidbody2D body in nonsimulatedElements) body.OrNone()?.IsSimulated = true;
        nonsimulatedElements.Clear();
        OnEnabled?.Invoke(this);
    }

    protected override void WhenDisabled()
    {
        for (int i = 0; i < elements.Count; i++) // no iterator: a pet that dozes off shuts its mouth's sockets by itself
        {
            if (elements[i].OrNone()?.GetComponent<Rigidbody2D>() is not { IsSimulated: true } body) continue;
            nonsimulatedElements.Add(body);
            body.IsSimulated = false;
        }
        OnDisabled?.Invoke(this);
    }

    /// <summary>The socket is hidden, and what leaves it is not.</summary>
    protected void ReturnToPhysics(SocketHandlerBase leaving)
    {
        if (leaving.GetComponent<Rigidbody2D>() is { } body && nonsimulatedElements.Remove(body)) body.IsSimulated = true;
    }

    private void SimulateElements(bool simulate)
    {
        disableElements = !simulate;
        foreach (SocketHandlerBase held in Held) ToggleElement(held, simulate);
    }

    private void SetElementsActive(bool isActive, SocketHandlerBase[] ignore)
    {
        foreach (SocketHandlerBase held in Held.Except(ignore)) held.GameObject.IsActiveSelf = isActive;
    }
}
