namespace Framework.Custom;

/// <summary>A vacuum cleaner. While it is on, it sucks up rubbish on the floor near its nozzle, one piece at a time.</summary>
[Saved]
public class VacumCleaner : Behaviour
{
    public Transform target = null!; // the nozzle
    public Transform? vaccumSelf; // the cleaner's own object, which it must not suck up; if null, the one of this component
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
    private PhysicsCharacter? _driver;
    private bool _wasSetUp; // false until Start has put the cleaner into its saved state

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

    /// <summary>Turns a cleaner that a physical character drives on when the character comes, and off when it goes.</summary>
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
            if (hit.Collider.GetComponent<Clickable>() is not null) return; // furniture, such as a button, blocks the nozzle
            if (hit.Collider.GetComponent<PhysicsCharacter>() is not null) continue;
            if (hit.Collider.GetComponent<DraggableSocketHandler>() is not { } piece || !IsRubbishOnFloor(piece)) continue;
            piece.draggable.DestroyMe(forever: false, scaleDown: true, deactivate: true);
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
        else if (_wasSetUp)
        {
            OnStopped?.Invoke();
        }
        _wasSetUp = true;
    }

    private bool IsRubbishOnFloor(DraggableSocketHandler piece)
    {
        if (piece.Transform.Parent is not { } ground) return false;
        int layer = ground.GameObject.Layer;
        Debug.Log($"l2={LayerTable.NameOf(layer)} l={layer}={LayerTable.FLOOR}"); // tells why a piece is left lying
        bool isSpared = Array.Exists(socketTagIgnore, tag => piece.HasTag(tag, includeDisabled: true) is not null);
        return !isSpared && piece.HasTag(trashTag) is not null && layer == LayerTable.FLOOR;
    }
}
