using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Makes a thing react for as long as a finger holds it over certain objects. A pan over a stove, for example, slips onto the flame, tilts,
/// sizzles and steams.
/// </summary>
[Saved]
public sealed class DraggableInteractionsCustomizer : Behaviour, IWorksOnPeople
{
    public const float NO_LIMIT = -1; // for executeDurationLimit

    // The thing reacts to colliders that touch a circle on it.
    public Vector3 raycastOffset; // the centre of the circle, measured from the thing's pivot
    public float raycastSize = 0.3f; // the radius of the circle
    public LayerMask layerMask; // of the colliders
    public bool searchForDisabler; // no reaction where there is a DraggableInteractionsCustomizerDisabler
    public RawConditions.Block? rawConditions; // about the thing and what it is held over
    public bool useSnapModule = true;
    public ModuleDraggableSnap snapModule = new();
    public bool useTransformModule = true;
    public ActionModuleTransformRotation rotationModule = new();
    public ParticleSystemEntity? particleSystemEntity;
    public AudioClip? sound;
    public bool soundIs3D = true;
    public bool soundLoop;
    public float rotationModuleDuration = 0.2f;
    public float rotationModuleDelay = 0.1f;
    public float particleAndSoundDelay = 0.2f;
    public float executeDurationLimit = NO_LIMIT; // seconds after which the reaction ends by itself
    public FrameworkEventTransform ended = new();
    public FrameworkEventTransform started = new();
    public FrameworkEventTransform rotationEnded = new();

    private readonly ActionModuleParticleSystemControl _particleSystemController = new();
    private Draggable? _draggable;
    private RoomManager? _rooms;
    private Transform? _spritesChild;
    private Transform? _currentHitTarget; // what the thing reacts to, or reacted to last
    private bool _started; // the thing reacts now
    private bool _hasWorked; // the turn that belongs to the reaction is over
    private bool _isTurned; // the picture must be turned back, which begins only once though RevertModules is called in each frame

    public delegate void Delegate(Component? target);

    public event Delegate? OnEnd;
    public event Delegate? OnRotationEnd;
    public event Delegate? OnStart;

    public AudioController? AudioController { get => field.OrNone(); private set; }

    private Transform? Particles => particleSystemEntity.OrNone()?.GeneratedParticleSystem.Transform;

    protected override void WhenCreated()
    {
        if (GetComponent<Draggable>() is not { } draggable)
        {
            Debug.LogWarning($"{GetType().Name} no draggable component detected on <b>{Name}</b>. No actions will be applied!");
            return;
        }
        if (Transform.ChildCount == 0)
        {
            Debug.LogWarning($"{GetType().Name} draggable has no Sprites transform child! <b>{Name}</b>");
            return;
        }
        _draggable = draggable;
        _spritesChild = Transform.GetChild(0);
        _rooms = ManagerRunner.Find<RoomManager>();
        if (sound != null)
            AudioController = SoundManager.GetSoundManager()?.Allocate(sound, lockController: true, soundIs3D, Transform);
        AudioController?.Loop = soundLoop;

        _draggable.onPointerHold += Draggable_OnPointerHold;
        _draggable.onPointerUp += Draggable_OnPointerUp;
        _draggable.onZoneExit += Draggable_OnZoneExit;
        rotationModule.OnExecuteEnd += RotationModule_OnExecuteEnd;
        _rooms?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        if (_draggable is null) return;
        _draggable.onPointerHold -= Draggable_OnPointerHold;
        _draggable.onPointerUp -= Draggable_OnPointerUp;
        _draggable.onZoneExit -= Draggable_OnZoneExit;
        rotationModule.OnExecuteEnd -= RotationModule_OnExecuteEnd;
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Starts the reaction.</summary>
    public void ExecuteModules()
    {
        if (!IsEnabled || _spritesChild == null) return;
        _hasWorked = false;
        if (useSnapModule && _currentHitTarget != null) snapModule.Lock(_spritesChild, _currentHitTarget);
        _isTurned = useTransformModule;
        if (_isTurned) rotationModule.Execute(_spritesChild, rotationModuleDuration, rotationModuleDelay);
        if (Particles is { } particles) _particleSystemController.Execute(particles, 0, particleAndSoundDelay);
        if (AudioController is { IsPlaying: false } audio) audio.Play(particleAndSoundDelay);
        Tell(started, OnStart);
        if (executeDurationLimit != NO_LIMIT) CallLater(nameof(RevertModules), executeDurationLimit);
    }

    /// <summary>Ends the reaction, and brings the picture back to where it was.</summary>
    public void RevertModules()
    {
        if (!IsEnabled || _spritesChild == null) return;
        CancelCalls(nameof(RevertModules));
        if (useSnapModule) snapModule.Unlock();
        if (_isTurned) rotationModule.Revert(_spritesChild, rotationModuleDuration, 0);
        _isTurned = false;
        if (Particles is { } particles) _particleSystemController.Revert(particles, 0, 0);
        AudioController?.Stop(); // even if it isn't playing yet, as it starts after a delay
        Tell(ended, OnEnd);
    }

    // A thing that is let go before its turn is over does its work all the same: ketchup squirts, and a key starts the car. It then stays
    // where it was let go.
    bool IWorksOnPeople.FinishWork()
    {
        if (IsEnabled && _started && !_hasWorked) RotationModule_OnExecuteEnd();
        return false;
    }

    private void Draggable_OnPointerHold(HoldInputData inputData)
    {
        if (!IsEnabled) return;
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapCircle(Transform.PositionXY + raycastOffset.XY(), raycastSize, hits.List, layerMask);

        // Once the thing has left what it reacts to, the reaction ends. The loop may then start one to a neighbour.
        if (!hits.List.Exists(hit => hit.Collider.Transform == _currentHitTarget)) EndReaction();

        bool isAllowed = !searchForDisabler || !hits.List.Exists(IsDisabler);
        foreach (Hit2D hit in hits.List)
        {
            if (isAllowed && !_started && (rawConditions?.Check(GameObject, hit.Collider.GameObject) ?? true))
            {
                _currentHitTarget = hit.Collider.Transform;
                ExecuteModules();
                _started = true;
            }
            if (useSnapModule && _started) snapModule.Update();
        }
    }

    private void Draggable_OnPointerUp(UpInputData inputData)
    {
        if (IsEnabled) EndReaction();
    }

    private void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        EndReaction();
        AudioController?.Stop();
    }

    private void RotationModule_OnExecuteEnd()
    {
        _hasWorked = true;
        if (useTransformModule) Tell(rotationEnded, OnRotationEnd);
    }

    // The picture may still be on its way back after a reaction. If it were saved half way, it would stay askew.
    private void RoomManager_OnRoomBeforeSave(Room room) => _spritesChild.KillTweens(complete: true);

    private static bool IsDisabler(Hit2D hit) =>
        hit.Collider.GetComponent<DraggableInteractionsCustomizerDisabler>() is { IsEnabled: true };

    private void EndReaction()
    {
        _started = false;
        RevertModules();
    }

    private void Tell(FrameworkEventTransform? wired, Delegate? code)
    {
        wired?.Invoke(_currentHitTarget.OrNone());
        code?.Invoke(_currentHitTarget.OrNone());
    }
}
