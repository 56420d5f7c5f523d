using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// Moves the item into a socket that has taken it, and out again. The item glides to its spot or jumps there. Once it is there, it has
// arrived, and the listeners are told. Three methods end a glide early:
//
//   CancelSnap   leaves the item half way, as a finger has taken it.
//   FinishSnap   makes the item arrive at once.
//   ComeToRest   does the same, and also ends a preview.
public sealed partial class DraggableSocketHandler
{
    private const float STRAIGHTENING_SECONDS = 0.2f;
    private const float PLACED_VOLUME = 0.3f;

    private Arrival? _arrival; // how the item came into the socket that holds it, or null if no socket does

    // These bring the item to its spot in the socket.
    private Tween? _moving;
    private Tween? _turning;
    private Tween? _scaling;

    private Tween? _straightening; // turns the item upright, once it is at its spot or when a finger drags it out of the socket

    /// <summary>Starts to move the item to its spot in a socket. Listeners are told only when it has arrived.</summary>
    public override void ReceivedBySocket(SocketBase socket, ZoneEventData? zoneEventData, ReceiveData? receiveData)
    {
        if (!IsEnabled) return;
        Socket holder = AsSocket(socket);
        if (GetTagData(holder) is not { } entry) return; // never so, as a socket only takes items that have an entry for it
        ReceiveData data = receiveData ?? holder.receiveData.Duplicate(); // a copy for this arrival alone, which may change
        _arrival = new Arrival(holder, data, zoneEventData);
        Item.Rest();

        // FindFree measures the item. So the item gets its full size and its colliders for this socket first.
        Transform.LocalScale = Vector3.One;
        CalculateDraggableCollidersSize(entry, active: true);

        Vector2 spot = entry[Effect.Offset] ?? default;
        bool hasSnapPoint = data.snapTransform != null;
        if (hasSnapPoint)
        {
            data.snapOffset = new SpotInSocket(this, holder, data, zoneEventData).FindFree();
            spot += data.snapOffset;
        }

        // The item must be a child of the socket before it moves, as the spot is a local position.
        this.SetParent(holder);
        Transform.LocalScale = Vector3.One; // SetParent has kept the item's size in the world, but in a small socket the item is small
        if (hasSnapPoint && data.snapDuration > 0) GlideTo(spot, entry, data);
        else JumpTo(spot, entry);

        holder.GetComponent<ColliderMaterialEntity>()?.TriggerPlaced(Transform, Item, PLACED_VOLUME);
    }

    /// <summary>Called when the item is at its spot. Plays the sound, and tells the listeners of the item and of the socket.</summary>
    public void ReceivedBySocketEnd()
    {
        if (_arrival is not { } arrival || arrival.Socket.OrNone() is not { } socket) return;
        snapDisabled = true; // no previews until the item has left this socket's zone
        AudioClip? sound = socket.receiveData.receiveSound.OrNone();
        Item.PlayDropSound(socket.Transform, socket.receiveData.receiveVolume, sound, force: sound != null);

        // A socket that keeps its items upright turns back an item whose entry gives it an angle.
        if (arrival.Data.snapRotation) _straightening = Transform.TweenLocalRotation(0, STRAIGHTENING_SECONDS);

        CurrentSocket = socket;
        base.ReceivedBySocket(socket, arrival.Touching, arrival.Data); // tells the item's listeners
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
        // The move comes after the turn, as in GlideTo: when it ends, the item arrives. Only then may the straightening start.
        _turning?.Kill(complete: true);
        _scaling?.Kill(complete: true);
        _moving?.Kill(complete: true);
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

        // The turn begins before the move, and so ends first: a listener who is told of the arrival may turn the item again. The item turns
        // even if it has no angle of its own, or people who get onto a swinging seat would keep the seat's tilt.
        float angle = entry[Effect.Rotation]?.X ?? 0;
        _turning = Item.TransformRotate(angle, seconds, curve: data.easeCurve);
        _moving = Item.TransformOffset(spot, seconds, curve: data.easeCurve, onComplete: ReceivedBySocketEnd);
        if (entry[Effect.Scale] is { } scale) _scaling = Item.TransformScale(scale.WithZ(1), seconds, curve: data.easeCurve);
    }

    // When a finger lifts an item or lets it go, tweens start that turn it upright and give it its full size. They must stop here, or they
    // would undo the angle and the size that the item has in the socket.
    private void JumpTo(Vector2 spot, SocketHandlerTagData entry)
    {
        Transform.LocalPosition = spot.WithZ(0);
        if (entry[Effect.Rotation] is { X: var angle })
        {
            Item.StopRotationTweens();
            Transform.Angle = angle;
        }
        if (entry[Effect.Scale] is { } scale)
        {
            Item.StopScaleTweens();
            this.SetLocalScale(scale);
        }
        ReceivedBySocketEnd();
    }

    private void CancelSnap()
    {
        Item.OrNone()?.CancelReceivingTransforms();
        _straightening?.Kill();
    }

    /// <summary>How the item came into the socket that holds it.</summary>
    /// <param name="Data">How the socket places the item.</param>
    /// <param name="Touching">What the item touched when the socket took it, or null if no finger has brought it.</param>
    private sealed record Arrival(Socket Socket, ReceiveData Data, ZoneEventData? Touching);
}
