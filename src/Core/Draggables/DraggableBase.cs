using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Core;

/// <summary>Holds the settings of a thing that a finger can pick up, and all that is saved of the thing.</summary>
/// <remarks>
/// Each other file of this class has one subject: <c>DraggableBase.Home</c> is about where the thing belongs, <c>Finger</c> about the
/// finger that has it, <c>Blocking</c> about what lies in front of it, <c>Zones</c> about the zones under it, and <c>Events</c> declares
/// its events. What the thing does by itself is in <see cref="Draggable"/>.
/// </remarks>
public abstract partial class DraggableBase : Behaviour
{
    public const float respawnScaleDuration = 0.5f; // seconds in which a thing that comes back grows to its full size
    public const float minDropSoundVolume = 0.15f;

    // Events for content, which are saved with the thing. Components listen to the C# events in DraggableBase.Events.
    public FrameworkEvent pointerDown = new();
    public FrameworkEvent pointerUp = new();
    public FrameworkEvent pointerTap = new();

    [RequiredField] public Collider2D draggableCollider = null!; // the touch area, a trigger that fingers and zones meet
    [RequiredField] public Collider2D supportCollider = null!; // a small solid box at the foot, with which the thing stands on surfaces
    [RequiredField] public Rigidbody2D draggableRigidbody2D = null!;
    [RequiredField] public SortingGroup sortingGroup = null!;

    // How far from the finger a small thing is held, so that the child can see it: see DraggableLockToCursorModule.
    public float xOffsetInHand;
    public float yOffsetInHand;

    public SoundManager.DefaultDropSounds dropSound;
    public float dropSoundPitch = 1;
    public AudioClip? customDropSound;
    public float respawnInterval = 30; // seconds until the thing comes back after it was thrown away
    public bool ignoreGravity; // the thing stays wherever it is let go
    public float inputCoolDown = 0.2f; // seconds between two taps
    public bool destroyForever; // the thing never comes back
    public bool destroyOnlyIfActive; // the thing can't be thrown away while it is switched off
    public float gravityScale = 2;
    public bool kinematicWhenDown = true; // whether the thing lies still at its first touch of the ground, and doesn't bounce or roll on
    public bool resetScaleAndRotationOnDrag = true; // a finger that picks the thing up turns it upright and gives it its full size
    public float resetScaleAndRotationDuration = 0.1f; // seconds
    public KeyTag? keyTag; // what kind of thing this is, for props that look for certain kinds

    // The thing's home: see DraggableBase.Home.
    public Vector3 initialLocalPosition; // in its first holder
    public Quaternion initialRotation; // in its first holder
    public RComponent[] alternateParentsIdentifiers = []; // holders that may take the thing back if the first one can't, in this order
    [Saved] protected internal RComponent? originalParent = new(); // the first holder
    [Saved] protected internal string originalRoom = ""; // the name of the first holder's room, or EVERY_ROOM
    [Saved] protected internal bool isRespawning; // the thing was thrown away, and has yet to come back

    /// <summary>Whether the next landing is silent. The first landing of a thing that was just made or loaded always is.</summary>
    [NotSaved] public bool muteNextDropsound = true;

    protected float startFallPosition; // the height at which the thing began to fall
    protected Collider2D[] ignoredColliders = []; // what the thing falls through until its present fall ends

    // The tweens that move, turn and scale the thing into a holder.
    protected Tween? offsetTweener;
    protected Tween? rotateTweener;
    protected Tween? scaleTweener;

    protected RoomManager? roomManager;

    // Each of these does a part of the thing's work. It is null until it is needed: see Draggable.Modules.
    protected DraggableFallCollidersModuleBase? fallCollidersModule;
    protected DraggableRespawnModuleBase? respawnModule;
    protected DraggableCameraMovementModuleBase? cameraMovementModule;
    protected DraggableLockToCursorModuleBase? lockToCursorModule;
    protected DraggablePlacementFallModuleBase? placementFallModule;

    public bool DestroyOnlyIfActive { get => destroyOnlyIfActive; set => destroyOnlyIfActive = value; }

    /// <summary>What the thing falls through until its present fall ends.</summary>
    public Collider2D[] IgnoredColliders { get => ignoredColliders; set => ignoredColliders = value; }

    /// <summary>The height of the foot of a thing that stands upright. For a thing that lies on its side, this is not the ground.</summary>
    internal float FootY => Transform.Y + supportCollider.Offset.Y - supportCollider.Bounds.Extents.Y;

    /// <inheritdoc cref="FootY"/>
    public float GetLowestPoint => FootY;

    /// <summary>
    /// The height at which the thing is taken to be when it decides whether the view of a tall room moves up. Though the name says
    /// otherwise, this is half the thing's own height <i>below</i> its pivot.
    /// </summary>
    public float GetHighestPoint => Transform.Y - draggableCollider.Bounds.Extents.Y;

    /// <summary>
    /// The middle of the touch area, and so of what a child sees. The pivot may be at the thing's foot, or at its handle.
    /// </summary>
    internal Vector2 Middle => draggableCollider.Bounds.Center.XY();

    public Room? GetCurrentRoom => roomManager?.CurrentRoom;

    /// <summary>Whether the thing is a person: a finger can carry people, too.</summary>
    internal bool IsPerson => GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;

    /// <summary>Whether the thing is a toy, and not a person, a pet or a fairy.</summary>
    internal bool IsToy =>
        GetComponent<CharacterBase>() is null && GetComponent<PetBase>() is null && GetComponent<LumaretGlisk>() is null;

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

    /// <summary>Lets the thing fall, and pass through the given colliders.</summary>
    public abstract void BeginFall(Collider2D[]? collidersToIgnore);

    public Collider2D GetSupportCollider() => supportCollider;

    public Rigidbody2D GetRigidbody() => draggableRigidbody2D;

    public void SetCollider(Collider2D collider) => draggableCollider = collider;

    /// <summary>Switches the touch area off, and the given one on in its place.</summary>
    public void SwapCollider(Collider2D collider)
    {
        draggableCollider.OrNone()?.IsEnabled = false;
        draggableCollider = collider;
        collider.IsEnabled = true;
    }

    public void ShowSprites() => this.SetSpritesActive(true);

    public void HideSprites() => this.SetSpritesActive(false);

    public void InitializeRoomManager() => ManagerRunner.FindManagerRunner()?.FillManager(ref roomManager);

    protected virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (isRespawning) GoHomeWithOwner(room);
        else FallIfWithoutPhysics();
    }

    /// <summary>
    /// Lets the thing fall if it is in no socket and its physics are off. If it were saved like this, no finger could ever find it again.
    /// </summary>
    private void FallIfWithoutPhysics()
    {
        if (draggableRigidbody2D.OrNone() is not { IsSimulated: false } body) return;
        if (Transform.Parent is not { } parent || parent.GetComponent<SocketBase>() is not null) return;
        body.IsSimulated = true;
        BeginFall(null);
    }
}
