using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// From being taken by a socket to sitting in it, and out again.
public sealed partial class DraggableSocketHandler
{
    private const float STRAIGHTENS_IN = 0.2f; // seconds
    private const float PLACED_VOLUME = 0.3f;
    private const float HEAP = 0.9f; // units
    private const float LAYER = 0.05f; // units

    private Socket? _socket;
    private ReceiveData? _receiveData;
    private ZoneEventData? _zoneEventData;
    private Tween? _moving;
    private Tween? _turning;
    private Tween? _scaling;
    private Tween? _straightening;

    /// <summary>Starts the snap; those who listen hear of it on arrival.</summary>
    public override void ReceivedBySocket(SocketBase socket, ZoneEventData? zoneEventData, ReceiveData? receiveData)
    {
        if (!IsEnabled) return;
        Socket holder = AsSocket(socket);
        ReceiveData data = receiveData ?? socket.receiveData.Duplicate();
        _socket = holder;
        _receiveData = data;
        _zoneEventData = zoneEventData;

        Transform.LocalScale = Vector3.One;
        Item.Rest();
        if (GetTagData(holder) is not { } entry) return;
        CalculateDraggableCollidersSize(entry, active: true);

        Vector2 place = entry[Effect.Offset] ?? default;
        bool hasSnapPoint = data.snapTransform != null;
        if (hasSnapPoint)
        {
            data.snapOffset = FreePlaceIn(holder, data, zoneEventData);
            place += data.snapOffset;
        }
        this.SetParent(holder); // first, for a tween of no length writes its local values at once
        Transform.LocalScale = Vector3.One; // a holder may be smaller than the world
        if (hasSnapPoint && data.snapDuration > 0) GlideTo(place, entry, data);
        else JumpTo(place, entry);

        socket.GetComponent<ColliderMaterialEntity>()?.TriggerPlaced(Transform, draggable, PLACED_VOLUME);
    }

    /// <summary>The arrival: the sound, and the received events of item and socket.</summary>
    public void ReceivedBySocketEnd()
    {
        if (_socket.OrNone() is not { } socket || _receiveData is not { } data) return;
        snapDisabled = true;
        AudioClip? sound = socket.receiveData.receiveSound.OrNone();
        Item.PlayDropSound(socket.Transform, socket.receiveData.receiveVolume, sound, sound != null);
        if (data.snapRotation) _straightening = Transform.TweenLocalRotation(0, STRAIGHTENS_IN);

        CurrentSocket = socket;
        base.ReceivedBySocket(socket, _zoneEventData, data);
        if (this != null) socket.DispatchReceivedEvent(this);
    }

    public override void RemovingFromSocket(Socket socket) => CancelSnap();

    public override void RemovedFromSocket(SocketBase socket, bool setNullParent)
    {
        if (setNullParent) this.SetNullParent();
        CalculateDraggableCollidersSize(GetTagData(AsSocket(socket)), active: false);
        base.RemovedFromSocket(socket, setNullParent);
        _socket = null;
        _receiveData = null;
    }

    /// <summary>Where it would sit, or beside that if it would hide another item.</summary>
    private Vector2 FreePlaceIn(Socket socket, ReceiveData data, ZoneEventData? zoneEventData)
    {
        Vector2 place = PlaceIn(socket, data, zoneEventData);
        place.Y += HeightInReach(socket, data.snapTransform!.PositionXY + place - Transform.PositionXY);
        if (ShouldSnapOnEnter(data.snapAxisX) || !HidesAnother(place.X)) return place;
        return place with { X = BesideOthers.FindPlace(place.X, x => FitsIn(x) && !HidesAnother(x)) };

        // Or it would stick out.
        bool FitsIn(float x) => BesideOthers.Coincide(PlaceIn(socket, data, zoneEventData, aside: x - place.X).X, x);

        bool HidesAnother(float x) => socket.Elements.Any(other => other != this && other != null &&
            BesideOthers.Coincide(other.Transform.LocalXY.X, x) && BesideOthers.Coincide(other.Transform.LocalXY.Y, place.Y));
    }

    private Vector2 PlaceIn(Socket socket, ReceiveData data, ZoneEventData? zoneEventData, float aside = 0)
    {
        Collider2D? receiving = zoneEventData is null
            ? socket.DefaultCollider
            : SocketPositionHandler.GetReceivingCollider(socket, zoneEventData);
        return SocketPositionHandler.CalculateDraggablePositionInSocket(
            Item, data, overrideSnappingOffset, receiving, socket, aside: new Vector2(aside, 0));
    }

    /// <summary>What is too small to show over the rim of furniture lies higher in it, as on a heap.</summary>
    private float HeightInReach(Socket socket, Vector2 way)
    {
        if (socket.disableElements || socket.GetComponentAbove<Draggable>() is not null) return 0; // locked in, or on a foot
        if (GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE) return 0; // they would float, with their heads in the roof
        for (float height = 0; height < HEAP; height += LAYER)
        {
            if (!Item.WouldBeOutOfReach(socket, way + new Vector2(0, height))) return height;
        }
        return 0; // it is hidden at any height, as by a shut door
    }

    private void GlideTo(Vector2 place, SocketHandlerTagData entry, ReceiveData data)
    {
        float seconds = entry[Effect.ReceiveDuration]?.X ?? data.snapDuration;

        // Straight in it, or who gets onto a seat that swings would sit askew for good. First, for the arrival may turn it anew.
        _turning = draggable.TransformRotate(entry[Effect.Rotation]?.X ?? 0, seconds, 0, data.easeCurve, null);
        _moving = draggable.TransformOffset(place, seconds, 0, data.easeCurve, ReceivedBySocketEnd);
        if (entry[Effect.Scale] is { } scale)
            _scaling = draggable.TransformScale(scale.WithZ(1), seconds, 0, data.easeCurve, null);
    }

    // Picking up and letting go start tweens to upright and to full size, which would undo what is set here.
    private void JumpTo(Vector2 place, SocketHandlerTagData entry)
    {
        Transform.LocalPosition = place.WithZ(0);
        if (entry[Effect.Rotation] is { X: var angle })
        {
            draggable.StopRotationTweens();
            Transform.Angle = angle;
        }
        if (entry[Effect.Scale] is { } scale)
        {
            draggable.StopScaleTweens();
            this.SetLocalScale(scale);
        }
        ReceivedBySocketEnd();
    }

    /// <summary>An item on its way into a socket is there at once.</summary>
    public void FinishSnap()
    {
        _turning?.Kill(complete: true);
        _scaling?.Kill(complete: true);
        _moving?.Kill(complete: true); // its end is the arrival, which may start the straightening
        _straightening?.Kill(complete: true);
    }

    /// <summary>Nothing half-way is saved.</summary>
    internal void ComeToRest()
    {
        _snapper.ReturnHomeAtOnce();
        FinishSnap();
    }

    private void CancelSnap()
    {
        Item.OrNone()?.CancelReceivingTransforms();
        _straightening?.Kill();
    }
}
