namespace Framework.Extensions.Pets;

/// <summary>
/// The body of a pet, with its sounds and its sockets for food, a bone and a collar. What the pet can do is in its behaviours: one object
/// for each ability.
/// </summary>
public abstract partial class PetBase : Prop
{
    // Seconds until a pet may do something by itself: a random number between these.
    public const int MIN_RANDOM_ANIMATIONS_INTERVAL = 5;
    public const int MAX_RANDOM_ANIMATIONS_INTERVAL = 10;

    // Events for content. Each has a C# event for components below, such as OnStartedMoving, and both are always raised together.
    public FrameworkEvent StartedMoving = new();
    public FrameworkEvent StoppedMoving = new();
    public FrameworkEvent StateChanged = new();
    public FrameworkEvent GotDirty = new();
    public FrameworkEvent GotClean = new();
    public FrameworkEvent TrickStarted = new();
    public FrameworkEvent TrickEnded = new();

    public AudioClip[] tapSounds = []; // the pet's calls
    public AudioClip? sleepAudioClip;
    public AudioClip? runAudioClip;
    public AudioClip? walkAudioClip;
    public AudioClip? jumpAudioClip;
    public Transform collisionDetector = null!; // the pet's feet, which must stay on the ground as it walks

    public GameObject? head; // nothing reads this; only the save format needs it
    public GameObject? leftEyelid;
    public GameObject? rightEyelid;
    public GameObject? mouth; // has a socket below it, which takes food
    public GameObject? mouthAccessory; // has a socket below it, which takes a bone or a ball
    public GameObject? neck; // has a socket below it, which takes a collar

    // Nothing reads the next six; only the save format needs them.
    public GameObject? tail;
    public GameObject? body;
    public GameObject? backRightLeg;
    public GameObject? backLeftLeg;
    public GameObject? frontRightLeg;
    public GameObject? frontLefttLeg;

    public PetDirtPositionsByState[] dirtGameObjects = []; // where the spots of dirt are in each state

    // What the pet can do. Pet.WhenCreated sets all of these: it asks the species for each, by methods such as GetMovementBehaviour. From
    // then on, none of them is null.
    protected IPetMovementBehaviour? petMovementBehaviour;
    protected IPetAnimationBehaviour? petMovementAnimationBehaviour;
    protected IPetAnimationBehaviour? petMouthAnimationBehaviour;
    protected IPetStateBehaviour? petStateBehaviour;
    protected IPetBlinkBehaviour? petBlinkBehaviour;
    protected IPetDirtBehaviour? petDirtBehaviour;
    protected IPetTricksBehaviour? petTrickBehaviour;
    protected IPetDraggableBehaviour? petDraggableBehaviour;
    protected IPetSocketBehaviour? petSocketBehaviour;

    protected StateType currentState;
    protected MovementMode currentMovementMode;
    protected Socket? mouthSocket;
    protected Socket? mouthAccessorySocket;
    protected Socket? neckAccessorySocket;

    private PetDefaultBehaviourSequencer? _tapAnswers;

    public event Action<MovementMode>? OnStartedMoving;
    public event Action<StateType>? OnStateChanged;
    public event Action<PetTrickType>? OnTrickStarted;
    public event Action? OnStoppedMoving;
    public event Action? OnGotDirty;
    public event Action? OnGotClean;
    public event Action? OnTrickEnded;

    public StateType CurrentState => currentState;

    public MovementMode CurrentMovementMode => currentMovementMode;

    public Transform CollisionDetector => collisionDetector;

    public Socket? MouthSocket => mouthSocket.OrNone();

    protected override void WhenCreated()
    {
        mouthSocket = FindSocket(mouth, nameof(mouth));
        neckAccessorySocket = FindSocket(neck, nameof(neck));
        mouthAccessorySocket = FindSocket(mouthAccessory, "mouth accessory");
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        bool isWind = other.GetComponent<AreaEffector2D>() is not null;
        if (!isWind || petMovementBehaviour is not { IsMoving: true }) return;

        // A pet that the wind pushes along stops walking.
        StopMovement();
        StopMovementAnimation();
    }

    public abstract void ChangeState(StateType state);

    /// <summary>Opens the mouth for food.</summary>
    public virtual void EnableMouth() => mouthSocket.OrNone()?.IsEnabled = true;

    /// <summary>Closes the mouth to food.</summary>
    public virtual void DisableMouth() => mouthSocket.OrNone()?.IsEnabled = false;

    public virtual void PlayMouthAnimation() => petMouthAnimationBehaviour?.Start();

    public virtual void StopMouthAnimation() => petMouthAnimationBehaviour?.Stop();

    /// <summary>
    /// Makes the pet do a trick. If the pet doesn't know it, the events are raised all the same, and name the trick that it did before.
    /// </summary>
    public virtual void PlayTrick(PetTrickType type)
    {
        petTrickBehaviour?.Start(type);
        PetTrickType started = petTrickBehaviour?.CurrentTrick ?? PetTrickType.None;
        Raise(OnTrickStarted, started, TrickStarted);
    }

    public virtual void StopTrick()
    {
        petTrickBehaviour?.Stop();
        EventPair.Raise(OnTrickEnded, TrickEnded);
    }

    public abstract void StartMovement();

    public abstract void StopMovement();

    public abstract void StartMovementAnimation();

    public abstract void StopMovementAnimation();

    /// <summary>Makes the pet do one of the things that it does by itself.</summary>
    public abstract void PlayRandomAnimation();

    public virtual void SetDirty()
    {
        petDirtBehaviour?.ActivateDirtGameObjects();
        petDirtBehaviour?.UpdateDirtGameObjectsPositions(); // the pet may have sat down since it was dirty last
        EventPair.Raise(OnGotDirty, GotDirty);
    }

    public virtual void SetClean()
    {
        petDirtBehaviour?.DeactivateDirtGameObjects();
        EventPair.Raise(OnGotClean, GotClean);
    }

    public virtual void SetNeckAccessory(GameObject item) => Offer(item, neckAccessorySocket);

    public virtual void SetMouthAccessory(GameObject item) => Offer(item, mouthAccessorySocket);

    /// <summary>Takes off whatever the pet wears around its neck.</summary>
    /// <param name="item">Not used: the pet takes off everything, whatever this is.</param>
    public virtual void RemoveNeckAccessory(GameObject item) => neckAccessorySocket.OrNone()?.TryToRemoveAll(drop: true);

    /// <summary>Makes the pet drop whatever it carries in its mouth.</summary>
    /// <param name="item">Not used: the pet drops everything, whatever this is.</param>
    public virtual void RemoveMouthAccessory(GameObject item) => mouthAccessorySocket.OrNone()?.TryToRemoveAll(drop: true);

    /// <summary>Fits the areas in which the pet is touched and stands to its present pose.</summary>
    public abstract void CalculateColliders();

    /// <summary>Answers a tap. The pet does something else at each one, as <see cref="PetDefaultBehaviourSequencer"/> says.</summary>
    public void PlayNextTapSequence()
    {
        _tapAnswers ??= new PetDefaultBehaviourSequencer(this);
        _tapAnswers.StartNextBehaviour();
    }

    public void OpenEyes() => SetEyelids(isShown: false);

    public void CloseEyes() => SetEyelids(isShown: true);

    protected void RaiseStartedMoving(MovementMode mode) => Raise(OnStartedMoving, mode, StartedMoving);

    protected void RaiseStoppedMoving() => EventPair.Raise(OnStoppedMoving, StoppedMoving);

    protected void RaiseStateChanged() => Raise(OnStateChanged, currentState, StateChanged);

    /// <summary>Raises a C# event with its argument, and then the event for content.</summary>
    private static void Raise<T>(Action<T>? code, T argument, FrameworkEvent? wired)
    {
        code?.Invoke(argument);
        wired?.Invoke();
    }

    /// <summary>Puts a thing into a socket of the pet, as if a finger had let it go there.</summary>
    private static void Offer(GameObject item, Socket? socket)
    {
        if (socket == null || item.GetComponent<Draggable>() is not { } draggable) return;
        ZoneEventData over = ZoneEventData.CreateZoneEventData(socket.zone);
        DraggableEventData carried = DraggableEventData.CreateDraggableEventData(draggable);
        socket.TryToReceive(item, over, carried, setting: null);
    }

    private void SetEyelids(bool isShown)
    {
        leftEyelid.OrNone()?.IsActiveSelf = isShown;
        rightEyelid.OrNone()?.IsActiveSelf = isShown;
    }

    /// <param name="name">What the log calls the part if it is missing.</param>
    private Socket? FindSocket(GameObject? part, string name)
    {
        if (part != null) return part.GetComponentBelow<Socket>(includeInactive: true);
        Debug.LogWarning($"Pet does not have {name} reference!", GameObject);
        return null;
    }
}
