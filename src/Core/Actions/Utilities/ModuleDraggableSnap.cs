namespace Framework.Actions;

/// <summary>
/// Pulls a thing in a child's hand to an anchor and keeps it there, such as a jug at the glass into which it pours. Meanwhile, the thing's
/// parent follows the finger. When the thing is unlocked, it glides back to that parent.
/// </summary>
[Saved]
public class ModuleDraggableSnap : Module
{
    private const float ARRIVAL_STEP = 0.01f; // units: a thing that moves less than this in a frame has arrived
    private const float PULL_SPEED = 10; // each second, the thing is pulled by this many times the way that is left
    private const float GLIDE_BACK_SECONDS = 0.15f;

    // Events for content. The first two are raised before each of the others.
    public FrameworkEventTransform? SendLockTarget; // passes the thing
    public FrameworkEventTransform? SendAnchorTarget; // passes the anchor
    public FrameworkEvent? LockStarted; // the thing is being pulled to the anchor
    public FrameworkEvent? LockEnded; // the thing has arrived
    public FrameworkEvent? Unlocked;

    public SocketTag[]? tags; // a socket needs one of these to become the anchor
    public Vector2 offset; // units from the thing, in its resting place, to the anchor
    public bool isAnchored; // the thing has arrived, and is still held there

    private Vector3 _lastPosition;
    private Tween? _glideBack;

    public ModuleDraggableSnap() { }

    public ModuleDraggableSnap(SocketTag[]? tags, Vector2 offset)
    {
        this.tags = tags;
        this.offset = offset;
    }

    // The same events for components. They pass the thing and its anchor.
    public event Action<Transform?, Transform?>? OnLockStart;
    public event Action<Transform?, Transform?>? OnLockEnd;
    public event Action<Transform?, Transform?>? OnUnlock;

    /// <summary>The thing that is locked, or null.</summary>
    public Transform? currentTarget { get => field.OrNone(); private set; }

    public Transform? currentAnchor { get => field.OrNone(); private set; }

    /// <summary>Locks a thing to a socket if that has one of the tags.</summary>
    /// <param name="tags">If null, the tags that the module has already.</param>
    /// <param name="offset">If null, the offset that the module has already.</param>
    public void Lock(Transform target, Socket anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (anchor.HasTag(tags ?? this.tags)) Lock(target, anchor.Transform, tags, offset);
    }

    /// <summary>
    /// Locks a thing to an anchor, unless there is an anchor already. Tags and an offset that are given also hold for later calls.
    /// </summary>
    public void Lock(Transform target, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (currentAnchor is not null) return;
        this.tags = tags ?? this.tags;
        this.offset = offset ?? this.offset;
        _glideBack?.Kill();
        _lastPosition = target.Position;
        currentTarget = target;
        currentAnchor = anchor;
        isAnchored = false;
        Tell(OnLockStart, LockStarted);
    }

    /// <summary>Raises the events for the arrival of the thing. Despite its name, this ends nothing.</summary>
    public void LockEnd() => Tell(OnLockEnd, LockEnded);

    /// <summary>Lets the thing glide back to the finger. This also works if the anchor was destroyed.</summary>
    public void Unlock()
    {
        if (currentTarget is null) return;
        _glideBack = currentTarget.TweenLocalPosition(Vector3.Zero, GLIDE_BACK_SECONDS);
        Tell(OnUnlock, Unlocked);
        currentTarget = null;
        currentAnchor = null;
        isAnchored = false;
    }

    /// <summary>
    /// Moves the thing towards the anchor, or keeps it there. The owner calls this in every frame in which the thing is held.
    /// </summary>
    public void Update()
    {
        if (currentTarget is not { } target || currentAnchor is not { } anchor) return;
        Vector2 goal = anchor.PositionXY - offset;
        if (isAnchored)
        {
            Move(target, goal.WithZ(anchor.Z));
            return;
        }

        Vector3 next = Maths.Lerp(_lastPosition.XY(), goal, Time.Delta * PULL_SPEED).WithZ(0);
        if (Vector3.Distance(_lastPosition, next) < ARRIVAL_STEP)
        {
            isAnchored = true;
            LockEnd();
        }
        Move(target, next);
    }

    private void Move(Transform target, Vector3 position)
    {
        _lastPosition = position;
        target.Position = position;
    }

    private void Tell(Action<Transform?, Transform?>? codeEvent, FrameworkEvent? wiredEvent)
    {
        SendLockTarget?.Invoke(currentTarget);
        SendAnchorTarget?.Invoke(currentAnchor);
        codeEvent?.Invoke(currentTarget, currentAnchor);
        wiredEvent?.Invoke();
    }
}
