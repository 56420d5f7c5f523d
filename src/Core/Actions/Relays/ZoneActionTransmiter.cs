namespace Framework.Actions;

/// <summary>
/// Lets an action work on whatever a finger holds over a zone, such as a feeding bowl that checks which pet comes. Content wires the action
/// to one of the events. Before the event is raised, the thing becomes the target of the action. An event without an action isn't raised.
/// </summary>
/// <remarks>
/// Something that a finger takes out of a socket in the zone, such as a bone out of the bowl, is over the zone at once. So that it doesn't
/// count as entering, nothing enters from the moment when it is taken out until something leaves the zone. This works only for things that
/// have entered since the room was loaded, and not for those that have been in the socket from the start.
/// </remarks>
[Saved]
public class ZoneActionTransmiter : Behaviour
{
    public Zone? zone; // if left out, the one on the same object
    public SocketTag[] tags = []; // the thing must have one of these; if empty, any thing will do
    public bool ignoreAfterRemovedFromSocket = true; // whether what is taken out of a socket doesn't count as entering
    public FrameworkEvent OnZoneEnter = new();
    public FrameworkEvent OnZoneExit = new();

    private readonly HashSet<SocketHandlerBase> _watched = []; // all that has ever entered, and so may have gone into a socket here
    private bool _ignoresEntering; // from when one of these is taken out of a socket until something leaves the zone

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
        if (!IsEnabled || (ignoreAfterRemovedFromSocket && _ignoresEntering)) return;
        if (FindTaggedThing(drag) is not { } thing) return;
        bool hasAction = OnZoneEnter.TryToAimFirstActionAt(thing);
        if (!hasAction) return;
        if (ignoreAfterRemovedFromSocket && _watched.Add(thing)) thing.onRemovedFromSocket += Thing_OnRemovedFromSocket;
        OnZoneEnter.Invoke();
    }

    private void Zone_OnExit(ZoneEventData over, DraggableEventData drag)
    {
        if (!IsEnabled) return;
        _ignoresEntering = false;
        if (FindTaggedThing(drag) is not { } thing) return;
        bool hasAction = OnZoneExit.TryToAimFirstActionAt(thing);
        if (hasAction) OnZoneExit.Invoke();
    }

    private void Thing_OnRemovedFromSocket(Socket socket) => _ignoresEntering = true;

    /// <returns>The thing that the finger holds, or null if it has none of the tags or fits into no socket.</returns>
    private DraggableSocketHandler? FindTaggedThing(DraggableEventData drag)
    {
        if (drag.draggable.OrNone()?.GetComponent<DraggableSocketHandler>() is not { } thing) return null;
        bool needsNoTag = tags is not { Length: > 0 };
        return needsNoTag || thing.HasTag(tags) is not null ? thing : null;
    }
}
