using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Core;

/// <summary>Holds all that is known of a thing that a finger can pick up: its settings, its state, and where it belongs.</summary>
public abstract partial class DraggableBase : Behaviour, IInput, IBlocker
{
    public const float TapBias = 0.15f; // seconds
    public const float respawnScaleDuration = 0.5f; // seconds
    public const float cameraSpeed = 0.4f; // its square is the way that the view moves in a frame, in units
    public const float minDropSoundVolume = 0.15f;

    /// <summary>Stands in place of a room's name, for a thing whose first holder moves between rooms.</summary>
    protected const string EVERY_ROOM = "*";

    // Events for content, which are saved with the thing. Components listen to the C# events in DraggableBase.Events.
    public FrameworkEvent pointerDown = new();
    public FrameworkEvent pointerUp = new();
    public FrameworkEvent pointerTap = new();
    [RequiredField] public Collider2D draggableCollider = null!; // a trigger: what fingers and zones meet
    [RequiredField] public Collider2D supportCollider = null!; // a small solid box: what it stands on
    [RequiredField] public Rigidbody2D draggableRigidbody2D = null!;
    [RequiredField] public SortingGroup sortingGroup = null!;
    // How far a small thing is held from the finger, so that it can be seen; see DraggableLockToCursorModule.
    public float xOffsetInHand;
    public float yOffsetInHand;
    public SoundManager.DefaultDropSounds dropSound;
    public float dropSoundPitch = 1;
    public AudioClip? customDropSound;
    public float respawnInterval = 30; // seconds until it comes back once it was thrown away
    public bool ignoreGravity; // it stays wherever it is let go
    public float inputCoolDown = 0.2f; // seconds between two taps
    public bool destroyForever; // it never comes back
    public bool destroyOnlyIfActive; // it can't be thrown away while it is switched off
    public float gravityScale = 2;
    public bool kinematicWhenDown = true; // off: it bounces and rolls on
    public bool resetScaleAndRotationOnDrag = true; // it turns upright and gets its full size when a finger picks it up
    public float resetScaleAndRotationDuration = 0.1f; // seconds
    public KeyTag? keyTag; // says what kind of thing it is, for props that look for certain kinds
    // Where it first stood, in its first holder and in that one's room. It comes back there.
    public Vector3 initialLocalPosition;
    public Quaternion initialRotation;
    public RComponent[] alternateParentsIdentifiers = []; // these may take it back in place of its first holder, in this order
    [Saved] protected internal RComponent? originalParent = new();
    [Saved] protected internal string originalRoom = "";
    [Saved] protected internal bool isRespawning; // it was thrown away, and has yet to come back

    /// <summary>Whether the next landing is silent. So is the first one of a thing that was just made or loaded.</summary>
    [NotSaved] public bool muteNextDropsound = true;

    /// <summary>Whether the next release ends a drag and is no tap, however soon it comes.</summary>
    [NotSaved] public bool skipNextTap;

    // Questions to the listeners. The answer is yes only if all of them say yes.
    public Interogation<Vector2, int> shouldIgnoreBackground = new(); // a finger that moves on the thing doesn't slide the room
    public Interogation<Vector2, int> shouldFollowPointer = new(); // the thing moves with the finger that drags it
    public Interogation<Vector2, int, bool> shouldTryToDoPlacement = new(); // it may land where it is let go: nothing has taken it yet
    public Interogation<IBlocker> shouldBlockInputBehind = new();
    public Interogation<IBlocker[]> canBeBlocked = new();
    public Interogation shouldUpdateSortingOrderInHand = new(); // it is drawn before everything else while a finger drags it

    // What the finger does with it. The properties further down say more.
    protected bool isInHand;
    protected bool wasDragged;
    protected bool tapCoolingDown; // it was just tapped, and answers no other tap yet
    protected Vector2 lastPointerPosition;
    protected Vector2 smoothedDelta;
    protected Vector2 pointerDownOffset;
    protected Vector2 pointerHoldOffset;
    protected float pointerDownTime;
    protected float cameraMovementTriggerOffset;
    protected float offsetAnimationProgress;

    protected float startFallPosition; // the height at which it began to fall
    protected Collider2D[] ignoredColliders = [];

    // These move it into a holder.
    protected Tween? offsetTweener;
    protected Tween? rotateTweener;
    protected Tween? scaleTweener;

    protected RoomManager? roomManager;
    protected DraggableFallCollidersModuleBase? fallCollidersModule;
    protected DraggableRespawnModuleBase? respawnModule;
    protected DraggableCameraMovementModuleBase? cameraMovementModule;
    protected DraggableLockToCursorModuleBase? lockToCursorModule;
    protected DraggablePlacementFallModuleBase? placementFallModule;

    /// <summary>Whether a finger is on the thing, from press to release.</summary>
    public bool IsInHand => isInHand;

    /// <summary>Whether the finger that is on the thing, or was on it last, has moved it.</summary>
    public bool WasDragged => wasDragged;

    public bool IsRespawning { get => isRespawning; set => isRespawning = value; }

    public bool DestroyOnlyIfActive { get => destroyOnlyIfActive; set => destroyOnlyIfActive = value; }

    /// <summary>The holder in which the thing was first placed.</summary>
    public RComponent? OriginalParent => originalParent;

    /// <summary>Half the width of the thing, as it was at the press.</summary>
    public float CameraMovementTriggerOffset => cameraMovementTriggerOffset;

    /// <summary>What the thing falls through until its present fall ends.</summary>
    public Collider2D[] IgnoredColliders { get => ignoredColliders; set => ignoredColliders = value; }

    /// <summary>The way from the spot that was grabbed to the pivot, in the thing's own units.</summary>
    public Vector2 PointerDownOffset { get => pointerDownOffset; set => pointerDownOffset = value; }

    /// <summary>How far the thing is held from the finger, once it has moved there.</summary>
    public Vector2 PointerHoldOffset { get => pointerHoldOffset; set => pointerHoldOffset = value; }

    /// <summary>The share of <see cref="PointerHoldOffset"/> that the thing has moved already, from 0 to 1.</summary>
    public float OffsetAnimationProgress { get => offsetAnimationProgress; set => offsetAnimationProgress = value; }

    /// <summary>The way of the finger in a frame, as an average of the latest frames. It tells whether the thing is thrown.</summary>
    public Vector2 SmoothedDelta { get => smoothedDelta; set => smoothedDelta = value; }

    /// <summary>The height of the foot of a thing that stands upright. For a thing that lies on its side, this is not the ground.</summary>
    public float GetLowestPoint => Transform.Y + supportCollider.Offset.Y - supportCollider.Bounds.Extents.Y;

    /// <summary>
    /// A height that is half the thing's own height <i>below</i> its pivot, though the name says otherwise. The scrolling of tall rooms is
    /// tuned to it.
    /// </summary>
    public float GetHighestPoint => Transform.Y - draggableCollider.Bounds.Extents.Y;

    /// <summary>The point at which a finger last held the thing.</summary>
    internal Vector2 Finger => lastPointerPosition;

    /// <summary>The middle of what one sees of the thing. Its pivot may be at its foot, or at the end of its handle.</summary>
    internal Vector2 Middle => draggableCollider.Bounds.Center.XY();

    public Room? GetCurrentRoom => roomManager?.CurrentRoom;

    /// <summary>Whether the thing was made in this room, and its first holder is still here.</summary>
    public bool IsOriginallyFromThisRoom =>
        GetCurrentRoom is { } room && room.Name == originalRoom && FindStored(originalParent) != null;

    /// <summary>Whether the thing is a person: a finger can carry people, too.</summary>
    internal bool IsPerson => GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;

    /// <summary>Whether the thing is a toy, and not a person, a pet or a fairy.</summary>
    internal bool IsToy =>
        GetComponent<CharacterBase>() is null && GetComponent<PetBase>() is null && GetComponent<LumaretGlisk>() is null;

    /// <summary>
    /// Whether somebody wears the thing. A finger takes it off them only by the thing itself, and beside it grabs its wearer.
    /// </summary>
    internal bool IsWorn => GetComponent<SocketHandlerBase>()?.CurrentSocket is { } socket && socket.HasTag(SocketTagValues.Worn);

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

    /// <summary>Lets the thing fall, and pass through the given colliders.</summary>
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

    /// <summary>Switches the main collider off, and the given one on in its place.</summary>
    public void SwapCollider(Collider2D collider)
    {
        draggableCollider.OrNone()?.IsEnabled = false;
        draggableCollider = collider;
        collider.IsEnabled = true;
    }

    /// <summary>Sets the holder in which the thing comes back. Anything but a component changes nothing.</summary>
    public void SetOriginalParent(object? parent)
    {
        if (parent is Component holder) (originalParent ??= new()).SetStoredComponent(holder);
    }

    /// <summary>
    /// Lets the thing come back in whichever room it is thrown away: in its first holder if that is there, or else as lost property.
    /// </summary>
    public void BelongToEveryRoom() => originalRoom = EVERY_ROOM;

    public void ShowSprites() => this.SetSpritesActive(true);

    public void HideSprites() => this.SetSpritesActive(false);

    public void InitializeRoomManager() => ManagerRunner.FindManagerRunner()?.FillManager(ref roomManager);

    /// <summary>Finds a remembered holder, if it is in a room that is loaded.</summary>
    internal static Component? FindStored(RComponent? holder) =>
        holder?.FindStoredComponent(ManagerRunner.Find<RoomManager>()?.AssetDatabase);

    protected virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (isRespawning)
        {
            // If the thing belongs in another one that is being sent home, it goes along.
            Draggable? owner = FindStored(originalParent)?.GetComponentAbove<Draggable>(includeInactive: true);
            if (owner != null && room.IsInDestroyList(owner.GameObject)) SendHomeFrom(room);
        }
        else if (draggableRigidbody2D.OrNone() is { IsSimulated: false } body &&
            Transform.Parent is { } parent && parent.GetComponent<SocketBase>() is null)
        {
            // If it were saved without its physics, no finger could ever find it again.
            body.IsSimulated = true;
            BeginFall(null);
        }
    }

    /// <summary>Makes the next save of a room send the thing back to the room from which it came.</summary>
    protected void SendHomeFrom(Room? room)
    {
        if (roomManager?.AssetDatabase is { } database)
            room?.AddToDestroyList(database.GetIdentifier(GameObject.InstanceId), GameObject);
    }
}
