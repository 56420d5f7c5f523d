using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;
using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

// The preview: while a finger carries the item over a socket, its picture moves to where the item would sit there. The item itself stays
// under the finger.
public sealed partial class DraggableSocketHandler
{
    private readonly DraggableSnap _snapper = new(); // moves the picture to the socket, and back to the item

    /// <summary>Whether the picture shows where the item would sit in a socket if it were let go now.</summary>
    public bool IsAboutToSnap => _snapper.IsLocked;

    public override void OnOverSocketEnter(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        // An item that a finger has pressed, but not moved, is still in its socket and goes into no other one. But a tool may do its work
        // from there, as it never goes into the sockets that it works over.
        if (InSocket && !OnlyHoverAndDontReceive(AsSocket(socket))) return;
        _latestSocket = socket;
        BeginPreview(AsSocket(socket), zoneEventData, draggableEventData);
        base.OnOverSocketEnter(socket, zoneEventData, draggableEventData);
    }

    public override void OnOverSocketStay(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        // An item may be over two sockets. When it leaves the one that had its picture, the preview goes on at the other.
        if (!_snapper.IsLocked) BeginPreview(AsSocket(socket), zoneEventData, draggableEventData);
        _snapper.Update();
        base.OnOverSocketStay(socket, zoneEventData, draggableEventData);
    }

    public override void OnOverSocketExit(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        snapDisabled = false;
        _snapper.Unlock();
        base.OnOverSocketExit(socket, zoneEventData, draggableEventData);
    }

    /// <summary>Returns whether a socket shares its zone with others. Which of them gets the item is then unknown until the drop.</summary>
    public bool HasSocketDistributor(Socket? socket) =>
        socket.OrNone()?.zone.OrNone()?.GetComponent<ZoneSocketDistributor>() != null;

    /// <summary>Returns whether a mode gives an item the same spot wherever it is let go, so that a preview can show it.</summary>
    public bool ShouldSnapOnEnter(SnapAxisMode mode) => SpotInSocket.IsSameForAll(mode);

    /// <summary>Begins to move the picture to where the item would sit in a socket, if there is to be a preview.</summary>
    private void BeginPreview(Socket socket, ZoneEventData zoneEventData, DraggableEventData dragData)
    {
        // A finger that only presses the item doesn't move it to a socket. Besides, the picture of an item that hops when it is tapped
        // would end up where the preview had moved it.
        bool isOnlyPressed = dragData.draggable is { WasDragged: false };
        if (isOnlyPressed || snapDisabled || HasSocketDistributor(socket)) return;

        SocketHandlerTagData? entry = GetTagData(socket);
        Vector2? ownSpot = entry?[Effect.SnapOverride]; // with this effect, neither the item nor the socket can switch previews off
        if (ownSpot is null && !(allowSnapPreview && socket.allowSnapPreview)) return;

        // These are set even if there is no preview here. If one goes on at another socket, it then follows the finger along the same axes
        // as it would here.
        ReceiveData data = socket.receiveData;
        _snapper.snapX = ShouldSnapOnEnter(data.snapAxisX);
        _snapper.snapY = ShouldSnapOnEnter(data.snapAxisY);
        bool mayLieAnywhere = !_snapper.snapX && !_snapper.snapY;
        if (mayLieAnywhere || data.snapTransform == null) return;

        if (entry?[Effect.InstantSnap] is not null) _snapper.nextSnapIsInstant = true;
        Vector2 spot = ownSpot ?? new SpotInSocket(this, socket, data, zoneEventData).FindUsual();
        _snapper.Lock(snapModules, data.snapTransform, offset: -spot); // the offset leads from the spot to the snap point
    }

    private void AddPictureToSnapModules()
    {
        snapModules ??= []; // a save may hold null
        if (Transform.Children is not [var picture, ..]) return; // an item's first child is its picture
        if (Array.Exists(snapModules, module => module?.transform == picture)) return;
        snapModules = [.. snapModules, new SnapModule { transform = picture }];
    }

    private void OnSnapped(SnapModule[] targets, Transform anchor)
    {
        snappedToSocket?.Invoke();
        onSnappedToSocket?.Invoke(anchor);
        anchor.GetComponent<Socket>()?.SendSnapPreviewTarget?.Invoke(Transform);
    }

    private void OnUnSnapped(SnapModule[] targets, Transform anchor)
    {
        unsnappedFromSocket?.Invoke();
        onUnsnappedFromSocket?.Invoke(anchor);
    }
}
