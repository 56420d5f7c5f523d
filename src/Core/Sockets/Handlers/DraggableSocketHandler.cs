using Framework.Extensions;

namespace Framework.Core.Sockets;

/// <summary>
/// Lets a finger put an item into sockets. While the item is held over a socket, it shows where it would sit there. It snaps into the
/// socket when it is let go, and can be dragged out again.
/// </summary>
[Saved]
public sealed partial class DraggableSocketHandler : SocketHandlerBase
{
    private const float TURN_UPRIGHT_SECONDS = 0.1f;
    private const float FLOOR_SEARCH_DEPTH = 5; // units below the item

    public Draggable draggable = null!; // the one on the same object, which is found by itself; read it through Item
    public bool allowSnapPreview = true;
    public SnapModule[] snapModules = []; // the parts that a preview moves; the item's first child, its picture, is always one
    public FrameworkEvent snappedToSocket = new(); // for content: a preview has brought the picture to a socket
    public FrameworkEvent unsnappedFromSocket = new(); // for content: the preview has ended

    // The colliders that the item has outside sockets, as RecordColliders has found them. In a socket, it may have others.
    public Vector2 originalDraggableColliderSize; // width and height or, for a circle, the radius as x; 0 if nothing is recorded yet
    public Vector2 originalDraggableColliderOffset; // from the item's pivot
    public Vector2 originalSupportColliderOffset; // from the item's pivot
    public bool originalColliderChanged; // the item has the colliders for the socket that it is in
    public bool originalColliderIsCircle; // nothing reads this; only the save format needs it

    // Prevents previews from when the item arrives in a socket until it has left that socket's zone. Without this, the picture of an item
    // that is taken out would at once go back to the socket. Two things end this earlier: a finger drags the item out of a socket that
    // never has previews, or somebody is fetched out of a socket.
    public bool snapDisabled;

    public Action<Transform>? onSnappedToSocket; // the same as snappedToSocket, for components; tells to which snap point
    public Action<Transform>? onUnsnappedFromSocket;
    public OverrideSnappingOffset? overrideSnappingOffset;

    private RoomManager? _roomManager;

    /// <summary>Gives the item another spot in a socket.</summary>
    /// <param name="offset">The item's usual spot, measured from the snap point.</param>
    /// <returns>The other spot, measured from the snap point.</returns>
    public delegate Vector2 OverrideSnappingOffset(SocketBase socket, Vector2 offset);

    // A socket may receive an inactive item, for which WhenCreated hasn't run yet. So "draggable" is found when it is first needed.
    private Draggable Item => draggable = draggable.OrNone() ?? GetComponent<Draggable>()!;

    protected override void SetDefaults() => draggable = Item;

    protected override void WhenCreated()
    {
        draggable = GetComponent<Draggable>()!;
        if (draggable != null)
        {
            draggable.onPointerDrag += Draggable_OnPointerDrag;
            draggable.onPointerUp += Draggable_OnPointerUp;
            draggable.shouldTryToDoPlacement += ShouldTryToDoPlacement;
            draggable.onDestroyed += Draggable_onDestroyed;
            RecordColliders();
        }
        _snapper.OnLockEnd += OnSnapped;
        _snapper.OnUnlock += OnUnSnapped;
        AddPictureToSnapModules();
    }

    protected override void Start()
    {
        _roomManager = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        if (draggable != null)
        {
            draggable.onPointerDrag -= Draggable_OnPointerDrag;
            draggable.onPointerUp -= Draggable_OnPointerUp;
            draggable.shouldTryToDoPlacement -= ShouldTryToDoPlacement;
            draggable.onDestroyed -= Draggable_onDestroyed;
        }
        _snapper.OnLockEnd -= OnSnapped;
        _snapper.OnUnlock -= OnUnSnapped;

        // A socket may refuse to let the item go, as it does while it is switched off. It must not count a destroyed item for good.
        bool hasLeftSocket = DiscardFromCurrentSocket(drop: false);
        if (!hasLeftSocket) CurrentSocket?.ForceRemoveFromElements(this);
    }

    public override bool OnlyHoverAndDontReceive(Socket socket) => HasTag(socket.tags) is { hoverOnly: true };

    /// <summary>Makes the item fall out of its socket, if the socket would not take it any more.</summary>
    public void ReCheckIfCanReceiveInCurrentSocket()
    {
        if (!InSocket) return;
        var dragData = DraggableEventData.CreateDraggableEventData(Item);
        bool mayStay = ShouldBeReceivedBySocket(CurrentSocket, _arrival?.Touching, dragData);
        if (!mayStay) DiscardFromCurrentSocket(drop: true);
    }

    public override bool DiscardFromCurrentSocket(bool drop)
    {
        if (!InSocket) return true;
        Zone? zone = CurrentSocket.zone;
        if (!CurrentSocket.TryToRemove(this, drop: false, supressWarnings: true)) return false;
        if (drop) DropInFront(zone);
        CurrentSocket = null;
        return true;
    }

    /// <summary>Takes the item out of its socket in any case, even if the socket is switched off or won't let the item go.</summary>
    /// <param name="drop">Whether the item falls down in front of the socket. If not, it stays where it is.</param>
    internal void ForceOutOfSocket(bool drop)
    {
        bool hasLeftSocket = DiscardFromCurrentSocket(drop);
        if (!hasLeftSocket) CurrentSocket?.ForceRemove(this, drop);
    }

    public override void DropInFront(Zone? zone)
    {
        CancelSnap();
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.One;
        List<Collider2D> fallsPast = Item.GetCollidersToIgnore(zone, FLOOR_SEARCH_DEPTH, LayerMaskNames.L_FLOOR);
        Item.BeginFall([.. fallsPast]);

        bool isPerson = GetComponent<CharacterController>() is not null;
        if (isPerson) Item.StepAside(); // after BeginFall, which notes what they fall past
    }

    /// <summary>Returns whether the item may look for a surface when it is let go: only if no socket has it.</summary>
    public bool ShouldTryToDoPlacement(Vector2 position, int pointerIndex, bool discarded) => !InSocket;

    // Several reasons may apply. The first one is returned, and written to a developer's log.
    internal override Refusal? FindRefusalBy(
        SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData)
    {
        if (socket is not Socket tagged || !FitsTagsOf(tagged)) return Refusal.NoSharedTag;
        var fit = new SocketFit(Item, GetTagData(tagged)!, tagged);
        if (!fit.IsAsFullAsWanted()) return Refusal.Full;
        if (zoneEventData is not null)
        {
            if (!fit.CanEnterFromHere(zoneEventData)) return Refusal.LiesWrong;
            if (Item.IsOverBoardAbove(tagged) || IsMeantForRivalOf(tagged, zoneEventData)) return Refusal.MeantForAnother;
        }
        return base.FindRefusalBy(socket, zoneEventData, draggableEventData);
    }

    private void Draggable_OnPointerDrag(DragInputData inputData)
    {
        if (!InSocket) return;
        Socket left = CurrentSocket;
        if (!left.TryToRemove(this, drop: false)) return;

        // A hand, for example, never has previews. A cup that is dragged out of it may show at once how it goes to the mouth of the person
        // who has held it.
        if (!left.allowSnapPreview) snapDisabled = false;
        _straightening = Item.TransformRotate(angle: 0, TURN_UPRIGHT_SECONDS);
    }

    // If the item is over a socket that was switched off meanwhile, OnOverSocketExit is never called, and the picture would stay at the
    // socket.
    private void Draggable_OnPointerUp(UpInputData inputData) => _snapper.Unlock();

    private void Draggable_onDestroyed(Draggable destroyed) => DiscardFromCurrentSocket(drop: false);

    private void RoomManager_OnRoomBeforeSave(Room room) => ComeToRest();

    /// <summary>A part of the item that a preview moves to a socket.</summary>
    [Saved]
    public class SnapModule
    {
        public Transform? transform;
        public float rate = 1; // the share of the way to the socket that the part moves, from 0 to 1
    }
}
