using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// The item's way into a socket, its place there, and its way out again.
public sealed partial class DraggableSocketHandler
{
    private const float STRAIGHTENING_SECONDS = 0.2f;
    private const float PLACED_VOLUME = 0.3f;
    private const float HEAP_HEIGHT = 0.9f; // units by which a small item may lie higher in furniture, as on a heap
    private const float HEAP_STEP = 0.05f; // units from one height that is tried to the next

    private Socket? _socket;
    private ReceiveData? _receiveData;
    private ZoneEventData? _zoneEventData;
    private Tween? _moving;
    private Tween? _turning;
    private Tween? _scaling;
    private Tween? _straightening;

    /// <summary>Starts to move the item to its place in a socket. Listeners are told only when it has arrived.</summary>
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
            data.snapOffset = FindFreePlace(holder, data, zoneEventData);
            place += data.snapOffset;
        }
        this.SetParent(holder); // before the tweens, as one without a duration sets its local value at once
        Transform.LocalScale = Vector3.One; // in a small holder, the item is small too
        if (hasSnapPoint && data.snapDuration > 0) GlideTo(place, entry, data);
        else JumpTo(place, entry);

        socket.GetComponent<ColliderMaterialEntity>()?.TriggerPlaced(Transform, draggable, PLACED_VOLUME);
    }

    /// <summary>Ends the item's way into its socket: plays the sound, and tells the listeners of both that the item has arrived.</summary>
    public void ReceivedBySocketEnd()
    {
        if (_socket.OrNone() is not { } socket || _receiveData is not { } data) return;
        snapDisabled = true;
        AudioClip? sound = socket.receiveData.receiveSound.OrNone();
        Item.PlayDropSound(socket.Transform, socket.receiveData.receiveVolume, sound, sound != null);
        if (data.snapRotation) _straightening = Transform.TweenLocalRotation(0, STRAIGHTENING_SECONDS);

        CurrentSocket = socket;
        base.ReceivedBySocket(socket, _zoneEventData, data);
        if (this != null) socket.DispatchReceivedEvent(this); // a listener may have destroyed the item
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

    /// <summary>Finds the item's place in a socket, or one beside that if the item would hide another there.</summary>
    /// <returns>The place, measured from the snap point.</returns>
    private Vector2 FindFreePlace(Socket socket, ReceiveData data, ZoneEventData? zoneEventData)
    {
        Vector2 place = FindPlace(socket, data, zoneEventData);
        place.Y += FindHeightOnHeap(socket, way: data.snapTransform!.PositionXY + place - Transform.PositionXY);
        if (ShouldSnapOnEnter(data.snapAxisX) || !HidesAnother(place.X)) return place;
        return place with { X = BesideOthers.FindPlace(place.X, x => FitsIn(x) && !HidesAnother(x)) };

        // Where the item would stick out, the socket would move it back in, and so to another x.
        bool FitsIn(float x) => BesideOthers.Coincide(FindPlace(socket, data, zoneEventData, aside: x - place.X).X, x);

        bool HidesAnother(float x) => socket.Elements.Any(other => other != this && other != null &&
            BesideOthers.Coincide(other.Transform.LocalXY.X, x) && BesideOthers.Coincide(other.Transform.LocalXY.Y, place.Y));
    }

    /// <summary>Finds the item's place in a socket, wherever other items are.</summary>
    /// <param name="aside">Finds the place as if the item were so far to the right of where it is.</param>
    private Vector2 FindPlace(Socket socket, ReceiveData data, ZoneEventData? zoneEventData, float aside = 0)
    {
        Collider2D? receiving = zoneEventData is null
            ? socket.DefaultCollider
            : SocketPositionHandler.GetReceivingCollider(socket, zoneEventData);
        return SocketPositionHandler.CalculateDraggablePositionInSocket(
            Item, data, overrideSnappingOffset, receiving, socket, aside: new Vector2(aside, 0));
    }

    /// <summary>Finds how much higher a small item must lie in furniture, so that a finger can touch it over the rim.</summary>
    /// <param name="way">The way from where the item is to its usual place.</param>
    private float FindHeightOnHeap(Socket socket, Vector2 way)
    {
        if (socket.disableElements) return 0; // no finger is to touch the item
        if (socket.GetComponentAbove<Draggable>() is not null) return 0; // the socket is on a person or in a thing, not in furniture
        if (Item.IsPerson) return 0; // people would float above their seat
        for (float height = 0; height < HEAP_HEIGHT; height += HEAP_STEP)
        {
            if (!Item.WouldBeOutOfReach(socket, way + new Vector2(0, height))) return height;
        }
        return 0; // the item is hidden at any height, as behind a shut door
    }

    private void GlideTo(Vector2 place, SocketHandlerTagData entry, ReceiveData data)
    {
        float seconds = entry[Effect.ReceiveDuration]?.X ?? data.snapDuration;

        // Without a turn, whoever gets onto a swinging seat would sit askew for good. The turn begins before the way there, and so ends
        // first: a listener who is told of the arrival may turn the item again.
        _turning = draggable.TransformRotate(entry[Effect.Rotation]?.X ?? 0, seconds, 0, data.easeCurve, null);
        _moving = draggable.TransformOffset(place, seconds, 0, data.easeCurve, ReceivedBySocketEnd);
        if (entry[Effect.Scale] is { } scale)
            _scaling = draggable.TransformScale(scale.WithZ(1), seconds, 0, data.easeCurve, null);
    }

    // When a finger lifts an item or lets it go, tweens start that turn it upright and give it its full size. They must stop here, or they
    // would undo the angle and the size that the item has in the socket.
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

    /// <summary>Makes an item that still glides into a socket arrive at once.</summary>
    public void FinishSnap()
    {
        _turning?.Kill(complete: true);
        _scaling?.Kill(complete: true);
        _moving?.Kill(complete: true); // this is the arrival, which may start the tween below
        _straightening?.Kill(complete: true);
    }

    /// <summary>Ends all movements of the item and its picture at once, so that no save finds them half way.</summary>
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
