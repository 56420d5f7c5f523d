using SnapModule = Framework.Core.Sockets.DraggableSocketHandler.SnapModule;

namespace Framework.Core.Sockets;

/// <summary>
/// Moves parts of an item that a finger carries, such as its picture, to an anchor. They glide there, stay there although the finger moves
/// on, and glide back to the item once they are released. So a child sees where the item would go.
/// </summary>
public class DraggableSnap
{
    private const float ARRIVAL_DISTANCE = 0.01f; // a part that moves by fewer units than this in a frame has arrived
    private const float SPEED_PER_DISTANCE = 10; // units a second for each unit that is left to go, so that a part slows down
    private const float RETURN_SECONDS = 0.15f; // for the way back to the item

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
    public bool isAnchored; // the parts have arrived; if there are several, the first one to arrive counts, and the others jump after it
    public bool nextSnapIsInstant; // the next call of Update brings the parts all the way to the anchor

    private Hold? _hold; // null while the parts are at the item or on their way back
    private Tween?[] _waysBack = []; // of each part to the item

    /// <summary>Whether parts are at an anchor or on their way there.</summary>
    public bool IsLocked => _hold?.Anchor != null;

    public DraggableSnap() { }

    public DraggableSnap(SocketTag[]? tags, Vector2 offset)
    {
        this.tags = tags;
        this.offset = offset;
    }

    /// <summary>Begins to move a part to a socket, if that has one of the tags.</summary>
    /// <param name="tags">If null, the tags are those of the last time. The same goes for the offset.</param>
    public void Lock(SnapModule target, Socket anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (anchor.HasTag(tags ?? this.tags)) Lock(target, anchor.Transform, tags, offset);
    }

    /// <summary>Begins to move a part to an anchor, unless other parts are at one.</summary>
    public void Lock(SnapModule target, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null) =>
        Lock([target], anchor, tags, offset);

    /// <summary>Begins to move parts of an item to an anchor, unless they are at one already. <see cref="Update"/> does the rest.</summary>
    /// <param name="tags">Are only noted here, for the next socket. If null, they stay as they are.</param>
    /// <param name="offset">The way from where the parts go to the anchor. If null, it stays as it is.</param>
    public void Lock(SnapModule[] targets, Transform anchor, SocketTag[]? tags = null, Vector2? offset = null)
    {
        if (IsLocked) return;
        this.tags = tags ?? this.tags;
        this.offset = offset ?? this.offset;
        foreach (Tween? way in _waysBack) way?.Kill();
        _waysBack = [];
        Vector3[] positions = Array.ConvertAll(targets, StartPositionOf);
        if (targets.Length == 0 || TransformOf(targets[0]) is not { } first) return;

        Transform? item = first.GetComponentAbove<SocketHandlerBase>(includeInactive: true)?.Transform;
        _hold = new Hold(targets, positions, item, anchor);
        isAnchored = false;
        OnLockStart?.Invoke(targets, anchor);
        LockStarted.Invoke();
    }

    /// <summary>Moves the parts by one frame. This must be called in each frame in which they are locked.</summary>
    public void Update()
    {
        // The hold is looked up anew for each part, as a listener who is told of an arrival may unlock the parts.
        for (int i = 0; i < _hold?.Parts.Length; i++) MovePart(_hold, i);
        if (_hold is not null) nextSnapIsInstant = false;
    }

    /// <summary>Tells the listeners that the parts have arrived.</summary>
    public void LockEnd()
    {
        if (_hold is not null) OnLockEnd?.Invoke(_hold.Parts, _hold.Anchor);
        LockEnded.Invoke();
    }

    /// <summary>Releases the parts from their anchor, and lets them glide back to the item.</summary>
    public void Unlock()
    {
        if (_hold is not { } hold) return;
        isAnchored = false;
        _hold = null;
        _waysBack = Array.ConvertAll(hold.Parts, part => TransformOf(part)?.TweenLocalPosition(Vector3.Zero, RETURN_SECONDS));
        OnUnlock?.Invoke(hold.Parts, hold.Anchor);
        Unlocked.Invoke();
    }

    /// <summary>Puts the parts back to the item, without letting them glide there.</summary>
    public void ReturnHomeAtOnce()
    {
        Unlock();
        foreach (Tween? way in _waysBack) way?.Kill(complete: true);
    }

    private void MovePart(Hold hold, int index)
    {
        if (hold.Anchor == null || hold.Item == null || TransformOf(hold.Parts[index]) is not { } part) return;
        Vector3 item = hold.Item.Position;
        Vector2 spot = hold.Anchor.PositionXY - offset;
        Vector2 towardsSpot = Maths.Lerp(item.XY(), spot, hold.Parts[index].rate);
        var goal = new Vector2(snapX ? towardsSpot.X : item.X, snapY ? towardsSpot.Y : item.Y);

        Vector3 last = hold.Positions[index];
        Vector3 next = isAnchored ? goal.WithZ(item.Z) : StepTowards(goal, from: last);
        if (!isAnchored && Vector3.Distance(last, next) < ARRIVAL_DISTANCE)
        {
            isAnchored = true;
            if (hold.HasMoved) LockEnd();
        }
        hold.Positions[index] = next;
        part.Position = next;
        hold.HasMoved = true;
    }

    /// <summary>Returns where a part on its way comes in this frame.</summary>
    private Vector3 StepTowards(Vector2 goal, Vector3 from)
    {
        float shareOfWay = nextSnapIsInstant ? 1 : Time.Delta * SPEED_PER_DISTANCE;
        return Maths.Lerp(from.XY(), goal, shareOfWay).WithZ(0);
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

    /// <summary>Parts of an item that are held at an anchor, or are on their way there.</summary>
    /// <param name="Positions">Where each part was in the last frame.</param>
    /// <param name="Item">The item that the parts belong to.</param>
    private sealed record Hold(SnapModule[] Parts, Vector3[] Positions, Transform? Item, Transform Anchor)
    {
        /// <summary>Whether the parts have begun to move. Parts that are at the anchor from the start don't count as arriving.</summary>
        public bool HasMoved { get; set; }
    }
}
