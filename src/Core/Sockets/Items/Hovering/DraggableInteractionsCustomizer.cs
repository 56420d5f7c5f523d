using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A pan that slips onto the flame, tilts, sizzles and steams for as long as it is held over the stove.</summary>
[Saved]
public sealed class DraggableInteractionsCustomizer : Behaviour, IWorksOnPeople
{
    public const float NO_LIMIT = -1;

    public Vector3 raycastOffset;
    public float raycastSize = 0.3f; // the radius of what it feels
    public LayerMask layerMask;
    public bool searchForDisabler;
    public RawConditions.Block? rawConditions; // about itself and what it is held over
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
    public float executeDurationLimit = NO_LIMIT;
    public FrameworkEventTransform ended = new();
    public FrameworkEventTransform started = new();
    public FrameworkEventTransform rotationEnded = new();

    private readonly ActionModuleParticleSystemControl _particleSystemController = new();
    private Draggable? _draggable;
    private RoomManager? _rooms;
    private Transform? _spritesChild;
    private Transform? _currentHitTarget;
    // On what it is held over.
    private bool _started;
    private bool _hasWorked;
    private bool _isTurned; // a revert comes in every frame over nothing: begun anew each time, the turn back would never end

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

    public void RevertModules()
    {
        if (!IsEnabled || _spritesChild == null) return;
        CancelCalls(nameof(RevertModules));
        if (useSnapModule) snapModule.Unlock();
        if (_isTurned) rotationModule.Revert(_spritesChild, rotationModuleDuration, 0);
        _isTurned = false;
        if (Particles is { } particles) _particleSystemController.Revert(particles, 0, 0);
        AudioController?.Stop(); // also one that has yet to begin
        Tell(ended, OnEnd);
    }

    // Ketchup squirts and a key starts the car, and then they lie there.
    bool IWorksOnPeople.FinishWork()
    {
        if (IsEnabled && _started && !_hasWorked) RotationModule_OnExecuteEnd();
        return false;
    }

    private void Draggable_OnPointerHold(HoldInputData inputData)
    {
        if (!IsEnabled) return;
        using var hits = new Scratch<Hit2D>();
        Physics2D.OverlapCircle(Transform.PositionXY + raycastOffset.XY(), raycastSize, hits.List, layerMask);
        if (!hits.List.Exists(hit => hit.Collider.Transform == _currentHitTarget)) EndReaction(); // its neighbour may be next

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

    // The picture is on its way back from a reaction: saved like this, it would stay askew.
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
