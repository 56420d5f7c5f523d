using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Makes a thing react while a finger holds it over certain objects. A pan over a stove, for example, slips onto the flame, tilts, sizzles
/// and steams. A reaction consists of up to four parts: the picture snaps to the object, it turns, particles fly, and a sound plays.
/// </summary>
[Saved]
public sealed class DraggableInteractionsCustomizer : Behaviour, IWorksOnPeople
{
    public const float NO_LIMIT = -1; // for executeDurationLimit

    // The thing reacts to objects whose colliders touch a circle on the thing.
    public Vector3 raycastOffset; // the centre of the circle, measured from the thing's pivot
    public float raycastSize = 0.3f; // the radius of the circle
    public LayerMask layerMask; // the layers of such objects
    public bool searchForDisabler; // a DraggableInteractionsCustomizerDisabler under the circle prevents the reaction
    public RawConditions.Block? rawConditions; // further conditions, about the thing and the object

    public bool useSnapModule = true;
    public ModuleDraggableSnap snapModule = new(); // moves the thing's picture to the object
    public bool useTransformModule = true;
    public ActionModuleTransformRotation rotationModule = new(); // turns the picture
    public ParticleSystemEntity? particleSystemEntity;
    public AudioClip? sound;
    public bool soundIs3D = true;
    public bool soundLoop;
    public float rotationModuleDuration = 0.2f; // seconds, as are the next two
    public float rotationModuleDelay = 0.1f;
    public float particleAndSoundDelay = 0.2f;
    public float executeDurationLimit = NO_LIMIT; // seconds after which the reaction ends by itself
    public FrameworkEventTransform ended = new();
    public FrameworkEventTransform started = new();
    public FrameworkEventTransform rotationEnded = new();

    private readonly ActionModuleParticleSystemControl _particleSystemController = new();
    private Draggable? _draggable;
    private RoomManager? _rooms;
    private Transform? _spritesChild; // the thing's picture
    private Transform? _currentHitTarget; // the object to which the thing reacts, or has reacted last
    private bool _started; // the thing reacts now
    private bool _hasWorked; // the picture has finished its turn, by which the thing has done its work: ketchup has squirted
    private bool _isTurned; // the picture has yet to be turned back; RevertModules is called in each frame, but must do this only once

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

    // Called when a finger lets the thing go. If the turn isn't over yet, the thing does its work at once: ketchup squirts, and a key
    // starts the car. The result "false" means that the thing doesn't go back to where it was taken from.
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

        // Once the thing has left the object, the reaction ends. The loop below may then start a reaction to a neighbour of the object.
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

    // The picture may still turn back after a reaction. If it were saved half way, it would stay at that angle.
    private void RoomManager_OnRoomBeforeSave(Room room) => _spritesChild.KillTweens(complete: true);

    private static bool IsDisabler(Hit2D hit) =>
        hit.Collider.GetComponent<DraggableInteractionsCustomizerDisabler>() is { IsEnabled: true };

    private void EndReaction()
    {
        _started = false;
        RevertModules();
    }

    /// <summary>Tells the listeners of an event to which object the thing reacts.</summary>
    /// <param name="wired">The event's listeners from content.</param>
    /// <param name="code">The event's listeners in code.</param>
    private void Tell(FrameworkEventTransform? wired, Delegate? code)
    {
        wired?.Invoke(_currentHitTarget.OrNone());
        code?.Invoke(_currentHitTarget.OrNone());
    }
}
