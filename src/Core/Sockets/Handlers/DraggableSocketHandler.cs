using Framework.Extensions;

namespace Framework.Core.Sockets;

/// <summary>
/// Lets a finger put an item into sockets. The item shows where it would sit while it is held over a socket, snaps into that when it is let
/// go, and can be dragged out again.
/// </summary>
[Saved]
public sealed partial class DraggableSocketHandler : SocketHandlerBase
{
    private const float TURN_UPRIGHT_SECONDS = 0.1f;
    private const float FLOOR_SEARCH_DEPTH = 5; // units below the item

    public Draggable draggable = null!; // the one on the same object, which is found by itself
    public bool allowSnapPreview = true;
    public SnapModule[] snapModules = []; // the parts that a preview moves; the item's first child, its picture, is always one
    public FrameworkEvent snappedToSocket = new();
    public FrameworkEvent unsnappedFromSocket = new();
    public Vector2 originalDraggableColliderSize;
    public Vector2 originalDraggableColliderOffset;
    public Vector2 originalSupportColliderOffset;
    public bool originalColliderChanged; // the item has the colliders for the socket that it is in
    public bool originalColliderIsCircle; // only the save format asks for it
    public bool snapDisabled; // no preview: the item was just taken out of a socket, and is still in that socket's zone

    public Action<Transform>? onSnappedToSocket;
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

        // A socket that is switched off doesn't let the item go, and would count it for good.
        if (!DiscardFromCurrentSocket(drop: false)) CurrentSocket?.ForceRemoveFromElements(this);
    }

    public override bool OnlyHoverAndDontReceive(Socket socket) => HasTag(socket.tags) is { hoverOnly: true };

    /// <summary>Makes the item fall out of its socket, if the socket would not take it any more.</summary>
    public void ReCheckIfCanReceiveInCurrentSocket()
    {
        var dragData = DraggableEventData.CreateDraggableEventData(Item);
        if (InSocket && !ShouldBeReceivedBySocket(CurrentSocket, _arrival?.Over, dragData)) DiscardFromCurrentSocket(drop: true);
    }

    public override bool DiscardFromCurrentSocket(bool drop)
    {
        if (!InSocket) return true;
        Zone? zone = CurrentSocket.zone;
        if (!CurrentSocket.TryToRemove(this, drop: false, suppressWarnings: true)) return false;
        if (drop) DropInFront(zone);
        CurrentSocket = null;
        return true;
    }

    /// <summary>Takes the item out of its socket in any case, even if the socket is switched off or won't let the item go.</summary>
    /// <param name="drop">Whether the item falls down in front of the socket. If not, it stays where it is.</param>
    internal void ForceOutOfSocket(bool drop)
    {
        if (!DiscardFromCurrentSocket(drop)) CurrentSocket?.ForceRemove(this, drop);
    }

    public override void DropInFront(Zone? zone)
    {
        CancelSnap();
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.One;
        List<Collider2D> furniture = Item.GetCollidersToIgnore(zone, FLOOR_SEARCH_DEPTH, LayerMaskNames.L_FLOOR);
        Item.BeginFall([.. furniture]);
        if (GetComponent<CharacterController>() is not null) Item.StepAside(); // after BeginFall, which notes what they fall past
    }

    public bool ShouldTryToDoPlacement(Vector2 position, int pointerIndex, bool discarded) => !InSocket;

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

        // Previews begin again once the item has left this socket's zone, but at once if this socket never shows any. Such a socket is a
        // hand, from which a cup goes straight to the mouth of the person who holds it.
        snapDisabled &= left.allowSnapPreview;
        _straightening = draggable.TransformRotate(0, TURN_UPRIGHT_SECONDS, 0, null, null);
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
