namespace Framework.Core;

/// <summary>All that is known of a thing that a finger can pick up: its settings, its state, and where it belongs.</summary>
public abstract partial class DraggableBase : Behaviour, IInput, IBlocker
{
    public const float TapBias = 0.15f; // seconds
    public const float respawnScaleDuration = 0.5f; // seconds
    public const float cameraSpeed = 0.4f;
    public const float minDropSoundVolume = 0.15f;

    /// <summary>In place of a room's name, for a thing whose first holder moves between rooms.</summary>
    protected const string EVERY_ROOM = "*";

    public FrameworkEvent pointerDown = new();
    public FrameworkEvent pointerUp = new();
    public FrameworkEvent pointerTap = new();
    [RequiredField] public Collider2D draggableCollider = null!; // a trigger: what fingers and zones meet
    [RequiredField] public Collider2D supportCollider = null!; // a small solid box: what it stands on
    [RequiredField] public Rigidbody2D draggableRigidbody2D = null!;
    [RequiredField] public SortingGroup sortingGroup = null!;
    // Lifts it out from under the finger.
    public float xOffsetInHand;
    public float yOffsetInHand;
    public SoundManager.DefaultDropSounds dropSound;
    public float dropSoundPitch = 1;
    public AudioClip? customDropSound;
    public float respawnInterval = 30;
    public bool ignoreGravity; // it stays wherever it is let go
    public float inputCoolDown = 0.2f; // seconds between two taps
    public bool destroyForever;
    public bool destroyOnlyIfActive;
    public float gravityScale = 2;
    public bool kinematicWhenDown = true; // off: it bounces and rolls on
    public bool resetScaleAndRotationOnDrag = true;
    public float resetScaleAndRotationDuration = 0.1f;
    public KeyTag? keyTag;
    public Vector3 initialLocalPosition;
    public Quaternion initialRotation;
    public RComponent[] alternateParentsIdentifiers = []; // holders that may take it back, in order
    [Saved] protected internal RComponent? originalParent = new();
    [Saved] protected internal string originalRoom = "";
    [Saved] protected internal bool isRespawning;

    /// <summary>The next landing is silent, as is that of a thing that was just made or loaded.</summary>
    [NotSaved] public bool muteNextDropsound = true;

    /// <summary>The next release ends a drag, however soon it comes.</summary>
    [NotSaved] public bool skipNextTap;

    // Each needs the yes of all who were added.
    public Interogation<Vector2, int> shouldIgnoreBackground = new();
    public Interogation<Vector2, int> shouldFollowPointer = new();
    public Interogation<Vector2, int, bool> shouldTryToDoPlacement = new();
    public Interogation<IBlocker> shouldBlockInputBehind = new();
    public Interogation<IBlocker[]> canBeBlocked = new();
    public Interogation shouldUpdateSortingOrderInHand = new();

    protected bool isInHand;
    protected bool wasDragged;
    protected bool tapCoolingDown;
    protected Vector2 lastPointerPosition;
    protected Vector2 smoothedDelta;
    protected Vector2 pointerDownOffset;
    protected Vector2 pointerHoldOffset;
    protected float pointerDownTime;
    protected float cameraMovementTriggerOffset;
    protected float offsetAnimationProgress;
    protected float startFallPosition; // the height at which it began to fall
    protected Collider2D[] ignoredColliders = [];
    protected Tween? offsetTweener;
    protected Tween? rotateTweener;
    protected Tween? scaleTweener;
    protected RoomManager? roomManager;
    protected DraggableFallCollidersModuleBase? fallCollidersModule;
    protected DraggableRespawnModuleBase? respawnModule;
    protected DraggableCameraMovementModuleBase? cameraMovementModule;
    protected DraggableLockToCursorModuleBase? lockToCursorModule;
    protected DraggablePlacementFallModuleBase? placementFallModule;

    /// <summary>From press to release.</summary>
    public bool IsInHand => isInHand;

    /// <summary>Whether the present or latest press has moved it.</summary>
    public bool WasDragged => wasDragged;

    public bool IsRespawning { get => isRespawning; set => isRespawning = value; }

    public bool DestroyOnlyIfActive { get => destroyOnlyIfActive; set => destroyOnlyIfActive = value; }

    /// <summary>The holder that it was first placed in.</summary>
    public RComponent? OriginalParent => originalParent;

    /// <summary>Half its width, as measured at the press.</summary>
    public float CameraMovementTriggerOffset => cameraMovementTriggerOffset;

    /// <summary>What its foot passes through until this fall ends.</summary>
    public Collider2D[] IgnoredColliders { get => ignoredColliders; set => ignoredColliders = value; }

    /// <summary>From the spot that was grabbed to its pivot, in its own units.</summary>
    public Vector2 PointerDownOffset { get => pointerDownOffset; set => pointerDownOffset = value; }

    /// <summary>The whole lift in hand.</summary>
    public Vector2 PointerHoldOffset { get => pointerHoldOffset; set => pointerHoldOffset = value; }

    /// <summary>How much of the lift it has, from 0 to 1.</summary>
    public float OffsetAnimationProgress { get => offsetAnimationProgress; set => offsetAnimationProgress = value; }

    /// <summary>The finger's recent way in a frame, by which a throw is judged.</summary>
    public Vector2 SmoothedDelta { get => smoothedDelta; set => smoothedDelta = value; }

    /// <summary>How high its foot is while it stands upright. Of what lies on its side, that is above or below the ground.</summary>
    public float GetLowestPoint => Transform.Y + supportCollider.Offset.Y - supportCollider.Bounds.Extents.Y;

    /// <summary>Half its height <i>below</i> its pivot; the scrolling of tall rooms is tuned to that.</summary>
    public float GetHighestPoint => Transform.Y - draggableCollider.Bounds.Extents.Y;

    /// <summary>Where a finger last held it.</summary>
    internal Vector2 Finger => lastPointerPosition;

    /// <summary>Of what one sees of it: its pivot may be at its foot, or at the end of its handle.</summary>
    internal Vector2 Middle => draggableCollider.Bounds.Center.XY();

    public Room? GetCurrentRoom => roomManager?.CurrentRoom;

    /// <summary>Whether it was made in this room, and its first holder is still there.</summary>
    public bool IsOriginallyFromThisRoom =>
        GetCurrentRoom is { } room && room.Name == originalRoom && FindStored(originalParent) != null;

    /// <summary>Whether somebody has it on: then it comes off by a finger on it, and beside it a finger means whoever wears it.</summary>
    internal bool IsWorn => GetComponent<SocketHandlerBase>()?.CurrentSocket is { } place && place.HasTag(SocketTagValues.Worn);

    bool IInput.TakesOneFinger => true;

    protected override void WhenCreated()
    {
        InitializeRoomManager();
        if (string.IsNullOrEmpty(originalRoom) && GetCurrentRoom is { } room) originalRoom = room.Name;
    }

    protected override void Start()
    {
        if (roomManager == null) InitializeRoomManager();
        roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        if (draggableRigidbody2D == null) return;
        draggableRigidbody2D.FreezeRotation = true;
        draggableRigidbody2D.GravityScale = gravityScale;
    }

    protected override void WhenDestroyed() => roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;

    public abstract void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex);

    public abstract void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded);

    public abstract void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <summary>Lets it fall, through the given colliders.</summary>
    public abstract void BeginFall(Collider2D[]? collidersToIgnore);

    public virtual bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) =>
        shouldIgnoreBackground.AllTrue(worldPosition, pointerIndex);

    public virtual SortingGroup? GetSortingGroup() => sortingGroup;

    public virtual Collider2D? GetCollider() => draggableCollider;

    public virtual bool CanBlock(IBlocker toBlock) => !IsWorn && shouldBlockInputBehind.AllTrue(toBlock);

    public virtual bool CanBeBlockedBy(IBlocker[] blockers) => canBeBlocked.AllTrue(blockers);

    public virtual bool IsValidBlocker() => IsEnabled;

    public Collider2D GetSupportCollider() => supportCollider;

    public Rigidbody2D GetRigidbody() => draggableRigidbody2D;

    public void SetCollider(Collider2D collider) => draggableCollider = collider;

    /// <summary>Switches the main collider off, and this one on in its place.</summary>
    public void SwapCollider(Collider2D collider)
    {
        draggableCollider.OrNone()?.IsEnabled = false;
        draggableCollider = collider;
        collider.IsEnabled = true;
    }

    /// <summary>Anything but a component changes nothing.</summary>
    public void SetOriginalParent(object? parent)
    {
        if (parent is Component holder) (originalParent ??= new()).SetStoredComponent(holder);
    }

    /// <summary>It grows back in whichever room it is destroyed: in its first holder, or else as lost property.</summary>
    public void BelongToEveryRoom() => originalRoom = EVERY_ROOM;

    public void ShowSprites() => this.SetSpritesActive(true);

    public void HideSprites() => this.SetSpritesActive(false);

    public void InitializeRoomManager() => ManagerRunner.FindManagerRunner()?.FillManager(ref roomManager);

    /// <summary>The remembered holder, if it is in a room that is loaded.</summary>
    internal static Component? FindStored(RComponent? holder) =>
        holder?.FindStoredComponent(ManagerRunner.Find<RoomManager>()?.AssetDatabase);

    protected virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (isRespawning)
        {
            // It belongs in another thing, and that is being sent home: it goes along.
            Draggable? owner = FindStored(originalParent)?.GetComponentAbove<Draggable>(includeInactive: true);
            if (owner != null && room.IsInDestroyList(owner.GameObject)) SendHomeFrom(room);
        }
        else if (draggableRigidbody2D.OrNone() is { IsSimulated: false } body &&
            Transform.Parent is { } parent && parent.GetComponent<SocketBase>() is null)
        {
            // Saved like this, no finger could ever find it again.
            body.IsSimulated = true;
            BeginFall(null);
        }
    }

    /// <summary>When the room is next saved, it goes back to the one it came from.</summary>
    protected void SendHomeFrom(Room? room)
    {
        if (roomManager?.AssetDatabase is { } database)
            room?.AddToDestroyList(database.GetIdentifier(GameObject.InstanceId), GameObject);
    }
}
