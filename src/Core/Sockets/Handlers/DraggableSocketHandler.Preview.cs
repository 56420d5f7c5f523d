using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;
using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

// Carried over a socket, the item's picture slips to where it would sit, while the item stays under the finger.
public sealed partial class DraggableSocketHandler
{
    private readonly DraggableSnap _snapper = new();

    /// <summary>Let go now, it would sit where its picture shows it.</summary>
    public bool IsAboutToSnap => _snapper.IsLocked;

    public override void OnOverSocketEnter(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (InSocket && !OnlyHoverAndDontReceive(AsSocket(socket))) return;
        _meantFor = socket;
        BeginPreview(AsSocket(socket), zoneEventData, draggableEventData);
        base.OnOverSocketEnter(socket, zoneEventData, draggableEventData);
    }

    public override void OnOverSocketStay(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!_snapper.IsLocked) BeginPreview(AsSocket(socket), zoneEventData, draggableEventData); // of two sockets, it has left the first
        _snapper.Update();
        base.OnOverSocketStay(socket, zoneEventData, draggableEventData);
    }

    public override void OnOverSocketExit(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        snapDisabled = false;
        _snapper.Unlock();
        base.OnOverSocketExit(socket, zoneEventData, draggableEventData);
    }

    /// <summary>Then it is not yet known which of the zone's sockets would get the item.</summary>
    public bool HasSocketDistributor(Socket? socket) =>
        socket.OrNone()?.zone.OrNone()?.GetComponent<ZoneSocketDistributor>() != null;

    /// <summary>Whether the mode gives the same place wherever the item is let go.</summary>
    public bool ShouldSnapOnEnter(SnapAxisMode mode) =>
        mode is not (SnapAxisMode.None or SnapAxisMode.InsideCollider or SnapAxisMode.BaseInsideCollider);

    private void BeginPreview(Socket socket, ZoneEventData zoneEventData, DraggableEventData drag)
    {
        // A press alone puts it nowhere, and what hops at a tap would stay where the preview had moved it.
        if (drag.draggable is { WasDragged: false }) return;

        SocketHandlerTagData? entry = GetTagData(socket);
        Vector2? ownPlace = entry?[Effect.SnapOverride];
        bool isWanted = ownPlace.HasValue || (allowSnapPreview && socket.allowSnapPreview);
        if (!isWanted || snapDisabled || HasSocketDistributor(socket)) return;

        ReceiveData data = socket.receiveData;
        _snapper.snapX = ShouldSnapOnEnter(data.snapAxisX);
        _snapper.snapY = ShouldSnapOnEnter(data.snapAxisY);
        if (!(_snapper.snapX || _snapper.snapY) || data.snapTransform == null) return;

        _snapper.nextSnapIsInstant |= entry?[Effect.InstantSnap] is not null;
        Vector2 place = ownPlace ?? PlaceIn(socket, data, zoneEventData);
        _snapper.Lock(snapModules, data.snapTransform, offset: -place);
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
