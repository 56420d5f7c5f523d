using Framework.Actions;

namespace Framework.Extensions;

// Pouring: while a finger holds the vessel over another one, its picture slips onto that one's mouth, tilts and pours. The steps are:
// 1. Approach finds the other vessel (_target). If that is full already, nothing more happens.
// 2. The picture is pulled to the other vessel's mouth (IsPulledToMouth).
// 3. The picture has arrived, and tilts.
// 4. The picture is tilted (IsTilted). The stream runs, and Pour moves some liquid in each frame.
// 5. StopPouring resets all of this, as soon as this vessel is empty, the other one is full, or the finger has moved on.
// While somebody drinks from the vessel (isDrinking), no pouring begins.
public partial class LiquidItem
{
    private const float TILT_SECONDS = 0.3f;

    private readonly ModuleDraggableSnap _snap = new(); // pulls the picture onto the other vessel's mouth
    private readonly ActionModuleTransformRotation _tilt = new() { type = ActionModule.PosRotType.Local }; // tilts the picture
    private readonly List<SocketBase> _socketsBelow = []; // those over which the vessel is held; the first was entered first

    private Draggable? _draggable; // null for a basin, which nobody carries
    private Transform _picture = null!; // the first child, which slips away from the finger and tilts
    private LiquidItem? _target; // the vessel into which this one pours, or over which it is held if that is full
    private SocketBase? _targetSocket; // the mouth of that vessel
    private AudioController? _sound; // see Sound
    private VesselStream? _stream; // null for a vessel without a stream

    /// <summary>Loops while the vessel pours, or somebody drinks from it.</summary>
    private AudioController? Sound
    {
        get
        {
            if (_sound == null && SoundManager.GetSoundManager() is { } sounds)
            {
                _sound = sounds.Allocate(pouringSound.OrNone() ?? drinkingSound, lockController: true, is3D: true, Transform);
                _sound.Loop = true;
            }
            return _sound.OrNone();
        }
    }

    /// <summary>Whether the picture is on its way from the finger to the other vessel's mouth, or has arrived there.</summary>
    private bool IsPulledToMouth => _snap.currentAnchor is not null;

    /// <summary>Whether the picture is tilted over the other vessel, so that liquid can run.</summary>
    private bool IsTilted => _snap.isAnchored && isPouring;

    public override bool Pour()
    {
        if (_target.OrNone() is not { } target || !IsTilted) return false;
        float poured = target.ChangeAmount(pourSpeed, currentColor);
        if (!HasFlowed(poured)) return false;
        Amount -= poured;
        ShowTop();
        if (!IsEmpty) return true;
        Amount = 0;
        return false;
    }

    /// <summary>
    /// Ends the pouring, and lets the picture glide back to the finger. This also tells of an end if the vessel was only held over a full
    /// one.
    /// </summary>
    public override void StopPouring()
    {
        isPouring = false;
        _snap.Unlock();
        EndStream();
        _sound.OrNone()?.Stop();
        DispatchPourEnd(_target.OrNone()?.Transform);
        _target = null;
        _targetSocket = null;
    }

    /// <summary>Makes the stream a part of this vessel again. While it runs, it is a part of the other one.</summary>
    public void PutPsBackInSelf()
    {
        CancelCalls(nameof(PutPsBackInSelf));
        _stream?.MoveBack();
    }

    /// <summary>Finds the vessel that is filled through a socket.</summary>
    /// <returns>Null if nothing is poured into the socket, as into a shelf in a basin.</returns>
    private LiquidItem? VesselAt(SocketBase? socket) =>
        socket is Socket tagged && tagged != null && tagged.HasTag(pouringSocketTags) ? socket.GetComponentAbove<LiquidItem>() : null;

    private void ListenToHandling()
    {
        _picture = Transform.ChildCount > 0 ? Transform.GetChild(0) : Transform;
        ListenToRespawn();
        if (!this.GetComponent(out _draggable)) return;

        _snap.OnLockEnd += (_, _) => Tilt();
        _snap.OnUnlock += (_, _) => _tilt.Revert(_picture, TILT_SECONDS, 0);
        _tilt.OnExecuteEnd += BeginStream;
        WhenTapped(_draggable, StopPouring);
        ListenToFinger(_draggable);
        if (_draggable.GetComponent<DraggableSocketHandler>() is { } handler) ListenToSockets(handler);
    }

    private void ListenToRespawn()
    {
        // The thing that comes back is the vessel itself, or a pot that has the vessel inside.
        if (GetComponentAbove<Draggable>(includeInactive: true) is not { } thing) return;
        thing.onBeforeRespawned += Draggable_OnBeforeRespawned;
        WhenGone(() => thing.onBeforeRespawned -= Draggable_OnBeforeRespawned);
    }

    private void ListenToFinger(Draggable thing)
    {
        thing.onPointerHold += Draggable_OnPointerHold;
        thing.onPointerUp += Draggable_OnPointerUp;
        WhenGone(() =>
        {
            thing.onPointerHold -= Draggable_OnPointerHold;
            thing.onPointerUp -= Draggable_OnPointerUp;
        });
    }

    private void ListenToSockets(DraggableSocketHandler handler)
    {
        handler.onOverSocketEnter += Handler_OnOverSocketEnter;
        handler.onOverSocketStay += Handler_OnOverSocketStay;
        handler.onOverSocketExit += Handler_OnOverSocketExit;
        handler.onReceivedBySocket += Handler_OnReceivedBySocket;
        WhenGone(() =>
        {
            handler.onOverSocketEnter -= Handler_OnOverSocketEnter;
            handler.onOverSocketStay -= Handler_OnOverSocketStay;
            handler.onOverSocketExit -= Handler_OnOverSocketExit;
            handler.onReceivedBySocket -= Handler_OnReceivedBySocket;
        });
    }

    private void Draggable_OnBeforeRespawned(Draggable self)
    {
        currentColor = originalColor;
        Amount = respawnFull ? maxVolume : 0;
        Redraw();
    }

    /// <summary>Goes on with the drinking or the pouring, in every frame for which a finger holds the vessel.</summary>
    private void Draggable_OnPointerHold(HoldInputData hold)
    {
        if (isDrinking)
        {
            TakeSip();
            return;
        }
        if (!IsPulledToMouth) FindNextTarget();
        if (_target is null) return;
        _snap.Update();
        if (!IsTilted) return;
        bool hasMoreToPour = Pour();
        bool wasStoppedByListener = !IsTilted; // Pour tells when a vessel has become full or empty
        if (!hasMoreToPour && !wasStoppedByListener) StopPouring();
    }

    private void Handler_OnOverSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        _socketsBelow.Add(socket);
        Approach(socket);
    }

    private void Handler_OnOverSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        _socketsBelow.Remove(socket);
        if (IsMouth(socket))
        {
            LeaveMouth((Socket)socket, drag.draggable);
            return;
        }

        bool hasTarget = _targetSocket != null; // the target may also have been destroyed meanwhile
        bool isStillOverTarget = hasTarget && _targetSocket != socket;
        bool isOnlyDrinking = !hasTarget && isDrinking; // StopPouring would cut off the sound of drinking
        if (!isStillOverTarget && !isOnlyDrinking) StopPouring();
    }

    /// <summary>Begins to pour into the vessel below, or lets somebody drink, if this vessel does neither yet.</summary>
    private void Approach(SocketBase socket)
    {
        if (IsEmpty || isDrinking || IsPulledToMouth) return;
        if (IsMouth(socket))
        {
            _target = null; // a full vessel may also be below; when this one leaves it, the drinking goes on
            _targetSocket = null;
            OfferTo(socket);
            return;
        }
        if (_target.OrNone() is not null || VesselAt(socket) is not { } vessel) return;

        _target = vessel;
        _targetSocket = socket;
        if (vessel.IsFull) return; // a full vessel is noted, but nothing is poured into it
        _snap.Lock(_picture, (Socket)socket, pouringSocketTags, snapPoint);
        DispatchPourStart(vessel.Transform);
    }

    /// <summary>
    /// Goes on to another socket below that has a use for the liquid. In a row of glasses, the vessel is over the next one before it has
    /// left or filled the last.
    /// </summary>
    private void FindNextTarget()
    {
        if (IsEmpty) return;
        foreach (SocketBase socket in _socketsBelow)
        {
            if (socket == _targetSocket) continue;
            bool takesLiquid = IsMouth(socket) || VesselAt(socket) is { IsFull: false };
            if (!takesLiquid) continue;
            _target = null;
            _targetSocket = null;
            Approach(socket);
            return;
        }
    }

    private void Tilt()
    {
        _tilt.rotation = rotation;
        _tilt.Execute(_picture, TILT_SECONDS, 0);
    }

    private void BeginStream()
    {
        isPouring = true;
        if (Sound is { IsPlaying: false } sound) sound.Play(pouringSound);
        if (_stream is null || _target.OrNone() is not { } target) return;

        PutPsBackInSelf();
        _stream.MoveInto(target);
        if (tintEntity) _stream.ChangeColor(currentColor);
        _stream.Play();
    }

    private void EndStream()
    {
        if (_stream is not { IsAway: true }) return;
        _stream.Stop();
        CallLater(nameof(PutPsBackInSelf), _stream.SecondsToLand);
    }

    /// <summary>Stops pouring into a vessel that was destroyed. No event tells that its mouth is no longer below.</summary>
    private void ForgetLostTarget()
    {
        bool wasTargetDestroyed = _target is not null && !IsAlive(_target);
        if (wasTargetDestroyed) StopPouring();
    }

    /// <summary>Ends all that no save may find half way, as a tilted vessel whose stream is a part of another one.</summary>
    private void ComeToRest()
    {
        FinishPouringOut();
        if (isDrinking) StopDrinking();
        if (_target is not null || isPouring) StopPouring();
        if (_picture != Transform)
        {
            _picture.LocalEulerAngles = Vector3.Zero;
            _picture.LocalPosition = Vector3.Zero;
        }
        CancelCalls(nameof(PutPsBackInSelf));
        _stream?.ClearAndMoveBack();
    }
}
