using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;
using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

// The preview: while a finger carries the item over a socket, its picture moves to where the item would sit there. The item itself stays
// under the finger.
public sealed partial class DraggableSocketHandler
{
    private readonly DraggableSnap _snapper = new();

    /// <summary>Whether the picture shows where the item would sit in a socket if it were let go now.</summary>
    public bool IsAboutToSnap => _snapper.IsLocked;

    public override void OnOverSocketEnter(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        // An item that a finger has pressed, but not moved, is still in its socket and goes into no other one. But a tool may do its work
        // from there.
        if (InSocket && !OnlyHoverAndDontReceive(AsSocket(socket))) return;
        _latestSocket = socket;
        BeginPreview(AsSocket(socket), zoneEventData, draggableEventData);
        base.OnOverSocketEnter(socket, zoneEventData, draggableEventData);
    }

    public override void OnOverSocketStay(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        // The picture is free if the item has just left another socket, which it was over at the same time.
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

    private void BeginPreview(Socket socket, ZoneEventData zoneEventData, DraggableEventData drag)
    {
        // A finger that only presses the item doesn't move it to a socket. Besides, the picture of an item that hops when it is tapped
        // would end up where the preview had moved it.
        if (drag.draggable is { WasDragged: false }) return;
        if (snapDisabled || HasSocketDistributor(socket)) return;

        SocketHandlerTagData? entry = GetTagData(socket);
        Vector2? spotInPreview = entry?[Effect.SnapOverride];
        bool isWanted = spotInPreview.HasValue || (allowSnapPreview && socket.allowSnapPreview);
        if (!isWanted) return;

        ReceiveData data = socket.receiveData;
        _snapper.snapX = ShouldSnapOnEnter(data.snapAxisX);
        _snapper.snapY = ShouldSnapOnEnter(data.snapAxisY);
        bool mayLieAnywhere = !_snapper.snapX && !_snapper.snapY;
        if (mayLieAnywhere || data.snapTransform == null) return;

        if (entry?[Effect.InstantSnap] is not null) _snapper.nextSnapIsInstant = true;
        Vector2 spot = spotInPreview ?? new SpotInSocket(this, socket, data, zoneEventData).FindUsual();
        _snapper.Lock(snapModules, data.snapTransform, offset: -spot);
    }

    private void AddPictureToSnapModules()
    {
        snapModules ??= [];
        if (Transform.Children is [var picture, ..] && !Array.Exists(snapModules, module => module?.transform == picture))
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
