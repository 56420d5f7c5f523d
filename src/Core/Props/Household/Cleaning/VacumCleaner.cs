namespace Framework.Custom;

/// <summary>A vacuum cleaner: while it is on, it sucks up the rubbish that lies on the floor before its nozzle, one at a time.</summary>
[Saved]
public class VacumCleaner : Behaviour
{
    public Transform target = null!; // the nozzle
    public Transform? vaccumSelf; // what it must not suck in; by default its own object
    public float radius = 0.1f; // units round the nozzle
    public bool started;
    public float delay = 3; // seconds from one piece to the next
    public LayerMask whatToHit;
    public SocketTag? trashTag;
    public SocketTag[] socketTagIgnore = []; // spares whatever has one of these
    public FrameworkEvent onSucc = new();
    public FrameworkEvent OnStarted = new();
    public FrameworkEvent OnStopped = new();

    private readonly List<Hit2D> _hits = [];
    private PhysicsCharacter? caracter;
    private bool firstStart;

    protected override void Start()
    {
        vaccumSelf = vaccumSelf.OrNone() ?? Transform;
        Switch();
    }

    public void SetStarted(bool isOn)
    {
        started = isOn;
        Switch();
    }

    /// <summary>For one that is driven by a physical character: it is on while there is one.</summary>
    public void CheckCharacter(bool isThere)
    {
        if (isThere)
        {
            caracter = GetComponent<PhysicsCharacter>();
            if (caracter is not null && !started) SetStarted(true);
        }
        else if (caracter is not null)
        {
            SetStarted(false);
        }
    }

    public void Suck()
    {
        if (!started)
        {
            CancelCalls(nameof(Suck));
            return;
        }
        _hits.Clear();
        Physics2D.OverlapCircle(target.PositionXY, radius, _hits, whatToHit);
        foreach (Hit2D hit in _hits)
        {
            if (hit.Collider.Transform == vaccumSelf) continue;
            if (hit.Collider.GetComponent<Clickable>() is not null) return;
            if (hit.Collider.GetComponent<PhysicsCharacter>() is not null) continue;
            if (hit.Collider.GetComponent<DraggableSocketHandler>() is not { } piece || !IsRubbish(piece)) continue;
            piece.draggable.DestroyMe(forever: false, scaleDown: true, deactivate: true);
            onSucc?.Invoke();
            return;
        }
    }

    private void Switch()
    {
        CancelCalls(nameof(Suck)); // or each time that it is told to be on would make it faster
        if (started)
        {
            OnStarted?.Invoke();
            CallRepeatedly(nameof(Suck), delay, delay);
        }
        else if (firstStart)
        {
            OnStopped?.Invoke();
        }
        firstStart = true;
    }

    private bool IsRubbish(DraggableSocketHandler piece)
    {
        if (piece.Transform.Parent is not { } ground) return false;
        int layer = ground.GameObject.Layer;
        Debug.Log($"l2={LayerTable.NameOf(layer)} l={layer}={LayerTable.FLOOR}");
        return !Array.Exists(socketTagIgnore, tag => piece.HasTag(tag, includeDisabled: true) is not null) &&
            piece.HasTag(trashTag) is not null && layer == LayerTable.FLOOR;
    }
}
