using SnapModule = Framework.Core.Sockets.DraggableSocketHandler.SnapModule;

namespace Framework.Core.Sockets;

/// <summary>
/// Moves parts of an item that a finger carries, such as its picture, to an anchor. They glide there, stay there although the finger moves
/// on, and glide back to the item once they are released. So a child sees where the item would go.
/// </summary>
public class DraggableSnap
{
    private const float anchorSnapDistance = 0.01f; // a part that moves by fewer units than this in a frame has arrived
    private const float speedOn = 10; // on its way to the anchor, a part moves each second by this many times the way that is left
    private const float durationOff = 0.15f; // seconds for the way back to the item

    public bool snapX = true; // if not, the parts stay at the item's x
    public bool snapY = true;
    public Action<SnapModule[], Transform>? OnLockStart;
    public Action<SnapModule[], Transform>? OnLockEnd;
    public Action<SnapModule[], Transform>? OnUnlock;
    public FrameworkEvent LockStarted = new();
    public FrameworkEvent LockEnded = new();
    public FrameworkEvent Unlocked = new();
    public SocketTag[]? tags; // a socket is only an anchor if it has one of these
    public Vector2 offset; // the way from where the parts go to the anchor
    public bool isAnchored; // the parts have arrived
    public bool nextSnapIsInstant; // the next call of Update brings the parts all the way to the anchor

    private SnapModule[]? currentTarget; // the parts that are at the anchor or on their way there
    private Transform? currentAnchor;
    private Transform? currentParent; // the item that the parts belong to
    private Vector3[] lastPosition = []; // where each part was in the last frame
    private Tween?[] tweeners = []; // the way of each part back to the item
    private bool firstFrame; // no part has moved yet; the listeners are never told of an arrival in this frame

    /// <summary>Whether parts are at an anchor or on their way there.</summary>
    public bool IsLocked => currentAnchor != null;

    public DraggableSnap() { }

    public DraggableSnap(SocketTag[]? tags, Vector2 offset)
    {
        this.tags = tags;
        this.offset = offset;
    }

    /// <summary>Begins to move a part to a socket, if that has one of the tags.</summary>
    public void Lock(SnapModule target, Socket anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (anchor.HasTag(tags ?? this.tags)) Lock(target, anchor.Transform, tags, offset);
    }

    /// <summary>Begins to move a part to an anchor, unless other parts are at one.</summary>
    public void Lock(SnapModule target, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null) =>
        Lock([target], anchor, tags, offset);

    /// <summary>Begins to move parts of an item to an anchor, unless they are at one already. <see cref="Update"/> does the rest.</summary>
    /// <param name="offset">The way from where the parts go to the anchor. If null, it is as the last time.</param>
    public void Lock(SnapModule[] targets, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (currentAnchor != null) return;
        firstFrame = true;
        this.tags = tags ?? this.tags;
        this.offset = offset ?? this.offset;
        foreach (Tween? glide in tweeners) glide?.Kill();
        tweeners = new Tween?[targets.Length];
        lastPosition = Array.ConvertAll(targets, StartPositionOf);
        if (targets.Length == 0 || TransformOf(targets[0]) is not { } first) return;

        currentParent = first.GetComponentAbove<SocketHandlerBase>(includeInactive: true)?.Transform;
        currentAnchor = anchor;
        currentTarget = targets;
        isAnchored = false;
        OnLockStart?.Invoke(targets, anchor);
        LockStarted.Invoke();
    }

    /// <summary>Moves the parts by one frame. This must be called in each frame in which they are locked.</summary>
    public void Update()
    {
        // The targets are checked anew for each part, as a listener who is told of an arrival may unlock them.
        for (int i = 0; i < currentTarget?.Length && currentAnchor != null && currentParent != null; i++)
        {
            if (TransformOf(currentTarget[i]) is not { } part) continue;
            Vector3 item = currentParent.Position;
            Vector2 towardsAnchor = Maths.Lerp(item.XY(), currentAnchor.PositionXY - offset, currentTarget[i].rate);
            var goal = new Vector2(snapX ? towardsAnchor.X : item.X, snapY ? towardsAnchor.Y : item.Y);
            ref Vector3 last = ref lastPosition[i];
            last = isAnchored ? goal.WithZ(item.Z) : StepTowards(goal, last);
            part.Position = last;
            firstFrame = false;
        }
        if (currentTarget is not null) nextSnapIsInstant = false;
    }

    /// <summary>Tells the listeners that the parts have arrived.</summary>
    public void LockEnd()
    {
        if (currentTarget is not null) OnLockEnd?.Invoke(currentTarget, currentAnchor!);
        LockEnded.Invoke();
    }

    /// <summary>Releases the parts from their anchor, and lets them glide back to the item.</summary>
    public void Unlock()
    {
        if (currentTarget is not { } targets || currentAnchor is not { } anchor) return;
        isAnchored = false;
        currentTarget = null;
        currentAnchor = null;
        tweeners = Array.ConvertAll(targets, target => TransformOf(target)?.TweenLocalPosition(Vector3.Zero, durationOff));
        OnUnlock?.Invoke(targets, anchor);
        Unlocked.Invoke();
    }

    /// <summary>Puts the parts back to the item, without letting them glide there.</summary>
    public void ReturnHomeAtOnce()
    {
        Unlock();
        foreach (Tween? glide in tweeners) glide?.Kill(complete: true);
    }

    private Vector3 StepTowards(Vector2 goal, Vector3 from)
    {
        float shareOfWay = nextSnapIsInstant ? 1 : Time.Delta * speedOn;
        Vector3 next = Maths.Lerp(from.XY(), goal, shareOfWay).WithZ(0);
        isAnchored = Vector3.Distance(from, next) < anchorSnapDistance;
        if (isAnchored && !firstFrame) LockEnd();
        return next;
    }

    private static Transform? TransformOf(SnapModule? target) => target?.transform.OrNone();

    private static Vector3 StartPositionOf(SnapModule? target)
    {
        if (target is not null && target.transform == null)
        {
            Debug.LogWarning($"{nameof(DraggableSnap)} Snap preview is checked but no transform is defined: "
                + "you should either set snap modules to 0 or set specific transforms!");
        }
        return TransformOf(target)?.Position ?? default;
    }
}
