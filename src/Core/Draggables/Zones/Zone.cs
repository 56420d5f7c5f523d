namespace Framework.Core;

/// <summary>An area that notices things carried over it and let go there; its listeners decide what that means.</summary>
[Saved]
public class Zone : Behaviour, IBlocker, IComparable<Zone>
{
    // Events for content, which are saved with the zone. Components listen to the C# events below, which say more.
    public FrameworkEvent draggableEnter = new();
    public FrameworkEvent draggableExit = new();
    public FrameworkEvent draggableDrag = new();
    public FrameworkEvent draggableStay = new();
    public FrameworkEvent draggableDrop = new();
    public FrameworkEventTransform SendEnterExitTarget = new(); // a thing comes or leaves; this passes the thing, but doesn't tell which

    public bool isBlocker; // whether fingers can't reach what lies wholly behind the zone
    [RequiredField] public SortingGroup sortingGroup = null!;
    [RequiredField] public Collider2D zoneCollider = null!;

    // Questions about what covers what under a finger: see IBlocker. The answer is yes only if all listeners say yes.
    public Interogation<IBlocker> shouldBlockInputBehind = new();
    public Interogation<IBlocker[]> canBeBlocked = new();

    public delegate void DraggableEventDataDelegate(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    /// <summary>A finger has brought a thing over the zone.</summary>
    public event DraggableEventDataDelegate? onDraggableEnter;

    /// <summary>A thing has left the zone, or the finger that held it there has let it go.</summary>
    public event DraggableEventDataDelegate? onDraggableExit;

    /// <summary>A finger has dragged a thing on over the zone in this frame.</summary>
    public event DraggableEventDataDelegate? onDraggableDrag;

    /// <summary>A finger holds a thing over the zone. This is raised in each frame.</summary>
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

    /// <summary>
    /// Compares zones so that the frontmost comes first. The result is never 0, not even for a zone and itself, so .NET's own sorting may
    /// fail with it.
    /// </summary>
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
        Raise(onDraggableEnter, draggableEnter, zoneEventData, draggableEventData);
    }

    public virtual void OnDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled) return;
        SendEnterExitTarget?.Invoke(draggableEventData.draggable?.Transform);
        Raise(onDraggableExit, draggableExit, zoneEventData, draggableEventData);
    }

    public virtual void OnDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (IsEnabled) Raise(onDraggableStay, draggableStay, zoneEventData, draggableEventData);
    }

    public virtual void OnDraggableDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (IsEnabled) Raise(onDraggableDrag, draggableDrag, zoneEventData, draggableEventData);
    }

    public virtual void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (IsEnabled) Raise(onDraggableDrop, draggableDrop, zoneEventData, draggableEventData);
    }

    /// <summary>Sets the zone's area. The former collider stays as it is; <see cref="SwapCollider"/> switches it off.</summary>
    public void SetCollider(Collider2D collider) => zoneCollider = collider;

    /// <summary>Switches the zone's collider off, and the given one on in its place.</summary>
    public void SwapCollider(Collider2D collider)
    {
        zoneCollider.OrNone()?.IsEnabled = false;
        zoneCollider = collider;
        collider.IsEnabled = true;
    }

    /// <summary>Tells components, and then content, that something has happened to a thing over the zone.</summary>
    private static void Raise(
        DraggableEventDataDelegate? forComponents, FrameworkEvent? forContent, ZoneEventData over, DraggableEventData drag)
    {
        forComponents?.Invoke(over, drag);
        forContent?.Invoke();
    }
}
