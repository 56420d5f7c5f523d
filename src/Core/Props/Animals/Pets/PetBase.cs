namespace Framework.Extensions.Pets;

/// <summary>
/// An animal with its body parts, its sounds and what it wears. All that it does is done by behaviours, one of each kind,
/// which can be exchanged.
/// </summary>
public abstract partial class PetBase : Prop
{
    /// <summary>Seconds between two thoughts of doing something by itself.</summary>
    public const int MIN_RANDOM_ANIMATIONS_INTERVAL = 5;
    public const int MAX_RANDOM_ANIMATIONS_INTERVAL = 10;

    public FrameworkEvent StartedMoving = new();
    public FrameworkEvent StoppedMoving = new();
    public FrameworkEvent StateChanged = new();
    public FrameworkEvent GotDirty = new();
    public FrameworkEvent GotClean = new();
    public FrameworkEvent TrickStarted = new();
    public FrameworkEvent TrickEnded = new();
    public AudioClip[] tapSounds = [];
    public AudioClip? sleepAudioClip;
    public AudioClip? runAudioClip;
    public AudioClip? walkAudioClip;
    public AudioClip? jumpAudioClip;
    public Transform collisionDetector = null!; // its feet: what must stay on the ground as it walks
    // Only the save format asks for the head.
    public GameObject? head;
    public GameObject? leftEyelid;
    public GameObject? rightEyelid;
    // Each with a socket below it.
    public GameObject? mouth;
    public GameObject? mouthAccessory;
    public GameObject? neck;
    // Only the save format asks for them.
    public GameObject? tail;
    public GameObject? body;
    public GameObject? backRightLeg;
    public GameObject? backLeftLeg;
    public GameObject? frontRightLeg;
    public GameObject? frontLefttLeg;
    public PetDirtPositionsByState[] dirtGameObjects = [];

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

    private PetDefaultBehaviourSequencer? petTapStateBehaviourSequencer;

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

    // A wind carries it off its feet.
    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (petMovementBehaviour is not { IsMoving: true } || other.GetComponent<AreaEffector2D>() is null) return;
        StopMovement();
        StopMovementAnimation();
    }

    public abstract void ChangeState(StateType state);

    public virtual void EnableMouth() => mouthSocket.OrNone()?.IsEnabled = true;

    public virtual void DisableMouth() => mouthSocket.OrNone()?.IsEnabled = false;

    public virtual void PlayMouthAnimation() => petMouthAnimationBehaviour?.Start();

    public virtual void StopMouthAnimation() => petMouthAnimationBehaviour?.Stop();

    public virtual void PlayTrick(PetTrickType type)
    {
        petTrickBehaviour?.Start(type);
        OnTrickStarted?.Invoke(petTrickBehaviour?.CurrentTrick ?? PetTrickType.None);
        TrickStarted?.Invoke();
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

    public abstract void PlayRandomAnimation();

    public virtual void SetDirty()
    {
        petDirtBehaviour?.ActivateDirtGameObjects();
        petDirtBehaviour?.UpdateDirtGameObjectsPositions(); // it may have sat down since it was last dirty
        EventPair.Raise(OnGotDirty, GotDirty);
    }

    public virtual void SetClean()
    {
        petDirtBehaviour?.DeactivateDirtGameObjects();
        EventPair.Raise(OnGotClean, GotClean);
    }

    public virtual void SetNeckAccessory(GameObject item) => Offer(item, neckAccessorySocket);

    public virtual void SetMouthAccessory(GameObject item) => Offer(item, mouthAccessorySocket);

    /// <param name="item">Not read: it takes off whatever it wears there.</param>
    public virtual void RemoveNeckAccessory(GameObject item) => neckAccessorySocket.OrNone()?.TryToRemoveAll(drop: true);

    /// <inheritdoc cref="RemoveNeckAccessory"/>
    public virtual void RemoveMouthAccessory(GameObject item) => mouthAccessorySocket.OrNone()?.TryToRemoveAll(drop: true);

    public abstract void CalculateColliders();

    /// <summary>What it does at a tap: it goes for a walk; next it calls, then it sits down, then it sleeps.</summary>
    public void PlayNextTapSequence() =>
        (petTapStateBehaviourSequencer ??= new PetDefaultBehaviourSequencer(this)).StartNextBehaviour();

    public void OpenEyes() => SetEyelids(isShown: false);

    public void CloseEyes() => SetEyelids(isShown: true);

    protected void RaiseStartedMoving(MovementMode mode)
    {
        OnStartedMoving?.Invoke(mode);
        StartedMoving?.Invoke();
    }

    protected void RaiseStoppedMoving() => EventPair.Raise(OnStoppedMoving, StoppedMoving);

    protected void RaiseStateChanged()
    {
        OnStateChanged?.Invoke(currentState);
        StateChanged?.Invoke();
    }

    private static void Offer(GameObject item, Socket? place)
    {
        if (place == null || item.GetComponent<Draggable>() is not { } draggable) return;
        place.TryToReceive(
            item, ZoneEventData.CreateZoneEventData(place.zone), DraggableEventData.CreateDraggableEventData(draggable), null);
    }

    private void SetEyelids(bool isShown)
    {
        leftEyelid.OrNone()?.IsActiveSelf = isShown;
        rightEyelid.OrNone()?.IsActiveSelf = isShown;
    }

    private Socket? FindSocket(GameObject? part, string name)
    {
        if (part != null) return part.GetComponentBelow<Socket>(includeInactive: true);
        Debug.LogWarning($"Pet does not have {name} reference!", GameObject);
        return null;
    }
}
