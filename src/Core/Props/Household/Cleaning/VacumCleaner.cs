namespace Framework.Custom;

/// <summary>A vacuum cleaner. While it is on, it sucks up rubbish on the floor near its nozzle, one piece at a time.</summary>
[Saved]
public class VacumCleaner : Behaviour
{
    public Transform target = null!; // the nozzle
    public Transform? vaccumSelf; // the cleaner's own object, which it must not suck up; by default, that of this component
    public float radius = 0.1f; // units from the nozzle
    public bool started; // whether the cleaner is on
    public float delay = 3; // seconds from one piece to the next
    public LayerMask whatToHit; // the layers on which rubbish is
    public SocketTag? trashTag; // the tag of rubbish
    public SocketTag[] socketTagIgnore = []; // whatever has one of these tags is left alone
    public FrameworkEvent onSucc = new(); // a piece was sucked up
    public FrameworkEvent OnStarted = new();
    public FrameworkEvent OnStopped = new();

    private readonly List<Hit2D> _hits = []; // kept, so that no new list is made for each piece
    private PhysicsCharacter? _driver; // the last one that came; not forgotten when they go
    private bool _isStateApplied; // false until Start has put the cleaner into its saved state, of which OnStopped must not tell

    protected override void Start()
    {
        vaccumSelf = vaccumSelf.OrNone() ?? Transform;
        ApplyState();
    }

    public void SetStarted(bool isOn)
    {
        started = isOn;
        ApplyState();
    }

    /// <summary>
    /// Turns the cleaner on when its driver comes, and off when the driver goes. A driver is a <see cref="PhysicsCharacter"/> on the
    /// cleaner's own object. Nothing happens if there is none.
    /// </summary>
    public void CheckCharacter(bool isThere)
    {
        if (isThere)
        {
            _driver = GetComponent<PhysicsCharacter>();
            if (_driver is not null && !started) SetStarted(true);
        }
        else if (_driver is not null)
        {
            SetStarted(false);
        }
    }

    /// <summary>Sucks up one piece of rubbish, if there is any. While the cleaner is on, this is called again and again.</summary>
    public void Suck()
    {
        if (!started) // content may have set the field without calling SetStarted
        {
            CancelCalls(nameof(Suck));
            return;
        }
        _hits.Clear();
        Physics2D.OverlapCircle(target.PositionXY, radius, _hits, whatToHit);
        foreach (Hit2D hit in _hits)
        {
            if (hit.Collider.Transform == vaccumSelf) continue;
            bool isFurniture = hit.Collider.GetComponent<Clickable>() is not null;
            if (isFurniture) return; // it blocks the nozzle for all that would be found after it
            if (hit.Collider.GetComponent<PhysicsCharacter>() is not null) continue;
            if (hit.Collider.GetComponent<DraggableSocketHandler>() is not { } piece || !IsRubbishOnFloor(piece)) continue;
            piece.draggable.DestroyMe(forever: false, scaleDown: true, deactivate: true); // the piece comes back later
            onSucc?.Invoke();
            return;
        }
    }

    private void ApplyState()
    {
        CancelCalls(nameof(Suck)); // a cleaner that is turned on twice would otherwise suck twice as often
        if (started)
        {
            OnStarted?.Invoke();
            CallRepeatedly(nameof(Suck), delay, delay);
        }
        else if (_isStateApplied)
        {
            OnStopped?.Invoke();
        }
        _isStateApplied = true;
    }

    private bool IsRubbishOnFloor(DraggableSocketHandler piece)
    {
        if (piece.Transform.Parent is not { } ground) return false;
        int layer = ground.GameObject.Layer;

        // Tells why a piece is left lying: the layer of what it lies on, and that of floors.
        Debug.Log($"l2={LayerTable.NameOf(layer)} l={layer}={LayerTable.FLOOR}");

        bool isSpared = Array.Exists(socketTagIgnore, tag => piece.HasTag(tag, includeDisabled: true) is not null);
        return !isSpared && piece.HasTag(trashTag) is not null && layer == LayerTable.FLOOR;
    }
}
