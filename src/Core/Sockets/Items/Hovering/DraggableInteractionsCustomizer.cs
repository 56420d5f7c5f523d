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
    public Vector3 raycastOffset; // the centre of the circle, measured from the thing's pivot; z doesn't matter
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

    // Seconds after which the reaction ends by itself. The thing reacts again only after it has left the object.
    public float executeDurationLimit = NO_LIMIT;

    // Events for content, which pass the object. Components listen to the C# events below.
    public FrameworkEventTransform ended = new(); // also raised in each frame in which a finger holds the thing elsewhere
    public FrameworkEventTransform started = new();
    public FrameworkEventTransform rotationEnded = new();

    private readonly ActionModuleParticleSystemControl _particleSystemController = new();
    private Draggable? _draggable;
    private RoomManager? _rooms;
    private Transform? _picture; // the thing's
    private Transform? _target; // the object to which the thing reacts; after a reaction, it stays noted until the next one
    private Phase _phase;
    private bool _isTurned; // the picture has yet to be turned back; RevertModules is called in each frame, but must do this only once

    public delegate void Delegate(Component? target);

    public event Delegate? OnEnd;
    public event Delegate? OnRotationEnd;
    public event Delegate? OnStart;

    /// <summary>What the thing does over an object. It is idle again once it has left the object, or a finger has let it go.</summary>
    private enum Phase
    {
        Idle,
        Reacting,

        /// <summary>The picture has finished its turn, by which the thing has done its work: ketchup has squirted.</summary>
        HasWorked,
    }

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
        _picture = Transform.GetChild(0);
        _rooms = ManagerRunner.Find<RoomManager>();
        if (sound != null)
            AudioController = SoundManager.GetSoundManager()?.Allocate(sound, lockController: true, soundIs3D, Transform);
        AudioController?.Loop = soundLoop;

        _draggable.onPointerHold += Draggable_OnPointerHold;
        _draggable.onPointerUp += Draggable_OnPointerUp;
        _draggable.onZoneExit += Draggable_OnZoneExit;
        rotationModule.OnExecuteEnd += CompleteWork;
        _rooms?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        if (_draggable is null) return;
        _draggable.onPointerHold -= Draggable_OnPointerHold;
        _draggable.onPointerUp -= Draggable_OnPointerUp;
        _draggable.onZoneExit -= Draggable_OnZoneExit;
        rotationModule.OnExecuteEnd -= CompleteWork;
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Starts the four parts of the reaction.</summary>
    public void ExecuteModules()
    {
        if (!IsEnabled || _picture == null) return;
        if (useSnapModule && _target != null) snapModule.Lock(_picture, _target);
        _isTurned = useTransformModule;
        if (_isTurned) rotationModule.Execute(_picture, rotationModuleDuration, rotationModuleDelay);
        if (Particles is { } particles) _particleSystemController.Execute(particles, duration: 0, particleAndSoundDelay);
        if (AudioController is { IsPlaying: false } audio) audio.Play(particleAndSoundDelay);
        Tell(started, OnStart);
        bool endsByItself = executeDurationLimit != NO_LIMIT;
        if (endsByItself) CallLater(nameof(RevertModules), executeDurationLimit);
    }

    /// <summary>
    /// Ends all parts of the reaction, and brings the picture back to where it was. The thing reacts again only after it has left the
    /// object, or a finger has let it go.
    /// </summary>
    public void RevertModules()
    {
        if (!IsEnabled || _picture == null) return;
        CancelCalls(nameof(RevertModules));
        if (useSnapModule) snapModule.Unlock();
        if (_isTurned) rotationModule.Revert(_picture, rotationModuleDuration, outDelay: 0);
        _isTurned = false;
        if (Particles is { } particles) _particleSystemController.Revert(particles, duration: 0, outDelay: 0);
        AudioController?.Stop(); // even if it isn't playing yet, as it starts after a delay
        Tell(ended, OnEnd);
    }

    // Called when a finger lets the thing go. If the turn isn't over yet, the thing does its work at once: ketchup squirts, and a key
    // starts the car. The result "false" means that the thing doesn't go back to where it was taken from.
    bool IWorksOnPeople.FinishWork()
    {
        if (IsEnabled && _phase == Phase.Reacting) CompleteWork();
        return false;
    }

    private void Draggable_OnPointerHold(HoldInputData inputData)
    {
        if (!IsEnabled) return;
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapCircle(Transform.PositionXY + raycastOffset.XY(), raycastSize, hits.List, layerMask);

        // Once the thing has left the object, the reaction ends. The loop below may then start a reaction to a neighbour of the object.
        bool isOverTarget = hits.List.Exists(hit => hit.Collider.Transform == _target);
        if (!isOverTarget) EndReaction();

        bool isAllowed = !searchForDisabler || !hits.List.Exists(IsDisabler);
        foreach (Hit2D hit in hits.List)
        {
            if (_phase == Phase.Idle && isAllowed && MayReactTo(hit.Collider)) ReactTo(hit.Collider);
            if (_phase != Phase.Idle && useSnapModule) snapModule.Update(); // once for each collider, and so faster where there are many
        }
    }

    private void Draggable_OnPointerUp(UpInputData inputData)
    {
        if (IsEnabled) EndReaction();
    }

    private void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        EndReaction();
        AudioController?.Stop(); // EndReaction leaves the sound on if this component was switched off meanwhile
    }

    /// <summary>Notes that the thing has done its work, and tells the listeners. Called at the end of the turn, or by FinishWork.</summary>
    private void CompleteWork()
    {
        if (_phase == Phase.Reacting) _phase = Phase.HasWorked;
        if (useTransformModule) Tell(rotationEnded, OnRotationEnd); // without this part, there is no turn that could end
    }

    // The picture may still turn back after a reaction. If it were saved half way, it would stay at that angle.
    private void RoomManager_OnRoomBeforeSave(Room room) => _picture.KillTweens(complete: true);

    private static bool IsDisabler(Hit2D hit) =>
        hit.Collider.GetComponent<DraggableInteractionsCustomizerDisabler>() is { IsEnabled: true };

    private bool MayReactTo(Collider2D touched) => rawConditions?.Check(GameObject, touched.GameObject) ?? true;

    private void ReactTo(Collider2D touched)
    {
        _target = touched.Transform;
        _phase = Phase.Reacting;
        ExecuteModules();
    }

    /// <summary>
    /// Ends the reaction, if there is one. This is called in each frame in which a finger holds the thing elsewhere, and raises the event
    /// of the end each time. If a reaction could not end because this component was switched off, it ends in a later frame.
    /// </summary>
    private void EndReaction()
    {
        _phase = Phase.Idle;
        RevertModules();
    }

    /// <summary>Tells the listeners of an event to which object the thing reacts.</summary>
    private void Tell(FrameworkEventTransform? contentEvent, Delegate? codeEvent)
    {
        contentEvent?.Invoke(_target.OrNone());
        codeEvent?.Invoke(_target.OrNone());
    }
}
