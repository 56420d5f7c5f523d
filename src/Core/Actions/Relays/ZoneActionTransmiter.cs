namespace Framework.Actions;

/// <summary>
/// Lets an action work on whatever a finger holds over a zone, such as a feeding bowl that checks which pet comes. Content wires the action
/// to one of the events. Before the event is raised, the thing becomes the target of the action.
/// </summary>
[Saved]
public class ZoneActionTransmiter : Behaviour
{
    public Zone? zone; // if left out, the one on the same object
    public SocketTag[] tags = []; // the thing must have one of these; if empty, any thing will do
    public bool ignoreAfterRemovedFromSocket = true; // a thing that is taken out of a socket here doesn't count as entering the zone
    public FrameworkEvent OnZoneEnter = new();
    public FrameworkEvent OnZoneExit = new();

    private readonly HashSet<SocketHandlerBase> _watched = []; // things that have entered; it is noticed when they are taken out of a socket
    private bool _isLeavingSocket; // one of these was taken out of a socket; until something leaves the zone, nothing counts as entering

    protected override void Start()
    {
        if (zone == null) zone = GetComponent<Zone>();
        if (zone == null) Log.Error($"{GetType().Name} required zone missing from {Name}", this);
        zone?.onDraggableEnter += Zone_OnEnter;
        zone?.onDraggableExit += Zone_OnExit;
    }

    protected override void WhenDestroyed()
    {
        zone?.onDraggableEnter -= Zone_OnEnter;
        zone?.onDraggableExit -= Zone_OnExit;
        foreach (SocketHandlerBase thing in _watched) thing.onRemovedFromSocket -= Thing_OnRemovedFromSocket;
    }

    private void Zone_OnEnter(ZoneEventData over, DraggableEventData drag)
    {
        if (!IsEnabled || (ignoreAfterRemovedFromSocket && _isLeavingSocket)) return;
        if (FindTaggedThing(drag) is not { } thing) return;
        bool hasAction = OnZoneEnter.AimFirstActionAt(thing);
        if (!hasAction) return;
        if (ignoreAfterRemovedFromSocket && _watched.Add(thing)) thing.onRemovedFromSocket += Thing_OnRemovedFromSocket;
        OnZoneEnter.Invoke();
    }

    private void Zone_OnExit(ZoneEventData over, DraggableEventData drag)
    {
        if (!IsEnabled) return;
        _isLeavingSocket = false;
        if (FindTaggedThing(drag) is not { } thing) return;
        bool hasAction = OnZoneExit.AimFirstActionAt(thing);
        if (hasAction) OnZoneExit.Invoke();
    }

    private void Thing_OnRemovedFromSocket(Socket socket) => _isLeavingSocket = true;

    /// <returns>The thing that the finger holds, or null if it has none of the tags.</returns>
    private DraggableSocketHandler? FindTaggedThing(DraggableEventData drag)
    {
        DraggableSocketHandler? thing = drag.draggable.OrNone()?.GetComponent<DraggableSocketHandler>();
        bool needsNoTag = tags is not { Length: > 0 };
        return needsNoTag || thing?.HasTag(tags) is not null ? thing : null;
    }
}
