using Framework.Extensions;

namespace Framework.Core.Sockets;

/// <summary>Lets an item show where it would sit in a socket, snap into it when let go, and be dragged out again.</summary>
[Saved]
public sealed partial class DraggableSocketHandler : SocketHandlerBase
{
    private const float TURNS_UPRIGHT_IN = 0.1f; // seconds
    private const float FLOOR_WITHIN = 5; // units below a socket

    public Draggable draggable = null!; // found on its object
    public bool allowSnapPreview = true;
    public SnapModule[] snapModules = []; // the first child, its picture, is added by itself
    public FrameworkEvent snappedToSocket = new();
    public FrameworkEvent unsnappedFromSocket = new();
    public Vector2 originalDraggableColliderSize;
    public Vector2 originalDraggableColliderOffset;
    public Vector2 originalSupportColliderOffset;
    // Only the save format asks for the second.
    public bool originalColliderChanged;
    public bool originalColliderIsCircle;
    public bool snapDisabled; // just out of a socket: no preview until it has left that socket's zone

    public Action<Transform>? onSnappedToSocket;
    public Action<Transform>? onUnsnappedFromSocket;
    public OverrideSnappingOffset? overrideSnappingOffset;

    private RoomManager? _roomManager;

    /// <summary>Given where the item would sit, from the snap point, answers where it is to sit.</summary>
    public delegate Vector2 OverrideSnappingOffset(SocketBase socket, Vector2 offset);

    public override bool OnlyHoverAndDontReceive(Socket socket) => HasTag(socket.tags) is { hoverOnly: true };

    /// <summary>Drops out of its socket if that would not take it any more.</summary>
    public void ReCheckIfCanReceiveInCurrentSocket()
    {
        var dragData = DraggableEventData.CreateDraggableEventData(Item);
        if (InSocket && !ShouldBeReceivedBySocket(CurrentSocket, _zoneEventData, dragData)) DiscardFromCurrentSocket(drop: true);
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

    /// <summary>The same out of one that is switched off, and so lets nothing go.</summary>
    internal void LeaveSocket(bool drop)
    {
        if (DiscardFromCurrentSocket(drop) || CurrentSocket is not { } holder) return;
        bool wasEnabled = holder.IsEnabled;
        holder.IsEnabled = true;
        holder.RemoveInternal(this, drop);
        holder.IsEnabled = wasEnabled;
    }

    /// <summary>Falls past the furniture that the zone belongs to, and lands before it.</summary>
    public override void DropInFront(Zone? zone)
    {
        CancelSnap();
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.One;
        Item.BeginFall(zone == null ? [] : [.. Item.GetCollidersToIgnore(zone, FLOOR_WITHIN, LayerMaskNames.L_FLOOR)]);
        if (GetComponent<CharacterController>() is not null) Item.StepAside(); // only now is it known what they fall past
    }

    public bool ShouldTryToDoPlacement(Vector2 position, int pointerIndex, bool discarded) => !InSocket;

    internal override Refusal? WhyNotInto(
        SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData)
    {
        if (socket is not Socket tagged || !FitsTagsOf(tagged)) return Refusal.NoSharedTag;
        var fit = new SocketFit(Item, GetTagData(tagged)!, tagged);
        if (!fit.SuitsFullness()) return Refusal.Full;
        if (zoneEventData is not null && !fit.LiesRight(zoneEventData)) return Refusal.LiesWrong;
        if (zoneEventData is not null && IsMeantForAnother(tagged, zoneEventData)) return Refusal.MeantForAnother;
        return base.WhyNotInto(socket, zoneEventData, draggableEventData);
    }

    // Sockets may ask and receive before any hook of an inactive item has run.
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

        // A socket that is off keeps what it has, and would be full of nothing for good.
        if (!DiscardFromCurrentSocket(drop: false)) CurrentSocket?.ForceRemoveFromElements(this);
    }

    private void Draggable_OnPointerDrag(DragInputData inputData)
    {
        if (!InSocket) return;
        Socket left = CurrentSocket;
        if (!left.TryToRemove(this, drop: false)) return;
        snapDisabled &= left.allowSnapPreview; // a hand never shows one, and from there a cup goes straight to its holder's lips
        _straightening = draggable.TransformRotate(0, TURNS_UPRIGHT_IN, 0, null, null);
    }

    // Over a socket that was switched off meanwhile no exit comes: the picture would stay beside the item.
    private void Draggable_OnPointerUp(UpInputData inputData) => _snapper.Unlock();

    private void Draggable_onDestroyed(Draggable destroyed) => DiscardFromCurrentSocket(drop: false);

    private void RoomManager_OnRoomBeforeSave(Room room) => ComeToRest();

    /// <summary>A part of the item that the preview moves.</summary>
    [Saved]
    public class SnapModule
    {
        public Transform? transform;
        public float rate = 1; // how much of the way to the socket it goes
    }
}
