using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// Moves the item into a socket that has taken it, and out again.
public sealed partial class DraggableSocketHandler
{
    private const float STRAIGHTENING_SECONDS = 0.2f;
    private const float PLACED_VOLUME = 0.3f;

    private Arrival? _arrival; // the item's way into the socket that holds it, or null if no socket does

    // These bring the item to its spot in the socket. The last one turns the item upright once it is there.
    private Tween? _moving;
    private Tween? _turning;
    private Tween? _scaling;
    private Tween? _straightening;

    /// <summary>Starts to move the item to its spot in a socket. Listeners are told only when it has arrived.</summary>
    public override void ReceivedBySocket(SocketBase socket, ZoneEventData? zoneEventData, ReceiveData? receiveData)
    {
        if (!IsEnabled) return;
        Socket holder = AsSocket(socket);
        ReceiveData data = receiveData ?? socket.receiveData.Duplicate();
        _arrival = new Arrival(holder, data, zoneEventData);

        Transform.LocalScale = Vector3.One;
        Item.Rest();
        if (GetTagData(holder) is not { } entry) return;
        CalculateDraggableCollidersSize(entry, active: true);

        Vector2 spot = entry[Effect.Offset] ?? default;
        bool hasSnapPoint = data.snapTransform != null;
        if (hasSnapPoint)
        {
            data.snapOffset = new SpotInSocket(this, holder, data, zoneEventData).FindFree();
            spot += data.snapOffset;
        }
        this.SetParent(holder); // before the tweens, as one without a duration sets its local value at once
        Transform.LocalScale = Vector3.One; // in a small holder, the item is small too
        if (hasSnapPoint && data.snapDuration > 0) GlideTo(spot, entry, data);
        else JumpTo(spot, entry);

        socket.GetComponent<ColliderMaterialEntity>()?.TriggerPlaced(Transform, draggable, PLACED_VOLUME);
    }

    /// <summary>Ends the item's way into its socket: plays the sound, and tells the listeners of both that the item has arrived.</summary>
    public void ReceivedBySocketEnd()
    {
        if (_arrival is not { } arrival || arrival.Socket.OrNone() is not { } socket) return;
        snapDisabled = true;
        AudioClip? sound = socket.receiveData.receiveSound.OrNone();
        Item.PlayDropSound(socket.Transform, socket.receiveData.receiveVolume, sound, force: sound != null);
        if (arrival.Data.snapRotation) _straightening = Transform.TweenLocalRotation(0, STRAIGHTENING_SECONDS);

        CurrentSocket = socket;
        base.ReceivedBySocket(socket, arrival.Over, arrival.Data);
        if (this != null) socket.DispatchReceivedEvent(this); // a listener may have destroyed the item
    }

    public override void RemovingFromSocket(Socket socket) => CancelSnap();

    public override void RemovedFromSocket(SocketBase socket, bool setNullParent)
    {
        if (setNullParent) this.SetNullParent();
        CalculateDraggableCollidersSize(GetTagData(AsSocket(socket)), active: false);
        base.RemovedFromSocket(socket, setNullParent);
        _arrival = null;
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

    private void GlideTo(Vector2 spot, SocketHandlerTagData entry, ReceiveData data)
    {
        float seconds = entry[Effect.ReceiveDuration]?.X ?? data.snapDuration;

        // The item turns even if it has no angle of its own, or people who get onto a swinging seat would keep the seat's tilt. The turn
        // begins before the move, and so ends first: a listener who is told of the arrival may turn the item again.
        _turning = draggable.TransformRotate(entry[Effect.Rotation]?.X ?? 0, seconds, 0, data.easeCurve, null);
        _moving = draggable.TransformOffset(spot, seconds, 0, data.easeCurve, ReceivedBySocketEnd);
        if (entry[Effect.Scale] is { } scale)
            _scaling = draggable.TransformScale(scale.WithZ(1), seconds, 0, data.easeCurve, null);
    }

    // When a finger lifts an item or lets it go, tweens start that turn it upright and give it its full size. They must stop here, or they
    // would undo the angle and the size that the item has in the socket.
    private void JumpTo(Vector2 spot, SocketHandlerTagData entry)
    {
        Transform.LocalPosition = spot.WithZ(0);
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

    private void CancelSnap()
    {
        Item.OrNone()?.CancelReceivingTransforms();
        _straightening?.Kill();
    }

    /// <summary>The item's way into a socket.</summary>
    /// <param name="Data">How the socket places the item.</param>
    /// <param name="Over">What the item touched when the socket took it, or null if no finger has brought it.</param>
    private sealed record Arrival(Socket Socket, ReceiveData Data, ZoneEventData? Over);
}
