namespace Framework.Actions;

/// <summary>Draws a held thing onto an anchor and keeps it there, until it is let back to the finger.</summary>
[Saved]
public class ModuleDraggableSnap : Module
{
    private const float anchorDistance = 0.01f; // a step shorter than this counts as arriving
    private const float speedOn = 10; // times the distance left, a second
    private const float durationOff = 0.15f; // seconds

    public FrameworkEventTransform? SendLockTarget;
    public FrameworkEventTransform? SendAnchorTarget;
    public FrameworkEvent? LockStarted;
    public FrameworkEvent? LockEnded;
    public FrameworkEvent? Unlocked;
    public SocketTag[]? tags;
    public Vector2 offset; // it rests at the anchor minus this
    public bool isAnchored;

    private Vector3 lastPosition;
    private Tween? tweener;

    public ModuleDraggableSnap() { }

    public ModuleDraggableSnap(SocketTag[]? tags, Vector2 offset)
    {
        this.tags = tags;
        this.offset = offset;
    }

    /// <summary>Given the thing and its anchor.</summary>
    public event Action<Transform?, Transform?>? OnLockStart;
    public event Action<Transform?, Transform?>? OnLockEnd;
    public event Action<Transform?, Transform?>? OnUnlock;

    public Transform? currentTarget { get => field.OrNone(); private set; }

    public Transform? currentAnchor { get => field.OrNone(); private set; }

    /// <summary>Locks only onto a socket that has one of the tags, by default its own.</summary>
    public void Lock(Transform target, Socket anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (anchor.HasTag(tags ?? this.tags)) Lock(target, anchor.Transform, tags, offset);
    }

    /// <summary>Ignored while it holds an anchor. Tags and an offset that are given are kept.</summary>
    public void Lock(Transform target, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (currentAnchor is not null) return;
        this.tags = tags ?? this.tags;
        this.offset = offset ?? this.offset;
        tweener?.Kill();
        lastPosition = target.Position;
        currentTarget = target;
        currentAnchor = anchor;
        isAnchored = false;
        Tell(OnLockStart, LockStarted);
    }

    public void LockEnd() => Tell(OnLockEnd, LockEnded);

    /// <summary>Lets the thing glide back, also when the anchor is gone.</summary>
    public void Unlock()
    {
        if (currentTarget is null) return;
        tweener = currentTarget.TweenLocalPosition(Vector3.Zero, durationOff);
        Tell(OnUnlock, Unlocked);
        currentTarget = null;
        currentAnchor = null;
        isAnchored = false;
    }

    /// <summary>For the owner to call in every frame in which the thing is held.</summary>
    public void Update()
    {
        if (currentTarget is not { } target || currentAnchor is not { } anchor) return;
        Vector2 goal = anchor.PositionXY - offset;
        Vector3 next = isAnchored ? goal.WithZ(anchor.Z) : Maths.Lerp(lastPosition.XY(), goal, Time.Delta * speedOn).WithZ(0);
        if (!isAnchored && Vector3.Distance(lastPosition, next) < anchorDistance)
        {
            isAnchored = true;
            LockEnd();
        }
        target.Position = lastPosition = next;
    }

    private void Tell(Action<Transform?, Transform?>? code, FrameworkEvent? wired)
    {
        SendLockTarget?.Invoke(currentTarget);
        SendAnchorTarget?.Invoke(currentAnchor);
        code?.Invoke(currentTarget, currentAnchor);
        wired?.Invoke();
    }
}
