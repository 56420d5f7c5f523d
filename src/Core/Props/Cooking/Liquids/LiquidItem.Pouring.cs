using Framework.Actions;

namespace Framework.Extensions;

// In a finger: over another vessel it slips onto its mouth, tilts and pours; at somebody's mouth it is drunk. All of it goes wherever it
// is let go.
public partial class LiquidItem
{
    private const float TILTS_IN = 0.3f; // seconds
    private const float DRUNK_UP_IN = 0.5f; // seconds
    private const float POURED_OUT_IN = 0.5f; // seconds

    private readonly ModuleDraggableSnap _snap = new();
    private readonly ActionModuleTransformRotation _tilt = new() { type = ActionModule.PosRotType.Local };
    private readonly List<SocketBase> _over = []; // those that it is held over, in this order

    private Draggable? _draggable;
    private Transform _picture = null!; // the first child, which slips away from the finger and tilts
    private LiquidItem? _target;
    private SocketBase? _targetSocket;
    private AudioController? _voice;
    private CharacterFace? _drinker;
    private VesselStream? _stream;
    private LiquidItem? _filled; // into which the rest runs after it was let go over that

    /// <summary>Somebody has had all of it: their face.</summary>
    internal event Action<Transform>? OnDrunk;

    private AudioController? Voice
    {
        get
        {
            if (_voice == null && SoundManager.GetSoundManager() is { } sounds)
            {
                _voice = sounds.Allocate(pouringSound.OrNone() ?? drinkingSound, lockController: true, is3D: true, Transform);
                _voice.Loop = true;
            }
            return _voice.OrNone();
        }
    }

    public override void StartDrinking(bool silent)
    {
        isDrinking = true;
        if (!silent) Voice?.Play(drinkingSound);
        DispatchDrinkStart(_target.OrNone()?.Transform);
    }

    public override void StopDrinking()
    {
        isDrinking = false;
        _drinker.OrNone()?.StopEating();
        _voice.OrNone()?.Stop();
        DispatchDrinkEnd(_target.OrNone()?.Transform);
    }

    public override bool Pour()
    {
        if (_target.OrNone() is not { } target || !_snap.isAnchored || !isPouring) return false;
        float poured = target.ChangeAmount(pourSpeed, currentColor);
        if (!Flows(poured)) return false;
        Amount -= poured;
        ShowTop();
        if (!IsEmpty) return true;
        Amount = 0;
        return false;
    }

    public override void StopPouring()
    {
        isPouring = false;
        _snap.Unlock();
        EndStream();
        _voice.OrNone()?.Stop();
        DispatchPourEnd(_target.OrNone()?.Transform);
        _target = null;
        _targetSocket = null;
    }

    public void PutPsBackInSelf()
    {
        CancelCalls(nameof(PutPsBackInSelf));
        _stream?.MoveBack();
    }

    private static bool IsMouth(SocketBase socket) => socket is Socket tagged && tagged.HasTag(SocketTagValues.CHARACTER_MOUTH);

    /// <summary>What would be filled there; a shelf in a basin is no place to pour.</summary>
    private LiquidItem? VesselAt(SocketBase? socket) =>
        socket is Socket tagged && tagged != null && tagged.HasTag(pouringSocketTags) ? socket.GetComponentAbove<LiquidItem>() : null;

    private void ListenToFingers()
    {
        _picture = Transform.ChildCount > 0 ? Transform.GetChild(0) : Transform;
        if (GetComponentAbove<Draggable>(includeInactive: true) is { } pot) // or the vessel itself
        {
            pot.onBeforeRespawned += Draggable_OnBeforeRespawned;
            WhenGone(() => pot.onBeforeRespawned -= Draggable_OnBeforeRespawned);
        }
        if (!this.GetComponent(out _draggable)) return;

        _snap.OnLockEnd += (_, _) => Tilt();
        _snap.OnUnlock += (_, _) => _tilt.Revert(_picture, TILTS_IN, 0);
        _tilt.OnExecuteEnd += BeginStream;
        WhenTapped(_draggable, StopPouring);

        Draggable thing = _draggable;
        thing.onPointerHold += Draggable_OnPointerHold;
        thing.onPointerUp += Draggable_OnPointerUp;
        WhenGone(() =>
        {
            thing.onPointerHold -= Draggable_OnPointerHold;
            thing.onPointerUp -= Draggable_OnPointerUp;
        });

        if (thing.GetComponent<DraggableSocketHandler>() is not { } handler) return;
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

    private void Handler_OnOverSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        _over.Add(socket);
        Approach(socket);
    }

    // On a tray it is not itself held, but drunk all the same.
    private void Handler_OnOverSocketStay(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (drag.draggable == _draggable || !IsMouth(socket)) return;
        Approach(socket); // it may have come from the next mouth
        if (isDrinking) Drink();
    }

    private void Handler_OnOverSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        _over.Remove(socket);
        if (IsMouth(socket))
        {
            bool isLeftToThem = isDrinking && drag.draggable.IsLetGoAt((Socket)socket);
            if (!isPouring) StopDrinking();
            if (isLeftToThem) DrinkUp();
        }
        else if (_targetSocket == null ? !isDrinking : _targetSocket == socket)
        {
            StopPouring();
        }
    }

    // Let go so high above a pot that no mouth felt it, it has fallen in there with all that it holds.
    private void Handler_OnReceivedBySocket(Socket place)
    {
        if (_filled is not null || IsEmpty || !_draggable!.IsDropped || place.GetComponentAbove<Draggable>() is not { } carrier) return;
        SocketBase? mouth = PlaceFinder.FindIn<Socket>(carrier).FirstOrDefault(each => VesselAt(each) is { IsFull: false });
        if (VesselAt(mouth) is { } pot) PourAllInto(pot, mouth);
    }

    private void Draggable_OnPointerHold(HoldInputData hold)
    {
        if (isDrinking)
        {
            Drink();
            return;
        }
        if (_snap.currentAnchor is null) TurnToNext();
        if (_target is null) return;
        _snap.Update();
        if (!Pour() && _snap.isAnchored && isPouring) StopPouring();
    }

    // What a place has taken is only put away there, but in a pot or a bucket it is poured out. An empty cup is dipped into what is
    // larger, also into a full basin that takes it.
    private void Draggable_OnPointerUp(UpInputData release)
    {
        bool isDrunkUp = shouldAutoChangeAmount && autoChangeAmountBy < 0;
        if (isDrunkUp || !_draggable!.IsDropped) return;
        bool isPutAway = _draggable.HasParent();
        bool isDipped = IsEmpty;
        SocketBase? mouth = FindMouthBelow(_draggable, vessel => isDipped
            ? !vessel.IsEmpty && vessel.maxVolume > maxVolume
            : !vessel.IsFull && (!isPutAway || IsIn(vessel)));
        if (VesselAt(mouth) is not { } other) return;
        if (isDipped) other.PourAllInto(this);
        else PourAllInto(other, mouth);
    }

    private bool IsIn(LiquidItem pot) => pot.GetComponentAbove<Draggable>() is { } carrier && this.IsChildOf(carrier);

    /// <param name="from">Its mouth, into which one sees it run, wherever this one has landed.</param>
    private void PourAllInto(LiquidItem vessel, SocketBase? from = null)
    {
        _filled = vessel;
        this.PlayHere(pouringSound);
        DispatchPourStart(vessel.Transform);
        if (from is null || _stream is null) return;
        PutPsBackInSelf();
        _stream.FallInto(vessel, from.Transform.PositionXY);
        if (tintEntity) _stream.ChangeColor(currentColor);
        _stream.Play();
    }

    // Of the nearest, if it is held over it, and not put down beside it.
    private SocketBase? FindMouthBelow(Draggable thing, Predicate<LiquidItem> isMeant)
    {
        Vector2 middle = thing.Middle;
        BlockerHits under = thing.GetBlockersUnderMe(middle, 0, 0, isDrag: false, Vector2.Zero);
        return under.Blockers.GetSortedBlockers<Zone>().Where(zone => zone.zoneCollider.Contains(middle))
            .SelectMany(zone => zone.Sockets)
            .Where(mouth => VesselAt(mouth) is { } vessel && vessel != this && isMeant(vessel) && IsOver(vessel))
            .MinBy(mouth => Vector2.Distance(VesselAt(mouth)!.Transform.PositionXY, middle));

        bool IsOver(LiquidItem vessel) => vessel._draggable?.draggableCollider is not { Bounds: var cup } ||
            (cup.Min.X < middle.X && middle.X < cup.Max.X) || thing.GetLowestPoint > cup.Center.Y;
    }

    private void Draggable_OnBeforeRespawned(Draggable self)
    {
        currentColor = originalColor;
        Amount = respawnFull ? maxVolume : 0;
        ChangeAmountInternal(0, tint: null, force: true);
    }

    private void Approach(SocketBase socket)
    {
        if (IsEmpty || isDrinking || _snap.currentAnchor is not null) return; // one after the other
        if (IsMouth(socket))
        {
            _drinker = socket.GetComponentAbove<CharacterFace>();
            _drinker?.OpenMouth();
            StartDrinking(silent: false);
            return;
        }
        if (_target.OrNone() is not null || VesselAt(socket) is not { } vessel) return;

        _target = vessel;
        _targetSocket = socket;
        if (vessel.IsFull) return;
        _snap.Lock(_picture, (Socket)socket, pouringSocketTags, snapPoint);
        DispatchPourStart(vessel.Transform);
    }

    // Along a row of glasses, the next one was entered before the last was left or full.
    private void TurnToNext()
    {
        if (IsEmpty) return;
        foreach (SocketBase socket in _over)
        {
            if (socket == _targetSocket || !(IsMouth(socket) || VesselAt(socket) is { IsFull: false })) continue;
            _target = null;
            _targetSocket = null;
            Approach(socket);
            return;
        }
    }

    private void Drink()
    {
        if (Flows(ChangeAmount(-DRINKING_SPEED))) return;
        StopDrinking();
        Praise();
    }

    // Whoever has got it empties it, wherever it goes from their mouth.
    private void DrinkUp()
    {
        this.PlayHere(drinkingSound);
        StartAutoChange(-amount / DRUNK_UP_IN);
        Praise();
    }

    private void PourOut(float seconds)
    {
        if (_filled is null) return;
        float flow = _filled.OrNone() is { } vessel
            ? vessel.ChangeAmountInternal(MathF.Min(amount, vessel.maxVolume * seconds / POURED_OUT_IN), currentColor, force: false)
            : 0;
        Amount -= flow;
        ShowTop();
        if (Flows(flow) && !IsEmpty) return;
        EndStream();
        DispatchPourEnd(_filled.OrNone()?.Transform);
        _filled = null;
        if (constantColor) StartAutoFill(); // it never runs out
    }

    private void Praise()
    {
        if (_drinker.OrNone() is { } drinker) OnDrunk?.Invoke(drinker.Transform);
        _drinker.OrNone()?.Swallow(isGood: true);
        _drinker = null; // or it would stop laughing once the vessel leaves its mouth
    }

    private void Tilt()
    {
        _tilt.rotation = rotation;
        _tilt.Execute(_picture, TILTS_IN, 0);
    }

    private void BeginStream()
    {
        isPouring = true;
        if (Voice is { IsPlaying: false } voice) voice.Play(pouringSound);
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

    // It was thrown away while this one hung over it, and so is never left.
    private void ForgetLostTarget()
    {
        if (_target is not null && _target == null) StopPouring();
    }

    // What would be saved half way: a tilted vessel, whose stream hangs in another.
    private void ComeToRest()
    {
        PourOut(POURED_OUT_IN);
        if (isDrinking) StopDrinking();
        if (_target is not null || isPouring) StopPouring();
        if (_picture != Transform)
        {
            _picture.LocalEulerAngles = Vector3.Zero;
            _picture.LocalPosition = Vector3.Zero;
        }
        CancelCalls(nameof(PutPsBackInSelf));
        _stream?.ComeHome();
    }
}
