namespace Framework.Core;

/// <summary>An area that notices things carried over it and let go there; its listeners decide what that means.</summary>
[Saved]
public class Zone : Behaviour, IBlocker, IComparable<Zone>
{
    public FrameworkEvent draggableEnter = new();
    public FrameworkEvent draggableExit = new();
    public FrameworkEvent draggableDrag = new();
    public FrameworkEvent draggableStay = new();
    public FrameworkEvent draggableDrop = new();
    public FrameworkEventTransform SendEnterExitTarget = new();
    public bool isBlocker; // whether fingers can't reach what lies wholly behind the zone
    [RequiredField] public SortingGroup sortingGroup = null!;
    [RequiredField] public Collider2D zoneCollider = null!;

    public Interogation<IBlocker> shouldBlockInputBehind = new();
    public Interogation<IBlocker[]> canBeBlocked = new();

    public delegate void DraggableEventDataDelegate(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public event DraggableEventDataDelegate? onDraggableEnter;
    public event DraggableEventDataDelegate? onDraggableExit;
    public event DraggableEventDataDelegate? onDraggableDrag;
    public event DraggableEventDataDelegate? onDraggableStay;

    /// <summary>
    /// Raised after the exit when a finger lets a thing go over the zone, but not when the thing was taken from the finger.
    /// </summary>
    public event DraggableEventDataDelegate? onDraggableDrop;

    /// <summary>The sockets that take what is let go over the zone.</summary>
    internal List<SocketBase> Sockets { get; } = [];

    protected override void SetDefaults()
    {
        sortingGroup ??= GetComponent<SortingGroup>()!;
        zoneCollider ??= GetComponents<Collider2D>().FindLast(collider => collider.IsTrigger)!;
    }

    /// <summary>Sorts zones from front to back. This never answers "equal", so don't use it with the library's sort.</summary>
    public virtual int CompareTo(Zone? other) => sortingGroup.IsInFront(other?.sortingGroup) ? -1 : 1;

    public virtual SortingGroup? GetSortingGroup() => sortingGroup;

    public virtual Collider2D? GetCollider() => zoneCollider;

    public virtual bool CanBlock(IBlocker toBlock) => isBlocker && shouldBlockInputBehind.AllTrue(toBlock);

    public virtual bool CanBeBlockedBy(IBlocker[] blockers) => canBeBlocked.AllTrue(blockers);

    public virtual bool IsValidBlocker() => IsEnabled;

    public virtual void OnDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled) return;
        SendEnterExitTarget?.Invoke(draggableEventData.draggable?.Transform);
        onDraggableEnter?.Invoke(zoneEventData, draggableEventData);
        draggableEnter?.Invoke();
    }

    public virtual void OnDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled) return;
        SendEnterExitTarget?.Invoke(draggableEventData.draggable?.Transform);
        onDraggableExit?.Invoke(zoneEventData, draggableEventData);
        draggableExit?.Invoke();
    }

    public virtual void OnDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled) return;
        onDraggableStay?.Invoke(zoneEventData, draggableEventData);
        draggableStay?.Invoke();
    }

    public virtual void OnDraggableDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled) return;
        onDraggableDrag?.Invoke(zoneEventData, draggableEventData);
        draggableDrag?.Invoke();
    }

    public virtual void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled) return;
        onDraggableDrop?.Invoke(zoneEventData, draggableEventData);
        draggableDrop?.Invoke();
    }

    public void SetCollider(Collider2D collider) => zoneCollider = collider;

    /// <summary>Switches the zone's collider off, and the given one on in its place.</summary>
    public void SwapCollider(Collider2D collider)
    {
        zoneCollider.OrNone()?.IsEnabled = false;
        zoneCollider = collider;
        collider.IsEnabled = true;
    }
}
