using SnapModule = Framework.Core.Sockets.DraggableSocketHandler.SnapModule;

namespace Framework.Core.Sockets;

/// <summary>Glides parts of a carried item to an anchor, holds them there, and lets them glide home to the item.</summary>
public class DraggableSnap
{
    private const float anchorSnapDistance = 0.01f; // a step shorter than this has settled
    private const float speedOn = 10; // times the remaining way, each second
    private const float durationOff = 0.15f; // seconds for the way home

    public bool snapX = true;
    public bool snapY = true;
    public Action<SnapModule[], Transform>? OnLockStart;
    public Action<SnapModule[], Transform>? OnLockEnd;
    public Action<SnapModule[], Transform>? OnUnlock;
    public FrameworkEvent LockStarted = new();
    public FrameworkEvent LockEnded = new();
    public FrameworkEvent Unlocked = new();
    public SocketTag[]? tags;
    public Vector2 offset; // taken off the anchor's position
    public bool isAnchored;
    public bool nextSnapIsInstant;

    private float snapDelta;
    private Vector3[] lastPosition = [];
    private Tween?[] tweeners = [];
    private SnapModule[]? currentTarget;
    private Transform? currentAnchor;
    private Transform? currentParent;
    private bool firstFrame;

    public bool IsLocked => currentAnchor != null;

    public DraggableSnap() { }

    public DraggableSnap(SocketTag[]? tags, Vector2 offset)
    {
        this.tags = tags;
        this.offset = offset;
    }

    /// <summary>Locks onto the socket if it has one of the tags.</summary>
    public void Lock(SnapModule target, Socket anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (anchor.HasTag(tags ?? this.tags)) Lock(target, anchor.Transform, tags, offset);
    }

    public void Lock(SnapModule target, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null) =>
        Lock([target], anchor, tags, offset);

    public void Lock(SnapModule[] targets, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (currentAnchor != null) return;
        firstFrame = true;
        this.tags = tags ?? this.tags;
        this.offset = offset ?? this.offset;
        foreach (Tween? glide in tweeners) glide?.Kill();
        tweeners = new Tween?[targets.Length];
        lastPosition = Array.ConvertAll(targets, StartOf);
        if (targets.Length == 0 || PartOf(targets[0]) is not { } first) return;

        currentParent = first.GetComponentAbove<SocketHandlerBase>(includeInactive: true)?.Transform;
        currentAnchor = anchor;
        currentTarget = targets;
        isAnchored = false;
        OnLockStart?.Invoke(targets, anchor);
        LockStarted.Invoke();
    }

    /// <summary>One frame of the preview.</summary>
    public void Update()
    {
        // Whoever hears that it has settled may unlock it.
        for (int i = 0; i < currentTarget?.Length && currentAnchor != null && currentParent != null; i++)
        {
            if (PartOf(currentTarget[i]) is not { } part) continue;
            Vector3 item = currentParent.Position;
            Vector2 pulled = Maths.Lerp(item.XY(), currentAnchor.PositionXY - offset, currentTarget[i].rate);
            var goal = new Vector2(snapX ? pulled.X : item.X, snapY ? pulled.Y : item.Y);
            part.Position = lastPosition[i] = isAnchored ? goal.WithZ(item.Z) : StepTowards(goal, lastPosition[i]);
            firstFrame = false;
        }
        if (currentTarget is not null) nextSnapIsInstant = false;
    }

    public void LockEnd()
    {
        if (currentTarget is not null) OnLockEnd?.Invoke(currentTarget, currentAnchor!);
        LockEnded.Invoke();
    }

    /// <summary>Lets the parts glide home, also when the anchor is gone.</summary>
    public void Unlock()
    {
        if (currentTarget is not { } targets || currentAnchor is not { } anchor) return;
        isAnchored = false;
        currentTarget = null;
        currentAnchor = null;
        tweeners = Array.ConvertAll(targets, target => PartOf(target)?.TweenLocalPosition(Vector3.Zero, durationOff));
        OnUnlock?.Invoke(targets, anchor);
        Unlocked.Invoke();
    }

    public void ReturnHomeAtOnce()
    {
        Unlock();
        foreach (Tween? glide in tweeners) glide?.Kill(complete: true);
    }

    private Vector3 StepTowards(Vector2 goal, Vector3 from)
    {
        snapDelta = nextSnapIsInstant ? 1 : Time.Delta * speedOn;
        Vector3 next = Maths.Lerp(from.XY(), goal, snapDelta).WithZ(0);
        isAnchored = Vector3.Distance(from, next) < anchorSnapDistance;
        if (isAnchored && !firstFrame) LockEnd();
        return next;
    }

    private static Transform? PartOf(SnapModule? target) => target?.transform.OrNone();

    private static Vector3 StartOf(SnapModule? target)
    {
        if (target is not null && target.transform == null)
        {
            Debug.LogWarning($"{nameof(DraggableSnap)} Snap preview is checked but no transform is defined: "
                + "you should either set snap modules to 0 or set specific transforms!");
        }
        return PartOf(target)?.Position ?? default;
    }
}
