using Framework.Actions;

namespace Framework.Extensions;

// Pouring: while a finger holds the vessel over another one, its picture slips onto that one's mouth, tilts and pours. PouringStep lists
// the steps. While somebody drinks from the vessel (isDrinking), no pouring begins.
public partial class LiquidItem
{
    private const float TILT_SECONDS = 0.3f;

    private readonly ModuleDraggableSnap _snap = new(); // pulls the picture onto the other vessel's mouth
    private readonly ActionModuleTransformRotation _tilt = new() { type = ActionModule.PosRotType.Local }; // tilts the picture
    private readonly List<SocketBase> _socketsBelow = []; // those over which the vessel is held; the first was entered first

    private Draggable? _draggable; // null for a basin, which nobody carries
    private Transform _picture = null!; // the first child, which slips away from the finger and tilts
    private LiquidItem? _target; // the other vessel; null in PouringStep.None
    private SocketBase? _targetSocket; // the mouth of that vessel
    private AudioController? _sound; // see Sound
    private VesselStream? _stream; // null for a vessel without a stream

    private enum PouringStep
    {
        None, // there is nothing into which this vessel could pour
        OverFullVessel, // the other vessel was full already when this one came over it, and gets nothing
        GettingReady, // the picture is pulled to the other vessel's mouth, and tilts there
        Pouring, // the picture is tilted, and liquid runs in each frame
    }

    private PouringStep Step
    {
        get;
        set
        {
            field = value;
            isPouring = value is PouringStep.Pouring;
        }
    }

    /// <summary>Whether the picture is on its way from the finger to the other vessel's mouth, or has arrived there.</summary>
    private bool IsPulledToMouth => Step is PouringStep.GettingReady or PouringStep.Pouring;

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

    public override bool Pour() =>
        isPouring && _snap.isAnchored && _target.OrNone() is { } target && PourInto(target, pourSpeed * Time.Delta);

    /// <summary>Ends the pouring, and lets the picture glide back to the finger. This tells of an end even if nothing was poured.</summary>
    public override void StopPouring()
    {
        Step = PouringStep.None;
        _snap.Unlock();
        EndStream();
        if (!isDrinking) _sound.OrNone()?.Stop(); // somebody may drink while the vessel leaves a full one
        DispatchPourEnd(_target.OrNone()?.Transform);
        ForgetTarget();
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
        _snap.Update();
        if (!isPouring) return;
        bool hasMoreToPour = Pour();
        if (!hasMoreToPour && isPouring) StopPouring(); // whoever hears that a vessel is full or empty may have stopped it already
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

        // Without a target, StopPouring ends the stream of a vessel that was let go here, and is carried on while it still runs empty.
        bool isOnlyDrunkFrom = isDrinking && _target is null;
        bool isStillOverTarget = _target is not null && socket != _targetSocket;
        if (!isOnlyDrunkFrom && !isStillOverTarget) StopPouring();
    }

    /// <summary>Begins to pour into the vessel below, or lets somebody drink, if this vessel does neither yet.</summary>
    private void Approach(SocketBase socket)
    {
        if (IsEmpty || isDrinking || IsPulledToMouth) return;
        if (IsMouth(socket)) OfferTo(socket);
        else if (_target is null && VesselAt(socket) is { } vessel) ComeOver(vessel, socket);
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
            if (IsMouth(socket))
            {
                ForgetTarget();
                OfferTo(socket);
                return;
            }
            if (VesselAt(socket) is { IsFull: false } vessel)
            {
                ComeOver(vessel, socket);
                return;
            }
        }
    }

    /// <summary>Begins to pour into another vessel, unless that is full.</summary>
    private void ComeOver(LiquidItem vessel, SocketBase mouth)
    {
        _target = vessel;
        _targetSocket = mouth;
        Step = vessel.IsFull ? PouringStep.OverFullVessel : PouringStep.GettingReady;
        if (vessel.IsFull) return;
        _snap.Lock(_picture, (Socket)mouth, pouringSocketTags, snapPoint);
        DispatchPourStart(vessel.Transform);
    }

    private void ForgetTarget()
    {
        Step = PouringStep.None;
        _target = null;
        _targetSocket = null;
    }

    /// <summary>Moves liquid into another vessel.</summary>
    /// <param name="units">How much runs, if the other vessel has room for it.</param>
    /// <returns>Whether there may be more to pour. It is false if nothing ran, or if this was the last drop.</returns>
    private bool PourInto(LiquidItem vessel, float units)
    {
        float poured = vessel.AddLiquid(units, currentColor);
        if (!HasFlowed(poured)) return false;
        Amount -= poured;
        ShowTop();
        return !IsEmpty;
    }

    private void Tilt()
    {
        _tilt.rotation = rotation;
        _tilt.Execute(_picture, TILT_SECONDS, 0);
    }

    private void BeginStream()
    {
        Step = PouringStep.Pouring;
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
        if (_target is not null) StopPouring();
        if (_picture != Transform)
        {
            _picture.LocalEulerAngles = Vector3.Zero;
            _picture.LocalPosition = Vector3.Zero;
        }
        CancelCalls(nameof(PutPsBackInSelf));
        _stream?.ClearAndMoveBack();
    }
}
