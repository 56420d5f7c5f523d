namespace Framework.Actions;

/// <summary>Lets one action work on whatever is carried into a zone, and out of it.</summary>
[Saved]
public class ZoneActionTransmiter : Behaviour
{
    public Zone? zone; // its own, if left out
    public SocketTag[] tags = []; // the thing needs one of them; empty: any thing
    public bool ignoreAfterRemovedFromSocket = true; // a thing taken out of a socket must leave before the next counts
    public FrameworkEvent OnZoneEnter = new();
    public FrameworkEvent OnZoneExit = new();

    private readonly HashSet<SocketHandlerBase> _watched = [];
    private bool _removingFromSocket;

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

    private void Zone_OnEnter(ZoneEventData stay, DraggableEventData drag)
    {
        if (!IsEnabled || (ignoreAfterRemovedFromSocket && _removingFromSocket)) return;
        if (Counted(drag) is not { } thing || !OnZoneEnter.AimFirstActionAt(thing)) return;
        if (ignoreAfterRemovedFromSocket && _watched.Add(thing)) thing.onRemovedFromSocket += Thing_OnRemovedFromSocket;
        OnZoneEnter.Invoke();
    }

    private void Zone_OnExit(ZoneEventData stay, DraggableEventData drag)
    {
        if (!IsEnabled) return;
        _removingFromSocket = false;
        if (Counted(drag) is { } thing && OnZoneExit.AimFirstActionAt(thing)) OnZoneExit.Invoke();
    }

    private void Thing_OnRemovedFromSocket(Socket socket) => _removingFromSocket = true;

    private DraggableSocketHandler? Counted(DraggableEventData drag)
    {
        DraggableSocketHandler? thing = drag.draggable.OrNone()?.GetComponent<DraggableSocketHandler>();
        return tags is not { Length: > 0 } || thing?.HasTag(tags) is not null ? thing : null;
    }
}
